#pragma once

#include "journeydata.h"

#include <QQmlParserStatus>
#include <QTimer>

class JourneyWorlds;
class UserData;

/// How a task against the clock stands, for whoever shows it: its stop, its card, and the panel beside the game.
class TimeTask : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(ChapterNodeData node READ node WRITE setNode NOTIFY changed)
    /// "startable", "running", "won", "lost" or "collected".
    Q_PROPERTY(QString state READ state NOTIFY changed)
    Q_PROPERTY(QDateTime deadline READ deadline NOTIFY changed)
    /// In words, and on a clock.
    Q_PROPERTY(QString duration READ duration NOTIFY changed)
    Q_PROPERTY(QString clock READ clock NOTIFY changed)
    /// The balance to reach. It moves with the player's until the task starts.
    Q_PROPERTY(QString walletGoal READ walletGoal NOTIFY changed)
    /// How many of the multiplier's marks are reached, and the badge that ends it.
    Q_PROPERTY(int marks READ marks NOTIFY changed)
    Q_PROPERTY(int badge READ badge NOTIFY changed)

public:
    using QObject::QObject;

    static QString nameOf(Journey::TimeTask state);
    static int marksOf(double progress);

    const ChapterNodeData &node() const { return m_node; }
    void setNode(const ChapterNodeData &node);
    QString state() const;
    QDateTime deadline() const { return stage().deadline; }
    QString duration() const;
    QString clock() const;
    QString walletGoal() const;
    int marks() const { return marksOf(m_node.progress()); }
    int badge() const { return std::max({1, marks(), m_reached}); }

    void classBegin() override { }
    void componentComplete() override;

Q_SIGNALS:
    void changed();

private:
    JourneyStageConfig stage() const { return m_node.stageConfigs.value(0); }
    void wait();

    ChapterNodeData m_node;
    const JourneyWorlds *m_journey = nullptr;
    const UserData *m_user = nullptr;
    int m_reached = 0; // marks, while it ran: a stop that is done may have no progress any more
    qint64 m_startWallet = 0; // a goal without an amount counts from there
    QTimer m_end;
};
