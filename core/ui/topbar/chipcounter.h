#pragma once

#include "ui/motion/numberticker.h"

#include <QPointer>

/// Follows an amount of another object and counts to each new value. The way down takes half as long.
///
///     ChipCounter { target: UserData; property: "walletChips" }
///
/// The counter reads the amount itself, for amounts have 64 bits and QML's numbers have not.
class ChipCounter : public NumberTicker
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QObject *target READ target WRITE setTarget NOTIFY targetChanged)
    Q_PROPERTY(QString property READ propertyName WRITE setPropertyName NOTIFY targetChanged)
    /// The counter keeps its number, and counts on afterwards: what is won isn't told before the player has seen it.
    Q_PROPERTY(bool held READ isHeld WRITE setHeld NOTIFY heldChanged)

public:
    explicit ChipCounter(QObject *parent = nullptr);

    QObject *target() const { return m_target; }
    void setTarget(QObject *target);
    QString propertyName() const { return QString::fromUtf8(m_property); }
    void setPropertyName(const QString &name);
    bool isHeld() const { return m_held; }
    void setHeld(bool held);
    /// The counter goes on from an amount that is past, as if it had been there.
    void countFrom(qint64 amount);

Q_SIGNALS:
    void targetChanged();
    void heldChanged();
    /// The amount begins to grow.
    void gained();

private:
    void connectTarget();
    Q_SLOT void follow();

    QPointer<QObject> m_target;
    QByteArray m_property;
    std::optional<qint64> m_amount;
    bool m_held = false;
};
