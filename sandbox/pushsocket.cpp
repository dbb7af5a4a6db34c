#include "pushsocket.h"

#include "otherhand.h"

#include <QUrlQuery>
#include <QUuid>
#include <QWebSocket>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

constexpr auto pingInterval = 25s;
constexpr auto pingTimeout = 20s;
constexpr qint64 largestFrame = 1'000'000;

QString frameOf(const QString &type, const Json &content)
{
    return type + QString::fromUtf8(OtherHand::toText(content));
}

QString newSocketId()
{
    return QUuid::createUuid().toString(QUuid::Id128).left(20);
}

} // namespace

PushSocket::PushSocket(std::unique_ptr<QWebSocket> socket) : m_socket(std::move(socket))
{
    m_socket->setMaxAllowedIncomingMessageSize(quint64(largestFrame));
    connect(m_socket.get(), &QWebSocket::textMessageReceived, this, &PushSocket::read);
    connect(m_socket.get(), &QWebSocket::disconnected, this, &PushSocket::closed);
    connect(&m_ping, &QTimer::timeout, this, [this] {
        if (!m_silent)
            m_socket->sendTextMessage(u"2"_s);
    });
    m_ping.start(pingInterval);
    m_socket->sendTextMessage(
        frameOf(u"0"_s,
                Json::object({{"sid", newSocketId()},
                              {"upgrades", Json::array({})},
                              {"pingInterval", qint64(std::chrono::milliseconds(pingInterval).count())},
                              {"pingTimeout", qint64(std::chrono::milliseconds(pingTimeout).count())},
                              {"maxPayload", largestFrame}})));
}

PushSocket::~PushSocket()
{
    m_socket->disconnect(this);
}

void PushSocket::close()
{
    m_socket->close();
}

QString PushSocket::path() const
{
    return m_socket->requestUrl().path().mid(1);
}

QString PushSocket::userId() const
{
    return QUrlQuery(m_socket->requestUrl()).queryItemValue(u"userId"_s, QUrl::FullyDecoded);
}

void PushSocket::read(const QString &frame)
{
    if (m_silent)
        return;
    if (frame.startsWith(u"40"_s)) {
        m_socket->sendTextMessage(frameOf(u"40"_s, Json::object({{"sid", newSocketId()}})));
        m_open = true;
        Q_EMIT opened();
    } else if (frame.startsWith(u"42"_s)) {
        const auto arguments = Json::parse(frame.mid(2).toUtf8());
        Q_EMIT received(arguments.at(0).toText(), arguments.at(1));
    } else if (frame.startsWith(u"41"_s) || frame == u"1"_s) {
        close();
    }
}

void PushSocket::send(const QString &event, const Json &argument)
{
    if (m_open && !m_silent)
        m_socket->sendTextMessage(frameOf(u"42"_s, Json::array({event, argument})));
}

void PushSocket::sendBinary(const QString &event, const QList<QByteArray> &attachments)
{
    if (!m_open || m_silent)
        return;
    QList<Json> arguments{event};
    for (qsizetype number = 0; number < attachments.size(); ++number)
        arguments += Json::object({{"_placeholder", true}, {"num", number}});
    m_socket->sendTextMessage(frameOf(u"45%1-"_s.arg(attachments.size()), Json::array(arguments)));
    for (const auto &bytes : attachments)
        m_socket->sendBinaryMessage(bytes);
}

void PushSocket::fallSilent()
{
    m_silent = true;
}

} // namespace Backend
