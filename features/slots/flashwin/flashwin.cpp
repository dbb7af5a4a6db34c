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
                   if (!isActive() || !m_state.availableSlots.contains(game.slug) || hasUnlocked(game.slug))
                       return {};
                   return GameBadge{.place = GameBadge::Place::Lock, .picture = u"icons/lock"_s};
               },
               .tapped =
                   [this](const Game &game, const QString &) {
                       scenes().showPopupScene(buyLayer, {{u"game"_s, game.slug}});
                       return true;
                   }});
}

bool FlashWin::hasUnlocked(const QString &game) const
{
    return std::ranges::find(m_state.unlockedSlots, game, &UnlockedSlot::slug) != m_state.unlockedSlots.end();
}

void FlashWin::deactivate()
{
    scenes().closeScene(buyLayer);
}

void FlashWin::openMainScene(const QStringList &)
{
    for (const auto &game : games()) {
        if (!hasUnlocked(game)) {
            scenes().showPopupScene(buyLayer, {{u"game"_s, game}});
            return;
        }
    }
}

QCoro::Task<Outcome> FlashWin::buy(QString game, QString period)
{
    const auto costs = m_state.optionsOf(game);
    const auto price = period == u"day" ? costs.day : period == u"week" ? costs.week : m_state.bundleCosts;
    if (app().get<UserData>().walletJoker() < price.joker) {
        co_await Confirmation::offerJokers(app());
        co_return Outcome::cancelled();
    }
    const bool bought = period == u"bundle"
        ? co_await load(m_state, {"flash-wins/event/unlock/bundle"}, {{"paymentType", "joker"}})
        : co_await load(m_state, {"flash-wins/event/unlock/slot"},
                        {{"slug", game}, {"unlockPeriod", period}, {"paymentType", "joker"}});
    if (!bought) {
        Log::error(u"Mega-Flash-Win Slot '%1' couldn't be purchased."_s.arg(game));
        co_return false;
    }
    scenes().closeScene(buyLayer);
    app().get<GamesManager>().playGame(game);
    co_return true;
}

QList<Teaser> FlashWin::teasers() const
{
    return {{.type = Teaser::Type::Lobby, .view = u"megaflashwin/teaser"_s}};
}
