#pragma once

#include "app/backend/api.h"

/// What the backend has to say about a change; the player reads it as it is.
struct UpdateResponseMessage {
    Q_GADGET
    Q_PROPERTY(int code MEMBER code)
    Q_PROPERTY(QString message MEMBER message)
public:
    int code = 0;
    QString message;
    bool operator==(const UpdateResponseMessage &) const = default;
};

/// Who the player is and where they live.
struct UserUpdateData {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString email MEMBER email)
    Q_PROPERTY(QString forename MEMBER forename)
    Q_PROPERTY(QString lastname MEMBER lastname)
    Q_PROPERTY(QString address MEMBER address)
    Q_PROPERTY(QString city MEMBER city)
    Q_PROPERTY(QString zip MEMBER zip)
    Q_PROPERTY(QString state MEMBER state)
    Q_PROPERTY(QString country MEMBER country)
    Q_PROPERTY(QString phone MEMBER phone)
    Q_PROPERTY(QString gender MEMBER gender)
    Q_PROPERTY(QString birthday MEMBER birthday)
public:
    QString name;
    QString email;
    QString forename;
    QString lastname;
    QString address;
    QString city;
    QString zip;
    QString state;
    QString country;
    QString phone; // "+49 1701234567"
    QString gender;
    QString birthday;
    bool operator==(const UserUpdateData &) const = default;
};

struct PersonalDataResponse {
    Q_GADGET
    Q_PROPERTY(bool usernameChangeAllowed MEMBER usernameChangeAllowed)
    Q_PROPERTY(UserUpdateData data MEMBER data)
    Q_PROPERTY(QList<UpdateResponseMessage> errors MEMBER errors)
public:
    bool usernameChangeAllowed = false;
    UserUpdateData data;
    QList<UpdateResponseMessage> errors; // why a change was refused, although the request went well
    bool operator==(const PersonalDataResponse &) const = default;
};

struct PasswordResponseInfo {
    Q_GADGET
    Q_PROPERTY(QList<UpdateResponseMessage> errors MEMBER errors)
    Q_PROPERTY(QList<UpdateResponseMessage> successes MEMBER successes)
public:
    QList<UpdateResponseMessage> errors;
    QList<UpdateResponseMessage> successes;
    bool operator==(const PasswordResponseInfo &) const = default;
};

/// What has no value isn't sent, and stays as it is.
struct AddressCollection {
    std::optional<QString> forename = {};
    std::optional<QString> lastname = {};
    std::optional<QString> address = {};
    std::optional<QString> city = {};
    std::optional<QString> zip = {};
    std::optional<QString> state = {};
    std::optional<QString> country = {};
    std::optional<QString> phone = {};
};

/// Every answer holds all personal data. A change is saved only when its answer has no errors.
namespace PersonalDataApi {

using Result = QCoro::Task<Answer<PersonalDataResponse>>;

Result get(App &app);
Result updateAddress(App &app, const AddressCollection &address);
Result updateField(App &app, const QByteArray &name, const QString &value);
Result updateBirthday(App &app, QDate birthday);
/// An address that is refused comes back as an error of the request.
Result updateEmail(App &app, const QString &email);
QCoro::Task<Answer<PasswordResponseInfo>> updatePassword(App &app, const QString &current, const QString &wanted,
                                                         const QString &repeated);

} // namespace PersonalDataApi
