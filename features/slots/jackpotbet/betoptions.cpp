#include "betoptions.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "framework/games/gamesmanager.h"

using namespace Qt::StringLiterals;

/// More would not fit on a popup.
static constexpr qsizetype mostOptions = 6;

/// From which on a bet can win one of them; while all rest, from which on it can once they are back.
static qint64 leastBet(const QList<Jackpot> &jackpots)
{
    const bool allRest = std::ranges::none_of(jackpots, &Jackpot::active);
    std::optional<qint64> least;
    for (const auto &jackpot : jackpots) {
        if (jackpot.active || allRest)
            least = std::min(least.value_or(jackpot.minBetAmount), jackpot.minBetAmount);
    }
    return least.value_or(0);
}

QList<BetOption> betOptions(const QList<qint64> &bets, const QList<Jackpot> &jackpots, int playerLevel)
{
    QList<BetOption> options;
    for (const auto bet : bets.first(qMin(bets.size(), mostOptions))) {
        std::optional<int> level; // that opens one of those that this bet can win
        for (const auto &jackpot : jackpots) {
            if (jackpot.active && bet >= jackpot.minBetAmount)
                level = std::min(level.value_or(jackpot.minUserLevel), jackpot.minUserLevel);
        }
        options += {.text = Format::toChipString(bet),
                    .bet = QString::number(bet),
                    .jackpot = level.has_value(),
                    .lockedUntil = level > playerLevel ? *level : 0,
                    .jackpotFrom = leastBet(jackpots),
                    .standard = options.size() == 1};
    }
    return options;
}

int firstOption(const QList<BetOption> &options, qint64 lastBet, qint64 chips)
{
    const auto highestUpTo = [&](qint64 bet) {
        int found = -1;
        for (int i = 0; i < options.size(); ++i) {
            if (options[i].lockedUntil == 0 && options[i].bet.toLongLong() <= bet)
                found = i;
        }
        return found;
    };
    const auto usual = std::ranges::find(options, true, &BetOption::standard);
    const auto wanted = lastBet > 0 && highestUpTo(lastBet) >= 0 ? lastBet
        : usual != options.end()                                 ? usual->bet.toLongLong()
                                                                 : 0;
    const int lowest = options.isEmpty() || options.first().lockedUntil > 0 ? -1 : 0;
    const int found = std::max(highestUpTo(std::min(wanted, chips)), lowest);
    if (found < 0)
        return found;
    const auto higher = std::ranges::find_if(options, [&](const BetOption &option) {
        return option.jackpot && option.lockedUntil == 0 && wanted >= option.jackpotFrom
            && option.bet.toLongLong() <= chips;
    });
    return higher == options.end() || options[found].jackpot ? found : int(higher - options.begin());
}

QList<BetOption> BetOptions::of(const QVariant &session, bool withJackpot) const
{
    const auto opened = session.value<PlaySession>();
    return betOptions(opened.suggestedBetSizes, withJackpot ? opened.jackpots : QList<Jackpot>(),
                      m_app.get<UserData>().level());
}

QString BetOptions::gameTitle(const QString &game) const
{
    const auto *known = m_app.get<GamesManager>().game(game);
    return known ? known->title : QString();
}

QString BetOptions::jackpotBet(const QVariant &session) const
{
    const auto opened = session.value<PlaySession>();
    if (opened.jackpots.isEmpty())
        return {};
    auto least = leastBet(opened.jackpots);
    if (least <= 0)
        least = opened.suggestedBetSizes.value(0);
    return least > 0 ? Format::toChipString(least) : QString();
}

bool BetOptions::isResting(const QVariant &session) const
{
    const auto jackpots = session.value<PlaySession>().jackpots;
    return !jackpots.isEmpty() && std::ranges::none_of(jackpots, &Jackpot::active);
}

int BetOptions::first(const QList<BetOption> &options, const QString &game) const
{
    return firstOption(options, m_app.get<GamesManager>().lastBet(game), m_app.get<UserData>().walletChips());
}

void BetOptions::remember(const QString &game, const QString &bet)
{
    if (!bet.isEmpty())
        m_app.get<GamesManager>().rememberBet(game, bet.toLongLong());
}
