#include "jackpots.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

struct KindNames {
    const char *type;
    const char *style;
};

KindNames namesOf(Jackpot::Kind kind)
{
    switch (kind) {
    case Jackpot::Kind::Mega:
        return {"internal", "mega-jackpot"};
    case Jackpot::Kind::Highroller:
        return {"internal", "highroller"};
    case Jackpot::Kind::Joker:
        return {"joker", "joker"};
    case Jackpot::Kind::Club:
        return {"club-jackpot", "club-jackpot"};
    case Jackpot::Kind::Jumbo:
        return {"jumbo", "jumbo"};
    default:
        return {"internal", "jackpot"};
    }
}

} // namespace

uint seedOf(const QString &text)
{
    uint seed = 2166136261;
    for (const auto letter : text)
        seed = (seed ^ letter.unicode()) * 16777619;
    return seed;
}

/// Rounds begin at a time of their own for every jackpot, so that they aren't won all at once.
qint64 Jackpot::roundStart(qint64 time) const
{
    const auto shift = qint64(seedOf(slug)) % lasts;
    return time - (time + shift) % lasts;
}

/// Some rounds grow faster than others, so that not everyone wins the same.
qint64 Jackpot::grownIn(qint64 round, qint64 seconds) const
{
    return seconds * perSecond * (80 + seedOf(slug + QString::number(round)) % 41) / 100;
}

qint64 Jackpot::amountAt(qint64 time, qint64 wonAt) const
{
    const auto round = roundStart(time);
    return start + grownIn(round, time - std::max(round, std::min(wonAt, time)));
}

QList<Jackpot::Win> Jackpot::winsUntil(qint64 time, int count) const
{
    QList<Win> wins;
    for (auto end = roundStart(time); wins.size() < count; end -= lasts)
        wins.append({end, start + grownIn(end - lasts, lasts)});
    return wins;
}

Json Jackpot::ticket(const QString &game, int spins) const
{
    const int bought = kind == Kind::Jumbo ? spinsInStore : spinsForJokers;
    const int packages = std::max(1, (spins + bought - 1) / bought);
    const auto item = Json::object({{"slug", "jumbo-spins"},
                                    {"price", 2.99},
                                    {"priceFormat", "2.99 €"},
                                    {"currency", "€"},
                                    {"currencyIso", "EUR"},
                                    {"mobileUsdPrice", 299}});
    const auto config = kind == Kind::Jumbo ? Json::object({{"spins", spinsInStore}, {"shopItem", item}})
                                            : Json::object({{"spins", spinsForJokers}, {"cost", jokersForSpins}});
    return Json::object({{"total_spins", packages * bought},
                         {"remaining_spins", spins},
                         {"activated", spins > 0},
                         {"expired", false},
                         {"game", game},
                         {"config", config}});
}

Json Jackpot::toJson(const QString &game, qint64 amount, int spins) const
{
    const auto [type, style] = namesOf(kind);
    QList<Json::Member> members{{"active", !rests}, {"currency", "chips"}, {"type", type},           {"style", style},
                                {"slug", slug},     {"amount", amount},    {"minBetAmount", minBet}, {"game", game}};
    if (needsSpins())
        members.emplaceBack(kind == Kind::Joker ? "joker" : "jumbo", ticket(game, spins));
    return Json::object(members);
}

} // namespace Backend
