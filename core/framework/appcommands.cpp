#include "appcommands.h"

#include "featurelist.h"
#include "foundation/log.h"
#include "games/gamesmanager.h"
#include "offers.h"
#include "scenesmanager.h"
#include "shopscenes.h"

using namespace Qt::StringLiterals;

AppCommands::AppCommands(App &app)
{
    add(u"start_game"_s, [&app](const QString &slug) {
        if (slug.isEmpty())
            app.get<GamesManager>().playLastGame();
        else
            app.get<GamesManager>().playGame(slug);
    });
    add(u"open_shop"_s, [&app](const QString &section) { app.get<ShopScenes>().showShop(section); });
    add(u"trigger_offer"_s, [&app](const QString &slug) {
        app.get<OfferManager>().trigger({.slug = slug, .zone = u"teaser"_s, .action = u"click"_s});
    });
    add(u"register"_s, [&app](auto &) { app.get<ScenesManager>().showOverlayScene(u"singlesignonlayer/SSOLayer"_s); });
    add(u"open-layer"_s, [&app](const QString &feature) { app.get<FeatureList>().open(feature); });
}

void AppCommands::run(const QString &name, const QString &parameter) const
{
    const auto command = m_commands.constFind(name);
    if (command != m_commands.constEnd())
        (*command)(parameter);
    else
        Log::warning(u"App Cmd not defined (%1) not defined, binding to default action"_s.arg(name), "eventsystem");
}
