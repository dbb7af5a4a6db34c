#include "nativeoffers.h"

#include "app/player/format.h"
#include "app/start/remoteconfig.h"
#include "assets/content/dlcmanager.h"
#include "foundation/log.h"
#include "foundation/text.h"
#include "framework/features/offers.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"
#include "framework/scenes/shopscenes.h"
#include "framework/texts/localization.h"
#include "offerrules.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

static constexpr char nativeOfferTag[] = "offer";
static const auto bigOfferAddress = u"nativeoffers/offerscene"_s;
static const auto cardOfferAddress = u"nativeoffers/offercardscene"_s;
static const auto packDetailsAddress = u"stickercollection/scenes/stickerpackdetailsscene"_s;

NativeOffers::NativeOffers(App &app) : BaseFeature(app, u"native-offers"_s)
{
    // After any purchase the open offers close.
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this](const Purchase &purchase) {
        dropBought(purchase);
        closeOffers();
    });
    auto &shop = app.get<ShopScenes>();
    connect(&shop, &ShopScenes::purchasedLayerDisplayed, this, &NativeOffers::closeOffers);
    connect(&shop, &ShopScenes::subscriptionPurchasedLayerDisplayed, this, &NativeOffers::closeOffers);
}

QCoro::Task<bool> NativeOffers::initialize()
{
    onMessage(u"suite_user_offer"_s, [this](const Json &message) {
        if (message["device"].toText() == u"web" || !message["payload"])
            return;
        if (!app().get<PaymentManager>().catalogue().isInitialized())
            return;
        auto &offers = app().get<OfferManager>();
        const bool isForLobby = offers.isForLobby() || app().get<BaseScenes>().isLobbyActive();
        start(present(Records::read<NativeOfferResponse>(message["payload"], u"offer"_s),
                      // in a game it may be about the chips that have run out
                      isForLobby ? Occasion::Offer : Occasion::News, offers.takeWanted()));
    });
    co_return true;
}

QCoro::Task<> NativeOffers::present(NativeOfferResponse offer, Occasion occasion, std::optional<PlayersPlace> wantedAt)
{
    if (offer.templateTheme.startsWith(u"stickers_autumn"_s))
        offer.templateTheme = u"stickers_autumn"_s;
    const auto tellMissing = [&] {
        if (wantedAt && !wantedAt->isLeft())
            app().get<Notifications>().showFailure(u"offers.not_available"_s);
    };
    if (!OfferRules::isComplete(offer)) {
        QList<Json::Member> told;
        for (const auto &[name, text] : OfferRules::properties(offer))
            told.emplaceBack(name, text);
        Log::breadcrumb(u"Missing Offer Properties!"_s, Json::object(told));
        Log::error(u"Not all offer properties set! (See previous Breadcrumb)"_s, nativeOfferTag);
        tellMissing();
        co_return;
    }
    Log::print(u"Received Offer: %1 Template: %2/%3"_s.arg(offer.offerName, offer.templateSlug, offer.templateTheme),
               nativeOfferTag);
    for (const auto &bundle : OfferRules::bundles(offer)) {
        if (!co_await app().get<DlcManager>().preload(bundle)) {
            Log::error(u"Offer Bundle: %1 not available!"_s.arg(bundle), nativeOfferTag);
            tellMissing();
            co_return;
        }
    }
    const auto address = OfferRules::hasCards(offer) ? cardOfferAddress : bigOfferAddress;
    const QVariantMap parameter{{u"data"_s, Records::write(offer).toVariant()}};
    if (!wantedAt)
        scenes().queuePopupScene(address, occasion, parameter);
    else if (!wantedAt->isLeft())
        scenes().showPopupScene(address, parameter);
}

void NativeOffers::closeOffers()
{
    for (const auto &address : {bigOfferAddress, cardOfferAddress}) {
        if (scenes().isSceneOpen(address))
            scenes().closeScene(address);
    }
}

/// Others still wait for their turn, such as the one that the backend has sent because of this purchase.
void NativeOffers::dropBought(const Purchase &purchase)
{
    const auto isBought = [&](const QVariantMap &parameter) {
        const auto prices = recordIn<NativeOfferResponse>(parameter[u"data"_s]).pricePoints;
        return std::ranges::any_of(prices, [&](const PricePointData &point) {
            return !purchase.itemSlug.isEmpty() && point.uniqueOfferId == purchase.itemSlug;
        });
    };
    for (const auto &address : {bigOfferAddress, cardOfferAddress})
        scenes().dropQueued(address, isBought);
}

QString NativeOffers::hotDeal() const
{
    const auto &remote = app().get<RemoteConfig>();
    return remote.showHotDealButton() ? remote.targetHotDealOfferSlug() : QString();
}

void NativeOffers::openHotDeal()
{
    if (const auto slug = hotDeal(); !slug.isEmpty())
        app().get<OfferManager>().trigger({.slug = slug, .force = true, .wanted = true});
}

QList<Teaser> NativeOffers::teasers() const
{
    if (hotDeal().isEmpty())
        return {};
    return {{.type = Teaser::Type::Bar, .view = u"nativeoffers/teasers/bar/hotdeal bar teaser"_s}};
}

OfferPage NativeOffers::read(const QVariantMap &data) const
{
    const auto json = Json::parse(QJsonDocument::fromVariant(data).toJson(QJsonDocument::Compact));
    const auto offer = Records::read<NativeOfferResponse>(json, u"offer"_s);
    const bool onCards = OfferRules::hasCards(offer);
    const auto bonus = OfferRules::bonus(offer);
    const auto bundles = OfferRules::bundles(offer);
    OfferPage page{.id = offer.uniqueOfferSetId,
                   .bundle = onCards || offer.pricePoints.isEmpty() ? QString() : bundles.first(),
                   .expiry = OfferRules::expiry(offer),
                   .total = bonus.total,
                   .bonuses = bonusesOf(bonus)};
    for (const auto &point :
         onCards ? OfferRules::cardsInOrder(offer.pricePoints) : OfferRules::sideBySide(offer.pricePoints)) {
        page.points += describe(point, onCards);
        if (onCards)
            page.points.last().bundle = bundles[page.points.size() - 1];
    }
    for (const auto &hidden : offer.firstPoint().secondariesHidden) {
        if (hidden.type == u"worldCup")
            page.worldCup = u"+%1%"_s.arg(std::round(hidden.data.toDouble() * 100), 0, 'f', 0);
    }
    return page;
}

OfferTemplate NativeOffers::templateOf(const QVariantMap &bundle) const
{
    const auto look = OfferTemplate::read(bundle, app().get<LocalizationManager>().locale());
    for (const auto &label : look.labels) {
        if (label != u"worldCup")
            Log::error(u"Didn't find type '%1' for a HiddenSecondary!"_s.arg(label), nativeOfferTag);
    }
    return look;
}

bool NativeOffers::fits(const OfferPage &offer, const OfferTemplate &look) const
{
    if (offer.points.size() == look.prices)
        return true;
    Log::error(u"Offer template pricePoints do not match server count! "_s + offer.bundle, nativeOfferTag);
    return false;
}

void NativeOffers::trackImpression(const QString &offerId)
{
    const auto track = [](App &app, QString id) -> QCoro::Task<> {
        co_await app.get<ApiManager>().send({.path = "offers/impression", .inBackground = true}, {{"offerId", id}});
    };
    start(track(app(), offerId));
}

void NativeOffers::showStickerPack(const OfferPoint &point)
{
    scenes().showPopupScene(packDetailsAddress,
                            {{u"stickerPackReward"_s, Records::write(point.data.primary.reward()).toVariant()}});
}

/// The colours that packs have always had.
static QString packOf(const SerializedReward &good)
{
    static const QHash<QString, QString> packs{{u"tier-1"_s, u"green"_s},  {u"tier-2"_s, u"yellow"_s},
                                               {u"tier-3"_s, u"pink"_s},   {u"tier-4"_s, u"blue"_s},
                                               {u"tier-5"_s, u"purple"_s}, {u"galaxy"_s, u"galaxy"_s}};
    return good.type.compare(u"sticker-pack", Qt::CaseInsensitive) == 0 ? packs.value(good.subType) : QString();
}

OfferPoint NativeOffers::describe(const PricePointData &point, bool onCard) const
{
    const auto &rewards = app().get<RewardHelper>();
    const auto good = rewards.toReward(point.primary.reward());
    const auto sentenceKey = good.key == u"jackpotjoker" ? u"native_offer.joker_amount"_s
        : good.key == u"loyaltypoints"                   ? u"native_offer.loyalty_amount"_s
        : good.key == u"chips"                           ? u"native_offer.chips_amount"_s
                                                         : QString();
    const auto sentence = [&](const QString &amount) -> QString {
        if (amount.isEmpty())
            return good.name;
        if (sentenceKey.isEmpty())
            return text(u"rewards.counted"_s, {{u"amount"_s, amount}, {u"name"_s, good.name}});
        return text(sentenceKey, {{u"amount"_s, amount}});
    };
    OfferPoint shown{.data = point, .amount = good.amountText, .pack = packOf(point.primary)};
    shown.unit = good.countedName;
    shown.main = QVariant::fromValue(good);
    shown.sentence = sentence(good.amountText);
    if (!shown.pack.isEmpty()) {
        const QVariantMap atLeast{{u"amount"_s, point.primary.multiplier}, {u"sticker_amount"_s, point.primary.data}};
        shown.amount = point.primary.data + u' ' + text(u"sticker.stickers"_s, {{u"count"_s, point.primary.data}});
        shown.unit = shown.pack == u"galaxy" ? text(u"sticker.offer_galaxy_box"_s, atLeast) : good.amountText;
        shown.sentence = text(u"sticker.reward_min_x_alt"_s, atLeast);
    }
    if (onCard) {
        describeCardAmount(shown);
        shown.goods += QVariant::fromValue(good);
    } else if (point.primary.amountWas > 0) {
        shown.was = sentence(Format::toChipString(point.primary.amountWas));
    }
    shown.goods += rewards.toRewards(point.secondaries);
    if (shown.amount.isEmpty())
        shown.amount = std::exchange(shown.unit, {}); // the only one of its kind
    return shown;
}

void NativeOffers::describeCardAmount(OfferPoint &point) const
{
    const auto &data = point.data;
    const auto good = app().get<RewardHelper>().toReward(data.primary.reward());
    const auto chips
        = [this](const QString &amount) { return text(u"native_offer.chips_amount"_s, {{u"amount"_s, amount}}); };
    if (good.key == u"chips") {
        std::tie(point.amount, point.unit) = OfferRules::numberAndUnit(good.amountShort);
        point.unit = point.unit.isEmpty() ? good.countedName : chips(point.unit);
    } else if (good.key == u"fortunas-wheel-token") {
        point.amount = good.amountShort;
        point.unit = good.countedName;
        if (data.highestPayout > 0)
            point.unit = text(u"native_offer.total_multi_desc1"_s) + u'\n'
                + chips(Format::toChipString(data.highestPayout, Format::Short));
    } else if (point.pack.isEmpty()) {
        point.amount = good.amount > 999 ? good.amountShort : good.amountText;
        point.unit = good.countedName;
    }
    if (data.showPriceWas && data.primary.amountWas > 0)
        point.was = Format::toChipString(data.primary.amountWas, Format::Short);
    if (data.isBestOffer)
        point.badge = text(u"piggybank.help_badge_best_value"_s);
    else if (data.multipliers.priceDrop)
        point.badge = text(u"native_offer.price_drop"_s, {{u"value"_s, *data.multipliers.priceDrop}});
    if (data.multipliers.primary)
        point.factor = u"x"_s + QString::number(*data.multipliers.primary);
}

QList<OfferBonus> NativeOffers::bonusesOf(const MultipliersOfferData &bonus) const
{
    QList<OfferBonus> bonuses;
    const auto add = [&](const QString &picture, const QString &key, std::optional<int> percent) {
        if (percent)
            bonuses += OfferBonus{picture, text(key), u"+%1%"_s.arg(*percent)};
    };
    add(u"nativeoffers/shop"_s, u"native_offer.bonus_shop"_s, bonus.shop);
    add(u"nativeoffers/loyalty"_s, u"native_offer.bonus_loyalty"_s, bonus.loyalty);
    add(u"nativeoffers/sale"_s, u"native_offer.bonus_sale"_s, bonus.sale);
    return bonuses;
}
