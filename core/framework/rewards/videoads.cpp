#include "videoads.h"

#include "app/player/audiochannels.h"
#include "app/player/datamanager.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/links/appcommands.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"
#include "services/frameworkmanager.h"
#include "services/iads.h"
#include "services/kpimanager.h"
#include "videoapi.h"

#include <QMetaEnum>
#include <QScopeGuard>

using namespace Qt::StringLiterals;

static constexpr char adTag[] = "adunit";
static const auto lastShownKey = u"interstitial-last-shown"_s; // Unix seconds
static const auto shownTodayKey = u"interstitial-num-shown-today"_s;
static const auto videoAdSceneAddress = u"common/scenes/videoad"_s;

/// Lasts as long as one advert. Meanwhile no other begins, and the waiting popup goes with it.
class VideoAds::Turn
{
public:
    Turn(VideoAds &ads, const QVariantMap &parameter) : m_ads(ads)
    {
        setBusy(true);
        ads.m_app.get<ScenesManager>().showPopupScene(videoAdSceneAddress, parameter);
    }
    ~Turn()
    {
        if (!m_ads.m_app.scope().isCancelled())
            m_ads.m_app.get<ScenesManager>().closeScene(videoAdSceneAddress, false);
        setBusy(false);
    }
    Q_DISABLE_COPY_MOVE(Turn)

private:
    void setBusy(bool busy)
    {
        m_ads.m_isBusy = busy;
        Q_EMIT m_ads.busyChanged();
    }

    VideoAds &m_ads;
};

static QString placementName(VideoAds::Placement placement)
{
    return QString::fromLatin1(QMetaEnum::fromType<VideoAds::Placement>().valueToKey(int(placement)));
}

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
    actions.add(u"show_interstitial"_s, [this](auto) { start(showInterstitial(), adTag); });
    app.get<AppCommands>().add(u"watch_video"_s, [this](auto &) { showRewardVideoInfo(); });
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, &VideoAds::offeredChanged);
}

void VideoAds::showRewardVideoInfo()
{
    const auto info = u"ads/scenes/rewardinfo"_s;
    auto &scenes = m_app.get<ScenesManager>();
    if (allowedOnPlatform() && m_app.get<RemoteConfig>().showRewardLayerBeforeVideoAd() && scenes.doesSceneExist(info))
        scenes.showPopupScene(info);
    else
        startVideo();
}

bool VideoAds::allowedOnPlatform() const
{
    return m_app.get<IAds>().isAvailable();
}

bool VideoAds::isOffered() const
{
    const auto *feature = m_app.get<FeatureList>().find(u"videoads"_s);
    return feature && feature->isEnabled() && allowedOnPlatform();
}

QCoro::Task<VideoAds::Result> VideoAds::watchVideo(Placement placement, bool showLimitWarning)
{
    if (m_isBusy)
        co_return Result::NotNow;
    if (!allowedOnPlatform()) { // a link or a letter has led here
        m_app.get<Notifications>().showFailure(u"videoads.failed"_s);
        co_return Result::NotNow;
    }
    std::optional<Turn> turn(std::in_place, *this, QVariantMap{{u"adunit"_s, placementName(placement)}});
    const auto status = co_await VideoApi::bookable(m_app);
    if (!status) {
        m_app.get<Notifications>().showFailure(u"videoads.failed"_s);
        co_return Result::Failed;
    }
    if (!status->video) {
        turn.reset();
        if (showLimitWarning)
            co_await sayWhenNext(status->nextVideo);
        co_return Result::NotNow;
    }
    co_await m_app.scope().wait(m_app.get<IConsent>().ensure()); // whatever the answer is
    const auto end = co_await play(&IAds::rewarded, m_app.get<FrameworkManager>().settings().rewardedVideoAdUnit);
    turn.reset();
    co_return conclude(placement, end);
}

VideoAds::Result VideoAds::conclude(Placement placement, const AdResult &end)
{
    if (end.outcome == AdResult::Failed) {
        Log::error(u"OnRewardedVideoShowFailed: "_s + end.text, adTag);
        // perhaps there are no adverts because he has refused: next time he is asked again
        m_app.get<IConsent>().reset();
        m_app.get<Notifications>().showFailure(u"videoads.failed"_s);
        Q_EMIT rewardedVideoFailed();
        return Result::Failed;
    }
    const auto details = Json::object({{"placement", placementName(placement)}});
    if (end.outcome == AdResult::Closed) {
        Q_EMIT rewardedVideoCanceled(placement);
        Log::breadcrumb(u"Rewarded Video Canceled"_s, details);
        return Result::Cancelled;
    }
    m_app.get<KpiManager>().track(KpiManager::VideoRewarded);
    Q_EMIT rewardedVideoSuccess(placement);
    Log::breadcrumb(u"Rewarded Video Completed"_s, details);
    return Result::Rewarded;
}

QCoro::Task<AdResult> VideoAds::play(Show show, QString unit, std::function<void()> whenUp)
{
    auto &ads = m_app.get<IAds>();
    auto &audio = m_app.get<AudioChannels>();
    const Later<AdResult> end(m_app.scope());
    QTimer patience;
    connect(&patience, &QTimer::timeout, this, [&] {
        end.set({.text = u"The advert hasn't come in time"_s});
        ads.abandon();
    });
    patience.start(m_patience);

    const auto tidy = qScopeGuard([&] {
        ads.abandon();
        if (std::exchange(m_hasSilenced, false))
            audio.setMuted(false);
    });
    const auto onShown = [&] {
        patience.stop();
        m_hasSilenced = !audio.isMuted();
        audio.setMuted(true);
        m_app.get<ScenesManager>().closeScene(videoAdSceneAddress, false);
        if (whenUp)
            whenUp();
    };
    const auto relay
        = [](QCoro::Task<AdResult> advert, Later<AdResult> end) -> QCoro::Task<> { end.set(co_await advert); };
    start(relay((ads.*show)(unit, onShown), end), adTag);
    co_return co_await end;
}

QCoro::Task<> VideoAds::sayWhenNext(int seconds)
{
    const auto &texts = m_app.get<LocalizationManager>();
    const int minutes = qCeil(seconds / 60.0 + 0.5);
    const auto message = texts.translated(u"videoads.alert_video_limit_head"_s) + u'\n'
        + texts.translated(u"videoads.alert_video_limit_text"_s, {{u"timeValue"_s, minutes}});
    co_await m_app.get<ScenesManager>().ask(u"common/scenes/error"_s,
                                            {{u"ErrorMessage"_s, message}, {u"Picture"_s, u"icons/video"_s}});
}

bool VideoAds::mayInterrupt() const
{
    if (!allowedOnPlatform())
        return false;
    const auto &heartbeat = m_app.get<DataManager>().currentHeartbeat();
    const auto &remote = m_app.get<RemoteConfig>();
    const auto wait = QDateTime::currentDateTime().secsTo(lastShown()) + remote.interstitialsCooldown().count();
    QStringList obstacles;
    if (wait > 0)
        obstacles += u"Interstitial still on cooldown %1"_s.arg(wait);
    if (const int most = remote.interstitialsMaxPerDay(); shownToday() >= most)
        obstacles += u"Maximum interstitial shown today %1/%2"_s.arg(shownToday()).arg(most);
    if (!heartbeat || !heartbeat->advertisements.interstitials)
        obstacles += u"Interstitials not allowed by server [Heart-Beat]"_s;
    if (remote.interstitialsBlocked())
        obstacles += u"Interstitials not allowed by remote config [interstitials.block-interstitials]"_s;
    for (const auto &obstacle : std::as_const(obstacles))
        Log::warning(obstacle, adTag);
    return obstacles.isEmpty();
}

QCoro::Task<> VideoAds::showInterstitial()
{
    if (mayInterrupt())
        co_await interrupt();
}

QCoro::Task<bool> VideoAds::interrupt()
{
    if (m_isBusy)
        co_return false;
    const Later<bool> up(m_app.scope());
    start(runInterstitial(up), adTag);
    co_return co_await up;
}

QCoro::Task<> VideoAds::runInterstitial(Later<bool> up)
{
    std::optional<Turn> turn(std::in_place, *this, QVariantMap());
    // Counted before it is there: one that fails mustn't come again and again.
    Preferences::set(shownTodayKey, shownToday() + 1);
    Preferences::set(lastShownKey, QDateTime::currentSecsSinceEpoch());
    const auto unit = m_app.get<FrameworkManager>().settings().interstitialAdUnit;
    const auto end = co_await play(&IAds::interstitial, unit, [this, up] {
        up.set(true);
        Q_EMIT interstitialVideoSuccess();
    });
    turn.reset();
    if (up.isSet())
        co_return;
    Log::error(u"OnInterstitialVideoShowFailed: "_s + end.text, adTag);
    up.set(false);
    Q_EMIT interstitialVideoFailed();
}
