#include "phonesupportchat.h"

#include <QtConcurrentRun>

using namespace Qt::StringLiterals;

void PhoneSupportChat::open(const RuntimeFrameworkSettings &settings)
{
    if (!std::exchange(m_isOpen, true))
        m_phone.init(settings.supportChatAppId, settings.supportChatAppKey, settings.supportChatDomain);
}

QCoro::Task<std::optional<SupportChatBridge::RegistrationData>> PhoneSupportChat::registerUser(SupportChatUserData user)
{
    if (!m_isOpen)
        co_return {};
    // The other side is asked eighteen times, which nobody should wait for.
    co_return co_await m_scope.wait(
        QtConcurrent::run([phone = m_phone, user]() mutable { return phone.registerUser(user); }));
}

void PhoneSupportChat::show()
{
    if (!m_isOpen)
        return;
    m_phone.show();
    const auto chat = [](OutsidePrompts &prompts) -> QCoro::Task<> { co_await prompts.ask(u"chat"_s); };
    start(chat(m_prompts), "support");
}

QCoro::Task<std::optional<int>> PhoneSupportChat::unreadCount()
{
    if (!m_isOpen)
        co_return {};
    co_return co_await m_phone.unreadMessageCount(m_scope);
}
