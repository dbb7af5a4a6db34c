import QtQuick
import Casino.Ui

/// A reward that rises out of the chest to its place.
RewardItem {
    id: side

    property point target
    property real turn: 0

    signal arrived

    function move() {
        rising.restart();
    }

    x: 540
    y: 380
    width: 200 // three stars of a sticker pack
    opacity: 0
    scale: 0

    ParallelAnimation {
        id: rising
        onFinished: side.arrived()

        NumberAnimation { target: side; property: "opacity"; from: 0; to: 1; duration: 200 }
        NumberAnimation { target: side; property: "scale"; from: 0; to: 1; duration: 460; easing.type: Easing.OutBack }
        NumberAnimation { target: side; property: "rotation"; from: 0; to: side.turn; duration: 460 }
        NumberAnimation { target: side; property: "x"; from: 540; to: side.target.x; duration: 460; easing.type: Easing.OutBack }
        NumberAnimation { target: side; property: "y"; from: 380; to: side.target.y; duration: 460; easing.type: Easing.OutBack }
    }
}
