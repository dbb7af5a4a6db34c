#include "photocutter.h"

#include "photo.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

static constexpr qreal closestZoom = 6;

void PhotoCutter::setPhoto(const QVariant &photo)
{
    m_photo = photo.value<QImage>();
    place(QRectF(m_photo.rect()).center(), 1);
    Q_EMIT photoChanged();
}

qreal PhotoCutter::closeness() const
{
    return std::log(m_zoom) / std::log(closestZoom);
}

void PhotoCutter::moveBy(qreal x, qreal y)
{
    place(m_cut.center() - QPointF(x, y) * m_cut.width() / m_diameter, m_zoom);
}

void PhotoCutter::zoomTo(qreal closeness)
{
    place(m_cut.center(), std::pow(closestZoom, closeness));
}

void PhotoCutter::place(QPointF middle, qreal zoom)
{
    m_zoom = std::clamp(zoom, 1., closestZoom);
    m_cut = Photo::cut(m_photo.size(), middle, m_zoom);
    update();
    Q_EMIT changed();
}

void PhotoCutter::paint(QPainter *painter)
{
    if (m_photo.isNull())
        return;
    painter->setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    const auto middle = boundingRect().center();
    const qreal scale = m_diameter / m_cut.width();
    QBrush photo(m_photo);
    const QRectF area(middle - m_cut.center() * scale, QSizeF(m_photo.size()) * scale);
    photo.setTransform(QTransform::fromTranslate(area.x(), area.y()).scale(scale, scale));

    constexpr qreal corner = 16;
    QPainterPath shape;
    shape.addRoundedRect(area & boundingRect(), corner, corner);
    painter->fillPath(shape, photo);
    shape.addEllipse(middle, m_diameter / 2, m_diameter / 2);
    painter->fillPath(shape, m_veil);
}
