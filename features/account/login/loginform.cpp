#include "loginform.h"

#include "app/session/session.h"
#include "framework/scenes/confirmation.h"
#include "services/kpimanager.h"

#include <QPointer>

using namespace Qt::StringLiterals;

static constexpr int wrongPassword = 100;
static const QString missing = u"login.alert_reg_complete_form"_s;

/// Whoever has registered as "j@x.org" gets in with it.
static bool isMailAddress(const QString &text)
{
    return text.count(u'@') == 1 && text.indexOf(u'@') > 0 && text.contains(u'.');
}

bool isSignInCode(const QString &mail, const QString &password)
{
    return password.isEmpty() && mail.size() == 40 && !mail.contains(u'@');
}

void LoginForm::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    const auto &last = m_app->get<Session>().lastSession();
    if (last.lastLoginType == LastSession::LoginType::Email)
        m_knownMail = last.email;
    m_mayBeLinked = last.mayBeLinked;
    Q_EMIT changed();
}

void LoginForm::signIn(const QString &mail, const QString &password)
{
    const bool wasRefused = !m_passwordError.isEmpty() && m_passwordError != missing;
    if (m_busy || (wasRefused && password.isEmpty()))
        return; // with the second tap of two the player still wants to read why
    clearErrors();
    if (isSignInCode(mail, password))
        begin(m_app->get<Accounts>().signInWithCode(mail), Way::Code);
    else if (password.isEmpty())
        (mail.isEmpty() ? m_mailError : m_passwordError) = missing;
    else if (m_mailError = faultOf(mail); m_mailError.isEmpty())
        begin(m_app->get<Accounts>().signInWithEmail(mail, password), Way::Password);
    Q_EMIT changed();
}

void LoginForm::begunAnew()
{
    m_mailError.clear();
    m_passwordError.clear();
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
        begin(ask(*m_app, mail), Way::Recovery);
    }
    Q_EMIT changed();
}

static const auto closed = u"LoginScene: ReloadOnClose"_s;

void LoginForm::beginAnew()
{
    m_app->reload(closed);
}

void LoginForm::askToLeave()
{
    const auto ask = [](App &app) -> QCoro::Task<> {
        if (co_await Confirmation::askToLeave(app))
            app.reload(closed);
    };
    start(ask(*m_app), "login");
}

void LoginForm::begin(QCoro::Task<RequestError> attempt, Way way)
{
    m_busy = true;
    const auto follow = [](QPointer<LoginForm> form, QCoro::Task<RequestError> attempt, Way way) -> QCoro::Task<> {
        const auto error = co_await attempt;
        if (form)
            form->finish(error, way);
    };
    start(follow(this, std::move(attempt), way), "sso");
}

void LoginForm::finish(const RequestError &error, Way way)
{
    const auto failed = u"login.alert_login_failed"_s;
    m_busy = m_app->isReloading();
    m_mailSent = way == Way::Recovery && !error;
    if (error && way == Way::Password) {
        m_passwordError = error.code == wrongPassword ? u"login.alert_login_wrong_pass"_s : failed;
        Q_EMIT passwordRefused();
    } else if (error && way == Way::Recovery) {
        const bool wasRefused = error.httpStatus > 0 && error.httpStatus < 500;
        m_mailError = wasRefused ? u"login.alert_forgot_email_not_known"_s : u"connection.check_connection"_s;
    } else if (error) {
        m_mailError = failed;
    }
    Q_EMIT changed();
}

QString LoginForm::faultOf(const QString &mail) const
{
    if (mail.isEmpty())
        return missing;
    return isMailAddress(mail) || mail == m_knownMail ? QString() : u"login.alert_email_invalid"_s;
}

void LoginForm::clearErrors()
{
    m_mailSent = false;
    m_mailError.clear();
    m_passwordError.clear();
}
