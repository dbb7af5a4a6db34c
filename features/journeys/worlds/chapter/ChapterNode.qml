import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A stop of a chapter on its stone. What changes is shown as it happens.
TapPlate {
    id: view

    required property chapterStop stop
    required property ChapterMap map
    property bool mute: false

    readonly property chapterNodeData node: stop.node
    readonly property string kind: node.kind
    readonly property string stone: kind === "reward" || kind === "start" || kind === "plain" ? "plain"
        : kind === "task" || kind === "plus" ? node.stone : kind

    function unlock() {
        padlock.visible = true;
        padlock.setAnimation(0, "unlock", false);
        opening.start();
    }

    objectName: "node " + stop.number
    visible: !node.hidden && kind !== "endpoint"
    x: stop.place.x - width / 2
    y: stop.place.y - height / 2
    width: 112
    height: 104
    solid: true

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("journey-worlds.stop_" + kind, {number: stop.number})
    Accessible.onPressAction: view.click()

    Connections {
        target: view.map
        function onNodeChanged(number: int, change: nodeChange) {
            if (number !== view.stop.number)
                return;
            if (change.appears)
                pop.restart();
            if (change.unlocks)
                view.unlock();
            if (change.opens)
                chest.setAnimation(0, "open", false);
        }
    }
    ScaleAnimator { id: pop; target: view; from: 0; to: 1; duration: 500; easing.type: Easing.OutBack }
    TimeTask { id: time; node: view.node }

    Item {
        x: view.width / 2
        y: view.height / 2

        Glow {
            visible: view.node.active
            anchors.centerIn: parent
            width: 270
            height: 180
            color: AssetManager.color("journeyworlds/palette/" + (view.node.plusNode ? "plus" : view.node.stone))
        }
        SkinableImage {
            address: view.kind === "endpoint" ? "" : "journeyworlds/chapter/waypoint-" + view.stone
            x: -width / 2
            y: -height * 0.62
            scale: view.node.active ? 1.22 : 1
        }
        SkinableSkeletonGraphic {
            id: chest
            visible: view.kind === "reward"
            address: visible ? "journeyworlds/chapter/chest-" + view.node.tone + (view.node.isFinished ? " open" : "") : ""
            x: -width / 2
            y: 8 - height
        }
        SkinableImage { visible: view.kind === "start"; address: "journeyworlds/flag"; x: -16; y: -62; width: 60; height: 60 }
        SkinableImage {
            visible: view.kind === "event" && view.node.done
            address: visible
                ? "journeyworlds/chapter/events/random/general/preview/" + (view.node.stageConfigs[0]?.eventName ?? "Undefined")
                : ""
            x: -30
            y: -56
            width: 60
            height: 60
        }
        StarBar {
            visible: view.kind === "task" && !view.node.closed
            stars: view.node.stageAmountCollected
            size: view.node.active ? 38 : 31
            x: -width / 2
            y: view.node.active ? 26 : 20
        }
        SkinableSkeletonGraphic {
            id: padlock
            visible: view.node.closed
            address: "journeyworlds/padlock"
            startingAnimation: "idle"
            startingLoop: false
            x: -width / 2
            y: 12
            onCompleted: (track, name) => { if (name === "unlock") visible = Qt.binding(() => view.node.closed); }
        }
        Timer {
            id: opening
            interval: 700
            onTriggered: if (!view.mute) Sounds.playOneShot(
                "journeyworlds/sounds/chapter-reward/zb-small-chest-easy_open",
                AudioChannels.SFXReverb,
                0.3,
                1,
                JourneyWorlds.name
            )
        }
        Tick { visible: view.node.done && view.kind !== "event" && time.state !== "lost"; width: 34; height: 34; x: -17; y: -34 }
        SkinableImage { visible: time.state === "lost"; address: "journeyworlds/lost"; x: 14; y: -48; width: 34; height: 34 }
        Badge { text: view.node.hasCollectables ? "!" : ""; size: Theme.size.small; x: 24; y: -58 }
        SkinableImage { visible: view.node.isGoldenSlotTask; address: "rewards/goldenslot"; x: -60; y: -50; width: 36; height: 36 }
    }
}
