/*
 * Checks the club chat, from the bare row model to the running game. Road starts the game with
 * sandbox switches, taps and drags as a player would, and turns further switches to let messages
 * arrive. The main concern is that rows stay where they are while somebody reads or reaches for a
 * gift, and that older pages and pinning neither lose nor double a message. The last two tests
 * cover gifts collected at the same time and closing the notice.
 */
#include "features/social/clubs/chat/clubchat.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "sandbox/server.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QAbstractItemModelTester>
#include <QQuickItem>
#include <QQuickWindow>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class ClubChatTest : public QObject
{
    Q_OBJECT

    static QQuickItem *listIn(QQuickItem *item)
    {
        // The list is known by its properties, not by a name: a bool "follows" and a "contentY". A
        // missing property gives an invalid value, so other items fail the check. The search goes
        // depth first and takes the first match.
        if (item->property("follows").typeId() == QMetaType::Bool && item->property("contentY").isValid())
            return item;
        for (auto *child : item->childItems()) {
            if (auto *list = listIn(child))
                return list;
        }
        return nullptr;
    }
    static QQuickItem *rowAt(QQuickItem *list, int index)
    {
        // Stays null for a row that the list hasn't created, such as one far out of view, so
        // callers have to check. Row 0 is the newest message.
        QQuickItem *row = nullptr;
        QMetaObject::invokeMethod(list, "itemAtIndex", Q_RETURN_ARG(QQuickItem *, row), Q_ARG(int, index));
        return row;
    }
    // Scene coordinates make rows comparable with the list and with their own earlier place,
    // however far the content has scrolled.
    static qreal top(const QQuickItem *item) { return item->mapToScene({0, 0}).y(); }
    static qreal bottom(const QQuickItem *item) { return item->mapToScene({0, item->height()}).y(); }

private Q_SLOTS:
    void rows_followAnyOrder()
    {
        const auto rowsOf = [](const QString &keys) {
            QList<ClubChatRow> rows;
            for (const auto key : keys)
                rows += {.key = key};
            return rows;
        };
        // One model goes through all the sets, so each is a change from the one before: "abc" to
        // "ca" drops a row and swaps the others. Doubled keys and an empty list are among them,
        // and the tester checks the model's signals on the way.
        ClubChatModel model;
        const QAbstractItemModelTester tester(&model);
        for (const auto &keys : {u"abc"_s, u"ca"_s, u"acbd"_s, u"dbca"_s, u"bba"_s, u"abab"_s, u""_s, u"a"_s}) {
            model.setRows(rowsOf(keys));
            QString shown;
            for (const auto &row : model.rows())
                shown += row.key;
            QCOMPARE(shown, keys);
        }
    }
    void newAndOlderMessages_leaveWhatIsReadInItsPlace()
    {
        Road road({.switches = {"account.setLevel=12", "clubs.status=leader"}});
        road.tap("Club, *");
        road.tap("clubs.chat");
        road.see("Pinned message"); // who has written what changes with the day
        auto *list = listIn(road.window().contentItem());
        QVERIFY(list);
        const auto *newest = rowAt(list, 0);
        QVERIFY(newest);
        // Takes null as not there yet, and allows less than 2 pixels for rounding.
        const auto isAtTheEnd = [list](const QQuickItem *row) { return row && qAbs(bottom(row) - bottom(list)) < 2; };
        QVERIFY(road.waitUntil("it begins at the end", [&] { return isAtTheEnd(newest); }));

        road.turn("clubs.post");
        road.see("<b>Hello</b> there!");
        road.waitUntil("the chat follows", [&] {
            const auto *last = rowAt(list, 0);
            // Row 0 must be another item than before; the old one alone would pass as long as
            // nothing has arrived.
            return last != newest && isAtTheEnd(last);
        });

        // Shared chips don't move away under the finger; the chat goes on a little later.
        road.turn("clubs.gift=collectable");
        road.see("Ann has bought*");
        road.waitUntil("the gift is the newest", [&] { return isAtTheEnd(rowAt(list, 0)); });
        const auto *gift = rowAt(list, 0);
        const auto giftPlace = top(gift);
        const auto before = list->property("count").toInt();
        qreal placeThen = 0;
        // As the context of the connection it ends it when the test returns, before the locals
        // that the lambda refers to are gone.
        QObject watch;
        connect(&road.get<ClubChat>(), &ClubChat::rowsChanged, &watch, [&] {
            // Notes the place once, at the first change that has added a row. By the time the wait
            // below ends the chat has scrolled on, and the gift would be elsewhere.
            if (placeThen == 0 && list->property("count").toInt() > before)
                placeThen = top(gift);
        });
        road.turn("clubs.post");
        road.waitUntil("the chat follows again", [&] {
            const auto *last = rowAt(list, 0);
            return last != gift && isAtTheEnd(last);
        });
        QCOMPARE(placeThen, giftPlace);

        road.drag("Pin", {0, 260});
        road.waitUntil("the list rests", [&] { return !list->property("moving").toBool(); });
        // Which row comes into view depends on the hour: a new day has a line of its own.
        QQuickItem *read = nullptr;
        // Starts at row 6 to get away from the end, and takes the first row that exists. The item
        // is kept rather than its index, since a new message shifts the indexes.
        for (int row = 6; row < 20 && !read; ++row)
            read = rowAt(list, row);
        QVERIFY(read);
        const auto place = top(read);
        const auto count = list->property("count").toInt();
        road.turn("clubs.post");
        road.waitUntil("it has come", [&] { return list->property("count").toInt() > count; });
        road.settle();
        QVERIFY2(qAbs(top(read) - place) < 2, qPrintable(u"It moved by %1"_s.arg(top(read) - place)));

        // Drags until older messages are asked for, at most six times, so that a request that
        // never comes can't hang the test.
        for (int i = 0; i < 6 && road.requests("clubs/user/messages/get") == 0; ++i) {
            road.drag("Pin", {0, 400});
            road.waitUntil("the list rests", [&] { return !list->property("moving").toBool(); });
        }
        road.waitUntil("older ones are there", [&] { return road.get<Clubs>().world().messages.size() > 45; });
        QSet<int> ids;
        for (const auto &message : road.get<Clubs>().world().messages)
            ids += message.messageId;
        // A set drops doubles, so equal sizes mean that no message came twice when the pages were
        // joined.
        QCOMPARE(ids.size(), road.get<Clubs>().world().messages.size());

        road.tap("Pin");
        road.settle();
        const auto &messages = road.get<Clubs>().world().messages;
        // Strikes out the ids that are still there. Any left over would be a message lost by
        // pinning, while newly loaded ones change nothing.
        for (const auto &message : messages)
            ids.remove(message.messageId);
        QVERIFY(ids.isEmpty()); // its answer is a page, and the older ones stay; still older ones may have come
        QCOMPARE(std::ranges::count_if(messages, &ClubMessage::pinned), 1);
        QVERIFY2(road.failure().isEmpty(), qPrintable(road.failure()));
    }

    void secondGift_isCollectedWhileTheFirstIsOnItsWay()
    {
        Road road({.switches = {"account.setLevel=12", "clubs.status=confirmed"}});
        road.tap("Club, *");
        road.tap("clubs.chat");
        road.turn("clubs.gift=collectable");
        // The delay of 2,000 ms holds back the first answer, so the second tap falls into the
        // wait. Both taps must lead to a request of their own.
        road.script("clubs/user/message/rewards/collect", R"({"delayMs":2000})");
        road.tap("clubs.collect#2");
        road.tap("clubs.collect");
        road.settle();
        QCOMPARE(road.requests("clubs/user/message/rewards/collect"), 2);
    }
    void notice_goesByATapAnywhere()
    {
        Road road({.speed = 1});
        for (const auto place : {QPoint(10, 10), QPoint(320, 180), QPoint(320, 330)}) {
            road.open("clubs/scenes/clubspopup", R"({"popupData":{"message":"You have left the club"}})");
            road.see("You have left the club");
            const auto *notice = road.get<ScenesManager>().scene(u"clubs/scenes/clubspopup"_s);
            // The tap has to wait until the notice is ready and the stage lets touches through at
            // this place, or it would be swallowed.
            road.runUntil([&] { return !notice->property("waiting").toBool(); }, 1s);
            road.runUntil([&] { return !road.get<Stage>().isShieldedAt(place); }, 1s);
            Hand::tap(road.window(), place);
            QVERIFY(road.runUntil([&] { return !road.get<ScenesManager>().isSceneOpen(u"clubs/scenes/clubspopup"_s); },
                                  1s));
            // The condition is never met, so this just lets 600 ms pass before the notice is
            // opened again.
            road.runUntil([] { return false; }, 600ms);
        }
    }
};

HOUSE_TEST(ClubChatTest)
#include "tst_clubchat.moc"
