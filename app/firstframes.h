#pragma once

#include <QElapsedTimer>
#include <QObject>

#include <atomic>

class QQuickWindow;

/// The first frames of a window take the driver long, and whoever starts has better things to do than to wait for them.
///
/// The very first one, which everything waits for, is only a colour. Each further one begins when the last is done.
class FirstFrames : public QObject
{
public:
    explicit FirstFrames(QQuickWindow &window);

    /// From now on a frame is prepared while the last one is drawn.
    void end();

protected:
    bool eventFilter(QObject *window, QEvent *event) override;

private:
    QQuickWindow &m_window;
    std::atomic<bool> m_drawing = false;
    QElapsedTimer m_sinceFrame;
};
