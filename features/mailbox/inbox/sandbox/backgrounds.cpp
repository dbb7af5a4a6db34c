#include "backgrounds.h"

#include "sandbox/games/painting.h"

#include <QPainter>
#include <QPainterPath>
#include <QtMath>

namespace Backend::InboxPart {

namespace {

constexpr qreal cardWidth = 922;
constexpr qreal cardHeight = 210; // a small card shows the 110 in the middle
constexpr QPointF focus(615, cardHeight / 2);

struct Prop {
    const char *code;
    qreal x, y, size, turn;
};

struct Backdrop {
    const char *name;
    QRgb top, bottom, shade;
    void (*scenery)(QPainter &);
    QList<Prop> props;
};

void paintRays(QPainter &painter)
{
    painter.setBrush(QColor(255, 240, 190, 50));
    for (int i = 0; i < 20; ++i)
        painter.drawPie(QRectF(focus - QPointF(700, 700), QSizeF(1400, 1400)), i * 18 * 16, 9 * 16);
}

void paintSea(QPainter &painter)
{
    int row = 0;
    for (const QRgb color : {0xFF2FA8E0, 0xFF1C84D0, 0xFF1464B4}) {
        QPolygonF wave{{cardWidth, cardHeight}, {0, cardHeight}};
        for (int x = 0; x < cardWidth + 6; x += 6)
            wave += QPointF(x, 123 + row * 13 + 3.5 * qSin(x / 17. + row * 2));
        painter.setBrush(QColor(color));
        painter.drawPolygon(wave);
        ++row;
    }
}

void paintPeaks(QPainter &painter)
{
    Paint::Dice dice(15);
    for (const int row : {0, 1}) {
        QPolygonF ridge{{cardWidth + 80, cardHeight}, {0, cardHeight}};
        for (int x = 0, i = 0; x < cardWidth + 80; x += 40 + dice.number(40), ++i)
            ridge += QPointF(x, 130 + row * 44 - i % 2 * dice(36, 76));
        QLinearGradient snow(0, 60 + row * 44, 0, cardHeight);
        snow.setStops({{0, row ? 0xFFFFFFFF : 0xFFC8E8FF}, {1, row ? 0xFF7CB4F0 : 0xFF3A6CD0}});
        painter.setBrush(snow);
        painter.drawPolygon(ridge);
    }
    painter.setBrush(QColor(255, 255, 255, 180));
    for (int i = 0; i < 90; ++i) {
        const auto size = dice(1, 2.8);
        painter.drawEllipse(QPointF{dice(0, cardWidth), dice(0, cardHeight)}, size, size);
    }
}

const QList<Backdrop> &backdrops()
{
    // clang-format off
    static const QList<Backdrop> all{
        {"welcome", 0xFFFFA02A, 0xFFF0406F, 0xFF6A1A9E, paintRays,
         {{"1f388", 528, 92, 120, -14}, {"1f382", 648, 106, 176, 0}, {"1f381", 770, 156, 92, 8}}},
        {"refund", 0xFF2FC8F0, 0xFF7DE8F0, 0xFF0A54B4, paintSea, {{"1f6df", 634, 105, 96, 12}}},
        {"snow", 0xFF2A48B8, 0xFF7CC4F5, 0xFF1A3494, paintPeaks,
         {{"1f332", 520, 128, 60, 0}, {"2744-fe0f", 532, 76, 32, 12}, {"26c4", 596, 106, 104, -4}}},
        {"fair", 0xFF3FD0A0, 0xFF14845A, 0xFF0A5468, paintRays, {{"1f3a1", 615, 106, 104, 0}, {"1f388", 700, 96, 56, 12}}},
        {"sale", 0xFFFFC43A, 0xFFF0406F, 0xFF9A1468, paintRays,
         {{"1f6cd-fe0f", 606, 105, 100, -6}, {"1f381", 694, 122, 60, 10}}},
        {"feature-mail-template-2575", 0xFFB48CFF, 0xFF6A50DC, 0xFF3A2794, paintRays,
         {{"1f48c", 606, 105, 96, -10}, {"2728", 684, 88, 48, 0}}}};
    // clang-format on
    return all;
}

void paintBackdrop(QPainter &painter, const Backdrop &backdrop)
{
    const QRectF all(0, 0, cardWidth, cardHeight);
    QLinearGradient sky(0, 30, 0, cardHeight - 30);
    sky.setStops({{0, backdrop.top}, {1, backdrop.bottom}});
    painter.fillRect(all, sky);
    QRadialGradient light(focus, 190);
    light.setStops({{0, QColor(255, 243, 192, 150)}, {1, QColor(255, 243, 192, 0)}});
    painter.fillRect(all, light);
    painter.setPen(Qt::NoPen);
    backdrop.scenery(painter);
    QLinearGradient shade(0, 0, 600, 0);
    shade.setStops({{0, backdrop.shade}, {.6, Paint::faded(backdrop.shade, .8)}, {1, Paint::faded(backdrop.shade, 0)}});
    painter.fillRect(all, shade);
    for (const auto &[code, x, y, size, turn] : backdrop.props)
        Painting::drawPlaced(painter, QString::fromLatin1(code), {x, y, size, turn}, 1);
}

} // namespace

QStringList backgroundNames()
{
    QStringList names;
    for (const auto &backdrop : backdrops())
        names += QString::fromLatin1(backdrop.name);
    return names;
}

QImage background(const QString &name)
{
    const auto index = backgroundNames().indexOf(name);
    if (index < 0)
        return {};
    return Paint::picture({cardWidth, cardHeight}, 1.5,
                          [&](QPainter &painter) { paintBackdrop(painter, backdrops()[index]); });
}

} // namespace Backend::InboxPart
