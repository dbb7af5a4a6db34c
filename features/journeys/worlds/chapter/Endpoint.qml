pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The end of a chapter: the great chest on its terrace, the stars on the way to it, and the chests before it.
TapPlate {
    id: view

    required property ChapterMap map
    property bool mute: false
    readonly property chapterNodeData node: map.endpoint

    function hop() {
        chest.play("start");
    }
    function unlock() {
        chest.play("unlock");
        rays.opacity = 1;
    }

    objectName: "endpoint"
    x: map.placeOf(node.index).x - width / 2
    y: map.placeOf(node.index).y - 170
    width: 260
    height: 250

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("journey-worlds.stop_endpoint", {stars: stars.text})
    Accessible.onPressAction: view.click()

    Rays { id: rays; anchors.centerIn: chest; width: 460; height: 460; opacity: 0.55 }
    SkinableImage { address: "journeyworlds/chapter/terrace"; x: (view.width - width) / 2; y: 134 }
    GreatChest {
        id: chest
        shown: JourneyTools.chestOf(view.node)
        mute: view.mute
        x: (view.width - width) / 2
        y: -12
    }
    Repeater {
        model: 2

        SkinableImage {
            required property int index
            address: "journeyworlds/chapter/great-chest-" + (index + 1) + "-opened"
            x: index === 0 ? -18 : 212
            y: 150
            width: 66
            height: 62
            opacity: view.node.stageAmountCollected > index ? 1 : 0

            Behavior on opacity { NumberAnimation { duration: 500 } }
        }
    }
    Plate {
        look: "pill value"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 204
        width: 146
        height: 42

        SkinableImage { address: "journeyworlds/general/star-full"; x: 12; y: 4; width: 34; height: 34 }
        Caption {
            id: stars
            x: 50
            width: 88
            height: 42
            text: view.map.chapter.starAmountCollected + "/" + view.map.chapter.starAmountTotal
            size: 26
            color: Ink.main
        }
    }
    Badge { text: view.node.hasCollectables ? "!" : ""; size: Theme.size.tile; x: 206; y: 6 }
}
