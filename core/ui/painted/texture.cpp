#include "texture.h"

#include <QMutex>
#include <QSGImageNode>
#include <QSGRendererInterface>
#include <QSGTextureMaterial>

#include <map>

std::shared_ptr<QSGTexture> sharedTexture(QQuickWindow *window, const QImage &image)
{
    static QMutex mutex;
    static std::map<std::pair<QQuickWindow *, qint64>, std::weak_ptr<QSGTexture>> textures;
    const QMutexLocker lock(&mutex);
    auto &known = textures[{window, image.cacheKey()}];
    if (auto texture = known.lock())
        return texture;
    const bool isBackground = qMax(image.width(), image.height()) >= 1024 && qMin(image.width(), image.height()) > 256;
    const auto options = isBackground ? QQuickWindow::CreateTextureOptions() : QQuickWindow::TextureCanUseAtlas;
    const std::shared_ptr<QSGTexture> texture(window->createTextureFromImage(image, options));
    known = texture;
    if (textures.size() % 256 == 0)
        std::erase_if(textures, [](const auto &entry) { return entry.second.expired(); });
    return texture;
}

void PictureNode::show(QQuickWindow *window, const Content &content)
{
    if (std::exchange(m_image, content.image.cacheKey()) != content.image.cacheKey() || !m_texture)
        m_texture = sharedTexture(window, content.image);
    if (window->rendererInterface()->graphicsApi() == QSGRendererInterface::Software)
        showInParts(window, content);
    else
        showWhole(window, content);
}

/// Four columns of two corners each: the caps keep their width.
void PictureNode::showWhole(QQuickWindow *, const Content &content)
{
    if (!m_whole) {
        m_whole = new QSGGeometryNode;
        m_whole->setGeometry(new QSGGeometry(QSGGeometry::defaultAttributes_TexturedPoint2D(), 8));
        m_whole->geometry()->setDrawingMode(QSGGeometry::DrawTriangleStrip);
        m_whole->setMaterial(new QSGTextureMaterial);
        m_whole->setFlags(OwnsGeometry | OwnsMaterial | OwnedByParent);
        appendChildNode(m_whole);
    }
    auto *material = static_cast<QSGTextureMaterial *>(m_whole->material());
    material->setTexture(m_texture.get());
    material->setFiltering(QSGTexture::Linear);

    const auto &area = content.area;
    const auto source = m_texture->normalizedTextureSubRect();
    const qreal cap = qMin(content.cap, area.width() / 2);
    const qreal share = cap * content.image.devicePixelRatio() / content.image.width() * source.width();
    const std::array x = {area.left(), area.left() + cap, area.right() - cap, area.right()};
    std::array u = {source.left(), source.left() + share, source.right() - share, source.right()};
    if (content.mirrored)
        std::ranges::reverse(u);
    auto *points = m_whole->geometry()->vertexDataAsTexturedPoint2D();
    for (int i = 0; i < 4; ++i) {
        points[2 * i].set(float(x[i]), float(area.top()), float(u[i]), float(source.top()));
        points[2 * i + 1].set(float(x[i]), float(area.bottom()), float(u[i]), float(source.bottom()));
    }
    m_whole->markDirty(DirtyGeometry | DirtyMaterial);
}

/// The software renderer knows no geometry of ours. It finds the place of a part that comes later only by the nearest
/// transform node, and would draw it in the window's corner without one of our own.
void PictureNode::showInParts(QQuickWindow *window, const Content &content)
{
    if (!m_place) {
        m_place = new QSGTransformNode;
        m_place->setFlag(OwnedByParent);
        appendChildNode(m_place);
    }
    const auto &area = content.area;
    const auto &image = content.image;
    const qreal cap = qMin(content.cap, area.width() / 2);
    const qreal pixels = cap * image.devicePixelRatio();
    const std::array x = {area.left(), area.left() + cap, area.right() - cap, area.right()};
    const std::array u = {0.0, pixels, image.width() - pixels, qreal(image.width())};
    for (int i = 0; i < 3; ++i) {
        const bool used = x[i + 1] > x[i];
        auto *&part = m_parts[i];
        const bool isNew = !part && used;
        if (isNew) {
            part = window->createImageNode();
            part->setOwnsTexture(false);
            part->setFlag(OwnedByParent);
        }
        if (!part)
            continue;
        part->setTexture(m_texture.get());
        part->setFiltering(QSGTexture::Linear);
        part->setRect({x[i], area.top(), x[i + 1] - x[i], area.height()});
        part->setSourceRect(QRectF(u[i], 0, u[i + 1] - u[i], image.height()));
        part->setTextureCoordinatesTransform(content.mirrored ? QSGImageNode::MirrorHorizontally
                                                              : QSGImageNode::NoTransform);
        if (isNew)
            m_place->appendChildNode(part); // with its texture, for it is looked at at once
    }
}
