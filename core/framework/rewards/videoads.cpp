#include "videoads.h"

#include "app/backend/api.h"
#include "app/player/datamanager.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/links/appcommands.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"
#include "services/frameworkmanager.h"
#include "services/iads.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

static constexpr char adTag[] = "adunit";
static const auto lastShownKey = u"interstitial-last-shown"_s; // Unix seconds
static const auto shownTodayKey = u"interstitial-num-shown-today"_s;

static QDateTime lastShown()
{
    return QDateTime::fromSecsSinceEpoch(Preferences::get<qint64>(lastShownKey));
}

int VideoAds::shownToday()
{
    return lastShown().date() == QDate::currentDate() ? Preferences::get<int>(shownTodayKey) : 0;
}

VideoAds::VideoAds(App &app) : m_app(app)
{
    auto &actions = app.get<TeaserActions>();
    for (const auto &name : {u"show_video_ad"_s, u"watch_video"_s})
        actions.add(name, [this](auto) { showRewardVideoInfo(); });
    actions.add(u"show_interstitial"_s, [this](auto) {
        if (mayInterrupt())
            start(interrupt(), adTag);
    });
    app.get<AppCommands>().add(u"watch_video"_s, [this](auto &) { showRewardVideoInfo(); });
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &VideoAds::offeredChanged);
}

void VideoAds::showRewardVideoInfo()
{
    const auto info = u"ads/scenes/rewardinfo"_s;
    auto &scenes = m_app.get<ScenesManager>();
    if (m_app.get<RemoteConfig>().showRewardLayerBeforeVideoAd() && scenes.doesSceneExist(info))
        scenes.showPopupScene(info);
    else
        startVideo();
}

bool VideoAds::isOffered() const
{
    const auto *feature = m_app.get<FeatureList>().find(u"videoads"_s);
    return feature && feature->isEnabled() && m_app.get<IAds>().isAvailable();
}

void VideoAds::startVideo()
{
    start([](VideoAds &self) -> QCoro::Task<> { co_await self.watchVideo(); }(*this), adTag);
}

QCoro::Task<bool> VideoAds::watchVideo()
{
    auto &ads = m_app.get<IAds>();
    if (!ads.isAvailable())
        co_return false;
    const auto answer = co_await m_app.get<ApiManager>().send({"video/bookable"});
    if (!answer)
        co_return false;
    const auto status = answer.json["video"];
    if (!status["video"].toBool()) {
        co_await sayWhenNext(int(status["nextVideo"].toInteger()));
        co_return false;
    }
    const auto unit = m_app.get<FrameworkManager>().settings().rewardedVideoAdUnit;
    const auto end = co_await m_app.scope().wait(ads.rewarded(unit));
    if (end.outcome == AdResult::Failed)
        Log::error(u"OnRewardedVideoShowFailed: "_s + end.text, adTag);
    if (end.outcome == AdResult::Rewarded)
        m_app.get<KpiManager>().track(KpiManager::VideoRewarded);
    co_return end.outcome == AdResult::Rewarded;
}

QCoro::Task<> VideoAds::sayWhenNext(int seconds)
{
    const auto &texts = m_app.get<LocalizationManager>();
    const int minutes = qCeil(seconds / 60.0 + 0.5);
    const auto message = texts.translated(u"videoads.alert_video_limit_head"_s) + u'\n'
        + texts.translated(u"videoads.alert_video_limit_text"_s, {{u"timeValue"_s, minutes}});
    co_await m_app.get<ScenesManager>().ask(u"common/scenes/Error"_s,
                                            {{u"ErrorMessage"_s, message}, {u"Picture"_s, u"icons/video"_s}});
}

bool VideoAds::mayInterrupt() const
{
    const auto &heartbeat = m_app.get<DataManager>().currentHeartbeat();
    const auto &remote = m_app.get<RemoteConfig>();
    return m_app.get<IAds>().isAvailable() && heartbeat && heartbeat->advertisements.interstitials
        && !remote.interstitialsBlocked() && shownToday() < remote.interstitialsMaxPerDay()
        && lastShown().addSecs(remote.interstitialsCooldown().count()) <= QDateTime::currentDateTime();
}

QCoro::Task<> VideoAds::interrupt()
{
    // Counted before it is there: one that fails mustn't come again and again.
    Preferences::set(shownTodayKey, shownToday() + 1);
    Preferences::set(lastShownKey, QDateTime::currentSecsSinceEpoch());
    const auto unit = m_app.get<FrameworkManager>().settings().interstitialAdUnit;
    const auto end = co_await m_app.scope().wait(m_app.get<IAds>().interstitial(unit, {}));
    if (end.outcome == AdResult::Failed)
        Log::error(u"OnInterstitialVideoShowFailed: "_s + end.text, adTag);
}
