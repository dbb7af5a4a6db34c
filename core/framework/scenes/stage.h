#pragma once

#include "app/app.h"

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

    /// Something comes up. A second tap on the place that was touched last is still meant for what was there.
    void shieldFromSecondTap();
    /// In the window's coordinates.
    bool isShieldedAt(QPointF place) const;
    /// Milliseconds since the first of the taps that have come quickly at one place, whatever took them.
    qint64 hammeredFor() const { return m_sinceFirstTap.isValid() ? m_sinceFirstTap.elapsed() : 0; }

    /// A hand that is tapping or writing: nothing should come up under it by itself.
    bool isHandBusy() const { return m_hand.isActive(); }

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
    bool isNearLastTouch(QPointF place) const;

    QQuickWindow *m_window = nullptr;
    QQuickItem m_item;
    qreal m_notch;
    QPointF m_lastTouch;
    QTimer m_hand; // runs until it counts as still
    QElapsedTimer m_sinceInput;
    QElapsedTimer m_sinceTap;
    QElapsedTimer m_sinceFirstTap; // of those that follow each other quickly at one place
    QDeadlineTimer m_shield;
    QDeadlineTimer m_secondTap;
    QDeadlineTimer m_hammering; // how long it can be renewed
    bool m_ignoring = false; // the touch that has begun
    bool m_canceled = false;
};
