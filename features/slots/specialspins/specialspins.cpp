#include "specialspins.h"

#include "features/slots/play/playscene.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// After so long without a spin news may come.
static constexpr auto patience = 20000ms;
/// News wait no longer than this, however many spins there are.
static constexpr auto longestRun = 300000ms;

SpecialSpins::SpecialSpins(App &app) : BaseFeature(app, u"special-spins"_s)
{
    markGames({.badge = [this](const Game &game, const QString &) { return badgeOf(game.slug); }});
    onLineReturned(app, this, [this] { start(loadSpins(), "specialspins"); });
    connect(&app.get<BaseScenes>(), &BaseScenes::changed, this, &SpecialSpins::followGame);
    connect(this, &BaseFeature::updated, this, &SpecialSpins::followGame);
    // News wait while the spins run by themselves, because a screen over the game would stop them.
    auto &play = app.get<PlayScene>();
    play.addFinish([this] {
        return m_left > 0 && !m_counted.hasExpired(patience.count()) && !m_run.hasExpired(longestRun.count());
    });
    connect(&play, &PlayScene::uncoveredChanged, this, [this] {
        m_run.start();
        tell();
    });
}

/// When a game has both kinds, its icon shows the special spins, which are worth more.
std::optional<GameBadge> SpecialSpins::badgeOf(const QString &game) const
{
    for (const auto &[variant, picture] :
         {std::pair(u"special-spins"_s, u"rewards/special-spins"_s), {u"spins"_s, u"rewards/freespins"_s}}) {
        int count = 0;
        for (const auto &spin : m_open)
            count += spin.gameSlug == game && spin.variant == variant ? spin.amount : 0;
        if (count > 0)
            return GameBadge{.place = GameBadge::Place::Side, .picture = picture, .text = u"%1x"_s.arg(count)};
    }
    return {};
}

QCoro::Task<bool> SpecialSpins::initialize()
{
    on(u"suite_user_freespins-booked"_s, [this](const Json &payload) {
        const auto before = gamesWithSpins();
        announce(payload);
        add(payload);
        if (gamesWithSpins() != before)
            followGames();
        setDirty();
    });
    on(u"suite_user_freespins-reload"_s, [this](const Json &) { // with every round, and they may follow quickly
        delayActionWithId(this, u"told"_s, [this] { start(loadSpins(), "specialspins"); }, 300ms);
    });
    start(loadSpins(), "specialspins");
    co_return true;
}

QCoro::Task<bool> SpecialSpins::loadSpins()
{
    const auto answer = co_await read<Json>({.path = "freespins/get", .at = ""});
    if (!answer)
        co_return false;
    const auto before = gamesWithSpins();
    m_open.clear();
    add((*answer)["freespins"]);
    if (gamesWithSpins() != before)
        followGames();
    setDirty();
    co_return true;
}

void SpecialSpins::add(const Json &bookings)
{
    for (const auto &[id, booking] : bookings.members()) {
        const auto spin = Records::read<OpenSpin>(booking);
        if (!app().get<GamesManager>().game(spin.gameSlug)) {
            Log::error(
                u"Game '%1' for Spins of type '%2' was null. This should never happen, are you on staging?"_s.arg(
                    spin.gameSlug, spin.variant));
            continue;
        }
        if (spin.amount > 0 && (spin.variant == u"special-spins" || spin.variant == u"spins"))
            m_open[id] = spin;
    }
}

/// Says in which game new free spins wait. For the game on the screen there is a notice of its own.
void SpecialSpins::announce(const Json &bookings)
{
    for (const auto &[id, booking] : bookings.members()) {
        const auto spin = Records::read<OpenSpin>(booking);
        const auto *game = app().get<GamesManager>().game(spin.gameSlug);
        if (!game || spin.amount < 1 || m_open.contains(id) || game->slug == m_played)
            continue;
        app().get<Notifications>().show(
            {.view = u"special-spins/won"_s,
             .data = {{u"count"_s, spin.amount}, {u"game"_s, game->slug}, {u"title"_s, game->title}},
             .time = 8s,
             .holds = [this, id, count = spin.amount] {
                 const auto &now = m_open.value(id);
                 return now.amount == count && now.gameSlug != m_played;
             }});
    }
}

QSet<QString> SpecialSpins::gamesWithSpins() const
{
    QSet<QString> games;
    for (const auto &spin : m_open)
        games += spin.gameSlug;
    return games;
}

/// The lobby has a row of these games.
void SpecialSpins::followGames()
{
    auto &clusters = app().get<Clusters>();
    const auto row = clusters.games(u"freespins"_s);
    if (QSet(row.begin(), row.end()) != gamesWithSpins())
        start(clusters.reload(), "specialspins");
}

/// On most pages a free round looks like any other, so the client tells when the free spins begin and end.
void SpecialSpins::followGame()
{
    const auto &scenes = app().get<BaseScenes>();
    const auto game = scenes.state() == BaseScenes::State::Playing ? scenes.game() : QString();
    const bool isOther = std::exchange(m_played, game) != game;
    int left = 0;
    for (const auto &spin : m_open)
        left += spin.gameSlug == game ? spin.amount : 0;
    const int before = std::exchange(m_left, left);
    if (isOther || before != left)
        m_counted.start();
    if (isOther || before == 0)
        m_run.start();
    const bool begin = left > 0 && (isOther || before == 0);
    // The last spin is booked when its reels begin to turn. So the player knows before his next one that he pays for
    // it.
    const bool end = left == 0 && before > 0 && !isOther;
    m_isUntold = !game.isEmpty() && (begin || end || (m_isUntold && !isOther));
    tell();
}

/// Waits while a screen lies over the game: nobody spins then, and the notice would hide the screen's title.
void SpecialSpins::tell()
{
    if (m_isUntold && app().get<PlayScene>().isUncovered()) {
        m_isUntold = false;
        app().get<Notifications>().showInstead({.view = u"special-spins/notice"_s, .data = {{u"count"_s, m_left}}});
    }
}

void SpecialSpins::handleReward(QString &key, SerializedReward &reward) const
{
    if (key != u"freespins")
        return;
    const QHash<QString, QString *> members{
        {u"targetValue"_s, &reward.subType}, {u"variant"_s, &reward.theme}, {u"betAmount"_s, &reward.extra}};
    for (const auto &part : reward.data.split(u'|', Qt::SkipEmptyParts)) {
        if (auto *member = members.value(part.section(u'=', 0, 0)))
            *member = part.section(u'=', 1);
    }
    if (!reward.theme.isEmpty() && reward.theme != u"spins")
        key = reward.theme;
}

RewardLook SpecialSpins::rewardLook(const SerializedReward &reward) const
{
    if (reward.type != u"freespins" && reward.type != u"special-spins")
        return {};
    return {.extension = u"rewards/freespins reward icon extension"_s};
}
