#pragma once

#include "fallpath.h"

#include <QQuickItem>
#include <QVariantAnimation>

/// Plays a drop: moves the beetles along their paths, at the same pace however many frames are drawn.
class FieldAnimator : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// Frames a second of the paths.
    Q_PROPERTY(int targetFps MEMBER m_targetFps NOTIFY changed)
    Q_PROPERTY(bool running READ isRunning NOTIFY changed)

public:
    explicit FieldAnimator(QObject *parent = nullptr);

    /// False, with nothing moved, when there is nothing to play. The items follow the paths in their order, with
    /// their middle, and each has an equal share of the dots as its trail.
    Q_INVOKABLE bool simulate(const QString &paths, const QString &collisions, const QVariantList &bugs,
                              const QVariantList &dots = {});
    /// Where they are, and without an end.
    Q_INVOKABLE void stop() { m_time.stop(); }
    bool isRunning() const { return m_time.state() == QAbstractAnimation::Running; }

Q_SIGNALS:
    void changed();
    /// In this frame something has hit something.
    void collided();
    /// A beetle has come within reach of a peg.
    void pegTouched(int peg);
    /// A bug has come to rest.
    void landed(int bug, int slot);
    /// Once, after the last frame.
    void simulationComplete();

private:
    void show(int frame);
    void touchPegs(qsizetype bug, QPointF place);
    void drawTrail(qsizetype bug, int frame);

    FallPath m_path;
    QList<QPointer<QQuickItem>> m_bugs;
    QList<QPointer<QQuickItem>> m_dots;
    QList<int> m_touching; // by beetle, the peg that it is near, or -1
    QVariantAnimation m_time;
    int m_targetFps = 60;
    int m_frame = -1;
};
