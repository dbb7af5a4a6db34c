import QtQuick
import Casino.Ui

/// Full screen, for it is opened over a game.
OverlayScene {
    id: scene

    title: Tr.text("blitzbingo.title")
    inRoom: false
    ground: SkinableImage {
        anchors.centerIn: parent
        width: 1680
        height: 720
        scale: Math.max(1, scene.width / width, scene.height / height)
        address: "blitzbingo/hall"

        Rectangle { anchors.fill: parent; color: AssetManager.color("blitzbingo/palette/dusk") }
    }

    Row {
        anchors.centerIn: parent
        anchors.verticalCenterOffset: -40
        spacing: Theme.space.group

        Repeater {
            model: [
                {picture: "blitzbingo/tile", text: "blitzbingo.help_spin"},
                {picture: "blitzbingo/help hit", text: "blitzbingo.help_hit"},
                {picture: "blitzbingo/help line", text: "blitzbingo.help_line"}
            ]

            Panel {
                id: step

                required property var modelData
                required property int index

                width: 316
                height: 410

                SkinableImage { x: 38; y: 26; width: 240; height: 200; address: step.modelData.picture }
                Paragraph {
                    x: 24
                    y: 246
                    width: parent.width - 2 * x
                    text: Tr.text(step.modelData.text)
                    color: Ink.main
                    font.pixelSize: Theme.size.tile
                    horizontalAlignment: Text.AlignHCenter
                }
                Plate {
                    look: "pill"
                    x: 14
                    y: 14
                    width: 40
                    height: 40

                    Caption { anchors.fill: parent; text: step.index + 1; size: Theme.size.title; color: Ink.main }
                }
            }
        }
    }
    DefaultButton {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        width: 320
        height: Theme.measure.big
        kind: DefaultButton.Primary
        text: Tr.text("div.got_it")
        onClicked: scene.closeScene()
    }
}
