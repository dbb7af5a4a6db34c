import Casino.JackpotBet
import Casino.Ui

/// A jackpot for spins that jokers buy.
SpinsPopup {
    fact: Tr.text("jackpotbet.joker", {minBet: BetOptions.jackpotBet(session)})
}
