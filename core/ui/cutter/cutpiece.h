#pragma once

#include <QPointer>
#include <QPolygonF>
#include <QQuickItem>

/// A piece of a picture: what lies inside a convex outline.
class CutPiece : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    /// A ShaderEffectSource. It is spread over the whole item.
    Q_PROPERTY(QQuickItem *source MEMBER m_source WRITE setSource NOTIFY changed)
    /// In the coordinates of the item.
    Q_PROPERTY(QList<QPointF> outline MEMBER m_outline WRITE setOutline NOTIFY changed)

public:
    explicit CutPiece(QQuickItem *parent = nullptr);

    void setSource(QQuickItem *source);
    void setOutline(const QList<QPointF> &outline);

Q_SIGNALS:
    void changed();

protected:
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    QPointer<QQuickItem> m_source;
    QPolygonF m_outline;
};
