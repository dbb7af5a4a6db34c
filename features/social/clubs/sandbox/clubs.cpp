#include "features/social/clubs/sandbox/clubs.h"

#include "sandbox/games/painting.h"
#include "sandbox/texts.h"

#include <QBuffer>

namespace Backend::ClubsPart {

const QList<HouseClub> &houseClubs()
{
    static const auto all = [] {
        struct Sketch {
            const char *name;
            const char *logo;
            const char *motto;
        };
        static constexpr Sketch sketches[]{{"Night Owls", "owl", "We spin after dark"},
                                           {"Lucky Anchors", "anchor", "Steady as she goes"},
                                           {"Clover Court", "clover", "Four leaves, five reels"},
                                           {"Dragon Den", "dragon", "Hot reels only"},
                                           {"Lion Hearts", "lion", "Brave bets, kind words"},
                                           {"Fox & Friends", "fox", "Clever little rounds"},
                                           {"Wolf Pack", "wolf", "Nobody spins alone"},
                                           {"Bear Hug", "bear", "Slow and cosy"},
                                           {"Tiger Tea", "tiger", "A cup and a spin"},
                                           {"High Flyers", "eagle", "We aim for the top"},
                                           {"Unicorn Alley", "unicorn", "A little magic every day"},
                                           {"Blue Dolphins", "dolphin", "Jump with us"},
                                           {"Eight Arms", "octopus", "Eight spins at once"},
                                           {"Royal Reels", "crown", "Come as you are, leave as kings"},
                                           {"Moon Shot", "rocket", "Three, two, one, spin"},
                                           {"Star Gazers", "star", "Wish upon a jackpot"},
                                           {"Thunder Road", "bolt", "Loud and quick"},
                                           {"Campfire", "fire", "Stories and free spins"},
                                           {"Rose Garden", "rose", "Friendly people wanted"},
                                           {"Iron Guard", "swords", "We finish every challenge"},
                                           {"Jolly Crew", "skull", "Ahoy!"},
                                           {"Cactus Club", "cactus", "Prickly but nice"},
                                           {"Peak Players", "mountain", "Up we go"},
                                           {"Moonlighters", "moon", "After work and after hours"},
                                           {"Kleeblatt", "clover", "Alle sind willkommen"},
                                           {"Glückspilze", "star", "Wir drücken die Daumen"},
                                           {"Nachtschicht", "moon", "Wenn andere schlafen"},
                                           {"Szczęściarze", "crown", "Gramy razem od lat"},
                                           {"Orły", "eagle", "Zawsze wysoko"},
                                           {"Nocne Marki", "owl", "Do białego rana"}};
        QList<HouseClub> clubs;
        Dice dice(u"clubs"_s);
        qsizetype next = 0;
        for (const auto &[name, logo, motto] : sketches) {
            const auto number = int(clubs.size());
            const bool isFull = number % 7 == 3;
            const auto few = isFull ? 0 : 6 + dice.between(0, 7);
            HouseClub club{.record = {.id = u"%1"_s.arg(1001 + number),
                                      .name = QString::fromUtf8(name),
                                      .logo = QString::fromLatin1(logo),
                                      .locale = number < 24 ? u"en_GB"_s
                                          : number < 27     ? u"de_DE"_s
                                                            : u"pl_PL"_s,
                                      .description = QString::fromUtf8(motto),
                                      .isPrivate = number % 3 == 1,
                                      .levelMin = number >= 24 ? 1
                                          : number % 5 == 4    ? 60 + 10 * number
                                                               : 1 + number / 2,
                                      .points = dice.between(5'200, 42'000)}};
            for (int rank = 1; rank <= club.record.rank(); ++rank)
                club.record.places += placesOf(rank);
            const auto size = isFull ? club.record.places : few;
            club.members = people().mid(next % (people().size() - size), size);
            next += size;
            clubs += club;
        }
        return clubs;
    }();
    return all;
}

MyClub &ClubHouse::inside(Player &player)
{
    auto &mine = of(player);
    if (!mine.isIn())
        throw Refusal{40, "You are in no club"};
    return mine;
}

MyClub &ClubHouse::led(Player &player)
{
    auto &mine = inside(player);
    const auto leader = std::ranges::find_if(mine.members, &MemberRecord::isLeader);
    if (leader == mine.members.end() || leader->id != player.id)
        throw Refusal{41, "Only the leader can do this"};
    return mine;
}

void ClubHouse::push(Player &player, const char *event, Members payload) const
{
    payload.prepend({"event", event});
    server.push(player, "_user_clubs", Json::object(payload));
}

Json ClubHouse::toJson(const ClubRecord &club, int members) const
{
    const auto part = club.points % 1000;
    const int rank = club.rank();
    const qint64 first = rank > 0 ? (rank - 1) * 5'000 : 0;
    return Json::object({{"clubId", club.id},
                         {"uuid", club.uuid()},
                         {"name", club.name},
                         {"status", 0},
                         {"accessRule", club.isPrivate ? "private" : "Public"},
                         {"description", club.description.isEmpty() ? Json(nullptr) : Json(club.description)},
                         {"logo", club.logo},
                         {"locale", club.locale},
                         {"userTotal", club.places},
                         {"userCurrent", members},
                         {"levelMin", club.levelMin},
                         {"rank", rank},
                         {"rankLevel", club.level()},
                         {"rankProgress", std::clamp<qint64>((club.points - first) / 50, 0, 100)},
                         {"rankLevelProgress", part / 10},
                         {"rankUnlockNext", rank < 10 ? rankUnlock(rank + 1) : Json(nullptr)}});
}

Json ClubHouse::toJson(const MemberRecord &member)
{
    return Json::object({{"userId", member.id},
                         {"status", member.asks ? "Requested" : "confirmed"},
                         {"role", member.isLeader ? 0 : 1},
                         {"lastMaxBet", member.maxBet > 0 ? Json(member.maxBet) : Json(nullptr)},
                         {"lastActive", member.lastActive},
                         {"lastGame", member.game.isEmpty() ? Json(nullptr) : Json(member.game)}});
}

Json rankUnlock(int rank)
{
    static const QStringList logos{u"bolt"_s, u"fire"_s, u"rose"_s, u"swords"_s, u"skull"_s, u"cactus"_s};
    switch (rank) {
    case 2:
        return Json::object({{"type", "club-jackpot-stage"}, {"jackpotStage", "small"}});
    case 3:
    case 6:
        return Json::object(
            {{"type", "club-logo-set"}, {"logoSetLogos", logos.mid(rank == 3 ? 0 : 4, rank == 3 ? 4 : 2)}});
    default:
        return Json::object({{"type", "club-user-increase"}, {"userIncrease", placesOf(rank)}});
    }
}

Json rankPath(const ClubRecord &club, qint64 now)
{
    QList<Json> ranks;
    for (int rank = 1; rank <= 10; ++rank) {
        Members members{{"rank", rank},
                        {"levelMin", rank == 1 ? 2 : rank * 5 - 4},
                        {"unlockFeatures", Json::array({rankUnlock(rank)})}};
        if (rank < 10)
            members.emplaceBack("levelMax", rank * 5);
        if (rank <= club.rank())
            members.emplaceBack("achieved", now - (club.rank() - rank + 1) * 9 * Clock::secondsADay);
        ranks += Json::object(members);
    }
    return Json::array(ranks);
}

Json ClubHouse::world(Player &player) const
{
    auto &mine = of(player);
    const auto now = server.clock.now();
    if (const auto before = std::exchange(mine.asked, now); now - before > 60)
        mine.seen = std::max(mine.seen, before);
    for (auto &member : mine.members) { // the others have played on while he was away
        const auto *person = personById(member.id);
        member.lastActive = std::max(member.lastActive, person ? memberOf(*person).lastActive : now);
    }
    Members user{{"userId", player.id}, {"status", mine.status}, {"role", "member"}};
    if (mine.status == u"banned")
        user.emplaceBack("bannedUntil", mine.bannedUntil);
    const auto config = Json::object({{"userActiveOffset", 300},
                                      {"userBlockedOffset", 86'400},
                                      {"messageReadLimit", 30},
                                      {"clubCreateLevelMin", 10},
                                      {"clubInviteLinkBase", server.url()}});
    const bool hasClub = !mine.club.id.isEmpty();
    const auto house
        = std::ranges::find(houseClubs(), mine.club.id, [](const HouseClub &club) { return club.record.id; });
    const bool isAsked = mine.status == u"requested" && house != houseClubs().end(); // then he knows only its leader
    const auto count = isAsked ? int(house->members.size()) : mine.size();
    return Json::object(
        {{"config", config},
         {"user", Json::object(user)},
         {"club", hasClub ? toJson(mine.club, count) : Json(nullptr)},
         {"users", arrayOf(mine.members, [](const auto &member) { return toJson(member); })},
         {"messages", mine.isIn() ? latestMessages(player) : Json::array({})},
         {"challenge", mine.isIn() && mine.challenge.start > 0 ? toJson(mine.challenge) : Json(nullptr)},
         {"rankPath", rankPath(mine.club, now)},
         {"jackpot", mine.isIn() && !mine.pot.game.isEmpty() ? potOf(player) : Json(nullptr)}});
}

void ClubHouse::pushClub(Player &player) const
{
    const auto &mine = of(player);
    push(player, "club-updated", {{"club", toJson(mine.club, mine.size())}});
}

/// Play makes the club greater. Its second rank brings the jackpot.
void ClubHouse::earn(Player &player, qint64 points) const
{
    auto &mine = of(player);
    const int level = mine.club.level(), rank = mine.club.rank();
    mine.club.points += points;
    const auto club = [&] { return toJson(mine.club, mine.size()); };
    if (mine.club.rank() > rank) {
        for (int next = rank + 1; next <= mine.club.rank(); ++next)
            mine.club.places += placesOf(next);
        push(player, "club-rank-achieved", {{"club", club()}, {"rankPath", rankPath(mine.club, server.clock.now())}});
        tellNews(player, {}, u"club-rank-achieved"_s, {{"rank", mine.club.rank()}});
    } else if (mine.club.level() > level) {
        push(player, "club-level-achieved", {{"club", club()}});
        tellNews(player, {}, u"club-rank-level-up"_s, {{"levelOld", level}, {"levelNew", mine.club.level()}});
    } else {
        push(player, "club-level-progress", {{"club", club()}});
    }
    if (mine.club.rank() >= 2 && mine.pot.game.isEmpty()) {
        openPot(player);
        push(player, "jackpot-started", {{"jackpot", potOf(player)}});
    }
}

/// Three pictures with a sentence each, one after the other.
static Reply film(const QString &language)
{
    struct Picture {
        const char *code;
        Title words;
    };
    static const Picture pictures[]{
        {"1f6e1-fe0f", {"Play together", "Spielt zusammen", "Grajcie razem"}},
        {"1f5dd-fe0f",
         {"Finished tasks bring keys", "Geschaffte Aufgaben bringen Schlüssel", "Wykonane zadania dają klucze"}},
        {"1f4b0",
         {"The keys open the vault for all", "Die Schlüssel öffnen allen den Tresor",
          "Klucze otwierają skarbiec dla wszystkich"}}};
    QByteArray page
        = "<!doctype html><meta charset=utf-8><title>Clubs</title><style>"
          "body{margin:0;height:100vh;background:radial-gradient(#7a4a2c,#24104e);overflow:hidden}"
          "div{position:absolute;inset:0;display:grid;place-content:center;justify-items:center;gap:4vh;opacity:0;"
          "font:900 5vw sans-serif;color:#ffdd62;text-align:center;animation:show 12s infinite}"
          "img{height:48vh}@keyframes "
          "show{4%,30%{opacity:1;transform:none}0%,34%,to{opacity:0;transform:scale(.9)}}</style>";
    for (int i = 0; const auto &[code, words] : pictures) {
        QByteArray png;
        QBuffer buffer(&png);
        Painting::kitPicture(QString::fromLatin1(code)).save(&buffer, "png");
        page += "<div style='animation-delay:" + QByteArray::number(4 * i++)
            + "s'><img alt='' src='data:image/png;base64," + png.toBase64() + "'>" + words.in(language).toUtf8()
            + "</div>";
    }
    return {page};
}

void ClubHouse::add()
{
    server.events.addFeature("clubs", 5, 10);
    server.contents.set("clubs_help_video_ids",
                        Json::object({{"en_GB", "club-film"}, {"de_DE", "club-film-de"}, {"pl_PL", "club-film-pl"}}));
    server.page("embed/", [](const Request &request) { return film(request.path.section(u'-', -1)); });
    server.provide("in a club", [](Player &player, const Json &) { return of(player).isIn(); });
    server.provide("clubs", [](Player &player, const Json &) {
        const auto &mine = of(player);
        const auto own = mine.isIn() ? mine.club.id : QString();
        QList<Json> clubs;
        const auto add = [&](const ClubRecord &club, const QStringList &members) {
            clubs += Json::object({{"clubId", club.id}, {"points", club.points}, {"members", members}});
        };
        for (const auto &club : houseClubs()) {
            QStringList members;
            for (const auto &person : club.members)
                members += person.id;
            if (club.record.id != own)
                add(club.record, members);
        }
        if (mine.isIn()) {
            // What others won before they came to a club that he has founded isn't the club's.
            const bool isFounded
                = std::ranges::none_of(houseClubs(), [&own](const auto &club) { return club.record.id == own; });
            QStringList members;
            for (const auto &member : mine.members) {
                if (!isFounded || member.id == player.id)
                    members += member.id;
            }
            add(mine.club, members);
        }
        return Json::object({{"clubs", Json::array(clubs)}, {"own", own}});
    });
    addMembership();
    addChat();
    addChallenge();
    addPot();
    addSwitches();
}

} // namespace Backend::ClubsPart

void Backend::Features::clubs(Server &server)
{
    server.shared<ClubsPart::ClubHouse>().add();
}
