pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// How the journey works, topic by topic.
PopupScene {
    id: scene

    readonly property var topics: [
        {name: "map", pictures: ["journeyworlds/tile", "journeyworlds/flag", "journeyworlds/compass icon"]},
        {name: "tasks", pictures: ["journeyworlds/chapter/waypoint-easy", "journeyworlds/general/star-full", "journeyworlds/stopwatch"]},
        {
            name: "chests",
            pictures: ["journeyworlds/chapter/great-chest-1-chained", "journeyworlds/chapter/great-chest-1-opened", "icons/bolt"]
        },
        {
            name: "plus",
            pictures: [
                "journeyworlds/factory/totem-0000",
                "journeyworlds/chapter/waypoint-plus",
                "journeyworlds/plus/offers-season/new-plus-pass2"
            ]
        }
    ]
    property int topic: Math.max(0, topics.findIndex(one => one.name === scene.parameter.topic))

    // A phone needs the room.
    title: Stage.width / Stage.height < 1.7778 ? Tr.text("div.how_it_works") : ""
    panelWidth: 940

    Tabs {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 640
        height: 60
        model: scene.topics.map(one => Tr.text("journey-worlds.help_" + one.name))
        current: scene.topic
        onChosen: index => scene.topic = index
    }
    Row {
        id: steps
        spacing: Theme.space.card

        Repeater {
            model: scene.topics[scene.topic].pictures

            Column {
                id: step

                required property string modelData
                required property int index

                width: (scene.panelWidth - 2 * Theme.space.edge - 2 * Theme.space.card) / 3
                spacing: Theme.space.tile

                SkinableImage {
                    address: "stages/sea card"
                    width: parent.width
                    height: 220
                    SkinableImage { anchors.centerIn: parent; width: 190; height: 170; address: step.modelData }
                }
                Paragraph {
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    color: Ink.main
                    font.pixelSize: Theme.size.tile
                    text: Tr.text("journey-worlds.help_" + scene.topics[scene.topic].name + "_" + (step.index + 1))
                }
                NumberAnimation on scale { from: 0.7; to: 1; duration: 300 + 100 * step.index; easing.type: Easing.OutBack }
            }
        }
    }
}
