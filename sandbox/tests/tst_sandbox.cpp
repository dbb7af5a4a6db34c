#include "sandbox/pace.h"
#include "sandboxtest.h"

#include <QTemporaryDir>
#include <QWebSocket>

class SandboxTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void guest_afterARestart_isTheSamePlayer()
    {
        const QTemporaryDir folder;
        const Sandbox::Options options{.folder = folder.path()};
        const auto id = Visitor(options).signIn()["user"]["id"].toText();
        QVERIFY(!id.isEmpty());
        QCOMPARE(Visitor(options).signIn()["user"]["id"].toText(), id);
    }

    void players_whoseFileIsGarbled_startAfresh()
    {
        const QTemporaryDir folder;
        QFile file(folder.filePath(u"players.json"_s));
        QVERIFY(file.open(QFile::WriteOnly) && file.write("{\"players\":[{") > 0);
        file.close();
        QVERIFY(Visitor({.folder = folder.path()}).signIn()["user"]["id"]);
        QVERIFY(QFile::exists(file.fileName() + u".unreadable"_s));
    }

    void script_standsInForTheUsualAnswer_asOftenAsItSays()
    {
        Visitor visitor;
        visitor.signIn();
        const auto next = [&](const char *script) { visitor.reply(u"sandbox/next"_s, Json::parse(script)); };

        next(R"({"path":"heartbeat","times":2,"change":{"user":{"level":"abc","name":null}}})");
        for (int i = 0; i < 2; ++i) {
            const auto user = visitor.post(u"heartbeat"_s)["user"];
            QCOMPARE(user["level"].toText(), u"abc"_s);
            QVERIFY(!user.contains("name") && user.contains("wallet"));
        }
        QVERIFY(visitor.post(u"heartbeat"_s)["user"]["level"].isNumber());

        next(R"({"path":"heartbeat","answer":{"status":406}})");
        QCOMPARE(visitor.post(u"heartbeat"_s).toJson(), "{\"status\":406}");
        next(R"({"path":"heartbeat","text":"<html>Hotel</html>"})");
        QVERIFY(!visitor.post(u"heartbeat"_s));
        next(R"({"path":"heartbeat","drop":true,"times":9})"); // Qt itself tries again a few times
        QCOMPARE(visitor.reply(u"heartbeat"_s, Json::object({{"a", 1}}))->error(),
                 QNetworkReply::RemoteHostClosedError);
    }

    void whoAsksWithoutAPause_isNamedOnce()
    {
        const auto complaintsOf = [](const char *path, int times, bool isAlwaysTheSame) {
            Backend::Pace pace;
            QStringList complaints;
            for (int i = 0; i < times; ++i) {
                const auto body = Json::object({{"deviceId", "phone-1"}, {"step", isAlwaysTheSame ? 0 : i}});
                complaints
                    += pace.complaintOf({.post = true, .path = QString::fromLatin1(path), .body = body.toJson()});
            }
            complaints.removeAll(QString());
            return complaints;
        };
        QCOMPARE(complaintsOf("clubs/user/get", 10, true), QStringList());
        QCOMPARE(complaintsOf("clubs/user/get", 50, true).size(), 1);
        QCOMPARE(complaintsOf("clubs/user/get", 50, false), QStringList());
        QCOMPARE(complaintsOf("clubs/user/get", 1000, false).size(), 1);
        QCOMPARE(complaintsOf("heartbeat", 50, true), QStringList());
    }

    void push_reachesOnlyWhoIsMeant()
    {
        Visitor visitor;
        const auto user = visitor.signIn()["user"]["id"].toText();
        const auto address = [&](const QString &id) {
            return QUrl(visitor.sandbox.url().replace(u"http"_s, u"ws"_s) + u"/socket.io/?EIO=4&userId="_s + id);
        };
        QWebSocket own;
        QWebSocket other;
        QStringList heardByOwn;
        QStringList heardByOther;
        connect(&own, &QWebSocket::textMessageReceived, this, [&](const QString &frame) { heardByOwn += frame; });
        connect(&other, &QWebSocket::textMessageReceived, this, [&](const QString &frame) { heardByOther += frame; });
        own.open(address(user));
        other.open(address(u"u-9"_s));
        QTRY_COMPARE(heardByOwn.size() + heardByOther.size(), 2);
        own.sendTextMessage(u"40"_s);
        other.sendTextMessage(u"40"_s);
        QTRY_COMPARE(heardByOwn.size() + heardByOther.size(), 4);

        visitor.sandbox.run([](Backend::Server &server) {
            server.push(*server.players.latest(), u"_user_derby"_s, Json::object({{"place", 3}}));
            server.push(u"suite_broadcast_notification"_s, Json::object({{"type", "jackpot"}}));
        });
        QTRY_COMPARE(heardByOwn.size(), 4);
        QTRY_COMPARE(heardByOther.size(), 3);
        QCOMPARE(heardByOwn[2], uR"(42["message",{"target":"user","type":"derby","payload":{"place":3}}])"_s);
        QVERIFY(heardByOther[2].contains(u"notification"_s));
    }
};

HOUSE_TEST(SandboxTest)
#include "tst_sandbox.moc"
