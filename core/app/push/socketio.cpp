#include "socketio.h"

#include "foundation/log.h"

#include <QRandomGenerator>
#include <QUrlQuery>

#include <cmath>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr qint64 largestPacket = 4'000'000; // attachments included
constexpr qint64 mostAttachments = 100;
constexpr qsizetype mostUnsent = 100;

/// Takes the digits that a text begins with; -1 when there are none.
qint64 takeNumber(QStringView &text)
{
    qsizetype digits = 0;
    while (digits < text.size() && text[digits] >= u'0' && text[digits] <= u'9')
        ++digits;
    bool valid = false;
    const auto number = text.first(digits).toLongLong(&valid);
    text = text.sliced(digits);
    return valid ? number : -1;
}

} // namespace

std::optional<SocketPacket> SocketReader::readText(const QString &frame)
{
    using Type = SocketPacket::Type;
    const auto content = QStringView(frame).mid(1);
    switch (frame.isEmpty() ? u'\0' : frame[0].unicode()) {
    case u'0':
        return SocketPacket{Type::Handshake, Json::parse(content.toUtf8()), {}};
    case u'1':
        return SocketPacket{Type::Close, {}, {}};
    case u'2':
        return SocketPacket{Type::Ping, {}, {}};
    case u'4':
        return readMessage(content);
    case u'3': // answers to pings, upgrades and padding, which we have no use for
    case u'5':
    case u'6':
        return {};
    default:
        Log::warning(u"Unknown frame of %1 characters"_s.arg(frame.size()), m_tag);
        return {};
    }
}

/// "<type>[<attachments>-][/<namespace>,][<id>]<JSON>"
std::optional<SocketPacket> SocketReader::readMessage(QStringView message)
{
    using Type = SocketPacket::Type;
    static const QMap<char16_t, Type> types{{u'0', Type::Connected},
                                            {u'1', Type::Disconnected},
                                            {u'2', Type::Event},
                                            {u'4', Type::Refused},
                                            {u'5', Type::Event}};
    m_missing = 0; // what was incomplete stays so
    const auto type = message.isEmpty() ? u'\0' : message[0].unicode();
    if (type == u'3' || type == u'6') // we never ask for a receipt
        return {};
    if (!types.contains(type))
        return drop(u"unknown message"_s);
    if (message.size() > largestPacket)
        return drop(u"%1 characters"_s.arg(message.size()));

    auto rest = message.sliced(1);
    if (type == u'5') {
        m_missing = takeNumber(rest);
        if (m_missing < 0 || !rest.startsWith(u'-'))
            return drop(u"no number of attachments"_s);
        rest = rest.sliced(1);
    }
    if (rest.startsWith(u'/'))
        return drop(u"foreign namespace"_s);
    takeNumber(rest);
    m_incomplete = {types[type], Json::parse(rest.toUtf8()), {}};
    m_bytes = message.size();
    if (m_missing > mostAttachments)
        return drop(u"%1 attachments"_s.arg(m_missing));
    if (m_incomplete.type == Type::Event && !m_incomplete.content.at(0).isText())
        return drop(u"event without a name"_s);
    m_unwanted = false;
    return m_missing > 0 ? std::nullopt : std::optional(m_incomplete);
}

std::optional<SocketPacket> SocketReader::readBinary(const QByteArray &frame)
{
    if (m_missing <= 0)
        return drop(u"attachment of nothing"_s);
    --m_missing;
    m_bytes += frame.size();
    if (m_unwanted)
        return {};
    if (m_bytes > largestPacket)
        return drop(u"more than %1 bytes"_s.arg(largestPacket));
    // Who reads numbers in place needs a buffer to begin its memory, as a part of a longer frame doesn't.
    m_incomplete.attachments += QByteArray(frame.constData(), frame.size());
    return m_missing > 0 ? std::nullopt : std::optional(std::exchange(m_incomplete, {}));
}

std::optional<SocketPacket> SocketReader::drop(const QString &reason)
{
    Log::warning(u"Message dropped: "_s + reason, m_tag);
    m_incomplete = {};
    m_unwanted = true;
    return {};
}

SocketIo::SocketIo(const QUrl &address, const QString &userId, const char *logTag, const Times &times)
    : m_userId(userId), m_url(handshakeUrl(address, userId)), m_tag(logTag), m_times(times), m_reader(logTag)
{
    m_silence.setSingleShot(true);
    m_retry.setSingleShot(true);
    m_steady.setSingleShot(true);
    connect(&m_silence, &QTimer::timeout, this, [this] { fail(u"the server is silent"_s); });
    connect(&m_retry, &QTimer::timeout, this, &SocketIo::openSocket);
    connect(&m_steady, &QTimer::timeout, this, [this] { m_failures = 0; });
}

SocketIo::~SocketIo()
{
    close();
}

QUrl SocketIo::handshakeUrl(QUrl address, const QString &userId)
{
    // Servers of Socket.IO are named by the address of their web pages as well.
    if (address.scheme() == u"https" || address.scheme() == u"http")
        address.setScheme(address.scheme() == u"https" ? u"wss"_s : u"ws"_s);
    if (!address.path().endsWith(u'/'))
        address.setPath(address.path() + u'/');
    address.setQuery(u"EIO=4&transport=websocket&userId="_s + QString::fromLatin1(QUrl::toPercentEncoding(userId)));
    return address;
}

void SocketIo::open()
{
    if (m_state == State::Open || m_state == State::Opening)
        return;
    m_failures = 0;
    m_state = State::Opening;
    m_retry.stop(); // it would cut this connection
    openSocket();
}

void SocketIo::close()
{
    if (std::exchange(m_state, State::Closed) == State::Open) {
        m_socket->disconnect(this);
        m_socket->sendTextMessage(u"41"_s);
        m_socket->close();
    }
    m_retry.stop();
    m_unsent.clear();
    dropSocket();
}

void SocketIo::send(const QString &event, const Json &argument)
{
    const auto message = u"42"_s + QString::fromUtf8(Json::array({event, argument}).toJson());
    if (m_state == State::Open)
        m_socket->sendTextMessage(message);
    else if (m_state != State::Closed && m_unsent.size() < mostUnsent)
        m_unsent += message;
}

bool SocketIo::sendNow(const QString &event, const Json &argument)
{
    if (m_state != State::Open)
        return false;
    send(event, argument);
    return true;
}

void SocketIo::openSocket()
{
    dropSocket();
    m_reader = SocketReader(m_tag);
    m_socket = std::make_unique<QWebSocket>();
    m_socket->setMaxAllowedIncomingMessageSize(4 * largestPacket); // a larger one ends the connection
    connect(m_socket.get(), &QWebSocket::textMessageReceived, this,
            [this](const QString &frame) { handle(m_reader.readText(frame)); });
    connect(m_socket.get(), &QWebSocket::binaryMessageReceived, this,
            [this](const QByteArray &frame) { handle(m_reader.readBinary(frame)); });
    connect(m_socket.get(), &QWebSocket::disconnected, this, [this] { fail(u"the connection ended"_s); });
    connect(m_socket.get(), qOverload<QAbstractSocket::SocketError>(&QWebSocket::error), this,
            [this] { fail(m_socket->errorString()); });
    m_silence.start(m_times.connect);
    m_socket->open(m_url);
}

/// The socket may be telling us something just now, so it is deleted later.
void SocketIo::dropSocket()
{
    m_silence.stop();
    m_steady.stop();
    if (!m_socket)
        return;
    m_socket->disconnect(this);
    m_socket.release()->deleteLater();
}

void SocketIo::handle(const std::optional<SocketPacket> &packet)
{
    using Type = SocketPacket::Type;
    if (m_state == State::Open)
        m_silence.start(m_patience);
    if (!packet)
        return;
    switch (packet->type) {
    case Type::Handshake:
        m_patience = std::chrono::milliseconds(std::clamp<qint64>(
            packet->content["pingInterval"].toInteger(25'000) + packet->content["pingTimeout"].toInteger(20'000), 100,
            600'000));
        m_socket->sendTextMessage(u"40"_s);
        break;
    case Type::Ping:
        m_socket->sendTextMessage(u"3"_s);
        break;
    case Type::Connected:
        welcome();
        break;
    case Type::Event:
        Q_EMIT eventReceived(*packet);
        break;
    case Type::Close:
        fail(u"the server ended the connection"_s);
        break;
    // The server wants us to go, so we don't hurry back.
    case Type::Disconnected:
        m_failures = 100;
        fail(u"the server sent us away"_s);
        break;
    case Type::Refused:
        m_failures = 100;
        retryLater();
        Q_EMIT refused(packet->content);
        break;
    }
}

void SocketIo::welcome()
{
    m_state = State::Open;
    if (m_times.steady > 0ms)
        m_steady.start(m_times.steady);
    else
        m_failures = 0;
    m_silence.start(m_patience);
    for (const auto &message : std::exchange(m_unsent, {}))
        m_socket->sendTextMessage(message);
    Q_EMIT connected();
}

void SocketIo::fail(const QString &reason)
{
    retryLater();
    Q_EMIT failed(reason);
}

void SocketIo::retryLater()
{
    dropSocket();
    m_state = State::Reconnecting;
    // Spread out, so that a server that comes back isn't met by everybody at once.
    const auto delay = m_times.firstDelay * std::exp2(std::min(m_failures++, 10));
    const auto spread = std::min<std::chrono::duration<double, std::milli>>(delay, m_times.longestDelay)
        * (0.5 + QRandomGenerator::global()->generateDouble());
    m_retry.start(std::min(std::chrono::duration_cast<std::chrono::milliseconds>(spread), m_times.longestDelay));
}
