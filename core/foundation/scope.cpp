#include "scope.h"

#include "log.h"

using namespace Qt::StringLiterals;

void Scope::cancel()
{
    m_cancelled = true;
    // A waiter that goes on may drop others or wait again, so nothing is walked while it changes.
    while (!m_waiting.empty()) {
        const auto later = m_waiting.back().lock();
        m_waiting.pop_back();
        if (!later)
            continue;
        later->resume();
        later->detach();
    }
}

QCoro::Task<> Scope::delay(std::chrono::milliseconds time)
{
    const Later<> later(*this);
    QTimer timer;
    timer.setSingleShot(true);
    QObject::connect(&timer, &QTimer::timeout, &timer, [later] { later.set(); });
    timer.start(time);
    co_await later;
}

void start(QCoro::Task<> task, const char *tag)
{
    const auto run = [](QCoro::Task<> task, const char *tag) -> QCoro::Task<> {
        try {
            co_await task;
        } catch (const Cancelled &) {
        } catch (const std::exception &error) {
            Log::error(u"A task failed: "_s + QString::fromUtf8(error.what()), tag);
        }
    };
    run(std::move(task), tag);
}

QCoro::Task<> whenAll(std::vector<QCoro::Task<>> tasks)
{
    std::exception_ptr first;
    for (auto &task : tasks) {
        try {
            co_await task;
        } catch (...) {
            if (!first)
                first = std::current_exception();
        }
    }
    if (first)
        std::rethrow_exception(first);
}

void LaterBase::attach(Scope &scope)
{
    if (scope.m_cancelled)
        return;
    m_scope = &scope;
    std::erase_if(scope.m_waiting, [](const auto &later) { return later.expired(); });
    scope.m_waiting.push_back(weak_from_this());
}

void LaterBase::finish(std::exception_ptr error)
{
    m_finished = true;
    m_error = std::move(error);
    if (!m_scope || m_scope->m_cancelled)
        return;
    QMetaObject::invokeMethod(
        &m_scope->m_context, [self = shared_from_this()] { self->resume(); }, Qt::QueuedConnection);
}

void LaterBase::check() const
{
    if (!m_scope || m_scope->m_cancelled)
        throw Cancelled();
    if (m_error)
        std::rethrow_exception(m_error);
}

void LaterBase::resume()
{
    m_resumable = m_finished;
    const auto self = shared_from_this();
    for (const auto waiter : std::exchange(m_waiters, {}))
        waiter.resume();
}
