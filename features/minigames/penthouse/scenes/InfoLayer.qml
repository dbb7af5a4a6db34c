pragma ComponentBehavior: Bound

import QtQuick
import Casino.Penthouse
import Casino.Ui

/// Explains the lift with a floor that plays by itself.
FeatureScene {
    id: scene

    property int step: 0

    title: Tr.text("penthouseparty.title")
    backdrop: "penthouseparty/night"
    onEnteredChanged: {
        if (entered && !demonstration.running) {
            tower.open(PenthouseParty.demonstration(0));
            demonstration.start();
        }
    }

    NumberAnimation { id: demonstration; target: scene; property: "step"; from: 0; to: 28; duration: 15000 }
    Jukebox {
        associatedFeature: "penthouseparty"
        Component.onCompleted: playTrack("music")
        Track { name: "music"; address: "penthouseparty/audio/info_layer_background_music"; channel: AudioChannels.Music; loop: true; volume: 0.5 }
    }
    world: [
        SkinableImage {
            x: 130
            y: 74
            address: "penthouseparty/tower"

            PenthouseTower {
                id: tower
                y: 15

                PenthouseDesk { floor: PenthouseParty.demonstration(scene.step) }
            }
        },
        Column {
            x: 530
            y: 128
            width: 650
            spacing: Theme.space.card

            Lettering {
                width: Math.min(implicitWidth, 650)
                size: 40
                text: Tr.text("penthouseparty.achieve_target", {amount: 100})
            }
            Repeater {
                model: [
                    {picture: "penthouseparty/tile", text: "penthouseparty.info_floor"},
                    {picture: "penthouseparty/up", text: "penthouseparty.info_choice"},
                    {picture: "penthouseparty/down", text: "penthouseparty.info_fail"}
                ]

                Plate {
                    id: line
                    required property var modelData

                    look: "toast"
                    width: 650
                    height: 104

                    SkinableImage { x: 16; y: 8; width: 88; height: 88; address: line.modelData.picture }
                    Paragraph {
                        x: 122
                        width: parent.width - x - 20
                        anchors.verticalCenter: parent.verticalCenter
                        text: Tr.text(line.modelData.text)
                        color: Ink.main
                        font.pixelSize: Theme.size.tile
                    }
                }
            }
            DefaultButton {
                width: 300
                height: Theme.measure.big
                kind: DefaultButton.Primary
                text: Tr.text("teaser.play")
                onClicked: {
                    scene.closeScene();
                    PenthouseParty.openPanel();
                }
            }
        }
    ]
}
