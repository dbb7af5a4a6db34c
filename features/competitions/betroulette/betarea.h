#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

/// The player's stake: a share of the wallet, chosen in steps that the server sets. Shares are counted in whole
/// ten-thousandths.
class BetArea : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The event has it.")
    Q_PROPERTY(DisplayState display READ display NOTIFY changed)
    Q_PROPERTY(QString stakeText READ stakeText NOTIFY changed)
    /// False after a step that was refused.
    Q_PROPERTY(bool canAdd READ canAdd NOTIFY changed)

public:
    enum DisplayState { Ready, Betting, BetsClosed };
    Q_ENUM(DisplayState)

    using QObject::QObject;

    DisplayState display() const { return m_expiring ? BetsClosed : m_display; }
    QString stakeText() const;
    bool canAdd() const { return m_canAdd; }
    /// In chips: what is shown is what is sent.
    qint64 currentAmount() const { return m_amount; }

    static int tenThousandths(double share);
    /// Whole percents of the wallet.
    static qint64 amountOf(qint64 wallet, int share);

    void setUp(int betStep, int maxBet);
    void setWallet(qint64 chips);
    /// The event ends too soon for another round.
    void setExpiring(bool expiring);
    /// A round begins, with the share of the last one.
    void open();
    void close() { setDisplay(BetsClosed); }

    /// From "Place your bet" to the first stake.
    Q_INVOKABLE void start();
    /// A step more or less. False when there is none.
    Q_INVOKABLE bool add();
    Q_INVOKABLE bool subtract();

Q_SIGNALS:
    void changed();

private:
    void setDisplay(DisplayState display);
    void setStep(int step);
    void setAmount(qint64 amount);

    DisplayState m_display = Ready;
    bool m_expiring = false;
    bool m_canAdd = true;
    int m_betStep = 0;
    int m_maxBet = 0;
    int m_step = 0;
    qint64 m_wallet = 0;
    qint64 m_amount = 0;
};
