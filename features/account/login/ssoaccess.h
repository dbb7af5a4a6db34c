#pragma once

#include "app/session/accounts.h"

#include <QQmlParserStatus>

/// The accounts of other companies that can be used here, for the buttons that offer them.
class SsoAccess : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QStringList providers MEMBER m_providers NOTIFY changed)
    Q_PROPERTY(ConnectMethod connectMethod MEMBER m_connectMethod NOTIFY changed)

public:
    /// The player keeps his account and links the other one, or he goes on as who owns that.
    enum ConnectMethod { Connect, LogIn };
    Q_ENUM(ConnectMethod)

    using QObject::QObject;

    Q_INVOKABLE void use(const QString &provider);

Q_SIGNALS:
    void changed();
    /// With the backend's code, or -1 without one.
    void signInFailed(int code);

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    QStringList m_providers;
    ConnectMethod m_connectMethod = Connect;
};
