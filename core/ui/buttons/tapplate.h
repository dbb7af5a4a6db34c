#pragma once

#include "clickgate.h"
#include "framework/scenes/gaze.h"
#include "ui/painted/plateitem.h"

#include <QBasicTimer>
#include <QVariantAnimation>

/// A plate that can be tapped. It sinks at once and springs back.
class TapPlate : public PlateItem
{
    Q_OBJECT
    QML_ELEMENT
    /// The area that answers is at least so wide and high, however small the plate.
    Q_PROPERTY(qreal touch MEMBER m_touch NOTIFY clickRulesChanged)
    /// Reacts to touches.
    Q_PROPERTY(bool interactable READ isInteractable WRITE setInteractable NOTIFY interactableChanged)
    /// Takes no tap, whatever else is set, and lets none through to what lies below.
    Q_PROPERTY(bool disabled READ isDisabled WRITE setDisabled NOTIFY disabledChanged)
    /// Lets no tap through while it isn't interactable either. Without it such a plate is a mere picture.
    Q_PROPERTY(bool solid MEMBER m_solid NOTIFY clickRulesChanged)
    /// While it isn't interactable, takes only the tap that was meant for what lay there before, so that it doesn't
    /// reach the game below.
    Q_PROPERTY(bool guard MEMBER m_guard NOTIFY clickRulesChanged)
    /// A tap spends, stakes, gives away or ends something that doesn't come back: it wants a longer look, and each
    /// another one.
    Q_PROPERTY(bool costs MEMBER m_costs NOTIFY clickRulesChanged)
    /// What another finger taps while this is pressed counts alone: nobody buys something and leaves at once.
    Q_PROPERTY(bool yields MEMBER m_yields NOTIFY clickRulesChanged)
    /// Shrinks a little while it is pressed.
    Q_PROPERTY(bool animate MEMBER m_animate NOTIFY animateChanged)
    /// Shrinks away, and springs up again.
    Q_PROPERTY(bool hidden READ isHidden WRITE setHidden NOTIFY hiddenChanged)
    /// After a click it isn't interactable until that is set again. It keeps its look.
    Q_PROPERTY(bool triggerOnce MEMBER m_triggerOnce NOTIFY clickRulesChanged)
    Q_PROPERTY(bool hideOnClick MEMBER m_hideOnClick NOTIFY clickRulesChanged)
    Q_PROPERTY(bool clickSound MEMBER m_clickSound NOTIFY clickRulesChanged)
    Q_PROPERTY(QString clickSoundAddress MEMBER m_clickSoundAddress NOTIFY clickRulesChanged)
    /// In seconds. 0 lets every click through.
    Q_PROPERTY(qreal minTimeBetweenClicks MEMBER m_minTimeBetweenClicks NOTIFY clickRulesChanged)
    /// Seconds after which a press is a holdDown() and no click any more. 0 is for plain switches: they take their
    /// time.
    Q_PROPERTY(qreal holdThreshold MEMBER m_holdThreshold NOTIFY clickRulesChanged)

public:
    explicit TapPlate(QQuickItem *parent = nullptr);
    ~TapPlate() override;

    bool isInteractable() const { return m_interactable; }
    void setInteractable(bool interactable);
    bool isDisabled() const { return m_disabled; }
    void setDisabled(bool disabled);
    bool isHidden() const { return m_hidden; }
    void setHidden(bool hidden);
    bool contains(const QPointF &point) const override;

    /// What a tap does, for those who don't use a finger.
    Q_INVOKABLE void click();
    /// From now on it is something that the player hasn't seen yet.
    Q_INVOKABLE void renew() { m_coming = std::chrono::steady_clock::now(); }
    /// Whether a tap there, in the window's coordinates, would now count.
    bool hears(QPointF inWindow) const;
    /// Does what the back key does in the scene that it stands in, unless somebody listens to its "clicked".
    Q_INVOKABLE void closeSceneUnlessHeard(bool showPrevious);

Q_SIGNALS:
    void interactableChanged();
    void disabledChanged();
    void animateChanged();
    void hiddenChanged();
    void clickRulesChanged();
    void touched();
    void released();
    /// The finger slid away, or a list began to scroll.
    void canceled();
    void holdDown();
    /// A click that counts.
    void tapped();

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override;
    void timerEvent(QTimerEvent *event) override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;
    /// Amounts and counts may go on: it still says the same.
    static QString withoutNumbers(QString words);

private:
    static constexpr int noFinger = -1;
    class Spring;

    /// The three steps of a tap, places being its own and the window's. False lets the finger through to what lies
    /// below.
    bool begin(QPointF inWindow);
    void follow(QPointF place, QPointF inWindow);
    void end(QPointF inWindow);
    static void noteTap(const TapPlate *plate, QPointF inWindow);
    void noteLeaving() const;
    bool isMeant(QPointF inWindow) const;
    QString purpose() const;
    bool stopsList() const;
    bool isSwipe(QPointF place) const;
    bool hasOnlyRested() const;
    bool isOpen() const { return m_interactable && !m_disabled && !m_hidden; }
    void press(bool pressed);
    void cancel();
    Spring &spring();
    void springTo(qreal share, int duration, QEasingCurve::Type curve);

    qreal m_touch = 44;
    bool m_interactable = true;
    bool m_disabled = false;
    bool m_solid = false;
    bool m_guard = false;
    bool m_costs = false;
    Gaze::Time m_coming;
    bool m_yields = false;
    bool m_spent = false; // by its one click
    bool m_animate = true;
    bool m_hidden = false;
    bool m_triggerOnce = false;
    bool m_hideOnClick = false;
    bool m_clickSound = true;
    QString m_clickSoundAddress;
    qreal m_minTimeBetweenClicks = 0;
    qreal m_holdThreshold = .5;
    ClickGate m_gate;
    QBasicTimer m_patience;
    bool m_isPatienceOver = false;
    QPointF m_pressedAt; // in the window
    int m_lastNumber = 0; // of all taps when it was pressed
    int m_finger = noFinger; // that presses it, unless the mouse does
    Gaze::Time m_pressedSince;
    QMetaObject::Connection m_letGo;
    Spring *m_spring = nullptr; // from the first touch on
};
