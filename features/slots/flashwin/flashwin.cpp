#include "flashwin.h"

#include "app/player/userdata.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/clusters.h"
#include "framework/games/gamelock.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;

static const auto buyLayer = u"megaflashwin/scenes/buylayer"_s;

FlashWin::FlashWin(App &app) : BaseEvent(app, u"mega-flash-win"_s)
{
    addScreens({buyLayer});
    connect(&app.get<UserData>(), &UserData::levelChanged, this, &FlashWin::setDirty);
    onLineReturned(app, this, [this] { start(askAgain()); });
    markGames({.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
                   if (!isLocked(game))
                       return {};
                   return GameBadge{.place = GameBadge::Place::Lock, .picture = u"icons/lock"_s};
               },
               .tapped =
                   [this](const Game &game, const QString &) {
                       scenes().showPopupScene(buyLayer, {{u"game"_s, game.slug}});
                       return true;
                   }});
}

QStringList FlashWin::games() const
{
    QStringList games;
    for (const auto &[slug, options] : m_state.availableSlots.members()) {
        const auto *game = app().get<GamesManager>().game(slug);
        if (game && !GameLock::of(app(), *game))
            games += slug;
    }
    return games;
}

QStringList FlashWin::lockedGames() const
{
    auto locked = games();
    locked.removeIf([this](const QString &game) { return hasUnlocked(game); });
    return locked;
}

/// Locks the game also while the event's data are missing, so that nobody plays in vain because an answer is late.
bool FlashWin::isLocked(const Game &game) const
{
    return !configs().isEmpty() && standing().active && game.categories.contains(u"flash") && !hasUnlocked(game.slug);
}

QCoro::Task<bool> FlashWin::loadState()
{
    return load(m_state, {"flash-wins/event/get"});
}

/// Closes the offer of a game that is paid already: the answer to its purchase may have been lost.
QCoro::Task<> FlashWin::askAgain()
{
    co_await loadState();
    const auto *offer = scenes().scene(buyLayer);
    if (offer && !m_unlocking->isBusy() && hasUnlocked(offer->parameter().toMap()[u"game"_s].toString()))
        scenes().closeScene(buyLayer);
}

QCoro::Task<bool> FlashWin::loadPrices()
{
    if (m_state.availableSlots.isEmpty())
        co_return co_await loadState();
    start(askAgain()); // meanwhile those that are known can be read
    co_return true;
}

bool FlashWin::hasUnlocked(const QString &game) const
{
    return std::ranges::find(m_state.unlockedSlots, game, &UnlockedSlot::slug) != m_state.unlockedSlots.end();
}

QCoro::Task<bool> FlashWin::activate()
{
    // registered only because the backend sends it: the answers tell the same
    on(u"_user_mega-flash-win"_s, [](const Json &) { });
    return loadState();
}

void FlashWin::openMainScene(const QStringList &)
{
    const auto locked = lockedGames();
    if (locked.isEmpty())
        app().get<Clusters>().showCategory(u"flash"_s);
    else
        scenes().showPopupScene(buyLayer, {{u"game"_s, locked.first()}});
}

QCoro::Task<Outcome> FlashWin::buy(QString game, QString period)
{
    const auto costs = m_state.optionsOf(game);
    const auto price = period == u"day" ? costs.day : period == u"week" ? costs.week : m_state.bundleCosts;
    if (app().get<UserData>().walletJoker() < price.joker) {
        co_await Confirmation::offerJokers(app());
        co_return Outcome::cancelled();
    }
    const bool all = period == u"bundle";
    const PlayersPlace place(app());
    auto bought = all
        ? co_await ask<FlashWinState>({.path = "flash-wins/event/unlock/bundle", .handleBadConnection = false},
                                      {{"paymentType", "joker"}})
        : co_await ask<FlashWinState>({.path = "flash-wins/event/unlock/slot", .handleBadConnection = false},
                                      {{"slug", game}, {"unlockPeriod", period}, {"paymentType", "joker"}});
    takeState(bought, [&] {
        m_state = *bought;
        setDirty();
    });
    const auto outcome = co_await settle(bought, [this] { return loadState(); }, [&] { return hasUnlocked(game); });
    if (!isDone(outcome)) {
        const auto what = all ? u"Bundle"_s : u"Slot '%1'"_s.arg(game);
        Log::error(u"Mega-Flash-Win %1 couldn't be purchased. Error: %2"_s.arg(what, bought.error.message));
        scenes().closeScene(buyLayer); // it offers what can't be bought now
        co_return outcome;
    }
    scenes().closeScene(buyLayer);
    auto &games = app().get<GamesManager>();
    if (!place.isLeft())
        games.playGame(game);
    else if (const auto *open = games.game(game))
        app().get<Notifications>().showDone(all ? u"flashwin.all_open"_s : u"flashwin.open"_s, u"icons/bolt"_s,
                                            {{u"slotName"_s, open->title}});
    co_return true;
}

QList<Teaser> FlashWin::teasers() const
{
    return {{.type = Teaser::Type::Lobby, .view = u"megaflashwin/teaser"_s}};
}
