#include "threeluckysymbols.h"

#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/inventory.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "features/calendars/pluscalendar/pluscalendar.h"
#include "features/minigames/common/stake.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/settle.h"
#include "framework/features/teaseractions.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/confirmation.h"
#include "framework/start/startup.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto inventoryItemType = u"match-three-card"_s;
static constexpr auto logTag = "match3";
static const auto askAgain = u"card left"_s;

static const auto shopScene = u"threeluckysymbols/scenes/buyscene"_s;
static const auto deluxeShopScene = u"threeluckysymbolsdeluxe/scenes/threeluckysymbolsdeluxebuyscene"_s;

/// The screens of the kinds of cards.
static const QHash<QString, QString> &cardScenes()
{
    static const QHash<QString, QString> scenes{
        {u"chips"_s, u"threeluckysymbols/scenes/threeluckysymbolsscene"_s},
        {u"joker"_s, u"threeluckysymbolsjoker/scenes/threeluckysymbolsjokerscene"_s},
        {u"deluxe-chips"_s, u"threeluckysymbolsdeluxe/scenes/threeluckysymbolsdeluxescene"_s},
        {u"deluxe-joker"_s, u"threeluckysymbolsdeluxe/scenes/threeluckysymbolsdeluxescenejoker"_s}};
    return scenes;
}

ThreeLuckySymbols::ThreeLuckySymbols(App &app) : BaseFeature(app, u"match-three"_s)
{
    connect(&app.get<PlusCalendar>(), &PlusCalendar::pauseChanged, this, &ThreeLuckySymbols::setPaused);
    app.get<TeaserActions>().add(u"openmatch3deluxe"_s,
                                 [this](auto) { scenes().showOverlayScene(deluxeShopScene, {}, false); });
}

QCoro::Task<bool> ThreeLuckySymbols::initialize()
{
    connect(&app().get<BaseScenes>(), &BaseScenes::playSceneActivated, this, [this] { m_isAside = false; });
    connect(&app().get<InventoryData>(), &InventoryData::itemAdded, this, [this](const InventoryItem &item) {
        if (item.type == inventoryItemType)
            init();
    });
    co_return true;
}

void ThreeLuckySymbols::onHeartbeat(const Heartbeat &)
{
    clearDelayedActionWithId(this, askAgain);
    if (match3Available())
        init();
}

bool ThreeLuckySymbols::match3Available() const
{
    const auto heartbeat = app().get<DataManager>().currentHeartbeat();
    if (heartbeat && heartbeat->matchThree.active)
        return true;
    const auto &held = app().get<InventoryData>().available();
    return std::ranges::any_of(held, [](const auto &item) {
        return item.type == inventoryItemType && (!item.value.isNumber() || item.value.toInteger() > 0);
    });
}

void ThreeLuckySymbols::init()
{
    if (m_isPaused) {
        m_pendingStart = true;
        return;
    }
    if (m_wanted || m_isAside || isCardOpen())
        return;
    m_wanted = true;
    start(fetch(), logTag);
}

void ThreeLuckySymbols::setPaused(bool paused)
{
    m_isPaused = paused;
    if (!paused && std::exchange(m_pendingStart, false))
        init();
}

QString ThreeLuckySymbols::sceneOf(const QString &type)
{
    return cardScenes().value(type);
}

bool ThreeLuckySymbols::isCardOpen() const
{
    return std::ranges::any_of(cardScenes(), [this](const auto &scene) { return scenes().isSceneOpen(scene); });
}

QCoro::Task<bool> ThreeLuckySymbols::fetch()
{
    const auto done = qScopeGuard([this] { m_wanted = false; });
    // A card from the last run, or one that the player has put aside, waits for the lobby.
    const bool isNew = app().get<StartUp>().isStarted() && (!hasData() || data().isOver());
    // until the whole inventory is known, which comes item by item
    co_await app().scope().delay(std::chrono::milliseconds(0));
    const auto card = co_await unasked(
        [this] { return read<ScratchCardData>({.path = "match-three/get", .at = "matchThreeCard"}); });
    if (!card) {
        if (card.json)
            Log::trace(u"Three Lucky Symbols"_s, u"OnInitRequestSuccess() got null data!"_s, logTag);
        co_return bool(card.json); // he has none
    }
    if (isCardOpen() || m_isAside) // he has closed it already
        co_return true;
    m_data = *card;
    openCard(isNew ? Occasion::News : Occasion::Missed);
    setDirty();
    co_return true;
}

void ThreeLuckySymbols::openCard(Occasion occasion)
{
    if (m_data->stage() == ScratchCardData::Collected)
        return;
    const auto scene = sceneOf(m_data->type);
    const bool isPaid = std::exchange(m_isPaid, false);
    if (scene.isEmpty()) {
        Log::error(u"Match3 - InvalidScenePath not implemented yet! Type: "_s + m_data->type, logTag);
    } else if ((isPaid || m_buying->isBusy()) && !openShop().isEmpty()) {
        showCard();
    } else {
        m_shop.clear();
        scenes().queueOverlayScene(scene, occasion);
    }
}

QString ThreeLuckySymbols::openShop() const
{
    return scenes().isSceneOpen(shopScene)      ? shopScene
        : scenes().isSceneOpen(deluxeShopScene) ? deluxeShopScene
                                                : QString();
}

/// Opens the card, and remembers the shop that the player comes back to.
void ThreeLuckySymbols::showCard()
{
    m_shop = openShop();
    scenes().showOverlayScene(sceneOf(data().type), {}, false);
}

QCoro::Task<Outcome> ThreeLuckySymbols::showNext(QString after)
{
    ScratchCardData card;
    const bool isKnown = co_await reload(card);
    const auto next = isKnown && card.stage() != ScratchCardData::Collected ? sceneOf(card.type) : QString();
    if (!scenes().isSceneOpen(after))
        co_return true;
    if (next.isEmpty()) {
        if (m_shop.isEmpty() || !scenes().showOverlayScene(std::exchange(m_shop, {}), {}, false))
            scenes().closeScene(after);
        co_return true;
    }
    m_data = card;
    setDirty();
    if (scenes().isSceneOpen(next))
        scenes().reloadOverlay();
    else
        scenes().showOverlayScene(next, {}, false);
    co_return true;
}

QCoro::Task<Outcome> ThreeLuckySymbols::showBought(Reply bought)
{
    if (isRefused(bought))
        co_return outcomeOf(bought);
    m_isAside = false;
    m_isPaid = !isCardOpen();
    if (m_isPaused)
        init();
    else if (bought)
        co_await fetch();
    else // an open card proves the purchase
        co_return co_await settle(bought, [this] { return fetch(); }, [this] { return isCardOpen(); });
    co_return outcomeOf(bought);
}

/// The next card comes with the heartbeat. It is asked for again, because right after another one the backend refuses
/// it.
void ThreeLuckySymbols::cardClosed()
{
    m_isAside = hasData() && !data().isOver() && !isCardOpen();
    const auto reload = [this] { app().get<Session>().reload(); };
    reload();
    delayActionWithId(this, askAgain, reload, 4100ms);
}

void ThreeLuckySymbols::goOn()
{
    if (std::exchange(m_isAside, false))
        delayAction(this, [this] { showCard(); }, 0ms);
}

/// An empty one when the player has none any more.
QCoro::Task<bool> ThreeLuckySymbols::reload(ScratchCardData &card)
{
    const auto answer = co_await read<Json>({.path = "match-three/get", .at = ""});
    if (answer)
        card = Records::read<ScratchCardData>(answer.at("matchThreeCard"));
    co_return bool(answer);
}

/// Symbols may have been turned on another device, or while no answer came.
QCoro::Task<bool> ThreeLuckySymbols::renewCard()
{
    if (!co_await reload(m_told))
        co_return false;
    if (m_told.type == data().type) {
        m_data = m_told;
        setDirty();
    }
    co_return true;
}

QCoro::Task<Outcome> ThreeLuckySymbols::sendReveal(int tile)
{
    const auto card
        = co_await ask<ScratchCardData>({.path = "match-three/reveal", .at = "matchThreeCard"}, {{"field", tile}});
    m_told = *card;
    const auto isTurned = [&] { return m_told.type == data().type && m_told.revealed.contains(tile); };
    const auto outcome = co_await settle(card, [this] { return renewCard(); }, isTurned);
    if (card) {
        m_data = m_told;
        setDirty();
    }
    if (!isDone(outcome))
        co_return outcome;
    if (!m_told.revealed.contains(tile)) {
        Log::error(u"Requested tile not in reveal response"_s, logTag);
        co_return false;
    }
    co_return true;
}

QCoro::Task<Outcome> ThreeLuckySymbols::sendCollect()
{
    const auto card = co_await ask<ScratchCardData>({.path = "match-three/collect", .at = "matchThreeCard"});
    m_told = *card;
    if (card) {
        m_data = *card;
        setDirty();
    }
    const auto hasGone = [&] { // or made way for a new one
        return m_told.stage() == ScratchCardData::New || m_told.stage() == ScratchCardData::Collected;
    };
    const auto &done = data();
    QList<SerializedReward> won;
    if (done.chips() > 0)
        won += SerializedReward::of(u"chips"_s, done.chips());
    if (done.jokers() > 0)
        won += SerializedReward::of(u"joker"_s, done.jokers());
    co_return co_await settle(card, [this] { return reload(m_told); }, hasGone, won);
}

QCoro::Task<Outcome> ThreeLuckySymbols::buyForJokers(QString id)
{
    const auto option = std::ranges::find(m_saleOptions, id, &ScratchCardOption::id);
    if (option == m_saleOptions.end())
        co_return false;
    if (app().get<UserData>().walletJoker() < option->price) {
        co_await Confirmation::offerJokers(app());
        co_return Outcome::cancelled();
    }
    co_return co_await showBought(
        co_await send({.path = "match-three-sale/buy", .handleBadConnection = false}, {{"itemId", id}}));
}

QCoro::Task<Outcome> ThreeLuckySymbols::buyForChips(QString id)
{
    const auto option = std::ranges::find(m_deluxeOptions, id, &ScratchCardOption::id);
    if (option == m_deluxeOptions.end())
        co_return false;
    const auto price = option->chipsPrice;
    if (!co_await Stake::canPay(app(), price))
        co_return Outcome::cancelled();
    const auto answer = co_await Confirmation::ask(app(),
                                                   {.icon = u"threeluckysymbols/small deluxe"_s,
                                                    .headline = Format::toChipString(price),
                                                    .description = text(u"threeluckysymbolsdeluxe.confirm"_s),
                                                    .confirmButton = text(u"threeluckysymbolsdeluxe.buy"_s),
                                                    .cancelButton = text(u"div.no_button"_s)});
    if (answer != Confirmation::Button::Confirm)
        co_return Outcome::cancelled();
    co_return co_await showBought(
        co_await send({.path = "match-three-deluxe/buy", .handleBadConnection = false}, {{"itemId", id}}));
}

void ThreeLuckySymbols::handleReward(QString &key, SerializedReward &) const
{
    static const QStringList names{u"matchthreechips"_s, u"matchthree_chips"_s, u"match_three_chips"_s,
                                   u"match_three"_s,     u"matchthree"_s,       u"matchthreecard"_s,
                                   u"match-three-card"_s};
    if (names.contains(key))
        key = u"matchthree_blue"_s;
}
