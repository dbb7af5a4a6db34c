import QtQuick
import Casino.Ui

/// A screen of the journey: a map from edge to edge, which brings its own head.
Scene {
    id: scene

    /// What the back key does.
    signal backWanted

    /// The player is done here, however many maps he has come by.
    function finishVisit() {
        leftByPlayer = true;
        closeSceneWithoutHistory();
    }

    opacity: 0
    waiting: !scene.LoadGate.isOpen
    entered: false
    seeThrough: false
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: backWanted()
    Keys.onBackPressed: backWanted()

    Rectangle { anchors.fill: parent; color: Theme.color.window; z: -1 }
    OpacityAnimator {
        target: scene
        from: 0
        to: 1
        duration: Theme.motion.screen
        running: !scene.waiting
        onFinished: scene.entered = true
    }
}
