#include "sandbox.h"

#include "server.h"

#include <QEventLoop>
#include <QTcpServer>
#include <QThread>

using namespace Qt::StringLiterals;

Sandbox::Sandbox(const Options &options) : m_options(options) { }

Sandbox::~Sandbox()
{
    stop();
}

bool Sandbox::start()
{
    if (m_thread)
        return true;
    m_thread.reset(QThread::create([this] {
        auto listener = std::make_unique<QTcpServer>();
        if (listener->listen(QHostAddress::LocalHost, m_options.port))
            m_port = listener->serverPort();
        m_listening.release();
        if (!listener->isListening())
            return;
        m_server = std::make_unique<Backend::Server>(m_options);
        m_server->serve(std::move(listener));
        m_open.release();
        QEventLoop().exec();
        m_open.acquire();
        m_server.reset();
    }));
    m_thread->setObjectName(u"sandbox"_s);
    m_thread->start();
    m_listening.acquire();
    if (m_port == 0)
        stop();
    return m_port != 0;
}

void Sandbox::stop()
{
    if (!m_thread)
        return;
    m_thread->quit();
    m_thread->wait();
    m_thread.reset();
    m_port = 0;
}

QString Sandbox::url() const
{
    return m_port == 0 ? QString() : u"http://127.0.0.1:%1"_s.arg(m_port);
}

QString Sandbox::turnAtStart(const QStringList &switches)
{
    QString mistake;
    run([&](Backend::Server &server) { mistake = server.turnAtStart(switches); });
    return mistake;
}

bool Sandbox::deliverPushes()
{
    bool delivered = false;
    run([&](Backend::Server &server) { delivered = server.deliverPushes(); });
    return delivered;
}

void Sandbox::run(const std::function<void(Backend::Server &)> &task)
{
    if (!m_thread)
        return;
    m_open.acquire();
    m_open.release();
    QMetaObject::invokeMethod(m_server.get(), [&] { task(*m_server); }, Qt::BlockingQueuedConnection);
}
