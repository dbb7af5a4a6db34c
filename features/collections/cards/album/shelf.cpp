#include "shelf.h"

using namespace Qt::StringLiterals;

AlbumGoal AlbumGoal::of(const QString &text)
{
    const auto goal = text.toLower();
    if (goal.startsWith(u"book+"))
        return {.book = goal.section(u'+', 1, 1)};
    return {.info = goal == u"infoview",
            .history = goal == u"history" || goal == u"history+booster",
            .packs = goal == u"history+booster"};
}

QStringList CardShelf::open() const
{
    auto slugs = listed;
    slugs.removeIf([this](const QString &slug) { return books[slug].isUpcoming(); });
    return slugs;
}

QString CardShelf::neighbour(const QString &slug, int step) const
{
    const auto slugs = open();
    if (slugs.isEmpty())
        return {};
    auto index = slugs.indexOf(slug);
    if (index < 0)
        index = slugs.size() - 1; // a book of the history stands behind the last one
    return slugs[(index + step + slugs.size()) % slugs.size()];
}

QList<BookGroup> CardShelf::groups() const
{
    QList<BookGroup> groups{{u"symbols.seperator_upcoming"_s, {}},
                            {u"symbols.seperator_active"_s, {}},
                            {u"symbols.seperator_closed"_s, {}}};
    for (const auto &slug : listed) {
        const auto &book = books[slug];
        groups[book.isUpcoming() ? 0 : book.isClosed() ? 2 : 1].books += slug;
    }
    groups.removeIf([](const BookGroup &group) { return group.books.isEmpty(); });
    return groups;
}

QList<HistoryRow> CardShelf::historyRows(int columns) const
{
    QList<int> years;
    QHash<int, QStringList> byYear;
    for (const auto &slug : history) {
        const auto year = books[slug].start.date().year();
        if (!byYear.contains(year))
            years += year;
        byYear[year] += slug;
    }
    QList<HistoryRow> rows;
    for (const auto year : years) {
        rows += HistoryRow{year, {}};
        for (qsizetype i = 0; i < byYear[year].size(); i += columns)
            rows += HistoryRow{year, byYear[year].mid(i, columns)};
    }
    return rows;
}

int CardShelf::historyRowOf(const QString &slug, int columns) const
{
    const auto rows = historyRows(columns);
    const auto row = std::ranges::find_if(rows, [&](const HistoryRow &row) { return row.books.contains(slug); });
    return row != rows.end() ? int(row - rows.begin()) : -1;
}

QString CardShelf::firstWithPacks() const
{
    const auto found
        = std::ranges::find_if(history, [this](const QString &slug) { return books[slug].hasBoosterPacks; });
    return found != history.end() ? *found : QString();
}

void CardShelf::put(CardBook book)
{
    const auto &known = books[book.slug];
    if (book.chapters.isEmpty())
        book.chapters = known.chapters;
    for (auto &chapter : book.chapters) {
        if (const auto *before = known.chapter(chapter.slug); before && chapter.cards.isEmpty())
            chapter.cards = before->cards;
    }
    books[book.slug] = book;
}

void CardShelf::list(const QList<CardBook> &told, int year, const QDateTime &now)
{
    listed.clear();
    for (const auto &book : told) {
        const bool staysOpen = !book.closeAt.isValid() || book.closeAt > now;
        if (!book.slug.isEmpty() && (book.start.date().year() == year || staysOpen) && !listed.contains(book.slug))
            listed += book.slug;
    }
    std::ranges::stable_sort(listed, {}, [this](const QString &slug) { return books[slug].status; });
}
