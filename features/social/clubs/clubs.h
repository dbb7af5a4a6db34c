#pragma once

#include "clubrules.h"
#include "framework/features/feature.h"

#include <QUrl>

/// How a member is shown.
struct ClubMemberCard {
    Q_GADGET
    QML_VALUE_TYPE(clubMemberCard)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(bool confirmed MEMBER confirmed)
    Q_PROPERTY(bool requested MEMBER requested)
    Q_PROPERTY(bool leader MEMBER leader)
    Q_PROPERTY(bool contributor MEMBER contributor)
    Q_PROPERTY(bool online MEMBER online)
    Q_PROPERTY(QString seen MEMBER seen)
    Q_PROPERTY(QString bet MEMBER bet)
    Q_PROPERTY(QString game MEMBER game)
public:
    QString userId;
    bool confirmed = false;
    bool requested = false;
    bool leader = false;
    bool contributor = false; // one of the best of the challenge
    bool online = false;
    QString seen; // how long ago, in words; empty when nobody knows
    QString bet; // the greatest of late
    QString game; // the last one, by its slug
    bool operator==(const ClubMemberCard &) const = default;
};

/// The player's own club, as the backend tells it in answers and messages. What he does there is in ClubMembership,
/// ClubChat, ClubChallenges and ClubJackpots.
class Clubs : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Clubs)
    Q_PROPERTY(bool inClub READ isUserInClub NOTIFY updated)
    Q_PROPERTY(bool leader READ isUserClubLeader NOTIFY updated)
    Q_PROPERTY(bool requested READ hasRequested NOTIFY updated)
    Q_PROPERTY(QString userId READ userId NOTIFY updated)
    Q_PROPERTY(Club club READ myClub NOTIFY updated)
    Q_PROPERTY(QList<ClubMemberCard> members READ memberCards NOTIFY updated)
    /// Ids of the members who are there now, each with true.
    Q_PROPERTY(QVariantMap online READ online NOTIFY updated)
    Q_PROPERTY(bool hasNewMessages READ hasNewMessages NOTIFY updated)
    /// The page with the film about the clubs; empty when there is none.
    Q_PROPERTY(QUrl helpVideo READ helpVideo CONSTANT)
    Q_PROPERTY(bool showsName READ showsName WRITE setShowsName NOTIFY updated)

public:
    explicit Clubs(App &app);

    const ClubWorld &world() const { return m_world; }
    const ClubOptions &options() const { return m_options; }
    const ClubMember &me() const { return m_world.me; }
    const Club &myClub() const { return m_world.club; }
    const ClubChallenge &challenge() const { return m_world.challenge; }
    const ClubJackpot &jackpot() const { return m_world.jackpot; }
    QString userId() const;
    bool isUserInClub() const { return me().isConfirmed(); }
    bool isUserClubLeader() const;
    bool hasRequested() const { return me().isRequested(); }
    QList<ClubMember> clubMembers() const;
    QList<ClubMemberCard> memberCards() const;
    QVariantMap online() const;
    Q_INVOKABLE ClubMemberCard memberCard(const QString &userId) const;
    /// The whole path, from the rank below the first.
    QList<ClubRank> allRanks() const { return ClubRules::path(m_world.ranks); }
    bool hasNewMessages() const { return std::ranges::any_of(m_world.messages, &ClubMessage::isNew); }

    /// A member sees it open as soon as it is active.
    int unlockLevel() const override { return isUserInClub() ? activateLevel() : BaseFeature::unlockLevel(); }
    void openMainScene(const QStringList &parameters) override;
    /// At a section: "overview", "messages", "challenges", "ranks" or "jackpot".
    Q_INVOKABLE void openFeature(const QString &section = {});

    /// For what the player does there.
    /// Everything anew, as the backend answers it.
    void setUserClub(const ClubWorld &world);
    QCoro::Task<bool> reload();
    /// How a request has ended, also when its answer got lost: the club tells then whether it was done all the same.
    QCoro::Task<Outcome> settled(Outcome answer, std::function<bool()> isBooked, QList<SerializedReward> won = {});
    void setChallenge(const ClubChallenge &challenge);
    void setVault(const ClubVault &vault);
    void setTask(const ClubTask &task);
    void setJackpot(const ClubJackpot &jackpot);
    void setMessages(const QList<ClubMessage> &messages)
    {
        changeMessages([&](QList<ClubMessage> &held) { held = messages; });
    }
    /// In the place of the one with its id, or at the end.
    void replaceMessage(const ClubMessage &message);
    void markMessagesAsRead();
    void updateMember(const ClubMember &member);
    void removeMember(const QString &userId);

    QUrl helpVideo() const;
    QDateTime serverTime() const { return now(); }
    /// What time has changed by itself is shown anew.
    void refreshCards() { setDirty(); }
    /// True once for each time that the player was removed from a club.
    bool takeDismissal();

    /// What the player was told last of the club's way up.
    std::optional<int> lastLevel() const;
    std::optional<int> lastRank() const;
    Q_INVOKABLE void setLastLevel(int level);
    Q_INVOKABLE void setLastRank(int rank);

    /// Whether others read in the chat who has bought something. None: the player hasn't decided.
    std::optional<bool> anonymizePayments() const;
    void setAnonymizePayments(bool anonymize);
    bool showsName() const { return anonymizePayments() == false; }
    void setShowsName(bool shows) { setAnonymizePayments(!shows); }

Q_SIGNALS:
    void messagesChanged();

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    QList<PlacedView> views() const override;
    bool hasUserNotification() const override { return challenge().hasCollectableRewards(); }

private:
    bool isOnline(const ClubMember &member) const
    {
        return member.userId == userId() // who reads this is here
            || now().toSecsSinceEpoch() - member.lastActive < m_world.config.userActiveOffset;
    }
    void changeMessages(const std::function<void(QList<ClubMessage> &)> &change);
    using PushTable = QHash<QString, std::function<void(const Json &payload)>>;
    PushTable pushTable();
    void parseMessage(const Json &payload);
    void addMessage(const ClubMessage &message);
    void setClub(const Club &club);
    void setMembers(const QList<ClubMember> &members);
    void showInLobby(const ClubJackpot &jackpot) const;
    QCoro::Task<> loadSettings();

    const PushTable m_events = pushTable();
    ClubWorld m_world;
    ClubOptions m_options;
};
