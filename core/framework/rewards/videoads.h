#pragma once

#include "app/app.h"

struct AdResult;
class IAds;

/// Adverts as the backend allows them: videos that the player asks for, and those that come between two things.
///
/// One runs at a time. A popup stands until it is up, and the rest of the client is silent while it plays.
class VideoAds : public QObject
{
    Q_OBJECT
    APP_SINGLETON(VideoAds)
    /// Whether this build has adverts at all.
    Q_PROPERTY(bool allowedOnPlatform READ allowedOnPlatform NOTIFY offeredChanged)
    /// The same, and the backend has the feature that rewards a plain video switched on.
    Q_PROPERTY(bool offered READ isOffered NOTIFY offeredChanged)
    Q_PROPERTY(bool busy READ isBusy NOTIFY busyChanged)

public:
    /// What a video is watched for: the gift box, a shorter wait for the bonus wheel, or twice its prize.
    enum class Placement { Default, Reduction, Double };
    Q_ENUM(Placement)
    enum class Result {
        Rewarded, // seen to its end; what that is worth is up to the one who asks
        Cancelled,
        Failed, // the player has been told
        NotNow // too soon after the last one, another one is running, or this build has none
    };
    Q_ENUM(Result)

    explicit VideoAds(App &app);

    bool allowedOnPlatform() const;
    bool isOffered() const;
    bool isBusy() const { return m_isBusy; }
    /// The sound is off for a running advert, not by the player's choice.
    bool hasSilenced() const { return m_hasSilenced; }
    /// An advert that isn't up by then has failed.
    void setPatience(std::chrono::milliseconds patience) { m_patience = patience; }

    /// Says first what there is to win, where the backend wants that.
    Q_INVOKABLE void showRewardVideoInfo();
    Q_INVOKABLE void startVideo() { start(watchVideo()); }
    QCoro::Task<Result> watchVideo(Placement placement = Placement::Default, bool showLimitWarning = true);

    /// Of those that come by themselves.
    static int shownToday();
    /// Not too many a day, and not too soon after each other. Ends when it is up or has failed, else at once.
    QCoro::Task<> showInterstitial();
    /// The same for a caller with a rule of its own. False when it has failed.
    QCoro::Task<bool> interrupt();

Q_SIGNALS:
    void offeredChanged();
    void busyChanged();
    void rewardedVideoSuccess(VideoAds::Placement placement);
    void rewardedVideoCanceled(VideoAds::Placement placement);
    void rewardedVideoFailed();
    /// The advert is on the screen.
    void interstitialVideoSuccess();
    void interstitialVideoFailed();

private:
    class Turn;
    using Show = QCoro::Task<AdResult> (IAds::*)(QString unit, std::function<void()> onShown);

    QCoro::Task<AdResult> play(Show show, QString unit, std::function<void()> whenUp = {});
    Result conclude(Placement placement, const AdResult &end);
    QCoro::Task<> sayWhenNext(int seconds);
    bool mayInterrupt() const;
    QCoro::Task<> runInterstitial(Later<bool> up);

    App &m_app;
    bool m_isBusy = false;
    bool m_hasSilenced = false;
    std::chrono::milliseconds m_patience{30'000};
};
