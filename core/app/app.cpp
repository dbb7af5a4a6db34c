#include "app.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr char appOfEngine[] = "casinoApp";

App::~App()
{
    m_scope.cancel();
    while (!m_services.empty())
        m_services.pop_back();
}

void App::reload(const QString &reason)
{
    if (std::exchange(m_reloading, true))
        return;
    Log::breadcrumb(u"App reload triggered, reason: "_s + reason);
    QMetaObject::invokeMethod(this, [this, reason] { Q_EMIT reloadRequested(reason); }, Qt::QueuedConnection);
}

App &App::of(const QQmlEngine *engine)
{
    auto *app = engine->property(appOfEngine).value<App *>();
    if (!app)
        qFatal("This QML engine belongs to no run of the app");
    return *app;
}

void App::serve(QQmlEngine *engine)
{
    engine->setProperty(appOfEngine, QVariant::fromValue(this));
    engine->addImportPath(u"qrc:/qt/qml"_s);
}
