#pragma once

#include "features/competitions/racing/racemodel.h"
#include "gemmaze.h"

#include <QAbstractListModel>
#include <QTimer>

#include <functional>

/// A gem on the way. One that is taken stays in sight until its owner gets there; it comes back a while later.
class TrackGem : public QObject
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(double x READ x CONSTANT)
    Q_PROPERTY(double y READ y CONSTANT)
    Q_PROPERTY(bool right READ isRight CONSTANT)
    Q_PROPERTY(bool shown MEMBER shown NOTIFY changed)
    /// The gem is the player's.
    Q_PROPERTY(bool marked MEMBER marked NOTIFY changed)

public:
    TrackGem(int index, QObject *parent) : QObject(parent), index(index) { }

    double x() const { return GemMaze::spots()[index].place.x(); }
    double y() const { return GemMaze::spots()[index].place.y(); }
    bool isRight() const { return index >= GemMaze::firstOfRight; }

    /// What the backend says of it now. The seconds are those for which it is taken.
    void update(qint64 seconds, bool isOwn, qint64 now);
    void returnWhenDue(qint64 now);
    void clear();

    const int index;
    bool shown = false;
    bool marked = false;
    bool reached = false; // somebody stands there
    qint64 returns = 0; // when it was collected; Unix milliseconds

Q_SIGNALS:
    void changed();
    void collected();

private:
    void set(bool nowShown, bool nowMarked);
};

/// Somebody in the maze.
class GemRunner : public QObject
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString userId READ userId CONSTANT)
    Q_PROPERTY(bool own READ isOwn CONSTANT)
    Q_PROPERTY(double x READ x NOTIFY moved)
    Q_PROPERTY(double y READ y NOTIFY moved)
    Q_PROPERTY(bool frozen READ isFrozen NOTIFY frozenChanged)
    /// From 0 to 4, by the gems that were collected.
    Q_PROPERTY(int level READ level NOTIFY told)

public:
    GemRunner(const RacePlayer &player, QObject *parent);

    QString userId() const { return player.userId; }
    bool isOwn() const { return player.own; }
    double x() const { return place.x(); }
    double y() const { return place.y(); }
    bool isFrozen() const { return frozenUntil > 0; }
    int level() const { return levelOf(player.coins); }
    static int levelOf(int coins);

    void setFrozen(qint64 until);

    RacePlayer player;
    int index = 0; // of the gem where it stands
    QPointF place;
    QList<int> way;
    int next = 0; // the part of the way that it is on
    int lastReached = -1;
    QStringList touched; // those whom it has run into, until they part
    qint64 frozenUntil = 0;

Q_SIGNALS:
    void moved();
    void told();
    void frozenChanged();
};

/// The maze in motion: the backend says how far everyone is, whose the gems are and who froze whom.
class GemTrack : public QAbstractListModel
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QVariantList gems READ gems CONSTANT)
    Q_PROPERTY(bool running MEMBER m_running NOTIFY runningChanged)

public:
    /// Unix milliseconds on the backend's clock.
    using Clock = std::function<qint64()>;

    GemTrack(Clock clock, QObject *parent);

    QVariantList gems() const;
    const QList<TrackGem *> &allGems() const { return m_gems; }
    const QList<GemRunner *> &runners() const { return m_runners; }

    void tell(const Race::Model &race);
    void clear();
    Q_INVOKABLE void advance(double seconds);

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_runners.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "runner"}}; }

Q_SIGNALS:
    void runningChanged();
    void gemCollected(bool own);

private:
    void tell(const RacePlayer &player);
    /// The backend may have more slots than our maze has gems, or fewer.
    const Race::Coin &coinOf(int gem) const { return m_coins[gem * m_coins.size() / m_gems.size()]; }
    void update(int gem);
    void move(GemRunner &runner, double seconds);
    void reach(GemRunner &runner, int gem);
    void touch(GemRunner &runner);
    void freeze(GemRunner &runner);
    void follow();
    void setRunning(bool running);

    const Clock m_clock;
    QList<TrackGem *> m_gems;
    QList<GemRunner *> m_runners;
    QList<Race::Coin> m_coins;
    qint64 m_start = 0; // of the round; Unix milliseconds
    int m_lastReached = 0; // by anybody: two in a row take a gem once
    bool m_running = false;
    QTimer m_timer; // for gems that return and runners who thaw
};
