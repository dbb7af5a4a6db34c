#include "jackpotview.h"

#include "app/format.h"
#include "framework/basescenes.h"
#include "framework/games/gamesmanager.h"
#include "framework/localization.h"

using namespace Qt::StringLiterals;

void JackpotView::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    const auto &games = m_app->get<GamesManager>();
    connect(&games, &GamesManager::jackpotChanged, this, [this](const QString &game) {
        if (game == m_game)
            Q_EMIT changed();
    });
    connect(&games, &GamesManager::gameRoundBetReceived, this, [this](qint64 bet) {
        m_bet = bet;
        Q_EMIT changed();
    });
    connect(&m_app->get<LocalizationManager>(), &LocalizationManager::changed, this, &JackpotView::changed);
    m_bet = m_app->get<BaseScenes>().bet();
    Q_EMIT changed();
}

void JackpotView::setGame(const QString &game)
{
    m_game = game;
    if (m_app)
        m_bet = m_app->get<BaseScenes>().bet();
    Q_EMIT changed();
}

const Jackpot *JackpotView::jackpot() const
{
    const auto *game = m_app ? m_app->get<GamesManager>().game(m_game) : nullptr;
    return game && m_place < game->jackpots.size() ? &game->jackpots[m_place] : nullptr;
}

/// Of three jackpots each has a name of its own.
QString JackpotView::name() const
{
    static constexpr const char *tiers[] = {"jackpot.mega", "jackpot.super", "jackpot.turbo"};
    if (!jackpot())
        return {};
    const bool isTier = m_app->get<GamesManager>().game(m_game)->jackpots.size() == std::size(tiers);
    return m_app->get<LocalizationManager>().translated(isTier ? QString::fromLatin1(tiers[m_place])
                                                               : u"jackpot.type_jackpot"_s);
}

qint64 JackpotView::amount() const
{
    const auto *jackpot = this->jackpot();
    return jackpot ? jackpot->amount : 0;
}

QString JackpotView::text() const
{
    return Format::toChipString(amount());
}

bool JackpotView::isActive() const
{
    const auto *jackpot = this->jackpot();
    return jackpot && jackpot->active;
}

QString JackpotView::missingBet() const
{
    const auto *jackpot = this->jackpot();
    if (!jackpot || m_bet >= jackpot->minBetAmount)
        return {};
    return m_app->get<LocalizationManager>().translated(u"jackpot.minbet"_s) + QChar::Nbsp
        + Format::toChipString(jackpot->minBetAmount);
}
