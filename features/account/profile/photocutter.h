#pragma once

#include <QImage>
#include <QQuickPaintedItem>

/// Shows a photo behind a round cut-out, which it always fills.
class PhotoCutter : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    /// A QImage.
    Q_PROPERTY(QVariant photo READ photo WRITE setPhoto NOTIFY photoChanged)
    /// Of what lies around the cut-out.
    Q_PROPERTY(QColor veil MEMBER m_veil NOTIFY changed)
    Q_PROPERTY(qreal diameter MEMBER m_diameter NOTIFY changed)
    /// From 0, as much of the photo as fits, to 1.
    Q_PROPERTY(qreal closeness READ closeness NOTIFY changed)
    /// The square around the cut-out, in the photo's pixels.
    Q_PROPERTY(QRectF cut MEMBER m_cut NOTIFY changed)

public:
    using QQuickPaintedItem::QQuickPaintedItem;

    QVariant photo() const { return m_photo; }
    void setPhoto(const QVariant &photo);
    qreal closeness() const;

    Q_INVOKABLE void moveBy(qreal x, qreal y);
    Q_INVOKABLE void zoomBy(qreal factor) { place(m_cut.center(), m_zoom * factor); }
    Q_INVOKABLE void zoomTo(qreal closeness);

    void paint(QPainter *painter) override;

Q_SIGNALS:
    void photoChanged();
    void changed();

private:
    void place(QPointF middle, qreal zoom);

    QImage m_photo;
    QColor m_veil;
    QRectF m_cut;
    qreal m_diameter = 1;
    qreal m_zoom = 1;
};
