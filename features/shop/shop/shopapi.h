#pragma once

#include "features/shop/offerdata/offerdata.h"
#include "records/paymentbar.h"

/// The sections of the shop.
namespace ShopCategory {
Q_NAMESPACE
QML_ELEMENT
enum Value : int { None, HotDeals, Chips, Joker, Spins, FreeSpins };
Q_ENUM_NS(Value)
} // namespace ShopCategory

namespace ShopCardSize {
Q_NAMESPACE
QML_ELEMENT
enum Value : int { Small = 1, Medium = 2, Big = 4 };
Q_ENUM_NS(Value)
} // namespace ShopCardSize

namespace ShopSubType {
Q_NAMESPACE
enum class Value { Spins, Bonus, Offer, Regular, HighRoller, Subscription, Emitter };
Q_ENUM_NS(Value)
} // namespace ShopSubType

/// What only spins, or only subscriptions, tell of themselves.
struct PackMeta {
    Q_GADGET
    Q_PROPERTY(qint64 betAmount MEMBER betAmount)
    Q_PROPERTY(QString targetValue MEMBER targetValue)
    Q_PROPERTY(QString targetTitle MEMBER targetTitle)
    Q_PROPERTY(qint64 total MEMBER total)
    Q_PROPERTY(qint64 perDay MEMBER perDay)
public:
    qint64 betAmount = 0;
    QString targetValue; // the slug of the game
    QString targetTitle;
    qint64 total = 0; // of a month
    qint64 perDay = 0;
    bool operator==(const PackMeta &) const = default;
};

struct PackSubscription {
    Q_GADGET
    Q_PROPERTY(QString type MEMBER type)
public:
    QString type; // "dlb-chips" or "dlb-joker"
    bool operator==(const PackSubscription &) const = default;
};

/// One thing of the catalogue.
struct PackData {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString itemSlug MEMBER itemSlug)
    Q_PROPERTY(std::optional<int> priceTier MEMBER priceTier)
    Q_PROPERTY(int wasPriceMobile MEMBER wasPriceMobile)
    Q_PROPERTY(QString shoppingCartId MEMBER shoppingCartId)
    Q_PROPERTY(QString cartId MEMBER cartId)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QString amountText MEMBER amountText)
    Q_PROPERTY(std::optional<qint64> wasAmount MEMBER wasAmount)
    Q_PROPERTY(QList<SerializedReward> extras MEMBER extras)
    Q_PROPERTY(NativeOfferResponse highrollerData MEMBER highrollerData)
    Q_PROPERTY(QString bgSlug MEMBER bgSlug)
    Q_PROPERTY(QString iconSlug MEMBER iconSlug)
    Q_PROPERTY(int order MEMBER order)
    Q_PROPERTY(ShopSubType::Value subType MEMBER subType)
    Q_PROPERTY(ShopCardSize::Value size MEMBER size)
    Q_PROPERTY(bool isOfferLayer MEMBER isOfferLayer)
    Q_PROPERTY(bool isHideSecondaries MEMBER isHideSecondaries)
    Q_PROPERTY(bool iosAbsence MEMBER iosAbsence)
    Q_PROPERTY(bool bestOffer MEMBER bestOffer)
    Q_PROPERTY(bool mostPopular MEMBER mostPopular)
    Q_PROPERTY(bool isNew MEMBER isNew)
    Q_PROPERTY(PackMeta meta MEMBER meta)
    Q_PROPERTY(PackSubscription subscription MEMBER subscription)
    Q_CLASSINFO("json:priceTier", "priceMobile")
    Q_CLASSINFO("json:highrollerData", "data")
    Q_CLASSINFO("json:size", "view")
public:
    QString id;
    QString itemSlug;
    std::optional<int> priceTier;
    int wasPriceMobile = 0; // the tier before a price drop
    QString shoppingCartId;
    QString cartId;
    QString title;
    QString type;
    qint64 amount = 0;
    QString amountText;
    std::optional<qint64> wasAmount;
    QList<SerializedReward> extras;
    NativeOfferResponse highrollerData;
    QString bgSlug;
    QString iconSlug;
    int order = 0;
    ShopSubType::Value subType = {};
    ShopCardSize::Value size = {}; // 0 when it can't be read
    bool isOfferLayer = false;
    bool isHideSecondaries = false;
    bool iosAbsence = false;
    bool bestOffer = false;
    bool mostPopular = false;
    bool isNew = false;
    PackMeta meta;
    PackSubscription subscription;
    bool operator==(const PackData &) const = default;

    int finalPriceTier() const { return priceTier.value_or(highrollerData.firstPoint().priceMobile); }
    QString finalShoppingCartId() const
    {
        return !shoppingCartId.isEmpty() ? shoppingCartId
            : !cartId.isEmpty()          ? cartId
                                         : highrollerData.firstPoint().shoppingCartId;
    }
};

/// The catalogue.
struct ShopInitDataResponse {
    Q_GADGET
    Q_PROPERTY(QList<PackData> hotDeals MEMBER hotDeals)
    Q_PROPERTY(QList<PackData> chips MEMBER chips)
    Q_PROPERTY(QList<PackData> jokers MEMBER jokers)
    Q_PROPERTY(QList<PackData> spins MEMBER spins)
    Q_PROPERTY(PaymentBarStatus paymentBar MEMBER paymentBar)
    Q_CLASSINFO("json:hotDeals", "hotdeals")
public:
    QList<PackData> hotDeals;
    QList<PackData> chips;
    QList<PackData> jokers;
    QList<PackData> spins;
    PaymentBarStatus paymentBar;
    bool operator==(const ShopInitDataResponse &) const = default;
};

struct CouponData {
    Q_GADGET
    Q_PROPERTY(QString result MEMBER result)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QList<SerializedReward> items MEMBER items)
public:
    QString result; // "redeemed", "used", "inactive", or anything else
    QString type; // of the one thing that it gave, where there are no items
    qint64 amount = 0;
    QList<SerializedReward> items;
    bool operator==(const CouponData &) const = default;

    QList<SerializedReward> gifts() const
    {
        return items.isEmpty() && !type.isEmpty() ? QList{SerializedReward::of(type, amount)} : items;
    }
};
