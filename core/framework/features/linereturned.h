#pragma once

#include "feature.h"

/// For a feature's constructor: calls it whenever the push line stands again and the feature is active. What was pushed
/// meanwhile is lost, and nobody repeats it: the moment to ask how things stand.
///
///     onLineReturned(app, this, [this] { start(loadState()); });
void onLineReturned(App &app, BaseFeature *feature, std::function<void()> ask);
