#include "teaseractions.h"

#include "featurelist.h"
#include "foundation/log.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/shopscenes.h"
#include "offers.h"

using namespace Qt::StringLiterals;

static void openFeature(const App &app, const QString &name, const QString &parameter)
{
    const auto &features = app.get<FeatureList>();
    if (!features.explainClosed(name)) // a tile that the backend configures has no lock on it
        features.open(name, {parameter});
}

TeaserActions::TeaserActions(App &app)
{
    add(u"no_action"_s, [](auto) { Log::print(u"Default Action does nothing..."_s); });
    add(u"open_feature"_s, [&app](auto p) { openFeature(app, p[0], p[1]); });
    add(u"open_shop"_s, [&app](auto p) { app.get<ShopScenes>().showShop(p[0]); });
    add(u"start_game"_s, [&app](auto p) { app.get<GamesManager>().playGame(p[0]); });
    add(u"start_last_game"_s, [&app](auto) { app.get<GamesManager>().playLastGame(); });
    add(u"open_overlay_scene"_s, [&app](auto p) { app.get<ScenesManager>().showOverlayScene(p[0], {}, false); });
    add(u"open_popup_scene"_s, [&app](auto p) { app.get<ScenesManager>().showPopupScene(p[0]); });
    add(u"close_current_scene"_s, [&app](auto) {
        app.get<ScenesManager>().closeCurrentPopupScene();
        app.get<ScenesManager>().closeCurrentOverlayScene();
    });
    for (const auto &[name, zone] :
         {std::pair(u"trigger_offer"_s, u"teaser"_s), {u"trigger_offer_gametabteaser"_s, u"gametabteaser"_s}}) {
        add(name, [&app, zone](auto p) {
            app.get<OfferManager>().trigger(
                {.slug = p[0], .force = true, .wanted = true, .zone = zone, .action = u"click"_s});
        });
    }
}

void TeaserActions::run(const QString &name, QStringList parameters) const
{
    const auto action = m_actions.constFind(name);
    if (action == m_actions.constEnd()) {
        Log::warning(u"Teaser action (%1) not defined, binding to default action"_s.arg(name), "eventsystem");
        return;
    }
    parameters.resize(3);
    (*action)(parameters);
}
