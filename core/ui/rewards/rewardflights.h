#pragma once

#include "framework/rewards/rewards.h"

#include <QDeadlineTimer>
#include <QQuickItem>

class ParticleFlight;
class RewardPlace;

/// Lets what was won fly to where it is kept, above all screens: RewardFlights.send(rewards, button)
///
/// Where nothing in sight keeps it, a purse slides in and shows what has come.
class RewardFlights : public QObject
{
    Q_OBJECT
    APP_SINGLETON(RewardFlights)

public:
    explicit RewardFlights(App &app);
    /// The engine makes the purse.
    void setEngine(QQmlEngine &engine) { m_engine = &engine; }

    /// From the middle of an item, which may go meanwhile.
    Q_INVOKABLE void send(const QVariantList &rewards, QQuickItem *from);

    void add(RewardPlace *place) { m_places += place; }
    void remove(RewardPlace *place) { m_places.removeOne(place); }

Q_SIGNALS:
    /// They are on their way.
    void sent(const QVariantList &rewards);

private:
    void sendFrom(const QVariantList &rewards, QPointF start);
    RewardPlace *placeOf(const QString &key) const;
    RewardPlace *placeOrPurse(const Reward &reward);
    void openPurse(const QVariantList &rewards);
    void placePurse();
    void closeIdlePurse();
    void fly(const Reward &reward, QPointF from, int delay);
    QPointF middleOf(const RewardPlace *place) const;
    void noteChips(qint64 chips);

    App &m_app;
    QQmlEngine *m_engine = nullptr;
    QList<RewardPlace *> m_places;
    QPointer<QQuickItem> m_purse;
    qint64 m_chips = 0;
    qint64 m_chipsBefore = 0; // the last gain
    QDeadlineTimer m_gain;
};

/// Stands where rewards are kept, such as on the picture of a balance.
class RewardPlace : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    /// Keys of rewards. Without any it takes all that have no place of their own.
    Q_PROPERTY(QStringList keeps MEMBER m_keeps NOTIFY changed)
    /// Address of what arrives here, unless it is the picture of the reward.
    Q_PROPERTY(QString piece MEMBER m_piece NOTIFY changed)

public:
    ~RewardPlace() override;

    const QStringList &keeps() const { return m_keeps; }
    const QString &piece() const { return m_piece; }

Q_SIGNALS:
    void changed();
    void landed();

protected:
    void componentComplete() override;

private:
    QStringList m_keeps;
    QString m_piece;
    QPointer<RewardFlights> m_flights;
};
