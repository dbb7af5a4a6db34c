#include "sandbox/server.h"
#include "tests/housetest.h"

#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QSignalSpy>
#include <QTemporaryDir>

using namespace Qt::StringLiterals;

class SandboxTest : public QObject
{
    Q_OBJECT

    QNetworkAccessManager m_network;

    Json post(const Sandbox &sandbox, const QString &path, const Json &body)
    {
        QNetworkRequest request(QUrl(sandbox.url() + u'/' + path));
        request.setHeader(QNetworkRequest::ContentTypeHeader, u"application/json"_s);
        const std::unique_ptr<QNetworkReply> reply(m_network.post(request, body.toJson()));
        QSignalSpy finished(reply.get(), &QNetworkReply::finished);
        if (!reply->isFinished())
            finished.wait();
        return Json::parse(reply->readAll());
    }

    Json signIn(const Sandbox &sandbox)
    {
        const auto init = post(sandbox, u"init"_s, Json::object({{"uniqueId", "phone-1"}}));
        const auto login = post(sandbox, u"quickSignup"_s, Json::object({{"deviceId", init["deviceId"]}}));
        return post(sandbox, u"heartbeat"_s, Json::object({{"sessionId", login["session"]["id"]}}));
    }

private Q_SLOTS:
    void guest_afterARestart_isTheSamePlayer()
    {
        const QTemporaryDir folder;
        QString id;
        {
            Sandbox sandbox({.folder = folder.path()});
            QVERIFY(sandbox.start());
            const auto user = signIn(sandbox)["user"];
            id = user["id"].toText();
            QVERIFY(!id.isEmpty());
        }
        Sandbox sandbox({.folder = folder.path()});
        QVERIFY(sandbox.start());
        QCOMPARE(signIn(sandbox)["user"]["id"].toText(), id);
    }
};

HOUSE_TEST(SandboxTest)
#include "tst_sandbox.moc"
