#include "duelservice.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

DuelService::DuelService(App &app, const QString &url) : BaseSocket(app, url, logTag)
{
    m_patience.setSingleShot(true);
    m_patience.setInterval(5s);
    // A server that doesn't answer a command is asked how things stand.
    QObject::connect(&m_patience, &QTimer::timeout, this, [this] {
        setAsking(false);
        sendInfoCommand();
        Q_EMIT changed();
    });
}

void DuelService::setAsking(bool asking)
{
    m_asking = asking;
    if (asking)
        m_patience.start();
    else
        m_patience.stop();
}

bool DuelService::ask(const Json &command)
{
    if (m_asking || !sendCommandNow(command))
        return false;
    setAsking(true);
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
    setAsking(false);
    Q_EMIT changed();
}

void DuelService::onConnected()
{
    BaseSocket::onConnected();
    setAsking(false);
    sendInfoCommand();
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
        setAsking(false);
    m_course.apply(*message);
    // Many messages a second say the same again, and a game is spinning beside them.
    if (m_course != before || m_asking != wasAsking)
        Q_EMIT changed();
}
