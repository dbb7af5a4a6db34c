#pragma once

#include "foundation/records.h"

#include <QtQml/qqmlregistration.h>

class QRandomGenerator;

/// A jackpot that the player has won, and the wheel that it is played out on.
struct JackpotWin {
    Q_GADGET
    QML_VALUE_TYPE(jackpotWin)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString jackpotStatus MEMBER jackpotStatus)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QList<qint64> wheelValues MEMBER wheelValues)
    Q_PROPERTY(qint64 jackpotAmount MEMBER jackpotAmount)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    /// Both amounts for QML, which has no 64 bits.
    Q_PROPERTY(double pot READ pot)
    Q_PROPERTY(double prize READ prize)
    Q_CLASSINFO("json skip", "pot prize")
public:
    QString type; // "joker", "jumbo" or "jackpot"
    QString jackpotStatus;
    qint64 amount = 0; // what is paid
    QList<qint64> wheelValues; // one for each field
    qint64 jackpotAmount = 0; // the whole pot
    QString gameSlug;
    bool operator==(const JackpotWin &) const = default;

    double pot() const { return double(jackpotAmount); }
    double prize() const { return double(amount); }
    /// There is a wheel to play.
    bool isCollectable() const;
    /// The address of its wheel.
    QString scene() const;
};

/// The twelve fields of the wheel as the player reads them, and the one where it stops.
struct JackpotFields {
    Q_GADGET
    QML_VALUE_TYPE(jackpotFields)
    Q_PROPERTY(QStringList texts READ texts)
    Q_PROPERTY(int winning MEMBER winning)
public:
    static constexpr int count = 12;

    QList<qint64> values;
    int winning = 0;
    bool operator==(const JackpotFields &) const = default;

    /// Always with the paid amount on the winning field: an amount that is on none takes the place of another, but
    /// never of the jackpot. Too few values are repeated.
    static JackpotFields of(const JackpotWin &win, QRandomGenerator &chance);
    QStringList texts() const;
};
