pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A compass searches for what there is to find at its stop.
Scene {
    id: scene

    /// What was found couldn't be taken, or that takes long: the player needn't wait for it.
    property bool canLeave: false

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    onClosing: {
        JourneyWorlds.duckMusic = false;
        JourneyWorlds.compassClosed();
    }
    Component.onCompleted: JourneyWorlds.duckMusic = true

    Jukebox {
        id: box
        associatedFeature: JourneyWorlds.name
        Track { name: "Start"; address: "journeyworlds/sounds/compass/start" }
        Track { name: "End"; address: "journeyworlds/sounds/compass/end" }
        Track { name: "Needle"; address: "journeyworlds/sounds/compass/needle" }
        Track { name: "Needle Stop"; address: "journeyworlds/sounds/compass/stop" }
        Track { name: "Atmo"; address: "journeyworlds/sounds/compass/atmo"; loop: true }
        Track { name: "Drum"; address: "journeyworlds/sounds/compass/drum"; loop: true }
    }
    CompassController {
        id: journey
        nodeConfig: scene.parameter.nodeConfig
        jukebox: box
        onPushed: force => dial.push(force)
        onCloseWanted: scene.closeScene()
        onRevealedChanged: {
            Sounds.playOneShot("journeyworlds/sounds/compass/events/" + stage.eventName, AudioChannels.SFX, 1, 1, JourneyWorlds.name);
            JourneyWorlds.duckMusic = false;
        }
    }
    Connections {
        target: JourneyWorlds.acting
        function onSucceeded() {
            if (!journey.revealed)
                return; // something from the map before
            if (journey.stage.eventName === "TreasureMapPiece")
                JourneyWorlds.mapPieceCollected();
            scene.closeScene();
        }
        function onFailed() { scene.canLeave = true; }
    }
    Timer { running: journey.revealed && JourneyWorlds.acting.busy; interval: 4000; onTriggered: scene.canLeave = true }
    SoftRoom { id: map; anchors.fill: parent }
    Rectangle { anchors.fill: parent; color: "#0A1C6A"; opacity: journey.stage.eventName.startsWith("NextChange") ? 0.5 : 0.3 }
    SkinableImage { anchors.centerIn: parent; address: "journeyworlds/compass/night" }
    // The compass searches in the dark.
    Rectangle {
        anchors.fill: parent
        color: Theme.color.window
        opacity: journey.revealed && map.ready ? 0 : 0.94

        Behavior on opacity { NumberAnimation { duration: 600 } }
    }
    CompassDial {
        id: dial
        journey: journey
        anchors.centerIn: parent
        opacity: journey.revealed ? 0 : 1
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 1000 } }
    }
    Plate {
        look: "on art"
        anchors.fill: parent

        Repeater {
            model: journey.revealed ? 1 : 0
            EventView {
                width: scene.width
                height: scene.height
                stage: journey.stage
                nodeIndex: scene.parameter.nodeIndex ?? 0
            }
        }
    }
    CloseButton {
        visible: scene.canLeave
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: 16
        onClicked: scene.closeScene()
    }
}
