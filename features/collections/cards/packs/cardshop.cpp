#include "cardshop.h"

#include "app/player/userdata.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;

static const auto packsScene = u"symbols/scenes/buybooster"_s;
static const auto slotsScene = u"symbols/scenes/buycardslots"_s;

CardShop::CardShop(App &app)
    : m_app(app), m_symbols(app.get<Symbols>()), m_scenes(app.get<ScenesManager>()), m_offering(new Action(app, this)),
      m_buying(new Action(app, this))
{
    connect(&m_symbols, &BaseFeature::updated, this, &CardShop::changed);
}

void CardShop::console(const Json &payload)
{
    const auto data = payload["data"];
    if (!data.isObject())
        return;
    m_consoled = true;
    const auto address = u"symbols/scenes/boosterpurchasefailed"_s;
    const QVariantMap parameter{{u"boosterTheme"_s, data["bookTheme"].toText()},
                                {u"boosterBetSize"_s, data["betSize"].toInteger()},
                                {u"quickWinBetSize"_s, payload["quickwin"]["betSize"].toInteger()}};
    if (m_boughtAt && !m_boughtAt->isLeft())
        m_scenes.showPopupScene(address, parameter);
    else
        m_scenes.queuePopupScene(address, Occasion::News, parameter);
}

QCoro::Task<Outcome> CardShop::buy(Endpoint endpoint, QList<Json::Member> fields, std::function<bool()> isBought)
{
    const auto &user = m_app.get<UserData>();
    const auto jokers = user.walletJoker();
    const auto winsBefore = m_symbols.status().quickWins;
    m_consoled = false;
    m_boughtAt.emplace(m_app);
    const auto answered = co_await m_symbols.change(endpoint, fields);
    const auto outcome = co_await settle(answered, [this] { return m_symbols.loadStatus(); }, isBought);
    if (isDone(outcome))
        co_return outcome;
    // When a prize has come in the place of the pack, its own message tells of it.
    const auto isNew
        = [&](const QuickWin &win) { return std::ranges::find(winsBefore, win.id, &QuickWin::id) == winsBefore.end(); };
    if (m_consoled || std::ranges::any_of(m_symbols.status().quickWins, isNew))
        co_return Outcome::cancelled();
    if (!outcome.textKey.isEmpty())
        co_return outcome;
    const bool isTold = co_await reloadPlayer(m_app);
    if (m_consoled)
        co_return Outcome::cancelled();
    co_return Outcome::failed(isTold && user.walletJoker() >= jokers ? u"symbols.nothing_bought"_s
                                                                     : u"div.no_answer"_s);
}

QCoro::Task<Outcome> CardShop::loadPackOffer(QString book)
{
    const auto known = m_symbols.shelf().book(book);
    if (!known.boosterOfferSlug.isEmpty()) {
        m_app.get<OfferManager>().trigger({.slug = known.boosterOfferSlug, .force = true, .wanted = true});
        co_return true;
    }
    const PlayersPlace place(m_app);
    const auto offer = co_await m_symbols.read<BoosterPackOffer>(
        {.path = "symbols/user/book/booster-pack", .at = "data/boosterPack"}, {{"bookSlug", book}});
    if (!offer)
        co_return offer;
    if (offer->pricePoints.isEmpty())
        co_return Outcome::failed(u"symbols.no_packs"_s);
    if (!place.isLeft())
        m_scenes.showPopupScene(packsScene, {{u"boosterOffer"_s, QVariant::fromValue(offer.value)}});
    co_return true;
}

void CardShop::buyPack(const BoosterPackOffer &offer, int point)
{
    // A screen reader can press a button while its popup leaves, and a second press would buy again.
    if (m_scenes.isSceneOpen(packsScene))
        m_buying->run(&CardShop::purchasePack, this, offer.bookTheme, offer.pricePoints.value(point));
}

QCoro::Task<Outcome> CardShop::purchasePack(QString theme, PackPricePoint point)
{
    auto outcome = Outcome::cancelled();
    if (!m_app.get<UserData>().tryJokerBailout(point.jokerPrice)) {
        const auto before = m_symbols.status().boosterPackCurrent.id;
        const auto packs = m_symbols.status().openBoosterPacks;
        outcome = co_await buy(
            {.path = "symbols/user/booster-pack/buy", .handleBadConnection = false},
            {{"bookTheme", theme}, {"packageAmount", point.packageAmount}, {"jokerPrice", point.jokerPrice}},
            [this, before, packs] {
                return m_symbols.status().boosterPackCurrent.id != before
                    || m_symbols.status().openBoosterPacks > packs;
            });
    }
    m_scenes.closeScene(packsScene);
    co_return outcome;
}

void CardShop::offerSlots()
{
    if (m_symbols.status().offersSlots())
        m_scenes.showPopupScene(slotsScene);
}

void CardShop::buySlots()
{
    if (m_scenes.isSceneOpen(slotsScene))
        m_buying->run(&CardShop::purchaseSlots, this);
}

QCoro::Task<Outcome> CardShop::purchaseSlots()
{
    auto outcome = Outcome::cancelled();
    if (!m_app.get<UserData>().tryJokerBailout(m_symbols.status().cardExtension.price)) {
        outcome = co_await buy({.path = "symbols/user/card-extension/buy", .handleBadConnection = false}, {},
                               [this] { return m_symbols.status().cardExtension.active; });
    }
    m_scenes.closeScene(slotsScene);
    co_return outcome;
}

void CardShop::triggerOffer()
{
    m_app.get<OfferManager>().trigger({.slug = offerSlug(), .force = true, .wanted = true});
}
