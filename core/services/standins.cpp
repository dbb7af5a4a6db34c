#include "standins.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

void StandIns::Performance::startTrace(const QString &name)
{
    Log::print(u"Trace started: "_s + name, "performance");
}

void StandIns::Performance::stopTrace(const QString &name)
{
    Log::print(u"Trace stopped: "_s + name, "performance");
}

void StandIns::Performance::startMetric(const QString &id, const QString &url, const QString &method)
{
    Log::print(u"%1 %2 started as %3"_s.arg(method, url, id), "performance");
}

void StandIns::Performance::stopMetric(const QString &id, const NetworkResult &result)
{
    Log::print(u"%1 ended with status %2, %3 bytes sent, %4 received"_s.arg(id)
                   .arg(result.httpStatus)
                   .arg(result.requestBytes)
                   .arg(result.answerBytes),
               "performance");
}

QCoro::Task<SignInProvider::Result> StandIns::SignIn::signIn(Provider provider)
{
    static constexpr const char *names[] = {"facebook", "google", "apple", "pavex"};
    const auto name = QLatin1StringView(names[int(provider)]);
    Log::print(u"Sign-in with "_s + name, "sso");
    co_return {.data = {{u"token"_s, u"stand-in-"_s + name}}};
}
