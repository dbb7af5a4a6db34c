#pragma once

#include "books.h"

namespace Backend::CardsPart {

constexpr int standardSlots = 5;
constexpr int extraSlots = 3;
constexpr int slotsPrice = 20;
constexpr qint64 slotsLast = 3 * 24 * 60 * 60;
constexpr int spareForSpin = 5;
constexpr int cardsInPack = 5;

struct OwnCard {
    qint64 id = 0;
    qint64 bet = 0;
    bool fresh = false;
    bool better = false;
    SAVED(id, bet, fresh, better)
};
struct FoundCard {
    QString slug;
    qint64 bet = 0;
    SAVED(slug, bet)
};
struct Win {
    qint64 id = 0;
    QString status; // "pre-open", "open" or "collectable"
    qint64 bet = 0;
    qint64 created = 0;
    Rewards rewards; // one, once it is drawn
    SAVED(id, status, bet, created, rewards)
};
struct Pack {
    qint64 id = 0;
    QString book;
    int packages = 1;
    bool open = false;
    qint64 created = 0;
    QList<FoundCard> cards;
    SAVED(id, book, packages, open, created, cards)
};

/// What a player has collected.
struct Collection {
    bool begun = false;
    qint64 lastId = 100;
    QMap<QString, OwnCard> cards; // by their slugs
    QList<FoundCard> found;
    QList<Win> wins;
    int spare = 0; // towards the next spin
    QList<Pack> packs; // the first is the current one
    qint64 slotsEnd = 0;
    QStringList paid; // chapters and books
    QMap<QString, qint64> finished; // books, in milliseconds
    SAVED_AS("card-collection", begun, lastId, cards, found, wins, spare, packs, slotsEnd, paid, finished)
};

/// The first day of the collection: books count from it.
struct FirstDay {
    qint64 time = 0;
    SAVED_AS("card-collection", time)
};

enum class Standing { Upcoming, Active, Expired, Closed };

/// The backend's side of the albums of all players.
class Library
{
public:
    explicit Library(Server &server) : m_server(server) { }

    Collection &of(Player &player);
    qint64 day(int number);
    Standing standing(const BookPlan &book);
    bool hasSlots(const Collection &collection) const { return collection.slotsEnd > m_server.clock.now(); }

    Json status(Player &player);
    Json overview(Player &player, bool activeOnly);
    Json detail(Player &player, const BookPlan &book);
    Json bookJson(Player &player, const BookPlan &book, bool withChapters = true);
    Json race(Player &player, const BookPlan &book);
    Json winsJson(const Collection &collection, bool onlySpins = false) const;

    void find(Player &player, const QString &card, qint64 bet);
    /// A card of a running book, rare ones less often.
    QString anyCard(const QList<CardPlan> &cards);
    /// Of those that belong to the game that is played, a missing one comes more often.
    QString cardFor(Player &player, const QString &game);
    QList<CardPlan> runningCards();
    void findQuickWin(Player &player, const char *status, qint64 bet);
    void collect(Player &player, const QList<FoundCard> &cards);
    void addPack(Player &player, const BookPlan &book, int packages, int cards = 0);
    void pushFound(Player &player);
    void pushWins(Player &player);
    void pushPack(Player &player);

private:
    Json cardJson(const Collection &collection, const CardPlan &card, const FoundCard *found = nullptr) const;
    Json cardsJson(const Collection &collection, const QList<FoundCard> &cards) const;
    Json chapterJson(Player &player, const BookPlan &book, const ChapterPlan &chapter, bool withCards);
    Json packJson(const Collection &collection, const QString &locale) const;
    bool isFull(const Collection &collection, const BookPlan &book) const;
    int divisionOf(const Collection &collection, const BookPlan &book) const;
    void begin(Collection &collection);

    Server &m_server;
};

} // namespace Backend::CardsPart
