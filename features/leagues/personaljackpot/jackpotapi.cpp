#include "jackpotapi.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

void PersonalJackpots::normaliseReward(QString &key, SerializedReward &reward)
{
    static const auto booster = u"personal-jackpot-booster"_s;
    static const QHash<QString, QString> names{
        {u"personaljackpot"_s, u"personal-jackpot"_s}, {u"personaljackpotbooster"_s, booster},
        {u"personaljackpotspinbooster"_s, booster},    {u"personal-jackpotbooster"_s, booster},
        {u"pjpbooster2"_s, booster + u"_x2"_s},        {u"pjpbooster3"_s, booster + u"_x3"_s},
        {u"pjpbooster5"_s, booster + u"_x5"_s},        {u"pjpbooster10"_s, booster + u"_x10"_s}};
    key = names.value(key, key);
    if (key == booster && reward.multiplier.isEmpty())
        reward.multiplier = reward.subType.isEmpty() ? reward.data : reward.subType;
}

QString LuckyDrawState::prizeText() const
{
    const auto &text = hasWon() ? drawCurrentPrizeChipsText : solatium.amountText;
    return text.isEmpty() ? Format::toChipString(drawCurrentPrizeChips.value_or(solatium.amountChips)) : text;
}
