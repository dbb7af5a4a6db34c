#include "painting.h"

#include "foundation/log.h"

#include <QImageReader>
#include <QPainter>

using namespace Qt::StringLiterals;

namespace Backend::Painting {

std::span<const Palette> palettes()
{
    static constexpr Palette all[]{
        {"ember", 0xFFFFB545, 0xFFF0653A, 0xFF7A1F2E, 0xFFFFF0A0, "gold"},
        {"moon", 0xFF3B2FB8, 0xFF5B3BD6, 0xFF1A1266, 0xFFFFD98A, "lilac"},
        {"lagoon", 0xFF24C2C9, 0xFF0F7FB0, 0xFF073463, 0xFFFFF2B0, "gold"},
        {"rose", 0xFFF0567F, 0xFFB4144F, 0xFF4A0630, 0xFFFFC7D6, "gold"},
        {"neon", 0xFF4B2B9C, 0xFF8A2BC2, 0xFF220E55, 0xFF7DF0FF, "ice"},
        {"honey", 0xFFFFD452, 0xFFF59A16, 0xFF7A3A06, 0xFFFFFBE0, "gold"},
        {"silk", 0xFFE8452F, 0xFFA3163A, 0xFF3C0730, 0xFFFFC56A, "gold"},
        {"jungle", 0xFF47C06A, 0xFF0F7F58, 0xFF063A35, 0xFFFFF0A0, "gold"},
        {"frost", 0xFFBFEFFF, 0xFF58A8EE, 0xFF1B3C93, 0xFFFFFFFF, "ice"},
        {"magic", 0xFF7A3FE0, 0xFFC03AA8, 0xFF3A0F55, 0xFFFFE08A, "gold"},
        {"deep", 0xFF4FD8E8, 0xFF1479C9, 0xFF082A6B, 0xFFD8FFFF, "ice"},
        {"peacock", 0xFF1FB89A, 0xFF0B6E86, 0xFF06304F, 0xFFBFFFE8, "gold"},
    };
    return all;
}

const Palette &paletteOf(const Recipe &recipe)
{
    for (const auto &palette : palettes()) {
        if (recipe.palette == QLatin1StringView(palette.name))
            return palette;
    }
    return palettes().front();
}

QGradientStops lettersNamed(const QString &name)
{
    const auto steps = [](QRgb first, QRgb second, QRgb third, QRgb last) {
        return QGradientStops{{0, first}, {.45, second}, {.55, third}, {1, last}};
    };
    if (name == u"lilac"_s)
        return steps(0xFFFFFFFF, 0xFFE9E4FF, 0xFFB9A8FF, 0xFF8E78F0);
    if (name == u"ice"_s)
        return steps(0xFFFFFFFF, 0xFFE4FBFF, 0xFF9BE6F7, 0xFF4DBCE6);
    if (name == u"pink"_s)
        return steps(0xFFFFFFFF, 0xFFFFD9EE, 0xFFFF8CC6, 0xFFE8418F);
    return steps(0xFFFFFFFF, 0xFFFFF3C0, 0xFFFFD34F, 0xFFFFA51E);
}

QImage kitPicture(const QString &code)
{
    if (code.isEmpty())
        return {};
    const auto picture = QImageReader(u":/sandbox/pictures/%1.webp"_s.arg(code)).read();
    if (picture.isNull())
        Log::error(u"The picture %1 isn't packed: add it to the list of sandbox/CMakeLists.txt"_s.arg(code), "sandbox");
    return picture;
}

void drawPlaced(QPainter &painter, const QString &code, const Place &place, qreal width)
{
    const auto picture = kitPicture(code);
    if (picture.isNull())
        return;
    const auto size = place.size * width;
    painter.save();
    painter.translate(place.x * width, place.y * width);
    painter.rotate(place.turn);
    painter.drawImage(QRectF(-size / 2, -size / 2, size, size), picture);
    painter.restore();
}

QColor darkened(QRgb color, qreal share, qreal opacity)
{
    return Paint::faded(Paint::mixed(Qt::black, color, share), opacity);
}

QImage rounded(const QImage &picture, qreal radius, const std::function<void(QPainter &)> &drawOver)
{
    const auto size = picture.deviceIndependentSize();
    return Paint::picture(size, picture.devicePixelRatio(), [&](QPainter &painter) {
        painter.setBrush(QBrush(picture));
        painter.setPen(Qt::NoPen);
        painter.drawRoundedRect(QRectF({0, 0}, size), radius, radius);
        if (drawOver)
            drawOver(painter);
    });
}

} // namespace Backend::Painting
