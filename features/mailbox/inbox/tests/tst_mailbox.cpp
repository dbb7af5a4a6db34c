#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "features/mailbox/inbox/mailbox.h"
#include "framework/games/clusters.h"
#include "framework/links/deeplinks.h"
#include "framework/texts/localization.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QDesktopServices>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

class MailboxTest : public QObject
{
    Q_OBJECT

    static QList<int> giftsOf(Mailbox &mailbox)
    {
        QList<int> ids;
        for (const auto &message : mailbox.store()->messages()) {
            if (message.hasGift())
                ids += message.id;
        }
        return ids;
    }

    QUrl m_opened;

public Q_SLOTS:
    void open(const QUrl &url) { m_opened = url; }

private Q_SLOTS:
    void twoCollectsAndADoubleTap_payAndShowEachGiftOnce()
    {
        Road road;
        road.tap("mailbox.title");
        auto &mailbox = road.get<Mailbox>();
        const auto chips = road.get<UserData>().walletChips();
        int shown = 0;
        QObject listener;
        connect(&road.get<ScenesManager>(), &ScenesManager::sceneActivated, &listener,
                [&](const QString &address) { shown += address == u"mailbox/scenes/collect"; });
        for (const int id : giftsOf(mailbox) + giftsOf(mailbox))
            mailbox.collect(id);
        road.waitUntil("both were shown", [&] { return shown == 2; });
        road.waitForClosed("mailbox/scenes/collect");
        road.settle();
        QCOMPARE(shown, 2);
        QCOMPARE(road.requests("mailbox/collect"), 2);
        QCOMPARE(road.get<UserData>().walletChips(), chips + 540'000);
        QCOMPARE(giftsOf(mailbox), QList<int>());
    }

    void collect_thatFailsOrWhosePushIsLost_losesNothing()
    {
        Road road;
        road.tap("mailbox.title");
        road.turn("mailbox.refuses=on");
        road.tap("mailbox.collect");
        road.see("div.action_failed");
        road.turn("mailbox.refuses=off");
        road.get<CasinoSocket>().removeParser(u"_user_mailbox"_s);
        road.tap("mailbox.collect");
        road.waitForScene("mailbox/scenes/collect");
        QCOMPARE(giftsOf(road.get<Mailbox>()).size(), 1);
    }

    void failedFirstRequest_isRepeatedWithAHeartbeat_andABrokenMessageLeftOut()
    {
        Road road({.switches = {"mailbox.broken"}});
        road.script("mailbox/get", R"({"status":500,"times":1000})");
        road.restart();
        road.settle();
        road.seeNo("mailbox.title");
        road.inSandbox([](Backend::Server &server) { server.scripts.clear(); });
        road.turn("mailbox.many=50");
        road.see("mailbox.title");
        road.settle();
        QCOMPARE(road.get<Mailbox>().store()->rowCount(), 56);
    }

    void cardsAndLinks_leadToOffersPagesAndGames()
    {
        Json asked; // outlives the sandbox
        Road road({.switches = {"mailbox.empty", "mailbox.action=open-external-link|{\"url\":\"shop://a/b?c=d|e\"}"}});
        QDesktopServices::setUrlHandler(u"shop"_s, this, "open");
        road.tap("mailbox.title");
        road.tap("Try this");
        road.tap("mailbox.open");
        road.waitUntil("the page opens", [this] { return m_opened.query(QUrl::FullyDecoded) == u"c=d|e"; });
        QDesktopServices::unsetUrlHandler(u"shop"_s);

        road.inSandbox([&](Backend::Server &server) {
            server.onDeed("offers/trigger", [&](auto &, const Backend::Deed &deed) { asked = deed.details; });
        });
        road.turn("mailbox.empty");
        road.turn("mailbox.send=offer");
        road.tap("Picked for you");
        road.tap("Show me");
        road.waitForClosed("mailbox/scenes/main");
        road.settle();
        Json offer;
        road.inSandbox([&](Backend::Server &) { offer = asked; });
        QCOMPARE(offer["slug"].toText() + u' ' + offer["triggerZone"].toText(), u"mailbox-special mailbox"_s);

        road.get<DeepLinkManager>().open(u"casino://open?app_cmd=unknown"_s);
        road.get<DeepLinkManager>().open(u"casino://open?app_cmd_param=moon-owl&app_cmd=start_game"_s);
        road.see("jackpotbet.title");
        road.tap("Play for *");
        road.waitForScene("play/scenes/play");
        road.see("Moon Owl");
    }

    void links_leadToTheFavouritesTheChatAndAVideo()
    {
        Road road;
        auto &links = road.get<DeepLinkManager>();
        QSignalSpy wanted(&road.get<Clusters>(), &Clusters::categoryWanted);
        links.open(u"casino://open?app_cmd=show_favorites"_s);
        road.waitUntil("the lobby scrolls", [&] { return wanted.contains(QVariantList{u"favorite"_s}); });
        links.open(u"casino://open?app_cmd=show_support_chat"_s);
        road.waitForScene("outside/chat");
        road.back();
        road.waitForClosed("outside/chat");
        links.open(u"casino://open?app_cmd=watch_video"_s);
        road.waitUntil("a video is offered or runs", [&scenes = road.get<ScenesManager>()] {
            return scenes.isSceneOpen(u"ads/scenes/rewardinfo"_s) || scenes.isSceneOpen(u"outside/advert"_s);
        });
    }

    void openCards_followTheLanguage_andOutliveABrokenUpdate()
    {
        Road road({.switches = {"mailbox.slug=<b>x"}});
        road.tap("mailbox.title");
        road.see("Your bet is back");
        road.inSandbox([id = giftsOf(road.get<Mailbox>()).last()](Backend::Server &server) {
            server.push("_user_mailbox",
                        Json::object({{"event", "message-updated"}, {"message", Json::object({{"id", id}})}}));
        });
        road.settle();
        road.get<LocalizationManager>().follow(u"de_DE"_s);
        road.see("Einsatz zurück");
        road.see("6 Tage");
        road.see("x");
    }
};

HOUSE_TEST(MailboxTest)
#include "tst_mailbox.moc"
