#pragma once

#include "app/player/userdata.h"

/// What the menu knows of the player and the edition.
struct MenuAccount {
    bool partnerEdition = false; // its players have the partner's accounts
    bool hasRealEmail = false;
    bool isSsoUser = false;
    bool isFbUser = false;
    UserData::UserStatus status = UserData::UserStatus::Active;
    bool newsletterOptIn = false;
    bool chipsSubscription = false;
    bool jokersSubscription = false;
    bool allowsGoogle = true; // not every store's build may use it, and the backend may switch either off
    bool allowsFacebook = true;
    bool hasClubs = false;
};

/// What the menu offers to this player.
struct MenuRows {
    Q_GADGET
    QML_VALUE_TYPE(menuRows)
    Q_PROPERTY(bool loginPage MEMBER loginPage)
    Q_PROPERTY(bool partnerLogin MEMBER partnerLogin)
    Q_PROPERTY(bool google MEMBER google)
    Q_PROPERTY(bool facebook MEMBER facebook)
    Q_PROPERTY(bool switchUser MEMBER switchUser)
    Q_PROPERTY(bool signOut MEMBER signOut)
    Q_PROPERTY(bool dailyChips MEMBER dailyChips)
    Q_PROPERTY(bool dailyJokers MEMBER dailyJokers)
    Q_PROPERTY(bool clubs MEMBER clubs)
public:
    bool loginPage = false;
    bool partnerLogin = false; // in the place of all other buttons of that page
    bool google = false;
    bool facebook = false;
    bool switchUser = false;
    bool signOut = false;
    bool dailyChips = false;
    bool dailyJokers = false;
    bool clubs = false;
    bool operator==(const MenuRows &) const = default;
};
MenuRows menuRowsFor(const MenuAccount &account);

bool getsNewsletter(const MenuAccount &account);
/// What a tap on the newsletter's switch leads to.
enum class NewsletterStep { Send, ConfirmAddress, Register, Nothing };
NewsletterStep newsletterStepFor(const MenuAccount &account);

/// A page of the website in the player's language. Empty for anything but an address of the web.
QUrl legalPage(const QString &link, const QString &localeLong);
