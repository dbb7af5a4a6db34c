#pragma once

#include <QCoroTask>
#include <QMap>
#include <QMetaEnum>

/// Signs the player in with an account of another company.
class SignInProvider
{
    Q_GADGET
public:
    enum class Provider { Facebook, Google, Apple, Pavex };
    Q_ENUM(Provider)

    /// At least "token", which Facebook's limited login leaves empty. Facebook may add "authenticationToken", Apple
    /// "appleUserId", "givenName", "familyName" and "email".
    using LoginData = QMap<QString, QString>;

    /// Neither data nor an error: the player gave up.
    struct Result {
        LoginData data;
        QString error;
    };

    /// What a company's answer depends on.
    struct Device {
        bool isIos = false;
        bool allowsTracking = true;
    };

    static QString nameOf(Provider provider)
    {
        return QString::fromLatin1(QMetaEnum::fromType<Provider>().valueToKey(int(provider)));
    }

    virtual ~SignInProvider() = default;
    virtual QCoro::Task<Result> signIn(Provider provider) = 0;
    /// Not every store's build may use every company's accounts.
    virtual bool isAllowed(Provider) const { return true; }

    Device device() const { return m_device; }
    void setDevice(Device device) { m_device = device; }

private:
    Device m_device;
};
