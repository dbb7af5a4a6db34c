#pragma once

#include "app/app.h"
#include "foundation/records.h"
#include "socketio.h"

class Config;
class UserData;

/// A push connection to the backend in the player's name. Heirs say what becomes of its messages.
class BaseSocket : public QObject
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool online READ isOnline NOTIFY onlineChanged)

public:
    /// The address may be empty and set later. The tag is that of its log lines.
    BaseSocket(App &app, const QString &socketUrl, const char *logTag, const SocketIo::Times &times = {});
    ~BaseSocket() override;

    /// Opens a fresh connection in place of the one there may be. With onlyConnect it passes no messages on.
    void connect(bool onlyConnect = false);
    void close();
    /// Opens a closed connection again.
    void reconnect();
    /// A fresh connection, and the wait for it: ends in any case, after the time at the latest, if there is one.
    QCoro::Task<> reconnectSocket(std::chrono::milliseconds timeout);

    /// For stakes and collects, which mustn't arrive when the player no longer means them: false while the line is
    /// down, and nothing is kept.
    [[nodiscard]] bool sendCommandNow(const Json &payload);
    /// While the line is down it waits for the next connection.
    void sendCommand(const Json &payload);
    template <Records::Gadget Record>
    void sendCommand(const Record &payload)
    {
        sendCommand(Records::write(payload));
    }

    SocketIo::State socketState() const { return m_socket ? m_socket->state() : SocketIo::State::Initial; }
    bool isOnline() const { return socketState() == SocketIo::State::Open; }
    QUrl socketUri() const { return m_address; }

Q_SIGNALS:
    /// At every connection: what was sent in between is lost, so heirs and owners ask for the present state.
    void socketConnected();
    void onlineChanged();

protected:
    /// For the next connect(), and for the next attempt to get back a line that is lost.
    void setSocketUri(const QString &address);

    /// The events "message", "u" and "b"; the message is their first argument.
    virtual void onMessageReceived(const Json &message) { }
    virtual void onBinaryMessageReceived(const QString &event, const QList<QByteArray> &attachments) { }
    /// Heirs call this one first.
    virtual void onConnected();

private:
    void receive(const SocketPacket &event);
    void onRefused(const Json &error);

    App &m_app;
    const char *m_tag;
    const SocketIo::Times m_times;
    QUrl m_address;
    std::unique_ptr<SocketIo> m_socket;
};
