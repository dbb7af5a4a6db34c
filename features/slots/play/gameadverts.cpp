#include "gameadverts.h"

#include "app/backend/serverclock.h"
#include "app/player/datamanager.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/rewards/videoads.h"
#include "playscene.h"

using namespace Qt::StringLiterals;

static constexpr char advertTag[] = "adunit";

/// The first thing that stands against it, whichever game it is.
static QString obstacleToAdvert(const AdvertFacts &facts)
{
    if (!facts.allowedOnPlatform)
        return u"Interstitials not allowed on platform"_s;
    if (!facts.told.interstitials)
        return u"[Check] Interstitials not allowed by server [Heart-Beat]"_s;
    if (facts.blocked)
        return u"[Check] Interstitials not allowed by remote config [interstitials.block-interstitials]"_s;
    if (facts.shownToday >= facts.mostPerDay) {
        Log::warning(u"Maximum interstitial shown today %1/%2"_s.arg(facts.shownToday).arg(facts.mostPerDay),
                     advertTag);
        return u"[Check] Interstitial Exceeded max per day"_s;
    }
    if (facts.told.isPayUser)
        return u"[Check] User is a pay user"_s;
    if (facts.hadOne)
        return u"[Check] Interstitial already shown today for non pay users"_s;
    if (facts.target == 0)
        return u"[Check] Target Interstitial slot is 0. must be greater than 0"_s;
    return {};
}

bool isTimeForAdvert(const AdvertFacts &facts)
{
    if (const auto obstacle = obstacleToAdvert(facts); !obstacle.isEmpty()) {
        Log::warning(obstacle, advertTag);
        return false;
    }
    Log::print(u"[Check] Slot Index: Target[%1] == Current[%2]"_s.arg(facts.target).arg(facts.game), advertTag);
    return facts.game == facts.target;
}

static QCoro::Task<> showAdvert(VideoAds &ads)
{
    if (!co_await ads.interrupt())
        Log::error(u"Interstitial failed for non pay users"_s, advertTag);
}

GameAdverts::GameAdverts(App &app) : m_app(app)
{
    connect(&app.get<PlayScene>(), &PlayScene::gameCounted, this, &GameAdverts::follow);
}

void GameAdverts::follow(int gamesToday)
{
    const auto lastDayKey = u"interstitial-last-shown-non-pay-user"_s;
    const auto today = m_app.get<ServerClock>().now().toString(u"MM/dd/yyyy"_s);
    const auto &heartbeat = m_app.get<DataManager>().currentHeartbeat();
    const auto &remote = m_app.get<RemoteConfig>();
    const AdvertFacts facts{.told = heartbeat ? heartbeat->advertisements : AdvertisementConfig(),
                            .blocked = remote.interstitialsBlocked(),
                            .target = remote.targetInterstitialSlot(),
                            .mostPerDay = remote.interstitialsMaxPerDay(),
                            .game = gamesToday,
                            .shownToday = VideoAds::shownToday(),
                            .hadOne = Preferences::get<QString>(lastDayKey) == today,
                            .allowedOnPlatform = m_app.get<VideoAds>().allowedOnPlatform()};
    if (!isTimeForAdvert(facts))
        return;
    Preferences::set(lastDayKey, today);
    start(showAdvert(m_app.get<VideoAds>()), advertTag);
}
