#include "tests/watchedclient.h"

#include "app/session/accounts.h"
#include "foundation/nativebridge.h"
#include "sandbox/phone.h"

/// What the backend answers, and what the player then reads and what becomes of the start.
struct StartCase {
    const char *name;
    QByteArrayList answers;
    const char *requests; // of the first run, up to the popup
    QStringList texts; // keys; the address of another popup than the error's
    QString code;
    QStringList reloads;
    bool hasSession = false; // from an earlier start
};

class StartupTest : public QObject
{
    Q_OBJECT

    static QList<StartCase> cases()
    {
        const auto noInit = u"StartUp: LoadInitialAndRemoteConfigAsync. Error message: Request failed"_s;
        const QByteArray refused = R"({"path":"games/getAllGames","answer":{"status":500,"Error":{"Code":7}}})";
        const QByteArray deleted = R"({"path":"heartbeat","answer":{"status":400,"Error":{"Code":4}}})";
        return {
            {"a new player", {}, "init quickSignup setLocale heartbeat getAllGames"},
            {.name = "a known player", .requests = "init heartbeat getAllGames", .hasSession = true},
            {.name = "maintenance",
             .answers = {R"({"path":"init","answer":{"status":406}})"},
             .requests = "init",
             .texts = {u"login.maintenance_desc"_s},
             .reloads = {u"StartUp, Server Maintenance (406)"_s}},
            {.name = "dead server, living fallback",
             .answers = {R"({"path":"init","status":500})"},
             .requests = "init quickSignup setLocale heartbeat getAllGames",
             .reloads = {noInit}},
            {.name = "dead servers",
             .answers = {R"({"path":"init","status":500,"times":2})"},
             .requests = "init",
             .texts = {u"connection.service_not_available"_s, u"connection.check_connection"_s},
             .reloads = {noInit, noInit}},
            {.name = "no versions",
             .answers = {R"({"path":"app_production/cv.json","status":500,"times":2})"},
             .requests = "init quickSignup setLocale heartbeat getAllGames"},
            {.name = "old session",
             .answers = {R"({"path":"heartbeat","answer":{"status":400,"Error":{"Code":6}}})"},
             .requests = "init heartbeat quickSignup setLocale heartbeat getAllGames",
             .hasSession = true},
            {.name = "no session holds",
             .answers
             = {R"({"path":"heartbeat","times":2,"answer":{"status":400,"Error":{"Code":6,"Message":"Old"}}})"},
             .requests = "init heartbeat quickSignup setLocale heartbeat",
             .texts = {u"login.server_error_init"_s},
             .code = u"Old"_s,
             .reloads = {u"Error while login. Result: Expired"_s},
             .hasSession = true},
            {.name = "lost session",
             .answers = {R"({"path":"heartbeat","answer":{"status":403,"Error":{"Code":6}}})"},
             .requests = "init heartbeat",
             .texts = {u"login.error_session_desc"_s},
             .reloads = {u"Session: User Session expired. StatusCode 403 / Code: 6"_s},
             .hasSession = true},
            {.name = "broken heartbeat",
             .answers = {R"({"path":"heartbeat","status":500})"},
             .requests = "init heartbeat",
             .texts = {u"login.server_error_init"_s},
             .code = u"Request failed"_s,
             .reloads = {u"Error while login. Result: Error"_s},
             .hasSession = true},
            {.name = "banned, and nothing else works",
             .answers = {R"({"path":"heartbeat","answer":{"status":400,"Error":{"Code":115}}})", refused},
             .requests = "init heartbeat getAllGames",
             .texts = {u"login.error_banned_title"_s},
             .reloads = {u"User Banned."_s},
             .hasSession = true},
            {.name = "deleted",
             .answers = {deleted},
             .requests = "init heartbeat getAllGames",
             .texts = {u"login/loginscene"_s},
             .reloads = {u"LoginScene: ReloadOnClose"_s},
             .hasSession = true},
            {.name = "deleted, and nothing else works",
             .answers = {deleted, refused},
             .requests = "init heartbeat getAllGames",
             .texts = {u"login/loginscene"_s},
             .reloads = {u"LoginScene: ReloadOnClose"_s},
             .hasSession = true},
            {.name = "no games",
             .answers = {refused},
             .requests = "init heartbeat getAllGames",
             .texts = {u"login.server_error_init"_s},
             .code = u"Gamelist could not be loaded"_s,
             .reloads = {u"StartUp Error: Gamelist could not be loaded"_s},
             .hasSession = true},
            {.name = "an answer without games",
             .answers = {R"({"path":"games/getAllGames","answer":{"status":200}})"},
             .requests = "init heartbeat getAllGames",
             .texts = {u"login.server_error_init"_s},
             .code = u"Gamelist could not be loaded"_s,
             .reloads = {u"StartUp Error: Gamelist could not be loaded"_s},
             .hasSession = true},
            {.name = "neither rows nor texts",
             .answers = {R"({"path":"games/lobbyClusters","status":500})",
                         R"({"path":"localization/textmapping2.ini","text":"<html>A hotel</html>"})"},
             .requests = "init heartbeat getAllGames",
             .hasSession = true},
        };
    }

    /// The steps only: what runs beside them has no order. Another heartbeat asks what a new level brings.
    static QString steps(const QStringList &requests)
    {
        QStringList steps;
        for (const auto &request : requests) {
            const auto name = request.section(u'/', -1);
            if (name == u"init")
                steps.clear();
            static const QStringList known{u"init"_s, u"quickSignup"_s, u"setLocale"_s, u"heartbeat"_s,
                                           u"getAllGames"_s};
            if (known.contains(name) && steps.value(steps.size() - 1) != name)
                steps += name;
            if (name == u"getAllGames")
                break;
        }
        return steps.join(u' ');
    }

    static QString signInEarlier(WatchedClient &client)
    {
        QString session;
        client.sandbox.run([&](Backend::Server &server) {
            session = server.players.openSession(server.players.add({.id = u"u-7"_s, .name = u"Nova"_s, .level = 9}));
        });
        LocalStorage::saveJson(Json::object({{"SessionId", session}}), u"LastLogin-DravoAndroid-Local"_s);
        return session;
    }

private Q_SLOTS:
    void everyAnswer_leadsOn_data()
    {
        QTest::addColumn<int>("index");
        int index = 0;
        for (const auto &one : cases())
            QTest::newRow(one.name) << index++;
    }
    void everyAnswer_leadsOn()
    {
        QFETCH(int, index);
        const auto expected = cases()[index];
        WatchedClient client;
        if (expected.hasSession)
            signInEarlier(client);
        for (const auto &answer : expected.answers)
            client.script(Json::parse(answer)["path"].toText().toLatin1(), answer);
        client.open({.lobby = false});

        if (!expected.texts.isEmpty()) {
            QTRY_COMPARE(client.popups().size(), 1);
            const bool isError = client.popups()[0] == u"common/scenes/error";
            QTRY_COMPARE(steps(client.requested()), QLatin1StringView(expected.requests));
            QTest::qWait(100); // for what could still come
            client.takePicture(QString::fromLatin1(expected.name));
            QCOMPARE(client.popups().size(), 1);
            QStringList texts;
            for (const auto &key : expected.texts)
                texts += isError ? client.text(key) : key;
            QCOMPARE(isError ? client.said(u"ErrorMessage"_s) : client.popups()[0], texts.join(u'\n'));
            QCOMPARE(client.said(u"ErrorMessageCode"_s), expected.code);
            QCOMPARE(client.reloads.size(), expected.reloads.size() - 1); // not before the player has read it
            QMetaObject::invokeMethod(client.get<ScenesManager>().scene(client.popups()[0]),
                                      isError ? "closeScene" : "goBack");
            const auto question = u"confirmation/confirmation"_s;
            if (!isError) { // whether he wants to leave the client altogether
                QTRY_VERIFY(client.get<ScenesManager>().isSceneOpen(question));
                client.get<ScenesManager>().closeScene(question);
            }
        }
        QTRY_COMPARE(client.reloads, expected.reloads);
        QTRY_VERIFY(client.isStarted());
        if (expected.texts.isEmpty())
            QCOMPARE(steps(client.requested()), QLatin1StringView(expected.requests));
        QCOMPARE(client.popups(), QStringList());
    }

    void session_isNeverInTheLog()
    {
        static QString log;
        WatchedClient client;
        const auto session = signInEarlier(client);
        const auto before = qInstallMessageHandler(
            [](QtMsgType, const QMessageLogContext &, const QString &line) { log += line + u'\n'; });
        client.open({.lobby = false});
        QTRY_VERIFY(client.isStarted());
        qInstallMessageHandler(before);
        QVERIFY(log.contains(u"Session ID"_s));
        QVERIFY(!log.contains(session));
    }

    void player_isKnownToTheSupport()
    {
        WatchedClient client;
        installPhone(client.sandbox.url());
        client.open({.lobby = false});
        const auto known = [&] { return client.get<UserData>().record().freshDeskRecoveryId; };
        QTRY_VERIFY(client.isStarted());
        QTRY_COMPARE(client.requests(u"fresh-desk/setRecoveryId"_s), 1);
        client.heartbeat();
        QCOMPARE(known(), u"r1"_s);
        const auto name = client.requests(u"native/SupportChatUserData/setUsername"_s);
        QCOMPARE(name, 1);
        NativeObject::setFactory({});
    }

    void sessionThatIsLostInManyCalls_isToldOnce()
    {
        WatchedClient client;
        client.open({.lobby = false});
        QTRY_VERIFY(client.isStarted());
        client.turn(u"account.session"_s); // ends them all
        const auto send
            = [](App &app, const char *path) -> QCoro::Task<> { co_await app.get<ApiManager>().send({path}); };
        for (const auto *path : {"heartbeat", "games/getAllGames", "games/lobbyClusters"})
            start(send(client.main->app(), path));
        QTRY_COMPARE(client.popups(), QStringList{u"common/scenes/error"_s});
        QTest::qWait(200);
        QCOMPARE(client.reloads, QStringList());
        client.get<ScenesManager>().closeCurrentPopupScene();
        QTRY_COMPARE(client.reloads.size(), 1);
        QTRY_VERIFY(client.isStarted());
        QCOMPARE(client.popups(), QStringList());
    }

    /// Nothing waits that could run beside something else. All answers are held until the client asks for nothing more.
    void requests_waitOnlyForThoseThatTheyNeed_data()
    {
        QTest::addColumn<bool>("isKnown");
        QTest::addColumn<int>("allowed");
        QTest::newRow("a new player") << false << 5;
        QTest::newRow("a known player") << true << 4;
    }
    void requests_waitOnlyForThoseThatTheyNeed()
    {
        QFETCH(bool, isKnown);
        QFETCH(int, allowed);
        constexpr int silence = 60; // rounds of the event loop, which are longer on a busy machine
        constexpr int atOnce = 6; // Qt sends no more to one host
        WatchedClient client;
        if (isKnown)
            signInEarlier(client);
        client.sandbox.run([](Backend::Server &server) { server.holdsAnswers = true; });
        client.open();
        const QSignalSpy finished(&client.get<StartUp>(), &StartUp::finished);
        const auto nextStep = [&] {
            QStringList step;
            size_t held = 0;
            for (int silent = 0; step.isEmpty() && silent < 100 * silence; ++silent) {
                QTest::qWait(10);
                client.sandbox.run([&](Backend::Server &server) {
                    if (held != server.heldAnswers.size())
                        silent = 0;
                    held = server.heldAnswers.size();
                    if (held == 0 || silent < silence)
                        return;
                    step = server.requests.last(qsizetype(held));
                    for (const auto &send : std::exchange(server.heldAnswers, {}))
                        send();
                });
            }
            return step;
        };
        QStringList steps;
        while (steps.size() < 20 && !steps.join(u' ').contains(u"games/getAllGames"))
            steps += nextStep().join(u' ');
        QVERIFY2(steps.size() <= allowed, qPrintable(steps.join(u'\n')));
        const auto ofFeatures = nextStep();
        QVERIFY2(ofFeatures.size() >= atOnce, qPrintable(ofFeatures.join(u' ')));
        client.sandbox.run([](Backend::Server &server) {
            server.holdsAnswers = false;
            for (const auto &send : std::exchange(server.heldAnswers, {}))
                send();
        });
        QTRY_COMPARE(finished.size(), 1);
    }
};

HOUSE_TEST(StartupTest)
#include "tst_startup.moc"
