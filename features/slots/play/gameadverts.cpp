#include "gameadverts.h"

#include "app/backend/serverclock.h"
#include "app/player/datamanager.h"
#include "app/start/remoteconfig.h"
#include "foundation/preferences.h"
#include "framework/rewards/videoads.h"
#include "playscene.h"
#include "services/iads.h"

using namespace Qt::StringLiterals;

bool isTimeForAdvert(const AdvertFacts &facts)
{
    return facts.told.interstitials && !facts.told.isPayUser && !facts.blocked && !facts.hadOne
        && facts.shownToday < facts.mostPerDay && facts.target > 0 && facts.game == facts.target;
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
                            .hadOne = Preferences::get<QString>(lastDayKey) == today};
    if (!m_app.get<IAds>().isAvailable() || !isTimeForAdvert(facts))
        return;
    Preferences::set(lastDayKey, today);
    start(m_app.get<VideoAds>().interrupt(), "adunit");
}
