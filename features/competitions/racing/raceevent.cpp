#include "raceevent.h"

#include "app/player/userdata.h"
#include "app/start/config.h"
#include "foundation/delayed.h"
#include "foundation/preferences.h"
#include "foundation/text.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

/// After this time news are no longer held back for a race that nobody else joins.
static constexpr std::chrono::seconds longestWait = std::chrono::minutes(10);
/// Stored in the place of the end while the player waits for rivals, and in a race whose end isn't told.
static constexpr qint64 notBegun = -1, noEnd = -2;

RaceEvent::RaceEvent(App &app, const QString &name, const char *logTag) : BaseEvent(app, name), m_tag(logTag)
{
    auto &play = app.get<PlayScene>();
    play.addLive(name, [this] {
        auto live = m_live;
        if (live && isWaiting())
            live->runs = live->runs && now() < m_patience;
        return live;
    });
    // News that wait for the end of a race wait for its result as well, but not for ever.
    play.addFinish([this] {
        const auto passed = roundEnd().isValid() ? roundEnd().secsTo(now()) : -1;
        return isPanelOpen() && passed >= 0 && passed < (hasResult() ? 40 : 5);
    });
}

const Race::Model &RaceEvent::model() const
{
    static const Race::Model none;
    return m_service ? m_service->model() : none;
}

RacePlayer RaceEvent::player() const
{
    const auto *own = model().own();
    return own ? *own : RacePlayer();
}

QString RaceEvent::placeText(int place) const
{
    return place > 0 ? Text::toPlace(place, app().get<LocalizationManager>().locale()) : QString();
}

QString RaceEvent::liveKey() const
{
    return app().get<UserData>().ownKey(name() + u"-live-"_s);
}

QCoro::Task<bool> RaceEvent::activate()
{
    // The client was closed in the middle of a race: its tiles lead back to it, or to its result.
    if (const auto end = Preferences::get<qint64>(liveKey()); end != 0 && !m_live) {
        m_live = sign();
        m_begun = end != notBegun;
        if (end > 0)
            m_live->end = QDateTime::fromSecsSinceEpoch(end);
    }
    const bool live = app().get<Config>().isLive();
    m_service = std::make_unique<RaceService>(app(), output(live ? "socket" : "socket_dev").toText(), m_tag);
    connect(m_service.get(), &RaceService::changed, this, &RaceEvent::changed);
    connect(m_service.get(), &RaceService::onlineChanged, this, &RaceEvent::changed);
    connect(m_service.get(), &RaceService::collectSent, this, &RaceEvent::collectSent);
    connect(m_service.get(), &RaceService::news, this, [this](Race::News news) {
        if (news == Race::News::Pending)
            m_result = model().result.value_or(RaceResult());
        followRace(news);
        if (isPanelOpen() || staysConnected())
            hear(news);
        else // later, for this is called by the service that it deletes
            QMetaObject::invokeMethod(this, &RaceEvent::hangUp, Qt::QueuedConnection);
        endIfOver();
    });
    if (isPanelOpen() || isWaiting()) // the race may have begun meanwhile
        m_service->connect();
    m_invited = !asksFirst();
    if (m_invited)
        co_return true;
    const auto invitation = co_await app().get<RaceOffice>().invitation();
    if (!invitation)
        co_return false;
    m_invited = invitation->visible;
    if (m_invited)
        take(*invitation);
    co_return true;
}

/// The last news hold until others come, also while the line is closed.
void RaceEvent::followRace(Race::News news)
{
    std::optional<LiveGame> live;
    bool begun = true;
    switch (news) {
    case Race::News::Paid:
    case Race::News::OptIn:
    case Race::News::Matching:
        live = sign();
        live->runs = true;
        begun = false;
        if (!isWaiting() || !m_patience.isValid()) // else he has waited for its start, and his patience runs already
            m_patience = now().addSecs(longestWait.count());
        break;
    case Race::News::Preparing:
    case Race::News::Running:
    case Race::News::Updated:
        live = m_live;
        begun = m_begun;
        if (live && news == Race::News::Running)
            live->runs = true; // the next message names the players and the end
        if (player().userId.isEmpty())
            break;
        live = sign();
        live->place = player().place < players().size() ? player().place : 0; // who is last can't lose a place
        live->end = roundEnd();
        live->runs = true;
        begun = true;
        break;
    case Race::News::Finished:
        if (!isLive()) // the race of others, which the player has only watched
            break;
        [[fallthrough]];
    case Race::News::Pending:
        live = sign();
        live->end = now();
        break;
    default:
        break;
    }
    setLive(live, begun);
}

void RaceEvent::setLive(const std::optional<LiveGame> &live, bool begun)
{
    const auto before = std::tuple(isLive(), isWaiting(), liveEnd());
    m_live = live;
    m_begun = begun;
    if (before == std::tuple(isLive(), isWaiting(), liveEnd()))
        return;
    Preferences::set(liveKey(),
                     isWaiting()       ? notBegun
                         : isEndless() ? noEnd
                         : isLive()    ? liveEnd().toSecsSinceEpoch()
                                       : 0);
    Q_EMIT changed();
    setDirty();
}

void RaceEvent::deactivate()
{
    if (!isWanted()) {
        m_live.reset();
        Preferences::set(liveKey(), 0);
        scenes().closeScene(helpScene());
    }
    forget();
    m_invited = false;
    m_service.reset();
    setView(0);
}

void RaceEvent::openHelp()
{
    if (const auto help = helpScene(); !help.isEmpty())
        scenes().showPopupScene(help);
}

QList<Teaser> RaceEvent::teasersAt(const QString &game, const QString &tab, const QString &feature, const QString &big,
                                   const QString &bar) const
{
    if (!m_invited)
        return {};
    const int priority = isLive() ? 0 : -1; // first in the list: it leads him back to his race
    const auto end = liveEnd(); // when invalid, tiles count down to the event's end
    QList<Teaser> teasers{{.type = Teaser::Type::Game, .view = game},
                          {.type = Teaser::Type::Tab, .view = tab, .priority = priority, .endTime = end},
                          {.type = Teaser::Type::Feature, .view = feature, .priority = priority, .endTime = end},
                          {.type = Teaser::Type::Big, .view = big}};
    if (!bar.isEmpty())
        teasers += {.type = Teaser::Type::Bar, .view = bar};
    return teasers;
}

void RaceEvent::setView(int view)
{
    m_view = view;
    Q_EMIT changed();
}

void RaceEvent::enter()
{
    if (!m_panels.enter() || !m_service)
        return;
    if (!m_service->isOnline())
        m_service->connect();
    else if (!staysConnected())
        m_service->sendInfoCommand(); // the answer makes its views begin anew
}

void RaceEvent::moveOn(int from, int to, std::chrono::milliseconds wait)
{
    const auto change = [=, this] {
        if (m_view == from)
            setView(to);
    };
    delayActionWithId(this, u"move on"_s, change, wait);
}

void RaceEvent::leave()
{
    m_panels.leave(this, [this] { hangUp(); });
}

void RaceEvent::hangUp()
{
    setDirty(); // its tiles tell of a race that goes on
    if (isPanelOpen() || staysConnected())
        return;
    forget();
    if (m_service && !(m_live && m_live->runs))
        m_service->reset();
    setView(0);
}

/// True when the command went out. The answer may come after the panel has closed, and one that got lost comes with the
/// next connection.
bool RaceEvent::collect()
{
    const bool sent = tellMissing(m_service && m_service->sendCollectCommand());
    if (sent)
        setLive({});
    return sent;
}

void RaceEvent::openPanel()
{
    app().get<PlayScene>().playWith(name());
}

/// A command isn't kept for later: by then the player may want something else.
bool RaceEvent::tellMissing(bool sent)
{
    if (!sent && !isBusy())
        app().get<Notifications>().showFailure(u"racing.offline"_s);
    return sent;
}
