#pragma once

#include "accountapi.h"

struct UserResponseData;

/// Lets the player go on as someone else, or gives his account a login of its own. Where that works, the client starts
/// anew.
///
/// One attempt runs at a time. A task ends without an error when the new run is on its way, when the player gave up at
/// the provider, and when another attempt was still under way.
class Accounts : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Accounts)
    /// From the beginning of an attempt until it has failed, or until the new run is there.
    Q_PROPERTY(bool busy READ isBusy NOTIFY busyChanged)

public:
    using Provider = SignInProvider::Provider;
    using PartnerSignIn = std::function<QCoro::Task<SignInProvider::Result>()>;

    explicit Accounts(App &app);

    bool isBusy() const { return m_isBusy || m_app.isReloading(); }

    QCoro::Task<RequestError> signInWithEmail(QString email, QString password);
    QCoro::Task<RequestError> signInWith(Provider provider);
    /// By the code of a link.
    QCoro::Task<RequestError> signInWithCode(QString code);
    Q_INVOKABLE void playAsGuest();

    /// The player keeps all that he has. With an error they end when he has read it.
    QCoro::Task<RequestError> connectWithEmail(QString email, QString username, QString password, bool newsletter);
    QCoro::Task<RequestError> connectWith(Provider provider, bool showError = true);
    /// The same for QML, which hears connectFailed().
    Q_INVOKABLE void connectEmail(const QString &email, const QString &username, const QString &password,
                                  bool newsletter);
    Q_INVOKABLE void connectFacebook(bool showError = true) { start(connectWith(Provider::Facebook, showError)); }
    Q_INVOKABLE void connectGoogle(bool showError = true) { start(connectWith(Provider::Google, showError)); }
    Q_INVOKABLE void connectApple(bool showError = true) { start(connectWith(Provider::Apple, showError)); }

    /// The partner has a page of its own, which a feature shows.
    void setPartnerSignIn(PartnerSignIn signIn) { m_partnerSignIn = std::move(signIn); }
    /// Where the player has to go again because the stored login lacks its token. The login screen takes him there.
    std::optional<Provider> takeNeededProvider() { return std::exchange(m_needed, {}); }

Q_SIGNALS:
    void busyChanged();
    /// With the backend's code.
    void connectFailed(int code);
    /// The player should read this text, and below it the backend's own words if there are any.
    void errorToShow(const QString &textKey, const QString &details, const std::function<void()> &proceed);

private:
    class Attempt;
    using IsDone = std::function<bool(const UserResponseData &)>;

    QCoro::Task<std::optional<Reply>> singleSignOn(Provider provider, AccountApi::Purpose purpose,
                                                   LastSession *login = nullptr);
    QCoro::Task<bool> isDoneAnyway(Reply reply, LastSession login, IsDone isDone);
    QCoro::Task<> handleConnectError(RequestError error, bool showError);
    void begin(const QString &type, const QString &reloadReason);

    App &m_app;
    PartnerSignIn m_partnerSignIn;
    std::optional<Provider> m_needed;
    std::optional<LastSession> m_unanswered; // whether the player has this login isn't known
    bool m_isBusy = false;
};
