#include "features/collections/cards/symbols.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

static CardStatus statusOf(const char *json)
{
    return Records::read<CardStatus>(Json::parse(json));
}

static const auto withEverything = R"({
    "collectableCards": [{"slug": "spare", "userCard": 1}, {"slug": "new"}, {"slug": "better", "userCard": 2, "isHighBetSize": true}],
    "collectableQuickWins": [{"id": 1, "status": "pre-open"}, {"id": 2, "status": "open"}],
    "quickWinProgress": 250, "quickWinAmount": 1,
    "boosterPackCurrent": {"id": 7, "status": 0},
    "completedChapters": [{"slug": "gardens"}, {"slug": "kitchen"}], "completedBooks": [{"slug": "kyoto"}]})";

class CardsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void foundCards_lieInTheirOrder()
    {
        QStringList order;
        for (const auto &card : statusOf(withEverything).foundCards())
            order += card.isQuickWin() ? u"quick win"_s : card.slug;
        QCOMPARE(order, QStringList({u"new"_s, u"quick win"_s, u"better"_s, u"spare"_s}));
    }

    void twoOfOneNewCard_areOneNewAndOneSpare()
    {
        const auto cards = statusOf(R"({"collectableCards": [{"slug": "rose", "isNew": true, "betSize": 500},
            {"slug": "rose", "isNew": true, "betSize": 500}, {"slug": "fern", "isNew": true, "betSize": 500}]})")
                               .foundCards();
        QCOMPARE(cards.size(), 3);
        QVERIFY(cards[0].isNew && cards[1].isNew && !cards[2].isNew);
        QCOMPARE(cards[2].slug, u"rose"_s);
        QVERIFY(cards[0].goesToBook() && !cards[2].goesToBook());
    }

    void aBetterCopyThatIsListedFirst_liesBehindTheFirstOne()
    {
        const auto lying = statusOf(R"({"collectableCards": [{"slug": "rose", "isNew": true, "betSize": 500}]})");
        const auto found = statusOf(R"({"collectableCards": [{"slug": "rose", "isNew": true, "betSize": 1000},
            {"slug": "rose", "isNew": true, "betSize": 500}]})");
        const auto cards = joined(lying.foundCards(), found.foundCards());
        QCOMPARE(cards.size(), 2);
        QVERIFY(cards[0].isNew && cards[1].isHighBetSize && !cards[1].isNew);
    }

    void aPush_changesOnlyWhatItNames_data()
    {
        QTest::addColumn<QByteArray>("push");
        QTest::addColumn<int>("cards"); // with the quick win
        QTest::addColumn<int>("percent");
        QTest::addColumn<int>("pack");
        QTest::newRow("no cards") << QByteArray(R"({"event":"card-update","collectableCards":[]})") << 1 << 100 << 7;
        QTest::newRow("null") << QByteArray(R"({"event":"card-update","collectableQuickWins":null})") << 3 << 100 << 7;
        QTest::newRow("progress") << QByteArray(R"({"event":"quickwin-update","quickWinProgress":-5})") << 4 << 0 << 7;
        QTest::newRow("no pack") << QByteArray(R"({"event":"booster-pack-update","boosterPackCurrent":null})") << 4
                                 << 100 << 0;
        QTest::newRow("rubbish") << QByteArray(R"({"event":"card-update","collectableCards":"x"})") << 4 << 100 << 7;
        QTest::newRow("nothing") << QByteArray(R"({"event":"booster-pack-update"})") << 4 << 100 << 7;
    }
    void aPush_changesOnlyWhatItNames()
    {
        QFETCH(const QByteArray, push);
        auto status = statusOf(withEverything);
        status.applyPush(Json::parse(push));
        QTEST(status.foundCount(), "cards");
        QTEST(int(status.quickWinProgress() * 100), "percent");
        QTEST(status.boosterPackCurrent.id, "pack");
    }

    void openSlots_makeRoom()
    {
        auto status = statusOf(R"({"collectableMaxAmount":5,"cardExtension":{"active":false,"price":9}})");
        QCOMPARE(status.foundText(), u"0/5"_s);
        status.cardExtension.active = true;
        QCOMPARE(status.foundText(), u"0/8"_s);
        status.collectableCards.resize(7);
        status.cardExtension.active = false;
        QCOMPARE(status.foundText(), u"7/7"_s);
    }

    void whatWaits_comesOneByOne()
    {
        const auto status = statusOf(withEverything);
        QSet<QString> left;
        QStringList order;
        while (nextWaiting(status, left).kind != WaitingThing::Kind::None) {
            const auto next = nextWaiting(status, left);
            order += next.name + u' ' + QString::number(next.place);
            left += next.name;
        }
        QCOMPARE(order,
                 QStringList(
                     {u"chapter/gardens 0"_s, u"chapter/kitchen 1"_s, u"book/kyoto 0"_s, u"cards 0"_s, u"pack/7 0"_s}));
    }

    void theShelf_listsThisYearsBooksAndThoseThatStayOpen()
    {
        const QDateTime now({2026, 6, 1}, {12, 0});
        const auto book = [&](const char *slug, CardBook::BookStatus status, int startYear, int closes) {
            return CardBook{.slug = QString::fromLatin1(slug),
                            .status = status,
                            .start = QDateTime({startYear, 3, 1}, {0, 0}),
                            .closeAt = now.addDays(closes)};
        };
        using enum CardBook::BookStatus;
        const QList<CardBook> told{book("closed", Closed, 2026, -9), book("old", Closed, 2025, -9),
                                   book("late", Expired, 2025, 9), book("running", Active, 2026, 9),
                                   book("coming", Upcoming, 2027, 9)};
        CardShelf shelf;
        for (const auto &one : told)
            shelf.put(one);
        shelf.list(told, 2026, now);
        QCOMPARE(shelf.listed, QStringList({u"coming"_s, u"running"_s, u"late"_s, u"closed"_s}));
        QCOMPARE(shelf.neighbour(u"closed"_s, 1), u"running"_s);
        QCOMPARE(shelf.neighbour(u"running"_s, -1), u"closed"_s);
    }

    void refusedCollect_keepsTheCardsAndCanBeLeft()
    {
        Road road({.switches = {"symbols.find"}});
        road.script("symbols/user/cards/collect", R"({"status":500})");
        road.script("symbols/user/status", R"({"answer":{"data":{"collectableCards":[{"slug":"kept"}]}}})");
        road.tap("Events");
        road.tap("Card books*");
        road.tap("symbols.collect");
        road.see("div.no_answer");
        QCOMPARE(road.get<Symbols>().status().foundCount(), 1);
        road.tap("div.close");
        road.waitForClosed("symbols/scenes/cardsfound");
        road.settle();
        QVERIFY(!road.get<ScenesManager>().isSceneOpen(u"symbols/scenes/cardsfound"_s));
    }

    void lostAnswer_doesntOfferTheChapterAgain()
    {
        Road road({.switches = {"symbols.complete-chapter"}});
        road.tap("Events");
        road.tap("Card books*");
        road.tap("symbols.collect");
        road.waitForScene("symbols/scenes/chaptercomplete");
        road.script("symbols/user/chapter/collect", R"({"answer":{"data":null}})");
        road.tap("symbols.collect");
        road.waitForClosed("symbols/scenes/chaptercomplete");
        QCOMPARE(road.requests("symbols/user/chapter/collect"), 1);
    }

    void failedPurchase_tellsOfTheJokersAsTheyAre_data()
    {
        QTest::addColumn<bool>("paid");
        QTest::addColumn<QString>("told");
        QTest::addRow("refused") << false << u"symbols.nothing_bought"_s;
        QTest::addRow("the jokers are gone, and no pack is there yet") << true << u"div.no_answer"_s;
    }

    void failedPurchase_tellsOfTheJokersAsTheyAre()
    {
        QFETCH(bool, paid);
        QFETCH(QString, told);
        Road road;
        road.tap("Events");
        road.tap("Card books*");
        if (paid)
            road.script("symbols/user/booster-pack/buy", R"({"status":500})"); // once it is booked
        else
            road.inSandbox([](Backend::Server &server) {
                server.answerIf(
                    "symbols/user/booster-pack/buy", [](const Json &) { return true; },
                    [](Backend::Player &, const Json &) -> Json { throw Backend::Refusal{77, "No pack left"}; });
            });
        road.script("symbols/user/status", R"({"answer":{"data":{"collectableMaxAmount":5}}})");
        road.tap("Buy packs Kyoto");
        road.tap("1 for 8 jokers");
        road.see(told);
        road.waitForClosed("symbols/scenes/buybooster");
    }

    void slotsWhoseAnswerIsLost_arePaidOnce()
    {
        Road road({.switches = {"symbols.fill-slots"}});
        road.script("symbols/user/card-extension/buy", R"({"drop":true})"); // once it is booked
        road.tap("Events");
        road.tap("Card books*");
        road.tap("symbols.card_unlock_card_days");
        road.tap("symbols.buy_for");
        road.see("symbols.card_sold_unlocked");
        QCOMPARE(road.requests("symbols/user/card-extension/buy"), 1);
    }
};

HOUSE_TEST(CardsTest)
#include "tst_cards.moc"
