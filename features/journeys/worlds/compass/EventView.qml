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
    readonly property treasureMap pieces: JourneyWorlds.treasureMapData
    property int found: 0
    /// It completes the map. After the tap the backend has counted it already.
    property bool isLastPiece: false
    property bool allowCollect: false
    property bool deciding: false

    signal collected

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

    Rays { anchors.centerIn: art; width: 720; height: 720; opacity: 0.8 }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 44
        text: Theme.buttonText(Tr.text("journey-worlds.find_" + view.event))
        size: 64
        width: Math.min(implicitWidth, view.width - 160)
    }
    SkinableImage {
        id: art
        visible: !view.changes && view.event !== "Reward"
        address: "journeyworlds/chapter/events/random/general/preview/" + view.event
        anchors.horizontalCenter: parent.horizontalCenter
        y: 170
        width: 260
        height: 260
        scale: 0
    }
    Row {
        visible: view.event === "Reward"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 220
        spacing: Theme.space.card
        RewardSpawner { id: rewards; rewards: view.event === "Reward" ? view.stage.rewards : [] }
    }
    Row {
        visible: view.changes
        anchors.horizontalCenter: parent.horizontalCenter
        y: 160
        spacing: 30

        TaskPreview {
            id: old
            task: view.stage.changeTaskOld
            opacity: 0.9
            stone: view.event === "NextChangeDifficulty"
                ? "journeyworlds/chapter/events/random/nextchangedifficulty/waypoint-" + view.stage.oldDifficulty
                : ""
        }
        Glyph { name: "next"; color: Ink.value; width: 60; height: 60; anchors.verticalCenter: parent.verticalCenter }
        TaskPreview {
            id: fresh
            task: view.stage.changeTaskNew
            stone: view.event === "NextChangeDifficulty"
                ? "journeyworlds/chapter/events/random/nextchangedifficulty/waypoint-" + view.stage.newDifficulty
                : ""
        }
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 446
        width: 660
        spacing: 12

        ProgressBar {
            visible: view.event === "TreasureMapPiece"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 420
            height: 28
            progress: view.pieces.totalPieces > 0 ? view.found / view.pieces.totalPieces : 0
            progressText: view.found + " / " + view.pieces.totalPieces
        }
        Paragraph {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.size.section
            text: Tr.text(view.event === "TreasureMapPiece" ? (view.isLastPiece ? "journey-worlds.treasure_map_piece_found_last" : "journey-worlds.treasure_map_piece_found")
                : view.event === "NextChangeDifficulty"
                ? (
                    view.stage.becomesHarder ? "journey-worlds.event_srprs_difficulty_harder"
                        : "journey-worlds.event_srprs_difficulty_easier"
                )
                : "journey-worlds.find_" + view.event + "_desc")
        }
        Label {
            visible: view.allowCollect && !view.changes
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: Tr.text("journey-worlds.tap_to_continue")
            color: Ink.value
        }
    }
    Row {
        visible: view.changes
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 56 }
        spacing: Theme.space.card

        DefaultButton {
            width: 300
            height: 72
            text: view.deciding ? Tr.text("journey-worlds.change_keep")
                : Tr.text("journey-worlds.change_revert", {keys: view.stage.revertPrice})
            enabled: !turnBack.running
            onClicked: view.deciding = !view.deciding
        }
        DefaultButton {
            width: 300
            height: 72
            kind: DefaultButton.Primary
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
        ScaleAnimator { target: art; from: 0; to: 1; duration: 450; easing.type: Easing.OutBack }
        PauseAnimation { duration: view.event === "TreasureMapPiece" ? 1050 : 550 }
        ScriptAction { script: view.addPiece() }
        PauseAnimation { duration: view.event === "TreasureMapPiece" ? 1000 : rewards.count * 100 }
        ScriptAction { script: view.allow() }
    }
}
