#include "betoptions.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "foundation/preferences.h"
#include "framework/games/gamesmanager.h"

using namespace Qt::StringLiterals;

static const auto lastBetKey = u"last_chosen_bet"_s;

/// More would not fit on a popup.
static constexpr qsizetype mostOptions = 6;

QList<BetOption> betOptions(const QList<qint64> &bets, const Jackpot *jackpot, int playerLevel)
{
    QList<BetOption> options;
    const bool counts = jackpot && jackpot->active;
    for (const auto bet : bets.first(qMin(bets.size(), mostOptions))) {
        const bool wins = counts && bet >= jackpot->minBetAmount;
        const bool locked = wins && playerLevel < jackpot->minUserLevel;
        options += {.text = Format::toChipString(bet),
                    .bet = QString::number(bet),
                    .jackpot = wins,
                    .lockedUntil = locked ? jackpot->minUserLevel : 0,
                    .standard = options.size() == 1};
    }
    return options;
}

QList<BetOption> BetOptions::of(const QVariant &session, bool withJackpot) const
{
    const auto opened = session.value<PlaySession>();
    const auto *jackpot = withJackpot && !opened.jackpots.isEmpty() ? &opened.jackpots.first() : nullptr;
    return betOptions(opened.suggestedBetSizes, jackpot, m_app.get<UserData>().level());
}

QString BetOptions::gameTitle(const QString &game) const
{
    const auto *known = m_app.get<GamesManager>().game(game);
    return known ? known->title : QString();
}

QString BetOptions::jackpotBet(const QVariant &session) const
{
    const auto jackpots = session.value<PlaySession>().jackpots;
    return jackpots.isEmpty() ? QString() : Format::toChipString(jackpots.first().minBetAmount);
}

QString BetOptions::last() const
{
    return Preferences::get<QString>(lastBetKey);
}

void BetOptions::remember(const QString &bet)
{
    Preferences::set(lastBetKey, bet);
}
