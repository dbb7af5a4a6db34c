#include "openend.h"

#include "api.h"

using namespace std::chrono_literals;

QCoro::Task<bool> OpenEnd::look(std::shared_ptr<OpenEnd> end, Look look)
{
    static constexpr int mostInVain = 3;
    const int heard = end->m_api.lastAnswer();
    const bool isKnown = co_await look();
    if (!isKnown && end->m_api.lastAnswer() != heard)
        ++end->m_inVain;
    if (isKnown || end->m_inVain == mostInVain) {
        end->m_isOpen = false;
        end->m_inVain = 0;
    } else if (!std::exchange(end->m_isOpen, true)) {
        start(lookAgain(end, std::move(look)));
    }
    co_return isKnown;
}

QCoro::Task<> OpenEnd::lookAgain(std::shared_ptr<OpenEnd> end, Look look)
{
    for (auto pause = 5s; end->m_isOpen; pause = std::min<std::chrono::seconds>(2 * pause, 2min)) {
        co_await end->m_api.scope().delay(pause);
        if (end->m_isOpen && co_await unasked([&] { return OpenEnd::look(end, look); }))
            Q_EMIT end->m_api.learntLate();
    }
}
