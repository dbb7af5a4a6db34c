#pragma once

#include "app/backend/api.h"
#include "foundation/records.h"
#include "records/reward.h"

/// One rung of the ladder that flags climb.
struct RaceLevel {
    Q_GADGET
    QML_VALUE_TYPE(raceLevel)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(qint64 flags MEMBER flags)
    Q_PROPERTY(QString state MEMBER state)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(QString flagsText READ flagsText)
    /// False for none, as when there is no next one.
    Q_PROPERTY(bool exists READ exists)
    Q_PROPERTY(bool collectable READ isCollectable)
    Q_PROPERTY(bool reached READ isReached)
public:
    int level = 0;
    qint64 flags = 0;
    QString state;
    SerializedReward reward;
    bool operator==(const RaceLevel &) const = default;

    QString flagsText() const;
    bool exists() const { return flags > 0; }
    bool isCollectable() const { return state == u"reward-collectable"; }
    bool isReached() const { return isCollectable() || state == u"reward-collected"; }
};

struct RaceConfiguration {
    Q_GADGET
    Q_PROPERTY(QList<RaceLevel> rewards MEMBER rewards)
public:
    QList<RaceLevel> rewards;
    bool operator==(const RaceConfiguration &) const = default;
};

/// Whether the player sees the races at all, and the ladder.
struct RaceInvitation {
    Q_GADGET
    Q_PROPERTY(bool visible MEMBER visible)
    Q_PROPERTY(RaceConfiguration config MEMBER config)
public:
    bool visible = false;
    RaceConfiguration config;
    bool operator==(const RaceInvitation &) const = default;

    /// From a whole answer: beside its envelope, unless that wraps it.
    static RaceInvitation in(const Json &answer);
};

/// Asks the backend about the races. All of them want the same answer at the same moment, so they share it.
class RaceOffice : public QObject
{
    Q_OBJECT
public:
    using Invitation = std::optional<RaceInvitation>;

    explicit RaceOffice(App &app) : m_app(app) { }

    /// None when the request failed.
    QCoro::Task<Invitation> invitation();

private:
    App &m_app;
    std::optional<Later<Invitation>> m_asked;
};
