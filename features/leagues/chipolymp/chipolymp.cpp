#include "chipolymp.h"

#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/slots/play/playscene.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/afterround.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"

using namespace Qt::StringLiterals;

static constexpr char ladderTag[] = "chipolymp";
static const auto levelUpLayerAddress = u"chipolymp/scenes/level_up_layer"_s;
static const auto levelDownLayerAddress = u"chipolymp/scenes/level_down_layer"_s;
static const auto infoLayerAddress = u"chipolymp/scenes/info_layer"_s;
static const auto leaderboardLayerAddress = u"chipolymp/scenes/leaderboard_layer"_s;

ChipOlymp::ChipOlymp(App &app) : BaseEvent(app, u"chipolymp"_s)
{
    addScreens({infoLayerAddress, leaderboardLayerAddress, levelDownLayerAddress});
    onLineReturned(app, this, [this] {
        if (!m_steps.isEmpty())
            start(loadLadder(), ladderTag);
    });
    // The event may have ended while the client was closed.
    const auto lookBack = [this](const Heartbeat &heartbeat) {
        if (!heartbeat || std::ranges::any_of(heartbeat->events, [this](const auto &event) { return isEvent(event); }))
            return;
        m_unclaimed = Preferences::get<QList<StageUp>>(unclaimedKey());
        start(claimUnseen(), ladderTag);
    };
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, lookBack, Qt::SingleShotConnection);
}

QCoro::Task<bool> ChipOlymp::activate()
{
    if (!std::exchange(m_remembers, true)) { // once: later the device holds steps that are already waiting here
        m_unclaimed = Preferences::get<QList<StageUp>>(unclaimedKey());
        if (const auto claimed = Preferences::find<StageUp>(claimedKey())) {
            m_failed = *claimed;
            m_failedUnheard = true;
        }
    }
    const auto up = [this](const Json &payload) { stageUp(Records::read<StageUp>(payload)); };
    const auto down = [this](const Json &payload) { stageDown(payload); };
    on(u"suite_user_newBiggestWin2"_s, [this, up, later = afterRound(app(), this, up)](const Json &payload) {
        if (!payload)
            return;
        if (!m_panel)
            return up(payload);
        if (const auto news = Records::read<StageUp>(payload); news != m_lastStageUp || m_hasSlipped)
            Preferences::set(unclaimedKey(), m_unclaimed + QList{news}); // the client may end before the round does
        later(payload);
    });
    on(u"suite_user_biggest-winner-climb-down"_s,
       [this, down, later = afterRound(app(), this, down)](const Json &payload) {
           m_panel ? later(payload) : down(payload);
       });
    if (!m_steps.isEmpty()) // the player may be looking at the ladder of the run before
        showLadder();
    setDirty();
    co_return true;
}

void ChipOlymp::deactivate()
{
    m_lastStageUp = {}; // the next ladder begins at its foot, where the same step is new again
    m_target = 0;
    m_reached = 0;
    m_move = Move::None;
    m_slip = 0;
    setDirty();
    if (isWanted())
        return;
    if (!m_announcing && !m_showing)
        start(claimUnseen(), ladderTag);
}

QString ChipOlymp::unclaimedKey() const
{
    return app().get<UserData>().ownKey(u"chipolymp-unclaimed-"_s);
}

QString ChipOlymp::claimedKey() const
{
    return app().get<UserData>().ownKey(u"chipolymp-claimed-"_s);
}

void ChipOlymp::setUnclaimed(const QList<StageUp> &steps)
{
    m_unclaimed = steps;
    Preferences::set(unclaimedKey(), steps);
    setDirty();
}

QString ChipOlymp::amount() const
{
    // At the top there is no next target, so the one that was reached stays.
    const auto target = m_target > 0 ? m_target : step().target;
    return Format::toChipString(m_reached > 0 ? m_reached : target);
}

QCoro::Task<bool> ChipOlymp::loadLadder()
{
    auto answer
        = co_await read<QList<LadderStep>>({.path = "events/biggestWinner2Data", .at = "biggestWinnerData/steps"});
    if (!answer)
        co_return false;
    m_steps = std::move(answer.value);
    const auto active = std::ranges::find(m_steps, LadderStep::State::Active, &LadderStep::state);
    m_target = active == m_steps.end() ? 0 : active->target;
    // the message that the player has slipped was missed
    m_hasSlipped |= m_target > 0 && m_target <= m_lastStageUp.target;
    Log::print(u"Ladder data received"_s, ladderTag);
    setDirty();
    Q_EMIT ladderLoaded();
    co_return true;
}

void ChipOlymp::stageUp(const StageUp &news)
{
    Log::print(u"Stage up data received"_s, ladderTag);
    const bool isNew = news != m_lastStageUp || m_hasSlipped; // the same message may come twice
    m_slip = 0;
    m_reached = news.target;
    if (isNew) {
        m_lastStageUp = news;
        m_hasSlipped = false;
        m_target = std::max(news.nextTarget, news.target);
        m_move = Move::StageUp;
        m_moveTold = false;
        setUnclaimed(m_unclaimed + QList{news});
        scenes().dropQueued(levelDownLayerAddress);
        showLadder();
        Q_EMIT moved();
        start(announceLevelUps(), ladderTag);
    }
    setDirty();
}

void ChipOlymp::stageDown(const Json &payload)
{
    if (!payload) {
        Log::error(u"stage down socket response empty"_s, ladderTag);
        return;
    }
    const auto type = payload["type"].toText();
    if (type.isEmpty())
        return;
    if (const auto climbDown = payload["climbDown"]) {
        m_slip = std::clamp(climbDown.toReal() / 100, 0., 1.);
        setDirty();
    }
    if (type == u"progress")
        return;
    Log::print(u"Stage down triggered"_s, ladderTag);
    m_hasSlipped = true;
    m_target = 0;
    m_reached = 0;
    m_move = Move::StageDown;
    m_moveTold = false;
    showLadder();
    Q_EMIT moved();
    showLevelDown();
}

/// When the answer is lost, the wallet tells whether the step is paid, or else a refusal at the next attempt.
QCoro::Task<Outcome> ChipOlymp::claim(StageUp step, bool once)
{
    // Compared exactly, because the game beside it may win something meanwhile.
    const auto isInWallet = [&user = app().get<UserData>(), paid = app().get<UserData>().walletChips() + step.win] {
        return user.walletChips() == paid;
    };
    const bool hasFailed = m_failed == step;
    const bool mayBePaid = hasFailed && m_failedUnheard;
    Preferences::set(claimedKey(), step); // the client may end before the answer comes
    const auto claimed = co_await send({"events/claimBiggestWin2"}, {{"rewardAmount", step.win}});
    const bool isRefused = !claimed && claimed.sent && !isLost(claimed);
    Outcome outcome = true;
    if (!(isRefused && mayBePaid))
        outcome = co_await settle(outcomeOf(claimed), [this] { return reloadPlayer(app()); }, isInWallet);
    if (isDone(outcome) || (isRefused && (once || hasFailed))) {
        auto left = m_unclaimed;
        left.removeOne(step);
        setUnclaimed(left);
    }
    m_failed = isDone(outcome) ? StageUp() : step;
    m_failedUnheard = !isRefused || claimed.repeated;
    if (isDone(outcome) || !m_failedUnheard)
        Preferences::remove(claimedKey());
    co_return outcome;
}

/// Claims the steps that are left when the event has ended, for no panel shows them any more.
QCoro::Task<> ChipOlymp::claimUnseen()
{
    QList<SerializedReward> won;
    for (const auto &step : QList(m_unclaimed)) {
        if (isDone(co_await claim(step, true)))
            won += SerializedReward::of(u"chips"_s, step.win);
    }
    app().get<RewardHelper>().fly(won);
}

/// Shows the steps by themselves, once no race and no run of free spins would be disturbed.
QCoro::Task<> ChipOlymp::announceLevelUps()
{
    if (m_announcing || m_showing)
        co_return;
    m_announcing = true;
    if (m_panel)
        co_await app().get<PlayScene>().raceOver();
    m_announcing = false;
    co_await showLevelUps(false);
}

/// Shows all steps that wait in one layer, and claims them when it closes. One that can't be claimed is shown again
/// when the panel opens next.
QCoro::Task<> ChipOlymp::showLevelUps(bool wanted)
{
    if (m_showing)
        co_return;
    m_showing = true;
    while (m_panel && !m_unclaimed.isEmpty()) {
        const auto shown = m_unclaimed;
        auto news = shown.last();
        news.win = 0;
        for (const auto &step : shown)
            news.win += step.win;
        if (news.nextTarget != m_target) // another ladder has begun since, or the step was lost
            news.nextTarget = 0;
        closeLadder();
        m_moveTold = true;
        setDirty();
        const QVariantMap parameter{{u"data"_s, QVariant::fromValue(news)}, {u"steps"_s, int(shown.size())}};
        const auto from = std::exchange(wanted, false) ? co_await scenes().ask(levelUpLayerAddress, parameter)
                                                       : co_await scenes().askInTurn(levelUpLayerAddress, parameter);
        m_reached = 0; // the panel goes on to what is to beat now
        setDirty();
        qint64 paid = 0;
        Outcome outcome;
        for (const auto &step : shown) {
            outcome = co_await claim(step);
            if (!isDone(outcome))
                break;
            Log::print(u"Collect request successful"_s, ladderTag);
            paid += step.win;
        }
        if (paid > 0)
            app().get<RewardHelper>().fly({SerializedReward::of(u"chips"_s, paid)},
                                          from.isValid() ? std::optional(from.toPointF()) : std::nullopt);
        if (!isDone(outcome)) {
            app().get<Notifications>().showFailure(outcome.textKey);
            break;
        }
        if (m_panel && !m_unclaimed.isEmpty())
            co_await app().get<PlayScene>().raceOver();
    }
    m_showing = false;
    if (!isWanted())
        co_await claimUnseen();
}

void ChipOlymp::showLevelDown()
{
    if (!m_panel)
        return;
    // In a race and amid free spins the popup would come much later: there an open ladder tells of the move itself.
    if (scenes().isSceneOpen(leaderboardLayerAddress) && app().get<PlayScene>().isRacing())
        return;
    closeLadder();
    m_moveTold = true;
    setDirty();
    scenes().queuePopupScene(levelDownLayerAddress, Occasion::News);
}

/// Closes the ladder, so that the player reads of his move first.
void ChipOlymp::closeLadder()
{
    for (const auto &address : {leaderboardLayerAddress, levelDownLayerAddress}) {
        if (scenes().isSceneOpen(address))
            scenes().closeScene(address);
    }
}

void ChipOlymp::showLeaderboardPopup()
{
    scenes().showPopupScene(leaderboardLayerAddress);
}

void ChipOlymp::showInfoLayer()
{
    scenes().showOverlayScene(infoLayerAddress);
}

void ChipOlymp::moveShown()
{
    m_move = Move::None;
    setDirty();
}

void ChipOlymp::panelOpened(QObject *panel)
{
    m_panel = panel;
    m_reached = 0;
    showLadder();
    start(showLevelUps(true), ladderTag);
}

void ChipOlymp::panelClosed(QObject *panel)
{
    if (m_panel != panel)
        return;
    m_panel.clear();
    scenes().dropQueued(levelDownLayerAddress);
}

StageUp ChipOlymp::stageUpIn(const QVariant &parameter)
{
    return recordIn<StageUp>(parameter);
}

QList<Teaser> ChipOlymp::teasers() const
{
    using Type = Teaser::Type;
    return {{.type = Type::Tab, .view = u"chipolymp/teaser/tab teaser"_s},
            {.type = Type::Game, .view = u"chipolymp/prefabs/gameteaser"_s},
            {.type = Type::Feature, .view = u"chipolymp/teaser/eventfeature teaser"_s},
            {.type = Type::Bar, .view = u"chipolymp/teaser/eventbar teaser"_s}};
}
