#include "wheelslices.h"

#include "wheelgeometry.h"

#include <QPainter>

WheelSlices::WheelSlices(QQuickItem *parent) : PaintedItem(parent)
{
    m_change.setStartValue(0.0);
    m_change.setEndValue(1.0);
    m_change.setDuration(500);
    m_change.setEasingCurve(QEasingCurve::InOutQuad);
    connect(&m_change, &QVariantAnimation::valueChanged, this, [this](const QVariant &at) { blend(at.toReal()); });
    connect(this, &WheelSlices::lookChanged, this, [this] { markDirty(); });
}

void WheelSlices::setWeights(const QList<qreal> &weights)
{
    if (weights == m_weights)
        return;
    m_change.stop();
    m_before = m_shown;
    m_weights = weights;
    if (isComponentComplete() && !m_before.isEmpty())
        m_change.start();
    else
        blend(1);
    Q_EMIT weightsChanged();
}

void WheelSlices::blend(qreal progress)
{
    m_shown.resize(progress < 1 ? qMax(m_before.size(), m_weights.size()) : m_weights.size());
    for (qsizetype i = 0; i < m_shown.size(); ++i)
        m_shown[i] = std::lerp(m_before.value(i), m_weights.value(i), progress);
    markDirty();
}

void WheelSlices::paint()
{
    const qreal radius = qMin(width(), height()) / 2 - 1;
    if (radius <= 0)
        return;
    QImage image((size() * density()).toSize(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(density(), density());
    painter.translate(width() / 2, height() / 2);

    const auto slices = WheelGeometry::weighted(m_shown, WheelGeometry::Next::Clockwise);
    const auto pie = [&painter](qreal radius, qreal begin, qreal span) {
        painter.drawPie(QRectF(-radius, -radius, 2 * radius, 2 * radius), qRound((90 - begin) * 16),
                        qRound(-span * 16));
    };
    qreal begin = 0, markedBegin = 0;
    for (int i = 0; i < slices.count() && !m_colors.isEmpty(); begin += slices.span(i++)) {
        if (!slices.has(i))
            continue;
        if (i == m_marked)
            markedBegin = begin;
        const auto color = m_colors[i % m_colors.size()].value<QColor>();
        QRadialGradient light({0, 0}, radius);
        light.setStops({{qBound(0.0, m_hole, .9), color.darker(170)}, {1, color}});
        painter.setBrush(light);
        painter.setPen(QPen(m_lineColor, 2));
        pie(radius, begin, slices.span(i));
    }
    if (slices.has(m_marked)) {
        painter.setBrush(Qt::NoBrush);
        painter.setPen(QPen(Qt::white, 5, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        if (slices.span(m_marked) < 359)
            pie(radius - 3, markedBegin, slices.span(m_marked));
        else
            painter.drawEllipse(QPointF(), radius - 3, radius - 3);
    }
    painter.setCompositionMode(QPainter::CompositionMode_Clear);
    painter.setPen(Qt::NoPen);
    painter.drawEllipse(QPointF(), radius * m_hole, radius * m_hole);
    painter.end();
    show(image);
}
