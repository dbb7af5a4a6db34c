#pragma once

#include "sandbox/server.h"
#include "sandbox/texts.h"

#include <QRgb>

class QImage;

namespace Backend::CardsPart {

struct ChapterPlan {
    QString slug; // begins with that of its book
    Title title;
    QString picture; // its code point
    int theme = 0; // green, orange, violet
    int number = 0; // over all books
};

struct BookPlan {
    QString slug;
    Title title;
    QString picture;
    std::array<QRgb, 3> colors;
    QList<ChapterPlan> chapters;
    /// Names the book's pictures, which bear its title.
    QString theme(const QString &locale) const;
    // Days from the first day of the collection
    int start = 0;
    int end = 0;
    int close = 0;
    qint64 pays = 0;
    int number = 0;
};

constexpr int cardsInChapter = 8;
constexpr int cardsInBook = 5 * cardsInChapter;

struct CardPlan {
    QString slug; // "kyoto-gardens-3"
    const ChapterPlan *chapter = nullptr;
    const BookPlan *book = nullptr;
    int place = 0;
    int rarity = 1;
    QString game;
};

const QList<BookPlan> &bookPlans();
/// By its slug or its theme.
const BookPlan *bookPlan(const QString &name);
QList<CardPlan> cardsOf(const BookPlan &book);
/// An empty one when there is no such card.
CardPlan cardPlan(const QString &slug);

void addPictures(Server &server);

} // namespace Backend::CardsPart
