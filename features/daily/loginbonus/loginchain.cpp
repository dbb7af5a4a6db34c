#include "loginchain.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

static QList<SerializedReward> knownExtras(const Json &extras)
{
    QList<SerializedReward> known;
    for (const auto &extra : extras) {
        const auto type = extra["type"].toText();
        if (type == u"dlb-chips" || type == u"dlb-joker")
            known += SerializedReward::of(type.sliced(4), extra["amount"].toInteger());
    }
    return known;
}

QString BonusDay::chipsText() const
{
    return chips > 0 ? Format::toChipString(chips) : QString();
}

SerializedReward BonusDay::reward() const
{
    return SerializedReward::of(u"chips"_s, chips);
}

QList<BonusDay> LoginChain::days() const
{
    const auto all = allDays();
    const auto isDue = [](const BonusDay &day) { return day.collectable || day.state == u"missed"; };
    auto last = std::find_if(all.rbegin(), all.rend(), isDue);
    if (last == all.rend())
        last = std::ranges::find(all.rbegin(), all.rend(), u"collected"_s, &BonusDay::state);
    const int day = last == all.rend() ? 1 : last->day;
    return all.mid((day - 1) / length * length, length);
}

QList<BonusDay> LoginChain::allDays() const
{
    QList<Json> entries;
    for (auto [key, entry] : rewards.members())
        entries += entry;

    const int weeks = std::max(1, int(entries.size() + length - 1) / length);
    QList<BonusDay> all;
    for (int day = 1; day <= weeks * length; ++day) {
        const auto entry = entries.value(day - 1);
        const auto status = entry["status"].toText();
        const auto state = dayMissed && day == currentDay ? u"missed"_s
            : !entry                                      ? u"locked"_s
            : status == u"collected"                      ? u"collected"_s
                                                          : u"unlocked"_s;
        all += BonusDay{.day = day,
                        .state = state,
                        .today = day == currentDay,
                        .collectable = status == u"collectable",
                        .chips = entry["reward"]["amount"].toInteger(),
                        .extras
                        = entry ? knownExtras(subscriptionRewards[QString::number(day)]) : QList<SerializedReward>()};
    }
    return all;
}

bool LoginChain::hasCollectableReward() const
{
    for (auto [key, entry] : rewards.members()) {
        if (entry["status"].toText() == u"collectable")
            return true;
    }
    return false;
}
