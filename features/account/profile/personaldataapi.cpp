#include "personaldataapi.h"

using namespace Qt::StringLiterals;

static PersonalDataApi::Result askPersonalData(App &app, Endpoint endpoint, QList<Json::Member> fields = {})
{
    endpoint.at = "PersonalData";
    auto answer = co_await app.get<ApiManager>().ask<PersonalDataResponse>(endpoint, fields);
    if (answer && answer->errors.isEmpty() && !answer.at("PersonalData/Data"))
        answer.fail(u"The personal data are missing"_s);
    co_return answer;
}

static PersonalDataApi::Result updatePersonalData(App &app, const QList<Json::Member> &fields)
{
    return askPersonalData(app, {"user/profile/personal/update"}, fields);
}

PersonalDataApi::Result PersonalDataApi::get(App &app)
{
    return askPersonalData(app, {.path = "user/profile/personal/get", .force = true});
}

PersonalDataApi::Result PersonalDataApi::updateAddress(App &app, const AddressCollection &address)
{
    const auto sent = [](const std::optional<QString> &value) { return value ? Json(*value) : Json(); };
    return updatePersonalData(app,
                              {{"forename", sent(address.forename)},
                               {"lastname", sent(address.lastname)},
                               {"address", sent(address.address)},
                               {"city", sent(address.city)},
                               {"zip", sent(address.zip)},
                               {"state", sent(address.state)},
                               {"country", sent(address.country)},
                               {"phone", sent(address.phone)}});
}

PersonalDataApi::Result PersonalDataApi::updateField(App &app, const QByteArray &name, const QString &value)
{
    return updatePersonalData(app, {{name, value}});
}

PersonalDataApi::Result PersonalDataApi::updateBirthday(App &app, QDate birthday)
{
    return updatePersonalData(
        app,
        {{"day", birthday.toString(u"dd")}, {"month", birthday.toString(u"MM")}, {"year", birthday.toString(u"yyyy")}});
}

PersonalDataApi::Result PersonalDataApi::updateEmail(App &app, const QString &email)
{
    return askPersonalData(app, {.path = "user/updateEmail", .quietCodes = {500}}, {{"email", email}});
}

QCoro::Task<Answer<PasswordResponseInfo>>
PersonalDataApi::updatePassword(App &app, const QString &current, const QString &wanted, const QString &repeated)
{
    return app.get<ApiManager>().ask<PasswordResponseInfo>(
        {.path = "user/password/update", .at = "UpdatePassword"},
        {{"currentPassword", current}, {"newPassword", wanted}, {"newPasswordRepeat", repeated}});
}
