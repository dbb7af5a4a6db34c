#include "compasscontroller.h"

#include "foundation/log.h"
#include "framework/scenes/sceneparameter.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

void CompassController::componentComplete()
{
    if (!m_given.isValid()) {
        Log::error(u"No 'nodeConfig' supplied for CompassEventScene."_s, "journey-worlds");
        Q_EMIT closeWanted();
        return;
    }
    m_stage = recordIn<JourneyStageConfig>(m_given);
    Q_EMIT changed();
    start(reveal(), "journey-worlds");
}

void CompassController::set(int &member, int value)
{
    member = value;
    Q_EMIT changed();
}

void CompassController::pointTo(int target)
{
    if (target == m_target)
        return;
    m_jukebox->playTrack(u"Needle"_s);
    set(m_target, target);
}

QCoro::Task<> CompassController::reveal()
{
    co_await m_scope.delay(0ms); // the dial is there by then
    Q_EMIT pushed(QRandomGenerator::global()->bounded(20, 30) * (chance() ? 1 : -1));
    m_jukebox->playTrack(u"Start"_s);
    co_await m_scope.delay(3s);
    if (found() >= 0)
        co_await search();
    m_jukebox->playTrack(u"End"_s);
    m_revealed = true;
    Q_EMIT revealedChanged();
}

QCoro::Task<> CompassController::search()
{
    auto *random = QRandomGenerator::global();
    m_jukebox->fadeIn(u"Atmo"_s, 1);
    m_jukebox->fadeIn(u"Drum"_s, 5);
    const int hops = random->bounded(10, 15);
    for (int hop = 1; hop <= hops; ++hop) {
        const int other = random->bounded(m_target < 0 ? 6 : 5);
        pointTo(other >= m_target && m_target >= 0 ? other + 1 : other);
        co_await m_scope.delay(std::chrono::milliseconds(pauseAfter(hop, hops)));
    }
    m_jukebox->fadeOut(u"Atmo"_s, 2);
    if (chance()) {
        pointTo(chance() ? (found() + (chance() ? 8 : 6)) % 7 : found());
        co_await m_scope.delay(1500ms);
        m_jukebox->playTrack(u"Needle"_s);
        Q_EMIT pushed(-25);
        co_await m_scope.delay(50ms);
        Q_EMIT pushed(25);
        co_await m_scope.delay(1500ms);
    }
    pointTo(found());
    co_await m_scope.delay(1s);
    m_jukebox->playTrack(u"Needle Stop"_s);
    m_jukebox->fadeOut(u"Drum"_s, .2);
    for (int i = 0; i < 6; ++i) {
        set(m_folded, i + 1);
        if (i != found())
            co_await m_scope.delay(100ms);
    }
    co_await m_scope.delay(500ms);
}
