#include "accounts.h"

#include "foundation/log.h"
#include "services/kpimanager.h"
#include "session.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;

using Provider = SignInProvider::Provider;

Accounts::Accounts(App &app) : m_app(app)
{
    connect(&app.get<Session>(), &Session::signInNeeded, this, [this](LastSession::LoginType type) {
        static const QHash<LastSession::LoginType, Provider> providers{
            {LastSession::LoginType::Facebook, Provider::Facebook},
            {LastSession::LoginType::Google, Provider::Google},
            {LastSession::LoginType::Apple, Provider::Apple},
            {LastSession::LoginType::Pavex, Provider::Pavex}};
        const auto signIn
            = [](Accounts &self, Provider provider) -> QCoro::Task<> { co_await self.signInWith(provider); };
        start(signIn(*this, providers[type]), "sso");
    });
}

QCoro::Task<RequestError> Accounts::signInWithEmail(QString email, QString password)
{
    const auto reply = co_await AccountApi::emailLogin(m_app, std::move(email), std::move(password));
    if (reply)
        begin(u"email"_s, u"LoadSessionDataAsync"_s);
    else if (reply.error)
        m_app.get<KpiManager>().track(KpiManager::LoginFailed);
    co_return reply.error;
}

QCoro::Task<RequestError> Accounts::signInWith(Provider provider)
{
    const auto name = QString::fromLatin1(QMetaEnum::fromType<Provider>().valueToKey(int(provider)));
    Log::print(u"Sign-in with "_s + name, "sso");
    auto signIn = co_await m_app.scope().wait(m_app.get<SignInProvider>().signIn(provider));
    if (!signIn.error.isEmpty())
        co_return RequestError{-1, signIn.error, -1};
    if (signIn.data.isEmpty())
        co_return {};
    const auto reply
        = co_await AccountApi::providerLogin(m_app, provider, std::move(signIn.data), AccountApi::Purpose::SwitchUser);
    if (reply)
        begin(name.toLower(), name + u" SSO login."_s);
    co_return reply.error;
}

QCoro::Task<RequestError> Accounts::signInWithCode(QString code)
{
    const auto reply = co_await AccountApi::directLogin(m_app, std::move(code));
    if (reply)
        m_app.reload(u"SwitchUser Feature, login success."_s);
    else
        Log::error(u"Direct login failed: "_s + reply.error.message);
    co_return reply.error;
}

void Accounts::playAsGuest()
{
    m_app.get<Session>().clearSession(false);
    m_app.reload(u"SwitchUserToDirectPlay"_s);
}

/// The next start reports the switch.
void Accounts::begin(const QString &type, const QString &reloadReason)
{
    m_app.get<KpiManager>().setUp(KpiManager::StartupUserSwitched,
                                  {{u"type"_s, type}, {u"userid"_s, m_app.get<UserData>().id()}});
    m_app.reload(reloadReason);
}
