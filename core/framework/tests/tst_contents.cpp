#include "app/player/format.h"
#include "assets/content/downloads.h"
#include "core/app/tests/apptest.h"
#include "foundation/richtext.h"
#include "framework/content/remoteassets.h"
#include "framework/games/game.h"
#include "framework/texts/localization.h"
#include "sandbox/games/catalogue.h"

#include <QTcpServer>
#include <QTcpSocket>

namespace {

const QString picture = u"games-live/dino-derby/thumbnail.png"_s;

/// A start of the client with what earlier ones have left on disk.
struct Start : TestRun {
    explicit Start(Sandbox &sandbox, const char *checksum = "dravo-1", const ConfigOptions &options = {})
        : TestRun(sandbox, options)
    {
        app.add<Downloads>(app.scope());
        app.add<LocalizationManager>();
        app.add<RemoteAssets>();
        if (checksum)
            QCoro::waitFor(get<RemoteAssets>().loadContentVersions(sandbox.url(), QString::fromLatin1(checksum)));
    }
    void loadTexts(const char *locale)
    {
        QCoro::waitFor(get<LocalizationManager>().load(sandbox.url(), QString::fromLatin1(locale)));
    }
    QString close() { return get<LocalizationManager>().translated(u"div.close"_s); }
    QImage load(const QString &address) { return QCoro::waitFor(get<RemoteAssets>().load(address)); }
};

/// Everything that is asked for lies elsewhere.
struct Maze {
    QTcpServer server;
    int requests = 0;

    Maze()
    {
        server.listen(QHostAddress::LocalHost);
        QObject::connect(&server, &QTcpServer::newConnection, &server, [this] {
            auto *socket = server.nextPendingConnection();
            QObject::connect(socket, &QTcpSocket::readyRead, socket, [this, socket] {
                socket->readAll();
                socket->write("HTTP/1.1 302 Found\r\nLocation: /" + QByteArray::number(++requests)
                              + "\r\nContent-Length: 0\r\n\r\n");
            });
        });
    }
};

} // namespace

class ContentsTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void init() { QDir(LocalStorage::root()).removeRecursively(); }

    void texts_areTheLastGoodOnes_whenAWebPageComesInTheirPlace()
    {
        Sandbox sandbox({.lively = false});
        {
            Start first(sandbox);
            first.loadTexts("de_DE");
            QCOMPARE(first.close(), u"Schließen"_s);
        }
        sandbox.run([](Backend::Server &server) { server.switches.turn(u"network.hotel"_s, u"on"_s); });
        for (int start = 0; start < 2; ++start) {
            Start inHotel(sandbox);
            inHotel.loadTexts("de_DE");
            QCOMPARE(inHotel.close(), u"Schließen"_s);
        }
        Start abroad(sandbox); // whose language was never there
        abroad.loadTexts("pl_PL");
        QCOMPARE(abroad.close(), u"Zamknij"_s); // our own
        QCOMPARE(abroad.get<LocalizationManager>().localeLong(), u"pl_PL"_s);
        sandbox.run([](Backend::Server &server) { server.switches.turn(u"network.hotel"_s, u"off"_s); });
        const auto po = Json::object({{"text", "msgid \"Close\"\nmsgstr \"Koniec\""}});
        abroad.script("localization/pl_PL/default.po", po);
        abroad.get<LocalizationManager>().follow(u"pl_PL"_s);
        QTRY_COMPARE(abroad.close(), u"Koniec"_s);
        abroad.script("localization/en_GB/default.po", R"({"status":404})");
        abroad.get<LocalizationManager>().follow(u"en_GB"_s);
        QTRY_COMPARE(abroad.close(), u"Close"_s);
        abroad.get<LocalizationManager>().follow(u"en_GB"_s); // as every heartbeat does
        QTest::qWait(50);
        QCOMPARE(abroad.requests(u"localization/en_GB/default.po"_s), 1); // it isn't there, and won't be
    }

    void language_thatFailed_isTriedAgain_andOfSeveralInARowTheLastOneStays()
    {
        Sandbox sandbox({.lively = false});
        Start run(sandbox);
        run.loadTexts("en_GB");
        auto &texts = run.get<LocalizationManager>();
        run.script("localization/pl_PL/default.po", R"({"status":503,"text":"busy"})");
        texts.follow(u"pl_PL"_s);
        QTRY_COMPARE(run.requests(u"localization/pl_PL/default.po"_s), 1);
        QTest::qWait(50);
        QCOMPARE(run.close(), u"Zamknij"_s); // our own meanwhile

        run.script("localization/pl_PL/default.po", R"({"delayMs":200})");
        texts.follow(u"pl_PL"_s); // as every heartbeat does
        texts.follow(u"de_DE"_s);
        QTRY_COMPARE(texts.localeLong(), u"de_DE"_s);
        QTest::qWait(300);
        QCOMPARE(run.close(), u"Schließen"_s);
        run.script("localization/pl_PL/default.po", R"({"delayMs":100})");
        texts.follow(u"pl_PL"_s);
        texts.follow(u"de_DE"_s); // and back again
        QTest::qWait(200);
        QCOMPARE(texts.localeLong(), u"de_DE"_s);
        texts.follow(u"pl_PL"_s);
        QTRY_COMPARE(texts.localeLong(), u"pl_PL"_s);
    }

    void americans_readEnglishTexts_withTheirOwnDates()
    {
        Sandbox sandbox({.lively = false});
        Start run(sandbox, nullptr, {.locale = u"en_US"_s});
        run.loadTexts("en_GB");
        const auto &texts = run.get<LocalizationManager>();
        const QDate day(2026, 8, 1);
        QCOMPARE(texts.culture().toString(day, QLocale::ShortFormat), u"8/1/26"_s);
        QCOMPARE(Format::date(day.startOfDay()), u"8/1/26"_s);
    }

    void keysThatTheServerLacks_keepOurTextsAndTranslations()
    {
        Sandbox sandbox({.lively = false});
        Start run(sandbox);
        run.script("localization/textmapping2.ini", R"({"text":"[div]\nok=<b>Hi</b> {name}"})");
        run.script("localization/de_DE/default.po", Json::object({{"text", "msgid \"a\"\nmsgstr \"b\""}}));
        run.loadTexts("de_DE");
        QCOMPARE(run.close(), u"Schließen"_s);
        const auto &texts = run.get<LocalizationManager>();
        const auto greeting = texts.translated(u"div.ok"_s, {{u"name"_s, u"<b>x"_s}});
        QCOMPARE(RichText::markupOf(greeting), u"<b>Hi</b> &lt;b>x"_s);
        QCOMPARE(texts.named(u"lobby.category_sea-games"_s, u"sea-games"_s), u"Sea games"_s);
    }

    void text_forASingleThing_standsWhereItsNumberIsOne()
    {
        Sandbox sandbox({.lively = false});
        Start run(sandbox);
        run.loadTexts("de_DE");
        const auto spins = [&](const QVariant &amount) {
            return run.get<LocalizationManager>().translated(u"rewards.booster_spins"_s, {{u"amount"_s, amount}});
        };
        QCOMPARE(spins(1), u"1 Spin"_s);
        QCOMPARE(spins(u"1"_s), u"1 Spin"_s);
        QCOMPARE(spins(21), u"21 Spins"_s);
        const auto price = run.get<LocalizationManager>().translated(u"symbols.buy_packs_for"_s,
                                                                     {{u"count"_s, 1}, {u"amount"_s, 30}});
        QCOMPARE(price, u"1 für 30 Joker"_s);
    }

    void versions_areAskedForOncePerChecksum_andOnlyGoodOnesAreKept()
    {
        Sandbox sandbox({.lively = false});
        const auto asked = [](Start &run) { return run.requests(u"app_production/cv.json"_s); };
        const auto version = [](Start &run) {
            const auto &versions = run.get<RemoteAssets>().versions();
            return versions.versionOf(versions.resolved(picture));
        };
        Start first(sandbox, nullptr);
        first.script("app_production/cv.json", R"({"text":"<html>Hotel</html>"})");
        QCoro::waitFor(first.get<RemoteAssets>().loadContentVersions(sandbox.url(), u"dravo-1"_s));
        QCOMPARE(asked(first), 2);
        QVERIFY(!version(first).isEmpty());
        Start second(sandbox);
        QCOMPARE(asked(second), 2);
        QCOMPARE(version(second), version(first));

        second.script("app_production/cv.json", R"({"times":2,"status":503,"text":"busy"})");
        Start third(sandbox, "dravo-2");
        QCOMPARE(version(third), version(first));
        Start fourth(sandbox, "dravo-2");
        QCOMPARE(asked(fourth), 5);
    }

    void picture_isThereWithoutANetwork_andNewWhenPublished()
    {
        Sandbox sandbox({.lively = false});
        const auto old = Start(sandbox).load(picture);
        QVERIFY(!old.isNull());
        QTRY_COMPARE(QDir(LocalStorage::root() + u"/Cache/Images"_s).entryList(QDir::Files).size(), 1);

        for (const auto *checksum : {"dravo-1", "dravo-2"}) {
            Start offline(sandbox, nullptr);
            offline.script("*", R"({"drop":true,"times":1000})");
            QCoro::waitFor(
                offline.get<RemoteAssets>().loadContentVersions(sandbox.url(), QString::fromLatin1(checksum)));
            QCOMPARE(offline.load(picture), old);
        }
        sandbox.run([](Backend::Server &server) {
            server.scripts.clear();
            server.switches.turn(u"network.publish"_s, {});
        });
        const auto fresh = Start(sandbox, "dravo-2").load(picture);
        QVERIFY(!fresh.isNull() && fresh != old);
    }

    void brokenPicture_isNotKept_andAskedForAgain()
    {
        Sandbox sandbox({.lively = false});
        Start run(sandbox);
        const auto path = "app_production/" + picture.toLatin1();
        run.script(path, R"({"text":"<html>Hotel</html>"})");
        QVERIFY(run.load(picture).isNull());
        run.script(path, R"({"half":true})");
        QVERIFY(run.load(picture).isNull());
        QVERIFY(!run.load(picture).isNull());
    }

    void pictureThatThePlayerComesBackTo_isTheNextToLoad()
    {
        Sandbox sandbox({.lively = false});
        Start run(sandbox);
        QStringList games;
        sandbox.run([&](Backend::Server &server) {
            for (const auto &game : Backend::Catalogue::get().games().first(12))
                games += game.slug;
            for (int first = 0; first < 6; ++first) // one after the other makes room
                server.scripts.add(
                    Backend::Script::from(Json::object({{"path", "*"}, {"delayMs", 1000 + 100 * first}})));
        });
        const auto asked = [&] {
            QStringList paths;
            sandbox.run([&](Backend::Server &server) { paths = server.requests.filter(u"games-live"_s); });
            return paths;
        };
        int arrived = 0;
        const auto load = [&](const QString &game) {
            start([](Start &run, QString game, int &arrived) -> QCoro::Task<> {
                co_await run.get<RemoteAssets>().load(Game::artOf(game, Game::Art::Thumbnail));
                ++arrived;
            }(run, game, arrived));
        };
        for (const auto &game : std::as_const(games))
            load(game);
        QTRY_COMPARE(asked().size(), 6);
        QTest::qWait(200); // by then the others wait
        const auto underWay = asked().join(u' ');
        const auto again = *std::ranges::find_if(games, [&](const auto &game) { return !underWay.contains(game); });
        load(again);
        QTRY_COMPARE(arrived, 13);
        QVERIFY2(asked().value(6).contains(again), qPrintable(again + u" in "_s + asked().join(u' ')));
    }

    void redirects_haveAnEnd()
    {
        Sandbox sandbox({.lively = false});
        Start run(sandbox);
        Maze maze;
        QVERIFY(run.load(u"http://127.0.0.1:%1/picture.png"_s.arg(maze.server.serverPort())).isNull());
        QVERIFY2(maze.requests > 1 && maze.requests <= 20, qPrintable(QString::number(maze.requests)));
    }
};

HOUSE_TEST(ContentsTest)
#include "tst_contents.moc"
