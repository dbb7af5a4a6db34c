#pragma once

#include "chesttask.h"

#include <QDateTime>

/// The player's chest. It is full when all its tasks are done, and opens when its lock has run out.
struct FortunaChest {
    Q_GADGET
    QML_VALUE_TYPE(fortunaChest)
    Q_PROPERTY(int progressInPercent MEMBER progressInPercent)
    Q_PROPERTY(QDateTime lockedUntil MEMBER lockedUntil)
    Q_PROPERTY(QDateTime canChangeTaskAfter MEMBER canChangeTaskAfter)
    Q_PROPERTY(QList<ChestTask> tasks MEMBER tasks)
    Q_PROPERTY(int completedTasksCount READ completedTasksCount)
    Q_PROPERTY(int firstOpenTask READ firstOpenTask)
    Q_PROPERTY(bool completed READ isCompleted)
    Q_PROPERTY(QList<bool> completedTasksOrdered READ completedTasksOrdered)
    Q_PROPERTY(bool upgraded READ isUpgradedChest)
    Q_PROPERTY(bool golden READ isGolden)
    Q_PROPERTY(QString art READ art)
public:
    static constexpr int taskCount = 3;
    enum ChestSkins { NormalChest, RedChest, GoldChest };

    int id = 0;
    int progressInPercent = 0;
    ChestSkins isUpgraded = NormalChest;
    QDateTime lockedUntil;
    QDateTime canChangeTaskAfter;
    QList<ChestTask> tasks;
    /// Tasks that the player can't be told of, true when they are done: they fill the chest like the others.
    QList<bool> others;

    static FortunaChest from(const Json &json, const ChestTaskNeeds &needs);

    int completedTasksCount() const
    {
        return int(std::ranges::count_if(tasks, &ChestTask::finished) + others.count(true));
    }
    bool isCompleted() const { return !tasks.isEmpty() && completedTasksCount() == tasks.size() + others.size(); }
    /// The first task when all are done.
    int firstOpenTask() const;
    /// Always three.
    QList<bool> completedTasksOrdered() const;
    bool isUpgradedChest() const { return isUpgraded != NormalChest; }
    bool isGolden() const { return isUpgraded == GoldChest; }
    /// Where the pictures of its skin lie.
    QString art() const;
    bool operator==(const FortunaChest &) const = default;
};

/// What stands beside a chest, on the screen as well as in the panel.
struct ChestControls {
    Q_GADGET
    QML_VALUE_TYPE(chestControls)
    Q_PROPERTY(bool hint MEMBER hint)
    Q_PROPERTY(bool timer MEMBER timer)
    Q_PROPERTY(bool joker MEMBER joker)
    Q_PROPERTY(bool free MEMBER free)
public:
    bool hint = false; // how many tasks are left
    bool timer = false;
    bool joker = false; // open it at once
    bool free = false; // open it

    static ChestControls of(const FortunaChest &chest, const QDateTime &now);
    bool operator==(const ChestControls &) const = default;
};
