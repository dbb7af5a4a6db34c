#include "shopstrip.h"

using namespace Qt::StringLiterals;

namespace ShopStrip {

namespace {

constexpr int gap = 16;
constexpr int dividerWidth = 44;
constexpr int cardWidth = 280;
constexpr int bigCardWidth = 350;

QList<std::pair<ShopCategory::Value, QList<PackData>>> sectionsOf(const ShopInitDataResponse &catalogue)
{
    return {{ShopCategory::HotDeals, catalogue.hotDeals},
            {ShopCategory::Chips, catalogue.chips},
            {ShopCategory::Joker, catalogue.jokers},
            {ShopCategory::Spins, catalogue.spins}};
}

/// None for a pack that no card can show.
std::optional<ShopCardKind::Value> kindOf(const PackData &pack, ShopCategory::Value section)
{
    using enum ShopSubType::Value;
    if (!QMetaEnum::fromType<ShopCardSize::Value>().valueToKey(pack.size))
        return {};
    if (pack.subType == Bonus)
        return ShopCardKind::Gift;
    if (section == ShopCategory::Spins)
        return ShopCardKind::Spins;
    switch (pack.subType) {
    case Offer:
        return pack.isOfferLayer ? ShopCardKind::NativeOffer : ShopCardKind::Offer;
    case Regular:
        return ShopCardKind::Regular;
    case HighRoller:
        return ShopCardKind::Highroller;
    case Emitter:
        return ShopCardKind::Information;
    case Subscription:
        if (!pack.id.isEmpty() && pack.subscription != PackSubscription() && pack.meta != PackMeta())
            return ShopCardKind::Subscription;
        return {};
    default:
        return {};
    }
}

bool isFor(const PackData &pack, const Shopper &shopper)
{
    if (pack.id == u"do-it-yourself"
        || (shopper.onIos && (pack.iosAbsence || pack.subType == ShopSubType::Value::Subscription)))
        return false;
    if (pack.subType == ShopSubType::Value::Emitter && pack.bgSlug.isEmpty()
        && !shopper.packsWithFace.contains(pack.id))
        return false; // nothing would be on it
    return pack.subType != ShopSubType::Value::HighRoller || shopper.isHighroller
        || pack.id == u"highroller_loyaltypoints";
}

/// The share of the section's other plain packs of these goods that bring less.
double wealthOf(const PackData &pack, const QList<PackData> &packs)
{
    int less = 0;
    int more = 0;
    for (const auto &other : packs) {
        if (other.subType == ShopSubType::Value::Regular && other.type == pack.type) {
            less += other.amount < pack.amount;
            more += other.amount > pack.amount;
        }
    }
    return more == 0 ? 1 : double(less) / (less + more);
}

void addSection(Cards &cards, ShopCategory::Value section, QList<PackData> packs, const Shopper &shopper)
{
    int end = 0;
    for (const auto &card : std::as_const(cards))
        end = std::max(end, card.x + card.width + gap);
    const auto column = [&end](int width) { return std::exchange(end, end + width + gap); };
    const auto word = wordOf(section);
    cards += ShopCardFace{.key = word,
                          .section = section,
                          .x = column(dividerWidth),
                          .width = dividerWidth,
                          .title = shopper.text(u"shop.side_nav_button_title_"_s + word, {}),
                          .picture = u"shop/section "_s + word};

    std::ranges::stable_sort(packs, {}, &PackData::order);
    std::optional<int> halfFilled; // it waits for the next small card, also past larger ones
    QHash<QString, int> namesakes;
    for (const auto &pack : std::as_const(packs)) {
        auto card = faceOf(pack, section, *kindOf(pack, section), wealthOf(pack, packs), shopper);
        const auto name = word + u'/' + pack.id + u'/' + pack.itemSlug;
        const bool small = pack.size == ShopCardSize::Small;
        card.key = name + u'/' + QString::number(namesakes[name]++);
        card.width = pack.size == ShopCardSize::Big ? bigCardWidth : cardWidth;
        card.lower = small && halfFilled;
        card.x = card.lower ? *halfFilled : column(card.width);
        if (small)
            halfFilled = card.lower ? std::nullopt : std::optional(card.x);
        cards += card;
    }
}

} // namespace

QString wordOf(ShopCategory::Value section)
{
    static const QStringList words{{}, u"hotdeals"_s, u"chips"_s, u"jackpot_joker"_s, u"free_spins"_s};
    return words.value(section);
}

Cards layOut(const ShopInitDataResponse &catalogue, const Shopper &shopper)
{
    Cards cards;
    for (auto [section, packs] : sectionsOf(catalogue)) {
        packs.removeIf([&](const PackData &pack) { return !kindOf(pack, section) || !isFor(pack, shopper); });
        if (!packs.isEmpty())
            addSection(cards, section, packs, shopper);
    }
    return cards;
}

QStringList faultsOf(const ShopInitDataResponse &catalogue)
{
    QStringList faults;
    for (const auto &[section, packs] : sectionsOf(catalogue)) {
        const auto name = QVariant::fromValue(section).toString();
        if (packs.isEmpty())
            faults += u"Cannot generate an empty or null category: "_s + name;
        for (const auto &pack : packs) {
            const auto kind = kindOf(pack, section);
            if (!kind)
                faults += u"Skipped card: category=%1 / SubType=%2 / Id=%3"_s.arg(
                    name, QVariant::fromValue(pack.subType).toString(), pack.id);
            else if (kind == ShopCardKind::Gift && sectionOfGift(pack.itemSlug) == ShopCategory::None)
                faults += u"Error while trying to identify bonus type: unknown itemSlug!"_s;
            else if (kind == ShopCardKind::Highroller && pack.highrollerData.pricePoints.isEmpty())
                faults
                    += u"Cannot initialize a Highroller shop card: Highroller PricePoints must be not empty or null"_s;
        }
    }
    return faults;
}

ShopCategory::Value sectionInView(const Cards &cards, double from, double to)
{
    std::array<int, ShopCategory::FreeSpins> counts{};
    for (const auto &card : cards)
        counts.at(card.section) += card.kind != ShopCardKind::Divider && card.x >= from && card.x + card.width <= to;
    return ShopCategory::Value(std::ranges::max_element(counts) - counts.begin());
}

} // namespace ShopStrip
