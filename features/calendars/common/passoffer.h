#pragma once

#include "framework/rewards/rewards.h"

#include <functional>

/// A season's pass as the store sells it.
struct PassItem {
    Q_GADGET
    QML_VALUE_TYPE(passItem)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(int tier MEMBER tier)
    Q_PROPERTY(QList<SerializedReward> details MEMBER details)
    Q_PROPERTY(qint64 chipsTotal MEMBER chipsTotal)
    Q_PROPERTY(qint64 chipsOnlyTotal MEMBER chipsOnlyTotal)
    Q_CLASSINFO("json:tier", "mobileUsdPrice")
public:
    QString slug;
    int tier = 0;
    QList<SerializedReward> details;
    qint64 chipsTotal = 0;
    qint64 chipsOnlyTotal = 0;
    bool operator==(const PassItem &) const = default;
};

/// A line of what a pass brings: a wide reward alone, or up to two others.
struct PassRow {
    Q_GADGET
    QML_VALUE_TYPE(passRow)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(bool wide MEMBER wide)
public:
    QList<SerializedReward> rewards;
    bool wide = false;
    bool operator==(const PassRow &) const = default;
};

/// One pass of an offer, and how it stands with the player. A PassOfferScene shows one or two of them.
struct PassBox {
    Q_GADGET
    QML_VALUE_TYPE(passBox)
    Q_PROPERTY(PassItem item MEMBER item)
    Q_PROPERTY(bool bought MEMBER bought)
    Q_PROPERTY(bool disabled MEMBER disabled)
    Q_PROPERTY(bool best MEMBER best)
    Q_PROPERTY(QList<SerializedReward> summary MEMBER summary)
    Q_PROPERTY(QList<PassRow> rows MEMBER rows)
    /// None: it has no type.
    Q_PROPERTY(SerializedReward cosmetic MEMBER cosmetic)
    Q_PROPERTY(QString total READ total)
    Q_PROPERTY(QString totalShort READ totalShort)
    Q_PROPERTY(QString chipsOnly READ chipsOnly)
    Q_PROPERTY(QString otherChips READ otherChips)
public:
    PassItem item;
    bool bought = false;
    bool disabled = false; // the player owns the other one
    bool best = false;
    QList<SerializedReward> summary;
    QList<PassRow> rows;
    SerializedReward cosmetic;
    bool operator==(const PassBox &) const = default;

    QString total() const;
    QString totalShort() const;
    QString chipsOnly() const;
    QString otherChips() const;
};

/// What a calendar does with the rewards of its passes, by their keys as views show them.
struct PassRules {
    std::function<QString(const SerializedReward &reward)> keyOf;
    std::function<bool(const QString &key)> isLeftOut; // of the summary
    std::function<bool(const QString &key)> isWide = [](const QString &) { return false; };
};

QList<PassRow> passRows(const QList<SerializedReward> &details, const PassRules &rules);
PassBox passBox(const PassItem &item, const PassRules &rules);
