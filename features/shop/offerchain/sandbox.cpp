#include "sandbox/server.h"

#include <QFile>

using namespace std::chrono_literals;

namespace Backend::ChainPart {

constexpr int barNeeds = 200;
constexpr qint64 barBrings = 10'000'000;

struct Walk {
    int steps = 0; // done
    int points = 0;
    qint64 restsUntil = 0;
    qint64 end = 0;
    SAVED(steps, points, restsUntil, end)
};

struct Walks {
    QMap<QString, Walk> byChain;
    SAVED_AS("offer chains", byChain)
};

struct Step {
    int tier = 0;
    Rewards goods;
    int points = 0;
};

struct Chain {
    int id = 0;
    Name theme;
    bool small = true;
    QList<Step> steps;
};

const QList<Chain> &chains()
{
    static const QList<Chain> all{
        {13,
         "space",
         true,
         {{0, {{"chips", 800'000}}, 10},
          {0, {{"jackpotJoker", 5}}, 10},
          {299, {bought("chips", 299, 100), {"jackpotJoker", 10}}, 40},
          {0, {{"goldenslot", 1}}, 15},
          {0, {{"chips", 1'500'000}}, 20},
          {699, {bought("chips", 699, 150), {"jackpotJoker", 25}, {"goldenslot", 2}}, 80},
          {0, {{"jackpotJoker", 10}}, 15},
          {0, {{"chips", 2'500'000}}, 20},
          {999, {bought("chips", 999, 200), {"jackpotJoker", 60}}, 100}}},
        {14,
         "lagoon",
         false,
         {{0, {{"chips", 1'000'000}}},
          {499, {bought("chips", 499, 150), {"jackpotJoker", 20}}},
          {0, {{"jackpotJoker", 15}}},
          {0, {{"chips", 3'000'000}}},
          {999, {bought("chips", 999, 200), {"jackpotJoker", 80}, {"sticker-pack", 1, "tier-3"}}}}}};
    return all;
}

const Chain *chainOf(qint64 id)
{
    const auto found = std::ranges::find(chains(), id, &Chain::id);
    return found == chains().end() ? nullptr : &*found;
}

Walk &walkOf(Server &server, Player &player, const Chain &chain)
{
    auto &walk = player.state<Walks>().byChain[QString::number(chain.id)];
    const auto now = server.clock.now();
    const bool rested = walk.restsUntil != 0 && walk.restsUntil <= now;
    if (rested || walk.end <= now)
        walk = {.end = server.clock.in(28h)};
    return walk;
}

Json toJson(Server &server, Player &player, const Chain &chain, int place)
{
    const auto &walk = walkOf(server, player, chain);
    const auto &step = chain.steps[place];
    QList<Json> rewards;
    const auto goods = step.tier > 0 ? server.till.asInShop(player, step.tier, step.goods) : step.goods;
    if (step.tier > 0) {
        const auto item = QStringLiteral("chain-%1-%2").arg(chain.id).arg(place);
        QString cart;
        if (place == walk.steps) {
            const auto about = Json::object({{"chain", chain.id}, {"step", place}});
            cart = server.till.cart(
                player, {.slug = item, .tier = step.tier, .goods = goods, .kind = "offer chain", .data = about});
        }
        QList<Json> extras;
        for (const auto &extra : goods.sliced(1))
            extras += Json::object(
                {{"type", extra.type}, {"amount", extra.amount}, {"subType", extra.subType}, {"offerSlug", nullptr}});
        rewards += Json::object({{"type", "offer"},
                                 {"pricePoints",
                                  Json::object({{"priceMobile", step.tier},
                                                {"slug", item},
                                                {"cartId", cart},
                                                {"type", goods.first().type},
                                                {"amount", goods.first().amount},
                                                {"extras", Json::array(extras)}})}});
    } else {
        for (const auto &reward : goods)
            rewards += reward.toJson();
    }
    if (step.points > 0)
        rewards += Reward{"progressbar", step.points}.toJson();
    const bool done = place < walk.steps;
    return Json::object({{"order", place + 1},
                         {"rewards", Json::array(rewards)},
                         {"status",
                          done                      ? "collected"
                              : place == walk.steps ? "unlocked"
                                                    : "locked"},
                         {"collected", done}});
}

Json toJson(Server &server, Player &player, const Chain &chain)
{
    const auto walk = walkOf(server, player, chain);
    const bool rests = walk.restsUntil > 0;
    QList<Json> tiles;
    for (int place = 0; place < chain.steps.size(); ++place)
        tiles += toJson(server, player, chain, place);
    const bool waits = !rests && walk.steps < chain.steps.size() && chain.steps[walk.steps].tier == 0;
    Members members{{"chainId", chain.id},
                    {"status", rests ? "cooldown" : "active"},
                    {"tiles", Json::array(tiles)},
                    {"end", QDateTime::fromSecsSinceEpoch(walk.end, Qt::UTC).toString(Qt::ISODate)},
                    {"theme", server.switches.isOn("offer-chain.plain") ? Name("plain") : chain.theme},
                    {"tilesType", chain.small ? "small" : "big"},
                    {"collectableRewardsCnt", waits ? 1 : 0},
                    {"lockedUntil", rests ? walk.restsUntil * 1000 : -1}};
    if (chain.steps.first().points > 0) {
        members.emplaceBack("progressBar",
                            Json::object({{"collected", std::min(walk.points, barNeeds)},
                                          {"required", barNeeds},
                                          {"rewardType", "chips"},
                                          {"rewardAmount", barBrings},
                                          {"isProgressBarCollected", walk.points >= barNeeds}}));
    }
    return Json::object(members);
}

void finishStep(Server &server, Player &player, const Chain &chain)
{
    auto &walk = walkOf(server, player, chain);
    const auto before = walk.points;
    walk.points += chain.steps[walk.steps].points;
    if (before < barNeeds && walk.points >= barNeeds)
        server.grant(player, {{"chips", barBrings}});
    if (++walk.steps == chain.steps.size() && server.switches.is("offer-chain.then", "rests"))
        walk.restsUntil = server.clock.in(1h);
}

void pushStep(Server &server, Player &player, int chain, const Name &source)
{
    server.push(player, "_user_offer-chain",
                Json::object({{"payload", Json::object({{"chainId", chain}, {"source", source}})}}));
}

Reply picture(const QString &theme, const QString &file)
{
    const auto name = file.section(u'.', 0, 0);
    for (const auto &folder : {theme, QStringLiteral("space")}) { // the plain theme has only some of its own
        QFile drawing(QStringLiteral(":/drawings/offerchain/remote/%1/%2.webp").arg(folder, name));
        if (drawing.open(QFile::ReadOnly))
            return {drawing.readAll(), "image/webp"};
    }
    return Reply::missing();
}

void addPictures(Server &server)
{
    server.page("app_production/offer-chain/", [](const Request &request) {
        return picture(request.path.section(u'/', 2, 2), request.path.section(u'/', 3));
    });
    server.page("app_production/events/offer-chain/", [](const Request &request) {
        return picture(request.path.section(u'/', 3, 3), request.path.section(u'/', 5));
    });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const QByteArray theme : {"space", "lagoon", "plain"}) {
            const auto folder = "offer-chain/" + theme + '/';
            for (const auto *file : {"header", "arrow", "progress-currency", "footer_icon", "tile", "card_small_c1",
                                     "card_small_c2", "card_big_c1", "card_big_c2"})
                files.add(folder + file + ".png", "1");
            for (const QByteArray language : {"en", "de", "pl"}) {
                files.add(folder + "headline_" + language + ".png", "1");
                files.add("events/" + folder + "lobbyteaser/lobbyteaser_" + language + ".png", "1");
            }
        }
    });
}

} // namespace Backend::ChainPart

void Backend::Features::offerchain(Server &server)
{
    using namespace ChainPart;
    addPictures(server);
    server.events.addFeature("offer-chain", 5, 5);
    server.switches.toggle("offer-chain.second", "A second chain, with big steps", false);
    server.switches.toggle("offer-chain.plain", "A theme with a low header and plain cards", false);
    server.switches.toggle("offer-chain.none", "No chain", false);
    server.switches.toggle("offer-chain.in-bar", "The chain comes first in the bar", false,
                           [&](bool first) { server.contents.set("features/offer-chain/priority", first ? -2 : -1); });
    server.switches.choice("offer-chain.then", "After its last step, the chain", {"rests", "begins anew", "stays"});
    server.answer("offer-chain/v2/status", [&](Player &player, const Json &) {
        QList<Json> all;
        for (const auto &chain : chains()) {
            if (auto &walk = walkOf(server, player, chain);
                walk.steps == chain.steps.size() && server.switches.is("offer-chain.then", "begins anew"))
                walk = {.end = walk.end};
            if (!server.switches.isOn("offer-chain.none")
                && (chain.id == 13 || server.switches.isOn("offer-chain.second")))
                all += toJson(server, player, chain);
        }
        return Json::object({{"data", Json::array(all)}});
    });
    server.answer("offer-chain/v2/collect", [&](Player &player, const Json &request) {
        const auto *chain = chainOf(request["chainId"].toInteger());
        if (!chain)
            throw Refusal{60, "There is no such chain"};
        const auto walk = walkOf(server, player, *chain);
        if (walk.restsUntil > 0 || walk.steps == chain->steps.size() || chain->steps[walk.steps].tier > 0)
            throw Refusal{61, "This step isn't free"};
        server.grant(player, chain->steps[walk.steps].goods);
        finishStep(server, player, *chain);
        return Json::object({{"data", toJson(server, player, *chain)}});
    });
    server.till.onBook("offer chain", [&](Player &player, Order &order) {
        const auto *chain = chainOf(order.data["chain"].toInteger());
        auto &walk = walkOf(server, player, *chain);
        // An old cart still brings its goods, but no second step.
        if (walk.restsUntil == 0 && walk.steps == order.data["step"].toInteger())
            finishStep(server, player, *chain);
        server.setAlarm(player, "offer chain", server.clock.now(), Json(chain->id));
    });
    server.onAlarm("offer chain", [&](Player &player, const Alarm &alarm) {
        pushStep(server, player, int(alarm.data.toInteger()), "purchase");
    });
    const auto change = [&](const Name &name, const Name &title, auto alter) {
        server.button(name, title, [&, alter](Player &player) {
            alter(walkOf(server, player, chains().first()));
            pushStep(server, player, -1, "switch");
        });
    };
    change("offer-chain.rest", "The chain rests for 20 seconds",
           [&](Walk &walk) { walk.restsUntil = server.clock.in(20s); });
    change("offer-chain.bar", "The bar is nearly full", [](Walk &walk) { walk.points = barNeeds - 5; });
    change("offer-chain.third", "At a paid step", [](Walk &walk) { walk.steps = 2; });
    change("offer-chain.last", "At the last free step", [](Walk &walk) { walk.steps = 7; });
    change("offer-chain.end", "The chain ends in 10 seconds", [&](Walk &walk) { walk.end = server.clock.in(10s); });
}
