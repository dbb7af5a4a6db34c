#include "flashwin.h"

#include "app/userdata.h"
#include "foundation/log.h"
#include "framework/confirmation.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenesmanager.h"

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
                   [&app](const Game &game, const QString &) {
                       app.get<ScenesManager>().showPopupScene(buyLayer, {{u"game"_s, game.slug}});
                       return true;
                   }});
}

bool FlashWin::isUnlocked(const QString &game) const
{
    return std::ranges::find(m_state.unlockedSlots, game, &UnlockedSlot::slug) != m_state.unlockedSlots.end();
}

QCoro::Task<> FlashWin::activate()
{
    if (const auto state = co_await ask<FlashWinState>({"flash-wins/event/get"}))
        m_state = *state;
}

void FlashWin::openMainScene(const QStringList &)
{
    for (const auto &game : games()) {
        if (!isUnlocked(game)) {
            app().get<ScenesManager>().showPopupScene(buyLayer, {{u"game"_s, game}});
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
    const QList<Json::Member> payment{{"paymentType", "joker"}};
    const auto state = period == u"bundle"
        ? co_await ask<FlashWinState>({"flash-wins/event/unlock/bundle"}, payment)
        : co_await ask<FlashWinState>({"flash-wins/event/unlock/slot"},
                                      QList<Json::Member>{{"slug", game}, {"unlockPeriod", period}} + payment);
    app().get<ScenesManager>().closeScene(buyLayer);
    if (!state) {
        Log::error(u"Mega-Flash-Win Slot '%1' couldn't be purchased."_s.arg(game));
        co_return;
    }
    m_state = *state;
    setDirty();
    app().get<GamesManager>().playGame(game);
}

QList<Teaser> FlashWin::teasers() const
{
    return {{.type = Teaser::Type::Lobby, .view = u"megaflashwin/teaser"_s}};
}
