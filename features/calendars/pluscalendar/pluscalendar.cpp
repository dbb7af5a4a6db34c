#include "pluscalendar.h"

#include "app/player/datamanager.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "app/start/splittests.h"
#include "features/calendars/common/varianttext.h"
#include "features/status/boosters/boosters.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto missedCheck = u"check_missed_reward"_s;
static const auto timeWatch = u"watch_time"_s;
static const auto collectScene = u"/scenes/CollectRewardScene"_s;

PlusCalendar::PlusCalendar(App &app) : BaseEvent(app, u"plus-calendar"_s)
{
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this] {
        Q_EMIT purchased();
        if (m_loaded && !m_waitsForPurchase && isActive())
            start(reloadAfterPurchase());
    });
    onLineReturned(app, this, [this] { requestData(); });
    connect(&app.get<Boosters>(), &Boosters::updated, this, [this] { setDirty(); });
    // The popup of the next missed gift may open before the last one has gone.
    connect(&scenes(), &ScenesManager::sceneActivated, this, [this](const QString &scene) {
        if (m_lastCollectedStage >= 0 && scene == address(collectScene).toLower())
            setPaused(true);
    });
    connect(&scenes(), &ScenesManager::sceneRemoved, this, [this](const QString &scene) {
        if (scene == address(collectScene).toLower())
            setPaused(false);
    });
}

const QStringList &PlusCalendar::themes()
{
    static const QStringList all{u"default"_s, u"winter"_s};
    return all;
}

QString PlusCalendar::theme() const
{
    const auto variant = config().outputData["variant"].toText();
    return themes().contains(variant) ? variant : themes().first();
}

QString PlusCalendar::key(const QString &text) const
{
    // the backend may name a variant that is newer than this client
    const auto variant = config().outputData["variant"].toText();
    return variantKey(app().get<LocalizationManager>(), u"pluscalendar"_s, variant, text);
}

bool PlusCalendar::isEvent(const EventConfigResponseData &config) const
{
    return config.eventType == u"plus-calendar" && !config.outputData["variant"].toText().isEmpty();
}

QCoro::Task<bool> PlusCalendar::activate()
{
    on(u"_user_plus-calendar"_s, [this](const Json &payload) { parseMessage(payload); });
    co_return co_await reload();
}

bool PlusCalendar::isHeld() const
{
    return scenes().isSceneOpen(address(collectScene));
}

/// With other dates it goes on, and is only read anew.
void PlusCalendar::deactivate()
{
    for (const auto *scene :
         {"CollectRewardScene", "UnlockRewardScene", "UnlockAllScene", "SinglePlusScene", "PlusScene", "HelpScene"}) {
        for (const auto &theme : themes()) {
            if (isWanted() && theme == this->theme())
                continue;
            const auto address = u"pluscalendar%1/scenes/%2"_s.arg(theme, QLatin1StringView(scene));
            scenes().closeScene(address);
            if (!isWanted())
                scenes().dropQueued(address);
        }
    }
    clearDelayedActionWithId(this, timeWatch);
    clearDelayedActionWithId(this, missedCheck);
    m_nextChange = {};
    if (!isWanted() || !isHeld()) {
        setPaused(false);
        m_lastCollectedStage = -1;
    }
    if (isWanted())
        return;
    m_loaded = false;
    m_data = {};
}

void PlusCalendar::started()
{
    const auto test = app().get<SplitTests>().get(u"directly-open-slot"_s);
    if (!test || !test->active || test->groupName == u"none")
        delayAction(this, [this] { greet(); }, 1s);
}

void PlusCalendar::greet()
{
    const auto &heartbeat = app().get<DataManager>().currentHeartbeat();
    if (!heartbeat || m_plusLayerAutoStarted || !sellsPass())
        return;
    const auto &layer = heartbeat->eventPlusLayer;
    if (!layer.showOnStart || layer.eventType != name())
        return;
    m_plusLayerAutoStarted = true;
    const bool one = m_data.plusShopItems.size() < 2;
    scenes().queuePopupScene(address(one ? u"/scenes/SinglePlusScene"_s : u"/scenes/PlusScene"_s), Occasion::Offer);
}

QCoro::Task<bool> PlusCalendar::reload()
{
    auto answer = co_await read<GoalCalendar>({"plus-calendar/calendar/get"});
    if (!answer || !isWanted()) // it may have ended meanwhile
        co_return false;
    m_data = std::move(answer.value);
    m_data.resolveTimes(now());
    m_nextChange = m_data.nextChange(now());
    m_loaded = true;
    watchTime();
    setDirty();
    checkMissedPlusRewards();
    co_return true;
}

/// Reads the calendar anew when a day ends, also while the player looks at it.
void PlusCalendar::watchTime()
{
    if (!m_nextChange.isValid())
        return;
    const std::chrono::milliseconds left(now().msecsTo(m_nextChange.addSecs(1)));
    if (left > 0ms) {
        delayActionWithId(this, timeWatch, [this] { watchTime(); }, std::min<std::chrono::milliseconds>(left, 24h));
        return;
    }
    m_nextChange = {};
    requestData();
}

/// The backend books the pass some seconds after the payment.
QCoro::Task<> PlusCalendar::reloadAfterPurchase()
{
    m_waitsForPurchase = true;
    co_await app().scope().delay(5s);
    m_waitsForPurchase = false;
    if (m_loaded && !m_data.plusEnabled)
        co_await unasked([this] { return reload(); });
}

GoalLeaf PlusCalendar::today() const
{
    const auto *current = m_data.currentStage();
    return current ? GoalLeaf::of(*current, m_data.plusEnabled) : GoalLeaf();
}

GoalLeaf PlusCalendar::leaf(int number) const
{
    const auto *stage = m_data.stage(number);
    return stage ? GoalLeaf::of(*stage, m_data.plusEnabled) : GoalLeaf();
}

int PlusCalendar::todayRow() const
{
    const auto all = leaves();
    const auto found = std::ranges::find_if(all, &GoalLeaf::running);
    return found == all.end() ? -1 : int(found - all.begin());
}

bool PlusCalendar::hasBoosterSpins() const
{
    return app().get<Boosters>().inventory().isBoosterActive(BoosterTypes::plusCalendarBooster);
}

QList<PassBox> PlusCalendar::passes() const
{
    return m_data.passes(
        {.keyOf = [this](const SerializedReward &reward) { return app().get<RewardHelper>().toReward(reward).key; },
         .isLeftOut =
             [](const QString &key) {
                 return key == u"chips" || key.contains(u"cosmetic") || key.contains(u"jackpotjoker")
                     || key.contains(u"premiumshopcurrency") || key.contains(u"loyaltypoints");
             }});
}

int PlusCalendar::unlockAllPrice() const
{
    const auto *gift = m_data.runningGift();
    return gift ? gift->jokerPrice : 0;
}

QString PlusCalendar::giftCount() const
{
    return u"%1/%2"_s.arg(m_data.giftsDone()).arg(m_data.giftsTotal());
}

void PlusCalendar::show(const QString &scene, const QVariantMap &parameter)
{
    scenes().showPopupScene(address(scene), parameter);
}

void PlusCalendar::openMainScene(const QStringList &parameters)
{
    if (!standing().active)
        return;
    if (parameters.value(0) == u"plus")
        showPlusScene();
    else if (parameters.value(0) == u"help")
        showHelpScene();
    else
        app().get<GamesManager>().playLastGame();
}

void PlusCalendar::showPlusScene()
{
    if (!m_data.plusShopItems.isEmpty())
        show(m_data.plusShopItems.size() < 2 ? u"/scenes/SinglePlusScene"_s : u"/scenes/PlusScene"_s);
}

void PlusCalendar::showUnlockAllScene()
{
    if (m_data.runningGift())
        show(u"/scenes/UnlockAllScene"_s);
}

void PlusCalendar::showUnlockRewardScene(int number)
{
    show(u"/scenes/UnlockRewardScene"_s, {{u"stage"_s, number}, {u"isMissedReward"_s, false}});
}

void PlusCalendar::holdOffers(bool held)
{
    auto &offers = app().get<OfferManager>();
    held ? offers.blockOffersWithTimer(name(), 20s) : offers.unblockOffers(name());
}

void PlusCalendar::openBoosters()
{
    app().get<Boosters>().openInventoryScene(BoosterTypes::plusCalendarBooster);
}

void PlusCalendar::collectLeaf(int number)
{
    const auto *stage = m_data.stage(number);
    if (stage && stage->collectedRewardsFree && m_data.plusEnabled && !stage->collectedRewardsPlus)
        collectPlus(number);
    else
        collectStage(number);
}

void PlusCalendar::collectStage(int number, bool isMissedReward)
{
    if (isMissedReward && number == m_lastCollectedStage) {
        Log::warning(u"Stage %1 already collected -> Cancel"_s.arg(number));
        return;
    }
    m_lastCollectedStage = isMissedReward ? number : -1;
    const QVariantMap parameter{{u"stage"_s, number}, {u"isMissedReward"_s, isMissedReward}};
    if (isMissedReward) // missed while the player was away, or opened by a pass that he has just bought
        scenes().queuePopupScene(address(collectScene), isActive() ? Occasion::News : Occasion::Missed, parameter);
    else
        show(collectScene, parameter);
}

void PlusCalendar::checkMissedPlusRewards(int startDelay)
{
    clearDelayedActionWithId(this, missedCheck);
    if (startDelay > 0) {
        delayActionWithId(this, missedCheck, [this] { checkMissedPlusRewards(); }, std::chrono::seconds(startDelay));
        return;
    }
    const auto *missed = m_data.missedStage();
    if (!missed || missed->number == m_lastCollectedStage)
        return;
    if (scenes().isSceneOpen(address(collectScene))) // a day is being collected: the next answer asks again
        return;
    collectStage(missed->number, true);
    app().get<OfferManager>().blockOffersWithTimer(name(), 20s);
}

void PlusCalendar::setPaused(bool paused)
{
    if (std::exchange(m_offersMissed, paused) != paused)
        Q_EMIT pauseChanged(paused);
}

/// The answer tells nothing of the calendar: that is read anew.
static Outcome untold(const Reply &reply)
{
    Outcome outcome(reply);
    outcome.overtaken = true;
    return outcome;
}

QCoro::Task<Outcome> PlusCalendar::take(int number, bool plus)
{
    const auto *stage = m_data.stage(number);
    if (!stage || !m_data.isCollectable(*stage))
        co_return Outcome::cancelled();
    const auto rewards = plus ? stage->rewardsPlus : stage->rewardsFree;
    const auto reply
        = co_await send({plus ? "plus-calendar/calendar/plus-reward/collect" : "plus-calendar/calendar/reward/collect"},
                        {{"number", number}});
    const auto isPaid = [=, this] {
        const auto *now = m_data.stage(number);
        return now && (plus ? now->collectedRewardsPlus : now->collectedRewardsFree);
    };
    const auto outcome = co_await settle(untold(reply), [this] { return reload(); }, isPaid, rewards);
    if (isDone(outcome))
        app().get<Session>().reload();
    if (isDone(outcome) && plus)
        checkMissedPlusRewards(1);
    co_return outcome;
}

QCoro::Task<Outcome> PlusCalendar::takeAll()
{
    const auto rewards = m_data.collectableRewards();
    const auto reply = co_await send({"plus-calendar/calendar/rewards/collect"});
    const auto outcome = co_await settle(
        untold(reply), [this] { return reload(); }, [this] { return !m_data.hasCollectable(); }, rewards);
    if (isDone(outcome)) {
        app().get<Session>().reload();
        checkMissedPlusRewards(2);
    }
    co_return outcome;
}

QCoro::Task<Outcome> PlusCalendar::buyStage(int number)
{
    const auto *stage = m_data.stage(number);
    if (!stage || app().get<UserData>().tryJokerBailout(stage->jokerPrice))
        co_return Outcome::cancelled();
    const auto reply
        = co_await send({"plus-calendar/calendar/reward/buy"}, {{"number", number}, {"price", stage->jokerPrice}});
    co_return co_await settle(
        untold(reply), [this] { return reload(); }, [=, this] { return leaf(number).jokerPrice < 1; });
}

QCoro::Task<Outcome> PlusCalendar::buyAll()
{
    const int price = unlockAllPrice();
    if (price < 1 || app().get<UserData>().tryJokerBailout(price))
        co_return Outcome::cancelled();
    const auto reply = co_await send({"plus-calendar/calendar/unlock-all/buy"}, {{"price", price}});
    co_return co_await settle(untold(reply), [this] { return reload(); }, [this] { return unlockAllPrice() < 1; });
}

void PlusCalendar::parseMessage(const Json &payload)
{
    if (!m_loaded) {
        Log::error(u"Pluscalendar Socket update was received without event data"_s);
        return;
    }
    const auto event = payload["event"].toText();
    if (event == u"plus-enabled") {
        requestData();
    } else if ((event == u"stage-progress" || event == u"stage-achieved") && payload["number"]) {
        if (auto *stage = m_data.stage(int(payload["number"].toInteger())))
            stage->progressInt = event == u"stage-achieved" ? 100 : int(payload["progress"].toInteger());
        setDirty();
    }
}

void PlusCalendar::handleReward(QString &key, SerializedReward &) const
{
    if (key == u"pluscalendarspinbooster" || key == u"pluscalendarbooster")
        key = BoosterTypes::plusCalendarBooster;
}

QList<Teaser> PlusCalendar::teasers() const
{
    using enum Teaser::Type;
    if (!m_loaded)
        return {};
    QList<Teaser> teasers{{.type = Feature, .view = address(u"/teaser/EventFeature Teaser"_s)},
                          {.type = Bar, .view = address(u"/teaser/EventBar Teaser"_s)},
                          {.type = Game, .view = address(u"/prefabs_dynamic/teaser/GameView Teaser"_s)},
                          {.type = Tab, .view = address(u"/teaser/Tab Teaser"_s)}};
    if (sellsPass())
        teasers += {.type = Lobby, .view = address(u"/teaser/lobby teaser plus"_s)};
    return teasers;
}

QList<PlacedView> PlusCalendar::views() const
{
    if (!sellsPass())
        return {};
    return {{.place = u"shop cards"_s, .view = u"pluscalendar/shop card"_s, .id = u"plus-pass"_s}};
}
