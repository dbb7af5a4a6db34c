#pragma once

#include "wheelgeometry.h"

#include <QQuickItem>
#include <QVariantAnimation>

/// The turning part of a wheel of fortune: a disc, a ring or a needle. It turns with all that stands in it, and stops
/// where it is told to. It knows no amounts and plays no sounds. docs/wheel.md shows its uses.
class Wheel : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    /// So many equal fields, or else one for each weight.
    Q_PROPERTY(int fieldCount MEMBER m_fieldCount NOTIFY fieldsChanged)
    Q_PROPERTY(QList<qreal> weights MEMBER m_weights NOTIFY fieldsChanged)
    /// The fields follow each other anticlockwise.
    Q_PROPERTY(bool reversed MEMBER m_reversed NOTIFY fieldsChanged)
    /// This is the pointer, and the fields stand still around it.
    Q_PROPERTY(bool needle MEMBER m_needle NOTIFY fieldsChanged)

    /// Whole turns on top of the way to the field, and the milliseconds for all of it.
    Q_PROPERTY(int turns MEMBER m_turns NOTIFY spinChanged)
    Q_PROPERTY(int duration MEMBER m_duration NOTIFY spinChanged)
    Q_PROPERTY(QEasingCurve easing MEMBER m_easing NOTIFY spinChanged)
    Q_PROPERTY(bool clockwise MEMBER m_clockwise NOTIFY spinChanged)
    /// How far from the field's middle it may stop: 0 not at all, 1 anywhere in the field.
    Q_PROPERTY(qreal jitter MEMBER m_jitter NOTIFY spinChanged)
    /// Milliseconds in which it then moves to the middle; with 0 it stays where it is.
    Q_PROPERTY(int snapDuration MEMBER m_snapDuration NOTIFY spinChanged)

    /// From the beginning of a spin until stopped().
    Q_PROPERTY(bool spinning READ isSpinning NOTIFY spinningChanged)
    /// The one under the pointer.
    Q_PROPERTY(int currentField READ currentField NOTIFY currentFieldChanged)

public:
    explicit Wheel(QQuickItem *parent = nullptr);

    bool isSpinning() const { return m_rest.has_value(); }
    int currentField() const { return m_currentField; }

    /// False, and nothing happens, when there is no such field. A spin that is under way is given up for the new one.
    Q_INVOKABLE bool spinTo(int field);
    /// From 0 to 1, counted from the beginning of field 0. There is neither jitter nor snap.
    Q_INVOKABLE void spinToShare(qreal share);
    /// Ends the spin at once where it would have ended. Without a spin it does nothing.
    Q_INVOKABLE void finish();
    /// Turns evenly, once in so many milliseconds, until it spins or halts.
    Q_INVOKABLE void idle(int turnDuration = 8000);
    /// Stands still where it is; stopped() doesn't come.
    Q_INVOKABLE void halt();
    /// Stands at the middle of a field, or so many degrees from there.
    Q_INVOKABLE void placeAt(int field, qreal degrees = 0);
    Q_INVOKABLE void flash(int field) { Q_EMIT flashed(field); }
    /// How far the middle of a field lies from the pointer of the unturned wheel, in degrees clockwise.
    Q_INVOKABLE qreal angleOf(int field) const;

Q_SIGNALS:
    void fieldsChanged();
    void spinChanged();
    void spinningChanged();
    void currentFieldChanged();
    /// A field has come under the pointer while the wheel spins or idles.
    void passed(int field);
    /// Once for every spin.
    void stopped(int field);
    void flashed(int field);

private:
    enum class Motion { None, Idle, Spin, Snap };

    void layOut();
    void spin(qreal to, qreal rest);
    void move(Motion motion, qreal degrees, int duration, const QEasingCurve &easing);
    void step(qreal rotation);
    void arrive();
    void noticeField();

    int m_fieldCount = 0;
    QList<qreal> m_weights;
    bool m_reversed = false;
    bool m_needle = false;
    int m_turns = 3;
    int m_duration = 6000;
    QEasingCurve m_easing{QEasingCurve::OutCubic};
    bool m_clockwise = true;
    qreal m_jitter = 0;
    int m_snapDuration = 0;

    WheelGeometry m_geometry;
    Motion m_motion = Motion::None;
    std::optional<qreal> m_rest; // where the spin will end
    int m_currentField = -1;
    QVariantAnimation m_animation;
};
