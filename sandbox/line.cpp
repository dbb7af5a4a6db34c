#include "line.h"

#include "server.h"

using namespace Qt::StringLiterals;

namespace Backend {

void keepUntilClosed(PushSockets &sockets, std::unique_ptr<PushSocket> socket)
{
    auto *kept = sockets.emplace_back(std::move(socket)).get();
    // Queued, for a socket may close while somebody goes through the list.
    QObject::connect(
        kept, &PushSocket::closed, kept,
        [&sockets, kept] {
            const auto found = std::ranges::find(sockets, kept, [](const auto &one) { return one.get(); });
            if (found == sockets.end())
                return;
            found->release()->deleteLater();
            sockets.erase(found);
        },
        Qt::QueuedConnection);
}

QString Line::url() const
{
    return m_server.url().replace(u"http"_s, u"ws"_s) + u'/' + m_path;
}

void Line::accept(std::unique_ptr<PushSocket> socket)
{
    if (m_server.switches.isOn("network.deafLines"))
        return; // it ends with its object
    const auto id = socket->userId();
    QObject::connect(socket.get(), &PushSocket::opened, &m_server, [this, id] { forPlayer(id, m_opened); });
    QObject::connect(socket.get(), &PushSocket::received, &m_server, [this, id](const QString &, const Json &command) {
        if (m_heard)
            forPlayer(id, [&](Player &player) { m_heard(player, command); });
    });
    keepUntilClosed(m_sockets, std::move(socket));
}

void Line::forPlayer(const QString &id, const std::function<void(Player &)> &act)
{
    auto *player = m_server.players.byId(id);
    if (!player || !act)
        return;
    m_server.unasked([&] { act(*player); });
    m_server.players.save();
}

void Line::send(const Player &player, const Name &event, const Json &argument)
{
    for (const auto &socket : m_sockets) {
        if (socket->userId() == player.id)
            socket->send(event, m_server.asSent(argument, event));
    }
}

bool Line::sendBinary(const Player &player, const Name &event, QList<QByteArray> attachments)
{
    for (auto &bytes : attachments)
        bytes = m_server.asSent(bytes);
    bool isHeard = false;
    for (const auto &socket : m_sockets) {
        if (socket->userId() != player.id)
            continue;
        socket->sendBinary(event, attachments);
        isHeard = true;
    }
    return isHeard;
}

void Line::cut()
{
    for (const auto &socket : m_sockets)
        socket->close();
}

} // namespace Backend
