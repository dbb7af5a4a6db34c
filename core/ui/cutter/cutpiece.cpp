#include "cutpiece.h"

#include <QSGDynamicTexture>
#include <QSGGeometryNode>
#include <QSGTextureMaterial>
#include <QSGTextureProvider>

namespace {

class PieceNode : public QSGGeometryNode
{
public:
    PieceNode() : m_geometry(QSGGeometry::defaultAttributes_TexturedPoint2D(), 0)
    {
        m_geometry.setDrawingMode(QSGGeometry::DrawTriangles);
        m_material.setFiltering(QSGTexture::Linear);
        setGeometry(&m_geometry);
        setMaterial(&m_material);
        setFlag(UsePreprocess);
    }

    void show(QSGTexture *texture, const QPolygonF &outline, const QSizeF &size)
    {
        const auto part = texture->normalizedTextureSubRect();
        const auto place = [&](int corner, const QPointF &point) {
            m_geometry.vertexDataAsTexturedPoint2D()[corner].set(
                float(point.x()), float(point.y()), float(part.x() + part.width() * point.x() / size.width()),
                float(part.y() + part.height() * point.y() / size.height()));
        };
        const auto triangles = int(outline.size()) - 2;
        m_geometry.allocate(3 * triangles);
        for (int i = 0; i < triangles; ++i) {
            place(3 * i, outline[0]);
            place(3 * i + 1, outline[i + 1]);
            place(3 * i + 2, outline[i + 2]);
        }
        m_material.setTexture(texture);
        markDirty(DirtyGeometry | DirtyMaterial);
    }

    void preprocess() override
    {
        if (auto *texture = qobject_cast<QSGDynamicTexture *>(m_material.texture());
            texture && texture->updateTexture())
            markDirty(DirtyMaterial);
    }

private:
    QSGGeometry m_geometry;
    QSGTextureMaterial m_material;
};

} // namespace

CutPiece::CutPiece(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

void CutPiece::setSource(QQuickItem *source)
{
    m_source = source;
    update();
    Q_EMIT changed();
}

void CutPiece::setOutline(const QList<QPointF> &outline)
{
    m_outline = outline;
    update();
    Q_EMIT changed();
}

QSGNode *CutPiece::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    auto *provider = m_source && m_source->isTextureProvider() ? m_source->textureProvider() : nullptr;
    if (provider)
        connect(provider, &QSGTextureProvider::textureChanged, this, &QQuickItem::update, Qt::UniqueConnection);
    if (!provider || !provider->texture() || m_outline.size() < 3 || width() <= 0 || height() <= 0) {
        delete node;
        return nullptr;
    }
    auto *piece = node ? static_cast<PieceNode *>(node) : new PieceNode;
    piece->show(provider->texture(), m_outline, size());
    return piece;
}
