#pragma once

#include "app/session/heartbeat.h"

#include <QtQml/qqmlregistration.h>

/// What the next spin of the magic wheel brings: the backend has decided it beforehand.
struct MagicPrize {
    Q_GADGET
    QML_VALUE_TYPE(magicPrize)
    Q_PROPERTY(int winningFieldIndex MEMBER winningFieldIndex)
    /// For counting up. They are kept small enough to be exact.
    Q_PROPERTY(double winningFieldAmount READ field)
    Q_PROPERTY(double loyaltyBonusAmount READ loyalty)
    Q_PROPERTY(double premiumBonusAmount READ premium)
    Q_PROPERTY(double sum READ total)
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

private:
    double field() const { return double(winningFieldAmount); }
    double loyalty() const { return double(loyaltyBonusAmount); }
    double premium() const { return double(premiumBonusAmount); }
    double total() const { return double(sum()); }
};
