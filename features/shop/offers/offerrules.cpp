#include "offerrules.h"

#include "foundation/text.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

static const auto nothing = u"null"_s;

QList<std::pair<QByteArray, QString>> OfferRules::properties(const NativeOfferResponse &offer)
{
    const auto told = [](const QString &text) { return text.isEmpty() ? nothing : text; };
    return {{"OfferName", told(offer.offerName)},
            {"PriceFormat", told(offer.priceFormat)},
            {"TemplateSlug", told(offer.templateSlug)},
            {"TemplateTheme", told(offer.templateTheme)},
            {"UniqueOfferSetId", told(offer.uniqueOfferSetId)},
            {"PricePoints", offer.pricePoints.isEmpty() ? nothing : u"not null"_s}};
}

bool OfferRules::isComplete(const NativeOfferResponse &offer)
{
    const auto hasGood = [](const PricePointData &point) { return !point.primary.type.isEmpty(); };
    return std::ranges::none_of(properties(offer), [](const auto &entry) { return entry.second == nothing; })
        && std::ranges::all_of(offer.pricePoints, hasGood);
}

bool OfferRules::hasCards(const NativeOfferResponse &offer)
{
    return offer.templateSlug.startsWith(u"multi-"_s, Qt::CaseInsensitive);
}

QStringList OfferRules::bundles(const NativeOfferResponse &offer)
{
    if (!hasCards(offer))
        return {u"nativeoffers/%1_%2"_s.arg(offer.templateSlug, offer.templateTheme)};
    QStringList bundles;
    for (const auto &point : cardsInOrder(offer.pricePoints))
        bundles += u"nativeoffers/offer-cards/%1/%2"_s.arg(offer.templateTheme, cardFolder(point));
    return bundles;
}

QString OfferRules::cardFolder(const PricePointData &point)
{
    static const QRegularExpression rarity(u"r\\d+"_s); // such a good has no pictures of its own
    const auto &kind = point.primary.subType;
    return kind.isEmpty() || kind.contains(rarity) ? point.theme : kind;
}

QDateTime OfferRules::expiry(const NativeOfferResponse &offer)
{
    for (const auto &point : offer.pricePoints) {
        if (point.multipliers.expire)
            return point.multipliers.expireDate();
    }
    return {};
}

MultipliersOfferData OfferRules::bonus(const NativeOfferResponse &offer)
{
    MultipliersOfferData best;
    for (const auto &point : offer.pricePoints) {
        if (point.multipliers.total > best.total)
            best = point.multipliers;
    }
    return best;
}

QList<PricePointData> OfferRules::sideBySide(const QList<PricePointData> &points)
{
    const auto amountOf = [](const PricePointData &point) { return Text::toLong(point.primary.amount); };
    qint64 largest = 0;
    for (const auto &point : points)
        largest = std::max(largest, amountOf(point));
    auto row = points;
    std::ranges::stable_partition(row, [&](const PricePointData &point) { return amountOf(point) < largest; });
    return row;
}

QList<PricePointData> OfferRules::cardsInOrder(QList<PricePointData> points)
{
    std::ranges::stable_sort(points, {}, &PricePointData::position);
    return points;
}

std::pair<QString, QString> OfferRules::numberAndUnit(const QString &shortAmount)
{
    const auto parts = shortAmount.simplified().split(u' ', Qt::SkipEmptyParts);
    return {parts.value(0), parts.size() > 1 ? parts.last() : QString()};
}
