#pragma once

#include "app/session/accounts.h"

#include <QQmlParserStatus>

/// The support hands out codes that are typed in the place of the address.
bool isSignInCode(const QString &mail, const QString &password);

/// The ways into an account, for the screen that offers them. What works starts the client anew.
class LoginForm : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(bool busy MEMBER m_busy NOTIFY changed)
    /// The address that signed in last on this device; empty after another way.
    Q_PROPERTY(QString knownMail MEMBER m_knownMail NOTIFY changed)
    /// A guest who has asked for an account, and may have it: he chooses.
    Q_PROPERTY(bool mayBeLinked MEMBER m_mayBeLinked NOTIFY changed)
    /// Keys of what the player reads beside the part that it is about.
    Q_PROPERTY(QString mailError MEMBER m_mailError NOTIFY changed)
    Q_PROPERTY(QString passwordError MEMBER m_passwordError NOTIFY changed)
    /// The way to a new password is on its way to the player.
    Q_PROPERTY(bool mailSent MEMBER m_mailSent NOTIFY changed)

public:
    using QObject::QObject;

    Q_INVOKABLE void signIn(const QString &mail, const QString &password);
    /// What was wrong with the last attempt says nothing of what is typed now.
    Q_INVOKABLE void begunAnew();
    Q_INVOKABLE void playAsGuest();
    Q_INVOKABLE void recoverPassword(const QString &mail);
    /// For those who have to sign in: the login that is stored may work by now.
    Q_INVOKABLE void beginAnew();
    /// The same for those who go back and stay after all.
    Q_INVOKABLE void askToLeave();

Q_SIGNALS:
    void changed();
    void passwordRefused();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    enum class Way { Password, Code, Recovery };

    void begin(QCoro::Task<RequestError> attempt, Way way);
    void finish(const RequestError &error, Way way);
    void clearErrors();
    /// The key of what is wrong with an address; empty when nothing is. One that an account has can't be wrong.
    QString faultOf(const QString &mail) const;

    App *m_app = nullptr;
    QString m_knownMail;
    bool m_mayBeLinked = false;
    QString m_mailError;
    QString m_passwordError;
    bool m_busy = false;
    bool m_mailSent = false;
};
