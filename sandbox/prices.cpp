#include "prices.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

struct Price {
    int tier;
    qint64 chips;
    qint64 jokers;
};

/// A dollar buys more in every row than in the one above.
constexpr std::array<Price, 7> prices{{{199, 800'000, 15},
                                       {499, 2'200'000, 45},
                                       {999, 4'800'000, 100},
                                       {1999, 10'500'000, 220},
                                       {3999, 24'000'000, 480},
                                       {7999, 60'000'000, 1000},
                                       {9999, 80'000'000, 1300}}};

/// Prices between two rows buy what lies between them, in round numbers.
qint64 between(int tier, qint64 Price::*goods, qint64 step)
{
    if (tier <= prices.front().tier)
        return prices.front().*goods * tier / prices.front().tier / step * step;
    const auto upper = std::ranges::find_if(prices, [=](const Price &price) { return price.tier >= tier; });
    if (upper == prices.end())
        return prices.back().*goods * tier / prices.back().tier / step * step;
    const auto lower = std::prev(upper);
    const auto more = (upper->*goods - lower->*goods) * (tier - lower->tier) / (upper->tier - lower->tier);
    return (lower->*goods + more) / step * step;
}

} // namespace

qint64 plainAmount(const QString &type, int tier)
{
    if (type.compare("chips"_L1, Qt::CaseInsensitive) == 0)
        return between(tier, &Price::chips, 50'000);
    const bool isJoker = type.endsWith("joker"_L1, Qt::CaseInsensitive); // it has two names
    return isJoker ? between(tier, &Price::jokers, 1) : 0;
}

Reward bought(const Name &type, int tier, int more)
{
    return {type, plainAmount(type, tier) * (100 + more) / 100};
}

int dropped(int tier, qint64 percent)
{
    return percent == 0 ? tier : std::max(99, qRound(double(tier + 1) * double(100 - percent) / 5000) * 50 - 1);
}

} // namespace Backend
