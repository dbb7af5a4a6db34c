#pragma once

#include <QByteArray>
#include <QHash>

#include <functional>
#include <memory>

/// What is newer than what, of all that a feature sends, reads and is told. An answer says how things stood when it was
/// written, and may come after something that has changed them.
class AnswerOrder
{
public:
    /// Numbers what happens. What is compared with it, such as a heartbeat, has its number from there as well.
    using Clock = std::function<int()>;

    /// The second is called each time when nothing is under way any more.
    explicit AnswerOrder(Clock clock, std::function<void()> whenDone = {})
        : m_clock(std::move(clock)), m_whenDone(std::move(whenDone))
    {
    }

    struct Deed {
        int begun;
        std::shared_ptr<void> underWay; // until nobody holds it any more
    };
    /// Something is sent that changes things. Whoever deals with its answer holds what says that it is under way.
    Deed begin();
    /// It was answered. True when what the answer tells has been overtaken.
    bool end(const Deed &deed, bool isRefused);
    bool isUnderWay() const { return !m_underWay.expired(); }

    int now() const { return m_clock(); }
    /// Whether a reading has to be repeated. What the player does ends at some time, and so does each reading, which
    /// only a later one can outdate. But pushes may come without end: they count for the first attempt.
    bool isOutdated(const QByteArray &reading, int begun, bool isFirst) const;
    void noteReading(const QByteArray &reading, int begun);
    void noteFailure() { m_lastFailure = m_clock(); }

    void noteDeed() { m_lastDeed = m_clock(); }
    void notePush() { m_lastPush = m_clock(); }

    bool hasReadSince(int moment) const { return m_lastReading > moment; }
    /// Whether what was asked for at that moment knows all deeds.
    bool knowsDeeds(int asked) const { return asked > m_lastDeed; }
    /// Something was refused, and can't be read since: it isn't there any more.
    bool isGone() const { return m_lastRefusal > m_lastReading && m_lastFailure >= m_lastRefusal; }

private:
    Clock m_clock;
    std::function<void()> m_whenDone;
    std::weak_ptr<void> m_underWay;
    int m_lastDeed = 0; // when the last one was answered
    int m_lastRefusal = 0;
    int m_lastPush = 0;
    int m_lastReading = 0; // when the last one was answered
    int m_lastFailure = 0; // when the last one wasn't
    QHash<QByteArray, int> m_readings; // when the newest one that was answered had begun
};
