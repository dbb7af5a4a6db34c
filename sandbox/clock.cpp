#include "clock.h"

#include "server.h"

#include <QDateTime>

namespace Backend {

struct ClockJumps {
    qint64 ahead = 0;
    SAVED_AS("clock", ahead)
};

struct Alarms {
    QMap<QString, Alarm> byName;
    SAVED_AS("alarms", byName)
};

Clock::Clock(const Shelf &house, std::function<void()> jumped)
    : m_ahead(house.get<ClockJumps>().ahead), m_jumped(std::move(jumped))
{
}

qint64 Clock::nowMs() const
{
    return QDateTime::currentMSecsSinceEpoch() + m_ahead * 1000;
}

void Clock::moveOn(std::chrono::seconds by)
{
    m_ahead += by.count();
    m_jumped();
}

void Server::setAlarm(Player &player, const Name &name, qint64 due, const Json &data)
{
    player.state<Alarms>().byName.insert(name, {due, data});
}

void Server::cancelAlarm(Player &player, const Name &name)
{
    player.state<Alarms>().byName.remove(name);
}

void Server::onAlarm(const Name &name, std::function<void(Player &, const Alarm &)> ring)
{
    m_onAlarm.insert(name, std::move(ring));
}

void Server::everySecond(std::function<void(Player &)> tick)
{
    m_everySecond += std::move(tick);
}

/// The earliest first, also of those that are set meanwhile: a chain of alarms catches up with a jump.
void Server::catchUp(Player &player)
{
    constexpr int mostAtOnce = 5000;
    events.follow(player);
    auto &alarms = player.state<Alarms>().byName;
    for (int rung = 0; rung < mostAtOnce && !alarms.isEmpty(); ++rung) {
        const auto first = std::min_element(alarms.begin(), alarms.end(),
                                            [](const Alarm &a, const Alarm &b) { return a.due < b.due; });
        if (first->due > clock.now())
            return;
        const QString name = first.key();
        const auto alarm = alarms.take(name);
        if (const auto ring = m_onAlarm.value(name.section(u'#', 0, 0)))
            unasked([&] { ring(player, alarm); });
    }
}

void Server::tick()
{
    if (std::exchange(m_ticking, true))
        return;
    for (auto &player : players.all()) {
        catchUp(player);
        if (&player != players.latest() && !isConnected(player))
            continue;
        for (const auto &tick : m_everySecond)
            unasked([&] { tick(player); });
    }
    m_ticking = false;
    players.save(true);
}

} // namespace Backend
