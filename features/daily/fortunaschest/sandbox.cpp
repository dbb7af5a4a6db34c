/*
 * Plays the backend of the chest for the sandbox. Each player has a saved Hunt, which huntOf
 * fetches and, for a new player, fills with the first chest, so requests begin there. Rounds and
 * deeds reach the tasks through the listeners set up at the end: they tell count what a task
 * gains, and count pushes the chest when one has moved. Claiming and swapping draw new tasks from
 * the table of kinds. Part holds nothing but a reference to the server, so the listeners can each
 * keep a copy of it.
 */
#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::TreasureHuntPart {

constexpr int swapJokers = 2;
constexpr int openJokers = 5;
// Isn't among the prices in stateOf. The client has the same 1 in jokerPriceIncrease, so the two
// have to change together.
constexpr int redJokers = 1;
constexpr char goldChest[] = "fortuna-gold-chest";
// In cents: the offer says 4.99 as its price and 499 as PriceCents.
constexpr int goldTier = 499;

/// A kind of task: what it asks for, and the deed of the player that counts. Those without a deed count rounds.
struct Kind {
    const char *type;
    qint64 amount;
    const char *deed = nullptr;
};

// The order counts, because drawTask picks by place: 0 to 4 are for games, 6 to 14 are deeds.
// Places 5 and 15 are never drawn and come up only by the button for the next kinds. A kind put in
// between shifts those ranges.
constexpr Kind kinds[]{{"make-spins", 20},
                       {"win-chips", 50'000},
                       {"win-streak", 3},
                       {"collect-symbols", 25},
                       {"special-win", 2},
                       {"play-bonus-game", 2},
                       {"magic-bonus-wheel", 1, "wheel collected"},
                       {"watch-videos", 2, "video seen"},
                       {"watch-video", 1, "video seen"},
                       {"level-up", 1, "level"},
                       {"collect-stars", 3, "stars won"},
                       {"collect-treasure-cards", 5, "card found"},
                       {"collect-daily-league-bonus", 1, "league2/leaderboard/reward/collect"},
                       {"change-picture", 1, "user/setAvatar"},
                       {"verify-email", 1, "user/updateEmail"},
                       {"tea-party", 1, "tea"}}; // which no client knows, and which says nothing about itself

/// The games that tasks are for, each with the second symbol on its reels.
const QMap<QString, QString> &symbolOfGame()
{
    static const QMap<QString, QString> symbols{{u"moon-owl"_s, u"Full Moon"_s},
                                                {u"honey-heist"_s, u"Honey Pot"_s},
                                                {u"captain-parrot"_s, u"Palm Tree"_s},
                                                {u"genie-gold"_s, u"Magic Lamp"_s}};
    return symbols;
}

// Expects a type from the table. A kind must therefore stay in it as long as a saved task may have
// it.
const Kind &kindOf(const QString &type)
{
    return *std::ranges::find_if(kinds, [&](const Kind &kind) { return type == QLatin1StringView(kind.type); });
}

struct Task {
    qint64 id = 0;
    QString type;
    QString game;
    qint64 amount = 1;
    qint64 done = 0;
    qint64 minBet = 0;
    bool single = false; // in one win
    int level = 0; // of the player when it was given
    SAVED(id, type, game, amount, done, minBet, single, level)

    bool isDone() const { return done >= amount; }
    /// The golden game may be played in the place of its own.
    bool takesGold() const
    {
        static const QStringList kinds{u"make-spins"_s, u"win-chips"_s, u"win-streak"_s, u"special-win"_s};
        return kinds.contains(type);
    }
    Json toJson() const
    {
        Members options{{"Amount", amount}};
        if (!game.isEmpty())
            options.emplaceBack("GameSlug", game);
        // The key is there for each task of this type, with null when any bet will do.
        if (type == u"make-spins")
            options.emplaceBack("minBet", minBet > 0 ? Json(minBet) : Json(nullptr));
        if (single)
            options.emplaceBack("SingleWin", true);
        if (type == u"special-win")
            options.emplaceBack("Type", "big");
        if (type == u"collect-symbols")
            options.emplaceBack("SymbolName", symbolOfGame()[game]);
        // The client has fixed amounts for the first three. The last one it doesn't know, and
        // without options ChestTask::from gives none for it.
        static const QStringList bare{u"level-up"_s, u"verify-email"_s, u"change-picture"_s, u"tea-party"_s};
        // Progress goes out in percent: 15 of 20 spins are 75.
        return Json::object({{"Id", id},
                             {"Type", type},
                             {"Progress", 100. * double(qMin(done, amount)) / double(amount)},
                             {"State", int(isDone())},
                             {"IsGoldenSlotUsable", takesGold()},
                             {"Options", bare.contains(type) ? Json(nullptr) : Json::object(options)}});
    }
};

struct Hunt {
    QList<Task> tasks;
    qint64 id = 0; // 0: there was no chest yet
    qint64 lastTask = 0;
    qint64 shown = 0; // of the kinds, by the switch
    int upgraded = 0;
    qint64 lockedUntil = 0;
    qint64 swapAt = 0;
    SAVED_AS("treasure hunt", tasks, id, lastTask, shown, upgraded, lockedUntil, swapAt)

    bool isFull() const { return std::ranges::all_of(tasks, &Task::isDone); }
    // The first chest is the tutorial. Claiming it raises the id to 2, and from then on tasks can
    // be swapped.
    bool isTutorialFinished() const { return id > 1; }
};

class Part
{
public:
    explicit Part(Server &server) : m_server(server) { }

    Hunt &huntOf(Player &player) const
    {
        // A reference into the player's state, so what callers change in it stays.
        auto &hunt = player.state<Hunt>();
        if (hunt.id == 0) {
            hunt.id = 1;
            // Small fixed tasks for the start. Values in braces are worked out from left to right,
            // so a new player's tasks get the ids 1, 2 and 3.
            hunt.tasks = {{++hunt.lastTask, u"make-spins"_s, u"honey-heist"_s, 5},
                          {++hunt.lastTask, u"win-chips"_s, u"captain-parrot"_s, 5'000},
                          {++hunt.lastTask, u"win-streak"_s, u"moon-owl"_s, 2}};
        }
        return hunt;
    }

    Json chestOf(Player &player) const
    {
        const auto &hunt = huntOf(player);
        // The switch hides the tasks from the client only; they stay in the hunt and go on
        // counting.
        const auto tasks = m_server.switches.isOn("fortuna.no-tasks") ? QList<Task>() : hunt.tasks;
        const auto done = std::ranges::count_if(tasks, &Task::isDone);
        return Json::object(
            {{"Chest",
              Json::object({{"Id", hunt.id},
                            {"Progress", tasks.isEmpty() ? 0. : 100. * double(done) / double(tasks.size())},
                            {"State", int(hunt.isFull())},
                            {"IsUpgraded", hunt.upgraded},
                            {"LockedUntil", hunt.lockedUntil},
                            {"CanChangeTaskAfter", hunt.swapAt},
                            {"Tasks", arrayOf(tasks, [](const Task &task) { return task.toJson(); })}})}});
    }

    Json stateOf(Player &player) const
    {
        const auto &hunt = huntOf(player);
        const auto price = Json::object({{"Price", goldTier / 100.},
                                         {"CurrencySymbol", "$"},
                                         {"Currency", "USD"},
                                         {"PriceFormat", "{symbol}{price}"},
                                         {"WasPrice", nullptr},
                                         {"PriceCents", goldTier}});
        const auto offer = Json::object({{"Price", price}, {"ShopItem", goldChest}});
        return Json::object(
            {{"treasureHunt",
              Json::object(
                  {{"User", chestOf(player)},
                   {"ChestSequence",
                    Json::object({{"Finished", hunt.isTutorialFinished()}, {"Step", qMin<qint64>(2, hunt.id)}})},
                   {"JokerPrices", Json::object({{"TaskReroll", swapJokers}, {"ChestClaim", openJokers}})},
                   {"RealMoneyUpgrade", m_server.switches.isOn("fortuna.no-gold") ? Json(nullptr) : offer}})}});
    }

    void push(Player &player) const
    {
        // The name is the one that the client listens to in initialize, and the chest lies under
        // the user as in the answer to the question for tasks.
        m_server.push(player, "unknown_user_treasureHunt", Json::object({{"User", chestOf(player)}}));
    }

    Task newTask(Player &player, const Kind &kind) const
    {
        // The level is noted so that a level-up can be measured from here.
        Task task{.id = ++player.state<Hunt>().lastTask,
                  .type = Name(kind.type),
                  .amount = kind.amount,
                  .level = player.level};
        // Tasks with a deed have no game, and worthOf takes that as the sign that rounds don't
        // count for them.
        if (kind.deed)
            return task;
        task.game = m_server.dice.pick(symbolOfGame().keys());
        // Half of these want the whole amount in one win, the others add up the wins.
        task.single = task.type == u"win-chips" && m_server.dice.oneIn(2);
        task.minBet = task.type == u"make-spins" && m_server.dice.oneIn(2) ? 1'000 : 0;
        return task;
    }

    /// One of a kind that the chest hasn't got. Half of them are for games; our own have no bonus games.
    Task drawTask(Player &player) const
    {
        const auto &tasks = player.state<Hunt>().tasks;
        // Draws until the kind is new to the chest. There are 14 kinds to draw from and three
        // tasks at most in the way, so a fitting one turns up soon. In a swap the old task is
        // still in the list, so the new one is of another kind.
        for (;;) {
            const auto &kind
                = kinds[m_server.dice.oneIn(2) ? m_server.dice.between(0, 4) : m_server.dice.between(6, 14)];
            if (std::ranges::find(tasks, Name(kind.type), &Task::type) == tasks.end())
                return newTask(player, kind);
        }
    }

    Json claim(Player &player, bool joker) const
    {
        auto &hunt = huntOf(player);
        if (!hunt.isFull())
            throw Refusal{40, "The chest isn't full"};
        // Jokers are spent only while the lock holds. Once it has run out the chest opens for
        // nothing, even if the request offers a joker.
        if (hunt.lockedUntil > m_server.clock.now()) {
            if (!joker)
                throw Refusal{41, "The chest is locked"};
            m_server.spendJokers(player, openJokers);
        }
        // A red chest holds two or three times as much, a golden one four or five times. At level
        // 10 a red one with 3 gives 3 * (50,000 + 20,000) = 210,000 chips, 6 jokers and a booster
        // of 45.
        const qint64 times = hunt.upgraded == 2 ? m_server.hand.either(5, 4)
            : hunt.upgraded == 1                ? m_server.hand.either(2, 3)
                                                : 1;
        const Rewards rewards{{"chips", times * (50'000 + 2'000 * qint64(player.level))},
                              {"joker", times * 2},
                              Reward{"xp-booster", 15 * times}.with("multiplier", "2")};
        // What isn't named goes back to its default, so the tasks and the colour are gone; the
        // rewards had to be worked out before. lastTask is carried over, so that ids go on rising
        // and a new task can be told from an old one. A wait for the free swap also outlasts the
        // chest.
        hunt = {.id = hunt.id + 1,
                .lastTask = hunt.lastTask,
                .shown = hunt.shown,
                .lockedUntil = m_server.clock.in(4h),
                .swapAt = hunt.swapAt};
        // drawTask looks at this same hunt, so each task must be added before the next is drawn,
        // or two could be of one kind.
        while (hunt.tasks.size() < 3)
            hunt.tasks += drawTask(player);
        m_server.grant(player, rewards);
        return Json::object({{"treasureHunt", Json::object({{"Rewards", toJson(rewards)}})}});
    }

    Json reroll(Player &player, const Json &request) const
    {
        auto &hunt = huntOf(player);
        const auto task = std::ranges::find(hunt.tasks, request["taskId"].toInteger(), &Task::id);
        // The test for the end has to come first, as the others look into the task.
        if (task == hunt.tasks.end() || task->isDone() || !hunt.isTutorialFinished())
            throw Refusal{42, "This task can't be swapped"};
        // A free swap that is due is taken even when a joker is offered, and starts the wait of 8
        // hours. A swap for jokers leaves that wait as it is.
        if (hunt.swapAt <= m_server.clock.now())
            hunt.swapAt = m_server.clock.in(8h);
        else if (request["joker"].toBool())
            m_server.spendJokers(player, swapJokers);
        else
            throw Refusal{43, "There is no free swap yet"};
        *task = drawTask(player);
        return stateOf(player);
    }

    void upgrade(Player &player, int rank) const
    {
        // Rank 1 is red and 2 is gold; gold simply takes the place of red.
        huntOf(player).upgraded = rank;
        push(player);
    }

    /// What counts for one task.
    static qint64 worthOf(Server &server, Player &player, const Task &task, const Round &round)
    {
        // The server is asked only for types that allow the golden game.
        const bool golden = task.takesGold() && server.ask(player, "is golden", round.game).toBool();
        // A task without a game gets nothing from rounds. Otherwise the round must be in the
        // task's own game, or in the golden one where that is allowed.
        if (task.game.isEmpty() || (round.game != task.game && !golden))
            return 0;
        // With 50,000 wanted in one win, 49,999 count nothing and 50,000 finish the task. Without
        // that rule each win adds up.
        if (task.type == u"win-chips")
            return task.single && round.win < task.amount ? 0 : round.win;
        // A lost round takes away all that was done: after two wins it gives -2, and the streak is
        // back at 0.
        if (task.type == u"win-streak")
            return round.win > 0 ? 1 : -task.done;
        // Counts 1 when the win is at least ten times the bet, so a bet of 500 needs 5,000.
        if (task.type == u"special-win")
            return round.win >= 10 * round.bet;
        if (task.type == u"collect-symbols")
            return 0; // each of them is a deed
        if (task.type == u"play-bonus-game")
            return server.dice.oneIn(8);
        // Only make-spins gets this far. A minBet of 0 lets a round with any bet count.
        return round.bet >= task.minBet;
    }

    void count(Player &player, const std::function<qint64(const Task &)> &worth) const
    {
        bool changed = false;
        for (auto &task : huntOf(player).tasks) {
            // Finished tasks are left out, so a lost round can't undo a streak that is complete.
            if (const auto more = task.isDone() ? 0 : worth(task); more != 0) {
                // Kept between 0 and the amount: 45,000 chips and a win of 20,000 end at 50,000.
                task.done = qBound<qint64>(0, task.done + more, task.amount);
                changed = true;
            }
        }
        // One push for all tasks, after the loop, and none when the round changed nothing.
        if (changed)
            push(player);
    }

private:
    Server &m_server;
};

void addSwitches(Server &server, const Part &part)
{
    // Each button fetches the hunt, alters it and pushes the chest, so the changes below needn't
    // care for that. Part is captured by value, since the caller's own is gone when the buttons
    // are pressed.
    const auto change
        = [&server, part](const char *name, const char *title, const std::function<void(Player &, Hunt &)> &alter) {
              server.button(name, title, [part, alter](Player &player) {
                  alter(player, part.huntOf(player));
                  part.push(player);
              });
          };
    change("fortuna.finish-one", "Finish a task", [](Player &, Hunt &hunt) {
        const auto task = std::ranges::find_if_not(hunt.tasks, &Task::isDone);
        if (task != hunt.tasks.end())
            task->done = task->amount;
    });
    change("fortuna.finish-all", "Finish all tasks", [](Player &, Hunt &hunt) {
        for (auto &task : hunt.tasks)
            task.done = task.amount;
    });
    change("fortuna.lock-soon", "The lock ends in 10 s",
           [&server](Player &, Hunt &hunt) { hunt.lockedUntil = server.clock.in(10s); });
    change("fortuna.lock-long", "The lock holds for 26 hours",
           [&server](Player &, Hunt &hunt) { hunt.lockedUntil = server.clock.in(26h + 5min); });
    change("fortuna.next-kinds", "Show the next three kinds of task", [part](Player &player, Hunt &hunt) {
        hunt.tasks.clear();
        // Goes round the whole table: with shown at 15 the tasks are of the kinds 15, 0 and 1. The
        // count is saved and outlasts a claim, so the next press goes on from there.
        for (int i = 0; i < 3; ++i)
            hunt.tasks += part.newTask(player, kinds[hunt.shown++ % qint64(std::size(kinds))]);
    });
    change("fortuna.second", "The tutorial is done, and a free swap is there", [](Player &, Hunt &hunt) {
        // An id of 2 is enough for the tutorial to count as finished; a higher one stays. A swapAt
        // of 0 lies in the past, so the swap is free.
        hunt.id = qMax<qint64>(2, hunt.id);
        hunt.swapAt = 0;
    });
    change("fortuna.tutorial", "The first chest anew", [part](Player &player, Hunt &hunt) {
        // An empty hunt has the id 0, which makes huntOf build the first chest again, with its
        // task ids from 1.
        hunt = {};
        part.huntOf(player);
    });
    server.switches.toggle("fortuna.no-tasks", "The chest has no tasks", false);
    server.switches.toggle("fortuna.no-gold", "The golden chest isn't sold", false);
}

} // namespace Backend::TreasureHuntPart

void Backend::Features::fortunaschest(Server &server)
{
    using namespace TreasureHuntPart;
    const Part part(server);
    server.events.addFeature("treasure-hunt", 4, 4);
    server.answer("treasurehunt/tasks", [part](Player &player, const Json &) { return part.stateOf(player); });
    server.answer("treasurehunt/rerollTask",
                  [part](Player &player, const Json &request) { return part.reroll(player, request); });
    server.answer("treasurehunt/claimChest", [part](Player &player, const Json &request) {
        return part.claim(player, request["joker"].toBool());
    });
    server.answer("treasurehunt/rewardIncrease", [part, &server](Player &player, const Json &) {
        // Refused before any jokers are spent. A golden chest can't be made red this way either.
        if (part.huntOf(player).upgraded > 0)
            throw Refusal{44, "The chest is a better one already"};
        server.spendJokers(player, redJokers);
        part.upgrade(player, 1);
        return Json::object({{"User", part.chestOf(player)}});
    });
    server.till.addItem({.slug = goldChest, .tier = goldTier, .kind = "fortuna chest", .title = "fortuna.gold_chest"});
    // Gold is given when the purchase is booked, and the push in upgrade tells the client.
    server.till.onBook("fortuna chest", [part](Player &player, Order &) { part.upgrade(player, 2); });

    server.onRound([part, &server](Player &player, const Round &round) {
        if (player.level >= 4)
            part.count(player, [&](const Task &task) { return Part::worthOf(server, player, task, round); });
    });
    server.onDeed("round counted", [part](Player &player, const Deed &) {
        if (player.level >= 4)
            part.count(player,
                       [&](const Task &task) { return task.type == u"level-up" ? player.level - task.level : 0; });
    });
    server.onDeed("second symbol", [part](Player &player, const Deed &deed) {
        part.count(player, [&](const Task &task) {
            // The deed's details name the game, so symbols from another game don't count, not even
            // from the golden one.
            return task.type == u"collect-symbols" && task.game == deed.details.toText() ? deed.amount : 0;
        });
    });
    QStringList counted;
    for (const auto &kind : kinds) {
        // Both video kinds share one deed. A listener for each kind would count every video twice,
        // as each listener goes through all tasks with its deed.
        if (!kind.deed || counted.contains(Name(kind.deed)))
            continue;
        counted += Name(kind.deed);
        server.onDeed(kind.deed, [part, name = Name(kind.deed)](Player &player, const Deed &deed) {
            part.count(player, [&](const Task &task) {
                // Kinds without a deed are compared as an empty name, which matches none of the
                // listeners.
                return name == QLatin1StringView(kindOf(task.type).deed ? kindOf(task.type).deed : "") ? deed.amount
                                                                                                       : 0;
            });
        });
    }
    addSwitches(server, part);
}
