import Casino.JackpotBet
import Casino.Ui

/// A jackpot that a club fills and shares.
BetPopup {
    jackpots: 1
    fact: Tr.text("jackpotbet.club", {minBet: BetOptions.jackpotBet(session)})
}
