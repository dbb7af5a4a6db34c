#include "glyphs.h"

#include "foundation/log.h"

#include <QPainter>
#include <QPainterPath>

using namespace Qt::StringLiterals;

namespace {

/// Strokes in a square from 0 to 1, and dots: places with a share of the thickness.
struct Glyph {
    QList<QPolygonF> strokes;
    QPainterPath curves;
    QList<std::pair<QPointF, qreal>> dots;
};

QPainterPath eyeCurves(bool open)
{
    QPainterPath path(QPointF(.06, .5));
    if (open) {
        path.quadTo(.5, -.06, .94, .5);
        path.quadTo(.5, 1.06, .06, .5);
    } else {
        path.quadTo(.5, .98, .94, .5);
    }
    return path;
}

QPainterPath circleCurve(qreal radius)
{
    QPainterPath path;
    path.addEllipse(QPointF(.5, .5), radius, radius);
    return path;
}

QPainterPath lockCurves()
{
    QPainterPath path;
    path.addRoundedRect(.2, .46, .6, .42, .08, .08);
    path.moveTo(.32, .46);
    path.cubicTo(.3, .06, .7, .06, .68, .46);
    return path;
}

QPainterPath questionCurve()
{
    QPainterPath path({.28, .28});
    path.cubicTo(.3, .02, .73, .02, .73, .29);
    path.cubicTo(.73, .46, .5, .45, .5, .63);
    return path;
}

const QHash<QString, Glyph> &glyphs()
{
    using Line = QPolygonF;
    static const QHash<QString, Glyph> glyphs{
        {u"close"_s, {{Line{{.2, .2}, {.8, .8}}, Line{{.8, .2}, {.2, .8}}}, {}, {}}},
        {u"back"_s, {{Line{{.64, .16}, {.3, .5}, {.64, .84}}}, {}, {}}},
        {u"next"_s, {{Line{{.36, .16}, {.7, .5}, {.36, .84}}}, {}, {}}},
        {u"up"_s, {{Line{{.16, .64}, {.5, .3}, {.84, .64}}}, {}, {}}},
        {u"down"_s, {{Line{{.16, .36}, {.5, .7}, {.84, .36}}}, {}, {}}},
        {u"menu"_s, {{Line{{.14, .22}, {.86, .22}}, Line{{.14, .5}, {.86, .5}}, Line{{.14, .78}, {.86, .78}}}, {}, {}}},
        {u"plus"_s, {{Line{{.5, .16}, {.5, .84}}, Line{{.16, .5}, {.84, .5}}}, {}, {}}},
        {u"dot"_s, {.dots = {{{.5, .5}, 1}}}},
        {u"minus"_s, {{Line{{.16, .5}, {.84, .5}}}, {}, {}}},
        {u"tick"_s, {{Line{{.18, .54}, {.41, .76}, {.83, .27}}}, {}, {}}},
        {u"clock"_s, {{Line{{.5, .27}, {.5, .52}, {.67, .61}}}, circleCurve(.42), {}}},
        {u"eye"_s, {{}, eyeCurves(true), {{{.5, .5}, 1.3}}}},
        {u"eye closed"_s,
         {{Line{{.5, .74}, {.5, .9}}, Line{{.22, .66}, {.14, .8}}, Line{{.78, .66}, {.86, .8}}}, eyeCurves(false), {}}},
        {u"alert"_s, {{Line{{.5, .16}, {.5, .56}}}, {}, {{{.5, .82}, .62}}}},
        {u"info"_s, {{Line{{.5, .46}, {.5, .84}}}, {}, {{{.5, .18}, .62}}}},
        {u"help"_s, {{}, questionCurve(), {{{.5, .9}, .62}}}},
        {u"bin"_s,
         {{Line{{.1, .24}, {.9, .24}}, Line{{.38, .09}, {.62, .09}}, Line{{.22, .26}, {.28, .9}, {.72, .9}, {.78, .26}},
           Line{{.5, .45}, {.5, .7}}},
          {},
          {}}},
        {u"lock"_s, {{}, lockCurves(), {{{.5, .67}, .5}}}},
    };
    return glyphs;
}

} // namespace

void Paint::drawGlyph(QPainter &painter, const QRectF &area, const QString &name, const QColor &color, qreal thickness)
{
    const auto glyph = glyphs().find(name);
    if (glyph == glyphs().end()) {
        Log::error(u"There is no glyph "_s + name, "skinables");
        return;
    }
    painter.save();
    painter.translate(area.topLeft());
    painter.scale(area.width(), area.height());
    painter.setPen(QPen(color, thickness, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.setBrush(Qt::NoBrush);
    for (const auto &stroke : glyph->strokes)
        painter.drawPolyline(stroke);
    painter.drawPath(glyph->curves);
    painter.setPen(Qt::NoPen);
    painter.setBrush(color);
    for (const auto &[place, share] : glyph->dots)
        painter.drawEllipse(place, thickness * share, thickness * share);
    painter.restore();
}
