#include "answerorder.h"

int AnswerOrder::begin()
{
    ++m_underWay;
    return m_clock();
}

bool AnswerOrder::end(int begun, bool isRefused)
{
    --m_underWay;
    const bool isOvertaken = std::max({m_lastDeed, m_lastPush, m_lastReading}) > begun;
    noteDeed();
    if (isRefused)
        m_lastRefusal = m_lastDeed;
    return isOvertaken;
}

bool AnswerOrder::isOutdated(const QByteArray &reading, int begun, bool isFirst) const
{
    return std::max(m_lastDeed, m_readings.value(reading)) > begun || (isFirst && m_lastPush > begun);
}

void AnswerOrder::noteReading(const QByteArray &reading, int begun)
{
    m_readings[reading] = std::max(m_readings.value(reading), begun);
    m_lastReading = m_clock();
}
