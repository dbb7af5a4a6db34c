#pragma once

#include "game.h"

#include <QUrl>

/// What the backend opens a game with: its page, and the bets and jackpots of this visit.
struct PlaySession {
    Q_GADGET
    Q_PROPERTY(QString token MEMBER token)
    Q_PROPERTY(QString gameId MEMBER gameId)
    Q_PROPERTY(QString minBet MEMBER minBet)
    Q_PROPERTY(QString url MEMBER url)
    Q_PROPERTY(QList<Jackpot> jackpots MEMBER jackpots)
    Q_PROPERTY(QList<qint64> suggestedBetSizes MEMBER suggestedBetSizes)
public:
    QString token;
    QString gameId;
    QString minBet;
    QString url;
    QList<Jackpot> jackpots;
    QList<qint64> suggestedBetSizes;
    bool operator==(const PlaySession &) const = default;

    bool hasJokerJackpot() const { return !jackpots.isEmpty() && jackpots.first().type == u"joker"; }
    /// Where the page is, told whether it may sound. Empty when the address is none of the web.
    QUrl page(bool audible) const;
};

/// The popup that lets the player choose a bet before the game opens; empty when there is nothing to choose.
QString betPopup(const Game &game, const PlaySession &session);
