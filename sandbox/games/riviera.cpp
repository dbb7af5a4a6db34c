#include "painting.h"

#include "assets/paint/lettering.h"
#include "assets/paint/light.h"
#include "assets/paint/pattern.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

using namespace Qt::StringLiterals;

namespace Backend {

using namespace Painting;

namespace {

constexpr QSizeF cardSize{156, 186};
constexpr qreal cardDensity = 2;
constexpr qreal cardRadius = 19;
constexpr qreal frameWidth = 5;
constexpr qreal pictureRadius = 14;
constexpr qreal amountHeight = 25;

/// Daylight for each palette: two bright neighbours for the sky and a dark ground from the other side of the wheel.
struct Daylight {
    const char *name;
    QRgb top;
    QRgb bottom;
    QRgb ground;
};
constexpr Daylight daylights[]{
    {"ember", 0xFFFF9A62, 0xFFFFD79A, 0xFF8E2F1E},  {"moon", 0xFF8A7AEA, 0xFFCFC2FF, 0xFF2C2A7A},
    {"lagoon", 0xFF35C0D4, 0xFFB4F2EA, 0xFF0B5A66}, {"rose", 0xFFFF93B0, 0xFFFFD3DF, 0xFF9C1F4E},
    {"neon", 0xFF9A82F2, 0xFFE0D0FF, 0xFF4A1E8A},   {"honey", 0xFFFFC22E, 0xFFFFEBA6, 0xFF8A4A12},
    {"silk", 0xFFFF8268, 0xFFFFCBA6, 0xFF93261E},   {"jungle", 0xFF74C654, 0xFFD6F3A4, 0xFF14603A},
    {"frost", 0xFF84CAF4, 0xFFE2F6FF, 0xFF1F4E8F},  {"magic", 0xFFC493F0, 0xFFF5D8FF, 0xFF6A2A8A},
    {"deep", 0xFF3CAFEC, 0xFFBDEBFF, 0xFF0D4A7C},   {"peacock", 0xFF45C6AA, 0xFFCBF6DF, 0xFF0A5A5E},
};

const Daylight &daylightOf(const Recipe &recipe)
{
    for (const auto &daylight : daylights) {
        if (recipe.palette == QLatin1StringView(daylight.name))
            return daylight;
    }
    return daylights[0];
}

struct CardLetters {
    const char *font;
    QRgb top;
    QRgb bottom;
    QRgb outline;
};
constexpr CardLetters cardLetters[]{
    {"Titan One", 0xFFFFFFFF, 0xFFFFE27A, 0xFF7A1F12},    {"Luckiest Guy", 0xFFFFF9D0, 0xFFFFC22E, 0xFF5B1B66},
    {"Shrikhand", 0xFFFFFFFF, 0xFFBFF6F2, 0xFF0B4B73},    {"Bungee", 0xFFFFE98A, 0xFFFF9E2C, 0xFF4A1426},
    {"Rammetto One", 0xFFFFFFFF, 0xFFD9F7B0, 0xFF145232}, {"Lemon", 0xFFFFFFFF, 0xFFFFC6D6, 0xFF7C1246},
    {"Luckiest Guy", 0xFFFFFFFF, 0xFFCDEBFF, 0xFF172E6E},
};

/// Hill, sea or stage: the plate that the title stands on.
QPainterPath groundOf(const Recipe &recipe, QSizeF size, qreal top)
{
    QPainterPath ground;
    ground.moveTo(0, size.height());
    const auto kind = recipe.seed / 13 % 3;
    for (int x = 0; x <= int(size.width()); x += 3) {
        const auto share = x / size.width();
        const auto height = kind == 0 ? 7 * std::sin(share * 3.4 + .4) : kind == 1 ? 1.8 * std::sin(x * .42) : 0.0;
        ground.lineTo(x, top - height);
    }
    ground.lineTo(size.width(), size.height());
    ground.closeSubpath();
    return ground;
}

void drawGround(QPainter &painter, const Recipe &recipe, QSizeF size, qreal top)
{
    const QColor color(daylightOf(recipe).ground);
    QLinearGradient earth(0, top, 0, size.height());
    earth.setStops({{0, color.lighter(135)}, {.35, color}, {1, color.darker(150)}});
    painter.setBrush(earth);
    painter.drawPath(groundOf(recipe, size, top));
    painter.setBrush(Paint::faded(color.darker(170), .4));
    painter.drawEllipse(QPointF(size.width() * .48, top + 3), size.width() * .32, 5);
}

/// What lies inside the frame.
QImage sceneOf(const Recipe &recipe, QSizeF size)
{
    const auto &daylight = daylightOf(recipe);
    const auto plate = recipe.plate ? amountHeight + 2 : 0;
    const auto ground = size.height() * (recipe.plate ? .50 : .55);
    return Paint::picture(size, cardDensity, [&](QPainter &painter) {
        const QRectF area({0, 0}, size);
        QLinearGradient sky(0, 0, 0, ground);
        sky.setStops({{0, daylight.top}, {1, daylight.bottom}});
        painter.fillRect(area, sky);
        if (const auto pattern = Paint::patternNamed(recipe.pattern))
            Paint::drawPattern(painter, area, *pattern, Paint::faded(Qt::white, .2));
        painter.drawImage(QRectF(size.width() * .1, -6, size.width() * .8, size.width() * .8),
                          Paint::glow(Paint::faded(Qt::white, .8)));
        painter.setPen(Qt::NoPen);
        drawGround(painter, recipe, size, ground);
        drawPlaced(painter, recipe.helper, {.82, .20, .40, 14}, size.width());
        const auto hero = recipe.head ? .62 : .70;
        drawPlaced(painter, recipe.hero, {.46, ground / size.width() - hero * .40, hero}, size.width());

        const auto &letters = cardLetters[recipe.seed / 3 % std::size(cardLetters)];
        const auto height = size.height() - plate - ground;
        const auto title = Paint::lettering({.text = recipe.title.toUpper().replace(u' ', u'\n'),
                                             .font = QString::fromLatin1(letters.font),
                                             .size = 36,
                                             .face = {{0, letters.top}, {1, letters.bottom}},
                                             .edge = letters.outline,
                                             .edgeWidth = .15,
                                             .depth = .07,
                                             .shadow = 0,
                                             .box = {size.width() - 6, height}},
                                            cardDensity);
        painter.drawImage(QPointF(3, ground + 1), title);
    });
}

} // namespace

QImage Art::rivieraTile(const Recipe &recipe)
{
    const QSizeF inside(cardSize.width() - 2 * frameWidth, cardSize.height() - 2 * frameWidth);
    const auto scene = rounded(sceneOf(recipe, inside), pictureRadius);
    return Paint::picture(cardSize, cardDensity, [&](QPainter &painter) {
        QLinearGradient frame(0, 0, 0, cardSize.height());
        if (recipe.plate)
            frame.setStops({{0, 0xFFFFF0A0}, {1, 0xFFF5A623}});
        else
            frame.setStops({{0, 0xFFFFFFFF}, {1, 0xFFF8E3B8}});
        painter.setPen(Qt::NoPen);
        painter.setBrush(frame);
        painter.drawRoundedRect(QRectF({0, 0}, cardSize), cardRadius, cardRadius);
        painter.drawImage(QPointF(frameWidth, frameWidth), scene);
    });
}

QImage Art::rivieraBackground(const Recipe &recipe)
{
    constexpr QSizeF size{1280, 720};
    constexpr qreal shore = 560;
    const auto &daylight = daylightOf(recipe);
    return Paint::picture(size, 1, [&](QPainter &painter) {
        QLinearGradient sky(0, 0, 0, shore);
        sky.setStops({{0, daylight.top}, {1, daylight.bottom}});
        painter.fillRect(QRectF({0, 0}, size), sky);
        painter.drawImage(QRectF(-80, -420, 1440, 1440), Paint::rays({.color = Qt::white, .opacity = .3}, 720));
        painter.drawImage(QRectF(240, -80, 800, 800), Paint::glow(Paint::faded(Qt::white, .6)));
        painter.setPen(Qt::NoPen);
        const QColor ground(daylight.ground);
        QLinearGradient earth(0, shore, 0, size.height());
        earth.setStops({{0, ground.lighter(135)}, {1, ground.darker(130)}});
        painter.setBrush(earth);
        painter.drawPath(groundOf(recipe, size, shore));
        drawPlaced(painter, recipe.helper, {.06, .36, .19, -10}, size.width());
        drawPlaced(painter, recipe.hero, {.94, .35, .22, 8}, size.width());
    });
}

} // namespace Backend
