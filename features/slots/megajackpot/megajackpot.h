#pragma once

#include "framework/features/feature.h"

/// The lobby shows the row of its games as long as it runs.
class MegaJackpot : public BaseEvent
{
    Q_OBJECT

public:
    explicit MegaJackpot(App &app) : BaseEvent(app, QStringLiteral("mega-jackpot")) { }

    void openMainScene(const QStringList &) override;

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == name(); }
};
