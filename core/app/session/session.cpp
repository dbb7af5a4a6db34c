#include "session.h"

#include "accountapi.h"
#include "app/start/config.h"
#include "app/start/device.h"
#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "foundation/secretstore.h"
#include "services/kpimanager.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

using LoginType = LastSession::LoginType;

namespace {

/// Failed starts in a row, whatever was reloaded in between.
int sessionLoadErrors = 0;

/// The codes with which the backend says that the stored credentials are worth nothing any more.
bool isRefused(LoginType type, const Reply &reply)
{
    const int code = reply.error.code;
    switch (type) {
    case LoginType::Email:
        return code == 100;
    case LoginType::Facebook:
        return code == 110;
    case LoginType::Google:
    case LoginType::Apple:
        return code == 422;
    case LoginType::Code: // it was good for one sign-in
        return true;
    case LoginType::Pavex:
        return code == 422 || (code == 406 && reply.json["status"].toInteger() != 406); // that is maintenance
    default:
        return false;
    }
}

} // namespace

Session::Session(App &app, const std::function<LastSession()> &importLogin)
    : m_app(app), m_api(app.get<ApiManager>()), m_kpi(app.get<KpiManager>()), m_user(app.get<UserData>()),
      m_data(app.get<DataManager>()), m_storedAs(u"LastLogin"_s + app.get<Config>().storageSuffix()),
      m_languageKey(u"guest-language"_s + app.get<Config>().storageSuffix()), m_secretsRestored(app.scope())
{
    connect(&m_user, &UserData::localeChanged, this, &Session::rememberLanguage);
    connect(&m_interval, &QTimer::timeout, this, [this] { reload(true); });
    // Queued: first all that came with the level is applied.
    connect(&m_user, &UserData::levelChanged, this, [this] { reload(); }, Qt::QueuedConnection);
    connect(&m_api, &ApiManager::learntLate, this, [this] { reload(true); });
    connect(&m_api, &ApiManager::sessionLost, this, [this] {
        clearSession(true);
        end(u"login.error_session_desc"_s, u"Session: User Session expired. StatusCode 403 / Code: 6"_s);
    });

    const auto stored = LocalStorage::loadJson(m_storedAs);
    if (stored) {
        Log::print(u"Stored session found"_s, "session");
        m_last = Records::read<LastSession>(stored, m_storedAs);
        if (stored.contains("Protected")) {
            start(restoreSecrets(), "session"); // beside the first steps of the start
            return;
        }
        m_last.secrets = Records::read<LoginSecrets>(stored, m_storedAs);
    } else {
        Log::print(u"No stored session found"_s, "session");
        m_kpi.track(KpiManager::NoQuarnSession);
        if (importLogin)
            m_last = importLogin();
    }
    m_secretsRestored.set();
    persist();
}

std::chrono::seconds Session::sessionLength() const
{
    return std::chrono::seconds(m_startedAt.addMSecs(500).secsTo(QDateTime::currentDateTime()));
}

QCoro::Task<> Session::restoreSecrets()
{
    const auto secrets = co_await SecretStore::read(m_app.scope(), m_storedAs);
    m_last.secrets = Records::read<LoginSecrets>(Json::parse(secrets.toUtf8()), m_storedAs);
    m_api.context().sessionId = m_last.secrets.sessionId;
    m_secretsRestored.set();
}

void Session::persist()
{
    m_api.context().sessionId = m_last.secrets.sessionId;
    SecretStore::write(m_storedAs, QString::fromUtf8(Records::write(m_last.secrets).toJson()));
    LocalStorage::saveJson(Records::write(m_last).with("Protected", 1), m_storedAs);
    Log::print(u"New Session Data Stored"_s, "session");
}

void Session::setSession(const QString &id, qint64 validUntil, LastSession login)
{
    m_last = std::move(login);
    m_last.secrets.sessionId = id;
    m_last.validUntil = validUntil;
    const auto *type = QMetaEnum::fromType<LoginType>().valueToKey(int(m_last.lastLoginType));
    m_kpi.track(KpiManager::SessionDataSet, {.analytics = {{"login_type", type}}});
    persist();
}

void Session::setLogin(const LastSession &login)
{
    m_last = login;
    persist();
}

void Session::clearSession(bool onlySession)
{
    if (onlySession) {
        m_last.secrets.sessionId.clear();
        m_last.validUntil = 0;
    } else {
        m_last = {};
        sessionLoadErrors = 0; // the next player hasn't failed yet
    }
    m_kpi.track(KpiManager::SessionDataDeleted);
    persist();
}

void Session::clearCredentials()
{
    m_kpi.track(KpiManager::SessionDataDeleted);
    m_last = {.validUntil = m_last.validUntil, .secrets = {.sessionId = m_last.secrets.sessionId}};
    persist();
}

Session::SessionResultType Session::validateResult(const RequestError &error)
{
    if (!error)
        return SessionResultType::Loaded;
    if (error.httpStatus == -1 || error.httpStatus == 500)
        return SessionResultType::Error;
    switch (error.code) {
    case 4:
        return SessionResultType::Deleted;
    case 6:
        return SessionResultType::Expired;
    case 115:
        return SessionResultType::Banned;
    default:
        return SessionResultType::Error;
    }
}

QCoro::Task<Session::Result> Session::loadSessionData(QList<int> quietCodes)
{
    if (!hasSession())
        co_return Result{};
    const auto [reply, heartbeat] = co_await HeartbeatApi::send(m_app, std::move(quietCodes));
    if (heartbeat) {
        m_data.apply(heartbeat);
        rememberLanguage();
        Q_EMIT sessionUpdated(heartbeat);
    }
    co_return Result{validateResult(reply.error), reply.error};
}

QCoro::Task<Session::Result> Session::loadInitialSessionData(QList<int> quietCodes)
{
    co_await m_secretsRestored;
    auto result = co_await loadSessionData(std::move(quietCodes));
    if (m_user.isSet()) {
        compareWithImportedUser();
        sessionLoadErrors = 0;
        result.type = SessionResultType::Loaded;
    } else if (countSessionError()) {
        result.type = SessionResultType::UserLogin;
    }
    co_return result;
}

bool Session::countSessionError()
{
    if (++sessionLoadErrors < 3)
        return false;
    Log::error(u"To many session load errors"_s, "session");
    sessionLoadErrors = 0;
    return true;
}

void Session::compareWithImportedUser()
{
    const auto restored = u"solar2d_session_restored"_s;
    if (!Preferences::get(restored, false))
        return;
    const auto before = Preferences::get<QString>(u"solar2d_userid"_s);
    const QList<Json::Member> ids{{"solar2d_userid", before}, {"quarn_userid", m_user.id()}};
    Log::breadcrumb(u"Solar 2d restore"_s, Json::object(ids));
    if (before == m_user.id()) {
        m_kpi.track(KpiManager::Solar2dUserIdMatchSuccess);
    } else {
        m_kpi.track(KpiManager::Solar2dUserIdMatchFailed, {.analytics = ids});
        Log::error(u"Solar2d Session Restore Failed. User Ids does not match."_s);
    }
    Preferences::set(restored, false);
}

/// A guest who has to sign in anew speaks as before, and not as his device.
void Session::rememberLanguage()
{
    const auto language = m_user.localeLong();
    if (m_last.lastLoginType == LoginType::Device && !language.isEmpty()
        && Preferences::get<QString>(m_languageKey) != language)
        Preferences::set(m_languageKey, language);
}

QCoro::Task<Session::Result> Session::createSession()
{
    co_await m_secretsRestored;
    if (!co_await useMigrationToken()) {
        const auto type = m_last.lastLoginType;
        const bool isUnread = m_last.validUntil != 0 && !hasSession(); // the keychain hasn't told its id
        // Without a keychain a guest signs in anew at every start. His language was set the first time.
        const bool isBack = type == LoginType::Device && isUnread;
        if (type == LoginType::Device && m_last.mayBeLinked)
            co_return Result{SessionResultType::UserLogin, {}};
        const auto reply = co_await signInAgain();
        if (!reply) {
            if (isRefused(type, reply) && !(type == LoginType::Code && isUnread)) // that session may still hold
                clearSession(false);
            co_return Result{SessionResultType::UserLogin, reply.error};
        }
        if (m_last.lastLoginType == LoginType::Device) {
            m_kpi.track(KpiManager::DeviceLogin);
            if (!isBack)
                co_await AccountApi::setLocale(
                    m_app, Preferences::get<QString>(m_languageKey, m_app.get<Device>().localeLong()));
        }
    }
    co_return co_await loadInitialSessionData();
}

/// Left by an earlier generation of the app, and good for one login.
QCoro::Task<bool> Session::useMigrationToken()
{
    const QString key = u"unityMigrationToken"_s + m_app.get<Config>().storageSuffix();
    auto token = co_await SecretStore::read(m_app.scope(), key);
    if (token.isEmpty())
        token = Preferences::storedText(key); // where earlier versions left it
    if (token.isEmpty())
        co_return false;
    Log::print(u"A migration token is used"_s, "startup");
    const auto reply = co_await AccountApi::migrationLogin(m_app, token);
    const auto session = reply.json["session"];
    if (!reply || session["id"].isEmpty())
        co_return false;
    m_last.secrets.sessionId = session["id"].toText();
    m_last.validUntil = session["validUntil"].toInteger();
    persist();
    SecretStore::write(key, {});
    Preferences::remove(key);
    m_kpi.track(KpiManager::Solar2dMigrationTokenUsed);
    co_return true;
}

QCoro::Task<Reply> Session::signInAgain()
{
    using Provider = SignInProvider::Provider;
    const auto secrets = m_last.secrets;
    struct ProviderToken {
        LoginType type;
        Provider provider;
        QString token;
    };
    const ProviderToken providers[] = {{LoginType::Facebook, Provider::Facebook, secrets.facebookSsoToken},
                                       {LoginType::Google, Provider::Google, secrets.googleSsoToken},
                                       {LoginType::Apple, Provider::Apple, secrets.appleSsoToken},
                                       {LoginType::Pavex, Provider::Pavex, secrets.pavexSsoToken}};
    for (const auto &[type, provider, token] : providers) {
        if (type != m_last.lastLoginType)
            continue;
        if (token.isEmpty())
            Q_EMIT signInNeeded(type);
        co_return co_await AccountApi::providerLogin(m_app, provider, {{u"token"_s, token}},
                                                     AccountApi::Purpose::SwitchUser);
    }
    const bool isByCode = m_last.lastLoginType == LoginType::Code;
    if (m_last.lastLoginType != LoginType::Email && !isByCode)
        co_return co_await AccountApi::deviceLogin(m_app);
    if (!secrets.password.isEmpty())
        co_return co_await AccountApi::emailLogin(m_app, m_last.email, secrets.password);
    Reply reply;
    reply.fail(isByCode ? u"A code is good for one sign-in"_s : u"The password was not kept"_s);
    co_return reply;
}

void Session::startSessionReloadInterval(std::chrono::milliseconds interval)
{
    m_interval.start(interval);
}

void Session::reload(bool force)
{
    if (!hasSession())
        return; // the player is signing in
    const auto now = m_data.serverTime();
    if (!force && m_lastReload.isValid() && m_lastReload.msecsTo(now) < 4000) {
        Log::warning(u"Reload session was called to fast."_s);
        return;
    }
    m_lastReload = now;
    if (m_reloading)
        m_reloadsAgain |= force; // the answer under way may be older than what the caller knows
    else
        start(reloadNow(), "session");
}

QCoro::Task<> Session::reloadNow()
{
    m_reloading = true;
    const auto result = co_await loadSessionData({});
    m_reloading = false;
    const bool again = std::exchange(m_reloadsAgain, false);
    if (result.type == SessionResultType::Expired) {
        clearSession(true);
        end(u"login.error_session_desc"_s, u"Session: LoadSessionDataAsync. User Session expired"_s);
    } else if (result.type == SessionResultType::Banned) {
        end(u"login.error_banned_title"_s, u"Session: LoadSessionDataAsync. User Banned"_s);
    } else if (result.type == SessionResultType::Deleted) {
        end(u"login.error_deleted"_s, u"Session: LoadSessionDataAsync. User Deleted"_s);
    } else if (again) {
        reload(true);
        co_return;
    }
    Q_EMIT reloaded(!result.error);
}

void Session::end(const QString &textKey, const QString &reloadReason)
{
    m_interval.stop(); // else he would be told again each minute
    Q_EMIT ended(textKey, reloadReason);
}
