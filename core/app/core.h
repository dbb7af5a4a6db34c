#pragma once

#include "app/backend/api.h"
#include "app/start/config.h"

/// Adds the services of this room to a run, in the order of their needs. Outside services that the run doesn't have by
/// then get a stand-in.
void addCore(App &app, const ConfigOptions &options = {}, const ApiTimes &times = {});
