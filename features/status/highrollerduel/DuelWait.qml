import Casino.HighrollerDuel
import Casino.Ui

/// Whether the duel is open, or how long until then.
Countdown {
    readonly property string line: HighrollerDuel.open ? Tr.text("highrollerduel.open")
        : running ? `${Tr.text("highroller.available_in")} ${Format.remaining(left)}` : ""

    until: HighrollerDuel.start
}
