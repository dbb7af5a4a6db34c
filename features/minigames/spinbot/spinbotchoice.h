#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

/// One of several amounts, which the player steps through. It may be switched off as a whole.
class SpinBotChoice : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The spin bot has them.")
    Q_PROPERTY(QString amountText READ amountText NOTIFY changed)
    Q_PROPERTY(bool canRaise READ canRaise NOTIFY changed)
    Q_PROPERTY(bool canLower READ canLower NOTIFY changed)
    Q_PROPERTY(bool isOn READ isOn WRITE setOn NOTIFY changed)

public:
    using QObject::QObject;

    /// Without such an index it begins at the first.
    void init(const QList<qint64> &values, qsizetype index, bool on = true);
    /// None while it is off, or has nothing to choose from.
    std::optional<qint64> value() const;

    QString amountText() const;
    bool canRaise() const { return m_on && m_index + 1 < m_values.size(); }
    bool canLower() const { return m_on && m_index > 0; }
    bool isOn() const { return m_on; }
    void setOn(bool on);
    Q_INVOKABLE void raise();
    Q_INVOKABLE void lower();

Q_SIGNALS:
    void changed();

private:
    QList<qint64> m_values;
    qsizetype m_index = 0;
    bool m_on = true;
};
