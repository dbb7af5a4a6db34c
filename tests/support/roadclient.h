#pragma once

#include "app/main.h"
#include "complaints.h"
#include "road.h"
#include "sandbox/sandbox.h"

#include <QTemporaryDir>

/// The client that a road is walked in, with its sandbox and its time. CASINO_SERVER=<address> names another backend
/// than the sandbox; what a road turns is then asked of its page "~/set".
class RoadClient
{
public:
    /// How long anything may take: only a failure waits so long, so it is enough for a very busy machine.
    static std::chrono::milliseconds patience();

    explicit RoadClient(const RoadOptions &options);
    ~RoadClient();

    /// Turns the switches as --switch does. Empty, or what went wrong.
    QString start(const QList<Words> &switches = {});
    void stop() { m_main.reset(); }
    bool turn(const QString &setting);
    bool heartbeat();

    bool runUntil(const std::function<bool()> &condition, std::chrono::milliseconds longest = patience());
    /// No request and no picture has been under way while animations went on for so many milliseconds of their time.
    bool settle(int quiet, bool withPictures, bool withRequests = true);

    App &app() const { return m_main->app(); }
    QQuickWindow &window() const { return m_main->window(); }
    Sandbox &sandbox() { return m_sandbox; }
    const RoadOptions &options() const { return m_options; }
    Complaints &complaints() { return m_complaints; }

private:
    QString sandboxFolder() const;
    bool isReady();

    const RoadOptions m_options;
    const QString m_server = qEnvironmentVariable("CASINO_SERVER");
    Complaints m_complaints;
    const QTemporaryDir m_folder;
    Sandbox m_sandbox;
    std::unique_ptr<Main> m_main;
};
