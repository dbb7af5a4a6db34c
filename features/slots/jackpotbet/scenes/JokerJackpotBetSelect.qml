import Casino.JackpotBet
import Casino.Ui

/// A jackpot for spins that jokers buy.
SpinsPopup {
    // It opens also for a game that suggests no bets.
    readonly property string least: BetOptions.jackpotBet(session)

    fact: least ? Tr.text("jackpotbet.joker", {minBet: least}) : Tr.text("jackpotbet.joker_any")
}
