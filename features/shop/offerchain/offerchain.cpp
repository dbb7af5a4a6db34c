#include "offerchain.h"

#include "chaingrid.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/playersplace.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto wakeUp = u"wake up"_s;
static const auto chainScene = u"offerchain/scenes/mainscene"_s;
static constexpr int anyChain = -1; // the player chooses

/// After its last step a chain may have its first ones again at once.
static bool beginsAnew(const OfferChainData &before, const OfferChainData &after)
{
    return before.stepsLeft() == 1 && after.stepsLeft() > 0
        && before.shownTiles().first().order != after.shownTiles().first().order;
}

OfferChain::OfferChain(App &app) : BaseFeature(app, u"offer-chain"_s)
{
    onLineReturned(app, this, [this] { start(reload()); });
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this] {
        const auto isForSale = [](const OfferChainData &chain) { return chain.shownTiles().value(0).tier() > 0; };
        if (isActive() && std::ranges::any_of(m_state.playable(), isForSale))
            start(followPurchase());
    });
    connect(&app.get<PaymentManager>(), &PaymentManager::failed, this, [this](const Purchase &purchase) {
        const auto sellsIt
            = [&](const OfferChainData &chain) { return chain.shownTiles().value(0).cartId() == purchase.cartId; };
        if (purchase.obstacle == Purchase::Obstacle::NotOpened && !purchase.cartId.isEmpty()
            && std::ranges::any_of(m_state.chains, sellsIt))
            start(reload()); // the cart may be out of date
    });
}

QCoro::Task<bool> OfferChain::initialize()
{
    on(u"_user_offer-chain"_s, [this](const Json &message) {
        const auto step = message["payload"];
        if (step && step["source"].toText().compare(u"cooldown", Qt::CaseInsensitive) != 0)
            start(followPush(int(step["chainId"].toInteger(-1))));
    });
    return reload();
}

QCoro::Task<bool> OfferChain::reload()
{
    const auto answer = co_await read<QList<OfferChainData>>({"offer-chain/v2/status"});
    if (!answer)
        co_return false;
    m_state.updateAll(*answer, now());
    followClock();
    setDirty();
    co_return true;
}

void OfferChain::openMainScene(const QStringList &parameters)
{
    bool named = false;
    const int chainId = parameters.value(0).toInt(&named);
    const auto playable = m_state.playable();
    openScene(named ? chainId : playable.value(0, {.chainId = anyChain}).chainId);
}

void OfferChain::openFromBar()
{
    const auto offered = m_state.offered();
    openScene(offered.size() == 1 ? offered.first().chainId : anyChain);
}

QCoro::Task<Outcome> OfferChain::loadAndOpen(int chainId)
{
    const PlayersPlace place(app());
    const bool isKnown = co_await reload();
    if (place.isLeft())
        co_return Outcome::cancelled();
    if (!isKnown)
        co_return false;
    if (m_state.offered().isEmpty())
        co_return Outcome::failed(u"offer-chain.ended"_s);
    // Opens the choice also when no chain can be played: there each tells how long it rests.
    if (chainId == anyChain || m_state.playable().isEmpty())
        scenes().showPopupScene(u"offerchain/scenes/chainselectionscene"_s);
    else
        scenes().showPopupScene(chainScene, {{u"chainId"_s, chainId}});
    co_return true;
}

QCoro::Task<Outcome> OfferChain::sendCollectRequest(int chainId, int order)
{
    const auto before = m_state.chain(chainId);
    const auto steps = before.shownTiles();
    if (steps.isEmpty() || steps.first().order != order || steps.first().isLocked() || steps.first().tier() > 0)
        co_return Outcome::cancelled();
    auto answer = co_await ask<OfferChainData>({.path = "offer-chain/v2/collect", .handleBadConnection = false},
                                               {{"chainId", chainId}, {"isLast", before.stepsLeft() == 1}});
    takeState(answer, [&] {
        m_state.update(*answer);
        followClock();
        setDirty();
    });
    // A lost answer isn't asked for again, for that would take the next step. The list tells whether this one is taken.
    const auto isTaken = [&] { return m_state.chain(chainId).shownTiles().value(0).order != order; };
    auto outcome = co_await settle(answer, [this] { return reload(); }, isTaken, steps.first().goods());
    if (!isDone(outcome))
        co_return outcome;
    // A line that sends it twice has taken the next free one, too.
    const int next = m_state.chain(chainId).shownTiles().value(0).order;
    for (qsizetype i = 1; answer.repeated && i < steps.size() && steps[i].order != next && steps[i].tier() == 0; ++i)
        outcome.rewards += steps[i].goods();
    if (const auto &bar = before.progressBar;
        !bar.isFull() && bar.required > 0 && m_state.chain(chainId).progressBar.collected >= bar.required)
        start(showBarReward(before));
    else
        finishStep(before);
    co_return outcome;
}

QCoro::Task<> OfferChain::showBarReward(OfferChainData before)
{
    Q_EMIT onlyProgressBarUpdate(before.chainId);
    co_await app().scope().delay(1s);
    const auto prizeScene = u"offerchain/scenes/rewardscene"_s;
    const QVariantMap parameter{{u"reward"_s, Records::write(before.progressBar.reward()).toVariant()}};
    if (scenes().isSceneOpen(chainScene))
        co_await scenes().ask(prizeScene, parameter);
    else
        scenes().queuePopupScene(prizeScene, Occasion::News, parameter);
    finishStep(before);
}

/// A step was taken elsewhere, such as by a purchase.
QCoro::Task<> OfferChain::followPush(int chainId)
{
    const auto before = m_state.chain(chainId);
    const bool known = m_state.has(chainId);
    if (co_await reload() && known)
        finishStep(before);
}

/// When the message about a paid step gets lost, the step would stay for sale.
QCoro::Task<> OfferChain::followPurchase()
{
    co_await app().scope().delay(5s);
    const auto before = m_state.playable();
    if (!co_await unasked([this] { return reload(); }))
        co_return;
    for (const auto &chain : before) {
        const auto after = m_state.chain(chain.chainId);
        if (m_state.has(chain.chainId) && (after.stepsLeft() < chain.stepsLeft() || beginsAnew(chain, after)))
            finishStep(chain);
    }
}

void OfferChain::finishStep(const OfferChainData &before)
{
    const int chainId = before.chainId;
    const auto after = m_state.chain(chainId);
    if (after.stepsLeft() > 0 && !beginsAnew(before, after)) {
        Q_EMIT collectUpdate(chainId);
        return;
    }
    Q_EMIT eventEmptyUpdate(chainId);
    m_state.remove(chainId);
    setDirty();
    start(reload());
}

/// No message tells that a chain ends or can be played again, so the clock is watched.
void OfferChain::followClock()
{
    std::optional<std::chrono::milliseconds> next;
    const auto expect = [&](std::chrono::milliseconds left) { next = next ? std::min(*next, left) : left; };
    for (const auto &chain : m_state.chains) {
        if (chain.end.isValid())
            expect(std::chrono::milliseconds(now().msecsTo(chain.end)));
        if (chain.isCooling()) {
            // Not more often than every 30 seconds: a chain whose rest never ends would ask all the time.
            const auto soonest = m_lastWake.isValid() ? now().msecsTo(m_lastWake.addSecs(30)) : 0;
            const auto left = chain.unlockTime().isValid() ? now().msecsTo(chain.unlockTime()) : 0;
            expect(std::chrono::milliseconds(std::max<qint64>(left, soonest)));
        }
    }
    clearDelayedActionWithId(this, wakeUp);
    if (next)
        delayActionWithId(
            this, wakeUp, [this] { wake(); }, std::clamp<std::chrono::milliseconds>(*next + 200ms, 200ms, 1h));
}

void OfferChain::wake()
{
    const auto isOver = [this](const OfferChainData &chain) { return chain.end.isValid() && chain.end <= now(); };
    if (m_state.chains.removeIf(isOver) > 0)
        setDirty();
    const auto isAwake = [this](const OfferChainData &chain) {
        return chain.isCooling() && (!chain.unlockTime().isValid() || chain.unlockTime() <= now());
    };
    if (std::ranges::any_of(m_state.chains, isAwake)) {
        m_lastWake = now();
        start(reload());
    }
    followClock();
}

QList<Teaser> OfferChain::teasers() const
{
    QList<Teaser> teasers;
    for (const auto &chain : m_state.offered()) {
        const Teaser teaser{.parameters = {{u"chainId"_s, chain.chainId}},
                            .endTime = chain.isCooling() ? chain.unlockTime() : chain.end};
        const auto add = [&](Teaser::Type type, const QString &view) {
            teasers += teaser;
            teasers.last().type = type;
            teasers.last().view = view;
        };
        if (teasers.isEmpty()) {
            add(Teaser::Type::Lobby, u"offerchain/lobbyteaser"_s);
            add(Teaser::Type::Bar, u"offerchain/barteaser"_s);
        }
        add(Teaser::Type::Feature, u"offerchain/featureteaser"_s);
        add(Teaser::Type::TabRight, u"offerchain/tabright"_s);
    }
    return teasers;
}

QList<QPointF> OfferChain::places(bool small) const
{
    // The open step is larger than the others, which stand further right for it; every second one is lifted.
    const ChainGrid grid = small ? ChainGrid{.columns = 6, .cell = {156, 232}, .spacing = {38, 0}}
                                 : ChainGrid{.columns = 4, .cell = {228, 338}, .spacing = {56, 0}};
    auto places = grid.cells();
    for (qsizetype i = 0; i < places.size(); ++i) {
        places[i] += small ? QPointF(640 + (i == 0 ? 18 : 64),
                                     i == 0      ? 590
                                         : i % 2 ? 452
                                                 : 566)
                           : QPointF(640 + (i == 0 ? -10 : 14),
                                     i == 0      ? 590
                                         : i % 2 ? 480
                                                 : 580);
    }
    return places;
}
