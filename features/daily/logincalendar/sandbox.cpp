#include "sandbox/server.h"

namespace Backend::LoginCalendarPart {

constexpr int length = 28;
constexpr int loginsForDouble = 21;
constexpr qint64 chipsALevel = 4000; // as the profile tells it

struct Calendar {
    int collected = 0;
    qint64 lastDay = -1; // on which a reward was collected; -1 until the calendar was first asked for
    QList<Reward> told; // by day, up to the one that waits: later ones grow with the player's level
    SAVED_AS("login calendar", collected, lastDay, told)
};

int timesOn(const Server &server, int day)
{
    const bool reached = day > loginsForDouble && !server.switches.isOn("login-calendar.out-of-reach");
    return reached ? server.hand.either(2, 3) : 1;
}

Reward rewardOf(const Server &server, const Player &player, int day)
{
    const int week = (day + 6) / 7, times = timesOn(server, day);
    auto reward = [&]() -> Reward {
        switch (day % 7) {
        case 2:
            return {"joker", 2 * week};
        case 4:
            return {"token", 1, QStringLiteral("r%1").arg(week)};
        case 5:
            return Reward{"xp-booster", 10 * week}.with("multiplier", "2");
        default:
            return {"chips", chipsALevel * player.level * week * (day % 7 == 0 ? 3 : 1)};
        }
    }();
    reward.amount *= times;
    return reward;
}

Calendar &calendarOf(const Server &server, Player &player)
{
    auto &calendar = player.state<Calendar>();
    if (calendar.lastDay < 0)
        calendar.lastDay = server.clock.today() - (server.options.lively ? 1 : 0);
    if (calendar.collected >= length && calendar.lastDay < server.clock.today())
        calendar = {.collected = 0, .lastDay = calendar.lastDay, .told = {}};
    if (calendar.lastDay < server.clock.today()) {
        while (calendar.told.size() <= calendar.collected)
            calendar.told += rewardOf(server, player, int(calendar.told.size()) + 1);
    }
    return calendar;
}

Json stateOf(const Server &server, Player &player)
{
    const auto &calendar = calendarOf(server, player);
    const bool waits = calendar.lastDay < server.clock.today();
    const int current = qMax(1, calendar.collected + (waits ? 1 : 0));
    Members days;
    QList<Json> loggedIn;
    for (int day = 1; day <= length; ++day) {
        const auto *status = day <= calendar.collected ? "collected"
            : waits && day == current                  ? "collectable"
                                                       : "locked";
        days.emplaceBack(QByteArray::number(day),
                         Json::object({{"reward", calendar.told.value(day - 1, rewardOf(server, player, day)).toJson()},
                                       {"status", status}}));
        if (day <= current)
            loggedIn += day;
    }
    return inData({{"daysLoggedIn", Json::array(loggedIn)},
                   {"currentDay", current},
                   {"multiplierPossible", !server.switches.isOn("login-calendar.out-of-reach")},
                   {"requiredLoginsForMultiplier", loginsForDouble},
                   {"sequenceLength", length},
                   {"nextLogin", server.clock.nextMidnight()},
                   {"nextSequence", server.clock.nextMidnight() + (length - current) * 86'400},
                   {"rewards", Json::object(days)},
                   {"subscriptionRewards", Json::array({})},
                   {"daysRemaining", length - current},
                   {"firstLogin", calendar.collected == 0},
                   {"canUnlockDay", false},
                   {"currentMultiplier", timesOn(server, current)},
                   {"teaser", server.switches.value("login-calendar.teaser")}});
}

} // namespace Backend::LoginCalendarPart

void Backend::Features::logincalendar(Server &server)
{
    using namespace LoginCalendarPart;
    server.events.addFeature("dailyloginbonusv2", 1, 1);
    server.answer("login-bonus/get", [&](Player &player, const Json &) { return stateOf(server, player); });
    server.answer("login-bonus/collect", [&](Player &player, const Json &) {
        auto &calendar = calendarOf(server, player);
        if (calendar.lastDay >= server.clock.today())
            throw Refusal{40, "Today's reward is collected"};
        calendar.lastDay = server.clock.today();
        server.grant(player, {calendar.told[calendar.collected++]});
        return stateOf(server, player);
    });

    server.switches.toggle("login-calendar.out-of-reach", "The multiplier is out of reach", false);
    server.switches.choice("login-calendar.teaser", "Teaser picture", {"multiplier", "nextReward", "preview"});
    server.button("login-calendar.next-day", "The next reward waits",
                  [&](Player &player) { calendarOf(server, player).lastDay = server.clock.today() - 1; });
    server.choice("login-calendar.day", "The reward of this day waits", {"1", "2", "10", "22", "28"},
                  [&](Player &player, const QString &day) {
                      player.state<Calendar>()
                          = {.collected = day.toInt() - 1, .lastDay = server.clock.today() - 1, .told = {}};
                  });
}
