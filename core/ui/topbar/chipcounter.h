#pragma once

#include <QPointer>
#include <QVariantAnimation>
#include <QtQml/qqmlregistration.h>

/// Follows an amount of another object and counts to each new value. The text is what the player reads meanwhile.
///
///     ChipCounter { target: UserData; property: "walletChips" }
///
/// It reads the amount itself, for amounts have 64 bits and QML's numbers have not.
class ChipCounter : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QObject *target READ target WRITE setTarget NOTIFY targetChanged)
    Q_PROPERTY(QString property READ propertyName WRITE setPropertyName NOTIFY targetChanged)
    Q_PROPERTY(QString text READ text NOTIFY textChanged)
    /// Milliseconds on the way up; the way down takes half of them.
    Q_PROPERTY(int duration MEMBER m_duration NOTIFY durationChanged)

public:
    explicit ChipCounter(QObject *parent = nullptr);

    QObject *target() const { return m_target; }
    void setTarget(QObject *target);
    QString propertyName() const { return QString::fromUtf8(m_property); }
    void setPropertyName(const QString &name);
    QString text() const;

Q_SIGNALS:
    void targetChanged();
    void textChanged();
    void durationChanged();
    /// The amount begins to grow.
    void gained();

private:
    void connectTarget();
    Q_SLOT void follow();
    void show(qint64 amount);

    QPointer<QObject> m_target;
    QByteArray m_property;
    QVariantAnimation m_way; // from 0 to 1
    int m_duration = 900;
    qint64 m_from = 0;
    qint64 m_to = 0;
    qint64 m_shown = -1; // before the first amount, which is there at once
};
