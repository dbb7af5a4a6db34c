#pragma once

#include "foundation/json.h"

#include <QTimer>
#include <QUrl>
#include <QWebSocket>

#include <chrono>
#include <memory>
#include <optional>

/// What the two protocols below a push connection carry: Engine.IO 4 keeps it alive, Socket.IO 5 names its events.
struct SocketPacket {
    enum class Type { Handshake, Ping, Close, Connected, Disconnected, Refused, Event };
    Type type = Type::Close;
    /// What came with it. Of an event: its name, then its arguments.
    Json content;
    /// Arguments of an event that are no JSON; an object {"_placeholder":true,"num":0} stands in their place.
    QList<QByteArray> attachments;
};

/// Puts packets together from frames. One that can't be understood, or is too large, is dropped with a log line.
class SocketReader
{
public:
    explicit SocketReader(const char *logTag) : m_tag(logTag) { }

    /// The packet that the frame completes, if any.
    std::optional<SocketPacket> readText(const QString &frame);
    std::optional<SocketPacket> readBinary(const QByteArray &frame);

private:
    std::optional<SocketPacket> readMessage(QStringView message);
    std::optional<SocketPacket> drop(const QString &reason);

    const char *m_tag;
    SocketPacket m_incomplete;
    qint64 m_missing = 0;
    qint64 m_bytes = 0;
    bool m_unwanted = false; // its attachments still come
};

/// A Socket.IO connection over a web socket. It connects again and again, for as long as it is open.
class SocketIo : public QObject
{
    Q_OBJECT
public:
    enum class State { Initial, Opening, Open, Reconnecting, Closed };
    struct Times {
        std::chrono::milliseconds connect = std::chrono::seconds(20);
        std::chrono::milliseconds firstDelay = std::chrono::seconds(1);
        std::chrono::milliseconds longestDelay = std::chrono::seconds(5);
        /// How long a connection has to stand before the delay begins anew.
        std::chrono::milliseconds steady{};
    };

    /// The query of the address is ours: whatever it had gives way to the player's id.
    SocketIo(const QUrl &address, const QString &userId, const char *logTag, const Times &times);
    ~SocketIo() override;

    static QUrl handshakeUrl(QUrl address, const QString &userId);
    /// Where the next attempt looks for the server.
    void setAddress(const QUrl &address) { m_url = handshakeUrl(address, m_userId); }

    void open();
    void close();
    State state() const { return m_state; }

    /// What is sent while there is no connection waits for the next one.
    void send(const QString &event, const Json &argument);
    /// Now or never: false when there is no connection.
    [[nodiscard]] bool sendNow(const QString &event, const Json &argument);

Q_SIGNALS:
    /// At every connection, not only the first.
    void connected();
    void eventReceived(const SocketPacket &event);
    /// There is no connection, or no longer; the next attempt follows.
    void failed(const QString &reason);
    /// The server said no.
    void refused(const Json &error);

private:
    void openSocket();
    void dropSocket();
    void handle(const std::optional<SocketPacket> &packet);
    void welcome();
    void fail(const QString &reason);
    void retryLater();

    const QString m_userId;
    QUrl m_url;
    const char *m_tag;
    const Times m_times;
    State m_state = State::Initial;
    std::unique_ptr<QWebSocket> m_socket;
    SocketReader m_reader;
    QTimer m_silence; // runs out when the server has said nothing for too long
    std::chrono::milliseconds m_patience{};
    QTimer m_retry;
    QTimer m_steady;
    int m_failures = 0;
    QStringList m_unsent;
};
