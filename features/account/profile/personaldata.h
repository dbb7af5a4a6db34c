#pragma once

#include "framework/features/action.h"
#include "framework/features/loading.h"
#include "personaldataapi.h"
#include "phonecodes.h"

class ProfileToasts;
struct LastSession;

/// One of the personal data, and what became of its last change.
class ProfileField : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The personal data have them.")
    /// What is being saved, else what the backend has.
    Q_PROPERTY(QString value READ value NOTIFY changed)
    Q_PROPERTY(ProfileField::State state READ state NOTIFY changed)
    /// Why it was refused.
    Q_PROPERTY(QString reason MEMBER m_reason NOTIFY changed)

public:
    enum class State { Resting, Saving, Saved, Refused };
    Q_ENUM(State)

    ProfileField(QByteArray name, QObject *parent) : QObject(parent), m_name(std::move(name)) { }

    QString value() const { return m_state == State::Saving ? m_wanted : m_saved; }
    State state() const { return m_state; }
    /// Takes the tick or the error away.
    Q_INVOKABLE void rest();

Q_SIGNALS:
    void changed();

private:
    friend class PersonalData;
    void setState(State state, const QString &reason = {});

    const QByteArray m_name; // on the wire
    QString m_saved;
    QString m_wanted;
    QString m_reason;
    State m_state = State::Resting;
    int m_knownAt = 0; // answers to requests that began earlier may hold an older value
};

/// The player's account and personal data, which are saved one field at a time.
class PersonalData : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The profile has them.")
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *changingPassword MEMBER m_changingPassword CONSTANT)
    Q_PROPERTY(bool busy READ isBusy NOTIFY changed)
    Q_PROPERTY(bool nameChangeAllowed MEMBER m_nameChangeAllowed NOTIFY changed)
    /// Empty for a player whom no provider signs in.
    Q_PROPERTY(QString linkedAccount READ linkedAccount NOTIFY changed)
    Q_PROPERTY(CountryCodeData phoneCode READ phoneCode NOTIFY changed)
    Q_PROPERTY(QString phoneNumber READ phoneNumber NOTIFY changed)

public:
    PersonalData(App &app, ProfileToasts &toasts, QObject *parent);

    void load();
    /// By its name on the wire: "forename", "email". "password" has a state and never a value.
    Q_INVOKABLE ProfileField *field(const QString &name) const { return m_fields.value(name.toLatin1()); }

    /// Sends nothing for the value that the field has.
    Q_INVOKABLE void save(ProfileField *field, const QString &value);
    /// A name may be for good, so the player is asked first.
    Q_INVOKABLE void chooseName(const QString &name);
    Q_INVOKABLE void savePhoneNumber(const QString &number) { start(savePhone(number)); }
    Q_INVOKABLE void pickPhoneCode() { m_picking->run(&PersonalData::askPhoneCode, this); }
    Q_INVOKABLE void pickBirthday();
    Q_INVOKABLE void pickGender();
    Q_INVOKABLE void changePassword(const QString &current, const QString &wanted, const QString &repeated);

    bool isBusy() const;
    QString linkedAccount() const;
    CountryCodeData phoneCode() const;
    QString phoneNumber() const { return phone().number; }

Q_SIGNALS:
    void changed();

private:
    QCoro::Task<bool> fetch();
    QCoro::Task<> send(ProfileField *field);
    PersonalDataApi::Result request(const ProfileField &field);
    void take(const PersonalDataResponse &answer, int askedAt, const ProfileField *sender);
    QCoro::Task<> lookAgain(ProfileField *field, Answer<PersonalDataResponse> &answer);
    void refuse(ProfileField *field, const Answer<PersonalDataResponse> &answer);
    QCoro::Task<Outcome> pick(ProfileField *field, QString address, QString parameter);
    QCoro::Task<Outcome> askForName(QString name);
    QCoro::Task<Outcome> askPhoneCode();
    QCoro::Task<> savePhone(QString number);
    void keepLogin(const std::function<void(LastSession &)> &change);
    QCoro::Task<Outcome> sendPassword(QString current, QString wanted, QString repeated);
    PhoneNumber phone() const;

    App &m_app;
    ProfileToasts &m_toasts;
    QHash<QByteArray, ProfileField *> m_fields;
    Loading *const m_loading = new Loading(this);
    Action *const m_changingPassword = new Action(m_app, this);
    Action *const m_picking = new Action(m_app, this);
    std::optional<CountryCodeData> m_chosenCode; // counts while there is no number to keep it with
    bool m_nameChangeAllowed = false;
    int m_clock = 0; // counts requests and answers
};
