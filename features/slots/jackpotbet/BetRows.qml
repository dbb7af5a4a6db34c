pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotBet
import Casino.Ui

/// The bets side by side. At first the player's last one is chosen, or else the usual one.
Row {
    id: row

    property var options: []
    readonly property int usual: options.findIndex(option => option.standard && !option.lockedUntil)
    /// They rise with the level: one that is no longer offered gives way to the next lower.
    readonly property int last: options.filter(
        option => !option.lockedUntil && Number(option.bet) <= Number(BetOptions.last())
    ).length - 1
    property int current: Math.max(last < 0 ? usual : last, 0)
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
