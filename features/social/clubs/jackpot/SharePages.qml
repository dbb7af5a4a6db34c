pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// Who gets what of the pot, four portraits a page.
Item {
    id: pages

    property var shares: []
    readonly property int count: shares.length

    ListView {
        id: list
        width: parent.width
        height: parent.height - 34
        clip: true
        orientation: ListView.Horizontal
        snapMode: ListView.SnapOneItem
        highlightRangeMode: ListView.StrictlyEnforceRange
        highlightMoveDuration: Theme.motion.screen
        boundsBehavior: Flickable.StopAtBounds
        model: Math.ceil(pages.count / 4)
        delegate: Row {
            id: four

            required property int index

            width: list.width
            height: list.height
            /// The bet takes two lines there.
            readonly property real more: width < 480 ? 20 : 0

            topPadding: Math.min(36, height - 152)

            Repeater {
                model: RecordModel { records: Array.from(pages.shares).slice(four.index * 4, four.index * 4 + 4) }

                Column {
                    id: sharer

                    required property clubJackpotShare record
                    readonly property clubMemberCard member: Clubs.memberCard(record.userId)

                    width: four.width / 4
                    spacing: 2

                    KnownPlayer { id: person; userId: sharer.record.userId }
                    AvatarDisc {
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: Math.min(84, list.height - 106 - four.more)
                        player: person.player
                        own: sharer.record.userId === Clubs.userId
                    }
                    NameLabel {
                        width: parent.width - 8
                        text: person.name || Tr.text("clubs.someone")
                        font.pixelSize: Theme.size.small
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Amount {
                        width: parent.width - 8
                        text: sharer.record.amountText
                        font.pixelSize: Theme.size.tile
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Label {
                        width: parent.width - 8
                        text: Tr.text("clubs.bet_size", {amount: sharer.member.bet || "0"})
                        color: Ink.quiet
                        font.pixelSize: Theme.size.least
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
            }
        }
    }
    PageDots {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height
        visible: count > 1
        count: list.count
        current: list.currentIndex
        onChosen: page => list.currentIndex = page
    }
}
