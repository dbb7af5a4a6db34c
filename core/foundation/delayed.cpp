/*
 * Runs actions later, repeatedly or spread over a time, by timers that are children of an owner.
 * The functions that delay end up in startAction(), which makes a TimedAction; those that clear
 * look for TimedActions, by handle or among the owner's children, and end them. An action may
 * delete its owner, and the timer with it, so the code checks the owner again after calling one.
 * ActionWaiter counts successes until none is outstanding.
 */
#include "delayed.h"

#include "unasked.h"

#include <QElapsedTimer>

using namespace std::chrono_literals;

namespace {

constexpr auto oneFrame = 16ms;

/// A child of its owner, which thus knows its actions and takes them along when it ends.
class TimedAction : public QTimer
{
public:
    TimedAction(QObject *owner, std::optional<QString> id, std::function<void()> action, int loops)
        : QTimer(owner), id(std::move(id)), m_action(std::move(action)), m_left(loops)
    {
        // Qt's default coarse timers may be off by 5 percent.
        setTimerType(Qt::PreciseTimer);
        connect(this, &QTimer::timeout, this, &TimedAction::run);
    }

    void end()
    {
        stop();
        setParent(nullptr); // it isn't found any more, also not by what it is just running
        deleteLater();
    }

    // Actions started without an id hold none, which equals no text, so clearing by id doesn't
    // touch them.
    const std::optional<QString> id;

private:
    void run()
    {
        // Ends before the last call, so the action no longer finds its own timer on the owner. A
        // negative number isn't counted down and repeats until it is cleared.
        if (m_left > 0 && --m_left == 0)
            end();
        const auto action = m_action; // the owner, and this with it, may end in the middle of it
        const Unasked unasked;
        action();
    }

    const std::function<void()> m_action;
    int m_left;
};

template <class Matches>
void endActions(QObject *owner, Matches matches)
{
    // A copy, since end() takes the timer out of the owner's list during the loop.
    const auto children = owner->children();
    for (auto *child : children) {
        auto *action = dynamic_cast<TimedAction *>(child);
        if (action && matches(*action))
            action->end();
    }
}

DelayedAction startAction(QObject *owner, const std::optional<QString> &id, std::function<void()> action,
                          std::chrono::milliseconds delay, int loops)
{
    if (loops == 0)
        return {};
    auto *timer = new TimedAction(owner, id, std::move(action), loops);
    timer->start(std::max<std::chrono::milliseconds>(delay, oneFrame));
    return timer;
}

} // namespace

DelayedAction delayAction(QObject *owner, std::function<void()> action, std::chrono::milliseconds delay, int loops,
                          bool instant)
{
    // The immediate call isn't counted in loops: 3 loops with instant make 4 calls.
    const QPointer alive = owner;
    if (instant)
        action();
    return alive ? startAction(owner, {}, std::move(action), delay, loops) : nullptr;
}

DelayedAction delayActionWithId(QObject *owner, const QString &id, std::function<void()> action,
                                std::chrono::milliseconds delay, int loops, bool instant)
{
    clearDelayedActionWithId(owner, id);
    const QPointer alive = owner;
    if (instant)
        action();
    // Here a single loop is used up by the immediate call; with more loops that call comes on top.
    const bool done = instant && loops == 1;
    return alive && !done ? startAction(owner, id, std::move(action), delay, loops) : nullptr;
}

DelayedAction delayActionByFrame(QObject *owner, std::function<void()> action, int frames)
{
    if (frames > 0)
        return startAction(owner, {}, std::move(action), frames * oneFrame, 1);
    action();
    return {};
}

DelayedAction weightedCallbackSequence(QObject *owner, int count, std::chrono::milliseconds time,
                                       const QEasingCurve &pace, std::function<void()> action)
{
    QElapsedTimer clock;
    clock.start();
    // Shared, because the step needs the handle of a timer that is started only after the step is
    // made. The number left is shared as well, since run() copies the step at each tick.
    const auto self = std::make_shared<DelayedAction>();
    const auto step = [=, owner = QPointer(owner), left = std::make_shared<int>(count)] {
        const auto progress = std::min(1.0, double(clock.elapsed()) / double(std::max<qint64>(time.count(), 1)));
        if (progress == 1)
            clearDelayedAction(*self);
        // Before the end a tick makes one call at most, once the eased progress reaches the next
        // call's share: with a count of 4, the first is due at .25 and the second at .5. The last
        // tick makes all that are left, so the count is kept even when ticks are too few.
        const int due = progress == 1 ? *left : pace.valueForProgress(progress) * count >= count - *left + 1;
        for (int i = 0; i < due && owner; ++i) {
            --*left;
            action();
        }
    };
    return *self = startAction(owner, {}, step, oneFrame, endless);
}

void clearDelayedAction(const DelayedAction &action)
{
    if (auto *timed = dynamic_cast<TimedAction *>(action.data()))
        timed->end();
}

void clearDelayedActionWithId(QObject *owner, const QString &id)
{
    endActions(owner, [&](const TimedAction &action) { return action.id == id; });
}

void clearAllDelayedActions(QObject *owner)
{
    endActions(owner, [](const TimedAction &) { return true; });
}

void ActionWaiter::called(int number, bool succeeded)
{
    // A failure doesn't lower the count, so finished() still waits for a success in its place.
    if (succeeded)
        --m_outstanding;
    else
        Q_EMIT failed(number);
    if (m_outstanding == 0)
        Q_EMIT finished();
}
