/*
 * Turns a compact constant table into the plans of ten books with five chapters each, and derives
 * the cards from them on demand. bookPlans() builds the list once and the other functions read it:
 * one looks up a book, one lays out its forty cards, one leads from a card's slug back to its
 * plan. Cards aren't stored and hold pointers into that list, which therefore must not change. A
 * book's position in the table enters its number, its chapters' numbers and the games of its
 * cards.
 */
#include "books.h"

using namespace Qt::StringLiterals;

namespace Backend::CardsPart {

namespace {

// Literals only, so that the table can be constexpr. English and German share a title; only the
// Polish one may differ.
struct Sketch {
    const char *slug, *title, *polish, *picture;
    std::array<QRgb, 3> colors;
    std::array<std::array<const char *, 5>, 5> chapters; // slug, title in three languages, picture
    // Days relative to Library::day(0), negative for what lies before it. They must not decrease
    // from start to close, because standing() tests them in that order.
    int start, end, close;
    qint64 pays;
};

// Shared by the five oldest books. The slugs stay unique because each gets its book in front, as
// in "paris-sweets" and "rio-sweets".
constexpr std::array<std::array<const char *, 5>, 5> anywhere{
    {{"sights", "Sights", "Ansichten", "Widoki", "1f5fa-fe0f"},
     {"sweets", "Sweets", "Süßes", "Słodycze", "1f370"},
     {"songs", "Songs", "Lieder", "Piosenki", "1f3b5"},
     {"flowers", "Flowers", "Blumen", "Kwiaty", "1f33b"},
     {"nights", "Nights", "Nächte", "Noce", "1f319"}}};
constexpr std::array<QRgb, 3> plum{0xFFD08CFF, 0xFF8A3AC8, 0xFF3A0F55}, rust{0xFFFFC46A, 0xFFE0503A, 0xFF5A0C30},
    ink{0xFF7A6CFF, 0xFF3B2FB8, 0xFF1A1266}, sea{0xFF4FD8E8, 0xFF1479C9, 0xFF082A6B},
    leaf{0xFF2FD0B0, 0xFF0B7E96, 0xFF06304F}, fir{0xFF6AE08A, 0xFF158A50, 0xFF06402E};

// Library::overview() takes the entries from index 5 on for its long history, so a book inserted
// before them shifts that choice too.
constexpr Sketch sketches[] = {{"delphi",
                                "Delphi",
                                "Delfy",
                                "1f3db-fe0f",
                                plum,
                                {{{"temples", "Temples", "Tempel", "Świątynie", "1f3db-fe0f"},
                                  {"harbour", "Harbour", "Hafen", "Port", "26f5"},
                                  {"olives", "Olives", "Oliven", "Oliwki", "1fad2"},
                                  {"owls", "Owls", "Eulen", "Sowy", "1f989"},
                                  {"theatre", "Theatre", "Theater", "Teatr", "1f3ad"}}},
                                9,
                                39,
                                53,
                                30'000'000},
                               {"kyoto",
                                "Kyoto",
                                "Kioto",
                                "1f3ef",
                                rust,
                                {{{"shrines", "Shrines", "Schreine", "Chramy", "26e9-fe0f"},
                                  {"tea-house", "Tea house", "Teehaus", "Herbaciarnia", "1f375"},
                                  {"gardens", "Gardens", "Gärten", "Ogrody", "1f338"},
                                  {"kitchen", "Kitchen", "Küche", "Kuchnia", "1f363"},
                                  {"festival", "Festival", "Fest", "Święto", "1f38f"}}},
                                -16,
                                13,
                                27,
                                25'000'000},
                               {"new-york",
                                "New York",
                                "Nowy Jork",
                                "1f5fd",
                                ink,
                                {{{"broadway", "Broadway", "Broadway", "Broadway", "1f3ad"},
                                  {"diner", "Diner", "Diner", "Bar", "1f354"},
                                  {"park", "Park", "Park", "Park", "1f333"},
                                  {"subway", "Subway", "U-Bahn", "Metro", "1f687"},
                                  {"baseball", "Baseball", "Baseball", "Baseball", "26be"}}},
                                -3,
                                27,
                                41,
                                20'000'000},
                               {"luxor",
                                "Luxor",
                                "Luksor",
                                "1f42a",
                                sea,
                                {{{"desert", "Desert", "Wüste", "Pustynia", "1f3dc-fe0f"},
                                  {"bazaar", "Bazaar", "Basar", "Bazar", "1f3fa"},
                                  {"nile", "Nile", "Nil", "Nil", "1f40a"},
                                  {"palms", "Palms", "Palmen", "Palmy", "1f334"},
                                  {"travel", "Travel", "Reise", "Podróż", "1f9f3"}}},
                                -40,
                                -10,
                                4,
                                15'000'000},
                               {"osaka",
                                "Osaka",
                                "Osaka",
                                "1f5fc",
                                leaf,
                                {{{"arcade", "Arcade", "Spielhalle", "Salon gier", "1f579-fe0f"},
                                  {"noodles", "Noodles", "Nudeln", "Makaron", "1f35c"},
                                  {"robots", "Robots", "Roboter", "Roboty", "1f916"},
                                  {"trains", "Trains", "Züge", "Pociągi", "1f684"},
                                  {"fish", "Fish", "Fische", "Ryby", "1f41f"}}},
                                -70,
                                -40,
                                -26,
                                12'000'000},
                               {"x-mas2", "Davos", "Davos", "1f384", fir, anywhere, -370, -340, 300, 12'000'000},
                               {"paris", "Paris", "Paryż", "1f950", sea, anywhere, -420, -390, -376, 10'000'000},
                               {"burano", "Burano", "Burano", "1f6f6", leaf, anywhere, -470, -440, -426, 10'000'000},
                               {"london", "London", "Londyn", "1f3a1", ink, anywhere, -760, -730, -716, 8'000'000},
                               {"rio", "Rio", "Rio", "1f99c", fir, anywhere, -800, -770, -756, 8'000'000}};

} // namespace

const QList<BookPlan> &bookPlans()
{
    static const auto plans = [] {
        QList<BookPlan> plans;
        for (const auto &sketch : sketches) {
            // The number is the size before this book is added, so Delphi gets 0 and Kyoto 1.
            BookPlan book{.slug = QString::fromLatin1(sketch.slug),
                          .title = {sketch.title, sketch.title, sketch.polish},
                          .picture = QString::fromLatin1(sketch.picture),
                          .colors = sketch.colors,
                          .start = sketch.start,
                          .end = sketch.end,
                          .close = sketch.close,
                          .pays = sketch.pays,
                          .number = int(plans.size())};
            for (const auto &[slug, english, german, polish, picture] : sketch.chapters) {
                const auto place = int(book.chapters.size());
                // For Kyoto's gardens, place is 2 and the book's number 1: the slug becomes
                // "kyoto-gardens", the theme 2 and the number 1 * 5 + 2 + 1 = 8. Chapter numbers
                // run from 1 to 50, and collecting a chapter relies on them being unique.
                book.chapters
                    += ChapterPlan{u"%1-%2"_s.arg(book.slug, QLatin1StringView(slug)), Title{english, german, polish},
                                   QString::fromLatin1(picture), place % 3, book.number * 5 + place + 1};
            }
            plans += book;
        }
        return plans;
    }();
    return plans;
}

// Only a title that differs from the English one leads to a theme of its own: "Kioto" for a locale
// that begins with "pl" gives "kyoto-pl", while Osaka, with equal titles, keeps its slug.
QString BookPlan::theme(const QString &locale) const
{
    const QString name = title.in(locale);
    return name == title.english ? slug : slug + u'-' + locale.left(2);
}

// Tries the last two letters of the name as a locale, so "kyoto-pl" is compared with theme("pl").
// Gives null for an unknown name, otherwise a pointer into the constant list.
const BookPlan *bookPlan(const QString &name)
{
    const auto found = std::ranges::find_if(
        bookPlans(), [&](const BookPlan &book) { return name == book.slug || name == book.theme(name.right(2)); });
    return found != bookPlans().end() ? &*found : nullptr;
}

// Needs a book out of bookPlans() rather than a temporary copy, as the cards point to it and its
// chapters. They come chapter by chapter, in order of place.
QList<CardPlan> cardsOf(const BookPlan &book)
{
    // The last card of a chapter is the rarest. If cardsInChapter grew without this list, the new
    // places would get rarity 0, which anyCard() would weigh heaviest.
    constexpr int rarities[cardsInChapter] = {1, 1, 2, 1, 3, 2, 1, 4};
    const auto &games = Catalogue::get().games();
    QList<CardPlan> cards;
    for (const auto &chapter : book.chapters) {
        for (int place = 0; place < cardsInChapter; ++place) {
            // Deals out the games in turn across all books. The third card of Kyoto's gardens has
            // index 18 in its book, so it takes game 40 + 18 = 58 modulo their number. The
            // catalogue must hold at least one game.
            const auto game = (book.number * cardsInBook + cards.size()) % games.size();
            cards += CardPlan{
                u"%1-%2"_s.arg(chapter.slug).arg(place + 1), &chapter, &book, place, rarities[place], games[game].slug};
        }
    }
    return cards;
}

// The book's slug only saves building the cards of other books; the full slug decides. An unknown
// one gives a plan with null chapter and book, which cardJson() can't take.
CardPlan cardPlan(const QString &slug)
{
    for (const auto &book : bookPlans()) {
        if (!slug.startsWith(book.slug + u'-'))
            continue;
        const auto cards = cardsOf(book);
        const auto found = std::ranges::find(cards, slug, &CardPlan::slug);
        if (found != cards.end())
            return *found;
    }
    return {};
}

} // namespace Backend::CardsPart
