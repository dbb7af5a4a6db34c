import QtQuick
import Casino.Stickers
import Casino.Ui

/// Closes a prize once it has been collected; after a failure the player may leave it for later.
CloseButton {
    id: button

    property Action follows: StickerCollection.collecting
    /// It has been collected: another tap would ask for it again.
    property bool leaves: false

    x: parent ? parent.width - width - Theme.space.edge - Stage.notch : 0
    y: 12
    visible: false

    Connections {
        target: button.follows

        function onSucceeded() {
            button.leaves = true;
            later.start();
        }
        function onFailed() { button.visible = true; }
    }
    // What was won has to leave first.
    Timer {
        id: later
        interval: 400
        onTriggered: {
            StickerScenes.playCloseSound();
            (button.parent as Scene)?.closeScene();
        }
    }
}
