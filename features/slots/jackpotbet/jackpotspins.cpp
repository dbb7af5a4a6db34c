#include "jackpotspins.h"

#include "app/backend/api.h"
#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"

#include <QScopeGuard>

using namespace Qt::StringLiterals;

SpinsOffer spinsOffer(const Jackpot &jackpot)
{
    switch (jackpot.kind()) {
    case Jackpot::JackpotType::JokerJackpot:
        return {.open = !jackpot.joker.activated,
                .spins = jackpot.joker.spinsForJoker(),
                .jokers = jackpot.joker.jokerCost()};
    case Jackpot::JackpotType::JumboJackpot: {
        const auto config = jackpot.jumbo["config"];
        return {.open = !jackpot.jumbo["activated"].toBool() && jackpot.jumbo["remaining_spins"].toInteger() <= 0,
                .spins = int(config["spins"].toInteger()),
                .tier = int(config["shopItem"]["mobileUsdPrice"].toInteger()),
                .itemSlug = config["shopItem"]["slug"].toText()};
    }
    default:
        return {};
    }
}

JackpotSpins::JackpotSpins(App &app) : m_app(app)
{
    auto &socket = app.get<CasinoSocket>();
    auto &games = app.get<GamesManager>();
    socket.addParser(u"suite_user_jokerJackpot"_s, [&games](const Json &message) {
        games.setJokerJackpot(Records::read<JackpotJoker>(message["payload"]));
    });
    socket.addParser(u"suite_user_jumbo-jackpot"_s,
                     [&games](const Json &message) { games.setJumboJackpot(message["payload"]); });
}

SpinsOffer JackpotSpins::offer(const QString &slug) const
{
    const auto *game = m_app.get<GamesManager>().game(slug);
    return game && !game->jackpots.isEmpty() ? spinsOffer(game->jackpots.first()) : SpinsOffer();
}

void JackpotSpins::buy(const QString &game)
{
    const auto offer = this->offer(game);
    if (!offer.open || m_buying || m_app.get<UserData>().tryJokerBailout(offer.jokers))
        return;
    start(buySpins(game, offer), "jackpot");
}

QCoro::Task<> JackpotSpins::buySpins(QString game, SpinsOffer offer)
{
    setBuying(true);
    const auto done = qScopeGuard([this] { setBuying(false); });
    auto &api = m_app.get<ApiManager>();
    if (offer.jokers > 0) {
        const auto answer = co_await api.send({.path = "playJokerJackpot", .showErrorToUser = true}, {{"slug", game}});
        if (answer)
            m_app.get<GamesManager>().setJokerJackpot(
                Records::read<JackpotJoker>(answer.json["jokerJackpot"]["data"], u"playJokerJackpot"_s));
        co_return;
    }
    const auto cart
        = co_await api.send({.path = "games/buyJumboJackpotSpins", .showErrorToUser = true}, {{"gameSlug", game}});
    // The backend pushes the spins when they are paid
    if (cart) {
        co_await m_app.get<PaymentManager>().purchase({.tier = offer.tier,
                                                       .itemSlug = offer.itemSlug,
                                                       .cartId = cart.json["data"]["shoppingCartId"].toText(),
                                                       .showSummary = false});
    }
}

void JackpotSpins::setBuying(bool buying)
{
    if (std::exchange(m_buying, buying) != buying)
        Q_EMIT buyingChanged();
}
