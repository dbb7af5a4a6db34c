#pragma once

#include "app/app.h"

/// Gives the run its KpiManager. It comes before the requests and the player's data, which both report to it, and
/// asks them only when there is an event.
void addMeasuring(App &app);
