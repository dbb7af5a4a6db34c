#include "jackpotview.h"

#include "app/player/format.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/texts/localization.h"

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
    // The same game may open anew, with another bet.
    const auto takeBet = [this] {
        m_bet = m_app->get<BaseScenes>().bet();
        Q_EMIT changed();
    };
    connect(&m_app->get<BaseScenes>(), &BaseScenes::playSceneActivated, this, takeBet);
    takeBet();
}

void JackpotView::setGame(const QString &game)
{
    if (std::exchange(m_game, game) == game)
        return; // the bet of its last round still counts
    if (m_app)
        m_bet = m_app->get<BaseScenes>().bet();
    Q_EMIT changed();
}

const Jackpot *JackpotView::jackpot() const
{
    const auto *game = m_app ? m_app->get<GamesManager>().game(m_game) : nullptr;
    return game && m_place < game->jackpots.size() ? &game->jackpots[m_place] : nullptr;
}

/// Players tell jackpots apart by name and colour: the special kinds, and each of three.
const JackpotView::Face *JackpotView::face() const
{
    using enum Jackpot::JackpotType;
    static constexpr Face tiers[]
        = {{"jackpot.mega", "jackpot mega"}, {"jackpot.super", "jackpot super"}, {"jackpot.turbo", "jackpot turbo"}};
    static const QHash<Jackpot::JackpotType, Face> kinds{{JokerJackpot, {"jackpot.joker", "jackpot joker"}},
                                                         {ClubJackpot, {"jackpot.club", "jackpot club"}},
                                                         {MegaJackpot, {"jackpot.mega", "jackpot mega"}},
                                                         {JumboJackpot, {"jackpot.jumbo", "jackpot jumbo"}}};
    static constexpr Face usual{"jackpot.type_jackpot", "jackpot"};
    const auto *jackpot = this->jackpot();
    if (!jackpot)
        return nullptr;
    if (m_app->get<GamesManager>().game(m_game)->jackpots.size() == std::size(tiers))
        return &tiers[m_place];
    const auto kind = kinds.constFind(jackpot->kind());
    return kind == kinds.constEnd() ? &usual : &*kind;
}

QString JackpotView::name() const
{
    const auto *face = this->face();
    return face ? m_app->get<LocalizationManager>().translated(QString::fromLatin1(face->name)) : QString();
}

QString JackpotView::look() const
{
    const auto *face = this->face();
    return QString::fromLatin1(face ? face->look : "jackpot");
}

QString JackpotView::picture() const
{
    const auto *jackpot = this->jackpot();
    return jackpot ? jackpot->picture() : QString();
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
