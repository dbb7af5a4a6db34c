#include "loginform.h"

#include "app/start/config.h"
#include "app/start/remoteconfig.h"
#include "services/kpimanager.h"

#include <QMetaEnum>
#include <QPointer>
#include <QTimer>

using namespace Qt::StringLiterals;

using Provider = SignInProvider::Provider;

static constexpr int wrongPassword = 100;
static const QString missing = u"login.alert_reg_complete_form"_s;

bool isMailAddress(const QString &text)
{
    return text.count(u'@') == 1 && text.indexOf(u'@') >= 2 && text.contains(u'.');
}

/// A partner's players have that partner's accounts and no others.
static QStringList providersOf(const App &app)
{
    const auto &config = app.get<Config>();
    if (config.hasTrait(u"pavex-accounts"_s))
        return {u"Pavex"_s};
    const auto &remote = app.get<RemoteConfig>();
    QStringList providers;
    if (remote.get(true, "features", "login", "sso_facebook"))
        providers += u"Facebook"_s;
    if (remote.get(true, "features", "login", "sso_google") && app.get<SignInProvider>().isAllowed(Provider::Google))
        providers += u"Google"_s;
    if (remote.get(true, "features", "login", "sso_apple") && app.get<SignInProvider>().isAllowed(Provider::Apple))
        providers += u"Apple"_s;
    return providers;
}

void LoginForm::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    m_providers = providersOf(*m_app);
    // Once this screen stands, so that the provider's own comes above it.
    if (const auto needed = m_app->get<Accounts>().takeNeededProvider())
        QTimer::singleShot(0, this, [this, needed] { signInWith(SignInProvider::nameOf(*needed)); });
    Q_EMIT changed();
}

void LoginForm::signIn(const QString &mail, const QString &password)
{
    if (m_busy)
        return;
    clearErrors();
    m_mailError = faultOf(mail);
    if (m_mailError.isEmpty() && password.isEmpty())
        m_passwordError = missing;
    else if (m_mailError.isEmpty())
        begin(m_app->get<Accounts>().signInWithEmail(mail, password), &LoginForm::m_passwordError);
    Q_EMIT changed();
}

void LoginForm::signInWith(const QString &provider)
{
    if (m_busy)
        return;
    clearErrors();
    const int value = QMetaEnum::fromType<Provider>().keyToValue(provider.toLatin1());
    begin(m_app->get<Accounts>().signInWith(Provider(value)), &LoginForm::m_providerError);
    Q_EMIT changed();
}

void LoginForm::playAsGuest()
{
    m_app->get<Accounts>().playAsGuest();
}

void LoginForm::recoverPassword(const QString &mail)
{
    if (m_busy)
        return;
    clearErrors();
    m_mailError = faultOf(mail);
    if (m_mailError.isEmpty()) {
        m_app->get<KpiManager>().track(KpiManager::PasswordRecoverSend);
        const auto ask = [](App &app, QString mail) -> QCoro::Task<RequestError> {
            const auto reply = co_await AccountApi::forgotPassword(app, mail);
            co_return reply.error;
        };
        begin(ask(*m_app, mail), &LoginForm::m_mailError);
    }
    Q_EMIT changed();
}

void LoginForm::tryAgain()
{
    m_app->reload(u"LoginScene: ReloadOnClose"_s);
}

void LoginForm::begin(QCoro::Task<RequestError> attempt, QString LoginForm::*errorPlace)
{
    m_busy = true;
    const auto follow
        = [](QPointer<LoginForm> form, QCoro::Task<RequestError> attempt, auto errorPlace) -> QCoro::Task<> {
        const auto error = co_await attempt;
        if (form)
            form->finish(error, errorPlace);
    };
    start(follow(this, std::move(attempt), errorPlace), "sso");
}

void LoginForm::finish(const RequestError &error, QString LoginForm::*errorPlace)
{
    m_busy = m_app->isReloading();
    const bool wasRecovery = errorPlace == &LoginForm::m_mailError;
    m_mailSent = wasRecovery && !error;
    if (error) {
        const bool isWrong = errorPlace == &LoginForm::m_passwordError && error.code == wrongPassword;
        this->*errorPlace = wasRecovery ? u"login.alert_forgot_email_not_known"_s
            : isWrong                   ? u"login.alert_login_wrong_pass"_s
                                        : u"login.alert_login_failed"_s;
        if (errorPlace == &LoginForm::m_passwordError)
            Q_EMIT passwordRefused();
    }
    Q_EMIT changed();
}

QString LoginForm::faultOf(const QString &mail)
{
    if (mail.isEmpty())
        return missing;
    return isMailAddress(mail) ? QString() : u"login.alert_email_invalid"_s;
}

void LoginForm::clearErrors()
{
    m_mailSent = false;
    m_mailError.clear();
    m_passwordError.clear();
    m_providerError.clear();
}
