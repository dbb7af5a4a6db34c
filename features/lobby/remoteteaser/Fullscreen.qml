import QtQuick
import Casino.Ui

/// An announcement of the backend: its picture from edge to edge.
Scene {
    id: scene

    readonly property var config: parameter.teaserConfig ?? ({})

    function act() {
        const {action, parameters} = config;
        closeScene(); // first, or the screen that opens now would lead back here
        TeaserActions.run(action, parameters ?? []);
    }

    needs: ["teaserConfig"]
    entered: false
    opacity: 0
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    // It may have waited for a free lobby until its event was over.
    Component.onCompleted: if (!isNaN(config.eventEnd ?? NaN) && !event.running) closeScene()

    Countdown { id: event; until: scene.config.eventEnd ?? new Date(NaN) }
    Rectangle { anchors.fill: parent; color: Theme.color.window }
    RemoteImage {
        anchors.fill: parent
        fills: true
        url: String(scene.config.background ?? "")
    }
    TapPlate {
        id: button
        visible: Boolean(scene.config.action)
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.height - height - 36
        width: 400
        height: 120
        onTapped: scene.act()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("div.show")
        Accessible.onPressAction: button.click()

        RemoteImage {
            anchors.fill: parent
            url: String(scene.config.button ?? "")
        }
    }
    CloseButton {
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: 12
        onClicked: scene.closeScene()
    }
    OpacityAnimator {
        running: scene.LoadGate.isOpen
        target: scene
        from: 0
        to: 1
        duration: Theme.motion.screen
        onFinished: scene.entered = true
    }
}
