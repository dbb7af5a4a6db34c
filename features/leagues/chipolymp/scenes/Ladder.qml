pragma ComponentBehavior: Bound

import QtQuick
import Casino.ChipOlymp
import Casino.Ui

/// The mountain: the player's own step, those behind him, and what lies ahead. It opens as a popup over a game too.
FeatureScene {
    id: scene

    readonly property var steps: ChipOlymp.steps
    readonly property int current: slotOf(ChipOlymp.current)
    /// The step that is lit; behind or ahead of the player's own until his picture has arrived there.
    property int here: current

    /// The answer is there, and the screen hears of it next.
    property bool fresh: false

    /// Few steps spread from the foot, 0, to the summit, 9.
    function slotOf(index: int): int {
        const last = steps.length - 1;
        return last > 0 ? 9 - Math.round(Math.max(0, Math.min(last, index)) * 9 / last) : 9;
    }
    function yOf(slot: int): real {
        return 664 - slot * 56 + slot * slot * 0.62;
    }
    function show() {
        if (stage.visible || steps.length === 0)
            return;
        if (ChipOlymp.move !== ChipOlymp.None && !ChipOlymp.moveTold)
            stage.show(ChipOlymp.move === ChipOlymp.StageUp);
        else if (ChipOlymp.move !== ChipOlymp.None)
            showMove();
        else if (!ladder.visible || (here !== current && !entrance.running)) // it may have begun anew
            enter(ChipOlymp.None);
    }
    /// From the neighbouring step after a move, else on the player's own.
    function enter(move: int) {
        here = slotOf(ChipOlymp.current + (move === ChipOlymp.StageUp ? 1 : move === ChipOlymp.StageDown ? -1 : 0));
        pin.y = yOf(here);
        ladder.visible = true;
        box.scale = 0;
        rows.grown = 0;
        pin.visible = false;
        light.opacity = 0;
        proceed.scale = 0;
        entrance.restart();
    }

    function showMove() {
        const move = ChipOlymp.move;
        ChipOlymp.moveShown();
        enter(move);
    }
    function arrive() {
        if (here !== current)
            land.play();
        here = current;
    }

    // On a tablet the summit stands where titles begin.
    title: narrower > 0 ? "" : Tr.text("chipolymp.title")
    header: Lettering {
        visible: scene.narrower > 0
        anchors { right: parent.right; rightMargin: Theme.space.group; verticalCenter: parent.verticalCenter }
        look: scene.barred ? "title" : "gold"
        text: Theme.buttonText(Tr.text("chipolymp.title"))
        size: Theme.size.screen
        width: Math.min(implicitWidth, scene.titleWidth)
    }
    backdrop: "chipolymp/backdrop"
    apart: true
    drawingShift: narrower * 0.62
    Component.onCompleted: ChipOlymp.showLadder()

    Connections {
        target: ChipOlymp
        function onLadderLoaded() {
            scene.fresh = true;
        }
        // The steps are known to the screen only now.
        function onUpdated() {
            if (scene.fresh)
                begin.restart();
            scene.fresh = false;
        }
    }
    Timer { id: begin; interval: 1; onTriggered: scene.show() }
    LoadingView {
        anchors.fill: parent
        visible: !ladder.visible && !stage.visible
        loading: ChipOlymp.ladder
        rows: false
        overArt: true
        empty { icon: "chipolymp/medal"; title: Tr.text("chipolymp.no_steps") }
    }
    world: [
        Item {
            id: ladder
            x: 500 - scene.drawingShift
            visible: false

            Repeater {
                model: RecordModel { records: scene.steps; key: "number" }

                LadderRow {
                    required property ladderStep record
                    required property int index

                    step: record
                    slot: scene.slotOf(index)
                    here: scene.here
                    y: scene.yOf(slot)
                    away: rows.away
                    grown: rows.grown
                    litWidth: 166 - scene.narrower * 0.05 // a tablet has less room beside the mountain
                }
            }
            QtObject { id: rows; property real away: 0; property real grown: 1 }
            Repeater {
                model: [{text: Tr.text("chipolymp.target"), side: -1}, {text: Tr.text("chipolymp.reward"), side: 1}]

                Plate {
                    id: head
                    required property var modelData

                    look: "pill plain"
                    width: 110
                    height: 32
                    x: modelData.side * 158 - 55
                    y: 156

                    Caption {
                        x: 8
                        width: parent.width - 16
                        height: parent.height
                        text: head.modelData.text
                        size: Theme.size.small
                        family: Theme.font.text
                        color: Ink.main
                    }
                }
            }
            Glow {
                id: light
                z: -1
                anchors.centerIn: pin
                width: 420
                height: 200
                color: Theme.color.glowValue
                opacity: 0
            }
            Item {
                id: pin

                function show() {
                    visible = true;
                }

                visible: false

                SkinableImage { x: -46; y: -114; address: "chipolymp/pin" }
                AvatarDisc { x: -36; y: -104; width: 72; own: true }
            }
        },
        Panel {
            id: box
            visible: ladder.visible && scale > 0
            x: 916 - scene.narrower
            y: 400
            width: 340
            height: 296

            SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: -70; width: 116; height: 116; address: "chipolymp/medal" }
            Headline {
                x: 20
                y: 40
                width: parent.width - 40
                text: ChipOlymp.atTop ? Tr.text("chipolymp.at_top")
                    : Tr.text("chipolymp.step_of", {step: ChipOlymp.step.number, count: ChipOlymp.stepCount})
                font.pixelSize: Theme.size.popup
                horizontalAlignment: Text.AlignHCenter
            }
            Paragraph {
                x: 20
                y: 88
                width: parent.width - 40
                text: ChipOlymp.atTop ? Tr.text("chipolymp.at_top_text")
                    : Tr.text("chipolymp.win_to_climb", {target: ChipOlymp.step.targetText})
                color: Ink.main
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                visible: !ChipOlymp.atTop
                anchors.horizontalCenter: parent.horizontalCenter
                y: 146
                spacing: 10

                SkinableImage { width: 44; height: 44; address: "icons/chips" }
                Amount { height: 44; text: ChipOlymp.step.winText; font.pixelSize: Theme.size.big; verticalAlignment: Text.AlignVCenter }
            }
            DefaultButton {
                id: proceed
                x: 24
                y: parent.height - height - 22
                width: parent.width - 48
                height: Theme.measure.big
                kind: DefaultButton.Primary
                text: Tr.text("chipolymp.continue")
                onClicked: scene.finishVisit()
            }
        }
    ]
    StageView {
        id: stage
        parent: scene
        anchors.fill: parent
        z: 10
        news: ChipOlymp.lastStageUp
        onFinished: scene.showMove()
    }

    SequentialAnimation {
        id: entrance

        NumberAnimation { target: rows; property: "away"; from: 337; to: 0; duration: 500; easing.type: Easing.InCubic }
        PauseAnimation { duration: 500 }
        ScriptAction { script: clash.play() }
        NumberAnimation { target: rows; property: "grown"; from: 0; to: 1; duration: 500; easing.type: Easing.OutCubic }
        ScriptAction { script: pin.show() }
        NumberAnimation {
            target: pin
            property: "y"
            to: scene.yOf(scene.current)
            duration: scene.here === scene.current ? 0 : 1300
            easing.type: Easing.InOutBack
        }
        ScriptAction { script: scene.arrive() }
        NumberAnimation { target: light; property: "opacity"; from: 0; to: 0.9; duration: 200 }
        NumberAnimation { target: box; property: "scale"; from: 0; to: 1; duration: 1000; easing.type: Easing.OutBack }
        NumberAnimation { target: proceed; property: "scale"; from: 0; to: 1; duration: 1000; easing.type: Easing.OutBack }
    }
    SkinableAudioInjector { id: clash; address: "chipolymp/audio/clash"; feature: ChipOlymp.name }
    SkinableAudioInjector { id: land; address: "chipolymp/audio/land"; feature: ChipOlymp.name }
}
