#pragma once

#include "sandbox/server.h"
#include "tests/housetest.h"

#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

/// A sandbox with someone who speaks to it from outside.
struct Visitor {
    Sandbox sandbox;
    QNetworkAccessManager network;
    QString session;

    explicit Visitor(const Sandbox::Options &options = {.lively = false}) : sandbox(options) { sandbox.start(); }

    std::unique_ptr<QNetworkReply> reply(const QString &path, const Json &body = {})
    {
        QNetworkRequest request(QUrl(sandbox.url() + u'/' + path));
        request.setHeader(QNetworkRequest::ContentTypeHeader, u"application/json"_s);
        std::unique_ptr<QNetworkReply> reply(body ? network.post(request, body.toJson()) : network.get(request));
        QSignalSpy finished(reply.get(), &QNetworkReply::finished);
        if (!reply->isFinished())
            finished.wait(HouseTest::patience);
        return reply;
    }
    Json post(const QString &path, const QList<Json::Member> &fields = {})
    {
        auto members = fields;
        members.emplaceBack("sessionId", session);
        return Json::parse(reply(path, Json::object(members))->readAll());
    }
    QByteArray get(const QString &path) { return reply(path)->readAll(); }

    /// A guest's first heartbeat.
    Json signIn()
    {
        const auto init = post(u"init"_s, {{"uniqueId", "phone-1"}});
        session = post(u"quickSignup"_s, {{"deviceId", init["deviceId"]}})["session"]["id"].toText();
        return post(u"heartbeat"_s);
    }
};
