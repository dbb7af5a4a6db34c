#include "server.h"

namespace Backend {

void Server::onRound(std::function<void(Player &, const Round &)> played)
{
    m_onRound += std::move(played);
}

void Server::played(Player &player, const Round &round)
{
    catchUp(player);
    for (const auto &played : m_onRound)
        played(player, round);
    tell(player, "round counted");
}

void Server::tell(Player &player, const Name &deed, qint64 amount, const Json &details)
{
    for (const auto &hear : m_onDeed.value(deed) + m_onDeed.value({}))
        hear(player, {deed, amount, details});
}

void Server::onDeed(const Name &deed, std::function<void(Player &, const Deed &)> hear)
{
    m_onDeed[deed] += std::move(hear);
}

Json Server::ask(Player &player, const Name &question, const Json &about) const
{
    const auto answer = m_provided.value(question);
    return answer ? answer(player, about) : Json();
}

void Server::provide(const Name &question, Answer answer)
{
    m_provided.insert(question, std::move(answer));
}

void Server::reportFault(const QString &mistake)
{
    // Qt's test library sets this: no test can overlook a fault, whatever it checks.
    if (qEnvironmentVariableIsSet("QT_QTESTLIB_RUNNING"))
        qFatal("Fault in the sandbox: %s", qPrintable(mistake));
    qCritical("Fault in the sandbox: %s", qPrintable(mistake));
}

} // namespace Backend
