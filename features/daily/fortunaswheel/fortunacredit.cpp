#include "fortunacredit.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

std::optional<FortunaCredit> FortunaCredit::named(const QString &type, const QString &rarity)
{
    for (const auto kind : {CreditType::Token, CreditType::Ticket}) {
        for (int step = 0; step <= int(Rarity::R7); ++step) {
            const FortunaCredit credit{kind, Rarity(step)};
            if (credit.typeName() == type.toLower() && credit.rarityName() == rarity.toLower())
                return credit;
        }
    }
    return std::nullopt;
}

std::optional<FortunaCredit> FortunaCredit::from(const Json &json)
{
    if (!named(json["type"].toText(), json["rarity"].toText()))
        return std::nullopt;
    return Records::read<FortunaCredit>(json);
}

QString FortunaCredit::typeName() const
{
    return type == CreditType::Token ? u"token"_s : u"ticket"_s;
}

QString FortunaCredit::rarityName() const
{
    return u"r%1"_s.arg(int(rarity) + 1);
}

QString FortunaCredit::nameKey() const
{
    return u"fortunas-wheel.%1_%2"_s.arg(typeName(), rarityName());
}

QString FortunaCredit::picture() const
{
    return u"fortunaswheel/graphics/inventory/still/"_s + key();
}

FortunaCredit FortunaCredit::next() const
{
    return {type, Rarity(int(qMin(rarity, type == CreditType::Token ? Rarity::R6 : Rarity::R4)) + 1)};
}

DrumFields DrumFields::of(QList<Reward> pool, const Reward &prize)
{
    // Two tokens of different rarities are equal as rewards, and look different on the drum.
    const auto isPrize = [&](const Reward &reward) { return reward == prize && reward.image == prize.image; };
    if (std::ranges::none_of(pool, isPrize))
        pool += prize;
    std::shuffle(pool.begin() + 1, pool.end(), *QRandomGenerator::global());
    return {pool, int(std::ranges::find_if(pool, isPrize) - pool.begin())};
}

QString wheelRewardAddress(const Reward &reward)
{
    const auto &key = reward.key;
    const auto plain = u"fortunaswheel/graphics/rewards/"_s + key;
    if (key == u"chips")
        return plain + (reward.amount < 4'500'000 ? u"-1"_s : reward.amount > 15'000'000 ? u"-3"_s : u"-2"_s);
    if (key == u"xp-booster")
        return plain + u"-x"_s + reward.source.multiplier;
    const bool hasKinds = key == u"fortunas-wheel-token" || key == u"fortunas-wheel-ticket" || key == u"jackpot-booster"
        || key == u"personal-jackpot-booster";
    return hasKinds ? plain + u'-' + reward.source.subType : plain;
}
