pragma ComponentBehavior: Bound

import QtQuick
import Casino.ChipOlymp
import Casino.Ui

/// How the ladder works, at the foot of the mountain.
FeatureScene {
    id: scene

    title: Tr.text("chipolymp.title")
    backdrop: "chipolymp/backdrop"

    Row {
        id: cards
        anchors.horizontalCenter: parent.horizontalCenter
        y: 24
        spacing: Theme.space.group

        Repeater {
            model: [
                {picture: "chipolymp/help win", text: Tr.text("chipolymp.help_win")},
                {picture: "chipolymp/help climb", text: Tr.text("chipolymp.help_climb")},
                {picture: "chipolymp/help slip", text: Tr.text("chipolymp.help_slip")}
            ]

            Panel {
                id: card
                required property var modelData
                required property int index

                width: Math.min(340, (scene.width - 2 * Theme.space.edge - 2 * cards.spacing) / 3)
                height: 400

                SkinableImage { x: 16; y: 16; width: parent.width - 32; height: 226; address: card.modelData.picture }
                Plate {
                    look: "pill"
                    x: 26
                    y: 26
                    width: 44
                    height: 44

                    Caption { anchors.fill: parent; text: card.index + 1; size: Theme.size.title; color: Ink.main }
                }
                Paragraph {
                    x: 20
                    y: 254
                    width: parent.width - 2 * x
                    height: 130
                    text: card.modelData.text
                    color: Ink.main
                    font.pixelSize: Theme.size.tile
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
                NumberAnimation on scale { from: 0.8; to: 1; duration: 260 + 120 * card.index; easing.type: Easing.OutBack }
            }
        }
    }
    DefaultButton {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 12 }
        width: 340
        hero: true
        text: Tr.text("chipolymp.play")
        onClicked: {
            scene.closeScene();
            ScenesManager.showOverlayScene("chipolymp/scenes/chipolymp");
        }
    }
}
