#pragma once

#include "saved.h"

#include <QObject>

namespace Backend {

/// A player as the backend keeps him, over restarts when the sandbox has a data folder.
struct Player {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString email MEMBER email)
    Q_PROPERTY(QString passwordHash MEMBER passwordHash)
    Q_PROPERTY(QString locale MEMBER locale)
    Q_PROPERTY(QString avatar MEMBER avatar)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QStringList keys MEMBER keys)
    Q_PROPERTY(QStringList sessions MEMBER sessions)
    Q_PROPERTY(qint64 created MEMBER created)
    Q_PROPERTY(qint64 purgeDate MEMBER purgeDate)
    Q_PROPERTY(bool newsletter MEMBER newsletter)
    Q_PROPERTY(qint64 chips MEMBER chips)
    Q_PROPERTY(int jokers MEMBER jokers)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(qint64 experience MEMBER experience)
    Q_PROPERTY(Json states MEMBER states)

public:
    QString id;
    QString name;
    QString email;
    QString passwordHash;
    QString locale;
    QString avatar;
    QString status = QStringLiteral("active"); // or "banned", "deleted"
    QStringList keys; // device ids and accounts elsewhere that sign him in
    QStringList sessions; // ids, the newest last
    qint64 created = 0;
    qint64 purgeDate = 0;
    bool newsletter = false;
    qint64 chips = 0;
    int jokers = 0;
    int level = 1;
    qint64 experience = 0; // since the last level
    Json states;
    Shelf shelf;

    /// What a part keeps about the player, to be changed in place: a struct with SAVED_AS.
    template <class State>
    State &state()
    {
        return shelf.get<State>();
    }
    template <class State>
    const State &state() const
    {
        return shelf.get<State>();
    }

    /// The same for a single value, under a name of its own. Missing at first.
    Json state(QUtf8StringView part) const { return states[part]; }
    void setState(QUtf8StringView part, const Json &state) { states = states.with(part, state); }
};

} // namespace Backend
