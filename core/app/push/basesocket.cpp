#include "basesocket.h"

#include "app/backend/masking.h"
#include "app/player/userdata.h"
#include "app/start/config.h"
#include "foundation/log.h"

#include <QSslConfiguration>
#include <QThreadPool>
#include <QTimer>

using namespace Qt::StringLiterals;

BaseSocket::BaseSocket(App &app, const QString &socketUrl, const char *logTag, const SocketIo::Times &times)
    : m_app(app), m_tag(logTag), m_times(times)
{
    setSocketUri(socketUrl);
    // What encrypted lines need is large, and the first connection would load it while the player waits.
    // Not at once, for no thread can start meanwhile, and the run starts a few.
    QTimer::singleShot(0, this,
                       [] { QThreadPool::globalInstance()->start([] { QSslConfiguration::defaultConfiguration(); }); });
}

BaseSocket::~BaseSocket() = default;

void BaseSocket::setSocketUri(const QString &address)
{
    m_address = QUrl(m_app.get<Config>().secured(address));
    if (m_socket)
        m_socket->setAddress(m_address);
}

void BaseSocket::connect(bool onlyConnect)
{
    Log::breadcrumb(u"Request Casino Socket Connection"_s);
    const auto userId = m_app.get<UserData>().id();
    if (userId.isEmpty() || m_address.isEmpty()) {
        Log::error(userId.isEmpty() ? u"User Id is empty"_s : u"Empty socket url"_s, m_tag);
        return;
    }
    close();
    if (m_socket) // which may be telling us something just now
        m_socket.release()->deleteLater();
    m_socket = std::make_unique<SocketIo>(m_address, userId, m_tag, m_times);
    QObject::connect(m_socket.get(), &SocketIo::connected, this, [this] { onConnected(); });
    QObject::connect(m_socket.get(), &SocketIo::refused, this, &BaseSocket::onRefused);
    QObject::connect(m_socket.get(), &SocketIo::failed, this,
                     [](const QString &reason) { Log::breadcrumb(u"SocketIOErrors: Internal "_s + reason); });
    QObject::connect(m_socket.get(), &SocketIo::connected, this, &BaseSocket::onlineChanged);
    QObject::connect(m_socket.get(), &SocketIo::failed, this, &BaseSocket::onlineChanged);
    QObject::connect(m_socket.get(), &SocketIo::refused, this, &BaseSocket::onlineChanged);
    if (!onlyConnect)
        QObject::connect(m_socket.get(), &SocketIo::eventReceived, this, &BaseSocket::receive);
    m_socket->open();
}

void BaseSocket::close()
{
    const bool wasOnline = isOnline();
    if (m_socket)
        m_socket->close();
    if (wasOnline)
        Q_EMIT onlineChanged();
}

void BaseSocket::reconnect()
{
    if (m_socket)
        m_socket->open();
}

QCoro::Task<> BaseSocket::reconnectSocket(std::chrono::milliseconds timeout)
{
    connect();
    if (!m_socket || m_socket->state() != SocketIo::State::Opening)
        co_return;
    const auto *tag = m_tag;
    const Later<bool> connected(m_app.scope());
    QObject context;
    QObject::connect(this, &BaseSocket::socketConnected, &context, [=] { connected.set(true); });
    QObject::connect(this, &QObject::destroyed, &context, [=] { connected.set(false); });
    if (timeout.count() > 0)
        QTimer::singleShot(timeout, &context, [=] { connected.set(false); });
    if (co_await connected)
        Log::print(u"Connection success."_s);
    else
        Log::error(u"ReconnectSocketAsync() Timeout! (Connection took longer than %1 seconds)"_s.arg(
                       double(timeout.count()) / 1000),
                   tag);
}

bool BaseSocket::sendCommandNow(const Json &payload)
{
    const bool sent = m_socket && m_socket->sendNow(u"command"_s, payload);
    Log::print((sent ? u"Command send: "_s : u"Command not sent: "_s) + masked(payload), m_tag);
    return sent;
}

void BaseSocket::sendCommand(const Json &payload)
{
    if (!m_socket)
        return;
    m_socket->send(u"command"_s, payload);
    Log::print(u"Command send: "_s + masked(payload), m_tag);
}

void BaseSocket::onConnected()
{
    Log::print(u"Socket connected"_s, m_tag);
    Log::breadcrumb(u"Casino Socket Connected"_s);
    Q_EMIT socketConnected();
}

void BaseSocket::receive(const SocketPacket &event)
{
    const auto name = event.content.at(0).toText();
    const auto message = event.content.at(1);
    const auto written = message.isText() ? Json::parse(message.toText().toUtf8()) : Json(); // JSON may come as a text
    if (!event.attachments.isEmpty())
        onBinaryMessageReceived(name, event.attachments);
    else if (name == u"message" || name == u"u" || name == u"b")
        onMessageReceived(written.isObject() ? written : message);
}

void BaseSocket::onRefused(const Json &error)
{
    static const QStringList codes{u"UnknownTransport"_s, u"UnknownSid"_s, u"BadHandshakeMethod"_s, u"BadRequest"_s,
                                   u"Forbidden"_s};
    const auto code = codes.value(error["code"].toInteger(-1), u"Custom"_s);
    Log::error(u"Socket Server error: %1 Message: %2"_s.arg(code, error["message"].toText()), m_tag);
}
