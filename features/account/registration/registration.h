#pragma once

#include "app/app.h"

/// The first thing that is wrong with the form; both are empty when nothing is.
struct RegistrationFault {
    Q_GADGET
    QML_VALUE_TYPE(registrationFault)
    Q_PROPERTY(QString field MEMBER field)
    Q_PROPERTY(QString textKey MEMBER textKey)
public:
    QString field; // "name", "email", "password" or "repeated"
    QString textKey;
    bool operator==(const RegistrationFault &) const = default;
};

RegistrationFault checkRegistration(const QString &name, const QString &email, const QString &password,
                                    const QString &repeated, bool needsStrongPassword);

/// Turns the guest's account into one with an e-mail address.
class Registration : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Registration)

public:
    explicit Registration(App &app);

    Q_INVOKABLE QString bonusText(const QVariant &extraChips) const;
    /// Sends the form unless it has a fault.
    Q_INVOKABLE RegistrationFault submit(const QString &name, const QString &email, const QString &password,
                                         const QString &repeated, bool newsletter);

private:
    /// Whoever was a guest and has an account now.
    void greet();

    App &m_app;
};
