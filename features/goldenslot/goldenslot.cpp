#include "goldenslot.h"

#include "foundation/log.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenesmanager.h"
#include "services/paymentmanager.h"

using namespace Qt::StringLiterals;

GoldenSlot::GoldenSlot(App &app) : BaseFeature(app, u"golden-slot"_s)
{
    markGames({.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
        if (!m_state.games.contains(game.slug))
            return {};
        return GameBadge{.place = GameBadge::Place::Frame, .look = u"golden tile"_s};
    }});
    connect(&app.get<GamesManager>(), &GamesManager::gameSessionCreated, this, &GoldenSlot::setDirty);
}

QCoro::Task<> GoldenSlot::initialize()
{
    on(u"suite_user_user-golden-slots"_s, [this](const Json &message) {
        for (const auto &[game, data] : message["payload"]["booked"].members())
            m_state.games[game] = Records::read<GoldenSlotData>(data);
        setDirty();
    });
    co_await load();
}

QCoro::Task<> GoldenSlot::load()
{
    if (const auto state = co_await ask<GoldenSlotState>({"golden-slots/get"})) {
        m_state = *state;
        setDirty();
    }
}

QString GoldenSlot::playedGame() const
{
    const auto *game = app().get<GamesManager>().lastPlayedGame();
    return game && !game->disableGoldenSlot ? game->slug : QString();
}

void GoldenSlot::unlock(const QString &game)
{
    start(m_state.isFree() ? useItem(game) : buy(game), "GoldenSlot");
}

QCoro::Task<> GoldenSlot::useItem(QString game)
{
    if (co_await app().get<ApiManager>().send({"golden-slots/useItem"}, {{"slotSlug", game}}))
        co_await load();
}

QCoro::Task<> GoldenSlot::buy(QString game)
{
    const auto cart = co_await ask<GoldenSlotCart>({"golden-slots/buy"}, {{"slotSlug", game}});
    if (!cart)
        co_return;
    auto payment = app().get<PaymentManager>().purchase(m_state.mobilePriceId, cart->shoppingCartId);
    if (co_await app().scope().wait(std::move(payment)))
        co_await load();
}

void GoldenSlot::openMainScene(const QStringList &)
{
    auto &scenes = app().get<ScenesManager>();
    if (const auto game = playedGame(); !game.isEmpty())
        scenes.showPopupScene(u"goldenslot/scenes/BuyDialog"_s, {{u"game"_s, game}});
    else
        scenes.showPopupScene(u"goldenslot/scenes/Info"_s);
}

QList<Teaser> GoldenSlot::teasers() const
{
    return {{.type = Teaser::Type::TabRight, .view = u"goldenslot/teaser/tab/tab teaser"_s}};
}

RewardViews GoldenSlot::rewardViews(const QString &key) const
{
    return key == u"goldenslot" ? RewardViews{.extension = u"rewards/Goldenslot Reward Icon Extension"_s}
                                : RewardViews();
}
