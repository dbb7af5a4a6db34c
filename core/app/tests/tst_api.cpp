#include "apptest.h"

#include <QTcpServer>

class ApiTest : public QObject
{
    Q_OBJECT

    struct Case {
        const char *name;
        const char *script;
        Endpoint endpoint{"forgotPassword"};
        RequestError error = {};
        int sends = 1;
        int bad = 0;
        QString shown = {};
    };

private Q_SLOTS:
    void ask_readsWhereTheEndpointSaysAndFailsWhereNothingIs()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.script("forgotPassword",
                   R"({"times":5,"answer":{"status":200,"slug":"a","data":{"list":[{"slug":"b"}],"text":"x"}}})");
        auto &api = run.get<ApiManager>();
        QCOMPARE(QCoro::waitFor(api.ask<SerializedReward>({.path = "forgotPassword", .at = ""}))->slug, u"a"_s);
        QCOMPARE(
            QCoro::waitFor(api.ask<QList<SerializedReward>>({.path = "forgotPassword", .at = "data/list"}))->size(), 1);
        QVERIFY(!QCoro::waitFor(api.ask<SerializedReward>({.path = "forgotPassword", .at = "data/text"})));
        QVERIFY(!QCoro::waitFor(api.ask<QList<SerializedReward>>({.path = "forgotPassword", .at = "data/text"})));
        QVERIFY(QCoro::waitFor(api.ask<QList<SerializedReward>>({.path = "forgotPassword", .at = "other"})));
    }

    void everyOutcome_reachesTheCallerAndThePlayerAsItShould_data()
    {
        const Endpoint retried{"forgotPassword"};
        const auto unasked = [] {
            const Unasked here;
            return Endpoint{"forgotPassword"};
        }();
        const Endpoint once{"forgotPassword", true, false};
        const Endpoint shown{"forgotPassword", true, false, true};
        const auto check = u"connection.check_connection Request TimedOut"_s;
        const auto unavailable = u"connection.service_not_available "_s;

        QTest::addColumn<Case>("row");
        const Case cases[] = {
            {"success", R"({"answer":{}})"},
            {"success with R false", R"({"answer":{"status":200,"R":false}})"},
            {"odd status with R true", R"({"answer":{"status":500,"R":true}})"},
            {"slow once", R"({"delayMs":1000})", retried, {}, 2},
            {"slow twice", R"({"delayMs":1000,"times":2})", retried, {}, 3, 1},
            {"slow always", R"({"delayMs":1000,"times":9})", retried, {-1, u"Request TimedOut"_s, 0}, 3, 1, check},
            {"slow always, and nobody waits",
             R"({"delayMs":1000,"times":9})",
             unasked,
             {-1, u"Request TimedOut"_s, 0},
             3},
            {"slow, asked once", R"({"delayMs":1000})", once, {-1, u"Request TimedOut"_s, 0}},
            {"half an answer", R"({"half":true,"answer":{"text":"a long enough answer to be cut"}})", retried, {}, 2},
            {"half, asked once",
             R"({"half":true,"answer":{"text":"a long enough answer to be cut"}})",
             once,
             {-1, u"Request Error"_s, 0}},
            {"hung up", R"({"drop":true})", retried, {}, 2},
            {"hung up, asked once", R"({"drop":true})", once, {-1, u"Request Error"_s, 0}},
            {"a web page",
             R"({"text":"<html>Welcome to the hotel</html>"})",
             retried,
             {200, u"(Mapi)Response is invalid"_s, 200}},
            {"a bare number",
             R"({"text":"17"})",
             shown,
             {200, u"(Mapi)Response is invalid"_s, 200},
             1,
             0,
             unavailable + u"(Mapi)Response is invalid"_s},
            {"HTTP 502", R"({"status":502})", retried, {502, u"Request failed"_s, 502}},
            {"HTTP 404",
             R"({"status":404})",
             shown,
             {404, u"Request failed"_s, 404},
             1,
             0,
             unavailable + u"Request failed"_s},
            {"HTTP 302", R"({"status":302})", retried, {302, u"Request failed"_s, 302}},
            {"maintenance", R"({"answer":{"status":406}})", shown, {200, u"Maintenance"_s, 406}},
            {"refused",
             R"({"answer":{"status":400,"R":false,"Error":{"Code":115,"Message":"Banned"}}})",
             shown,
             {200, u"Banned"_s, 115},
             1,
             0,
             unavailable + u"Banned"_s},
            {"first of the errors",
             R"({"answer":{"status":400,"Errors":[{"Code":3,"Message":"y"}],"Error":{"Code":12}}})",
             retried,
             {200, u"y"_s, 3}},
            {"no words",
             R"({"answer":{"status":417,"R":false,"Errors":[],"Error":[]}})",
             retried,
             {200, u"Response status failed"_s, 417}},
            {"code 6 alone is no lost session",
             R"({"answer":{"status":401,"Error":{"Code":6,"Message":"No"}}})",
             retried,
             {200, u"No"_s, 6}},
        };
        for (const auto &row : cases)
            QTest::newRow(row.name) << row;
    }

    void everyOutcome_reachesTheCallerAndThePlayerAsItShould()
    {
        QFETCH(Case, row);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.script("forgotPassword", row.script);
        auto &api = run.get<ApiManager>();
        QSignalSpy bad(&api, &ApiManager::connectionBad);
        QString shown;
        connect(&api, &ApiManager::errorToShow, this,
                [&](const QString &key, const QString &code, const auto &proceed) {
                    shown = key + u' ' + code;
                    QTimer::singleShot(1ms, this, proceed);
                });

        const auto reply = QCoro::waitFor(api.send(row.endpoint));
        QCOMPARE(reply.error.message, row.error.message);
        QCOMPARE(reply.error.httpStatus, row.error.httpStatus);
        QCOMPARE(reply.error.code, row.error.code);
        QCOMPARE(bool(reply), row.error.httpStatus == 0);
        QCOMPARE(run.requests(u"forgotPassword"_s), row.sends);
        QCOMPARE(bad.size(), row.bad);
        QCOMPARE(shown, row.shown);
    }

    void deadServer_failsAtOnce()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        sandbox.stop();
        const auto reply = QCoro::waitFor(run.get<ApiManager>().send({"heartbeat"}));
        QCOMPARE(reply.error.message, u"Request Error"_s);
        QCOMPARE(reply.error.httpStatus, -1);
    }

    void serverThatNeverSpeaks_isAConnectTimeOut()
    {
        QTcpServer mute;
        QVERIFY(mute.listen(QHostAddress::LocalHost));
        Sandbox sandbox({});
        HastyRun run(sandbox, {.server = u"https://127.0.0.1:%1"_s.arg(mute.serverPort())});
        const auto reply = QCoro::waitFor(run.get<ApiManager>().send({"init", false, false}));
        QCOMPARE(reply.error.message, u"Request Connection TimedOut"_s);
    }

    /// The server closes a line that has been quiet just when the next call comes.
    void whatIsSentOnce_takesNoLineThatMayBeClosing()
    {
        QTcpServer server;
        QVERIFY(server.listen(QHostAddress::LocalHost));
        connect(&server, &QTcpServer::newConnection, this, [&] {
            auto *line = server.nextPendingConnection();
            connect(line, &QTcpSocket::readyRead, line, [line] {
                if (line->property("used").toBool())
                    return line->disconnectFromHost();
                if (!line->readAll().endsWith('}'))
                    return;
                line->setProperty("used", true);
                line->write("HTTP/1.1 200 OK\r\nContent-Length: 14\r\n\r\n{\"status\":200}");
            });
        });
        Sandbox sandbox({});
        HastyRun run(sandbox, {.server = u"http://127.0.0.1:%1"_s.arg(server.serverPort())});
        const auto isAnswered = [&] { return bool(QCoro::waitFor(run.get<ApiManager>().send({"pay", true, false}))); };
        QVERIFY(isAnswered());
        QVERIFY(!isAnswered());
        QVERIFY(isAnswered());
        QTest::qWait(HastyRun::times.quietLine.count() + 50);
        QVERIFY(isAnswered());
    }

    void sameCallMeanwhile_getsTheFirstAnswer_unlessItWantsNews()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        auto &api = run.get<ApiManager>();
        const auto sent = [&](const Endpoint &endpoint) {
            run.script("forgotPassword", R"({"delayMs":1000})"); // so long that it is repeated
            const auto before = run.requests(u"forgotPassword"_s);
            bool ended = false;
            const auto send = [&]() -> QCoro::Task<> { ended = bool(co_await api.send({"forgotPassword"})); };
            start(send());
            const auto second = QCoro::waitFor(api.send(endpoint));
            const bool bothAnswered = second && QTest::qWaitFor([&] { return ended; });
            return std::pair(bothAnswered ? int(run.requests(u"forgotPassword"_s) - before) : -1, second.sent);
        };
        QCOMPARE(sent({"forgotPassword"}), std::pair(2, false));
        QCOMPARE(sent({.path = "forgotPassword", .latest = true}), std::pair(3, true));
        QCOMPARE(sent({.path = "forgotPassword", .force = true}), std::pair(3, true));
    }

    void fields_areSentInOrderAndExactly()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QByteArray body;
        sandbox.run([&](Backend::Server &server) {
            server.answerAnyone(u"look"_s, [&](const Json &request) {
                body = request.toJson();
                return Json();
            });
        });
        run.get<ApiManager>().context() = {u"device"_s, u"session"_s};
        QCoro::waitFor(run.get<ApiManager>().send(
            {"/look"},
            {{"bet", 1234567890123456789}, {"absent", Json()}, {"none", nullptr}, {"slugs", QStringList{u"a"_s}}}));
        QCOMPARE(body,
                 R"({"deviceId":"device","sessionId":"session","bet":1234567890123456789,"none":null,"slugs":["a"]})");
    }

    void lostSession_isToldOnce_andTheCallerHearsNothing()
    {
        Sandbox sandbox({});
        bool returned = false;
        {
            HastyRun run(sandbox);
            run.get<ApiManager>().context().sessionId = u"old"_s;
            QSignalSpy lost(&run.get<ApiManager>(), &ApiManager::sessionLost);
            const auto send = [&]() -> QCoro::Task<> {
                co_await run.get<ApiManager>().send({"heartbeat"});
                returned = true;
            };
            start(send());
            QTRY_COMPARE(lost.size(), 1);
            QTest::qWait(20);
        }
        QVERIFY(!returned);
    }

    void callWithoutSession_canLoseNone()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QSignalSpy lost(&run.get<ApiManager>(), &ApiManager::sessionLost);
        QCOMPARE(QCoro::waitFor(run.get<ApiManager>().send({"heartbeat"})).error.code, 6);
        QCOMPARE(lost.size(), 0);
    }

    void callsThatFailTogether_shareOneMessage()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        auto &api = run.get<ApiManager>();
        int returned = 0;
        std::vector<std::function<void()>> shown;
        connect(&api, &ApiManager::errorToShow, this,
                [&](const QString &, const QString &, const auto &proceed) { shown.push_back(proceed); });
        const auto send = [&](int number) -> QCoro::Task<> {
            co_await api.send({"nowhere", true, true, true}, {{"number", number}});
            ++returned;
        };
        start(send(1));
        start(send(2));
        QTRY_COMPARE(shown.size(), 1);
        QTest::qWait(50);
        QCOMPARE(shown.size(), 1);
        QCOMPARE(returned, 0);
        shown.front()();
        QTRY_COMPARE(returned, 2);
    }

    void unshownError_holdsNobodyUp()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.script("forgotPassword", R"({"status":500})");
        QVERIFY(!QCoro::waitFor(run.get<ApiManager>().send({"forgotPassword", true, true, true})));
    }
};

HOUSE_TEST(ApiTest)
#include "tst_api.moc"
