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
    QString errors;

    Screen()
    {
        window.resize(1280, 720);
        window.show();
        app.serve(&engine);
        app.add<AssetManager>();
        stage = &app.add<Stage>();
        stage->showIn(window);
    }
    /// None when the QML is no such item.
    template <typename Item>
    std::unique_ptr<Item> make(const QByteArray &qml, QQuickItem *parent)
    {
        QQmlComponent component(&engine);
        component.setData(qml, {});
        std::unique_ptr<QObject> object(component.create());
        errors = component.errorString();
        std::unique_ptr<Item> item(qobject_cast<Item *>(object.get()));
        if (item) {
            object.release();
            item->setParentItem(parent);
        }
        return item;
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
        const auto places = screen.make<QQuickItem>("import QtQuick\nimport Casino.Ui\nItem {"
                                                    "RewardPlace { keeps: ['chips']; visible: false }"
                                                    "RewardPlace { keeps: ['chips'] }"
                                                    "RewardPlace { }"
                                                    "}",
                                                    screen.stage->item());
        QVERIFY2(places, qPrintable(screen.errors));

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
        const auto places = screen.make<QQuickItem>("import QtQuick\nimport Casino.Ui\nItem {"
                                                    "RewardPlace { keeps: ['chips'] }"
                                                    "RewardPlace { x: 900; y: 600; keeps: ['chips']; visible: false }"
                                                    "}",
                                                    screen.stage->item());
        QVERIFY2(places, qPrintable(screen.errors));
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
        const auto flight = screen.make<ParticleFlight>(
            "import Casino.Ui\nParticleFlight { points: [Qt.point(0, 0), Qt.point(99, 99)]; pictures: ['icons/star']; "
            "spawnCount: 3; longest: 500 }",
            screen.window.contentItem());
        QVERIFY2(flight, qPrintable(screen.errors));
        QVERIFY(QTest::qWaitForWindowExposed(&screen.window));
        QTest::qWait(200); // the window has come to rest
        const QSignalSpy completed(flight.get(), &ParticleFlight::completed);
        flight->play();
        QTRY_COMPARE(completed.size(), 1);
    }
};

HOUSE_TEST(RewardFlightsTest)
#include "tst_rewardflights.moc"
