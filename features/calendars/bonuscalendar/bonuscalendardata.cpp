#include "bonuscalendardata.h"

#include "app/player/format.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;
using BonusCalendar::RewardState;

QList<SerializedReward> PlusSerializedReward::contents() const
{
    if (!rewards.isEmpty())
        return rewards;
    return type.isEmpty() ? QList<SerializedReward>() : QList<SerializedReward>{*this};
}

RewardState BonusDoor::status() const
{
    return bought ? RewardState::Purchased : active ? RewardState::Open : RewardState::Locked;
}

RewardState BonusDoor::plusRewardStatus() const
{
    return !plusReward.active ? RewardState::Locked : plusReward.bought ? RewardState::Purchased : RewardState::Open;
}

bool BonusDoor::beckons() const
{
    return hasPlus() && plusRewardStatus() == RewardState::Open && status() == RewardState::Purchased;
}

QString BonusDoor::price() const
{
    return Format::toChipString(prize);
}

QString BonusDoor::badge() const
{
    return milestoneMultiplier > 1 ? u"x%1"_s.arg(milestoneMultiplier) : QString();
}

const BonusDoor *BonusDays::door(int day) const
{
    const auto found = std::ranges::find(rewards, day, &BonusDoor::day);
    return found == rewards.end() ? nullptr : &*found;
}

bool BonusDays::isCurrentDayCollected() const
{
    const auto *today = door(currentDay);
    return today && today->bought;
}

int BonusDays::lastOpenDayIndex() const
{
    int last = 0;
    for (const auto &door : rewards) {
        if (door.bought)
            last = door.day;
    }
    return last;
}

int BonusDays::firstRow() const
{
    for (const auto wanted : {RewardState::Open, RewardState::Locked}) {
        const auto found = std::ranges::find(rewards, wanted, &BonusDoor::status);
        if (found != rewards.end())
            return int(found - rewards.begin());
    }
    return int(rewards.size()) - 1;
}

std::optional<BonusCollectables> BonusCollectables::from(const Json &json)
{
    const auto amount = json["amount"];
    if (!json.isObject() || (amount && amount.toInteger(0) != amount.toInteger(1)))
        return {};
    return Records::read<BonusCollectables>(json);
}

QString BonusPack::amountText() const
{
    return Format::toChipString(amount);
}

QString BonusPack::price() const
{
    return Format::toChipString(joker);
}

QString BonusBooster::spinsText() const
{
    return Format::toChipString(spins);
}

QString BonusBooster::price() const
{
    return Format::toChipString(jokers);
}

QList<int> BonusBroadcast::drawn() const
{
    QList<int> symbols;
    for (const auto sign : output.drawn.value(0))
        symbols += qMax(0, sign.digitValue());
    return symbols;
}

BonusCalendarData BonusCalendarData::read(const Json &json)
{
    auto data = Records::read<BonusCalendarData>(json, u"daily-bonus-calendar"_s);
    QString problem;
    data.talents = Talents::from(json["talents"], &problem);
    if (!problem.isEmpty()) {
        Log::breadcrumb(u"Bonus calendar: its talents can't be read"_s, Json::object({{"jsonResponse", json}}));
        Log::error(u"The levels of the factory's upgrades are missing: "_s + problem, "dailybonuscalendar");
    }
    return data;
}
