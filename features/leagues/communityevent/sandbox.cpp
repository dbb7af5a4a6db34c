#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::CommunityEventPart {

constexpr auto eventSlug = "community-event";
constexpr int goalCount = 5;
constexpr auto runs = 3 * 24h;
constexpr qint64 goalAmount = 10'000;
constexpr qint64 goalSeconds = 28 * 3600; // that the crowd needs for it: there is something to do on all three days
constexpr int payStep = 50;
constexpr int stageAmounts[]{100, 300, 600};

struct Prize {
    const char *type;
    qint64 amounts[3];
};
constexpr Prize prizes[goalCount]{{"chips", {10'000, 30'000, 100'000}},
                                  {"chips", {25'000, 75'000, 250'000}},
                                  {"chips", {50'000, 150'000, 500'000}},
                                  {"joker", {5, 10, 25}},
                                  {"chips", {200'000, 600'000, 2'000'000}}};

/// What all players have done together.
struct Fair {
    qint64 run = 0; // when it began
    int goal = 1;
    qint64 since = 0; // of the goal
    qint64 paid = 0; // by players, beside the crowd
    bool finished = false;
    SAVED_AS("community fair", run, goal, since, paid, finished)
};

struct Share {
    qint64 run = 0;
    int goal = 0;
    int paidIn = 0;
    QMap<QString, QString> status; // of the goals that are done, by number
    QMap<QString, int> stages;
    SAVED_AS("community share", run, goal, paidIn, status, stages)
};

int stageOf(int paidIn)
{
    return int(std::ranges::count_if(stageAmounts, [&](int amount) { return paidIn >= amount; }));
}

Reward rewardOf(int goal, int stage)
{
    const auto &prize = prizes[goal - 1];
    return {prize.type, prize.amounts[stage - 1]};
}

class Ground
{
public:
    explicit Ground(Server &server) : m_server(server) { }

    Json stateOf(Player &player)
    {
        const auto &fair = follow(player);
        const auto &share = player.state<Share>();
        return inData({{"eventData", eventDataOf(fair, share)},
                       {"user", Json::object({{"milestone", share.goal}, {"paidIn", share.paidIn}})},
                       {"userRewards", rewardsOf(share)}});
    }
    Json participate(Player &player, qint64 payIn)
    {
        auto &fair = follow(player);
        if (!m_server.events.isRunning(eventSlug) || fair.finished)
            throw Refusal{40, "The fair is over"};
        if (payIn <= 0 || payIn % payStep != 0)
            throw Refusal{41, "Only whole steps can be paid in"};
        if (!m_server.ask(player, "pay dbcurrency", payIn).toBool())
            throw Refusal{42, "There isn't enough"};
        player.state<Share>().paidIn += int(payIn);
        fair.paid += payIn;
        tellProgress();
        return stateOf(player);
    }
    Json collect(Player &player, int goal)
    {
        auto &share = player.state<Share>();
        const auto key = QString::number(goal);
        if (share.status.value(key) != u"collectable")
            throw Refusal{43, "There is nothing to collect"};
        share.status[key] = u"collected"_s;
        m_server.grant(player, {rewardOf(goal, share.stages[key])});
        return inData({{"userRewards", rewardsOf(share)}});
    }

    int progress() const
    {
        const auto &fair = m_server.state<Fair>();
        const auto crowd = (m_server.clock.now() - fair.since) * goalAmount / goalSeconds;
        return fair.finished ? 100 : int(std::clamp<qint64>((crowd + fair.paid) * 100 / goalAmount, 0, 100));
    }
    void setProgress(int percent)
    {
        auto &fair = m_server.state<Fair>();
        fair.paid = 0;
        fair.since = m_server.clock.now() - percent * goalSeconds / 100;
        tellProgress();
    }
    void tellProgress()
    {
        m_server.push("_broadcast_community-event",
                      Json::object({{"event", "progress-update"}, {"progress", progress()}}));
    }
    void finishGoal(qint64 when)
    {
        auto &fair = m_server.state<Fair>();
        fair.finished = fair.goal == goalCount;
        fair.goal = std::min(goalCount, fair.goal + 1);
        fair.since = when;
        fair.paid = 0;
        m_server.push("_broadcast_community-event", Json::object({{"event", "milestone-finished"}}));
    }
    void goOn()
    {
        const auto &fair = m_server.state<Fair>();
        const auto run = m_server.events.run(eventSlug);
        if (fair.run != run.start || !m_server.events.isRunning(eventSlug) || fair.finished)
            return;
        if (progress() >= 100)
            fillUntil(m_server.clock.now());
        else
            tellProgress();
    }
    /// Brings the fair and the player's share to the present.
    Fair &follow(Player &player)
    {
        auto &fair = m_server.state<Fair>();
        auto &share = player.state<Share>();
        const auto run = m_server.events.run(eventSlug).start;
        if (fair.run != run) {
            if (fair.run > 0 && share.run == fair.run) {
                fillUntil(fair.run + std::chrono::seconds(runs).count());
                settle(fair, share);
            }
            // The fair is found half way: two goals are done, the third one fills.
            fair = {.run = run, .goal = 3, .since = m_server.clock.now() - goalSeconds * 3 / 5};
        }
        if (share.run != run) {
            for (const auto &goal : share.status.keys(u"collectable"_s))
                m_server.tell(player, "prize left behind", 1, toJson({rewardOf(goal.toInt(), share.stages[goal])}));
            share = {.run = run, .goal = fair.goal};
            for (int goal = 1; goal < fair.goal; ++goal) // nobody misses what was before his time
                share.status[QString::number(goal)] = u"reached"_s;
        }
        settle(fair, share);
        return fair;
    }

private:
    /// The crowd has gone on while nobody looked.
    void fillUntil(qint64 now)
    {
        const auto &fair = m_server.state<Fair>();
        while (!fair.finished) {
            const auto full = fair.since + std::max<qint64>(0, goalAmount - fair.paid) * goalSeconds / goalAmount;
            if (full > now)
                break;
            finishGoal(full);
        }
    }
    static void settle(const Fair &fair, Share &share)
    {
        const bool lastIsDone = fair.finished && !share.status.contains(QString::number(goalCount));
        if (share.goal == fair.goal && !lastIsDone)
            return;
        const int done = fair.finished ? goalCount : fair.goal - 1;
        for (int goal = share.goal; goal <= done; ++goal) {
            const auto key = QString::number(goal);
            const int stage = stageOf(std::exchange(share.paidIn, 0));
            share.stages[key] = stage;
            share.status[key] = stage > 0 ? u"collectable"_s : u"missed"_s;
        }
        share.goal = fair.goal;
    }

    Json eventDataOf(const Fair &fair, const Share &share) const
    {
        const auto of = [](const char *seed) {
            return Json::object({{"avatarData", avatarDataOf(crowd(Name(seed), 1).first())}});
        };
        Members users{{"diligentLastHour", of("fair hour")}, {"diligentToday", of("fair today")}};
        if (!m_server.switches.isOn("fair.newDay"))
            users.emplaceBack("diligentYesterday", of("fair yesterday"));
        QList<int> goals;
        for (int goal = 1; goal <= goalCount; ++goal)
            goals += goal;
        const auto currency = Json::object({{"type", "dbccurrency"}, {"theme", "default"}});
        const auto end = m_server.events.run(eventSlug).end;
        return Json::object({{"milestones", arrayOf(goals, [&](int goal) { return milestoneOf(goal, currency); })},
                             {"userRewardStage", stageOf(share.paidIn)},
                             {"activeMilestone", fair.goal},
                             {"amountReached", progress() * goalAmount / 100},
                             {"currency", currency},
                             {"minPayIn", payStep},
                             {"paySteps", payStep},
                             {"finishedAll", fair.finished},
                             {"expirationCollect", false},
                             {"end", end},
                             {"endParticipating", end},
                             {"statistics", Json::object({{"users", Json::object(users)}})},
                             {"amountParticipants", 12'408 + (m_server.clock.now() - fair.run) / 60 % 5'000},
                             {"milestoneProgress", progress()}});
    }
    static Json milestoneOf(int goal, const Json &currency)
    {
        return Json::object({{"milestone", goal},
                             {"currency", currency},
                             {"minPayIn", payStep},
                             {"paySteps", payStep},
                             {"unlockAmount", goalAmount},
                             {"rewardStages", arrayOf(QList{1, 2, 3}, [&](int stage) {
                                  return Json::object({{"stage", stage},
                                                       {"paidInAmount", stageAmounts[stage - 1]},
                                                       {"reward", rewardOf(goal, stage).toJson()}});
                              })}});
    }
    static Json rewardsOf(const Share &share)
    {
        return arrayOf(share.status.keys(), [&](const QString &goal) {
            return Json::object({{"milestone", goal.toInt()},
                                 {"rewardStage", share.stages.value(goal)},
                                 {"rewardStatus", share.status.value(goal)}});
        });
    }

    Server &m_server;
};

} // namespace Backend::CommunityEventPart

void Backend::Features::communityevent(Server &server)
{
    using namespace CommunityEventPart;
    auto &ground = server.shared<Ground>();
    server.events.addFeature("community-event", 5, 5);
    server.events.add({.slug = eventSlug, .type = "community-event", .runs = runs});
    server.answer("community-event/event/get", [&](Player &player, const Json &) { return ground.stateOf(player); });
    server.answer("community-event/event/participate", [&](Player &player, const Json &request) {
        return ground.participate(player, request["payIn"].toInteger());
    });
    server.answer("community-event/event/reward/collect", [&](Player &player, const Json &request) {
        return ground.collect(player, int(request["milestone"].toInteger()));
    });
    server.every(4s, [&] { ground.goOn(); });

    server.button("fair.currency", "1,000 of the calendar's currency",
                  [&](Player &player) { server.grant(player, {{"dbcurrency", 1'000}}); });
    server
        .choice("fair.progress", "The progress in percent", {"10", "60", "95"},
                [&](Player &player, const QString &percent) {
                    ground.follow(player);
                    ground.setProgress(percent.toInt());
                })
        .free
        = true;
    server.button("fair.finish", "Reach the goal", [&](Player &player) {
        ground.follow(player);
        ground.finishGoal(server.clock.now());
        ground.follow(player);
    });
    server.button("fair.medal", "A silver reward waits", [&](Player &player) {
        ground.follow(player);
        player.state<Share>().paidIn = stageAmounts[1];
        ground.finishGoal(server.clock.now());
        ground.follow(player);
    });
    server.choice("fair.goal", "Jump to goal", {"1", "2", "5"}, [&](Player &player, const QString &goal) {
        ground.follow(player);
        server.state<Fair>().goal = player.state<Share>().goal = std::clamp(goal.toInt(), 1, goalCount);
        server.state<Fair>().finished = false;
        ground.setProgress(60);
    });
    server.switches.toggle("fair.newDay", "There is no player of yesterday", false);
}
