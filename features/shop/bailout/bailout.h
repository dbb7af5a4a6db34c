#pragma once

#include "framework/features/feature.h"

/// Helps a player who has run out of chips or jokers.
class Bailout : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Bailout)

public:
    explicit Bailout(App &app);

    Q_INVOKABLE void showJokers();
};
