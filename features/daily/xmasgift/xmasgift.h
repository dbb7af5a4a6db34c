#pragma once

#include "framework/features/feature.h"

/// At Christmas each player gets a golden game once.
class XmasGift : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(XmasGift)
    Q_PROPERTY(Action *claiming MEMBER m_claiming CONSTANT)

public:
    explicit XmasGift(App &app) : BaseEvent(app, QStringLiteral("xmas-gift")) { }

    Q_INVOKABLE void claim() { m_claiming->run(&XmasGift::claimGift, this); }

protected:
    bool isEvent(const EventConfigResponseData &config) const override;
    void deactivate() override;
    void started() override;

private:
    /// As the last heartbeat tells it.
    Json giftRecord() const;
    QCoro::Task<Outcome> claimGift();

    bool m_claimed = false; // heartbeats may still say otherwise for a while
    Action *const m_claiming = newAction();
};
