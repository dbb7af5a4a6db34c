#include "sandbox/server.h"

namespace Backend::ExtraBetsPart {

constexpr auto event = "extra-bets";
constexpr int sizes[]{100, 500, 1000, 1000000};
constexpr qsizetype winsKept = 10;

struct Setting {
    int size = 0;
    bool active = false;
    SAVED(size, active)
};

struct Win {
    Reward reward;
    int size = 0;
    QString game;
    SAVED(reward, size, game)

    Json toJson() const { return Json::object({{"reward", reward.toJson()}, {"betSize", size}, {"slotSlug", game}}); }
};

struct SideBets {
    QMap<QString, Setting> byGame;
    QList<Win> wins;
    SAVED_AS("extra bets", byGame, wins)
};

QStringList games()
{
    QStringList slugs;
    for (const auto &game : Catalogue::get().games()) {
        if (game.categories.contains(u"extra-bet") && slugs.size() < 12)
            slugs += game.slug;
    }
    return slugs;
}

Json winsOf(const SideBets &bets)
{
    return arrayOf(bets.wins, [](const Win &win) { return win.toJson(); });
}

Json settingsOf(const Player &player, const QString &game)
{
    const auto &bets = player.state<SideBets>();
    const auto setting = bets.byGame.value(game);
    const auto prize = [](const char *type, int amount, const Json &value) {
        return Json::object({{"type", type}, {"amount", amount}, {"value", value}});
    };
    return inData(
        {{"status", "running"},
         {"latestRewards", winsOf(bets)},
         {"betSizes", arrayOf(QList<int>(std::begin(sizes), std::end(sizes)), [](int size) { return Json(size); })},
         {"userBetSize", setting.size},
         {"userBetActive", setting.active},
         {"infoLayerRewards", Json::array({prize("chips", 1000, nullptr), prize("joker", 500, 1'000'000)})},
         {"theme", "default"}});
}

void settle(Server &server, Player &player, const QString &game, int size)
{
    const auto forced = server.switches.value("extra-bets.next");
    server.spendChips(player, size);
    if (forced == u"loses" || (forced != u"wins" && !server.dice.oneIn(5))) {
        server.push(player, "_user_extra-bets", Json::object({{"event", "lost"}}));
        return;
    }
    const Reward reward = server.dice.oneIn(8) ? Reward{"joker", server.dice.between(1, 3)}
                                               : Reward{"chips", size * server.dice.between(2, 6)};
    server.grant(player, {reward});
    auto &bets = player.state<SideBets>();
    bets.wins.prepend({reward, size, game});
    bets.wins.resize(std::min(bets.wins.size(), winsKept));
    server.push(player, "_user_extra-bets",
                Json::object({{"event", "rewards"}, {"wonReward", reward.toJson()}, {"latestRewards", winsOf(bets)}}));
}

} // namespace Backend::ExtraBetsPart

void Backend::Features::extrabets(Server &server)
{
    using namespace ExtraBetsPart;
    server.events.add({.slug = event, .type = "extra-bets"});
    server.answer("extra-bets/event/get", [](Player &player, const Json &request) {
        const auto game = request["gameSlug"].toText();
        return games().contains(game) ? settingsOf(player, game) : Json::object({{"data", Json::array({})}});
    });
    server.answer("extra-bets/event/settings/set", [](Player &player, const Json &request) {
        const int size = int(request["betSize"].toInteger());
        const auto game = request["gameSlug"].toText();
        if (std::ranges::find(sizes, size) == std::end(sizes) || !games().contains(game))
            throw Refusal{40, "There is no such extra bet"};
        player.state<SideBets>().byGame[game] = {size, request["isActive"].toBool()};
        return settingsOf(player, game);
    });
    server.amend("games/lobbyClusters", [&](Player &, const Json &, const Json &answer) {
        const auto row = server.events.isRunning(event) ? games() : QStringList();
        return answer.with("lobbyClusters", answer["lobbyClusters"].with("extra-bet", row));
    });
    server.onRound([&](Player &player, const Round &round) {
        const auto setting = player.state<SideBets>().byGame.value(round.game);
        if (setting.active && server.events.isRunning(event) && player.chips >= setting.size)
            settle(server, player, round.game, setting.size);
    });
    server.switches.choice("extra-bets.next", "Extra bets", {"as it falls", "wins", "loses"});
}
