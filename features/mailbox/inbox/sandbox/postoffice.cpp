#include "backgrounds.h"
#include "letters.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::InboxPart {

struct Inbox {
    bool opened = false;
    QList<Letter> letters;
    SAVED_AS("mailbox", opened, letters)
};

struct Post {
    qint64 lastId = 1000;
    QList<Letter> broadcasts; // they wait for each player's acknowledgement
    SAVED_AS("mailbox post", lastId, broadcasts)
};

struct Delivered {
    QList<qint64> broadcasts;
    SAVED_AS("mailbox broadcasts", broadcasts)
};

struct PostOffice {
    Server &server;

    Letter numbered(Letter letter)
    {
        letter.id = ++server.state<Post>().lastId;
        return letter;
    }

    QList<Letter> &lettersOf(Player &player)
    {
        auto &inbox = player.state<Inbox>();
        if (std::exchange(inbox.opened, true))
            return inbox.letters;
        QList<std::pair<const char *, std::chrono::hours>> letters{{"system", 120h}, {"offer", 50h}, {"fair", 30h},
                                                                   {"welcome", 26h}, {"news", 20h},  {"refund", 1h}};
        if (server.options.lively) // a newcomer
            letters = {{"fair", 0h}, {"welcome", 0h}};
        for (const auto &[name, age] : letters) {
            auto letter = numbered(letterOf(server, player, name));
            letter.sent -= std::chrono::milliseconds(age).count();
            letter.read = letter.type == u"system" ? letter.sent : 0;
            inbox.letters += letter;
        }
        return inbox.letters;
    }

    Letter &letterIn(Player &player, const Json &entity)
    {
        if (server.switches.isOn("mailbox.refuses"))
            throw Refusal{500, "The post office is closed", 500};
        for (auto &letter : lettersOf(player)) {
            if (letter.id == entity["id"].toInteger() && entity["messageType"] == Json(letter.kind()))
                return letter;
        }
        throw Refusal{404, "There is no such message"};
    }

    void tell(const Player &player, const char *event, const char *key, const Json &value)
    {
        server.push(player, "_user_mailbox", Json::object({{"event", event}, {key, value}}));
    }

    void deliver(Player &player, const Letter &letter)
    {
        lettersOf(player) += letter;
        tell(player, letter.broadcast ? "broadcast-state-received" : "message-received", letter.kind(),
             letter.toJson());
    }

    void send(Player &player, const Letter &letter) { deliver(player, numbered(letter)); }

    /// Hard: it wasn't the player's wish.
    void remove(Player &player, bool hard, const std::function<bool(const Letter &)> &goes)
    {
        lettersOf(player).removeIf([&](const Letter &letter) {
            if (!goes(letter))
                return false;
            if (letter.broadcast)
                tell(player, hard ? "broadcast-hard-deleted" : "broadcast-state-deleted", "broadcastId", letter.id);
            else
                tell(player, hard ? "message-hard-deleted" : "message-deleted", "messageId", letter.id);
            return true;
        });
    }

    void removeExpired(Player &player)
    {
        const auto now = server.clock.nowMs();
        remove(player, true, [now](const Letter &letter) { return letter.expires != 0 && letter.expires <= now; });
    }

    void changeNewest(Player &player, const std::function<void(Letter &)> &change)
    {
        if (lettersOf(player).isEmpty())
            return;
        auto &letter = lettersOf(player).last();
        change(letter);
        tell(player, letter.broadcast ? "broadcast-updated" : "message-updated", letter.kind(), letter.toJson());
    }

    void collect(Player &player, const Json &request)
    {
        auto &letter = letterIn(player, request);
        if (letter.collected != 0 || letter.rewards.isEmpty())
            throw Refusal{409, "There is nothing to collect"};
        letter.collected = server.clock.nowMs();
        const auto collected = letter;
        server.grant(player, collected.rewards);
        server.push(player, "_user_mailbox",
                    Json::object({{"event", "rewards-collected"},
                                  {"id", collected.id},
                                  {"messageType", collected.kind()},
                                  {"rewards", toJson(collected.rewards)}}));
    }

    void broadcast(Letter letter)
    {
        letter.broadcast = true;
        auto &broadcasts = server.state<Post>().broadcasts;
        broadcasts += numbered(letter);
        server.push("_broadcast_mailbox",
                    Json::object({{"event", "broadcast-received"},
                                  {"broadcast", Json::object({{"id", broadcasts.last().id}})}}));
    }

    void acknowledge(Player &player, qint64 id)
    {
        const auto &broadcasts = server.state<Post>().broadcasts;
        const auto letter = std::ranges::find(broadcasts, id, &Letter::id);
        if (letter == broadcasts.end())
            throw Refusal{404, "There is no such broadcast"};
        if (auto &delivered = player.state<Delivered>().broadcasts; !delivered.contains(id)) {
            delivered += id;
            deliver(player, *letter);
        }
    }
};

void addRequests(Server &server, PostOffice &office)
{
    server.answer("mailbox/get", [&](Player &player, const Json &) {
        office.removeExpired(player);
        return inData({{"messages", arrayOf(office.lettersOf(player), [&](const Letter &letter) {
                            return letter.toJson().with("userId", player.id);
                        })}});
    });
    server.answer("mailbox/read", [&](Player &player, const Json &request) {
        for (const auto &entity : request["entities"])
            office.letterIn(player, entity).read = server.clock.nowMs();
        return Json();
    });
    server.answer("mailbox/collect", [&](Player &player, const Json &request) {
        office.collect(player, request);
        return Json();
    });
    server.answer("mailbox/delete", [&](Player &player, const Json &request) {
        const auto id = office.letterIn(player, request).id;
        office.remove(player, false, [id](const Letter &letter) { return letter.id == id; });
        return Json();
    });
    server.answer("mailbox/ack", [&](Player &player, const Json &request) {
        office.acknowledge(player, request["id"].toInteger());
        return Json();
    });
    server.everySecond([&](Player &player) {
        if (player.state<Inbox>().opened)
            office.removeExpired(player);
    });
}

void addSending(Server &server, PostOffice &office)
{
    server.choice("mailbox.send", "Send a message", {"system", "news", "offer", "refund", "gift", "welcome", "long"},
                  [&](Player &player, const QString &name) { office.send(player, letterOf(server, player, name)); });
    server
        .choice("mailbox.action", "Send one with this action",
                {"start_last_game|{}", R"(start_game|{"slug":"moon-owl"})",
                 R"(trigger-offer|{"slug":"mailbox-special"})",
                 R"(open-external-link|{"url":"https://www.dravo.example/news"})", "no_action|{}", "unknown|{}"},
                [&](Player &player, const QString &action) {
                    office.send(player, letterWithAction(server, action.section(u'|', 0, 0), action));
                })
        .free
        = true;
    server
        .choice(
            "mailbox.slug", "Send one that opens",
            {"feature-shop", "feature-league", "event-competitions2-derby", "event-bingo2", "event-match-three-sale"},
            [&](Player &player, const QString &slug) {
                const auto action = u"open-feature-or-event|"_s + Json::object({{"slug", slug}}).toText();
                office.send(player, letterWithAction(server, slug, action));
            })
        .free
        = true;
    server.button("mailbox.broadcast", "Broadcast a gift",
                  [&](Player &player) { office.broadcast(letterOf(server, player, "gift")); });
    server.button("mailbox.broken", "Send a broken message",
                  [&](Player &player) { office.send(player, letterWithAction(server, u"Broken"_s, u"start_game"_s)); });
    server.choice("mailbox.many", "Send many", {"50", "500"}, [&](Player &player, const QString &count) {
        static const Names names{"news", "gift", "offer", "refund", "fair", "system"};
        for (int i = 0; i < count.toInt(); ++i)
            office.send(player, letterOf(server, player, names[i % names.size()]));
    });
}

void addChanges(Server &server, PostOffice &office)
{
    server.button("mailbox.change", "Change the newest", [&](Player &player) {
        office.changeNewest(player, [](Letter &letter) {
            letter.look
                = letter.look.with("body", inThreeLanguages("With a postscript", "Mit Nachtrag", "Z dopiskiem"));
        });
    });
    server.button("mailbox.expire", "Let the newest expire in 5 s", [&](Player &player) {
        office.changeNewest(player, [&](Letter &letter) { letter.expires = server.clock.in(5s) * 1000; });
    });
    server.button("mailbox.withdraw", "Withdraw the newest", [&](Player &player) {
        const auto &letters = office.lettersOf(player);
        const auto id = letters.isEmpty() ? 0 : letters.last().id;
        office.remove(player, true, [id](const Letter &letter) { return letter.id == id; });
    });
    server.button("mailbox.empty", "Empty the box",
                  [&](Player &player) { office.remove(player, true, [](const Letter &) { return true; }); });
}

/// Rewards of one kind as a single one.
Rewards summed(const Rewards &rewards)
{
    Rewards sum;
    for (const auto &reward : rewards) {
        const auto same = std::ranges::find_if(sum, [&](const Reward &other) {
            return other.type == reward.type && other.subType == reward.subType && other.more == reward.more;
        });
        if (same == sum.end())
            sum += reward;
        else
            same->amount += reward.amount;
    }
    return sum;
}

} // namespace Backend::InboxPart

void Backend::Features::inbox(Server &server)
{
    using namespace InboxPart;
    auto &office = server.shared<PostOffice>();
    server.events.addFeature("mailbox", 0, 0);
    addRequests(server, office);
    addSending(server, office);
    addChanges(server, office);
    server.onDeed("prize left behind", [&](Player &player, const Deed &deed) {
        auto letter = letterOf(server, player, "prize");
        letter.rewards = summed(rewardsFrom(deed.details));
        if (!letter.rewards.isEmpty())
            office.send(player, letter);
    });
    server.switches.toggle("mailbox.refuses", "Reading, collecting and deleting fail", false);
    server.slowPage("app_production/mailbox/backgrounds/", [&](const Request &request) -> Reply {
        const auto name = request.path.section(u'/', -1).section(u'.', 0, 0);
        if (!backgroundNames().contains(name))
            return Reply::missing();
        return server.gallery.picture(request.path, "jpeg", [&] { return background(name); });
    });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const auto &name : backgroundNames())
            files.add("mailbox/backgrounds/" + name.toLatin1() + ".png", "1");
    });
}
