#pragma once

#include <QCoroTask>
#include <QFuture>
#include <QFutureWatcher>
#include <QObject>
#include <QPointer>

#include <chrono>
#include <coroutine>
#include <exception>
#include <memory>
#include <optional>
#include <vector>

/// Thrown out of every await of a scope that has ended. Nobody needs to catch it: it unwinds the coroutine.
class Cancelled : public std::exception
{
public:
    const char *what() const noexcept override { return "no longer wanted"; }
};

template <class T>
class Later;

/// The life of one run of the app, or of one screen: what waits through a scope stops waiting when it ends.
///
/// Coroutines wait only through a scope. One that waited for a plain timer would go on after the objects it uses are
/// deleted, and one that waited for a signal of a deleted object would never end.
class Scope
{
public:
    Scope() = default;
    ~Scope() { cancel(); }
    Q_DISABLE_COPY_MOVE(Scope)

    /// Ends every wait with Cancelled, now; later waits end at once.
    void cancel();
    bool isCancelled() const { return m_cancelled; }

    QCoro::Task<> delay(std::chrono::milliseconds time);

    /// True when the signal came, false when its sender died without it.
    template <class Sender, class Signal>
    QCoro::Task<bool> signal(Sender *sender, Signal signal);

    /// Waits for a task of another, longer scope, or for work on another thread.
    template <class T>
    QCoro::Task<T> wait(QCoro::Task<T> task);
    template <class T>
    QCoro::Task<T> wait(QFuture<T> future);

private:
    friend class LaterBase;
    std::vector<std::weak_ptr<class LaterBase>> m_waiting;
    QObject m_context;
    bool m_cancelled = false;
};

/// Starts a task that nobody waits for: what it throws is logged.
void start(QCoro::Task<> task, const char *tag = nullptr);
template <class T>
void start(QCoro::Task<T> task, const char *tag = nullptr)
{
    start([](QCoro::Task<T> task) -> QCoro::Task<> { co_await task; }(std::move(task)), tag);
}

/// Ends when all tasks have ended, then throws the first failure, if any.
QCoro::Task<> whenAll(std::vector<QCoro::Task<>> tasks);

class LaterBase : public std::enable_shared_from_this<LaterBase>
{
public:
    void attach(Scope &scope);
    void detach() { m_scope = nullptr; }
    void finish(std::exception_ptr error);
    bool isFinished() const { return m_finished; }

    bool canResume() const { return m_resumable || !m_scope || m_scope->isCancelled(); }
    void add(std::coroutine_handle<> waiter) { m_waiters.push_back(waiter); }
    void check() const;
    void resume();

private:
    Scope *m_scope = nullptr;
    std::vector<std::coroutine_handle<>> m_waiters;
    std::exception_ptr m_error;
    bool m_finished = false;
    bool m_resumable = false;
};

/// A value that arrives later, once, for everyone who waits for it. Copies share it. Whoever waits goes on from the
/// event loop, never from inside set().
template <class T = void>
class Later
{
    using Value = std::conditional_t<std::is_void_v<T>, std::monostate, T>;
    struct State : LaterBase {
        std::optional<Value> value;
    };

public:
    explicit Later(Scope &scope) : m_state(std::make_shared<State>()) { m_state->attach(scope); }

    /// The first value counts.
    void set(Value value = {}) const
    {
        if (m_state->isFinished())
            return;
        m_state->value = std::move(value);
        m_state->finish(nullptr);
    }
    void fail(std::exception_ptr error) const
    {
        if (!m_state->isFinished())
            m_state->finish(std::move(error));
    }
    bool isSet() const { return m_state->isFinished(); }

    /// Keeps the value alive by itself: the Later may be gone before its waiters are.
    struct Awaiter {
        std::shared_ptr<State> state;
        bool await_ready() const { return state->canResume(); }
        void await_suspend(std::coroutine_handle<> waiter) const { state->add(waiter); }
        T await_resume() const
        {
            state->check();
            if constexpr (!std::is_void_v<T>)
                return *state->value;
        }
    };
    Awaiter operator co_await() const { return {m_state}; }

private:
    std::shared_ptr<State> m_state;
};

template <class Sender, class Signal>
QCoro::Task<bool> Scope::signal(Sender *sender, Signal signal)
{
    const Later<bool> later(*this);
    QObject connections;
    QObject::connect(sender, signal, &connections, [later] { later.set(true); });
    QObject::connect(sender, &QObject::destroyed, &connections, [later] { later.set(false); });
    co_return co_await later;
}

template <class T>
QCoro::Task<T> Scope::wait(QCoro::Task<T> task)
{
    const Later<T> later(*this);
    const auto relay = [](QCoro::Task<T> task, Later<T> later) -> QCoro::Task<> {
        try {
            if constexpr (std::is_void_v<T>) {
                co_await task;
                later.set();
            } else {
                later.set(co_await task);
            }
        } catch (...) {
            later.fail(std::current_exception());
        }
    };
    relay(std::move(task), later);
    co_return co_await later;
}

template <class T>
QCoro::Task<T> Scope::wait(QFuture<T> future)
{
    const Later<> later(*this);
    QFutureWatcher<T> watcher;
    QObject::connect(&watcher, &QFutureWatcherBase::finished, &watcher, [later] { later.set(); });
    watcher.setFuture(future);
    co_await later;
    if constexpr (!std::is_void_v<T>)
        co_return future.result();
}
