import QtQuick
import Casino.Ui

/// A scan around its place: a beam sweeps over three by three places, then a mark stays.
Item {
    id: scan

    property bool marked: false
    property bool ready: false

    width: 78
    height: 67
    onMarkedChanged: {
        if (marked && ready)
            sweep.restart();
        else
            sweep.stop();
    }
    Component.onCompleted: ready = true

    SkinableImage { visible: scan.marked; address: "dinodigger/mark" }
    Loader {
        active: sweep.running
        x: -78
        y: -67
        width: 234
        height: 201

        sourceComponent: Item {
            clip: true
            SkinableImage { id: field; address: "dinodigger/scan"; opacity: 0.85 }
            SkinableImage {
                id: beam
                x: -53
                y: -70
                address: "dinodigger/beam"
                RotationAnimator { target: beam; running: true; from: 0; to: 720; duration: 2600 }
            }
        }
    }
    PauseAnimation { id: sweep; duration: 2600 }
}
