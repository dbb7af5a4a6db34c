#pragma once

#include "app/app.h"
#include "gaze.h"

#include <QDeadlineTimer>
#include <QElapsedTimer>
#include <QQuickItem>
#include <QTimer>

/// The room that screens are laid out in: always 720 units high, as wide as the window allows, scaled to fit it.
class Stage : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Stage)
    Q_PROPERTY(qreal width READ width NOTIFY changed)
    Q_PROPERTY(qreal height READ height CONSTANT)
    /// Device pixels a unit: pictures are painted in this density.
    Q_PROPERTY(qreal density READ density NOTIFY changed)
    /// What a notch takes away on the left and on the right.
    Q_PROPERTY(qreal notch READ notch CONSTANT)
    Q_PROPERTY(Stage::Shape shape READ shape NOTIFY changed)
    /// Wider than 3:2.
    Q_PROPERTY(bool phoneAspectRatio READ isPhoneAspectRatio NOTIFY changed)
    /// Where the player touched last: popups grow out of it.
    Q_PROPERTY(QPointF lastTouch READ lastTouch CONSTANT)
    /// The system has taken the fingers away, as for a call: what they had begun isn't meant.
    Q_PROPERTY(bool canceled READ isCanceled CONSTANT)

public:
    enum class Shape { Tablet, Wide, SmallTablet, ExtraWide }; // 4:3, 16:9, 16:10 and 21:9
    Q_ENUM(Shape)

    explicit Stage(App &app, bool notch = false);

    /// Screens can be laid out before there is a window of that size.
    void fit(QSizeF window);
    /// The stage follows the window's size from then on.
    void showIn(QQuickWindow &window);

    QQuickItem *item() { return &m_item; }
    qreal width() const { return m_item.width(); }
    qreal height() const { return m_item.height(); }
    qreal density() const;
    qreal notch() const { return m_notch; }
    Shape shape() const;
    bool isPhoneAspectRatio() const { return width() / height() > 1.5 + 1e-9; }
    QPointF lastTouch() const { return m_lastTouch; }
    bool isCanceled() const { return m_canceled; }

    /// Something leaves the screen. Unless the player has just asked for it, his next touch may still be meant for what
    /// was there: for a moment none reaches what comes to light. If he has, his hand counts as still sooner, so that
    /// what waits comes before he taps what is below.
    void noticeClosing();
    bool isShielded() const { return !m_shield.hasExpired(); }

    /// Something comes up, or is still hidden until its pictures are there.
    void noticeOpening(bool isHidden);
    /// It came by itself, and nobody has seen it yet: for a moment no touch reaches anything.
    void shield();

    /// Whether a touch there, in the window's coordinates, would now reach nothing.
    bool isShieldedAt(QPointF place) const { return isShielded() || !isSeenAt(place, m_turned, Gaze::Nothing); }
    /// Whether a tap there, also one that has just begun, is meant for what came at that time.
    bool isSeenAt(QPointF place, Gaze::Time coming, Gaze::Risk risk) const;
    /// When a finger last came down.
    Gaze::Time lastTap() const { return m_gaze.lastTap(); }

    /// A hand that is tapping or writing: nothing should come up under it by itself.
    Q_INVOKABLE bool isHandBusy() const { return m_hand.isActive(); }

Q_SIGNALS:
    void changed();
    void touched();
    void handRested();
    /// A scene comes up or leaves. What other fingers still press on was meant for before, and is no tap.
    void turned();

protected:
    bool eventFilter(QObject *window, QEvent *event) override;

private:
    bool noticeFingers(const QPointerEvent &event);

    QQuickWindow *m_window = nullptr;
    QQuickItem m_item;
    qreal m_notch;
    QPointF m_lastTouch;
    QTimer m_hand; // runs until it counts as still
    QElapsedTimer m_sinceInput;
    Gaze m_gaze;
    Gaze::Time m_turned; // when a scene last came or left
    QDeadlineTimer m_shield;
    bool m_ignoring = false; // the touch that has begun
    bool m_canceled = false;
};
