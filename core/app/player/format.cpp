#include "format.h"

#include "assets/skin/skin.h"
#include "foundation/text.h"
#include "foundation/texticons.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

constexpr QChar blank = QChar::Nbsp;
constexpr qint64 minute = 60;
constexpr qint64 hour = 60 * minute;
constexpr qint64 day = 24 * hour;

struct Language {
    QLocale locale = QLocale::c();
    std::function<QString(const QString &)> translate = [](const QString &key) { return key; };
};

Language &language()
{
    static Language language;
    return language;
}

QString translated(const char *key)
{
    return language().translate(QLatin1StringView(key));
}

QString shortAmount(qint64 amount, bool wholeOnly)
{
    static constexpr char letters[] = "KMGTPE";
    const char *letter = letters;
    qint64 unit = 1000;
    while (amount / unit >= 1000) {
        unit *= 1000;
        ++letter;
    }
    const auto hundredths = wholeOnly ? 0 : amount / (unit / 100) % 100;
    auto number = QString::number(amount / unit);
    if (hundredths > 0) {
        auto decimals = QString::number(hundredths).rightJustified(2, u'0');
        if (decimals.endsWith(u'0'))
            decimals.chop(1);
        number += language().locale.decimalPoint() + decimals;
    }
    return number + blank + language().translate(u"numbers."_s + QLatin1Char(*letter));
}

QString groupedAmount(qint64 amount)
{
    auto digits = QString::number(amount);
    if (amount < 10000)
        return digits;
    for (auto i = digits.size() - 3; i > 0; i -= 3)
        digits.insert(i, blank);
    return digits;
}

QString twoDigits(qint64 number)
{
    return QString::number(number).rightJustified(2, u'0');
}

QString counted(qint64 count, const char *one, const char *many)
{
    return QString::number(count) + blank + translated(count > 1 ? many : one);
}

QString daysText(qint64 seconds)
{
    return counted(seconds / day, "div.day", "div.days");
}

/// Only as much of the clock as there is to tell.
QString shortClock(qint64 seconds)
{
    const auto hours = seconds % day / hour;
    const auto minutes = seconds % hour / minute;
    if (hours == 0)
        return twoDigits(minutes) + u':' + twoDigits(seconds % minute);
    const auto text = twoDigits(hours) + u':' + twoDigits(minutes);
    return seconds % minute == 0 ? text : text + u':' + twoDigits(seconds % minute);
}

} // namespace

QString Format::toChipString(qint64 amount, ChipStyles style)
{
    if (amount < 0)
        return u"0"_s;
    const auto text = amount > 999 && style & Short ? shortAmount(amount, style & HideDecimals) : groupedAmount(amount);
    return style & WithIcon ? text + blank + TextIcons::chip(SkinManager::activeSkin()) : text;
}

QString Format::number(double value)
{
    constexpr double parts = 1e6; // what was worked out, such as 1.1 + 2.2, ends in digits that nobody meant
    return Text::toStringInvariant(std::round(value * parts) / parts).replace(u'.', language().locale.decimalPoint());
}

QString Format::percent(double value)
{
    return language().locale.toString(value, 'f', 2) + u'%';
}

QString Format::readable(qint64 seconds, int maxParts, TimeParts parts)
{
    seconds = qMax(0, seconds);
    const bool days = seconds >= day;
    struct Unit {
        qint64 count;
        const char *one;
        const char *many;
        bool wanted;
    };
    const Unit units[] = {{seconds / day, "div.day", "div.days", true},
                          {seconds % day / hour, "div.hour", "div.hours", bool(parts & Hours)},
                          {seconds % hour / minute, "div.minute", "div.minutes", parts & Minutes && !days},
                          {seconds % minute, "div.second", "div.seconds", parts & Seconds && !days}};
    QStringList texts;
    for (const auto &unit : units) {
        if (unit.wanted && unit.count > 0 && texts.size() < maxParts)
            texts += counted(unit.count, unit.one, unit.many);
    }
    return texts.join(u' ');
}

QString Format::formatted(qint64 seconds, TimeParts parts)
{
    seconds = qMax(0, seconds);
    const auto hours = seconds % day / hour;
    if (seconds < day) {
        if (parts & Seconds)
            return shortClock(seconds);
        return parts & Minutes ? twoDigits(hours) + u':' + twoDigits(seconds % hour / minute) : twoDigits(hours);
    }
    auto text = daysText(seconds);
    if (hours > 0) {
        text += parts & Comma ? u", "_s : u" "_s;
        text += parts & ShortUnits ? counted(hours, "div.hoursshort", "div.hoursshort")
                                   : counted(hours, "div.hour", "div.hours");
    }
    return text;
}

QString Format::remaining(qint64 seconds)
{
    return seconds >= hour && seconds < day ? clock(seconds) : formatted(seconds);
}

QString Format::clock(qint64 seconds)
{
    seconds = qMax(0, seconds) % day;
    return twoDigits(seconds / hour) + u':' + twoDigits(seconds % hour / minute) + u':' + twoDigits(seconds % minute);
}

QString Format::days(qint64 seconds)
{
    return seconds < day ? QString() : daysText(seconds);
}

QString Format::dayCount(qint64 days)
{
    return counted(days, "div.day", "div.days");
}

QString Format::dateTime(const QDateTime &time)
{
    return language().locale.toString(time, QLocale::ShortFormat);
}

QString Format::date(const QDateTime &time)
{
    return language().locale.toString(time.date(), QLocale::ShortFormat);
}

QString Format::time(const QDateTime &time)
{
    return language().locale.toString(time.time(), QLocale::ShortFormat);
}

void Format::setLanguage(const QLocale &locale, std::function<QString(const QString &)> translate)
{
    language() = {locale, std::move(translate)};
}
