#pragma once

#include "features/shop/offerdata/offerdata.h"

/// The gift of the lounge: the present one, and when it can be collected.
struct GiftInfo {
    Q_GADGET
    Q_PROPERTY(int giftId MEMBER giftId)
    Q_PROPERTY(QDateTime collectableAt MEMBER collectableAt)
public:
    int giftId = 0;
    QDateTime collectableAt;
    bool operator==(const GiftInfo &) const = default;

    bool isCollectable(const QDateTime &now) const { return collectableAt.isValid() && collectableAt <= now; }
};

/// One of the lounge's six offers.
struct HighrollerNativeOfferResponse {
    Q_GADGET
    QML_VALUE_TYPE(highrollerOffer)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(QString offerSlug MEMBER offerSlug)
    Q_PROPERTY(bool enabled MEMBER enabled)
    Q_PROPERTY(NativeOfferResponse data MEMBER data)
public:
    /// In the order of their tiles: "chips", "joker", "loyalty-points", "freespins", "booster-pack", "limited-offer".
    static const QStringList &types();

    QString type;
    QString offerSlug;
    bool enabled = false;
    NativeOfferResponse data;
    bool operator==(const HighrollerNativeOfferResponse &) const = default;
};

namespace HighrollerRules {

/// One for each type, without data where there is none. Of two the later one counts; unknown ones are left out.
QList<HighrollerNativeOfferResponse> tiles(const QList<HighrollerNativeOfferResponse> &offers);

/// What points gained without the status add up to.
struct Gains {
    qint64 sum = 0;
    bool enough = false; // to tell the player about the status
    bool operator==(const Gains &) const = default;
};
Gains afterGain(qint64 sum, qint64 gain);

} // namespace HighrollerRules
