#pragma once

#include "painteditem.h"

/// Light of one colour.
class Light : public PaintedItem
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY colorChanged)

public:
    QColor color() const { return m_color; }
    void setColor(const QColor &color) { change(m_color, color, &Light::colorChanged); }

Q_SIGNALS:
    void colorChanged();

protected:
    Light(QQuickItem *parent, const QColor &color) : PaintedItem(parent), m_color(color) { }

private:
    QColor m_color;
};

/// Soft round light behind a picture. Its strength is its opacity.
class Glow : public Light
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit Glow(QQuickItem *parent = nullptr);

protected:
    void paint() override;
};

/// Beams of light behind a win. Rays turns them.
class Beams : public Light
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit Beams(QQuickItem *parent = nullptr);

protected:
    void paint() override;
};

/// Bits of paper around a win; its middle stays free.
class Confetti : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int count READ count WRITE setCount NOTIFY countChanged)

public:
    using PaintedItem::PaintedItem;
    int count() const { return m_count; }
    void setCount(int count) { change(m_count, count, &Confetti::countChanged); }

Q_SIGNALS:
    void countChanged();

protected:
    void paint() override;

private:
    int m_count = 80;
};

/// A progress that goes around a picture.
class ProgressRing : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    /// From 0 to 1.
    Q_PROPERTY(qreal progress MEMBER m_progress WRITE setProgress NOTIFY progressChanged)
    Q_PROPERTY(qreal thickness MEMBER m_thickness WRITE setThickness NOTIFY thicknessChanged)
    /// Without a track: it lies in a drawn groove.
    Q_PROPERTY(bool grooved MEMBER m_grooved WRITE setGrooved NOTIFY groovedChanged)

public:
    using PaintedItem::PaintedItem;
    void setProgress(qreal progress);
    void setThickness(qreal thickness) { change(m_thickness, thickness, &ProgressRing::thicknessChanged); }
    void setGrooved(bool grooved) { change(m_grooved, grooved, &ProgressRing::groovedChanged); }

Q_SIGNALS:
    void progressChanged();
    void thicknessChanged();
    void groovedChanged();

protected:
    void paint() override;

private:
    qreal m_progress = 0;
    qreal m_thickness = 6;
    bool m_grooved = false;
};
