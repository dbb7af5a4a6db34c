#pragma once

#include "app/main.h"
#include "app/player/datamanager.h"
#include "app/push/casinosocket.h"
#include "app/session/session.h"
#include "framework/features/featurelist.h"
#include "framework/start/startup.h"
#include "sandbox/sandbox.h"
#include "sandbox/server.h"
#include "services/frameworkmanager.h"
#include "tests/housetest.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

/// A whole client that stands ready and shows nothing, with a backend of its own.
struct TestClient {
    Sandbox sandbox{Sandbox::Options{.lively = false}};
    std::unique_ptr<Main> main;

    TestClient() { sandbox.start(); }

    void start()
    {
        main = std::make_unique<Main>(Options{.lobby = false, .config = {.server = sandbox.url()}});
        QTRY_VERIFY(get<StartUp>().isStarted());
        QCoreApplication::sendPostedEvents(&get<ScenesManager>()); // what is queued may open from now on
        QTRY_VERIFY(hearsPushes());
        QTRY_VERIFY(!get<FeatureList>().isAnyStarting());
    }
    /// In cleanupTestCase(): what it still has to say is said to the test.
    void stop() { main.reset(); }
    bool hearsPushes()
    {
        bool connected = false;
        sandbox.run([&](Backend::Server &server) { connected = !server.sockets.empty(); });
        return connected && get<CasinoSocket>().socketState() == SocketIo::State::Open;
    }

    template <class Service>
    Service &get() const
    {
        return main->app().get<Service>();
    }
    void heartbeat()
    {
        QSignalSpy received(&get<DataManager>(), &DataManager::heartbeatReceived);
        get<Session>().reload(true);
        QVERIFY(received.wait(HouseTest::patience));
    }

    /// From now on the store's sheet ends at once with "paid", "later", "declined", or "" for closed.
    void answerSheets(const QString &answer) const
    {
        get<FrameworkManager>().prompts().setAsk([answer](const QString &, const QVariantMap &) {
            return [](QVariant answer) -> QCoro::Task<QVariant> { co_return answer; }(answer);
        });
    }

    /// As on the sandbox's page.
    void turn(const QString &name, const QString &value = {})
    {
        bool turned = false;
        sandbox.run([&](Backend::Server &server) { turned = server.switches.turn(name, value); });
        QVERIFY2(turned, qPrintable(name));
    }
    /// The next request of that path meets this, in the words of the sandbox's control interface.
    void script(const char *path, const char *what)
    {
        const auto script = Json::parse(what).with("path", path);
        sandbox.run([&](Backend::Server &server) { server.scripts.add(Backend::Script::from(script)); });
    }
    qsizetype requests(const QString &path)
    {
        qsizetype count = 0;
        sandbox.run([&](Backend::Server &server) { count = server.requests.count(path); });
        return count;
    }
};
