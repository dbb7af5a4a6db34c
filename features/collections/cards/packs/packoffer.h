#pragma once

#include "features/collections/cards/album/cardrecords.h"

/// Some packs at one price.
struct PackPricePoint {
    Q_GADGET
    QML_VALUE_TYPE(packPricePoint)
    Q_PROPERTY(int jokerPrice MEMBER jokerPrice)
    Q_PROPERTY(int packageAmount MEMBER packageAmount)
    Q_PROPERTY(int cardAmountPerPackage MEMBER cardAmountPerPackage)
    Q_CLASSINFO("json:jokerPrice", "JokerAmount")
public:
    int jokerPrice = 0;
    int packageAmount = 0;
    int cardAmountPerPackage = 0;
    bool operator==(const PackPricePoint &) const = default;
};

/// What the packs of a book cost.
struct BoosterPackOffer {
    Q_GADGET
    QML_VALUE_TYPE(boosterPackOffer)
    Q_PROPERTY(qint64 betSize MEMBER betSize)
    Q_PROPERTY(QString bookSlug MEMBER bookSlug)
    Q_PROPERTY(QString bookTheme MEMBER bookTheme)
    Q_PROPERTY(QList<PackPricePoint> pricePoints MEMBER pricePoints)
    Q_PROPERTY(QString betText READ betText)
public:
    qint64 betSize = 0; // of the cards inside
    QString bookSlug;
    QString bookTheme;
    QList<PackPricePoint> pricePoints;
    bool operator==(const BoosterPackOffer &) const = default;

    QString betText() const { return Format::toChipString(betSize); }
};
