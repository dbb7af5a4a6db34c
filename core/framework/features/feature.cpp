/*
 * Takes features and timed events from a heartbeat to their start, and events also to their end.
 * refresh() reads the configuration, checks the player's level and awaits initialize() or
 * activate(); endStart() then publishes the result and opens a scene that was asked for meanwhile.
 * m_start guards this path: a start begins only from Awaited, so calls that come during one don't
 * begin a second. Changes are gathered by setDirty() and told once from the event loop. Requests
 * and pushes are numbered in m_order, which also keeps an event from ending while an answer is
 * still being dealt with.
 */
#include "feature.h"

#include "app/backend/serverclock.h"
#include "app/player/datamanager.h"
#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "app/session/session.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/notifications.h"
#include "framework/start/startup.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

BaseFeature::BaseFeature(App &app, const QString &name)
    : m_app(app), m_name(name), m_settings(FeatureSettings::of(name)), m_remote(app.get<RemoteConfig>()), m_audio(name),
      m_order([&app] { return app.get<ApiManager>().nextMoment(); },
              [self = QPointer(this)] {
                  if (self) // an answer may outlive it
                      Q_EMIT self->allDone();
              })
{
}

BaseFeature::~BaseFeature()
{
    // The channels of onAlways() outlast a failed start or a stopped event, and are given up only
    // here.
    m_channels += m_keptChannels;
    leaveChannels();
    auto &teasers = m_app.get<TeaserManager>();
    teasers.disconnect(this); // the heir is destroyed already, and can't be asked any more
    teasers.remove(this);
}

FeatureStanding BaseFeature::standing() const
{
    const auto wanted = remoteSetting(QString(), "min-version");
    qsizetype end = 0;
    const auto version = QVersionNumber::fromString(wanted, &end);
    const auto minVersion = end == wanted.size() ? version : QVersionNumber(); // what is no version counts for nothing
    FeatureStanding standing;
    // Without a configuration from the backend the feature counts as enabled. With "min-version"
    // 2.5 and an app of version 2.4 it is disabled, whatever the level.
    standing.enabled = m_start != Start::Broken && (!m_unlock || m_unlock->enabled)
        && !remoteSetting(false, "deactivated") && minVersion <= m_app.get<Config>().appVersion();
    const int level = m_app.get<UserData>().level();
    standing.active = standing.enabled && level >= activateLevel();
    standing.unlocked = standing.active && level >= unlockLevel();
    return standing;
}

int BaseFeature::activateLevel() const
{
    // The names cross here: the backend's unlockLevel makes a feature active, and its flagLevel
    // unlocks it. With 10 and 15, a player of level 12 has it active but still locked.
    return m_unlock ? m_unlock->unlockLevel : m_settings.activateLevel;
}

int BaseFeature::unlockLevel() const
{
    return m_unlock ? m_unlock->flagLevel : m_settings.unlockLevel;
}

QList<Teaser> BaseFeature::shownTeasers() const
{
    // Such a teaser announces a feature that the player can't use yet. Tabs are taken out below
    // all the same, as they need an unlocked feature.
    const bool belowItsLevel = m_settings.showTeaserAtOnce && isEnabled() && !standing().active;
    if (!isActive() && !belowItsLevel)
        return {};
    auto shown = teasers();
    if (!isUnlocked())
        shown.removeIf([](const Teaser &teaser) { return teaser.type == Teaser::Type::Tab; });
    return shown;
}

QDateTime BaseFeature::now() const
{
    return m_app.get<ServerClock>().now();
}

QString BaseFeature::text(const QString &key, const QVariantMap &replacements) const
{
    return m_app.get<LocalizationManager>().translated(key, replacements);
}

Loading *BaseFeature::newLoading(std::function<bool()> isEmpty)
{
    auto *loading = new Loading(this, std::move(isEmpty));
    connect(this, &BaseFeature::updated, loading, &Loading::update);
    return loading;
}

void BaseFeature::open(const QStringList &parameters)
{
    if (isActive())
        openMainScene(parameters);
    else if (isStarting())
        m_wantedScene = parameters;
}

void BaseFeature::openMainScene(const QStringList &)
{
    Log::error(u"OpenMainScene not implemented for "_s + m_name);
}

QCoro::Task<> BaseFeature::refresh(Heartbeat heartbeat)
{
    takeUnlockConfig(heartbeat);
    if (m_start != Start::Awaited || !standing().active) {
        noticeStanding();
        co_return;
    }
    // Set before the first wait, so that a heartbeat arriving during initialize() finds the start
    // begun and leaves it alone.
    m_start = Start::Begun;
    // When initialize() returns false, this stays Awaited and the next refresh() tries again. An
    // exception makes it Broken, which standing() reports as disabled, so there is no further
    // attempt.
    auto end = Start::Awaited;
    try {
        if (co_await initialize())
            end = Start::Done;
    } catch (const Cancelled &) {
        throw;
    } catch (const std::exception &error) {
        end = Start::Broken;
        const auto why = QString::fromUtf8(error.what());
        Log::error(u"Feature %1 failed to initialize: %2"_s.arg(m_name, why));
        Log::trace(u"Feature failed to initialize:"_s, m_name + u' ' + why);
    }
    if (end != Start::Done)
        leaveChannels();
    endStart(end);
}

void BaseFeature::endStart(Start end)
{
    m_start = end;
    // Taken out before the check below, so that a wish made for a start that failed doesn't open a
    // scene later.
    const auto wantedScene = std::exchange(m_wantedScene, {});
    {
        const Unasked unasked;
        noticeStanding();
        setDirty(); // also after a failure: who has waited for the end of the start learns of it
        if (!isActive())
            return;
        started();
    }
    if (wantedScene)
        openMainScene(*wantedScene);
}

void BaseFeature::takeUnlockConfig(const Heartbeat &heartbeat)
{
    // No heartbeat leaves the last configuration as it is, whereas one without an entry for this
    // feature brings back the levels of m_settings.
    if (!heartbeat)
        return;
    const auto unlock = heartbeat->featureUnlockConfig.constFind(m_name);
    m_unlock = unlock == heartbeat->featureUnlockConfig.constEnd() ? std::nullopt : std::optional(*unlock);
}

void BaseFeature::noticeStanding()
{
    const auto &heartbeat = m_app.get<DataManager>().currentHeartbeat();
    // The start is tested first, so m_heard stays untouched until then: a heartbeat that came
    // during the start is still handed over when endStart() calls this.
    if (m_start == Start::Done && std::exchange(m_heard, heartbeat) != heartbeat)
        onHeartbeat(heartbeat);
    const FeatureStanding now{isEnabled(), isActive(), isUnlocked()};
    if (std::exchange(m_known, now) != now)
        setDirty();
    showTeasersAndViews();
}

void BaseFeature::showTeasersAndViews()
{
    // While an event changes its configuration, its old teasers and views stay in place instead of
    // vanishing and coming back.
    if (m_renewing)
        return;
    if (const auto shown = shownTeasers(); std::exchange(m_knownTeasers, shown) != shown)
        m_app.get<TeaserManager>().show(this);
    if (const auto shown = isActive() ? views() : QList<PlacedView>(); std::exchange(m_knownViews, shown) != shown)
        m_app.get<Places>().set(m_name, shown);
}

void BaseFeature::setDirty()
{
    if (std::exchange(m_dirty, true))
        return;
    // Queued with this object as context, so Qt drops the call if the feature is destroyed first.
    QMetaObject::invokeMethod(
        this,
        [this] {
            m_dirty = false; // first, so that a change made by a listener isn't lost
            showTeasersAndViews();
            Q_EMIT updated();
        },
        Qt::QueuedConnection);
}

QCoro::Task<Reply> BaseFeature::send(Endpoint endpoint, QList<Json::Member> fields)
{
    endpoint.unasked |= isStarting();
    const auto deed = m_order.begin();
    auto reply = co_await m_app.get<ApiManager>().send(std::move(endpoint), std::move(fields));
    m_order.end(deed, isRefused(reply));
    // The reply carries the deed on, so the order counts it as under way until the last copy of
    // the reply is gone, and not just until the answer has arrived.
    reply.underWay = deed.underWay;
    co_return reply;
}

void BaseFeature::takeState(Reply &answer, std::function<void()> take)
{
    if (answer.isNews())
        take();
    else if (answer)
        answer.takeAfterAll = [this, take = std::move(take), answered = m_order.now()] {
            if (!m_order.hasReadSince(answered))
                take();
        };
}

bool BaseFeature::knowsDeeds(const Heartbeat &heartbeat) const
{
    // The heartbeat must not be null. One asked for at 30 doesn't know a deed answered at 34, so a
    // new one is requested; a zero is accepted without comparison.
    if (heartbeat->asked == 0 || m_order.knowsDeeds(heartbeat->asked))
        return true;
    m_app.get<Session>().reload(true);
    return false;
}

QByteArray BaseFeature::readingKey(const Endpoint &endpoint, const QList<Json::Member> &fields)
{
    return endpoint.path + Json::object(fields).toJson();
}

void BaseFeature::on(const QString &channel, PushHandler handler)
{
    onMessage(channel, [handler = std::move(handler)](const Json &message) { handler(message["payload"]); });
}

bool BaseFeature::listen(const QString &channel, PushHandler handler)
{
    return m_app.get<CasinoSocket>().addParser(channel, [this, handler = std::move(handler)](const Json &message) {
        // Noted before the handler runs, so that whatever the handler asks of the order already
        // takes this push into account.
        m_order.notePush();
        Q_EMIT pushed();
        handler(message);
    });
}

void BaseFeature::onMessage(const QString &channel, PushHandler handler)
{
    // Only a channel that was really added is listed, so leaveChannels() doesn't remove the parser
    // of somebody else.
    if (listen(channel, std::move(handler)))
        m_channels += channel;
}

void BaseFeature::onAlways(const QString &channel, PushHandler handler)
{
    if (m_keptChannels.contains(channel))
        return;
    if (listen(channel, [handler = std::move(handler)](const Json &message) { handler(message["payload"]); }))
        m_keptChannels += channel;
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

void BaseFeature::withdrawIntro()
{
    if (auto *scenes = m_app.find<ScenesManager>())
        scenes->dropQueued(m_introScene);
}

static QString visitedKey(const QString &introKey)
{
    return introKey + u"-visited"_s;
}

bool BaseFeature::showIntro(const QString &address, const QString &storedKey, const QVariantMap &parameter)
{
    // Stored even if no intro is shown today, because noteVisit() needs the key.
    m_introKey = storedKey;
    // takeIntro() is asked last, so it isn't called for an intro that today's showing or visit has
    // ruled out.
    if (Preferences::get<QString>(storedKey) == today() || m_visitedOn == today()
        || !m_app.get<DataManager>().takeIntro())
        return false;
    Preferences::set(storedKey, today());
    auto given = parameter;
    given[u"again"_s] = Preferences::get<bool>(visitedKey(storedKey));
    m_app.get<ScenesManager>().queuePopupScene(m_introScene = address, Occasion::Intro, given);
    return true;
}

void BaseFeature::noteVisit()
{
    // Kept apart from the preferences for a visit made before showIntro() has told the key.
    m_visitedOn = today();
    withdrawIntro();
    if (m_introKey.isEmpty())
        return;
    Preferences::set(m_introKey, m_visitedOn);
    Preferences::set(visitedKey(m_introKey), true);
}

BaseEvent::BaseEvent(App &app, const QString &name) : BaseFeature(app, name)
{
    connect(this, &BaseFeature::updated, this, &BaseEvent::endIfOver);
    connect(this, &BaseFeature::allDone, this, &BaseEvent::endIfOver, Qt::QueuedConnection);
}

bool BaseEvent::isOver() const
{
    const auto heartbeat = app().get<DataManager>().currentHeartbeat();
    // Without a heartbeat nothing is known, and the event goes on.
    return heartbeat && std::ranges::none_of(heartbeat->events, [this](const auto &told) { return isEvent(told); });
}

void BaseEvent::endIfOver()
{
    // The flag is exchanged last, so it is set only when a reload really follows. It holds back
    // further ones until takeConfigs() gets the next heartbeat.
    if (isActive() && !m_order.isUnderWay() && !isHeld() && isOver() && !std::exchange(m_asksForEnd, true))
        app().get<Session>().reload(true);
}

QCoro::Task<> BaseEvent::refresh(Heartbeat heartbeat)
{
    takeUnlockConfig(heartbeat);
    takeConfigs(heartbeat);
    // Only an event that was running has something to keep on show; a first start doesn't count as
    // renewing.
    m_renewing = isWanted() && (m_renewing || (m_start == Start::Done && m_changed));
    if (m_start == Start::Done && (m_changed || !isWanted())) {
        m_start = Start::Awaited;
        stop();
    }
    noticeStanding();
    // A level that was too low, and an activation that failed, get another chance with every call.
    if (m_start != Start::Awaited || !isWanted())
        co_return;
    m_start = Start::Begun;
    bool well = false;
    // A refresh() during the wait only stores the new configurations and sets m_changed, as the
    // start has begun. If B replaces A while A is being activated, A is stopped, even if it went
    // well, and the loop activates B.
    do { // one at a time, so that the answer for an older configuration never has the last word
        m_changed = false;
        well = co_await tryToActivate() && !m_changed && isWanted();
        if (!well)
            stop();
    } while (m_changed && isWanted());
    m_renewing = false;
    endStart(well ? Start::Done : Start::Awaited);
}

void BaseEvent::takeConfigs(const Heartbeat &heartbeat)
{
    if (!heartbeat)
        return;
    auto told = heartbeat->events;
    told.removeIf([this](const auto &config) { return !isEvent(config); });
    m_asksForEnd = false;
    // What is under way may still tell of a prize, or of a game that he has paid.
    if (told.isEmpty() && isActive() && (m_order.isUnderWay() || (isHeld() && !m_order.isGone())))
        return;
    auto merged = mergedConfigs(m_configs, told);
    // A heartbeat that says the same again must not restart a running event.
    if (std::ranges::equal(merged, m_configs, [](const auto &a, const auto &b) { return a.slug == b.slug && a == b; }))
        return;
    m_configs = std::move(merged);
    m_changed = true;
    setDirty();
}

QCoro::Task<bool> BaseEvent::tryToActivate()
{
    // Copied before the wait, during which another heartbeat may replace the configurations.
    const auto slug = config().slug;
    try {
        if (co_await activate())
            co_return true;
    } catch (const Cancelled &) {
        throw;
    } catch (const std::exception &error) {
        // Unlike in BaseFeature::refresh(), an exception doesn't break the feature for good: the
        // result is false, and a later refresh() tries again.
        Log::breadcrumb(QString::fromUtf8(error.what()));
    }
    Log::error(u"Event activation failed: "_s + slug);
    co_return false;
}

/// Whoever was looking at it reads why it is gone.
void BaseEvent::stop()
{
    const auto *scenes = app().find<ScenesManager>();
    auto open = scenes ? scenes->scenes() : QList<Scene *>();
    // Scenes that were closing anyway are left out, so one that is closing further down was closed
    // by this stop, and only then is the notice shown.
    open.removeIf([](const Scene *scene) { return scene->isClosing(); });
    leaveChannels();
    deactivate();
    if (!isWanted()) {
        withdrawIntro();
        closeScreens();
    }
    if (!isWanted() && std::ranges::any_of(open, &Scene::isClosing))
        app().get<Notifications>().showFailure(u"div.event_over"_s);
    setDirty();
}

void BaseEvent::closeScreens()
{
    auto *scenes = app().find<ScenesManager>();
    if (!scenes)
        return;
    for (const auto &address : std::as_const(m_screens))
        scenes->dropQueued(address);
    for (int closed = 0; closed < 2; ++closed) { // one may bring back another
        for (const auto &address : std::as_const(m_screens)) {
            if (scenes->isSceneOpen(address))
                scenes->closeScene(address);
        }
    }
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
    // In between, the configuration may already be the new one while its data is still missing, so
    // the last known list is given.
    if (m_renewing)
        return m_knownTeasers;
    auto shown = BaseFeature::shownTeasers();
    if (!isActive())
        return shown;
    shown.removeIf([allowed = config().teaserData](const Teaser &teaser) {
        // A switch that the configuration doesn't mention counts as on, while a teaser of a type
        // without a switch isn't shown at all.
        return !switches.contains(teaser.type) || !allowed[switches[teaser.type]].toBool(true);
    });
    for (auto &teaser : shown) {
        if (!teaser.endTime.isValid() && config().end != EventConfigResponseData::never)
            teaser.endTime = endTime();
    }
    return shown;
}

const EventConfigResponseData *BaseEvent::configBySlug(const QString &slug) const
{
    const auto config = std::ranges::find(m_configs, slug, &EventConfigResponseData::slug);
    // The pointer leads into m_configs, so it must not be kept beyond the next change of that
    // list.
    return config == m_configs.end() ? nullptr : &*config;
}

QList<EventConfigResponseData> mergedConfigs(const QList<EventConfigResponseData> &held,
                                             const QList<EventConfigResponseData> &told)
{
    // Those that stay keep their places: held [a, b] and told [c, a] give [a, c]. So a new one is
    // last, which is where config() looks.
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
