#pragma once

#include "clock.h"
#include "http.h"

#include <QAbstractHttpServer>

namespace Backend {

/// Speaks HTTP and hands on the sockets that want to be web sockets.
class HttpServer : public QAbstractHttpServer
{
public:
    using Respond = std::function<void(const Reply &, const Journey &)>;
    using Handler = std::function<void(const Request &, Respond)>;
    HttpServer(const Clock &clock, Handler handler) : m_clock(clock), m_handler(std::move(handler)) { }

protected:
    bool handleRequest(const QHttpServerRequest &request, QTcpSocket *socket) override;
    void missingHandler(const QHttpServerRequest &, QTcpSocket *) override { }

private:
    const Clock &m_clock;
    Handler m_handler;
};

} // namespace Backend
