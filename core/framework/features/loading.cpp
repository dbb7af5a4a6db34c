#include "loading.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

Loading::Loading(QObject *parent, std::function<bool()> isEmpty) : QObject(parent), m_isEmpty(std::move(isEmpty)) { }

void Loading::retry()
{
    if (m_fetch && !m_running)
        start(fetch());
    else
        update();
}

QCoro::Task<> Loading::fetch()
{
    const QPointer alive(this);
    m_running = true;
    update();
    bool came = false;
    do {
        m_outdated = came = false;
        try {
            const auto current = m_fetch;
            came = co_await current();
        } catch (const Cancelled &) {
            throw;
        } catch (const std::exception &error) {
            Log::error(u"Loading failed: "_s + QString::fromUtf8(error.what()));
        }
        if (!alive)
            co_return;
    } while (m_outdated);
    m_running = false;
    m_loaded |= came;
    update();
}

void Loading::update()
{
    auto state = m_running || !m_fetch ? State::Loading : State::Failed;
    if (m_loaded)
        state = m_isEmpty && m_isEmpty() ? State::Empty : State::Ready;
    if (std::exchange(m_state, state) != state)
        Q_EMIT stateChanged();
}
