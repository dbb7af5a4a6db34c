#pragma once

#include "framework/features/action.h"
#include "menurules.h"
#include "services/signinprovider.h"

/// The player's account and settings, as the drawer at the right shows and changes them.
class SideMenu : public QObject
{
    Q_OBJECT
    APP_SINGLETON(SideMenu)
    Q_PROPERTY(MenuRows rows READ rows NOTIFY changed)
    Q_PROPERTY(bool sound READ hasSound WRITE setSound NOTIFY changed)
    /// What the player wished for, until the backend has answered.
    Q_PROPERTY(bool newsletter READ newsletter NOTIFY changed)
    Q_PROPERTY(QString localeLong READ localeLong NOTIFY changed)
    /// Address of the picture on the sign-in page.
    Q_PROPERTY(QString logo READ logo CONSTANT)
    Q_PROPERTY(QString versionLine READ versionLine CONSTANT)
    Q_PROPERTY(Action *connecting MEMBER m_connecting CONSTANT)
    Q_PROPERTY(Action *signingOut MEMBER m_signingOut CONSTANT)

public:
    enum class Page { Terms, Security, Imprint };
    Q_ENUM(Page)

    explicit SideMenu(App &app);

    MenuRows rows() const { return menuRowsFor(account()); }
    bool hasSound() const;
    void setSound(bool on);
    bool newsletter() const { return m_newsletterWish.value_or(getsNewsletter(account())); }
    QString localeLong() const;
    QString logo() const;
    QString versionLine() const;

    Q_INVOKABLE void open();
    /// The drawer makes room for it.
    Q_INVOKABLE void showOverlay(const QString &address);
    Q_INVOKABLE void toggleNewsletter(bool wanted);
    Q_INVOKABLE void openLanguageSelection();
    Q_INVOKABLE void openLegalPage(SideMenu::Page page);
    Q_INVOKABLE void connectWithFacebook() { connectWith(SignInProvider::Provider::Facebook); }
    Q_INVOKABLE void connectWithGoogle() { connectWith(SignInProvider::Provider::Google); }
    Q_INVOKABLE void connectWithPartner() { connectWith(SignInProvider::Provider::Pavex); }
    /// The player goes on as this device's guest, if he confirms it.
    Q_INVOKABLE void signOut() { m_signingOut->run(&SideMenu::leaveAccount, this); }

Q_SIGNALS:
    void changed();

private:
    MenuAccount account() const;
    void connectWith(SignInProvider::Provider provider) { m_connecting->run(&SideMenu::link, this, provider); }
    QCoro::Task<Outcome> link(SignInProvider::Provider provider);
    QCoro::Task<Outcome> leaveAccount();
    QCoro::Task<Outcome> sendNewsletter(bool wanted);
    QCoro::Task<Outcome> chooseLanguage();

    App &m_app;
    std::optional<bool> m_newsletterWish;
    Action *const m_connecting = new Action(m_app, this);
    Action *const m_signingOut = new Action(m_app, this);
    Action *const m_subscribing = new Action(m_app, this);
    Action *const m_choosingLanguage = new Action(m_app, this);
};
