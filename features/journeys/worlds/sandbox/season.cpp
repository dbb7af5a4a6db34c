#include "tasks.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::JourneyPart {

// Keys and passes

/// The factory books on the hour, up to what it holds.
void Rules::produce()
{
    const auto hour = m_server.clock.now() / 3600;
    const auto last = std::exchange(journey.factoryHour, hour);
    if (last > 0 && hour > last && journey.factory < storage())
        journey.factory = int(std::min<qint64>(storage(), journey.factory + (hour - last) * productionPerDay() / 24));
}

Json Rules::factoryJson() const
{
    return Json::object({{"amount", journey.factory},
                         {"storage", storage()},
                         {"productionPerDay", productionPerDay()},
                         {"nextBooking", (m_server.clock.now() / 3600 + 1) * 3600}});
}

void Rules::collectKeys()
{
    if (journey.factory == 0)
        throw Refusal{42, "The factory is empty"};
    journey.keys += std::exchange(journey.factory, 0);
    push("plus-key-factory-collect", {{"plusKeyStorage", factoryJson()}});
    pushKeys();
}

void Rules::fillFactory(bool full)
{
    journey.factory = full ? storage() : 0;
    push("plus-key-factory-collect", {{"plusKeyStorage", factoryJson()}});
}

void Rules::addPass(const QString &slug)
{
    if (!journey.passes.contains(slug))
        journey.passes += slug;
    openChapters();
    push("plus-pass-purchase", {{"plusPasses", Json(journey.passes)}});
    push("plus-key-factory-collect", {{"plusKeyStorage", factoryJson()}});
}

// The end of the journey

Json Rules::finishedJson()
{
    bool finished = true, regular = true, plus = true, bonus = true;
    for (const auto &world : worlds()) {
        if (world.event || world.locked)
            continue;
        const auto &states = journey.worlds[QString::fromLatin1(world.slug)].chapters;
        for (const auto &chapter : world.chapters) {
            const int chests = states[chapter.number - 1].nodes.last().collected();
            const bool extra = chapter.vault || chapter.hidden;
            (chapter.plus ? plus : extra ? bonus : regular) &= chests == 3;
            finished = finished && (chapter.plus || extra || chests > 0);
        }
    }
    const bool complete = journey.ending == 2;
    return Json::object({{"finished", finished || journey.ending > 0},
                         {"completedRegularChapters", regular || complete},
                         {"completedPlusChapters", plus || complete},
                         {"completedBonusChapters", bonus || complete}});
}

void Rules::finish(int ending)
{
    journey.ending = ending;
    push("journey-finished-updated", {{"journeyFinished", finishedJson()}});
}

void Rules::restart()
{
    journey = {.keys = journey.keys,
               .factory = journey.factory,
               .factoryHour = journey.factoryHour,
               .passes = journey.passes,
               .replays = journey.replays + 1};
    m_server.cancelAlarm(m_player, "journey time");
}

// What is for sale

static QList<Order> passItems()
{
    const auto pass = [](int number, int tier, int keys) {
        const auto slug = QStringLiteral("journey-pass%1").arg(number);
        return Order{.slug = slug,
                     .tier = tier,
                     .goods = {{"Journey4PlusPass", 1, slug},
                               {"Journey4PlusKeys", keys},
                               {"Journey4PlusKeyProduction", 24 * passSize(number)},
                               {"Journey4PlusKeysStorage", 3 * passSize(number)}}};
    };
    QList<Order> items{pass(1, 499, 5), pass(2, 999, 12), pass(3, 1999, 30)};
    items[1].goods += Reward{"chips", 250'000};
    items[2].goods += {Reward{"chips", 900'000}, Reward::cosmetic("hat-top")};
    return items;
}

static QList<Order> keyItems()
{
    return {{.slug = "journey-keys-5", .tier = 299, .goods = {{"Journey4PlusKeys", 5}}},
            {.slug = "journey-keys-12", .tier = 499, .goods = {{"Journey4PlusKeys", 12}}},
            {.slug = "journey-keys-30", .tier = 999, .goods = {{"Journey4PlusKeys", 30}}}};
}

void sellPasses(Server &server)
{
    for (const auto &item : passItems() + keyItems())
        server.till.addItem(item);
    for (const auto *kind : {"journey4pluskeys", "journey4pluskey"})
        server.book(kind, [&](Player &player, const Reward &reward) {
            Rules rules(server, player);
            rules.journey.keys += reward.amount;
            rules.pushKeys();
        });
    server.book("journey4pluspass",
                [&](Player &player, const Reward &reward) { Rules(server, player).addPass(reward.subType); });
    // These kinds come with the pass, and with the stage that is collected.
    for (const auto *kind : {"journey4pluskeyproduction", "journey4pluskeysstorage", "journey4nodeunlock"})
        server.book(kind, [](Player &, const Reward &) { });
    server.answer("journey4/user/world/plus-items", [&server](Player &player, const Json &) {
        Rules rules(server, player);
        const auto item = [](const Order &order) {
            return Json::object({{"slug", order.slug},
                                 {"price", order.tier / 100.0},
                                 {"priceFormat", "{currency}{price}"},
                                 {"currency", "$"},
                                 {"currencyIso", "USD"},
                                 {"mobileUsdPrice", order.tier},
                                 {"goods", toJson(order.goods)}});
        };
        return inData({{"worldDetail", rules.worldJson(rules.world())},
                       {"plusKeyShopItems", arrayOf(keyItems(), item)},
                       {"plusPassShopItems", arrayOf(passItems(), item)}});
    });
}

void addSeasonSwitches(Server &server)
{
    server.choice("journey.passes", "Plus passes", {"none", "1", "2", "3", "all"},
                  [&server](Player &player, const QString &wanted) {
                      Rules rules(server, player);
                      if (wanted == u"none")
                          rules.journey.passes.clear();
                      for (int pass = 1; pass <= 3; ++pass) {
                          if (wanted == u"all" || wanted == QString::number(pass))
                              rules.addPass(u"journey-pass%1"_s.arg(pass));
                      }
                  });
    // Its story ends with a crystal stone that these open.
    server.onDeed("newcomer", [&server](Player &player, const Deed &) { Rules(server, player).fillFactory(true); });
    server.choice("journey.factory", "The key factory", {"full", "empty"},
                  [&server](Player &player, const QString &wanted) {
                      Rules rules(server, player);
                      rules.fillFactory(wanted == u"full");
                  });
    server.choice("journey.end", "The journey", {"goes on", "finished", "complete"},
                  [&server](Player &player, const QString &wanted) {
                      Rules(server, player).finish(wanted == u"complete" ? 2 : wanted == u"finished" ? 1 : 0);
                  });
    server.button("journey.newSeason", "A new season, from the next start", [&server](Player &player) {
        auto &season = server.state<Season>();
        season = {season.number + 1, server.clock.in(-1h), server.clock.in(24h * 30)};
        player.state<Journey>() = {.renewed = true};
    });
    server.switches.toggle("journey.tutorial", "The totem tells its stories, from the next start", true,
                           [&server](bool on) { server.contents.set("features/journey4/tutorial", on); });
    // The trailer would lie over a new player's first lobby.
    server.contents.set("features/journey4/announcement/greets", false);
    server.switches.toggle("journey.greeting", "New players see the trailer, from the next start", false,
                           [&server](bool on) { server.contents.set("features/journey4/announcement/greets", on); });
}

} // namespace Backend::JourneyPart
