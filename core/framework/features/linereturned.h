#pragma once

#include "feature.h"

/// For a feature's constructor: calls it once the push line stands again and the feature is active. What was pushed
/// meanwhile is lost, and nobody repeats it: the moment to ask how things stand.
///
/// Calls it once more when a push for the feature came while answers were under way, also those of its start: they come
/// on different lines, and an answer that is older than the push would undo what it told.
///
///     onLineReturned(app, this, [this] { start(loadState()); });
void onLineReturned(App &app, BaseFeature *feature, std::function<void()> ask);
