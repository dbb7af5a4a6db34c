#include "roulettegame.h"

#include <array>

using namespace Qt::StringLiterals;

/// Opacity stands last in HTML, and first in Qt.
QColor Roulette::Bet::color() const
{
    const bool isHtml = colorText.startsWith(u'#') && colorText.size() == 9;
    const auto text = isHtml ? u'#' + colorText.last(2) + colorText.sliced(1, 6) : colorText;
    return QColor::isValidColor(text) ? QColor(text) : QColor(Qt::transparent);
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

/// Shares that were added up may lie a trace beyond the full turn. False for what is none.
static bool settle(double &share)
{
    const double told = share;
    share = std::clamp(told, 0., 1.);
    return std::abs(told - share) < 0.001; // not for what is no number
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
    bool sound = settle(game.pot.needlePos) && game.pot.betSum >= 0;
    for (auto &bet : game.pot.bets)
        sound = settle(bet.from) && settle(bet.to) && sound;
    if (!sound)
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
