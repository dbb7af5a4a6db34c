pragma ComponentBehavior: Bound

import QtQuick
import Casino.Inbox
import Casino.Ui

/// The cards of the mailbox. Those in view at first come in one by one.
ListView {
    id: list

    property alias filter: cards.filter
    /// By id, for cards are made anew as they come into view, and take another message when the order changes.
    property var unfolded: ({})
    /// The one that the player has just unfolded: it moves to the top.
    property MailCard rising: null
    property bool atTop: true

    function toggle(card) {
        const opens = !card.unfolded;
        const all = Object.assign({}, unfolded);
        all[card.message.id] = opens;
        unfolded = all;
        rising = opens ? card : null;
        rustle.play();
        if (opens)
            Mailbox.read(card.message.id);
    }
    function toTop() {
        atTop = true;
        positionViewAtBeginning();
        contentY = originY - topMargin;
    }
    function raise() {
        atTop = false;
        forceLayout();
        scroll.scrollToChild(rising, ScrollTo.UpperLeft, 0, topMargin);
        rising = null;
    }

    clip: true
    spacing: 14
    flickableDirection: Flickable.VerticalFlick
    topMargin: 18
    bottomMargin: 24
    model: MailboxCards { id: cards; store: Mailbox.store }
    delegate: MailCard {
        id: card

        required property int index

        width: list.width - 48
        transform: Translate { x: 24 }
        Component.onCompleted: if (opening.running) comeIn(Math.min(index, 5) * 100)
        ListView.onAdd: comeIn(0)
        unfolded: list.unfolded[message.id] ?? false
        onToggled: list.toggle(card)
        onExpanded: if (list.rising === card) raising.restart()
    }
    displaced: Transition {
        NumberAnimation { property: "y"; duration: Theme.motion.tab; easing.type: Easing.OutCubic }
    }
    onFilterChanged: toTop()
    // Who is at the top sees the card that comes there.
    onCountChanged: if (atTop && !moving) topping.restart()
    onMovementEnded: atTop = atYBeginning

    Timer { id: opening; interval: 400; running: true }
    // The list lays itself out first.
    Timer { id: raising; interval: 0; onTriggered: list.raise() }
    Timer { id: topping; interval: 0; onTriggered: list.toTop() }
    ScrollTo { id: scroll; view: list }
    SkinableAudioInjector { id: rustle; address: "mailbox/rustle" }
    ScrollMark { list: list; x: list.width - 15 }
}
