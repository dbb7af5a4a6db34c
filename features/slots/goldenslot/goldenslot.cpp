#include "goldenslot.h"

#include "foundation/log.h"
#include "foundation/text.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamelock.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;

static const auto buyDialog = u"goldenslot/scenes/buydialog"_s;

GoldenSlot::GoldenSlot(App &app) : BaseFeature(app, u"golden-slot"_s)
{
    markGames({.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
        if (!isSlotGolden(game.slug))
            return {};
        return GameBadge{.place = GameBadge::Place::Frame, .look = u"golden tile"_s};
    }});
    onLineReturned(app, this, [this] { start(reload()); });
    // Its tile beside a game tells of that game.
    connect(&app.get<BaseScenes>(), &BaseScenes::playSceneActivated, this, &GoldenSlot::setDirty);
    // A purchase from an earlier run names no item, so it may have been a golden game.
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this](const Purchase &purchase) {
        if (isActive() && purchase.itemSlug.isEmpty())
            reload();
    });
}

QCoro::Task<bool> GoldenSlot::initialize()
{
    on(u"suite_user_user-golden-slots"_s, [this](const Json &payload) {
        takeGames(payload["booked"]);
        setDirty();
    });
    return reload();
}

QCoro::Task<bool> GoldenSlot::reload()
{
    const auto answer = co_await read<GoldenSlotState>({"golden-slots/get"});
    if (!answer)
        co_return false;
    m_state = *answer;
    m_state.games.clear();
    m_order.clear();
    takeGames(answer.json["data"]["slots"]);
    setDirty();
    co_return true;
}

/// Leaves out games that the catalogue doesn't have.
void GoldenSlot::takeGames(const Json &games)
{
    for (const auto &[slug, data] : games.members()) {
        if (!app().get<GamesManager>().game(slug))
            continue;
        if (!m_state.games.contains(slug))
            m_order += slug;
        m_state.games[slug] = Records::read<GoldenSlotData>(data);
    }
}

QCoro::Task<> GoldenSlot::look()
{
    if (std::exchange(m_looking, true))
        co_return;
    setDirty();
    co_await reload();
    m_looking = false;
    setDirty();
}

QCoro::Task<Outcome> GoldenSlot::unlockGame(QString game)
{
    const QList<Json::Member> slot{{"slotSlug", game}};
    if (m_state.isFree()) {
        const auto before = goldenUntil(game);
        const auto used = co_await send({.path = "golden-slots/useItem", .handleBadConnection = false}, slot);
        const auto outcome
            = co_await settle(used, [this] { return reload(); }, [&] { return goldenUntil(game) != before; });
        if (!isDone(outcome))
            co_return outcome;
        if (used)
            co_await reload();
    } else if (m_state.mobilePriceId <= 0) {
        Log::error(u"BuyGoldenSlotAsync - ProductIdentifier not set! MobilePrice:%1"_s.arg(m_state.mobilePriceId),
                   "GoldenSlot");
        co_return false;
    } else {
        const PlayersPlace place(app());
        const auto cart = co_await ask<GoldenSlotCart>({"golden-slots/buy"}, slot);
        if (!cart)
            co_return cart;
        if (place.isLeft()) // nobody is asked for money in the middle of something else
            co_return Outcome::cancelled();
        const auto purchase = co_await app().get<PaymentManager>().purchase(
            {.tier = m_state.mobilePriceId, .cartId = cart->shoppingCartId, .showSummary = false});
        if (!purchase.isBought())
            co_return Outcome::cancelled();
    }
    scenes().closeScene(buyDialog);
    const auto *golden = app().get<GamesManager>().game(game);
    app().get<Notifications>().showDone(u"goldenslot.done"_s, u"icons/crown"_s,
                                        {{u"game"_s, golden ? golden->title : QString()}});
    co_return true;
}

QString GoldenSlot::playedGame() const
{
    const auto *game = app().get<GamesManager>().lastPlayedGame();
    return game && canBeGolden(game->slug) ? game->slug : QString();
}

bool GoldenSlot::canBeGolden(const QString &slug) const
{
    const auto *game = app().get<GamesManager>().game(slug);
    return isActive() && game && !game->disableGoldenSlot && !GameLock::of(app(), *game);
}

void GoldenSlot::openMainScene(const QStringList &parameters)
{
    const auto named = parameters.value(0);
    if (const auto *known = app().get<GamesManager>().game(named); known && GameLock::explain(app(), *known))
        return;
    const auto game = named.isEmpty() ? playedGame() : canBeGolden(named) ? named : QString();
    scenes().showPopupScene(game.isEmpty() ? u"goldenslot/scenes/info"_s : buyDialog, {{u"game"_s, game}});
}

QList<Teaser> GoldenSlot::teasers() const
{
    return {{.type = Teaser::Type::TabRight, .view = u"goldenslot/teaser/tab/tab teaser"_s}};
}

RewardLook GoldenSlot::rewardLook(const SerializedReward &reward) const
{
    if (reward.type != u"goldenslot")
        return {};
    const auto days = Text::toLong(reward.amount);
    const auto amount = u"%1 %2"_s.arg(days).arg(text(days > 1 ? u"div.days"_s : u"div.day"_s));
    return {.amount = amount, .shortAmount = amount, .extension = u"rewards/game"_s};
}
