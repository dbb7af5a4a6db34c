import QtQuick
import Casino.Ui

/// A prize that pops out of its place, and fades after a while.
Item {
    id: prize

    required property var field
    property var reward

    function pop(tile: int, found: var) {
        reward = found;
        x = Math.max(-14, Math.min(field.width - width + 14, field.placeX(tile) + 39 - width / 2));
        y = Math.max(0, field.placeY(tile) - 24);
        popping.restart();
    }

    width: 108
    height: 104
    opacity: 0
    visible: popping.running

    Rays { anchors.centerIn: picture; width: 170; height: 170 }
    RewardPicture { id: picture; x: 20; width: 68; height: 68; reward: prize.reward }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 68
        width: Math.min(108, amount.implicitWidth + 26)
        height: 28

        Amount {
            id: amount
            x: 8
            width: parent.width - 16
            height: 28
            text: prize.reward?.amountPlain || (prize.reward?.name ?? "")
            font.pixelSize: Theme.size.text
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    SequentialAnimation {
        id: popping
        PropertyAction { target: prize; property: "opacity"; value: 1 }
        ScaleAnimator { target: prize; from: 0.2; to: 1; duration: 350; easing.type: Easing.OutBack }
        PauseAnimation { duration: 1150 }
        OpacityAnimator { target: prize; to: 0; duration: 500 }
    }
}
