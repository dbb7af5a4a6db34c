#include "blitzbingoevent.h"

#include "features/minigames/common/stake.h"
#include "features/slots/play/playscene.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto bingoScene = u"blitzbingo/scenes/bingo"_s;

BlitzBingoEvent::BlitzBingoEvent(App &app) : BaseEvent(app, u"bingo2"_s)
{
    addScreens({bingoScene});
    onLineReturned(app, this, [this] {
        if (!m_moving) // else the answer to the move tells how things stand
            start(load(m_data, {"bingo2/game/get"}));
    });
}

BlitzBingoEvent::BingoStatus BlitzBingoEvent::statusOf(const QString &status)
{
    static const QHash<QString, BingoStatus> known{
        {u"running"_s, Running}, {u"playable"_s, Playable}, {u"collectable"_s, Collectable}, {u"started"_s, Started}};
    return known.value(status, Pending);
}

QCoro::Task<bool> BlitzBingoEvent::activate()
{
    on(u"_user_bingo2"_s, [this](const Json &payload) {
        m_data.status = payload["status"].toText(m_data.status);
        m_data.ballsCurrent = int(payload["ballsCurrent"].toInteger(m_data.ballsCurrent));
        m_data.progress = int(payload["progress"].toInteger(m_data.progress));
        setDirty();
    });
    return load(m_data, {"bingo2/game/get"});
}

void BlitzBingoEvent::deactivate()
{
    if (!isWanted())
        m_moves.clear();
}

QList<Teaser> BlitzBingoEvent::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"blitzbingo/teaser/eventfeature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"blitzbingo/teaser/eventbar teaser"_s},
            {.type = Teaser::Type::Tab, .view = u"blitzbingo/teaser/bingo tab"_s},
            {.type = Teaser::Type::Game, .view = u"blitzbingo/blitz bingo game teaser"_s}};
}

void BlitzBingoEvent::openBingoScene()
{
    if (isActive() && !scenes().isSceneOpen(bingoScene))
        scenes().showOverlayScene(bingoScene);
}

void BlitzBingoEvent::openPanel()
{
    app().get<PlayScene>().playWith(name());
}

QCoro::Task<Outcome> BlitzBingoEvent::change(Endpoint endpoint, QList<Json::Member> fields,
                                             std::function<bool()> isDone)
{
    const auto changed = co_await act(m_data, std::move(endpoint), std::move(fields));
    const auto reload = [this] { return load(m_data, {"bingo2/game/get"}); };
    co_return co_await settle(changed, reload, std::move(isDone));
}

QCoro::Task<Outcome> BlitzBingoEvent::sendOptIn()
{
    co_return co_await change({"bingo2/game/run"}, {}, [this] { return status() != Pending; });
}

QCoro::Task<Outcome> BlitzBingoEvent::sendStart(bool useUpgrade)
{
    const auto isStarted = [this] { return isCollectableOrStarted(); };
    if (!useUpgrade)
        co_return co_await change({"bingo2/game/start"}, {}, isStarted);
    const auto cost = m_data.upgrade.upgradeCostAmount;
    if (!co_await Stake::canPay(app(), cost))
        co_return Outcome::cancelled();
    co_return co_await change({"bingo2/game/upgrade"}, {{"upgradeCostAmount", cost}}, isStarted);
}

QCoro::Task<Outcome> BlitzBingoEvent::sendCollect()
{
    while (m_moving) // his last hits count, too
        co_await app().scope().delay(100ms);
    const auto won = SerializedReward::of(u"chips"_s, m_data.totalCollectAmount());
    auto outcome = co_await change({"bingo2/game/collect"}, {}, [this] { return !isCollectableOrStarted(); });
    if (isDone(outcome) && won.amount != u"0")
        outcome.rewards = {won};
    co_return outcome;
}

void BlitzBingoEvent::drawBall()
{
    if (!m_moves.contains(0))
        move(0);
}

void BlitzBingoEvent::hitField(int number)
{
    if (number > 0 && !m_moves.contains(number))
        move(number);
}

/// Sends one move after the other, so that no older answer, which doesn't know of the last hit, comes after a newer
/// one.
void BlitzBingoEvent::move(int number)
{
    m_moves += number;
    if (!m_moving)
        start(sendMoves(), "event_blitzbingo");
}

QCoro::Task<> BlitzBingoEvent::sendMoves()
{
    m_moving = true;
    const auto done = qScopeGuard([this] { m_moving = false; });
    while (!m_moves.isEmpty()) {
        const int number = m_moves.first();
        const auto isHit = [this, number] {
            return std::ranges::any_of(
                m_data.ticketBalls, [number](const TicketBall &ball) { return ball.number == number && ball.clicked; });
        };
        const auto outcome = number == 0
            ? co_await change({.path = "bingo2/game/ball/draw", .handleBadConnection = false}, {}, [] { return true; })
            : co_await change({"bingo2/game/ball/click"}, {{"ball", number}}, isHit);
        if (!m_moves.isEmpty())
            m_moves.removeFirst();
        // A ball that couldn't be drawn comes with the next beat, and a wrong number is part of the game: both are
        // silent.
        if (number > 0 && !outcome.textKey.isEmpty())
            app().get<Notifications>().showFailure(outcome.textKey);
    }
}
