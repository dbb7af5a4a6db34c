#include "slotrace.h"

namespace Backend::RacingPart {

constexpr auto flagItem = "slot-race";
constexpr std::array<qint64, 8> flagsByPlace{30, 20, 15, 10, 6, 3, 2, 1};

struct Ladder {
    QList<int> booked; // levels
    SAVED_AS("slot race ladder", booked)
};

struct Rung {
    qint64 flags;
    Reward reward;
};

static const QList<Rung> &rungs()
{
    static const QList<Rung> all{{20, {"chips", 50'000}},     {50, {"joker", 2}},           {100, {"chips", 150'000}},
                                 {180, {"joker", 5}},         {300, {"chips", 400'000}},    {450, {"joker", 10}},
                                 {700, {"chips", 1'000'000}}, {1'000, {"chips", 3'000'000}}};
    return all;
}

static QString stateOf(const Player &player, int level)
{
    if (player.state<Ladder>().booked.contains(level))
        return QStringLiteral("reward-collected");
    const bool reached = player.state<Inventory>().count(flagItem) >= rungs()[level - 1].flags;
    return reached ? QStringLiteral("reward-collectable") : QStringLiteral("reward-open");
}

SlotRaceCircuit::SlotRaceCircuit(Server &server) : Circuit(server, "slot-race", 6)
{
    for (const auto *path : {"competitions2/bookSingleSlotRaceReward", "competitions2/bookSingleGoldRushReward"})
        server.answer(path, [this](Player &player, const Json &request) { return book(player, request); });
}

Json SlotRaceCircuit::ladder(Player &player) const
{
    QList<Json> levels;
    for (int level = 1; level <= rungs().size(); ++level) {
        const auto &rung = rungs()[level - 1];
        levels += Json::object({{"level", level},
                                {"flags", rung.flags},
                                {"state", stateOf(player, level)},
                                {"reward", rung.reward.toJson()}});
    }
    return Json::array(levels);
}

Json SlotRaceCircuit::book(Player &player, const Json &request) const
{
    const auto level = int(request["level"].toInteger());
    if (level < 1 || level > rungs().size() || stateOf(player, level) != u"reward-collectable")
        throw Refusal{40, "That step can't be collected"};
    player.state<Ladder>().booked += level;
    m_server.grant(player, {rungs()[level - 1].reward});
    return Json::object({{"visible", true}, {"config", Json::object({{"rewards", ladder(player)}})}});
}

void SlotRaceCircuit::reachTwoSteps(Player &player) const
{
    int due = 0;
    for (int level = 1; level <= rungs().size() && due < 2; ++level) {
        if (stateOf(player, level) == u"reward-collected")
            continue;
        ++due;
        const auto missing = rungs()[level - 1].flags - player.state<Inventory>().count(flagItem);
        if (missing > 0)
            m_server.grant(player, {Reward::item(flagItem, missing)});
    }
}

int SlotRaceCircuit::dueSteps(Player &player) const
{
    int due = 0;
    for (int level = 1; level <= rungs().size(); ++level)
        due += stateOf(player, level) == u"reward-collectable";
    return due;
}

qint64 SlotRaceCircuit::rewardAt(const Run &, int place) const
{
    return flagsByPlace[size_t(std::clamp(place, 1, int(flagsByPlace.size())) - 1)];
}

Rewards SlotRaceCircuit::prizeOf(const Run &run) const
{
    return run.reward > 0 ? Rewards{Reward::item(flagItem, run.reward)} : Rewards();
}

} // namespace Backend::RacingPart
