#pragma once

#include <QEasingCurve>
#include <QPointer>
#include <QTimer>

#include <chrono>
#include <functional>

/// Actions that run later, from the event loop, for as long as their owner lives.
///
///     delayAction(this, [this] { tick(); }, 1s, endless, true);   // now, and then every second

inline constexpr int endless = -1;

/// Gone when the action has ended.
using DelayedAction = QPointer<QTimer>;

/// Runs the action that many times, the first time one delay from now; instant adds a run before this returns.
DelayedAction delayAction(QObject *owner, std::function<void()> action, std::chrono::milliseconds delay, int loops = 1,
                          bool instant = false);

/// Takes the place of the owner's action of that id. Instant and a single loop make one run, now.
DelayedAction delayActionWithId(QObject *owner, const QString &id, std::function<void()> action,
                                std::chrono::milliseconds delay, int loops = 1, bool instant = false);

/// After that many frames of the display; at once for none.
DelayedAction delayActionByFrame(QObject *owner, std::function<void()> action, int frames);

/// Runs the action that often in that time, at the pace of the curve: one run a frame, and the rest at the end.
DelayedAction weightedCallbackSequence(QObject *owner, int count, std::chrono::milliseconds time,
                                       const QEasingCurve &pace, std::function<void()> action);

void clearDelayedAction(const DelayedAction &action);
void clearDelayedActionWithId(QObject *owner, const QString &id);
void clearAllDelayedActions(QObject *owner);

/// Tells when everything that was handed out to be called has been called.
class ActionWaiter : public QObject
{
    Q_OBJECT
public:
    /// The returned function counts as called only when the predicate holds for its argument.
    template <class Argument>
    std::function<void(Argument)> waitFor(std::function<bool(Argument)> predicate = {})
    {
        return [self = QPointer(this), number = ++m_outstanding, predicate](Argument argument) {
            if (self)
                self->called(number, !predicate || predicate(argument));
        };
    }

Q_SIGNALS:
    void finished();
    void failed(int number);

private:
    void called(int number, bool succeeded);
    int m_outstanding = 0;
};
