#include "assets/assetmanager.h"
#include "framework/scenes/stage.h"
#include "tests/housetest.h"
#include "ui/particles/particleflight.h"
#include "ui/rewards/rewardflights.h"

#include <QQmlComponent>
#include <QQuickWindow>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

namespace {

struct Screen {
    QQuickWindow window;
    App app;
    QQmlEngine engine;
    Stage *stage = nullptr;

    Screen()
    {
        window.resize(1280, 720);
        window.show();
        app.serve(&engine);
        app.add<AssetManager>();
        stage = &app.add<Stage>();
        stage->showIn(window);
    }
};

} // namespace

class RewardFlightsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void rewards_landWhereTheirKindIsKept()
    {
        Screen screen;
        auto &flights = screen.app.add<RewardFlights>();
        QQmlComponent component(&screen.engine);
        component.setData("import QtQuick\nimport Casino.Ui\nItem {"
                          "RewardPlace { keeps: ['chips']; visible: false }"
                          "RewardPlace { keeps: ['chips'] }"
                          "RewardPlace { }"
                          "}",
                          {});
        const std::unique_ptr<QObject> object(component.create());
        auto *places = qobject_cast<QQuickItem *>(object.get());
        QVERIFY2(places, qPrintable(component.errorString()));
        places->setParentItem(screen.stage->item());

        const auto placeAt = [&](int i) { return qobject_cast<RewardPlace *>(places->childItems()[i]); };
        const QSignalSpy hidden(placeAt(0), &RewardPlace::landed);
        const QSignalSpy chips(placeAt(1), &RewardPlace::landed);
        const QSignalSpy others(placeAt(2), &RewardPlace::landed);
        const auto reward = [](const QString &key, qint64 amount) {
            return QVariant::fromValue(Reward{.key = key, .amount = amount, .image = u"icons/star"_s});
        };
        flights.send({reward(u"chips"_s, 2'500'000), reward(u"key"_s, 3)}, screen.stage->item());
        QTRY_COMPARE(chips.size(), 10);
        QTRY_COMPARE(others.size(), 3);
        QCOMPARE(hidden.size(), 0);
    }

    void flight_turnsToWhereTheRewardIsKeptNow()
    {
        Screen screen;
        auto &flights = screen.app.add<RewardFlights>();
        QQmlComponent component(&screen.engine);
        component.setData("import QtQuick\nimport Casino.Ui\nItem {"
                          "RewardPlace { keeps: ['chips'] }"
                          "RewardPlace { x: 900; y: 600; keeps: ['chips']; visible: false }"
                          "}",
                          {});
        const std::unique_ptr<QObject> object(component.create());
        auto *places = qobject_cast<QQuickItem *>(object.get());
        QVERIFY2(places, qPrintable(component.errorString()));
        places->setParentItem(screen.stage->item());
        auto *next = qobject_cast<RewardPlace *>(places->childItems()[1]);
        const QSignalSpy landed(next, &RewardPlace::landed);
        flights.send({QVariant::fromValue(Reward{.key = u"chips"_s, .amount = 5, .image = u"icons/star"_s})},
                     screen.stage->item());
        delete places->childItems()[0]; // its screen closes
        next->setVisible(true);
        QTRY_COMPARE(landed.size(), 5);
    }

    void flight_goesOnWhenNothingElseMoves()
    {
        Screen screen;
        QQmlComponent component(&screen.engine);
        component.setData("import Casino.Ui\nParticleFlight { points: [Qt.point(0, 0), Qt.point(99, 99)]; pictures: "
                          "['icons/star']; spawnCount: 3; longest: 500 }",
                          {});
        const std::unique_ptr<QObject> object(component.create());
        auto *flight = qobject_cast<ParticleFlight *>(object.get());
        QVERIFY2(flight, qPrintable(component.errorString()));
        flight->setParentItem(screen.window.contentItem());
        QVERIFY(QTest::qWaitForWindowExposed(&screen.window));
        QTest::qWait(200); // the window has come to rest
        const QSignalSpy completed(flight, &ParticleFlight::completed);
        flight->play();
        QTRY_COMPARE(completed.size(), 1);
    }
};

HOUSE_TEST(RewardFlightsTest)
#include "tst_rewardflights.moc"
