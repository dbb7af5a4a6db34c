#include "downloads.h"

#include "foundation/log.h"

#include <QNetworkReply>

using namespace Qt::StringLiterals;

void Downloads::connectTo(const QUrl &server)
{
    if (server.scheme() == u"https")
        m_network.connectToHostEncrypted(server.host(), quint16(server.port(443)));
    else if (!m_tlsOnly)
        m_network.connectToHost(server.host(), quint16(server.port(80)));
}

QCoro::Task<Download> Downloads::get(QUrl url, Limits limits, Progress progress)
{
    const bool allowed = url.scheme() == u"https" || (url.scheme() == u"http" && !m_tlsOnly);
    if (!allowed) {
        Log::error(u"Refused to load "_s + url.toString(QUrl::RemoveQuery | QUrl::RemoveUserInfo), "content");
        co_return {};
    }
    QNetworkRequest request(url);
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::NoLessSafeRedirectPolicy);
    request.setMaximumRedirectsAllowed(5);
    const std::unique_ptr<QNetworkReply> reply(m_network.get(request));

    Download download;
    QTimer silence;
    silence.setSingleShot(true);
    silence.start(limits.silence);
    QObject::connect(&silence, &QTimer::timeout, reply.get(), [&] {
        download.timedOut = true;
        reply->abort();
    });
    QObject::connect(reply.get(), &QNetworkReply::downloadProgress, reply.get(), [&](qint64 received, qint64 total) {
        silence.start();
        if (qMax(received, total) > limits.bytes)
            reply->abort();
        else if (progress)
            progress(received, total);
    });
    QObject::connect(reply.get(), &QNetworkReply::redirected, reply.get(), [&] { download.redirected = true; });
    co_await m_scope.signal(reply.get(), &QNetworkReply::finished);

    if (reply->error() == QNetworkReply::NoError)
        download.bytes = reply->readAll();
    if (reply->error() == QNetworkReply::NoError || reply->error() > QNetworkReply::ProxyAuthenticationRequiredError)
        download.status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    download.contentType = reply->header(QNetworkRequest::ContentTypeHeader).toString();
    co_return download;
}
