#include "events.h"

#include <QDateTime>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

/// Events began on a Monday morning long ago, so that a restart finds them where they were.
constexpr qint64 firstMonday = 1'704'700'800;

Json madeFor(const Player &player, const std::function<Json(const Player &)> &make)
{
    return make ? make(player) : Json::object({});
}

} // namespace

qint64 Clock::now() const
{
    return QDateTime::currentSecsSinceEpoch() + m_ahead;
}

void Events::add(const Event &event)
{
    const auto index = m_events.size();
    m_events.append({event, firstMonday});
    m_switches.toggle(u"event."_s + event.slug, event.slug, true, [this, index](bool on) {
        if (on)
            m_events[index].since = m_clock.now();
    });
}

Events::Run Events::run(const Entry &entry) const
{
    const auto runs = entry.event.runs.count();
    const auto period = runs + entry.event.rests.count();
    const auto start = m_clock.now() - (m_clock.now() - entry.since) % period;
    return {start, start + runs};
}

bool Events::isRunning(const Entry &entry) const
{
    return m_switches.isOn(u"event."_s + entry.event.slug) && m_clock.now() < run(entry).end;
}

bool Events::isRunning(const QString &slug) const
{
    return std::ranges::any_of(m_events, [&](const Entry &one) { return one.event.slug == slug && isRunning(one); });
}

Events::Run Events::run(const QString &slug) const
{
    const auto found = std::ranges::find_if(m_events, [&](const Entry &one) { return one.event.slug == slug; });
    return found == m_events.end() ? Run{} : run(*found);
}

void Events::addFeature(const QString &name, int activateLevel, int unlockLevel)
{
    m_features.append({name, activateLevel, unlockLevel});
    m_switches.toggle(u"feature."_s + name, name, true);
}

Json Events::eventsFor(const Player &player) const
{
    QList<Json> running;
    for (const auto &entry : m_events) {
        if (!isRunning(entry))
            continue;
        const auto &event = entry.event;
        const auto [start, end] = run(entry);
        running += Json::object({{"slug", event.slug},
                                 {"event_type", event.type},
                                 {"sub_type", event.subType},
                                 {"start", start},
                                 {"end", end},
                                 {"outputData", madeFor(player, event.outputData)},
                                 {"settings", madeFor(player, event.settings)},
                                 {"mobileTeasers", madeFor(player, event.teasers)}});
    }
    return Json::array(running);
}

Json Events::features() const
{
    QList<Json::Member> all;
    for (const auto &[name, activateLevel, unlockLevel] : m_features)
        all.emplaceBack(name.toUtf8(),
                        Json::object({{"enabled", m_switches.isOn(u"feature."_s + name)},
                                      {"unlockLevel", activateLevel},
                                      {"flagLevel", unlockLevel}}));
    return Json::object(all);
}

} // namespace Backend
