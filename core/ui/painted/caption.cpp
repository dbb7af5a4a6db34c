#include "caption.h"

#include "assets/paint/fonts.h"
#include "assets/skin/skin.h"

#include <QFontMetricsF>
#include <QPainter>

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
    change(m_text, text, &Caption::textChanged);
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
    const QFontMetricsF metrics(Fonts::font(m_family, m_size));
    setImplicitSize(std::ceil(metrics.horizontalAdvance(m_text)), std::ceil(metrics.height()));
}

void Caption::paint()
{
    if (m_text.isEmpty() || width() <= 0) {
        show({});
        return;
    }
    const qreal fitting = qMin(1.0, width() / qMax(1.0, implicitWidth()));
    const auto font = Fonts::font(m_family, m_size * fitting * density());
    const QFontMetricsF metrics(font);
    const QSize pixels(qCeil(metrics.horizontalAdvance(m_text)) + 2, qCeil(metrics.height()));
    QImage image(pixels, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setFont(font);
    painter.setPen(m_color);
    painter.drawText(QPointF(1, metrics.ascent()), m_text);
    painter.end();
    const QSizeF drawn = QSizeF(pixels) / density();
    const qreal side = (drawn.width() - width()) / 2, above = (drawn.height() - height()) / 2;
    show(image, {side, above, side, above});
}
