pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// The chat. What is being read stays where it is; at its end the list follows what comes.
Item {
    id: page

    signal sectionWanted(string name)

    Component.onDestruction: ClubChat.markAsRead()

    ClubWall { id: wall; visible: page.width > 980 }
    SkinableImage { visible: people.visible; y: 576; address: "clubs/shelf" }
    Row {
        id: people
        visible: wall.visible && page.height > 590 // not below a menu
        x: 16
        y: 448
        spacing: 8

        Repeater {
            model: RecordModel { records: Array.from(Clubs.members).filter(member => member.confirmed).slice(0, 3); key: "userId" }

            MemberPortrait {
                required property clubMemberCard record

                width: 112
                height: 136
                member: record
            }
        }
    }
    Panel {
        id: board
        x: wall.visible ? wall.width + 8 : 0
        width: page.width - x
        height: page.height

        ListView {
            id: list

            property bool follows: true

            function settle() {
                if (follows)
                    positionViewAtBeginning();
            }
            function giftInSight(): ChatRow {
                const isInSight = row => row.visible && row.y + row.height > contentY && row.y < contentY + height;
                const isOpen = row => row instanceof ChatRow && row.record.state === "collectable";
                return Array.from(contentItem.children).find(row => isOpen(row) && isInSight(row)) ?? null;
            }
            /// Shared chips keep their place for a while: a finger may be on its way to them.
            function takeNews() {
                const gift = follows ? giftInSight() : null;
                if (gift) {
                    const key = gift.record.key;
                    const place = gift.y - contentY;
                    follows = false;
                    forceLayout();
                    const moved = gift.y - contentY - place;
                    const isOwn = (itemAtIndex(0) as ChatRow)?.record.userId === Clubs.userId;
                    follows = moved === 0 || isOwn || gift.record.key !== key;
                    if (!follows) {
                        contentY += moved;
                        rest.restart();
                    }
                }
                settle();
            }
            function follow() {
                follows = true;
                settle();
            }

            x: 20
            y: 12
            width: parent.width - 2 * x
            height: (pin.visible ? pin.y : field.y) - 12 - y
            clip: true
            spacing: 10
            verticalLayoutDirection: ListView.BottomToTop
            boundsBehavior: Flickable.DragOverBounds
            cacheBuffer: 600
            model: ClubChat.rows
            reuseItems: true
            delegate: ChatRow {
                width: list.width
                onChallengeWanted: page.sectionWanted("challenges")
            }
            onMovementStarted: {
                follows = false;
                rest.stop();
            }
            onMovementEnded: follows = atYEnd
            onContentHeightChanged: settle()
            onHeightChanged: settle()
            onAtYBeginningChanged: if (atYBeginning && count > 0 && !follows) ClubChat.loadMoreMessages()
            onDragEnded: if (contentY < originY - 20) ClubChat.loadMoreMessages()
            Component.onCompleted: positionViewAtBeginning()
        }
        Timer { id: rest; interval: 3000; onTriggered: list.follow() }
        BusyRing { visible: ClubChat.loading; anchors.horizontalCenter: parent.horizontalCenter; y: 16; width: 40; height: 40 }
        IconButton {
            visible: !list.follows && !rest.running && !list.atYBeginning
            x: parent.width - width - 28
            y: list.y + 8
            glyph: "up"
            name: Tr.text("clubs.chat_oldest")
            onClicked: scroll.scrollToTop()

            ScrollTo { id: scroll; view: list; duration: 500; easing: Easing.InOutQuad }
        }
        IconButton {
            visible: !list.follows && !rest.running
            x: parent.width - width - 28
            y: list.y + list.height - height - 8
            glyph: "down"
            name: Tr.text("clubs.chat_newest")
            onClicked: list.follow()
        }
        PinnedMessage {
            id: pin
            visible: ClubChat.pinned.key !== ""
            x: 20
            y: field.y - height - 10
            width: parent.width - 2 * x
            row: ClubChat.pinned
        }
        ChatField {
            id: field
            x: 20
            y: parent.height - height - 14
            width: parent.width - 2 * x
            onSent: list.follows = true
        }
    }
    SkinableAudioInjector { id: pop; address: "clubs/pop" }
    Connections {
        target: ClubChat

        function onRowsChanged() {
            list.takeNews();
        }
        function onHeard() {
            pop.play();
        }
    }
}
