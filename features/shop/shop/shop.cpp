#include "shop.h"

#include "app/player/userdata.h"
#include "app/session/session.h"
#include "features/shop/pricedrop/pricedrop.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/content/remoteassets.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/shopscenes.h"
#include "shopstrip.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto shopAddress = u"shop/v2/scenes/shopv2"_s;
static constexpr char shopTag[] = "shop";
/// The bonus follows the thanks for so long; later the player is doing something else.
static constexpr auto bonusFollows = 5s;

Shop::Shop(App &app) : BaseFeature(app, u"shopv2"_s)
{
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, &Shop::reload);
    connect(&app.get<PaymentManager>(), &PaymentManager::failed, this, [this](const Purchase &purchase) {
        if (purchase.obstacle == Purchase::Obstacle::NotOpened && scenes().isSceneOpen(shopAddress))
            loadShopData(); // its cart may be out of date
    });
    // For purchases outside the shop. Inside it the visit shows the bonus.
    connect(&app.get<ShopScenes>(), &ShopScenes::purchaseResultRead, this, [this] {
        m_thanked.setRemainingTime(bonusFollows);
        showBonusOutside();
    });
    connect(&app.get<PriceDrop>(), &PriceDrop::updated, this, [this] {
        const bool hasDiscount = this->app().get<PriceDrop>().discountActive();
        if (std::exchange(m_hasDiscount, hasDiscount) != hasDiscount)
            reload();
        setDirty();
    });
}

/// The shop opens without a catalogue too, and offers to try again.
QCoro::Task<bool> Shop::initialize()
{
    loadShopData();
    co_return true;
}

QList<PlacedView> Shop::views() const
{
    QList<PlacedView> views;
    if (!news().isEmpty())
        views += PlacedView{.place = u"shop button"_s, .view = u"shop/button/sale"_s};
    if (paymentBar().hasRewards)
        views += PlacedView{.place = u"shop button"_s, .view = u"shop/button/bonus"_s};
    return views;
}

void Shop::loadShopData()
{
    if (m_data)
        start(fetchCatalogue(), shopTag);
    else
        m_loading->run(&Shop::fetchCatalogue, this);
}

void Shop::reload()
{
    if (!isActive())
        return;
    Q_EMIT reloading();
    loadShopData();
}

QCoro::Task<bool> Shop::fetchCatalogue()
{
    const int number = ++m_asked;
    const auto answer = co_await read<Json>({.path = "shop/v2/initData", .at = ""});
    if (!answer)
        co_return false;
    m_taken = std::max(m_taken, number);
    m_data = Records::read<ShopInitDataResponse>(withDecodedTexts(answer.json), u"shop/v2/initData"_s);
    for (const auto &fault : ShopStrip::faultsOf(*m_data))
        Log::warning(fault, shopTag);
    app().get<UserData>().setDailyShopBonus(answer.json["bonus"]["bonuses"]);
    setDirty();
    showBonusOutside();
    Q_EMIT shopDataLoaded(number > m_askedWhileCollecting && !m_collectingBonus->isBusy());
    co_return true;
}

void Shop::onHeartbeat(const Heartbeat &heartbeat)
{
    if (!isActive())
        return;
    if (const auto [address, multiplier] = happyHourOf(*heartbeat, now()); m_sales.isEmpty() && !address.isEmpty())
        scenes().queuePopupScene(address, Occasion::Offer, {{u"multiplier"_s, Records::write(multiplier).toVariant()}});
    m_heartbeat = heartbeat;
    followSales();
}

void Shop::followSales()
{
    m_sales = runningSales(*m_heartbeat, now());
    setDirty();
    if (m_sales.isEmpty())
        return;
    const std::chrono::milliseconds left(now().msecsTo(std::ranges::min(m_sales, {}, &ShopSale::end).end));
    delayActionWithId(
        this, u"sale"_s, [this] { followSales(); }, std::clamp<std::chrono::milliseconds>(left, 20ms, 1h));
}

ShopSales Shop::news() const
{
    auto all = m_sales;
    if (const auto &drop = app().get<PriceDrop>(); drop.discountActive())
        all += ShopSale{.text = drop.discountPercentage(), .picture = u"shop/button/booster_icon_pricedrop"_s};
    return all;
}

bool Shop::canRedeemCoupon() const
{
    return app().get<RemoteConfig>().shopCanRedeemCoupon();
}

void Shop::openMainScene(const QStringList &parameters)
{
    static const QHash<QString, ShopCategory::Value> sections{{QString(), ShopCategory::None},
                                                              {u"hotdeals"_s, ShopCategory::HotDeals},
                                                              {u"chips"_s, ShopCategory::Chips},
                                                              {u"joker"_s, ShopCategory::Joker},
                                                              {u"spins"_s, ShopCategory::Spins}};
    const auto word = parameters.value(0);
    if (word == u"coupon")
        openCouponScene(parameters.value(1));
    else if (sections.contains(word))
        openShop(sections[word], parameters.value(1) == u"in between");
}

void Shop::openShop(ShopCategory::Value section, bool inBetween)
{
    const bool isNamed = section != ShopCategory::None;
    if (const auto *open = scenes().scene(shopAddress); !open || open->isClosing())
        scenes().showOverlayScene(shopAddress, isNamed ? QVariantMap{{u"goto"_s, int(section)}} : QVariantMap(),
                                  inBetween);
    else if (isNamed)
        Q_EMIT sectionWanted(section);
}

void Shop::openCouponScene(const QString &code)
{
    scenes().showPopupScene(u"shop/v2/scenes/redeemcoupon"_s,
                            code.isEmpty() ? QVariantMap() : QVariantMap{{u"coupon"_s, code}});
}

/// Shows the bonus once the thanks are read and a newer catalogue has come. If that takes too long, the mark on the
/// shop's button tells of it.
void Shop::showBonusOutside()
{
    if (m_taken == m_asked && !std::exchange(m_thanked, QDeadlineTimer()).hasExpired()
        && !scenes().isSceneOpen(shopAddress))
        showBonus(true);
}

void Shop::showBonus(bool inTurn)
{
    if (!paymentBar().hasRewards || m_collectingBonus->isBusy())
        return;
    QList<SerializedReward> rewards;
    for (const auto &waiting : std::as_const(m_data->paymentBar.rewards))
        rewards += waiting.reward;
    app().get<ShopScenes>().showPaymentBarBonusReward(app().get<RewardHelper>().toRewards(rewards), inTurn);
}

QCoro::Task<Outcome> Shop::sendCollectBonus(QString itemSlug)
{
    auto &user = app().get<UserData>();
    const auto section = sectionOfGift(itemSlug);
    const int balance = user.walletRevision();
    const auto answer = co_await send({"bonuses/v2/triggerDailyShopBonus"}, {{"itemSlug", itemSlug}});
    const auto isCollected = [&] {
        const auto &gift = section == ShopCategory::Joker ? user.dailyShopJokersBonus()
            : section == ShopCategory::Spins              ? user.dailyShopSpinsBonus()
                                                          : user.dailyShopChipsBonus();
        return gift.nextBookIn() > 0;
    };
    if (const auto outcome = co_await settle(
            answer, [this] { return fetchCatalogue(); }, isCollected);
        !isDone(outcome))
        co_return outcome;
    if (!answer)
        app().get<Session>().reload(); // the lost answer had the new balances
    const auto bonus = answer.json["bonus"];
    user.setDailyShopBonus(bonus["bonuses"]);
    if (const auto chips = bonus["balance"]; chips.toInteger() > user.walletChips())
        user.takeBalance(chips, balance);
    if (const auto jokers = int(bonus["jokers"].toInteger()); jokers > user.walletJoker())
        user.setWalletJoker(jokers);
    setDirty();

    const auto data = m_data.value_or(ShopInitDataResponse());
    const auto packs = data.hotDeals + data.chips + data.jokers + data.spins;
    const auto pack = std::ranges::find(packs, itemSlug, &PackData::itemSlug);
    const qint64 amount = pack == packs.end() ? 1 : pack->amount;
    if (section == ShopCategory::Spins) {
        Q_EMIT spinsCollected(itemSlug, int(std::min<qint64>(amount, 30)));
        co_return true;
    }
    co_return QList{SerializedReward::of(section == ShopCategory::Joker ? u"joker"_s : u"chips"_s, amount)};
}

void Shop::collectBonus(const QVariant &rewards)
{
    m_collectingBonus->run(&Shop::collectBarRewards, this, app().get<RewardHelper>().of(rewards));
}

/// One request for each reward: the backend pays the oldest one each time.
QCoro::Task<Outcome> Shop::collectBarRewards(QVariantList rewards)
{
    qsizetype collected = 0;
    Outcome end(true);
    const auto waiting = [this] { return m_data ? m_data->paymentBar.rewards.size() : 0; };
    for (auto left = rewards.size(); left > 0; --left) {
        const auto before = waiting();
        const auto reply = co_await send({.path = "payment-bar/reward/collect", .handleBadConnection = false});
        const auto outcome
            = co_await settle(reply, [this] { return fetchCatalogue(); }, [&] { return waiting() < before; });
        if (isDone(outcome))
            app().get<RewardHelper>().fly({rewards[collected++].value<Reward>().source});
        else
            end = outcome;
        if (!reply)
            continue;
        if (before > 0 && waiting() == before) // unless a new catalogue has come without it
            m_data->paymentBar.rewards.removeFirst();
        setDirty();
        co_await unasked([this] { return fetchCatalogue(); });
    }
    m_askedWhileCollecting = m_asked;
    co_return end;
}

void Shop::redeem(const QString &code)
{
    if (const auto typed = code.trimmed(); !typed.isEmpty()) // a pasted one brings its blank
        m_redeeming->run(&Shop::sendCoupon, this, typed);
}

QCoro::Task<Outcome> Shop::sendCoupon(QString code)
{
    const auto coupon = co_await ask<CouponData>({.path = "payment/redeemCoupon", .at = "coupon"}, {{"code", code}});
    if (coupon && coupon->result == u"redeemed") {
        Q_EMIT couponRedeemed(app().get<RewardHelper>().toRewards(coupon->gifts()));
        co_return true;
    }
    const bool isUsed = coupon->result == u"used";
    Q_EMIT couponRefused(isLost(coupon) || (isUsed && coupon.repeated) ? u"div.no_answer"_s
                             : isUsed                                  ? u"coupon.coupon_response_used"_s
                             : coupon->result == u"inactive"           ? u"coupon.coupon_response_invalid2"_s
                                                                       : u"coupon.coupon_response_error"_s);
    co_return Outcome::cancelled();
}

void Shop::triggerOffer(const QString &slug)
{
    app().get<OfferManager>().trigger({.slug = slug, .force = true, .wanted = true});
}

PurchaseSummary Shop::summaryOf(const QVariantMap &purchaseResponse) const
{
    const auto json = Json::parse(QJsonDocument::fromVariant(purchaseResponse).toJson(QJsonDocument::Compact));
    const auto response = Records::read<ClosePurchaseResponse>(json, u"purchase summary"_s);
    return {response.goods, progressOf(response.paymentBar)};
}

QString Shop::describe(const SerializedReward &reward) const
{
    if (reward.type.isEmpty())
        return {};
    const auto shown = app().get<RewardHelper>().toReward(reward);
    if (sectionOfGoods(shown.key) != ShopCategory::Joker)
        return shown.phrase();
    const auto jokerKey = shown.amount > 1 ? u"shop.currency_joker_plural"_s : u"shop.currency_joker"_s;
    return text(u"rewards.counted"_s, {{u"amount"_s, QString::number(shown.amount)}, {u"name"_s, text(jokerKey)}});
}

QString Shop::firstPicture(const QStringList &pictures) const
{
    const auto &versions = app().get<RemoteAssets>().versions();
    QStringList there = pictures;
    there.removeIf([this](const QString &picture) { return m_missingPictures.contains(picture); });
    // Pictures that the content network lists come first, but it may have others, too.
    const auto listed = std::ranges::find_if(
        there, [&](const QString &picture) { return !versions.versionOf(versions.resolved(picture)).isEmpty(); });
    return listed == there.end() ? there.value(0) : *listed;
}
