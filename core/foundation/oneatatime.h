#pragma once

#include "scope.h"

#include <functional>

/// For a task that may be wanted again before it has ended: it never runs twice at once. Whoever asks for it meanwhile
/// gets one more run after it, however many they are, so that the last run knows all that has happened.
///
///     void World::refresh() { m_refreshing.start([this] { return readWorlds(); }); }
class OneAtATime
{
public:
    using Task = std::function<QCoro::Task<>()>;

    explicit OneAtATime(const char *tag = nullptr) : m_state(std::make_shared<State>(tag)) { }
    /// What runs goes on, but not anew.
    ~OneAtATime() { m_state->next = {}; }
    Q_DISABLE_COPY_MOVE(OneAtATime)

    void start(Task task);
    bool isRunning() const { return m_state->running; }

private:
    struct State {
        const char *tag;
        bool running = false;
        Task next = {};
    };
    static QCoro::Task<> run(std::shared_ptr<State> state);

    const std::shared_ptr<State> m_state;
};
