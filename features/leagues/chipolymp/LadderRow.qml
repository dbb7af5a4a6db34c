pragma ComponentBehavior: Bound

import QtQuick
import Casino.ChipOlymp
import Casino.Ui

/// One step of the mountain: a flag of stone, its target on the left, its reward on the right.
Item {
    id: row

    required property ladderStep step
    /// From the lowest, 0, to the highest on the mountain, 9.
    required property int slot
    /// Of the player's own step as it is shown.
    required property int here
    /// How far the plates still have to come in.
    property real away: 0
    /// How wide the stones have grown.
    property real grown: 1
    /// Of the plates beside the player's own step.
    property real litWidth: 166

    readonly property bool now: slot === here
    readonly property bool past: slot < here
    readonly property real half: 132 - slot * 8
    readonly property var colors: AssetManager.palette("chipolymp")

    Accessible.role: Accessible.StaticText
    Accessible.name: Tr.text(
        now ? "chipolymp.row_now" : past ? "chipolymp.row_past" : "chipolymp.row_ahead",
        {step: step.number, target: step.targetText, reward: step.winText}
    )

    component Side: Plate {
        property real side: 1

        look: row.now ? "best" : row.past ? "row" : "well"
        width: row.now ? row.litWidth : 138
        height: row.now ? 52 : 40
        x: side * (row.half + 16 + width / 2 + row.away) - width / 2
        y: 6 - height / 2
    }

    Item {
        visible: row.grown > 0
        transform: Scale { xScale: row.grown }

        Repeater {
            model: ["ahead", "past", "now"]

            SkinableImage {
                required property string modelData

                x: -row.half - 14
                y: -52
                opacity: modelData === "ahead" || (modelData === "past" ? row.past : row.now) ? 1 : 0
                address: `chipolymp/step ${row.slot} ${modelData}`
                Behavior on opacity { NumberAnimation { duration: 300 } }
            }
        }
        Caption {
            visible: row.slot <= row.here || row.slot > row.here + 2 // the player's picture covers the others
            x: -30
            y: row.slot > 6 ? 5 : 1
            width: 60
            height: row.slot > 6 ? 16 : 24
            text: row.step.number
            size: row.slot > 6 ? 17 : row.now ? 26 : 21
            color: row.now ? row.colors.lit : row.past ? row.colors.warm : row.colors.stone
        }
    }
    Side {
        side: -1

        Tick { visible: row.past; x: 7; anchors.verticalCenter: parent.verticalCenter; width: 26; height: 26 }
        Caption {
            x: row.past ? 36 : 10
            width: parent.width - x - 10
            height: parent.height
            text: row.slot > row.here ? "?" : row.step.targetShort
            size: row.now ? 31 : 23
            color: row.past || row.now ? Ink.main : Ink.quiet
        }
    }
    Side {
        SkinableImage {
            x: 7
            anchors.verticalCenter: parent.verticalCenter
            width: parent.height - 10
            height: width
            address: "icons/chips"
        }
        Caption {
            x: parent.height
            width: parent.width - x - 10
            height: parent.height
            text: row.step.winShort
            size: row.now ? 31 : 23
            color: row.past ? Ink.main : Ink.value
        }
    }
}
