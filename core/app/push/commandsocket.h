#pragma once

#include "basesocket.h"

#include <QTimer>

/// The line to the server of a live game, which takes one command of the player at a time.
class CommandSocket : public BaseSocket
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    CommandSocket(App &app, const QString &url, const char *logTag);

    /// A command waits for its answer: no other one goes out before, unless the server keeps silent.
    bool isAsking() const { return m_asking; }
    /// Asks how things stand.
    void sendInfoCommand() { sendCommand(Json::object({{"type", "info"}})); }

Q_SIGNALS:
    void changed();

protected:
    /// False when nothing went out: the line is down, or another command is on its way.
    bool ask(const Json &command);
    /// The answer has come, or isn't awaited any more.
    void endAsking();
    void onConnected() override;

private:
    bool m_asking = false;
    QTimer m_patience;
};
