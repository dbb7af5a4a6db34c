import QtQuick
import Casino.Ui

/// What a refund gives back.
Plate {
    id: plate

    property var reward
    readonly property string amount: !reward ? "" : reward.amountText.length > 12 ? reward.amountShort : reward.amountText

    look: "pill"
    width: 200
    height: 42

    RewardPicture { x: -4; y: -3; width: 48; height: 48; reward: plate.reward }
    Amount {
        x: 52
        width: plate.width - x - Theme.space.tile
        anchors.verticalCenter: parent.verticalCenter
        text: plate.reward ? Tr.text("rewards.counted", {amount: plate.amount, name: plate.reward.name}) : ""
        font.pixelSize: 29
    }
}
