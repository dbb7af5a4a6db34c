import Casino.JackpotBet

/// A game with one jackpot.
BetPopup {
    jackpots: 1
}
