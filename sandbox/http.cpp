#include "httpserver.h"

#include <QDateTime>
#include <QHttpServerRequest>
#include <QLocale>
#include <QPointer>
#include <QTcpSocket>
#include <QTimer>

using namespace std::chrono_literals;

namespace Backend {

namespace {

QByteArray headerOf(const Reply &reply, qint64 now)
{
    QByteArray header = "HTTP/1.1 " + QByteArray::number(reply.status) + (reply.status < 400 ? " OK" : " Error");
    const auto date = QDateTime::fromSecsSinceEpoch(now, Qt::UTC);
    header += "\r\nDate: " + QLocale::c().toString(date, u"ddd, dd MMM yyyy hh:mm:ss 'GMT'").toLatin1();
    header += "\r\nContent-Type: " + reply.type;
    header += "\r\nContent-Length: " + QByteArray::number(reply.body.size());
    header += reply.keep ? "\r\nCache-Control: max-age=31536000, immutable" : "\r\nCache-Control: no-store";
    return header + "\r\n\r\n";
}

/// Writes a piece every 50 ms, as a thin line would bring it.
void writeSlowly(QTcpSocket *socket, const QByteArray &bytes, qint64 bytesPerSecond)
{
    auto *timer = new QTimer(socket);
    const auto piece = std::max<qint64>(1, bytesPerSecond / 20);
    QObject::connect(timer, &QTimer::timeout, socket, [socket, timer, bytes, piece, sent = qsizetype(0)]() mutable {
        socket->write(bytes.mid(sent, piece));
        sent += piece;
        if (sent >= bytes.size())
            timer->deleteLater();
    });
    timer->start(50ms);
}

void send(QTcpSocket *socket, qint64 now, const Reply &reply, const Journey &journey)
{
    const auto bytes = headerOf(reply, now) + reply.body;
    if (journey.half)
        socket->write(bytes.chopped(reply.body.size() - reply.body.size() / 2));
    if (journey.half || journey.lost)
        socket->disconnectFromHost();
    else if (journey.bytesPerSecond > 0)
        writeSlowly(socket, bytes, journey.bytesPerSecond);
    else
        socket->write(bytes);
}

} // namespace

bool HttpServer::handleRequest(const QHttpServerRequest &request, QTcpSocket *socket)
{
    if (request.value("upgrade").toLower() == "websocket")
        return true; // becomes a web socket
    using Method = QHttpServerRequest::Method;
    if (request.method() != Method::Get && request.method() != Method::Post) {
        send(socket, m_clock.now(), {.body = {}, .status = 405}, {});
        return true;
    }
    const Request own{.post = request.method() == Method::Post,
                      .path = request.url().path().mid(1),
                      .query = request.query(),
                      .body = request.body()};
    m_handler(own, [this, socket = QPointer(socket)](const Reply &reply, const Journey &journey) {
        QTimer::singleShot(journey.delay, this, [this, socket, reply, journey] {
            if (socket)
                send(socket, m_clock.now(), reply, journey);
        });
    });
    return true;
}

} // namespace Backend
