/*
 * Gives the sandbox switches that force club states which would otherwise need time or other
 * people: membership, bans, applicants, chat news, gifts, challenges, ranks and the pot. Most
 * handlers change the state kept for the player or call the ClubHouse method that does, and the
 * client then hears of it by a push. What has to go on later hangs on an alarm or on a counter
 * that is worked off once a second. The first member often stands in for the other person.
 */
#include "features/social/clubs/sandbox/clubs.h"

namespace Backend::ClubsPart {

namespace {

/// What news of a kind tell beside the name.
Members detailsOf(const QString &slug)
{
    // Promotion names Ruby; the other league news, the daily winner's included, name Silver.
    if (slug.startsWith(u"league-"))
        return {{"new", slug == u"league-promotion" ? "Ruby" : "Silver"}};
    if (slug.startsWith(u"symbols-"))
        return {{"title", "Pirates"}};
    // One set serves all remaining kinds, an unknown slug too, so it may hold fields that a kind
    // has no use for. Only the type depends on the slug.
    return {{"map", "Treasure Coast"},
            {"hits", 4},
            {"game", "moon-owl"},
            {"type", slug.startsWith(u"challenge-") ? "spin-count" : "mega"},
            {"amount", 8'640'000},
            {"levelOld", 6},
            {"levelNew", 7},
            {"rank", 2},
            {"taskId", 1},
            {"position", 1},
            {"goal", 40}};
}

} // namespace

void ClubHouse::addSwitches()
{
    server.switches.toggle("clubs.none", "Finds no club for anybody", false);
    server.choice("clubs.status", "The player",
                  {"confirmed", "requested", "pending", "refused", "dismissed", "banned", "leader"},
                  [this](Player &player, const QString &status) {
                      auto &mine = of(player);
                      const bool isLeader = status == u"leader";
                      // The states below need a club with members, so a player without one, or in
                      // one whose id starts with "own-", is moved to the first house club.
                      if (!mine.isIn() || mine.club.id.startsWith(u"own-"))
                          enter(player, houseClubs().first());
                      // Leaves one leader: the player for "leader", otherwise the first member. A
                      // leader's status is stored as confirmed, since leading is a mark on the
                      // member.
                      for (auto &member : mine.members)
                          member.isLeader = isLeader ? member.id == player.id : member.id == mine.members.first().id;
                      mine.status = isLeader ? u"confirmed"_s : status;
                      mine.bannedUntil = status == u"banned" ? server.clock.in(1h) : 0;
                      // The reference points at the player's stored state, so this empties all of
                      // it. It has to come after the assignments above, and the push below then
                      // goes by the emptied state.
                      if (status == u"pending")
                          mine = {};
                      pushWorld(player,
                                status == u"refused" ? "user-request-refused"
                                    : mine.isIn()    ? "user-request-confirmed"
                                                     : "user-dismissed");
                  });
    server.button("clubs.endBan", "The ban ends in 3 s", [this](Player &player) {
        // The ban and the alarm get the same span, so the state is cleared about when the ban runs
        // out.
        of(player).bannedUntil = server.clock.in(3s);
        pushWorld(player, "user-dismissed");
        server.setAlarm(player, "club ban ends", server.clock.in(3s));
    });
    server.onAlarm("club ban ends", [](Player &player, const Alarm &) {
        // The status may have been switched during the 3 s; a player who is no longer banned keeps
        // the club.
        if (of(player).status == u"banned")
            of(player) = {};
    });
    server.button("clubs.request", "Somebody asks to join", [this](Player &player) {
        server.setAlarm(player, u"club applicant#%1"_s.arg(server.dice.next() % 1000), server.clock.now(),
                        10 + int(of(player).members.size()));
    });
    server.choice("clubs.message", "News in the chat",
                  {"club-create", "club-member-join", "club-member-leave", "club-leader-changed", "challenge-start",
                   "challenge-task-finish", "challenge-finish", "jackpot-cracked", "club-rank-level-up",
                   "club-rank-achieved", "league-daily-winner", "league-promotion", "league-relegation",
                   "pjp-drawing-hits", "symbols-book-finish", "symbols-chapter-finish", "journey-finish",
                   "game-win-special", "something-else"},
                  [this](Player &player, const QString &slug) {
                      // The slug "something-else" has none of the prefixes that detailsOf looks
                      // for and so goes out with the general details.
                      tellNews(player, inside(player).members.first().id, slug, detailsOf(slug));
                  });
    server.button("clubs.post", "Somebody writes", [this](Player &player) {
        // The tags are there on purpose: the chat test looks for them as plain text on the screen.
        tellAll(player, say(player, {.user = inside(player).members.first().id, .text = u"<b>Hello</b> there!"_s}));
    });
    server.choice("clubs.gift", "Shared chips", {"collectable", "blocked", "expired", "collected", "unauthorized"},
                  [this](Player &player, const QString &state) {
                      shareGift(player, inside(player).members.first().id, u"purchase-jokers"_s, state);
                  });
    server.button("clubs.many", "2,000 messages", [this](Player &player) {
        const auto &members = inside(player).members;
        QList<Json> messages;
        // Counts down so that the oldest comes first: message 2,000 is dated 120,000 before now,
        // message 1 only 60. The remainder lets the members write in turn.
        for (int i = 2'000; i > 0; --i)
            messages += toJson(player,
                               say(player,
                                   {.user = members[i % members.size()].id,
                                    .text = u"Message %1, which is as long as people write them."_s.arg(i),
                                    .created = server.clock.now() - i * 60}));
        auto data = world(player).with("messages", Json::array(messages));
        push(player, "user-request-confirmed", {{"data", data}});
    });
    // Both handlers outlive this method, so they share the counter through a pointer that each of
    // them holds. It is one counter for the server, not one for each player.
    const auto chatter = std::make_shared<int>(0);
    server
        .choice("clubs.chatter", "Ten messages a second, for seconds", {"10", "60"},
                [chatter](Player &, const QString &seconds) { *chatter = seconds.toInt(); })
        .free
        = true;
    server.everySecond([this, chatter](Player &player) {
        if (*chatter <= 0 || !of(player).isIn())
            return;
        // One tick uses up one second, so "10" makes ten ticks of ten messages, 100 for a single
        // player.
        --*chatter;
        for (int i = 0; i < 10; ++i)
            tellAll(player,
                    say(player, {.user = of(player).members[i % 5].id, .text = u"And one more, number %1."_s.arg(i)}));
    });
    server.button("clubs.task", "Finish the task", [this](Player &player) { finishTask(player); });
    // Makes the handler for both switches below. The status is kept as a bare pointer, which is
    // fine for literals as they live as long as the program.
    const auto end = [this](const char *status) {
        return [this, status](Player &player, const QString &keys) {
            auto &challenge = inside(player).challenge;
            challenge.keys.clear();
            // The keys are numbered from 1, so "3" gives 1, 2 and 3, and "0" leaves none.
            for (int i = 1; i <= keys.toInt(); ++i)
                challenge.keys += i;
            challenge.vault = u"locked"_s;
            for (auto &task : challenge.tasks) {
                // Rewards not yet fetched are granted first, because the next step overwrites the
                // status that tells of them.
                if (task.status == u"collectable")
                    server.grant(player, task.rewards);
                // Finishing marks all tasks as collected. On expiry only those with a waiting
                // reward change, and unfinished ones stay as they are.
                if (QLatin1StringView(status) != "expired"_L1 || task.status == u"collectable")
                    task.status = u"Collected"_s;
            }
            endChallenge(player, status);
        };
    };
    server.choice("clubs.finish", "Finish the challenge with so many keys", {"4", "3", "2", "1", "0"}, end("finished"));
    server.choice("clubs.expire", "Let it expire with so many keys", {"4", "3", "2", "1", "0"}, end("expired"));
    // Earns what is missing to the next full thousand: 700 at 2,300 points, and a whole 1,000 at
    // exactly 3,000.
    server.button("clubs.levelUp", "The club reaches a level",
                  [this](Player &player) { earn(player, 1'000 - inside(player).club.points % 1'000); });
    server.button("clubs.rankUp", "The club reaches a rank", [this](Player &player) {
        const auto &club = inside(player).club;
        // The goal is 1,000 points at rank 0, 5,000 at rank 1 and 10,000 at rank 2. A club of rank
        // 1 with 1,800 points thus earns 3,200. The floor of 0 keeps a club beyond the goal from
        // losing points.
        earn(player, std::max<qint64>(0, (club.rank() == 0 ? 1 : club.rank() * 5) * 1'000LL - club.points));
    });
    server.choice("clubs.jackpot", "The club's jackpot", {"won by me", "won by another", "blocked", "open"},
                  [this](Player &player, const QString &what) {
                      auto &mine = inside(player);
                      if (mine.pot.game.isEmpty()) {
                          // openPot does nothing below rank 2, so the points are raised first; a
                          // club that has more keeps them.
                          mine.club.points = std::max<qint64>(mine.club.points, 6'000);
                          openPot(player);
                      }
                      // crackPot sends its own push, so this returns before the one below and
                      // leaves the block as it is.
                      if (what.startsWith(u"won")) {
                          crackPot(player, what.endsWith(u"me") ? player.id : mine.members.first().id);
                          return;
                      }
                      // While the block lasts, rounds neither bet nor win. With 0 potOf sends
                      // null, which opens the pot again.
                      mine.pot.blocked = what == u"blocked" ? server.clock.in(1h) : 0;
                      push(player, "jackpot-started", {{"jackpot", potOf(player)}});
                  });
}

} // namespace Backend::ClubsPart
