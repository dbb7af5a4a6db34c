#pragma once

#include <QSemaphore>
#include <QStringList>

#include <functional>
#include <memory>

class QThread;

namespace Backend {
class Server;
}

/// The local backend on a thread of its own: the client runs against it when there is no other, and tests do.
class Sandbox
{
public:
    struct Options {
        quint16 port = 0; // any free one
        QString folder; // players and painted pictures are kept there; none: only in memory
        bool lively = true; // jackpots are won and rivals play by themselves
        bool saved = true; // players outlive the process; writing them down takes longer than most answers
    };
    explicit Sandbox(const Options &options);
    ~Sandbox();
    Q_DISABLE_COPY_MOVE(Sandbox)

    /// Returns as soon as the port is open: who calls early is answered a moment later. False when it is taken.
    bool start();
    void stop();

    /// The address that everything is served at, "http://127.0.0.1:41234".
    QString url() const;

    /// Turns switches, "name=value" each, for a client that is about to start. Tells what is wrong with them.
    QString turnAtStart(const QStringList &switches);
    /// The client has started and gets what the switches have pushed. False while it isn't connected.
    bool deliverPushes();

    /// Does something on the backend's thread and waits for it: for tests.
    void run(const std::function<void(Backend::Server &)> &task);

private:
    const Options m_options;
    std::unique_ptr<QThread> m_thread;
    std::unique_ptr<Backend::Server> m_server; // lives on that thread
    QSemaphore m_listening; // or not, when the port is taken
    QSemaphore m_open; // taken until the server is there
    quint16 m_port = 0;
};
