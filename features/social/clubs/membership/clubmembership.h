#pragma once

#include "features/social/clubs/clubpopups.h"
#include "features/social/clubs/clubs.h"

#include <QTimer>

/// The ways into a club and out of it, and what its leader decides.
class ClubMembership : public QObject
{
    Q_OBJECT
    APP_SINGLETON(ClubMembership)
    Q_PROPERTY(QList<Club> found MEMBER m_found NOTIFY foundChanged)
    Q_PROPERTY(Loading *search MEMBER m_search CONSTANT)
    Q_PROPERTY(Action *joining MEMBER m_joining CONSTANT)
    Q_PROPERTY(Action *saving MEMBER m_saving CONSTANT)

public:
    explicit ClubMembership(App &app);

    Q_INVOKABLE void searchClubs(const QString &query);
    Q_INVOKABLE void joinClub(const QString &clubId) { m_joining->run(&ClubMembership::join, this, clubId); }
    /// Any club that has a place for the player.
    Q_INVOKABLE void joinRandomClub();
    /// Asks first, unless it is a request that is withdrawn or a refusal that is confirmed.
    Q_INVOKABLE void leaveClub(bool noConfirm = false) { m_joining->run(&ClubMembership::leave, this, noConfirm); }
    /// False, and the player is told, when the level is too low for a club of his own.
    Q_INVOKABLE bool mayCreate() const;
    /// What keeps this club from being founded, or the player's own from being changed into it.
    ClubRules::Fault faultOf(const Club &club, bool isNew) const;
    Q_INVOKABLE void save(const Club &club, bool isNew) { m_saving->run(&ClubMembership::send, this, club, isNew); }

    Q_INVOKABLE void acceptMember(const QString &userId) { decide(&ClubMembership::confirm, userId); }
    Q_INVOKABLE void rejectMember(const QString &userId) { decide(&ClubMembership::refuse, userId); }
    QCoro::Task<ClubPopups::Choice> askToAccept(QString userId);
    Q_INVOKABLE void kickMember(const QString &userId) { start(askToRemove(userId)); }
    Q_INVOKABLE void makeClubLeader(const QString &userId) { start(askToLead(userId)); }
    /// Copies the invitation, ready to be sent.
    Q_INVOKABLE void copyInvitation() const;

Q_SIGNALS:
    void foundChanged();
    void saved();
    /// The player wants to choose another leader before he leaves.
    void leaderWanted();

private:
    QCoro::Task<bool> find(QString query);
    QCoro::Task<Outcome> join(QString clubId);
    QCoro::Task<Outcome> joinAny();
    QCoro::Task<Outcome> takeJoined(Answer<ClubWorld> answer);
    QCoro::Task<Outcome> leave(bool noConfirm);
    QCoro::Task<bool> isLeavingMeant(bool isLast);
    QCoro::Task<Outcome> send(Club club, bool isNew);
    void decide(QCoro::Task<Outcome> (ClubMembership::*how)(QString), const QString &userId);
    QCoro::Task<Outcome> confirm(QString userId);
    QCoro::Task<Outcome> refuse(QString userId);
    QCoro::Task<Outcome> transferLead(QString userId);
    bool isLeaderWho(const char *does) const;
    QCoro::Task<> askToRemove(QString userId);
    QCoro::Task<> askToLead(QString userId);
    QCoro::Task<> shareWithClub(QString transactionId);
    /// How a request has ended. The player reads why the backend said no, unless it was done all the same.
    QCoro::Task<Outcome> settled(Reply reply, std::function<bool()> isBooked);
    QVariantMap named(const QString &userId) const;

    App &m_app;
    Clubs &m_clubs;
    ClubPopups &m_popups;
    QList<Club> m_found;
    Loading *const m_search;
    Action *const m_joining;
    Action *const m_saving;
    Action *const m_deciding;
};
