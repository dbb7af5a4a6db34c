#pragma once

#include "painteditem.h"

/// A sign of a few strokes, such as "close", "back", "menu", "plus", "tick" or "clock". It says nothing to screen
/// readers: the button around it has the name.
class Glyph : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString name MEMBER m_name WRITE setName NOTIFY nameChanged)
    Q_PROPERTY(QColor color MEMBER m_color WRITE setColor NOTIFY colorChanged)
    /// As a share of the size.
    Q_PROPERTY(qreal thickness MEMBER m_thickness WRITE setThickness NOTIFY thicknessChanged)

public:
    explicit Glyph(QQuickItem *parent = nullptr);
    void setName(const QString &name) { change(m_name, name, &Glyph::nameChanged); }
    void setColor(const QColor &color) { change(m_color, color, &Glyph::colorChanged); }
    void setThickness(qreal thickness) { change(m_thickness, thickness, &Glyph::thicknessChanged); }

Q_SIGNALS:
    void nameChanged();
    void colorChanged();
    void thicknessChanged();

protected:
    void paint() override;

private:
    QString m_name;
    QColor m_color = Qt::white;
    qreal m_thickness = .17;
};
