#pragma once

#include "foundation/nativebridge.h"

/// The chat with the people who help players. Not every platform has one.
class ISupportChat
{
public:
    virtual ~ISupportChat() = default;
    /// Tells them who is playing. The chat may answer with an id by which it finds its messages again.
    virtual QCoro::Task<std::optional<SupportChatBridge::RegistrationData>> registerUser(SupportChatUserData user) = 0;
    virtual void show() = 0;
    /// Nothing when the chat can't tell.
    virtual QCoro::Task<std::optional<int>> unreadCount() = 0;
};
