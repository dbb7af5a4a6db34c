import Casino.JackpotBet
import Casino.Ui

/// A game without a jackpot.
BetPopup {
    fact: Tr.text("jackpotbet.hint")
}
