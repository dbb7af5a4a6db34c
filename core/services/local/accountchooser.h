#pragma once

#include "services/outsideprompts.h"
#include "services/signinprovider.h"

/// The sign-in screens of other companies, in one: the player picks one of the accounts on this device.
class AccountChooser : public SignInProvider
{
public:
    AccountChooser(OutsidePrompts &prompts, bool withGoogle) : m_prompts(prompts), m_withGoogle(withGoogle) { }

    /// What that company hands out for the account of that name.
    static LoginData credentialsOf(Provider provider, Device device, const QString &displayName);

    QCoro::Task<Result> signIn(Provider provider) override;
    bool isAllowed(Provider provider) const override;

    /// For developers: the company refuses whichever account is chosen.
    bool isFailing() const { return m_isFailing; }
    void setFailing(bool failing) { m_isFailing = failing; }

private:
    OutsidePrompts &m_prompts;
    const bool m_withGoogle;
    bool m_isFailing = false;
};
