#include "dailyloginbonusv2.h"

#include "framework/features/settle.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto calendarScene = u"dailyloginbonusv2/scenes/mainscene"_s;

DailyLoginBonusV2::DailyLoginBonusV2(App &app) : BaseFeature(app, u"dailyloginbonusv2"_s) { }

QCoro::Task<bool> DailyLoginBonusV2::initialize()
{
    start(greet());
    co_return true;
}

/// The tile shows until the gift is collected, and then when the next one comes. It never goes in between, for then all
/// tiles behind it would move up.
QList<Teaser> DailyLoginBonusV2::teasers() const
{
    if (!isInitialized())
        return {};
    return {{.type = Teaser::Type::Feature, .view = u"dailyloginbonusv2/teaser"_s}};
}

QCoro::Task<> DailyLoginBonusV2::greet()
{
    static constexpr std::array pauses{5s, 30s, 120s};
    for (const auto pause : pauses) { // the day's gift is offered although the first answer was lost
        co_await unasked([this] { return fetch(); });
        if (isInitialized())
            break;
        co_await app().scope().delay(pause);
    }
    if (hasCollectableReward())
        scenes().queueOverlayScene(calendarScene, Occasion::Gift);
}

QCoro::Task<bool> DailyLoginBonusV2::fetch()
{
    m_asked = now();
    co_return take(co_await read<Json>({"login-bonus/get"}));
}

bool DailyLoginBonusV2::take(const Answer<Json> &answer)
{
    if (!answer || !answer->isObject() || answer->isEmpty())
        return false;
    m_calendar = Records::read<LoginCalendar>(answer.value);
    setDirty();
    return true;
}

void DailyLoginBonusV2::loadOnce()
{
    if (!isInitialized())
        start(fetch());
}

/// After midnight the new day's gift waits among the events. Where nobody tells when that is, an hour is soon enough.
void DailyLoginBonusV2::onHeartbeat(const Heartbeat &)
{
    if (isInitialized() && isOver() && (nextCollect().isValid() || m_asked.addSecs(3600) <= now()))
        start(fetch());
}

/// After midnight the calendar is fetched first, so that it opens with the new day.
QCoro::Task<Outcome> DailyLoginBonusV2::openCalendar()
{
    const bool isKnown = isInitialized() && !isOver();
    if (!isKnown && !co_await fetch())
        co_return false;
    co_return Outcome::leadsTo(calendarScene);
}

QCoro::Task<> DailyLoginBonusV2::showNewDay()
{
    // Our clock may be a second ahead of the backend's, which would then still answer with the old day.
    co_await app().scope().delay(2s);
    co_await unasked([this] { return fetch(); });
    if (hasCollectableReward() && scenes().isSceneOpen(calendarScene))
        scenes().reloadOverlay();
}

std::chrono::seconds DailyLoginBonusV2::timeUntilNextCollect() const
{
    return std::chrono::seconds(qMax<qint64>(0, now().secsTo(nextCollect())));
}

QString DailyLoginBonusV2::headerText() const
{
    return calendar().headerText([this](const QString &key, const QVariantMap &values) { return text(key, values); });
}

QCoro::Task<Outcome> DailyLoginBonusV2::collectToday()
{
    if (!hasCollectableReward())
        co_return true;
    auto collected = co_await ask<Json>({"login-bonus/collect"});
    if (collected.isNews() && !take(collected))
        collected.fail(u"The calendar is missing"_s);
    co_return co_await settle(collected, [this] { return fetch(); }, [this] { return !hasCollectableReward(); });
}
