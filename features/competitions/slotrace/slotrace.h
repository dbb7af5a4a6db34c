#pragma once

#include "features/competitions/racing/raceevent.h"
#include "features/competitions/racing/racefield.h"

/// Five laps beside the slot for flags, which climb a ladder of rewards. The gold rush is the same race in another
/// world.
class SlotRace : public RaceEvent
{
    Q_OBJECT
    APP_SINGLETON(SlotRace)
    Q_PROPERTY(RaceField *field READ field CONSTANT)
    /// "slotrace" or "goldrush": the first part of its addresses.
    Q_PROPERTY(QString world READ world NOTIFY updated)
    /// Folder of the pictures that the backend has made for this time.
    Q_PROPERTY(QString theme READ theme NOTIFY updated)
    Q_PROPERTY(QString flagsText READ flagsText NOTIFY updated)
    Q_PROPERTY(QList<RaceLevel> ladder READ ladder NOTIFY updated)
    /// What its three highest steps give.
    Q_PROPERTY(QList<SerializedReward> greatest READ greatest NOTIFY updated)
    /// The place in the ladder of the highest step that the flags have reached; -1 when there is none.
    Q_PROPERTY(int reached READ reached NOTIFY updated)
    /// The steps that wait to be collected, the lowest first.
    Q_PROPERTY(QList<RaceLevel> due READ due NOTIFY updated)
    /// The next step to reach; without flags when there is none.
    Q_PROPERTY(RaceLevel next READ next NOTIFY updated)
    Q_PROPERTY(double nextShare READ nextShare NOTIFY updated)
    Q_PROPERTY(Action *booking MEMBER m_booking CONSTANT)
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)

public:
    enum View { Connecting, Failed, Invitation, Joined, Matching, Countdown, Track, Finish, Announcement, Rewards };
    Q_ENUM(View)

    explicit SlotRace(App &app);

    RaceField *field() { return &m_field; }
    QString titleKey() const override
    {
        return isGoldRush() ? QStringLiteral("slotrace.goldrush") : RaceEvent::titleKey();
    }
    QString world() const { return isGoldRush() ? QStringLiteral("goldrush") : QStringLiteral("slotrace"); }
    QString theme() const { return output("theme").toText(); }
    QString flagsText() const;
    /// The highest first, as on a ladder.
    QList<RaceLevel> ladder() const;
    QList<SerializedReward> greatest() const;
    int reached() const;
    QList<RaceLevel> due() const;
    RaceLevel next() const;
    double nextShare() const;

    Q_INVOKABLE void openLadder();
    Q_INVOKABLE void loadLadder() { m_loading->run(&SlotRace::fetchLadder, this); }
    Q_INVOKABLE void book(int level) { m_booking->run(&SlotRace::bookLevel, this, level); }
    /// From the finish, the announcement and a failure.
    Q_INVOKABLE void goOn();

    /// The view that a message leads to from another one. What needs the ladder first stays.
    static View after(Race::News news, View view);

protected:
    LiveGame sign() const override { return {text(titleKey()), world() + QStringLiteral("/tile")}; }
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"competitions2"
            && (config.subType == u"SLOT-RACE" || config.subType == u"GOLD-RUSH");
    }
    bool hasUserNotification() const override
    {
        return RaceEvent::hasUserNotification() || (!due().isEmpty() && !isPanelOpen());
    }
    bool isHeld() const override { return RaceEvent::isHeld() || hasUnpaid(); }
    void started() override;
    void take(const RaceInvitation &invitation) override;
    void hear(Race::News news) override;
    void forget() override;
    QList<Teaser> teasers() const override;

private:
    bool isGoldRush() const { return config().subType == u"GOLD-RUSH"; }
    qint64 flags() const;
    /// A step that the flags have reached waits to be collected, even if the server hasn't told so yet.
    bool hasUnpaid() const;
    void countFlags();
    void show(View view) { setView(int(view)); }
    void planFinish();
    void finish();
    QCoro::Task<bool> fetchLadder();
    QCoro::Task<> choose();
    QCoro::Task<Outcome> bookLevel(int level);

    RaceField m_field;
    QList<RaceLevel> m_levels;
    qint64 m_counted = 0; // flags, the last time they changed
    qint64 m_told = 0; // flags, when the server last told of the steps
    int m_chapter
        = 0; // counts where the server has said the player stands, so that a late answer doesn't change the view
    bool m_finishDue = false; // as soon as the player's car stands
    Action *const m_booking = newAction();
    Loading *const m_loading = newLoading([this] { return m_levels.isEmpty(); });
};
