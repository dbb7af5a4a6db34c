#pragma once

#include <QEasingCurve>
#include <QVariantAnimation>
#include <QtQml/qqmlregistration.h>

/// A whole number that runs from one value to another and ends there exactly, never leaving what lies between them,
/// whatever its easing. The text is what the player reads.
class NumberTicker : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// Empty before the first number.
    Q_PROPERTY(QString text READ text NOTIFY textChanged)
    /// Milliseconds of a run.
    Q_PROPERTY(int duration MEMBER m_duration NOTIFY durationChanged)
    Q_PROPERTY(QEasingCurve easing READ easing WRITE setEasing NOTIFY easingChanged)

public:
    explicit NumberTicker(QObject *parent = nullptr);

    std::optional<qint64> value() const { return m_value; }
    QString text() const;
    QEasingCurve easing() const { return m_way.easingCurve(); }
    void setEasing(const QEasingCurve &easing);

    /// QML's own numbers are exact up to 2^53: greater ones have to be handed over in C++.
    Q_INVOKABLE void run(qint64 from, qint64 to) { run(from, to, m_duration); }
    void run(qint64 from, qint64 to, int duration);

Q_SIGNALS:
    void textChanged();
    void durationChanged();
    void easingChanged();
    /// The number has arrived.
    void finished();

protected:
    int m_duration = 900;

private:
    void show(qint64 value);

    QVariantAnimation m_way; // from 0 to 1, for it can't count in 64 bits
    qint64 m_from = 0;
    qint64 m_to = 0;
    std::optional<qint64> m_value;
};
