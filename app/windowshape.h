#pragma once

#include <QTimer>
#include <QWindow>

/// Desktop windows can be pulled into any shape: this one goes back to one that screens are made for.
class WindowShape : public QObject
{
public:
    explicit WindowShape(QWindow &window);

    /// The side that was pulled stays, and the other one follows.
    static QSize nearestValid(QSize size, QSize before);

private:
    void correct();

    QWindow &m_window;
    QSize m_accepted;
    QTimer m_rest; // while the player pulls, nobody else does
};
