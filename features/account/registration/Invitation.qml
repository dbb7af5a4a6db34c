import QtQuick
import Casino.Ui

/// The letter that bursts with chips, and the bonus on a gold plate below it.
Item {
    id: invitation

    property string bonus

    width: 520
    height: 600
    transformOrigin: Item.Left

    Rays { x: -60; y: -80; width: 640; height: 640; opacity: 0.7 }
    SkinableImage {
        address: "registration/letter"

        SequentialAnimation on y {
            loops: Animation.Infinite
            NumberAnimation { to: -10; duration: 1400; easing.type: Easing.InOutSine }
            NumberAnimation { to: 0; duration: 1400; easing.type: Easing.InOutSine }
        }
    }
    SkinableImage {
        x: 20
        y: 440
        address: "registration/plate"

        Lettering {
            anchors.centerIn: parent
            width: Math.min(implicitWidth, 410)
            look: "gold"
            size: 66
            text: invitation.bonus
        }
    }
}
