#pragma once

#include "ui/painted/painteditem.h"

#include <QVariantAnimation>

/// A disc or a ring of coloured slices, clockwise from the top. Slices that come or change their size take half a
/// second for it; at rest it is one picture.
class WheelSlices : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<qreal> weights READ weights WRITE setWeights NOTIFY weightsChanged)
    /// The slices take them in turn.
    Q_PROPERTY(QVariantList colors MEMBER m_colors NOTIFY lookChanged)
    /// Of the lines between them.
    Q_PROPERTY(QColor lineColor MEMBER m_lineColor NOTIFY lookChanged)
    /// The inner radius of a ring, as a share of the outer one.
    Q_PROPERTY(qreal hole MEMBER m_hole NOTIFY lookChanged)
    /// The slice with a white rim; -1 for none.
    Q_PROPERTY(int marked MEMBER m_marked NOTIFY lookChanged)

public:
    explicit WheelSlices(QQuickItem *parent = nullptr);

    QList<qreal> weights() const { return m_weights; }
    void setWeights(const QList<qreal> &weights);

Q_SIGNALS:
    void weightsChanged();
    void lookChanged();

protected:
    void paint() override;

private:
    void blend(qreal progress);

    QList<qreal> m_weights;
    QList<qreal> m_before;
    QList<qreal> m_shown;
    QVariantList m_colors;
    QColor m_lineColor{Qt::transparent};
    qreal m_hole = 0;
    int m_marked = -1;
    QVariantAnimation m_change;
};
