/*
 * Compares numbered moments to tell which answers are stale: a deed begun at 5 is overtaken if a
 * push came at 7.
 */
#include "answerorder.h"

AnswerOrder::Deed AnswerOrder::begin()
{
    auto underWay = m_underWay.lock();
    if (!underWay) {
        // This deleter frees nothing: it runs when the last holder lets go, and reports that
        // nothing is under way.
        underWay = std::shared_ptr<void>(this, [whenDone = m_whenDone](void *) {
            if (whenDone)
                whenDone();
        });
        m_underWay = underWay;
    }
    return {m_clock(), underWay};
}

bool AnswerOrder::end(const Deed &deed, bool isRefused)
{
    const bool isOvertaken = std::max({m_lastDeed, m_lastPush, m_lastReading}) > deed.begun;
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
