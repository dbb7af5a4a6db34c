#include "piggybank.h"

#include "app/start/remoteconfig.h"
#include "features/status/boosters/boosters.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"
#include "piggythemes.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto saleTimer = u"piggytimeleft"_s;

PiggyBank::PiggyBank(App &app) : BaseFeature(app, u"piggy-bank"_s)
{
    onLineReturned(app, this, [this] {
        if (m_phase == Phase::Choosing)
            start(requestInitData());
    });
    connect(&app.get<Boosters>(), &Boosters::updated, this, &PiggyBank::updated);
    // A payment from an earlier run may end now, and has cracked the pig as well.
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this] {
        if (isActive() && !m_paying->isBusy() && m_phase == Phase::Choosing)
            start(followPayment());
    });
}

QCoro::Task<bool> PiggyBank::initialize()
{
    on(u"_user_piggy-bank"_s, [this](const Json &payload) {
        const auto data = payload["data"];
        m_teaserProgress = std::clamp(data["progress"].toReal(), 0.0, 100.0);
        m_teaserStage = int(data["stage"].toInteger());
        setDirty();
    });
    const bool isThere = co_await requestInitData();
    openIfBroken(Occasion::Missed);
    co_return isThere;
}

QCoro::Task<> PiggyBank::followPayment()
{
    co_await loadVisit();
    openIfBroken(Occasion::Wanted);
}

/// After such a payment the thanks name no chips, for they are still in the pig. So the player is led there, also from
/// his game.
void PiggyBank::openIfBroken(Occasion occasion)
{
    if (m_pig.state == PiggyData::State::Collectable)
        leadToRoom(occasion);
}

void PiggyBank::leadToRoom(Occasion occasion)
{
    const auto isOpen = [this](const PiggyTheme &theme) { return scenes().isSceneOpen(theme.scenePath()); };
    if (std::ranges::none_of(PiggyTheme::all(), isOpen)) // that of a sale may have ended meanwhile
        scenes().queueOverlayScene(PiggyTheme::of(m_pig.currentTheme()).scenePath(), occasion);
}

QCoro::Task<bool> PiggyBank::requestInitData()
{
    const auto answer = co_await read<Json>({"piggy-bank/get"});
    if (!answer)
        co_return false;
    m_pig = PiggyData::read(*answer);
    m_teaserProgress = m_pig.progress;
    m_teaserStage = m_pig.stage;
    followSale();
    showSaleOnce();
    setDirty();
    co_return true;
}

void PiggyBank::openMainScene(const QStringList &)
{
    if (isActive())
        openMainLayer();
}

void PiggyBank::openMainLayer(const QVariantMap &parameters)
{
    scenes().showOverlayScene(PiggyTheme::of(m_pig.currentTheme()).scenePath(), parameters, false);
}

void PiggyBank::beginVisit()
{
    for (const auto &theme : PiggyTheme::all()) // he has found the way by himself
        scenes().dropQueued(theme.scenePath());
    // The payment may have ended after the room was closed, and its chips are still to be collected.
    if (m_phase == Phase::Cracking)
        setPhase(Phase::Reward);
    else if (m_phase != Phase::Reward)
        setPhase(Phase::Choosing);
    showIfBroken();
    m_loading->run(&PiggyBank::loadVisit, this);
}

QCoro::Task<bool> PiggyBank::loadVisit()
{
    const bool wasBroken = m_phase == Phase::Reward;
    if (!co_await requestInitData())
        co_return false;
    if (wasBroken && m_phase == Phase::Reward && !m_collecting->isBusy()
        && m_pig.state != PiggyData::State::Collectable)
        setPhase(Phase::Choosing); // it was collected elsewhere
    showIfBroken();
    co_return true;
}

/// A pig that is paid already only has to be collected.
void PiggyBank::showIfBroken()
{
    if (m_phase != Phase::Choosing || m_pig.state != PiggyData::State::Collectable)
        return;
    m_crackedStage = std::max(1, m_pig.highest());
    setPhase(Phase::Reward);
}

void PiggyBank::endVisit()
{
    if (m_phase == Phase::Done || !m_collecting->isBusy())
        setPhase(Phase::Choosing); // a paid pig is shown at the next visit
    const Unasked unasked;
    start(requestInitData());
}

QCoro::Task<Outcome> PiggyBank::payFor(int stage)
{
    if (stage < 1 || stage > m_pig.highest())
        co_return Outcome::cancelled();
    const int collected = m_collected;
    if (m_pig.free || m_pig.hammers > 0) {
        const auto reply = co_await send({m_pig.free ? "piggy-bank/buy" : "piggy-bank/useItem"}, {{"stage", stage}});
        // When the answer was lost, the state of the pig tells whether it is broken.
        const auto isBroken = [this] { return m_pig.state == PiggyData::State::Collectable; };
        const auto blow = co_await settle(reply, [this] { return requestInitData(); }, isBroken);
        if (!isDone(blow))
            co_return blow;
    } else {
        const auto cart = co_await ask<PiggyCart>({"piggy-bank/buy"}, {{"stage", stage}});
        if (!cart)
            co_return cart;
        const auto purchase = co_await app().get<PaymentManager>().purchase(
            {.tier = m_pig.at(stage).tier, .cartId = cart->shoppingCartId, .showSummary = false});
        if (purchase.outcome == PurchaseOutcome::Recovered)
            co_await followPayment(); // an earlier one has cracked the pig
        if (!purchase.isBought())
            co_return Outcome::cancelled(); // the player has been told
        leadToRoom(Occasion::Wanted); // he may have left it before the receipt came
    }
    if (m_collected != collected) // he has found it broken before this was answered
        co_return true;
    m_crackedStage = stage;
    setPhase(Phase::Cracking);
    co_return true;
}

void PiggyBank::showReward()
{
    if (m_phase == Phase::Cracking)
        setPhase(Phase::Reward);
}

QCoro::Task<Outcome> PiggyBank::collectBoughtReward()
{
    if (m_phase != Phase::Reward)
        co_return Outcome::cancelled();
    const bool free = m_pig.free;
    const auto chips = SerializedReward::of(u"chips"_s, m_pig.at(m_crackedStage).reward);
    const auto answer = co_await ask<Json>({"piggy-bank/crack"});
    if (!answer) {
        const auto outcome = co_await settle(
            answer, [this] { return requestInitData(); },
            [this] { return m_pig.state != PiggyData::State::Collectable; }, {chips});
        if (isDone(outcome)) {
            ++m_collected;
            setPhase(Phase::Done);
        } else if (isRefused(answer) && m_pig.state != PiggyData::State::Collectable) {
            setPhase(Phase::Choosing); // it has gone
        }
        co_return outcome;
    }
    ++m_collected;
    m_pig.state = PiggyData::State::Collected;
    m_pig.stamps = int((*answer)["pig"]["user"]["stamps"].toInteger(m_pig.stamps));
    setDirty();
    setPhase((*answer)["stampChanged"].toBool() && !free ? Phase::Stamp : Phase::Done);
    co_return QList<SerializedReward>{chips};
}

void PiggyBank::setPhase(Phase phase)
{
    m_phase = phase;
    Q_EMIT phaseChanged();
}

int PiggyBank::boosterSpins() const
{
    return app().get<Boosters>().inventory().activeBooster(BoosterTypes::piggyBankBooster).spinCount;
}

int PiggyBank::waitingSpins() const
{
    const auto &boosters = app().get<Boosters>();
    return boosters.inventory().isBoosterActive(BoosterTypes::piggyBankBooster)
        ? 0
        : boosters.waitingBooster(BoosterTypes::piggyBankBooster).spinCount;
}

void PiggyBank::playNow()
{
    scenes().closeCurrentOverlayScene(false);
    app().get<GamesManager>().playLastGame();
}

void PiggyBank::useBooster()
{
    app().get<Boosters>().openInventoryScene(BoosterTypes::piggyBankBooster);
}

QString PiggyBank::themeAt(const QString &address) const
{
    return PiggyTheme::at(address).key;
}

void PiggyBank::followSale()
{
    clearDelayedActionWithId(this, saleTimer);
    if (m_pig.saleExpires == 0 || m_pig.saleExpires == m_endedSale)
        return;
    const std::chrono::milliseconds left(now().msecsTo(QDateTime::fromMSecsSinceEpoch(m_pig.saleExpires)));
    // Spread over some seconds, so that not all players ask at once.
    const std::chrono::milliseconds spread(QRandomGenerator::global()->bounded(1000, 10'000));
    if (left > 1h)
        delayActionWithId(this, saleTimer, [this] { followSale(); }, 1h);
    else
        delayActionWithId(this, saleTimer, [this] { endSale(); }, std::max(left, 0ms) + spread);
}

void PiggyBank::endSale()
{
    m_endedSale = m_pig.saleExpires;
    const bool isIdle = m_phase == Phase::Choosing && !m_paying->isBusy();
    for (const auto &theme : PiggyTheme::all()) {
        const auto popup = theme.folder + u"/scenes/"_s + theme.popup;
        scenes().dropQueued(popup);
        for (const auto &address : {theme.scenePath(), popup}) {
            if (isIdle && scenes().isSceneOpen(address))
                scenes().closeScene(address);
        }
    }
    start(requestInitData());
}

void PiggyBank::showSaleOnce()
{
    if (m_hasShownSale || !app().get<RemoteConfig>().get(false, "features", "piggybank", "popupAutoStart"))
        return;
    m_hasShownSale = true;
    if (const auto &theme = PiggyTheme::of(m_pig.currentTheme()); !theme.popup.isEmpty())
        scenes().queueOverlayScene(theme.folder + u"/scenes/"_s + theme.popup, Occasion::Offer);
}

QList<Teaser> PiggyBank::teasers() const
{
    const auto &theme = PiggyTheme::of(m_pig.currentTheme());
    return {{.type = Teaser::Type::Feature, .view = theme.teaserPath(u"Feature Teaser"_s)},
            {.type = Teaser::Type::Bar, .view = theme.teaserPath(u"Bar Teaser"_s)}};
}

bool PiggyBank::hasUserNotification() const
{
    return m_pig.state == PiggyData::State::Collectable || (m_pig.highest() > 0 && (m_pig.free || m_pig.hammers > 0));
}
