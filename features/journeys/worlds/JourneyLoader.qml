import QtQuick
import Casino.Ui

/// Something takes its time. A short wait is never seen; after a long one a tap leaves the screen.
Item {
    id: loader

    property bool active: false
    /// In seconds.
    property real timeToAppear: 2
    property int secondsToAllowSceneClose: 5
    property real since: 0

    signal leaveWanted

    function follow() {
        since = Date.now();
        appear.stop();
        fade.stop();
        active ? appear.start() : fade.start();
    }

    visible: active || ring.opacity > 0
    onActiveChanged: follow()
    Component.onCompleted: if (active) follow()

    TapArea {
        enabled: loader.active
        onTapped: if (
            loader.secondsToAllowSceneClose >= 0 && Date.now() - loader.since > loader.secondsToAllowSceneClose * 1000
        ) loader.leaveWanted()
    }
    BusyRing {
        id: ring
        anchors.centerIn: parent
        width: 90
        height: 90
        opacity: 0

        SequentialAnimation {
            id: appear
            PauseAnimation { duration: loader.timeToAppear * 1000 }
            NumberAnimation { target: ring; property: "opacity"; to: 1; duration: 1000; easing.type: Easing.InExpo }
        }
        NumberAnimation { id: fade; target: ring; property: "opacity"; to: 0; duration: 500 }
    }
}
