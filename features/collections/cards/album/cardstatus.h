#pragma once

#include "cardrecords.h"

/// What the player has collected and what waits for him, as every collect and purchase answers it.
struct CardStatus {
    Q_GADGET
    QML_VALUE_TYPE(cardStatus)
    Q_PROPERTY(int maxCollectableCards MEMBER maxCollectableCards)
    Q_PROPERTY(QList<CollectionCard> collectableCards MEMBER collectableCards)
    Q_PROPERTY(QList<QuickWin> quickWins MEMBER quickWins)
    Q_PROPERTY(int quickWinPercent MEMBER quickWinPercent)
    Q_PROPERTY(int quickWinAmount MEMBER quickWinAmount)
    Q_PROPERTY(int openBoosterPacks MEMBER openBoosterPacks)
    Q_PROPERTY(BoosterPackData boosterPackCurrent MEMBER boosterPackCurrent)
    Q_PROPERTY(QList<CardBook> completedBooks MEMBER completedBooks)
    Q_PROPERTY(QList<CardChapter> completedChapters MEMBER completedChapters)
    Q_PROPERTY(CardExtensionSlots cardExtension MEMBER cardExtension)
    Q_PROPERTY(double quickWinProgress READ quickWinProgress)
    Q_PROPERTY(int foundCount READ foundCount)
    Q_PROPERTY(int room READ room)
    Q_PROPERTY(QString foundText READ foundText)
    Q_PROPERTY(bool offersSlots READ offersSlots)
    Q_CLASSINFO("json:maxCollectableCards", "collectableMaxAmount")
    Q_CLASSINFO("json:quickWins", "collectableQuickWins")
    Q_CLASSINFO("json:quickWinPercent", "quickWinProgress")
    Q_CLASSINFO("json:openBoosterPacks", "boosterPackAmount")
public:
    int maxCollectableCards = 0; // without the extra slots
    QList<CollectionCard> collectableCards; // as spins have found them
    QList<QuickWin> quickWins;
    int quickWinPercent = 0;
    int quickWinAmount = 0; // spins of the little slot
    int openBoosterPacks = 0;
    BoosterPackData boosterPackCurrent;
    QList<CardBook> completedBooks; // whose reward waits
    QList<CardChapter> completedChapters;
    CardExtensionSlots cardExtension;
    bool operator==(const CardStatus &) const = default;

    double quickWinProgress() const { return qBound(0, quickWinPercent, 100) / 100.0; }
    /// With the quick wins that lie among them, in the order in which they are turned over.
    QList<CollectionCard> foundCards() const;
    int foundCount() const;
    /// For how many found cards, with the extra slots while they are open. Cards that lie there when these end keep
    /// their place.
    int room() const;
    QString foundText() const;
    bool offersSlots() const { return !cardExtension.active && cardExtension.exists(); }
    /// The prize that was drawn and not collected.
    const QuickWin *drawnWin() const;

    /// Changes only what the message names.
    void applyPush(const Json &payload);
};

/// New cards first, then better copies, then spare ones; each group as it came.
QList<CollectionCard> inRevealOrder(const QList<CollectionCard> &cards);
/// The cards that lie there, with those that have been found since behind them.
QList<CollectionCard> joined(QList<CollectionCard> lying, QList<CollectionCard> found);

/// What the album shows next of all that waits. One thing at a time.
struct WaitingThing {
    enum class Kind { None, Chapter, Book, Cards, Pack };
    Kind kind = Kind::None;
    QString name; // which one, for those that the player has left
    qsizetype place = 0; // among the chapters or books that wait
};
WaitingThing nextWaiting(const CardStatus &status, const QSet<QString> &left);
