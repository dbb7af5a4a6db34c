#pragma once

#include <QPolygonF>
#include <QQuickItem>

#include <optional>

/// Follows a finger or a mouse across a sealed pack, and knows what is left of it. PackCutter shows it. A mouse cuts
/// wherever it passes over the pack, with or without a button; a finger has to begin beside it. A pack that moves past
/// a resting mouse stays whole.
class SwipeCutter : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    /// Where the sealed pack lies. Setting it makes the pack whole again.
    Q_PROPERTY(QRectF pack MEMBER m_pack WRITE setPack NOTIFY packChanged)
    /// As large as its picture has to be.
    Q_PROPERTY(QSize pixels READ pixels NOTIFY packChanged)
    /// What is left of it.
    Q_PROPERTY(QList<QPointF> rest MEMBER m_rest NOTIFY restChanged)
    /// Its top edge is off.
    Q_PROPERTY(bool open MEMBER m_open NOTIFY openChanged)
    /// The way of a swipe that may still cut.
    Q_PROPERTY(bool swiping READ isSwiping NOTIFY swiped)
    Q_PROPERTY(QPointF from MEMBER m_start NOTIFY swiped)
    Q_PROPERTY(QPointF to MEMBER m_last NOTIFY swiped)

public:
    explicit SwipeCutter(QQuickItem *parent = nullptr);

    void setPack(const QRectF &pack);
    QSize pixels() const { return (2 * m_pack.size()).toSize(); }
    bool isSwiping() const { return m_swiping; }

    /// A clean cut below the top edge, for those who can't swipe.
    Q_INVOKABLE void cutOpen();

Q_SIGNALS:
    void packChanged();
    void restChanged();
    void openChanged();
    void swiped();
    /// A piece has come off along that line.
    void cut(const QList<QPointF> &piece, QPointF from, QPointF to);
    void opened();

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override { endSwipe(); }
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override { endSwipe(); }
    void hoverEnterEvent(QHoverEvent *event) override { hover(event); }
    void hoverMoveEvent(QHoverEvent *event) override { hover(event); }
    void hoverLeaveEvent(QHoverEvent *) override { endSwipe(); }

private:
    void hover(const QHoverEvent *event);
    void follow(const QPointF &point);
    void cutAlong(const QLineF &line);
    void beginAt(const QPointF &point);
    void endSwipe();
    /// Which of two halves falls: the one with the top edge, else the smaller one.
    bool falls(const QPolygonF &half, const QPolygonF &other) const;
    bool hasTop(const QPolygonF &outline) const;

    QRectF m_pack;
    QPolygonF m_rest;
    bool m_open = false;
    bool m_swiping = false;
    int m_finger = -1; // that was laid on last
    QPointF m_start;
    QPointF m_last;
    QPointF m_mouse; // on the screen, where it hovers
    std::optional<QPointF> m_entry; // where the swipe came into the pack
};
