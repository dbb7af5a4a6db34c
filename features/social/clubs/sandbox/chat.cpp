#include "features/social/clubs/sandbox/clubs.h"
#include "sandbox/texts.h"

namespace Backend::ClubsPart {

namespace {

/// As the members of a club talk to each other.
QString smallTalk(Dice &dice, const ClubRecord &club)
{
    static const QList<Title> lines{
        {"Good luck everybody!", "Viel Glück euch allen!", "Powodzenia wszystkim!"},
        {"Who plays Moon Owl tonight?", "Wer spielt heute Abend Moon Owl?", "Kto gra dziś w Moon Owl?"},
        {"Two more wins for the key.", "Noch zwei Gewinne bis zum Schlüssel.", "Jeszcze dwie wygrane do klucza."},
        {"Wow, what a round!", "Wow, was für eine Runde!", "Wow, co za runda!"},
        {"Thanks for the chips!", "Danke für die Chips!", "Dzięki za żetony!"},
        {"I am back after dinner.", "Bin nach dem Essen wieder da.", "Wracam po kolacji."},
        {"The vault is nearly ours.", "Der Tresor gehört fast uns.", "Sejf jest prawie nasz."},
        {"Anyone else in Honey Heist?", "Noch jemand in Honey Heist?", "Ktoś jeszcze w Honey Heist?"},
        {"Welcome to the club!", "Willkommen im Club!", "Witaj w klubie!"},
        {"Has somebody seen the new games?", "Hat schon wer die neuen Spiele gesehen?", "Widzieliście nowe gry?"},
        {"My cat won that one, not me.", "Das hat meine Katze gewonnen, nicht ich.", "To wygrał mój kot, nie ja."},
        {"Five in a row!", "Fünf in einer Reihe!", "Pięć w rzędzie!"}};
    return dice.pick(lines).in(club.locale);
}

} // namespace

Json ClubHouse::toJson(const Player &player, const MessageRecord &message) const
{
    const auto &mine = player.state<MyClub>();
    const bool isNews = !message.slug.isEmpty();
    Members members{{"messageId", message.id},
                    {"userId", message.user.isEmpty() ? Json(nullptr) : Json(message.user)},
                    {"type", isNews ? "System" : "user"},
                    {"slug", isNews ? Json(message.slug) : Json(nullptr)},
                    {"text", isNews ? Json(nullptr) : Json(message.text)},
                    {"pinned", message.pinned},
                    {"isNew", message.created > mine.seen && message.user != player.id},
                    {"ReplaceData", message.data ? message.data : Json::array({})},
                    {"created", message.created}};
    if (!message.rewards.isEmpty()) {
        members += {{"rewards", Backend::toJson(message.rewards)}, {"rewardStatus", message.reward}};
        if (message.expires > 0)
            members.emplaceBack("rewardExpired", message.expires);
        if (message.blocked > 0)
            members.emplaceBack("rewardBlocked", message.blocked);
    }
    return Json::object(members);
}

Json ClubHouse::latestMessages(const Player &player) const
{
    const auto &messages = player.state<MyClub>().messages;
    const auto first = std::max<qsizetype>(0, messages.size() - 30);
    QList<Json> latest;
    for (qsizetype i = 0; i < messages.size(); ++i) {
        if (i >= first || messages[i].pinned)
            latest += toJson(player, messages[i]);
    }
    return Json::array(latest);
}

MessageRecord &ClubHouse::say(Player &player, MessageRecord message) const
{
    auto &mine = of(player);
    message.id = ++mine.lastMessage;
    if (message.created == 0)
        message.created = server.clock.now();
    return mine.messages.emplaceBack(std::move(message));
}

void ClubHouse::showUp(Player &player, const QString &who) const
{
    auto &members = of(player).members;
    const auto member = std::ranges::find(members, who, &MemberRecord::id);
    if (member == members.end() || member->asks || who == player.id)
        return;
    member->lastActive = server.clock.now();
    push(player, "user-updated", {{"user", toJson(*member)}});
}

void ClubHouse::tellAll(Player &player, const MessageRecord &message) const
{
    showUp(player, message.user); // who writes is here
    push(player, "message-new", {{"message", toJson(player, message)}});
}

void ClubHouse::tellNews(Player &player, const QString &user, const QString &slug, const Members &data) const
{
    tellAll(player, say(player, {.user = user, .slug = slug, .data = Json::object(data)}));
}

void ClubHouse::shareGift(Player &player, const QString &user, const QString &slug, const QString &state) const
{
    const auto now = server.clock.now();
    tellAll(player,
            say(player,
                {.user = user,
                 .slug = slug,
                 .rewards = {{"chips", 50'000}},
                 .reward = state,
                 .expires = now + (state == u"expired" ? -60 : 6 * 3600),
                 .blocked = state == u"blocked" ? now + 20 : 0}));
}

/// Three days of talk.
void ClubHouse::writeHistory(Player &player) const
{
    auto &mine = of(player);
    Dice dice(mine.club.id, server.clock.today());
    const auto now = server.clock.now();
    auto members = mine.members;
    members.removeIf([&](const auto &member) { return member.id == player.id; }); // he has just come
    static const Names news{"club-member-join", "challenge-start", "club-rank-level-up", "game-win-special"};
    for (int i = 70; i > 0; --i) {
        const auto who = dice.pick(members).id;
        MessageRecord message{.user = who, .created = now - i * 3'600 - dice.between(0, 3'000)};
        if (i % 9 == 4) {
            message.slug = dice.pick(news);
            const int level = std::max(2, mine.club.level() - i / 20);
            message.data
                = Json::object({{"levelOld", level - 1}, {"levelNew", level}, {"game", "moon-owl"}, {"type", "mega"}});
        } else {
            message.text = smallTalk(dice, mine.club);
        }
        say(player, message);
        const auto author = std::ranges::find(mine.members, who, &MemberRecord::id);
        author->lastActive = std::max(author->lastActive, message.created);
    }
    mine.messages[mine.messages.size() - 4].pinned = true;
    mine.messages[mine.messages.size() - 4].slug.clear();
    mine.messages[mine.messages.size() - 4].text
        = Title{"The vault closes soon. Everyone to Moon Owl!", "Der Tresor schließt bald. Alle zu Moon Owl!",
                "Sejf zaraz się zamknie. Wszyscy do Moon Owl!"}
              .in(mine.club.locale);
    mine.seen = now - 2 * 3'600;
    say(player,
        {.user = members.last().id,
         .slug = u"purchase-chips"_s,
         .created = now - 900,
         .rewards = {{"chips", 50'000}},
         .reward = u"Collectable"_s,
         .expires = now + 5 * 3'600});
}

void ClubHouse::addChat()
{
    const auto findMessage = [](MyClub &mine, const Json &request) -> MessageRecord & {
        const auto message = std::ranges::find(mine.messages, request["messageId"].toInteger(), &MessageRecord::id);
        if (message == mine.messages.end())
            throw Refusal{50, "This message is gone"};
        return *message;
    };
    server.answer("clubs/user/messages/get", [this](Player &player, const Json &request) {
        QList<Json> page;
        const auto &messages = inside(player).messages;
        for (auto i = messages.size() - 1; i >= 0 && page.size() < request["limit"].toInteger(30); --i) {
            if (messages[i].created < request["createdBefore"].toInteger())
                page.prepend(toJson(player, messages[i]));
        }
        return Json::object({{"data", Json::array(page)}});
    });
    server.answer("clubs/user/message/post", [this](Player &player, const Json &request) {
        inside(player);
        const auto text = request["text"].toText();
        if (text.trimmed().isEmpty() || text.size() > 300)
            throw Refusal{51, "This can't be posted"};
        tellAll(player, say(player, {.user = player.id, .text = text}));
        server.setAlarm(player, "club reply", server.clock.in(3s));
        return inData({{"messages", latestMessages(player)}});
    });
    server.onAlarm("club reply", [this](Player &player, const Alarm &) {
        const auto &mine = of(player);
        if (mine.isIn() && mine.members.size() > 1 && mine.members.first().id != player.id)
            tellAll(player,
                    say(player, {.user = mine.members.first().id, .text = smallTalk(server.dice, of(player).club)}));
    });
    for (const bool pins : {true, false})
        server.answer(pins ? "clubs/user/message/pin" : "clubs/user/message/unpin",
                      [=, this](Player &player, const Json &request) {
                          auto &mine = led(player);
                          auto &chosen = findMessage(mine, request);
                          for (auto &message : mine.messages)
                              message.pinned = false;
                          chosen.pinned = pins;
                          return inData({{"messages", latestMessages(player)}});
                      });
    server.answer("clubs/user/message/rewards/collect", [=, this](Player &player, const Json &request) {
        auto &message = findMessage(inside(player), request);
        const auto now = server.clock.now();
        const bool isFree = message.reward.compare(u"collectable", Qt::CaseInsensitive) == 0
            || (message.reward == u"blocked" && message.blocked <= now);
        if (!isFree || message.expires <= now)
            throw Refusal{52, "These chips are gone"};
        message.reward = u"collected"_s;
        const auto told = Json::object({{"data", toJson(player, message)}});
        server.grant(player, message.rewards);
        return told;
    });
    server.answer("clubs/user/message/purchase/post", [this](Player &player, const Json &request) {
        inside(player);
        if (request["transactionId"].toText().isEmpty())
            throw Refusal{53, "Nobody knows this purchase"};
        shareGift(player, request["anonymize"].toInteger() == 1 ? QString() : player.id, u"purchase-chips"_s,
                  u"unauthorized"_s);
        return Json();
    });
    server.answer("clubs/user/settings/get",
                  [](Player &player, const Json &) { return inData({{"purchaseAnonymize", of(player).isAnonymous}}); });
    server.answer("clubs/user/settings/set", [](Player &player, const Json &request) {
        of(player).isAnonymous = request["purchaseAnonymize"].toInteger() == 1;
        return Json();
    });
    server.every(12s, [this] {
        for (auto &player : server.players.all()) {
            auto &mine = of(player);
            if (!mine.isIn() || mine.members.size() < 2 || !server.isConnected(player))
                continue;
            const auto member = mine.members[server.dice.between(0, mine.members.size() - 1)];
            if (member.id == player.id || member.asks)
                continue;
            const auto who = member.id;
            showUp(player, who);
            count(player, who, mine.challenge.tasks.value(0).game, 1'000, 400);
            if (server.dice.oneIn(4))
                tellAll(player, say(player, {.user = who, .text = smallTalk(server.dice, of(player).club)}));
            else if (server.dice.oneIn(12))
                shareGift(player, who, u"purchase-chips"_s, u"collectable"_s);
        }
    });
}

} // namespace Backend::ClubsPart
