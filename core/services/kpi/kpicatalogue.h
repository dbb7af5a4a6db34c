#pragma once

#include "services/kpimanager.h"

#include <chrono>

/// What each event is called by those who hear of it, and how often they do.
namespace KpiCatalogue {

enum class Rule {
    EveryTime, // but a step of the funnel only once on a device
    AppStarted,
    LevelMilestones,
    FirstFiveSlots,
    VideoMilestones,
    UserSwitched
};

/// Without a name, that listener doesn't hear of the event.
struct Entry {
    KpiManager::KpiEvent event;
    const char *attribution = nullptr;
    const char *analytics = nullptr;
    const char *category = nullptr;
    const char *step = nullptr;
    const char *key = nullptr; // of the preference that counts how often the step was sent
    Rule rule = Rule::EveryTime;
};
const Entry *find(KpiManager::KpiEvent event);

/// Reported once on a device; the flag is the preference that remembers it.
struct Milestone {
    QString name;
    QString flag;
};
std::optional<Milestone> levelMilestone(int level, std::chrono::seconds sinceRegistration);
std::optional<Milestone> videoMilestone(int videosSeen);

} // namespace KpiCatalogue
