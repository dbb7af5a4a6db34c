#include "birthday.h"

#include <array>

using namespace Qt::StringLiterals;

namespace {

constexpr int firstYear = 1900;

int partOf(QDate date, DateDrums::Part part)
{
    return std::array{date.day(), date.month(), date.year()}[size_t(part)];
}

QDate withPart(QDate date, DateDrums::Part part, int value, int lastYear)
{
    std::array parts{date.day(), date.month(), date.year()};
    parts[size_t(part)] = value;
    const QDate first(std::clamp(parts[2], firstYear, std::max(firstYear, lastYear)), std::clamp(parts[1], 1, 12), 1);
    return first.addDays(std::clamp(parts[0], 1, first.daysInMonth()) - 1);
}

} // namespace

QDate Birthday::parse(const QString &text)
{
    auto parts = text.split(u'-');
    if (parts.size() != 3)
        return {};
    if (parts[0].size() != 4)
        std::ranges::reverse(parts);
    return {parts[0].toInt(), parts[1].toInt(), parts[2].toInt()};
}

QString Birthday::shown(QDate day)
{
    return day.toString(u"dd-MM-yyyy");
}

QDate Birthday::stepped(QDate date, DateDrums::Part part, int by, int lastYear)
{
    int value = partOf(date, part) + by;
    if (part != DateDrums::Part::Year) {
        const int count = part == DateDrums::Part::Day ? date.daysInMonth() : 12;
        value = (value - 1 + count) % count + 1;
    }
    return withPart(date, part, value, lastYear);
}

QDate Birthday::typed(QDate date, DateDrums::Part part, const QString &text, int lastYear)
{
    return text.isEmpty() ? date : withPart(date, part, text.toInt(), lastYear);
}

DateDrums::DateDrums(QObject *parent) : QObject(parent)
{
    connect(&m_repeat, &QTimer::timeout, this, &DateDrums::repeat);
}

QString DateDrums::date() const
{
    return Birthday::shown(m_date);
}

void DateDrums::setDate(const QString &text)
{
    const auto date = Birthday::parse(text);
    m_date = date.isValid() ? date : QDate(1970, 1, 1);
    Q_EMIT changed();
}

QVariantList DateDrums::numbers() const
{
    QVariantList numbers;
    for (const auto part : {Part::Day, Part::Month, Part::Year}) {
        const auto written = [part](QDate date) { return u"%1"_s.arg(partOf(date, part), 2, 10, QChar(u'0')); };
        const auto beside = [&](int by) {
            const auto date = Birthday::stepped(m_date, part, by, m_lastYear);
            return date == m_date ? QString() : written(date);
        };
        numbers.append(QStringList{beside(-1), written(m_date), beside(1)});
    }
    return numbers;
}

void DateDrums::step(Part part, int by)
{
    m_date = Birthday::stepped(m_date, part, by, m_lastYear);
    Q_EMIT changed();
}

void DateDrums::type(Part part, const QString &text)
{
    m_date = Birthday::typed(m_date, part, text, m_lastYear);
    Q_EMIT changed();
}

void DateDrums::hold(Part part, int by)
{
    m_heldPart = part;
    m_heldBy = by;
    m_repeats = 0;
    repeat();
}

void DateDrums::repeat()
{
    step(m_heldPart, m_heldBy);
    m_repeat.start(std::max(50, 500 - 100 * m_repeats++));
}
