#include "presence.h"

#include "app/session/session.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "framework/links/deeplinks.h"
#include "framework/start/startup.h"
#include "services/kpimanager.h"

#include <QGuiApplication>
#include <QTime>

using namespace Qt::StringLiterals;

static QString clockText(std::chrono::milliseconds time)
{
    const auto hours = std::chrono::duration_cast<std::chrono::hours>(time);
    const auto rest = QTime::fromMSecsSinceStartOfDay(int((time - hours).count()));
    return u"%1:"_s.arg(hours.count(), 2, 10, QChar(u'0')) + rest.toString(u"mm:ss"_s);
}

Presence::Presence(DeepLinkManager &links, std::chrono::milliseconds patience) : m_links(links), m_patience(patience)
{
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this,
            [this, wasHere = true](Qt::ApplicationState state) mutable {
                const bool isHere = state == Qt::ApplicationActive;
                m_wasSuspended |= state < Qt::ApplicationInactive;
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
    const bool wasSuspended = std::exchange(m_wasSuspended, false);
    if (!isStarted())
        return;
    const std::chrono::milliseconds away(m_leftAt.msecsTo(QDateTime::currentDateTimeUtc()));
    m_app->get<KpiManager>().track(KpiManager::AppResumed);
    Log::breadcrumb(u"App focused after suspend. Suspend Time: "_s + clockText(away));
    // Beside another window the client goes on: only a phone in a pocket shows what is old.
    const bool isOld = wasSuspended && away >= m_patience;
    if (isOld && m_app->get<Config>().platform() != Config::Platform::Windows)
        m_app->reload(u"App suspended longer than "_s + clockText(m_patience));
    else
        m_links.activate();
}
