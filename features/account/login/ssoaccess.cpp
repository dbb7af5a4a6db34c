#include "ssoaccess.h"

#include "app/start/config.h"
#include "app/start/remoteconfig.h"

#include <QPointer>
#include <QTimer>

using namespace Qt::StringLiterals;

/// A partner's players have that partner's accounts and no others. No screen offers Apple's.
static QStringList providersOf(const App &app)
{
    if (app.get<Config>().hasTrait(u"pavex-accounts"_s))
        return {u"Pavex"_s};
    const auto &remote = app.get<RemoteConfig>();
    QStringList providers;
    if (remote.get(true, "features", "login", "sso_facebook"))
        providers += u"Facebook"_s;
    if (remote.get(true, "features", "login", "sso_google")
        && app.get<SignInProvider>().isAllowed(Accounts::Provider::Google))
        providers += u"Google"_s;
    return providers;
}

static QCoro::Task<> tellFailure(QPointer<SsoAccess> access, QCoro::Task<RequestError> attempt)
{
    const auto error = co_await attempt;
    if (error && access)
        Q_EMIT access->signInFailed(error.code == 0 ? -1 : error.code);
}

void SsoAccess::componentComplete()
{
    auto &app = App::of(qmlEngine(this));
    m_providers = providersOf(app);
    Q_EMIT changed();
    if (m_connectMethod != LogIn)
        return;
    // Once this screen stands, so that the provider's own comes above it.
    if (const auto needed = app.get<Accounts>().takeNeededProvider())
        QTimer::singleShot(0, this, [this, needed] { use(SignInProvider::nameOf(*needed)); });
}

void SsoAccess::use(const QString &provider)
{
    auto &accounts = App::of(qmlEngine(this)).get<Accounts>();
    const auto chosen = Accounts::Provider(QMetaEnum::fromType<Accounts::Provider>().keyToValue(provider.toLatin1()));
    const bool links = m_connectMethod == Connect && chosen != Accounts::Provider::Pavex;
    start(tellFailure(this, links ? accounts.connectWith(chosen) : accounts.signInWith(chosen)), "sso");
}
