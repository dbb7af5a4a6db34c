#include "sheet.h"

#include "assets/paint/lettering.h"
#include "reels.h"
#include "sandbox/games/painting.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int symbolPixels = 192;
constexpr int riches = 4;

/// Below hero and helper come four precious things, then three letters.
QStringList richesOf(const Recipe &recipe)
{
    static const QStringList all{u"1f48e"_s, u"1f451"_s, u"1f514"_s, u"1f352"_s, u"1f3c6"_s,
                                 u"1f34b"_s, u"1f31f"_s, u"1f347"_s, u"1f339"_s, u"1f340"_s};
    QStringList chosen;
    for (auto i = recipe.seed / 17; chosen.size() < riches; ++i) {
        const auto &code = all[qsizetype(i % uint(all.size()))];
        if (code != recipe.hero && code != recipe.helper)
            chosen += code;
    }
    return chosen;
}

QImage letterSymbol(const QString &letter, const QGradientStops &face, const QColor &edge)
{
    return Paint::lettering({.text = letter,
                             .font = u"Lilita One"_s,
                             .size = 150,
                             .face = face,
                             .edge = edge,
                             .edgeWidth = .14,
                             .shadow = .3,
                             .box = {symbolPixels, symbolPixels}});
}

/// The hero stands for all others, and says so.
QImage wildSymbol(const QString &hero)
{
    const auto word = Paint::lettering({.text = u"WILD"_s, .font = u"Lilita One"_s, .size = 62, .depth = .12});
    return Paint::picture({symbolPixels, symbolPixels}, 1, [&](QPainter &painter) {
        painter.drawImage(QRectF(10, 0, symbolPixels - 20, symbolPixels - 20), Painting::kitPicture(hero));
        painter.drawImage(QPoint((symbolPixels - word.width()) / 2, symbolPixels - word.height()), word);
    });
}

/// The picture many times over itself, as an eye sees it fall, thinner towards both ends.
void drawRushing(QPainter &painter, const QImage &picture, const QRectF &area)
{
    constexpr int steps = 12;
    const auto size = area.height() * .72;
    const QRectF middle(area.center().x() - area.width() * .42, area.center().y() - size / 2, area.width() * .84, size);
    const auto scaled = picture.scaled(middle.size().toSize(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
                            .convertToFormat(QImage::Format_ARGB32_Premultiplied);
    painter.save();
    for (int i = -steps; i <= steps; ++i) {
        const auto away = std::abs(i) / (steps + 1.0);
        painter.setOpacity(.17 * (1 - away * away));
        painter.drawImage((middle.topLeft() + QPointF(0, area.height() * .13 * i / steps)).toPoint(), scaled);
    }
    painter.restore();
}

} // namespace

QList<QImage> Slot::symbolsOf(const Recipe &recipe)
{
    QList<QImage> symbols{wildSymbol(recipe.hero),
                          Painting::kitPicture(recipe.helper.isEmpty() ? u"1fa99"_s : recipe.helper)};
    for (const auto &code : richesOf(recipe))
        symbols += Painting::kitPicture(code);
    symbols += letterSymbol(u"A"_s, {{0, 0xFFFFE3EE}, {.5, 0xFFFF6FA5}, {1, 0xFFD6256B}}, 0xFF4A0A3C);
    symbols += letterSymbol(u"K"_s, {{0, 0xFFE9FBFF}, {.5, 0xFF6FC9F2}, {1, 0xFF2E86D0}}, 0xFF0E1F66);
    symbols += letterSymbol(u"Q"_s, {{0, 0xFFE9FFF2}, {.5, 0xFF5FDCA0}, {1, 0xFF12905F}}, 0xFF06323A);
    symbols += Painting::kitPicture(u"1fa99"_s);
    return symbols;
}

QImage Slot::symbolSheet(const Recipe &recipe)
{
    const auto symbols = symbolsOf(recipe);
    return Paint::picture(QSizeF(symbols.size(), 2) * symbolPixels, 1, [&](QPainter &painter) {
        for (int i = 0; i < symbols.size(); ++i) {
            const QRectF area(i * symbolPixels, 0, symbolPixels, symbolPixels);
            const auto place = area.adjusted(8, 4, -8, -12);
            const auto picture
                = symbols[i].scaled(place.size().toSize(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
            painter.drawImage(place.topLeft() + QPointF(-6, 2), Paint::softShadow(picture, 6, 0x70050018));
            painter.drawImage(place.topLeft(), picture);
            drawRushing(painter, symbols[i], area.translated(0, symbolPixels));
        }
    });
}

QImage Slot::headline(const QString &text)
{
    return Paint::lettering({.text = text, .font = u"Lilita One"_s, .size = 116, .arc = .1}, 2);
}

} // namespace Backend
