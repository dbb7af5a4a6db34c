import Casino.JackpotBet

/// A game with three jackpots.
BetPopup {
    jackpots: 3
}
