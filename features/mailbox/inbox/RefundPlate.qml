import QtQuick
import Casino.Ui

/// What a refund gives back.
Plate {
    id: plate

    property var reward

    look: "pill"
    width: 200
    height: 42

    RewardPicture { x: -4; y: -3; width: 48; height: 48; reward: plate.reward }
    Amount {
        x: 52
        width: plate.width - x - Theme.space.tile
        anchors.verticalCenter: parent.verticalCenter
        text: plate.reward ? (plate.reward.plainPhrase.length > 16 && plate.reward.amountPlain || plate.reward.plainPhrase) : ""
        font.pixelSize: 29
    }
}
