#include "gameicons.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "framework/games/gamelock.h"
#include "framework/games/gamesmanager.h"
#include "framework/games/loyaltylevel.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// Jackpots from the tenth part of the greatest one on get a golden frame.
static constexpr int greatShare = 10;
/// The plates turn for so long after the last sign that somebody looks at them.
static constexpr std::chrono::milliseconds attention = 30s;

GameIcons::GameIcons(App &app) : m_app(app)
{
    addMarks();
    addLock();
    connect(&app.get<GamesManager>(), &GamesManager::gamesChanged, this, &GameIcons::findGreatest);
    const auto changeAll = [this] { Q_EMIT changed({}); };
    connect(&app.get<GameBadges>(), &GameBadges::changed, this, changeAll);
    connect(&app.get<GamesManager>(), &GamesManager::gamesChanged, this, changeAll);
    connect(&app.get<GamesManager>(), &GamesManager::jackpotChanged, this, &GameIcons::changed);
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, changeAll);
    connect(&app.get<UserData>(), &UserData::levelChanged, this, changeAll);
    connect(&app.get<LoyaltyLevel>(), &LoyaltyLevel::changed, this, changeAll);
    connect(&m_turn, &QTimer::timeout, this, [this] {
        m_showsBets = !m_showsBets;
        Q_EMIT turned();
        if (!m_showsBets && m_sinceTouch.hasExpired(attention.count()))
            m_turn.stop();
    });
    const auto attend = [this] {
        m_sinceTouch.start();
        if (!m_turn.isActive())
            m_turn.start(5s);
    };
    if (const auto *stage = app.find<Stage>())
        connect(stage, &Stage::touched, this, attend);
    attend();
}

void GameIcons::addMarks()
{
    m_app.get<GameBadges>().add(
        u"mark"_s, {.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
            for (const auto &[mark, look] : {std::pair(u"hot"_s, u"badge"_s), {u"new"_s, u"badge new"_s}}) {
                if (game.categories.contains(mark))
                    return GameBadge{.look = look,
                                     .text = m_app.get<LocalizationManager>().translated(u"lobby.mark_"_s + mark)};
            }
            return {};
        }});
    if (m_app.get<Config>().hasTrait(u"publisher-logos"_s)) {
        m_app.get<GameBadges>().add(
            u"publisher"_s, {.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
                const auto logo = game.publisherLogo();
                if (logo.isEmpty() && !m_withoutLogo.contains(game.slug)) {
                    m_withoutLogo += game.slug;
                    Log::unicorn(u"Missing GameLogo: %1 GAME: %2"_s.arg(game.publisher, game.title));
                }
                return logo.isEmpty() ? std::nullopt
                                      : std::optional(GameBadge{.place = GameBadge::Place::Logo, .picture = logo});
            }});
    }
    m_app.get<GameBadges>().add(
        u"jackpot"_s, {.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
            const auto isGreat = [this](const Jackpot &j) { return j.active && j.amount >= m_greatJackpot; };
            if (std::ranges::none_of(game.jackpots, isGreat))
                return {};
            return GameBadge{.place = GameBadge::Place::Frame, .look = u"game great"_s};
        }});
}

void GameIcons::findGreatest()
{
    m_greatJackpot = std::numeric_limits<qint64>::max();
    qint64 greatest = 0;
    for (const auto &game : m_app.get<GamesManager>().games()) {
        for (const auto &jackpot : game.jackpots)
            greatest = qMax(greatest, jackpot.active ? jackpot.amount : 0);
    }
    if (greatest > 0)
        m_greatJackpot = greatest / greatShare;
}

void GameIcons::addLock()
{
    const auto badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
        const auto lock = GameLock::of(m_app, game);
        if (!lock)
            return {};
        const auto &texts = m_app.get<LocalizationManager>();
        if (lock->kind == GameLock::Kind::Level)
            return GameBadge{.place = GameBadge::Place::Lock,
                             .picture = u"icons/lock"_s,
                             .text = texts.translated(u"lobby.lock_level"_s, {{u"level"_s, lock->needed}})};
        return GameBadge{.place = GameBadge::Place::Lock,
                         .picture = LoyaltyLevel::picture(lock->needed),
                         .text = texts.translated(LoyaltyLevel::nameKey(lock->needed))};
    };
    const auto explain = [this](const Game &game, const QString &) { return GameLock::explain(m_app, game); };
    m_app.get<GameBadges>().add(u"lock"_s, {.badge = badge, .tapped = explain});
}

GameIconInfo GameIcons::info(const QString &slug, const QString &category) const
{
    const auto *game = m_app.get<GamesManager>().game(slug);
    if (!game)
        return {};
    return gameIconInfo(*game, m_app.get<GameBadges>().badgesOf(*game, category),
                        {.chips = [](qint64 amount) { return Format::toChipString(amount); },
                         .bet =
                             [this](qint64 amount) {
                                 return m_app.get<LocalizationManager>().translated(u"jackpot.minbet"_s) + u' '
                                     + Format::toChipString(amount);
                             }});
}

void GameIcons::tap(const QString &slug, const QString &category)
{
    const auto *game = m_app.get<GamesManager>().game(slug);
    if (!game || m_app.get<GameBadges>().tap(*game, category))
        return;
    m_app.get<GamesManager>().playGame(slug,
                                       category.isEmpty() ? QVariantMap() : QVariantMap{{u"category"_s, category}});
}

void GameIcons::tapPlainly(const QString &slug)
{
    const auto *game = m_app.get<GamesManager>().game(slug);
    if (game && !GameLock::explain(m_app, *game))
        m_app.get<GamesManager>().playGame(slug);
}

void GameIcons::hold(const QString &slug)
{
    m_app.get<ScenesManager>().showPopupScene(u"favorites/makefavorite"_s, {{u"game"_s, slug}});
}

QString GameIcons::loyaltyName(int level) const
{
    return m_app.get<LocalizationManager>().translated(LoyaltyLevel::nameKey(level));
}

QString GameIcons::loyaltyPicture(int level) const
{
    return LoyaltyLevel::picture(level);
}
