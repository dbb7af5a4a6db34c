pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotBet
import Casino.Ui

/// The bets side by side. At first the player's last one in this game is chosen, or else the usual one.
Row {
    id: row

    property string game
    property var options: []
    property int current: BetOptions.first(options, game)
    readonly property var chosen: options[current]

    spacing: Theme.space.tile

    Repeater {
        model: row.options

        BetCell {
            required property betOption modelData
            required property int index
            option: modelData
            chosen: index === row.current
            marked: row.options.some(option => option.jackpot)
            width: (row.width - (row.options.length - 1) * row.spacing) / row.options.length
            onTapped: row.current = index
        }
    }
}
