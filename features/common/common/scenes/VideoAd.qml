import QtQuick
import Casino.Framework
import Casino.Ui

/// Stands while an advert is on its way. It shields the screen at once, but shows only when the wait can be felt.
Scene {
    id: scene

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    // Whoever opened it without an advert won't close it either.
    Timer {
        interval: 6000
        running: !VideoAds.busy
        onTriggered: scene.closeScene()
    }
    Item {
        anchors.fill: parent

        SequentialAnimation on opacity {
            PropertyAction { value: 0 }
            PauseAnimation { duration: 300 }
            NumberAnimation { to: 1; duration: Theme.motion.cover }
        }
        Cover { light: 0.6 }
        Glow {
            anchors.centerIn: ring
            width: 560
            height: 560
            color: "#FFE9B8"
            opacity: 0.7
        }
        BusyRing {
            id: ring
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -44
            width: 300
            height: 300
            thickness: 12
        }
        SkinableImage {
            anchors.centerIn: ring
            address: "icons/video"
            width: 184
            height: 184

            SequentialAnimation on rotation {
                loops: Animation.Infinite
                NumberAnimation { from: -5; to: 5; duration: 1100; easing.type: Easing.InOutSine }
                NumberAnimation { from: 5; to: -5; duration: 1100; easing.type: Easing.InOutSine }
            }
        }
        Plate {
            look: "pill plain"
            anchors { top: ring.bottom; topMargin: Theme.space.edge + 12; horizontalCenter: parent.horizontalCenter }
            width: line.implicitWidth + 64
            height: Theme.measure.row

            Label {
                id: line
                anchors.centerIn: parent
                text: Tr.text("videoads.loading")
                font.pixelSize: Theme.size.title
            }
        }
    }
}
