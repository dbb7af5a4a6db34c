#pragma once

#include "picturestore.h"

#include <QQuickItem>

class Stage;

/// Base of the items that show a picture painted for them, as sharp as the screen allows.
class PaintedItem : public QQuickItem
{
    Q_OBJECT
    QML_ANONYMOUS
    /// The picture is there. It may come a little later than the item.
    Q_PROPERTY(bool ready READ isReady NOTIFY readyChanged)

public:
    explicit PaintedItem(QQuickItem *parent = nullptr);

    bool isReady() const { return !m_image.isNull(); }

Q_SIGNALS:
    void readyChanged();

protected:
    /// Called before the next frame when the size, the density or something that was marked has changed.
    virtual void paint() = 0;
    void markDirty();
    /// Sets something that the picture depends on.
    template <class Value, class Item>
    void change(Value &member, const std::type_identity_t<Value> &value, void (Item::*changed)())
    {
        if (member == value)
            return;
        member = value;
        markDirty();
        Q_EMIT(static_cast<Item *>(this)->*changed)();
    }

    /// Pixels a unit.
    qreal density() const;
    /// What stands out around the item is told in units, as is the width of the caps that aren't stretched.
    void show(const QImage &image, const QMarginsF &overhang = {}, qreal cap = 0);
    /// Has it painted on a worker thread. Only the answer to the latest request counts.
    void request(const PictureStore::Recipe &recipe, std::function<void(const QImage &)> answer);
    void setMirrored(bool mirrored);
    bool isMirrored() const { return m_mirrored; }

    void componentComplete() override;
    void updatePolish() override { paint(); }
    void itemChange(ItemChange change, const ItemChangeData &data) override;
    void geometryChange(const QRectF &now, const QRectF &before) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    const Stage *m_stage = nullptr;
    QString m_wanted;
    QImage m_image;
    QMarginsF m_overhang;
    qreal m_cap = 0;
    bool m_mirrored = false;
};
