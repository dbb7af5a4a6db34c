#include "painting.h"

#include "assets/paint/lettering.h"
#include "assets/paint/light.h"
#include "assets/paint/pattern.h"
#include "sandbox/slot/sheet.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace Backend {

using namespace Painting;

namespace {

constexpr qreal density = 2;
constexpr QSizeF tileSize{156, 186};
constexpr qreal tileRadius = 16;
constexpr qreal plateHeight = 26;

struct Cast {
    Place hero;
    Place helper;
};

/// The helper stands in an upper corner; the moon is large enough to stand behind the hero.
Cast castOfTile(const Recipe &recipe)
{
    if (recipe.helper.isEmpty())
        return {{.50, .42, .90}, {}};
    if (recipe.helper == u"1f315"_s)
        return {{.48, .45, recipe.head ? .62 : .68}, {.56, .36, .86}};
    if (recipe.head)
        return {{.48, .38, .72, -3}, {.82, .24, .42, 10}};
    return recipe.seed / 5 % 2 ? Cast{{.42, .40, .80, -4}, {.80, .28, .50, 8}}
                               : Cast{{.58, .40, .80, 4}, {.20, .28, .50, -8}};
}

void drawSky(QPainter &painter, const Recipe &recipe, QSizeF size, QPointF light, qreal lightSize)
{
    const auto &palette = paletteOf(recipe);
    const QRectF area({0, 0}, size);
    QLinearGradient sky(0, 0, 0, size.height());
    sky.setStops({{0, palette.top}, {.62, palette.middle}, {1, palette.bottom}});
    painter.fillRect(area, sky);
    if (const auto pattern = Paint::patternNamed(recipe.pattern))
        Paint::drawPattern(painter, area, *pattern, Paint::faded(Qt::white, .15));
    painter.setOpacity(.6);
    painter.drawImage(QRectF(light.x() - lightSize / 2, light.y() - lightSize / 2, lightSize, lightSize),
                      Paint::glow(palette.light));
    painter.setOpacity(1);
}

/// Hero and helper with one soft shadow in the palette's dark colour.
void drawCast(QPainter &painter, const Recipe &recipe, const Cast &cast, QSizeF size, qreal lift = 0)
{
    const auto figures = Paint::picture(size, density, [&](QPainter &painter) {
        painter.translate(0, -lift);
        drawPlaced(painter, recipe.helper, cast.helper, size.width());
        drawPlaced(painter, recipe.hero, cast.hero, size.width());
    });
    constexpr qreal soft = 9;
    const auto dark = darkened(paletteOf(recipe).bottom, .35, .75);
    painter.drawImage(QPointF(2 - soft, 5 - soft), Paint::softShadow(figures, soft, dark));
    painter.drawImage(QPointF(0, 0), figures);
}

/// From the given height down into the dark, so that letters stand out.
void drawScrim(QPainter &painter, const Recipe &recipe, QSizeF size, qreal from)
{
    const auto color = paletteOf(recipe).bottom;
    const QRectF area(0, size.height() * from, size.width(), size.height() * (1 - from));
    QLinearGradient scrim(area.topLeft(), area.bottomLeft());
    scrim.setStops({{0, Paint::faded(color, 0)}, {.55, darkened(color, .6, .72)}, {1, darkened(color, .4, .95)}});
    painter.fillRect(area, scrim);
}

void drawTitle(QPainter &painter, const Recipe &recipe, const QRectF &area, qreal most)
{
    const auto &palette = paletteOf(recipe);
    const bool straight = recipe.font == u"Bungee"_s || recipe.font.startsWith(u"Cinzel"_s);
    const auto letters = recipe.letters.isEmpty() ? QString::fromLatin1(palette.letters) : recipe.letters;
    painter.drawImage(area.topLeft(),
                      Paint::lettering({.text = recipe.title.toUpper().replace(u' ', u'\n'),
                                        .font = recipe.font,
                                        .size = most,
                                        .face = lettersNamed(letters),
                                        .edge = QColor(palette.bottom).darker(220),
                                        .edgeWidth = .17,
                                        .arc = straight ? 0 : .06,
                                        .box = area.size()},
                                       density));
}

/// One light from above: a bright edge, strongest at the top.
QImage framed(const QImage &picture, qreal radius)
{
    return rounded(picture, radius, [&](QPainter &painter) {
        painter.setBrush(Qt::NoBrush);
        painter.setPen(QPen(QColor(255, 255, 255, 51), 1.5));
        const auto inner = QRectF({0, 0}, picture.deviceIndependentSize()).adjusted(.75, .75, -.75, -.75);
        painter.drawRoundedRect(inner, radius - .75, radius - .75);
    });
}

} // namespace

QImage Art::midnightTile(const Recipe &recipe)
{
    const auto [width, height] = std::pair(tileSize.width(), tileSize.height());
    const auto plate = recipe.plate ? plateHeight : 0;
    const auto art = Paint::picture(tileSize, density, [&](QPainter &painter) {
        drawSky(painter, recipe, tileSize, {width / 2, height * .36}, width * 1.35);
        drawCast(painter, recipe, castOfTile(recipe), tileSize, recipe.plate ? 6 : -2);
        drawScrim(painter, recipe, tileSize, .44);
        const auto letters = height * .48;
        drawTitle(painter, recipe, {3, height - plate - letters + (plate > 0 ? 3 : 0), width - 6, letters},
                  width * .33);
    });
    return framed(art, tileRadius);
}

QImage Art::wideTile(const Recipe &recipe)
{
    constexpr QSizeF size{256, 140};
    return Paint::picture(size, density, [&](QPainter &painter) {
        drawSky(painter, recipe, size, {190, 64}, 220);
        const bool moon = recipe.helper == u"1f315"_s;
        drawCast(painter, recipe, {{.75, .27, .45, 4}, {moon ? .78 : .56, moon ? .22 : .12, moon ? .5 : .24, -8}},
                 size);
        QLinearGradient scrim(0, 0, size.width(), 0);
        const auto color = paletteOf(recipe).bottom;
        scrim.setStops({{0, darkened(color, .5, .85)}, {.45, darkened(color, .6, .5)}, {.75, Paint::faded(color, 0)}});
        painter.fillRect(QRectF({0, 0}, size), scrim);
        drawTitle(painter, recipe, {4, 30, 150, 90}, 46);
    });
}

QImage Art::preview(const Recipe &recipe)
{
    constexpr QSizeF size{320, 180};
    constexpr QSizeF cell{58, 54};
    constexpr int reels = 5, rows = 3;
    // Three heroes in a row; the rest as it falls.
    constexpr int fallen[rows][reels]{{4, 7, 2, 6, 3}, {0, 0, 0, 5, 7}, {6, 3, 8, 1, 4}};
    const auto symbols = Slot::symbolsOf(recipe);
    const QRectF window(15, 9, reels * cell.width(), rows * cell.height());
    return Paint::picture(size, density, [&](QPainter &painter) {
        drawSky(painter, recipe, size, {160, 90}, 360);
        painter.setPen(Qt::NoPen);
        for (int reel = 0; reel < reels; ++reel) {
            const QRectF strip(window.x() + reel * cell.width() + 1, window.y(), cell.width() - 2, window.height());
            QLinearGradient drum(strip.topLeft(), strip.bottomLeft());
            const auto dark = darkened(paletteOf(recipe).bottom, .35, .86);
            drum.setStops({{0, dark}, {.5, darkened(paletteOf(recipe).bottom, .7, .62)}, {1, dark}});
            painter.setBrush(drum);
            painter.drawRoundedRect(strip, 8, 8);
        }
        const QRectF line(window.x(), window.y() + cell.height(), 3 * cell.width(), cell.height());
        painter.drawImage(line.adjusted(-20, -22, 20, 22), Paint::glow(0xFFFFC93C));
        painter.setPen(QPen(QColor(0xFFFFDD62), 2.5));
        painter.setBrush(Qt::NoBrush);
        painter.drawRoundedRect(line, 8, 8);
        for (int row = 0; row < rows; ++row) {
            for (int reel = 0; reel < reels; ++reel) {
                const QRectF place(window.topLeft() + QPointF(reel * cell.width(), row * cell.height()), cell);
                const QRectF inner(place.center() - QPointF(22, 22), QSizeF(44, 44));
                painter.setOpacity(row == 1 && reel < 3 ? 1 : .8);
                painter.drawImage(
                    inner, symbols[fallen[row][reel]].scaled(88, 88, Qt::KeepAspectRatio, Qt::SmoothTransformation));
            }
        }
        painter.setOpacity(1);
    });
}

QImage Art::midnightBackground(const Recipe &recipe)
{
    constexpr QSizeF size{1280, 720};
    const auto &palette = paletteOf(recipe);
    return Paint::picture(size, 1, [&](QPainter &painter) {
        QLinearGradient room(0, 0, 0, size.height());
        room.setStops({{0, darkened(palette.middle, .62)},
                       {.55, darkened(palette.middle, .8)},
                       {1, darkened(palette.bottom, .7)}});
        painter.fillRect(QRectF({0, 0}, size), room);
        painter.drawImage(QRectF(-80, -400, 1440, 1440), Paint::rays({.color = palette.light, .opacity = .34}, 720));
        painter.setOpacity(.55);
        painter.drawImage(QRectF(240, -80, 800, 800), Paint::glow(palette.light));
        painter.setOpacity(.5);
        drawPlaced(painter, recipe.helper, {.07, .44, .24, -12}, size.width());
        drawPlaced(painter, recipe.hero, {.93, .43, .28, 10}, size.width());
        painter.setOpacity(1);
        drawScrim(painter, recipe, size, .5);
    });
}

QImage Art::towerFront(const Recipe &recipe)
{
    return Paint::picture(tileSize, density, [&](QPainter &painter) {
        drawCast(painter, recipe, castOfTile(recipe), tileSize);
        drawTitle(painter, recipe, {0, 96, 156, 90}, 50);
    });
}

QImage Art::towerBack(const Recipe &recipe)
{
    return framed(Paint::picture(tileSize, density,
                                 [&](QPainter &painter) {
                                     drawSky(painter, recipe, tileSize, {78, 67}, 210);
                                     drawScrim(painter, recipe, tileSize, .44);
                                 }),
                  tileRadius);
}

} // namespace Backend
