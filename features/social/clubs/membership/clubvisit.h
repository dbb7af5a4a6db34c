#pragma once

#include "features/social/clubs/clubs.h"

#include <QQmlParserStatus>

class ClubPopups;

/// Tells the player what happens while he looks at his club: requests, news of his standing, and wins. Each is told
/// once a visit.
class ClubVisit : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Until the ban ends he can neither join nor found a club.
    Q_PROPERTY(bool banned READ isBanned NOTIFY changed)
    Q_PROPERTY(QDateTime bannedUntil READ bannedUntil NOTIFY changed)

public:
    explicit ClubVisit(QObject *parent = nullptr);

    bool isBanned() const { return m_banned; }
    QDateTime bannedUntil() const { return m_bannedUntil; }

Q_SIGNALS:
    void changed();
    /// The player has joined or left a club, or asks to get into one.
    void moved();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void look();
    void greet(ClubMember::UserStatus status, bool isFirst);
    void watchBan();
    QCoro::Task<> askAboutRequest(QString userId);
    void tellOfRise();
    void tellOfJackpot();
    bool noteNews(const QString &event);

    App *m_app = nullptr;
    Clubs *m_clubs = nullptr;
    std::optional<ClubMember::UserStatus> m_status;
    QSet<QString> m_told;
    bool m_asksAboutRequest = false;
    bool m_banned = false;
    QDateTime m_bannedUntil;
    QTimer m_clock; // updates how long ago members did something
    QTimer m_endOfBan;
};
