import Casino.JackpotBet

/// A game without a jackpot.
BetPopup {
    jackpots: 0
}
