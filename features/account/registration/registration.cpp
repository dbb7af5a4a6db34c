#include "registration.h"

#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/session/accounts.h"
#include "app/start/config.h"
#include "foundation/preferences.h"
#include "framework/links/appcommands.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"

using namespace Qt::StringLiterals;

static constexpr qint64 signUpBonus = 1'000'000;
/// The chips that a guest had when he asked for an account here.
static const auto chipsBefore = u"registration-chips-"_s;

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
    static const auto invitation = u"singlesignonlayer/ssolayer"_s;
    connect(&app.get<DataManager>(), &DataManager::signUpReminder, this, [&scenes](qint64 extraChips) {
        if (!scenes.isSceneOpen(u"emailregistration/scenes/emailregistration"_s)) // else he is at it
            scenes.queueOverlayScene(invitation, Occasion::Intro, {{u"ExtraChips"_s, extraChips}});
    });
    app.get<AppCommands>().add(u"register"_s, [&scenes](auto &) { scenes.showOverlayScene(invitation); });
    const auto greetSoon = [this] { connect(&m_app.get<StartUp>(), &StartUp::finished, this, &Registration::greet); };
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
        m_app.get<Accounts>().connectEmail(email, name, password, newsletter);
    return fault;
}

void Registration::greet()
{
    const auto &user = m_app.get<UserData>();
    if (user.isGuest()) {
        Preferences::remove(user.ownKey(chipsBefore)); // of an attempt that the client's end broke off
        const auto &accounts = m_app.get<Accounts>();
        connect(&accounts, &Accounts::busyChanged, this, [this, &accounts, &user] {
            if (accounts.isBusy() && !m_app.isReloading()) // an attempt begins
                Preferences::set(user.ownKey(chipsBefore), user.walletChips());
            else if (!accounts.isBusy()) // nothing came of it
                Preferences::remove(user.ownKey(chipsBefore));
        });
        return;
    }
    const auto before = Preferences::find<qint64>(user.ownKey(chipsBefore));
    if (!before)
        return;
    Preferences::remove(user.ownKey(chipsBefore));
    m_app.get<ScenesManager>().queuePopupScene(u"emailregistration/scenes/greeting"_s, Occasion::Gift,
                                               {{u"chips"_s, qMax<qint64>(0, user.walletChips() - *before)}});
}
