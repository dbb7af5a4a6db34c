#include "loyaltyapi.h"

#include "app/player/format.h"
#include "foundation/numbers.h"
#include "foundation/records.h"
#include "foundation/text.h"
#include "framework/games/loyaltylevel.h"

#include <array>

using namespace Qt::StringLiterals;

QString LoyaltyOffer::kind() const
{
    static const QStringList kinds{u"monthly"_s, u"lastchance"_s, u"holdstate"_s, u"dropped"_s};
    return kinds[offerType];
}

QString LoyaltyOffer::missingText() const
{
    return Format::toChipString(missingPoints);
}

QString LoyaltyOffer::currentGem() const
{
    return LoyaltyLevel::nameKey(currentLevel);
}

double LoyaltyRules::personalJackpotBenefit(int level)
{
    static constexpr std::array<double, highestLevel + 1> shares{0, .05, .15, .25, .35, .45, .6, .75, 1};
    return shares[size_t(qBound(0, level, highestLevel))];
}

QList<LoyaltyBenefit> LoyaltyRules::benefits(const LoyaltyLevelDetails &details, int level)
{
    const auto share = [](double fraction) { return Numbers::toPercentRound(fraction); };
    return {{u"extrachips"_s, share(details.bonusLevelHourly)},
            {u"shopbonus"_s, share(details.bonusPurchase)},
            {u"statepoints"_s, share(details.bonusLoyaltyPoints)},
            {u"specialslots"_s, {}, details.specialSlots},
            {u"personaljackpot"_s, share(personalJackpotBenefit(level))},
            {u"monthlygift"_s, {}, details.monthlySurprise},
            {u"vipsupport"_s, {}, details.phoneService}};
}

QString LoyaltyRules::shopBonus(double fraction)
{
    constexpr double floatError = 1e-6;
    return QString::number(std::floor(fraction * 100 + floatError), 'f', 0) + u'%'; // no int holds what may come
}

/// A slug such as "loyalty-499" names the tier of its price.
static LoyaltyOffer offerOf(const QString &slug, const Json &goods)
{
    return {.offerSlug = slug,
            .rewards = Records::readList<SerializedReward>(goods),
            .priceTier = int(std::min<qint64>(Text::toLong(slug), std::numeric_limits<int>::max()))};
}

LoyaltyOffer LoyaltyRules::offer(const Json &loyaltyOffer)
{
    return loyaltyOffer.isObject() ? offerOf(loyaltyOffer["slug"].toText(), loyaltyOffer["goods"]) : LoyaltyOffer();
}

static LoyaltyOffer layerOffer(const QString &type, const Json &data)
{
    static const QHash<QString, LoyaltyOffer::OfferType> types{{u"level-dropped"_s, LoyaltyOffer::StateDown},
                                                               {u"regulation-drop"_s, LoyaltyOffer::HoldState},
                                                               {u"regulation-offer"_s, LoyaltyOffer::LastChance},
                                                               {u"montly-offer"_s, LoyaltyOffer::Default}};
    const auto &goods = data["goods"] ? data : data["specialOffer"];
    auto offer = offerOf(goods["slug"].toText(), goods["goods"]);
    offer.offerType = types.value(type, LoyaltyOffer::Default);
    offer.missingPoints = data["missingPoints"].toInteger();
    offer.currentLevel = int(data["currentLevel"].toInteger());
    offer.collectedPoints = data["collectedPoints"].toInteger();
    offer.newLevel = int(data["newLevel"].toInteger());
    return offer;
}

std::optional<LoyaltyLayers> LoyaltyRules::layers(const Json &loyaltyLayers)
{
    if (!loyaltyLayers.isArray() || loyaltyLayers.isEmpty())
        return {};
    LoyaltyLayers layers;
    for (const auto &layer : loyaltyLayers) {
        const auto type = layer["type"].toText();
        const auto data = layer["data"];
        if (type == u"monthly-surprise")
            layers.gift = Records::readList<SerializedReward>(data["details"]["items"]);
        else if (auto offer = layerOffer(type, data); offer.isThere())
            layers.offers += std::move(offer);
    }
    return layers;
}
