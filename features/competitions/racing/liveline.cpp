#include "liveline.h"

#include "app/backend/api.h"
#include "foundation/delayed.h"
#include "foundation/scope.h"

using namespace std::chrono_literals;

static constexpr auto patience = 8s;

static Json askForState()
{
    return Json::object({{"type", "info"}});
}

LiveLine::LiveLine(App &app, const char *addressRequest, const char *logTag)
    : BaseSocket(app, {}, logTag), m_app(app), m_request(addressRequest)
{
    m_patience.setSingleShot(true);
    m_patience.setInterval(patience);
    QObject::connect(&m_patience, &QTimer::timeout, this, &LiveLine::giveUp);
}

void LiveLine::open()
{
    m_wanted = true;
    set(m_live, false);
    m_patience.start();
    if (!m_locating)
        start(locate());
}

void LiveLine::shut()
{
    m_wanted = false;
    m_patience.stop();
    close();
    set(false, false);
}

/// However often it is opened and shut meanwhile, there is one request, and its answer serves whoever wants it then.
QCoro::Task<> LiveLine::locate()
{
    m_locating = true;
    const auto answer = co_await m_app.get<ApiManager>().ask<Json>({m_request});
    m_locating = false;
    if (!m_wanted)
        co_return;
    const auto socket = answer.value["socket"];
    const auto address = socket["host"].toText() + socket["path"].toText();
    if (!answer || address.isEmpty()) {
        giveUp();
        co_return;
    }
    setSocketUri(address);
    connect();
}

QCoro::Task<bool> LiveLine::look()
{
    if (!m_wanted)
        co_return true;
    const Later<bool> told(m_app.scope());
    QObject connections;
    QObject::connect(this, &LiveLine::received, &connections, [told] { told.set(true); });
    delayAction(&connections, [told] { told.set(false); }, patience);
    std::ignore = sendCommandNow(askForState()); // the next connection asks by itself
    co_return co_await told || !m_wanted;
}

void LiveLine::heard()
{
    m_patience.stop();
    set(true, false);
}

void LiveLine::giveUp()
{
    m_patience.stop();
    set(false, true);
}

void LiveLine::onConnected()
{
    BaseSocket::onConnected();
    sendCommand(askForState());
}

void LiveLine::onBinaryMessageReceived(const QString &, const QList<QByteArray> &parts)
{
    if (!m_wanted)
        return;
    Q_EMIT received(parts);
}

void LiveLine::set(bool live, bool failed)
{
    if (std::pair(m_live, m_failed) == std::pair(live, failed))
        return;
    m_live = live;
    m_failed = failed;
    Q_EMIT changed();
}
