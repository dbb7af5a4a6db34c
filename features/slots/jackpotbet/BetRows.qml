pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotBet
import Casino.Ui

/// The bets to choose from, in one or two rows that fill the width.
Column {
    id: rows

    property var options: []

    signal chosen(string bet)

    readonly property int columns: options.length > 4 ? Math.ceil(options.length / 2) : options.length

    spacing: Theme.space.card

    Repeater {
        model: rows.columns > 0 ? Math.ceil(rows.options.length / rows.columns) : 0

        Row {
            id: row

            required property int index
            readonly property var bets: rows.options.slice(index * rows.columns, (index + 1) * rows.columns)

            spacing: Theme.space.tile

            Repeater {
                model: row.bets

                BetButton {
                    required property betOption modelData
                    option: modelData
                    width: (rows.width - (row.bets.length - 1) * row.spacing) / row.bets.length
                    onClicked: rows.chosen(option.bet)
                }
            }
        }
    }
}
