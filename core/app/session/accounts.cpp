/*
 * Signs the player in as someone else or links a new login to his account. The sign-in and connect
 * coroutines end at once when isBusy(), hold an Attempt while they run, ask a provider or
 * AccountApi, and reload the app on success. A refused connect isn't final: isDoneAnyway() fetches
 * a heartbeat to see whether an earlier, unanswered request has done the work. The login of such a
 * request stays in m_unanswered, so that a later attempt with the same one can be recognised.
 */
#include "accounts.h"

#include "app/start/apptracking.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "services/kpimanager.h"
#include "session.h"

#include <QMetaMethod>

using namespace Qt::StringLiterals;

static constexpr char ssoTag[] = "sso";

/// Keeps all other attempts out while it lives.
class Accounts::Attempt
{
public:
    // The flag goes up before the first co_await, so a second call that comes while this one is
    // suspended finds isBusy() true. The object lives in the coroutine's frame and thus spans all
    // suspensions.
    explicit Attempt(Accounts &accounts) : m_accounts(accounts) { setBusy(true); }
    ~Attempt() { setBusy(false); }
    Q_DISABLE_COPY_MOVE(Attempt)

private:
    void setBusy(bool busy)
    {
        // Set before the signal, so that whoever reads the busy property in answer to it gets the
        // new value.
        m_accounts.m_isBusy = busy;
        Q_EMIT m_accounts.busyChanged();
    }

    Accounts &m_accounts;
};

/// The backend has confirmed that the player has this login now. His session goes on.
static void keepLogin(App &app, LastSession login)
{
    auto &session = app.get<Session>();
    // The login from connectWithEmail() holds just address, type and password. Id and expiry of
    // the running session are copied in, or the session would be given a login without them.
    login.validUntil = session.lastSession().validUntil;
    login.secrets.sessionId = session.lastSession().secrets.sessionId;
    session.setLogin(login);
}

static bool isLinked(SignInProvider::Provider provider, const UserResponseData &user)
{
    // All providers but Facebook share one flag, so the record can't tell a linked Google account
    // from a linked Apple one.
    return provider == SignInProvider::Provider::Facebook ? user.isFbUser : user.isSsoUser;
}

/// Empty for a code without a sentence of its own.
static QString connectErrorKey(int code)
{
    switch (code) {
    case 6:
    case 111:
        return u"login.con_fb_error_linked_desc"_s;
    case 212:
        return u"emailregister.alert_username_not_another"_s;
    case 221:
        return u"emailregister.alert_register_email_already"_s;
    default:
        return {};
    }
}

Accounts::Accounts(App &app) : m_app(app)
{
    connect(&app.get<Session>(), &Session::signInNeeded, this, [this](LastSession::LoginType type) {
        // Built once, at the first signal. The result waits in m_needed until takeNeededProvider()
        // fetches and clears it.
        static const QHash<LastSession::LoginType, Provider> providers{
            {LastSession::LoginType::Facebook, Provider::Facebook},
            {LastSession::LoginType::Google, Provider::Google},
            {LastSession::LoginType::Apple, Provider::Apple},
            {LastSession::LoginType::Pavex, Provider::Pavex}};
        m_needed = providers[type];
    });
    // Runs once now and again with each change of the tracking status, since the answer about
    // tracking can change after the start.
    const auto describeDevice = [&app] {
        app.get<SignInProvider>().setDevice({.isIos = app.get<Config>().platform() == Config::Platform::IOS,
                                             .allowsTracking = app.get<AppTracking>().isAllowed()});
    };
    describeDevice();
    connect(&app.get<AppTracking>(), &AppTracking::statusChanged, this, describeDevice);
}

QCoro::Task<RequestError> Accounts::signInWithEmail(QString email, QString password)
{
    if (isBusy())
        co_return {};
    const Attempt attempt(*this);
    // Parameters are taken by value because the coroutine may outlive the caller's strings.
    // Nothing here needs them after the request, so they are moved on.
    const auto reply = co_await AccountApi::emailLogin(m_app, std::move(email), std::move(password));
    if (reply)
        begin(u"email"_s, u"LoadSessionDataAsync"_s);
    else if (reply.error)
        m_app.get<KpiManager>().track(KpiManager::LoginFailed);
    co_return reply.error;
}

QCoro::Task<RequestError> Accounts::signInWith(Provider provider)
{
    if (isBusy())
        co_return {};
    const Attempt attempt(*this);
    const auto name = SignInProvider::nameOf(provider);
    // Two layers to check: an empty optional means that the player gave up, while a Reply that is
    // false carries the provider's or the backend's error.
    const auto reply = co_await singleSignOn(provider, AccountApi::Purpose::SwitchUser);
    if (!reply)
        co_return {};
    if (*reply)
        begin(name.toLower(), name + u" SSO login."_s);
    co_return reply->error;
}

QCoro::Task<RequestError> Accounts::signInWithCode(QString code)
{
    if (isBusy())
        co_return {};
    const Attempt attempt(*this);
    const auto reply = co_await AccountApi::directLogin(m_app, std::move(code));
    // Reloads without begin(), so no StartupUserSwitched is set up for this way in.
    if (reply)
        m_app.reload(u"SwitchUser Feature, login success."_s);
    else
        Log::error(u"Direct login failed: "_s + reply.error.message);
    co_return reply.error;
}

void Accounts::playAsGuest()
{
    // Has to come before the reload, or the new run would still find the old session.
    m_app.get<Session>().clearSession(false);
    m_app.reload(u"SwitchUserToDirectPlay"_s);
}

QCoro::Task<RequestError> Accounts::connectWithEmail(QString email, QString username, QString password, bool newsletter)
{
    if (isBusy())
        co_return {};
    const Attempt attempt(*this);
    auto &kpi = m_app.get<KpiManager>();
    Log::print(u"An e-mail registration starts"_s, "session");
    kpi.track(KpiManager::TryingEmailLoginRegistration);
    // Holds its own copy of the address, as it runs after the request. Upper and lower case don't
    // matter, since the backend may write the address differently.
    const auto isRegistered
        = [email](const UserResponseData &user) { return !user.email.compare(email, Qt::CaseInsensitive); };
    const LastSession login{
        .email = email, .lastLoginType = LastSession::LoginType::Email, .secrets = {.password = password}};
    // Settled before the request. If the record already shows this address, finding it there
    // afterwards proves nothing, and a refusal stands. The exception is the login whose last
    // outcome stayed unknown: there the address may be in the record because of that very request.
    const bool mayBeDone = login == m_unanswered || !isRegistered(m_app.get<UserData>().record());
    const auto reply = co_await AccountApi::signUp(m_app, email, username, password, newsletter);
    if (reply || (mayBeDone && co_await isDoneAnyway(reply, login, isRegistered))) {
        kpi.track(KpiManager::RegisteredWithEmail);
        // Before begin(), whose reload ends this run: the next one should start with the new
        // login.
        keepLogin(m_app, login);
        begin(u"email"_s, u"Email SignUpRequest success."_s);
        co_return {};
    }
    co_await handleConnectError(reply.error, true);
    co_return reply.error;
}

void Accounts::connectEmail(const QString &email, const QString &username, const QString &password, bool newsletter)
{
    start(connectWithEmail(email, username, password, newsletter), ssoTag);
}

QCoro::Task<RequestError> Accounts::connectWith(Provider provider, bool showError)
{
    if (isBusy() || provider == Provider::Pavex) // its players have their account from the beginning
        co_return {};
    const Attempt attempt(*this);
    auto &kpi = m_app.get<KpiManager>();
    if (provider == Provider::Facebook)
        kpi.track(KpiManager::TryingFacebookRegistration);
    const auto isDone = [provider](const UserResponseData &user) { return isLinked(provider, user); };
    // Then it may be another account of that provider, unless he tries again with the same one.
    const bool wasLinked = isDone(m_app.get<UserData>().record()) || m_app.get<Session>().lastSession().mayBeLinked;
    LastSession login;
    const auto reply = co_await singleSignOn(provider, AccountApi::Purpose::Connect, &login);
    if (!reply)
        co_return {};
    // Known only now, as the provider has just supplied the login. Example: a Google flag that was
    // unset before and is set in the heartbeat proves the link; one that was set before proves
    // nothing, unless this login equals m_unanswered.
    const bool mayBeDone = login == m_unanswered || !wasLinked;
    if (*reply || (mayBeDone && co_await isDoneAnyway(*reply, login, isDone))) {
        keepLogin(m_app, login);
        if (provider == Provider::Facebook)
            kpi.track(KpiManager::RegisteredWithFacebook);
        const auto type = SignInProvider::nameOf(provider).toLower();
        begin(type, u"Connect with %1 sso login."_s.arg(type));
        co_return {};
    }
    co_await handleConnectError(reply->error, showError);
    co_return reply->error;
}

/// When an answer is lost, the request is sent again, by us or by the player, and refused for what the first one has
/// done.
QCoro::Task<bool> Accounts::isDoneAnyway(Reply reply, LastSession login, IsDone isDone)
{
    if (reply.error.code == -1) // the provider's
        co_return false;
    // Noted before the heartbeat is awaited, so that the login is remembered even if that fails
    // too.
    if (isLost(reply) || reply.repeated)
        m_unanswered = login;
    const auto [_, heartbeat] = co_await HeartbeatApi::send(m_app);
    co_return heartbeat &&isDone(heartbeat->user);
}

/// First the provider, then the backend. None when the player has given up: then nothing is sent.
QCoro::Task<std::optional<Reply>> Accounts::singleSignOn(Provider provider, AccountApi::Purpose purpose,
                                                         LastSession *login)
{
    const bool connects = purpose == AccountApi::Purpose::Connect;
    Log::print(u"Entered Session SSO method | "_s + (connects ? u"Connect"_s : u"Login"_s), ssoTag);
    // Without a registered partner page Pavex goes through SignInProvider like the others.
    const bool atPartner = provider == Provider::Pavex && m_partnerSignIn;
    auto signIn
        = co_await m_app.scope().wait(atPartner ? m_partnerSignIn() : m_app.get<SignInProvider>().signIn(provider));
    const auto name = SignInProvider::nameOf(provider);
    if (!signIn.error.isEmpty()) {
        Log::error(u"%1 SignIn failed: %2"_s.arg(name, signIn.error), ssoTag);
        // The code -1 marks a failure at the provider. isDoneAnyway() relies on it to skip the
        // heartbeat, since the backend was never asked.
        co_return Reply{.error = {-1, signIn.error, -1}};
    }
    Log::print(name + (signIn.data.isEmpty() ? u" SignIn cancelled"_s : u" SignIn succeeded"_s), ssoTag);
    // Without the session in which he began there is nobody to link: he would be signed in as somebody new.
    if (signIn.data.isEmpty() || (connects && !m_app.get<Session>().hasSession()))
        co_return std::nullopt;
    // Filled before the request and before the data are moved away: the caller needs the login
    // even when the answer is lost.
    if (login)
        *login = AccountApi::loginWith(provider, signIn.data);
    co_return co_await AccountApi::providerLogin(m_app, provider, std::move(signIn.data), purpose);
}

QCoro::Task<> Accounts::handleConnectError(RequestError error, bool showError)
{
    Log::error(u"HandleConnectError: %1"_s.arg(error.code), ssoTag);
    // With nobody connected to the signal, proceed would never be called and the attempt would
    // stay busy for good.
    if (showError && isSignalConnected(QMetaMethod::fromSignal(&Accounts::errorToShow))) {
        const Later<> read(m_app.scope());
        const auto proceed = [read] { read.set(); };
        // Code 212 shows its own sentence and no details; a code such as 500 has none and shows
        // the general text with the backend's message below.
        if (const auto key = connectErrorKey(error.code); !key.isEmpty())
            Q_EMIT errorToShow(key, {}, proceed);
        else
            Q_EMIT errorToShow(u"login.alert_login_try_again_later_error"_s, error.message, proceed);
        co_await read;
    }
    // Comes after the player has read the text, and also when nothing was shown.
    Q_EMIT connectFailed(error.code);
}

/// The next start reports the switch.
void Accounts::begin(const QString &type, const QString &reloadReason)
{
    // Must precede the reload, as the next start is what sends it.
    m_app.get<KpiManager>().setUp(KpiManager::StartupUserSwitched,
                                  {{u"type"_s, type}, {u"userid"_s, m_app.get<UserData>().id()}});
    m_app.reload(reloadReason);
}
