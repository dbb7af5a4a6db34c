#include "passtexts.h"

#include "app/player/format.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

QString PassTexts::amount(const QVariant &value) const
{
    const auto reward = value.value<Reward>();
    const auto &texts = m_app.get<LocalizationManager>();
    if (reward.key == u"freespins")
        return texts.translated(u"rewards.booster_spins"_s, {{u"amount"_s, Format::toChipString(reward.amount)}});
    if (reward.key.contains(u"matchthree"))
        return reward.source.value;
    if (reward.key == u"cosmetic")
        return u"%1 %2"_s.arg(reward.amount).arg(texts.translated(u"rewards.cosmetic-frame"_s));
    return reward.amountText;
}
