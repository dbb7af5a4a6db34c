#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

#include <optional>

/// What the casino allows its clubs.
struct ClubsConfig {
    Q_GADGET
    Q_PROPERTY(int userActiveOffset MEMBER userActiveOffset)
    Q_PROPERTY(int messageReadLimit MEMBER messageReadLimit)
    Q_PROPERTY(int clubCreateLevelMin MEMBER clubCreateLevelMin)
public:
    static constexpr int clubNameMinCharacters = 4;
    static constexpr int clubNameMaxCharacters = 20;
    static constexpr int clubDescriptionMaxCharacters = 100;
    static constexpr int chatMaxCharacters = 300;

    int userActiveOffset = 0; // seconds without a sign of life until a member counts as offline
    int messageReadLimit = 0; // messages a page
    int clubCreateLevelMin = 0; // the player's level for a club of his own
    bool operator==(const ClubsConfig &) const = default;
};

/// Something that a rank brings the club.
struct ClubUnlockFeature {
    Q_GADGET
    Q_PROPERTY(FeatureType type MEMBER type)
    Q_PROPERTY(int userIncrease MEMBER userIncrease)
    Q_PROPERTY(QStringList logoSetLogos MEMBER logoSetLogos)
    Q_PROPERTY(JackpotType jackpotStage MEMBER jackpotStage)
public:
    enum class FeatureType { None = -1, ClubUserIncrease, ClubLogoSet, ClubJackpotStage };
    Q_ENUM(FeatureType)
    enum class JackpotType { Small, Medium, Large };
    Q_ENUM(JackpotType)

    FeatureType type = FeatureType::None;
    int userIncrease = 0; // places for members
    QStringList logoSetLogos;
    JackpotType jackpotStage = JackpotType::Small; // the first brings the jackpot, the others let it grow
    bool operator==(const ClubUnlockFeature &) const = default;
};

/// A club, as it is found, joined and founded.
struct Club {
    Q_GADGET
    QML_VALUE_TYPE(club)
    Q_PROPERTY(QString clubId MEMBER clubId)
    Q_PROPERTY(QString uuid MEMBER uuid)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(ClubAccessRule accessRule MEMBER accessRule)
    Q_PROPERTY(QString description MEMBER description)
    Q_PROPERTY(QString logo MEMBER logo)
    Q_PROPERTY(QString locale MEMBER locale)
    Q_PROPERTY(int userTotal MEMBER userTotal)
    Q_PROPERTY(int userCurrent MEMBER userCurrent)
    Q_PROPERTY(int levelMin MEMBER levelMin)
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(int rankLevel MEMBER rankLevel)
    Q_PROPERTY(int rankProgress MEMBER rankProgress)
    Q_PROPERTY(int rankLevelProgress MEMBER rankLevelProgress)
    Q_PROPERTY(ClubUnlockFeature rankUnlockNext MEMBER rankUnlockNext)
    Q_PROPERTY(bool isPrivate READ isPrivate)
public:
    enum class ClubAccessRule { Public, Private };
    Q_ENUM(ClubAccessRule)

    QString clubId; // for joining
    QString uuid; // for invitations
    QString name;
    ClubAccessRule accessRule = ClubAccessRule::Public;
    QString description;
    QString logo;
    QString locale; // "de_DE"
    int userTotal = 0; // places
    int userCurrent = 0;
    int levelMin = 0;
    int rank = 0;
    int rankLevel = 0;
    int rankProgress = 0; // percent
    int rankLevelProgress = 0;
    ClubUnlockFeature rankUnlockNext;
    bool operator==(const Club &) const = default;

    bool exists() const { return !uuid.isEmpty(); }
    bool isPrivate() const { return accessRule == ClubAccessRule::Private; }
};

/// One step on the club's way up.
struct ClubRank {
    Q_GADGET
    Q_PROPERTY(int rank MEMBER rank)
    Q_PROPERTY(std::optional<int> levelMin MEMBER levelMin)
    Q_PROPERTY(std::optional<int> levelMax MEMBER levelMax)
    Q_PROPERTY(QDateTime achieved MEMBER achieved)
    Q_PROPERTY(QList<ClubUnlockFeature> unlockFeatures MEMBER unlockFeatures)
public:
    int rank = 0;
    std::optional<int> levelMin; // of the club; the first rank has none, the last one no maximum
    std::optional<int> levelMax;
    QDateTime achieved;
    QList<ClubUnlockFeature> unlockFeatures;
    bool operator==(const ClubRank &) const = default;
};

/// How somebody stands to the club.
struct ClubMember {
    Q_GADGET
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(UserStatus status MEMBER status)
    Q_PROPERTY(UserRole role MEMBER role)
    Q_PROPERTY(std::optional<qint64> lastMaxBet MEMBER lastMaxBet)
    Q_PROPERTY(qint64 lastActive MEMBER lastActive)
    Q_PROPERTY(QDateTime bannedUntil MEMBER bannedUntil)
    Q_PROPERTY(QString lastGame MEMBER lastGame)
public:
    enum class UserStatus {
        Confirmed,
        Requested, // waits for the leader's answer
        Pending, // is in no club and has asked for none
        Refused,
        Dismissed,
        Banned // from all clubs, for a time
    };
    Q_ENUM(UserStatus)
    enum class UserRole { Leader, Member };
    Q_ENUM(UserRole)

    QString userId;
    UserStatus status = UserStatus::Pending;
    UserRole role = UserRole::Member;
    std::optional<qint64> lastMaxBet;
    qint64 lastActive = 0; // Unix seconds; 0 when nobody knows
    QDateTime bannedUntil;
    QString lastGame;
    bool operator==(const ClubMember &) const = default;

    bool isConfirmed() const { return status == UserStatus::Confirmed; }
    bool isRequested() const { return status == UserStatus::Requested; }
    bool isLeader() const { return role == UserRole::Leader; }
};

/// What else a round needs to count.
struct ClubTaskConditions {
    Q_GADGET
    Q_PROPERTY(std::optional<qint64> minBet MEMBER minBet)
    Q_PROPERTY(std::optional<qint64> winStreak MEMBER winStreak)
    Q_PROPERTY(QString winType MEMBER winType)
public:
    std::optional<qint64> minBet;
    std::optional<qint64> winStreak; // the least win
    QString winType;
    bool operator==(const ClubTaskConditions &) const = default;
};

/// Something that the members do together.
struct ClubTask {
    Q_GADGET
    Q_PROPERTY(int taskId MEMBER taskId)
    Q_PROPERTY(TaskStatus status MEMBER status)
    Q_PROPERTY(TaskTypes type MEMBER type)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(bool isGoldenSlotUsable MEMBER isGoldenSlotUsable)
    Q_PROPERTY(QString game MEMBER game)
    Q_PROPERTY(ClubTaskConditions conditions MEMBER conditions)
    Q_PROPERTY(qint64 goal MEMBER goal)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    enum class TaskStatus { Locked, Running, Collectable, Collected, Expired, Unauthorized };
    Q_ENUM(TaskStatus)
    enum class TaskTypes {
        SpinCount,
        SpinMinBetCount,
        BetSum,
        WinSum,
        WinStreakCount,
        WinSpecialCount,
        SpinJackpotCount,
        JourneyStarsCount,
        FortunasChestTaskCount,
        WinSpecialSpinomenalCount,
        WinSpecialVornCount
    };
    Q_ENUM(TaskTypes)

    int taskId = 0;
    TaskStatus status = TaskStatus::Locked;
    TaskTypes type = TaskTypes::SpinCount;
    int progress = 0; // percent
    bool isGoldenSlotUsable = false;
    QString game; // empty: any
    ClubTaskConditions conditions;
    qint64 goal = 0;
    QList<SerializedReward> rewards;
    bool operator==(const ClubTask &) const = default;

    bool isCollectable() const { return status == TaskStatus::Collectable; }
    bool bearsKey() const;
};

struct ClubVaultKey {
    Q_GADGET
    Q_PROPERTY(int position MEMBER position)
public:
    int position = 0;
    bool operator==(const ClubVaultKey &) const = default;
};

/// The player's own safe: the keys of the tasks open it.
struct ClubVault {
    Q_GADGET
    Q_PROPERTY(VaultStatus status MEMBER status)
    Q_PROPERTY(int totalKeys MEMBER totalKeys)
    Q_PROPERTY(int unlockJokerPrice MEMBER unlockJokerPrice)
    Q_PROPERTY(QList<ClubVaultKey> keys MEMBER keys)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_CLASSINFO("json:totalKeys", "symbolTotal")
    Q_CLASSINFO("json:keys", "symbolCollected")
public:
    enum class VaultStatus { Locked, Unlocked, Collected, Blocked };
    Q_ENUM(VaultStatus)

    VaultStatus status = VaultStatus::Locked;
    int totalKeys = 0;
    int unlockJokerPrice = 0; // of all keys that are missing
    QList<ClubVaultKey> keys;
    QList<SerializedReward> rewards;
    bool operator==(const ClubVault &) const = default;

    int missingKeys() const { return std::max(0, totalKeys - int(keys.size())); }
    qint64 chips() const;
};

/// A row of tasks with a vault at its end.
struct ClubChallenge {
    Q_GADGET
    Q_PROPERTY(ChallengeStatus status MEMBER status)
    Q_PROPERTY(QDateTime startAt MEMBER startAt)
    Q_PROPERTY(QDateTime expireAt MEMBER expireAt)
    Q_PROPERTY(QDateTime closeAt MEMBER closeAt)
    Q_PROPERTY(int taskTotal MEMBER taskTotal)
    Q_PROPERTY(int taskFinished MEMBER taskFinished)
    Q_PROPERTY(double activeBonus MEMBER activeBonus)
    Q_PROPERTY(QList<ClubTask> tasks MEMBER tasks)
    Q_PROPERTY(ClubVault vault MEMBER vault)
    Q_PROPERTY(QStringList bestContributors MEMBER bestContributors)
public:
    enum class ChallengeStatus {
        Running,
        Expired, // with tasks left; what was won can still be collected
        Closing, // too late for that
        Finished, // every task is done
        Closed
    };
    Q_ENUM(ChallengeStatus)

    ChallengeStatus status = ChallengeStatus::Running;
    QDateTime startAt;
    QDateTime expireAt; // the end of playing
    QDateTime closeAt; // the end of collecting
    int taskTotal = 0;
    int taskFinished = 0;
    double activeBonus = 0; // that members give each other
    QList<ClubTask> tasks;
    ClubVault vault;
    QStringList bestContributors; // ids
    bool operator==(const ClubChallenge &) const = default;

    bool exists() const { return closeAt.isValid(); }
    /// The one to collect, else the one to play; null when there is neither.
    const ClubTask *currentTask() const;
    bool hasCollectableRewards() const { return currentTask() && currentTask()->isCollectable(); }
};

/// A message of a member, or news of the club.
struct ClubMessage {
    Q_GADGET
    Q_PROPERTY(int messageId MEMBER messageId)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(MessageType type MEMBER type)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString text MEMBER text)
    Q_PROPERTY(bool pinned MEMBER pinned)
    Q_PROPERTY(bool isNew MEMBER isNew)
    Q_PROPERTY(Json replaceData MEMBER replaceData)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(MessageRewardStatus rewardStatus MEMBER rewardStatus)
    Q_PROPERTY(qint64 created MEMBER created)
    Q_PROPERTY(QDateTime rewardExpired MEMBER rewardExpired)
    Q_PROPERTY(QDateTime rewardBlocked MEMBER rewardBlocked)
public:
    enum class MessageType { User, System };
    Q_ENUM(MessageType)
    enum class MessageRewardStatus { Unknown = -1, Collectable, Collected, Expired, Blocked, Unauthorized };
    Q_ENUM(MessageRewardStatus)

    int messageId = 0;
    QString userId; // who wrote it, or whom the news are about
    MessageType type = MessageType::User;
    QString slug; // which news
    QString text;
    bool pinned = false;
    bool isNew = false;
    Json replaceData;
    QList<SerializedReward> rewards;
    MessageRewardStatus rewardStatus = MessageRewardStatus::Unknown;
    qint64 created = 0; // Unix seconds
    QDateTime rewardExpired;
    QDateTime rewardBlocked; // until then
    bool operator==(const ClubMessage &) const = default;

    bool isSystem() const { return type == MessageType::System; }
    /// As texts and pictures are named.
    QString kind() const { return QString(slug).replace(u'-', u'_'); }
};

struct ClubJackpotShare {
    Q_GADGET
    QML_VALUE_TYPE(clubJackpotShare)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(qint64 chipAmount MEMBER chipAmount)
    Q_PROPERTY(std::optional<bool> winner MEMBER winner)
    Q_PROPERTY(QString amountText READ amountText)
    Q_PROPERTY(bool isWinner READ isWinner)
public:
    QString userId;
    qint64 chipAmount = 0;
    std::optional<bool> winner;
    bool operator==(const ClubJackpotShare &) const = default;

    QString amountText() const;
    bool isWinner() const { return winner.value_or(false); }
};

struct ClubJackpotPayout {
    Q_GADGET
    Q_PROPERTY(qint64 winnerBonus MEMBER winnerBonus)
    Q_PROPERTY(QList<ClubJackpotShare> userShares MEMBER userShares)
public:
    qint64 winnerBonus = 0;
    QList<ClubJackpotShare> userShares;
    bool operator==(const ClubJackpotPayout &) const = default;
};

/// A win that the player hasn't collected yet.
struct ClubJackpotWin {
    Q_GADGET
    Q_PROPERTY(QString winner MEMBER winner)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    QString winner; // his id
    QList<SerializedReward> rewards;
    bool operator==(const ClubJackpotWin &) const = default;

    bool exists() const { return !winner.isEmpty() || !rewards.isEmpty(); }
};

/// The pot that the members fill at one game, and share.
struct ClubJackpot {
    Q_GADGET
    QML_VALUE_TYPE(clubJackpot)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QString game MEMBER game)
    Q_PROPERTY(QDateTime blockedUntil MEMBER blockedUntil)
    Q_PROPERTY(ClubJackpotPayout payout MEMBER payout)
    Q_PROPERTY(ClubJackpotWin openWin MEMBER openWin)
    Q_PROPERTY(int historyLength MEMBER historyLength)
    Q_PROPERTY(QList<ClubJackpotShare> shares READ shares)
    Q_PROPERTY(QString amountText READ amountText)
    Q_PROPERTY(QString bonusText READ bonusText)
public:
    qint64 amount = 0;
    QString game;
    QDateTime blockedUntil;
    ClubJackpotPayout payout;
    ClubJackpotWin openWin;
    int historyLength = 0;
    bool operator==(const ClubJackpot &) const = default;

    bool exists() const { return !game.isEmpty(); }
    QList<ClubJackpotShare> shares() const { return payout.userShares; }
    qint64 shareOf(const QString &userId) const;
    QString amountText() const;
    QString bonusText() const;
};

/// What a club looks like to those outside.
struct PublicClubData {
    Q_GADGET
    QML_VALUE_TYPE(publicClubData)
    Q_PROPERTY(QString clubId MEMBER clubId)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString logo MEMBER logo)
    Q_PROPERTY(int userTotal MEMBER userTotal)
    Q_PROPERTY(int userCurrent MEMBER userCurrent)
public:
    QString clubId;
    QString name; // empty for a club that the backend doesn't know
    QString logo;
    int userTotal = 0;
    int userCurrent = 0;
    bool operator==(const PublicClubData &) const = default;
};

/// Everything about the player's club. Without one there is only his own record.
struct ClubWorld {
    Q_GADGET
    Q_PROPERTY(ClubsConfig config MEMBER config)
    Q_PROPERTY(ClubMember me MEMBER me)
    Q_PROPERTY(Club club MEMBER club)
    Q_PROPERTY(QList<ClubMember> members MEMBER members)
    Q_PROPERTY(QList<ClubMessage> messages MEMBER messages)
    Q_PROPERTY(ClubChallenge challenge MEMBER challenge)
    Q_PROPERTY(QList<ClubRank> ranks MEMBER ranks)
    Q_PROPERTY(ClubJackpot jackpot MEMBER jackpot)
    Q_CLASSINFO("json:me", "user")
    Q_CLASSINFO("json:members", "users")
    Q_CLASSINFO("json:ranks", "rankPath")
public:
    ClubsConfig config;
    ClubMember me;
    Club club;
    QList<ClubMember> members; // with those who ask to join
    QList<ClubMessage> messages; // the oldest first
    ClubChallenge challenge;
    QList<ClubRank> ranks;
    ClubJackpot jackpot;
    bool operator==(const ClubWorld &) const = default;
};

/// What a club can be founded with.
struct ClubOptions {
    Q_GADGET
    Q_PROPERTY(QStringList logos MEMBER logos)
    Q_PROPERTY(QStringList locales MEMBER locales)
public:
    QStringList logos;
    QStringList locales;
    bool operator==(const ClubOptions &) const = default;
};

/// The chips among rewards; 0 when there are none.
qint64 chipsIn(const QList<SerializedReward> &rewards);
