import Casino.JackpotBet
import Casino.Ui

/// Plays with the usual bet.
DefaultButton {
    property var session
    readonly property string bet: BetOptions.standardBet(session)

    height: visible ? implicitHeight : 0
    kind: DefaultButton.Primary
    text: Tr.text("jackpotbet.standard")
}
