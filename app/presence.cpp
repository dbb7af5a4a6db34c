#include "presence.h"

#include "app/config.h"
#include "app/session.h"
#include "foundation/log.h"
#include "framework/deeplinks.h"
#include "framework/startup.h"
#include "services/kpimanager.h"

#include <QGuiApplication>
#include <QTime>

using namespace Qt::StringLiterals;

static QString clockText(std::chrono::milliseconds time)
{
    return QTime::fromMSecsSinceStartOfDay(int(time.count())).toString(u"hh:mm:ss"_s);
}

Presence::Presence(DeepLinkManager &links, std::chrono::milliseconds patience) : m_links(links), m_patience(patience)
{
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this,
            [this, wasHere = true](Qt::ApplicationState state) mutable {
                const bool isHere = state == Qt::ApplicationActive;
                if (std::exchange(wasHere, isHere) != isHere)
                    isHere ? comeBack() : leave();
            });
}

void Presence::follow(App &app)
{
    m_app = &app;
    m_links.deactivate();
    connect(&app.get<StartUp>(), &StartUp::finished, &m_links, &DeepLinkManager::activate);
}

bool Presence::isStarted() const
{
    return m_app && m_app->get<StartUp>().isStarted() && !m_app->isReloading();
}

void Presence::leave()
{
    m_leftAt = QDateTime::currentDateTimeUtc();
    m_links.deactivate();
    if (!isStarted())
        return;
    Log::breadcrumb(u"App suspend"_s);
    const auto length = m_app->get<Session>().sessionLength().count();
    m_app->get<KpiManager>().track(KpiManager::AppClosed, {.attribution = QString::number(length)});
}

void Presence::comeBack()
{
    if (!isStarted())
        return;
    const std::chrono::milliseconds away(m_leftAt.msecsTo(QDateTime::currentDateTimeUtc()));
    m_app->get<KpiManager>().track(KpiManager::AppResumed);
    Log::breadcrumb(u"App focused after suspend. Suspend Time: "_s + clockText(away));
    // A window on a desk isn't left like a phone in a pocket.
    if (away >= m_patience && m_app->get<Config>().platform() != Config::Platform::Windows)
        m_app->reload(u"App suspended longer than "_s + clockText(m_patience));
    else
        m_links.activate();
}
