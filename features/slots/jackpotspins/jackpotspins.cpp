#include "jackpotspins.h"

#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "foundation/log.h"
#include "framework/features/places.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/playersplace.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

QString SpinsOffer::left() const
{
    return remaining > 0 ? u"%1/%2"_s.arg(remaining).arg(total) : QString();
}

SpinsOffer spinsOffer(const QString &game, const Jackpot &jackpot)
{
    switch (jackpot.kind()) {
    case Jackpot::JackpotType::JokerJackpot: {
        const auto &joker = jackpot.joker;
        return {.game = game,
                .open = !joker.activated,
                .remaining = joker.remainingSpins,
                .total = joker.totalSpins,
                .spins = joker.spinsForJoker(),
                .forJokers = true,
                .jokers = joker.jokerCost()};
    }
    case Jackpot::JackpotType::JumboJackpot: {
        const auto &jumbo = jackpot.jumbo;
        return {.game = game,
                .open = !jumbo.activated && jumbo.remainingSpins <= 0,
                .remaining = jumbo.remainingSpins,
                .total = jumbo.config.spins,
                .spins = jumbo.config.spins,
                .tier = jumbo.config.shopItem.mobileUsdPrice,
                .itemSlug = jumbo.config.shopItem.slug};
    }
    default:
        return {.game = game};
    }
}

JackpotSpins::JackpotSpins(App &app) : m_app(app), m_buying(new Action(app, this))
{
    auto &socket = app.get<CasinoSocket>();
    auto &games = app.get<GamesManager>();
    socket.addParser(u"suite_user_jokerJackpot"_s, [this, &games](const Json &message) {
        ++m_told;
        const auto spins = Records::read<JackpotJoker>(message["payload"]);
        const int before = offer(spins.game).remaining;
        games.setJokerJackpot(spins);
        noticeEnd(spins.game, before);
    });
    socket.addParser(u"suite_user_jumbo-jackpot"_s, [this, &games](const Json &message) {
        // The shop's item in a message can't be bought. The one from the play session stays.
        const auto spins = message["payload"];
        const auto config = spins["config"].with("shopItem", Json());
        const auto told = Records::read<JackpotJumbo>(spins.with("config", config));
        const int before = offer(told.game).remaining;
        games.setJumboJackpot(told);
        noticeEnd(told.game, before);
    });
    app.get<Places>().set(u"jackpot-spins"_s,
                          {{.place = u"jackpot row"_s, .view = u"jackpotspins/sign"_s, .id = u"JokerJackpot"_s},
                           {.place = u"jackpot row"_s, .view = u"jackpotspins/sign"_s, .id = u"JumboJackpot"_s}});
}

/// Tells in a line that the spins are used up: automatic play goes on without them, and nobody looks at the sign then.
void JackpotSpins::noticeEnd(const QString &game, int before) const
{
    if (before > 0 && offer(game).remaining <= 0 && m_app.get<BaseScenes>().game() == game)
        m_app.get<Notifications>().showInstead(
            {.view = u"jackpotspins/over"_s, .data = {{u"game"_s, game}}, .time = 8s});
}

SpinsOffer JackpotSpins::offer(const QString &slug) const
{
    const auto *game = m_app.get<GamesManager>().game(slug);
    return game && !game->jackpots.isEmpty() ? spinsOffer(slug, game->jackpots.first()) : SpinsOffer{.game = slug};
}

void JackpotSpins::showOffer(const QString &game) const
{
    const auto offer = this->offer(game);
    auto &scenes = m_app.get<ScenesManager>();
    if (offer.forJokers) {
        scenes.showPopupScene(
            u"jackpot-joker/scenes/buyjokerjackpotspins"_s,
            {{u"jokerAmount"_s, offer.jokers}, {u"spins"_s, offer.spins}, {u"gameSlug"_s, offer.game}});
    } else if (offer.spins > 0) {
        scenes.showPopupScene(u"jumbojackpot/scenes/buyspins"_s,
                              {{u"jumboData"_s, QVariantMap{{u"game"_s, offer.game}}}});
    }
}

QCoro::Task<Outcome> JackpotSpins::buySpins(QString game)
{
    const auto offer = this->offer(game);
    if (offer.spins <= 0)
        co_return Outcome::cancelled();
    co_return offer.forJokers ? co_await buyForJokers(offer) : co_await buyInStore(offer);
}

QCoro::Task<Outcome> JackpotSpins::buyForJokers(SpinsOffer offer)
{
    auto &user = m_app.get<UserData>();
    if (user.tryJokerBailout(offer.jokers))
        co_return Outcome::cancelled();
    const int told = m_told;
    if (!m_unheard || m_unheard->game != offer.game) // else an earlier purchase is looked for first
        m_unheard = Unheard{offer.game, user.walletJoker() - offer.jokers, told};
    const auto bought = co_await m_app.get<ApiManager>().ask<JackpotJoker>(
        {.path = "playJokerJackpot", .handleBadConnection = false, .at = "jokerJackpot/data"}, {{"slug", offer.game}});
    if (bought && told == m_told) // else some may be used up by now
        m_app.get<GamesManager>().setJokerJackpot(*bought);
    if (bought || isRefused(bought))
        m_unheard.reset();
    co_return co_await settle(bought, [this] { return lookForSpins(); }, [&] { return m_found == offer.game; });
}

/// The wallet tells whether they are paid. The message that tells of the spins themselves may be lost with the answer,
/// and nobody repeats it: so they count from now on.
QCoro::Task<bool> JackpotSpins::lookForSpins()
{
    m_found.clear();
    if (!co_await reloadPlayer(m_app))
        co_return false;
    const auto sought = std::exchange(m_unheard, {});
    if (!sought || m_app.get<UserData>().walletJoker() != sought->jokers)
        co_return true;
    m_found = sought->game;
    auto &games = m_app.get<GamesManager>();
    const auto *game = games.game(m_found);
    if (sought->told != m_told || !game || !game->hasJokerJackpot())
        co_return true;
    auto spins = game->jackpots.first().joker;
    spins.game = m_found;
    spins.remainingSpins += spins.spinsForJoker();
    spins.totalSpins = std::max(spins.totalSpins, spins.remainingSpins);
    spins.activated = true;
    games.setJokerJackpot(spins);
    co_return true;
}

/// The backend pushes the spins when they are paid.
QCoro::Task<Outcome> JackpotSpins::buyInStore(SpinsOffer offer)
{
    if (offer.tier <= 0) {
        Log::error(u"JumboJackpot.BuySpinsAsync - ProductIdentifier not set! price:%1"_s.arg(offer.tier), "jackpot");
        co_return false;
    }
    const PlayersPlace place(m_app);
    const auto cart = co_await m_app.get<ApiManager>().send({"games/buyJumboJackpotSpins"}, {{"gameSlug", offer.game}});
    if (!cart)
        co_return cart;
    if (place.isLeft()) // nobody is asked for money in the middle of something else
        co_return Outcome::cancelled();
    const auto purchase
        = co_await m_app.get<PaymentManager>().purchase({.tier = offer.tier,
                                                         .itemSlug = offer.itemSlug,
                                                         .cartId = cart.json["data"]["shoppingCartId"].toText(),
                                                         .showSummary = false,
                                                         .hasSellerLeft = [place] { return place.isLeft(); }});
    co_return purchase.isBought() ? Outcome(true) : Outcome::cancelled(); // the player has been told
}
