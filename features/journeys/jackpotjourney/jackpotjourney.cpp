#include "jackpotjourney.h"

#include "app/player/userdata.h"
#include "assets/content/dlcmanager.h"
#include "features/slots/goldenslot/goldenslot.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/sceneparameter.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using JackpotChart::JourneyStatus;

static constexpr char jackpotTag[] = "JackpotJourney";
static const auto selectionScene = u"jackpotjourney/scenes/journeymapselection"_s;
static const auto newStartScene = u"jackpotjourney/scenes/jackpotjourneynewstart"_s;

JackpotJourney::JackpotJourney(App &app) : BaseFeature(app, u"journey3"_s)
{
    onLineReturned(app, this, [this] { start(refreshJourney()); });
    // A purchase from an earlier run or attempt names no item, so it may have begun a chart.
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this](const Purchase &purchase) {
        if (isActive() && purchase.itemSlug.isEmpty() && purchase.cartId.isEmpty())
            start(refreshJourney(), jackpotTag);
    });
}

QCoro::Task<bool> JackpotJourney::initialize()
{
    on(u"_user_journey3"_s, [this](const Json &payload) { parse(payload); });
    m_worldsWereOn = areWorldsOn();
    if (auto *worlds = app().get<FeatureList>().find(u"journey4"_s))
        connect(worlds, &BaseFeature::updated, this, &JackpotJourney::followWorlds, Qt::UniqueConnection);
    co_await refreshJourney(); // without an answer the map list asks again
    co_return true;
}

bool JackpotJourney::areWorldsOn() const
{
    const auto *worlds = app().get<FeatureList>().find(u"journey4"_s);
    return worlds && worlds->isEnabled();
}

/// The worlds change with every round of a game; this feature only follows whether they are on.
void JackpotJourney::followWorlds()
{
    const bool on = areWorldsOn();
    if (std::exchange(m_worldsWereOn, on) != on)
        setDirty();
}

QList<Teaser> JackpotJourney::teasers() const
{
    QList<Teaser> teasers{{.type = Teaser::Type::Game, .view = u"jackpotjourney/teaser/journeygameviewteaser"_s}};
    if (!areWorldsOn())
        teasers += {.type = Teaser::Type::Feature, .view = u"jackpotjourney/teaser/feature teaser"_s};
    if (!journeyWorldsTransition()) {
        teasers += {.type = Teaser::Type::Bar, .view = u"jackpotjourney/teaser/journey bar teaser"_s};
        teasers += {.type = Teaser::Type::Tab, .view = u"jackpotjourney/teaser/tab teaser"_s};
    }
    return teasers;
}

// What the backend tells

void JackpotJourney::parse(const Json &payload)
{
    const auto event = payload["event"].toText();
    const bool achieved = event == u"task-achieved";
    if (!achieved && event != u"task-progress") {
        Log::warning(event + u" <- not processed"_s, jackpotTag);
        return;
    }
    for (const auto &node : payload["nodes"]) {
        for (const auto &task : node["tasks"]) {
            const int id = int(task["id"].toInteger());
            if (achieved)
                Q_EMIT taskAchieved(id);
            else
                Q_EMIT taskProgressed(id, int(task["progress"].toInteger()));
        }
    }
    if (achieved) // often several at once
        delayActionWithId(this, u"achieved"_s, [this] { start(refreshJourney(), jackpotTag); }, 300ms);
}

QCoro::Task<bool> JackpotJourney::refreshJourney()
{
    const auto reply = co_await read<Json>({.path = "journey3/journey/get-v2", .at = ""});
    if (reply)
        apply(reply.at("data"));
    co_return bool(reply);
}

void JackpotJourney::apply(const Json &data)
{
    if (!data.isObject())
        return;
    m_state = Records::read<JackpotState>(data);
    watchEnd();
    setDirty();
}

/// Asks the backend once more when the chart's time has run out.
void JackpotJourney::watchEnd()
{
    const auto left = m_state.expired.isValid() ? now().msecsTo(m_state.expired) : 0;
    clearDelayedActionWithId(this, u"end"_s);
    if (left > 0)
        delayActionWithId(
            this, u"end"_s, [this] { start(refreshJourney(), jackpotTag); },
            std::chrono::milliseconds(std::min<qint64>(left + 300, 24 * 3600 * 1000)));
}

JackpotNode JackpotJourney::nodeAt(int index) const
{
    const auto node = std::ranges::find(m_state.nodes, index, &JackpotNode::index);
    return node == m_state.nodes.end() ? JackpotNode() : *node;
}

JackpotNode JackpotJourney::finalNode() const
{
    const auto last = std::ranges::find(m_state.nodes, JackpotChart::NodeType::RewardFinal, &JackpotNode::type);
    return last == m_state.nodes.end() ? JackpotNode() : *last;
}

bool JackpotJourney::hasGoldenSlot() const
{
    return app().get<GoldenSlot>().hasGoldenSlot();
}

QString JackpotJourney::pictureOf(const QString &game) const
{
    return Game::artOf(game, Game::Art::Thumbnail);
}

QString JackpotJourney::nameOf(const QString &game) const
{
    const auto *known = app().get<GamesManager>().game(game);
    return known ? known->title : game;
}

QCoro::Task<Answer<QList<JackpotTask>>> JackpotJourney::tasksOf(int node)
{
    co_return co_await read<QList<JackpotTask>>({"journey3/node/tasks/get"}, {{"slug", node}});
}

// Where it leads

void JackpotJourney::openMainScene(const QStringList &)
{
    if (app().get<UserData>().level() >= activateLevel())
        openJourneyMap();
}

void JackpotJourney::openJourneyMap()
{
    start(chooseMap(), jackpotTag);
}

QCoro::Task<bool> JackpotJourney::askForMaps()
{
    auto answer = co_await read<QList<JackpotMapOffer>>({.path = "journey3/map-selector/get", .at = "data/maps"});
    if (!answer) {
        Log::error(u"JourneyFeature OpenJourneyMap - mapResponse.Data.Maps is not set!"_s, jackpotTag);
        co_return false;
    }
    m_offers = std::move(answer.value);
    m_offers.removeIf([](const JackpotMapOffer &map) { return map.slug.isEmpty(); });
    co_return true;
}

/// Fetches the pictures as well: without them the player can't choose.
QCoro::Task<bool> JackpotJourney::prepareMaps()
{
    if (!std::exchange(m_justAsked, false) && !co_await askForMaps())
        co_return false;
    const auto offers = m_offers;
    std::vector<QCoro::Task<bool>> pictures;
    for (const auto &map : offers)
        pictures.push_back(app().get<DlcManager>().preload(u"jackpotjourney/"_s + map.slug));
    QList<JackpotMapOffer> shown;
    int known = 0;
    auto picture = pictures.begin();
    for (const auto &map : offers) {
        if (!co_await *picture++)
            continue;
        ++known;
        if (!map.isBlocked())
            shown += map;
    }
    std::ranges::stable_partition(shown, [this](const auto &map) { return map.slug == m_state.map; });
    m_maps = std::move(shown);
    m_manyMaps = known > 3;
    Q_EMIT mapsChanged();
    co_return known > 0 || offers.isEmpty();
}

JackpotMapOffer JackpotJourney::mapOf(const QString &slug) const
{
    const auto map = std::ranges::find(m_maps, slug, &JackpotMapOffer::slug);
    return map == m_maps.end() ? m_maps.value(0) : *map;
}

QCoro::Task<> JackpotJourney::chooseMap()
{
    const PlayersPlace place(app());
    const bool known = co_await askForMaps();
    if (place.isLeft())
        co_return;
    if (known && m_offers.size() == 1 && isUnderWay()) {
        continueJourney();
    } else {
        m_justAsked = known; // else the selection asks once more, and says when that fails too
        showMapSelection();
        m_justAsked = false; // in case the selection was open already and hasn't asked
    }
}

JackpotMapOffer JackpotJourney::offerIn(const QVariant &parameter)
{
    return recordIn<JackpotMapOffer>(parameter);
}

void JackpotJourney::showMapSelection()
{
    if (isActive())
        scenes().showOverlayScene(selectionScene);
}

void JackpotJourney::continueJourney()
{
    if (!isActive())
        scenes().showPopupScene(u"jackpotjourney/scenes/jackpotjourneyhelp"_s);
    else if (isCollectable())
        scenes().showPopupScene(u"jackpotjourney/scenes/jackpotjourneytreasure"_s);
    else if (m_state.shownStatus() == JourneyStatus::Running)
        beginMap();
    else
        showMapSelection();
}

void JackpotJourney::beginMap()
{
    if (const auto game = m_state.latestGameTask(); !game.isEmpty())
        app().get<GamesManager>().playGame(game, {{u"event"_s, name()}});
}

// What the player does

QCoro::Task<Outcome> JackpotJourney::activate(QString slug, int jokers)
{
    if (jokers > 0 && app().get<UserData>().tryJokerBailout(jokers)) {
        scenes().closeScene(newStartScene);
        co_return Outcome::cancelled();
    }
    const auto before = m_state.expired;
    const PlayersPlace place(app());
    const auto reply = co_await send({.path = "journey3/map-selector/select", .handleBadConnection = false},
                                     {{"map", slug}, {"price", jokers}});
    if (reply)
        co_await refreshJourney();
    const auto hasBegun = [=, this] { return isUnderWay() && m_state.map == slug && m_state.expired != before; };
    const auto outcome = co_await settle(reply, [this] { return refreshJourney(); }, hasBegun);
    if (isDone(outcome))
        openMap(place);
    co_return outcome;
}

QCoro::Task<Outcome> JackpotJourney::purchase(JackpotMapOffer map)
{
    const PlayersPlace place(app());
    const auto cart = co_await ask<JackpotCart>({"journey3/map-selector/buy"}, {{"map", map.slug}});
    if (!cart)
        co_return cart;
    if (cart->shoppingCartId.isEmpty()) {
        Log::error(u"PurchaseMap response ShoppingCartId ist not set Slug:"_s + map.slug, jackpotTag);
        co_return false;
    }
    const auto purchase = co_await app().get<PaymentManager>().purchase(
        {.tier = map.shopItem.mobileUsdPrice, .isOffer = true, .cartId = cart->shoppingCartId, .showSummary = false});
    if (purchase.outcome == PurchaseOutcome::Recovered && co_await refreshJourney() && m_state.map == map.slug)
        scenes().closeScene(newStartScene); // an earlier purchase has begun this chart already
    if (!purchase.isBought())
        co_return Outcome::cancelled(); // the player has been told
    co_await refreshJourney();
    openMap(place);
    co_return true;
}

void JackpotJourney::openMap(const PlayersPlace &askedAt)
{
    if (askedAt.isLeft()) {
        app().get<Notifications>().showDone(u"jackpotjourney.ready"_s, u"jackpotjourney/chart"_s);
        return;
    }
    scenes().closeScene(newStartScene);
    scenes().closeScene(selectionScene);
    beginMap();
}

QCoro::Task<Outcome> JackpotJourney::collectReward(int node)
{
    const auto rewards = nodeAt(node).rewards;
    const auto reply = co_await send({"journey3/node/reward/collect"}, {{"slug", node}});
    if (reply)
        start(refreshJourney(), jackpotTag);
    const auto isPaid = [=, this] { return !isUnderWay() || nodeAt(node).isFinished(); };
    co_return co_await settle(reply, [this] { return refreshJourney(); }, isPaid, rewards);
}

QCoro::Task<Outcome> JackpotJourney::collectStar(int node, int task)
{
    const int before = nodeAt(node).starsCollected;
    auto reply
        = co_await ask<Json>({.path = "journey3/node/task/collect", .at = ""}, {{"slug", node}, {"taskId", task}});
    takeState(reply, [&] { apply(reply.at("data")); });
    const auto isPaid = [=, this] { return nodeAt(node).starsCollected > before; };
    auto outcome = co_await settle(reply, [this] { return refreshJourney(); }, isPaid);
    const auto tasks = co_await tasksOf(node);
    if (!tasks)
        co_return outcome;
    const auto collected = std::ranges::find(*tasks, task, &JackpotTask::id);
    if (isDone(outcome) && collected != tasks->end())
        outcome.rewards = collected->rewards;
    Q_EMIT tasksChanged(node, *tasks);
    co_return outcome;
}

QCoro::Task<Outcome> JackpotJourney::finishTask(int node, int task)
{
    if (!co_await Confirmation::askForJokers(app(), finishTaskPrice()))
        co_return Outcome::cancelled();
    const int before = nodeAt(node).starsCollectable;
    auto tasks = co_await ask<QList<JackpotTask>>({"journey3/node/task/finish"}, {{"slug", node}, {"taskId", task}});
    if (tasks)
        start(refreshJourney(), jackpotTag);
    const auto isPaid = [=, this] { return nodeAt(node).starsCollectable > before; };
    const auto outcome = co_await settle(tasks, [this] { return refreshJourney(); }, isPaid);
    if (!tasks || tasks->isEmpty())
        tasks = co_await tasksOf(node);
    if (tasks)
        Q_EMIT tasksChanged(node, *tasks);
    co_return outcome;
}
