#include "richspoilsdata.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

QString RichSpoilsData::view() const
{
    switch (status) {
    case GameStatus::Collectable:
        return u"collect"_s;
    case GameStatus::Offer:
        return u"offer"_s;
    case GameStatus::Finished:
        return u"claim"_s;
    case GameStatus::Running:
        break;
    }
    return {};
}

int RichSpoilsData::locked() const
{
    for (const auto &[index, value] : values.asKeyValueRange()) {
        if (value == UserChoose)
            return index.toInt();
    }
    return -1;
}

QString RichSpoilsData::ownPrize() const
{
    const bool isSold = rewardMapping.value(QString::number(locked()), chips) != chips;
    return isSold ? prizeIn(locked()) : QString();
}

QList<SuitcasePrize> RichSpoilsData::prizes() const
{
    // One line for each open suitcase, also where prizes are equal.
    auto found = rewardMapping.values();
    QList<SuitcasePrize> prizes;
    for (const auto chips : rewards) {
        const auto greater = std::ranges::count_if(rewards, [&](qint64 other) { return other > chips; });
        prizes += {.text = Format::toChipString(chips),
                   .struck = found.removeOne(chips),
                   .tone = greater * 10 < rewards.size() * 4 ? 2
                       : greater * 10 < rewards.size() * 7   ? 1
                                                             : 0};
    }
    return prizes;
}

bool RichSpoilsData::isPickable(int index) const
{
    return index < max && values.value(QString::number(index), Picked) == Pickable;
}

QString RichSpoilsData::prizeIn(int index) const
{
    const auto prize = rewardMapping.constFind(QString::number(index));
    return prize == rewardMapping.cend() ? QString() : Format::toChipString(*prize);
}
