#include "personaldata.h"

#include "app/player/userdata.h"
#include "app/session/session.h"
#include "app/start/config.h"
#include "birthday.h"
#include "foundation/log.h"
#include "framework/content/avatarcache.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"
#include "profiletoasts.h"

using namespace Qt::StringLiterals;

using FieldState = ProfileField::State;

/// By the names of the fields, in the form in which these keep them. The gender is empty until the player has chosen.
static QHash<QByteArray, QString> fieldValuesOf(const UserUpdateData &data)
{
    const bool isKnown = data.gender.isEmpty() || data.gender == u"male" || data.gender == u"female";
    return {{"name", data.name},
            {"email", data.email},
            {"forename", data.forename},
            {"lastname", data.lastname},
            {"address", data.address},
            {"city", data.city},
            {"zip", data.zip},
            {"state", data.state},
            {"country", data.country},
            {"phone", data.phone},
            {"gender", isKnown ? data.gender : u"na"_s},
            {"birthday", Birthday::shown(Birthday::parse(data.birthday))},
            {"password", {}}};
}

void ProfileField::rest()
{
    if (m_state != State::Saving)
        setState(State::Resting);
}

void ProfileField::setState(State state, const QString &reason)
{
    m_state = state;
    m_reason = reason;
    Q_EMIT changed();
}

PersonalData::PersonalData(App &app, ProfileToasts &toasts, QObject *parent)
    : QObject(parent), m_app(app), m_toasts(toasts)
{
    for (const auto &name : fieldValuesOf({}).keys()) {
        m_fields[name] = new ProfileField(name, this);
        connect(m_fields[name], &ProfileField::changed, this, &PersonalData::changed);
    }
}

void PersonalData::load()
{
    m_chosenCode.reset();
    for (auto *field : std::as_const(m_fields))
        field->rest();
    m_loading->replace(&PersonalData::fetch, this);
}

QCoro::Task<bool> PersonalData::fetch()
{
    const int askedAt = ++m_clock;
    const auto answer = co_await PersonalDataApi::get(m_app);
    if (!answer || !answer.at("PersonalData/Data"))
        co_return false;
    take(*answer, askedAt, nullptr);
    co_return true;
}

void PersonalData::take(const PersonalDataResponse &answer, int askedAt, const ProfileField *sender)
{
    const auto values = fieldValuesOf(answer.data);
    for (auto *field : std::as_const(m_fields)) {
        if (field != sender && field->m_knownAt > askedAt)
            continue;
        field->m_saved = values[field->m_name];
        if (field->m_name == "email" && !m_app.get<UserData>().isRealEmail(field->m_saved))
            field->m_saved.clear();
        field->m_knownAt = field == sender ? ++m_clock : askedAt;
        if (field->m_name == "name" && !field->m_saved.isEmpty()) {
            m_nameChangeAllowed = answer.usernameChangeAllowed;
            auto &user = m_app.get<UserData>();
            if (user.userName() != field->m_saved)
                start(m_app.get<AvatarCache>().update({user.id()})); // lists find the player there
            user.updateUsername(field->m_saved);
        }
        Q_EMIT field->changed();
    }
}

void PersonalData::save(ProfileField *field, const QString &value)
{
    if (value == field->value())
        return;
    const bool underWay = field->m_state == FieldState::Saving;
    field->m_wanted = value;
    field->setState(FieldState::Saving);
    if (!underWay)
        start(send(field));
}

/// One request a field at a time, so that its last change is the last that the backend hears of.
QCoro::Task<> PersonalData::send(ProfileField *field)
{
    Answer<PersonalDataResponse> answer;
    QString sent;
    do {
        sent = field->m_wanted;
        const int askedAt = ++m_clock;
        answer = co_await request(*field);
        if (answer && answer.at("PersonalData/Data"))
            take(*answer, askedAt, field);
        // An address that the first try has set belongs to somebody then.
        if (field->m_name == "email" && (!answer || (answer.repeated && !answer->errors.isEmpty())))
            co_await lookAgain(field, answer);
    } while (sent != field->m_wanted);

    // A change without an answer is sent again. A name that can be changed only once is refused then, although the
    // first try has set it.
    const bool isThere = field->m_name == "name" && !m_nameChangeAllowed && field->m_saved == sent.trimmed();
    if (answer && (answer->errors.isEmpty() || isThere))
        field->setState(FieldState::Saved);
    else
        refuse(field, answer);
    if (field->m_name == "email" && field->m_state == FieldState::Saved) {
        keepLogin([&](LastSession &login) { login.email = field->m_saved; });
        m_app.get<Session>().reload(true); // he is no guest any more, and may have a password
    }
}

/// The answer was lost: has the field been changed all the same?
QCoro::Task<> PersonalData::lookAgain(ProfileField *field, Answer<PersonalDataResponse> &answer)
{
    const int askedAt = ++m_clock;
    auto now = co_await PersonalDataApi::get(m_app);
    if (!now || fieldValuesOf(now->data)[field->m_name].compare(field->m_wanted.trimmed(), Qt::CaseInsensitive) != 0)
        co_return;
    take(*now, askedAt, field);
    answer = std::move(now);
}

/// The next session is asked for with what is stored on the device.
void PersonalData::keepLogin(const std::function<void(LastSession &)> &change)
{
    auto &session = m_app.get<Session>();
    auto login = session.lastSession();
    if (login.lastLoginType != LastSession::LoginType::Email)
        return;
    change(login);
    session.setLogin(login);
}

PersonalDataApi::Result PersonalData::request(const ProfileField &field)
{
    if (field.m_name == "email")
        return PersonalDataApi::updateEmail(m_app, field.m_wanted);
    if (field.m_name == "birthday")
        return PersonalDataApi::updateBirthday(m_app, Birthday::parse(field.m_wanted));
    return PersonalDataApi::updateField(m_app, field.m_name, field.m_wanted);
}

void PersonalData::refuse(ProfileField *field, const Answer<PersonalDataResponse> &answer)
{
    const auto reason = answer->errors.value(0).message;
    field->setState(FieldState::Refused,
                    reason.isEmpty() ? m_app.get<LocalizationManager>().translated(u"profile.not_saved"_s) : reason);
    if (!answer)
        Log::warning(
            u"Failed to update -> %1, error: %2"_s.arg(QLatin1StringView(field->m_name), answer.error.message));
    if (!answer && field->m_name == "email") {
        m_toasts.showFailure(answer, [field] {
            if (field->state() == FieldState::Refused)
                field->rest();
        });
    } else if (!m_toasts.hasScreen() || field->m_name == "gender") { // its field has no look for an error
        m_toasts.show(field->m_reason, true);
    }
}

void PersonalData::pickBirthday()
{
    m_picking->run(&PersonalData::pick, this, m_fields["birthday"], u"profile/v2/scenes/date-picker-layer"_s,
                   u"currentDate"_s);
}

void PersonalData::pickGender()
{
    m_picking->run(&PersonalData::pick, this, m_fields["gender"], u"profile/v2/scenes/select-gender-layer"_s,
                   u"selected"_s);
}

QCoro::Task<Outcome> PersonalData::pick(ProfileField *field, QString address, QString parameter)
{
    const auto picked = co_await m_app.get<ScenesManager>().ask(address, {{parameter, field->value()}});
    if (picked.isValid())
        save(field, picked.toString());
    co_return true;
}

/// A moment later, because the tap that has ended the typing still moves the focus, which the question needs.
void PersonalData::chooseName(const QString &name)
{
    QTimer::singleShot(0, this, [=, this] { m_picking->run(&PersonalData::askForName, this, name); });
}

QCoro::Task<Outcome> PersonalData::askForName(QString name)
{
    auto *field = m_fields["name"];
    if (name.trimmed().isEmpty() || name == field->value())
        co_return Outcome::cancelled();
    const auto &texts = m_app.get<LocalizationManager>();
    const auto answer
        = co_await Confirmation::ask(m_app,
                                     {.icon = u"profile/letter"_s,
                                      .headline = texts.translated(u"profile.name_question"_s, {{u"name"_s, name}}),
                                      .description = texts.translated(u"profile.name_choice"_s),
                                      .confirmButton = texts.translated(u"profile.name_take"_s),
                                      .cancelButton = texts.translated(u"div.no_button"_s)});
    if (answer == Confirmation::Button::Confirm)
        save(field, name);
    co_return Outcome::cancelled();
}

PhoneNumber PersonalData::phone() const
{
    return PhoneCodesManager::split(m_fields["phone"]->value(), m_app.get<UserData>().record().geoCountry);
}

CountryCodeData PersonalData::phoneCode() const
{
    const auto stored = phone();
    return stored.number.isEmpty() ? m_chosenCode.value_or(stored.code) : stored.code;
}

QCoro::Task<Outcome> PersonalData::askPhoneCode()
{
    const auto code = co_await PhoneCodesManager::choose(m_app, phoneCode());
    if (!code)
        co_return Outcome::cancelled();
    m_chosenCode = code;
    if (!phoneNumber().isEmpty())
        save(m_fields["phone"], PhoneCodesManager::join({*code, phoneNumber()}));
    Q_EMIT changed();
    co_return true;
}

QCoro::Task<> PersonalData::savePhone(QString number)
{
    auto *field = m_fields["phone"];
    if (number == phoneNumber())
        co_return;
    // Without a country code the stored number couldn't be read again.
    if (phoneCode().e164.isEmpty()) {
        pickPhoneCode();
        while (m_picking->isBusy())
            co_await m_app.scope().signal(m_picking, &Action::changed);
    }
    if (phoneCode().e164.isEmpty())
        field->setState(FieldState::Refused,
                        m_app.get<LocalizationManager>().translated(u"profile.phone_code_missing"_s));
    else
        save(field, PhoneCodesManager::join({phoneCode(), number}));
}

void PersonalData::changePassword(const QString &current, const QString &wanted, const QString &repeated)
{
    if (!current.isEmpty() && !wanted.isEmpty() && !repeated.isEmpty())
        m_changingPassword->run(&PersonalData::sendPassword, this, current, wanted, repeated);
}

QCoro::Task<Outcome> PersonalData::sendPassword(QString current, QString wanted, QString repeated)
{
    auto *field = m_fields["password"];
    field->setState(FieldState::Saving);
    auto answer = co_await PersonalDataApi::updatePassword(m_app, current, wanted, repeated);
    if (answer.repeated && !answer->errors.isEmpty()) { // it may have been changed by the request whose answer was lost
        const auto again = co_await PersonalDataApi::updatePassword(m_app, wanted, wanted, repeated);
        if (again && again->errors.isEmpty() && !again->successes.isEmpty())
            answer = again;
    }
    const bool hasSuccess = !answer->successes.isEmpty();
    const bool hasError = !answer->errors.isEmpty();
    const bool done = hasSuccess && !hasError;
    field->setState(done ? FieldState::Saved : FieldState::Refused);
    if (done)
        keepLogin([&](LastSession &login) { login.secrets.password = wanted; });

    const auto rest = [field] { field->rest(); };
    if (hasSuccess != hasError) {
        m_toasts.show((done ? answer->successes : answer->errors).first().message, !done, rest);
    } else {
        Log::error(u"Undefined password error: hasSuccess: %1, hasError: %2"_s.arg(hasSuccess).arg(hasError));
        m_toasts.showFailure(answer, rest);
    }
    co_return done ? Outcome(true) : Outcome::cancelled();
}

bool PersonalData::isBusy() const
{
    return std::ranges::any_of(m_fields, [](const auto *field) { return field->state() == FieldState::Saving; });
}

QString PersonalData::linkedAccount() const
{
    const auto &user = m_app.get<UserData>().record();
    if (!user.isSsoUser)
        return {};
    const bool isPartner = m_app.get<Config>().hasTrait(u"pavex-accounts"_s);
    return (isPartner ? u"Pavex"_s : user.isFbUser ? u"Facebook"_s : u"Google"_s) + u", Single Sign-On"_s;
}
