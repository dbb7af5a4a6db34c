#include "duelservice.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

bool DuelService::ask(const Json &command)
{
    if (m_asking || !sendCommandNow(command))
        return false;
    m_asking = true;
    Q_EMIT changed();
    return true;
}

void DuelService::leaveResult()
{
    m_course.leaveResult();
    Q_EMIT changed();
}

void DuelService::reset()
{
    close();
    m_course = {};
    m_asking = false;
    Q_EMIT changed();
}

void DuelService::onConnected()
{
    BaseSocket::onConnected();
    m_asking = false;
    sendCommand(Json::object({{"type", "info"}}));
    Q_EMIT changed();
}

void DuelService::onBinaryMessageReceived(const QString &, const QList<QByteArray> &attachments)
{
    const auto message = Duel::readMessage(attachments.value(0));
    if (!message) {
        Log::warning(u"A message of the duel can't be read"_s, logTag);
        return;
    }
    const auto before = m_course;
    const bool wasAsking = m_asking;
    if (!std::holds_alternative<Duel::ClientGame>(*message))
        m_asking = false;
    m_course.apply(*message);
    // Many messages a second say the same again, and a game is spinning beside them.
    if (m_course != before || m_asking != wasAsking)
        Q_EMIT changed();
}
