#pragma once

#include "duelrules.h"
#include "duelservice.h"
#include "features/slots/play/openpanels.h"
#include "framework/features/feature.h"
#include "records/avatardata.h"

#include <QTimer>

struct DuelStake {
    Q_GADGET
    QML_VALUE_TYPE(duelStake)
    Q_PROPERTY(QString amount MEMBER amount)
    /// The player can pay it.
    Q_PROPERTY(bool affordable MEMBER affordable)
public:
    QString amount;
    bool affordable = false;
    bool operator==(const DuelStake &) const = default;
};

/// One of the two who race.
struct DuelRacer {
    Q_GADGET
    QML_VALUE_TYPE(duelRacer)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(QString name MEMBER name)
    /// AvatarData; invalid until it has come. The race doesn't wait for it.
    Q_PROPERTY(QVariant avatar MEMBER avatar)
    Q_PROPERTY(int place MEMBER place)
    /// How high the stack is.
    Q_PROPERTY(int chips MEMBER chips)
public:
    QString userId;
    QString name;
    QVariant avatar;
    int place = 0;
    int chips = 0;
    bool operator==(const DuelRacer &) const = default;
};

/// A duel for chips, open to highrollers at some hours of the day. Whoever wins more beside it wins it.
class HighrollerDuel : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(HighrollerDuel)
    /// The hours of the arena, now or next.
    Q_PROPERTY(QDateTime start READ opening NOTIFY updated)
    Q_PROPERTY(QDateTime end READ closing NOTIFY updated)
    /// New stakes are taken. A duel that has begun is played to its end also when this is false.
    Q_PROPERTY(bool open READ isOpen NOTIFY updated)
    /// The line has been down for so long that the player should know.
    Q_PROPERTY(bool offline READ isOffline NOTIFY changed)
    Q_PROPERTY(HighrollerDuel::Stage stage READ stage NOTIFY changed)
    Q_PROPERTY(QList<DuelStake> stakes READ stakes NOTIFY changed)
    /// A tap waits for its answer.
    Q_PROPERTY(bool busy READ isBusy NOTIFY changed)
    Q_PROPERTY(bool cancelable READ isCancelable NOTIFY changed)
    Q_PROPERTY(QDateTime roundStart READ roundStart NOTIFY changed)
    Q_PROPERTY(QDateTime roundEnd READ roundEnd NOTIFY changed)
    Q_PROPERTY(DuelRacer player READ player NOTIFY changed)
    Q_PROPERTY(DuelRacer rival READ rival NOTIFY changed)
    Q_PROPERTY(QString victoryBonus READ victoryBonus NOTIFY changed)
    Q_PROPERTY(int finalRank READ finalRank NOTIFY changed)

public:
    enum Stage {
        Quiet = int(Duel::Stage::Quiet),
        Stakes = int(Duel::Stage::Stakes),
        Waiting = int(Duel::Stage::Waiting),
        Preparing = int(Duel::Stage::Preparing),
        Race = int(Duel::Stage::Race),
        Won = int(Duel::Stage::Won),
        Lost = int(Duel::Stage::Lost)
    };
    Q_ENUM(Stage)
    enum Lights {
        Off = int(Duel::Lights::Off),
        Swinging = int(Duel::Lights::Swinging),
        OnLeader = int(Duel::Lights::OnLeader)
    };
    Q_ENUM(Lights)

    explicit HighrollerDuel(App &app);

    QDateTime opening() const { return m_hours.start; }
    QDateTime closing() const { return m_hours.end; }
    bool isOpen() const { return isActive() && takesStakes(m_hours); }
    bool isOffline() const { return m_offline; }
    Stage stage() const { return m_stage; }
    QList<DuelStake> stakes() const;
    bool isBusy() const { return m_service && m_service->isAsking(); }
    bool isCancelable() const { return m_service && m_service->course().isCancelable(); }
    QDateTime roundStart() const { return round().start; }
    QDateTime roundEnd() const { return round().end; }
    DuelRacer player() const { return racer(true); }
    DuelRacer rival() const { return racer(false); }
    QString victoryBonus() const;
    int finalRank() const { return m_service ? m_service->course().finalRank() : 0; }
    Q_INVOKABLE static HighrollerDuel::Lights lightsFor(int secondsLeft)
    {
        return Lights(Duel::lightsFor(secondsLeft));
    }

    void openMainScene(const QStringList &) override { openInfoScene(false); }

    /// For the feature's own screens: the panel has opened, or gone.
    Q_INVOKABLE void enter();
    Q_INVOKABLE void leave();
    Q_INVOKABLE void openInfoScene(bool isGame);
    Q_INVOKABLE void play();
    Q_INVOKABLE void bet(int place);
    Q_INVOKABLE void cancel();
    /// False while there is no connection: the prize stays.
    Q_INVOKABLE bool collect();
    Q_INVOKABLE void leaveResult();

Q_SIGNALS:
    void changed();

protected:
    bool isEvent(const EventConfigResponseData &config) const override;
    QCoro::Task<bool> activate() override;
    void deactivate() override;
    bool isHeld() const override { return isStaked(); }
    QList<Teaser> teasers() const override;

private:
    static bool isDuel(const EventConfigResponseData &config) { return config.eventType == u"highrollerduell"; }
    Duel::Hours hoursOf(const EventConfigResponseData &config) const;
    const Duel::ClientGame &round() const;
    DuelRacer racer(bool own) const;
    bool takesStakes(const Duel::Hours &hours) const;
    bool isStaked() const;
    bool isUndisturbed() const;
    void followHours(const Heartbeat &heartbeat);
    void followLine();
    void follow();
    void tellMissing();
    void showResult();
    QCoro::Task<> loadAvatars(QStringList ids);

    Duel::Hours m_hours;
    Stage m_stage = Quiet;
    QDateTime m_patience; // until then news wait, while a rival is awaited
    QTimer m_missing; // runs while the line is down
    bool m_offline = false;
    OpenPanels m_panels;
    QSet<QString> m_askedFor; // players whose pictures are on the way
    QString m_url;
    std::unique_ptr<DuelService> m_service;
};
