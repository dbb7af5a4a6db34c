#pragma once

#include <QCoroTask>

/// The chat with the people who help players. Not every platform has one.
class SupportChat
{
public:
    virtual ~SupportChat() = default;
    virtual void show() = 0;
    virtual QCoro::Task<int> unreadCount() = 0;
};
