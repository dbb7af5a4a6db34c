pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.Ui

/// All gems on their velvet, each a step higher, with what they bring below them. The player's own column is lit. Where
/// there isn't room for all, they scroll by whole columns, and begin around the own one.
Item {
    id: matrix

    readonly property int own: Loyalty.standing.level
    readonly property real room: width - names - 16
    readonly property int shown: Math.max(1, Math.min(8, Math.floor(room / 82)))
    readonly property real pitch: room / shown
    readonly property real names: 188
    readonly property var rows: ["extrachips", "shopbonus", "statepoints", "personaljackpot", "monthlygift", "vipsupport"]
    readonly property var colors: AssetManager.palette("loyalty")

    function rowY(row: int): real {
        return 246 + row * 42;
    }

    Repeater {
        model: matrix.rows

        Rectangle {
            required property int index

            visible: index % 2 === 0
            x: 16
            y: matrix.rowY(index)
            width: matrix.width - 32
            height: 42
            radius: 14
            color: matrix.colors.stripe
        }
    }
    // Behind the own gem, and not cut off with the columns.
    Beams {
        readonly property real middle: (matrix.own - 0.5) * matrix.pitch - gems.contentX

        visible: matrix.own > 0 && middle > 0 && middle < matrix.room
        x: matrix.names + middle - width / 2
        y: -5 - matrix.own * 12
        width: 300
        height: 300
        color: Theme.color.glowValue
        opacity: 0.7
    }
    Flickable {
        id: gems

        /// For a gem that is wider than its column.
        readonly property real margin: 8

        x: matrix.names - margin
        width: matrix.width - x - margin
        height: matrix.height
        contentWidth: 8 * matrix.pitch + 2 * margin
        contentX: Math.max(0, Math.min(8 - matrix.shown, matrix.own - Math.floor(matrix.shown / 2) - 1)) * matrix.pitch
        interactive: matrix.shown < 8
        clip: interactive
        boundsBehavior: Flickable.StopAtBounds
        onMovementStarted: rest.stop()
        onMovementEnded: turn(0)

        function turn(columns: int) {
            rest.to = Math.max(0, Math.min(8 - matrix.shown, Math.round(contentX / matrix.pitch) + columns)) * matrix.pitch;
            rest.restart();
        }

        NumberAnimation { id: rest; target: gems; property: "contentX"; duration: Theme.motion.tab; easing.type: Easing.OutCubic }
        Repeater {
            model: RecordModel { records: Loyalty.columns; key: "level" }

            Item {
                id: column

                required property loyaltyColumn record
                readonly property bool own: record.level === matrix.own
                readonly property bool later: record.level > matrix.own
                readonly property real step: 205 - record.level * 12
                /// How far it has scrolled out of sight.
                readonly property real beyond: Math.max(
                    gems.contentX + gems.margin - x,
                    x - gems.contentX - gems.margin - matrix.room + width,
                    0
                )

                x: gems.margin + (record.level - 1) * matrix.pitch
                z: own ? 1 : 0
                width: matrix.pitch
                height: matrix.height
                opacity: gems.interactive ? Math.max(0, 1 - beyond / width) : 1

                Accessible.role: Accessible.Column
                Accessible.name: Tr.text("loyalty.level_" + record.level)

                Rectangle {
                    visible: !column.own
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: column.step + 8
                    width: 78
                    height: 238 - y
                    gradient: Gradient {
                        GradientStop { position: 0; color: column.later ? matrix.colors.laterTop : matrix.colors.stepTop }
                        GradientStop { position: 1; color: column.later ? matrix.colors.laterFoot : matrix.colors.stepFoot }
                    }
                }
                Rectangle {
                    visible: column.own
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: column.step + 6
                    width: 82
                    height: 502 - y
                    radius: 12
                    border { width: 3; color: matrix.colors.rim }
                    gradient: Gradient {
                        GradientStop { position: 0; color: matrix.colors[column.record.gem] }
                        GradientStop { position: 1; color: Qt.darker(matrix.colors[column.record.gem], 2.2) }
                    }

                    Badge {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: column.record.level > 3 ? 46 : parent.height - (gems.clip ? 15 : 8) // below the name, where there is room
                        kind: Badge.New
                        text: Theme.buttonText(Tr.text("loyalty.you"))
                        size: Theme.size.small
                    }
                }
                SkinableImage {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: column.step
                    address: column.later ? "loyalty/cap later" : "loyalty/cap"
                }
                SkinableImage {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: column.step - height + (column.own ? 10 : 6)
                    width: column.own ? 96 : 74
                    height: width
                    address: "profile/loyalty/ico_" + column.record.gem
                    grey: column.later
                }
                Caption {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: column.step + (column.own ? 18 : 16)
                    width: 72 // within the column
                    height: 24
                    text: Tr.text("loyalty.level_" + column.record.level)
                    color: column.own ? matrix.colors.value : column.later ? matrix.colors.quiet : matrix.colors.text
                    size: column.own ? Theme.size.title : Theme.size.small
                }
                Repeater {
                    model: column.record.cells

                    Item {
                        id: cell

                        required property loyaltyBenefit modelData
                        required property int index

                        y: matrix.rowY(index)
                        width: column.width
                        height: 42

                        Accessible.role: Accessible.Cell
                        Accessible.name: `${Tr.text("loyalty." + modelData.type)}: ${modelData.percent || Tr.text(modelData.granted ? "loyalty.has" : "loyalty.hasnt")}`

                        Caption {
                            anchors.fill: parent
                            text: cell.modelData.percent || (cell.modelData.granted ? "" : "–")
                            color: column.own ? matrix.colors.value : column.later ? matrix.colors.quiet : matrix.colors.text
                            size: column.own ? 25 : Theme.size.text
                        }
                        Tick {
                            visible: cell.modelData.percent === "" && cell.modelData.granted
                            anchors.centerIn: parent
                            width: column.own ? 30 : 25
                            height: width
                        }
                    }
                }
            }
        }
    }
    Headline {
        x: 28
        y: 24
        width: gems.interactive ? matrix.names - x - 12 : 280 // no gem passes below it
        text: Tr.text("loyalty.every_gem")
        color: matrix.colors.text
        font.pixelSize: 30
    }
    Row {
        visible: gems.interactive
        x: 28
        y: 164
        spacing: Theme.space.tile

        IconButton { glyph: "back"; name: Tr.text("div.back"); disabled: gems.atXBeginning; onClicked: gems.turn(-matrix.shown) }
        IconButton { glyph: "next"; name: Tr.text("div.next"); disabled: gems.atXEnd; onClicked: gems.turn(matrix.shown) }
    }
    Repeater {
        model: matrix.rows

        Item {
            id: row

            required property string modelData
            required property int index

            x: 24
            y: matrix.rowY(index)
            width: matrix.names - x
            height: 42

            SkinableImage { y: 6; width: 30; height: 30; address: "loyalty/ico_status_" + row.modelData }
            Label {
                x: 38
                width: parent.width - x
                height: parent.height
                text: Tr.text("loyalty." + row.modelData)
                color: matrix.colors.text
                font.pixelSize: Theme.size.small
                verticalAlignment: Text.AlignVCenter
            }
        }
    }
}
