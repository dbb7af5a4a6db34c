#pragma once

#include "services/isupportchat.h"
#include "services/outsideprompts.h"
#include "services/runtimeframeworksettings.h"

/// The support chat, which the phone's own part of the app shows. Before it is open nobody has written anything.
class PhoneSupportChat : public ISupportChat
{
public:
    explicit PhoneSupportChat(OutsidePrompts &prompts) : m_prompts(prompts) { }

    void open(const RuntimeFrameworkSettings &settings);
    QCoro::Task<std::optional<SupportChatBridge::RegistrationData>> registerUser(SupportChatUserData user) override;
    void show() override;
    QCoro::Task<std::optional<int>> unreadCount() override;

private:
    OutsidePrompts &m_prompts;
    SupportChatBridge m_phone;
    Scope m_scope;
    bool m_isOpen = false;
};
