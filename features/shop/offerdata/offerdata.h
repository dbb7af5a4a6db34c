#pragma once

#include "app/app.h"
#include "app/backend/api.h"
#include "foundation/records.h"
#include "framework/rewards/rewards.h"

#include <QDateTime>
#include <QtQml/qqmlregistration.h>

/// The main good of an offer.
struct PrimaryOfferData : SerializedReward {
    Q_GADGET
    QML_VALUE_TYPE(primaryOfferData)
    Q_PROPERTY(qint64 amountWas MEMBER amountWas)
    Q_PROPERTY(SerializedReward reward READ reward)
public:
    qint64 amountWas = 0; // before the offer's bonus; 0 when there is none
    bool operator==(const PrimaryOfferData &) const = default;

    SerializedReward reward() const { return *this; }
};

/// The bonuses of a price point in percent, and its end. Null is not 0: what is absent has no line in the offer.
struct MultipliersOfferData {
    Q_GADGET
    QML_VALUE_TYPE(multipliersOfferData)
    Q_PROPERTY(std::optional<int> sale MEMBER sale)
    Q_PROPERTY(std::optional<qint64> expire MEMBER expire)
    Q_PROPERTY(std::optional<int> shop MEMBER shop)
    Q_PROPERTY(std::optional<int> loyalty MEMBER loyalty)
    Q_PROPERTY(int total MEMBER total)
    Q_PROPERTY(std::optional<int> priceDrop MEMBER priceDrop)
    Q_PROPERTY(std::optional<double> primary MEMBER primary)
    Q_PROPERTY(QDateTime expireDate READ expireDate)
public:
    std::optional<int> sale;
    std::optional<qint64> expire; // Unix seconds
    std::optional<int> shop;
    std::optional<int> loyalty;
    int total = 0;
    std::optional<int> priceDrop;
    std::optional<double> primary; // a factor, of the main good
    bool operator==(const MultipliersOfferData &) const = default;

    /// Invalid for an offer without a countdown.
    QDateTime expireDate() const { return expire ? QDateTime::fromSecsSinceEpoch(*expire) : QDateTime(); }
};

/// A good that has no picture and is only named.
struct SecondariesHidden {
    Q_GADGET
    QML_VALUE_TYPE(secondariesHidden)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString data MEMBER data)
public:
    QString type;
    QString data; // a share: "0.25" reads +25
    bool operator==(const SecondariesHidden &) const = default;
};

/// What an offer brings for one price.
struct PricePointData {
    Q_GADGET
    QML_VALUE_TYPE(pricePointData)
    Q_PROPERTY(QString shoppingCartId MEMBER shoppingCartId)
    Q_PROPERTY(QString uniqueOfferId MEMBER uniqueOfferId)
    Q_PROPERTY(int position MEMBER position)
    Q_PROPERTY(int priceMobile MEMBER priceMobile)
    Q_PROPERTY(int wasPriceMobile MEMBER wasPriceMobile)
    Q_PROPERTY(double price MEMBER price)
    Q_PROPERTY(double priceWas MEMBER priceWas)
    Q_PROPERTY(QString currency MEMBER currency)
    Q_PROPERTY(QString currencySymbol MEMBER currencySymbol)
    Q_PROPERTY(PrimaryOfferData primary MEMBER primary)
    Q_PROPERTY(QList<SerializedReward> secondaries MEMBER secondaries)
    Q_PROPERTY(QList<SecondariesHidden> secondariesHidden MEMBER secondariesHidden)
    Q_PROPERTY(MultipliersOfferData multipliers MEMBER multipliers)
    Q_PROPERTY(qint64 highestPayout MEMBER highestPayout)
    Q_PROPERTY(bool isBestOffer MEMBER isBestOffer)
    Q_PROPERTY(bool showPriceWas MEMBER showPriceWas)
    Q_PROPERTY(QString theme MEMBER theme)
public:
    QString shoppingCartId;
    QString uniqueOfferId; // the item slug of its purchase
    int position = 0;
    int priceMobile = 0; // the tier
    int wasPriceMobile = 0; // the tier before a price drop
    double price = 0; // prices that are shown come from the store
    double priceWas = 0;
    QString currency;
    QString currencySymbol;
    PrimaryOfferData primary;
    QList<SerializedReward> secondaries;
    QList<SecondariesHidden> secondariesHidden;
    MultipliersOfferData multipliers;
    qint64 highestPayout = 0;
    bool isBestOffer = false;
    bool showPriceWas = false;
    QString theme;
    bool operator==(const PricePointData &) const = default;
};

/// An offer: pushed, asked for by its slug, behind a highroller pack or beside a bailout.
struct NativeOfferResponse {
    Q_GADGET
    QML_VALUE_TYPE(nativeOfferResponse)
    Q_PROPERTY(QString offerName MEMBER offerName)
    Q_PROPERTY(QString uniqueOfferSetId MEMBER uniqueOfferSetId)
    Q_PROPERTY(QString priceFormat MEMBER priceFormat)
    Q_PROPERTY(QString templateSlug MEMBER templateSlug)
    Q_PROPERTY(QString templateTheme MEMBER templateTheme)
    Q_PROPERTY(QList<PricePointData> pricePoints MEMBER pricePoints)
    Q_PROPERTY(PricePointData firstPoint READ firstPoint)
public:
    QString offerName;
    QString uniqueOfferSetId; // of this delivery
    QString priceFormat;
    QString templateSlug;
    QString templateTheme;
    QList<PricePointData> pricePoints;
    bool operator==(const NativeOfferResponse &) const = default;

    /// One of tier 0 when it has none.
    PricePointData firstPoint() const { return pricePoints.value(0); }
};

/// Asks for an offer that a tile sells by itself. None when the request fails, or the offer has no price.
QCoro::Task<std::optional<NativeOfferResponse>> offerBySlug(App &app, QString slug);

/// The shop's backend escapes some texts twice: decodes what parsing has left of that.
Json withDecodedTexts(const Json &json);
