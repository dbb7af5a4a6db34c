#include "loginlinks.h"

#include "app/player/userdata.h"
#include "app/session/accounts.h"
#include "framework/links/deeplinks.h"
#include "framework/scenes/confirmation.h"
#include "framework/start/presenter.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

/// Anybody can send a link, so the player is asked before it replaces the account.
static QCoro::Task<> signInWithLink(App &app, QString code)
{
    const auto &texts = app.get<LocalizationManager>();
    const auto answer = co_await Confirmation::ask(
        app,
        {.icon = u"icons/key"_s,
         .headline = texts.translated(u"login.link_question"_s),
         .description = texts.translated(u"login.link_desc"_s, {{u"name"_s, app.get<UserData>().userName()}}),
         .confirmButton = texts.translated(u"login.sign_in"_s),
         .cancelButton = texts.translated(u"div.no_button"_s)});
    if (answer == Confirmation::Button::Confirm && co_await app.get<Accounts>().signInWithCode(code))
        co_await app.get<Presenter>().show({.textKeys = {u"login.alert_login_failed"_s}});
}

LoginLinks::LoginLinks(App &app)
{
    connect(&app.get<DeepLinkManager>(), &DeepLinkManager::deepLinkActivated, this,
            [&app](const QString &key, const QString &value) {
                if (key == u"dl")
                    start(signInWithLink(app, value), "sso");
            });
}
