#include "features/social/clubs/sandbox/clubs.h"

namespace Backend::ClubsPart {

constexpr auto noneFound = "clubs.none";

MemberRecord ClubHouse::memberOf(const Person &person) const
{
    Dice dice(person.id);
    static const Names games{"moon-owl", "honey-heist", "wild-tiger", "robo-riches"};
    const auto away = dice.oneIn(2) ? dice.between(5, 250) : dice.between(1'000, 200'000);
    return {.id = person.id,
            .maxBet = dice.between(1, 90) * 1'000,
            .lastActive = server.clock.now() - away,
            .game = dice.pick(games)};
}

void ClubHouse::enter(Player &player, const HouseClub &club) const
{
    auto &mine = of(player);
    mine = {.status = u"confirmed"_s, .club = club.record, .isAnonymous = mine.isAnonymous, .self = mine.self};
    for (const auto &person : club.members)
        mine.members += memberOf(person);
    mine.members.first().isLeader = true;
    mine.members
        += {.id = player.id, .maxBet = mine.self.maxBet, .lastActive = server.clock.now(), .game = mine.self.game};
    writeHistory(player);
    say(player, {.user = player.id, .slug = u"club-member-join"_s});
    beginChallenge(player);
    openPot(player);
}

static Refusal bannedFromClubs(const Player &player)
{
    return refusalIn(
        player.locale, 45,
        {"You are banned from the clubs", "Du bist aus den Clubs ausgeschlossen", "Kluby są dla ciebie zamknięte"});
}

void ClubHouse::take(const Player &player, ClubRecord &club, const Json &wishes)
{
    const auto name = wishes["name"].toText();
    for (const auto &other : houseClubs()) {
        if (other.record.name.compare(name, Qt::CaseInsensitive) == 0 && other.record.id != club.id)
            throw refusalIn(player.locale, 43,
                            {"This name is taken", "Dieser Name ist vergeben", "Ta nazwa jest zajęta"});
    }
    club.name = name;
    club.logo = wishes["logo"].toText();
    club.locale = wishes["locale"].toText();
    club.description = wishes["description"].toText();
    club.isPrivate = wishes["accessRule"].toText() == u"private";
    club.levelMin = int(wishes["levelMin"].toInteger(1));
}

void ClubHouse::found(Player &player, const Json &wishes) const
{
    if (player.level < 10)
        throw refusalIn(player.locale, 42,
                        {"You can found a club from level 10", "Einen Club gründest du ab Level 10",
                         "Klub założysz od poziomu 10"});
    ClubRecord club{.id = u"own-"_s + player.id};
    take(player, club, wishes);
    auto &mine = of(player);
    mine = {.status = u"confirmed"_s, .club = club, .isAnonymous = mine.isAnonymous, .self = mine.self};
    mine.members += {.id = player.id,
                     .isLeader = true,
                     .maxBet = mine.self.maxBet,
                     .lastActive = server.clock.now(),
                     .game = mine.self.game};
    say(player, {.user = player.id, .slug = u"club-create"_s});
    beginChallenge(player);
    for (int i = 1; i <= 3; ++i)
        server.setAlarm(player, u"club applicant#%1"_s.arg(i), server.clock.in(i * 15s), i);
}

void ClubHouse::addMembership()
{
    const auto answer = [this](Player &player) { return Json::object({{"data", world(player)}}); };
    const auto findClub = [](const QString &id) -> const HouseClub & {
        const auto &clubs = houseClubs();
        const auto club = std::ranges::find_if(clubs, [&](const HouseClub &club) { return club.record.id == id; });
        if (club == clubs.end())
            throw Refusal{44, "This club is closed"};
        return *club;
    };
    server.answer("clubs/user/get", [=](Player &player, const Json &) { return answer(player); });
    server.answer("clubs/club/options/get", [](Player &player, const Json &) {
        QStringList logos{u"lion"_s,    u"owl"_s,   u"dragon"_s, u"anchor"_s, u"clover"_s,   u"fox"_s,
                          u"wolf"_s,    u"bear"_s,  u"tiger"_s,  u"eagle"_s,  u"unicorn"_s,  u"dolphin"_s,
                          u"octopus"_s, u"crown"_s, u"rocket"_s, u"star"_s,   u"mountain"_s, u"moon"_s};
        const auto &club = of(player).club;
        if (club.rank() >= 3)
            logos += {u"bolt"_s, u"fire"_s, u"rose"_s, u"swords"_s};
        if (club.rank() >= 6)
            logos += {u"skull"_s, u"cactus"_s};
        return inData({{"logos", logos}, {"locales", QStringList{u"en_GB"_s, u"de_DE"_s, u"pl_PL"_s}}});
    });
    // Clubs that speak the player's language come first.
    const auto clubsFor = [](const Player &player) {
        auto clubs = houseClubs();
        std::ranges::stable_partition(clubs,
                                      [&](const HouseClub &club) { return club.record.locale == player.locale; });
        return clubs;
    };
    server.answer("clubs/club/search", [=, this](Player &player, const Json &request) {
        QList<Json> found;
        for (const auto &club : clubsFor(player)) {
            if (club.record.name.contains(request["query"].toText(), Qt::CaseInsensitive))
                found += toJson(club.record, int(club.members.size()));
        }
        return Json::object({{"data", Json::array(found)}});
    });
    server.answer("clubs/clubs/public/get", [](Player &player, const Json &request) {
        QList<Json> found;
        const auto add = [&](const ClubRecord &club, qsizetype members) {
            found += Json::object({{"clubId", club.id},
                                   {"name", club.name},
                                   {"logo", club.logo},
                                   {"userTotal", club.places},
                                   {"userCurrent", members}});
        };
        const auto wanted = request["clubIds"].toTexts();
        const auto &mine = of(player);
        const auto own = mine.isIn() ? mine.club.id : QString();
        if (wanted.contains(own))
            add(mine.club, mine.size());
        for (const auto &club : houseClubs()) {
            if (wanted.contains(club.record.id) && club.record.id != own)
                add(club.record, club.members.size());
        }
        return Json::object({{"data", Json::array(found)}});
    });
    server.answer("clubs/club/join", [=, this](Player &player, const Json &request) {
        auto &mine = of(player);
        if (mine.status == u"banned" && mine.bannedUntil > server.clock.now())
            throw bannedFromClubs(player);
        if (mine.isIn())
            throw refusalIn(player.locale, 46,
                            {"You are in a club already", "Du bist schon in einem Club", "Jesteś już w klubie"});
        const auto fits = [&](const HouseClub &club) {
            return club.members.size() < club.record.places && club.record.levelMin <= player.level;
        };
        if (request["autoJoin"].toBool()) {
            const auto clubs = clubsFor(player);
            const auto club = std::ranges::find_if(
                clubs, [&](const HouseClub &club) { return !club.record.isPrivate && fits(club); });
            if (club == clubs.end() || server.switches.isOn(noneFound))
                throw refusalIn(
                    player.locale, 421,
                    {"There is no club for you", "Es gibt keinen Club für dich", "Nie ma klubu dla ciebie"});
            enter(player, *club);
            return answer(player);
        }
        const auto &club = findClub(request["clubId"].toText());
        if (club.members.size() >= club.record.places)
            throw refusalIn(player.locale, 47, {"This club is full", "Dieser Club ist voll", "Ten klub jest pełny"});
        if (!fits(club))
            throw Refusal{48,
                          Title{"This club is for players from level %1", "Dieser Club ist für Spieler ab Level %1",
                                "Ten klub jest dla graczy od poziomu %1"}
                              .in(player.locale)
                              .arg(club.record.levelMin)};
        if (!club.record.isPrivate) {
            enter(player, club);
            return answer(player);
        }
        mine.status = u"requested"_s;
        mine.club = club.record;
        mine.members = {memberOf(club.members.first())};
        mine.members.first().isLeader = true;
        server.setAlarm(player, "club answer", server.clock.in(10s), true);
        return answer(player);
    });
    server.onAlarm("club answer", [=, this](Player &player, const Alarm &) {
        if (of(player).status != u"requested")
            return;
        enter(player, findClub(of(player).club.id));
        pushWorld(player, "user-request-confirmed");
    });
    server.answer("clubs/club/leave", [=](Player &player, const Json &) {
        auto &mine = of(player);
        if (mine.status == u"banned")
            throw bannedFromClubs(player);
        mine = {.isAnonymous = mine.isAnonymous};
        return answer(player);
    });
    server.answer("clubs/club/create", [=, this](Player &player, const Json &request) {
        found(player, request);
        return answer(player);
    });
    server.answer("clubs/club/update", [=](Player &player, const Json &request) {
        take(player, led(player).club, request);
        return answer(player);
    });
    server.onAlarm("club applicant", [this](Player &player, const Alarm &alarm) {
        auto &mine = of(player);
        if (!mine.isIn())
            return;
        const auto person = crowd("applicants", 20)[alarm.data.toInteger() % 20];
        if (std::ranges::find(mine.members, person.id, &MemberRecord::id) != mine.members.end())
            return;
        auto member = memberOf(person);
        member.lastActive = server.clock.now();
        member.asks = mine.club.isPrivate || alarm.data.toInteger() > 9;
        mine.members += member;
        push(player, member.asks ? "user-join-request" : "user-joined", {{"user", toJson(member)}});
        if (!member.asks)
            tellNews(player, member.id, u"club-member-join"_s);
        pushClub(player);
    });
    const auto findMember = [](MyClub &mine, const Json &request) -> MemberRecord & {
        const auto member = std::ranges::find(mine.members, request["userId"].toText(), &MemberRecord::id);
        if (member == mine.members.end() || member->isLeader)
            throw Refusal{49, "This player has gone"};
        return *member;
    };
    server.answer("clubs/club/member/confirm", [=, this](Player &player, const Json &request) {
        auto &member = findMember(led(player), request);
        const bool isNew = std::exchange(member.asks, false);
        const auto id = member.id;
        const auto told = Json::object({{"data", toJson(member)}});
        if (isNew)
            tellNews(player, id, u"club-member-join"_s);
        pushClub(player);
        return told;
    });
    server.answer("clubs/club/member/refuse", [=, this](Player &player, const Json &request) {
        auto &mine = led(player);
        const auto member = findMember(mine, request);
        mine.members.removeIf([&](const MemberRecord &other) { return other.id == member.id; });
        if (!member.asks)
            tellNews(player, member.id, u"club-member-leave"_s);
        pushClub(player);
        return Json::object({{"data", toJson(member).with("status", "Refused")}});
    });
    server.answer("clubs/club/leader/transfer", [=, this](Player &player, const Json &request) {
        auto &mine = led(player);
        auto &next = findMember(mine, request);
        for (auto &member : mine.members)
            member.isLeader = false;
        next.isLeader = true;
        const auto id = next.id;
        say(player, {.user = id, .slug = u"club-leader-changed"_s});
        return answer(player);
    });
}

} // namespace Backend::ClubsPart
