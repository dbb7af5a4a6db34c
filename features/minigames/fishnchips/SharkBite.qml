import QtQuick
import Casino.Ui

/// What the shark leaves: a splash, and a bone that spins away.
Item {
    id: bite

    function play() {
        all.restart();
    }

    SkinableImage { id: splash; x: -70; y: -70; address: "fishnchips/splash"; opacity: 0 }
    SkinableImage { id: bone; x: -45; y: -25; address: "fishnchips/bone"; opacity: 0 }

    ParallelAnimation {
        id: all

        SequentialAnimation {
            PropertyAction { target: splash; property: "scale"; value: 0 }
            PropertyAction { target: splash; property: "opacity"; value: 0.8 }
            ScaleAnimator { target: splash; from: 0; to: 1; duration: 400; easing.type: Easing.OutQuad }
            OpacityAnimator { target: splash; from: 0.8; to: 0; duration: 300 }
        }
        SequentialAnimation {
            PropertyAction { target: bone; property: "opacity"; value: 1 }
            ParallelAnimation {
                ScaleAnimator { target: bone; from: 0; to: 0.8; duration: 300 }
                RotationAnimator { target: bone; from: 0; to: 540; duration: 2000 }
                XAnimator { target: bone; from: -45; to: 70; duration: 2000 }
                SequentialAnimation {
                    YAnimator { target: bone; from: -25; to: -110; duration: 600; easing.type: Easing.OutQuad }
                    YAnimator { target: bone; from: -110; to: 220; duration: 1400; easing.type: Easing.InQuad }
                }
            }
            OpacityAnimator { target: bone; from: 1; to: 0; duration: 200 }
        }
    }
}
