#include "stories.h"

namespace Stories {

namespace {

using enum Step::Way;

constexpr Step welcome[] = {{.way = Skips},
                            {"first chapter", "First Chapter Node not found!", "first chapter"},
                            {"chapter-card", "Chapter Card not found!", "chapter button"}};
constexpr Step firstTask[] = {{"first task", "First Chapter Node not found!", "first task"},
                              {"task-card", "Task Card not found!", "play-btn"}};
constexpr Step firstStage[] = {{"task-card", "Task Card not found!", "card-close", Skips},
                               {"next node", "Next Node is null!", "next node"},
                               {"help-btn", "Task Card not found!", "help-btn", Offers}};
constexpr Step overcharge[] = {{"chest", "Chest is null!", "chest", Goes, 402}};
constexpr Step overchargeChest[] = {{"chest-card", "Chest Card is null!", "chest-close"}};
constexpr Step plusWithKeys[] = {{"first plus", "Plus Task node not found!", "first plus"},
                                 {"plus-task-card", "Plus Task Card not found!", "unlock-btn", Unlocks},
                                 {"plus-task-card", "Task Card not found!", "play-btn"}};
constexpr Step plusWithoutKeys[] = {{"first plus", "Plus Task not found!", "first plus"},
                                    {"plus-task-card", "Plus Task Card not found!", "card-close"},
                                    {"key-amount", "Key Amount not found!", "factory", Goes, 502}};
constexpr Step factory[] = {{"collect-card", "Collect Card is null!", "collect-btn"},
                            {"back-btn", "Back button is null!", "back-btn", Goes, 503}};
constexpr Step plusAtLast[] = {{"plus-task-card", "Plus Task Card not found!", "unlock-btn", Unlocks},
                               {"plus-task-card", "Task Card not found!", "play-btn"}};
constexpr Step mapPiece[]
    = {{"treasure-map", "Treasure Map Amount is null!", "", Skips}, {"treasure-map", "Treasure Map Amount is null!"}};
constexpr Step firstChest[] = {{"endpoint", "Endpoint Chest is null!", "endpoint"},
                               {"chest-progress", "Chest progress card is null!", "card-close", EndsElsewhere},
                               {"back-btn", "Back button is null!", "back-btn", Goes, 8}};
constexpr Step moreChapters[] = {{"next chapter", "Second Chapter Node is null!", "", Skips},
                                 {"plus chapter", "Plus Chapter Node is null!", "plus chapter"},
                                 {"plus-node-card", "Plus Node Card not found!", "plus-btn"}};
constexpr Step score[] = {{"progress", "Progress not found!", "", Skips},
                          {"replay", "replay not found!", "", Skips},
                          {"next-btn", "next-btn not found!", "next-btn"}};

constexpr Story stories[] = {
    {1, 1000, false, "", welcome, JourneyScenes::World},
    {2, 250, false, "", firstTask},
    {3, 250, false, "first task", firstStage},
    {401, 250, false, "", overcharge},
    {402, 0, false, "", overchargeChest, JourneyScenes::OverchargeChest},
    {500, 500, true, "card-close", plusWithKeys},
    {501, 250, true, "", plusWithoutKeys},
    {502, 0, true, "", factory, JourneyScenes::KeyFactory},
    {503, 250, true, "first plus", plusAtLast},
    {6, 250, false, "", mapPiece},
    {7, 250, false, "", firstChest},
    {8, 1000, true, "", moreChapters, JourneyScenes::World},
    {9, 250, false, "", score, JourneyScenes::FinishedScore},
};

} // namespace

const Story *story(int number)
{
    const auto found = std::ranges::find(stories, number, &Story::number);
    return found == std::end(stories) ? nullptr : found;
}

bool isPendingAtFirst(int story)
{
    static constexpr int pending[] = {1, 2, 3, 6, 9, 44, 77, 402, 500, 501};
    return std::ranges::find(pending, story) != std::end(pending);
}

Due due(Moment moment, const State &state, const IsPending &isPending)
{
    const auto ifPending = [&](int story) { return isPending(story) ? Due{story} : Due(); };
    const bool taskFinished = state.activeType == Journey::NodeType::Task && state.activeFinished;
    switch (moment) {
    case Moment::WorldEntered:
        return state.chapter == 1 && isPending(1) ? Due{1} : ifPending(8);
    case Moment::ChapterStarted:
        if (taskFinished && isPending(3))
            return {3};
        if (state.chapter == 1 && state.activeType == Journey::NodeType::StartPoint && isPending(2))
            return {2};
        return isPending(401) ? Due{401} : ifPending(503);
    case Moment::NodeChanged:
        return taskFinished ? ifPending(3) : Due();
    case Moment::ChestsClosed:
        return state.activeFinished ? ifPending(7) : Due();
    case Moment::CompassClosed:
        if (state.chapter != 1)
            return {};
        if (state.keys > 0 && isPending(500))
            return {500, {501, 502, 503}};
        return isPending(501) ? Due{501, {500}} : Due();
    case Moment::MapPieceFound:
        return ifPending(6);
    case Moment::OverchargeGrown:
        return state.overcharge >= .01 && isPending(44) ? Due{0, {44}, {401}} : Due();
    case Moment::OverchargeOpened:
        return ifPending(402);
    case Moment::FactoryOpened:
        return ifPending(502);
    case Moment::ScoreShown:
        return state.allComplete ? Due() : ifPending(9);
    }
    return {};
}

} // namespace Stories
