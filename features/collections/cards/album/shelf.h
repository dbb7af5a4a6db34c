#pragma once

#include "cardrecords.h"

/// Books that stand under one divider of the shelf.
struct BookGroup {
    Q_GADGET
    QML_VALUE_TYPE(bookGroup)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QStringList books MEMBER books)
public:
    QString title; // the key of a text
    QStringList books;
    bool operator==(const BookGroup &) const = default;
};

/// A line of the history: the head of a year, or some books of it.
struct HistoryRow {
    Q_GADGET
    QML_VALUE_TYPE(historyRow)
    Q_PROPERTY(int year MEMBER year)
    Q_PROPERTY(QStringList books MEMBER books)
public:
    int year = 0;
    QStringList books; // none in the head
    bool operator==(const HistoryRow &) const = default;
};

/// Where a link wants to go in the album.
struct AlbumGoal {
    Q_GADGET
    QML_VALUE_TYPE(albumGoal)
    Q_PROPERTY(bool info MEMBER info)
    Q_PROPERTY(bool history MEMBER history)
    Q_PROPERTY(bool packs MEMBER packs)
    Q_PROPERTY(QString book MEMBER book)
public:
    bool info = false;
    bool history = false;
    bool packs = false; // at the first book of the history that sells some
    QString book;
    bool operator==(const AlbumGoal &) const = default;

    static AlbumGoal of(const QString &text);
};

/// All books that are known, by their slugs.
struct CardShelf {
    Q_GADGET
    QML_VALUE_TYPE(cardShelf)
    Q_PROPERTY(QStringList listed MEMBER listed)
    Q_PROPERTY(QStringList open READ open)
    Q_PROPERTY(QList<BookGroup> groups READ groups)
public:
    QHash<QString, CardBook> books;
    QStringList listed; // those of the album's first page, in their order
    QStringList history;
    bool operator==(const CardShelf &) const = default;

    Q_INVOKABLE CardBook book(const QString &slug) const { return books.value(slug); }
    /// The next of the books that can be paged through, or the one before it.
    Q_INVOKABLE QString neighbour(const QString &slug, int step) const;
    /// The books that have started.
    QStringList open() const;
    QList<BookGroup> groups() const;
    Q_INVOKABLE QList<HistoryRow> historyRows(int columns) const;
    Q_INVOKABLE int historyRowOf(const QString &slug, int columns) const;
    Q_INVOKABLE QString firstWithPacks() const;

    /// What the new record doesn't bring along, such as the cards of its chapters, stays.
    void put(CardBook book);
    /// Books of this year and all that aren't closed yet, the upcoming ones first.
    void list(const QList<CardBook> &told, int year, const QDateTime &now);
};
