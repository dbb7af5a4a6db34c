#include "chipolymp.h"

#include "app/player/format.h"
#include "foundation/log.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"

using namespace Qt::StringLiterals;

static constexpr char ladderTag[] = "chipolymp";
static const auto levelUpLayerAddress = u"chipolymp/scenes/level_up_layer"_s;
static const auto levelDownLayerAddress = u"chipolymp/scenes/level_down_layer"_s;
static const auto infoLayerAddress = u"chipolymp/scenes/info_layer"_s;
static const auto leaderboardLayerAddress = u"chipolymp/scenes/leaderboard_layer"_s;

QCoro::Task<bool> ChipOlymp::activate()
{
    on(u"suite_user_newBiggestWin2"_s, [this](const Json &payload) {
        if (payload)
            stageUp(Records::read<StageUp>(payload));
    });
    on(u"suite_user_biggest-winner-climb-down"_s, [this](const Json &payload) { stageDown(payload); });
    if (!m_steps.isEmpty()) // the player may be looking at the ladder of the run before
        showLadder();
    setDirty();
    co_return true;
}

void ChipOlymp::deactivate()
{
    m_lastStageUp = {}; // the next ladder begins at its foot: none of its steps is an old one
    m_target = 0;
    m_reached = 0;
    m_move = Move::None;
    m_slip = 0;
    setDirty();
}

QString ChipOlymp::amount() const
{
    // At the top, where nothing is left to beat, its own target stands.
    const auto target = m_target > 0 ? m_target : step().target;
    return Format::toChipString(m_reached > 0 ? m_reached : target);
}

QCoro::Task<bool> ChipOlymp::loadLadder()
{
    auto answer
        = co_await ask<QList<LadderStep>>({.path = "events/biggestWinner2Data", .at = "biggestWinnerData/steps"});
    if (!answer)
        co_return false;
    m_steps = std::move(answer.value);
    const auto active = std::ranges::find(m_steps, LadderStep::State::Active, &LadderStep::state);
    m_target = active == m_steps.end() ? 0 : active->target;
    Log::print(u"Ladder data received"_s, ladderTag);
    setDirty();
    Q_EMIT ladderLoaded();
    co_return true;
}

void ChipOlymp::stageUp(const StageUp &news)
{
    Log::print(u"Stage up data received"_s, ladderTag);
    const bool isNew = news.target >= m_target && news != m_lastStageUp;
    m_slip = 0;
    m_reached = news.target;
    if (isNew) {
        m_lastStageUp = news;
        m_target = std::max(news.nextTarget, news.target);
        m_move = Move::StageUp;
        m_unclaimed += news;
        showLadder();
        Q_EMIT moved();
        start(showLevelUps(), ladderTag);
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
    m_lastStageUp = {}; // the same step can be climbed again
    m_target = 0;
    m_reached = 0;
    m_move = Move::StageDown;
    showLadder();
    Q_EMIT moved();
    if (m_panel)
        showLevelDown();
}

/// Each step is claimed when its layer closes, in whatever way. One that couldn't be claimed comes back with the panel.
QCoro::Task<> ChipOlymp::showLevelUps()
{
    if (m_showing)
        co_return;
    m_showing = true;
    while (m_panel && !m_unclaimed.isEmpty()) {
        const auto news = m_unclaimed.first();
        scenes().closeCurrentPopupScene();
        const auto from = co_await scenes().ask(levelUpLayerAddress, {{u"data"_s, QVariant::fromValue(news)}});
        const auto claimed = co_await send({"events/claimBiggestWin2"}, {{"rewardAmount", news.win}});
        if (!claimed) {
            app().get<Notifications>().showFailure();
            // Refused once more, it has been paid already: the first answer was lost.
            if (std::exchange(m_refused, news) == news && claimed.error.httpStatus / 100 == 2)
                m_unclaimed.removeOne(news);
            break;
        }
        Log::print(u"Collect request successful"_s, ladderTag);
        m_unclaimed.removeOne(news);
        app().get<RewardHelper>().fly({SerializedReward::of(u"chips"_s, news.win)},
                                      from.isValid() ? std::optional(from.toPointF()) : std::nullopt);
    }
    m_showing = false;
}

void ChipOlymp::showLevelDown()
{
    scenes().closeCurrentPopupScene();
    scenes().showPopupScene(levelDownLayerAddress);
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
    start(showLevelUps(), ladderTag);
}

void ChipOlymp::panelClosed(QObject *panel)
{
    if (m_panel == panel)
        m_panel.clear();
}

StageUp ChipOlymp::stageUpIn(const QVariant &parameter)
{
    return recordIn<StageUp>(parameter);
}

QList<Teaser> ChipOlymp::teasers() const
{
    using Type = Teaser::Type;
    return {{.type = Type::Tab, .view = u"chipolymp/teaser/Tab Teaser"_s},
            {.type = Type::Game, .view = u"chipolymp/Prefabs/GameTeaser"_s},
            {.type = Type::Feature, .view = u"chipolymp/teaser/EventFeature Teaser"_s},
            {.type = Type::Bar, .view = u"chipolymp/teaser/EventBar Teaser"_s}};
}
