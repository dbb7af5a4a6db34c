#include "derby.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "foundation/delayed.h"
#include "foundation/text.h"

#include <cmath>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr RacePace pace{.acceleration = 0.001 * 60, .maxSpeed = 0.22};
static const auto winScene = u"derby/scenes/finishline"_s;
static const auto finishTimer = u"finish"_s;

Derby::Derby(App &app) : RaceEvent(app, u"derby"_s, "event_derby"), m_field(pace, this)
{
    connect(&app.get<UserData>(), &UserData::walletChanged, this, &Derby::changed);
    connect(&m_field, &RaceField::advanced, this, &Derby::countSteps);
    connect(&m_field, &RaceField::finishReached, this, [this] {
        if (m_waits)
            finish();
    });
}

QString Derby::wagerText() const
{
    return Format::toChipString(model().wager);
}

bool Derby::isAffordable() const
{
    return app().get<UserData>().walletChips() >= model().wager;
}

QString Derby::scoreText() const
{
    return Format::toChipString(hasWager() ? player().reward : trophiesOf(steps()));
}

int Derby::stepsPassed(const QList<RaceStep> &steps, double progress)
{
    const auto percent = std::ceil(std::clamp(progress, 0., 1.) * 100);
    return int(std::ranges::count_if(steps, [=](const RaceStep &step) { return step.percent <= percent; }));
}

qint64 Derby::trophiesOf(const QList<RaceStep> &steps)
{
    qint64 trophies = 0;
    for (const auto &step : steps) {
        if (step.reward.type == u"SecondaryCurrency")
            trophies += Text::toLong(step.reward.amount);
    }
    return trophies;
}

QList<SerializedReward> Derby::rewardsOf(const QList<RaceStep> &steps, int percent)
{
    QList<SerializedReward> rewards;
    for (const auto &step : steps) {
        if (!step.gives() || std::floor(step.percent) > percent)
            continue;
        const auto known = std::ranges::find_if(rewards, [&](SerializedReward reward) {
            reward.amount = step.reward.amount;
            return reward == step.reward;
        });
        if (known == rewards.end())
            rewards += step.reward;
        else
            known->amount = QString::number(Text::toLong(known->amount) + Text::toLong(step.reward.amount));
    }
    return rewards;
}

QList<Teaser> Derby::teasers() const
{
    return teasersAt(u"derby/game/gameviewteaser"_s, u"derby/teaser/tab teaser"_s,
                     u"derby/teaser/eventfeature teaser"_s, u"derby/teaser/big teaser"_s,
                     u"derby/teaser/eventbar teaser"_s);
}

void Derby::bet(bool withWager)
{
    if (!withWager || isAffordable())
        tellMissing(service() && service()->sendBetCommand(withWager));
}

Derby::View Derby::after(Race::News news, View view)
{
    switch (news) {
    case Race::News::Unknown:
        return Choice;
    case Race::News::Paid:
        return Paid;
    case Race::News::OptIn:
    case Race::News::Matching:
        return Matching;
    case Race::News::Preparing:
        return Countdown;
    case Race::News::Running:
        return view == Countdown || view == Finish ? view : Track;
    case Race::News::Updated:
        return view == Connecting ? Track : view;
    default:
        return view;
    }
}

void Derby::hear(Race::News news)
{
    const auto before = View(view());
    // The player sees the result of his race before the next one is offered.
    if (news == Race::News::Unknown && (before == Finish || m_waits))
        return;
    // When the line comes back, the server repeats a result that the player is just looking at.
    if ((news == Race::News::Finished || news == Race::News::Pending) && scenes().isSceneOpen(winScene))
        return;
    const bool called = news == Race::News::Preparing && std::exchange(m_called, roundStart()) == roundStart();
    const auto next = called ? before : after(news, before);
    switch (news) {
    case Race::News::Unknown:
    case Race::News::OptIn:
    case Race::News::Matching:
        forget();
        break;
    case Race::News::Preparing:
        if (!called) {
            m_field.clear();
            moveOn(Countdown, Track, 3100ms);
        }
        m_field.tell(players());
        break;
    case Race::News::Updated:
        m_field.tell(players());
        countSteps();
        break;
    case Race::News::Finished:
        awaitFinish();
        return;
    case Race::News::Pending:
        m_resultWaits = true;
        if (m_field.rowCount() == 0)
            openResult();
        else if (m_finished)
            planResult();
        else if (!m_waits) // the end is told next, unless that message was missed
            delayActionWithId(this, finishTimer, [this] { finish(); }, m_field.isRunning() ? 10s : 2s);
        return;
    default:
        break;
    }
    if (next != before)
        show(next);
}

void Derby::forget()
{
    clearDelayedActionWithId(this, finishTimer);
    scenes().dropQueued(winScene);
    m_waits = m_resultWaits = m_finished = false;
    m_called = {};
    m_field.clear();
    countSteps();
}

void Derby::countSteps()
{
    const auto *own = m_field.own();
    const int passed = own ? stepsPassed(steps(), own->progress()) : 0;
    if (std::exchange(m_passed, passed) != passed)
        Q_EMIT passedChanged();
}

void Derby::awaitFinish()
{
    if (!m_field.isRunning() || m_field.isSomebodyAtFinish()) {
        finish();
        return;
    }
    m_waits = true;
    delayActionWithId(this, finishTimer, [this] { finish(); }, 5s);
}

void Derby::finish()
{
    m_waits = false;
    m_finished = true;
    show(Finish);
    if (m_resultWaits)
        planResult();
    else
        // No result was told, so the backend is asked for it.
        delayActionWithId(
            this, finishTimer,
            [this] {
                show(Track);
                collect();
            },
            5s);
}

void Derby::planResult()
{
    delayActionWithId(this, finishTimer, [this] { openResult(); }, 2s);
}

/// The horses on the screen lag a little behind the last message. The player's own place is the one of his result.
QList<RaceFigure *> Derby::finalOrder() const
{
    auto order = m_field.ranking();
    const auto told = players();
    std::ranges::stable_sort(order, {}, [&](const RaceFigure *figure) {
        const auto player = std::ranges::find(told, figure->userId(), &RacePlayer::userId);
        return player == told.end() ? int(told.size()) + 1 : player->place;
    });
    const auto own = std::ranges::find_if(order, &RaceFigure::isOwn);
    if (own != order.end() && result().place > 0 && result().place <= order.size())
        order.move(own - order.begin(), result().place - 1);
    return order;
}

void Derby::openResult()
{
    m_resultWaits = m_finished = false;
    if (view() == Finish)
        show(Track);
    if (isBusy() || scenes().isSceneOpen(winScene))
        return;
    QVariantList racers;
    for (const auto *figure : finalOrder())
        racers
            += QVariantMap{{u"color"_s, figure->color}, {u"userId"_s, figure->userId()}, {u"own"_s, figure->isOwn()}};
    scenes().dropQueued(winScene); // it is told again when the line comes back
    scenes().queueOverlayScene(winScene, Occasion::Wanted,
                               {{u"rewardAmount"_s, result().isRewarded() ? result().rewardText() : QString()},
                                {u"place"_s, result().place},
                                {u"rewards"_s, QVariant::fromValue(rewardsOf(model().resultSteps, result().progress))},
                                {u"racers"_s, racers}});
}
