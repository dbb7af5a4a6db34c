#include "loyalty.h"

#include "app/player/datamanager.h"
#include "app/session/session.h"
#include "foundation/log.h"
#include "framework/features/settle.h"
#include "framework/games/loyaltylevel.h"
#include "framework/payment/paymentmanager.h"

using namespace Qt::StringLiterals;

Loyalty::Loyalty(App &app) : BaseFeature(app, u"loyalty"_s)
{
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, [this](const Heartbeat &heartbeat) {
        if (knowsDeeds(heartbeat))
            setLoyaltyData(heartbeat->json);
    });
    connect(&app.get<LoyaltyLevel>(), &LoyaltyLevel::changed, this, [this] { setDirty(); });
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this,
            [this](const Purchase &purchase) { forgetOffer(purchase.itemSlug); });
}

QCoro::Task<bool> Loyalty::initialize()
{
    beginVisit();
    on(u"suite_user_loyalty"_s, [this](const Json &payload) {
        if (const auto told = payload["level"]) {
            const int level = int(told.toInteger());
            // the table says what the level brings until the next heartbeat does
            if (level >= 0 && level < m_table.size())
                static_cast<LoyaltyLevelDetails &>(m_status) = m_table[level];
            app().get<LoyaltyLevel>().setLevel(level);
            scenes().queuePopupScene(u"loyalty/scenes/loyaltylevelup"_s,
                                     Occasion::News); // shown even if the level hasn't changed
        }
    });
    co_return true;
}

/// What a heartbeat doesn't mention stays as it was.
void Loyalty::setLoyaltyData(const Json &heartbeat)
{
    const auto layers = LoyaltyRules::layers(heartbeat["loyaltyLayers"]);
    if (layers)
        m_layers = *layers;
    else if (heartbeat["loyaltyLayers"].isArray() && std::exchange(m_soldUnnamed, false))
        m_layers.offers.clear(); // the last one was bought
    if (const auto status = heartbeat["loyalty"]; status.isObject())
        m_status = Records::read<LoyaltyResponseData>(status);
    if (heartbeat.contains("loyaltyOffer"))
        m_offer = LoyaltyRules::offer(heartbeat["loyaltyOffer"]);
    setDirty();
    if (layers && isActive())
        showGift();
}

void Loyalty::showGift()
{
    if (!m_layers.gift.isEmpty())
        scenes().queuePopupScene(u"loyalty/scenes/loyaltygift"_s, Occasion::Gift);
}

void Loyalty::forgetOffer(const QString &slug)
{
    noteDeed();
    m_soldUnnamed |= slug.isEmpty(); // from an earlier run or attempt: the next heartbeat tells
    if (slug.isEmpty())
        return;
    if (m_offer.offerSlug == slug)
        m_offer = {};
    m_layers.offers.removeIf([&](const LoyaltyOffer &offer) { return offer.offerSlug == slug; });
    setDirty();
}

int Loyalty::level() const
{
    return app().get<LoyaltyLevel>().level();
}

LoyaltyStanding Loyalty::standing() const
{
    return LoyaltyStanding::of(level(), m_status, m_table);
}

QList<LoyaltyBenefit> Loyalty::benefits() const
{
    return LoyaltyRules::benefits(m_status, level());
}

QString Loyalty::shopBonus() const
{
    return LoyaltyRules::shopBonus(m_status.bonusPurchase);
}

QList<LoyaltyColumn> Loyalty::columns() const
{
    QList<LoyaltyColumn> columns;
    for (int level = 1; level < std::min<qsizetype>(m_table.size(), LoyaltyRules::highestLevel + 1); ++level) {
        auto cells = LoyaltyRules::benefits(m_table[level], level);
        cells.removeIf([](const LoyaltyBenefit &benefit) { return benefit.type == u"specialslots"; });
        columns += {level, cells};
    }
    return columns;
}

QList<LoyaltyOffer> Loyalty::offers() const
{
    return m_offer.isThere() ? QList{m_offer} + m_layers.offers : m_layers.offers;
}

/// The kind is needed, because two kinds may sell the same item.
LoyaltyOffer Loyalty::offerOf(const QString &slug, const QString &kind) const
{
    const auto all = offers();
    auto offer = std::ranges::find_if(all, [&](const auto &o) { return o.offerSlug == slug && o.kind() == kind; });
    if (offer == all.end())
        offer = std::ranges::find(all, slug, &LoyaltyOffer::offerSlug);
    return offer == all.end() ? all.value(0) : *offer;
}

QDateTime Loyalty::monthEnd() const
{
    const auto today = now().date();
    return QDate(today.year(), today.month(), 1).addMonths(1).startOfDay();
}

void Loyalty::openMainScene(const QStringList &)
{
    scenes().showOverlayScene(u"loyalty/scenes/loyalty"_s);
}

void Loyalty::handleReward(QString &key, SerializedReward &) const
{
    if (key == u"loyalty-points" || key == u"loyaltypoint")
        key = u"loyaltypoints"_s;
}

void Loyalty::beginVisit()
{
    if (m_table.isEmpty())
        m_levels->run(&Loyalty::loadLevels, this);
}

QCoro::Task<bool> Loyalty::loadLevels()
{
    const auto table = co_await read<QList<LoyaltyLevelDetails>>({.path = "loyalty/allDetails", .at = "loyaltyData"});
    if (!table || table->size() < 2) {
        Log::error(u"Loyalty level details data not available to show benefits"_s, "loyalty");
        co_return false;
    }
    m_table = table.value;
    setDirty();
    co_return true;
}

void Loyalty::openOfferLayer(const QString &slug, const QString &kind)
{
    scenes().showPopupScene(u"loyalty/scenes/loyaltyoffer"_s,
                            slug.isEmpty() ? QVariantMap() : QVariantMap{{u"offer"_s, slug}, {u"kind"_s, kind}});
}

void Loyalty::refreshStatus()
{
    app().get<Session>().reload(true);
}

void Loyalty::reportMissingGift()
{
    Log::error(u"You are trying to display monthly gift rewards, but the reward array is empty!"_s, "loyalty");
}

QCoro::Task<Outcome> Loyalty::claimSurprise()
{
    const auto won = m_layers.gift;
    const auto reply = co_await send({"loyalty/claimSurprise"});
    const auto outcome
        = co_await settle(reply, [this] { return reloadPlayer(app()); }, [this] { return !isGiftWaiting(); });
    if (!isDone(outcome))
        co_return outcome;
    m_layers.gift.clear();
    setDirty();
    if (!reply)
        co_return true; // nothing to fly: the chips are in the wallet already
    refreshStatus();
    co_return won;
}

/// Whether the last heartbeat tells of a gift.
bool Loyalty::isGiftWaiting() const
{
    const auto layers = app().get<DataManager>().currentHeartbeat()->json["loyaltyLayers"];
    if (layers.isEmpty()) // null or missing, too: nothing waits
        return false;
    return !layers.isArray() || LoyaltyRules::layers(layers).value_or(LoyaltyLayers()).gift.size() > 0;
}

QList<PlacedView> Loyalty::views() const
{
    return {{.place = u"menu head"_s, .view = u"loyalty/status bar"_s},
            {.place = u"shop head"_s, .view = u"loyalty/shop badge"_s},
            {.place = u"profile tiles"_s, .view = u"loyalty/profile tile"_s, .order = 20},
            {.place = u"wardrobe tiles"_s, .view = u"loyalty/wardrobe tile"_s, .order = 20}};
}
