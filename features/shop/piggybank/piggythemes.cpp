#include "piggythemes.h"

#include <algorithm>

using namespace Qt::StringLiterals;

const QList<PiggyTheme> &PiggyTheme::all()
{
    static const QList<PiggyTheme> themes{
        {u"default"_s, u"piggybank"_s, u"piggybank"_s},
        {u"summer"_s, u"piggybank-summer"_s, u"piggybanksummer"_s},
        {u"halloween"_s, u"piggybank-halloween"_s, u"piggybankhalloween"_s},
        {u"xmas"_s, u"piggybank-xmas"_s, u"piggybankxmas"_s},
        {u"spring"_s, u"piggybank-spring"_s, u"piggybankspring"_s},
        {u"sale-double"_s, u"piggybank-sale-double"_s, u"piggybanksaledouble"_s, u"piggybanksaledoublepopup"_s},
        {u"sale-triple"_s, u"piggybank-sale-triple"_s, u"piggybanksaletriple"_s, u"piggybanksaletriplepopup"_s},
        {u"discount"_s, u"piggybank-discount"_s, u"piggybankdiscount"_s, u"piggybankdiscountpopup"_s},
        {u"winter"_s, u"piggybank-winter"_s, u"piggybankwinter"_s}};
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
