#pragma once

#include "foundation/scope.h"

#include <QNetworkAccessManager>
#include <QUrl>

/// What came back for a file that was asked for.
struct Download {
    int status = 0; // 0: no answer
    bool timedOut = false;
    bool redirected = false;
    QString contentType;
    QByteArray bytes;

    explicit operator bool() const { return status >= 200 && status < 300; }
};

/// Fetches files over HTTP: follows five redirects at the most, gives up when nothing arrives any more, and takes no
/// file larger than asked for.
class Downloads
{
public:
    using Progress = std::function<void(qint64 received, qint64 total)>;
    struct Limits {
        std::chrono::milliseconds silence{30'000};
        qint64 bytes = 64'000'000;
    };

    explicit Downloads(Scope &scope) : m_scope(scope) { }

    /// Live servers are always spoken to over TLS, whatever an answer says.
    void requireTls(bool required) { m_tlsOnly = required; }

    /// Opens a line to that server, for files that will be asked for soon.
    void connectTo(const QUrl &server);

    QCoro::Task<Download> get(QUrl url, Limits limits, Progress progress = {});
    QCoro::Task<Download> get(QUrl url) { return get(std::move(url), Limits()); }

private:
    Scope &m_scope;
    QNetworkAccessManager m_network;
    bool m_tlsOnly = false;
};
