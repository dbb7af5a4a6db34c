#include "raceservice.h"

#include "app/backend/serverclock.h"
#include "app/player/userdata.h"
#include "foundation/delayed.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto countdownTimer = u"competition2_countdown"_s;

RaceService::RaceService(App &app, const QString &url, const char *logTag)
    : CommandSocket(app, url, logTag), m_app(app), m_tag(logTag)
{
    m_routine.setSingleShot(true);
    m_routine.setInterval(100ms);
    QObject::connect(&m_routine, &QTimer::timeout, this, &RaceService::changed);
}

bool RaceService::sendCollectCommand()
{
    if (!ask(Json::object({{"type", "collect"}})))
        return false;
    Q_EMIT collectSent();
    return true;
}

void RaceService::reset()
{
    close();
    clearDelayedActionWithId(this, countdownTimer);
    m_model = {};
    endAsking();
    Q_EMIT changed();
}

void RaceService::onBinaryMessageReceived(const QString &, const QList<QByteArray> &attachments)
{
    const auto message = Race::readMessage(attachments.value(0));
    if (!message) {
        Log::warning(u"A message of the race can't be read"_s, m_tag);
        return;
    }
    if (!std::holds_alternative<Race::Game>(*message))
        endAsking();
    const auto now = m_app.get<ServerClock>().now();
    const auto told = m_model.apply(*message, m_app.get<UserData>().id(), now);
    const auto wait = std::chrono::milliseconds(now.msecsTo(m_model.start)) - Race::countdownLead;
    clearDelayedActionWithId(this, countdownTimer);
    if (m_model.start.isValid() && wait.count() > 0)
        delayActionWithId(this, countdownTimer, [this] { Q_EMIT news(Race::News::Preparing); }, wait);
    if (told != QList{Race::News::Updated})
        Q_EMIT changed();
    else if (!m_routine.isActive())
        m_routine.start();
    for (const auto one : told)
        Q_EMIT news(one);
}
