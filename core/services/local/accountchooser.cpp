#include "accountchooser.h"

#include "foundation/preferences.h"

using namespace Qt::StringLiterals;

SignInProvider::LoginData AccountChooser::credentialsOf(Provider provider, Device device, const QString &displayName)
{
    const auto names = displayName.split(u' ');
    const QString token = nameOf(provider) + u'-' + names.first();
    LoginData data{{u"token"_s, token}};
    if (provider == Provider::Facebook && device.isIos) {
        data[u"authenticationToken"_s] = token + u".signed"_s;
        if (!device.allowsTracking) // the limited login
            data[u"token"_s].clear();
    } else if (provider == Provider::Apple) {
        data.insert({{u"appleUserId"_s, u"apple."_s + names.first().toLower()},
                     {u"givenName"_s, names.first()},
                     {u"familyName"_s, names.value(1, names.first())},
                     {u"email"_s, names.first().toLower() + u"@example.com"_s}});
    }
    return data;
}

bool AccountChooser::isAllowed(Provider provider) const
{
    return provider == Provider::Facebook || (provider == Provider::Google && m_withGoogle)
        || (provider == Provider::Apple && device().isIos);
}

QCoro::Task<SignInProvider::Result> AccountChooser::signIn(Provider provider)
{
    if (!isAllowed(provider))
        co_return {};
    const QString lastKey = u"last-account-"_s + nameOf(provider).toLower(); // a phone remembers that, too
    const QVariantMap question{{u"company"_s, nameOf(provider)}, {u"last"_s, Preferences::get<QString>(lastKey)}};
    const auto account = (co_await m_prompts.ask(u"accounts"_s, question)).toString();
    if (account.isEmpty())
        co_return {};
    Preferences::set(lastKey, account);
    if (m_isFailing)
        co_return {.error = nameOf(provider) + u" can't be reached."_s};
    co_return {.data = credentialsOf(provider, device(), account)};
}
