#pragma once

#include "ui/painted/plateitem.h"

#include <QPropertyAnimation>

/// A plate that can be tapped, in an area of at least 44 units. It sinks at once and springs back.
class TapPlate : public PlateItem
{
    Q_OBJECT
    QML_ELEMENT
    /// Reacts to touches.
    Q_PROPERTY(bool interactable READ isInteractable WRITE setInteractable NOTIFY interactableChanged)
    /// Shrinks a little while it is pressed.
    Q_PROPERTY(bool animate MEMBER m_animate NOTIFY animateChanged)

public:
    explicit TapPlate(QQuickItem *parent = nullptr);

    bool isInteractable() const { return m_interactable; }
    void setInteractable(bool interactable);
    bool contains(const QPointF &point) const override;

Q_SIGNALS:
    void interactableChanged();
    void animateChanged();
    void touched();
    void released();
    /// The finger slid away, or a list began to scroll.
    void canceled();
    void tapped();

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;

private:
    void press(bool pressed);
    void cancel();

    bool m_interactable = true;
    bool m_animate = true;
    qreal m_restingScale = 1;
    std::unique_ptr<QPropertyAnimation> m_spring;
};
