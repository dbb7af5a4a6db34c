#pragma once

#include "painteditem.h"

/// Soft round light behind a picture. Its strength is its opacity.
class Glow : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor color MEMBER m_color WRITE setColor NOTIFY colorChanged)

public:
    explicit Glow(QQuickItem *parent = nullptr);
    void setColor(const QColor &color) { change(m_color, color, &Glow::colorChanged); }

Q_SIGNALS:
    void colorChanged();

protected:
    void paint() override;

private:
    QColor m_color;
};

/// Beams of light behind a win. Rays turns them.
class Beams : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor color MEMBER m_color WRITE setColor NOTIFY colorChanged)

public:
    explicit Beams(QQuickItem *parent = nullptr);
    void setColor(const QColor &color) { change(m_color, color, &Beams::colorChanged); }

Q_SIGNALS:
    void colorChanged();

protected:
    void paint() override;

private:
    QColor m_color;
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

public:
    using PaintedItem::PaintedItem;
    void setProgress(qreal progress);
    void setThickness(qreal thickness) { change(m_thickness, thickness, &ProgressRing::thicknessChanged); }

Q_SIGNALS:
    void progressChanged();
    void thicknessChanged();

protected:
    void paint() override;

private:
    qreal m_progress = 0;
    qreal m_thickness = 6;
};
