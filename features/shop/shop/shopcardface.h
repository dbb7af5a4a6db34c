#pragma once

#include "app/player/userdata.h"
#include "shopsales.h"

/// What a place of the strip shows.
namespace ShopCardKind {
Q_NAMESPACE
QML_ELEMENT
enum Value { Divider, Regular, Gift, Information, Highroller, NativeOffer, Offer, Spins, Subscription };
Q_ENUM_NS(Value)
} // namespace ShopCardKind

/// A card with all its words ready, and where it stands in the strip.
struct ShopCardFace {
    Q_GADGET
    QML_VALUE_TYPE(shopCardFace)
    Q_PROPERTY(QString key MEMBER key)
    Q_PROPERTY(ShopCategory::Value section MEMBER section)
    Q_PROPERTY(ShopCardKind::Value kind MEMBER kind)
    Q_PROPERTY(ShopCardSize::Value size MEMBER size)
    Q_PROPERTY(int x MEMBER x)
    Q_PROPERTY(int width MEMBER width)
    Q_PROPERTY(bool lower MEMBER lower)
    Q_PROPERTY(QString packId MEMBER packId)
    Q_PROPERTY(QString heading MEMBER heading)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(QString wasAmount MEMBER wasAmount)
    Q_PROPERTY(QString flag MEMBER flag)
    Q_PROPERTY(bool best MEMBER best)
    Q_PROPERTY(QString picture MEMBER picture)
    Q_PROPERTY(QStringList icons MEMBER icons)
    Q_PROPERTY(QStringList backgrounds MEMBER backgrounds)
    Q_PROPERTY(QString gamePicture MEMBER gamePicture)
    Q_PROPERTY(QString multiplier MEMBER multiplier)
    Q_PROPERTY(QString discount MEMBER discount)
    Q_PROPERTY(int tier MEMBER tier)
    Q_PROPERTY(int wasTier MEMBER wasTier)
    Q_PROPERTY(QString itemSlug MEMBER itemSlug)
    Q_PROPERTY(QString cartId MEMBER cartId)
    Q_PROPERTY(QString subscriptionId MEMBER subscriptionId)
    Q_PROPERTY(QList<SerializedReward> extras MEMBER extras)
    Q_PROPERTY(QString shortText MEMBER shortText)
    Q_PROPERTY(QString longTitle MEMBER longTitle)
    Q_PROPERTY(QString longText MEMBER longText)
    Q_PROPERTY(QString infoScene MEMBER infoScene)
    Q_PROPERTY(QDateTime readyAt MEMBER readyAt)
    Q_PROPERTY(QString waitingText MEMBER waitingText)
public:
    QString key; // stays the same in a fresh catalogue
    ShopCategory::Value section = {};
    ShopCardKind::Value kind = {};
    ShopCardSize::Value size = {};
    int x = 0;
    int width = 0;
    bool lower = false; // the second of two small ones
    QString packId;
    QString heading;
    QString title; // what the amount is of
    QString amount;
    QString wasAmount;
    QString flag;
    bool best = false;
    QString picture; // our own
    QStringList icons; // the backend's, to be tried one after the other
    QStringList backgrounds;
    QString gamePicture;
    QString multiplier;
    QString discount;
    int tier = 0;
    int wasTier = 0;
    QString itemSlug;
    QString cartId;
    QString subscriptionId;
    QList<SerializedReward> extras;
    QString shortText; // in the place of the extras while they are closed
    QString longTitle;
    QString longText;
    QString infoScene;
    QDateTime readyAt; // of a gift; invalid when it isn't known
    QString waitingText;
    bool operator==(const ShopCardFace &) const = default;

    QList<ShopCategory::Value> holds; // the sections whose goods are in it
};

/// Who looks at the shop, and when.
struct Shopper {
    bool isHighroller = false;
    bool mayBecomeHighroller = true; // where there is no such status, nothing explains it
    bool onIos = false;
    QString locale;
    ShopSales sales;
    QString discount; // "-25%"
    QHash<ShopCategory::Value, ShopBonus> gifts;
    QStringList packsWithFace; // that a feature brings
    std::function<QString(const QString &key, const QVariantMap &replacements)> text;
    std::function<QString(const SerializedReward &)> rewardName;
    std::function<QString(const SerializedReward &)> rewardPicture;
};

/// The section whose goods these are; None for all others.
ShopCategory::Value sectionOfGoods(const QString &type);
ShopCategory::Value sectionOfGift(const QString &itemSlug);

/// The wealth tells how large its pile is among those of its goods, from 0 to 1.
ShopCardFace faceOf(const PackData &pack, ShopCategory::Value section, ShopCardKind::Value kind, double wealth,
                    const Shopper &shopper);
