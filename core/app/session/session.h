#pragma once

#include "app/player/datamanager.h"
#include "lastsession.h"

/// The player's login on this device: keeps it, renews it, and asks the backend for news once a minute.
class Session : public QObject
{
    Q_OBJECT
public:
    enum class SessionResultType { Error, Banned, Expired, Loaded, UserLogin, Deleted };
    Q_ENUM(SessionResultType)
    struct Result {
        SessionResultType type = SessionResultType::Expired;
        RequestError error;
    };

    /// The argument gives the login of an earlier generation of the app when there is none of ours.
    explicit Session(App &app, const std::function<LastSession()> &importLogin = {});

    bool hasSession() const { return !m_last.secrets.sessionId.isEmpty(); }
    const LastSession &lastSession() const { return m_last; }
    std::chrono::seconds sessionLength() const;

    /// Tells whether the stored login still holds. After three failures in a row the player has to sign in.
    QCoro::Task<Result> loadInitialSessionData(QList<int> quietCodes = {});
    /// Signs in again, the way the player did last.
    QCoro::Task<Result> createSession();

    void startSessionReloadInterval(std::chrono::milliseconds interval = std::chrono::minutes(1));
    /// Asks for a heartbeat, unless the last one is less than four seconds old. A forced one follows one under way.
    void reload(bool force = false);

    /// A new session takes the place of everything that was stored. The login brings its type and credentials.
    void setSession(const QString &id, qint64 validUntil, LastSession login);
    /// The session goes on, and the next one is asked for with this.
    void setLogin(const LastSession &login);
    /// With onlySession the credentials stay, and the next start signs in with them.
    void clearSession(bool onlySession);
    void clearCredentials();

    static SessionResultType validateResult(const RequestError &error);

Q_SIGNALS:
    /// The player's data is up to date by then.
    void sessionUpdated(const Heartbeat &heartbeat);
    /// No reload is under way any more. The player's data are newer than the last call of reload(), unless it failed.
    void reloaded(bool succeeded);
    /// The player reads the text, then the client starts anew for that reason.
    void ended(const QString &textKey, const QString &reloadReason);
    /// The stored login lacks the provider's token, so the player has to go to the provider again.
    void signInNeeded(LastSession::LoginType type);

private:
    QCoro::Task<> restoreSecrets();
    QCoro::Task<Result> loadSessionData(QList<int> quietCodes);
    QCoro::Task<> reloadNow();
    void end(const QString &textKey, const QString &reloadReason);
    QCoro::Task<bool> useMigrationToken();
    QCoro::Task<Reply> signInAgain();
    /// True when there were too many in a row.
    bool countSessionError();
    void compareWithImportedUser();
    void rememberLanguage();
    void persist();

    App &m_app;
    ApiManager &m_api;
    KpiManager &m_kpi;
    UserData &m_user;
    DataManager &m_data;
    const QString m_storedAs; // a login belongs to its server and edition
    const QString m_languageKey;
    LastSession m_last;
    Later<> m_secretsRestored;
    const QDateTime m_startedAt = QDateTime::currentDateTime();
    QDateTime m_lastReload;
    bool m_reloading = false;
    bool m_reloadsAgain = false;
    QTimer m_interval;
};
