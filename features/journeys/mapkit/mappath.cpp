#include "mappath.h"

#include <QSGGeometryNode>
#include <QSGVertexColorMaterial>

#include <cmath>

MapPath MapPath::along(const MapGraph &graph, int from, int to, qreal density)
{
    MapPath path{.from = from, .to = to, .points = {}, .dashes = {}, .turns = {}};
    const auto curve = graph.curve(from, to);
    constexpr int steps = 20;
    for (int i = 0; i <= steps; ++i)
        path.points += curve.evenPoint(qreal(i) / steps);
    const int count = int(curve.length() / 100 * density);
    for (int i = 0; i < count; ++i) {
        path.dashes += curve.evenPoint(qreal(i) / count);
        path.turns += curve.evenTangent(qreal(i) / count);
    }
    return path;
}

namespace {

/// A line across the way: how far from its middle, and in which colour.
struct Lane {
    qreal offset;
    QColor color;
};

QSGGeometry::ColoredPoint2D vertex(QPointF place, const QColor &color)
{
    const qreal alpha = color.alphaF();
    const auto channel = [alpha](qreal value) { return uchar(std::lround(value * alpha * 255)); };
    QSGGeometry::ColoredPoint2D point{};
    point.set(float(place.x()), float(place.y()), channel(color.redF()), channel(color.greenF()),
              channel(color.blueF()), uchar(std::lround(alpha * 255)));
    return point;
}

} // namespace

MapTrail::MapTrail(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

QSGNode *MapTrail::updatePaintNode(QSGNode *old, UpdatePaintNodeData *)
{
    const auto count = m_points.size();
    if (count < 2) {
        delete old;
        return nullptr;
    }
    auto *node = static_cast<QSGGeometryNode *>(old);
    if (!node) {
        node = new QSGGeometryNode;
        node->setGeometry(new QSGGeometry(QSGGeometry::defaultAttributes_ColoredPoint2D(), 0));
        node->geometry()->setDrawingMode(QSGGeometry::DrawTriangles);
        node->setMaterial(new QSGVertexColorMaterial);
        node->setFlags(QSGNode::OwnsGeometry | QSGNode::OwnsMaterial);
    }
    // The outermost lanes have no colour, which makes the edges soft.
    const qreal half = m_thickness / 2;
    auto clear = m_rim;
    clear.setAlphaF(0);
    const QList<Lane> lanes{{-half - 1.5, clear}, {-half, m_rim},    {-half + 4, m_rim}, {-half + 5, m_color},
                            {half - 5, m_color},  {half - 4, m_rim}, {half, m_rim},      {half + 1.5, clear}};
    auto *geometry = node->geometry();
    geometry->allocate(int((count - 1) * (lanes.size() - 1) * 6));
    auto *vertices = geometry->vertexDataAsColoredPoint2D();
    const auto place = [&](qsizetype i, const Lane &lane) {
        const auto along = m_points[std::min(i + 1, count - 1)] - m_points[std::max<qsizetype>(i - 1, 0)];
        const qreal length = std::max(.001, std::hypot(along.x(), along.y()));
        return vertex(m_points[i] + QPointF(-along.y(), along.x()) * (lane.offset / length), lane.color);
    };
    for (qsizetype i = 0; i + 1 < count; ++i) {
        for (qsizetype lane = 0; lane + 1 < lanes.size(); ++lane) {
            const auto a = place(i, lanes[lane]), b = place(i, lanes[lane + 1]), c = place(i + 1, lanes[lane]),
                       d = place(i + 1, lanes[lane + 1]);
            for (const auto &corner : {a, b, c, b, d, c})
                *vertices++ = corner;
        }
    }
    node->markDirty(QSGNode::DirtyGeometry);
    return node;
}
