#include "feature.h"

#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "app/start/config.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

BaseFeature::BaseFeature(App &app, const QString &name)
    : m_app(app), m_name(name), m_settings(FeatureSettings::of(name)), m_remote(app.get<RemoteConfig>()), m_audio(name)
{
}

BaseFeature::~BaseFeature()
{
    leaveChannels();
    removeTeaser();
}

FeatureStanding BaseFeature::standing() const
{
    const auto minVersion = QVersionNumber::fromString(remoteSetting(QString(), "min-version"));
    FeatureStanding standing;
    standing.enabled = !m_failed && (!m_unlock || m_unlock->enabled) && !remoteSetting(false, "deactivated")
        && minVersion <= m_app.get<Config>().appVersion();
    const int level = m_app.get<UserData>().level();
    standing.active = standing.enabled && level >= activateLevel();
    standing.unlocked = standing.active && level >= unlockLevel();
    return standing;
}

int BaseFeature::activateLevel() const
{
    return m_unlock ? m_unlock->unlockLevel : m_settings.activateLevel;
}

int BaseFeature::unlockLevel() const
{
    return m_unlock ? m_unlock->flagLevel : m_settings.unlockLevel;
}

QList<Teaser> BaseFeature::shownTeasers() const
{
    auto shown = teasers();
    if (!isUnlocked())
        shown.removeIf([](const Teaser &teaser) { return teaser.type == Teaser::Type::Tab; });
    return shown;
}

void BaseFeature::openMainScene(const QStringList &)
{
    Log::error(u"OpenMainScene not implemented for "_s + m_name);
}

QCoro::Task<> BaseFeature::refresh(Heartbeat heartbeat)
{
    takeUnlockConfig(heartbeat);
    if (!m_started && standing().active) {
        m_started = true;
        try {
            co_await initialize();
            m_ready = true;
            addTeaser();
        } catch (const Cancelled &) {
            throw;
        } catch (const std::exception &error) {
            m_failed = true;
            removeTeaser();
            const auto why = QString::fromUtf8(error.what());
            Log::error(u"Feature %1 failed to initialize: %2"_s.arg(m_name, why));
            Log::trace(u"Feature failed to initialize:"_s, m_name + u' ' + why);
        }
        setDirty();
    }
    noticeStanding();
}

void BaseFeature::takeUnlockConfig(const Heartbeat &heartbeat)
{
    if (heartbeat) {
        const auto unlock = heartbeat->featureUnlockConfig.constFind(m_name);
        m_unlock = unlock == heartbeat->featureUnlockConfig.constEnd() ? std::nullopt : std::optional(*unlock);
    }
    if (m_settings.showTeaserAtOnce && standing().enabled)
        addTeaser();
}

void BaseFeature::noticeStanding(bool changed)
{
    const FeatureStanding now{isEnabled(), isActive(), isUnlocked()};
    if (std::exchange(m_known, now) == now && !changed)
        return;
    m_app.get<TeaserManager>().refresh(this);
    setDirty();
}

void BaseFeature::setDirty()
{
    if (std::exchange(m_dirty, true))
        return;
    QMetaObject::invokeMethod(
        this,
        [this] {
            m_dirty = false; // first, so that a change made by a listener isn't lost
            Q_EMIT updated();
        },
        Qt::QueuedConnection);
}

void BaseFeature::on(const QString &channel, std::function<void(const Json &)> handler)
{
    m_channels += channel;
    m_app.get<CasinoSocket>().addParser(
        channel, [handler = std::move(handler)](const Json &message) { handler(message["payload"]); });
}

void BaseFeature::leaveChannels()
{
    for (const auto &channel : std::exchange(m_channels, {}))
        m_app.get<CasinoSocket>().removeParser(channel);
}

void BaseFeature::markGames(const GameBadges::Source &badges)
{
    auto &all = m_app.get<GameBadges>();
    all.add(m_name, badges);
    connect(this, &BaseFeature::updated, &all, &GameBadges::refresh);
}

void BaseFeature::addTeaser()
{
    m_app.get<TeaserManager>().add(this);
}

void BaseFeature::removeTeaser()
{
    m_app.get<TeaserManager>().remove(this);
}

QCoro::Task<> BaseEvent::refresh(Heartbeat heartbeat)
{
    takeUnlockConfig(heartbeat);
    bool changed = false;
    if (heartbeat) {
        auto told = heartbeat->events;
        told.removeIf([this](const auto &config) { return !isEvent(config); });
        auto merged = mergedConfigs(m_configs, told);
        const auto same = [](const auto &a, const auto &b) { return a.slug == b.slug && a == b; };
        changed = !std::ranges::equal(merged, m_configs, same);
        m_configs = std::move(merged);
    }
    // A level that was too low, and an activation that failed, get another chance with every call.
    const bool wanted = isActive();
    if (m_running && (changed || !wanted)) {
        m_running = false;
        ++m_run;
        leaveChannels();
        removeTeaser();
        deactivate();
        setDirty();
    }
    if (!m_running && wanted) {
        m_running = true;
        const int run = m_run;
        try {
            co_await activate();
            if (run != m_run)
                co_return; // it took so long that the event has ended or changed
            addTeaser();
        } catch (const Cancelled &) {
            throw;
        } catch (const std::exception &error) {
            if (run != m_run)
                co_return;
            m_running = false;
            leaveChannels();
            Log::breadcrumb(QString::fromUtf8(error.what()));
            Log::error(u"Event activation failed: "_s + config().slug);
        }
        setDirty();
    }
    noticeStanding(changed);
}

QList<Teaser> BaseEvent::shownTeasers() const
{
    static const QHash<Teaser::Type, const char *> switches{
        {Teaser::Type::Game, "_gameteaser"},         {Teaser::Type::Tab, "_gameteaser"},
        {Teaser::Type::Rotation, "_rotationteaser"}, {Teaser::Type::Feature, "_featureteaser"},
        {Teaser::Type::Lobby, "_lobbyteaser"},       {Teaser::Type::Bar, "_barteaser"},
        {Teaser::Type::Big, "_bigteaser"},           {Teaser::Type::TabRight, "_tabrightteaser"}};
    if (m_configs.isEmpty())
        return {};
    auto shown = BaseFeature::shownTeasers();
    if (!isActive())
        return showsTeaserAtOnce() ? shown : QList<Teaser>();
    shown.removeIf([allowed = config().teaserData](const Teaser &teaser) {
        return !switches.contains(teaser.type) || !allowed[switches[teaser.type]].toBool(true);
    });
    for (auto &teaser : shown)
        teaser.endTime = endTime();
    return shown;
}

const EventConfigResponseData *BaseEvent::configBySlug(const QString &slug) const
{
    const auto config = std::ranges::find(m_configs, slug, &EventConfigResponseData::slug);
    return config == m_configs.end() ? nullptr : &*config;
}

QList<EventConfigResponseData> mergedConfigs(const QList<EventConfigResponseData> &held,
                                             const QList<EventConfigResponseData> &told)
{
    auto merged = held;
    merged.removeIf([&](const auto &config) {
        return std::ranges::find(told, config.slug, &EventConfigResponseData::slug) == told.end();
    });
    for (const auto &config : told) {
        const auto same = std::ranges::find(merged, config.slug, &EventConfigResponseData::slug);
        if (same == merged.end())
            merged += config;
        else if (*same != config)
            *same = config;
    }
    return merged;
}
