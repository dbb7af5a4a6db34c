#include "logincalendar.h"

#include "foundation/richtext.h"

using namespace Qt::StringLiterals;

QList<DailyReward> LoginCalendar::days() const
{
    QList<DailyReward> all;
    for (auto [number, entry] : rewards.members()) {
        auto day = Records::read<DailyReward>(entry);
        day.index = number.toInt();
        if (day.reward.type.compare(u"joker", Qt::CaseInsensitive) == 0)
            day.reward.type = u"jackpotjoker"_s;
        all += day;
    }
    return all;
}

int LoginCalendar::today() const
{
    const auto all = days();
    return int(all.rend() - std::find_if(all.rbegin(), all.rend(), std::mem_fn(&DailyReward::isCollectable))) - 1;
}

int LoginCalendar::next() const
{
    const auto all = days();
    const auto isOver = hasCollectableReward() ? &DailyReward::isCollectable : &DailyReward::isCollected;
    const auto place = all.rend() - std::find_if(all.rbegin(), all.rend(), std::mem_fn(isOver));
    return place < all.size() ? int(place) : -1;
}

QString LoginCalendar::teaserName() const
{
    return teaser == TeaserKind::Multiplier ? u"multiplier"_s
        : teaser == TeaserKind::Preview     ? u"preview"_s
                                            : u"nextreward"_s;
}

int LoginCalendar::scrollTime() const
{
    const int number = days().value(hasCollectableReward() ? today() : next()).index;
    return 500 * qBound(0, 4 - (qMax(1, number) - 1) / 5, 4);
}

QString LoginCalendar::headerText(const Translate &text) const
{
    const auto numbered = [&](const QString &key, int count) {
        const auto value = RichText::trusted(u"<color=#FFDE3B><B> %1</B></color>"_s.arg(count));
        return text(u"daily-login-bonus-v2."_s + key, {{u"amount"_s, value}});
    };
    const auto say = [&](const QString &stem, int count) {
        return numbered(stem + (count > 1 ? u"_plural"_s : u"_singular"_s), count);
    };
    const auto all = days();
    if (!all.isEmpty() && std::ranges::all_of(all, std::mem_fn(&DailyReward::isCollected)))
        return numbered(u"complete"_s, int(all.size()));
    if (isGrown())
        return text(u"daily-login-bonus-v2.grown"_s, {}) + u' ' + say(u"status_info2"_s, currentDay) + u'.';
    if (!multiplierPossible)
        return say(u"phase_info2"_s, currentDay);
    return say(u"status_info1"_s, requiredLoginsForMultiplier) + u' ' + say(u"status_info2"_s, currentDay) + u'.';
}
