#include "features/social/clubs/sandbox/clubs.h"

namespace Backend::ClubsPart {

constexpr int keysNeeded = 4;
constexpr int jokersAKey = 5;

/// In every second task the player may play his golden game in the place of the one that is named.
static bool isGoldenGameUsable(const TaskRecord &task)
{
    return task.id % 2 == 1;
}

Json ClubHouse::toJson(const TaskRecord &task)
{
    Json conditions = nullptr;
    if (task.minBet > 0)
        conditions = Json::object({{task.type == u"win-streak-count" ? "winStreak" : "minBet", task.minBet}});
    if (task.type == u"win-special-count")
        conditions = Json::object({{"winType", "Big"}});
    return Json::object({{"taskId", task.id},
                         {"position", task.id},
                         {"status", task.status},
                         {"type", task.type},
                         {"progress", std::min<qint64>(100, task.done * 100 / std::max<qint64>(1, task.goal))},
                         {"isGoldenSlotUsable", isGoldenGameUsable(task)},
                         {"game", task.game},
                         {"conditions", conditions},
                         {"goal", task.goal},
                         {"rewards", Backend::toJson(task.rewards)}});
}

Json ClubHouse::vaultOf(const ChallengeRecord &challenge)
{
    const auto missing = keysNeeded - challenge.keys.size();
    // A key that only has to be collected isn't sold.
    const bool isKeyWaiting = std::ranges::any_of(challenge.tasks, [](const TaskRecord &task) {
        return task.status == u"collectable" && task.rewards.size() > 1;
    });
    return Json::object(
        {{"status", isKeyWaiting && challenge.vault == u"locked" ? u"blocked"_s : challenge.vault},
         {"symbolTotal", keysNeeded},
         {"unlockJokerPrice", missing * jokersAKey},
         {"symbolCollected",
          arrayOf(challenge.keys, [](int key) { return Json::object({{"position", key}, {"symbol", "key"}}); })},
         {"rewards", Backend::toJson(Rewards{{"chips", challenge.prize}})}});
}

Json ClubHouse::toJson(const ChallengeRecord &challenge) const
{
    QList<std::pair<qint64, QString>> best;
    for (const auto &[id, deeds] : challenge.deeds.asKeyValueRange())
        best.emplaceBack(-deeds, id);
    std::ranges::sort(best);
    const auto done = std::ranges::count_if(challenge.tasks, [](const TaskRecord &task) {
        return task.status == u"collectable" || task.status == u"Collected";
    });
    return Json::object(
        {{"status", challenge.status},
         {"startAt", challenge.start},
         {"expireAt", challenge.expire},
         {"closeAt", challenge.close},
         {"taskTotal", challenge.tasks.size()},
         {"taskFinished", done},
         {"activeBonus", challenge.deeds.size() > 3 ? 5.0 : 0.0},
         {"tasks", arrayOf(challenge.tasks, [](const TaskRecord &task) { return toJson(task); })},
         {"vault", vaultOf(challenge)},
         {"bestContributors", arrayOf(best.mid(0, 4), [](const auto &entry) { return Json(entry.second); })},
         {"rankLevelPoints", "250"}});
}

/// Whether the player still has something to collect.
static bool holdsPrize(const ChallengeRecord &challenge)
{
    return challenge.vault == u"unlocked"
        || std::ranges::find(challenge.tasks, u"collectable"_s, &TaskRecord::status) != challenge.tasks.end();
}

void ClubHouse::beginChallenge(Player &player) const
{
    struct Sketch {
        const char *type;
        const char *game;
        qint64 goal;
        qint64 least;
        bool key;
    };
    static constexpr Sketch sketches[]{{"spin-count", "moon-owl", 40, 0, false},
                                       {"win-sum", "honey-heist", 60'000, 0, true},
                                       {"spin-min-bet-count", "wild-tiger", 30, 500, false},
                                       {"bet-sum", "moon-owl", 80'000, 0, true},
                                       {"win-streak-count", "robo-riches", 12, 2'000, false},
                                       {"spin-count", "honey-heist", 60, 0, true},
                                       {"win-special-count", "wild-tiger", 2, 0, false},
                                       {"win-sum", "moon-owl", 150'000, 0, true}};
    auto &challenge = of(player).challenge;
    const auto now = server.clock.now();
    challenge = {.status = u"Running"_s,
                 .start = now,
                 .expire = now + 2 * Clock::secondsADay,
                 .close = now + 3 * Clock::secondsADay,
                 .prize = 750'000};
    for (const auto &[type, game, goal, least, key] : sketches) {
        const int id = int(challenge.tasks.size()) + 1;
        Rewards rewards{{"chips", 10'000 + 5'000 * id}};
        if (key)
            rewards += {"clubsvaultsymbol", 1};
        challenge.tasks += {.id = id,
                            .type = QString::fromLatin1(type),
                            .game = QString::fromLatin1(game),
                            .goal = goal,
                            .status = id == 1 ? u"Running"_s : u"locked"_s,
                            .minBet = least,
                            .rewards = rewards};
    }
    server.setAlarm(player, "club challenge ends", challenge.expire);
}

void ClubHouse::count(Player &player, const QString &user, const QString &game, qint64 bet, qint64 win) const
{
    auto &challenge = of(player).challenge;
    const auto task = std::ranges::find(challenge.tasks, u"Running"_s, &TaskRecord::status);
    if (task == challenge.tasks.end())
        return;
    const bool isGolden
        = isGoldenGameUsable(*task) && user == player.id && server.ask(player, "is golden", game).toBool();
    if (task->game != game && !isGolden)
        return;
    const bool isWin = task->type.startsWith(u"win-");
    qint64 amount = task->type.endsWith(u"-sum") ? (isWin ? win : bet) : 1;
    if (task->type == u"spin-min-bet-count" && bet < task->minBet)
        amount = 0;
    if (task->type == u"win-streak-count" && win < task->minBet)
        amount = 0;
    if (task->type == u"win-special-count" && win < 15 * bet)
        amount = 0;
    if (user == player.id)
        amount = qint64(double(amount) * server.ask(player, "booster", "clubs-challenge-booster").toReal(1));
    if (amount == 0)
        return;
    challenge.deeds[user] += amount;
    task->done += amount;
    if (task->done >= task->goal) {
        finishTask(player);
        return;
    }
    const auto told = toJson(challenge);
    push(player, "challenge-task-progress",
         {{"challenge", Json::object({{"bestContributors", told["bestContributors"]}})},
          {"task", Json::object({{"taskId", task->id}, {"progress", toJson(*task)["progress"]}})}});
}

void ClubHouse::finishTask(Player &player) const
{
    auto &challenge = of(player).challenge;
    const auto task = std::ranges::find(challenge.tasks, u"Running"_s, &TaskRecord::status);
    if (task == challenge.tasks.end())
        return;
    task->done = task->goal;
    task->status = u"collectable"_s;
    const bool isLast = std::next(task) == challenge.tasks.end();
    if (isLast)
        challenge.status = u"finished"_s;
    else
        std::next(task)->status = u"Running"_s;
    const auto told = toJson(*task);
    push(player, isLast ? "challenge-finished" : "challenge-task-finished", {{"challenge", toJson(challenge)}});
    tellNews(player, {}, u"challenge-task-finish"_s,
             {{"taskId", told["taskId"]},
              {"position", told["position"]},
              {"type", told["type"]},
              {"game", told["game"]},
              {"conditions", told["conditions"]},
              {"goal", told["goal"]}});
    if (isLast) {
        tellNews(player, {}, u"challenge-finish"_s);
        server.setAlarm(player, "club challenge begins", challenge.close);
    }
    earn(player, 250);
}

void ClubHouse::settleVault(ChallengeRecord &challenge)
{
    if (challenge.keys.size() >= keysNeeded && challenge.status != u"Running" && challenge.vault == u"locked")
        challenge.vault = u"unlocked"_s;
}

void ClubHouse::endChallenge(Player &player, const char *status) const
{
    auto &challenge = of(player).challenge;
    challenge.status = QString::fromLatin1(status);
    for (auto &task : challenge.tasks) {
        if (task.status == u"Running" || task.status == u"locked")
            task.status = u"expired"_s;
    }
    settleVault(challenge);
    push(player, "challenge-finished", {{"challenge", toJson(challenge)}});
    server.setAlarm(player, "club challenge begins", challenge.close);
}

void ClubHouse::addChallenge()
{
    server.book("clubsvaultsymbol", [this](Player &player, const Reward &) {
        auto &challenge = of(player).challenge;
        challenge.keys += int(challenge.keys.size()) + 1;
        settleVault(challenge);
        push(player, "challenge-vault-updated", {{"challenge", Json::object({{"vault", vaultOf(challenge)}})}});
    });
    server.answer("clubs/user/task/rewards/collect", [this](Player &player, const Json &request) {
        auto &tasks = inside(player).challenge.tasks;
        const auto task = std::ranges::find(tasks, request["taskId"].toInteger(), &TaskRecord::id);
        if (task == tasks.end() || task->status != u"collectable")
            throw Refusal{60, "This reward is gone"};
        task->status = u"Collected"_s;
        server.grant(player, task->rewards);
        return Json::object({{"data", toJson(*task)}});
    });
    server.answer("clubs/user/vault/collect", [this](Player &player, const Json &) {
        auto &challenge = inside(player).challenge;
        if (challenge.vault != u"unlocked")
            throw Refusal{61, "The vault is locked"};
        challenge.vault = u"collected"_s;
        server.grant(player, {{"chips", challenge.prize}});
        return Json::object({{"data", vaultOf(challenge)}});
    });
    server.answer("clubs/user/vault/unlock", [this](Player &player, const Json &request) {
        auto &challenge = inside(player).challenge;
        const auto price = (keysNeeded - challenge.keys.size()) * jokersAKey;
        if (request["unlockJokerPrice"].toInteger() != price || challenge.vault != u"locked" || price == 0)
            throw Refusal{62, "The price has changed"};
        server.spendJokers(player, price);
        while (challenge.keys.size() < keysNeeded)
            challenge.keys += int(challenge.keys.size()) + 1;
        challenge.vault = u"unlocked"_s;
        return Json::object({{"data", vaultOf(challenge)}});
    });
    server.onAlarm("club challenge ends", [this](Player &player, const Alarm &) {
        if (of(player).isIn() && of(player).challenge.status == u"Running")
            endChallenge(player, "expired");
    });
    server.onAlarm("club challenge begins", [this](Player &player, const Alarm &) {
        if (!of(player).isIn())
            return;
        if (auto &last = of(player).challenge; holdsPrize(last)) { // collecting goes on for another day
            last.close = server.clock.in(24h);
            push(player, "challenge-finished", {{"challenge", toJson(last)}});
            server.setAlarm(player, "club challenge begins", last.close);
            return;
        }
        beginChallenge(player);
        push(player, "challenge-created", {{"challenge", toJson(of(player).challenge)}});
        tellNews(player, {}, u"challenge-start"_s);
    });
    server.onRound([this](Player &player, const Round &round) {
        auto &mine = of(player);
        mine.self.maxBet = std::max(mine.self.maxBet, round.bet);
        mine.self.game = round.game;
        if (!mine.isIn())
            return;
        const auto me = std::ranges::find(mine.members, player.id, &MemberRecord::id);
        me->lastActive = server.clock.now();
        const bool isNews = round.bet > me->maxBet || round.game != me->game;
        me->maxBet = std::max(me->maxBet, round.bet);
        me->game = round.game;
        if (isNews)
            push(player, "user-updated", {{"user", toJson(*me)}});
        count(player, player.id, round.game, round.bet, round.win);
        const auto booster = server.ask(player, "booster", "clubs-level-booster").toReal(1);
        earn(player, qint64(double(std::clamp<qint64>(round.bet / 500, 1, 50)) * booster));
    });
}

} // namespace Backend::ClubsPart
