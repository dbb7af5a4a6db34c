pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasWheel
import Casino.Ui

/// The tokens or the tickets, in lines of which the last is centred.
Item {
    id: grid

    property alias credits: credits.records
    property int columns: 4
    property real cellHeight: 152
    readonly property int count: cells.count
    readonly property real step: (width + Theme.space.tile) / columns
    readonly property var colors: AssetManager.palette("fortunaswheel")

    /// Null when that credit isn't here.
    function itemOf(key: string): Item {
        for (let i = 0; i < count; ++i) {
            if (cells.itemAt(i).objectName === key)
                return cells.itemAt(i);
        }
        return null;
    }

    Repeater {
        id: cells
        model: RecordModel { id: credits }

        TapPlate {
            id: cell

            required property fortunaCredit record
            required property int index
            readonly property int line: index / grid.columns
            readonly property int inLine: Math.min(grid.columns, grid.count - line * grid.columns)
            readonly property bool held: record.amount > 0
            readonly property bool chosen: record.key === FortunasWheel.selected.key

            objectName: record.key
            x: (index % grid.columns + (grid.columns - inLine) / 2) * grid.step
            y: line * (height + Theme.space.card)
            width: grid.step - Theme.space.tile
            height: grid.cellHeight
            onTapped: FortunasWheel.select(record.key)

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text(record.nameKey, {amount: 1}) + ", " + record.amount
            Accessible.onPressAction: cell.click()

            Glow {
                visible: cell.chosen
                anchors.centerIn: parent
                width: cell.width * 1.9
                height: cell.height * 1.9
                color: grid.colors.chosenRim
                opacity: 0.7
            }
            Rectangle {
                id: ground

                readonly property var shades: cell.chosen ? grid.colors.chosen : cell.held ? grid.colors.held : grid.colors.none

                anchors.fill: parent
                radius: Theme.radius.tile
                border { width: cell.chosen ? 3 : 0; color: grid.colors.chosenRim }
                gradient: Gradient {
                    GradientStop { position: 0; color: ground.shades[0] }
                    GradientStop { position: 1; color: ground.shades[1] }
                }
            }
            SkinableImage {
                anchors.horizontalCenter: parent.horizontalCenter
                y: (cell.height - 26 - height) / 2
                width: Math.min(112, cell.width - 6)
                height: width
                opacity: cell.held ? 1 : 0.55
                address: cell.record.picture
            }
            Caption {
                x: 4
                y: cell.height - 32
                width: cell.width - 2 * x
                height: 24
                text: Tr.text("fortunas-wheel.rarity_" + cell.record.rarityName)
                family: Theme.font.text
                size: Theme.size.small
                color: cell.held || cell.chosen ? grid.colors.light : grid.colors.quiet
            }
            Badge { x: cell.width - width + 5; y: -5; look: "pill value"; size: 19; text: cell.held ? cell.record.amount : "" }
        }
    }
}
