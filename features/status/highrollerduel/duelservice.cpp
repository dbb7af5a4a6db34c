#include "duelservice.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

DuelService::DuelService(App &app, const QString &url) : CommandSocket(app, url, logTag) { }

void DuelService::leaveResult()
{
    m_course.leaveResult();
    Q_EMIT changed();
}

void DuelService::reset()
{
    close();
    m_course.leave();
    endAsking();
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
    const bool wasAsking = isAsking();
    if (!std::holds_alternative<Duel::ClientGame>(*message))
        endAsking();
    m_course.apply(*message);
    // Many messages a second say the same again, and a game is spinning beside them.
    if (m_course != before || isAsking() != wasAsking)
        Q_EMIT changed();
}
