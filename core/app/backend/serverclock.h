#pragma once

#include "app/app.h"

#include <QDateTime>

/// The backend's clock, as seen from here: everything that ends or begins is compared with it.
class ServerClock
{
public:
    explicit ServerClock(App &) { }

    QDateTime now() const { return QDateTime::currentDateTime().addSecs(m_ahead); }
    void set(qint64 unixSeconds) { m_ahead = unixSeconds - QDateTime::currentSecsSinceEpoch(); }
    /// How many seconds the backend is ahead of the device.
    qint64 difference() const { return m_ahead; }

private:
    qint64 m_ahead = 0;
};
