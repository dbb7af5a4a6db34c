#include "doorrules.h"

using namespace Qt::StringLiterals;
using BonusCalendar::RewardState;

PlusTap plusTap(const BonusDoor &door, bool passOwned)
{
    if (!passOwned)
        return PlusTap::Offer;
    switch (door.status()) {
    case RewardState::Locked:
        return PlusTap::TellLocked;
    case RewardState::Open:
        return PlusTap::BuyDoor;
    case RewardState::Purchased:
        return door.beckons() ? PlusTap::Collect : PlusTap::Nothing;
    }
    return PlusTap::Nothing;
}

bool isLastWeek(const QDateTime &end, const QDateTime &now)
{
    return now.secsTo(end) <= 7 * 24 * 3600;
}

bool isReminderDue(const QDateTime &end, const QDateTime &now, bool passOwned, int yearShown)
{
    return !passOwned && now < end && isLastWeek(end, now) && yearShown != QDate::currentDate().year();
}

bool opensPlusOffer(const PlusOfferWish &wish, bool unlocked, bool passOwned, bool openedBefore)
{
    const bool isOurs = wish.eventType == u"daily-bonus-calendar2" || wish.eventType == u"daily-bonus-calendar";
    return !passOwned && !openedBefore && (wish.byEvent || (unlocked && wish.byHeartbeat && isOurs));
}

QList<PassBox> passBoxes(const BonusPlus &plus, const std::function<QString(const SerializedReward &)> &keyOf)
{
    const auto startsWith = [](const QString &key, std::initializer_list<QStringView> words) {
        return std::ranges::any_of(words, [&](auto word) { return key.startsWith(word); });
    };
    const PassRules rules{
        .keyOf = keyOf,
        .isLeftOut =
            [=](const QString &key) {
                return key == u"cosmetic" || key == u"chips"
                    || startsWith(key, {u"dbcurrency", u"paymentbox", u"raffle"});
            },
        .isWide
        = [=](const QString &key) { return key == u"cosmetic" || startsWith(key, {u"dbcurrency", u"paymentbox"}); }};
    QList<PassBox> boxes;
    for (const auto &item : plus.shopItems.first(qMin<qsizetype>(2, plus.shopItems.size())))
        boxes += passBox(item, rules);
    const bool ownsDouble = plus.bought && plus.boughtVariant == u"double";
    const bool ownsFirst = plus.bought && !ownsDouble;
    if (boxes.size() == 1) {
        boxes[0].bought = boxes[0].disabled = plus.bought;
    } else if (boxes.size() == 2) {
        boxes[0].bought = boxes[1].disabled = ownsFirst;
        boxes[1].bought = boxes[0].disabled = ownsDouble;
        boxes[1].best = true;
    }
    return boxes;
}
