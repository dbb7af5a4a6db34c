#include "calendarsound.h"

#include "bonussounds.h"
#include "features/calendars/bonuscalendar/dailybonuscalendar.h"
#include "foundation/delayed.h"

using namespace std::chrono_literals;

void CalendarSound::componentComplete()
{
    auto &app = App::of(qmlEngine(this));
    m_sounds = &app.get<Sounds>();
    m_cues = &app.get<BonusSounds>();
    m_calendar = &app.get<DailyBonusCalendar>();
    m_calendar->beginVisit();
    connect(m_calendar, &QObject::destroyed, this, [this] { m_calendar = nullptr; });
}

CalendarSound::~CalendarSound()
{
    for (const auto &voice : {m_intro, m_ambient}) {
        if (voice)
            voice->over = true;
    }
    if (m_calendar)
        m_calendar->endVisit();
}

void CalendarSound::playIntro()
{
    const auto address = m_cues->cue(&BonusCues::intro);
    const auto &cues = m_calendar->theme().cues;
    double seconds = 0;
    if (!address.isEmpty())
        m_intro = m_sounds->voice(address, AudioChannels::Music);
    if (m_intro) {
        m_sounds->play(m_intro);
        seconds = double(m_intro->recording->samples.size()) / qMax(1, m_intro->recording->rate);
    }
    delayAction(
        this, [this] { playAmbient(); },
        std::chrono::milliseconds(qRound(1000 * (seconds * cues.ambientAfter + cues.ambientPause))));
}

void CalendarSound::playAmbient()
{
    const auto address = m_calendar ? m_cues->cue(&BonusCues::ambient) : QString();
    if (address.isEmpty())
        return;
    m_ambient = m_sounds->voice(address, AudioChannels::Music);
    if (!m_ambient)
        return;
    m_ambient->looping = m_calendar->theme().cues.ambientLoops;
    m_sounds->play(m_ambient);
}
