#pragma once

#include <QObject>

/// Counts a feature's open panels beside a game: two for a moment, while one makes way for the next.
class OpenPanels
{
public:
    bool hasAny() const { return m_count > 0; }
    /// Whether it is the first.
    bool enter() { return ++m_count == 1; }
    /// The panel is being destroyed, so the rest follows when it has gone; another one may be there by then.
    template <class Function>
    void leave(QObject *feature, Function then)
    {
        --m_count;
        QMetaObject::invokeMethod(feature, std::move(then), Qt::QueuedConnection);
    }

private:
    int m_count = 0;
};
