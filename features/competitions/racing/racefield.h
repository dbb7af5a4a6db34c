#pragma once

#include "foundation/numbers.h"
#include "racemessage.h"

#include <QAbstractListModel>

/// How the figures of a race move: in shares of the whole way, and by the second.
struct RacePace {
    int laps = 1;
    double acceleration = 0;
    double maxSpeed = 0;
    int colors = 3; // of the others
};

/// A car or a horse as the player sees it. It runs after what the server has told, and never backwards.
class RaceFigure : public QObject
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString userId READ userId CONSTANT)
    Q_PROPERTY(bool own READ isOwn CONSTANT)
    /// 0 for the player, from 1 for the others, and 0 again when these are taken.
    Q_PROPERTY(int color MEMBER color CONSTANT)
    Q_PROPERTY(double progress READ progress NOTIFY moved)
    /// The share of the present lap.
    Q_PROPERTY(double way READ way NOTIFY moved)
    Q_PROPERTY(int lap READ lap NOTIFY lapChanged)
    Q_PROPERTY(int place READ place NOTIFY placeChanged)
    Q_PROPERTY(bool running READ isRunning NOTIFY runningChanged)

public:
    RaceFigure(const RacePlayer &player, const RacePace &pace, QObject *parent);

    QString userId() const { return m_player.userId; }
    bool isOwn() const { return m_player.own; }
    double progress() const { return m_progress; }
    double way() const { return m_progress * m_pace.laps - (m_lap - 1); }
    int lap() const { return m_lap; }
    int place() const { return m_place; }
    bool isRunning() const { return m_running; }
    qint64 reward() const { return m_player.reward; }
    QString rewardText() const { return m_player.rewardText(); }

    void tell(const RacePlayer &player) { m_player = player; }
    void setPlace(int place);
    void step(double seconds);
    /// After the last step of a frame.
    void show();
    bool hasWay() const { return std::min(m_player.share(), 1.) - m_progress > 0.001; }
    bool isAtFinish() const { return m_progress > 0.99 && !m_running; }

    int color = 0;

Q_SIGNALS:
    void moved();
    void lapChanged();
    void placeChanged();
    void runningChanged();

private:
    int lapAt(double progress) const
    {
        return 1 + std::clamp(Numbers::whole(progress * m_pace.laps), 0, m_pace.laps - 1);
    }

    RacePlayer m_player;
    const RacePace m_pace;
    double m_progress = 0;
    double m_speed = 0;
    int m_lap = 1;
    int m_place = 0;
    bool m_running = false;
};

/// All who race, as a model whose delegates stay. The panel moves it on with every frame.
class RaceField : public QAbstractListModel
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A race has it.")
    Q_PROPERTY(int count READ rowCount NOTIFY countChanged)
    /// Null while the player isn't among them.
    Q_PROPERTY(RaceFigure *own READ own NOTIFY countChanged)
    /// Somebody has a way to go: only then are there frames to draw.
    Q_PROPERTY(bool running READ isRunning NOTIFY runningChanged)

public:
    RaceField(const RacePace &pace, QObject *parent) : QAbstractListModel(parent), m_pace(pace) { }

    void tell(const QList<RacePlayer> &players);
    void clear();
    Q_INVOKABLE void advance(double seconds);
    /// What a place brings. The server's order is ahead of the shown one, so the figure there doesn't know it.
    Q_INVOKABLE QString rewardTextAt(int place) const;

    RaceFigure *own() const;
    bool isRunning() const { return m_running; }
    bool isOwnRunning() const { return own() && own()->isRunning(); }
    bool isSomebodyAtFinish() const { return std::ranges::any_of(m_figures, &RaceFigure::isAtFinish); }
    /// The first comes first.
    const QList<RaceFigure *> &ranking() const { return m_ranking; }

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_figures.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "figure"}}; }

Q_SIGNALS:
    void countChanged();
    void runningChanged();
    void advanced();
    /// The player's figure has come to rest.
    void ownArrived();
    /// Somebody has come to rest at the end of the way.
    void finishReached();

private:
    void rank();
    void setRunning(bool running);
    int freeColor() const;

    const RacePace m_pace;
    QList<RaceFigure *> m_figures; // in the order in which they came
    QList<RaceFigure *> m_ranking;
    double m_rest = 0; // seconds that don't make a step yet
    bool m_running = false;
};
