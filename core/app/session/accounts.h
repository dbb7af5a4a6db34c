#pragma once

#include "accountapi.h"

/// Lets the player go on as someone else: with another account, or as the guest of this device. Where that works, the
/// client starts anew.
class Accounts : public QObject
{
public:
    explicit Accounts(App &app);

    /// No error means that the new run is on its way.
    QCoro::Task<RequestError> signInWithEmail(QString email, QString password);
    /// None either when the player gave up at the provider.
    QCoro::Task<RequestError> signInWith(SignInProvider::Provider provider);
    /// By the code of a link.
    QCoro::Task<RequestError> signInWithCode(QString code);
    void playAsGuest();

private:
    void begin(const QString &type, const QString &reloadReason);

    App &m_app;
};
