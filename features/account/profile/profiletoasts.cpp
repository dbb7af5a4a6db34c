#include "profiletoasts.h"

#include "framework/features/settle.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

ProfileToasts::ProfileToasts(App &app, QObject *parent) : QObject(parent), m_app(app)
{
    m_timer.setSingleShot(true);
    connect(&m_timer, &QTimer::timeout, this, [this] { m_showing ? setShowing(false) : drop(); });
}

void ProfileToasts::show(const QString &message, bool isError, const std::function<void()> &onHide)
{
    m_toasts.append({message, isError, onHide});
    if (m_screens == 0) {
        if (isError)
            m_app.get<Notifications>().showFailure();
        drop();
    } else if (m_toasts.size() == 1) {
        setShowing(true);
    }
}

void ProfileToasts::showFailure(const QString &textKey)
{
    show(m_app.get<LocalizationManager>().translated(textKey), true);
}

void ProfileToasts::showFailure(const Reply &reply, const std::function<void()> &onHide)
{
    const bool isRefused = !isLost(reply) && (reply.json["Error"] || !reply.json["Errors"].isEmpty());
    const bool hasReason = isRefused && !reply.error.message.isEmpty();
    show(hasReason ? reply.error.message : m_app.get<LocalizationManager>().translated(u"div.action_failed"_s), true,
         onHide);
}

void ProfileToasts::removeScreen()
{
    if (--m_screens > 0)
        return;
    m_timer.stop();
    m_showing = false;
    while (!m_toasts.isEmpty())
        drop();
}

void ProfileToasts::setShowing(bool showing)
{
    m_showing = showing;
    m_timer.start(showing ? 3500ms : 300ms);
    Q_EMIT changed();
}

void ProfileToasts::drop()
{
    if (const auto onHide = m_toasts.takeFirst().onHide)
        onHide();
    if (!m_toasts.isEmpty() && m_screens > 0)
        setShowing(true);
}
