#pragma once

#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/texts/localization.h"
#include "tests/testclient.h"

#include <QDir>

using namespace std::chrono_literals;

/// A client as a new player has it, from its first moment on: what it shows, and why it starts anew.
struct WatchedClient : TestClient {
    QStringList reloads;

    WatchedClient() { QDir(LocalStorage::root()).removeRecursively(); }
    ~WatchedClient() { Log::hooks() = {}; }

    void open(Options options = {})
    {
        options.config.server = sandbox.url();
        main = std::make_unique<Main>(options);
        Log::hooks().breadcrumb = [this](const QString &message, const Json &) {
            if (const auto start = u"App reload triggered, reason: "_s; message.startsWith(start))
                reloads += message.mid(start.size());
        };
    }
    bool isStarted() const { return !main->app().isReloading() && get<StartUp>().isStarted(); }

    QStringList requested()
    {
        QStringList requests;
        sandbox.run([&](Backend::Server &server) { requests = server.requests; });
        return requests;
    }

    /// The addresses of the popups that are open.
    QStringList popups() const
    {
        QStringList popups;
        for (const auto *scene : get<ScenesManager>().scenes()) {
            if (scene->kind() == Scene::Kind::Popup && !scene->isClosing())
                popups += scene->address();
        }
        return popups;
    }
    /// A parameter of the first one.
    QString said(const QString &parameter) const
    {
        const auto *popup = get<ScenesManager>().scene(popups().value(0));
        return popup ? popup->parameter().toMap()[parameter].toString() : QString();
    }
    QString text(const QString &key) const { return get<LocalizationManager>().translated(key); }

    /// For those who want to see what the test saw.
    void takePicture(const QString &name) const
    {
        const auto folder = qEnvironmentVariable("CASINO_PICTURES");
        if (folder.isEmpty())
            return;
        QTest::qWait(700);
        get<Stage>().item()->window()->grabWindow().save(folder + u'/' + name + u".png"_s);
    }
};
