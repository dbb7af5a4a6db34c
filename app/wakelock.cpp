#include "wakelock.h"

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>
#include <QGuiApplication>

using namespace Qt::StringLiterals;

static QDBusPendingCall callScreenSaver(const QString &method, const QVariantList &arguments)
{
    const auto service = u"org.freedesktop.ScreenSaver"_s;
    auto call = QDBusMessage::createMethodCall(service, u"/org/freedesktop/ScreenSaver"_s, service, method);
    call.setArguments(arguments);
    return QDBusConnection::sessionBus().asyncCall(call);
}

WakeLock::WakeLock()
{
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, &WakeLock::follow);
    follow(QGuiApplication::applicationState());
}

void WakeLock::follow(Qt::ApplicationState state)
{
    const bool isWanted = state == Qt::ApplicationActive;
    if (std::exchange(m_isWanted, isWanted) == isWanted || !qEnvironmentVariableIsSet("DBUS_SESSION_BUS_ADDRESS"))
        return;
    if (!isWanted) {
        release();
        return;
    }
    const auto wish = callScreenSaver(u"Inhibit"_s, {QCoreApplication::applicationName(), u"A game is running"_s});
    auto *watcher = new QDBusPendingCallWatcher(wish, this);
    connect(watcher, &QDBusPendingCallWatcher::finished, this, [this, watcher] {
        const QDBusPendingReply<uint> reply = *watcher;
        m_cookie = reply.isValid() ? reply.value() : 0;
        if (!m_isWanted)
            release();
        watcher->deleteLater();
    });
}

void WakeLock::release()
{
    if (const uint cookie = std::exchange(m_cookie, 0))
        callScreenSaver(u"UnInhibit"_s, {cookie});
}
