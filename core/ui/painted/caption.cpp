#include "caption.h"

#include "assets/paint/canvas.h"
#include "assets/paint/fonts.h"
#include "assets/skin/skin.h"
#include "foundation/richtext.h"

#include <QFontMetricsF>
#include <QPainter>

/// Every size of a font is looked up anew, which takes longer than painting. So all captions scale this one.
static constexpr qreal fontSize = 64;
static constexpr qreal leastElided = 0.8;

Caption::Caption(QQuickItem *parent)
    : PaintedItem(parent), m_family(SkinManager::skin().value("font", "display").toText())
{
}

void Caption::componentComplete()
{
    PaintedItem::componentComplete();
    measure();
}

void Caption::setText(const QString &text)
{
    change(m_text, RichText::plain(text, u' '), &Caption::textChanged);
    measure();
}

void Caption::setFamily(const QString &family)
{
    change(m_family, family, &Caption::familyChanged);
    measure();
}

void Caption::setSize(qreal size)
{
    change(m_size, size, &Caption::sizeChanged);
    measure();
}

void Caption::measure()
{
    if (!isComponentComplete())
        return;
    const QFontMetricsF metrics(Fonts::font(m_family, fontSize));
    const qreal scale = m_size / fontSize;
    setImplicitSize(std::ceil(metrics.horizontalAdvance(m_text) * scale), std::ceil(metrics.height() * scale));
}

void Caption::paint()
{
    if (m_text.isEmpty() || width() <= 0) {
        show({});
        return;
    }
    const auto font = Fonts::font(m_family, fontSize);
    const QFontMetricsF metrics(font);
    const qreal fitting = qBound(m_elides ? leastElided : 0, width() / qMax(1.0, implicitWidth()), 1.0);
    const qreal scale = m_size * fitting / fontSize;
    const auto text = m_elides ? metrics.elidedText(m_text, Qt::ElideRight, width() / scale + 1) : m_text;
    // It seldom stands on whole pixels: where those are coarse, finer ones keep it sharp.
    const qreal fineness = density() < 1.5 ? 2 * density() : density();
    const QSizeF drawn(metrics.horizontalAdvance(text) * scale + 2, metrics.height() * scale);
    const auto image = Paint::picture(drawn, fineness, [&](QPainter &painter) {
        painter.translate(1, 0);
        painter.scale(scale, scale);
        painter.setFont(font);
        QLinearGradient face(0, metrics.ascent() - metrics.capHeight(), 0, metrics.ascent());
        for (qsizetype i = 0; i < m_gradient.size(); ++i)
            face.setColorAt(qreal(i) / qMax(1, int(m_gradient.size()) - 1), QColor(m_gradient[i]));
        painter.setPen(m_gradient.isEmpty() ? QPen(m_color) : QPen(face, 0));
        painter.drawText(QPointF(0, metrics.ascent()), text);
    });
    const auto beyond = (image.deviceIndependentSize() - size()) / 2;
    show(image, {beyond.width(), beyond.height(), beyond.width(), beyond.height()});
}
