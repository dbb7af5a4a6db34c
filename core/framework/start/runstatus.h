#pragma once

#include "app/app.h"

class CrashReporter;

/// While it lives, every error report tells what the player had before him and how he stood.
class RunStatus
{
public:
    explicit RunStatus(App &app);
    ~RunStatus();
    Q_DISABLE_COPY_MOVE(RunStatus)

private:
    CrashReporter &m_reporter;
};
