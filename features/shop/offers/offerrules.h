#pragma once

#include "features/shop/offerdata/offerdata.h"

/// What follows from an offer before anything of it is shown.
namespace OfferRules {

/// The texts that an offer can't do without, and "null" for those that are missing.
QList<std::pair<QByteArray, QString>> properties(const NativeOfferResponse &offer);
bool isComplete(const NativeOfferResponse &offer);

/// Cards side by side, or else one big picture.
bool hasCards(const NativeOfferResponse &offer);
/// The bundles of pictures that it is shown with.
QStringList bundles(const NativeOfferResponse &offer);
/// Where the card of a price has its pictures.
QString cardFolder(const PricePointData &point);

/// The expiry of the first price that has one; invalid for an offer without a countdown.
QDateTime expiry(const NativeOfferResponse &offer);
/// The greatest bonus of all prices, the first of equal ones.
MultipliersOfferData bonus(const NativeOfferResponse &offer);
/// In a big offer the price with the largest main good stands last.
QList<PricePointData> sideBySide(const QList<PricePointData> &points);
QList<PricePointData> cardsInOrder(QList<PricePointData> points);

/// "1.49 M" is told apart, for the number stands large above its unit. Under a thousand there is none.
std::pair<QString, QString> numberAndUnit(const QString &shortAmount);

} // namespace OfferRules
