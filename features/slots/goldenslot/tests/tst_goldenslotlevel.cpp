#include "features/slots/goldenslot/goldenslot.h"
#include "tests/testclient.h"

class GoldenSlotLevelTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void feature_startsWhenThePlayerReachesItsLevel()
    {
        TestClient client;
        client.sandbox.run([](Backend::Server &server) {
            server.addToHeartbeat([](auto &, auto &, Backend::Members &user) { user.emplaceBack("level", 4); });
        });
        client.start();
        QVERIFY(!client.get<GoldenSlot>().isActive());
        QCOMPARE(client.requests(u"golden-slots/get"_s), 0);
        client.sandbox.run([](Backend::Server &server) {
            const auto user = Json::object({{"level", 5}});
            server.push(u"suite_user_payload"_s, Json::object({{"user", user}}));
        });
        QTRY_VERIFY(client.get<GoldenSlot>().isActive());
        QCOMPARE(client.requests(u"golden-slots/get"_s), 1);
    }
};

HOUSE_TEST(GoldenSlotLevelTest)
#include "tst_goldenslotlevel.moc"
