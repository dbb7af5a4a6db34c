#include "accountchooser.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;

QCoro::Task<SignInProvider::Result> AccountChooser::signIn(Provider provider)
{
    const auto company = QString::fromLatin1(QMetaEnum::fromType<Provider>().valueToKey(int(provider)));
    if (!isAllowed(provider))
        co_return {.error = u"This build has no accounts of "_s + company};
    const auto account = co_await m_prompts.ask(u"accounts"_s, {{u"company"_s, company}});
    if (account.toString().isEmpty())
        co_return {};
    co_return {.data = {{u"token"_s, company + u'-' + account.toString()}}};
}
