import Casino.JackpotBet
import Casino.Ui

/// A jackpot for spins from the store.
SpinsPopup {
    fact: Tr.text("jackpotbet.jumbo", {minBet: BetOptions.jackpotBet(session)})
}
