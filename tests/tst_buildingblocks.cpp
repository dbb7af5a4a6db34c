/*
 * Checks shared QML building blocks against a running client: buttons that follow an action, lists
 * that show records, and places filled from data. PrizeGiver plays the feature and stands in QML
 * as root.giver; its request stays open until a test sets the answer. screen() wraps a piece of
 * QML in a Row on the stage. The client is started once and shared by the tests.
 */
#include "framework/features/action.h"
#include "framework/features/places.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/stage.h"
#include "tests/testclient.h"

#include <QQmlComponent>

/// What a feature would hand to its screen.
class PrizeGiver : public QObject
{
    Q_OBJECT
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER collecting CONSTANT)

public:
    explicit PrizeGiver(App &app) : collecting(new Action(app, this)), answer(app.scope()) { }
    Q_INVOKABLE void collect() { collecting->run(&PrizeGiver::ask, this); }

    QList<SerializedReward> rewards{{.type = u"chips"_s, .amount = u"500"_s}, {.type = u"joker"_s, .amount = u"2"_s}};
    Action *const collecting;
    // Holds back ask() until a test sets it, so the test can look at the busy state and close the
    // screen first.
    Later<> answer;
    int requests = 0;

Q_SIGNALS:
    void updated();

private:
    QCoro::Task<Outcome> ask()
    {
        // Counted before the wait, so a second click that got through would show at once.
        ++requests;
        co_await answer;
        co_return rewards;
    }
};

class BuildingBlocksTest : public QObject
{
    Q_OBJECT

    TestClient m_client;

    std::unique_ptr<QQuickItem> screen(const QByteArray &contents, QObject *giver = nullptr)
    {
        auto &scenes = m_client.get<ScenesManager>();
        // Opened only for its QML engine, and closed again as soon as the component has that
        // engine.
        auto *popup = scenes.showPopupScene(u"goldenslot/scenes/info"_s);
        QQmlComponent component(qmlEngine(popup));
        popup->closeScene();
        component.setData("import QtQuick\nimport Casino.Ui\nRow { id: root; property var giver\n" + contents + "}",
                          {});
        auto *item = component.createWithInitialProperties({{u"giver"_s, QVariant::fromValue(giver)}});
        if (!item)
            qFatal("%s", qPrintable(component.errorString()));
        // Puts it on the stage; the returned pointer owns it, and resetting that pointer is how a
        // test takes the screen away.
        qobject_cast<QQuickItem *>(item)->setParentItem(m_client.get<Stage>().item());
        return std::unique_ptr<QQuickItem>(qobject_cast<QQuickItem *>(item));
    }

private Q_SLOTS:
    void initTestCase() { m_client.start(); }
    void cleanupTestCase() { m_client.stop(); }

    void action_isSentOnceOutlivesItsScreenAndLetsItsRewardsFly()
    {
        PrizeGiver giver(m_client.main->app());
        const QSignalSpy flown(&m_client.get<RewardHelper>(), &RewardHelper::flightWanted);
        const QByteArray button = "DefaultButton { follows: root.giver.collecting; onClicked: root.giver.collect() }\n";
        auto popup = screen(button + button, &giver);
        // Both buttons follow the same action, so the second click must not send a second request,
        // and only the button that was clicked first is busy.
        for (auto *item : popup->childItems())
            QMetaObject::invokeMethod(item, "click");
        QCOMPARE(giver.requests, 1);
        QVERIFY(popup->childItems()[0]->property("busy").toBool());
        QVERIFY(!popup->childItems()[1]->property("busy").toBool());
        popup.reset();
        QCOMPARE(flown.size(), 0);
        giver.answer.set();
        QTRY_COMPARE(flown.size(), 1);
        QVERIFY(!giver.collecting->isBusy());
    }

    void records_reachTheirDelegatesWhichStay()
    {
        PrizeGiver giver(m_client.main->app());
        const auto list = screen(R"(Repeater {
            model: RecordModel { records: root.giver.rewards; key: "type" }
            Item { required property serializedReward record; objectName: record.amount } })",
                                 &giver);
        const auto cards = screen("RewardSpawner { rewards: root.giver.rewards }", &giver);
        const QPointer chips = list->childItems().first();
        // The list is changed in place, so updated() has to be emitted by hand. The key "type"
        // ties a record to its delegate: the chips item moves from 0 to 1 and stays the same
        // object, now with 700.
        giver.rewards[0].amount = u"700"_s;
        giver.rewards.swapItemsAt(0, 1);
        Q_EMIT giver.updated();
        QCOMPARE(list->childItems()[1], chips);
        QCOMPARE(chips->objectName(), u"700"_s);
        QCOMPARE(cards->childItems()[1]->property("reward").value<Reward>().amount, 700);
    }

    void place_showsItsViewsAndKeepsThemUpToDate()
    {
        const auto row = screen(R"(Place { name: "test"; given: ({action: "Go", unknown: 1}) })");
        const auto put = [this](const QString &icon) {
            m_client.get<Places>().set(u"me"_s, {{u"test"_s, u"common/failure"_s, 1, {{u"icon"_s, icon}}}});
        };
        put(u"icons/chips"_s);
        const QPointer view = row->childItems().first()->property("item").value<QQuickItem *>();
        QVERIFY(view && view->width() > 0);
        QCOMPARE(view->property("action"), u"Go"_s);
        // The pointer still leads to the item from the first put(), so that very item has to take
        // the new icon.
        put(u"icons/joker"_s);
        QCOMPARE(view->property("icon"), u"icons/joker"_s);
        m_client.get<Places>().set(u"me"_s, {});
        QTRY_VERIFY(!view);
    }
};

HOUSE_TEST(BuildingBlocksTest)
#include "tst_buildingblocks.moc"
