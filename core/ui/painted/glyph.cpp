#include "glyph.h"

#include "assets/paint/glyphs.h"

using namespace Qt::StringLiterals;

Glyph::Glyph(QQuickItem *parent) : PaintedItem(parent)
{
    setImplicitSize(20, 20);
}

void Glyph::paint()
{
    if (m_name.isEmpty() || width() <= 0) {
        show({});
        return;
    }
    const auto key
        = u"glyph|%1|%2|%3|%4|%5"_s.arg(m_name).arg(m_color.rgba()).arg(m_thickness).arg(width()).arg(density());
    show(PictureStore::paintNow(key, [&] {
        return Paint::picture(size(), density(), [&](QPainter &painter) {
            Paint::drawGlyph(painter, QRectF({}, size()), m_name, m_color, m_thickness);
        });
    }));
}
