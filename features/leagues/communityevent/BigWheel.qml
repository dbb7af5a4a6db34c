pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Lights up part by part with the progress. It stands around its own 0, 0.
Item {
    id: wheel

    /// From 0 to 100.
    property int progress: 0
    readonly property var colors: AssetManager.palette("communityevent")
    /// Runs after it.
    property real shown: progress

    Accessible.role: Accessible.ProgressBar
    Accessible.name: Tr.text("communityevent.progress", {percent: progress})

    Behavior on shown { SmoothedAnimation { duration: 900; velocity: -1 } }

    SkinableImage { x: -220; y: -216; address: "communityevent/wheel" }
    Repeater {
        model: 24

        SkinableImage {
            id: part

            required property int index

            x: -20
            y: -204
            transform: Rotation { origin.x: 20; origin.y: 204; angle: part.index * 15 }
            opacity: wheel.shown * 0.24 > index + 0.5 ? 1 : 0
            address: "communityevent/wheel part"
            Behavior on opacity { NumberAnimation { duration: 250 } }
        }
    }
    Repeater {
        model: 12

        SkinableImage {
            required property int index
            readonly property real turn: (index + 0.5) * Math.PI / 6

            x: Math.sin(turn) * 174 - 42
            y: -Math.cos(turn) * 174 - 22
            opacity: wheel.shown * 0.12 > index + 0.5 ? 1 : 0
            address: "communityevent/cabin " + index % 4
            Behavior on opacity { NumberAnimation { duration: 250 } }
        }
    }
    SkinableImage {
        readonly property real turn: wheel.shown / 50 * Math.PI

        x: Math.sin(turn) * 170 - 24
        y: -Math.cos(turn) * 170 - 24
        address: "communityevent/spark"
    }
    SkinableImage { x: -110; y: -110; address: "communityevent/hub" }
    Caption {
        x: -54
        y: -30
        width: 108
        height: 60
        text: Math.round(wheel.shown) + "%"
        size: 46
        color: wheel.colors.gold
    }
}
