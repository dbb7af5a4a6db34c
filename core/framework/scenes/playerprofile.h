#pragma once

#include "app/app.h"

/// Tells the support chat and the engagement service who is playing: once a start, when the player is known.
QCoro::Task<> introducePlayer(App &app);
