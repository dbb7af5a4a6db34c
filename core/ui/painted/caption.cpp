#include "caption.h"

#include "assets/paint/canvas.h"
#include "assets/paint/fonts.h"
#include "assets/skin/skin.h"
#include "foundation/richtext.h"

#include <QFontMetricsF>
#include <QPainter>

/// Every size of a font is looked up anew, which takes longer than painting. So all captions scale this one.
static constexpr qreal fontSize = 64;
static constexpr qreal leastInLine = 0.9; // where there is room for a second line
static constexpr qreal lineShare = 0.76; // of the font's height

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

/// As they are: one, or two of which the longer one is as short as it can be.
QStringList Caption::lines(const QFontMetricsF &metrics) const
{
    if (!m_wraps || width() >= implicitWidth() * leastInLine)
        return {m_text};
    QStringList best{m_text};
    qreal least = metrics.horizontalAdvance(m_text);
    for (auto space = m_text.indexOf(u' '); space > 0; space = m_text.indexOf(u' ', space + 1)) {
        const QStringList halves{m_text.left(space), m_text.mid(space + 1)};
        const qreal longer = qMax(metrics.horizontalAdvance(halves[0]), metrics.horizontalAdvance(halves[1]));
        if (longer < least) {
            least = longer;
            best = halves;
        }
    }
    return best;
}

void Caption::paint()
{
    if (m_text.isEmpty() || width() <= 0) {
        show({});
        return;
    }
    const auto font = Fonts::font(m_family, fontSize);
    const QFontMetricsF metrics(font);
    auto texts = lines(metrics);
    const qreal step = metrics.height() * lineShare;
    const qreal high = metrics.height() + step * (texts.size() - 1);
    qreal wide = 0;
    for (const auto &text : texts)
        wide = qMax(wide, metrics.horizontalAdvance(text));
    qreal scale = m_size / fontSize;
    if (!m_elides)
        scale *= qMin(1.0, width() / qMax(1.0, std::ceil(wide * scale)));
    if (texts.size() > 1)
        scale = qMin(scale, height() / high);
    if (m_elides) {
        texts.first() = metrics.elidedText(m_text, Qt::ElideRight, width() / scale + 1);
        wide = metrics.horizontalAdvance(texts.first());
    }
    // A text seldom stands on whole pixels: where those are coarse, finer ones keep it sharp.
    const qreal fineness = density() < 1.5 ? 2 * density() : density();
    const QSizeF drawn(wide * scale + 2, high * scale);
    const auto image = Paint::picture(drawn, fineness, [&](QPainter &painter) {
        painter.translate(1, 0);
        painter.scale(scale, scale);
        painter.setFont(font);
        QLinearGradient face(0, metrics.ascent() - metrics.capHeight(), 0, metrics.ascent());
        for (qsizetype i = 0; i < m_gradient.size(); ++i)
            face.setColorAt(qreal(i) / qMax(1, int(m_gradient.size()) - 1), QColor(m_gradient[i]));
        painter.setPen(m_gradient.isEmpty() ? QPen(m_color) : QPen(face, 0));
        for (const auto &text : texts) {
            painter.drawText(QPointF((wide - metrics.horizontalAdvance(text)) / 2, metrics.ascent()), text);
            painter.translate(0, step);
        }
    });
    const auto beyond = (image.deviceIndependentSize() - size()) / 2;
    show(image, {beyond.width(), beyond.height(), beyond.width(), beyond.height()});
}
