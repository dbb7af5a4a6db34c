/*
 * Keeps the player's chest in step with the backend and carries out what the player does with it.
 * Chests that are pushed or asked for go through setChest, which replaces the old one, sets the
 * lock timer and marks the feature dirty. requestTasks also brings prices, the tutorial and the
 * offer. Claiming, swapping and upgrading send their request and then give settle two things: a
 * way to ask again, and a test that reads from the chest whether the change has happened. That is
 * how a lost answer can still end well.
 */
#include "fortunaschest.h"

#include "app/player/userdata.h"
#include "app/session/session.h"
#include "assets/assetmanager.h"
#include "features/daily/magicwheel/magicbonuswheel.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/features/teaseractions.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"
#include "framework/rewards/videoads.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/shopscenes.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto mainScene = u"fortunachest/scenes/fortunaschestmain"_s;
static const auto wonPopup = u"fortunachest/scenes/chestwon"_s;
static const auto noJokersPopup = u"fortunachest/scenes/nojokerspopup"_s;

FortunasChest::FortunasChest(App &app) : BaseFeature(app, u"treasure-hunt"_s)
{
    m_lock.setSingleShot(true);
    // A coarse timer may be off by 5 percent, which would be 1.5 s in a step of 30 s.
    m_lock.setTimerType(Qt::PreciseTimer);
    connect(&m_lock, &QTimer::timeout, this, &FortunasChest::waitForLock);
    m_levelUp.setSingleShot(true);
    // Starting a running timer begins it anew, so several levels within 5 s lead to one reload.
    m_levelUp.setInterval(5s);
    connect(&m_levelUp, &QTimer::timeout, this, [this] { this->app().get<Session>().reload(); });
    connect(&app.get<UserData>(), &UserData::levelChanged, this,
            [this, &user = app.get<UserData>(), last = 0]() mutable {
                // The level is remembered even while the feature is disabled. From 0 to 7 nothing
                // happens, from 7 to 8 the timer starts.
                if (std::exchange(last, user.level()) > 0 && isEnabled()) // the first change is the sign-in
                    m_levelUp.start();
            });
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this] {
        if (isActive())
            askForTasks();
    });
    onLineReturned(app, this, [this] { askForTasks(); });
}

QCoro::Task<bool> FortunasChest::initialize()
{
    // Listens before the first question goes out. A message without a chest changes nothing, as
    // setChest turns it down.
    on(u"unknown_user_treasureHunt"_s, [this](const Json &payload) { setChest(payload["user"]["chest"]); });
    if (const auto *journeys = app().get<FeatureList>().find(u"journey4"_s)) {
        const auto follow = [this, journeys] {
            // The old value is compared with the new one, so updates that leave the journey as it
            // was don't make this feature dirty.
            if (std::exchange(m_canTravel, journeys->isActive()) != journeys->isActive())
                setDirty();
        };
        connect(journeys, &BaseFeature::updated, this, follow);
        follow();
    }
    // Isn't waited for: the feature is ready at once, and its teasers stay away until tasks have
    // come.
    askForTasks();
    co_return true;
}

QList<Teaser> FortunasChest::teasers() const
{
    if (m_chest.tasks.isEmpty())
        return {};
    return {{.type = Teaser::Type::Game, .view = u"fortunachest/event/fortunagameviewteaser"_s},
            {.type = Teaser::Type::Tab, .view = u"fortunachest/teaser/tab teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"fortunachest/teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"fortunachest/teaser/feature teaser"_s}};
}

ChestTaskNeeds FortunasChest::taskNeeds() const
{
    // Looked up anew for each chest. The texts of a chest keep to what held when it came in; only
    // m_canTravel follows the journey later.
    const auto *journeys = app().get<FeatureList>().find(u"journey4"_s);
    return {.gameTitle =
                [this](const QString &slug) {
                    const auto *game = app().get<GamesManager>().game(slug);
                    return game ? game->title : QString();
                },
            .hasText = [this](const QString &key) { return app().get<LocalizationManager>().keyExists(key); },
            .hasImage =
                [this](const QString &address) {
                    return app().get<AssetManager>().doesAddressableExist(address, Asset::Type::Picture);
                },
            .hasJourneys = journeys && journeys->isEnabled(),
            .hasVideos = app().get<VideoAds>().allowedOnPlatform()};
}

/// False, with nothing changed, when there is no chest.
bool FortunasChest::setChest(const Json &json)
{
    if (!json.isObject())
        return false;
    // The chest before is needed below: a change to gold shows only in the comparison of the two.
    const auto before = std::exchange(m_chest, FortunaChest::from(json, taskNeeds()));
    m_isEmptied = false;
    // A chest that was golden when the client started was celebrated before.
    if (std::exchange(m_isKnown, true) && m_chest.isGolden() && !before.isGolden())
        m_isUpgrade = true;
    waitForLock();
    // Its test for emptiness reads the tasks, so the new chest has to be in place by now.
    m_loading->update();
    setDirty();
    return true;
}

/// Waits in short steps, because heartbeats correct the clock and a sleeping device stops its timers.
void FortunasChest::waitForLock()
{
    // With 95 s left the steps are 30, 30, 30 and 5 s, and then the feature is marked dirty so
    // that the controls are worked out again. The cap also keeps the number within an int. An
    // invalid date gives 0, which counts as a lock that has run out.
    if (const auto left = now().msecsTo(m_chest.lockedUntil); left > 0)
        m_lock.start(int(qMin<qint64>(left, 30'000)));
    else
        setDirty();
}

/// The backend may still be making the chest.
void FortunasChest::askAgainLater()
{
    // The counter is never set back, so there are at most four further tries in a run, after 2, 5,
    // 15 and 60 s.
    constexpr std::array pauses{2s, 5s, 15s, 60s};
    if (size_t(m_emptyAnswers) < pauses.size())
        delayActionWithId(
            this, u"empty chest"_s,
            [this] {
                // A push may have brought the tasks during the pause.
                if (m_chest.tasks.isEmpty())
                    askForTasks();
            },
            pauses[size_t(m_emptyAnswers++)]);
}

void FortunasChest::askForTasks()
{
    const Unasked unasked;
    // Once there are tasks, the question runs outside m_loading and the old chest stays until the
    // answer is here.
    if (m_loading->state() == Loading::State::Ready)
        start(requestTasks());
    else
        m_loading->run(&FortunasChest::requestTasks, this);
}

QCoro::Task<bool> FortunasChest::requestTasks()
{
    const auto answer = co_await read<Json>({.path = "treasurehunt/tasks", .at = ""});
    const auto hunt = answer.json["treasureHunt"];
    // A failed answer never reaches setChest, so the chest that is known stays.
    const bool known = answer && setChest(hunt["user"]["chest"]);
    // Covers a failed answer as well as one with an empty chest. A failure while tasks are on hand
    // isn't tried again from here.
    if (m_chest.tasks.isEmpty())
        askAgainLater();
    if (!known)
        co_return false;
    // Without prices in the answer the last ones stay.
    if (const auto prices = hunt["jokerPrices"]; prices.isObject()) {
        m_jokerPriceReRoll = int(prices["taskReroll"].toInteger());
        m_jokerPriceClaim = int(prices["chestClaim"].toInteger());
    }
    const auto tutorial = hunt["chestSequence"]; // null for who needs none
    m_tutorialFinished = !tutorial.isObject() || tutorial["finished"].toBool();
    if (const auto offer = hunt["realMoneyUpgrade"]; offer.isObject())
        m_upgradeChestData = {int(offer["price"]["priceCents"].toInteger()), offer["shopItem"].toText()};
    setDirty();
    co_return true;
}

void FortunasChest::openMainScene(const QStringList &)
{
    // The level is checked on this way only; openMainLayer opens the scene without asking.
    if (isActive() && app().get<UserData>().level() >= activateLevel())
        openMainLayer();
}

void FortunasChest::openMainLayer(const QVariantMap &parameters)
{
    scenes().showOverlayScene(mainScene, parameters);
}

void FortunasChest::openFromTile()
{
    if (app().get<BaseScenes>().state() == BaseScenes::State::Playing)
        app().get<TeaserActions>().run(u"start_last_game_with_event"_s, {name()});
    else
        openMainLayer();
}

void FortunasChest::openJokerShop() const
{
    app().get<ShopScenes>().showShop(u"joker"_s);
}

QCoro::Task<Outcome> FortunasChest::claimChest(bool useJoker)
{
    // Nothing has been sent yet, so the action can end here without a trace.
    if (useJoker && app().get<UserData>().tryJokerBailout(m_jokerPriceClaim))
        co_return Outcome::cancelled();
    // Taken before the wait, because a push may replace m_chest in the meantime.
    const auto full = m_chest.id;
    auto answer = co_await send({"treasurehunt/claimChest"}, {{"joker", useJoker}});
    const auto rewards = answer ? answer.json["treasureHunt"]["rewards"] : Json();
    // Without its rewards the answer can't be shown as a success, so it is made a failure and the
    // chest itself has to tell how it went.
    if (answer && !rewards.isArray())
        answer.fail(u"The rewards are missing"_s);
    m_rewards = Records::readList<SerializedReward>(rewards); // none when the answer was lost
    // Hides the controls and the notification until setChest brings a chest.
    m_isEmptied = bool(answer);
    setDirty();
    if (answer) // fetches the next chest while this one opens on the screen
        delayAction(this, [this] { askForTasks(); }, 1s);
    // If chest 7 was full, either chest 8 or a chest that isn't full proves that it was claimed.
    const auto isNext = [=, this] { return m_chest.id != full || !m_chest.isCompleted(); };
    const auto outcome = co_await settle(answer, [this] { return requestTasks(); }, isNext);
    if (!isDone(outcome) || scenes().isSceneOpen(mainScene)) // there it opens
        co_return outcome;
    co_return Outcome::presents(wonPopup, {{u"rewards"_s, QVariant::fromValue(m_rewards)}});
}

QCoro::Task<Outcome> FortunasChest::rerollTask(int id, bool useJoker)
{
    if (useJoker && app().get<UserData>().tryJokerBailout(m_jokerPriceReRoll))
        co_return Outcome::cancelled();
    auto answer = co_await ask<Json>({.path = "treasurehunt/rerollTask", .at = "treasureHunt/user/chest"},
                                     {{"taskId", id}, {"joker", useJoker ? Json(true) : Json()}});
    takeState(answer, [&] { setChest(answer.value); });
    if (answer.isNews())
        askForTasks(); // for the price and the wait of the next swap
    // A swap puts a task with a new id in the place, so the missing old id proves it even without
    // an answer.
    const auto isGone
        = [=, this] { return std::ranges::find(m_chest.tasks, id, &ChestTask::id) == m_chest.tasks.end(); };
    co_return co_await settle(answer, [this] { return requestTasks(); }, isGone);
}

/// The chest turns red although the answer was lost, also when that is known long after.
QCoro::Task<bool> FortunasChest::lookForRedChest()
{
    if (!co_await requestTasks())
        co_return false;
    // Keeps a sign that setChest has given for gold and the player hasn't seen yet. The test is
    // true for red and gold alike.
    m_isUpgrade = m_isUpgrade || m_chest.isUpgradedChest();
    co_return true;
}

QCoro::Task<Outcome> FortunasChest::buyRedChest()
{
    // Checked against the wallet here, so that too few jokers lead to the popup and no request.
    if (app().get<UserData>().walletJoker() < jokerPriceIncrease()) {
        scenes().showPopupScene(noJokersPopup);
        co_return Outcome::cancelled();
    }
    auto answer = co_await ask<Json>({.path = "treasurehunt/rewardIncrease", .at = "user/chest"});
    takeState(answer, [&] { setChest(answer.value); });
    const auto outcome
        = co_await settle(answer, [this] { return lookForRedChest(); }, [this] { return m_chest.isUpgradedChest(); });
    m_isUpgrade = m_isUpgrade || isDone(outcome);
    if (answer.isNews())
        askForTasks();
    co_return outcome;
}

void FortunasChest::startTask(const ChestTask &task)
{
    // The task comes from the screen and may be done or have nothing to start.
    if (!task.isStartable())
        return;
    switch (task.start) {
    case ChestTask::Start::Nothing:
        break;
    case ChestTask::Start::Game:
        app().get<GamesManager>().playGame(task.gameSlug, {{u"event"_s, name()}});
        break;
    case ChestTask::Start::Wheel:
        // A tap does nothing while the wheel can't be collected.
        if (auto &wheel = app().get<MagicBonusWheel>(); wheel.isCollectAble())
            wheel.openMainScene();
        break;
    case ChestTask::Start::Video:
        app().get<VideoAds>().startVideo();
        break;
    case ChestTask::Start::Journey:
        app().get<FeatureList>().open(u"journey4"_s);
        break;
    case ChestTask::Start::Avatar:
        app().get<FeatureList>().open(u"profile"_s, {u"Avatar"_s});
        break;
    case ChestTask::Start::Account:
        app().get<FeatureList>().open(u"profile"_s, {u"Account"_s});
        break;
    }
}

bool FortunasChest::isPlaying(const QString &game) const
{
    // Tasks without a game have an empty slug, which would otherwise match whenever no game is
    // named as the current one.
    return !game.isEmpty() && app().get<BaseScenes>().game() == game;
}

int FortunasChest::taskHere() const
{
    // If the first task is open but the third is for the game on the screen, this gives 2 and not
    // 0.
    const auto here = std::ranges::find_if(
        m_chest.tasks, [this](const ChestTask &task) { return !task.finished && isPlaying(task.gameSlug); });
    return here == m_chest.tasks.end() ? m_chest.firstOpenTask() : int(here - m_chest.tasks.begin());
}

int FortunasChest::nextTutorial() const
{
    // Asking already marks the tutorial as seen, so this may be called only when it will be shown.
    const auto isNew = [](const QString &key) {
        if (Preferences::get<int>(key) != 0)
            return false;
        Preferences::set(key, 1);
        return true;
    };
    if (m_chest.tasks.isEmpty())
        return 0;
    if (isNew(u"fortuna.tutorial_1"_s))
        return 1;
    const bool canSwap = m_tutorialFinished && !std::ranges::all_of(m_chest.tasks, &ChestTask::finished);
    // The order matters: asked first, isNew would use up the second tutorial while no task can be
    // swapped.
    return canSwap && isNew(u"fortuna.tutorial_2"_s) ? 2 : 0;
}
