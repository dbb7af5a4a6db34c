#include "app/main.h"
#include "features/slots/play/playscene.h"
#include "framework/games/gamepage.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "sandbox/server.h"
#include "tests/hand.h"
#include "tests/housetest.h"

#include <QDir>
#include <QJSEngine>
#include <QProcess>
#include <QSslCertificate>
#include <QSslKey>
#include <QSslServer>
#include <QStandardPaths>
#include <QTemporaryDir>

#include <csignal>

using namespace Qt::StringLiterals;
using State = BaseScenes::State;

/// A feature with something to show beside a game.
struct Race : TeaserSource {
    QString name() const override { return u"race"_s; }
    bool isEnabled() const override { return true; }
    QList<Teaser> shownTeasers() const override { return {{Teaser::Type::Game, u"test/sidepanel"_s}}; }
};

/// The road from the lobby into a game and back, with a real page, and everything that can go wrong on it.
class PlayTest : public QObject
{
    Q_OBJECT

    Sandbox m_sandbox{{.lively = false}};
    std::unique_ptr<Main> m_main;
    BaseScenes *m_scenes = nullptr;
    Race m_race;

    template <class Service>
    Service &get() const
    {
        return m_main->app().get<Service>();
    }
    void turn(const QString &name, const QString &value)
    {
        m_sandbox.run([&](Backend::Server &server) { server.switches.turn(name, value); });
    }
    /// What the next requests of that path meet.
    void script(const char *path, const char *what)
    {
        m_sandbox.run([&](Backend::Server &server) {
            server.scripts.add(Backend::Script::from(Json::parse(what).with("path", path)));
        });
    }
    /// Until it lets them go the client waits for all that it asks.
    void holdAnswers(bool holds)
    {
        m_sandbox.run([holds](Backend::Server &server) {
            server.holdsAnswers = holds;
            for (const auto &send : std::exchange(server.heldAnswers, {}))
                send();
        });
    }
    qsizetype requests(const QString &path)
    {
        qsizetype count = 0;
        m_sandbox.run([&](Backend::Server &server) { count = server.requests.count(path); });
        return count;
    }
    QStringList popups() const
    {
        QStringList addresses;
        for (const auto *scene : get<ScenesManager>().scenes()) {
            if (scene->kind() == Scene::Kind::Popup && !scene->isClosing())
                addresses += scene->address();
        }
        return addresses;
    }
    void press(Qt::Key key) { QTest::keyClick(get<Stage>().item()->window(), key); }
    void open(const QString &game) { m_scenes->goToPlayScene(game); }
    /// "Playing dino-derby", "Lobby with a message", "Loading dino-derby failed"
    QString standing()
    {
        const auto state = QMetaEnum::fromType<State>().valueToKey(int(m_scenes->state()));
        auto text = QString::fromLatin1(state) + (m_scenes->game().isEmpty() ? QString() : u' ' + m_scenes->game());
        if (m_scenes->hasFailed())
            text += u" failed"_s;
        if (get<ScenesManager>().isSceneOpen(u"common/scenes/error"_s))
            text += u" with a message"_s;
        return text;
    }
    static QQuickItem *find(QQuickItem *item, const std::function<bool(const QQuickItem *)> &fits)
    {
        if (fits(item))
            return item;
        for (auto *child : item->childItems()) {
            if (auto *found = find(child, fits))
                return found;
        }
        return nullptr;
    }
    QQuickItem *page() const
    {
        return find(get<Stage>().item(), [](auto *item) { return item->inherits("QQuickWebEngineView"); });
    }
    /// What a script on the page gives.
    QString ask(const QString &script)
    {
        auto *view = page();
        if (!view)
            return u"no page"_s;
        auto *engine = qmlEngine(view);
        auto answer = engine->newObject();
        engine
            ->evaluate(
                u"((view, script, answer) => view.runJavaScript(script, value => answer.value = String(value)))"_s)
            .call({engine->newQObject(view), script, answer});
        const bool answered = QTest::qWaitFor([&] { return answer.hasProperty(u"value"_s); }, HouseTest::patience);
        return answered ? answer.property(u"value"_s).toString() : u"no answer"_s;
    }
    /// "open a, wait 200, home" and so on.
    void run(const QString &steps)
    {
        for (const auto &step : steps.split(u", "_s)) {
            const auto what = step.section(u' ', 1);
            const auto verb = step.section(u' ', 0, 0);
            if (verb == u"open")
                open(what);
            else if (verb == u"play")
                get<GamesManager>().playGame(what);
            else if (verb == u"wait")
                QTest::qWait(what.toInt());
            else if (verb == u"home")
                m_scenes->goToLobbyScene();
            else if (verb == u"pages")
                turn(u"play.page"_s, what);
            else if (verb == u"kill")
                ::kill(pid_t(page()->property("renderProcessPid").toLongLong()), SIGKILL);
            else if (verb == u"lead")
                ask(u"setTimeout(() => location.href = 'http://127.0.0.1:9/'); 0"_s);
            else if (verb == u"until")
                QTRY_COMPARE(standing(), what);
            else
                QFAIL(qPrintable(u"unknown step "_s + verb));
        }
    }

private Q_SLOTS:
    void initTestCase()
    {
        qputenv("QTWEBENGINE_CHROMIUM_FLAGS", "--use-fake-device-for-media-stream"); // there is a camera to refuse
        QVERIFY(m_sandbox.start());
        m_main = std::make_unique<Main>(Options{.config = {.server = m_sandbox.url()}});
        m_scenes = &get<BaseScenes>();
        QTRY_VERIFY(get<ScenesManager>().isSceneOpen(u"lobby/scenes/lobby"_s));
        // The first page wakes the web engine, which is measured elsewhere.
        run(u"open dino-derby, until Playing dino-derby, home, until Lobby"_s);
    }
    void cleanupTestCase() { m_main.reset(); }

    void cleanup()
    {
        m_sandbox.run([](Backend::Server &server) {
            server.scripts.clear();
            server.switches.turn(u"play.page"_s, u"works"_s);
            server.switches.turn(u"play.request"_s, u"works"_s);
        });
        get<ScenesManager>().closeAllPopupScenes();
        m_scenes->goToLobbyScene();
        QTRY_COMPARE(standing(), u"Lobby"_s);
    }

    void everyRoad_endsWhereItShould_data()
    {
        QTest::addColumn<QString>("path"); // of a request that goes wrong
        QTest::addColumn<QString>("what");
        QTest::addColumn<QString>("steps");
        QTest::addColumn<QString>("end");
        const auto row = [](const char *name, const char *path, const char *what, const char *steps, const char *end) {
            QTest::newRow(name) << QString::fromLatin1(path) << QString::fromLatin1(what) << QString::fromLatin1(steps)
                                << QString::fromLatin1(end);
        };
        const char *message = "Lobby with a message";
        const char *playing = "Playing dino-derby";
        const char *other = "Playing honey-heist";
        row("play refused", "play", R"({"answer": {"status": 400}})", "open dino-derby", message);
        row("play refused before the bet", "play", R"({"answer": {"status": 400}})", "play dino-derby", message);
        row("a slow line", "play", R"({"delayMs": 4000})", "open dino-derby, wait 3000", playing);
        row("play answered for no known game", "play", R"({"change": {"gameSession": {"gameId": "x"}}})",
            "open dino-derby", message);
        row("a page that is a file", "play", R"({"change": {"gameSession": {"url": "file:///etc/passwd"}}})",
            "open dino-derby", message);
        row("the line breaks once", "play", R"({"drop": true})", "open dino-derby, wait 2000", playing);
        row("page missing", "slot/dino-derby", R"({"text": "no", "status": 404})", "open dino-derby",
            "Loading dino-derby failed");
        row("page cut off", "slot/dino-derby", R"({"drop": true, "times": 9})", "open dino-derby",
            "Loading dino-derby failed");
        row("a page that ends itself", "", "", "pages dies, open dino-derby", "Loading dino-derby failed");
        row("a page that ends soon", "", "", "open dino-derby, until Playing dino-derby, kill",
            "Loading dino-derby failed");
        row("a page that leads on to a dead server", "", "", "open dino-derby, until Playing dino-derby, lead",
            "Loading dino-derby failed");
        row("unknown game", "", "", "open nothing", "Lobby");
        row("another game while one opens", "play", R"({"delayMs": 800})",
            "open dino-derby, wait 100, open honey-heist", other);
        row("home while it opens", "play", R"({"delayMs": 500})", "open dino-derby, wait 100, home, wait 1500",
            "Lobby");
        row("home, and the same again", "play", R"({"delayMs": 700})",
            "open dino-derby, wait 100, home, wait 50, open dino-derby", playing);
        row("a tap during the way back", "", "",
            "open dino-derby, until Playing dino-derby, home, wait 700, open honey-heist", other);
        row("another game from a game", "", "", "open dino-derby, until Playing dino-derby, open honey-heist", other);
    }
    void everyRoad_endsWhereItShould()
    {
        QFETCH(QString, path);
        QFETCH(QString, what);
        QFETCH(QString, steps);
        QFETCH(QString, end);
        if (!path.isEmpty())
            script(path.toUtf8(), what.toUtf8());
        run(steps);
        QTRY_COMPARE(standing(), end);
        QTest::qWait(200);
        QCOMPARE(standing(), end);
        if (m_scenes->state() == State::Playing)
            QCOMPARE(ask(u"location.pathname"_s), u"/slot/"_s + m_scenes->game());
    }

    void pageThatEndsWhileItIsStillCovered_offersAnotherTry()
    {
        const auto &games = get<GamesManager>().games();
        open(std::ranges::find_if(games, &Game::drawsLate)->slug);
        QTRY_VERIFY(page() && page()->property("url").toUrl().path().contains(u"slot"_s));
        QTRY_COMPARE(ask(u"location.pathname.includes('slot') && document.readyState"_s), u"complete"_s);
        run(u"wait 300, kill"_s);
        QTRY_VERIFY(m_scenes->hasFailed());
    }

    void ofTwoTapsAtOnce_theLastCounts()
    {
        run(u"play dino-derby, play honey-heist, wait 1000"_s);
        QCOMPARE(popups().size(), 1);
        const auto *question = get<ScenesManager>().scene(popups().first());
        QCOMPARE(question->parameter().toMap()[u"game"_s].toString(), u"honey-heist"_s);
    }

    void slowStart_saysSoAndCanBeGivenUp()
    {
        const QStringList hint{u"play/scenes/stillopening"_s};
        holdAnswers(true);
        run(u"play dino-derby"_s);
        QTRY_COMPARE(popups(), hint);
        press(Qt::Key_Escape);
        QTRY_COMPARE(get<GamesManager>().startingGame(), QString());
        holdAnswers(false);
        run(u"wait 1000"_s);
        QCOMPARE(popups(), QStringList());

        holdAnswers(true);
        run(u"play dino-derby"_s);
        QTRY_COMPARE(popups(), hint);
        holdAnswers(false);
        QTRY_VERIFY(popups().join(u' ').endsWith(u"betselect"_s) && popups().size() == 1);
    }

    void questionOfAPage_isThePlayersToAnswer_andBackLeavesTheGameAfterwards()
    {
        run(u"open dino-derby, until Playing dino-derby"_s);
        for (const auto &[button, answer] : {std::pair(2, u"false"_s), {1, u"true"_s}}) {
            ask(u"setTimeout(() => window.bought = confirm('Buy the bonus?'))"_s);
            QTRY_COMPARE(popups(), QStringList{u"confirmation/confirmation"_s});
            get<ScenesManager>().scene(popups().first())->closeScene(button);
            QTRY_COMPARE(ask(u"window.bought"_s), answer);
        }
        QTRY_VERIFY(!get<ScenesManager>().isPopUpVisible()); // the page may be quicker than the popup's way out
        QTRY_VERIFY(!get<Stage>().isShielded()); // it went by itself
        Hand::tap(*page()->window(), page()->mapToScene({60, 60}).toPoint());
        QTRY_VERIFY(page()->hasActiveFocus() || page()->isAncestorOf(page()->window()->activeFocusItem()));
        press(Qt::Key_Back);
        run(u"until Lobby"_s);
    }

    void page_keepsItsFilesAndHasFramesOfItsOwn()
    {
        run(u"open dino-derby, until Playing dino-derby"_s);
        QVERIFY(!page()->property("profile").value<QObject *>()->property("offTheRecord").toBool());
        ask(uR"(window.heard = 0; onmessage = () => ++heard;
            const html = '<script>parent.postMessage(1, "*")</script>';
            for (const src of ['data:text/html,' + html, URL.createObjectURL(new Blob([html], {type: 'text/html'}))])
                document.body.append(Object.assign(document.createElement('iframe'), {src}));
            0)"_s);
        QTRY_COMPARE(ask(u"heard"_s), u"2"_s);
    }

    void pageThatEndsAfterAWhile_isOpenedAnew()
    {
        run(u"open dino-derby, until Playing dino-derby, wait 10500, kill, until Loading dino-derby"_s);
        QVERIFY(m_scenes->isInterrupted());
        run(u"until Playing dino-derby"_s);
        QVERIFY(ask(u"game.token"_s).size() > 10);
    }

    void featureThatStartsAGame_standsBesideItsPage()
    {
        get<TeaserManager>().add(&m_race);
        m_scenes->goToPlayScene(u"dino-derby"_s, 0, {{u"event"_s, m_race.name()}});
        run(u"until Playing dino-derby"_s);
        const auto pageArea = [this] { return page()->mapRectToScene(page()->boundingRect()); };
        const auto alone = pageArea();
        const auto sidePanel = [this] {
            return find(get<Stage>().item(), [](auto *item) { return item->objectName() == u"side panel"; });
        };
        QTRY_VERIFY(sidePanel());
        const auto *panel = sidePanel();
        const auto panelArea = panel->mapRectToScene(panel->boundingRect());
        QTRY_VERIFY(panel->isVisible() && pageArea().width() < alone.width());
        QVERIFY(!pageArea().intersects(panelArea));

        get<TeaserManager>().remove(&m_race); // the feature ends while the player plays
        QTRY_COMPARE(pageArea(), alone);
        QCOMPARE(standing(), u"Playing dino-derby"_s);
    }

    void panelOfATileAmongAllFeatures_comesIntoSight()
    {
        const auto allFeatures = u"featurebar/scenes/featurebarscene"_s;
        get<TeaserManager>().add(&m_race);
        run(u"open dino-derby, until Playing dino-derby"_s);
        QVERIFY(get<ScenesManager>().showOverlayScene(allFeatures));
        get<PlayScene>().showGameTeaser(m_race.name());
        QVERIFY(!get<ScenesManager>().isSceneOpen(allFeatures));
        QCOMPARE(get<PlayScene>().panelTeaser().view, u"test/sidepanel"_s);
        get<TeaserManager>().remove(&m_race);
    }

    void pages_reachNothingButTheWeb()
    {
        QFile trap(QStringLiteral(TRAP_PAGE));
        QVERIFY(trap.open(QFile::ReadOnly));
        const QTemporaryDir folder;
        const auto picture = folder.filePath(u"picture.png"_s);
        QImage image(32, 32, QImage::Format_RGB32);
        image.fill(Qt::red);
        QVERIFY(image.save(picture));
        const auto html = QString::fromUtf8(trap.readAll().replace("@PICTURE@", picture.toUtf8()));
        script("slot/dino-derby", Json::object({{"text", html}}).toJson());
        const auto downloads = QStandardPaths::writableLocation(QStandardPaths::DownloadLocation);
        const auto before = QDir(downloads).entryList();

        run(u"open dino-derby, until Playing dino-derby"_s);
        QTest::qWait(600); // the cover lifts
        const auto middle = page()->mapToScene(QPointF(page()->width(), page()->height()) / 2).toPoint();
        Hand::tap(*page()->window(), middle);
        QTRY_COMPARE(ask(u"open_wishes"_s), u"0"_s);
        QCOMPARE(ask(u"reached.join()"_s), QString());
        QCOMPARE(QDir(downloads).entryList(), before);
        QCOMPARE(standing(), u"Playing dino-derby"_s);
    }

    void badCertificate_isRefused()
    {
        const QTemporaryDir folder;
        const auto key = folder.filePath(u"key.pem"_s);
        const auto certificate = folder.filePath(u"certificate.pem"_s);
        QCOMPARE(QProcess::execute(u"openssl"_s,
                                   {u"req"_s, u"-x509"_s, u"-nodes"_s, u"-newkey"_s, u"rsa:2048"_s, u"-subj"_s,
                                    u"/CN=127.0.0.1"_s, u"-keyout"_s, key, u"-out"_s, certificate}),
                 0);
        QFile keyFile(key);
        QVERIFY(keyFile.open(QFile::ReadOnly));
        auto secure = QSslConfiguration::defaultConfiguration();
        secure.setPrivateKey(QSslKey(&keyFile, QSsl::Rsa));
        secure.setLocalCertificateChain(QSslCertificate::fromPath(certificate));
        QSslServer server;
        server.setSslConfiguration(secure);
        QVERIFY(server.listen(QHostAddress::LocalHost));
        QByteArray received;
        connect(&server, &QTcpServer::pendingConnectionAvailable, &server, [&] {
            auto *socket = server.nextPendingConnection();
            connect(socket, &QTcpSocket::readyRead, socket, [&received, socket] {
                received += socket->readAll();
                socket->write("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\ntrap");
            });
        });
        const auto url = u"https://127.0.0.1:%1/slot?token=secret"_s.arg(server.serverPort());
        const auto session = Json::object({{"gameSession", Json::object({{"url", url}})}});
        script("play", Json::object({{"change", session}}).toJson());
        run(u"open dino-derby, until Loading dino-derby failed"_s);
        QCOMPARE(received, QByteArray());
    }
};

HOUSE_TEST(PlayTest)
#include "sandbox/sandbox.h"
#include "tst_play.moc"
