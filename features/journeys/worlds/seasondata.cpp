#include "seasondata.h"

QDateTime PlusKeyFactory::bookingAfter(const QDateTime &now) const
{
    constexpr qint64 hour = 3'600'000;
    const qint64 late = nextBooking.isValid() ? nextBooking.msecsTo(now) : -1;
    return late < 0 ? nextBooking : nextBooking.addMSecs((late / hour + 1) * hour);
}

double PlusKeyFactory::progress(const QDateTime &now) const
{
    return 1 - now.secsTo(bookingAfter(now)) / 3600.0;
}
