#pragma once

#include "foundation/json.h"
#include "framework/scenes/playersplace.h"

#include <QDeadlineTimer>

/// Tells the backend that an offer would fit now; what it wants to show comes as a push message.
class OfferManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(OfferManager)

public:
    struct Moment {
        QString slug; // empty: the backend chooses
        bool force = false;
        bool wanted = false; // the player has asked for it: nobody holds it back
        QString zone;
        QString action;
        QString source;
    };

    explicit OfferManager(App &app);

    void trigger(const Moment &moment);
    /// Offers stay away as long as anybody holds them back. Each holder has a name, such as that of a feature, and one
    /// hold: the latest counts.
    void blockOffers(const QString &holder) { hold(holder, QDeadlineTimer::Forever); }
    void blockOffersWithTimer(const QString &holder, std::chrono::milliseconds time)
    {
        hold(holder, QDeadlineTimer(time));
    }
    void unblockOffers(const QString &holder);
    bool isBlocked() const;
    /// Where the player was when he asked for an offer, if he still waits for one. The first that comes counts as the
    /// answer.
    std::optional<PlayersPlace> takeWanted();
    /// The player has just arrived in the lobby: an offer that this has triggered opens only there.
    bool isForLobby() const { return !m_forLobby.hasExpired(); }

private:
    void hold(const QString &holder, QDeadlineTimer until);
    QCoro::Task<> send(bool isWanted, QList<Json::Member> fields);

    App &m_app;
    QMap<QString, QDeadlineTimer> m_holds;
    QDeadlineTimer m_forLobby;
    QDeadlineTimer m_wanted; // so long the player waits for the offer that he has asked for
    std::optional<PlayersPlace> m_wantedAt;
    int m_wishes = 0; // that the player has had
};
