#pragma once

#include "player.h"
#include "switches.h"

#include <chrono>

namespace Backend {

/// The backend's clock, in Unix seconds. It can be moved on to see an event end or a new day begin.
class Clock
{
public:
    qint64 now() const;
    void moveOn(std::chrono::seconds by) { m_ahead += by.count(); }

private:
    qint64 m_ahead = 0;
};

/// An event that runs again and again, as long as its switch is on.
struct Event {
    QString slug;
    QString type;
    QString subType;
    std::chrono::seconds runs = std::chrono::hours(72);
    std::chrono::seconds rests{0};
    std::function<Json(const Player &)> outputData;
    std::function<Json(const Player &)> settings;
    std::function<Json(const Player &)> teasers;
};

/// What runs when, and what opens at which level: the part of the heartbeat that features live by.
class Events
{
public:
    Events(Switches &switches, const Clock &clock) : m_switches(switches), m_clock(clock) { }

    void add(const Event &event);
    bool isRunning(const QString &slug) const;
    /// The current run of an event, or its last one.
    struct Run {
        qint64 start;
        qint64 end;
    };
    Run run(const QString &slug) const;

    void addFeature(const QString &name, int activateLevel, int unlockLevel);

    Json eventsFor(const Player &player) const;
    Json features() const;

private:
    struct Entry {
        Event event;
        qint64 since; // when its first run began
    };
    struct Feature {
        QString name;
        int activateLevel;
        int unlockLevel;
    };
    Run run(const Entry &entry) const;
    bool isRunning(const Entry &entry) const;

    Switches &m_switches;
    const Clock &m_clock;
    QList<Entry> m_events;
    QList<Feature> m_features;
};

} // namespace Backend
