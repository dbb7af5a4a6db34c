import QtQuick
import Casino.Play
import Casino.Ui

/// Lies over the lobby and the game while one makes room for the other: the game's art, and its tile until the page is
/// there.
Scene {
    id: scene

    readonly property bool covered: BaseScenes.covered
    readonly property bool returning: BaseScenes.state === BaseScenes.Returning

    seeThrough: true
    shown: covered || fade.running || art.opacity > 0
    enabled: covered
    onCoveredChanged: {
        fade.stop();
        // On the way back the same art lies below already.
        if (covered && BaseScenes.state === BaseScenes.Returning) {
            art.opacity = 1;
            return;
        }
        fade.to = covered ? 1 : 0;
        fade.duration = covered ? BaseScenes.coverTime
            : BaseScenes.state === BaseScenes.Playing ? BaseScenes.barTime
            : BaseScenes.uncoverTime;
        fade.start();
    }

    Keys.onEscapePressed: BaseScenes.goToLobbyScene()
    Keys.onBackPressed: BaseScenes.goToLobbyScene()

    GameArt {
        id: art
        anchors.fill: parent
        opacity: 0

        OpacityAnimator { id: fade; target: art }
    }
    OpeningIcon {
        x: (scene.width - width) / 2
        y: (scene.height - height) / 2 - (BaseScenes.failed ? 130 : 0)
        shown: scene.covered && !scene.returning

        Behavior on y { NumberAnimation { duration: Theme.motion.popupIn; easing.type: Easing.OutCubic } }
    }
    WaitingHint {
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.height - height - 64
        waiting: scene.covered && !scene.returning && !BaseScenes.failed
    }
    FailedPage {
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.height / 2 + 40
        visible: BaseScenes.failed
    }
}
