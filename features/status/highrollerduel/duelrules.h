#pragma once

#include <QDateTime>

namespace Duel {

/// When the duel is open: now, or else the next time. Invalid when the hours can't be read.
struct Hours {
    QDateTime start;
    QDateTime end;
    bool operator==(const Hours &) const = default;

    bool isValid() const { return start.isValid(); }
    bool areOpen(const QDateTime &now) const { return isValid() && start < now && now < end; }
};
/// From daily times such as "18:00" and "02:00", which are the player's own. The end may lie on the next day.
Hours hoursAt(const QDateTime &now, const QString &start, const QString &end);

/// How high a stack is for a progress in percent: from 1 chip to 23.
int chipsFor(int progress);

enum class Lights { Off, Swinging, OnLeader };
/// The lights swing in the last two minutes, and turn to the leader in the last one.
Lights lightsFor(qint64 secondsLeft);

} // namespace Duel
