#include "luckydraw.h"

#include "framework/scenes/notifications.h"
#include "personaljackpot.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using PersonalJackpots::JackpotStatus;

/// With fewer numbers the player is warned before he draws.
static constexpr int fullSet = 6;

void LuckyDraw::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    m_jackpot = &m_app->get<PersonalJackpot>();
    connect(m_jackpot, &PersonalJackpot::updated, this, &LuckyDraw::followNumbers);
    m_loading->run(&LuckyDraw::load, this);
}

QList<LuckyBall> LuckyDraw::balls(const QList<int> &numbers, const QList<int> &others)
{
    QList<LuckyBall> balls;
    for (const auto number : numbers)
        balls += {number, others.contains(number)};
    return balls;
}

int LuckyDraw::hits() const
{
    return int(std::ranges::count(ownBalls(), true, &LuckyBall::hit));
}

/// A prize that is secured stays so, and the pointer stays where it is when no further prize is within reach.
void LuckyDraw::take(const LuckyDrawState &state)
{
    m_state = state;
    m_safe = std::max(m_safe, state.currentSafeWinField());
    if (const int possible = state.possibleWinField(); possible >= 0)
        m_possible = possible;
    Q_EMIT changed();
}

/// Takes numbers that still come before the draw has begun.
void LuckyDraw::followNumbers()
{
    if (m_over || m_drawing || isResumed() || m_own == m_jackpot->numbersCollected())
        return;
    m_own = m_jackpot->numbersCollected();
    Q_EMIT changed();
}

QCoro::Task<bool> LuckyDraw::load()
{
    const auto answer = co_await m_scope.wait(m_jackpot->initDraw());
    if (!answer)
        co_return false;
    m_behind = false;
    m_own = m_jackpot->numbersCollected();
    m_over = answer->status == JackpotStatus::Collectable;
    take(*answer);
    if (m_over)
        Q_EMIT finished();
    co_return true;
}

void LuckyDraw::play()
{
    if (!m_drawing && !m_over)
        start(begin());
}

QCoro::Task<> LuckyDraw::begin()
{
    m_drawing = true;
    Q_EMIT changed();
    if (m_behind && (!co_await load() || m_over)) {
        m_drawing = false;
        Q_EMIT changed();
        co_return;
    }
    if (m_jackpot->status() != JackpotStatus::Closed && m_own.size() < fullSet) {
        const auto answer = co_await m_scope.wait(m_app->get<ScenesManager>().ask(u"personaljackpot/scenes/warning"_s));
        if (!answer.toBool()) {
            m_drawing = false;
            Q_EMIT changed();
            co_return;
        }
    }
    co_await draw();
    m_drawing = false;
    Q_EMIT changed();
}

QCoro::Task<> LuckyDraw::draw()
{
    while (!m_left) {
        auto pause = m_scope.delay(500ms);
        const auto answer = co_await m_scope.wait(m_jackpot->spin());
        if (!answer) {
            m_app->get<Notifications>().showFailure(u"personaljackpot.spin_failed"_s);
            // The number may have been drawn, and only its answer lost.
            if (!co_await load() && !std::exchange(m_behind, true))
                start(catchUp());
            co_return;
        }
        co_await pause;
        if (answer->status == JackpotStatus::Collectable) {
            co_await m_scope.delay(1s);
            m_over = true;
            take(*answer);
            Q_EMIT finished();
            co_return;
        }
        const auto number = answer->drawCurrentNumber.value_or(-1);
        if (PersonalJackpots::canBeDrawn(number)) {
            auto stopped = m_scope.signal(this, &LuckyDraw::wheelStopped);
            Q_EMIT turnWanted(number);
            co_await stopped;
        }
        take(*answer);
        Q_EMIT shown(m_own.contains(number));
    }
}

/// Shows how far the draw has come as soon as the line is back.
QCoro::Task<> LuckyDraw::catchUp()
{
    for (auto pause = 5s; m_behind && !m_left; pause = std::min<std::chrono::seconds>(2 * pause, 1min)) {
        co_await m_scope.delay(pause);
        if (m_behind && !m_drawing)
            co_await unasked([this] { return load(); });
    }
}

void LuckyDraw::collect()
{
    if (m_over)
        m_jackpot->collect(m_state);
}
