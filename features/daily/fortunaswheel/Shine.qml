import QtQuick
import Casino.Ui

/// A glint that runs over what it covers, again after every rest.
Item {
    id: shine

    property alias running: run.running
    property alias loops: run.loops
    property int rest: 0

    SkinableImage {
        id: glint

        property real progress: 0

        visible: run.running
        x: shine.width * (0.15 + 0.7 * progress) - width / 2
        y: shine.height * (0.15 + 0.2 * progress) - height / 2
        width: 96
        height: 96
        scale: Math.sin(progress * Math.PI)
        rotation: progress * 180
        address: "daily/sparkle"
    }
    SequentialAnimation {
        id: run
        loops: Animation.Infinite

        PauseAnimation { duration: 500 }
        NumberAnimation { target: glint; property: "progress"; from: 0; to: 1; duration: 1500 }
        PauseAnimation { duration: shine.rest }
    }
}
