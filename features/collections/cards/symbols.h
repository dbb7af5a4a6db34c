#pragma once

#include "album/cardstatus.h"
#include "album/shelf.h"
#include "framework/features/feature.h"
#include "framework/scenes/sceneparameter.h"

/// The card collection: spins find cards, and the album takes them in.
class Symbols : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Symbols)
    Q_PROPERTY(CardStatus status MEMBER m_status NOTIFY updated)
    Q_PROPERTY(CardShelf shelf MEMBER m_shelf NOTIFY updated)
    Q_PROPERTY(Action *visiting MEMBER m_visiting CONSTANT)
    /// Cards, chapters, books and packs.
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *reading MEMBER m_reading CONSTANT)
    Q_PROPERTY(Loading *remembering MEMBER m_remembering CONSTANT)
    Q_PROPERTY(Loading *unpacking MEMBER m_unpacking CONSTANT)

public:
    explicit Symbols(App &app);

    const CardStatus &status() const { return m_status; }
    const CardShelf &shelf() const { return m_shelf; }

    /// For what the player does with its little slot.
    /// Sends what changes the collection; the answer is the new status.
    QCoro::Task<Reply> change(Endpoint endpoint, QList<Json::Member> fields = {});
    QCoro::Task<bool> loadStatus() { return load(m_status, {"symbols/user/status"}); }
    /// After a spin of the little slot, and when its prize was collected: then it knows how many spins are left.
    void takeQuickWins(QList<QuickWin> wins, std::optional<int> spins = {});

    void openMainScene(const QStringList &parameters = {}) override;
    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

    /// The album is open: what waits comes up, one thing at a time, until it closes.
    Q_INVOKABLE void visit();
    Q_INVOKABLE void showHistory();
    Q_INVOKABLE AlbumGoal goalOf(const QString &text) const { return AlbumGoal::of(text); }
    Q_INVOKABLE int yearOfDevice() const { return QDate::currentDate().year(); }

    Q_INVOKABLE void openChapter(const QString &book)
    {
        m_openBook = book;
        m_reading->run(&Symbols::loadBook, this);
    }
    /// The player looks at the cards of a chapter: those that are new aren't any longer.
    Q_INVOKABLE void markCardsAsSeen(const QString &book, const QString &chapter);
    Q_INVOKABLE QString gameTitle(const QString &game) const;
    Q_INVOKABLE QString gamePicture(const QString &game) const;

    Q_INVOKABLE void collectCards() { m_collecting->run(&Symbols::bookCards, this); }
    Q_INVOKABLE void collectChapter(const CardChapter &chapter)
    {
        m_collecting->run(&Symbols::bookChapter, this, chapter);
    }
    Q_INVOKABLE void collectBook(const CardBook &book) { m_collecting->run(&Symbols::bookBook, this, book); }
    Q_INVOKABLE void collectPack(int pack) { m_collecting->run(&Symbols::bookPack, this, pack); }
    /// The cards that lie there, and behind them what has been found since.
    Q_INVOKABLE QList<CollectionCard> cardsOnTable(const QList<CollectionCard> &lying) const
    {
        return lying.isEmpty() ? m_status.foundCards() : joined(lying, m_status.foundCards());
    }

    /// Tells once on this device what a better copy is.
    Q_INVOKABLE void explainBetterCards(const QList<CollectionCard> &collected);

    Q_INVOKABLE void openPack(int pack) { m_unpacking->replace(&Symbols::unseal, this, pack); }

    Q_INVOKABLE void showErrorPopup(const QString &errorType, const QString &title, const QString &message);

    Q_INVOKABLE static CollectionCard quickWinCard() { return {.type = CollectionCard::CardType::QuickWinCard}; }
    Q_INVOKABLE static QList<CollectionCard> inRevealOrder(const QList<CollectionCard> &cards)
    {
        return ::inRevealOrder(cards);
    }
    /// What a scene was opened with: the records themselves, or their JSON.
    Q_INVOKABLE static QList<CollectionCard> cardsIn(const QVariant &value) { return recordsIn<CollectionCard>(value); }
    Q_INVOKABLE static CardChapter chapterIn(const QVariant &value) { return recordIn<CardChapter>(value); }
    Q_INVOKABLE static CardBook bookIn(const QVariant &value) { return recordIn<CardBook>(value); }
    Q_INVOKABLE static BoosterPackData packIn(const QVariant &value) { return recordIn<BoosterPackData>(value); }

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return m_status.foundCount() > 0; }

private:
    /// A change that must happen once. It may have been booked although its answer was lost: then nothing waits.
    /// A thing that couldn't be collected doesn't come up again before the player enters the album anew.
    QCoro::Task<Outcome> book(QString thing, Endpoint endpoint, QList<Json::Member> fields,
                              std::function<bool()> stillWaits, QList<SerializedReward> won = {});
    QCoro::Task<bool> refreshBooks();
    QCoro::Task<bool> refreshBook(QString slug);
    bool putBook(const Answer<Json> &answer);
    QCoro::Task<> refreshAfterCollect(QString book = {});

    QCoro::Task<Outcome> enterAlbum();
    QCoro::Task<Outcome> loadBook();
    QCoro::Task<> sendSeen(QString book, QList<int> cards);
    QCoro::Task<bool> loadHistory();
    QCoro::Task<Outcome> bookCards();
    QCoro::Task<Outcome> bookChapter(CardChapter chapter);
    QCoro::Task<Outcome> bookBook(CardBook book);
    QCoro::Task<Outcome> bookPack(int pack);
    QCoro::Task<bool> unseal(int pack);
    /// Tells once on this device what a card is. Where it can't be told now, the next card does it.
    void introduceCards();
    void showNextSoon();
    void showNext();

    CardStatus m_status;
    CardShelf m_shelf;
    bool m_visited = false; // the album is open and knows its books
    bool m_willShowNext = false;
    QSet<QString> m_left;
    QSet<int> m_seen; // told to the backend
    QString m_openBook;
    Action *const m_visiting = newAction();
    Action *const m_collecting = newAction();
    Action *const m_reading = newAction();
    Loading *const m_remembering = newLoading([this] { return m_shelf.history.isEmpty(); });
    Loading *const m_unpacking = newLoading();
};
