#pragma once

#include <QDate>
#include <QTimer>
#include <QVariantList>
#include <QtQml/qqmlregistration.h>

/// The day in the date picker, which is always one of the calendar.
class DateDrums : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// As Birthday::shown() writes it. Set to something else, the drums stand at 1 January 1970.
    Q_PROPERTY(QString date READ date WRITE setDate NOTIFY changed)
    /// Day, month and year: each with the number before it, itself and the one after it.
    Q_PROPERTY(QVariantList numbers READ numbers NOTIFY changed)

public:
    enum class Part { Day, Month, Year };
    Q_ENUM(Part)

    explicit DateDrums(QObject *parent = nullptr);

    QString date() const;
    void setDate(const QString &text);
    QVariantList numbers() const;

    Q_INVOKABLE void step(DateDrums::Part part, int by);
    Q_INVOKABLE void type(DateDrums::Part part, const QString &text);
    /// Steps on, faster and faster, until it is released.
    Q_INVOKABLE void hold(DateDrums::Part part, int by);
    Q_INVOKABLE void release() { m_repeat.stop(); }

Q_SIGNALS:
    void changed();

private:
    void repeat();

    QDate m_date{1970, 1, 1};
    const int m_lastYear = QDate::currentDate().year();
    QTimer m_repeat;
    Part m_heldPart = Part::Day;
    int m_heldBy = 0;
    int m_repeats = 0;
};

namespace Birthday {

/// "05-03-1970" or "1970-03-05"; anything else is invalid.
QDate parse(const QString &text);
/// Empty for an invalid day.
QString shown(QDate day);

/// Days and months go round, years stop at their ends.
QDate stepped(QDate date, DateDrums::Part part, int by, int lastYear);
/// A number is brought into its range; an empty text changes nothing.
QDate typed(QDate date, DateDrums::Part part, const QString &text, int lastYear);

} // namespace Birthday
