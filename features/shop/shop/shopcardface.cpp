#include "shopcardface.h"

#include "app/player/format.h"
#include "foundation/text.h"
#include "framework/games/game.h"

using namespace Qt::StringLiterals;

ShopCategory::Value sectionOfGoods(const QString &type)
{
    static const QHash<QString, ShopCategory::Value> sections{{u"chips"_s, ShopCategory::Chips},
                                                              {u"joker"_s, ShopCategory::Joker},
                                                              {u"jackpotjoker"_s, ShopCategory::Joker},
                                                              {u"freespins"_s, ShopCategory::Spins}};
    return sections.value(type.toLower(), ShopCategory::None);
}

ShopCategory::Value sectionOfGift(const QString &itemSlug)
{
    static const QHash<QString, ShopCategory::Value> sections{{u"regular-shop-bonus-chips"_s, ShopCategory::Chips},
                                                              {u"regular-shop-bonus-jokers"_s, ShopCategory::Joker},
                                                              {u"regular-shop-bonus-spins"_s, ShopCategory::Spins}};
    return sections.value(itemSlug, ShopCategory::None);
}

namespace {

/// Writes the face of one pack, from what all cards have to what only its kind has.
struct FaceWriter {
    const PackData &pack;
    const Shopper &shopper;
    ShopCardFace face;

    QString say(const QString &key, const QVariantMap &replacements = {}) const
    {
        return shopper.text(key, replacements);
    }
    QString counted(const QString &key, qint64 count, QVariantMap replacements = {}) const
    {
        replacements[u"count"_s] = count;
        return say(count > 1 ? key + u"_plural"_s : key, replacements);
    }
    QStringList variants(const QString &path) const
    {
        return {path + u'_' + shopper.locale + u".png"_s, path + u".png"_s};
    }

    QString goodsName(const QString &type, qint64 amount) const
    {
        if (type.isEmpty())
            return {};
        if (sectionOfGoods(type) == ShopCategory::Joker)
            return counted(u"shop.currency_joker"_s, amount);
        return shopper.rewardName(
            {.type = type.toLower(), .amount = QString::number(amount), .amountText = pack.amountText});
    }

    void goods(const QString &type, qint64 amount, std::optional<qint64> was, const QList<SerializedReward> &extras)
    {
        face.title = type == u"freespins" && !pack.title.isEmpty() ? pack.title.mid(pack.title.indexOf(u' ') + 1)
                                                                   : goodsName(type, amount);
        face.amount = amount == 0 ? QString() : Format::toChipString(amount);
        face.wasAmount
            = was.value_or(0) > 0 && pack.size != ShopCardSize::Small ? Format::toChipString(*was) : QString();
        face.extras = pack.isHideSecondaries ? QList<SerializedReward>() : extras;
        face.holds = {sectionOfGoods(type)};
        for (const auto &extra : extras)
            face.holds += sectionOfGoods(extra.type);
    }

    void price()
    {
        face.tier = pack.finalPriceTier();
        face.cartId = pack.finalShoppingCartId();
        face.wasTier = std::max(0, pack.wasPriceMobile);
        face.discount = face.wasTier > 0 ? shopper.discount : QString();
        const auto sale = std::ranges::find_if(shopper.sales, [&](const ShopSale &sale) {
            return face.section == ShopCategory::HotDeals ? face.holds.contains(sale.section)
                                                          : sale.section == face.section;
        });
        face.multiplier = sale == shopper.sales.end() ? QString() : sale->text;
    }

    void pictures(double wealth)
    {
        const int step = 1 + qRound(wealth * 5);
        const auto goods = sectionOfGoods(pack.type);
        face.picture = goods == ShopCategory::Joker ? u"shop/jokers %1"_s.arg(std::clamp<qint64>(pack.amount, 1, step))
            : goods == ShopCategory::Spins || face.kind == ShopCardKind::Spins ? u"shop/spins"_s
            : goods != ShopCategory::Chips   ? shopper.rewardPicture({.type = pack.type})
            : pack.size == ShopCardSize::Big ? u"shop/hoard"_s
                                             : u"chips/%1"_s.arg(step);
        if (!pack.iconSlug.isEmpty())
            face.icons = variants(u"shop-tiles/icons/%1/%1"_s.arg(pack.iconSlug));
        if (!pack.bgSlug.isEmpty())
            face.backgrounds
                = variants(u"shop-tiles/backgrounds/%1/%2/%1"_s.arg(pack.bgSlug, QString::number(pack.size)));
    }

    void flag()
    {
        face.best = pack.bestOffer;
        face.flag = pack.bestOffer ? say(u"shop.flag_best_offer"_s)
            : pack.mostPopular     ? say(u"shop.mostpopular"_s)
            : pack.isNew           ? say(u"shop.flag_new"_s)
                                   : QString();
    }

    void gift()
    {
        const auto section = sectionOfGift(pack.itemSlug);
        const bool jokers = section == ShopCategory::Joker;
        const bool spins = section == ShopCategory::Spins;
        const auto goods = jokers ? u"jokers"_s : spins ? u"spins"_s : u"chips"_s;
        const auto bonus = shopper.gifts.value(jokers || spins ? section : ShopCategory::Chips);
        face.amount = Format::toChipString(pack.amount);
        face.title = jokers ? counted(u"shop.free_jokers_bonus"_s, pack.amount)
                            : say(spins ? u"shop.free_spins_bonus"_s : u"shop.freebadge"_s);
        face.waitingText = say(u"shop.next_free_"_s + goods, {{u"time"_s, QString()}}).trimmed();
        face.readyAt = bonus.nextBookDate;
        face.picture = u"shop/gift "_s + goods;
        face.backgrounds.clear();
        face.icons = pack.bgSlug.isEmpty() ? QStringList()
                                           : variants(u"shop-tiles/icons/%1/%2"_s.arg(pack.itemSlug, pack.bgSlug));
        if (spins && !bonus.targetValue.isEmpty())
            face.gamePicture = Game::artOf(bonus.targetValue, Game::Art::Thumbnail);
    }

    void highroller()
    {
        face.heading = say(u"shop.highroller"_s);
        face.picture = u"shop/highroller"_s;
        face.icons.clear();
        if (pack.highrollerData.pricePoints.isEmpty())
            return;
        const auto point = pack.highrollerData.firstPoint();
        const auto was = point.primary.amountWas;
        goods(point.primary.type, Text::toLong(point.primary.amount), was > 0 ? std::optional(was) : std::nullopt,
              point.secondaries);
        face.backgrounds = variants(u"shop-tiles/backgrounds/highroller/"_s
                                    + (shopper.isHighroller ? u"highroller-med"_s : u"info/highroller-info-med"_s));
        if (!shopper.isHighroller && shopper.mayBecomeHighroller)
            face.infoScene = u"highroller/scenes/highrollerinfo"_s;
    }

    void offer()
    {
        const auto goods = sectionOfGoods(pack.type);
        face.heading = say(goods == ShopCategory::Joker ? u"shop.joker_offer"_s : u"shop.special_offer"_s);
        if (pack.id == u"special-offer-1" && goods == ShopCategory::Chips)
            face.icons.clear();
    }

    void spins()
    {
        const auto words = pack.iconSlug == u"special-spins" ? u"shop.specialspins"_s : u"shop.freespins"_s;
        face.amount = pack.amountText;
        face.heading = pack.meta.targetTitle;
        if (!pack.meta.targetValue.isEmpty())
            face.gamePicture = Game::artOf(pack.meta.targetValue, Game::Art::Thumbnail);
        if (pack.meta.betAmount <= 0) // the backend needn't tell it
            return;
        const auto bet = Format::toChipString(pack.meta.betAmount, Format::Short);
        face.shortText = say(words + u"_first_line_2"_s, {{u"amount"_s, bet}});
        face.longTitle = say(words + u"_second_title"_s);
        face.longText
            = say(words + u"_second_desc"_s, {{u"amount"_s, Format::toChipString(pack.amount)}, {u"betsize"_s, bet}});
    }

    void subscription()
    {
        const bool jokers = pack.subscription.type == u"dlb-joker";
        const auto goods = jokers ? u"joker"_s : u"chips"_s;
        const auto perDay = pack.meta.perDay;
        const auto daily = jokers ? QString::number(perDay) : Format::toChipString(perDay, Format::Short);
        face.heading = say(u"shop.daily_bonus_header_"_s + goods);
        face.title = counted(u"shop.currency_"_s + goods, pack.meta.total);
        face.amount = Format::toChipString(pack.meta.total);
        face.shortText = counted(u"shop.daily_bonus_desc_"_s + goods, perDay, {{u"amount"_s, daily}});
        face.longText = say(u"shop.daily_bonus_desc2_"_s + goods,
                            {{u"dailyAmount"_s, daily}, {u"currency"_s, counted(u"shop.currency_"_s + goods, perDay)}});
        face.picture = u"shop/daily "_s + goods;
        face.tier = pack.priceTier.value_or(0);
        face.subscriptionId = pack.id;
        face.wasTier = 0;
        face.wasAmount = face.multiplier = face.discount = face.cartId = QString();
    }
};

} // namespace

ShopCardFace faceOf(const PackData &pack, ShopCategory::Value section, ShopCardKind::Value kind, double wealth,
                    const Shopper &shopper)
{
    FaceWriter writer{
        pack,
        shopper,
        {.section = section, .kind = kind, .size = pack.size, .packId = pack.id, .itemSlug = pack.itemSlug}};
    auto &face = writer.face;
    writer.flag();
    writer.pictures(wealth);
    if (kind == ShopCardKind::Information) {
        face.icons.clear();
        return face;
    }
    if (kind == ShopCardKind::Gift) {
        writer.gift();
        return face;
    }
    // A subscription's type is its own name, not that of its goods.
    const auto type = kind != ShopCardKind::Subscription ? pack.type
        : pack.subscription.type == u"dlb-joker"         ? u"joker"_s
                                                         : u"chips"_s;
    writer.goods(type, pack.amount, pack.wasAmount, pack.extras);
    if (kind == ShopCardKind::Highroller)
        writer.highroller();
    writer.price();
    if (kind == ShopCardKind::Offer)
        writer.offer();
    if (kind == ShopCardKind::Spins)
        writer.spins();
    if (kind == ShopCardKind::Subscription)
        writer.subscription();
    if (kind == ShopCardKind::NativeOffer) {
        face.heading = writer.say(u"shop.your_offer"_s);
        face.wasAmount = face.multiplier = QString();
    }
    return face;
}
