#pragma once

#include "framework/features/feature.h"

/// The greeting for players of the sister casino. It names their gifts, which the backend books.
class WelcomeLayer : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(WelcomeLayer)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER m_rewards NOTIFY updated)

public:
    explicit WelcomeLayer(App &app) : BaseFeature(app, QStringLiteral("welcome-layer")) { }

    /// Once in a run.
    void openMainScene(const QStringList &parameters = {}) override;
    /// What that page tells of exists in this casino, if not yet at this player's level.
    Q_INVOKABLE bool isThere(int page) const;
    /// The layer closes, on whichever page.
    Q_INVOKABLE void confirmSeen();

protected:
    void onHeartbeat(const Heartbeat &heartbeat) override;

private:
    QCoro::Task<> sendSeen(QList<SerializedReward> gifts);

    QList<SerializedReward> m_rewards;
    bool m_popupShown = false;
    bool m_confirmed = false;
};
