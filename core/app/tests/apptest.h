#pragma once

#include "app/backend/serverclock.h"
#include "app/session/session.h"
#include "core/app/core.h"
#include "core/foundation/localstorage.h"
#include "core/foundation/log.h"
#include "sandbox/server.h"
#include "tests/housetest.h"

#include <QDir>
#include <QSignalSpy>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// A run of the client's core against a backend of its own.
struct TestRun {
    static constexpr ApiTimes times{.connect = 10s, .answer = 20s, .firstRetry = 10ms, .secondRetry = 20ms};

    Sandbox &sandbox;
    App app;

    explicit TestRun(Sandbox &sandbox, const ConfigOptions &options = {}, const ApiTimes &apiTimes = times)
        : sandbox(sandbox)
    {
        QCoreApplication::setApplicationVersion(u"2.4.9"_s);
        sandbox.start();
        auto config = options;
        if (config.server.isEmpty())
            config.server = sandbox.url();
        addCore(app, config, apiTimes);
    }

    template <class Service>
    Service &get()
    {
        return app.get<Service>();
    }

    /// The next requests of that path meet this, in the words of the sandbox's control interface.
    void script(const char *path, const Json &what)
    {
        sandbox.run(
            [&](Backend::Server &server) { server.scripts.add(Backend::Script::from(what.with("path", path))); });
    }
    void script(const char *path, const char *what) { script(path, Json::parse(what)); }
    void refuse(const char *path, int status, int code)
    {
        const auto answer = Json::object({{"status", status}, {"Error", Json::object({{"Code", code}})}});
        script(path, Json::object({{"answer", answer}}));
    }

    qsizetype requests(const QString &path)
    {
        qsizetype count = 0;
        sandbox.run([&](Backend::Server &server) { count = server.requests.count(path); });
        return count;
    }

    Session::SessionResultType signIn()
    {
        return QCoro::waitFor([](App &app) -> QCoro::Task<Session::SessionResultType> {
            auto &session = app.get<Session>();
            co_await app.get<DataManager>().loadInitialAndRemoteConfig();
            auto result = co_await session.loadInitialSessionData({4, 6, 115});
            if (result.type == Session::SessionResultType::Expired)
                result = co_await session.createSession();
            co_return result.type;
        }(app));
    }
};

/// For tests of what happens when no answer comes.
struct HastyRun : TestRun {
    static constexpr ApiTimes times{
        .connect = 1s, .answer = 500ms, .firstRetry = 10ms, .secondRetry = 20ms, .quietLine = 200ms};

    explicit HastyRun(Sandbox &sandbox, const ConfigOptions &options = {}) : TestRun(sandbox, options, times) { }
};

/// What the process and the disk keep of earlier tests.
inline void forgetEverything()
{
    Sandbox sandbox({});
    TestRun run(sandbox);
    run.get<Session>().clearSession(false);
    run.signIn(); // earlier failures don't count any more
    run.get<Session>().clearSession(false);
    QDir(LocalStorage::root()).removeRecursively();
}
