#include "gameiconinfo.h"

using namespace Qt::StringLiterals;

static QString amountOf(const Jackpot &jackpot, const GameIconTexts &texts)
{
    return jackpot.active ? texts.chips(jackpot.amount) : u"- - - - - - - - -"_s;
}

/// Empty where none is needed.
static QString betOf(const Jackpot &jackpot, const GameIconTexts &texts)
{
    return jackpot.active && jackpot.minBetAmount > 0 ? texts.bet(jackpot.minBetAmount) : QString();
}

static void addJackpots(GameIconInfo &info, const QList<Jackpot> &jackpots, const GameIconTexts &texts)
{
    if (jackpots.size() == 1) {
        const auto &jackpot = jackpots.first();
        info.plate = amountOf(jackpot, texts);
        info.platePicture = jackpot.picture();
        info.bet = betOf(jackpot, texts);
    } else if (jackpots.size() == 3) {
        for (const auto &jackpot : jackpots) {
            info.jackpots += amountOf(jackpot, texts);
            info.bets += betOf(jackpot, texts);
        }
    }
}

GameIconInfo gameIconInfo(const Game &game, const QList<GameBadge> &badges, const GameIconTexts &texts)
{
    GameIconInfo info{.title = game.title,
                      .thumbnail = game.art(Game::Art::Thumbnail),
                      .artwork = game.art(Game::Art::Artwork),
                      .preview = game.art(Game::Art::Preview),
                      .front = game.art(Game::Art::ForegroundTower),
                      .back = game.art(Game::Art::BackgroundTower)};
    addJackpots(info, game.jackpots, texts);
    QList<GameBadge::Place> taken;
    for (const auto &badge : badges) {
        if (taken.contains(badge.place))
            continue;
        taken += badge.place;
        switch (badge.place) {
        case GameBadge::Place::Frame:
            info.frame = badge.look;
            break;
        case GameBadge::Place::Corner:
            info.corner = badge.text;
            info.cornerLook = badge.look;
            break;
        case GameBadge::Place::Side:
            info.side = badge.text;
            info.sidePicture = badge.picture;
            break;
        case GameBadge::Place::Logo:
            info.logo = badge.picture;
            break;
        case GameBadge::Place::Plate:
            info.plate = badge.text;
            info.platePicture = badge.picture;
            info.plateInk = badge.ink;
            info.plateApart = game.jackpots.size() != 1;
            info.bet.clear();
            break;
        case GameBadge::Place::Lock:
            info.lock = badge.text;
            info.lockPicture = badge.picture;
            break;
        }
    }
    return info;
}
