#include "gameadverts.h"

#include "app/datamanager.h"
#include "app/remoteconfig.h"
#include "app/serverclock.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "playscene.h"
#include "services/frameworkmanager.h"

using namespace Qt::StringLiterals;

static const auto lastShownKey = u"interstitial-last-shown"_s;
static const auto shownTodayKey = u"interstitial-num-shown-today"_s;
static const auto lastDayKey = u"interstitial-last-shown-non-pay-user"_s;

bool isTimeForAdvert(const AdvertFacts &facts)
{
    return facts.told.interstitials && !facts.told.isPayUser && !facts.blocked && !facts.hadOne
        && facts.shownToday < facts.mostPerDay && facts.target > 0 && facts.game == facts.target;
}

GameAdverts::GameAdverts(App &app) : m_app(app)
{
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this,
            [this](const Heartbeat &heartbeat) { m_told = heartbeat->advertisements; });
    connect(&app.get<PlayScene>(), &PlayScene::gameCounted, this, &GameAdverts::countGame);
}

void GameAdverts::countGame(int today)
{
    const auto &remote = m_app.get<RemoteConfig>();
    const auto day = m_app.get<ServerClock>().now().toUTC().toString(u"MM/dd/yyyy"_s);
    const auto lastShown = QDateTime::fromSecsSinceEpoch(Preferences::get<qint64>(lastShownKey));
    const bool isSameDay = lastShown.date() == QDate::currentDate();
    const AdvertFacts facts{.told = m_told,
                            .blocked = remote.interstitialsBlocked(),
                            .target = remote.targetInterstitialSlot(),
                            .mostPerDay = remote.interstitialsMaxPerDay(),
                            .game = today,
                            .shownToday = isSameDay ? Preferences::get<int>(shownTodayKey) : 0,
                            .hadOne = Preferences::get<QString>(lastDayKey) == day};
    if (!m_app.get<IAds>().isAvailable() || !isTimeForAdvert(facts))
        return;
    Preferences::set(lastShownKey, QDateTime::currentSecsSinceEpoch());
    Preferences::set(shownTodayKey, facts.shownToday + 1);
    start(show(day), "adunit");
}

QCoro::Task<> GameAdverts::show(QString day)
{
    const auto unit = m_app.get<FrameworkManager>().settings().interstitialAdUnit;
    const auto result = co_await m_app.scope().wait(m_app.get<IAds>().interstitial(unit, {}));
    // One that fails counts as well: nobody is to be asked again and again
    Preferences::set(lastDayKey, day);
    if (result.outcome == AdResult::Failed)
        Log::error(u"Interstitial failed for non pay users"_s, "adunit");
}
