#pragma once

#include "app/session/heartbeat.h"

#include <QtQml/qqmlregistration.h>

/// What the next spin of the magic wheel brings: the backend has decided it beforehand.
struct MagicPrize {
    Q_GADGET
    QML_VALUE_TYPE(magicPrize)
    Q_PROPERTY(int winningFieldIndex MEMBER winningFieldIndex)
    Q_PROPERTY(qint64 winningFieldAmount MEMBER winningFieldAmount)
    Q_PROPERTY(qint64 loyaltyBonusAmount MEMBER loyaltyBonusAmount)
    Q_PROPERTY(qint64 premiumBonusAmount MEMBER premiumBonusAmount)
    Q_PROPERTY(qint64 sum READ sum)
    Q_PROPERTY(QStringList fieldTexts READ fieldTexts)
    /// The field with the most chips.
    Q_PROPERTY(int bestField READ bestField)
public:
    static constexpr int fieldCount = 20;

    int winningFieldIndex = 0;
    qint64 winningFieldAmount = 0;
    qint64 loyaltyBonusAmount = 0;
    qint64 premiumBonusAmount = 0;
    QList<qint64> allFields = QList<qint64>(fieldCount);
    bool operator==(const MagicPrize &) const = default;

    /// None when the record names no field of the wheel.
    static std::optional<MagicPrize> from(const MagicWheelBonusResponseData &record);

    qint64 sum() const { return winningFieldAmount + loyaltyBonusAmount + premiumBonusAmount; }
    QStringList fieldTexts() const;
    int bestField() const { return int(std::ranges::max_element(allFields) - allFields.begin()); }
};
