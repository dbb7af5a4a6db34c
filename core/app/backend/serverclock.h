#pragma once

#include "app/app.h"

#include <QDateTime>

#include <optional>

/// The backend's clock, as seen from here: everything that ends or begins is compared with it.
class ServerClock
{
public:
    explicit ServerClock(App &) { }

    QDateTime now() const { return QDateTime::currentDateTime().addSecs(m_ahead); }
    void set(qint64 unixSeconds) { m_ahead = unixSeconds - QDateTime::currentSecsSinceEpoch(); }
    /// Takes the date in the head of an answer that came at once. Both clocks run alike: when the difference leaps, the
    /// player has set his, or the backend's was moved on.
    void follow(qint64 answered)
    {
        const auto ahead = answered - QDateTime::currentSecsSinceEpoch();
        if (m_datesAhead && qAbs(ahead - *m_datesAhead) < leap)
            return;
        m_ahead += ahead - m_datesAhead.value_or(ahead);
        m_datesAhead = ahead;
    }
    /// How many seconds the backend is ahead of the device.
    qint64 difference() const { return m_ahead; }

private:
    static constexpr qint64 leap = 30;

    qint64 m_ahead = 0;
    std::optional<qint64> m_datesAhead; // those dates may be written by somebody who stands before the backend
};
