#include "app/push/coreparsers.h"
#include "features/progress/levelup/levelup.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/support/road.h"

#include "tests/hand.h"
#include "tests/housetest.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

class LevelUpTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void tapAndTimer_finishOnce()
    {
        Road road;
        road.settle();
        const auto heartbeats = road.requests("heartbeat");
        Q_EMIT road.get<CoreParsers>().levelUp(13, {{.slug = u"chips"_s, .amount = 5000}});
        road.see(Format::toChipString(5000));
        road.tap("levelup.go_on");
        road.waitForClosed("levelup/scenes/levelup");
        road.settle();
        QVERIFY(road.requests("heartbeat") <= heartbeats + 1);
        QVERIFY(road.failure().isEmpty());
    }

    void earlyTap_skipsNothing()
    {
        Road road({.speed = 1});
        road.settle();
        Q_EMIT road.get<CoreParsers>().levelUp(13, {{.slug = u"chips"_s, .amount = 5000}});
        road.waitForScene("levelup/scenes/levelup");
        auto &window = road.window();
        Hand::tap(window, QPoint(window.width() / 2, window.height() / 2));
        road.runUntil([] { return false; }, std::chrono::milliseconds(600));
        QVERIFY(road.get<ScenesManager>().isSceneOpen(u"levelup/scenes/levelup"_s));
        road.tap("levelup.go_on");
        road.waitForClosed("levelup/scenes/levelup");
    }

    void levelsThatWait_haveOneParty()
    {
        Road road({.speed = 1});
        road.settle();
        Hand::press(road.window(), QPoint(640, 2)); // a busy hand keeps the party waiting
        for (int level = 13; level <= 15; ++level)
            Q_EMIT road.get<CoreParsers>().levelUp(level,
                                                   {{.slug = u"chips"_s, .amount = 5000},
                                                    {.slug = u"chips"_s, .amount = 7},
                                                    {.slug = u"maxbet"_s, .amount = 100'000 * level}});
        Hand::release(road.window(), QPoint(640, 2));
        road.waitForScene("levelup/scenes/levelup");
        road.see(Format::toChipString(15'000));
        road.see("15");
        road.see("21"); // the second line of chips
        road.see(Format::toChipString(1'500'000));
        QVERIFY2(road.failure().isEmpty(), qUtf8Printable(road.failure()));
    }

    void cards_comeAsRecords_orAsJson()
    {
        const QList<LevelUpReward> cards{{.slug = u"Chips"_s, .amount = 5000, .difference = 100}};
        const QVariantList json{QVariantMap{{u"type"_s, u"feature"_s}, {u"slug"_s, u"clubs"_s}}};
        QCOMPARE(LevelUp::lines(QVariant::fromValue(cards)).value(0).amount, Format::toChipString(5000));
        QVERIFY(LevelUp::lines(json).value(0).isFeature);
        QCOMPARE(LevelUp::lines(u"nonsense"_s).size(), 0);
        NumberTicker ticker;
        QVERIFY(LevelUp::countChips(&ticker, QVariant::fromValue(cards)));
        QVERIFY(!LevelUp::countChips(&ticker, json));
    }
};

HOUSE_TEST(LevelUpTest)
#include "tst_levelup.moc"
