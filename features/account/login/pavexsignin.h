#pragma once

#include "app/app.h"
#include "services/signinprovider.h"

#include <QUrl>

/// The partner's accounts: the player signs in on the partner's own page, which then sends him to an address of ours
/// with a token.
class PavexSignIn : public QObject
{
    Q_OBJECT
    APP_SINGLETON(PavexSignIn)
    /// Of the page for this attempt. Empty without one.
    Q_PROPERTY(QUrl address READ address NOTIFY changed)

public:
    explicit PavexSignIn(App &app);

    /// What it means that the page wants to go there. None: it is no more than another page.
    static std::optional<SignInProvider::Result> answerIn(const QUrl &target, const QUrl &redirect,
                                                          const QString &state);

    QUrl address() const { return m_address; }
    /// False for the address that ends the attempt: nothing is loaded from there.
    Q_INVOKABLE bool mayGoTo(const QUrl &target);

Q_SIGNALS:
    void changed();

private:
    QCoro::Task<SignInProvider::Result> signIn();
    QUrl pageOfAttempt() const;

    App &m_app;
    QUrl m_address;
    QString m_state; // by which an answer is known to belong to this attempt
    SignInProvider::Result m_result;
};
