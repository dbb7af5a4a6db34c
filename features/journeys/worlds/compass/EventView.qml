pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// What the compass has found. A tap takes it; a change can be refused for keys.
Item {
    id: view

    required property journeyStageConfig stage
    required property int nodeIndex
    readonly property string event: stage.eventName
    readonly property bool changes: event === "NextChangeSubtype" || event === "NextChangeDifficulty"
    readonly property bool twoStops: changes || event === "HiddenNodes"
    readonly property treasureMap pieces: JourneyWorlds.treasureMapData
    property int found: 0
    /// The piece completes the map. After the tap the backend has counted it already.
    property bool isLastPiece: false
    property bool allowCollect: false
    property bool deciding: false

    function addPiece() {
        if (event === "TreasureMapPiece")
            found = pieces.collectedPieces + 1;
    }
    function allow() {
        allowCollect = true;
    }
    function collect() {
        JourneyWorlds.acting.startsAt(view);
        JourneyWorlds.collectStage(nodeIndex, stage.stageNumber);
    }

    /// The old task comes back before that is asked for.
    function revert() {
        if (event === "NextChangeSubtype" && JourneyWorlds.plusKeyAmount >= stage.changeRevertPrice)
            turnBack.restart();
        else
            sendRevert();
    }
    function sendRevert() {
        JourneyWorlds.revert(nodeIndex, stage.stageNumber, stage.changeRevertPrice);
    }

    Component.onCompleted: {
        found = pieces.collectedPieces;
        isLastPiece = found + 1 >= pieces.totalPieces;
        come.start();
    }

    component Stop: Item {
        property string difficulty

        width: 250
        height: 230
        transformOrigin: Item.Bottom

        Glow { x: -65; y: 20; width: 380; height: 240; color: "#FFF6C0"; opacity: 0.9 }
        SkinableImage { address: "journeyworlds/compass/stop " + parent.difficulty }
    }

    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -450; width: 1500; height: 1500; opacity: 0.8 }
    Glow {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -60
        width: 1060
        height: 720
        color: Theme.color.glowValue
        opacity: 0.95
    }
    // A piece of the map, and on it what was found.
    Item {
        id: ground

        readonly property string world: {
            const own = JourneyWorlds.activeWorld.worldSlug;
            return AssetManager.doesAddressableExist("journeyworlds/compass/ground " + own) ? own : "world-palms";
        }

        anchors.horizontalCenter: parent.horizontalCenter
        y: view.changes ? 250 : 212
        width: 900
        height: 360

        SkinableImage { address: "journeyworlds/compass/ground " + ground.world }
        Repeater {
            model: view.changes ? [] : [{x: 96, y: -34}, {x: 668, y: -50}]

            SkinableImage {
                required property var modelData
                required property int index
                x: modelData.x
                y: modelData.y
                mirror: index > 0
                address: "journeyworlds/compass/tree " + ground.world
            }
        }
        Stop {
            visible: view.twoStops
            x: view.changes ? 120 : 176
            y: -6
            scale: view.changes ? 0.76 : 1
            difficulty: view.event === "NextChangeDifficulty" ? view.stage.oldDifficulty : view.changes ? "plain" : "easy"
        }
        Stop {
            visible: view.twoStops
            x: view.changes ? 530 : 448
            y: view.changes ? -26 : -48
            scale: view.changes ? 0.9 : 1
            difficulty: view.event === "NextChangeDifficulty" ? view.stage.newDifficulty : view.changes ? "plain" : "medium"
        }
        SkinableImage {
            id: art
            visible: !view.twoStops && view.event !== "Reward"
            address: "journeyworlds/chapter/events/random/general/preview/" + view.event
            anchors.horizontalCenter: parent.horizontalCenter
            y: -12
            width: 200
            height: 200
        }
        Row {
            visible: view.event === "Reward"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 0
            spacing: Theme.space.card

            RewardSpawner { id: rewards; rewards: view.event === "Reward" ? view.stage.rewards : [] }
        }
    }
    Repeater {
        model: view.changes ? [] : [[-182, 210, 74], [-238, 262, 34], [194, 196, 56], [0, 214, 44], [244, 262, 30]]

        SkinableImage {
            required property var modelData
            address: "journeyworlds/chapter/events/random/general/preview/Undefined"
            x: (view.width - width) / 2 + modelData[0]
            y: modelData[1] - height / 2
            width: modelData[2]
            height: width
        }
    }
    Row {
        visible: view.changes
        anchors.horizontalCenter: parent.horizontalCenter
        y: 128
        spacing: 80

        TaskPreview { id: old; task: view.stage.changeTaskOld; opacity: 0.9 }
        TaskPreview { id: fresh; task: view.stage.changeTaskNew; fresh: true }
    }
    Glyph {
        visible: view.changes
        name: "next"
        color: Ink.value
        anchors.horizontalCenter: parent.horizontalCenter
        y: 188
        width: 50
        height: 50
    }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: (view.changes ? 58 : 80) - height / 2
        text: Theme.buttonText(Tr.text("journey-worlds.find_" + view.event))
        size: view.changes ? 72 : 88
        arc: view.changes ? 0.06 : 0.1
        width: Math.min(implicitWidth, view.width - 160)
    }
    ProgressBar {
        visible: view.event === "TreasureMapPiece"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 528
        width: 420
        height: 30
        progress: view.pieces.totalPieces > 0 ? view.found / view.pieces.totalPieces : 0
        progressText: view.found + " / " + view.pieces.totalPieces
    }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: view.changes ? 548 : 574
        width: words.width + 52
        height: 48

        Label {
            id: words
            anchors.centerIn: parent
            width: Math.min(implicitWidth, view.width - 100)
            font.pixelSize: Theme.size.section
            text: Tr.text(view.event === "TreasureMapPiece" ? (view.isLastPiece ? "journey-worlds.treasure_map_piece_found_last" : "journey-worlds.treasure_map_piece_found")
                : view.event === "NextChangeDifficulty"
                ? (
                    view.stage.becomesHarder ? "journey-worlds.event_srprs_difficulty_harder"
                        : "journey-worlds.event_srprs_difficulty_easier"
                )
                : "journey-worlds.find_" + view.event + "_desc")
        }
    }
    Headline {
        visible: view.allowCollect && !view.changes
        anchors.horizontalCenter: parent.horizontalCenter
        y: 642
        text: Tr.text("journey-worlds.tap_to_continue")
        color: Ink.value
        font.pixelSize: Theme.size.title
    }
    Row {
        visible: view.changes
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 }
        spacing: Theme.space.card

        DefaultButton {
            width: Math.max(300, implicitWidth)
            height: 72
            text: view.deciding ? Tr.text("journey-worlds.change_keep")
                : Tr.text("journey-worlds.change_revert", {keys: view.stage.revertPrice})
            enabled: !turnBack.running
            onClicked: view.deciding = !view.deciding
        }
        DefaultButton {
            width: Math.max(300, implicitWidth)
            height: 72
            kind: DefaultButton.Primary
            costs: view.deciding
            text: view.deciding ? Tr.text("journey-worlds.change_revert_confirm", {keys: view.stage.revertPrice})
                : Tr.text("journey-worlds.change_accept")
            busy: acting || turnBack.running
            follows: JourneyWorlds.acting
            onClicked: view.deciding ? view.revert() : JourneyWorlds.collectStage(view.nodeIndex, view.stage.stageNumber)
        }
    }
    Connections {
        target: JourneyWorlds.acting
        function onFailed() {
            // The new task is still the one that counts.
            fresh.opacity = 1;
            fresh.scale = 1;
            old.opacity = 0.9;
            old.scale = 1;
        }
    }
    SequentialAnimation {
        id: turnBack
        onFinished: view.sendRevert()

        ParallelAnimation {
            NumberAnimation { target: fresh; property: "opacity"; to: 0.25; duration: 500 }
            NumberAnimation { target: fresh; property: "scale"; to: 0.8; duration: 500; easing.type: Easing.InBack }
            NumberAnimation { target: old; property: "opacity"; to: 1; duration: 500 }
            NumberAnimation { target: old; property: "scale"; to: 1.12; duration: 700; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: 800 }
    }
    TapPlate {
        id: anywhere
        visible: view.allowCollect && !view.changes
        anchors.fill: parent
        animate: false
        onTapped: view.collect()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("journey-worlds.tap_to_continue")
        Accessible.onPressAction: anywhere.click()
    }
    SequentialAnimation {
        id: come
        ParallelAnimation {
            NumberAnimation { target: ground; property: "opacity"; from: 0; to: 1; duration: 200 }
            NumberAnimation { target: ground; property: "scale"; from: 0.5; to: 1; duration: 450; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: view.event === "TreasureMapPiece" ? 1050 : 550 }
        ScriptAction { script: view.addPiece() }
        PauseAnimation { duration: view.event === "TreasureMapPiece" ? 1000 : rewards.count * 100 }
        ScriptAction { script: view.allow() }
    }
}
