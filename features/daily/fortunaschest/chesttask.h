#pragma once

#include "foundation/json.h"

#include <QObject>
#include <QVariantMap>
#include <QtQml/qqmlregistration.h>

#include <functional>
#include <optional>

/// What the rules of tasks need of the others.
struct ChestTaskNeeds {
    std::function<QString(const QString &slug)> gameTitle;
    std::function<bool(const QString &key)> hasText;
    std::function<bool(const QString &address)> hasImage;
    bool hasJourneys = false; // stars are collected there
    bool hasVideos = true; // not in every edition
};

/// One of the things to do before the chest opens, with all that its card shows.
struct ChestTask {
    Q_GADGET
    QML_VALUE_TYPE(chestTask)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(QString taskType MEMBER taskType)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(bool finished MEMBER finished)
    Q_PROPERTY(bool goldenSlotUsable MEMBER goldenSlotUsable)
    Q_PROPERTY(QString gameSlug MEMBER gameSlug)
    Q_PROPERTY(QString textKey MEMBER textKey)
    Q_PROPERTY(QString wordKey MEMBER wordKey)
    Q_PROPERTY(QVariantMap replacements MEMBER replacements)
    Q_PROPERTY(QString image MEMBER image)
    Q_PROPERTY(QString symbol MEMBER symbol)
    Q_PROPERTY(QString symbolName MEMBER symbolName)
    Q_PROPERTY(bool startable READ isStartable)
    Q_PROPERTY(bool followsLevel READ followsLevel)
    Q_PROPERTY(bool travels READ travels)
public:
    enum class Start { Nothing, Game, Wheel, Video, Journey, Avatar, Account };

    int id = 0;
    QString taskType;
    double progress = 0; // 1: done
    bool finished = false;
    bool goldenSlotUsable = false;
    qint64 amount = 0;
    QString gameSlug;
    Start start = Start::Nothing; // by a tap
    QString textKey;
    QString wordKey; // of a text that takes the place of {specialWinType}
    QVariantMap replacements;
    QString image; // art address, also for a game that the catalogue lacks: it then has no gameSlug
    QString symbol; // art address of what is to be collected; empty when the text names it
    QString symbolName;

    bool isStartable() const { return start != Start::Nothing && !finished && progress < 1; }
    bool travels() const { return start == Start::Journey; }
    bool followsLevel() const { return taskType == QStringLiteral("level-up"); }
    bool operator==(const ChestTask &) const = default;

    /// None for a task that nobody could tell the player about.
    static std::optional<ChestTask> from(const Json &json, const ChestTaskNeeds &needs);
};
