#pragma once

#include <QElapsedTimer>
#include <QQuickItem>
#include <QTimer>

/// Holds a view back until the pictures that it shows at first are there, or its patience ends.
///
///     Item { id: page; opacity: page.LoadGate.isOpen ? 1 : 0 }
///
/// The view has to wait transparent: below what isn't visible no picture counts.
class LoadGate : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Attach it to the view that waits.")
    QML_ATTACHED(LoadGate)
    /// Stays true once it is.
    Q_PROPERTY(bool isOpen READ isOpen NOTIFY opened)
    /// Milliseconds after which it opens in any case.
    Q_PROPERTY(int timeLimit MEMBER m_timeLimit NOTIFY timeLimitChanged)

public:
    explicit LoadGate(QObject *view);
    static LoadGate *qmlAttachedProperties(QObject *view) { return new LoadGate(view); }

    bool isOpen() const { return m_open; }

Q_SIGNALS:
    void opened();
    void timeLimitChanged();

private:
    void check();

    QTimer m_clock;
    QElapsedTimer m_waiting;
    int m_timeLimit = 1000;
    bool m_open = false;
};
