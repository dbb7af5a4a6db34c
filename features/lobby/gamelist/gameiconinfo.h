#pragma once

#include "framework/games/gamebadges.h"

/// What the icon of a game shows, in ready texts and addresses.
struct GameIconInfo {
    Q_GADGET
    QML_VALUE_TYPE(gameIconInfo)
    Q_PROPERTY(QString title MEMBER title)
    /// Upright, wide, without its title, and in two layers for towers.
    Q_PROPERTY(QString thumbnail MEMBER thumbnail)
    Q_PROPERTY(QString artwork MEMBER artwork)
    Q_PROPERTY(QString preview MEMBER preview)
    Q_PROPERTY(QString front MEMBER front)
    Q_PROPERTY(QString back MEMBER back)
    Q_PROPERTY(QString frame MEMBER frame)
    Q_PROPERTY(QString corner MEMBER corner)
    Q_PROPERTY(QString cornerLook MEMBER cornerLook)
    Q_PROPERTY(QString side MEMBER side)
    Q_PROPERTY(QString sidePicture MEMBER sidePicture)
    Q_PROPERTY(QString logo MEMBER logo)
    /// The jackpot, or what stands in its place; empty when the game has none.
    Q_PROPERTY(QString plate MEMBER plate)
    Q_PROPERTY(QString platePicture MEMBER platePicture)
    /// The colour of a plate that is no jackpot's, as Ink names it.
    Q_PROPERTY(QString plateInk MEMBER plateInk)
    /// The art has no room for the plate: only that of a game with one jackpot has.
    Q_PROPERTY(bool plateApart MEMBER plateApart)
    /// The bet that is needed for the jackpot: shown in turn with it.
    Q_PROPERTY(QString bet MEMBER bet)
    Q_PROPERTY(QStringList jackpots MEMBER jackpots)
    Q_PROPERTY(QStringList bets MEMBER bets)
    Q_PROPERTY(QString lock MEMBER lock)
    Q_PROPERTY(QString lockPicture MEMBER lockPicture)
public:
    QString title, thumbnail, artwork, preview, front, back;
    QString frame;
    QString corner, cornerLook;
    QString side, sidePicture;
    QString logo; // of its maker
    QString plate, platePicture, plateInk, bet;
    bool plateApart = false;
    QStringList jackpots, bets; // of a game with three: mega, super and turbo
    QString lock, lockPicture;
    bool operator==(const GameIconInfo &) const = default;
};

/// What the texts of icons are made with.
struct GameIconTexts {
    std::function<QString(qint64 amount)> chips;
    std::function<QString(qint64 amount)> bet; // "Min. bet 500"
};
GameIconInfo gameIconInfo(const Game &game, const QList<GameBadge> &badges, const GameIconTexts &texts);
