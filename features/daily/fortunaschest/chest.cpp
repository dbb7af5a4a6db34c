#include "chest.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

FortunaChest FortunaChest::from(const Json &json, const ChestTaskNeeds &needs)
{
    FortunaChest chest;
    chest.id = int(json["id"].toInteger());
    chest.progressInPercent = int(qBound(0.0, json["progress"].toReal(), 100.0));
    chest.isUpgraded = ChestSkins(qBound<qint64>(NormalChest, json["isUpgraded"].toInteger(), GoldChest));
    chest.lockedUntil = QDateTime::fromSecsSinceEpoch(json["lockedUntil"].toInteger());
    chest.canChangeTaskAfter = QDateTime::fromSecsSinceEpoch(json["canChangeTaskAfter"].toInteger());
    for (const auto &told : json["tasks"]) {
        if (chest.tasks.size() == taskCount)
            break;
        if (const auto task = ChestTask::from(told, needs)) {
            chest.tasks += *task;
        } else {
            chest.others += told["state"].toInteger() != 0;
            Log::breadcrumb(u"Invalid fortuna chest task: "_s + told["type"].toText());
        }
    }
    return chest;
}

int FortunaChest::firstOpenTask() const
{
    const auto open = std::ranges::find_if_not(tasks, &ChestTask::finished);
    return open == tasks.end() ? 0 : int(open - tasks.begin());
}

QList<bool> FortunaChest::completedTasksOrdered() const
{
    QList<bool> marks(taskCount, false);
    for (int i = 0; i < tasks.size(); ++i)
        marks[i] = tasks[i].finished;
    for (int i = 0; i < others.size() && tasks.size() + i < taskCount; ++i)
        marks[tasks.size() + i] = others[i];
    return marks;
}

QString FortunaChest::art() const
{
    static const QStringList skins{u"normalchest"_s, u"redchest"_s, u"goldchest"_s};
    return u"fortunachest/chests/"_s + skins[isUpgraded];
}

ChestControls ChestControls::of(const FortunaChest &chest, const QDateTime &now)
{
    const bool locked = now < chest.lockedUntil;
    return {.hint = !chest.tasks.isEmpty() && !chest.isCompleted(),
            .timer = chest.isCompleted() && locked,
            .joker = chest.isCompleted() && locked,
            .free = chest.isCompleted() && !locked};
}
