#pragma once

#include "features/journeys/worlds/journeydata.h"
#include "features/journeys/worlds/journeyscenes.h"

#include <functional>
#include <span>

/// What the totem tells about the journey. Each story has a number, under which the device keeps whether it is still
/// to be told.
namespace Stories {

/// A moment of the journey at which the totem may have something to say.
enum class Moment {
    WorldEntered,
    ChapterStarted,
    NodeChanged,
    ChestsClosed,
    CompassClosed,
    MapPieceFound,
    OverchargeGrown,
    OverchargeOpened,
    FactoryOpened,
    ScoreShown
};

struct State {
    int chapter = 0;
    Journey::NodeType activeType = Journey::NodeType::Undefined;
    bool activeFinished = false;
    int keys = 0;
    bool allComplete = false;
    double overcharge = 0;
};

/// What a moment leads to: a story that begins (0 for none), and which others count as told or as still to be told.
struct Due {
    int story = 0;
    QList<int> told = {};
    QList<int> pending = {};
    bool operator==(const Due &) const = default;
};
using IsPending = std::function<bool(int story)>;
Due due(Moment moment, const State &state, const IsPending &isPending);

/// Whether a story is still to be told on a device that has kept nothing yet.
bool isPendingAtFirst(int story);

/// One view: what is lit, and what a tap there does.
struct Step {
    enum Way {
        Goes, // on
        Skips, // a tap beside it goes on as well
        Offers, // only a tap on what is lit presses it
        Unlocks, // the story waits for the stop to open, and ends if that is cancelled
        EndsElsewhere // Skips, and in other chapters than the first the story ends here
    };
    const char *target
        = ""; // the name of an item, or a place that changes, such as "first task"; empty: nothing is lit
    const char *missing = ""; // what the log says when it isn't there
    const char *press = ""; // what the tap presses; empty: nothing
    Way way = Goes;
    int pending = 0; // a story that is to be told from then on
};

struct Story {
    int number;
    int delay; // in milliseconds
    bool plus; // the totem wears its crystals
    const char *before; // what is pressed before the first view
    std::span<const Step> steps;
    JourneyScenes::Screen screen = JourneyScenes::Chapter; // what it explains; it waits until the player sees that
};
/// Null for a number that only marks what the player has seen.
const Story *story(int number);

} // namespace Stories
