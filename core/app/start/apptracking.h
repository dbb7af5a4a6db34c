#pragma once

#include "app/app.h"

class Config;

/// Whether the player lets the app measure what they do. They may change their mind at any time.
class AppTracking : public QObject
{
    Q_OBJECT
    APP_SINGLETON(AppTracking)
    Q_PROPERTY(bool allowed READ isAllowed WRITE setAllowed NOTIFY statusChanged)

public:
    enum class TrackingStatus { Pending, Authorized, Rejected };
    Q_ENUM(TrackingStatus)

    explicit AppTracking(App &app);

    bool isAllowed() const;
    void setAllowed(bool allowed) { setStatus(allowed ? TrackingStatus::Authorized : TrackingStatus::Rejected); }
    TrackingStatus status() const { return isAllowed() ? TrackingStatus::Authorized : TrackingStatus::Rejected; }
    /// There is no way back to Pending.
    void setStatus(TrackingStatus status);

    /// Whether this edition shows the platform's own question, where the platform has one.
    bool isPromptEnabled() const;

Q_SIGNALS:
    void statusChanged(AppTracking::TrackingStatus status);

private:
    const Config &m_config;
};
