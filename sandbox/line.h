#pragma once

#include "player.h"
#include "pushsocket.h"

namespace Backend {

class Server;

using PushSockets = std::vector<std::unique_ptr<PushSocket>>;
void keepUntilClosed(PushSockets &sockets, std::unique_ptr<PushSocket> socket);

/// A further Socket.IO socket, at a path of its own: the line of a race, a duel, a dig.
class Line
{
public:
    Line(Server &server, const QString &path) : m_server(server), m_path(path) { }

    /// "ws://127.0.0.1:41234/derby/", known once the server answers.
    QString url() const;

    void onOpen(std::function<void(Player &)> opened) { m_opened = std::move(opened); }
    void onCommand(std::function<void(Player &, const Json &command)> heard) { m_heard = std::move(heard); }

    void send(const Player &player, const Name &event, const Json &argument);
    /// False when the player isn't on the line.
    bool sendBinary(const Player &player, const Name &event, QList<QByteArray> attachments);
    /// Closes all its connections.
    void cut();

    void accept(std::unique_ptr<PushSocket> socket);

private:
    void forPlayer(const QString &id, const std::function<void(Player &)> &act);

    Server &m_server;
    const QString m_path;
    PushSockets m_sockets;
    std::function<void(Player &)> m_opened;
    std::function<void(Player &, const Json &)> m_heard;
};

} // namespace Backend
