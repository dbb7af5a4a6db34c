#include "app/player/audiochannels.h"
#include "framework/games/gamepage.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/videoads.h"
#include "framework/scenes/scenesmanager.h"
#include "outsideroad.h"

#include <QSignalSpy>

class VideosTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void video_asksForConsentOnce_andEndsInOneResult()
    {
        OutsideRoad road({.switches = {"adverts.consent=on"}});
        auto &ads = road.get<VideoAds>();
        const QSignalSpy seen(&ads, &VideoAds::rewardedVideoSuccess);
        const QSignalSpy cancelled(&ads, &VideoAds::rewardedVideoCanceled);
        road.tap("Double");
        ads.startVideo(); // a second tap
        road.tap("outside.consent_no");
        road.waitForScene("outside/advert");
        QVERIFY(road.get<AudioChannels>().isMuted());
        road.see("outside.advert_reward");
        road.back();
        road.see("Double: Rewarded");
        QVERIFY(!road.get<AudioChannels>().isMuted());
        QCOMPARE(road.requests("video/bookable"), 1);

        road.tap("Video");
        road.waitForScene("outside/advert");
        road.back();
        road.see("Default: Cancelled");
        QCOMPARE(seen.size(), 1);
        QCOMPARE(seen[0][0].value<VideoAds::Placement>(), VideoAds::Placement::Double);
        QCOMPARE(cancelled.size(), 1);
        QCOMPARE(road.told("Attribution", "ad_shown").size(), 1);
        QCOMPARE(road.told("Attribution", "ad_shown1").size(), 1);

        road.tap("List prizes");
        road.see("10000 chips (40)");
        road.tap("Book a prize");
        road.see("Won ");
        road.tap("Video");
        road.see("The next one comes in less than 1* min.");
        road.tap("div.ok");
        road.see("Default: NotNow");
    }

    void advertThatDoesNotCome_isToldAndLeavesNobodyWaiting_data()
    {
        QTest::addColumn<QString>("condition");
        QTest::newRow("none") << QStringLiteral("No advert");
        QTest::newRow("hangs") << QStringLiteral("Never loads");
    }
    void advertThatDoesNotCome_isToldAndLeavesNobodyWaiting()
    {
        QFETCH(QString, condition);
        OutsideRoad road({.switches = {"account.adverts=on", "adverts.consent=on"}});
        auto &ads = road.get<VideoAds>();
        ads.setPatience(std::chrono::seconds(2));
        const QSignalSpy interrupted(&ads, &VideoAds::interstitialVideoSuccess);
        road.tap(condition);
        road.tap("Video");
        road.tap("outside.consent_yes");
        road.see("videoads.failed");
        road.waitForClosed("common/scenes/videoad");
        road.see("Default: Failed");
        road.tap("Interstitial");
        road.see("Interstitial failed");
        QCOMPARE(interrupted.size(), 0);
        QCOMPARE(VideoAds::shownToday(), 1);
        road.tap("Video");
        road.see("outside.consent"); // the failure has made it forget the answer
    }

    void runningClip_isNotCoveredByWhatWaits_andLeavesAGameItsSound()
    {
        Road road;
        auto &scenes = road.get<ScenesManager>();
        const auto waiting = QStringLiteral("gallery/scenes/popup");
        road.get<VideoAds>().startVideo();
        scenes.queuePopupScene(waiting, Occasion::News);
        road.waitForScene("outside/advert");
        road.waitUntil("only the clip", [&] { return scenes.scenes().constLast()->address() == u"outside/advert"; });
        road.runUntil([&] { return scenes.isSceneOpen(waiting); }, std::chrono::milliseconds(500));
        QVERIFY(!scenes.isSceneOpen(waiting));
        road.back();
        road.waitForScene(waiting);
        road.back();

        road.get<VideoAds>().startVideo();
        road.waitForScene("outside/advert");
        road.play("moon-owl");
        QVERIFY(road.get<GamePage>().address().query().contains(u"sound=1"));
    }

    void interstitial_comesBeforeTheSecondGame_andNotAgainSoon()
    {
        Road road({.switches = {"account.adverts=on"}});
        road.play("moon-owl");
        road.tap("Home");
        road.tap("Dino Derby");
        road.tap("Play for *");
        road.waitUntil("the advert", [&] { return road.get<AudioChannels>().isMuted(); });
        road.tap("Close");
        road.waitUntil("its end", [&] { return !road.get<VideoAds>().isBusy(); });
        QVERIFY(road.get<VideoAds>().showInterstitial().isReady());
        QCOMPARE(VideoAds::shownToday(), 1);
    }
};

HOUSE_TEST(VideosTest)
#include "tst_videos.moc"
