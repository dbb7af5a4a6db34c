#include "app/core.h"
#include "app/player/datamanager.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/links/appcommands.h"
#include "framework/rewards/videoads.h"
#include "framework/scenes/scenesmanager.h"
#include "services/frameworkmanager.h"
#include "services/iads.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

namespace {

struct Adverts : IAds {
    int shown = 0;
    bool isAvailable() const override { return true; }
    QCoro::Task<AdResult> interstitial(QString, std::function<void()> onShown) override
    {
        ++shown;
        onShown();
        co_return {.outcome = AdResult::Closed};
    }
    QCoro::Task<AdResult> rewarded(QString, std::function<void()>) override { co_return {}; }
    void abandon() override { }
};

} // namespace

class VideoAdsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void teaser_interruptsOnlyWhenTheBackendAllowsItAndNotTooSoonAgain()
    {
        Preferences::remove(u"interstitial-last-shown"_s);
        App app;
        addCore(app, {.server = u"http://127.0.0.1:9"_s});
        auto &adverts = app.addAs<IAds, Adverts>();
        app.add<FrameworkManager>();
        app.add<ScenesManager>();
        app.add<TeaserManager>();
        app.add<FeatureList>();
        const auto &actions = app.add<TeaserActions>();
        app.add<AppCommands>();
        app.add<VideoAds>();
        const auto shownAfterTap = [&] {
            actions.run(u"show_interstitial"_s);
            std::ignore = QTest::qWaitFor([&] { return !app.get<VideoAds>().isBusy(); }, HouseTest::patience);
            return adverts.shown;
        };
        QVERIFY(!app.get<VideoAds>().isOffered()); // its feature isn't there
        QCOMPARE(shownAfterTap(), 0);
        HeartbeatResponse heartbeat;
        heartbeat.advertisements.interstitials = true;
        app.get<DataManager>().apply(std::make_shared<const HeartbeatResponse>(heartbeat));
        QCOMPARE(shownAfterTap(), 1);
        QCOMPARE(shownAfterTap(), 1);
        Preferences::set(u"interstitial-last-shown"_s, QDateTime::currentSecsSinceEpoch() - 2 * 86400);
        Preferences::set(u"interstitial-num-shown-today"_s, 5); // on that day
        QCOMPARE(shownAfterTap(), 2);
    }
};

HOUSE_TEST(VideoAdsTest)
#include "tst_videoads.moc"
