#include "highrollerapi.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

const QStringList &HighrollerNativeOfferResponse::types()
{
    static const QStringList types{u"chips"_s,     u"joker"_s,        u"loyalty-points"_s,
                                   u"freespins"_s, u"booster-pack"_s, u"limited-offer"_s};
    return types;
}

QList<HighrollerNativeOfferResponse> HighrollerRules::tiles(const QList<HighrollerNativeOfferResponse> &offers)
{
    const auto &types = HighrollerNativeOfferResponse::types();
    QList<HighrollerNativeOfferResponse> tiles;
    for (const auto &type : types)
        tiles += {.type = type};
    for (const auto &offer : offers) {
        const auto place = types.indexOf(offer.type.toLower());
        if (place < 0) {
            Log::error(u"Highroller Offer provided that is not known by the client!"_s, "highroller");
            continue;
        }
        tiles[place] = offer;
        tiles[place].type = types[place];
    }
    return tiles;
}

HighrollerRules::Gains HighrollerRules::afterGain(qint64 sum, qint64 gain)
{
    constexpr qint64 worthTelling = 3000;
    const auto grown = sum + std::max<qint64>(0, gain);
    return grown >= worthTelling ? Gains{0, true} : Gains{grown, false};
}
