#pragma once

#include "features/slots/play/openpanels.h"
#include "features/slots/play/playscene.h"
#include "framework/features/feature.h"
#include "raceoffice.h"
#include "raceservice.h"

/// What the races beside a game have in common: a line to their server while their panel is open or the player races,
/// and one view of the panel at a time. An heir turns the news into its own views in hear().
class RaceEvent : public BaseEvent
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Each race is one.")
    /// One of the heir's views.
    Q_PROPERTY(int view READ view NOTIFY changed)
    Q_PROPERTY(bool online READ isOnline NOTIFY changed)
    /// The player is in a race whose result he hasn't collected. It goes on while no panel is open.
    Q_PROPERTY(bool live READ isLive NOTIFY changed)
    /// For rivals: nobody knows how long.
    Q_PROPERTY(bool waiting READ isWaiting NOTIFY changed)
    /// The race runs, and the backend hasn't told until when.
    Q_PROPERTY(bool endless READ isEndless NOTIFY changed)
    /// A tap waits for its answer.
    Q_PROPERTY(bool busy READ isBusy NOTIFY changed)
    Q_PROPERTY(QList<RacePlayer> players READ players NOTIFY changed)
    /// The player's own part; without an id while there is none.
    Q_PROPERTY(RacePlayer player READ player NOTIFY changed)
    Q_PROPERTY(QList<RaceStep> steps READ steps NOTIFY changed)
    /// A finished race waits to be collected.
    Q_PROPERTY(bool hasResult READ hasResult NOTIFY changed)
    /// The last one that was told; its page may stay longer than it waits.
    Q_PROPERTY(RaceResult result MEMBER m_result NOTIFY changed)
    Q_PROPERTY(QDateTime roundStart READ roundStart NOTIFY changed)
    Q_PROPERTY(QDateTime roundEnd READ roundEnd NOTIFY changed)

public:
    RaceEvent(App &app, const QString &name, const char *logTag);

    int view() const { return m_view; }
    bool isOnline() const { return m_service && m_service->isOnline(); }
    bool isLive() const { return m_live.has_value(); }
    bool isWaiting() const { return m_live && !m_begun; }
    bool isEndless() const { return m_live && m_begun && !m_live->end.isValid(); }
    bool isBusy() const { return m_service && m_service->isAsking(); }
    QList<RacePlayer> players() const { return model().players; }
    RacePlayer player() const;
    QList<RaceStep> steps() const { return model().steps; }
    bool hasResult() const { return model().result.has_value(); }
    const RaceResult &result() const { return m_result; }
    QDateTime roundStart() const { return model().start; }
    QDateTime roundEnd() const { return model().end; }
    /// In milliseconds.
    Q_INVOKABLE int untilStart() const { return int(std::clamp<qint64>(now().msecsTo(roundStart()), 0, 3'600'000)); }
    /// "1st", in the player's language.
    Q_INVOKABLE QString placeText(int place) const;

    /// For the panel: it has opened, or gone.
    Q_INVOKABLE void enter();
    Q_INVOKABLE void leave();
    Q_INVOKABLE void optIn() { tellMissing(m_service && m_service->sendOptInCommand()); }
    Q_INVOKABLE void cancel() { tellMissing(m_service && m_service->sendCancelCommand()); }
    /// False when nothing went out: what is to be collected stays.
    Q_INVOKABLE bool collect();

    /// For its tile in the lobby.
    Q_INVOKABLE void openHelp();
    void openMainScene(const QStringList &) override { openPanel(); }
    /// Beside the game that is played, or beside the last one.
    Q_INVOKABLE void openPanel();

Q_SIGNALS:
    void changed();
    void collectSent();

protected:
    /// Of its tab, for the question before a game is left.
    virtual LiveGame sign() const = 0;
    /// What explains it and leads to its panel, so that it goes with the event; empty where there is none.
    virtual QString helpScene() const { return {}; }
    /// False for a race that everybody sees, and that doesn't ask.
    virtual bool asksFirst() const { return true; }
    /// True for one whose tab goes on when the panel has closed.
    virtual bool staysConnected() const { return false; }
    virtual void take(const RaceInvitation &invitation) { }
    /// While its panel is open, or it stays connected.
    virtual void hear(Race::News news) = 0;
    /// The panel has closed or the event has ended: nothing that was planned happens any more.
    virtual void forget() { }

    QCoro::Task<bool> activate() override;
    void deactivate() override;
    QList<Teaser> teasersAt(const QString &game, const QString &tab, const QString &feature, const QString &big,
                            const QString &bar = {}) const;

    RaceService *service() const { return m_service.get(); }
    const Race::Model &model() const;
    bool isInvited() const { return m_invited; }
    void setView(int view);
    /// Changes from one view to another after a while, unless the first has gone by then.
    void moveOn(int from, int to, std::chrono::milliseconds wait);
    bool isPanelOpen() const { return m_panels.hasAny(); }
    /// When a command didn't go out because there is no connection, tells the player so.
    bool tellMissing(bool sent);
    bool hasUserNotification() const override { return isLive() && !isPanelOpen(); }
    bool isHeld() const override { return isLive() || hasResult(); }
    Json output(const char *member) const { return config().outputData[member]; }

private:
    void followRace(Race::News news);
    void setLive(const std::optional<LiveGame> &live, bool begun = true);
    /// Closes the line when no panel is open. While the player races it stays, for only it tells of the start and the
    /// end.
    void hangUp();
    /// Where the end of a race is kept for the next start.
    QString liveKey() const;
    /// Of the player's race, as far as it is known; invalid while he waits for rivals.
    QDateTime liveEnd() const { return m_live ? m_live->end : QDateTime(); }

    const char *m_tag;
    std::optional<LiveGame> m_live;
    bool m_begun = false; // the server has told of its game
    QDateTime m_patience; // until then news wait for the race
    std::unique_ptr<RaceService> m_service;
    RaceResult m_result;
    int m_view = 0;
    OpenPanels m_panels;
    bool m_invited = false;
};
