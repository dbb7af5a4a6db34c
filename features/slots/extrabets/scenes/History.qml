pragma ComponentBehavior: Bound

import QtQuick
import Casino.ExtraBets
import Casino.GameList
import Casino.Ui

/// The side bets that the player has won lately.
OverlayScene {
    id: scene

    title: Tr.text("extrabets.history")

    ListView {
        id: list
        anchors.fill: parent
        spacing: Theme.space.row
        clip: true
        model: ExtraBets.latestRewards

        delegate: Card {
            id: row

            required property extraBetWin modelData
            readonly property var reward: RewardHelper.of(modelData.reward)[0]

            width: list.width
            height: 104

            SimpleGameIcon {
                id: icon
                x: 12
                y: 10
                height: 84
                width: 154
                thumbnailType: SimpleGameIcon.Rect
                game: row.modelData.slotSlug
                interactable: false
            }
            Column {
                x: icon.x + icon.width + Theme.space.inner
                width: parent.width * 0.36
                anchors.verticalCenter: parent.verticalCenter

                Headline { width: parent.width; text: icon.info.title; font.pixelSize: Theme.size.title }
                Label { width: parent.width; text: ExtraBets.publisherOf(row.modelData.slotSlug); color: Ink.soft }
            }
            Column {
                x: parent.width * 0.58
                width: parent.width * 0.16
                anchors.verticalCenter: parent.verticalCenter

                Label { text: Tr.text("extrabets.bet"); color: Ink.soft }
                Amount { width: parent.width; text: row.modelData.betSize }
            }
            RewardPicture { x: parent.width - 250; y: 14; width: 76; height: 76; reward: row.reward }
            Amount {
                x: parent.width - 162
                width: 146
                anchors.verticalCenter: parent.verticalCenter
                text: row.reward?.amountShort ?? ""
                font.pixelSize: Theme.size.popup
            }
        }
    }
    Panel {
        visible: list.count === 0
        anchors.centerIn: parent
        width: 600
        height: empty.height + 2 * Theme.space.group

        EmptyState {
            id: empty
            anchors.centerIn: parent
            width: parent.width - 2 * Theme.space.edge
            icon: "extrabets/dice"
            title: Tr.text("extrabets.no_history")
            text: Tr.text("extrabets.no_history_hint")
            action: Tr.text("div.got_it")
            onClicked: scene.finishVisit()
        }
    }
}
