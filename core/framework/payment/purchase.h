#pragma once

#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

/// How a purchase ends.
namespace PurchaseOutcome {
Q_NAMESPACE
QML_ELEMENT
enum Value {
    Bought,
    Recovered, // an earlier purchase of the same product was finished in its place
    Pending, // the money or the goods are still on their way; a later start brings them
    Cancelled,
    Failed, // nothing was charged
    Refused, // charged, and finally refused by the backend
};
Q_ENUM_NS(Value)
} // namespace PurchaseOutcome

/// What is to be bought: the product of that id, or else the one of that tier.
struct PurchaseRequest {
    int tier = 0;
    bool isOffer = true;
    QString productId;
    QString itemSlug;
    QString cartId;
    bool showSummary = true;
    bool isSubscription = false;
    /// Without the summary the seller's screen tells what has come. True when that has closed: then the summary shows
    /// after all.
    std::function<bool()> hasSellerLeft = {};
};

/// A purchase that has ended. One from an earlier run or attempt has neither item slug nor cart.
struct Purchase {
    Q_GADGET
    QML_VALUE_TYPE(purchase)
    Q_PROPERTY(PurchaseOutcome::Value outcome MEMBER outcome)
    Q_PROPERTY(QString productId MEMBER productId)
    Q_PROPERTY(QString transactionId MEMBER transactionId)
    Q_PROPERTY(QString itemSlug MEMBER itemSlug)
    Q_PROPERTY(QString cartId MEMBER cartId)
    Q_PROPERTY(QList<SerializedReward> goods MEMBER goods)
public:
    using Outcome = PurchaseOutcome::Value;
    /// What stood in the way.
    enum class Obstacle {
        None,
        OtherPurchase, // is still on its way to the store
        StoreUnreachable,
        NotSold,
        NotOpened,
        Declined,
        NotPaidYet,
        NotClosed,
        Refusal,
        Unclear, // refused, but an earlier answer to the same receipt was lost
    };

    Outcome outcome = Outcome::Failed;
    Obstacle obstacle = Obstacle::None;
    QString productId;
    QString transactionId; // the store's; empty before the player has paid
    QString itemSlug;
    QString cartId;
    QList<SerializedReward> goods;
    Json answer; // of the backend to the receipt, whole
    bool isOfAnother = false; // who has paid isn't signed in any more
    int errorCode = 0; // of the backend

    bool isBought() const { return outcome == Outcome::Bought; }
    bool operator==(const Purchase &) const = default;
};
