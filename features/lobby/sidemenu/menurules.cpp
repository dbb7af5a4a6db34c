#include "menurules.h"

using namespace Qt::StringLiterals;

MenuRows menuRowsFor(const MenuAccount &account)
{
    const bool signedIn = account.hasRealEmail || account.isSsoUser;
    return {.loginPage = !signedIn,
            .partnerLogin = account.partnerEdition,
            .google = !account.partnerEdition && account.allowsGoogle,
            .facebook = !account.partnerEdition && account.allowsFacebook && !account.isFbUser,
            .switchUser = !(account.partnerEdition && signedIn),
            .signOut = !account.partnerEdition && signedIn,
            .dailyChips = account.chipsSubscription,
            .dailyJokers = account.jokersSubscription,
            .clubs = account.hasClubs};
}

bool getsNewsletter(const MenuAccount &account)
{
    return account.newsletterOptIn && newsletterStepFor(account) == NewsletterStep::Send;
}

NewsletterStep newsletterStepFor(const MenuAccount &account)
{
    if (account.partnerEdition)
        return NewsletterStep::Send;
    if (!account.hasRealEmail)
        return NewsletterStep::Register;
    if (account.status == UserData::UserStatus::Pending)
        return NewsletterStep::ConfirmAddress;
    return account.status == UserData::UserStatus::Active ? NewsletterStep::Send : NewsletterStep::Nothing;
}

QUrl legalPage(const QString &link, const QString &localeLong)
{
    const QUrl page(link + u"/?locale="_s + localeLong);
    const bool onTheWeb = page.scheme() == u"https" || page.scheme() == u"http";
    return page.isValid() && onTheWeb && !page.host().isEmpty() ? page : QUrl();
}
