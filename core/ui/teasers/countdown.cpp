#include "countdown.h"

#include "app/backend/serverclock.h"
#include "app/player/format.h"
#include "framework/texts/localization.h"

static constexpr int secondsADay = 24 * 60 * 60;

Countdown::Countdown(QObject *parent) : QObject(parent)
{
    m_timer.setSingleShot(true);
    m_timer.setTimerType(Qt::PreciseTimer);
    connect(&m_timer, &QTimer::timeout, this, &Countdown::tick);
}

void Countdown::componentComplete()
{
    auto &app = App::of(qmlEngine(this));
    m_clock = &app.get<ServerClock>();
    if (const auto *texts = app.find<LocalizationManager>())
        connect(texts, &LocalizationManager::changed, this, &Countdown::changed, Qt::QueuedConnection);
    tick();
}

void Countdown::setUntil(const QDateTime &until)
{
    if (std::exchange(m_until, until) != until && m_clock)
        tick();
}

QString Countdown::text() const
{
    return Format::remaining(m_left);
}

void Countdown::tick()
{
    const auto milliseconds = m_until.isValid() ? qMax<qint64>(0, m_clock->now().msecsTo(m_until)) : 0;
    const bool wasRunning = isRunning();
    // Days are told without seconds. Whole minutes then: whichever screen has looked first, all tell the same.
    const qint64 step = milliseconds > 1000LL * secondsADay ? 60'000 : 1000;
    const qint64 left = (milliseconds + step - 1) / step * step / 1000;
    m_left = int(qMin<qint64>(left, std::numeric_limits<int>::max())); // for ever is the year 2100 to some
    if (m_left > 0)
        m_timer.start(int((milliseconds - 1) % step) + 1);
    Q_EMIT changed();
    if (wasRunning && !isRunning())
        Q_EMIT ended();
}
