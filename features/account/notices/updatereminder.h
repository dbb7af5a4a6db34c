#pragma once

#include "app/app.h"

/// Tells of a newer app. One that is no longer served can't be used until then.
class UpdateReminder : public QObject
{
public:
    explicit UpdateReminder(App &app);

private:
    void show(qint64 reward, bool closeable);

    App &m_app;
};
