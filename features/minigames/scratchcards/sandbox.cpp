#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::ScratchCardPart {

constexpr auto item = "match-three-card";
constexpr auto horseshoe = "symbol-horseshoe";
constexpr auto clover = "symbol-cloverleaf";
constexpr auto seven = "symbol-tripple-seven";
constexpr auto joker = "symbol-joker";

struct Tile {
    QString symbol;
    qint64 chips = 0;
    qint64 jokers = 0;
    SAVED(symbol, chips, jokers)
};

struct Card {
    QString type;
    QList<Tile> tiles;
    QList<int> turned;
    SAVED(type, tiles, turned)
};

/// The cards that wait, the current one first.
struct Cards {
    QList<Card> cards;
    SAVED_AS("scratch cards", cards)
};

struct Kind {
    Name type;
    qint64 least; // of a tile
    qint64 most;
    qint64 triple; // of the rarest symbol
};
const Kind kinds[] = {{"chips", 2'000, 25'000, 250'000},
                      {"joker", 1, 5, 500'000},
                      {"deluxe-chips", 50'000, 400'000, 2'500'000},
                      {"deluxe-joker", 3, 15, 1'000'000}};

const Kind &kindOf(const QString &type)
{
    const auto *kind = std::ranges::find_if(kinds, [&](const auto &kind) { return kind.type == type; });
    return kind == std::end(kinds) ? kinds[0] : *kind;
}

bool paysJokers(const QString &type)
{
    return type.endsWith(u"joker");
}

/// Five tiles of one symbol, and two of each other: every eighth choice of three are alike.
Card newCard(Dice &dice, const Kind &kind, bool triple = false)
{
    const bool jokers = paysJokers(kind.type);
    const auto symbols = dice.shuffled(QStringList{QString::fromLatin1(horseshoe), QString::fromLatin1(clover),
                                                   QString::fromLatin1(jokers ? joker : seven)});
    Card card{.type = kind.type};
    for (int i = 0; i < 9; ++i) {
        const auto value = dice.between(kind.least, kind.most);
        card.tiles += {.symbol = symbols[triple || i < 5 ? 0 : 1 + i % 2],
                       .chips = jokers ? 0 : value / 1000 * 1000,
                       .jokers = jokers ? value : 0};
    }
    card.tiles = dice.shuffled(card.tiles);
    return card;
}

qint64 bonusOf(const Card &card, const QString &symbol)
{
    const auto triple = kindOf(card.type).triple;
    return symbol == QLatin1StringView(horseshoe) ? triple * 2 / 5
        : symbol == QLatin1StringView(clover)     ? triple / 5
                                                  : triple;
}

qint64 tripleBonus(const Card &card)
{
    if (card.turned.size() < 3)
        return 0;
    const auto symbol = card.tiles[card.turned[0]].symbol;
    const bool alike = std::ranges::all_of(card.turned, [&](int tile) { return card.tiles[tile].symbol == symbol; });
    return alike ? bonusOf(card, symbol) : 0;
}

Json stateOf(const Card &card, bool collected = false)
{
    static const char *const states[] = {"NEW", "REVEAL1", "REVEAL2", "COLLECTABLE"};
    const auto bonus
        = [&](const char *symbol) { return Json::Member(symbol, bonusOf(card, QString::fromLatin1(symbol))); };
    const auto bonuses = paysJokers(card.type) ? Json::object({bonus(horseshoe), bonus(clover), bonus(joker)})
                                               : Json::object({bonus(horseshoe), bonus(clover), bonus(seven)});
    QList<Json> fields; // what lies covered is nobody's business until the card is over
    for (int i = 0; i < card.tiles.size(); ++i) {
        const auto &tile = card.tiles[i];
        fields += card.turned.size() == 3 || card.turned.contains(i)
            ? Json::object({{"item", tile.symbol}, {"chips", tile.chips}, {"jokers", tile.jokers}})
            : Json(nullptr);
    }
    return Json::object({{"matchThreeCard",
                          Json::object({{"status", collected ? "COLLECTED" : states[card.turned.size()]},
                                        {"type", card.type},
                                        {"fields", Json::array(fields)},
                                        {"revealed", arrayOf(card.turned, [](int tile) { return Json(tile); })},
                                        {"firstPriceChips", tripleBonus(card)},
                                        {"key", card.type == u"prize" ? Json::array({}) : bonuses}})}});
}

void tellCount(Server &server, Player &player)
{
    auto &inventory = player.state<Inventory>();
    if (const auto count = player.state<Cards>().cards.size(); count > 0)
        inventory.available[Name(item)] = count;
    else
        inventory.available.remove(Name(item));
    server.pushInventory(player);
}

void give(Server &server, Player &player, const QList<Card> &cards)
{
    player.state<Cards>().cards += cards;
    tellCount(server, player);
}

Card &current(Player &player)
{
    auto &cards = player.state<Cards>().cards;
    if (cards.isEmpty())
        throw Refusal{40, "There is no card"};
    return cards.first();
}

Json reveal(Player &player, int tile)
{
    auto &card = current(player);
    if (tile < 0 || tile >= card.tiles.size() || card.turned.contains(tile) || card.turned.size() == 3)
        throw Refusal{41, "This tile can't be turned"};
    card.turned += tile;
    return stateOf(card);
}

Json collect(Server &server, Player &player)
{
    auto &held = player.state<Cards>();
    if (current(player).turned.size() < 3)
        throw Refusal{42, "The card isn't finished"};
    const auto card = held.cards.takeFirst();
    Rewards won{{"chips", tripleBonus(card)}, {"joker", 0}};
    for (const int tile : card.turned) {
        won[0].amount += card.tiles[tile].chips;
        won[1].amount += card.tiles[tile].jokers;
    }
    won.removeIf([](const Reward &reward) { return reward.amount == 0; });
    server.grant(player, won);
    tellCount(server, player);
    return stateOf(card, true);
}

struct Offer {
    Name id;
    Name type;
    qint64 price; // in jokers, or in chips for a deluxe card
};
const Offer saleOffers[]
    = {{"card-small", "chips", 5}, {"card-joker", "joker", 10}, {"card-large", "deluxe-chips", 25}};
const Offer deluxeOffers[] = {{"deluxe-chips", "deluxe-chips", 500'000}, {"deluxe-joker", "deluxe-joker", 750'000}};

const Offer &offered(std::span<const Offer> offers, const Json &request)
{
    const auto id = request["itemId"].toText();
    for (const auto &offer : offers) {
        if (offer.id == id)
            return offer;
    }
    throw Refusal{43, "There is no such card"};
}

Json shopOf(std::span<const Offer> offers, const char *price)
{
    QList<Json> items;
    for (const auto &offer : offers) {
        const auto &kind = kindOf(offer.type);
        const bool jokers = paysJokers(offer.type);
        Members card{{"itemId", offer.id},
                     {"type", item},
                     {"subType", offer.type},
                     {price, offer.price},
                     {"maxChips", kind.triple + (jokers ? 0 : 3 * kind.most)}};
        if (jokers)
            card.emplaceBack("maxJokers", 3 * kind.most);
        items += Json::object(card);
    }
    return inData({{"shopItems", Json::array(items)}});
}

/// A tile that the backend configures.
Json tileOf(const char *view, const char *action, const char *parameter)
{
    return Json::object({{"_featureteaser",
                          Json::object({{"teaserTemplate", "Custom"},
                                        {"teaserAddress", view},
                                        {"action", action},
                                        {"param1", parameter},
                                        {"priority", 150}})}});
}

} // namespace Backend::ScratchCardPart

void Backend::Features::scratchcards(Server &server)
{
    using namespace ScratchCardPart;
    server.events.addFeature("match-three", 1, 1);
    server.events.add(
        {.slug = "match-three-sale", .type = "teasers", .subType = "match-three-sale", .teasers = [](Player &) {
             return tileOf("threeluckysymbols/teaser/sale", "open_overlay_scene", "threeluckysymbols/scenes/buyscene");
         }});
    server.events.add(
        {.slug = "match-three-deluxe", .type = "teasers", .subType = "match-three-deluxe", .teasers = [](Player &) {
             return tileOf("threeluckysymbolsdeluxe/teaser/shop", "openmatch3deluxe", "");
         }});
    server.answer("match-three/get", [](Player &player, const Json &) {
        const auto &cards = player.state<Cards>().cards;
        return cards.isEmpty() ? Json::object({{"matchThreeCard", nullptr}}) : stateOf(cards.first());
    });
    server.answer("match-three/reveal", [](Player &player, const Json &request) {
        return reveal(player, int(request["field"].toInteger(-1)));
    });
    server.answer("match-three/collect", [&](Player &player, const Json &) { return collect(server, player); });
    server.answer("match-three-sale/get", [](Player &, const Json &) { return shopOf(saleOffers, "JokerPrice"); });
    server.answer("match-three-deluxe/get", [](Player &, const Json &) { return shopOf(deluxeOffers, "chipsPrice"); });
    server.answer("match-three-sale/buy", [&](Player &player, const Json &request) {
        const auto &offer = offered(saleOffers, request);
        server.spendJokers(player, offer.price);
        give(server, player, {newCard(server.dice, kindOf(offer.type))});
        return Json();
    });
    server.answer("match-three-deluxe/buy", [&](Player &player, const Json &request) {
        const auto &offer = offered(deluxeOffers, request);
        server.spendChips(player, offer.price);
        give(server, player, {newCard(server.dice, kindOf(offer.type))});
        return Json();
    });

    for (const auto *kind : {item, "matchthree"})
        server.book(kind, [&](Player &player, const Reward &reward) {
            QList<Card> cards;
            for (qint64 i = 0; i < std::min<qint64>(reward.amount, 20); ++i)
                cards += newCard(server.dice, kindOf(reward.subType));
            give(server, player, cards);
        });
    server.choice("scratchcards.give", "A card arrives",
                  {"chips", "joker", "deluxe-chips", "deluxe-joker", "triple", "prize", "two"},
                  [&](Player &player, const QString &which) {
                      const bool triple = which == u"triple";
                      auto card = newCard(server.dice, kindOf(which), triple);
                      if (which == u"prize")
                          card.tiles[server.dice.between(0, 8)].symbol = u"watch"_s;
                      give(server, player, {card});
                      if (which == u"two")
                          give(server, player, {newCard(server.dice, kindOf(u"joker"_s))});
                  });
    // For pictures: a card with its first tiles turned.
    server.choice("scratchcards.turned", "Turns so many tiles of the card", {"0", "2", "3"},
                  [&](Player &player, const QString &count) {
                      for (int tile = 0; tile < count.toInt(); ++tile)
                          reveal(player, tile * 4);
                  });
}
