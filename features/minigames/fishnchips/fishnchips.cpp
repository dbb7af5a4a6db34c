#include "fishnchips.h"

#include "app/player/userdata.h"
#include "features/slots/play/playscene.h"
#include "foundation/preferences.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto rodPopup = u"fishnchips/scenes/rod popup"_s;
static const auto rodShop = u"fishnchips/scenes/rodshopscene"_s;
static const auto helpScene = u"fishnchips/scenes/helpscene"_s;
static const auto collectScene = u"fishnchips/scenes/collectscene"_s;
static const auto newRodPopup = u"fishnchips/scenes/newrodpopupscene"_s;
static const auto jokerPopup = u"fishnchips/scenes/jokerpopupscene"_s;

/// The player sees the net swing in before the catch is counted.
static constexpr auto netTime = 900ms;

/// So long the backend may take to tell the result once the hook has come up.
static constexpr auto verdictTime = 4s;

FishNChips::FishNChips(App &app)
    : BaseEvent(app, u"fishnchips"_s), m_sea(new FishingSea(QRandomGenerator::securelySeeded(), this))
{
    addScreens({rodPopup, rodShop, helpScene, newRodPopup, jokerPopup});
    audio()->keepSwitch(u"fishnchipsSndActive"_s);
    onLineReturned(app, this, [this] {
        if (m_known)
            start(getGameData());
    });
    connect(m_sea, &FishingSea::surfaced, this, [this] { start(lookAfterCatch()); });
}

QCoro::Task<bool> FishNChips::activate()
{
    on(u"_user_fish-n-chips"_s, [this](const Json &payload) { updateGameData(payload); });
    if (m_known) // another event may have followed without a pause, with other fish and rods
        start(getGameData());
    co_return true;
}

void FishNChips::deactivate()
{
    m_known &= isWanted(); // the next event begins with other fish and rods
}

bool FishNChips::isHeld() const
{
    const bool reelsIn = m_state.status == u"running" && m_state.isReelIn.value_or(false);
    return m_known && (reelsIn || m_state.status == u"collectable");
}

QList<Teaser> FishNChips::teasers() const
{
    return {{.type = Teaser::Type::Game, .view = u"fishnchips/prefabs/gameview teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"fishnchips/event feature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"fishnchips/event bar teaser"_s},
            {.type = Teaser::Type::Tab, .view = u"fishnchips/tab teaser"_s}};
}

void FishNChips::openPanel()
{
    app().get<PlayScene>().playWith(name());
}

void FishNChips::enter()
{
    m_entered = false;
    start(enterSea());
}

void FishNChips::lookUp()
{
    if (!m_known)
        start(getGameData());
}

QCoro::Task<bool> FishNChips::getGameData()
{
    const auto answer = co_await read<Json>({"fish-n-chips/game/get"});
    if (answer.isNews())
        store(answer.value);
    co_return bool(answer);
}

QCoro::Task<> FishNChips::enterSea()
{
    const bool came = co_await getGameData();
    m_entered = true;
    m_sea->begin(m_state.depth(), m_state.caught());
    tellSea();
    Q_EMIT begun();
    if (!came || !m_known)
        setButton(FishingButton::Again);
    else if (m_state.status == u"running")
        Q_EMIT cast();
}

/// There is no button until the backend has answered. Its answer decides which one comes.
QCoro::Task<Outcome> FishNChips::castRod()
{
    m_sea->cast();
    setButton(FishingButton::None);
    Q_EMIT cast();
    auto answer = co_await ask<Json>({"fish-n-chips/game/run"});
    takeState(answer, [&] { store(answer.value); });
    const auto outcome
        = co_await settle(answer, [this] { return getGameData(); }, [this] { return m_state.status == u"running"; });
    if (!isDone(outcome)) {
        tellSea();
        setButton(m_state.button());
    }
    co_return outcome;
}

/// Asks how the round stands when no message has told it, for until then there is no button.
QCoro::Task<> FishNChips::lookAfterCatch()
{
    co_await app().scope().delay(verdictTime);
    if (isActive() && m_button == FishingButton::None && !m_fishing->isBusy())
        co_await getGameData();
}

/// The hook rises when the backend pushes the catch, not with the answer.
QCoro::Task<Outcome> FishNChips::pullIn()
{
    setButton(FishingButton::None);
    const auto reply = co_await send({"fish-n-chips/game/reelIn"});
    const auto outcome = co_await settle(
        reply, [this] { return getGameData(); }, [this] { return m_state.button() != FishingButton::ReelIn; });
    if (!isDone(outcome))
        setButton(m_state.button());
    co_return outcome;
}

QCoro::Task<Outcome> FishNChips::askAgain()
{
    co_await enterSea();
    co_return m_button != FishingButton::Again;
}

QCoro::Task<Outcome> FishNChips::raiseNet()
{
    setButton(FishingButton::None);
    const PlayersPlace place(app());
    const bool came = co_await getGameData();
    if (!came)
        setButton(m_state.button());
    else if (m_state.status == u"collectable")
        start(showCollectScene(place));
    co_return came;
}

QCoro::Task<> FishNChips::showCollectScene(PlayersPlace askedAt)
{
    setNetRaised(true);
    co_await app().scope().delay(netTime);
    if (isActive() && askedAt.isLeft()) {
        setNetRaised(false);
        scenes().queuePopupScene(collectScene, Occasion::News);
        co_return;
    }
    if (isActive())
        co_await scenes().ask(collectScene);
    const auto rod = m_state.affordableRod();
    if (isActive() && !askedAt.isLeft() && rod && std::exchange(m_newRodShown, m_state.rodId) != m_state.rodId)
        co_await scenes().ask(newRodPopup, {{u"rodId"_s, *rod}});
    setNetRaised(false);
}

QCoro::Task<Outcome> FishNChips::collectCatch()
{
    auto rewards = m_state.rewards.value_or(QList<SerializedReward>());
    rewards.removeIf([](const SerializedReward &reward) { return reward.amount.toLongLong() <= 0; });
    auto answer = co_await ask<Json>({"fish-n-chips/game/rewards/collect"});
    takeState(answer, [&] { store(answer.value); });
    const auto outcome
        = co_await settle(answer, [this] { return getGameData(); }, [this] { return m_state.isRoundOver(); }, rewards);
    if (isDone(outcome) && m_state.isRoundOver()) {
        m_state.fish.reset(); // they are in the net, although the answer may still name them
        tellSea();
        setDirty();
    }
    co_return outcome;
}

void FishNChips::showRodScene()
{
    scenes().showPopupScene(rodPopup);
}

void FishNChips::upgradeWithFish(int level)
{
    const auto *rod = m_state.rod(level);
    if (level == m_state.rodId + 1 && rod && rod->priceFish && fishTotal() >= *rod->priceFish)
        m_upgrading->run(&FishNChips::upgradeRod, this, u"fish"_s, *rod->priceFish);
}

bool FishNChips::offerRodForJokers(int level)
{
    const auto *rod = m_state.rod(level);
    if (level != m_state.rodId + 1 || !rod || !rod->priceJokers
        || app().get<UserData>().walletJoker() < *rod->priceJokers)
        return false;
    scenes().showPopupScene(jokerPopup, {{u"rodId"_s, level}});
    return true;
}

void FishNChips::upgradeWithJokers(int level)
{
    const auto *rod = m_state.rod(level);
    if (level == m_state.rodId + 1 && rod && rod->priceJokers
        && !app().get<UserData>().tryJokerBailout(*rod->priceJokers))
        m_upgrading->run(&FishNChips::upgradeRod, this, u"jokers"_s, *rod->priceJokers);
}

QCoro::Task<Outcome> FishNChips::upgradeRod(QString currency, int price)
{
    if (isOver())
        co_return Outcome::failed(u"div.event_over"_s);
    const int before = m_state.rodId;
    auto answer = co_await ask<Json>({.path = "fish-n-chips/user/rod/upgrade", .handleBadConnection = false},
                                     {{"upgradeType", currency}, {"upgradeCostAmount", price}});
    takeState(answer, [&] { store(answer.value); });
    co_return co_await settle(answer, [this] { return getGameData(); }, [&] { return m_state.rodId > before; });
}

/// An answer without a state leaves all as it was.
void FishNChips::store(const Json &state)
{
    if (state["status"]) {
        m_state = FishingData::read(state);
        m_known = true;
    }
    setButton(m_state.button());
    tellSea();
    setDirty();
}

void FishNChips::updateGameData(const Json &payload)
{
    if (!payload.isObject())
        return;
    const auto push = FishingData::read(payload);
    m_state.merge(push);
    setButton(m_state.buttonAfter(push, m_button));
    tellSea();
    setDirty();
}

void FishNChips::tellSea()
{
    if (!m_entered)
        return;
    const bool fishes = m_state.status == u"running" && !m_state.isReelIn.value_or(false);
    if (m_state.status == u"closed")
        m_sea->pullHookUp();
    else
        m_sea->moveHook(fishes ? std::max(1, m_state.depth()) : m_state.depth());
    if (const auto caught = m_state.caught(); m_state.isRoundOver() && Fishing::sizeOf(caught) == 0)
        m_sea->release();
    else
        m_sea->hold(caught);
}

void FishNChips::setButton(FishingButton::Button button)
{
    if (std::exchange(m_button, button) != button)
        setDirty();
}

void FishNChips::setNetRaised(bool raised)
{
    if (std::exchange(m_netRaised, raised) != raised)
        Q_EMIT netMoved();
}
