#include "spincup.h"

using namespace Qt::StringLiterals;

/// Two names of old for one booster.
void SpinCup::handleReward(QString &key, SerializedReward &) const
{
    if (key == u"spincupbooster" || key == u"spincupspinbooster")
        key = u"spincup-booster"_s;
}

QList<Teaser> SpinCup::teasers() const
{
    const auto at = [this](const QString &teaser) { return QString(world() + u"/teaser/"_s + teaser); };
    return teasersAt(at(u"spincup game teaser"_s), at(u"spincup tab"_s), at(u"eventfeature teaser"_s),
                     at(u"bigteaser/big teaser"_s), at(u"eventbar teaser"_s));
}

QList<RacePlayer> SpinCup::ranking() const
{
    auto players = model().players;
    std::ranges::stable_sort(players, {}, &RacePlayer::place);
    return players;
}

SpinCup::View SpinCup::after(Race::News news, View view, bool hasResult)
{
    switch (news) {
    case Race::News::Unknown:
        return Qualify;
    case Race::News::Matching:
        return Matching;
    case Race::News::Preparing:
        return Countdown;
    case Race::News::Updated:
        return hasResult && view == Result ? view : Ranking; // the end of a round may come after its result
    case Race::News::Pending:
        return Result;
    default:
        return view;
    }
}

void SpinCup::hear(Race::News news)
{
    const auto before = View(view());
    const auto next = after(news, before, hasResult());
    if (news == Race::News::Preparing)
        moveOn(Countdown, Ranking, std::chrono::milliseconds(untilStart()));
    if (next != before)
        show(next);
    // There is nothing to show.
    if (news == Race::News::Pending && !model().result && before != Result)
        collect();
}
