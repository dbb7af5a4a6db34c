/*
 * Answers requests about albums, packs and quick wins, and lets rounds, rewards and test buttons
 * feed them. Cards found in rounds wait in a limited number of slots until a collect request moves
 * them into the album; packs are bought or granted, then opened, then collected. A quick win goes
 * from pre-open or open to collectable and leaves the list when its prize is granted. The handlers
 * keep references to the server and to one shared Library, so both must outlive them. Most answers
 * return the whole status, built after the change.
 */
#include "collection.h"

using namespace Qt::StringLiterals;

namespace Backend::CardsPart {

namespace {

struct Price {
    int packages;
    int jokers;
};
// A purchase has to name both numbers of a row. The first row also gives the plain price of a
// pack.
constexpr Price prices[] = {{1, 8}, {3, 20}, {5, 30}, {10, 50}};

// Takes a slug or a theme, like bookPlan(), but throws on an unknown one, so handlers can use the
// result without a test for null.
const BookPlan &bookIn(const Json &slug)
{
    const auto *book = bookPlan(slug.toText());
    if (!book)
        throw Refusal{404, "There is no such book"};
    return *book;
}

// Serves both the list of options and the draw, so a drawn prize is one of those shown.
Json prizeTable()
{
    const Rewards prizes{{"chips", 20'000}, {"chips", 50'000}, {"chips", 250'000},
                         {"joker", 2},      {"joker", 5},      {"symbols-booster", 10}};
    return toJson(prizes);
}

void answerAlbum(Server &server, Library &library)
{
    server.answer("symbols/user/status", [&](Player &player, const Json &) { return library.status(player); });
    server.answer("symbols/user/books/overview", [&](Player &player, const Json &request) {
        return library.overview(player, request["activeOnly"].toBool());
    });
    server.answer("symbols/user/book/detail", [&](Player &player, const Json &request) {
        return library.detail(player, bookIn(request["bookSlug"]));
    });
    server.answer("symbols/user/book/leaderboard", [&](Player &player, const Json &request) {
        return library.race(player, bookIn(request["bookSlug"]));
    });
    server.answer("symbols/user/cards/view", [&](Player &player, const Json &request) {
        // Viewing a card clears both of its marks. Ids that match no card are passed over, and the
        // detail below already shows the marks gone.
        for (const auto &id : request["userCardIds"]) {
            for (auto &own : library.of(player).cards) {
                if (own.id == id.toInteger())
                    own.fresh = own.better = false;
            }
        }
        return library.detail(player, bookIn(request["bookSlug"]));
    });
}

void answerCollects(Server &server, Library &library)
{
    server.answer("symbols/user/cards/collect", [&](Player &player, const Json &) {
        auto &collection = library.of(player);
        const auto waits = [](const Win &win) { return win.status == u"pre-open"; };
        if (collection.found.isEmpty() && std::ranges::none_of(collection.wins, waits))
            throw Refusal{40, "No cards wait"};
        // Empties the waiting list and hands over its old contents in one step, so the same finds
        // can't be collected twice.
        library.collect(player, std::exchange(collection.found, {}));
        // Starts only after collect(), which may append wins for spare cards; doing that during
        // the loop could invalidate its iterators.
        for (auto &win : collection.wins) {
            if (waits(win))
                win.status = u"open"_s;
        }
        return library.status(player);
    });
    server.answer("symbols/user/chapter/collect", [&](Player &player, const Json &request) {
        // The list holds just the complete chapters that aren't paid yet, so a second request for
        // the same one ends in the refusal.
        for (const auto &chapter : library.status(player)["data"]["completedChapters"]) {
            if (chapter["userChapter"].toInteger() != request["userChapter"].toInteger())
                continue;
            library.of(player).paid += chapter["slug"].toText();
            server.pay(player, chapter["completionReward"].toInteger());
            return library.status(player);
        }
        throw Refusal{41, "This chapter doesn't pay"};
    });
    server.answer("symbols/user/book/collect", [&](Player &player, const Json &request) {
        const auto &book = bookIn(request["bookSlug"]);
        auto &collection = library.of(player);
        // finished is set when the last card comes in, paid when the reward is fetched, so a book
        // pays once.
        if (!collection.finished.contains(book.slug) || collection.paid.contains(book.slug))
            throw Refusal{42, "This book doesn't pay"};
        collection.paid += book.slug;
        server.pay(player, book.pays);
        return library.status(player);
    });
}

void answerPacks(Server &server, Library &library)
{
    server.answer("symbols/user/book/booster-pack", [&](Player &player, const Json &request) {
        const auto &book = bookIn(request["bookSlug"]);
        const auto points = arrayOf(QList<Price>(std::begin(prices), std::end(prices)), [](const Price &price) {
            return Json::object({{"JokerAmount", price.jokers},
                                 {"JokerAmountWas", nullptr},
                                 {"packageAmount", price.packages},
                                 {"cardAmountTotal", price.packages * cardsInPack},
                                 {"cardAmountPerPackage", cardsInPack},
                                 {"rarityCounts", Json::object({{"1", 3}, {"2", 1}, {"3", 1}})}});
        });
        return inData({{"book", library.bookJson(player, book)},
                       {"boosterPack",
                        Json::object({{"betSize", 5000},
                                      {"jokers", prices[0].jokers},
                                      {"bookSlug", book.slug},
                                      {"bookTheme", book.theme(player.locale)},
                                      {"fallback", false},
                                      {"cardAmount", cardsInPack},
                                      {"pricePoints", points}})}});
    });
    server.answer("symbols/user/booster-pack/buy", [&](Player &player, const Json &request) {
        const auto &book = bookIn(request["bookTheme"]);
        // Both numbers must match one row: 3 packages pass for 20 jokers but not for 8. The end is
        // tested first, as it has no price to read.
        const auto price = std::ranges::find(prices, int(request["packageAmount"].toInteger()), &Price::packages);
        if (price == std::end(prices) || price->jokers != request["jokerPrice"].toInteger())
            throw Refusal{43, "This isn't the price"};
        // Leaves active and expired books, so packs can still be bought between end and close.
        if (library.standing(book) == Standing::Upcoming || library.standing(book) == Standing::Closed)
            throw Refusal{44, "This book has no packs"};
        if (server.switches.isOn("symbols.pack-fails")) {
            // The switch works for one purchase. The player gets a waiting quick win in place of
            // the pack and keeps the jokers, as the return comes before the payment.
            server.switches.turn("symbols.pack-fails", "off");
            library.findQuickWin(player, "pre-open", 5000);
            const auto wins = library.winsJson(library.of(player));
            // The new win is the last one, since findQuickWin() appends and winsJson() without its
            // filter keeps each entry.
            server.push(
                player, "_user_symbols:quickwin-alternative",
                Json::object(
                    {{"quickwin", wins.at(wins.size() - 1)},
                     {"data",
                      Json::object(
                          {{"bookTheme", book.theme(player.locale)},
                           {"bookTitle", book.title.in(player.locale)},
                           {"betSize", 5000},
                           {"boosterPackConfig",
                            Json::object({{"slug", "pack"}, {"type", "normal"}, {"cardsAmount", cardsInPack}})}})}}));
            return library.status(player);
        }
        // Payment comes first: should it throw, no pack is added.
        server.spendJokers(player, price->jokers);
        library.addPack(player, book, price->packages);
        return library.status(player);
    });
    // Only the first pack can be opened or collected, and the request has to name its id. The
    // reference points into the list, so it must not be used after a change there. The handlers
    // copy this local lambda, as they outlive the function.
    const auto current = [&library](Player &player, const Json &request) -> Pack & {
        auto &packs = library.of(player).packs;
        if (packs.isEmpty() || packs.first().id != request["boosterPackId"].toInteger())
            throw Refusal{45, "There is no such pack"};
        return packs.first();
    };
    server.answer("symbols/user/booster-pack/open", [&library, current](Player &player, const Json &request) {
        current(player, request).open = true;
        return library.status(player);
    });
    server.answer("symbols/user/booster-pack/collect", [&library, current](Player &player, const Json &request) {
        if (!current(player, request).open)
            throw Refusal{46, "This pack is sealed"};
        // Taking the pack out makes the next one current. Its cards go straight into the album and
        // need no slots.
        const auto pack = library.of(player).packs.takeFirst();
        library.collect(player, pack.cards);
        return library.status(player);
    });
    server.answer("symbols/user/card-extension/buy", [&](Player &player, const Json &) {
        auto &collection = library.of(player);
        // The slots can be bought again only after their time has run out, so two periods never
        // add up.
        if (library.hasSlots(collection))
            throw Refusal{47, "The slots are open"};
        server.spendJokers(player, slotsPrice);
        collection.slotsEnd = server.clock.now() + slotsLast;
        return library.status(player);
    });
}

void answerQuickWins(Server &server, Library &library)
{
    server.answer("symbols/quick-win/init",
                  [&](Player &, const Json &) { return inData({{"rewardOptions", prizeTable()}}); });
    server.answer("symbols/quick-win/draw", [&](Player &player, const Json &) {
        auto &wins = library.of(player).wins;
        // Spins are drawn in the order they came, as wins are appended.
        const auto next = std::ranges::find(wins, u"open"_s, &Win::status);
        if (next == wins.end())
            throw Refusal{48, "No spin is left"};
        next->status = u"collectable"_s;
        // Settles one prize without granting it yet. Collecting relies on this entry when it reads
        // the first reward.
        next->rewards = {server.dice.pick(rewardsFrom(prizeTable()))};
        return inData({{"quickWins", Json::object({{"wins", library.winsJson(library.of(player))}})}});
    });
    server.answer("symbols/quick-win/collect", [&](Player &player, const Json &) {
        auto &wins = library.of(player).wins;
        const auto drawn = std::ranges::find(wins, u"collectable"_s, &Win::status);
        if (drawn == wins.end())
            throw Refusal{49, "No prize waits"};
        // A copy, because erase() invalidates the iterator while the prize is still to be granted
        // and answered.
        const auto prize = *drawn;
        wins.erase(drawn);
        server.grant(player, prize.rewards);
        library.pushWins(player); // the answer lists no more than the spins
        return inData(
            {{"quickWins", Json::object({{"wins", library.winsJson(library.of(player), true)}})},
             {"collectedWin",
              Json::object({{"id", prize.id}, {"status", "collected"}, {"reward", prize.rewards.first().toJson()}})}});
    });
}

/// The cards that the player still misses of some chapters.
void findMissing(Library &library, Player &player, const QStringList &chapters)
{
    // Goes through Kyoto alone. With the album from Library::begin(), the gardens lack 1 card, the
    // tea house 2, the kitchen 4 and the festival 6, 13 in all. The limit of slots isn't applied.
    for (const auto &card : cardsOf(*bookPlan(u"kyoto"_s))) {
        if (chapters.contains(card.chapter->slug) && !library.of(player).cards.contains(card.slug))
            library.find(player, card.slug, 1000);
    }
    library.pushFound(player);
}

void addSwitches(Server &server, Library &library)
{
    const auto find = [&](const char *name, const char *title, const QString &card, qint64 bet) {
        // The button outlives this call, so card and bet are captured by value.
        server.button(name, title, [&library, card, bet](Player &player) {
            library.find(player, card, bet);
            library.pushFound(player);
        });
    };
    // The three fit the album from Library::begin(): the festival holds 2 cards, so its fourth is
    // new; the shrines are held at 1000, so a copy at 50'000 is better and one at 100 spare.
    find("symbols.find", "Find a new card", u"kyoto-festival-4"_s, 1000);
    find("symbols.find-better", "Find a better copy", u"kyoto-shrines-1"_s, 50'000);
    find("symbols.find-spare", "Find a spare card", u"kyoto-shrines-2"_s, 100);
    server.button("symbols.find-quick-win", "Find a quick-win card", [&](Player &player) {
        library.findQuickWin(player, "pre-open", 1000);
        library.pushFound(player);
    });
    server.button("symbols.fill-slots", "Fill all slots", [&](Player &player) {
        auto &collection = library.of(player);
        const auto room = standardSlots + (library.hasSlots(collection) ? extraSlots : 0);
        auto cards = library.runningCards();
        // Completing a chapter has a switch of its own.
        cards.removeIf([](const CardPlan &card) { return card.place == cardsInChapter - 1; });
        // find() appends to the very list whose size is tested here. Without the test for empty
        // cards, anyCard() would give an empty slug, find() would ignore it and the loop would
        // never end.
        while (!cards.isEmpty() && collection.found.size() < room) // between two books there are none
            library.find(player, library.anyCard(cards), 1000);
        library.pushFound(player);
    });
    for (const auto &[name, title, chapters] :
         {std::tuple("symbols.complete-chapter", "Find what completes a chapter", QStringList{u"kyoto-gardens"_s}),
          {"symbols.complete-two", "Find what completes two chapters", {u"kyoto-gardens"_s, u"kyoto-tea-house"_s}},
          {"symbols.complete-book",
           "Find what completes the book",
           {u"kyoto-gardens"_s, u"kyoto-tea-house"_s, u"kyoto-kitchen"_s, u"kyoto-festival"_s}}}) {
        // Copies the chapters, since the list they come from is gone after the loop.
        server.button(name, title, [&library, chapters](Player &player) { findMissing(library, player, chapters); });
    }
    for (const auto &[name, title, packages] :
         {std::tuple("symbols.small-pack", "Give a small pack", 1), {"symbols.large-pack", "Give a large pack", 5}}) {
        // The small pack holds 5 cards, the large one 25.
        server.button(name, title, [&library, packages](Player &player) {
            library.addPack(player, *bookPlan(u"kyoto"_s), packages);
            library.pushPack(player);
        });
    }
    server.button("symbols.quick-wins", "Three quick-win spins", [&](Player &player) {
        // These are open already, so they can be drawn without collecting anything first.
        for (int i = 0; i < 3; ++i)
            library.findQuickWin(player, "open", 1000);
        library.pushWins(player);
    });
    server.switches.toggle("symbols.pack-fails", "The next pack can't be had", false);
    server.switches.toggle("symbols.own-offer", "New York has an offer of its own", false);
    server.switches.toggle("symbols.long-history", "A history of sixty books", false);
    server.switches.toggle("symbols.offer", "An offer for the whole collection", false, [&server](bool on) {
        server.contents.set("features/symbols/offer-slug", on ? Json("royal-deal") : Json(nullptr));
    });
    // hasSlots() asks for an end later than now, so setting it to now closes them at once.
    server.button("symbols.end-slots", "The extra slots end",
                  [&](Player &player) { library.of(player).slotsEnd = server.clock.now(); });
}

} // namespace

} // namespace Backend::CardsPart

void Backend::Features::cards(Server &server)
{
    using namespace CardsPart;
    auto &library = server.shared<Library>();
    server.events.addFeature("symbols", 4, 4);
    answerAlbum(server, library);
    answerCollects(server, library);
    answerPacks(server, library);
    answerQuickWins(server, library);
    addSwitches(server, library);
    addPictures(server);

    // Goes around Library::of(), which would fill the album: with begun already set, a newcomer
    // starts without cards.
    server.onDeed("newcomer", [](Player &player, const Deed &) { player.state<Collection>().begun = true; });
    server.onRound([&](Player &player, const Round &round) {
        const auto &collection = library.of(player);
        const auto room = standardSlots + (library.hasSlots(collection) ? extraSlots : 0);
        // Pre-open wins take up slots just as cards do, 5 in all or 8 with the extension. When
        // they are full, a round finds nothing.
        const auto found = collection.found.size() + std::ranges::count(collection.wins, u"pre-open"_s, &Win::status);
        const auto luck = server.ask(player, "booster", "symbols").toInteger(1);
        // Luck 1 gives a chance of one in 6, luck 2 one in 3 and luck 3 one in 2; from 4 on the
        // whole-number division yields 1 or 0, and the outer qMax makes that 1. The inner one
        // prevents a division by zero.
        if (found >= room || !server.dice.oneIn(qMax<qint64>(1, 6 / qMax<qint64>(1, luck))))
            return;
        // One find in fifteen is a quick win, the others are cards. Between books cardFor() gives
        // an empty slug, and the waiting list stays as it is.
        if (server.dice.oneIn(15))
            library.findQuickWin(player, "pre-open", round.bet);
        else
            library.find(player, library.cardFor(player, round.game), round.bet);
        library.pushFound(player);
    });
    server.book("symbolsboosterpack", [&](Player &player, const Reward &reward) {
        const auto *book = bookPlan(reward.subType);
        // An unknown book falls back to Kyoto, and the amount is held between 1 and 5 packages,
        // which is 5 to 25 cards.
        library.addPack(player, book ? *book : *bookPlan(u"kyoto"_s), int(qBound(qint64(1), reward.amount, qint64(5))));
        library.pushPack(player);
    });
    server.book("symbolsquickwin", [&](Player &player, const Reward &reward) {
        // The amount is held between 1 and 20: a reward of 0 still gives one spin, one of 100
        // gives twenty.
        for (int i = 0; i < qBound(qint64(1), reward.amount, qint64(20)); ++i)
            library.findQuickWin(player, "open", 1000);
        library.pushWins(player);
    });
}
