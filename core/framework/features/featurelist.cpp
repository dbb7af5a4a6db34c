#include "featurelist.h"

#include "app/player/datamanager.h"
#include "app/player/userdata.h"

using namespace std::chrono_literals;

/// A feature that takes longer goes on behind the lobby.
static constexpr auto patience = 8s;

FeatureList::FeatureList(App &app) : m_app(app)
{
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &FeatureList::refresh);
    connect(&app.get<UserData>(), &UserData::levelChanged, this, [this] { refresh(m_heartbeat); });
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

QCoro::Task<> FeatureList::initialize()
{
    m_initialized = true;
    const Later<> done(m_app.scope());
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
    start(all(*this, done), "startup");
    start(giveUp(*this, done), "startup");
    co_await done;
}

void FeatureList::refresh(const Heartbeat &heartbeat)
{
    m_heartbeat = heartbeat;
    if (!m_initialized)
        return;
    for (auto *feature : std::as_const(m_all)) {
        if (m_eventsStarted || !feature->isAnEvent())
            start(feature->refresh(heartbeat), "startup");
    }
}

void FeatureList::startEvents()
{
    if (std::exchange(m_eventsStarted, true))
        return;
    for (auto *feature : std::as_const(m_all)) {
        if (feature->isAnEvent())
            start(feature->refresh(m_heartbeat), "startup");
    }
}
