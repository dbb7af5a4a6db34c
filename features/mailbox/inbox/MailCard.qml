pragma ComponentBehavior: Bound

import QtQuick
import Casino.Inbox
import Casino.Ui

/// A message in the list: a postcard, and the letter that slides out below it.
Item {
    id: card

    required property mailboxMessage message
    property bool unfolded: false
    readonly property mailboxWords words: Mailbox.words(message, LocalizationManager.locale)
    /// How far the letter is out, from 0 to 1.
    property real out: unfolded ? 1 : 0

    signal toggled
    /// The card has its whole height now.
    signal expanded

    function comeIn(delay) {
        sheet.opacity = 0;
        wait.duration = delay;
        arrival.restart();
    }

    height: postcard.height + out * Math.max(0, letter.height - 16)
    onOutChanged: if (out === 1) expanded()

    Behavior on out {
        NumberAnimation { duration: Theme.motion.tab; easing.type: Easing.OutCubic }
    }
    Item {
        id: sheet
        width: card.width
        height: card.height

        Item {
            x: 6
            y: postcard.height - 16
            width: card.width - 12
            height: card.height - y
            clip: card.out > 0 && card.out < 1

            Column {
                id: letter
                y: parent.height - height

                Repeater {
                    model: card.unfolded || card.out > 0 ? 1 : 0

                    Letter {
                        width: card.width - 12
                        message: card.message
                        words: card.words
                        title: postcard.cutTitle
                        subtitle: postcard.cutSubtitle
                        onTapped: card.toggled()
                    }
                }
            }
        }
        Postcard {
            id: postcard
            width: card.width
            message: card.message
            words: card.words
            unfolded: card.unfolded
            onToggled: card.toggled()
        }
    }
    SequentialAnimation {
        id: arrival

        PauseAnimation { id: wait }
        ParallelAnimation {
            NumberAnimation { target: sheet; property: "opacity"; to: 1; duration: Theme.motion.tab }
            NumberAnimation {
                target: sheet
                property: "x"
                from: -Theme.motion.screenShift
                to: 0
                duration: Theme.motion.screen
                easing.type: Easing.OutBack
            }
        }
    }
}
