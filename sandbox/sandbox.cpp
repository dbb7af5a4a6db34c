#include "sandbox.h"

#include "server.h"

#include <QEventLoop>
#include <QSemaphore>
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
    QSemaphore ready;
    m_thread.reset(QThread::create([this, &ready] {
        m_server = std::make_unique<Backend::Server>(m_options);
        m_port = m_server->listen(m_options.port);
        ready.release();
        QEventLoop().exec();
        m_server.reset();
    }));
    m_thread->setObjectName(u"sandbox"_s);
    m_thread->start();
    ready.acquire();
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

void Sandbox::run(const std::function<void(Backend::Server &)> &task)
{
    if (m_server)
        QMetaObject::invokeMethod(m_server.get(), [&] { task(*m_server); }, Qt::BlockingQueuedConnection);
}
