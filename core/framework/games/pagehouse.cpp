#include "pagehouse.h"

#include "foundation/log.h"

#include <QLoggingCategory>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QSGRendererInterface>
#include <private/qguiapplication_p.h>
#include <private/qopenglcontext_p.h>
#include <qpa/qplatformintegration.h>

#include <mutex>

#ifdef Q_OS_LINUX
#include <sched.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#endif

using namespace Qt::StringLiterals;

#ifdef Q_OS_LINUX
/// Asks the system itself: too many of its settings forbid it.
static bool canMakeUserNamespace()
{
    const auto child = pid_t(syscall(SYS_clone, CLONE_NEWUSER | SIGCHLD, nullptr, nullptr, nullptr, nullptr));
    if (child == 0)
        _exit(0);
    return child > 0 && waitpid(child, nullptr, 0) == child;
}
#endif

/// What stands against it; empty when nothing does.
static QString obstacle()
{
    if (!QGuiApplicationPrivate::platformIntegration()->hasCapability(QPlatformIntegration::OpenGL))
        return u"there is no OpenGL"_s;
#ifdef Q_OS_LINUX
    if (qEnvironmentVariableIntValue("QTWEBENGINE_DISABLE_SANDBOX") == 1)
        return {};
    if (geteuid() == 0)
        return u"they can't be locked in for root"_s;
    if (!canMakeUserNamespace())
        return u"they can't be locked in on this system"_s;
#endif
    return {};
}

bool canHousePages()
{
    static const auto why = obstacle();
    if (!why.isEmpty())
        Log::warning(u"The pages of games can't be shown: "_s + why, "webview");
    return why.isEmpty();
}

bool shareGraphics(QQuickWindow &window)
{
    if (QOpenGLContext::globalShareContext())
        return true;
    // The window has drawn already, so the others join its context instead of the other way round.
    const auto *renderer = window.rendererInterface();
    auto *ours
        = static_cast<QOpenGLContext *>(renderer->getResource(&window, QSGRendererInterface::OpenGLContextResource));
    auto shared = std::make_unique<QOpenGLContext>();
    shared->setFormat(window.requestedFormat());
    shared->setShareContext(ours);
    if (!shared->create())
        return false;
    qt_gl_set_global_share_context(shared.release());
    qAddPostRoutine([] {
        delete QOpenGLContext::globalShareContext();
        qt_gl_set_global_share_context(nullptr);
    });
    return true;
}

void registerWebEngine()
{
    // Qt 6.4 warns of three of these types, which are its own. What really fails is told when the view is made.
    static std::once_flag once;
    std::call_once(once, [] {
        QQmlEngine engine;
        auto *log = QLoggingCategory::defaultCategory();
        log->setEnabled(QtWarningMsg, false);
        QQmlComponent(&engine).setData("import QtQml\nimport QtWebEngine\nQtObject {}", {});
        log->setEnabled(QtWarningMsg, true);
    });
}
