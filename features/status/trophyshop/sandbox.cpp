#include "sandbox/server.h"
#include "sandbox/texts.h"

using namespace Qt::StringLiterals;

namespace Backend::TrophyPart {

/// Turned by a switch, for one purchase.
struct Mood {
    bool refuses = false;
};

/// Goods that are all changed at once.
struct Shelf {
    qint64 ahead = 0; // seconds by which this player's assortments end earlier
    qint64 boughtIn = 0; // the number of the assortment
    QMap<QString, int> bought; // by item
    SAVED(ahead, boughtIn, bought)
};

struct Cabinet {
    qint64 trophies = 600;
    qint64 gems = 120;
    Shelf forTrophies;
    Shelf forGems;
    SAVED_AS("premiumshop", trophies, gems, forTrophies, forGems)
};

/// What is sold for one currency.
struct Counter {
    qint64 lasts; // each assortment
    Shelf Cabinet::*shelf;
    qint64 Cabinet::*balance;
};
constexpr Counter trophyCounter{3 * Clock::secondsADay, &Cabinet::forTrophies, &Cabinet::trophies};
constexpr Counter gemCounter{Clock::secondsADay, &Cabinet::forGems, &Cabinet::gems};

struct Ware {
    Reward reward;
    qint64 price = 0;
    int maximum = 0;
    Title description;
    int rank = 0; // of achievements, that the player needs
    int id = 0;
};

// Both counters have them.
const Title handOfJokers{"A whole hand of jokers.", "Eine ganze Hand voller Joker.", "Cała ręka pełna jokerów."};
const Title longNight{"Jokers enough for a long night.", "Genug Joker für eine lange Nacht.",
                      "Tyle jokerów, że starczy na długą noc."};

Reward booster(const Name &type, const char *multiplier, qint64 spins)
{
    return Reward{type, spins}.with("multiplier", multiplier);
}

Shelf &shelfOf(Player &player, const Counter &counter)
{
    return player.state<Cabinet>().*counter.shelf;
}

qint64 assortmentNumber(const Server &server, Player &player, const Counter &counter)
{
    return (server.clock.now() + shelfOf(player, counter).ahead) / counter.lasts;
}

qint64 assortmentEnd(const Server &server, Player &player, const Counter &counter)
{
    return (assortmentNumber(server, player, counter) + 1) * counter.lasts - shelfOf(player, counter).ahead;
}

/// Puts their numbers on the goods of an assortment.
QList<Ware> labelled(Server &server, Player &player, const Counter &counter, QList<Ware> wares)
{
    const auto number = assortmentNumber(server, player, counter);
    int id = int(number % 10'000) * 100 + (counter.balance == gemCounter.balance ? 10'000'000 : 0);
    for (auto &ware : wares)
        ware.id = ++id;
    if (auto &shelf = shelfOf(player, counter); std::exchange(shelf.boughtIn, number) != number)
        shelf.bought.clear();
    return wares;
}

/// Eight for gems, in another order and at other prices every day.
QList<Ware> jewelsOf(Server &server, Player &player)
{
    Dice dice(player.id, assortmentNumber(server, player, gemCounter));
    QList<Ware> wares{
        {{"joker", dice.between(2, 4)},
         15,
         3,
         {"Jokers for boosters and second chances.", "Joker für Booster und zweite Chancen.",
          "Jokery na boostery i drugie szanse."}},
        {{"goldenslot", 1},
         40,
         1,
         {"A game of your choice shines in gold for a day.", "Ein Spiel deiner Wahl glänzt einen Tag lang golden.",
          "Wybrana przez ciebie gra przez jeden dzień lśni złotem."}},
        {{"chips", dice.between(8, 15) * 10'000},
         12,
         0,
         {"A purse of chips, straight into your wallet.", "Ein Beutel Chips, direkt auf dein Konto.",
          "Sakiewka żetonów prosto na twoje konto."}},
        {booster("xp-booster", "3", 30),
         30,
         2,
         {"Three times the experience, for 30 spins.", "Dreifache Erfahrung, 30 Spins lang.",
          "Trzy razy więcej doświadczenia przez 30 spinów."}},
        {{"joker", 25}, 140, 1, handOfJokers}};
    wares = dice.shuffled(wares);
    wares.insert(2,
                 {Reward::cosmetic("hat-crown").with("path", "hat"),
                  60,
                  1,
                  {"A crown for your avatar.", "Eine Krone für deinen Avatar.", "Korona dla twojego awatara."}});
    wares.insert(3,
                 {{"chips", 12'000'000},
                  900,
                  0,
                  {"A mountain of chips for patient collectors.", "Ein Berg von Chips für geduldige Sammler.",
                   "Góra żetonów dla cierpliwych zbieraczy."}});
    wares.insert(4, {{"joker", 60}, 300, 1, longNight, 6});
    return labelled(server, player, gemCounter, wares);
}

/// Eight that are always there, and four that change.
QList<Ware> waresOf(Server &server, Player &player)
{
    QList<Ware> wares{
        {{"chips", 250'000},
         400,
         0,
         {"A fine pile of chips, straight into your wallet.", "Ein schöner Stapel Chips, direkt auf dein Konto.",
          "Ładny stos żetonów prosto na twoje konto."}},
        {{"joker", 5},
         120,
         3,
         {"Five jokers, for boosters and second chances.", "Fünf Joker für Booster und zweite Chancen.",
          "Pięć jokerów na boostery i drugie szanse."}},
        {{"chips", 50'000},
         100,
         0,
         {"A handful of chips for the next few spins.", "Eine Handvoll Chips für die nächsten Spins.",
          "Garść żetonów na kilka następnych spinów."}},
        {booster("xp-booster", "3", 40),
         150,
         1,
         {"Three times the experience, for 40 spins.", "Dreifache Erfahrung, 40 Spins lang.",
          "Trzy razy więcej doświadczenia przez 40 spinów."}},
        {booster("piggy-bank-booster", "2", 60),
         180,
         2,
         {"Your piggy bank fills twice as fast, for 60 spins.",
          "Dein Sparschwein füllt sich 60 Spins lang doppelt so schnell.",
          "Twoja skarbonka przez 60 spinów napełnia się dwa razy szybciej."}},
        {{"goldenslot", 3},
         550,
         1,
         {"Turns a game of your choice golden for three days.", "Macht ein Spiel deiner Wahl drei Tage lang golden.",
          "Zmienia wybraną przez ciebie grę w złotą na trzy dni."}},
        {{"chips", 1'500'000},
         1800,
         0,
         {"A mountain of chips for a true champion.", "Ein Berg von Chips für echte Champions.",
          "Góra żetonów dla prawdziwych mistrzów."}},
        {booster("jackpot-booster", "5", 25),
         900,
         2,
         {"Five times the chance of a jackpot, for 25 spins.", "Fünffache Jackpot-Chance, 25 Spins lang.",
          "Pięć razy większa szansa na jackpot przez 25 spinów."}}};
    const QList<Ware> changing{
        {{"joker", 25}, 520, 2, handOfJokers},
        {{"joker", 60}, 1100, 1, longNight},
        {{"sticker-pack", 1, "tier-3"},
         320,
         5,
         {"A pack with at least one sticker of three stars.", "Ein Päckchen mit mindestens einem Drei-Sterne-Sticker.",
          "Paczka z co najmniej jedną naklejką z trzema gwiazdkami."}},
        {booster("clubs-level-booster", "2", 100),
         260,
         0,
         {"Twice the points for your club, for 100 spins.", "Doppelte Punkte für deinen Club, 100 Spins lang.",
          "Dwa razy więcej punktów dla twojego klubu przez 100 spinów."}},
        {booster("fish-n-chips-booster", "2", 50),
         220,
         3,
         {"Twice the bait, for 50 spins.", "Doppelt so viele Köder, 50 Spins lang.",
          "Dwa razy więcej przynęty przez 50 spinów."}},
        {booster("symbols-booster", "2", 80),
         340,
         0,
         {"Twice the chance of cards, for 80 spins.", "Doppelte Chance auf Karten, 80 Spins lang.",
          "Dwa razy większa szansa na karty przez 80 spinów."}},
        {booster("personal-jackpot-booster", "3", 50),
         700,
         2,
         {"Your own jackpot grows three times as fast.", "Dein eigener Jackpot wächst dreimal so schnell.",
          "Twój własny jackpot rośnie trzy razy szybciej."}}};
    const auto number = assortmentNumber(server, player, trophyCounter);
    const int more = server.switches.isOn("premiumshop.many") ? 16 : 4;
    for (int i = 0; i < more; ++i)
        wares += changing[(number * 3 + i) % changing.size()];

    return labelled(server, player, trophyCounter, wares);
}

Json itemOf(const Ware &ware, const Shelf &shelf, const QString &locale)
{
    return Json::object({{"Id", ware.id},
                         {"Title", ware.reward.type},
                         {"Description", ware.description.in(locale)},
                         {"Prize", ware.price},
                         {"Rewards", toJson({ware.reward})},
                         {"Requirements", Json::object({{"UserLevel", 0}, {"AchievementRank", ware.rank}})},
                         {"maximum", ware.maximum},
                         {"bought", shelf.bought.value(QString::number(ware.id))}});
}

Json::Member walletOf(Player &player)
{
    const auto &cabinet = player.state<Cabinet>();
    const auto gems = Json::object({{"currency", "achievement-gems"}, {"amount", cabinet.gems}});
    return {"wallet",
            Json::object({{"userId", player.id}, {"amount", cabinet.trophies}, {"currencies", Json::array({gems})}})};
}

Json inPayload(const Members &members)
{
    return Json::object({{"payload", Json::object(members)}});
}

Json itemsOf(Server &server, Player &player, const Counter &counter, const QList<Ware> &wares)
{
    const auto items
        = arrayOf(wares, [&](const Ware &ware) { return itemOf(ware, shelfOf(player, counter), player.locale); });
    return inPayload({{"items", items}, {"compositionEnd", assortmentEnd(server, player, counter) * 1000}});
}

Json bookItem(Server &server, Player &player, const Json &request)
{
    if (std::exchange(server.shared<Mood>().refuses, false))
        throw Refusal{45, "Not now"};
    const auto id = request["itemId"].toInteger();
    auto wares = waresOf(server, player);
    auto counter = trophyCounter;
    if (std::ranges::find(wares, id, &Ware::id) == wares.end()) {
        wares = jewelsOf(server, player);
        counter = gemCounter;
    }
    const auto ware = std::ranges::find(wares, id, &Ware::id);
    if (ware == wares.end())
        throw Refusal{40, "This assortment has ended"};
    auto &cabinet = player.state<Cabinet>();
    auto &shelf = cabinet.*counter.shelf;
    auto &bought = shelf.bought[QString::number(ware->id)];
    if (ware->maximum > 0 && bought >= ware->maximum)
        throw Refusal{41, "Sold out"};
    if (ware->price > cabinet.*counter.balance)
        throw Refusal{42, "Not enough in the wallet"};
    if (ware->rank > server.ask(player, "achievement rank").toInteger())
        throw Refusal{43, "The rank is too low"};
    ++bought;
    cabinet.*counter.balance -= ware->price;
    server.grant(player, {ware->reward});
    return inPayload({{"boughtItem", itemOf(*ware, shelf, player.locale)}, walletOf(player)});
}

} // namespace Backend::TrophyPart

void Backend::Features::trophyshop(Server &server)
{
    using namespace TrophyPart;
    server.events.addFeature("premiumshop", 5, 5);
    server.onDeed("newcomer",
                  [](Player &player, const Deed &) { player.state<Cabinet>() = {.trophies = 0, .gems = 0}; });
    server.answer("premiumshop/userinit", [](Player &player, const Json &) { return inPayload({walletOf(player)}); });
    server.answer("premiumshop/items", [&](Player &player, const Json &request) {
        return request["currency"].toText() == u"achievement-gems"
            ? itemsOf(server, player, gemCounter, jewelsOf(server, player))
            : itemsOf(server, player, trophyCounter, waresOf(server, player));
    });
    server.answer("premiumshop/bookItem",
                  [&](Player &player, const Json &request) { return bookItem(server, player, request); });

    const auto pushWallet
        = [&server](Player &player) { server.push(player, "_user_premiumshop", Json::object({walletOf(player)})); };
    for (const auto &kind : Names{"premiumshopcurrency", "secondarycurrency", "achievement-gems", "gems", "gem"}) {
        const auto balance = kind.contains(u"gem") ? &Cabinet::gems : &Cabinet::trophies;
        server.book(kind, [=](Player &player, const Reward &reward) {
            player.state<Cabinet>().*balance += reward.amount;
            pushWallet(player);
        });
    }
    server.provide("trophy wallet", [](Player &player, const Json &) { return walletOf(player).second; });

    server
        .choice("premiumshop.trophies", "Trophies", {"600", "0", "12345"},
                [=](Player &player, const QString &amount) {
                    player.state<Cabinet>().trophies = std::max(0LL, amount.toLongLong());
                    pushWallet(player);
                })
        .free
        = true;
    server.button("premiumshop.end", "The assortment ends in 20 s", [&](Player &player) {
        shelfOf(player, trophyCounter).ahead += assortmentEnd(server, player, trophyCounter) - server.clock.now() - 20;
    });
    server
        .choice("premiumshop.gemsEnd", "Seconds until the goods for gems end", {"10"},
                [&](Player &player, const QString &seconds) {
                    shelfOf(player, gemCounter).ahead
                        += assortmentEnd(server, player, gemCounter) - server.clock.now() - seconds.toInt();
                })
        .free
        = true;
    server.button("premiumshop.refuse", "Refuse the next purchase",
                  [&](Player &) { server.shared<Mood>().refuses = true; });
    server.switches.toggle(
        "premiumshop.bar", "Its icon comes first in the bar, from the next start", false,
        [&](bool on) { server.contents.set("features/premiumshop/slot-lobby-priority", on ? -50 : -1); });
    server.switches.toggle("premiumshop.many", "Twice as many items", false);
}
