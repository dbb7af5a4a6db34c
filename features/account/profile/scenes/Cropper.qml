import QtQuick
import Casino.Profile
import Casino.Ui

/// The player moves and zooms a photo behind a round cut-out. It closes with the square that they chose.
PopupScene {
    id: scene

    title: Tr.text("profile.crop")
    panelWidth: 680
    spacing: Theme.space.row
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("profile.use_photo")
        onClicked: scene.closeScene(cutter.cut)
    }

    Label { width: parent.width - 64; text: Tr.text("profile.crop_hint"); color: Ink.soft }
    Plate {
        look: "tray"
        width: parent.width
        height: 380

        PhotoCutter {
            id: cutter
            anchors.fill: parent
            diameter: 320
            veil: Qt.alpha(Theme.color.cover, 0.7)
            photo: scene.parameter.photo
        }
        ProgressRing { anchors.centerIn: parent; width: cutter.diameter + 12; height: width; thickness: 7; progress: 1 }
        PinchArea {
            anchors.fill: parent
            onPinchUpdated: pinch => {
                cutter.zoomBy(pinch.scale / pinch.previousScale);
                cutter.moveBy(pinch.center.x - pinch.previousCenter.x, pinch.center.y - pinch.previousCenter.y);
            }

            Accessible.role: Accessible.Graphic
            Accessible.name: scene.title

            MouseArea {
                property point last

                anchors.fill: parent
                onPressed: event => last = Qt.point(event.x, event.y)
                onPositionChanged: event => {
                    cutter.moveBy(event.x - last.x, event.y - last.y);
                    last = Qt.point(event.x, event.y);
                }
                onWheel: event => cutter.zoomBy(Math.pow(1.0015, event.angleDelta.y))
            }
        }
    }
    Slider {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 400
        name: Tr.text("profile.zoom")
        onMoved: share => cutter.zoomTo(share)

        Binding on value { value: cutter.closeness }
    }
}
