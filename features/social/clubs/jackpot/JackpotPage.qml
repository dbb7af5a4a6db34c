pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.GameList
import Casino.Ui

/// The club's pot, who gets what of it, and the last one that was won.
Item {
    id: page

    property bool showsLast: false
    readonly property clubJackpot jackpot: ClubJackpots.jackpot

    Item {
        id: pot
        width: page.width * 0.46
        height: page.height

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 120
            width: Math.min(parent.width, 460)
            height: width * 0.9
            address: "clubs/jackpot/pot"
        }
        Plate {
            look: "jackpot club"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 20
            width: Math.min(parent.width - 20, amount.implicitWidth + 60)
            height: 92

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("clubs.header_text_jackpot") + " " + amount.text

            Amount {
                id: amount
                anchors.centerIn: parent
                width: parent.width - 40
                text: counter.text
                font.pixelSize: 58
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Plate {
            visible: ClubJackpots.blocked
            look: "pill value"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 124
            width: blockedText.implicitWidth + 40
            height: 36

            Label { id: blockedText; anchors.centerIn: parent; text: Tr.text("clubs.jackpot_blocked") }
        }
    }
    Panel {
        id: panel
        x: pot.width + 12
        width: page.width - x
        height: page.height

        Tabs {
            id: tabs
            x: Theme.space.edge
            y: 18
            width: panel.width - 2 * x
            visible: page.jackpot.historyLength > 0
            model: [Tr.text("clubs.current_jackpot"), Tr.text("clubs.last_jackpot")]
            onChosen: index => {
                page.showsLast = index === 1;
                if (index === 1)
                    ClubJackpots.loadLast();
            }
        }
        Item {
            visible: !page.showsLast
            anchors { fill: parent; topMargin: tabs.visible ? 78 : 20 }

            Item {
                id: slot
                x: Theme.space.edge
                width: 110
                height: 132

                SimpleGameIcon { anchors.fill: parent; game: page.jackpot.game; interactable: false }
            }
            Column {
                x: slot.x + slot.width + 18
                width: panel.width - x - Theme.space.edge
                spacing: 6

                Label { width: parent.width; text: Tr.text("clubs.winner_bonus"); color: Ink.soft; font.pixelSize: Theme.size.small }
                Amount { width: parent.width; text: page.jackpot.bonusText }
                Label {
                    visible: !ClubJackpots.blocked
                    width: parent.width
                    text: Tr.text("clubs.your_winning_share")
                    color: Ink.soft
                    font.pixelSize: Theme.size.small
                }
                Amount { visible: !ClubJackpots.blocked; width: parent.width; text: ClubJackpots.ownShare }
            }
            SharePages {
                x: Theme.space.edge
                y: 134
                width: panel.width - 2 * x
                height: Math.min(256, parent.height - y - 80 - Theme.space.edge) // above the button
                visible: count > 0
                shares: page.jackpot.shares
            }
            Paragraph {
                visible: page.jackpot.shares.length === 0
                x: Theme.space.edge
                y: 190
                width: panel.width - 2 * x
                text: Tr.text("clubs.no_user_shares", {slotname: ClubJackpots.gameTitle})
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
            DefaultButton {
                x: Theme.space.edge
                y: parent.height - height - Theme.space.edge
                width: panel.width - 2 * x
                height: 76
                kind: DefaultButton.Primary
                text: Tr.text("clubs.play_slot")
                disabled: ClubJackpots.blocked
                onClicked: ClubJackpots.playJackpot()
            }
        }
        LoadingView {
            visible: page.showsLast
            anchors { fill: parent; margins: Theme.space.edge; topMargin: 84 }
            loading: ClubJackpots.history

            Item {
                width: 90
                height: 108

                SimpleGameIcon { anchors.fill: parent; game: ClubJackpots.last.game; interactable: false }
            }
            Label { x: 108; y: 14; text: Tr.text("clubs.last_jackpot"); color: Ink.soft }
            Amount { x: 108; y: 42; width: parent.width - x; text: ClubJackpots.last.amountText; font.pixelSize: Theme.size.popup }
            ListView {
                y: 122
                width: parent.width
                height: parent.height - y
                clip: true
                spacing: Theme.space.row
                boundsBehavior: Flickable.StopAtBounds
                model: RecordModel { records: ClubJackpots.last.shares; key: "userId" }
                delegate: ListRow {
                    id: winner

                    required property clubJackpotShare record
                    readonly property clubMemberCard member: Clubs.memberCard(record.userId)

                    width: ListView.view.width
                    own: record.isWinner
                    player: person.player
                    name: person.name || Tr.text("clubs.someone")
                    line: record.isWinner ? Tr.text("clubs.cracked_it")
                        : member.bet ? Tr.text("clubs.bet_size", {amount: member.bet}) : "" // he has left since
                    reward: record.amountText

                    KnownPlayer { id: person; userId: winner.record.userId }
                }
            }
        }
    }
    ChipCounter { id: counter; target: ClubJackpots; property: "amount"; duration: 1000; easing.type: Easing.InQuad }
}
