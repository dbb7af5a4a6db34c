#include "apptest.h"

#include "app/push/basesocket.h"

#include <QProcess>
#include <QWebSocketServer>

namespace {

constexpr char socketTag[] = "testsocket";
constexpr SocketIo::Times quick{.connect = 300ms, .firstDelay = 20ms, .longestDelay = 60ms};

class TestSocket : public BaseSocket
{
public:
    using BaseSocket::BaseSocket;
    using BaseSocket::setSocketUri;

    QList<Json> messages;
    QStringList binaryEvents;
    QList<QByteArray> attachments;

protected:
    void onMessageReceived(const Json &message) override { messages += message; }
    void onBinaryMessageReceived(const QString &event, const QList<QByteArray> &received) override
    {
        binaryEvents += event;
        attachments += received;
    }
};

/// Debian's python3-socketio, which knows nothing of us.
struct PythonServer {
    QProcess process;
    QString address;

    PythonServer(const QStringList &timing = {})
    {
        process.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        process.start(QStringLiteral(TEST_DATA "/pushpeer.py"), timing);
        if (process.waitForReadyRead(20000))
            address = u"ws://127.0.0.1:%1/socket.io"_s.arg(process.readLine().trimmed().toInt());
    }
    ~PythonServer()
    {
        process.kill();
        process.waitForFinished();
    }
};

/// A server that says exactly what it is told to.
struct RawServer {
    QWebSocketServer server{QString(), QWebSocketServer::NonSecureMode};
    std::vector<std::unique_ptr<QWebSocket>> sockets;
    QStringList heard;

    explicit RawServer(int interval = 25000, int timeout = 20000)
    {
        server.listen(QHostAddress::LocalHost);
        QObject::connect(&server, &QWebSocketServer::newConnection, &server, [=, this] {
            auto &socket = sockets.emplace_back(server.nextPendingConnection());
            QObject::connect(socket.get(), &QWebSocket::textMessageReceived, &server,
                             [this](const QString &frame) { heard += frame; });
            socket->sendTextMessage(
                u"0{\"sid\":\"a\",\"pingInterval\":%1,\"pingTimeout\":%2}"_s.arg(interval).arg(timeout));
            socket->sendTextMessage(u"40{\"sid\":\"b\"}"_s);
        });
    }
    QString address() const { return u"ws://127.0.0.1:%1/socket.io/"_s.arg(server.serverPort()); }
    void send(const QString &frame) { sockets.back()->sendTextMessage(frame); }
    void send(const QByteArray &frame) { sockets.back()->sendBinaryMessage(frame); }
};

struct SocketRun {
    App app;
    TestSocket socket;
    int connections = 0;

    explicit SocketRun(const QString &address, const SocketIo::Times &times = quick, const QString &userId = u"u-1"_s)
        : socket(fill(app, userId), address, socketTag, times)
    {
        QObject::connect(&socket, &BaseSocket::socketConnected, &socket, [this] { ++connections; });
        socket.connect();
    }
    static App &fill(App &app, const QString &userId)
    {
        addCore(app, {.server = u"http://127.0.0.1:9"_s});
        UserResponseData user;
        user.id = userId;
        app.get<UserData>().set(user);
        return app;
    }
    void ask(const char *event, const Json &data)
    {
        socket.sendCommand(Json::object({{"type", "echo"}, {"event", event}, {"data", data}}));
    }
};

} // namespace

class SocketTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void address_keepsItsPathAndGetsOurQuery_data()
    {
        QTest::addColumn<QString>("address");
        QTest::addColumn<QString>("url");
        QTest::newRow("plain") << u"ws://a.example:81/socket.io"_s
                               << u"ws://a.example:81/socket.io/?EIO=4&transport=websocket&userId=u+%261"_s;
        QTest::newRow("with a query of its own") << u"wss://a.example/derby/?EIO=4&transport=websocket&userId=u-9/"_s
                                                 << u"wss://a.example/derby/?EIO=4&transport=websocket&userId=u+%261"_s;
        QTest::newRow("of the web") << u"https://a.example/derby"_s
                                    << u"wss://a.example/derby/?EIO=4&transport=websocket&userId=u+%261"_s;
    }
    void address_keepsItsPathAndGetsOurQuery()
    {
        QFETCH(QString, address);
        QFETCH(QString, url);
        QCOMPARE(SocketIo::handshakeUrl(QUrl(address), u"u+&1"_s).toString(QUrl::FullyEncoded),
                 url.replace(u"u+"_s, u"u%2B"_s));
    }

    void aForeignServer_isUnderstood()
    {
        const PythonServer server;
        SocketRun run(server.address);
        run.ask("u", u"sent before there was a connection"_s);
        QTRY_COMPARE(run.socket.messages.size(), 2);
        QVERIFY(run.socket.messages[0]["query"].toText().contains(u"userId=u-1"_s));
        QCOMPARE(run.socket.messages[1].toText(), u"sent before there was a connection"_s);

        const auto data = Json::object({{"z", Json::array({1, "\"\nü🎰"})}, {"a", 9007199254740993}});
        run.ask("other", data);
        run.ask("b", data);
        run.socket.sendCommand(Json::object({{"type", "ack"}}));
        QTRY_COMPARE(run.socket.messages.size(), 4);
        QCOMPARE(run.socket.messages[2], data);
        QCOMPARE(run.socket.messages[3].toJson(), R"({"n":1})");

        run.socket.sendCommand(Json::object({{"type", "binary"}}));
        QTRY_COMPARE(run.socket.binaryEvents, QStringList(u"state"_s));
        QCOMPARE(run.socket.attachments, QList<QByteArray>({QByteArray("\0\1\xff", 3), "second"}));

        run.socket.sendCommand(Json::object({{"type", "bye"}}));
        QTRY_COMPARE(run.connections, 2);
        run.socket.close();
        QTest::qWait(150);
        QCOMPARE(run.connections, 2);
        QCOMPARE(run.socket.socketState(), SocketIo::State::Closed);
    }

    void pings_keepTheLineForAsLongAsItLives()
    {
        const PythonServer server({u"0.2"_s, u"2"_s}); // it hangs up on who leaves a ping unanswered so long
        SocketRun run(server.address);
        QTRY_COMPARE(run.connections, 1);
        QTest::qWait(2500);
        run.ask("message", 5);
        QTRY_COMPARE(run.socket.messages.size(), 2);
        QCOMPARE(run.connections, 1);
    }

    void refusal_isLoggedAndTriedAgain()
    {
        const PythonServer server;
        static int refusals = 0;
        const auto before = qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &message) {
            refusals += message == u"Socket Server error: Custom Message: who are you?";
        });
        const auto restore = qScopeGuard([before] { qInstallMessageHandler(before); });
        const SocketRun run(server.address, quick, u"nobody"_s);
        QTRY_VERIFY(refusals >= 2);
        QCOMPARE(run.connections, 0);
    }

    void stake_isNeverKeptForLater()
    {
        RawServer server;
        SocketRun run(server.address());
        QVERIFY(!run.socket.sendCommandNow("early"));
        QTRY_VERIFY(run.socket.isOnline());
        QVERIFY(run.socket.sendCommandNow("bet"));
        QTRY_COMPARE(server.heard.filter(u"command"_s), QStringList{uR"(42["command","bet"])"_s});
    }

    void malformedFrames_costOnlyThemselves()
    {
        RawServer server;
        SocketRun run(server.address());
        QTRY_COMPARE(run.connections, 1);
        const QString nested = QString(300, u'[') + QString(300, u']');
        for (const auto &frame :
             {u""_s, u"x"_s, u"4"_s, u"49"_s, u"42"_s, u"42{"_s, u"42[]"_s, u"42[7]"_s, u"42[\"message\""_s,
              u"42/other,[\"message\",0]"_s, u"45[\"message\",0]"_s, u"45-1-[\"message\",0]"_s,
              u"4599999999999999999999-[\"message\",0]"_s, u"43[1]"_s, u"6"_s, u"42[\"message\","_s + nested + u"]"_s})
            server.send(frame);
        server.send(QByteArray("belongs to nothing"));
        server.send(u"4217[\"message\",\"good\"]"_s);
        QTRY_COMPARE(run.socket.messages.size(), 1);
        QCOMPARE(run.socket.messages[0].toText(), u"good"_s);
        QCOMPARE(run.connections, 1);
    }

    void tooMuch_isDroppedAndTheRestGoesOn()
    {
        RawServer server;
        SocketRun run(server.address());
        QTRY_COMPARE(run.connections, 1);
        server.send(u"451000-[\"state\",{}]"_s);
        for (int i = 0; i < 1000; ++i)
            server.send(QByteArray("attachment"));
        server.send(u"42[\"message\",\""_s + QString(5'000'000, u'x') + u"\"]"_s);
        server.send(u"452-[\"state\",{}]"_s);
        server.send(QByteArray(3'000'000, 'x'));
        server.send(u"2"_s); // a ping may come in between
        server.send(QByteArray(3'000'000, 'x'));
        server.send(u"451-[\"state\",{\"_placeholder\":true,\"num\":0}]"_s);
        server.send(u"2"_s);
        server.send(QByteArray("good"));
        QTRY_COMPARE(run.socket.attachments, QList<QByteArray>{"good"});
        QTRY_COMPARE(server.heard.count(u"3"_s), 2);
        QCOMPARE(run.connections, 1);

        server.send(u"42[\"message\",\""_s + QString(20'000'000, u'x') + u"\"]"_s);
        QTRY_COMPARE(run.connections, 2);
    }

    void serverThatDropsItsClients_isMetMoreAndMoreRarely()
    {
        RawServer server;
        QObject::connect(&server.server, &QWebSocketServer::newConnection, &server.server, [&server] {
            QTimer::singleShot(5, server.sockets.back().get(),
                               [socket = server.sockets.back().get()] { socket->close(); });
        });
        SocketIo::Times times{.connect = 300ms, .firstDelay = 10ms, .longestDelay = 10s};
        {
            const SocketRun live(server.address(), times); // a race goes on at once
            QTRY_VERIFY(live.connections > 16);
        }
        times.steady = 300ms;
        const SocketRun run(server.address(), times);
        QTest::qWait(1000);
        QCOMPARE_LE(run.connections, 9);
    }

    void lostLine_isLookedForAtTheNewAddress()
    {
        const RawServer server;
        SocketRun run(u"ws://127.0.0.1:9/"_s);
        QTRY_COMPARE(run.socket.socketState(), SocketIo::State::Reconnecting);
        run.socket.setSocketUri(server.address());
        QTRY_COMPARE(run.connections, 1);
    }

    void silentlyCutLine_isNoticedWithinIntervalAndTimeout()
    {
        RawServer server(200, 150);
        SocketRun run(server.address());
        QTRY_COMPARE(run.connections, 1);
        QElapsedTimer clock;
        clock.start();
        QTRY_COMPARE(run.connections, 2);
        QVERIFY2(clock.elapsed() >= 300, qPrintable(QString::number(clock.elapsed())));
    }

    void reconnectSocket_endsInAnyCase()
    {
        SocketRun run(u"ws://127.0.0.1:9/"_s);
        const auto connectTo = [&](const QString &address, std::chrono::milliseconds timeout) {
            TestSocket socket(run.app, address, socketTag, quick);
            QCoro::waitFor(socket.reconnectSocket(timeout));
            return socket.socketState();
        };
        const RawServer server;
        QCOMPARE(connectTo(server.address(), 0ms), SocketIo::State::Open);
        QTest::ignoreMessage(QtCriticalMsg, "Empty socket url");
        QCOMPARE(connectTo({}, 0ms), SocketIo::State::Initial);
        QTest::ignoreMessage(QtCriticalMsg,
                             "ReconnectSocketAsync() Timeout! (Connection took longer than 0.2 seconds)");
        QCOMPARE(connectTo(u"ws://127.0.0.1:9/"_s, 200ms), SocketIo::State::Reconnecting);
    }
};

HOUSE_TEST(SocketTest)
#include "tst_socket.moc"
