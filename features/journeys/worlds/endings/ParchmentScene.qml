import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A popup on parchment that waits for the score. It can always be closed.
Scene {
    id: scene

    default property alias contents: contents.data
    property string title
    property string line
    property alias buttons: footer.data

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    Component.onCompleted: JourneyEndings.showScore()

    Cover { light: 0.5 }
    Item {
        id: sheet
        anchors.centerIn: parent
        width: 1000
        height: 680
        scale: Math.min(1, (scene.width - 24) / width)

        SkinableImage { address: "journeyworlds/endings/parchment"; y: 34 }
        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 10
            width: Math.min(implicitWidth, 800)
            size: 58
            text: Theme.buttonText(scene.title)
        }
        LoadingView {
            x: 60
            y: 96
            width: 880
            height: 440
            loading: JourneyEndings.score
            overArt: true
            rows: false

            Item {
                id: contents
                anchors.fill: parent

                OpacityAnimator on opacity { from: 0; to: 1; duration: 500 }
            }
        }
        ButtonRow { id: footer; x: 200; y: 552; width: 600; bigHeight: 74 }
        CloseButton { x: 936; y: 26; onClicked: scene.closeScene() }
    }
}
