#include "registration.h"

#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/session/accounts.h"
#include "app/start/config.h"
#include "features/account/login/loginform.h"
#include "foundation/preferences.h"
#include "framework/links/appcommands.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"

using namespace Qt::StringLiterals;

static constexpr qint64 signUpBonus = 1'000'000;
/// From the sign-up until the client, which starts anew, has greeted the player.
static const auto greetingKey = u"registration-greeting"_s;

static bool isStrong(const QString &password)
{
    const auto has = [&](auto isOfKind) { return std::ranges::any_of(password, isOfKind); };
    return password.size() >= 8 && has([](QChar c) { return c.isUpper(); }) && has([](QChar c) { return c.isLower(); })
        && has([](QChar c) { return c.isNumber(); });
}

RegistrationFault checkRegistration(const QString &name, const QString &email, const QString &password,
                                    const QString &repeated, bool needsStrongPassword)
{
    if (name.isEmpty())
        return {u"name"_s, u"emailregister.new_registration_error_username"_s};
    if (name.size() <= 3)
        return {u"name"_s, u"emailregister.alert_register_username_another"_s};
    if (email.isEmpty())
        return {u"email"_s, u"emailregister.new_registration_error_email"_s};
    if (!isMailAddress(email)) // nobody could sign in with it later
        return {u"email"_s, u"login.alert_email_invalid"_s};
    if (password.isEmpty())
        return {u"password"_s, u"emailregister.new_registration_error_password"_s};
    if (needsStrongPassword && !isStrong(password))
        return {u"password"_s, u"emailregister.new_registration_error_password_invalid"_s};
    if (repeated.isEmpty())
        return {u"repeated"_s, u"emailregister.new_registration_error_password"_s};
    if (repeated != password)
        return {u"repeated"_s, u"emailregister.new_registration_error_password_no_match"_s};
    return {};
}

Registration::Registration(App &app) : m_app(app)
{
    auto &scenes = app.get<ScenesManager>();
    const auto invite = [&scenes](const QVariantMap &parameter) {
        scenes.showOverlayScene(u"singlesignonlayer/SSOLayer"_s, parameter);
    };
    connect(&app.get<DataManager>(), &DataManager::signUpReminder, this, [&scenes, invite](qint64 extraChips) {
        if (!scenes.isSceneOpen(u"emailregistration/scenes/EmailRegistration"_s)) // else he is at it
            invite({{u"ExtraChips"_s, extraChips}});
    });
    app.get<AppCommands>().add(u"register"_s, [invite](auto &) { invite({}); });
    const auto greetSoon = [this] { connect(&m_app.get<StartUp>(), &StartUp::finished, this, &Registration::greet); };
    if (Preferences::get(greetingKey, false))
        QMetaObject::invokeMethod(this, greetSoon, Qt::QueuedConnection); // the start-up is created after this
}

QString Registration::bonusText(const QVariant &extraChips) const
{
    return Format::toChipString(signUpBonus + qMax<qint64>(0, extraChips.toLongLong()));
}

RegistrationFault Registration::submit(const QString &name, const QString &email, const QString &password,
                                       const QString &repeated, bool newsletter)
{
    auto fault = checkRegistration(name, email, password, repeated, m_app.get<Config>().hasTrait(u"strong-password"_s));
    if (fault.field.isEmpty())
        start(signUp(name, email, password, newsletter), "registration");
    return fault;
}

QCoro::Task<> Registration::signUp(QString name, QString email, QString password, bool newsletter)
{
    const auto error = co_await m_app.get<Accounts>().connectWithEmail(email, name, password, newsletter);
    if (!error && m_app.isReloading())
        Preferences::set(greetingKey, true);
}

void Registration::greet()
{
    Preferences::remove(greetingKey);
    m_app.get<Notifications>().showInstead(
        {.view = u"emailregistration/greeting"_s, .data = {{u"name"_s, m_app.get<UserData>().userName()}}});
}
