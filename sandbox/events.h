#pragma once

#include "clock.h"
#include "player.h"
#include "switches.h"

namespace Backend {

/// An event that runs again and again, as long as its switch "event.<slug>" is on. The button "event.<slug>.end"
/// ends its run in ten seconds. The switch "events" turns them all: all at once, none, or as a plain start has them.
struct Event {
    Name slug;
    Name type;
    Name subType;
    std::chrono::seconds runs = std::chrono::hours(72);
    std::chrono::seconds rests{0};
    bool on = true; // on a plain start
    bool trial = false; // nothing to play, but something to try the client with: "events=all" leaves it off
    std::chrono::seconds age{0}; // of its run when the sandbox first starts; below 0 it begins later
    std::function<Json(Player &)> outputData;
    std::function<Json(Player &)> settings;
    std::function<Json(Player &)> teasers;
    /// Once for each player and each run that he meets, also when it began or ended while he was away.
    std::function<void(Player &)> started;
    std::function<void(Player &)> ended;
};

/// What runs when, and what opens at which level: the part of the heartbeat that features live by.
class Events
{
public:
    Events(Switches &switches, const Clock &clock, const Shelf &house);

    void add(const Event &event);
    bool isRunning(const Name &slug) const;
    /// The current run of an event, or its last one.
    struct Run {
        qint64 start;
        qint64 end;
    };
    Run run(const Name &slug) const;
    /// Cuts the current run short; the next one follows after the usual rest.
    void endIn(const Name &slug, std::chrono::seconds time);

    void addFeature(const Name &name, int activateLevel, int unlockLevel);

    Json eventsFor(Player &player) const;
    Json features() const;
    /// Tells the events which runs have begun and ended for this player.
    void follow(Player &player) const;

private:
    struct Schedule {
        qint64 since = 0; // when its first run began
        qint64 cutStart = 0; // of the run that was cut short before that
        qint64 cutEnd = 0;
        SAVED(since, cutStart, cutEnd)
    };
    struct Schedules {
        QMap<QString, Schedule> bySlug;
        SAVED_AS("event schedules", bySlug)
    };
    struct Feature {
        QString name;
        int activateLevel;
        int unlockLevel;
    };
    const Event *find(const QString &slug) const;
    void begin(const Event &event, std::chrono::seconds age);
    void turnAll(const QString &which);
    Run run(const Event &event) const;
    bool isRunning(const Event &event) const;

    Switches &m_switches;
    const Clock &m_clock;
    QMap<QString, Schedule> &m_schedules;
    QList<Event> m_events;
    QList<Feature> m_features;
};

} // namespace Backend
