#include "jackpotleaderboard.h"

#include "app/player/inventory.h"
#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "features/slots/play/playscene.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "foundation/text.h"
#include "framework/content/avatarcache.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char boardTag[] = "personaljackpotleague";
static const auto messageType = u"league2"_s;
static const auto infoScene = u"personaljackpotleague/scenes/info"_s;
static const auto goalWin = u"personaljackpotleague/scenes/goal win"_s;
/// This level keeps administrators out, who don't compete.
static constexpr int noLevel = 9'999'999;

JackpotLeaderboard::JackpotLeaderboard(App &app) : BaseEvent(app, u"personaljackpotleague"_s)
{
    addScreens({infoScene});
    onLineReturned(app, this, [this] { refresh(); });
    connect(&scenes(), &ScenesManager::sceneActivated, this, [this](const QString &address) {
        if (address != goalWin)
            return;
        m_untoldGoals.clear();
        Preferences::remove(untoldKey());
        setDirty();
    });
    auto &play = app.get<PlayScene>();
    play.addFinish([this, &play] {
        const bool isFollowed = play.panelTeaser().feature == this->name() && ownRank() > 0;
        return isFollowed && m_roundEnd > now() && m_roundEnd < now().addSecs(60);
    });
}

int JackpotLeaderboard::activateLevel() const
{
    return app().get<UserData>().isAdmin() ? noLevel : BaseEvent::activateLevel();
}

int JackpotLeaderboard::unlockLevel() const
{
    return app().get<UserData>().isAdmin() ? noLevel : BaseEvent::unlockLevel();
}

bool JackpotLeaderboard::isEvent(const EventConfigResponseData &config) const
{
    return config.eventType == u"personal-jackpots-leaderboard";
}

QCoro::Task<bool> JackpotLeaderboard::activate()
{
    auto &socket = app().get<CasinoSocket>();
    socket.expectType(messageType);
    disconnect(m_listening);
    m_listening = connect(&socket, &CasinoSocket::messageReceived, this, &JackpotLeaderboard::socketOnMessageReceived);
    if (m_untoldGoals.isEmpty()) {
        // kept from the last run, which ended before they were told
        m_untoldGoals = Preferences::get<QList<BookingGoal>>(untoldKey());
        tellGoals();
    }
    return loadBoard();
}

/// It listens on, for the last round's prize may come after the end.
void JackpotLeaderboard::deactivate()
{
    if (isWanted())
        return;
    m_data.reset();
    m_roundEnd = {};
    updateRows();
}

QCoro::Task<bool> JackpotLeaderboard::loadBoard()
{
    auto answer = co_await read<LeaderboardData>({"league2/leaderboard/user/get"});
    if (!answer) {
        if (m_data && m_roundEnd <= now())
            awaitNextRound(false);
        co_return false;
    }
    if (configs().isEmpty())
        co_return true; // it has ended meanwhile
    m_data = std::move(answer.value);
    if (m_roundEnd <= now() && m_data->roundEnd > 0) // in its last second a round may be told to be over
        beginRound();
    for (auto &goal : m_data->bookingGoals) {
        if (m_booked.contains(goal.level)) // the answer may not know it yet
            goal.state = u"finished"_s;
    }
    std::ranges::stable_sort(m_data->bookingGoals, std::greater(), &BookingGoal::level);
    m_roundEnd = now().addSecs(m_data->roundEnd);
    awaitNextRound(m_data->roundEnd > 1);
    m_bookingFailed = false;
    tryBookMilestoneReward();
    if (const auto lost = std::exchange(m_lostGoal, {}); lost && isFinished(lost->level)) {
        m_untoldGoals += *lost;
        Preferences::set(untoldKey(), m_untoldGoals);
        if (!m_booking) // else they are told together
            tellGoals();
    }
    const std::chrono::milliseconds lastCall = std::chrono::milliseconds(now().msecsTo(m_roundEnd)) - 30s;
    const auto call = [this, isAhead = lastCall > 0ms] {
        m_bookingFailed &= !isAhead; // before the end, a booking that has failed is tried once more
        tryBookMilestoneReward();
    };
    delayActionWithId(this, u"last call"_s, call, std::max<std::chrono::milliseconds>(0ms, lastCall));
    updateUsers(m_data->users);
    if (m_data->roundReward.exists() && !m_payingRound && !m_oldRound)
        start(payRound(m_data->roundReward, false), boardTag);
    co_return true;
}

/// Between two rounds there is no end to count down to, and so nothing else that would ask again. In its last second
/// a round is as good as over.
void JackpotLeaderboard::awaitNextRound(bool runs)
{
    m_pause = runs ? 1s : std::min<std::chrono::seconds>(2 * m_pause, 1min);
    if (!runs)
        m_nextLook = delayActionWithId(
            this, u"next round"_s,
            [this] {
                if (isActive())
                    refresh();
            },
            m_pause);
}

/// Players whose pictures come with the message needn't be asked for.
void JackpotLeaderboard::updateUsers(const QList<LeaderboardUser> &users)
{
    for (const auto &user : users) {
        if (user.avatarData.name.isEmpty())
            continue;
        auto avatar = user.avatarData;
        avatar.id = user.id;
        const auto *known = app().get<AvatarCache>().find(user.id);
        if (!known || *known != avatar)
            app().get<AvatarCache>().addOrReplace(avatar);
    }
    m_data->users = users;
    updateRows();
}

void JackpotLeaderboard::updateRows()
{
    m_rows = m_data ? Leaderboard::createEntries(m_data->bookingGoals, m_data->users, app().get<UserData>().id())
                    : QList<LeaderboardRow>();
    setDirty();
}

void JackpotLeaderboard::play()
{
    app().get<PlayScene>().playWith(name());
}

bool JackpotLeaderboard::goesOn() const
{
    const auto shown = rows();
    return !shown.isEmpty() && !shown.last().own;
}

int JackpotLeaderboard::ownRank() const
{
    const auto own = std::ranges::find(m_rows, true, &LeaderboardRow::own);
    return own == m_rows.end() ? 0 : own->rank;
}

void JackpotLeaderboard::socketOnMessageReceived(const Json &message)
{
    const auto payload = message["payload"];
    const auto event = payload["event"].toText();
    const bool isRound = event == u"leaderboard-round-reward";
    if (message["type"].toText() != messageType || (!m_data && !isRound))
        return;
    if (event == u"leaderboard-goal-increased") {
        const auto news = Records::read<BookingGoal>(payload["bookingGoal"]);
        for (auto &goal : m_data->bookingGoals) {
            if (goal.level != news.level || !payload["bookingGoal"] || m_booked.contains(goal.level))
                continue;
            goal.progress = news.progress;
            goal.state = news.state;
        }
        updateUsers(payload["users"] ? Records::readList<LeaderboardUser>(payload["users"]) : m_data->users);
        return;
    }
    if (isRound)
        beginRound();
    if (isRound && !m_payingRound) {
        const auto reward = Records::read<RoundReward>(payload["roundReward"]);
        if (m_oldRound != reward) // it may be told twice
            start(payRound(reward, true), boardTag);
    }
    if (m_data && (isRound || event == u"leaderboard-goal-achieved" || event == u"leaderboard-user-reward-open"))
        delayActionWithId(this, u"refresh"_s, [this] { refresh(); }, 1s);
    setDirty();
}

/// With all its goals open.
void JackpotLeaderboard::beginRound()
{
    ++m_round;
    m_booked.clear();
}

BookingGoal *JackpotLeaderboard::collectableGoal()
{
    if (!hasOpenGoalReward())
        return nullptr;
    const auto goal = std::ranges::find_if(m_data->bookingGoals, &BookingGoal::isCollectable);
    return goal == m_data->bookingGoals.end() ? nullptr : &*goal;
}

/// Books a goal as soon as it is reached: what isn't booked is lost when the round ends, and the player may be gone by
/// then.
void JackpotLeaderboard::tryBookMilestoneReward()
{
    if (!m_booking && !m_bookingFailed && collectableGoal())
        start(bookGoals(), boardTag);
}

/// The backend pays the highest open goal and doesn't say which it was. So they are booked one by one, each read before
/// the next.
QCoro::Task<> JackpotLeaderboard::bookGoals()
{
    m_booking = true;
    while (const auto *reached = collectableGoal()) {
        auto goal = *reached;
        const int round = m_round;
        const bool isPaid
            = bool(co_await send({.path = "league2/leaderboard/milestone/collect", .handleBadConnection = false}));
        const bool isThisRounds = isPaid && round == m_round; // the next one has its own goals
        if (isThisRounds)
            m_booked += goal.level;
        if (auto *paid = collectableGoal(); isThisRounds && paid && paid->level == goal.level)
            paid->state = u"finished"_s;
        updateRows();
        const bool isKnown = co_await loadBoard();
        const bool isBooked = isPaid || isFinished(goal.level); // the answer may be lost
        if (isBooked)
            m_untoldGoals += std::move(goal);
        else if (!isKnown)
            m_lostGoal = std::move(goal);
        Preferences::set(untoldKey(), m_untoldGoals);
        m_bookingFailed = !isBooked || !isKnown;
        if (m_bookingFailed)
            break;
    }
    m_booking = false;
    tellGoals();
    setDirty();
}

bool JackpotLeaderboard::isFinished(int level) const
{
    const auto isIt = [&](const BookingGoal &goal) { return goal.level == level && goal.isFinished(); };
    return m_data && std::ranges::any_of(m_data->bookingGoals, isIt);
}

QString JackpotLeaderboard::untoldKey() const
{
    return app().get<UserData>().ownKey(u"jackpot goals untold "_s);
}

/// Shows all goals that the player hasn't been told of in one window. An earlier one that still waits is dropped.
void JackpotLeaderboard::tellGoals()
{
    if (m_untoldGoals.isEmpty())
        return;
    auto news = *std::ranges::max_element(m_untoldGoals, {}, &BookingGoal::level);
    if (m_untoldGoals.size() > 1) {
        qint64 chips = 0;
        for (const auto &goal : std::as_const(m_untoldGoals))
            chips += Text::toLong(goal.chips().value(0).amount);
        news.rewards = {SerializedReward::of(u"chips"_s, chips)};
    }
    scenes().dropQueued(goalWin);
    scenes().queuePopupScene(goalWin, isActive() ? Occasion::News : Occasion::Missed,
                             {{u"bookingGoal"_s, QVariant::fromValue(news)}});
}

/// When several rounds wait, the older ones are paid silently, and the last one when its popup closes. What was won
/// while the player was away covers no game, and holds up nothing that he wins there.
QCoro::Task<> JackpotLeaderboard::payRound(RoundReward reward, bool justWon)
{
    const bool isOld = !isActive() && !justWon;
    if (isOld)
        m_oldRound = reward;
    else
        m_payingRound = true;
    const Endpoint collect{.path = "league2/leaderboard/reward/collect", .handleBadConnection = false, .force = true};
    const auto waiting = std::ranges::count(app().get<InventoryData>().available(), u"league2-leaderboard-reward"_s,
                                            &InventoryItem::type);
    for (qsizetype i = 1; i < waiting && !justWon; ++i) {
        Log::print(u"Collecting old round win %1/%2"_s.arg(i).arg(waiting), boardTag);
        auto pause = app().scope().delay(500ms);
        if (!co_await send(collect)) {
            m_payingRound = false;
            m_oldRound.reset();
            co_return; // the next load begins with those that are left
        }
        co_await pause;
    }
    Log::print(u"Show Round won: %1"_s.arg(reward.rank), boardTag);
    if (isOld) {
        if (const auto &base = app().get<BaseScenes>(); !base.isLobbyActive())
            co_await app().scope().signal(&base, &BaseScenes::lobbySceneActivated);
        while (m_payingRound)
            co_await app().scope().delay(1s);
        m_payingRound = true;
        m_oldRound.reset();
    }
    co_await scenes().askInTurn(u"personaljackpotleague/scenes/roundwin"_s,
                                {{u"roundReward"_s, QVariant::fromValue(reward)}});
    const PaidIn isPaid(app(), reward.items);
    const auto answer = co_await send(collect);
    const auto paid = co_await settle(answer, [this] { return reloadPlayer(app()); }, isPaid, reward.items);
    if (isDone(paid))
        app().get<RewardHelper>().fly(paid.rewards);
    else
        app().get<Notifications>().showFailure(paid.textKey);
    if (answer)
        co_await reloadPlayer(app()); // the league counts the points, and the inventory the rounds that are left
    m_payingRound = false;
    if (isDone(paid) && m_data)
        refresh();
}

QCoro::Task<bool> JackpotLeaderboard::loadPlaces()
{
    auto answer = co_await ask<QList<PlaceReward>>({"league2/leaderboard/reward/overview"});
    if (!answer)
        co_return false;
    m_places = std::move(answer.value);
    std::ranges::stable_sort(m_places, {}, &PlaceReward::from);
    Q_EMIT placesChanged();
    co_return true;
}

RoundReward JackpotLeaderboard::roundIn(const QVariant &parameter)
{
    return recordIn<RoundReward>(parameter);
}

BookingGoal JackpotLeaderboard::goalIn(const QVariant &parameter)
{
    return recordIn<BookingGoal>(parameter);
}

void JackpotLeaderboard::openMainScene(const QStringList &)
{
    if (!isUnlocked())
        return;
    scenes().showOverlayScene(infoScene);
}

bool JackpotLeaderboard::hasUserNotification() const
{
    return !m_untoldGoals.isEmpty() || hasOpenGoalReward()
        || (m_data && std::ranges::any_of(m_data->bookingGoals, &BookingGoal::isCollectable));
}

QList<Teaser> JackpotLeaderboard::teasers() const
{
    using Type = Teaser::Type;
    QList<Teaser> teasers{{.type = Type::Bar, .view = u"personaljackpotleague/teaser/bar teaser"_s},
                          {.type = Type::Feature, .view = u"personaljackpotleague/teaser/feature teaser"_s}};
    if (isUnlocked())
        teasers += {{.type = Type::Game, .view = u"personaljackpotleague/teaser/personaljackpotleague game teaser"_s},
                    {.type = Type::Tab, .view = u"personaljackpotleague/teaser/personaljackpotleague tab teaser"_s}};
    return teasers;
}
