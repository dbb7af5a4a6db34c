#include "app/core.h"
#include "app/player/datamanager.h"
#include "framework/features/featurelist.h"
#include "framework/scenes/shopscenes.h"
#include "services/isupportchat.h"
#include "tests/housetest.h"
#include "ui/topbar/playerlinks.h"

using namespace Qt::StringLiterals;

namespace {

struct Chat : ISupportChat {
    int unread = 0;
    int shown = 0;
    QCoro::Task<std::optional<SupportChatBridge::RegistrationData>> registerUser(SupportChatUserData) override
    {
        co_return {};
    }
    void show() override { ++shown; }
    QCoro::Task<std::optional<int>> unreadCount() override { co_return unread; }
};

} // namespace

class PlayerLinksTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void unreadAnswer_isSeenWithTheNextHeartbeatAndReadWithOneTap()
    {
        App app;
        addCore(app, {.server = u"http://127.0.0.1:9"_s});
        app.add<ScenesManager>();
        app.add<TeaserManager>();
        app.add<FeatureList>();
        app.add<ShopScenes>();
        auto &chat = app.addAs<ISupportChat, Chat>();
        PlayerLinks links(app);
        QVERIFY(!links.hasSupportMessage() && !links.canBuy());

        chat.unread = 2;
        const auto heartbeat = Json::object({{"user", Json::object({{"id", "u-1"}})}});
        app.get<DataManager>().apply(HeartbeatApi::read(heartbeat, {}));
        QTRY_VERIFY(links.hasSupportMessage());
        links.openProfile();
        QCOMPARE(chat.shown, 1);
        QVERIFY(!links.hasSupportMessage());
        links.openProfile();
        QCOMPARE(chat.shown, 1);
    }
};

HOUSE_TEST(PlayerLinksTest)
#include "tst_playerlinks.moc"
