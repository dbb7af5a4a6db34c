#include "accountapi.h"

#include "app/start/config.h"
#include "foundation/log.h"
#include "session.h"

using namespace Qt::StringLiterals;

using LoginType = LastSession::LoginType;

namespace {

/// How the backend wants to hear of a provider's sign-in.
struct ProviderLogin {
    const char *switchPath;
    const char *connectPath;
    LoginType type;
    QString LoginSecrets::*token;
    QList<std::pair<const char *, const char *>> fields; // in the request, in the provider's data
};

const ProviderLogin &loginOf(SignInProvider::Provider provider)
{
    static const ProviderLogin logins[]
        = {{"facebookLogin",
            "facebookConnect",
            LoginType::Facebook,
            &LoginSecrets::facebookSsoToken,
            {{"accessToken", "token"}, {"authenticationToken", "authenticationToken"}}},
           {"sso/google", "sso/google", LoginType::Google, &LoginSecrets::googleSsoToken, {{"idToken", "token"}}},
           {"sso/apple",
            "sso/apple",
            LoginType::Apple,
            &LoginSecrets::appleSsoToken,
            {{"idToken", "token"},
             {"appleUser", "appleUserId"},
             {"givenName", "givenName"},
             {"familyName", "familyName"},
             {"email", "email"}}},
           {"sso/pavex", "sso/pavex", LoginType::Pavex, &LoginSecrets::pavexSsoToken, {{"idToken", "token"}}}};
    return logins[int(provider)];
}

void store(App &app, Reply &reply, LastSession login, bool mayKeepSession = false)
{
    if (!reply)
        return;
    const auto session = reply.json["session"];
    if (!session["id"].isEmpty())
        app.get<Session>().setSession(session["id"].toText(), session["validUntil"].toInteger(), std::move(login));
    else if (!mayKeepSession)
        reply.fail(u"The login brought no session"_s);
}

/// For what may give the player another login. Until the backend has refused it, or the new login is stored, it is
/// unknown whether he has that: the answer can be lost, the session can end, and so can the client.
QCoro::Task<Reply> link(App &app, Endpoint endpoint, QList<Json::Member> fields)
{
    auto &session = app.get<Session>();
    const auto mark = [&session](bool mayBeLinked) {
        auto login = session.lastSession();
        if (std::exchange(login.mayBeLinked, mayBeLinked) != mayBeLinked)
            session.setLogin(login);
    };
    const bool before = session.lastSession().mayBeLinked;
    mark(before || (endpoint.addSession && session.hasSession()));
    const auto reply = co_await app.get<ApiManager>().send(std::move(endpoint), std::move(fields));
    if (isRefused(reply))
        mark(before);
    co_return reply;
}

QCoro::Task<Reply> changeUser(App &app, Endpoint endpoint, QList<Json::Member> fields = {})
{
    auto reply = co_await HeartbeatApi::askAboutPlayer(app, std::move(endpoint), std::move(fields));
    if (const auto user = reply.json["user"]; reply && user)
        app.get<UserData>().set(Records::read<UserResponseData>(user, u"user"_s));
    co_return reply;
}

} // namespace

QCoro::Task<Reply> AccountApi::deviceLogin(App &app)
{
    auto reply = co_await app.get<ApiManager>().send({.path = "quickSignup", .addSession = false},
                                                     {{"password", app.get<Config>().guestPassword()}, {"age", true}});
    store(app, reply, {.lastLoginType = LoginType::Device});
    co_return reply;
}

QCoro::Task<Reply> AccountApi::directLogin(App &app, QString hash)
{
    auto reply = co_await app.get<ApiManager>().send({.path = "userLogin", .addSession = false},
                                                     {{"type", "directLogin"}, {"dl", hash}});
    store(app, reply, {.lastLoginType = LoginType::Code}); // the device may know another player
    co_return reply;
}

QCoro::Task<Reply> AccountApi::emailLogin(App &app, QString email, QString password)
{
    auto reply = co_await app.get<ApiManager>().send({.path = "login", .addSession = false},
                                                     {{"email", email}, {"password", password}});
    store(app, reply, {.email = email, .lastLoginType = LoginType::Email, .secrets = {.password = password}});
    co_return reply;
}

LastSession AccountApi::loginWith(SignInProvider::Provider provider, const SignInProvider::LoginData &data)
{
    const auto &login = loginOf(provider);
    LastSession stored{.lastLoginType = login.type};
    stored.secrets.*login.token = data.value(u"token"_s);
    return stored;
}

QCoro::Task<Reply> AccountApi::providerLogin(App &app, SignInProvider::Provider provider,
                                             SignInProvider::LoginData data, Purpose purpose)
{
    const auto &login = loginOf(provider);
    const auto token = data.value(u"token"_s);
    const bool facebook = provider == SignInProvider::Provider::Facebook;
    const bool isLimitedLogin = facebook && !data.value(u"authenticationToken"_s).isEmpty();
    if (token.isEmpty() && !isLimitedLogin) {
        Reply reply;
        reply.fail(u"The sign-in brought no token"_s);
        co_return reply;
    }
    QList<Json::Member> fields;
    for (const auto &[field, key] : login.fields) {
        if (const auto value = data.constFind(QLatin1StringView(key)); value != data.cend())
            fields.emplaceBack(field, *value);
    }
    const bool connect = purpose == Purpose::Connect;
    if (facebook)
        fields.emplaceBack("age", true);
    auto reply = co_await link(app,
                               {.path = connect ? login.connectPath : login.switchPath,
                                .addSession = connect || !facebook,
                                .quietCodes = {111}}, // already linked: the player is told
                               std::move(fields));
    store(app, reply, loginWith(provider, data), connect);
    co_return reply;
}

QCoro::Task<Reply> AccountApi::migrationLogin(App &app, QString token)
{
    return app.get<ApiManager>().send({"loginByMigrationToken"}, {{"token", token}});
}

QCoro::Task<Reply> AccountApi::signUp(App &app, QString email, QString username, QString password, bool newsletter)
{
    return link(
        app, {.path = "signup", .quietCodes = {212, 221}}, // name or address taken: the player is told
        {{"email", email}, {"username", username}, {"password", password}, {"age", true}, {"newsletter", newsletter}});
}

QCoro::Task<Reply> AccountApi::forgotPassword(App &app, QString email)
{
    return app.get<ApiManager>().send({"forgotPassword"}, {{"email", email}});
}

QCoro::Task<Reply> AccountApi::deleteAccount(App &app)
{
    return changeUser(app, {"user/deleteAccount"});
}

QCoro::Task<Reply> AccountApi::cancelDeleteAccount(App &app)
{
    return changeUser(app, {"user/cancelDeleteAccount"});
}

QCoro::Task<Reply> AccountApi::setLocale(App &app, QString localeLong)
{
    if (localeLong.size() != 5) {
        Reply reply;
        reply.fail(u"The locale (%1) was not formatted correctly!"_s.arg(localeLong));
        co_return reply;
    }
    auto reply = co_await app.get<ApiManager>().send({"user/setLocale"}, {{"locale", localeLong}});
    if (reply)
        app.get<UserData>().setLocaleLong(localeLong);
    else
        Log::error(u"Couldn't change language to: "_s + localeLong);
    co_return reply;
}

QCoro::Task<Reply> AccountApi::setNewsletter(App &app, bool wanted)
{
    return changeUser(app, {"user/setNewsletter"}, {{"newsletter", wanted ? "1" : "0"}});
}

QCoro::Task<Reply> AccountApi::uploadAvatar(App &app, QByteArray picture)
{
    auto reply = co_await app.get<ApiManager>().send(
        {"user/uploadAvatar"},
        {{"imageName", "usercapture.jpg"}, {"imageBase64", QString::fromLatin1(picture.toBase64())}});
    if (const auto address = reply.json["userAvatars"]["upload"]["big"]; reply && address)
        app.get<UserData>().setAvatar(address.toText());
    co_return reply;
}
