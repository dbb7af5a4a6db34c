#pragma once

#include "http.h"

#include <QElapsedTimer>
#include <QSet>

#include <deque>

namespace Backend {

/// Finds out who asks without a pause: a backend in trouble would have all its clients do so at once.
class Pace
{
public:
    Pace() { m_clock.start(); }

    /// What is too much about a request that comes now; empty if nothing is, or it was said before. Roads do in one
    /// second what players need a quarter of a minute for.
    QString complaintOf(const Request &request, bool isPlayers = true);

private:
    struct Sent {
        qint64 time = 0;
        QByteArray request;
    };

    QString mostAsked() const;

    QElapsedTimer m_clock;
    std::deque<Sent> m_lately;
    QSet<QString> m_said;
};

} // namespace Backend
