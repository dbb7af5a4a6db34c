#pragma once

#include <QUrlQuery>

#include <chrono>

namespace Backend {

struct Request {
    bool post = false;
    QString path; // without the leading slash
    QUrlQuery query;
    QByteArray body;
};

struct Reply {
    QByteArray body;
    QByteArray type = "text/html; charset=utf-8";
    int status = 200;
    bool keep = false; // the browser may keep it: its address changes with it

    static Reply missing() { return {"<h1>Nothing here</h1>", "text/html; charset=utf-8", 404}; }
};

/// Thrown while answering: the client gets this page, as from somebody who stands before the backend.
struct Breakdown {
    Reply page;
};

/// How a reply travels; all at once when nothing is set.
struct Journey {
    std::chrono::milliseconds delay{0};
    qint64 bytesPerSecond = 0;
    bool half = false; // the line breaks in the middle
    bool lost = false; // the line breaks before the reply
    std::chrono::milliseconds arrival{0}; // until the request is even read
};

} // namespace Backend
