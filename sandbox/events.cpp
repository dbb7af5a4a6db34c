#include "events.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

struct RunsMet {
    QMap<QString, qint64> starts; // by slug, of the runs that haven't ended for the player
    SAVED_AS("event runs", starts)
};

Json madeFor(Player &player, const std::function<Json(Player &)> &make)
{
    return make ? make(player) : Json::object({});
}

} // namespace

Events::Events(Switches &switches, const Clock &clock, const Shelf &house)
    : m_switches(switches), m_clock(clock), m_schedules(house.get<Schedules>().bySlug)
{
    m_switches.choice("events", "Events", {"usual", "all", "none"}, [this](const QString &which) { turnAll(which); });
}

void Events::add(const Event &event)
{
    m_events += event;
    const QString slug = event.slug;
    if (!m_schedules.contains(slug))
        begin(event, event.age);
    m_switches.toggle(u"event."_s + slug, u"Event "_s + slug, event.on, [this, slug](bool on) {
        if (const auto *event = find(slug); event && on)
            begin(*event, std::max(event->age, 0s));
    });
    m_switches.button(u"event.%1.end"_s.arg(slug), u"End %1 in 10 s"_s.arg(slug), [this, slug] { endIn(slug, 10s); });
}

void Events::begin(const Event &event, std::chrono::seconds age)
{
    m_schedules[event.slug] = {.since = m_clock.in(-age)};
}

void Events::turnAll(const QString &which)
{
    const bool usual = which == u"usual";
    for (const auto &event : std::as_const(m_events)) {
        const bool on = usual ? event.on : which == u"all" && !event.trial;
        m_switches.turn(u"event."_s + event.slug, on ? "on" : "off");
        if (usual)
            begin(event, event.age);
    }
}

const Event *Events::find(const QString &slug) const
{
    const auto found = std::ranges::find_if(m_events, [&](const Event &event) { return event.slug == slug; });
    return found == m_events.end() ? nullptr : &*found;
}

Events::Run Events::run(const Event &event) const
{
    const auto schedule = m_schedules.value(event.slug);
    const auto now = m_clock.now();
    if (now < schedule.since)
        return {schedule.cutStart, schedule.cutEnd};
    const auto start = now - (now - schedule.since) % (event.runs + event.rests).count();
    return {start, start + event.runs.count()};
}

bool Events::isRunning(const Event &event) const
{
    return m_switches.isOn(u"event."_s + event.slug) && m_clock.now() < run(event).end;
}

bool Events::isRunning(const Name &slug) const
{
    const auto *event = find(slug);
    return event && isRunning(*event);
}

Events::Run Events::run(const Name &slug) const
{
    const auto *event = find(slug);
    return event ? run(*event) : Run{};
}

void Events::endIn(const Name &slug, std::chrono::seconds time)
{
    if (const auto *event = find(slug); event && isRunning(*event))
        m_schedules[slug] = {m_clock.in(time + event->rests), run(*event).start, m_clock.in(time)};
}

void Events::follow(Player &player) const
{
    auto &starts = player.state<RunsMet>().starts;
    for (const auto &event : m_events) {
        if (!event.started && !event.ended)
            continue;
        const auto start = isRunning(event) ? run(event).start : 0;
        const auto met = std::exchange(starts[event.slug], start);
        if (met == start)
            continue;
        if (met != 0 && event.ended)
            event.ended(player);
        if (start != 0 && event.started)
            event.started(player);
    }
}

void Events::addFeature(const Name &name, int activateLevel, int unlockLevel)
{
    m_features.append({name, activateLevel, unlockLevel});
    m_switches.toggle(u"feature."_s + name, u"Feature "_s + name, true);
}

Json Events::eventsFor(Player &player) const
{
    QList<Json> running;
    for (const auto &event : m_events) {
        if (!isRunning(event))
            continue;
        const auto [start, end] = run(event);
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
