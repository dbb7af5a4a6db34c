pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.Ui

/// What the gems are about, on five cards that take turns until the player chooses one.
Panel {
    id: overview

    /// Seconds that each card has.
    property real autoSwitchPause: 5
    property int currentCard: 0
    /// On a tablet the text has two short lines.
    readonly property bool narrow: width < 700

    function activateCard(index: int) {
        turns.stop();
        currentCard = index;
    }
    function nextCard() {
        currentCard = (currentCard + 1) % cards.count;
    }

    implicitHeight: 76
    onVisibleChanged: {
        if (visible) {
            currentCard = 0;
            turns.restart();
        }
    }

    Timer {
        id: turns
        interval: overview.autoSwitchPause * 1000
        repeat: true
        running: true
        onTriggered: overview.nextCard()
    }
    Row {
        id: row
        x: 14
        anchors.verticalCenter: parent.verticalCenter
        spacing: overview.narrow ? 6 : Theme.space.tile

        Repeater {
            id: cards
            model: 5

            TapPlate {
                id: card

                required property int index
                readonly property bool current: index === overview.currentCard

                look: current ? "chosen" : "row"
                width: 56
                height: 56
                onTapped: overview.activateCard(index)
                onCurrentChanged: current ? picture.fadeFromGrey(500) : picture.fadeToGrey(500)

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text("loyalty.infoview_title" + index)
                Accessible.onPressAction: card.click()

                GreyEffect {
                    id: picture
                    anchors { fill: parent; margins: 7 }
                    address: "loyalty/info " + card.index
                    greyAmount: 1
                    opacity: card.current ? 1 : 0.6
                }
                Component.onCompleted: if (current) picture.fadeFromGrey(0)
            }
        }
    }
    Headline {
        x: row.x + row.width + 22
        y: overview.narrow ? 6 : 12
        width: parent.width - x - 16
        text: Tr.text("loyalty.infoview_title" + overview.currentCard)
        font.pixelSize: Theme.size.section
        minimumPixelSize: Theme.size.least
        wrapMode: Text.NoWrap // its text lies right below
    }
    Label {
        x: row.x + row.width + 22
        y: overview.narrow ? 34 : 42
        width: parent.width - x - 16
        text: Tr.text("loyalty.infoview_card" + overview.currentCard)
        color: Ink.soft
        font.pixelSize: overview.narrow ? 13 : Theme.size.small
        minimumPixelSize: 12
        wrapMode: overview.narrow ? Text.Wrap : Text.NoWrap
    }
}
