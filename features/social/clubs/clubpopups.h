#pragma once

#include "app/app.h"
#include "clubsapi.h"

#include <QSet>

/// What the text of a notice or question depends on.
struct ClubPopupSubject {
    QVariantMap values = {}; // for the text
    QString message = {}; // in the place of the text
    Club club = {}; // shown as a card
    QString userId = {}; // the member who is shown
};

/// All notices and questions of the clubs. Each waits for its turn, and the same one never waits twice.
class ClubPopups : public QObject
{
    Q_OBJECT
public:
    explicit ClubPopups(App &app) : m_app(app) { }

    enum class Popup {
        Created,
        Edited,
        Joined,
        RequestSent,
        MemberRemoved,
        Closed,
        Left,
        NoneFound,
        LevelTooLow,
        Refused,
        Banned,
        RequestPending,
        Searching,
        DeleteClub,
        NewLeaderFirst,
        Leave,
        RequestRejected,
        Dismissed,
        AcceptMember,
        MakeLeader,
        RemoveMember,
        ShowPurchase,
    };
    enum class Choice { None, Confirmed, Declined };
    struct Answer {
        Choice choice = Choice::None; // None: it was closed without an answer
        bool checked = false;
        explicit operator bool() const { return choice == Choice::Confirmed; }
    };

    QCoro::Task<Answer> ask(Popup popup, ClubPopupSubject about = {});
    void tell(Popup popup, const ClubPopupSubject &about = {}) { start(relay(popup, about)); }
    /// What waits to tell that he stands otherwise doesn't come any more.
    void noteStanding(ClubMember::UserStatus now);

private:
    QCoro::Task<> relay(Popup popup, ClubPopupSubject about) { co_await ask(popup, std::move(about)); }

    App &m_app;
    QSet<QString> m_waiting;
};
