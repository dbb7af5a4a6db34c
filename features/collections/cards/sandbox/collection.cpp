/*
 * Keeps each player's album in the server's state and turns it into the JSON that requests and
 * pushes carry. Finds first go to a waiting list; collect() moves them into the album, where a
 * copy is new, better or spare, and enough spare ones become a quick-win spin. Packs bring their
 * own cards and take the same way through collect(). Times are stored in seconds, except for the
 * finish times of books, which like the JSON are in milliseconds. The marks for finished and paid
 * books are separate, so that a reward can wait to be fetched.
 */
#include "collection.h"

using namespace Qt::StringLiterals;

namespace Backend::CardsPart {

constexpr qint64 aDay = 24 * 60 * 60;
constexpr qint64 usualBet = 1000;
constexpr std::array<qint64, 3> leastBets{0, 10'000, 40'000};

// Gives seconds, hence the factor 1000 where callers write JSON. The first call fixes day 0 in the
// server's state and later calls count from it, backwards for negative numbers.
qint64 Library::day(int number)
{
    auto &first = m_server.state<FirstDay>();
    if (first.time == 0)
        first.time = m_server.clock.nextMidnight(); // books begin and end at night
    return first.time + number * aDay;
}

// A limit belongs to the period that it opens. On the day before day 0, New York (from -3 to 27)
// is active, Luxor (ended at -10, closing at 4) expired, Osaka (closing at -26) closed and Delphi
// (from 9) upcoming. The order of the enum must match the names in bookJson().
Standing Library::standing(const BookPlan &book)
{
    const auto now = m_server.clock.now();
    return now < day(book.start) ? Standing::Upcoming
        : now < day(book.end)    ? Standing::Active
        : now < day(book.close)  ? Standing::Expired
                                 : Standing::Closed;
}

/// A player who has collected for a while.
void Library::begin(Collection &collection)
{
    collection.begun = true;
    // Cards held in each of the five chapters, counted from the first place on. A book not named
    // here, such as Delphi, starts empty.
    const QMap<QString, QList<int>> held{
        {u"kyoto"_s, {8, 6, 7, 4, 2}},  {u"new-york"_s, {3, 2, 4, 0, 0}}, {u"luxor"_s, {8, 8, 7, 7, 6}},
        {u"osaka"_s, {8, 8, 8, 8, 8}},  {u"x-mas2"_s, {5, 3, 6, 2, 1}},   {u"paris"_s, {8, 8, 8, 8, 8}},
        {u"burano"_s, {4, 6, 2, 5, 3}}, {u"london"_s, {8, 8, 8, 8, 8}},   {u"rio"_s, {7, 3, 5, 1, 0}}};
    for (const auto &book : bookPlans()) {
        const auto counts = held.value(book.slug, {0, 0, 0, 0, 0});
        for (const auto &card : cardsOf(book)) {
            // The distance between two pointers into the same list is the chapter's index;
            // cardsOf() points into the very book it was given.
            const auto chapter = card.chapter - book.chapters.constData();
            if (card.place >= counts[chapter])
                continue;
            // One card is marked as new and another as a better copy. Both must lie within the
            // counts above: the tea house holds 6, so its sixth card is the last.
            const bool fresh = card.slug == u"kyoto-tea-house-6", better = card.slug == u"kyoto-kitchen-2";
            collection.cards[card.slug] = {++collection.lastId, usualBet * (better ? 5 : 1), fresh, better};
        }
        // What is full from the start counts as paid, or status() would offer it for collecting.
        for (qsizetype i = 0; i < counts.size(); ++i) {
            if (counts[i] == cardsInChapter)
                collection.paid += book.chapters[i].slug;
        }
        // Has to follow the loop over the cards, which isFull() looks up. The finish is set nine
        // days after the start, so that race() can rank the player.
        if (isFull(collection, book)) {
            collection.paid += book.slug;
            collection.finished[book.slug] = 1000 * day(book.start + 9);
        }
    }
}

// Fills the album on the first visit and afterwards hands out the same state, open to changes.
// Whoever sets begun beforehand keeps the album empty.
Collection &Library::of(Player &player)
{
    auto &collection = player.state<Collection>();
    if (!collection.begun)
        begin(collection);
    return collection;
}

bool Library::isFull(const Collection &collection, const BookPlan &book) const
{
    const auto cards = cardsOf(book);
    return std::ranges::all_of(cards, [&](const CardPlan &card) { return collection.cards.contains(card.slug); });
}

// Without found, this describes the card as the album has it; with found, a waiting copy compared
// with the album. A copy at 50'000 of a card owned at 1000 gives isNew false, isHighBetSize true
// and betSize 50'000. The card needs its chapter, so it must come from a known slug.
Json Library::cardJson(const Collection &collection, const CardPlan &card, const FoundCard *found) const
{
    static constexpr const char *themes[] = {"Green", "Orange", "Violet"};
    const bool owned = collection.cards.contains(card.slug);
    const auto own = collection.cards.value(card.slug);
    Members members{{"slug", card.slug},
                    {"assetSlug", card.game},
                    {"gameSlug", card.game},
                    {"orderBy", card.place},
                    {"rarity", card.rarity},
                    {"chapterTheme", themes[card.chapter->theme]},
                    {"isNew", found ? !owned : own.fresh},
                    {"isHighBetSize", found ? owned && found->bet > own.bet : own.better},
                    {"isCollected", owned},
                    {"type", "collection-card"}};
    if (found || owned)
        members.emplaceBack("betSize", found ? found->bet : own.bet);
    if (owned)
        members.emplaceBack("userCard", own.id);
    return Json::object(members);
}

// Compares each copy with the album alone, so two waiting copies of one missing card both show as
// new.
Json Library::cardsJson(const Collection &collection, const QList<FoundCard> &cards) const
{
    return arrayOf(cards, [&](const FoundCard &found) { return cardJson(collection, cardPlan(found.slug), &found); });
}

Json Library::chapterJson(Player &player, const BookPlan &book, const ChapterPlan &chapter, bool withCards)
{
    const auto &collection = of(player);
    int held = 0;
    bool fresh = false, better = false;
    QList<Json> cards;
    for (const auto &card : cardsOf(book)) {
        if (card.chapter->slug != chapter.slug)
            continue;
        // A card that isn't owned comes out of the map as a blank one with id 0 and adds nothing
        // to the sums below.
        const auto own = collection.cards.value(card.slug);
        held += own.id > 0;
        fresh |= own.fresh;
        better |= own.better;
        cards += cardJson(collection, card);
    }
    // A chapter pays a twentieth of its book, 1'250'000 for one of Kyoto's. userChapter is the
    // number by which a request collects it. isCompleted goes by the cards, isCollected by the
    // payment.
    Members members{{"slug", chapter.slug},
                    {"title", chapter.title.in(player.locale)},
                    {"theme", chapter.theme}, // here as a number
                    {"orderBy", chapter.number},
                    {"completionReward", book.pays / 20},
                    {"cardTotalAmount", cardsInChapter},
                    {"cardCollectedAmount", held},
                    {"userChapter", chapter.number},
                    {"isCompleted", held == cardsInChapter},
                    {"isCollected", collection.paid.contains(chapter.slug)},
                    {"hasNewCards", fresh},
                    {"hasHighBetSizeCards", better}};
    if (withCards)
        members.emplaceBack("cards", Json::array(cards));
    return Json::object(members);
}

Json Library::bookJson(Player &player, const BookPlan &book, bool withChapters)
{
    static constexpr const char *names[] = {"upcoming", "active", "expired", "closed"};
    const auto &collection = of(player);
    int held = 0;
    bool fresh = false, better = false;
    for (const auto &card : cardsOf(book)) {
        const auto own = collection.cards.value(card.slug);
        held += own.id > 0;
        fresh |= own.fresh;
        better |= own.better;
    }
    const bool ownOffer = book.slug == u"new-york" && m_server.switches.isOn("symbols.own-offer");
    // userBook is null until a card is held, then the number plus one, so that Delphi doesn't come
    // out as 0.
    Members members{{"slug", book.slug},
                    {"title", book.title.in(player.locale)},
                    {"theme", book.theme(player.locale)},
                    {"flagTitle", book.title.in(player.locale)},
                    {"status", names[int(standing(book))]},
                    {"hasBoosterPacks", standing(book) != Standing::Upcoming},
                    {"boosterPackOfferSlug", ownOffer ? Json("royal-deal") : Json(nullptr)},
                    {"userBook", held > 0 ? Json(book.number + 1) : Json(nullptr)},
                    {"isCompleted", held == cardsInBook},
                    {"isCollected", collection.paid.contains(book.slug)},
                    {"hasNewCards", fresh},
                    {"hasHighBetSizeCards", better},
                    {"completionReward", book.pays},
                    {"cardTotalAmount", cardsInBook},
                    {"cardCollectedAmount", held},
                    {"start", 1000 * day(book.start)},
                    {"end", 1000 * day(book.end)},
                    {"closeAt", 1000 * day(book.close)}};
    if (withChapters)
        members.emplaceBack("chapters", arrayOf(book.chapters, [&](const ChapterPlan &chapter) {
                                return chapterJson(player, book, chapter, false);
                            }));
    return Json::object(members);
}

Json Library::overview(Player &player, bool activeOnly)
{
    QList<Json> books;
    for (const auto &book : bookPlans()) {
        // Goes by the start day, not by the standing: five books begin at day -70 or later, the
        // others at -370 or earlier. So activeOnly keeps Osaka even when it is closed.
        const bool isOld = book.start < -300;
        if (!activeOnly || !isOld)
            books += bookJson(player, book);
    }
    if (!activeOnly && m_server.switches.isOn("symbols.long-history")) {
        for (int i = 0; i < 52; ++i) {
            // Repeats the last five books in turn under other slugs: for i = 7 it takes index 7,
            // Burano, as "trip-7" with a start at day -1180.
            const auto &book = bookPlans()[5 + i % 5];
            books += bookJson(player, book, false)
                         .with("slug", u"trip-%1"_s.arg(i))
                         .with("status", "closed")
                         .with("start", 1000 * day(-900 - 40 * i));
        }
    }
    return inData({{"books", Json::array(books)}});
}

Json Library::detail(Player &player, const BookPlan &book)
{
    return inData({{"book", bookJson(player, book, false)},
                   {"bookChapters", arrayOf(book.chapters, [&](const ChapterPlan &chapter) {
                        return chapterJson(player, book, chapter, true);
                    })}});
}

Json Library::winsJson(const Collection &collection, bool onlySpins) const
{
    QList<Json> wins;
    for (const auto &win : collection.wins) {
        if (onlySpins && win.status != u"open")
            continue;
        // A win has no reward until it is drawn; zero chips fill the field until then.
        const auto reward = win.rewards.isEmpty() ? Reward{"chips", 0} : win.rewards.first();
        wins += Json::object({{"id", win.id},
                              {"status", win.status},
                              {"betSize", win.bet},
                              {"source", "duplicates"},
                              {"reward", reward.toJson()},
                              {"created", 1000 * win.created}});
    }
    return Json::array(wins);
}

// Describes the first pack, or gives null when there is none. Its cards are drawn already but
// listed only once it is open. The book is used without a test for null, so pack.book must be a
// known slug, as addPack() writes it.
Json Library::packJson(const Collection &collection, const QString &locale) const
{
    if (collection.packs.isEmpty())
        return nullptr;
    const auto &pack = collection.packs.first();
    Members members{{"id", pack.id},
                    {"status", pack.open ? 1 : 0},
                    {"bookSlug", pack.book},
                    {"bookTheme", bookPlan(pack.book)->theme(locale)},
                    {"packageAmount", pack.packages},
                    {"created", 1000 * pack.created}};
    if (pack.open)
        members.emplaceBack("cards", cardsJson(collection, pack.cards));
    return Json::object(members);
}

static qint64 spinsOf(const Collection &collection)
{
    return std::ranges::count(collection.wins, u"open"_s, &Win::status);
}

Json Library::status(Player &player)
{
    const auto &collection = of(player);
    QList<Json> books, chapters;
    for (const auto &book : bookPlans()) {
        for (const auto &chapter : book.chapters) {
            const auto json = chapterJson(player, book, chapter, false);
            // The request that collects a chapter searches this list, so the condition also
            // decides what can be paid.
            if (json["isCompleted"].toBool() && !json["isCollected"].toBool())
                chapters += json;
        }
        if (isFull(collection, book) && !collection.paid.contains(book.slug))
            books += bookJson(player, book);
    }
    // Progress is a percentage: 3 spare cards of 5 give 60. The maximum stays at the standard
    // slots, and the extra ones show in cardExtension.
    return inData({{"collectableMaxAmount", standardSlots},
                   {"collectableCards", cardsJson(collection, collection.found)},
                   {"collectableQuickWins", winsJson(collection)},
                   {"quickWinProgress", collection.spare * 100 / spareForSpin},
                   {"quickWinAmount", spinsOf(collection)},
                   {"boosterPackAmount", collection.packs.size()},
                   {"boosterPackCurrent", packJson(collection, player.locale)},
                   {"completedBooks", Json::array(books)},
                   {"completedChapters", Json::array(chapters)},
                   {"cardExtension",
                    Json::object({{"active", hasSlots(collection)},
                                  {"price", slotsPrice},
                                  {"type", 1},
                                  {"lifetime", slotsLast},
                                  {"end", collection.slotsEnd}})}});
}

// The card with the lowest bet decides. A missing one counts as 0 and leads to division 0; 39
// cards at 50'000 and one at 10'000 give division 1.
int Library::divisionOf(const Collection &collection, const BookPlan &book) const
{
    qint64 least = std::numeric_limits<qint64>::max();
    for (const auto &card : cardsOf(book))
        least = qMin(least, collection.cards.value(card.slug).bet);
    return least >= leastBets[2] ? 2 : least >= leastBets[1] ? 1 : 0;
}

Json Library::race(Player &player, const BookPlan &book)
{
    struct Rider {
        QString id;
        qint64 finished;
    };
    const auto &collection = of(player);
    const auto finished = collection.finished.value(book.slug);
    QList<Json> divisions;
    for (int number = 0; number < 3; ++number) {
        const auto name = u"%1-%2"_s.arg(book.slug).arg(number);
        const auto people = crowd(name, 10);
        QList<Rider> riders;
        for (int i = 0; i < people.size(); ++i) {
            Dice dice(name, i);
            // With dice.real() between 0 and 1, the first rider finishes after 12 to 17 percent of
            // the book's time and the tenth after 84 to 89. For Kyoto's 29 days, 12 percent is
            // about three and a half days.
            const auto way = (.12 + .08 * i + .05 * dice.real()) * double(day(book.end) - day(book.start));
            const auto time = 1000 * (day(book.start) + qint64(way));
            // Riders appear when their time has come, so the ranking fills up while the book runs.
            if (time <= m_server.clock.nowMs())
                riders += Rider{people[i].id, time};
        }
        const bool own = finished > 0 && divisionOf(collection, book) == number;
        if (own)
            riders += Rider{player.id, finished};
        std::ranges::sort(riders, {}, &Rider::finished);
        QList<Json> ranking;
        Json user = nullptr;
        for (const auto &rider : riders) {
            ranking
                += Json::object({{"rank", ranking.size() + 1}, {"userId", rider.id}, {"collected", rider.finished}});
            // Taken before the ranking is cut to ten, so a player in eleventh place still gets a
            // rank.
            if (rider.id == player.id)
                user = ranking.last();
        }
        // The bounds leave no gap: up to 9'999, 10'000 to 39'999, and from 40'000. Null stands for
        // no limit.
        divisions += Json::object({{"cluster", u"division-%1"_s.arg(number + 1)},
                                   {"maxLength", 10},
                                   {"betSizeMin", number > 0 ? Json(leastBets[number]) : Json(nullptr)},
                                   {"betSizeMax", number < 2 ? Json(leastBets[number + 1] - 1) : Json(nullptr)},
                                   {"isUserCluster", own},
                                   {"user", user},
                                   {"ranking", Json::array(ranking.mid(0, 10))}});
    }
    return inData({{"book", bookJson(player, book)}, {"leaderboards", Json::array(divisions)}});
}

QList<CardPlan> Library::runningCards()
{
    QList<CardPlan> cards;
    for (const auto &book : bookPlans()) {
        if (standing(book) == Standing::Active)
            cards += cardsOf(book);
    }
    return cards;
}

QString Library::anyCard(const QList<CardPlan> &cards)
{
    QList<double> weights;
    // Rarities 1 to 4 weigh 8, 4, 2 and 1. A chapter adds up to 4 * 8 + 2 * 4 + 2 + 1 = 43, of
    // which its last card has 1.
    for (const auto &card : cards)
        weights += 16 >> card.rarity;
    return cards.isEmpty() ? QString() : cards[m_server.dice.weighted(weights)].slug;
}

QString Library::cardFor(Player &player, const QString &game)
{
    const auto cards = runningCards();
    auto missing = cards;
    missing.removeIf([&](const CardPlan &card) { return card.game != game || of(player).cards.contains(card.slug); });
    // If the game has missing cards, half the draws are among those. The others are among all
    // running cards, whatever their game, and may bring a spare copy. With no running book the
    // slug is empty.
    return anyCard(missing.isEmpty() || !m_server.dice.oneIn(2) ? cards : missing);
}

// Puts a card on the waiting list, from which collect() takes it. An empty slug means that there
// was nothing to draw. The number of slots isn't checked here.
void Library::find(Player &player, const QString &card, qint64 bet)
{
    if (card.isEmpty())
        return;
    of(player).found += FoundCard{card, bet};
    m_server.tell(player, "card found");
}

void Library::findQuickWin(Player &player, const char *status, qint64 bet)
{
    auto &collection = of(player);
    // Cards, wins and packs draw their ids from one counter, so no id occurs twice in a
    // collection.
    collection.wins += Win{++collection.lastId, QString::fromLatin1(status), bet, m_server.clock.now(), {}};
}

void Library::collect(Player &player, const QList<FoundCard> &cards)
{
    auto &collection = of(player);
    for (const auto &found : cards) {
        // Makes a blank entry with id 0 for a card not held yet, which the next test recognises
        // and fills.
        auto &own = collection.cards[found.slug];
        if (own.id == 0) {
            own = {++collection.lastId, found.bet, true, false};
        } else if (found.bet > own.bet) {
            own.bet = found.bet;
            own.better = true;
        } else if (++collection.spare == spareForSpin) {
            // The fifth copy that is no better than the owned one becomes a spin at that copy's
            // bet, and counting starts anew.
            collection.spare = 0;
            findQuickWin(player, "open", found.bet);
        }
    }
    // Runs when all cards are in, as any of them may complete a book. The first finish stays, so
    // later copies don't move the player in race().
    for (const auto &book : bookPlans()) {
        if (!collection.finished.contains(book.slug) && isFull(collection, book))
            collection.finished[book.slug] = m_server.clock.nowMs();
    }
}

// A positive number of cards replaces the usual five per package; otherwise 3 packages give 15.
// They are drawn now rather than at opening, from the whole book whatever its standing, and may
// repeat.
void Library::addPack(Player &player, const BookPlan &book, int packages, int cards)
{
    auto &collection = of(player);
    Pack pack{++collection.lastId, book.slug, packages, false, m_server.clock.now(), {}};
    const auto all = cardsOf(book);
    for (int i = 0; i < (cards > 0 ? cards : packages * cardsInPack); ++i)
        pack.cards += FoundCard{anyCard(all), 5 * usualBet};
    collection.packs += pack;
}

// Carries the wins too, so it also serves after a pre-open win was found.
void Library::pushFound(Player &player)
{
    const auto &collection = of(player);
    m_server.push(player, "_user_symbols:status:update",
                  Json::object({{"event", "card-update"},
                                {"collectableCards", cardsJson(collection, collection.found)},
                                {"collectableQuickWins", winsJson(collection)}}));
}

// The pushes share one channel and differ in their event and members; this one leaves the waiting
// cards out.
void Library::pushWins(Player &player)
{
    const auto &collection = of(player);
    m_server.push(player, "_user_symbols:status:update",
                  Json::object({{"event", "quickwin-update"},
                                {"collectableQuickWins", winsJson(collection)},
                                {"quickWinProgress", collection.spare * 100 / spareForSpin},
                                {"quickWinAmount", spinsOf(collection)}}));
}

void Library::pushPack(Player &player)
{
    const auto &collection = of(player);
    m_server.push(player, "_user_symbols:status:update",
                  Json::object({{"event", "booster-pack-update"},
                                {"boosterPackAmount", collection.packs.size()},
                                {"boosterPackCurrent", packJson(collection, player.locale)}}));
}

} // namespace Backend::CardsPart
