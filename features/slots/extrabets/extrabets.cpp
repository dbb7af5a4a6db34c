#include "extrabets.h"

#include "app/player/userdata.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/shopscenes.h"

#include <QScopeGuard>

using namespace Qt::StringLiterals;

static constexpr char tag[] = "extra-bets";
static const auto row = u"extra-bet"_s;

ExtraBets::ExtraBets(App &app) : BaseEvent(app, u"extra-bets"_s)
{
    markGames({.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
        if (!game.categories.contains(row) || !hasSideBet(game.slug))
            return {};
        return GameBadge{.place = GameBadge::Place::Side, .picture = u"extrabets/dice"_s};
    }});
    onLineReturned(app, this, [this] {
        if (!m_game.isEmpty())
            start(loadSettings(m_game), tag);
    });
    connect(&app.get<BaseScenes>(), &BaseScenes::changed, this, &ExtraBets::followGame);
    connect(&app.get<UserData>(), &UserData::walletChanged, this, [this] {
        if (m_settings)
            setDirty();
    });
}

bool ExtraBets::hasSideBet(const QString &game) const
{
    return isActive() && app().get<Clusters>().isGameInCluster(row, game);
}

QCoro::Task<bool> ExtraBets::activate()
{
    on(u"_user_extra-bets"_s, [this](const Json &payload) { hear(payload); });
    auto &clusters = app().get<Clusters>();
    if (clusters.games(row).isEmpty()) // it comes with the event, and the start knows it already
        co_await clusters.reload();
    QMetaObject::invokeMethod(this, &ExtraBets::followGame, Qt::QueuedConnection);
    if (!m_game.isEmpty())
        start(loadSettings(m_game), tag); // the event changes under a game that is open
    co_return true;
}

void ExtraBets::deactivate()
{
    if (isWanted())
        return; // only the event's data change, and the panel stays
    followGame();
    start(app().get<Clusters>().reload(), tag);
}

/// The panel and its settings belong to one game, and go with it.
void ExtraBets::followGame()
{
    const auto &scenes = app().get<BaseScenes>();
    const auto played = scenes.isLobbyActive() || !hasSideBet(scenes.game()) ? QString() : scenes.game();
    if (std::exchange(m_game, played) == played)
        return;
    m_settings.reset();
    m_wish.reset();
    setDirty();
    if (!played.isEmpty())
        start(loadSettings(played), tag);
}

QCoro::Task<> ExtraBets::loadSettings(QString game)
{
    const auto answer = co_await read<ExtraBetSettings>({"extra-bets/event/get"}, {{"gameSlug", game}});
    if (!answer || game != m_game)
        co_return;
    Log::print(u"OnSuccessGetCallback"_s, tag);
    m_settings = *answer;
    setDirty();
}

/// Outcomes that come before the settings belong to an earlier game.
void ExtraBets::hear(const Json &news)
{
    const auto event = news["event"].toText();
    Log::print(u"ExtraBets - Socket update - "_s + event, tag);
    if (!m_settings)
        return;
    if (event == u"rewards") {
        m_settings->latestRewards = Records::readList<ExtraBetWin>(news["latestRewards"]);
        setDirty();
        Q_EMIT won(Records::read<SerializedReward>(news["wonReward"]));
    } else if (event == u"lost") {
        Q_EMIT lost();
    }
}

bool ExtraBets::lacksChips() const
{
    return app().get<UserData>().walletChips() < betSize();
}

void ExtraBets::decreaseBetSize()
{
    if (canDecrease())
        want({settings().betSizes[step() - 1], isBetActive()});
}

void ExtraBets::increaseBetSize()
{
    if (canIncrease())
        want({settings().betSizes[step() + 1], isBetActive()});
}

void ExtraBets::setBetActive(bool active)
{
    if (m_settings)
        want({betSize(), active});
}

void ExtraBets::want(const ExtraBetWish &wish)
{
    m_wish = wish;
    setDirty();
    if (!m_sending)
        start(sendWishes(), tag);
}

/// Sends one wish after the other, so that the backend ends with the last one however quickly the player taps.
QCoro::Task<> ExtraBets::sendWishes()
{
    m_sending = true;
    const auto done = qScopeGuard([this] { m_sending = false; });
    while (m_wish) {
        const auto wish = *m_wish;
        const auto game = m_game;
        Log::print(u"RequestSetSetting - %1 %2 %3"_s.arg(wish.size).arg(wish.active ? u"True"_s : u"False"_s, game),
                   tag);
        const auto answer = co_await ask<ExtraBetSettings>(
            {"extra-bets/event/settings/set"}, {{"betSize", wish.size}, {"isActive", wish.active}, {"gameSlug", game}});
        if (game != m_game)
            continue; // the player is in another game now
        if (answer) {
            m_settings = *answer;
        } else {
            app().get<Notifications>().showFailure();
            const Unasked unasked;
            if (isLost(answer)) // it may count all the same
                start(loadSettings(game), tag);
        }
        if (!answer || m_wish == wish)
            m_wish.reset();
        setDirty();
    }
}

void ExtraBets::openShop() const
{
    app().get<ShopScenes>().showShop(u"chips"_s);
}

QString ExtraBets::publisherOf(const QString &game) const
{
    const auto *known = app().get<GamesManager>().game(game);
    return known ? known->publisherName() : QString();
}

void ExtraBets::openMainScene(const QStringList &)
{
    app().get<Clusters>().showCategory(row);
}

QList<Teaser> ExtraBets::teasers() const
{
    if (!m_settings)
        return {};
    return {{.type = Teaser::Type::Tab, .view = u"extrabets/teaser/tab teaser"_s},
            {.type = Teaser::Type::Game, .view = u"extrabets/prefabs/teaser/gameview teaser"_s}};
}
