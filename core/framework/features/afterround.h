#pragma once

#include "foundation/json.h"

#include <QObject>

#include <functional>

class App;

/// For pushes that tell what a round has brought: the handler hears of them when the game's page has shown the round,
/// as the balance does, and in their order.
///
///     on(u"_user_derby"_s, afterRound(app(), this, [this](const Json &payload) { hear(payload); }));
std::function<void(const Json &payload)> afterRound(App &app, QObject *owner,
                                                    std::function<void(const Json &payload)> handler);
