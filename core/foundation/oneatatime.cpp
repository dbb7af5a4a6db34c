/*
 * Runs the latest task asked for, then whatever was put in the single slot meanwhile, in a
 * coroutine that shares ownership of the state with its object.
 */
#include "oneatatime.h"

#include "log.h"

#include <QScopeGuard>

using namespace Qt::StringLiterals;

void OneAtATime::start(Task task)
{
    m_state->next = std::move(task);
    if (!m_state->running)
        ::start(run(m_state), m_state->tag);
}

QCoro::Task<> OneAtATime::run(std::shared_ptr<State> state)
{
    state->running = true;
    const auto ended = qScopeGuard([&state] { state->running = false; });
    // Emptying the slot first lets a request made during the await show up in the next round; the
    // local keeps the closure alive while its coroutine is suspended.
    while (const auto task = std::exchange(state->next, {})) {
        try {
            co_await task();
        } catch (const Cancelled &) {
            throw;
        } catch (const std::exception &error) { // what was wanted meanwhile runs all the same
            Log::error(u"A task failed: "_s + QString::fromUtf8(error.what()), state->tag);
        }
    }
}
