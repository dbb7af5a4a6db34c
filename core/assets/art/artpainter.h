#pragma once

#include "assetcatalog.h"
#include "assets/skin/skin.h"

/// Paints pictures by their address, for one skin, on any thread.
///
/// A recipe is the code of a picture of the kit, the address of another picture, or a list of layers:
///     [{"art": "icons/joker", "x": 0.3, "size": 0.7, "turn": -16}, {"paint": "chip"}]
/// Places and sizes are shares of the picture. "hue" turns the colours by degrees, "color" leaves only the shape.
/// "paint" draws what is ours: "chip" and "stacks" (with "count"), "chest" (with "open"), "shield", "glow".
class ArtPainter
{
public:
    ArtPainter(std::shared_ptr<const AssetCatalog> catalog, const Skin &skin)
        : m_catalog(std::move(catalog)), m_skin(skin)
    {
    }

    /// Fits into that many pixels; null when nothing is at the address.
    QImage picture(const QString &address, QSize pixels) const;
    /// Where it comes from; empty for what is painted.
    QString fileOf(const QString &address) const;
    /// In units. Invalid for what is painted in any size: recipes, and the pictures of the kit.
    QSizeF sizeOf(const QString &address) const;

private:
    const Asset *find(const QString &address) const;
    QImage draw(const Asset &asset, QSize pixels, int depth) const;
    QImage paint(const Json &recipe, QSize pixels, int depth) const;
    QImage file(const QString &path, QSize pixels) const;
    void drawLayer(QPainter &painter, const Json &layer, qreal side, int depth) const;
    void drawOwn(QPainter &painter, const Json &layer, const QRectF &area) const;

    std::shared_ptr<const AssetCatalog> m_catalog;
    const Skin &m_skin;
};
