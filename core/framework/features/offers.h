#pragma once

#include "app/app.h"

/// Tells the backend that an offer would fit now; what it wants to show comes as a push message.
class OfferManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(OfferManager)

public:
    struct Moment {
        QString slug; // empty: the backend chooses
        bool force = false;
        QString zone;
        QString action;
        QString source;
    };

    explicit OfferManager(App &app);

    void trigger(const Moment &moment);
    /// A screen that mustn't be interrupted.
    void blockOffers();
    void blockOffersWithTimer(std::chrono::milliseconds time);
    void unblockOffers();

private:
    App &m_app;
    bool m_blocked = false;
    QTimer m_unblock;
};
