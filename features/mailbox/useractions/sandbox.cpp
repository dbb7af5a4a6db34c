#include "assets/paint/lettering.h"
#include "sandbox/games/painting.h"
#include "sandbox/server.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace Backend::UserActionsPart {

constexpr char lotteryAction[] = "xmas23";

struct Performed {
    QList<QString> slugs;
    SAVED_AS("user actions", slugs)
};

struct Running {
    QString slug;

    bool isLottery() const { return slug.startsWith(u"lottery"); }
    bool isWon() const { return slug == u"lottery-won"; }
    QString action() const { return isLottery() ? Name(lotteryAction) : slug; }
    bool waitsFor(Player &player) const { return !player.state<Performed>().slugs.contains(slug); }

    Rewards rewards() const { return isLottery() ? Rewards() : Rewards{{"chips", 100'000}}; }
    /// For who lost the lottery, to choose from; their ids count from 1.
    QList<Rewards> groups() const
    {
        if (!isLottery() || isWon())
            return {};
        const auto outfit = [](int picture, const char *hat, const char *frame, const char *effect) {
            const auto part
                = [](const char *slug, const char *kind) { return Reward{"cosmetic", 1, kind}.with("slug", slug); };
            return Rewards{Reward{"avatar"}.with("data", u"/dist/avatars/%1.png"_s.arg(picture)), part(hat, "hat"),
                           part(frame, "frame"), part(effect, "effect")};
        };
        return {outfit(12, "hat-top", "frame-stars", "effect-snow"),
                outfit(25, "hat-bow", "frame-flowers", "effect-balloons"),
                outfit(40, "hat-crown", "frame-gems", "effect-fire")};
    }

    Json toEvent() const
    {
        const auto tile = Json::object({{"teaserTemplate", "RemoteImage"},
                                        {"asset", "events/lottery/tile_{locale}.png"},
                                        {"action", "open_feature"},
                                        {"param1", "user-actions"},
                                        {"priority", 0}});
        return Json::object(
            {{"slug", slug},
             {"event_type", "user-actions"},
             {"sub_type", action()},
             {"start", 1'700'000'000},
             {"end", 2'147'483'647},
             {"outputData", Json::array({})},
             {"settings",
              isLottery() ? Json::object({{"outcome", isWon() ? "win" : "lose"}})
                          : Json::object({{"showLayerInSec", 2}, {"intervalDays", 3}})},
             {"mobileTeasers", isLottery() ? Json::object({{"_lobbyteaser", Json::array({tile})}}) : Json::array({})}});
    }

    Json answer(Player &player, const Rewards &told) const
    {
        int id = 0;
        return inData({{"status", waitsFor(player) ? "open" : "done"},
                       {"userParticipated", !waitsFor(player)},
                       {"rewards", toJson(told)},
                       {"selectableRewards", arrayOf(groups(), [&](const Rewards &group) {
                            return Json::object({{"id", ++id}, {"rewards", toJson(group)}});
                        })}});
    }
};

/// The actions that the switch has chosen.
QList<Running> runningNow(const Server &server)
{
    QList<Running> all;
    for (const auto &slug : server.switches.value("user-actions.action").split(u'+')) {
        if (slug != u"none")
            all += Running{slug};
    }
    return all;
}

Running askedFor(const Server &server, const Json &request)
{
    for (const auto &running : runningNow(server)) {
        if (request["action"].toText() == running.action())
            return running;
    }
    throw Refusal{404, "There is no such action"};
}

Json perform(Server &server, Player &player, const Json &request)
{
    if (request["action"] == Json("welcome-mrl2-layer"))
        return {};
    const auto running = askedFor(server, request);
    if (!running.waitsFor(player))
        throw Refusal{409, "The action was performed already"};
    const auto groups = running.groups();
    const auto rewards = groups.isEmpty() ? running.rewards() : groups.value(request["rewardGroupId"].toInteger() - 1);
    if (rewards.isEmpty())
        throw Refusal{400, "There is no such group of rewards"};
    player.state<Performed>().slugs += running.slug;
    server.grant(player, rewards);
    return running.answer(player, rewards);
}

QImage lotteryTile(const QString &path)
{
    const auto title = path.endsWith(u"_de.png") ? u"Weihnachts-\nlotterie"_s
        : path.endsWith(u"_pl.png")              ? u"Świąteczna\nloteria"_s
                                                 : u"Christmas\nlottery"_s;
    return Paint::picture({300, 98}, 2, [&](QPainter &painter) {
        QLinearGradient sky(0, 0, 300, 98);
        sky.setStops({{0, 0xFF0E3458}, {1, 0xFF1C9169}});
        painter.setBrush(sky);
        painter.setPen(Qt::NoPen);
        painter.drawRoundedRect(QRectF(0, 0, 300, 98), 16, 16);
        Painting::drawPlaced(painter, u"1f384"_s, {250, 48, 88, 4}, 1);
        Painting::drawPlaced(painter, u"1f381"_s, {208, 72, 40, -8}, 1);
        painter.drawImage(QPointF(12, 10),
                          Paint::lettering({.text = title, .font = u"Lilita One"_s, .size = 32, .box = {176, 78}}, 2));
    });
}

} // namespace Backend::UserActionsPart

void Backend::Features::useractions(Server &server)
{
    using namespace UserActionsPart;
    server.switches.choice("user-actions.action", "The action",
                           {"none", "address-layer-non-pay", "address-layer-low-pay", "address-layer-mid-pay",
                            "address-layer-high-pay", "lottery-won", "lottery-lost",
                            "lottery-won+address-layer-low-pay"});
    // Unlike other events they end for each player by themselves, but a backend may go on telling of what was sent.
    server.addToHeartbeat([&](Player &player, Members &heartbeat, Members &) {
        auto &events = std::ranges::find(heartbeat, QByteArray("events"), &Json::Member::first)->second;
        QList<Json> all;
        for (const auto &event : events)
            all += event;
        for (const auto &running : runningNow(server)) {
            if (running.waitsFor(player) || server.hand.either(false, !running.isLottery()))
                all += running.toEvent();
        }
        events = Json::array(all);
    });
    server.answer("user-actions/status", [&](Player &player, const Json &request) {
        const auto running = askedFor(server, request);
        return running.answer(player, running.rewards());
    });
    server.answer("user-actions/perform",
                  [&](Player &player, const Json &request) { return perform(server, player, request); });
    server.slowPage("app_production/events/lottery/", [&](const Request &request) {
        return server.gallery.picture(request.path, "png", [&] { return lotteryTile(request.path); });
    });
}
