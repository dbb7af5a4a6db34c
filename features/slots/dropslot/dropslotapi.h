#pragma once

#include "foundation/records.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

/// A bag that fell while the player was spinning.
struct DropData {
    Q_GADGET
    QML_VALUE_TYPE(dropData)
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(DropData::DropStatus status MEMBER status)
    Q_PROPERTY(QString betSize MEMBER betSize)
    Q_PROPERTY(QString slotSlug MEMBER slotSlug)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(bool hasReward READ hasReward)
    Q_CLASSINFO("json:betSize", "bet_size")
    Q_CLASSINFO("json:slotSlug", "slot_slug")
    Q_CLASSINFO("json tolerant", "status")
    Q_CLASSINFO("json skip", "hasReward")
public:
    enum class DropStatus { Collectable, Collected };
    Q_ENUM(DropStatus)

    QString id;
    DropStatus status = DropStatus::Collectable;
    QString betSize;
    QString slotSlug;
    SerializedReward reward;
    bool operator==(const DropData &) const = default;

    bool hasReward() const { return !reward.type.isEmpty(); }
};

/// All drops of the player, and the slots that take part.
struct DropSlots {
    Q_GADGET
    Q_PROPERTY(QList<DropData> dropSlots MEMBER dropSlots)
    Q_PROPERTY(QStringList eventSlots MEMBER eventSlots)
public:
    QList<DropData> dropSlots;
    QStringList eventSlots;
    bool operator==(const DropSlots &) const = default;
};
