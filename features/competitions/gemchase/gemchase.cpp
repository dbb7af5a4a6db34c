#include "gemchase.h"

#include "app/player/format.h"
#include "features/slots/play/playscene.h"
#include "foundation/numbers.h"

using namespace Qt::StringLiterals;

GemChase::GemChase(App &app)
    : RaceEvent(app, u"gem-chase"_s, "event_zuduzir_aziv"), m_track([this] { return now().toMSecsSinceEpoch(); }, this)
{
}

QList<Teaser> GemChase::teasers() const
{
    return teasersAt(u"zuduziraziv/teasers/gameview teaser"_s, u"zuduziraziv/teasers/tab teaser"_s,
                     u"zuduziraziv/teasers/eventfeature teaser"_s, u"zuduziraziv/teasers/big teaser"_s);
}

void GemChase::playLastGame()
{
    app().get<PlayScene>().playWith(name());
}

QString GemChase::countedReward(double share) const
{
    const auto reward = result().reward;
    return Format::toChipString(Numbers::whole<qint64>(double(reward) * std::clamp(share, 0., 1.)),
                                reward > 999'999'999 ? Format::Short : Format::ChipStyles());
}

GemChase::View GemChase::after(Race::News news, View view, bool hasResult)
{
    switch (news) {
    case Race::News::Unknown:
        return Prepare;
    case Race::News::Matching:
        return Queued;
    case Race::News::Preparing:
        return Start;
    case Race::News::Running:
        return Play;
    case Race::News::Updated:
        return hasResult && view == Reward ? view : Play; // the end of a round may come after its result
    case Race::News::Pending:
        return hasResult ? Reward : view;
    default:
        return view;
    }
}

void GemChase::hear(Race::News news)
{
    if (!player().userId.isEmpty())
        m_lastPlace = player().place;
    else if (hasResult()) // of a round that this run of the client hasn't seen
        m_lastPlace = result().place;
    switch (news) {
    case Race::News::Unknown:
    case Race::News::Matching:
    case Race::News::Finished:
        m_track.clear();
        break;
    case Race::News::Preparing:
        m_track.clear();
        m_track.tell(model());
        break;
    case Race::News::Updated:
        m_track.tell(model());
        break;
    default:
        break;
    }
    if (news != Race::News::Updated)
        setDirty(); // a result has come, or was collected
    if (const auto next = after(news, View(view()), hasResult()); next != view())
        show(next);
    if (news == Race::News::Pending && !hasResult())
        collect(); // there is nothing to show
}
