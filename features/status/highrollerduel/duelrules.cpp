#include "duelrules.h"

#include <cmath>

namespace Duel {

static QTime clockTime(const QString &text)
{
    const auto parts = text.split(u':');
    return parts.size() == 2 ? QTime(parts[0].toInt(), parts[1].toInt()) : QTime();
}

Hours hoursAt(const QDateTime &now, const QString &start, const QString &end)
{
    const auto from = clockTime(start);
    const auto to = clockTime(end);
    if (!from.isValid() || !to.isValid())
        return {};
    for (int day = -1; day <= 1; ++day) {
        const auto date = now.date().addDays(day);
        const Hours hours{QDateTime(date, from), QDateTime(date.addDays(to <= from ? 1 : 0), to)};
        if (now < hours.end)
            return hours;
    }
    return {};
}

int chipsFor(int progress)
{
    return 1 + int(std::nearbyint(std::clamp(progress, 0, 100) / 4.5));
}

Lights lightsFor(qint64 secondsLeft)
{
    return secondsLeft <= 0 || secondsLeft >= 120 ? Lights::Off
        : secondsLeft < 60                        ? Lights::OnLeader
                                                  : Lights::Swinging;
}

} // namespace Duel
