#pragma once

#include "foundation/records.h"

#include <QtQml/qqmlregistration.h>

/// A step: a win of that size at a slot lifts the player over it, and pays the reward.
struct LadderStep {
    Q_GADGET
    QML_VALUE_TYPE(ladderStep)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(qint64 target MEMBER target)
    Q_PROPERTY(qint64 win MEMBER win)
    Q_PROPERTY(LadderStep::State state MEMBER state)
    Q_PROPERTY(QString targetText READ targetText)
    Q_PROPERTY(QString winText READ winText)
    Q_PROPERTY(QString targetShort READ targetShort)
    Q_PROPERTY(QString winShort READ winShort)
    Q_CLASSINFO("json:number", "step")
    Q_CLASSINFO("json:target", "win")
    Q_CLASSINFO("json:win", "reward")
    Q_CLASSINFO("json:state", "status")
    Q_CLASSINFO("json tolerant", "state")
public:
    enum class State { Next, Active, Won };
    Q_ENUM(State)

    int number = 0;
    qint64 target = 0;
    qint64 win = 0;
    State state = State::Next;
    bool operator==(const LadderStep &) const = default;

    QString targetText() const;
    QString winText() const;
    QString targetShort() const;
    QString winShort() const;
};

/// The step that was just reached, and what comes next.
struct StageUp {
    Q_GADGET
    QML_VALUE_TYPE(stageUp)
    Q_PROPERTY(qint64 target MEMBER target)
    /// 0 at the top.
    Q_PROPERTY(qint64 nextTarget MEMBER nextTarget)
    Q_PROPERTY(qint64 win MEMBER win)
    /// For counting up.
    Q_PROPERTY(double targetNumber READ targetNumber)
    Q_PROPERTY(double nextNumber READ nextNumber)
    Q_PROPERTY(double winNumber READ winNumber)
    Q_PROPERTY(QString targetText READ targetText)
    Q_PROPERTY(QString nextText READ nextText)
    Q_CLASSINFO("json:target", "winAmount")
    Q_CLASSINFO("json:nextTarget", "nextWinAmount")
    Q_CLASSINFO("json:win", "rewardAmount")
public:
    qint64 target = 0;
    qint64 nextTarget = 0;
    qint64 win = 0;
    bool operator==(const StageUp &) const = default;

    double targetNumber() const { return double(target); }
    double nextNumber() const { return double(nextTarget); }
    double winNumber() const { return double(win); }
    QString targetText() const;
    QString nextText() const;
};

namespace ChipLadder {

/// The index of the player's step; the top one without any.
int activeIndex(const QList<LadderStep> &steps);
/// At most that many steps around the player's own, top step first: a long ladder doesn't fit on the mountain.
QList<LadderStep> sectionOf(const QList<LadderStep> &steps, int count);

} // namespace ChipLadder
