#include "shopvisit.h"

#include "app/start/config.h"
#include "features/shop/pricedrop/pricedrop.h"
#include "framework/features/featurelist.h"
#include "framework/features/offers.h"
#include "framework/features/places.h"
#include "framework/scenes/shopscenes.h"
#include "framework/texts/localization.h"
#include "shop.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr auto offersHeldBack = 20s;

void ShopVisit::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    m_shop = &m_app->get<Shop>();
    if (!ShopStrip::wordOf(ShopCategory::Value(std::clamp<int>(m_start, 0, ShopCategory::FreeSpins))).isEmpty())
        select(ShopCategory::Value(m_start));

    connect(m_shop, &Shop::updated, this, &ShopVisit::layOut);
    connect(&m_app->get<UserData>(), &UserData::updated, this, &ShopVisit::layOut);
    connect(&m_app->get<Places>(), &Places::changed, this, &ShopVisit::layOut);
    connect(m_shop, &Shop::sectionWanted, this, &ShopVisit::choose);
    connect(m_shop, &Shop::shopDataLoaded, this, [this](bool isCurrent) {
        m_bonusWaits = isCurrent && m_shop->paymentBar().hasRewards;
        showBonusWhenFree();
    });
    connect(m_shop, &Shop::reloading, this,
            [this] { m_app->get<OfferManager>().blockOffersWithTimer(m_shop->name(), offersHeldBack); });
    connect(&m_app->get<ScenesManager>(), &ScenesManager::coverageChanged, this, &ShopVisit::showBonusWhenFree,
            Qt::QueuedConnection);
    connect(&m_app->get<ShopScenes>(), &ShopScenes::subscriptionPurchasedLayerDisplayed, this, &ShopVisit::subscribed);

    m_app->get<OfferManager>().blockOffersWithTimer(m_shop->name(), offersHeldBack);
    m_shop->loadShopData();
    // The strip has its size only when the whole scene stands.
    QMetaObject::invokeMethod(this, &ShopVisit::layOut, Qt::QueuedConnection);
}

void ShopVisit::end()
{
    if (!m_shop)
        return;
    m_shop->disconnect(this);
    m_bonusWaits = false;
    m_app->get<OfferManager>().unblockOffers(m_shop->name());
}

Shopper ShopVisit::shopper() const
{
    const auto &user = m_app->get<UserData>();
    const auto &texts = m_app->get<LocalizationManager>();
    QStringList packsWithFace;
    for (const auto &view : m_app->get<Places>().at(u"shop cards"_s))
        packsWithFace += view.id;
    const auto *highroller = m_app->get<FeatureList>().find(u"highroller"_s);
    const auto &heartbeat = m_app->get<DataManager>().currentHeartbeat();
    return {
        .isHighroller = user.isHighroller(),
        .mayBecomeHighroller
        = highroller && highroller->isEnabled() && heartbeat && heartbeat->highroller.requiredPoints > 0,
        .onIos = m_app->get<Config>().platform() == Config::Platform::IOS,
        .locale = texts.locale(),
        .sales = m_shop->sales(),
        .discount = m_app->get<PriceDrop>().discountPercentage(),
        .gifts = {{ShopCategory::Chips, user.dailyShopChipsBonus()},
                  {ShopCategory::Joker, user.dailyShopJokersBonus()},
                  {ShopCategory::Spins, user.dailyShopSpinsBonus()}},
        .packsWithFace = packsWithFace,
        .text = std::bind_front(&LocalizationManager::translated, &texts),
        .rewardName
        = [this](const SerializedReward &reward) { return m_app->get<RewardHelper>().toReward(reward).countedName; },
        .rewardPicture
        = [this](const SerializedReward &reward) { return m_app->get<RewardHelper>().toReward(reward).image; }};
}

void ShopVisit::layOut()
{
    const auto &data = m_shop->data();
    const auto before = std::exchange(m_cards, data ? ShopStrip::layOut(*data, shopper()) : ShopStrip::Cards());
    m_bare = data && m_cards.isEmpty();
    Q_EMIT changed();
    if (before == m_cards)
        return;
    const double from = m_from;
    Q_EMIT cardsChanged();
    if (m_cards.isEmpty())
        return;
    if (before.isEmpty()) {
        choose(holds(m_section) ? m_section : m_cards.first().section);
        return;
    }
    for (const auto &card : before) {
        const auto same = std::ranges::find(m_cards, card.key, &ShopCardFace::key);
        if (card.x < from || same == m_cards.end())
            continue;
        if (same->x != card.x)
            Q_EMIT shifted(int(from - m_from) + same->x - card.x);
        return;
    }
}

int ShopVisit::length() const
{
    int end = 0;
    for (const auto &card : m_cards)
        end = std::max(end, card.x + card.width);
    return end;
}

bool ShopVisit::holds(ShopCategory::Value section) const
{
    return std::ranges::find(m_cards, section, &ShopCardFace::section) != m_cards.end();
}

QList<ShopTab> ShopVisit::tabs() const
{
    QList<ShopTab> tabs;
    for (const auto section : {ShopCategory::HotDeals, ShopCategory::Chips, ShopCategory::Joker, ShopCategory::Spins}) {
        if (m_cards.isEmpty() || holds(section))
            tabs
                += ShopTab{section, ShopStrip::wordOf(section), m_shop ? saleOf(m_shop->sales(), section) : ShopSale()};
    }
    return tabs;
}

void ShopVisit::select(ShopCategory::Value section)
{
    if (section == ShopCategory::None || std::exchange(m_section, section) == section)
        return;
    if (section != ShopCategory::HotDeals)
        m_lastGoods = section;
    m_bannerTurn = 0;
    Q_EMIT changed();
}

void ShopVisit::choose(ShopCategory::Value section)
{
    select(section);
    if (const auto first = std::ranges::find(m_cards, section, &ShopCardFace::section); first != m_cards.end())
        Q_EMIT jumped(first->x);
}

void ShopVisit::tap(ShopCategory::Value section)
{
    const auto first = std::ranges::find(m_cards, section, &ShopCardFace::section);
    if (section != m_section || (first != m_cards.end() && (first->x < m_from || first->x + first->width > m_to)))
        choose(section);
}

void ShopVisit::look(double from, double to, bool byHand)
{
    m_from = from;
    m_to = to;
    if (byHand)
        select(ShopStrip::sectionInView(m_cards, from, to));
}

QList<ShopCategory::Value> ShopVisit::hotDealSales() const
{
    QList<ShopCategory::Value> sections{ShopCategory::Joker, ShopCategory::Chips};
    sections.removeIf([this](ShopCategory::Value goods) {
        const auto isDeal = [goods](const ShopCardFace &card) {
            return card.section == ShopCategory::HotDeals && card.holds.contains(goods);
        };
        return saleOf(m_shop->sales(), goods).text.isEmpty() || std::ranges::none_of(m_cards, isDeal);
    });
    return sections;
}

ShopSale ShopVisit::banner() const
{
    if (!m_shop)
        return {};
    const auto turns = m_section == ShopCategory::HotDeals ? hotDealSales() : QList<ShopCategory::Value>();
    return saleOf(m_shop->sales(), turns.isEmpty() ? m_lastGoods : turns[m_bannerTurn % turns.size()]);
}

void ShopVisit::turnBanner()
{
    ++m_bannerTurn;
    Q_EMIT changed();
}

/// The summary of the purchase that earned it comes first.
void ShopVisit::showBonusWhenFree()
{
    if (m_bonusWaits && !m_app->get<ScenesManager>().isPopUpVisible()) {
        m_bonusWaits = false;
        m_shop->showBonus();
    }
}
