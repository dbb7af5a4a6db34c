#include "app/start/config.h"
#include "apptest.h"

#include "app/player/inventory.h"
#include "app/push/coreparsers.h"
#include "core/foundation/preferences.h"
#include "core/foundation/secretstore.h"

using ResultType = Session::SessionResultType;
using LoginType = LastSession::LoginType;

class SessionTest : public QObject
{
    Q_OBJECT

    static ResultType result(TestRun &run) { return QCoro::waitFor(run.get<Session>().loadInitialSessionData()).type; }

private Q_SLOTS:
    void init() { forgetEverything(); }

    void guest_isTheSamePlayerAfterAReload()
    {
        Sandbox sandbox({});
        QString id;
        {
            HastyRun run(sandbox);
            QCOMPARE(run.signIn(), ResultType::Loaded);
            id = run.get<UserData>().id();
            QVERIFY(run.get<UserData>().chipsText() != u"0"_s); // the welcome gifts are there already
            QCOMPARE(run.requests(u"quickSignup"_s), 1);
        }
        HastyRun run(sandbox);
        QCOMPARE(run.signIn(), ResultType::Loaded);
        QCOMPARE(run.get<UserData>().id(), id);
        QCOMPARE(run.requests(u"quickSignup"_s), 1);
    }

    void firstHeartbeat_tellsOfTheLevelAndAsksOnceMore()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QSignalSpy level(&run.get<UserData>(), &UserData::levelChanged);
        QSignalSpy updated(&run.get<Session>(), &Session::sessionUpdated);
        QCOMPARE(run.signIn(), ResultType::Loaded);
        QTRY_COMPARE(updated.size(), 2);
        QTest::qWait(20);
        QCOMPARE(level.size(), 1);
        QCOMPARE(run.requests(u"heartbeat"_s), 2);
    }

    void refusedHeartbeat_givesItsResult_data()
    {
        QTest::addColumn<QByteArray>("script");
        QTest::addColumn<ResultType>("result");
        const auto row = [](const char *name, const char *script, ResultType result) {
            QTest::newRow(name) << QByteArray(script) << result;
        };
        row("deleted", R"({"answer":{"status":400,"Error":{"Code":4}}})", ResultType::Deleted);
        row("banned", R"({"answer":{"status":400,"Error":{"Code":115}}})", ResultType::Banned);
        row("expired", R"({"answer":{"status":400,"Error":{"Code":6}}})", ResultType::Expired);
        row("another code", R"({"answer":{"status":400,"Error":{"Code":7}}})", ResultType::Error);
        row("broken server", R"({"status":500,"answer":{"status":400,"Error":{"Code":4}}})", ResultType::Error);
        row("a web page", R"({"text":"<html></html>"})", ResultType::Error);
        row("nobody", R"({"answer":{"user":{"name":"No id"}}})", ResultType::Error);
        row("no answer", R"({"delayMs":1000,"times":3})", ResultType::Error);
    }

    void refusedHeartbeat_givesItsResult()
    {
        QFETCH(QByteArray, script);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.get<Session>().setSession(u"s-1"_s, 0, {});
        run.script("heartbeat", script.constData());
        QTEST(result(run), "result");
    }

    void thirdFailureInARow_asksThePlayerToSignIn()
    {
        Sandbox sandbox({});
        QList<ResultType> results;
        for (int i = 0; i < 4; ++i) {
            HastyRun run(sandbox);
            run.get<Session>().setSession(u"s-1"_s, 0, {});
            run.script("heartbeat", R"({"status":500})");
            results += result(run);
        }
        QCOMPARE(results, (QList{ResultType::Error, ResultType::Error, ResultType::UserLogin, ResultType::Error}));
    }

    void newGuest_isNotSentToTheFormForEarlierFailures()
    {
        Sandbox sandbox({});
        for (int i = 0; i < 2; ++i) {
            HastyRun run(sandbox);
            run.get<Session>().setSession(u"s-1"_s, 0, {});
            run.script("heartbeat", R"({"status":500})");
            QCOMPARE(result(run), ResultType::Error);
        }
        HastyRun run(sandbox);
        run.get<Session>().clearSession(false);
        QCOMPARE(run.signIn(), ResultType::Loaded);
    }

    void storedLogin_isGivenUpOnlyWhenItIsRefused_data()
    {
        QTest::addColumn<LastSession>("login");
        QTest::addColumn<QByteArray>("path");
        QTest::addColumn<int>("status");
        QTest::addColumn<int>("code");
        QTest::addColumn<bool>("kept");
        const LastSession email{
            .email = u"a@b.example"_s, .lastLoginType = LoginType::Email, .secrets = {.password = u"p"_s}};
        const LastSession facebook{.lastLoginType = LoginType::Facebook, .secrets = {.facebookSsoToken = u"t"_s}};
        const LastSession google{.lastLoginType = LoginType::Google, .secrets = {.googleSsoToken = u"t"_s}};
        const LastSession pavex{.lastLoginType = LoginType::Pavex, .secrets = {.pavexSsoToken = u"t"_s}};
        QTest::newRow("email, wrong") << email << QByteArray("login") << 400 << 100 << false;
        QTest::newRow("email, other") << email << QByteArray("login") << 400 << 110 << true;
        QTest::newRow("facebook, wrong") << facebook << QByteArray("facebookLogin") << 400 << 110 << false;
        QTest::newRow("facebook, other") << facebook << QByteArray("facebookLogin") << 400 << 422 << true;
        QTest::newRow("google, wrong") << google << QByteArray("sso/google") << 400 << 422 << false;
        QTest::newRow("google, other") << google << QByteArray("sso/google") << 400 << 406 << true;
        QTest::newRow("pavex, wrong") << pavex << QByteArray("sso/pavex") << 400 << 406 << false;
        QTest::newRow("pavex, maintenance") << pavex << QByteArray("sso/pavex") << 406 << 0 << true;
    }

    void storedLogin_isGivenUpOnlyWhenItIsRefused()
    {
        QFETCH(LastSession, login);
        QFETCH(QByteArray, path);
        QFETCH(int, status);
        QFETCH(int, code);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.get<Session>().setSession({}, 0, login);
        run.refuse(path, status, code);
        QCOMPARE(QCoro::waitFor(run.get<Session>().createSession()).type, ResultType::UserLogin);
        QTEST(run.get<Session>().lastSession() == login, "kept");
    }

    void lostToken_sendsThePlayerToTheProvider()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.get<Session>().setSession({}, 0, {.lastLoginType = LoginType::Google});
        QSignalSpy needed(&run.get<Session>(), &Session::signInNeeded);
        QCOMPARE(QCoro::waitFor(run.get<Session>().createSession()).type, ResultType::UserLogin);
        QCOMPARE(needed.size(), 1);
        QCOMPARE(run.requests(u"sso/google"_s), 0);
    }

    void reload_isRefusedForFourSeconds_unlessForced()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        auto &session = run.get<Session>();
        QSignalSpy updated(&session, &Session::sessionUpdated);
        QTRY_COMPARE(updated.size(), 1); // for the level
        session.reload();
        QVERIFY(!updated.wait(300));
        session.reload(true);
        QTRY_COMPARE(updated.size(), 2);
        run.get<ServerClock>().set(QDateTime::currentSecsSinceEpoch() + 5);
        session.reload();
        QTRY_COMPARE(updated.size(), 3);
        QTest::qWait(20);
        QCOMPARE(updated.size(), 3);
    }

    void clockThatIsMovedOn_isFollowed()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        auto &clock = run.get<ServerClock>();
        clock.set(QDateTime::currentSecsSinceEpoch() - 90); // what the start was told counts, whatever the answers say
        run.get<Session>().reload(true);
        QTest::qWait(100);
        QVERIFY(qAbs(clock.difference() + 90) < 5);
        sandbox.run([](Backend::Server &server) { server.clock.moveOn(24h); });
        run.get<Session>().reload(true);
        QTRY_VERIFY(qAbs(clock.difference() + 90 - 24 * 3600) < 5);
    }

    void sessionThatEndsDuringPlay_keepsTheCredentials()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        auto &session = run.get<Session>();
        session.setSession(u"old"_s, 0, {.email = u"a@b.example"_s, .lastLoginType = LoginType::Email});
        QSignalSpy ended(&session, &Session::ended);
        session.reload(true);
        QTRY_COMPARE(ended.size(), 1);
        QCOMPARE(ended[0][0], u"login.error_session_desc"_s);
        QVERIFY(!session.hasSession());
        QCOMPARE(session.lastSession().email, u"a@b.example"_s);
    }

    void playerWhoIsSigningIn_isLeftInPeace()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QSignalSpy ended(&run.get<Session>(), &Session::ended);
        run.get<Session>().reload(true);
        QTest::qWait(20);
        QCOMPARE(ended.size(), 0);
    }

    void whatIsPushedDuringAHeartbeat_stays()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        QSignalSpy updated(&run.get<Session>(), &Session::sessionUpdated);
        QTRY_COMPARE(updated.size(), 1);
        auto &parsers = run.get<CoreParsers>();
        parsers.delays = {.wallet = 300ms, .inventory = 300ms};
        run.script("heartbeat", R"({"delayMs":50})");
        run.get<Session>().reload(true);
        parsers.parsePayload(
            Json::parse(R"({"payload":{"user":{"jackpotJoker":77,"wallet":{"chips":7}},"round":{},"winAmount":9}})"));
        parsers.parseInventory(Json::parse(R"({"payload":{"available":{"key":5}}})"));
        run.get<UserData>().setLocaleLong(u"pl_PL"_s);
        QTRY_COMPARE(updated.size(), 2);
        QCOMPARE(run.get<UserData>().localeLong(), u"pl_PL"_s);
        QCOMPARE(run.get<UserData>().walletJoker(), 77);
        QTRY_COMPARE(run.get<UserData>().walletChips(), 7);
        QTRY_COMPARE(run.get<InventoryData>().getAvailable(u"key"_s).toInteger(), 5);
    }

    void whoAsksDuringAReload_hearsOfTheNextOne()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        auto &session = run.get<Session>();
        QSignalSpy updated(&session, &Session::sessionUpdated);
        QTRY_COMPARE(updated.size(), 1);
        QSignalSpy reloaded(&session, &Session::reloaded);
        run.script("heartbeat", R"({"delayMs":50})");
        run.script("heartbeat", R"({"status":500})");
        session.reload(true);
        session.reload(true);
        QTRY_COMPARE(reloaded.size(), 1);
        QCOMPARE(updated.size(), 2);
        QCOMPARE(reloaded[0][0].toBool(), false);
    }

    void loginOfAnEarlierVersion_isReadAndThenProtected()
    {
        LocalStorage::saveJson(Json::parse(R"({"SessionId":"plain-session","ValidUntil":5,"Email":"a@b.example",
            "Password":"plain-password","LastLoginType":1})"),
                               u"LastLogin-DravoAndroid-Local"_s);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        const auto &last = run.get<Session>().lastSession();
        QCOMPARE(last.secrets.sessionId, u"plain-session"_s);
        QCOMPARE(last.secrets.password, u"plain-password"_s);
        QCOMPARE(last.lastLoginType, LoginType::Email);
        QCOMPARE(LocalStorage::loadJson(u"LastLogin-DravoAndroid-Local"_s).toJson(),
                 R"({"ValidUntil":5,"Email":"a@b.example","LastLoginType":1,"MayBeLinked":false,"Protected":1})");
    }

    void loginWhosePasswordWasNotKept_asksThePlayer()
    {
        LocalStorage::saveJson(Json::parse(R"({"Email":"a@b.example","LastLoginType":1,"Protected":1})"),
                               u"LastLogin-DravoAndroid-Local"_s);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QCOMPARE(run.signIn(), ResultType::UserLogin);
        QCOMPARE(run.requests(u"login"_s), 0);
    }

    void unreadableLogin_startsAfresh()
    {
        LocalStorage::saveText(u"x"_s, u"y"_s);
        QFile file(LocalStorage::root() + u"/Saves/LastLogin-DravoAndroid-Local.json"_s);
        QVERIFY(file.open(QIODevice::WriteOnly));
        file.write("{ half a login");
        file.close();
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QCOMPARE(run.signIn(), ResultType::Loaded);
    }

    void storedLogin_belongsToItsServerAndEdition()
    {
        Sandbox sandbox({});
        const auto emailAt = [&](const ConfigOptions &options) {
            return TestRun(sandbox, options).get<Session>().lastSession().email;
        };
        TestRun(sandbox, {.server = u"LIVE"_s}).get<Session>().setSession(u"live"_s, 1, {.email = u"a@b.example"_s});
        QCOMPARE(emailAt({}), QString());
        QCOMPARE(emailAt({.server = u"http://other.example"_s}), QString());
        QCOMPARE(emailAt({.server = u"LIVE"_s, .edition = u"Tovrin"_s}), QString());
        QCOMPARE(emailAt({.server = u"LIVE"_s}), u"a@b.example"_s);
    }

    void guestWithoutAKeychain_keepsTheChosenLanguage()
    {
        Sandbox sandbox({});
        for (int start = 0; start < 2; ++start) {
            SecretStore::write(u"LastLogin-DravoAndroid-Local"_s, {});
            HastyRun run(sandbox);
            QCOMPARE(run.signIn(), ResultType::Loaded);
            QCOMPARE(run.requests(u"user/setLocale"_s), 1);
        }
    }

    void requestBeforeTheFirstAnswer_namesNoDeviceId()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QString body;
        const auto before = std::exchange(Log::hooks().breadcrumb, [&](const QString &message, const Json &data) {
            if (message.startsWith(u"Mapi-request"_s) && message.endsWith(u"/init"_s))
                body = data["post-data"].toText();
        });
        run.signIn();
        Log::hooks().breadcrumb = before;
        QVERIFY2(!body.isEmpty() && !body.contains(u"\"deviceId\""_s), qPrintable(body));
    }

    void migrationToken_isUsedOnce()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        const QString key = u"unityMigrationToken"_s + run.get<Config>().storageSuffix();
        Preferences::storeText(key, u"token"_s);
        QCOMPARE(run.signIn(), ResultType::Loaded);
        QCOMPARE(run.requests(u"loginByMigrationToken"_s), 1);
        QCOMPARE(run.requests(u"quickSignup"_s), 0);
        QVERIFY(!Preferences::hasKey(key));
    }

    void migrationTokenForTheLiveServer_goesToNoOther()
    {
        Preferences::storeText(u"unityMigrationToken"_s, u"token"_s);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        QCOMPARE(run.signIn(), ResultType::Loaded);
        QCOMPARE(run.requests(u"loginByMigrationToken"_s), 0);
        QVERIFY(Preferences::hasKey(u"unityMigrationToken"_s));
    }
};

HOUSE_TEST(SessionTest)
#include "tst_session.moc"
