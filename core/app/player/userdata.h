#pragma once

#include "app/session/heartbeat.h"

class Config;
class InventoryData;
class KpiManager;
class ServerClock;
class SplitTests;

/// A gift of the shop that can be collected again and again.
struct ShopBonus {
    Q_GADGET
    QML_VALUE_TYPE(shopBonus)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QDateTime nextBookDate MEMBER nextBookDate)
    Q_PROPERTY(qint64 nextBookIn READ nextBookIn)
    /// Its slug, by which views know a game; empty when there is none.
    Q_PROPERTY(QString game MEMBER targetValue)
public:
    QString slug;
    QString targetValue; // the game it belongs to, if any
    qint64 amount = 0;
    qint64 nextBookTime = 0;
    QDateTime nextBookDate; // on the backend's clock
    const ServerClock *clock = nullptr;

    /// Seconds until it can be collected; 0 or less when it can.
    qint64 nextBookIn() const;
    bool operator==(const ShopBonus &) const = default;
};

/// The signed-in player. Heartbeats fill it; push messages and answers change balances and level in between.
class UserData : public QObject
{
    Q_OBJECT
    APP_SINGLETON(UserData)
    Q_PROPERTY(QString id READ id NOTIFY updated)
    Q_PROPERTY(QString userName READ userName NOTIFY updated)
    Q_PROPERTY(QString email READ email NOTIFY updated)
    Q_PROPERTY(QString avatar READ avatar NOTIFY avatarChanged)
    Q_PROPERTY(QList<AvatarCosmeticData> equippedCosmetics READ equippedCosmetics NOTIFY cosmeticChanged)
    Q_PROPERTY(qint64 walletChips READ walletChips NOTIFY walletChanged)
    Q_PROPERTY(QString chipsText READ chipsText NOTIFY walletChanged)
    Q_PROPERTY(int walletJoker READ walletJoker NOTIFY updated)
    Q_PROPERTY(QString jokersText READ jokersText NOTIFY updated)
    Q_PROPERTY(int level READ level NOTIFY levelChanged)
    Q_PROPERTY(double levelProgress READ levelProgress NOTIFY updated)
    Q_PROPERTY(bool isMaxLevel READ isMaxLevel NOTIFY updated)
    Q_PROPERTY(bool isRegistered READ isRegistered NOTIFY updated)
    Q_PROPERTY(bool isHighroller READ isHighroller NOTIFY updated)
    Q_PROPERTY(bool newsletterOptIn READ newsletterOptIn NOTIFY updated)
    Q_PROPERTY(bool hasRealEmail READ hasRealEmail NOTIFY updated)
    /// Without an account of his own: only this device can sign him in.
    Q_PROPERTY(bool isGuest READ isGuest NOTIFY updated)
    Q_PROPERTY(ShopBonus dailyShopChipsBonus READ dailyShopChipsBonus NOTIFY updated)
    Q_PROPERTY(ShopBonus dailyShopJokersBonus READ dailyShopJokersBonus NOTIFY updated)
    Q_PROPERTY(ShopBonus dailyShopSpinsBonus READ dailyShopSpinsBonus NOTIFY updated)
    Q_PROPERTY(SubscriptionData chipsSubscription READ chipsSubscription NOTIFY updated)
    Q_PROPERTY(SubscriptionData jokersSubscription READ jokersSubscription NOTIFY updated)

public:
    enum class UserStatus { Active, Banned, Pending };
    Q_ENUM(UserStatus)

    explicit UserData(App &app);

    /// False, with nothing changed, for a record without an id.
    bool set(const UserResponseData &user);
    bool isSet() const { return !m_user.id.isEmpty(); }
    /// The record as it last came; balances, level and texts that have a function here may be newer.
    const UserResponseData &record() const { return m_user; }

    QString id() const { return m_user.id; }
    /// Under which something is stored that belongs to him, and not to the next who signs in here.
    QString ownKey(const QString &what) const { return what + id(); }
    QString userName() const { return m_user.name; }
    QString email() const { return m_user.email; }
    QString localeLong() const { return m_user.locale; }
    UserStatus status() const;
    bool isRegistered() const { return m_user.isFbUser || m_user.isSsoUser; }
    bool isAdmin() const;
    bool isPayUser() const { return m_user.isPayUser; }
    bool newsletterOptIn() const { return m_user.newsletter == 1; }
    bool supportBlock() const { return m_user.supportBlock == 1; }
    bool hasRealEmail() const { return isRealEmail(m_user.email); }
    /// Guests have one that the backend has made up.
    bool isRealEmail(const QString &address) const;
    bool isGuest() const { return !hasRealEmail() && !isRegistered(); }
    QDateTime created() const { return QDateTime::fromSecsSinceEpoch(m_user.created, Qt::UTC); }
    /// When the deleted account goes for good; invalid for one that stays.
    QDateTime purgeDate() const;
    void updateUsername(const QString &name);
    void setLocaleLong(const QString &locale);

    QString avatar() const { return m_user.avatar; }
    void setAvatar(const QString &avatar);
    QList<AvatarCosmeticData> equippedCosmetics() const { return m_equippedCosmetics; }
    void setCosmetics(const QList<AvatarCosmeticData> &cosmetics);
    /// Of the league; 0 without one. It belongs to how the player's avatar looks.
    int division() const { return m_division; }
    void setDivision(int division);

    qint64 walletChips() const { return m_walletChips; }
    QString chipsText() const;
    void setWalletChips(qint64 chips);
    int walletJoker() const { return m_walletJoker; }
    QString jokersText() const;
    void setWalletJoker(int jokers);
    int walletReal() const { return m_walletReal; }
    void setWalletReal(int real);
    /// Takes the balance from an answer, unless it has changed since the request: revision is walletRevision() from
    /// before.
    void takeBalance(const Json &chips, int revision);
    /// Grows with every balance that is set or announced. When it has grown since a request was sent, the answer is out
    /// of date.
    int walletRevision() const { return m_walletRevision; }
    /// A newer balance exists and will be set soon.
    int announceWallet() { return ++m_walletRevision; }

    int level() const { return m_user.level; }
    void setLevel(int level);
    double levelProgress() const { return m_user.levelProgress; }
    void setLevelProgress(double progress);
    bool isMaxLevel() const { return m_user.maxLevel; }
    void setMaxLevel(bool maxLevel);
    /// What the next level brings, without the chips.
    const QList<LevelUpReward> &levelRewardCards() const { return m_levelRewardCards; }

    bool isHighroller() const { return m_highroller; }
    void setHighroller(bool active) { m_highroller = active; }

    const ShopBonus &dailyShopChipsBonus() const { return m_chipsBonus; }
    const ShopBonus &dailyShopJokersBonus() const { return m_jokersBonus; }
    const ShopBonus &dailyShopSpinsBonus() const { return m_spinsBonus; }
    void setDailyChipsBonus(qint64 amount, qint64 nextBook);
    /// "chips", "jokers" and "spins", each with slug, targetValue, nextBookTime, amount and nextBook.
    void setDailyShopBonus(const Json &bonuses);

    const SubscriptionData &chipsSubscription() const { return m_chipsSubscription; }
    const SubscriptionData &jokersSubscription() const { return m_jokersSubscription; }
    void setChipsSubscription(const SubscriptionData &subscription);
    void setJokersSubscription(const SubscriptionData &subscription);

    /// True when the player has too few jokers: whoever asked stops, and the shop is offered. The callback runs when
    /// the player goes there.
    bool tryJokerBailout(int jokersNeeded, const std::function<void()> &okButtonClicked = {});

    /// Lets updated() follow soon.
    void dirty();

Q_SIGNALS:
    void avatarChanged();
    void cosmeticChanged();
    void walletChanged(qint64 chips);
    void levelChanged();
    void localeChanged();
    /// At most five times a second, whatever has changed.
    void updated();
    void jokersMissing(const std::function<void()> &okButtonClicked);
    /// The account is deleted, but the player may still change their mind.
    void deletionPending();

private:
    void setBonus(ShopBonus &bonus, const Json &data);

    const Config &m_config;
    const ServerClock &m_clock;
    KpiManager &m_kpi;
    SplitTests &m_splitTests;
    UserResponseData m_user;
    QList<AvatarCosmeticData> m_equippedCosmetics;
    int m_division = 0;
    qint64 m_walletChips = 0;
    int m_walletJoker = 0;
    int m_walletReal = 0;
    int m_walletRevision = 0;
    QList<LevelUpReward> m_levelRewardCards;
    bool m_highroller = false;
    ShopBonus m_chipsBonus;
    ShopBonus m_jokersBonus;
    ShopBonus m_spinsBonus;
    SubscriptionData m_chipsSubscription;
    SubscriptionData m_jokersSubscription;
    QTimer m_update;
};
