import QtQuick
import Casino.Ui

/// Dust over a place that opens.
SkinableImage {
    id: puff

    required property var field

    function rise(tile: int) {
        x = field.placeX(tile) - 16;
        y = field.placeY(tile) - 12;
        rising.restart();
    }

    opacity: 0
    address: "dinodigger/puff"

    ParallelAnimation {
        id: rising
        ScaleAnimator { target: puff; from: 0.4; to: 1.3; duration: 500; easing.type: Easing.OutQuad }
        SequentialAnimation {
            OpacityAnimator { target: puff; from: 0; to: 1; duration: 100 }
            OpacityAnimator { target: puff; to: 0; duration: 400 }
        }
    }
}
