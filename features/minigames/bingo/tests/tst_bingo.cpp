#include "app/player/userdata.h"
#include "features/minigames/bingo/blitzbingoevent.h"
#include "foundation/records.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

/// A ticket whose numbers count row by row, all of them drawn; the hits are named.
static BingoData ticketWith(const QList<int> &hits, bool hasBingo = true)
{
    BingoData data;
    data.hasBingo = hasBingo;
    for (int number = 1; number <= 25; ++number)
        data.ticketBalls += {.number = number,
                             .column = (number - 1) % 5 + 1,
                             .row = (number - 1) / 5 + 1,
                             .clicked = hits.contains(number),
                             .drawn = true};
    return data;
}

class BingoTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void line_showsItsLetters_data()
    {
        QTest::addColumn<QList<int>>("hits");
        QTest::addColumn<bool>("hasBingo");
        QTest::addColumn<QMap<int, int>>("letters"); // by number

        using Letters = QMap<int, int>;
        QTest::newRow("a row") << QList{6, 7, 8, 9, 10} << true << Letters{{6, 0}, {7, 1}, {8, 2}, {9, 3}, {10, 4}};
        QTest::newRow("a column") << QList{2, 7, 12, 17, 22} << true
                                  << Letters{{2, 0}, {7, 1}, {12, 2}, {17, 3}, {22, 4}};
        QTest::newRow("rising") << QList{5, 9, 13, 17, 21} << true
                                << Letters{{21, 0}, {17, 1}, {13, 2}, {9, 3}, {5, 4}};
        QTest::newRow("the later line holds where two cross")
            << QList{1, 2, 3, 4, 5, 6, 11, 16, 21} << true
            << Letters{{1, 0}, {2, 1}, {3, 2}, {4, 3}, {5, 4}, {6, 1}, {11, 2}, {16, 3}, {21, 4}};
        QTest::newRow("four") << QList{6, 7, 8, 9} << true << Letters{};
        QTest::newRow("not by the backend's word") << QList{6, 7, 8, 9, 10} << false << Letters{};
    }
    void line_showsItsLetters()
    {
        QFETCH(QList<int>, hits);
        QFETCH(bool, hasBingo);
        QMap<int, int> letters;
        for (const auto &field : ticketWith(hits, hasBingo).fields()) {
            if (field.letter >= 0)
                letters[field.number] = field.letter;
        }
        QTEST(letters, "letters");
    }

    void sums_countChipsOfThatNameOnly()
    {
        auto data = ticketWith({3, 8, 21}, false);
        data.payoutField = {{u"Chips"_s, 100}, {u"chips"_s, 7}, {u"Chips"_s, 50}};
        data.payoutBingo = {{u"Chips"_s, 1'000}, {u"Jokers"_s, 5}};
        QCOMPARE(data.totalCollectAmount(), 450);
        data.hasBingo = true;
        QCOMPARE(data.totalCollectAmount(), 1'450);
    }

    void rail_keepsTheLastFour()
    {
        BingoData data;
        for (int number = 1; number <= 2; ++number)
            data.drawing += {.number = number, .column = 1};
        QCOMPARE(data.playedFields().size(), 2);
        for (int number = 3; number <= 6; ++number)
            data.drawing += {.number = number, .column = 1};
        QCOMPARE(data.playedFields().first().number, 3);
        QCOMPARE(data.playedFields().last().number, 6);
    }

    /// A ball can roll off before the tap arrives: then the next one on the ticket is tried.
    void tappedBall_isAHit_andLaterAnswersKeepIt()
    {
        Road road({.switches = {"bingo.next=line", "bingo.start"}});
        road.open("blitzbingo/scenes/bingo");
        const auto game = [&] { return road.get<BlitzBingoEvent>().data(); };
        int hit = 0;
        while (hit == 0 && !game().isComplete() && road.failure().isEmpty()) {
            int number = 0;
            road.waitUntil("a number of the ticket", [&] {
                for (const auto &field : game().fields())
                    number = field.onRail && !field.hit ? field.number : number;
                return number > 0 || game().isComplete();
            });
            if (number > 0)
                road.tap(u"Number %1*"_s.arg(number));
            road.settle();
            for (const auto &field : game().fields())
                hit = field.hit ? field.number : hit;
        }
        QVERIFY(hit > 0);
        const int drawn = game().drawnBalls();
        road.waitUntil("another ball", [&] { return game().drawnBalls() > drawn || game().isComplete(); });
        road.see(u"Number %1, hit"_s.arg(hit));
        QVERIFY(game().payoutHitBonusAmount() >= 2'000);
    }

    void lostAnswer_paysAllTheSame_andIsNoFailure()
    {
        Road road({.switches = {"bingo.finish"}});
        const auto &bingo = road.get<BlitzBingoEvent>();
        const QSignalSpy failed(bingo.property("collecting").value<Action *>(), &Action::failed);
        const auto before = road.get<UserData>().walletChips();
        const auto won = bingo.data().totalCollectAmount();
        road.script("bingo2/game/collect", R"({"status":500})"); // it is paid
        road.open("blitzbingo/scenes/bingo");
        road.tap("blitzbingo.collect");
        road.waitForClosed("blitzbingo/scenes/bingo");
        QVERIFY(failed.isEmpty());
        QTRY_COMPARE(road.get<UserData>().walletChips(), before + won);
        road.takeComplaints();
    }

    void newDates_leaveTheGameOpen()
    {
        Road road({.switches = {"bingo.finish"}});
        road.open("blitzbingo/scenes/bingo");
        road.see("blitzbingo.won");
        const auto &event = road.get<BlitzBingoEvent>();
        const auto end = event.endTime();
        road.inSandbox([](Backend::Server &server) { server.events.endIn("bingo-nights", std::chrono::hours(1)); });
        road.turn("account.chips");
        road.waitUntil("the event runs with its new dates", [&] { return event.isActive() && event.endTime() != end; });
        road.tap("blitzbingo.collect");
        road.waitForClosed("blitzbingo/scenes/bingo");
    }

    void unknownStatus_isPending()
    {
        QCOMPARE(BlitzBingoEvent::statusOf(u"finished"_s), BlitzBingoEvent::Pending);
        QCOMPARE(BlitzBingoEvent::statusOf({}), BlitzBingoEvent::Pending);
    }
};

HOUSE_TEST(BingoTest)
#include "tst_bingo.moc"
