#pragma once

#include <QCoroTask>
#include <QMap>
#include <QString>

/// Signs the player in with an account of another company.
class SignInProvider
{
public:
    enum class Provider { Facebook, Google, Apple, Pavex };

    /// At least "token"; Facebook may add "authenticationToken", Apple "appleUserId", "givenName", "familyName" and
    /// "email".
    using LoginData = QMap<QString, QString>;

    virtual ~SignInProvider() = default;
    /// Empty when the player gave up or the provider refused.
    virtual QCoro::Task<LoginData> signIn(Provider provider) = 0;
};
