#include "packrules.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

int starsOfTier(const QString &tier)
{
    static const QRegularExpression digits(u"\\d+"_s);
    return tier.startsWith(u"tier-") ? qMin(10, digits.match(tier).captured().toInt()) : 0; // so many are drawn
}

/// A pack of one sticker promises that one, not "at least 1" of it.
static PackWords wordsOf(const QString &tier, bool one, int stickers, int specialAmount)
{
    if (stickers == 0) // a reward needn't tell
        return tier.startsWith(u"tier-") ? PackWords{u"sticker.pack-info-desc-star_any"_s} : PackWords();
    one = one || stickers == 1;
    PackWords words{.values = {{u"stickers"_s, stickers}, {u"special-amount"_s, specialAmount}}};
    if (tier == u"galaxy") {
        words.key = one ? u"sticker.pack-info-desc-new_1"_s : u"sticker.pack-info-desc-new_x"_s;
    } else if (tier.startsWith(u"tier-")) {
        words.key = one ? u"sticker.pack-info-desc-star_1"_s : u"sticker.pack-info-desc-stars_x"_s;
        words.values[u"stars"_s] = starsOfTier(tier);
    } else {
        return {};
    }
    return words;
}

PackWords packDescription(const QString &tier, int stickers, int specialAmount)
{
    return wordsOf(tier, specialAmount == 0, stickers, specialAmount);
}

PackWords packDetails(const QString &tier, int stickers, int specialAmount)
{
    const bool one = specialAmount == 0 || (tier == u"galaxy" ? specialAmount == 1 : starsOfTier(tier) == 1);
    return wordsOf(tier, one, stickers, specialAmount);
}

double cardRevealTime(int cards, bool quick)
{
    constexpr double aCard = 0.5, allCards = 3;
    return quick ? 0.05 : qMin(aCard, allCards / qMax(1, cards));
}
