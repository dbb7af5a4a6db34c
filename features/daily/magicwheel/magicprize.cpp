#include "magicprize.h"

#include "app/player/format.h"

/// Doubled and added up, it still fits into the numbers of QML.
static qint64 wholeChips(double amount)
{
    return std::isfinite(amount) ? std::llrint(qBound(0.0, amount, 1e15)) : 0;
}

std::optional<MagicPrize> MagicPrize::from(const MagicWheelBonusResponseData &record)
{
    if (record.winnerField < 1 || record.winnerField > fieldCount)
        return std::nullopt;
    MagicPrize prize{.winningFieldIndex = record.winnerField - 1,
                     .winningFieldAmount = wholeChips(record.detail.amount),
                     .loyaltyBonusAmount = wholeChips(record.detail.amountLoyalty),
                     .premiumBonusAmount = wholeChips(double(record.detail.amountPremium))};
    for (int i = 0; i < fieldCount; ++i)
        prize.allFields[i] = record.allFields[QString::number(i + 1)].toInteger();
    return prize;
}

QStringList MagicPrize::fieldTexts() const
{
    QStringList texts;
    for (const auto amount : allFields)
        texts += Format::toChipString(amount, amount > 999'999'999 ? Format::Short : Format::Full);
    return texts;
}
