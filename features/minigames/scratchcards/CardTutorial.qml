pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A finger turns three tiles, and the rule stands above them. The player can end it at any time.
Item {
    id: tutorial

    property string kind: "chips"
    property bool aborted: false
    property int turned: 0
    function turnNext() {
        ++turned;
    }
    function begin() {
        lesson.start();
    }
    function abort() {
        if (aborted)
            return;
        aborted = true;
        leaving.start(); // first, or for a moment nothing would lie above the tiles
        lesson.stop();
    }

    opacity: 0
    visible: lesson.running || leaving.running
    clip: true
    Accessible.role: Accessible.Pane
    Accessible.name: Tr.text("threeluckysymbols.tuto_desc1a")

    Rectangle { anchors.fill: parent; radius: 24; color: AssetManager.color("threeluckysymbols/palette/shade") }
    TapArea {}
    Panel {
        id: pane

        /// So wide that its button stands beside the tiles: the lesson leaves by itself, and who taps too late must turn none.
        readonly property real middle: (tutorial.width - width) / 2

        x: -width
        y: (tutorial.height - height) / 2
        width: 700
        height: 400

        Headline {
            x: 24
            y: 26
            width: parent.width - 48
            text: `${Markup.trusted(`<color=${Ink.value}>`)}${Tr.text("threeluckysymbols.tuto_desc1a")}${Markup.trusted("</color>")} = ${Tr.text("threeluckysymbols.tuto_desc1b")}`
            font.pixelSize: Theme.size.amount
            horizontalAlignment: Text.AlignHCenter
        }
        Repeater {
            model: 3

            CardTile {
                id: demo

                required property int index

                x: 118 + index * 162
                y: 118
                touch: 0
                interactable: false
                kind: tutorial.kind
                picture: "threeluckysymbols/clover"
                amount: ""
                face: index < tutorial.turned ? "chosen" : "covered"
                Accessible.name: Tr.text("threeluckysymbols.covered", {number: index + 1})

                Tick {
                    x: 54
                    y: 104
                    opacity: demo.shownFace === "chosen" ? 1 : 0
                    Behavior on opacity { NumberAnimation { duration: 250 } }
                }
            }
        }
        SkinableImage {
            id: finger
            x: 170
            y: 208
            width: 96
            height: 96
            opacity: 0
            address: "threeluckysymbols/finger"
        }
        Label {
            x: 260
            y: parent.height - height - 40
            width: parent.width - x - 24
            text: Tr.text("threeluckysymbols.choose")
            color: Ink.soft
            font.pixelSize: Theme.size.title
            horizontalAlignment: Text.AlignHCenter
        }
        DefaultButton {
            x: 16
            y: parent.height - height - 24
            width: 224
            kind: DefaultButton.Primary
            text: Tr.text("threeluckysymbols.tuto_skip")
            onClicked: tutorial.abort()
        }
    }

    SequentialAnimation {
        id: tap
        NumberAnimation { target: finger; property: "scale"; to: 0.78; duration: 220; easing.type: Easing.InQuad }
        NumberAnimation { target: finger; property: "scale"; to: 1; duration: 280; easing.type: Easing.OutQuad }
    }
    SequentialAnimation {
        id: lesson
        ParallelAnimation {
            NumberAnimation { target: tutorial; property: "opacity"; to: 1; duration: 500 }
            NumberAnimation { target: pane; property: "x"; to: pane.middle; duration: 500; easing.type: Easing.OutExpo }
        }
        NumberAnimation { target: finger; property: "opacity"; to: 1; duration: 250 }
        ScriptAction { script: tap.start() }
        PauseAnimation { duration: 500 }
        ScriptAction { script: tutorial.turnNext() }
        NumberAnimation { target: finger; property: "x"; to: 332; duration: 1000; easing.type: Easing.InOutQuad }
        ScriptAction { script: tap.start() }
        PauseAnimation { duration: 500 }
        ScriptAction { script: tutorial.turnNext() }
        NumberAnimation { target: finger; property: "x"; to: 494; duration: 1000; easing.type: Easing.InOutQuad }
        ScriptAction { script: tap.start() }
        PauseAnimation { duration: 500 }
        ScriptAction { script: tutorial.turnNext() }
        NumberAnimation { target: finger; property: "opacity"; to: 0; duration: 1000 }
        PauseAnimation { duration: 1250 }
        ScriptAction { script: leaving.start() }
    }
    SequentialAnimation {
        id: leaving
        ParallelAnimation {
            NumberAnimation { target: tutorial; property: "opacity"; to: 0; duration: 500 }
            NumberAnimation { target: pane; property: "x"; to: tutorial.width; duration: 500; easing.type: Easing.OutExpo }
        }
    }
}
