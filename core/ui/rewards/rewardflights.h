#pragma once

#include "framework/rewards/rewards.h"

#include <QQuickItem>

class RewardPlace;

/// Lets what was won fly to where it is kept, above all screens: RewardFlights.send(rewards, button)
class RewardFlights : public QObject
{
    Q_OBJECT
    APP_SINGLETON(RewardFlights)

public:
    explicit RewardFlights(App &app);

    /// From the middle of an item, which may go meanwhile. A reward without a place in sight doesn't fly.
    Q_INVOKABLE void send(const QVariantList &rewards, QQuickItem *from);

    void add(RewardPlace *place) { m_places += place; }
    void remove(RewardPlace *place) { m_places.removeOne(place); }

private:
    void sendFrom(const QVariantList &rewards, QPointF start);
    RewardPlace *placeOf(const QString &key) const;
    void fly(const Reward &reward, QPointF from, RewardPlace *place, int delay);

    App &m_app;
    QList<RewardPlace *> m_places;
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
