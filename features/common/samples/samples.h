#pragma once

#include "app/app.h"

/// Makes the sample features. Each is an event, so it is there only when the backend runs it.
struct Samples {
    explicit Samples(App &app);
};
