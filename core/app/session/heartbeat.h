/*
 * Holds the records that the heartbeat is read into, and the calls that fetch it. Records::read()
 * fills a HeartbeatResponse and its nested records through their Qt properties; a Q_CLASSINFO
 * "json:..." gives the key where it differs from the property's name. Fields without a property
 * are set by HeartbeatApi::read(). The finished response is shared as a pointer to const, so its
 * readers can't change it for one another.
 */
#pragma once

#include "app/backend/api.h"
#include "records/cosmetic.h"
#include "records/reward.h"

#include <QDateTime>
#include <QHash>

/// The player, as the heartbeat and several account answers bring them.
struct UserResponseData {
    // Q_GADGET leaves the access at private, which is why public: has to stand before the fields
    // here and in the records below.
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString email MEMBER email)
    Q_PROPERTY(Json wallet MEMBER wallet)
    Q_PROPERTY(int newsletter MEMBER newsletter)
    Q_PROPERTY(QString locale MEMBER locale)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(qint64 created MEMBER created)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(double levelProgress MEMBER levelProgress)
    Q_PROPERTY(bool maxLevel MEMBER maxLevel)
    Q_PROPERTY(QString avatar MEMBER avatar)
    Q_PROPERTY(int jackpotJoker MEMBER jackpotJoker)
    Q_PROPERTY(QString geoCountry MEMBER geoCountry)
    Q_PROPERTY(Json levelUp MEMBER levelUp)
    Q_PROPERTY(qint64 purgeDate MEMBER purgeDate)
    Q_PROPERTY(bool isFbUser MEMBER isFbUser)
    Q_PROPERTY(bool isPayUser MEMBER isPayUser)
    Q_PROPERTY(bool isSsoUser MEMBER isSsoUser)
    Q_PROPERTY(QString freshDeskRecoveryId MEMBER freshDeskRecoveryId)
    Q_PROPERTY(QString gender MEMBER gender)
    Q_PROPERTY(int payments MEMBER payments)
    Q_PROPERTY(double paymentsSum MEMBER paymentsSum)
    Q_PROPERTY(QString affiliate MEMBER affiliate)
    Q_PROPERTY(QString coBrand MEMBER coBrand)
    Q_PROPERTY(QString userGroup MEMBER userGroup)
    Q_PROPERTY(Json splitTests MEMBER splitTests)
    Q_PROPERTY(int supportBlock MEMBER supportBlock)
    Q_PROPERTY(QString casino MEMBER casino)
    Q_CLASSINFO("json:casino", "casinoActive")
    Q_CLASSINFO("json quiet", "supportBlock")
public:
    // HeartbeatApi::read() gives no heartbeat at all when this is empty.
    QString id;
    QString name;
    // Accounts compares it, ignoring case, with the address of a registration to see whether that
    // went through.
    QString email;
    // HeartbeatApi::askAboutPlayer() also puts null here when the wallet has changed during the
    // request.
    Json wallet; // missing when the balances stay as they are
    int newsletter = 0;
    QString locale;
    QString status;
    qint64 created = 0;
    // Like name, avatar, locale, newsletter, jokers and purge date, it is replaced by the app's
    // own value if that changed while the answer was on its way.
    int level = 0;
    double levelProgress = 0;
    bool maxLevel = false;
    QString avatar;
    int jackpotJoker = 0;
    QString geoCountry;
    Json levelUp; // missing when the next level's cards stay as they are
    qint64 purgeDate = 0; // when a deleted account goes for good
    // Shows that Facebook is linked, but not which Facebook account.
    bool isFbUser = false;
    bool isPayUser = false;
    // Set for the other providers together, so it doesn't tell which of them it was.
    bool isSsoUser = false;
    QString freshDeskRecoveryId;
    QString gender;
    int payments = 0;
    double paymentsSum = 0;
    QString affiliate;
    QString coBrand;
    QString userGroup;
    Json splitTests;
    int supportBlock = 0;
    QString casino;
    // Defaulted, so a new field takes part in the comparison by itself, unlike in
    // EventConfigResponseData.
    bool operator==(const UserResponseData &) const = default;
};

/// A running event. Features tell a changed configuration from an unchanged one by comparing these.
struct EventConfigResponseData {
    // The largest signed 32-bit number. As a time it is an ordinary moment in 2038, so startTime()
    // and endTime() stay valid dates that can be compared as usual.
    static constexpr qint64 never = 2147483647;

    QString slug;
    QString eventType;
    QString subType;
    // The same 1 that readEvents() takes when the backend sends no order.
    qint64 order = 1;
    qint64 start = never; // Unix seconds
    qint64 end = never;
    // In this and the next two, readEvents() has turned empty lists into empty objects, at every
    // depth.
    Json teaserData;
    Json outputData;
    Json settings;
    double multiplier = 1;

    // Type and sub type are joined without anything between them: "race" and "daily" give
    // "racedaily". The slug plays no part.
    QString id() const { return eventType + subType; }
    // Given in local time, but comparing two QDateTime goes by the moment, so it can be held
    // against a time in any zone.
    QDateTime startTime() const { return QDateTime::fromSecsSinceEpoch(start); }
    QDateTime endTime() const { return QDateTime::fromSecsSinceEpoch(end); }
    /// Compares all but the slug.
    bool operator==(const EventConfigResponseData &other) const;
};

/// Whether a feature is switched on, and from which levels it works and is open to the player.
struct UnlockConfig {
    Q_GADGET
    Q_PROPERTY(bool enabled MEMBER enabled)
    Q_PROPERTY(int unlockLevel MEMBER unlockLevel)
    Q_PROPERTY(int flagLevel MEMBER flagLevel)
public:
    // Off by default. So is the entry that QHash::value() returns for a name that isn't in
    // featureUnlockConfig.
    bool enabled = false;
    int unlockLevel = 0;
    int flagLevel = 0;
    bool operator==(const UnlockConfig &) const = default;
};

// How to reach one socket. An empty host and port 0 mean that nothing has been filled in.
struct SocketConfig {
    Q_GADGET
    Q_PROPERTY(bool ssl MEMBER ssl)
    Q_PROPERTY(QString host MEMBER host)
    Q_PROPERTY(int port MEMBER port)
public:
    bool ssl = false;
    QString host;
    int port = 0;
    bool operator==(const SocketConfig &) const = default;
};

// Exists for the nesting in the JSON, where the socket's settings lie one level below
// "socketConfigs".
struct SocketConfigsResponseData {
    Q_GADGET
    Q_PROPERTY(SocketConfig casinoSocket MEMBER casinoSocket)
public:
    SocketConfig casinoSocket;
    bool operator==(const SocketConfigsResponseData &) const = default;
};

// The JSON names all begin with bonusMagicwheel_amount; the class infos map them to the shorter
// ones used here.
struct MagicWheelDetail {
    Q_GADGET
    Q_PROPERTY(qint64 amountPremium MEMBER amountPremium)
    Q_PROPERTY(double amountPremiumBonus MEMBER amountPremiumBonus)
    Q_PROPERTY(double amountLoyalty MEMBER amountLoyalty)
    Q_PROPERTY(double amount MEMBER amount)
    Q_CLASSINFO("json:amountPremium", "bonusMagicwheel_amount_premium")
    Q_CLASSINFO("json:amountPremiumBonus", "bonusMagicwheel_amount_premium_bonus")
    Q_CLASSINFO("json:amountLoyalty", "bonusMagicwheel_amount_loyalty")
    Q_CLASSINFO("json:amount", "bonusMagicwheel_amount")
public:
    // A whole number, while the other three may have fractions.
    qint64 amountPremium = 0;
    double amountPremiumBonus = 0;
    double amountLoyalty = 0;
    double amount = 0;
    bool operator==(const MagicWheelDetail &) const = default;
};

struct MagicWheelBonusResponseData {
    Q_GADGET
    Q_PROPERTY(MagicWheelDetail detail MEMBER detail)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(qint64 nextBook MEMBER nextBook)
    Q_PROPERTY(qint64 lastEarned MEMBER lastEarned)
    Q_PROPERTY(int winnerField MEMBER winnerField)
    Q_PROPERTY(Json allFields MEMBER allFields)
public:
    MagicWheelDetail detail;
    qint64 amount = 0;
    qint64 nextBook = 0;
    qint64 lastEarned = 0;
    // To use it as an index into a list, take one away: field 1 is index 0.
    int winnerField = 0; // counts from 1
    Json allFields; // the amounts, under the numbers of their fields
    bool operator==(const MagicWheelBonusResponseData &) const = default;
};

/// The next free chips of the shop.
struct DailyShopBonusResponseData {
    Q_GADGET
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(qint64 nextBook MEMBER nextBook)
    Q_CLASSINFO("json:amount", "nextStepAmountOverall")
public:
    // Comes under the name nextStepAmountOverall.
    qint64 amount = 0;
    // Counts from the answer, not from 1970 like Multiplier::expire. Whoever keeps it must add the
    // time at which it came, or it is soon wrong.
    qint64 nextBook = 0; // seconds from now
    bool operator==(const DailyShopBonusResponseData &) const = default;
};

struct HighrollerStatus {
    Q_GADGET
    Q_PROPERTY(bool active MEMBER active)
    Q_PROPERTY(qint64 until MEMBER until)
    Q_PROPERTY(int points MEMBER points)
    Q_PROPERTY(int requiredPoints MEMBER requiredPoints)
    Q_PROPERTY(int percentage MEMBER percentage)
    Q_PROPERTY(bool canSeeLayer MEMBER canSeeLayer)
    Q_PROPERTY(bool showInLobby MEMBER showInLobby)
    Q_PROPERTY(bool showWelcome MEMBER showWelcome)
public:
    bool active = false;
    qint64 until = 0;
    int points = 0;
    int requiredPoints = 0;
    int percentage = 0;
    bool canSeeLayer = false;
    bool showInLobby = false;
    bool showWelcome = false;
    bool operator==(const HighrollerStatus &) const = default;
};

// Names an event type and whether its layer shows on start; by default it doesn't.
struct EventPlusLayerData {
    Q_GADGET
    Q_PROPERTY(bool showOnStart MEMBER showOnStart)
    Q_PROPERTY(QString eventType MEMBER eventType)
public:
    bool showOnStart = false;
    QString eventType;
    bool operator==(const EventPlusLayerData &) const = default;
};

/// Makes a purchase, jokers or free spins worth more for a while.
struct Multiplier {
    Q_GADGET
    Q_PROPERTY(double value MEMBER value)
    Q_PROPERTY(qint64 expire MEMBER expire)
    Q_PROPERTY(bool hasChipsBoosterActive MEMBER hasChipsBoosterActive)
public:
    // Stays 0 when nothing came, which isActive() takes for no multiplier.
    double value = 0;
    qint64 expire = 0;
    bool hasChipsBoosterActive = false;

    // Reads expire as Unix seconds. At 0 this is the beginning of 1970, long over for any present
    // server time.
    QDateTime expireDate() const { return QDateTime::fromSecsSinceEpoch(expire); }
    // Both conditions are strict. With value 1.5 and expire 1000 it is active at second 999 and no
    // longer at 1000; a value of exactly 1 changes nothing and never counts. The caller passes the
    // server's time, so a wrong clock on the device has no influence.
    bool isActive(const QDateTime &serverTime) const { return value > 1 && expireDate() > serverTime; }
    bool operator==(const Multiplier &) const = default;
};

struct MatchThreeResponseData {
    Q_GADGET
    Q_PROPERTY(bool inventory MEMBER inventory)
    Q_PROPERTY(bool active MEMBER active)
public:
    // The one flag in these records that starts as true.
    bool inventory = true;
    bool active = false;
    bool operator==(const MatchThreeResponseData &) const = default;
};

// Also a value type in QML, which reads exists and nextBookDate like stored fields although both
// are worked out on each call.
struct SubscriptionData {
    Q_GADGET
    QML_VALUE_TYPE(subscriptionData)
    Q_PROPERTY(QString shopItem MEMBER shopItem)
    Q_PROPERTY(QString userCurrency MEMBER userCurrency)
    Q_PROPERTY(QString userPrice MEMBER userPrice)
    Q_PROPERTY(QString payInterval MEMBER payInterval)
    Q_PROPERTY(qint64 nextBook MEMBER nextBook)
    Q_PROPERTY(qint64 expireBook MEMBER expireBook)
    Q_PROPERTY(QString bookingInterval MEMBER bookingInterval)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString platform MEMBER platform)
    Q_PROPERTY(QDateTime created MEMBER created)
    /// False for a player who has none.
    Q_PROPERTY(bool exists READ exists)
    Q_PROPERTY(QDateTime nextBookDate READ nextBookDate)
    Q_CLASSINFO("json:shopItem", "shop_item")
    Q_CLASSINFO("json:userCurrency", "user_currency")
    Q_CLASSINFO("json:userPrice", "user_price")
    Q_CLASSINFO("json:payInterval", "pay_interval")
    Q_CLASSINFO("json:nextBook", "book_next")
    Q_CLASSINFO("json:expireBook", "book_expire")
    Q_CLASSINFO("json:bookingInterval", "booking_interval")
public:
    QString shopItem;
    QString userCurrency;
    // A text, not a number: parse it before calculating with it.
    QString userPrice;
    QString payInterval;
    // Unix seconds, as nextBookDate() reads it.
    qint64 nextBook = 0;
    qint64 expireBook = 0;
    QString bookingInterval;
    QString status;
    QString type;
    QString platform;
    // Already a date, unlike the two booking times above.
    QDateTime created;

    // With nextBook at 0 this is the beginning of 1970 and not an invalid date, so isValid()
    // doesn't reveal that there is no booking.
    QDateTime nextBookDate() const { return QDateTime::fromSecsSinceEpoch(nextBook); }
    // A subscription exists as soon as one field differs from its default. A status alone is
    // enough, and a field added later counts as well.
    bool exists() const { return *this != SubscriptionData(); }
    bool operator==(const SubscriptionData &) const = default;
};

struct AdvertisementConfig {
    Q_GADGET
    Q_PROPERTY(bool interstitials MEMBER interstitials)
    Q_PROPERTY(bool magicWheelRefreshReduce MEMBER magicWheelRefreshReduce)
    Q_PROPERTY(bool isPayUser MEMBER isPayUser)
public:
    bool interstitials = false;
    bool magicWheelRefreshReduce = false;
    // Separate from UserResponseData::isPayUser; nothing here keeps the two equal.
    bool isPayUser = false;
    bool operator==(const AdvertisementConfig &) const = default;
};

/// Everything the backend tells once a minute that no single feature owns. Whether a record came at all, and what has
/// no field here, is found in json.
struct HeartbeatResponse {
    Q_GADGET
    Q_PROPERTY(UserResponseData user MEMBER user)
    Q_PROPERTY(QList<AvatarCosmeticData> userCosmetics MEMBER userCosmetics)
    Q_PROPERTY(SocketConfigsResponseData socketConfigs MEMBER socketConfigs)
    Q_PROPERTY(MagicWheelBonusResponseData magicWheelBonus MEMBER magicWheelBonus)
    Q_PROPERTY(DailyShopBonusResponseData dailyShopBonus MEMBER dailyShopBonus)
    Q_PROPERTY(EventPlusLayerData eventPlusLayer MEMBER eventPlusLayer)
    Q_PROPERTY(HighrollerStatus highroller MEMBER highroller)
    Q_PROPERTY(Multiplier paymentMulti MEMBER paymentMulti)
    Q_PROPERTY(Multiplier jokerMulti MEMBER jokerMulti)
    Q_PROPERTY(Multiplier freespinsMulti MEMBER freespinsMulti)
    Q_PROPERTY(MatchThreeResponseData matchThree MEMBER matchThree)
    Q_PROPERTY(AdvertisementConfig advertisements MEMBER advertisements)
    Q_PROPERTY(QList<SerializedReward> welcomeMrl2 MEMBER welcomeMrl2)
    Q_CLASSINFO("json quiet", "magicWheelBonus")
public:
    UserResponseData user;
    // Empty both when the player wears nothing and when the list was taken out because he changed
    // it during the request. Look into json to tell these apart.
    QList<AvatarCosmeticData> userCosmetics;
    SocketConfigsResponseData socketConfigs;
    MagicWheelBonusResponseData magicWheelBonus;
    DailyShopBonusResponseData dailyShopBonus;
    EventPlusLayerData eventPlusLayer;
    HighrollerStatus highroller;
    Multiplier paymentMulti;
    Multiplier jokerMulti;
    Multiplier freespinsMulti;
    MatchThreeResponseData matchThree;
    AdvertisementConfig advertisements;
    QList<SerializedReward> welcomeMrl2;

    // Set by HeartbeatApi::read() and not by Records::read(), like the other fields from here on.
    QList<EventConfigResponseData> events; // without those for other versions of the app
    QHash<QString, UnlockConfig> featureUnlockConfig; // by the name of the feature or event
    // The answer after askAboutPlayer() has corrected it. A null in it can therefore mean that the
    // app's own state is newer.
    Json json;
    // Comes from ApiManager::nextMoment(), taken before sending. It stays 0 when read() is called
    // without one.
    int asked = 0; // the moment of the request: what has happened since isn't known here
    // Includes json and asked, so two heartbeats with the same content but different moments are
    // unequal. Compare single records to find real changes.
    bool operator==(const HeartbeatResponse &) const = default;
};

using Heartbeat = std::shared_ptr<const HeartbeatResponse>;

namespace HeartbeatApi {

// After send() both parts agree: there is a heartbeat only with a successful reply, and an
// unreadable answer is turned into a failed one.
struct Result {
    Reply reply;
    Heartbeat heartbeat; // none when it failed
};

/// For what is answered with the player's record: news that have come since it was sent stay.
QCoro::Task<Reply> askAboutPlayer(App &app, Endpoint endpoint, QList<Json::Member> fields = {});

/// The codes are refusals that the caller expects.
QCoro::Task<Result> send(App &app, QList<int> quietCodes = {});

// Returns null for a player without an id. Missing events are no obstacle here, they give an empty
// list; send() is the one that insists on them. The version decides which events are kept.
Heartbeat read(const Json &json, const QVersionNumber &appVersion, int asked = 0);

} // namespace HeartbeatApi
