#pragma once

#include "swipe.h"
#include "ui/wheel/wheelgeometry.h"

#include <QElapsedTimer>
#include <QQuickItem>
#include <QTimer>
#include <QVariantAnimation>

/// The motion of Fortuna's drum, and the area in which a finger flings it. It draws nothing.
class FortunaReel : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int fieldCount MEMBER m_fieldCount NOTIFY setupChanged)
    Q_PROPERTY(int winningField MEMBER m_winningField NOTIFY setupChanged)
    /// Counted in fields: at 2 the third one is in front.
    Q_PROPERTY(qreal front READ front NOTIFY turned)
    /// Of its hum, which follows the speed.
    Q_PROPERTY(qreal volume MEMBER m_volume NOTIFY turned)
    Q_PROPERTY(qreal pitch MEMBER m_pitch NOTIFY turned)
    /// The arrows touch the drum.
    Q_PROPERTY(bool engaged MEMBER m_engaged NOTIFY engagedChanged)
    Q_PROPERTY(bool spun READ isSpun NOTIFY wheelStarted)

public:
    explicit FortunaReel(QQuickItem *parent = nullptr);

    qreal front() const { return m_angle * m_fieldCount / 360; }
    bool isSpun() const { return m_phase == Phase::Spun; }

    /// The wheel turns in, and then takes swipes.
    Q_INVOKABLE void enter();
    /// What a swipe of that velocity does.
    Q_INVOKABLE void fling(qreal velocity);

Q_SIGNALS:
    void setupChanged();
    void turned();
    void engagedChanged();
    /// In degrees a sixtieth of a second.
    void fieldPassed(qreal speed);
    /// A swipe was too weak for the prize: the drum turns back to where it stood.
    void rolledBack();
    /// Of the spin for the prize.
    void wheelStarted(int duration);
    void wheelFinished();

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override { drop(); }
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override { drop(); }

private:
    enum class Phase { Entering, Open, Spun };

    WheelGeometry geometry() const { return WheelGeometry::equal(m_fieldCount, WheelGeometry::Next::Clockwise); }
    bool hold(QPointF place, quint64 time);
    void follow(QPointF place, quint64 time);
    void letGo(QPointF place, quint64 time);
    /// The system has taken the finger away: the drum turns back.
    void drop();
    void turnWith(QPointF place, quint64 time);
    void run(qreal rotation, qreal seconds, const QEasingCurve &easing);
    void turnTo(qreal angle);
    void comeToRest();
    void engage(bool engaged);

    int m_fieldCount = 8;
    int m_winningField = 0;
    qreal m_angle = -90;
    qreal m_volume = 0;
    qreal m_pitch = 0;
    bool m_engaged = true;
    Phase m_phase = Phase::Entering;
    bool m_isHeld = false;
    int m_finger = -1; // that was laid on last
    Swipe m_swipe;
    qreal m_fingerHeight = 0;
    QElapsedTimer m_frame;
    QTimer m_rest; // ends when the finger that holds the drum has stopped moving
    QVariantAnimation m_spin;
};
