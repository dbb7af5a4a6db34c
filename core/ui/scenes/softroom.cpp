#include "softroom.h"

#include "framework/scenes/scene.h"

#include <QPointer>
#include <QQuickItemGrabResult>
#include <QQuickWindow>

/// Each pixel becomes the mean of its neighbours in the line.
static QImage smearedAcross(const QImage &picture)
{
    constexpr int reach = 3;
    QImage smeared(picture.size(), QImage::Format_RGB32);
    for (int y = 0; y < picture.height(); ++y) {
        const auto *from = reinterpret_cast<const QRgb *>(picture.constScanLine(y));
        auto *to = reinterpret_cast<QRgb *>(smeared.scanLine(y));
        for (int x = 0; x < picture.width(); ++x) {
            int red = 0, green = 0, blue = 0;
            for (int i = x - reach; i <= x + reach; ++i) {
                const auto pixel = from[qBound(0, i, picture.width() - 1)];
                red += qRed(pixel);
                green += qGreen(pixel);
                blue += qBlue(pixel);
            }
            constexpr int count = 2 * reach + 1;
            to[x] = qRgb(red / count, green / count, blue / count);
        }
    }
    return smeared;
}

static QImage softened(const QImage &picture)
{
    auto soft = picture.scaled(160, 90, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
                    .convertToFormat(QImage::Format_RGB32);
    const QTransform mirrored(0, 1, 1, 0, 0, 0); // lines become columns
    for (int pass = 0; pass < 4; ++pass)
        soft = smearedAcross(soft).transformed(mirrored);
    return soft;
}

void SoftRoom::componentComplete()
{
    PaintedItem::componentComplete();
    take();
}

void SoftRoom::take()
{
    const QPointer scene = sceneBelow();
    const auto grab = scene ? scene->grabToImage({320, 180}) : nullptr;
    if (!grab)
        return finish({});
    connect(grab.get(), &QQuickItemGrabResult::ready, this, [this, scene, result = grab.get()] {
        if (scene)
            finish(softened(result->image()));
        else
            take(); // it has closed meanwhile, and another one is in sight
    });
    // The render thread goes on with it, whatever becomes of this item: only the window outlives that.
    auto *keeper = new QObject(window());
    connect(grab.get(), &QQuickItemGrabResult::ready, keeper, [keeper, grab] { keeper->deleteLater(); });
}

QQuickItem *SoftRoom::sceneBelow() const
{
    const QQuickItem *own = this;
    while (own && !qobject_cast<const Scene *>(own))
        own = own->parentItem();
    if (!own || !own->parentItem())
        return nullptr;
    QQuickItem *below = nullptr;
    for (auto *item : own->parentItem()->childItems()) {
        const auto *scene = qobject_cast<Scene *>(item);
        if (scene && scene != own && scene->isVisible() && !scene->isClosing() && scene->z() <= own->z()
            && (!below || scene->z() >= below->z()))
            below = item;
    }
    return below;
}

void SoftRoom::finish(const QImage &picture)
{
    if (!picture.isNull())
        show(picture);
    m_done = true;
    Q_EMIT doneChanged();
}
