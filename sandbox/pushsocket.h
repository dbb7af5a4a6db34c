#pragma once

#include "foundation/json.h"

#include <QObject>
#include <QTimer>

#include <memory>

class QWebSocket;

namespace Backend {

/// One client's push connection: the server's side of Socket.IO over a web socket.
class PushSocket : public QObject
{
    Q_OBJECT
public:
    explicit PushSocket(std::unique_ptr<QWebSocket> socket);
    ~PushSocket() override;

    /// The path of its address, "socket.io/" for the main one, and the player's id in its query.
    QString path() const;
    QString userId() const;
    bool isOpen() const { return m_open; }

    void send(const QString &event, const Json &argument);
    void sendBinary(const QString &event, const QList<QByteArray> &attachments);
    void close();
    /// As if the line was cut without a word: the socket stays open and silent.
    void fallSilent();

Q_SIGNALS:
    void opened();
    void received(const QString &event, const Json &argument);
    void closed();

private:
    void read(const QString &frame);

    std::unique_ptr<QWebSocket> m_socket;
    QTimer m_ping;
    bool m_open = false;
    bool m_silent = false;
};

} // namespace Backend
