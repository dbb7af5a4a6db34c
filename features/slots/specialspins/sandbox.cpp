#include "sandbox/server.h"

namespace Backend::SpecialSpinsPart {

struct Booking {
    QString id;
    QString game;
    QString variant;
    int amount = 0;
    qint64 bet = 0;
    SAVED(id, game, variant, amount, bet)

    Json toJson() const
    {
        return Json::object({{"_id", id},
                             {"variant", variant},
                             {"type", "slot"},
                             {"value", game},
                             {"amount", amount},
                             {"betAmount", bet}});
    }
};

struct Bookings {
    QList<Booking> open;
    int count = 0; // ever made
    SAVED_AS("special spins", open, count)
};

/// By their ids; the backend has an empty list for none.
Json toJson(const QList<Booking> &bookings)
{
    Members members;
    for (const auto &booking : bookings)
        members.emplaceBack(booking.id.toUtf8(), booking.toJson());
    return members.isEmpty() ? Json::array({}) : Json::object(members);
}

/// The game, the kind and the bet stand in a text of the reward; the shop names them one by one.
void book(Server &server, Player &player, const Reward &reward, const QString &variant)
{
    auto &bookings = player.state<Bookings>();
    Booking booking{.id = QStringLiteral("booking-%1").arg(++bookings.count),
                    .game = reward.more["meta"]["targetValue"].toText(QStringLiteral("honey-heist")),
                    .variant = variant,
                    .amount = int(reward.amount),
                    .bet = reward.more["meta"]["betAmount"].toInteger(1000)};
    for (const auto &part : reward.more["data"].toText().split(u'|')) {
        const auto name = part.section(u'=', 0, 0), value = part.section(u'=', 1);
        if (name == u"targetValue")
            booking.game = value;
        else if (name == u"variant")
            booking.variant = value;
        else if (name == u"betAmount")
            booking.bet = value.toLongLong();
    }
    bookings.open += booking;
    server.push(player, "suite_user_freespins-booked", toJson({booking}));
}

/// All that wait in a game, the bet of the next one, and how many have it: those of other bets come after them.
Json waiting(Player &player, const QString &game)
{
    int all = 0, left = 0;
    qint64 bet = 0;
    for (const auto &booking : player.state<Bookings>().open) {
        if (booking.game != game)
            continue;
        if (all == 0)
            bet = booking.bet;
        if (left == all && booking.bet == bet)
            left += booking.amount;
        all += booking.amount;
    }
    return Json::object({{"left", left}, {"all", all}, {"bet", bet}});
}

/// The bet of the spin that was taken; 0 when there is none.
qint64 takeSpin(Server &server, Player &player, const QString &game)
{
    auto &open = player.state<Bookings>().open;
    const auto booking = std::ranges::find(open, game, &Booking::game);
    if (booking == open.end())
        return 0;
    const auto bet = booking->bet;
    if (--booking->amount <= 0)
        open.erase(booking);
    server.push(player, "suite_user_freespins-reload", Json::object({}));
    return bet;
}

} // namespace Backend::SpecialSpinsPart

void Backend::Features::specialspins(Server &server)
{
    using namespace SpecialSpinsPart;
    server.book("freespins",
                [&](Player &player, const Reward &reward) { book(server, player, reward, QStringLiteral("spins")); });
    server.book("special-spins", [&](Player &player, const Reward &reward) {
        book(server, player, reward, QStringLiteral("special-spins"));
    });
    server.answer("freespins/get", [](Player &player, const Json &) {
        return Json::object({{"freespins", toJson(player.state<Bookings>().open)}});
    });
    server.provide("free spin",
                   [&](Player &player, const Json &game) { return Json(takeSpin(server, player, game.toText())); });
    server.provide("free spins", [](Player &player, const Json &game) { return waiting(player, game.toText()); });
    server.amend("games/lobbyClusters", [](Player &player, const Json &, const Json &answer) {
        QStringList games;
        for (const auto &booking : player.state<Bookings>().open) {
            if (!games.contains(booking.game))
                games += booking.game;
        }
        return answer.with("lobbyClusters", answer["lobbyClusters"].with("freespins", games));
    });
    for (const auto &[name, title, variant] :
         {std::tuple("special-spins.free", "Ten free spins for Moon Owl", "spins"),
          {"special-spins.special", "Ten special spins for Moon Owl", "special-spins"}}) {
        server.button(name, title, [&server, variant = QString::fromLatin1(variant)](Player &player) {
            server.grant(player, {Reward::freeSpins(10, "moon-owl", 500, variant)});
        });
    }
}
