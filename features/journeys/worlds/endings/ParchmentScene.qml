import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A sheet of parchment over the player's island, which waits for the score. It can always be closed.
Scene {
    id: scene

    /// In 860 x 400.
    default property alias contents: contents.data
    property string title
    property alias buttons: footer.data
    /// What stands before the close button.
    property alias tools: tools.data
    readonly property color ink: AssetManager.color("journeyworlds/palette/parchmentInk")

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    Component.onCompleted: JourneyEndings.showScore()

    Item {
        id: ground
        anchors.fill: parent
        clip: true

        SkinableImage { anchors.centerIn: parent; width: 1680; height: 720; address: "journeyworlds/endings/sea" }
        OpacityAnimator { target: ground; from: 0; to: 1; duration: Theme.motion.cover; running: true }
    }
    Item {
        id: sheet
        anchors.centerIn: parent
        width: 1000
        height: 720
        // Its pole ends beside the buttons at the top, or below them.
        scale: Math.min(tools.x < (scene.width + width) / 2 ? 0.936 : 1, (scene.width - 24) / width)

        SkinableImage { address: "journeyworlds/endings/parchment"; y: 62 }
        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 16
            width: Math.min(implicitWidth, 700)
            size: 64
            arc: 0.08
            text: Theme.buttonText(scene.title)
        }
        LoadingView {
            x: 70
            y: 130
            width: 860
            height: 410
            loading: JourneyEndings.score
            overArt: true
            rows: false

            Item {
                id: contents
                anchors.fill: parent

                OpacityAnimator on opacity { from: 0; to: 1; duration: 500 }
            }
        }
        ButtonRow { id: footer; x: 200; y: 610; width: 600; bigHeight: 76 }
    }
    Row {
        id: tools
        anchors { right: close.left; rightMargin: Theme.space.tile; top: close.top }
        spacing: Theme.space.tile
    }
    CloseButton {
        id: close
        x: parent.width - width - Theme.space.edge - Stage.notch
        y: Theme.space.edge
        onClicked: scene.closeScene()
    }
}
