pragma ComponentBehavior: Bound

import QtQuick
import Casino.Suitcases
import Casino.Ui

/// All prizes of the game. What lay in an open suitcase is struck.
SkinableImage {
    id: board

    property var prizes: []
    readonly property int columns: prizes.length > 18 ? 2 : 1
    readonly property int rows: Math.max(1, Math.ceil(prizes.length / columns))
    readonly property real pitch: Math.min(53, 530 / rows)

    address: "richspoils/board"

    Headline {
        x: 40
        y: 14
        width: 172
        height: 38
        text: Tr.text("richspoils.prizes")
        color: AssetManager.color("richspoils/palette/light")
        font.pixelSize: 28
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    Repeater {
        model: RecordModel { records: board.prizes }

        Item {
            id: line

            required property suitcasePrize record
            required property int index
            readonly property var ink: AssetManager.palette("richspoils")
            readonly property bool struck: record.struck
            property bool known: false

            x: 18 + 110 * Math.floor(index / board.rows)
            y: 60 + index % board.rows * board.pitch
            width: 216
            height: 46
            scale: Math.min(board.columns > 1 ? 0.49 : 1, board.pitch / 53)
            transformOrigin: board.columns > 1 ? Item.TopLeft : Item.Top
            onStruckChanged: if (struck && known) striking.restart()
            Component.onCompleted: known = true

            Accessible.role: Accessible.StaticText
            Accessible.name: record.text

            Glow {
                id: flash
                x: -20
                y: -30
                width: 256
                height: 106
                opacity: 0
                color: line.ink.offer
            }
            SkinableImage { address: "richspoils/tag " + (line.record.struck ? -1 : line.record.tone) }
            SkinableImage { x: 178; y: 8; width: 30; height: 30; address: "icons/chips"; opacity: line.record.struck ? 0.28 : 1 }
            Caption {
                id: sum
                x: 171 - width
                y: 4
                width: Math.min(implicitWidth, 132)
                height: 38
                text: line.record.text
                size: 27
                color: line.record.struck ? line.ink.struck : line.record.tone === 2 ? line.ink["gold ink"] : line.ink.light
            }
            Rectangle {
                id: strike
                x: sum.x - 8
                y: 22
                width: sum.width + 16
                height: 3
                radius: 2
                rotation: -5
                color: line.ink.strike
                transformOrigin: Item.Left
                visible: line.struck
            }
            ParallelAnimation {
                id: striking
                NumberAnimation { target: strike; property: "scale"; from: 0; to: 1; duration: 300; easing.type: Easing.OutQuad }
                NumberAnimation { target: flash; property: "opacity"; from: 1; to: 0; duration: 1200; easing.type: Easing.InQuad }
            }
        }
    }
}
