pragma ComponentBehavior: Bound

import QtQuick
import Casino.LevelRoadmap
import Casino.Ui

/// The billboard of a milestone.
Item {
    id: board

    required property roadmapMilestone milestone
    property bool lit: false
    /// The one in the middle of the screen makes room for its RoadStory.
    property bool told: false

    /// The board wants to be read.
    signal chosen

    readonly property string look: lit ? "done" : "locked"

    visible: milestone.level > 0

    Item {
        visible: !board.told && !board.milestone.isFinal

        SkinableImage { x: -158; y: 258; address: "levelroadmap/board " + board.look }
        RoadPicture { slug: board.milestone.slug; lit: board.lit; size: 132; foot: 326 }
        Caption {
            x: -80
            y: 340
            width: 160
            height: 32
            text: Tr.text("levelroadmap.level", {level: board.milestone.level})
            size: Theme.size.title
            color: AssetManager.color(board.lit ? "levelroadmap/palette/light" : "levelroadmap/palette/soft")
        }
        // What it was, once its prize is gone.
        WordLabel {
            visible: !board.milestone.pays && !time.visible
            x: -76
            y: 378
            width: 152
            text: board.milestone.name
            color: AssetManager.color("levelroadmap/palette/soft")
            size: Theme.size.text
        }
        TimeLeft {
            id: time
            visible: board.lit && !board.milestone.pays && wait.running
            x: -width / 2
            y: 382
            size: Theme.size.text
            text: wait.text
        }
        RoadReward { visible: board.milestone.pays; y: 380; milestone: board.milestone; size: Theme.size.tile }
    }
    Repeater {
        model: board.milestone.isFinal ? 1 : 0

        RoadSign { milestone: board.milestone; lit: board.lit }
    }
    Item {
        visible: !board.told
        x: -90
        y: 262
        width: 180
        height: 170

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("levelroadmap.level", {level: board.milestone.level}) + ", " + board.milestone.name
        Accessible.onPressAction: board.chosen()

        TapArea { onTapped: board.chosen() }
    }
    Countdown { id: wait; until: LevelRoadmap.opensAt[board.milestone.slug] ?? new Date(0) }

    Tick { visible: board.lit && !board.milestone.pays && !board.told && !board.milestone.isFinal; x: 68; y: 302; width: 42; height: 42 }
    Badge {
        visible: board.lit && board.milestone.pays && !board.told
        x: board.milestone.isFinal ? 82 : 72
        y: board.milestone.isFinal ? 208 : 304
        text: "!"
        size: Theme.size.text
    }
    Plate {
        visible: !board.lit && !board.told
        look: "badge rank"
        x: board.milestone.isFinal ? 74 : 66
        y: board.milestone.isFinal ? 206 : 302
        width: 42
        height: 42

        SkinableImage { anchors { fill: parent; margins: 7 } address: "icons/lock" }
    }
}
