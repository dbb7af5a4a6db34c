#include "firstframes.h"

#include <QEvent>
#include <QQuickItem>
#include <QQuickWindow>

/// A frame without any change may end without a word.
static constexpr int longestFrame = 200;

FirstFrames::FirstFrames(QQuickWindow &window) : m_window(window)
{
    // Not hidden, since it could not take the focus then
    window.contentItem()->setOpacity(0);
    const auto showContent = [&window] { window.contentItem()->setOpacity(1); };
    connect(&window, &QQuickWindow::frameSwapped, this, showContent,
            Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
    connect(&window, &QQuickWindow::afterSynchronizing, this, [this] { m_drawing = true; }, Qt::DirectConnection);
    connect(&window, &QQuickWindow::frameSwapped, this, [this] { m_drawing = false; }, Qt::DirectConnection);
    window.installEventFilter(this);
}

void FirstFrames::end()
{
    m_window.removeEventFilter(this);
}

bool FirstFrames::eventFilter(QObject *, QEvent *event)
{
    if (event->type() != QEvent::UpdateRequest)
        return false;
    if (m_drawing && !m_sinceFrame.hasExpired(longestFrame)) {
        m_window.requestUpdate();
        return true;
    }
    m_sinceFrame.start();
    return false;
}
