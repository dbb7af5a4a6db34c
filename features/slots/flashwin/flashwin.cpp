#include "flashwin.h"

#include "app/player/userdata.h"
#include "foundation/log.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/confirmation.h"

using namespace Qt::StringLiterals;

static const auto buyLayer = u"megaflashwin/scenes/BuyLayer"_s;

FlashWin::FlashWin(App &app) : BaseEvent(app, u"mega-flash-win"_s)
{
    markGames({.badge = [this](const Game &game, const QString &) -> std::optional<GameBadge> {
                   if (!isActive() || !m_state.availableSlots.contains(game.slug) || isUnlocked(game.slug))
                       return {};
                   return GameBadge{.place = GameBadge::Place::Lock, .picture = u"icons/lock"_s};
               },
               .tapped =
                   [this](const Game &game, const QString &) {
                       scenes().showPopupScene(buyLayer, {{u"game"_s, game.slug}});
                       return true;
                   }});
}

bool FlashWin::isUnlocked(const QString &game) const
{
    return std::ranges::find(m_state.unlockedSlots, game, &UnlockedSlot::slug) != m_state.unlockedSlots.end();
}

QCoro::Task<> FlashWin::activate()
{
    co_await load(m_state, {"flash-wins/event/get"});
}

void FlashWin::openMainScene(const QStringList &)
{
    for (const auto &game : games()) {
        if (!isUnlocked(game)) {
            scenes().showPopupScene(buyLayer, {{u"game"_s, game}});
            return;
        }
    }
}

void FlashWin::unlock(const QString &game, const QString &period)
{
    start(buy(game, period), "eventsystem");
}

QCoro::Task<> FlashWin::buy(QString game, QString period)
{
    const auto costs = options(game);
    const auto price = period == u"day" ? costs.day : period == u"week" ? costs.week : m_state.bundleCosts;
    if (app().get<UserData>().walletJoker() < price.joker) {
        co_await Confirmation::offerJokers(app());
        co_return;
    }
    const bool bundle = period == u"bundle";
    const auto path = bundle ? "flash-wins/event/unlock/bundle" : "flash-wins/event/unlock/slot";
    const auto unlessBundle = [&](const QString &text) { return bundle ? Json() : Json(text); };
    const bool done = co_await load(
        m_state, {path},
        {{"slug", unlessBundle(game)}, {"unlockPeriod", unlessBundle(period)}, {"paymentType", "joker"}});
    scenes().closeScene(buyLayer);
    if (done)
        app().get<GamesManager>().playGame(game);
    else
        Log::error(u"Mega-Flash-Win Slot '%1' couldn't be purchased."_s.arg(game));
}

QList<Teaser> FlashWin::teasers() const
{
    return {{.type = Teaser::Type::Lobby, .view = u"megaflashwin/teaser"_s}};
}
