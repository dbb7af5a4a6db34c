/*
 * Decides when the features of a run are refreshed. Each heartbeat is stored and handed on, and a
 * new level hands out the stored one again. Until initialize() is called, heartbeats are only
 * stored; then the features that aren't events begin, and events follow once those are through or
 * the patience has run out. The rest finds features by name and tells the player why one is
 * closed.
 */
#include "featurelist.h"

#include "app/backend/serverclock.h"
#include "app/player/datamanager.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "foundation/numbers.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// A feature that takes longer goes on behind the lobby.
static constexpr auto patience = 8s;
/// A later end is told by the heartbeats until then.
static constexpr int secondsAhead = 90;

FeatureList::FeatureList(App &app) : m_app(app)
{
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &FeatureList::refresh);
    connect(&app.get<UserData>(), &UserData::levelChanged, this, [this] { refresh(m_heartbeat); });
    m_nextEnd.setSingleShot(true);
    connect(&m_nextEnd, &QTimer::timeout, this, [this] { m_app.get<Session>().reload(true); });
}

BaseFeature *FeatureList::find(const QString &name) const
{
    const auto feature = std::ranges::find(m_all, name, &BaseFeature::name);
    return feature == m_all.end() ? nullptr : *feature;
}

void FeatureList::open(const QString &name, const QStringList &parameters) const
{
    if (auto *feature = find(name))
        feature->open(parameters);
}

bool FeatureList::explainClosed(const QString &name) const
{
    const auto *feature = find(name);
    // An unknown name gives false too. So does a feature that is starting, since open() can wait
    // for the end of its start.
    if (!feature || feature->isActive() || feature->isStarting())
        return false;
    auto &notifications = m_app.get<Notifications>();
    const auto *event = qobject_cast<const BaseEvent *>(feature);
    // Comes before the level: an event without a configuration is over for players of any level.
    if (event && event->configs().isEmpty())
        notifications.showFailure(u"div.event_over"_s);
    else if (feature->isEnabled() && m_app.get<UserData>().level() < feature->activateLevel())
        notifications.showDone(u"teaser.opens_at"_s, u"icons/lock"_s, {{u"level"_s, feature->unlockLevel()}});
    else
        notifications.showFailure(u"teaser.closed"_s);
    return true;
}

QCoro::Task<> FeatureList::initialize()
{
    m_initialized = true;
    const Later<> done(m_app.scope());
    // Takes what it needs as parameters, not as captures. Whichever of the two coroutines is
    // through first ends the wait below, and the other goes on after these lambdas are gone.
    const auto all = [](FeatureList &self, Later<> done) -> QCoro::Task<> {
        std::vector<QCoro::Task<>> tasks;
        for (auto *feature : std::as_const(self.m_all)) {
            if (!feature->isAnEvent())
                tasks.push_back(feature->refresh(self.m_heartbeat));
        }
        co_await whenAll(std::move(tasks));
        self.startEvents();
        done.set();
    };
    const auto giveUp = [](FeatureList &self, Later<> done) -> QCoro::Task<> {
        co_await self.m_app.scope().delay(patience);
        self.startEvents();
        done.set();
    };
    {
        const Unasked unasked;
        start(all(*this, done), "startup");
    }
    start(giveUp(*this, done), "startup");
    co_await done;
}

void FeatureList::refresh(const Heartbeat &heartbeat)
{
    // Stored before the check, so that initialize() begins with the latest one.
    m_heartbeat = heartbeat;
    if (!m_initialized)
        return;
    awaitNextEnd();
    for (auto *feature : std::as_const(m_all)) {
        // Events passed over here miss nothing: startEvents() hands them the stored heartbeat.
        if (m_eventsStarted || !feature->isAnEvent())
            start(feature->refresh(heartbeat), "startup");
    }
}

void FeatureList::startEvents()
{
    // Both coroutines of initialize() come here, and only the first may start the events.
    if (std::exchange(m_eventsStarted, true))
        return;
    const Unasked unasked;
    for (auto *feature : std::as_const(m_all)) {
        if (feature->isAnEvent())
            start(feature->refresh(m_heartbeat), "startup");
    }
}

/// When the time of an event is up it goes, and doesn't stand there until the next heartbeat. Not all players ask in
/// the same second.
void FeatureList::awaitNextEnd()
{
    if (!m_heartbeat)
        return;
    const auto now = m_app.get<ServerClock>().now().toSecsSinceEpoch();
    qint64 next = now + secondsAhead;
    for (const auto &event : m_heartbeat->events) {
        if (event.end > now)
            next = qMin(next, event.end);
    }
    // With ends 40 and 200 seconds ahead, next is now + 40, and the timer runs 40 seconds and a
    // random few more. With 200 alone, next stays at the limit and a timer set earlier is stopped.
    if (next < now + secondsAhead)
        m_nextEnd.start(std::chrono::seconds(next - now + Numbers::randomBetween(1, 4)));
    else
        m_nextEnd.stop();
}
