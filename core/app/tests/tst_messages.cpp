#include "apptest.h"

#include "app/player/inventory.h"
#include "app/push/casinosocket.h"
#include "app/push/coreparsers.h"

class MessagesTest : public QObject
{
    Q_OBJECT

    struct Player {
        App app;
        CasinoSocket &socket;
        UserData &user;

        Player() : socket(fill(app)), user(app.get<UserData>()) { user.setWalletChips(100); }

        void receive(const char *type, const char *payload)
        {
            socket.onMessageReceived(
                Json::object({{"s", "suite"}, {"target", "user"}, {"type", type}, {"payload", Json::parse(payload)}}));
        }
        void win(const char *wallet)
        {
            receive("payload",
                    QByteArray(R"({"user":{"wallet":)").append(wallet) + R"(},"round":{"betAmount":5},"winAmount":9})");
        }

    private:
        static CasinoSocket &fill(App &app)
        {
            addCore(app, {.server = u"http://127.0.0.1:9"_s});
            app.get<CoreParsers>().delays = {.wallet = 100ms, .inventory = 100ms};
            return app.get<CasinoSocket>();
        }
    };

private Q_SLOTS:
    void win_movesTheBalanceLater_andOnlyTheLastOne()
    {
        Player player;
        QSignalSpy moved(&player.user, &UserData::walletChanged);
        player.win(R"({"chips":500})");
        player.win(R"({"chips":900})");
        QCOMPARE(moved.size(), 0);
        QTRY_COMPARE(player.user.walletChips(), 900);
        QCOMPARE(moved.size(), 1);
    }

    void heldBackBalance_neverReplacesANewerOne_data()
    {
        QTest::addColumn<QByteArray>("type");
        QTest::addColumn<QByteArray>("payload");
        QTest::newRow("the next spin") << QByteArray("payload")
                                       << QByteArray(R"({"user":{"wallet":{"chips":300}},"round":{},"winAmount":0})");
        QTest::newRow("a purchase") << QByteArray("wallet") << QByteArray(R"({"user":{"wallet":{"chips":300}}})");
    }

    void heldBackBalance_neverReplacesANewerOne()
    {
        QFETCH(QByteArray, type);
        QFETCH(QByteArray, payload);
        Player player;
        player.win(R"({"chips":500})");
        player.receive(type, payload);
        QCOMPARE(player.user.walletChips(), 300);
        QTest::qWait(150);
        QCOMPARE(player.user.walletChips(), 300);
    }

    void wallet_changesOnlyWhatIsSent()
    {
        Player player;
        player.receive("wallet", R"({"user":{"wallet":{"real":7}}})");
        player.receive("wallet", R"({"user":{"wallet":{}}})");
        player.receive("wallet", R"({"user":{"wallet":{"chips":"many"}}})");
        player.receive("wallet", "[]");
        QCOMPARE(player.user.walletChips(), 100);
        QCOMPARE(player.user.walletReal(), 7);
    }

    void payload_tellsOfLevelRoundAndJackpots()
    {
        Player player;
        auto &parsers = player.app.get<CoreParsers>();
        QSignalSpy bets(&parsers, &CoreParsers::betReceived);
        QSignalSpy jackpots(&parsers, &CoreParsers::jackpotAmountReceived);
        QList<LevelUpReward> rewards;
        connect(&parsers, &CoreParsers::levelUp, this, [&](int level, const auto &won) {
            QCOMPARE(level, 13);
            QCOMPARE(player.user.level(), 13);
            rewards = won;
        });
        player.receive("payload", R"({"user":{"level":13,"levelProgress":0.25,"maxLevel":true,"jackpotJoker":4,
            "jackpotData":{"jackpots":[{"slug":"mega","amount":"12345678901"}]},"levelUp":{"newLevel":13,"cards":{"newCards":[
            {"type":"reward","slug":"chips","amount":5000,"bonusAbs":20},{"type":"Feature","slug":"derby"}]}}},
            "round":{"betAmount":100},"winAmount":0})");
        QCOMPARE(player.user.levelProgress(), 0.25);
        QCOMPARE(player.user.isMaxLevel(), true);
        QCOMPARE(player.user.walletJoker(), 4);
        QCOMPARE(bets.value(0).value(0), 100);
        QCOMPARE(jackpots.value(0).value(1).toLongLong(), 12345678901);
        QCOMPARE(rewards.size(), 2);
        QCOMPARE(rewards[0].difference, 20);
        QCOMPARE(rewards[1].type, LevelUpReward::Type::Feature);
    }

    void inventory_followsALittleLater()
    {
        Player player;
        auto &inventory = player.app.get<InventoryData>();
        player.receive("user-inventory", R"({"active":{},"available":{"slot-race":3}})");
        player.receive("user-inventory", R"({"active":{},"available":{"slot-race":4}})");
        QVERIFY(inventory.available().isEmpty());
        QTRY_COMPARE(inventory.getAvailable(u"slot-race"_s).toInteger(), 4);
    }

    void pushedBalance_arrives_andAfterABreakTheClientAsksForNews()
    {
        forgetEverything();
        Sandbox sandbox({.lively = false});
        TestRun run(sandbox);
        run.signIn();
        auto &socket = run.get<CasinoSocket>();
        socket.pauses = {.steady = 500ms, .first = 2s};
        QSignalSpy caughtUp(&socket, &CasinoSocket::returned);
        socket.connect();
        QVERIFY(QSignalSpy(&socket, &CasinoSocket::socketConnected).wait(HouseTest::patience));
        sandbox.run([](Backend::Server &server) {
            server.push(u"suite_user_wallet"_s, Json::parse(R"({"user":{"wallet":{"chips":12345}}})"));
        });
        QTRY_COMPARE(run.get<UserData>().walletChips(), 12345);

        const auto before = run.requests(u"heartbeat"_s);
        const auto cut = [&] {
            sandbox.run([](Backend::Server &server) { server.sockets.front()->close(); });
            QTRY_COMPARE(socket.socketState(), SocketIo::State::Reconnecting);
            QTRY_COMPARE(socket.socketState(), SocketIo::State::Open);
        };
        cut();
        cut();
        QCOMPARE(caughtUp.size(), 0); // the line has to stand for a while
        QTRY_COMPARE(run.requests(u"heartbeat"_s), before + 1);
        QTRY_COMPARE(run.get<UserData>().walletChips(), 1'000'000);

        const QDeadlineTimer pause(1900);
        cut();
        QTRY_COMPARE(caughtUp.size(), 2);
        QVERIFY(pause.hasExpired());
    }

    void catchingUp_isRarerTheMoreOftenTheLineBreaks()
    {
        forgetEverything();
        Sandbox sandbox({.lively = false});
        TestRun run(sandbox);
        run.signIn();
        auto &socket = run.get<CasinoSocket>();
        socket.pauses = {.steady = 10ms, .first = 100ms, .longest = 400ms};
        QElapsedTimer clock;
        QList<qint64> times;
        connect(&socket, &CasinoSocket::returned, &socket, [&] {
            times += clock.restart();
            socket.connect(); // as before a purchase
        });
        socket.beginToMiss();
        clock.start();
        socket.connect();
        QTRY_COMPARE(times.size(), 5);
        const QList<qint64> least{10, 100, 200, 400, 400};
        for (qsizetype i = 0; i < least.size(); ++i)
            QCOMPARE_GE(times[i], least[i] - 10);

        socket.pauses.longest = 1h; // the pauses would grow on
        socket.pauses.calm = 0ms; // but each begins anew
        QTRY_COMPARE(times.size(), 13);
    }

    void lostConnection_isLookedForWhereTheServerHasMoved()
    {
        forgetEverything();
        Sandbox sandbox({.lively = false});
        TestRun run(sandbox);
        run.signIn();
        auto &socket = run.get<CasinoSocket>();
        const auto moved = Json::object({{"casinoSocket", Json::object({{"host", "127.0.0.1"}, {"port", 9}})}});
        run.script("heartbeat", Json::object({{"change", Json::object({{"socketConfigs", moved}})}}));
        run.get<Session>().reload(true);
        QTRY_COMPARE(socket.socketUri().port(), 9);
        socket.connect();
        QTRY_COMPARE(socket.socketState(), SocketIo::State::Reconnecting);
        run.get<Session>().reload(true);
        QTRY_COMPARE(socket.socketState(), SocketIo::State::Open);
    }

    void channel_keepsItsFirstHandler_andOneThatFailsHarmsNobody()
    {
        Player player;
        QStringList got;
        player.socket.addParser(u"_user_clubs"_s, [&](const Json &) {
            got += u"first"_s;
            throw std::runtime_error("odd message");
        });
        player.socket.addParser(u"_user_clubs"_s, [&](const Json &) { got += u"second"_s; });
        QString crumbs;
        Log::hooks().breadcrumb
            = [&](const QString &text, const Json &metadata) { crumbs += text + metadata.toText(); };
        QSignalSpy all(&player.socket, &CasinoSocket::messageReceived);
        player.socket.onMessageReceived(
            Json::parse(R"({"target":"user","type":"clubs","payload":{"event":"chat","text":"our secret"}})"));
        Log::hooks().breadcrumb = {};
        QVERIFY(crumbs.contains(u"_user_clubs"_s) && crumbs.contains(u"chat"_s));
        QVERIFY(!crumbs.contains(u"secret"_s));
        player.socket.onMessageReceived(Json::object({{"s", nullptr}, {"target", "broadcast"}, {"type", "clubs"}}));
        QCOMPARE(got, QStringList{u"first"_s});
        QCOMPARE(all.size(), 2);
    }
};

HOUSE_TEST(MessagesTest)
#include "tst_messages.moc"
