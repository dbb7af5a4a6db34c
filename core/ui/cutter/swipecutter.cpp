#include "swipecutter.h"

#include "cut.h"

SwipeCutter::SwipeCutter(QQuickItem *parent) : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    setAcceptHoverEvents(true);
}

void SwipeCutter::setPack(const QRectF &pack)
{
    if (m_pack == pack)
        return;
    m_pack = pack;
    m_rest = {pack.topLeft(), pack.topRight(), pack.bottomRight(), pack.bottomLeft()};
    m_open = false;
    endSwipe();
    Q_EMIT packChanged();
    Q_EMIT restChanged();
    Q_EMIT openChanged();
}

void SwipeCutter::beginAt(const QPointF &point)
{
    m_swiping = !m_open;
    m_entry.reset();
    m_start = m_last = point;
}

void SwipeCutter::mousePressEvent(QMouseEvent *event)
{
    const auto point = event->position();
    const bool isOnPack = m_rest.containsPoint(point, Qt::OddEvenFill);
    if (!m_swiping)
        beginAt(point);
    if (isOnPack && !m_entry)
        m_entry = point;
    setKeepMouseGrab(true);
    Q_EMIT swiped();
}

/// As a mouse, which Qt makes of a touch otherwise, no finger would be heard beside a thumb that rests.
void SwipeCutter::touchEvent(QTouchEvent *event)
{
    if (event->type() == QEvent::TouchCancel) // its points still say that they are pressed
        return endSwipe();
    event->accept();
    for (const auto &point : event->points()) {
        const auto place = point.position();
        if (point.state() == QEventPoint::State::Pressed) {
            m_finger = point.id();
            beginAt(place);
            // Begun on the pack it cuts nothing: its ends have to lie outside.
            m_swiping = m_swiping && !m_rest.containsPoint(place, Qt::OddEvenFill);
            setKeepMouseGrab(true); // and hovers nowhere
            setKeepTouchGrab(true);
            Q_EMIT swiped();
        } else if (point.id() == m_finger) {
            if (m_swiping)
                follow(place);
            if (point.state() == QEventPoint::State::Released)
                endSwipe();
        }
    }
}

void SwipeCutter::hover(const QHoverEvent *event)
{
    const auto point = event->position();
    const auto mouse = event->globalPosition();
    const bool rests = (std::exchange(m_mouse, mouse) - mouse).manhattanLength() < .1; // but for rounding
    if (keepMouseGrab() || (rests && m_swiping && point == m_last))
        return; // a button is held, or it is just another frame
    if (m_swiping && !rests) {
        follow(point);
    } else {
        beginAt(point);
        m_swiping = m_swiping && !m_rest.containsPoint(point, Qt::OddEvenFill); // it has to come from beside the pack
    }
    m_start = m_entry.value_or(m_last); // it shows only on the pack
    Q_EMIT swiped();
}

void SwipeCutter::mouseMoveEvent(QMouseEvent *event)
{
    if (m_swiping)
        follow(event->position());
}

void SwipeCutter::mouseReleaseEvent(QMouseEvent *event)
{
    if (m_swiping)
        follow(event->position());
    endSwipe();
}

void SwipeCutter::endSwipe()
{
    m_swiping = false;
    m_entry.reset();
    m_finger = -1;
    setKeepMouseGrab(false);
    setKeepTouchGrab(false);
    Q_EMIT swiped();
}

void SwipeCutter::follow(const QPointF &point)
{
    const QLineF way(std::exchange(m_last, point), point);
    const auto crossing = Cut::crossing(m_rest, way);
    if (crossing && !m_entry)
        m_entry = crossing->p1();
    const auto isOutside = !m_rest.containsPoint(point, Qt::OddEvenFill);
    if (m_entry && isOutside)
        cutAlong({*std::exchange(m_entry, std::nullopt), crossing ? crossing->p2() : way.p1()});
    Q_EMIT swiped();
}

void SwipeCutter::cutOpen()
{
    const auto height = m_pack.top() + m_pack.height() * .14;
    if (!m_open)
        cutAlong({m_pack.left(), height, m_pack.right(), height});
}

bool SwipeCutter::hasTop(const QPolygonF &outline) const
{
    return std::ranges::any_of(outline, [this](const QPointF &point) { return point.y() < m_pack.top() + 1; });
}

bool SwipeCutter::falls(const QPolygonF &half, const QPolygonF &other) const
{
    return hasTop(half) != hasTop(other) ? hasTop(half) : Cut::area(half) < Cut::area(other);
}

void SwipeCutter::cutAlong(const QLineF &line)
{
    const auto halves = Cut::split(m_rest, line);
    const auto crumb = Cut::area(m_rest) / 500; // of what is left: a sliver can be cut open as well
    if (m_open || Cut::area(halves.one) < crumb || Cut::area(halves.other) < crumb)
        return;
    const bool oneFalls = falls(halves.one, halves.other);
    m_rest = oneFalls ? halves.other : halves.one;
    Q_EMIT restChanged();
    Q_EMIT cut(oneFalls ? halves.one : halves.other, line.p1(), line.p2());
    if (hasTop(m_rest))
        return;
    m_open = true;
    Q_EMIT openChanged();
    Q_EMIT opened();
}
