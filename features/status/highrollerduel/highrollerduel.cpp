#include "highrollerduel.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "app/start/config.h"
#include "features/slots/play/playscene.h"
#include "foundation/delayed.h"
#include "foundation/preferences.h"
#include "framework/content/avatarcache.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto infoScene = u"highrollerduel/scenes/infoscene"_s;
static const auto winScene = u"highrollerduel/scenes/winscene"_s;
static const auto loseScene = u"highrollerduel/scenes/losescene"_s;
/// The result waits until the player has seen the end of the race.
static constexpr auto resultDelay = 2s;
static constexpr auto linePatience = 6s;
/// The id of a player who has a stake, a race or a prize in the arena, also after a restart of the client.
static const auto stakedKey = u"highrollerduel-staked"_s;

HighrollerDuel::HighrollerDuel(App &app) : BaseEvent(app, u"highrollerduel"_s)
{
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &HighrollerDuel::followHours);
    connect(&app.get<UserData>(), &UserData::walletChanged, this, &HighrollerDuel::changed);
    connect(&app.get<AvatarCache>(), &AvatarCache::changed, this, &HighrollerDuel::changed);
    // Without a panel the backend tells nothing of the race. The stake is known all the same.
    app.get<PlayScene>().addLive(name(), [this]() -> std::optional<LiveGame> {
        if (!isStaked() || m_stage == Won || m_stage == Lost)
            return {};
        return LiveGame{.title = text(titleKey()),
                        .picture = u"highrollerduel/swords"_s,
                        .place = m_stage == Race ? player().place : 0,
                        .end = m_stage == Race ? roundEnd() : QDateTime(),
                        .runs = isUndisturbed()};
    });
    app.get<PlayScene>().addFinish([this] { // news wait for the result, but not for ever
        const bool hasRaced = m_stage == Race || m_stage == Won || m_stage == Lost;
        const auto passed = hasRaced && roundEnd().isValid() ? roundEnd().secsTo(now()) : -1;
        return passed >= 0 && passed < 40;
    });
    m_missing.setSingleShot(true);
    connect(&m_missing, &QTimer::timeout, this, [this] {
        m_offline = true;
        Q_EMIT changed();
    });
}

Duel::Hours HighrollerDuel::hoursOf(const EventConfigResponseData &config) const
{
    return Duel::hoursAt(now(), config.outputData["start_interval"].toText(),
                         config.outputData["end_interval"].toText());
}

bool HighrollerDuel::isEvent(const EventConfigResponseData &config) const
{
    return isDuel(config) && (takesStakes(hoursOf(config)) || isStaked());
}

bool HighrollerDuel::takesStakes(const Duel::Hours &hours) const
{
    return hours.areOpen(now()) && app().get<UserData>().isHighroller();
}

bool HighrollerDuel::isStaked() const
{
    const auto id = app().get<UserData>().id();
    return m_stage == Lost || (!id.isEmpty() && Preferences::get<QString>(stakedKey) == id);
}

/// News wait from the stake to the end of the duel, but not while a rival is long in coming or the start is far off.
bool HighrollerDuel::isUndisturbed() const
{
    if (m_stage != Waiting && m_stage != Preparing)
        return m_stage == Race;
    return now() < m_patience || (roundStart().isValid() && roundStart() < now().addSecs(120));
}

/// Heartbeats tell the hours also while the arena is closed. It opens and closes with one, so one is asked for at that
/// time.
void HighrollerDuel::followHours(const Heartbeat &heartbeat)
{
    const auto config = std::ranges::find_if(heartbeat->events, isDuel);
    m_hours = config == heartbeat->events.end() ? Duel::Hours() : hoursOf(*config);
    setDirty();
    const auto id = u"hours"_s;
    clearDelayedActionWithId(this, id);
    if (!m_hours.isValid() || !app().get<UserData>().isHighroller())
        return;
    const auto next = now() <= m_hours.start ? m_hours.start : m_hours.end;
    const std::chrono::milliseconds left(now().msecsTo(next) + 1000);
    if (left < 12h)
        delayActionWithId(this, id, [this] { app().get<Session>().reload(true); }, left);
}

QCoro::Task<bool> HighrollerDuel::activate()
{
    const auto output = config().outputData;
    const bool live = app().get<Config>().isLive();
    const auto url = output[live ? "socket" : "socket_dev"].toText();
    if (m_service && std::exchange(m_url, url) == url)
        co_return true; // only the hours have changed, and the line to the arena stays
    m_url = url;
    m_service = std::make_unique<DuelService>(app(), url);
    connect(m_service.get(), &DuelService::changed, this, &HighrollerDuel::follow);
    connect(m_service.get(), &DuelService::onlineChanged, this, &HighrollerDuel::followLine);
    if (m_panels.hasAny())
        m_service->connect();
    followLine();
    co_return true;
}

void HighrollerDuel::deactivate()
{
    if (isWanted())
        return;
    m_service.reset();
    follow();
}

/// The line reconnects by itself. The player is told only when that takes long.
void HighrollerDuel::followLine()
{
    const bool misses = m_panels.hasAny() && m_service && !m_service->isOnline();
    if (!misses)
        m_missing.stop();
    else if (!m_offline && !m_missing.isActive())
        m_missing.start(linePatience);
    if (!misses && std::exchange(m_offline, false))
        Q_EMIT changed();
}

QList<Teaser> HighrollerDuel::teasers() const
{
    return {{.type = Teaser::Type::Game, .view = u"highrollerduel/teasers/gameview teaser"_s, .endTime = m_hours.end},
            {.type = Teaser::Type::Tab, .view = u"highrollerduel/teasers/tab teaser"_s, .endTime = m_hours.end}};
}

void HighrollerDuel::enter()
{
    if (m_panels.enter() && m_service)
        m_service->connect();
    followLine();
}

void HighrollerDuel::leave()
{
    m_panels.leave(this, [this] {
        if (!m_panels.hasAny() && m_service)
            m_service->reset();
        followLine();
    });
}

const Duel::ClientGame &HighrollerDuel::round() const
{
    static const Duel::ClientGame none;
    return m_service ? m_service->course().round() : none;
}

void HighrollerDuel::follow()
{
    const auto &cache = app().get<AvatarCache>();
    QStringList unknown;
    for (const auto &user : round().users) {
        if (!cache.find(user.userId) && !m_askedFor.contains(user.userId))
            unknown += user.userId;
    }
    m_askedFor += QSet(unknown.begin(), unknown.end());
    if (!unknown.isEmpty())
        start(loadAvatars(unknown), DuelService::logTag);

    const auto time = now();
    const bool wasStaked = isStaked();
    const auto staked = m_service ? m_service->course().isStaked() : std::nullopt;
    const auto staker = staked == true ? app().get<UserData>().id() : QString();
    if (staked && Preferences::get<QString>(stakedKey) != staker)
        Preferences::set(stakedKey, staker);
    auto stage = m_service ? Stage(m_service->course().stageAt(time)) : Quiet;
    if (stage == Stakes && !takesStakes(m_hours))
        stage = Quiet;
    const auto id = u"stage"_s;
    clearDelayedActionWithId(this, id);
    if (const auto next = m_service ? m_service->course().nextChange(time) : QDateTime(); next.isValid())
        delayActionWithId(
            this, id, [this] { follow(); },
            std::min<std::chrono::milliseconds>(std::chrono::milliseconds(time.msecsTo(next) + 10), 1h));
    if (stage == Waiting && m_stage != Waiting)
        m_patience = time.addSecs(600);
    const bool isNew = std::exchange(m_stage, stage) != stage;
    if (isNew) { // a result that still waits isn't true any more
        for (const auto &address : {winScene, loseScene})
            scenes().dropQueued(address);
    }
    Q_EMIT changed();
    if (wasStaked && !isStaked() && !takesStakes(m_hours))
        app().get<Session>().reload(true); // the last duel of the day is over, and the event ends with it
    // A prize that is there again after the line broke wasn't paid, so it is shown anew. A loss is shown until the
    // player has seen it.
    if ((stage == Won || stage == Lost) && (isNew || !isBusy()))
        delayActionWithId(m_service.get(), u"result"_s, [this] { showResult(); }, resultDelay);
}

/// The backend may tell of a result several times, but it opens only once.
void HighrollerDuel::showResult()
{
    const auto address = m_stage == Won ? winScene : loseScene;
    if ((m_stage != Won && m_stage != Lost) || isBusy() || !m_service->isOnline() || scenes().isSceneOpen(address))
        return; // told again when the line is back
    const auto &reward = m_service->course().reward();
    scenes().dropQueued(address);
    scenes().queueOverlayScene(
        address, Occasion::Wanted,
        m_stage == Won ? QVariantMap{{u"chips"_s, QString::number(reward.reward)}, {u"loyalty"_s, reward.coins}}
                       : QVariantMap());
}

QCoro::Task<> HighrollerDuel::loadAvatars(QStringList ids)
{
    const auto loaded = co_await app().get<AvatarCache>().load(ids);
    if (loaded.size() < ids.size())
        co_await app().scope().delay(5s); // later the next message may ask for them again
    m_askedFor -= QSet(ids.begin(), ids.end());
}

DuelRacer HighrollerDuel::racer(bool own) const
{
    const auto &me = app().get<UserData>().id();
    for (const auto &user : round().users) {
        if ((user.userId == me) != own)
            continue;
        const auto *avatar = app().get<AvatarCache>().find(user.userId);
        return {.userId = user.userId,
                .name = own  ? app().get<UserData>().userName()
                    : avatar ? avatar->name
                             : QString(),
                .avatar = avatar ? QVariant::fromValue(*avatar) : QVariant(),
                .place = user.place,
                .chips = Duel::chipsFor(user.progress)};
    }
    return {.name = own ? app().get<UserData>().userName() : QString()};
}

QString HighrollerDuel::victoryBonus() const
{
    if (m_stage != Race && m_stage != Won && m_stage != Lost)
        return {}; // else the last round's prize would be shown
    const auto &me = app().get<UserData>().id();
    for (const auto &user : round().users) {
        if (user.userId == me && user.reward > 0)
            return Format::toChipString(user.reward);
    }
    return {};
}

QList<DuelStake> HighrollerDuel::stakes() const
{
    constexpr int buttons = 3;
    QList<DuelStake> stakes;
    const auto wallet = app().get<UserData>().walletChips();
    for (const auto amount : m_service ? m_service->course().stakes().mid(0, buttons) : QList<qint64>())
        stakes += {Format::toChipString(amount), amount <= wallet};
    return stakes;
}

void HighrollerDuel::openInfoScene(bool isGame)
{
    scenes().showOverlayScene(infoScene, {{u"isGame"_s, isGame}});
}

void HighrollerDuel::play()
{
    app().get<PlayScene>().playWith(name());
}

/// A command isn't kept until the line is back, for by then the player may want something else.
void HighrollerDuel::tellMissing()
{
    app().get<Notifications>().showFailure(u"highrollerduel.offline"_s);
}

void HighrollerDuel::bet(int place)
{
    if (!m_service || isBusy() || m_stage != Stakes)
        return;
    const auto amount = m_service->course().stakes().value(place);
    if (amount <= 0 || amount > app().get<UserData>().walletChips())
        return;
    if (!m_service->sendBetCommand(amount))
        tellMissing();
}

void HighrollerDuel::cancel()
{
    if (isCancelable() && !isBusy() && !m_service->sendCancelCommand())
        tellMissing();
}

bool HighrollerDuel::collect()
{
    if (isBusy())
        return false;
    if (!m_service || m_stage != Won) { // he may have taken it on another device
        scenes().closeScene(winScene);
        return false;
    }
    if (m_service->sendCollectCommand())
        return true;
    tellMissing();
    return false;
}

void HighrollerDuel::leaveResult()
{
    if (m_service)
        m_service->leaveResult();
}
