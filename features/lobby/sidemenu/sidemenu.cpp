#include "sidemenu.h"

#include "app/player/audiochannels.h"
#include "app/session/accounts.h"
#include "app/session/session.h"
#include "app/start/config.h"
#include "app/start/device.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/places.h"
#include "framework/features/settle.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"

#include <QDesktopServices>

using namespace Qt::StringLiterals;

static const auto menuAddress = u"sidemenu/scenes/menu"_s;
static const auto soundKey = u"sound"_s;

SideMenu::SideMenu(App &app) : m_app(app)
{
    app.get<AudioChannels>().setMuted(!hasSound());
    app.get<Places>().set(u"side menu"_s, {{.place = u"top bar end"_s, .view = u"sidemenu/button"_s}});
    connect(&app.get<UserData>(), &UserData::updated, this, &SideMenu::changed);
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, &SideMenu::changed);
}

MenuAccount SideMenu::account() const
{
    const auto &user = m_app.get<UserData>();
    const auto &remote = m_app.get<RemoteConfig>();
    const auto *clubs = m_app.get<FeatureList>().find(u"clubs"_s);
    return {.partnerEdition = m_app.get<Config>().hasTrait(u"pavex-accounts"_s),
            .hasRealEmail = user.hasRealEmail(),
            .isSsoUser = user.record().isSsoUser,
            .isFbUser = user.record().isFbUser,
            .status = user.status(),
            .newsletterOptIn = user.newsletterOptIn(),
            .chipsSubscription = user.chipsSubscription().exists(),
            .jokersSubscription = user.jokersSubscription().exists(),
            .allowsGoogle = remote.get(true, "features", "login", "sso_google")
                && m_app.get<SignInProvider>().isAllowed(SignInProvider::Provider::Google),
            .allowsFacebook = remote.get(true, "features", "login", "sso_facebook"),
            .hasClubs = clubs && clubs->isActive()};
}

bool SideMenu::hasSound() const
{
    return Preferences::get(soundKey, 1) != 0;
}

void SideMenu::setSound(bool on)
{
    Preferences::set(soundKey, on ? 1 : 0);
    m_app.get<AudioChannels>().setMuted(!on);
    Q_EMIT changed();
}

QString SideMenu::localeLong() const
{
    return m_app.get<LocalizationManager>().localeLong();
}

QString SideMenu::logo() const
{
    const auto &device = m_app.get<Device>();
    return device.isDravoUs() ? u"sidemenu/logo us"_s : device.isDravoPl() ? u"sidemenu/logo pl"_s : u"sidemenu/logo"_s;
}

QString SideMenu::versionLine() const
{
    const auto &config = m_app.get<Config>();
    return config.isLive() ? config.appVersionText() : u"%1 %2"_s.arg(config.appVersionText(), config.apiServer());
}

void SideMenu::open()
{
    if (auto &scenes = m_app.get<ScenesManager>(); !scenes.isSceneOpen(menuAddress))
        scenes.showPopupScene(menuAddress);
}

void SideMenu::showOverlay(const QString &address)
{
    auto &scenes = m_app.get<ScenesManager>();
    scenes.showOverlayScene(address);
    scenes.closeScene(menuAddress);
}

void SideMenu::toggleNewsletter(bool wanted)
{
    switch (newsletterStepFor(account())) {
    case NewsletterStep::Send:
        return m_subscribing->run(&SideMenu::sendNewsletter, this, wanted);
    case NewsletterStep::ConfirmAddress:
        return showOverlay(u"emailregistration/scenes/emailregistrationpending"_s);
    case NewsletterStep::Register:
        return showOverlay(u"emailregistration/scenes/emailregistration"_s);
    case NewsletterStep::Nothing:
        return;
    }
}

QCoro::Task<Outcome> SideMenu::sendNewsletter(bool wanted)
{
    m_newsletterWish = wanted;
    Q_EMIT changed();
    const auto reply = co_await AccountApi::setNewsletter(m_app, wanted);
    m_newsletterWish.reset();
    Q_EMIT changed();
    co_return reply;
}

void SideMenu::openLanguageSelection()
{
    m_choosingLanguage->run(&SideMenu::chooseLanguage, this);
}

QCoro::Task<Outcome> SideMenu::chooseLanguage()
{
    const auto answer = co_await m_app.get<ScenesManager>().ask(u"languageselection/scenes/languageselection"_s,
                                                                {{u"selectedLanguage"_s, localeLong()}});
    const auto chosen = answer.toString();
    if (chosen.isEmpty() || chosen == localeLong())
        co_return Outcome::cancelled();
    const auto reply = co_await AccountApi::setLocale(m_app, chosen);
    if (reply)
        m_app.get<Session>().reload(true); // the name of a guest is a word of his language
    co_return co_await settle(
        reply, [this] { return reloadPlayer(m_app); },
        [=, this] { return m_app.get<UserData>().localeLong() == chosen; });
}

void SideMenu::openLegalPage(Page page)
{
    const auto &remote = m_app.get<RemoteConfig>();
    const auto link = page == Page::Terms ? remote.tocLink()
        : page == Page::Security          ? remote.securityLink()
                                          : remote.imprintLink();
    if (const auto url = legalPage(link, localeLong()); url.isEmpty() || !QDesktopServices::openUrl(url))
        m_app.get<Notifications>().showFailure();
}

QCoro::Task<Outcome> SideMenu::leaveAccount()
{
    const auto &texts = m_app.get<LocalizationManager>();
    const QVariantMap who{{u"name"_s, m_app.get<UserData>().userName()}};
    const auto answer = co_await Confirmation::ask(m_app,
                                                   {.icon = u"icons/home"_s,
                                                    .headline = texts.translated(u"sidemenu.sign_out_question"_s, who),
                                                    .description = texts.translated(u"sidemenu.sign_out_desc"_s),
                                                    .confirmButton = texts.translated(u"sidemenu.sign_out"_s),
                                                    .cancelButton = texts.translated(u"div.no_button"_s)});
    if (answer == Confirmation::Button::Confirm)
        m_app.get<Accounts>().playAsGuest();
    co_return Outcome::cancelled();
}

QCoro::Task<Outcome> SideMenu::link(SignInProvider::Provider provider)
{
    if (provider == SignInProvider::Provider::Pavex) { // its accounts can't be linked, only signed in to
        const auto error = co_await m_app.get<Accounts>().signInWith(provider);
        co_return error ? Outcome::failed(u"login.alert_login_failed"_s) : Outcome::cancelled();
    }
    if (provider == SignInProvider::Provider::Facebook)
        Log::print(u"clicked on connect with facebook"_s, "sso");
    co_await m_app.get<Accounts>().connectWith(provider);
    co_return Outcome::cancelled(); // the client starts anew, or the player has been told why not
}
