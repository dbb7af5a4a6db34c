#pragma once

#include <QCoroTask>
#include <QVariant>

/// Asks the player what another company's screen would ask. The run that is shown sets how; tests answer by themselves.
class OutsidePrompts
{
public:
    using Ask = std::function<QCoro::Task<QVariant>(QString kind, QVariantMap data)>;
    void setAsk(Ask ask) { m_ask = std::move(ask); }

    /// Invalid when the player gives up, or when there is no screen to ask on.
    QCoro::Task<QVariant> ask(QString kind, QVariantMap data = {})
    {
        if (!m_ask)
            co_return {};
        co_return co_await m_ask(std::move(kind), std::move(data));
    }

private:
    Ask m_ask;
};
