#pragma once

#include "rules.h"

/// What tasks ask for, and the words of the wire.
namespace Backend::JourneyPart {

/// A kind of task, and what its three stages ask for on an easy stone.
struct Task {
    const char *wire;
    std::array<qint64, 3> goals;
    qint64 least = 0; // bet or win that counts
};
constexpr Task tasks[] = {
    {"task-spin-count", {3, 6, 10}},
    {"task-win-single-count", {2, 4, 6}, 2000},
    {"task-bet-sum", {10'000, 20'000, 40'000}},
    {"task-win-sum", {10'000, 25'000, 50'000}},
    {"task-spin-minbet-count", {4, 8, 12}, 1000},
    {"task-win-streak-count", {1, 2, 3}},
    {"task-win-special-count", {1, 1, 2}},
    {"task-win-streak-minbet-count", {1, 2, 3}, 1000},
};
constexpr const char *finds[]
    = {"treasure-map-piece", "reward", "next-change-subtype", "hidden-path", "next-change-multiplier", "hidden-nodes"};
constexpr const char *standings[] = {"Hidden", "Failed", "Pending", "Active", "Inactive", "Locked", "Completed"};
constexpr const char *chapterStandings[]
    = {"Pending", "Locked", "Hidden", "Inactive", "Active", "Finished", "Completed"};
constexpr const char *difficulties[] = {"Easy", "Medium", "Hard"};
constexpr int mapPieces = 6;
constexpr qint64 chestGoal = 50;
constexpr qint64 taskTime = 120;

inline int stageCount(Kind kind)
{
    return kind == Kind::Start ? 0 : kind == Kind::Task || kind == Kind::End ? 3 : 1;
}

inline int starCount(Kind kind)
{
    return kind == Kind::Task ? 3 : kind == Kind::Start || kind == Kind::Plus || kind == Kind::End ? 0 : 1;
}

inline Json whenSet(qint64 time)
{
    return time > 0 ? Json(time) : Json();
}

} // namespace Backend::JourneyPart
