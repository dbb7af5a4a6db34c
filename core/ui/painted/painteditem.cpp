#include "painteditem.h"

#include "app/app.h"
#include "framework/scenes/stage.h"
#include "texture.h"

PaintedItem::PaintedItem(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

void PaintedItem::componentComplete()
{
    QQuickItem::componentComplete();
    m_stage = App::of(qmlEngine(this)).find<Stage>();
    if (m_stage)
        connect(m_stage, &Stage::changed, this, &PaintedItem::markDirty);
    markDirty();
}

qreal PaintedItem::density() const
{
    return m_stage ? m_stage->density() : 1;
}

void PaintedItem::markDirty()
{
    if (isComponentComplete())
        polish();
}

void PaintedItem::geometryChange(const QRectF &now, const QRectF &before)
{
    QQuickItem::geometryChange(now, before);
    if (now.size() == before.size())
        return;
    markDirty();
    update();
}

void PaintedItem::itemChange(ItemChange change, const ItemChangeData &data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged)
        update();
}

void PaintedItem::show(const QImage &image, const QMarginsF &overhang, qreal cap)
{
    const bool wasReady = isReady();
    m_image = image;
    m_overhang = overhang;
    m_cap = cap;
    update();
    if (isReady() != wasReady)
        Q_EMIT readyChanged();
}

void PaintedItem::request(const PictureStore::Recipe &recipe, std::function<void(const QImage &)> answer)
{
    if (std::exchange(m_wanted, recipe.key) == recipe.key && isReady()) {
        answer(m_image);
        return;
    }
    if (const auto known = PictureStore::find(recipe.key); !known.isNull()) {
        answer(known);
        return;
    }
    PictureStore::request(recipe, this, [this, key = recipe.key, answer = std::move(answer)](const QImage &image) {
        if (key == m_wanted)
            answer(image);
    });
}

void PaintedItem::setMirrored(bool mirrored)
{
    m_mirrored = mirrored;
    update();
}

QSGNode *PaintedItem::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (m_image.isNull() || width() <= 0 || height() <= 0 || !isVisible()) {
        delete node; // with its texture, for which others in the window have better use
        return nullptr;
    }
    auto *picture = node ? static_cast<PictureNode *>(node) : new PictureNode;
    const auto area = boundingRect().marginsAdded(m_overhang);
    picture->show(window(), {.image = m_image, .area = area, .cap = m_cap, .mirrored = m_mirrored});
    return picture;
}
