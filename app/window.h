#pragma once

#include <QElapsedTimer>
#include <QFuture>
#include <QQuickWindow>

#include <array>
#include <atomic>

/// The one window of the client.
///
/// Its first frames take the driver long, and whoever starts has better things to do than to wait for them. The very
/// first one, which everything waits for, is only a colour. Each further one begins when the last is done.
class Window : public QQuickWindow
{
public:
    explicit Window(QSize size);

    /// What it sets there.
    static constexpr std::array environment{"QSG_ATLAS_WIDTH", "QSG_ATLAS_HEIGHT", "QSG_ATLAS_SIZE_LIMIT"};

    /// Loads the graphics driver beside the main thread. That is most of what making a window takes.
    static QFuture<void> loadDriver();

    /// From now on a frame is prepared while the last one is drawn.
    void endFirstFrames() { m_starting = false; }

protected:
    bool event(QEvent *event) override;

private:
    bool m_starting = true;
    std::atomic<bool> m_drawing = false;
    QElapsedTimer m_sinceFrame;
};
