#pragma once

#include <QCoroTask>
#include <QMap>
#include <QObject>

/// Signs the player in with an account of another company.
class SignInProvider
{
    Q_GADGET
public:
    enum class Provider { Facebook, Google, Apple, Pavex };
    Q_ENUM(Provider)

    /// At least "token"; Facebook may add "authenticationToken", Apple "appleUserId", "givenName", "familyName" and
    /// "email".
    using LoginData = QMap<QString, QString>;

    /// Neither data nor an error: the player gave up.
    struct Result {
        LoginData data;
        QString error;
    };

    virtual ~SignInProvider() = default;
    virtual QCoro::Task<Result> signIn(Provider provider) = 0;
    /// Not every store's build may use every company's accounts.
    virtual bool isAllowed(Provider) const { return true; }
};
