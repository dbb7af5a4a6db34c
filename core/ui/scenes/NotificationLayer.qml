import QtQuick
import Casino.Ui

/// Where banners slide in, above all scenes. What lies beside them can be touched.
Item {
    id: layer

    anchors.fill: parent
    z: 1000

    Loader {
        id: banner

        readonly property real place: Notifications.low ? Theme.measure.topBar + 12 : 12

        anchors.horizontalCenter: parent.horizontalCenter
        y: -120
        onLoaded: {
            slideOut.stop();
            slideIn.restart();
            Sounds.playOneShot("sounds/sfx/notification");
        }

        Connections {
            target: Notifications
            function onChanged() {
                if (Notifications.leaving) {
                    guard.visible = banner.item?.interactable ?? false;
                    slideIn.stop();
                    slideOut.start();
                } else if (String(Notifications.view) === "") {
                    banner.source = "";
                } else {
                    banner.setSource(Notifications.view, Notifications.data);
                }
            }
        }
        // Pushed up, it goes at once.
        DragHandler {
            enabled: banner.item !== null // a Loader keeps the size of what is gone
            target: null
            xAxis.enabled: false
            onTranslationChanged: {
                if (active && activeTranslation.y < 0)
                    Notifications.close();
            }
        }
        NumberAnimation {
            id: slideIn
            target: banner
            property: "y"
            from: -120
            to: banner.place
            duration: 1000
            easing.type: Easing.OutQuad
        }
        NumberAnimation { id: slideOut; target: banner; property: "y"; to: -120; duration: 200 }
    }
    // A tap that was meant for one with a button comes too late for it, and reaches nothing below.
    MouseArea {
        id: guard
        visible: false
        x: banner.x
        y: banner.place
        width: banner.width
        height: banner.height

        Timer { running: guard.visible; interval: 800; onTriggered: guard.visible = false }
    }
}
