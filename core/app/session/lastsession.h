#pragma once

#include <QObject>

/// What must never be read by others; the system's keychain keeps it.
struct LoginSecrets {
    Q_GADGET
    Q_PROPERTY(QString sessionId MEMBER sessionId)
    Q_PROPERTY(QString password MEMBER password)
    Q_PROPERTY(QString googleSsoToken MEMBER googleSsoToken)
    Q_PROPERTY(QString pavexSsoToken MEMBER pavexSsoToken)
    Q_PROPERTY(QString facebookSsoToken MEMBER facebookSsoToken)
    Q_PROPERTY(QString appleSsoToken MEMBER appleSsoToken)
public:
    QString sessionId;
    QString password;
    QString googleSsoToken;
    QString pavexSsoToken;
    QString facebookSsoToken;
    QString appleSsoToken;
    bool operator==(const LoginSecrets &) const = default;
};

/// How the player signed in last on this device.
struct LastSession {
    Q_GADGET
    Q_PROPERTY(qint64 validUntil MEMBER validUntil)
    Q_PROPERTY(QString email MEMBER email)
    Q_PROPERTY(LastSession::LoginType lastLoginType MEMBER lastLoginType)
    Q_PROPERTY(bool mayBeLinked MEMBER mayBeLinked)
    Q_CLASSINFO("json:validUntil", "ValidUntil")
    Q_CLASSINFO("json:email", "Email")
    Q_CLASSINFO("json:lastLoginType", "LastLoginType")
    Q_CLASSINFO("json:mayBeLinked", "MayBeLinked")
public:
    /// Stored by number. Code: that of a link, which is good for one sign-in.
    enum class LoginType { Device, Email, Facebook, Google, Apple, MigrationToken, Pavex, Code };
    Q_ENUM(LoginType)

    qint64 validUntil = 0;
    QString email;
    LoginType lastLoginType = LoginType::Device;
    /// He has asked for another login, and nobody knows whether he got it. If so, the device signs in a new guest.
    bool mayBeLinked = false;
    LoginSecrets secrets;
    bool operator==(const LastSession &) const = default;
};
