pragma ComponentBehavior: Bound

import QtQuick
import Casino.HallOfFame
import Casino.Ui

/// What the places below it bring when the period ends.
Item {
    id: header

    property hallRow row
    property int index

    Row {
        anchors.centerIn: parent
        spacing: 12

        SkinableImage { width: 30; height: 30; address: "icons/gift"; anchors.verticalCenter: parent.verticalCenter }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text(
                header.row.from === header.row.to ? "halloffame.reward_row_header_one" : "halloffame.reward_row_header",
                {from: header.row.from, to: header.row.to}
            )
                + " "
                + Tr.text(header.row.rewards.length === 1 ? "halloffame.reward" : "halloffame.rewards", {amount: header.row.rewards.length})
            color: Ink.done
            wrapMode: Text.NoWrap
        }
        Repeater {
            model: RewardHelper.of(header.row.rewards)

            Row {
                id: prize

                required property var modelData

                spacing: 4
                anchors.verticalCenter: parent?.verticalCenter

                RewardPicture { width: 30; height: 30; reward: prize.modelData }
                Amount { text: prize.modelData.amountPlain; font.pixelSize: Theme.size.text; anchors.verticalCenter: parent.verticalCenter }
            }
        }
    }
}
