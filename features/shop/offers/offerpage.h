#pragma once

#include "features/shop/offerdata/offerdata.h"

#include <QColor>

/// One price of an offer, in the words that the player reads.
struct OfferPoint {
    Q_GADGET
    QML_VALUE_TYPE(offerPoint)
    Q_PROPERTY(PricePointData data MEMBER data)
    Q_PROPERTY(QString bundle MEMBER bundle)
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(QString unit MEMBER unit)
    Q_PROPERTY(QString was MEMBER was)
    Q_PROPERTY(QString sentence MEMBER sentence)
    Q_PROPERTY(QString badge MEMBER badge)
    Q_PROPERTY(QString factor MEMBER factor)
    Q_PROPERTY(QString pack MEMBER pack)
    Q_PROPERTY(QVariant main MEMBER main)
    Q_PROPERTY(QVariantList goods MEMBER goods)
public:
    PricePointData data;
    QString bundle; // of its card
    QString amount;
    QString unit;
    QString was; // struck through; empty when the offer adds nothing
    QString sentence; // the main good for who can't see it
    QString badge; // "Best value", "-20%"
    QString factor; // of the main good, "x2.5"
    QString pack; // the colour of a sticker pack, when it sells one
    QVariant main; // the main good
    QVariantList goods; // beside the main one; on a card all of them
    bool operator==(const OfferPoint &) const = default;
};

struct OfferBonus {
    Q_GADGET
    QML_VALUE_TYPE(offerBonus)
    Q_PROPERTY(QString picture MEMBER picture)
    Q_PROPERTY(QString text MEMBER text)
    Q_PROPERTY(QString amount MEMBER amount)
public:
    QString picture;
    QString text;
    QString amount;
    bool operator==(const OfferBonus &) const = default;
};

/// An offer as its scenes show it.
struct OfferPage {
    Q_GADGET
    QML_VALUE_TYPE(offerPage)
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(QString bundle MEMBER bundle)
    Q_PROPERTY(QDateTime expiry MEMBER expiry)
    Q_PROPERTY(QList<OfferPoint> points MEMBER points)
    Q_PROPERTY(OfferPoint first READ first)
    Q_PROPERTY(int total MEMBER total)
    Q_PROPERTY(QList<OfferBonus> bonuses MEMBER bonuses)
    Q_PROPERTY(QString worldCup MEMBER worldCup)
public:
    QString id; // of this delivery
    QString bundle;
    QDateTime expiry;
    QList<OfferPoint> points;
    int total = 0; // percent more of the main good
    QList<OfferBonus> bonuses; // what the total is made of
    QString worldCup; // a bonus without a picture, "+25 %"
    bool operator==(const OfferPage &) const = default;

    OfferPoint first() const { return points.value(0); }
};

/// What a downloaded template says about itself. Whatever it leaves out or writes wrongly is as in the house.
struct OfferTemplate {
    Q_GADGET
    QML_VALUE_TYPE(offerTemplate)
    Q_PROPERTY(QString headline MEMBER headline)
    Q_PROPERTY(QUrl hero MEMBER hero)
    Q_PROPERTY(int prices MEMBER prices)
    Q_PROPERTY(QStringList labels MEMBER labels)
    Q_PROPERTY(bool worldCup READ hasWorldCup)
    Q_PROPERTY(QColor far MEMBER far)
    Q_PROPERTY(QColor near MEMBER near)
    Q_PROPERTY(QColor light MEMBER light)
public:
    QString headline;
    QUrl hero;
    int prices = 1;
    QStringList labels; // for goods without a picture: "worldCup"
    QColor far{0xA0, 0x2F, 0xD6}; // the light from the edges to the middle
    QColor near{0xFF, 0x7A, 0x2A};
    QColor light{0xFF, 0xD8, 0x4A};
    bool operator==(const OfferTemplate &) const = default;

    bool hasWorldCup() const { return labels.contains(QLatin1String("worldCup")); }
    static OfferTemplate read(const QVariantMap &contents, const QString &locale);
};
