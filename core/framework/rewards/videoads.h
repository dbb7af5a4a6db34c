#pragma once

#include "app/app.h"

/// Adverts as the backend allows them: videos that the player asks for, and those that come between two things.
class VideoAds : public QObject
{
    Q_OBJECT
    APP_SINGLETON(VideoAds)
    /// Whether the player can ask for a video at all.
    Q_PROPERTY(bool offered READ isOffered NOTIFY offeredChanged)

public:
    explicit VideoAds(App &app);

    /// Says first what there is to win, where the backend wants that.
    void showRewardVideoInfo();
    bool isOffered() const;
    Q_INVOKABLE void startVideo();
    /// True when the player has seen it to its end. What that is worth is up to the one who asks.
    QCoro::Task<bool> watchVideo();

    /// Of those that come by themselves.
    static int shownToday();
    /// Not too many a day, and not too soon after each other.
    bool mayInterrupt() const;
    QCoro::Task<> interrupt();

Q_SIGNALS:
    void offeredChanged();

private:
    QCoro::Task<> sayWhenNext(int seconds);

    App &m_app;
};
