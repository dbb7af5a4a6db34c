#include "commandsocket.h"

using namespace std::chrono_literals;

CommandSocket::CommandSocket(App &app, const QString &url, const char *logTag) : BaseSocket(app, url, logTag)
{
    m_patience.setSingleShot(true);
    m_patience.setInterval(5s);
    QObject::connect(&m_patience, &QTimer::timeout, this, [this] {
        endAsking();
        sendInfoCommand();
        Q_EMIT changed();
    });
}

bool CommandSocket::ask(const Json &command)
{
    if (m_asking || !sendCommandNow(command))
        return false;
    m_asking = true;
    m_patience.start();
    Q_EMIT changed();
    return true;
}

void CommandSocket::endAsking()
{
    m_asking = false;
    m_patience.stop();
}

void CommandSocket::onConnected()
{
    BaseSocket::onConnected();
    endAsking();
    sendInfoCommand();
    Q_EMIT changed();
}
