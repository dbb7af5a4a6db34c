import QtQuick
import Casino.Ui

/// What was won stands in its light for three seconds, and goes by itself or at a tap.
Scene {
    id: scene

    default property alias prizes: prizes.data
    property string title
    property string line

    opacity: 0
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Cover { light: 1 }
    Rays { anchors.centerIn: parent; width: 1200; height: 1200 }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 130
        width: Math.min(implicitWidth, parent.width * 0.8)
        text: Theme.buttonText(scene.title)
        size: 84
        arc: 0.1
    }
    Row {
        id: prizes
        anchors.horizontalCenter: parent.horizontalCenter
        y: 320
        height: 196
        spacing: 20
        scale: Math.min(1, (scene.width - 2 * Theme.space.edge) / Math.max(1, width))
    }
    Headline {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 548
        width: parent.width * 0.8
        text: scene.line
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        font.pixelSize: Theme.size.section
    }
    TapPlate {
        id: area

        anchors.fill: parent
        onTapped: scene.closeScene()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("div.close")
        Accessible.onPressAction: area.click()
    }
    OpacityAnimator { target: scene; running: true; from: 0; to: 1; duration: 500 }
    Timer { interval: 3000; running: true; onTriggered: scene.closeScene() }
}
