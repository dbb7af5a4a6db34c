#include "piggythemes.h"

#include <algorithm>

using namespace Qt::StringLiterals;

const QList<PiggyTheme> &PiggyTheme::all()
{
    static const QList<PiggyTheme> themes{
        {u"default"_s, u"piggybank"_s, u"Piggybank"_s},
        {u"summer"_s, u"piggybank-summer"_s, u"PiggybankSummer"_s},
        {u"halloween"_s, u"piggybank-halloween"_s, u"PiggybankHalloween"_s},
        {u"xmas"_s, u"piggybank-xmas"_s, u"PiggybankXmas"_s},
        {u"spring"_s, u"piggybank-spring"_s, u"PiggybankSpring"_s},
        {u"sale-double"_s, u"piggybank-sale-double"_s, u"PiggybankSaleDouble"_s, u"piggybanksaledoublepopup"_s},
        {u"sale-triple"_s, u"piggybank-sale-triple"_s, u"PiggybankSaleTriple"_s, u"piggybanksaletriplepopup"_s},
        {u"discount"_s, u"piggybank-discount"_s, u"PiggybankDiscount"_s, u"piggybankdiscountpopup"_s},
        {u"winter"_s, u"piggybank-winter"_s, u"PiggybankWinter"_s}};
    return themes;
}

const PiggyTheme &PiggyTheme::of(const QString &key)
{
    const auto found = std::ranges::find(all(), key, &PiggyTheme::key);
    return found == all().end() ? all().first() : *found;
}

const PiggyTheme &PiggyTheme::at(const QString &address)
{
    const auto folder = address.section(u'/', 0, 0).toLower();
    const auto found = std::ranges::find(all(), folder, &PiggyTheme::folder);
    return found == all().end() ? all().first() : *found;
}
