#include "appcommands.h"

#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/features/offers.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/shopscenes.h"
#include "services/isupportchat.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto coupon = u"coupon"_s;

static QCoro::Task<> showFavorites(App &app)
{
    app.get<BaseScenes>().goToLobbyScene();
    co_await app.scope().delay(1s); // the lobby has come back by then
    app.get<Clusters>().showCategory(u"favorite"_s);
}

/// Only while the event runs. It may still be starting, when the link has opened the client.
static QCoro::Task<> playWith(App &app, QString event, std::function<void()> play)
{
    const PlayersPlace place(app);
    const auto *feature = app.get<FeatureList>().find(event);
    while (feature && feature->isStarting())
        co_await app.scope().signal(feature, &BaseFeature::updated);
    if (feature && feature->isActive() && !place.isLeft())
        play();
}

AppCommands::AppCommands(App &app) : m_app(app)
{
    addGames();
    addFeatures();
    add(u"trigger_offer"_s, [&app](const QString &slug) {
        app.get<OfferManager>().trigger({.slug = slug, .wanted = true, .zone = u"teaser"_s, .action = u"click"_s});
    });
    add(u"show_favorites"_s, [&app](auto &) { start(showFavorites(app), "app_cmd"); });
    add(u"show_support_chat"_s, [&app](auto &) {
        if (auto *chat = app.find<ISupportChat>())
            chat->show();
    });
    add(u"no_action"_s, [](auto &) { Log::print(u"Default Action does nothing..."_s); });
    add(u"action"_s, [](auto &) { });
}

/// Without a slug it is the game that was played last.
void AppCommands::addGames()
{
    const auto play = [&app = m_app](const QString &slug, const QString &feature = {}) {
        const auto parameter = feature.isEmpty() ? QVariantMap() : QVariantMap{{u"event"_s, feature}};
        if (slug.isEmpty())
            app.get<GamesManager>().playLastGame(parameter);
        else
            app.get<GamesManager>().playGame(slug, parameter);
    };
    add(u"start_game"_s, [play](const QString &slug) { play(slug); });
    for (const auto &[name, row] : FeatureSettings::links()["games"].members()) {
        add(name, [&app = m_app, play, row = row](const QString &slug) {
            const auto event = row["feature"].toText();
            if (row["onlyActive"].toBool())
                start(playWith(app, event, [play, slug, event] { play(slug, event); }), "app_cmd");
            else
                play(slug, event);
        });
    }
}

void AppCommands::addFeatures()
{
    const auto open = [&features = m_app.get<FeatureList>()](const QStringList &target) {
        features.open(target.value(0), target.mid(1));
    };
    const auto openCoupon = [open](const QString &code) { open({u"shopv2"_s, coupon, code}); };
    add(coupon, openCoupon);
    add(u"open_shop"_s, [&app = m_app, openCoupon](const QString &section) {
        if (section == coupon)
            openCoupon(section);
        else
            app.get<ShopScenes>().showShop(section);
    });
    const auto links = FeatureSettings::links();
    for (const auto &[name, target] : links["commands"].members())
        add(name, [open, target = target.toTexts()](auto &) { open(target); });
    add(u"open-layer"_s, [open, layers = links["layers"]](const QString &name) {
        if (const auto feature = layers[name].toText(); !feature.isEmpty())
            open({feature});
    });
}

void AppCommands::run(const QString &name, const QString &parameter) const
{
    const bool known = m_commands.contains(name);
    if (!known)
        Log::warning(u"App Cmd not defined (%1) not defined, binding to default action"_s.arg(name), "eventsystem");
    m_commands.value(known ? name : u"no_action"_s)(parameter);
}
