#include "boosters.h"

#include "app/player/userdata.h"
#include "app/session/session.h"
#include "assets/assetmanager.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/payment/paymentmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/playersplace.h"
#include "framework/scenes/shopscenes.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto inventoryScene = u"boosterinventoryv2/scenes/boosterinventory"_s;
static const auto visitedKey = u"First"_s;
static const auto spinEvent = u"booster-spin-decrease"_s;

static QVariantMap namedForScene(const BoosterData &booster)
{
    return {{u"type"_s, booster.type}, {u"multiplier"_s, booster.multiplier}, {u"spinCount"_s, booster.spinCount}};
}

Boosters::Boosters(App &app) : BaseFeature(app, u"booster-inventory"_s)
{
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this](const Purchase &purchase) {
        if (isActive())
            start(reloadAfterPurchase(purchase.itemSlug));
    });
    onLineReturned(app, this, [this] {
        noteDeed(); // what is under way may be older
        start(reload());
    });
    m_saleTimer.setInterval(1s); // checked every second, for a long timer would stand still while the device sleeps
    connect(&m_saleTimer, &QTimer::timeout, this, [this] {
        if (hasSaleBooster())
            return;
        m_saleTimer.stop();
        setDirty();
        const Unasked unasked;
        start(reload()); // what is on offer has changed with it
    });
}

QCoro::Task<bool> Boosters::initialize()
{
    on(u"suite_user_user-boosters"_s, [this](const Json &payload) { parseMessage(payload); });
    return reload();
}

QList<PlacedView> Boosters::views() const
{
    return {{.place = u"top bar"_s, .view = u"boosterinventoryv2/booster display"_s}};
}

QCoro::Task<Answer<Json>> Boosters::askForInventory(Endpoint endpoint, BoosterData about)
{
    QList<Json::Member> fields;
    if (about.exists())
        fields = {{"type", about.type}, {"multiplier", about.multiplier}};
    return ask<Json>(std::move(endpoint), fields);
}

QCoro::Task<bool> Boosters::reload()
{
    const bool isUnasked = Unasked::isNow();
    while (const auto running = m_reloading) {
        if (co_await *running) // it ends with what is newest then
            co_return true;
    }
    const Later<bool> done(app().scope());
    m_reloading = done;
    m_toldMeanwhile.clear();
    const auto answer = co_await read<Json>({.path = "user-boosters-v2/getV2", .unasked = isUnasked});
    m_reloading.reset();
    if (answer) {
        replace(BoosterInventory::read(answer.value));
        for (const auto &message : std::exchange(m_toldMeanwhile, {})) // these came while the answer was on its way
            take(message);
    }
    done.set(bool(answer));
    co_return bool(answer);
}

void Boosters::replace(const BoosterInventory &inventory)
{
    m_shown = m_inventory = inventory;
    if (const auto rows = inventory.rows(); rows != m_rows) {
        m_rows = rows;
        Q_EMIT rowsChanged();
    }
    m_saleTimer.stop();
    if (hasSaleBooster())
        m_saleTimer.start();
    setDirty();
}

void Boosters::merge(const BoosterInventory &newer)
{
    m_inventory.merge(newer);
    m_shown.merge(newer);
    setDirty();
}

void Boosters::parseMessage(const Json &payload)
{
    if (!payload)
        return;
    if (!payload.isObject()) {
        Log::error(u"Error while parsing socket response!"_s, "boosters");
        return;
    }
    const bool isSpin = payload["event"].toText() == spinEvent;
    if (isSpin && payload["updates"] && !payload["updates"].isArray()) {
        Log::breadcrumb(u"ParseMessage data"_s, payload);
        Log::error(u"Error while parsing 'booster-spin-decrease' socket! Its updates are no list."_s, "boosters");
        return;
    }
    if (m_reloading)
        m_toldMeanwhile += payload;
    const auto before = m_inventory;
    take(payload);
    if (isSpin)
        tellOfUsedUp(before);
    if (const auto updates = Records::readList<BoosterData>(payload["updates"]); isSpin && !updates.isEmpty())
        Q_EMIT boosterSpinsDecreased(updates);
}

/// A booster that has run out stops silently. When the player has another of its kind, he is reminded of it.
void Boosters::tellOfUsedUp(const BoosterInventory &before)
{
    for (const auto &booster : before.activeBoosters()) {
        const auto waiting = waitingBooster(booster.type);
        if (m_inventory.isBoosterActive(booster.type) || !waiting.exists())
            continue;
        tellOfWaiting(waiting, false);
        return;
    }
}

void Boosters::take(const Json &message)
{
    if (message["event"].toText() != spinEvent) {
        merge(BoosterInventory::read(message));
        return;
    }
    const auto updates = Records::readList<BoosterData>(message["updates"]);
    if (updates.isEmpty())
        return;
    m_inventory.updateSpinsCount(updates);
    for (const auto &update : updates) {
        if (m_shown.booster(update.type, update.multiplier).exists())
            m_shown.updateSpinsCount({update});
    }
    setDirty();
}

QCoro::Task<> Boosters::loadAndOpen(QString type)
{
    const QVariantMap parameter{{u"startCategory"_s, type.isEmpty() ? BoosterTypes::xpBooster : type}};
    const PlayersPlace place(app());
    const bool isKnown = co_await reload();
    if (place.isLeft())
        co_return;
    if (!isKnown) {
        app().get<Notifications>().showFailure();
    } else if (!scenes().isSceneOpen(inventoryScene)) {
        m_wantedType = type;
        scenes().showOverlayScene(inventoryScene, parameter);
    }
}

QCoro::Task<> Boosters::welcome()
{
    const int visit = ++m_visit;
    const auto hasLeft = [this, visit] { return visit != m_visit || !scenes().isSceneOpen(inventoryScene); };
    co_await app().scope().delay(0ms); // the screen that calls is still being made
    if (!hasLeft() && Preferences::get<int>(visitedKey) == 0) {
        Preferences::set(visitedKey, 1);
        co_await scenes().ask(u"boosterinventoryv2/scenes/splashscreenlayer"_s);
    }
    const auto waiting = co_await ask<QList<BoosterData>>({.path = "user-boosters-v2/freeBoosters", .force = true});
    if (hasLeft())
        co_return;
    QVariantList boosters;
    for (const auto &booster : waiting.value) {
        if (booster.exists())
            boosters += namedForScene(booster);
    }
    if (!boosters.isEmpty())
        co_await scenes().ask(u"boosterinventoryv2/scenes/freeboosterslayer"_s, {{u"boosters"_s, boosters}});
    Q_EMIT welcomed();
}

QCoro::Task<Outcome> Boosters::bookFreeBoosters()
{
    const auto before = m_inventory;
    auto answer = co_await askForInventory({"user-boosters-v2/bookFreeBoostersV2"});
    takeState(answer, [&] { replace(BoosterInventory::read(answer.value)); });
    co_return co_await settle(answer, [this] { return reload(); }, [&] { return m_inventory != before; });
}

void Boosters::activate(const QString &type, const QString &multiplier)
{
    if (const auto booster = m_shown.booster(type, multiplier); booster.isOpen())
        start(sendActivation(booster));
}

BoosterData Boosters::waitingBooster(const QString &type) const
{
    const auto owned = m_shown.allBoostersByStatus(BoosterStatus::Open);
    const auto best = std::ranges::find(owned.rbegin(), owned.rend(), type, &BoosterData::type);
    return best == owned.rend() ? BoosterData() : *best;
}

QCoro::Task<> Boosters::sendActivation(BoosterData booster)
{
    auto answer = co_await askForInventory({"user-boosters-v2/activateV2"}, booster);
    takeState(answer, [&] {
        m_shown.merge(BoosterInventory::read(answer.value));
        setDirty();
    });
    const auto isOn = [&] { return m_inventory.booster(booster.type, booster.multiplier).isActive(); };
    const auto outcome = co_await settle(answer, [this] { return reload(); }, isOn);
    if (!isDone(outcome)) {
        if (answer.sent)
            app().get<Notifications>().showFailure(outcome.textKey);
        co_return;
    }
    Q_EMIT boosterStatusChanged(m_shown.booster(booster.type, booster.multiplier));
}

void Boosters::openBuySpinsLayer(const QString &type, const QString &multiplier)
{
    using enum BoosterPurchaseTypes::Type;
    const auto booster = m_shown.booster(type, multiplier);
    const auto &user = app().get<UserData>();
    const auto way = booster.purchaseType();
    const QVariantMap parameter{{u"booster"_s, namedForScene(booster)}};
    if (way == None || booster.isFull())
        return;
    if (way == RealMoney)
        scenes().showPopupScene(u"boosterinventoryv2/scenes/buywithrealmoney"_s, parameter);
    else if (way == Jokers && user.walletJoker() < booster.buy.joker)
        scenes().showPopupScene(u"boosterinventoryv2/scenes/nojokerslayer"_s);
    else if (way == Jokers)
        scenes().showPopupScene(u"boosterinventoryv2/scenes/buywithjokers"_s, parameter);
    else if (user.walletChips() < booster.buy.chips)
        scenes().showPopupScene(u"boosterinventoryv2/scenes/nochipslayer"_s);
    else
        scenes().showPopupScene(u"boosterinventoryv2/scenes/buywithchips"_s, parameter);
}

void Boosters::buy(const QString &type, const QString &multiplier)
{
    using enum BoosterPurchaseTypes::Type;
    const auto booster = m_shown.booster(type, multiplier);
    auto &user = app().get<UserData>();
    const auto way = booster.purchaseType();
    if (way == Chips && user.walletChips() < booster.buy.chips)
        openBuySpinsLayer(type, multiplier);
    else if (way == Chips || (way == Jokers && !user.tryJokerBailout(booster.buy.joker.value_or(0))))
        m_buying->run(&Boosters::buySpins, this, booster);
}

QCoro::Task<Outcome> Boosters::buySpins(BoosterData booster)
{
    const auto spins = [&] { return m_inventory.booster(booster.type, booster.multiplier).spinCount; };
    const int before = spins();
    auto answer = co_await askForInventory({.path = "user-boosters-v2/buyV2", .handleBadConnection = false}, booster);
    takeState(answer, [&] { merge(BoosterInventory::read(answer.value)); });
    const auto outcome = co_await settle(answer, [this] { return reload(); }, [&] { return spins() > before; });
    unasked([this] { app().get<Session>().reload(); });
    if (isDone(outcome)) {
        Q_EMIT spinsBought(m_shown.booster(booster.type, booster.multiplier));
        switchOnIfWanted(booster);
    }
    co_return outcome;
}

QCoro::Task<Outcome> Boosters::book(QString type, Endpoint endpoint, QList<Json::Member> fields)
{
    const int before = m_inventory.spinsOf(type);
    const auto reply = co_await send(std::move(endpoint), std::move(fields));
    co_return co_await settle(reply, [this] { return reload(); }, [&] { return m_inventory.spinsOf(type) > before; });
}

QCoro::Task<> Boosters::reloadAfterPurchase(QString itemSlug)
{
    noteDeed(); // what is under way may be older than the purchase
    if (!co_await reload())
        co_return;
    const auto all = m_inventory.allBoosters();
    const auto bought = std::ranges::find(all, itemSlug, &BoosterData::itemSlug);
    const auto booster = itemSlug.isEmpty() || bought == all.end() ? BoosterData() : *bought;
    Q_EMIT spinsBought(booster);
    if (booster.exists())
        switchOnIfWanted(booster);
}

/// A booster that was bought beside an event is switched on at once. In the workshop the player does that himself.
void Boosters::switchOnIfWanted(const BoosterData &booster)
{
    if (m_inventory.isBoosterActive(booster.type))
        return;
    if (m_wantedType == booster.type || !scenes().isSceneOpen(inventoryScene))
        activate(booster.type, booster.multiplier);
    else
        start(tellOfBought(booster));
}

/// Tells of a booster that isn't switched on, else spin after spin would go by without it.
QCoro::Task<> Boosters::tellOfBought(BoosterData booster)
{
    const auto &notices = app().get<Notifications>();
    while (scenes().isPopUpVisible() || !notices.view().isEmpty()) // after the thanks and the line about a failure
        co_await app().scope().delay(500ms);
    if (!m_shown.isBoosterActive(booster.type))
        tellOfWaiting(booster, true);
}

void Boosters::tellOfWaiting(const BoosterData &booster, bool isNew)
{
    app().get<Notifications>().showInstead(
        {.view = u"boosterinventoryv2/notice"_s,
         .data = {{u"type"_s, booster.type}, {u"multiplier"_s, booster.multiplier}, {u"isNew"_s, isNew}},
         .time = 8s});
}

QStringList Boosters::types() const
{
    QStringList types;
    for (const auto &category : m_inventory.categories)
        types += category.type();
    return types;
}

int Boosters::turnAfter(int turn) const
{
    return BoosterTurn::after(turn, int(m_inventory.activeBoosters().size()), hasSaleBooster());
}

void Boosters::openShop(const QString &section) const
{
    app().get<ShopScenes>().showShopInBetween(section);
}

void Boosters::logMissingOffer(const QString &type) const
{
    Log::error(u"BoosterData must be not null : "_s + type, "boosters");
}

QString Boosters::themeOf(const QString &type) const
{
    if (type != BoosterTypes::plusCalendar2Booster)
        return {};
    const auto category = std::ranges::find(m_inventory.categories, type, &BoosterCategory::type);
    return category == m_inventory.categories.end() ? QString() : category->boosters.first().buy.theme;
}

// The backend may bring a kind or a theme that this version has no words for.
QString Boosters::knownText(const QString &key, const QString &fallback) const
{
    return app().get<LocalizationManager>().keyExists(key) ? key : fallback;
}

QString Boosters::nameKey(const QString &type) const
{
    const auto plain = knownText(u"rewards."_s + type, u"boosterinventoryv2.booster"_s);
    const auto theme = themeOf(type);
    return theme.isEmpty() ? plain : knownText(u"pluscalendar2.booster_"_s + theme, plain);
}

QString Boosters::descriptionKey(const QString &type) const
{
    const auto plain = knownText(u"boosterinventoryv2.desc_"_s + type, {});
    const auto theme = themeOf(type);
    return theme.isEmpty() ? plain : knownText(u"pluscalendar2.booster_"_s + theme, plain);
}

QString Boosters::iconAddress(const QString &type, const QString &multiplier) const
{
    // The reward's picture, which a calendar may have replaced by that of its theme.
    const SerializedReward reward{
        .multiplier = multiplier.isEmpty() ? u"1"_s : multiplier, .type = type, .theme = themeOf(type)};
    const auto address = app().get<RewardHelper>().toReward(reward).image;
    return app().get<AssetManager>().doesAddressableExist(address, Asset::Type::Picture) ? address
                                                                                         : u"boosters/rocket"_s;
}

void Boosters::handleReward(QString &key, SerializedReward &) const
{
    static const std::pair<QString, QStringList> aliases[]{
        {BoosterTypes::jackpotBooster, {u"jackpotspinbooster"_s, u"jackpot-spin-booster"_s, u"jackpotspin-booster"_s}},
        {BoosterTypes::piggyBankBooster,
         {u"piggy-bank-spin-booster"_s, u"piggybankspinbooster"_s, u"piggybankbooster"_s, u"piggybank-booster"_s,
          u"piggybank-spin-booster"_s}},
        {BoosterTypes::clubsLevelBooster,
         {u"clubslevelspinbooster"_s, u"clubslevelbooster"_s, u"clubslevel-spinbooster"_s,
          u"clubs-level-spin-booster"_s}},
        {BoosterTypes::clubsChallengeBooster,
         {u"clubschallengespinbooster"_s, u"clubschallengebooster"_s, u"clubschallenge-spinbooster"_s,
          u"clubs-challenge-spin-booster"_s}}};
    for (const auto &[slug, others] : aliases) {
        if (others.contains(key))
            key = slug;
    }
}

RewardLook Boosters::rewardLook(const SerializedReward &reward) const
{
    if (reward.type != BoosterTypes::jackpotBooster || reward.subType.isEmpty())
        return {};
    return {.image = u"rewards/%1_%2"_s.arg(reward.type, reward.subType)};
}
