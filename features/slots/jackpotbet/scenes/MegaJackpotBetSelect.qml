import Casino.JackpotBet
import Casino.Ui

/// A jackpot that is there while its event runs.
BetPopup {
    jackpots: 1
    fact: Tr.text("jackpotbet.mega", {minBet: BetOptions.jackpotBet(session)})
}
