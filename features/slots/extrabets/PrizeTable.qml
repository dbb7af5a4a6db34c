pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The best prizes of a side bet: chips by its size, and jokers for a great one.
Plate {
    id: table

    readonly property var chips: ["x1000", "x100", "x50"]
    readonly property var jokers: ["500", "350", "250"]

    look: "card"
    width: 264
    height: 196

    Row {
        x: 12
        y: 12
        spacing: 10

        Repeater {
            model: [
                {picture: "icons/chips", rows: table.chips},
                {picture: "icons/joker", rows: table.jokers.map(reward => Tr.text("extrabets.info_joker_up_to", {reward: reward}))}
            ]

            Column {
                id: column

                required property var modelData

                width: 115
                spacing: 2

                SkinableImage {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 40
                    height: 40
                    address: column.modelData.picture
                }
                Repeater {
                    model: column.modelData.rows

                    Amount {
                        required property string modelData
                        width: column.width
                        horizontalAlignment: Text.AlignHCenter
                        text: modelData
                        font.pixelSize: Theme.size.title
                    }
                }
            }
        }
    }
    Label {
        x: 12
        y: parent.height - height - 10
        width: parent.width - 2 * x
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text("extrabets.info_joker_min_bet", {amount: Format.toChipString(1000000, Format.Short)})
        color: Ink.soft
        font.pixelSize: Theme.size.least
    }
}
