#pragma once

#include <QImage>
#include <QQuickWindow>
#include <QSGTexture>

/// The picture as a texture, shared by all items of a window that show it. For the render thread.
std::shared_ptr<QSGTexture> sharedTexture(QQuickWindow *window, const QImage &image);

/// A picture in the scene graph. Between its caps it is stretched sideways; without caps it is scaled as a whole.
class PictureNode : public QSGNode
{
public:
    struct Content {
        QImage image;
        QRectF area;
        qreal cap = 0; // width of a cap, in the units of the area
        bool mirrored = false;
    };
    void show(QQuickWindow *window, const Content &content);

private:
    void showWhole(QQuickWindow *window, const Content &content);
    void showInParts(QQuickWindow *window, const Content &content);

    std::shared_ptr<QSGTexture> m_texture;
    qint64 m_image = 0;
    QSGGeometryNode *m_whole = nullptr;
    QSGTransformNode *m_place = nullptr;
    std::array<QSGImageNode *, 3> m_parts{};
};
