#include "roulettegame.h"

#include <array>

using namespace Qt::StringLiterals;

QColor Roulette::Bet::color() const
{
    return QColor::isValidColor(colorText) ? QColor(colorText) : QColor(Qt::transparent);
}

const Roulette::Bet *Roulette::Pot::betOf(const QString &userId) const
{
    const auto own = std::ranges::find(bets, userId, &Bet::userId);
    return own == bets.end() ? nullptr : &*own;
}

static std::optional<Roulette::GameState> stateOf(const QString &status)
{
    using Roulette::GameState;
    static const std::array states{
        std::pair(u"Unknown"_s, GameState::Unknown), std::pair(u"Inactive"_s, GameState::Inactive),
        std::pair(u"open"_s, GameState::Waiting), std::pair(u"running"_s, GameState::Countdown),
        std::pair(u"finishing"_s, GameState::Drawing)};
    const auto state = std::ranges::find(states, status, &std::pair<QString, GameState>::first);
    return state == states.end() ? std::nullopt : std::optional(state->second);
}

static bool isShare(double value)
{
    return value >= 0 && value <= 1; // and a number at all
}

std::optional<Roulette::GameData> Roulette::readGame(const Json &gameData)
{
    const auto pot = gameData["pot"];
    const auto state = stateOf(pot["status"].toText());
    if (!state)
        return {};
    auto game = Records::read<GameData>(gameData, u"bet-roulette"_s);
    game.pot.state = *state;
    if (const auto winner = pot["winner"]; winner.isObject()) {
        game.pot.winner = Records::read<AvatarData>(winner, u"bet-roulette"_s);
        game.pot.needlePos = winner["needlePos"].toReal();
    }
    const bool sound
        = std::ranges::all_of(game.pot.bets, [](const Bet &bet) { return isShare(bet.from) && isShare(bet.to); });
    if (!sound || !isShare(game.pot.needlePos) || game.pot.betSum < 0)
        return {};
    return game;
}

Roulette::Slices Roulette::slicesOf(const QList<Bet> &bets, const QColor &free)
{
    Slices slices;
    double end = 0;
    const auto add = [&](double to, const QColor &color) {
        slices.weights += std::max(0., to - end);
        slices.colors += color;
        end = std::max(end, to);
    };
    for (const auto &bet : bets) {
        add(bet.from, free);
        add(bet.to, bet.color());
    }
    add(1, free);
    return slices;
}
