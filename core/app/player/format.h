#pragma once

#include <QDateTime>
#include <QLocale>
#include <QObject>
#include <QtQml/qqmlregistration.h>

#include <functional>

/// Amounts, durations and dates as the player reads them. Blanks inside them never break a line.
class Format : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    enum ChipStyle {
        Full = 0,
        WithIcon = 1, // as markup, for labels of rich text
        Short = 2, // 1.23 MIO
        HideDecimals = 4
    };
    Q_DECLARE_FLAGS(ChipStyles, ChipStyle)
    Q_FLAG(ChipStyles)

    enum TimePart { Seconds = 1, Minutes = 2, Hours = 4, Comma = 8, ShortUnits = 16 };
    Q_DECLARE_FLAGS(TimeParts, TimePart)
    Q_FLAG(TimeParts)

    /// Amounts are cut, never rounded: nobody reads more than there is.
    Q_INVOKABLE static QString toChipString(qint64 amount, Format::ChipStyles style = {});

    /// With no more decimals than it has, "1.5".
    Q_INVOKABLE static QString number(double value);
    /// With two decimals, "12.50%".
    static QString percent(double value);

    /// In words, the largest units first: "2 days 3 hours".
    Q_INVOKABLE static QString readable(qint64 seconds, int maxParts,
                                        Format::TimeParts parts = {Hours, Minutes, Seconds});
    /// A clock below one day, else days and hours.
    Q_INVOKABLE static QString formatted(qint64 seconds, Format::TimeParts parts = {Seconds, Minutes, ShortUnits});
    /// The same for a time that runs out: an hour and more has its seconds, or "03:00" would look like minutes.
    Q_INVOKABLE static QString remaining(qint64 seconds);
    /// The time of day alone, "03:04:05".
    Q_INVOKABLE static QString clock(qint64 seconds);
    Q_INVOKABLE static QString days(qint64 seconds);
    Q_INVOKABLE static QString dayCount(qint64 days);

    Q_INVOKABLE static QString dateTime(const QDateTime &time);
    Q_INVOKABLE static QString date(const QDateTime &time);
    Q_INVOKABLE static QString time(const QDateTime &time);

    /// Set with every change of the language. Translate gives the text of a key such as "div.days".
    static void setLanguage(const QLocale &locale, std::function<QString(const QString &key)> translate);
};

Q_DECLARE_OPERATORS_FOR_FLAGS(Format::ChipStyles)
Q_DECLARE_OPERATORS_FOR_FLAGS(Format::TimeParts)
