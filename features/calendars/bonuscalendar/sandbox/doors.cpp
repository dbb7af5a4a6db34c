#include "season.h"

namespace Backend::BonusCalendarPart {

int multiplierOf(int day)
{
    return day % 6 == 5 ? 2 + day / 12 : 1;
}

qint64 priceOf(int day)
{
    return 180 + day * 6;
}

Rewards behindDoor(int day)
{
    switch (day % 6) {
    case 1:
        return {{"joker", 2 + day / 4}};
    case 2:
        return {{"Raffle", 1}};
    case 3:
        return {{"daily-bonus-calendar-booster", 20}};
    case 4:
        return {{"dbcmysterybox", 1, day < 12 ? "1" : "2"}};
    default:
        return {{"chips", 25'000 * (day + 2) * multiplierOf(day)}};
    }
}

Rewards plusBehindDoor(int day)
{
    switch (day % 5) {
    case 0:
        return {{"joker", 3}};
    case 1:
        return {{"Raffle", 2}};
    case 2:
        return {{"chips", 50'000}, {"joker", 1}, {"dbcurrency", 25}};
    case 3:
        return {{"dbcurrency", 60}};
    default:
        return {{"chips", 40'000 + day * 5'000}};
    }
}

} // namespace Backend::BonusCalendarPart
