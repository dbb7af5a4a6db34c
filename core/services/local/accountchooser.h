#pragma once

#include "services/outsideprompts.h"
#include "services/signinprovider.h"

/// The sign-in screens of other companies, in one: the player picks one of the accounts on this device.
class AccountChooser : public SignInProvider
{
public:
    AccountChooser(OutsidePrompts &prompts, bool withGoogle) : m_prompts(prompts), m_withGoogle(withGoogle) { }

    QCoro::Task<Result> signIn(Provider provider) override;
    bool isAllowed(Provider provider) const override { return provider != Provider::Google || m_withGoogle; }

private:
    OutsidePrompts &m_prompts;
    const bool m_withGoogle;
};
