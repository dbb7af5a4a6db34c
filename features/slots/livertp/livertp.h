#pragma once

#include "framework/features/feature.h"

/// What a game pays back just now, in percent: more than the player puts in, or less.
GameBadge returnBadge(int percent);

/// While it runs, the backend tells how much the games of one row pay back just now.
class LiveRtp : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(LiveRtp)

public:
    explicit LiveRtp(App &app);

    bool isRtpGame(const QString &slug) const;

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == name(); }
    QCoro::Task<bool> activate() override;
    QList<PlacedView> views() const override;

private:
    QString m_played; // the game on the screen
};
