#include "window.h"

#include <QOpenGLContext>
#include <QQuickGraphicsConfiguration>
#include <QQuickItem>
#include <QtConcurrentRun>
#include <private/qguiapplication_p.h>
#include <qpa/qplatformintegration.h>

/// A frame without any change may end without a word.
static constexpr int longestFrame = 200;

/// The default atlas is too small for a screen full of tiles, which then cost a draw call each. One that is larger than
/// needed takes the driver long.
static void chooseAtlas(QSize window)
{
    constexpr int screensInAtlas = 3; // what is beside the view counts, too, and the gaps between pictures
    QSize atlas(2048, 1024);
    for (const QSize larger : {QSize(2048, 2048), QSize(4096, 2048), QSize(4096, 4096)}) {
        if (atlas.width() * atlas.height() < screensInAtlas * window.width() * window.height())
            atlas = larger;
    }
    const std::array values{atlas.width(), atlas.height(), atlas.width()}; // so high that the bars fit in
    for (size_t i = 0; i < values.size(); ++i)
        qputenv(Window::environment.at(i), QByteArray::number(values.at(i)));
}

Window::Window(QSize size)
{
    setTitle(QCoreApplication::applicationName());
    setMinimumSize({480, 270});
    resize(size);
    chooseAtlas(size * effectiveDevicePixelRatio());
    // Nearly all that we draw is translucent. Drawing the rest in a pass of its own would only cost more shaders.
    QQuickGraphicsConfiguration graphics;
    graphics.setDepthBufferFor2D(false);
    setGraphicsConfiguration(graphics);
    // Not hidden, since it could not take the focus then
    contentItem()->setOpacity(0);
    const auto showContent = [this] { contentItem()->setOpacity(1); };
    connect(this, &Window::frameSwapped, this, showContent,
            Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
    connect(this, &Window::afterSynchronizing, this, [this] { m_drawing = true; }, Qt::DirectConnection);
    connect(this, &Window::frameSwapped, this, [this] { m_drawing = false; }, Qt::DirectConnection);
    show();
}

QFuture<void> Window::loadDriver()
{
    // Only the main thread may be the first to ask this.
    const bool hasDriver = QGuiApplicationPrivate::platformIntegration()->hasCapability(QPlatformIntegration::OpenGL);
    // To answer this one, Qt loads the driver and tries it out. Every window asks it, and the answer is kept.
    return hasDriver ? QtConcurrent::run([] { QOpenGLContext::supportsThreadedOpenGL(); })
                     : QtFuture::makeReadyFuture();
}

bool Window::event(QEvent *event)
{
    if (m_starting && event->type() == QEvent::UpdateRequest) {
        if (m_drawing && !m_sinceFrame.hasExpired(longestFrame)) {
            requestUpdate();
            return true;
        }
        m_sinceFrame.start();
    }
    const bool isKnown = QQuickWindow::event(event);
    // Android ends the client for a back key that nobody takes, such as while an advert is on its way.
    if (event->type() == QEvent::KeyPress && static_cast<QKeyEvent *>(event)->key() == Qt::Key_Back)
        event->accept();
    return isKnown;
}
