#include "outside.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::OutsidePart {

struct ChatLine {
    QString text; // of the support: the key of a text
    bool own = false;
    bool unread = false;
    SAVED(text, own, unread)
};

struct Chat {
    QList<ChatLine> lines{{u"outside.support_hello"_s}};
    SAVED_AS("support conversation", lines)
};

int unreadMessages(Server &server)
{
    auto *player = server.players.latest();
    return player ? int(std::ranges::count(player->state<Chat>().lines, true, &ChatLine::unread)) : 0;
}

void markAsRead(Player &player)
{
    for (auto &line : player.state<Chat>().lines)
        line.unread = false;
}

void readMessages(Server &server)
{
    if (auto *player = server.players.latest())
        markAsRead(*player);
}

void supportWrites(Player &player, const QString &textKey)
{
    player.state<Chat>().lines += {.text = textKey, .unread = true};
}

Json conversationOf(Player &player)
{
    markAsRead(player);
    const auto toWire = [](const ChatLine &line) { return Json::object({{"text", line.text}, {"own", line.own}}); };
    return Json::object({{"data", arrayOf(player.state<Chat>().lines, toWire)}});
}

void addSupport(Server &server)
{
    server.answer("support-chat/read", [](Player &player, const Json &) { return conversationOf(player); });
    server.answer("support-chat/write", [&server](Player &player, const Json &request) {
        player.state<Chat>().lines += {.text = request["text"].toText(), .own = true};
        server.setAlarm(player, "support answers", server.clock.in(5s));
        return conversationOf(player);
    });
    server.onAlarm("support answers",
                   [](Player &player, const Alarm &) { supportWrites(player, u"outside.support_answer"_s); });
    server.button("support.writes", "The support writes",
                  [](Player &player) { supportWrites(player, u"outside.support_news"_s); });

    // By this id the support chat finds a player's messages again.
    server.answer("fresh-desk/setRecoveryId", [](Player &player, const Json &request) {
        player.setState("support chat", request["recoveryId"]);
        return Json();
    });
    server.addToHeartbeat([](Player &player, Members &heartbeat, Members &user) {
        heartbeat.emplaceBack("standsInForSupport", true);
        user.emplaceBack("freshDeskRecoveryId", player.state("support chat"));
    });
}

} // namespace Backend::OutsidePart
