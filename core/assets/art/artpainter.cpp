#include "artpainter.h"

#include "assets/paint/lagoon.h"
#include "assets/paint/light.h"
#include "assets/paint/treasures.h"

#include <QFile>
#include <QImageReader>
#include <QPainter>

using namespace Qt::StringLiterals;

namespace {

constexpr int deepest = 4; // pictures within pictures

QImage hueTurned(const QImage &picture, int degrees)
{
    QImage image = picture.convertToFormat(QImage::Format_ARGB32);
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            int hue, saturation, value, alpha;
            QColor::fromRgba(line[x]).getHsv(&hue, &saturation, &value, &alpha);
            if (alpha > 0 && hue >= 0)
                line[x] = QColor::fromHsv((hue + degrees + 720) % 360, saturation, value, alpha).rgba();
        }
    }
    return image.convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

/// How the stacks stand, by their number: place and height of each, back to front.
struct Standing {
    qreal x, y;
    int chips;
    int color;
};
const QList<QList<Standing>> &standings()
{
    static const QList<QList<Standing>> standings{
        {{.47, .64, 1, 0}},
        {{.47, .74, 3, 2}},
        {{.30, .66, 4, 0}, {.62, .76, 3, 1}},
        {{.28, .68, 4, 1}, {.66, .64, 6, 0}, {.47, .86, 3, 2}},
        {{.24, .65, 5, 1}, {.50, .59, 7, 0}, {.72, .75, 4, 2}, {.42, .88, 3, 3}},
        {{.21, .63, 4, 1}, {.47, .57, 7, 0}, {.73, .63, 5, 2}, {.20, .84, 2, 3}, {.46, .88, 4, 1}, {.72, .86, 2, 3}}};
    return standings;
}

} // namespace

const Asset *ArtPainter::find(const QString &address) const
{
    return m_catalog->find(address, Asset::Type::Picture, m_skin.name(), SkinManager::fallbackSkin());
}

QString ArtPainter::fileOf(const QString &address) const
{
    const auto *asset = find(address);
    return asset ? asset->file : QString();
}

QSizeF ArtPainter::sizeOf(const QString &address) const
{
    const auto *asset = find(address);
    for (int depth = 0; asset && asset->recipe.isText() && depth < deepest; ++depth)
        asset = find(asset->recipe.toText());
    if (!asset || asset->file.isEmpty())
        return {};
    return asset->size.isValid() ? asset->size : QImageReader(asset->file).size();
}

QImage ArtPainter::picture(const QString &address, QSize pixels) const
{
    const auto *asset = find(address);
    return asset ? draw(*asset, pixels, 0) : QImage();
}

QImage ArtPainter::draw(const Asset &asset, QSize pixels, int depth) const
{
    if (!asset.package.isEmpty())
        return {};
    if (asset.file.isEmpty())
        return paint(asset.recipe, pixels, depth);
    const auto image = file(asset.file, pixels);
    const bool isDrawing = asset.size.isValid();
    if (!isDrawing || asset.isOwn || !m_skin.isByTheSea())
        return image;
    using Paint::Lagoon::Ground;
    // What spans the widest screen is a part of the world, however low it is.
    const bool isRoom = asset.size.width() >= 1680 || (asset.size.width() >= 1280 && asset.size.height() >= 720);
    return Paint::Lagoon::turned(image, isRoom ? Ground::Room : Ground::Thing);
}

QImage ArtPainter::file(const QString &path, QSize pixels) const
{
    QImageReader reader(path);
    const QImage image = reader.read();
    if (image.isNull())
        return {};
    const auto size = image.size().scaled(pixels, Qt::KeepAspectRatio).expandedTo({1, 1});
    return image.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
        .convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

QImage ArtPainter::paint(const Json &recipe, QSize pixels, int depth) const
{
    if (depth > deepest)
        return {};
    if (recipe.isText()) {
        const auto name = recipe.toText();
        const auto kit = u":/kit/%1.webp"_s.arg(name);
        if (!name.contains(u'/') && QFile::exists(kit))
            return file(kit, pixels);
        const auto *asset = find(name);
        return asset ? draw(*asset, pixels, depth + 1) : QImage();
    }
    const qreal side = qMin(pixels.width(), pixels.height());
    return Paint::picture({side, side}, 1, [&](QPainter &painter) {
        if (recipe.isObject())
            drawLayer(painter, recipe, side, depth);
        for (const auto &layer : recipe.isArray() ? recipe : Json())
            drawLayer(painter, layer, side, depth);
    });
}

void ArtPainter::drawLayer(QPainter &painter, const Json &layer, qreal side, int depth) const
{
    const qreal size = layer["size"].toReal(1) * side;
    const QRectF area(-size / 2, -size / 2, size, size);
    painter.save();
    painter.setOpacity(layer["opacity"].toReal(1));
    painter.translate(layer["x"].toReal(.5) * side, layer["y"].toReal(.5) * side);
    painter.rotate(layer["turn"].toReal());
    if (layer["mirror"].toBool())
        painter.scale(-1, 1);
    if (layer["paint"]) {
        drawOwn(painter, layer, area);
    } else {
        QImage picture = paint(layer["art"], QSize(qCeil(size), qCeil(size)), depth + 1);
        if (const int hue = int(layer["hue"].toInteger()))
            picture = hueTurned(picture, hue);
        if (const auto color = layer["color"].toText(); !color.isEmpty())
            picture = Paint::silhouette(picture, m_skin.color(color));
        const auto fitted = QSizeF(picture.size()).scaled(area.size(), Qt::KeepAspectRatio);
        painter.drawImage(QRectF(QPointF(-fitted.width(), -fitted.height()) / 2, fitted), picture);
    }
    painter.restore();
}

void ArtPainter::drawOwn(QPainter &painter, const Json &layer, const QRectF &area) const
{
    const auto kind = layer["paint"].toText();
    const auto chips = m_skin.chips();
    if (kind == "chip"_L1) {
        Paint::drawChip(painter, area, chips.value(int(layer["color"].toInteger())));
    } else if (kind == "stacks"_L1) {
        const auto &standing = standings()[qBound(0, int(layer["count"].toInteger()) - 1, int(standings().size()) - 1)];
        QList<Paint::Stack> stacks;
        for (const auto &[x, y, count, color] : standing)
            stacks.append({area.topLeft() + QPointF(x, y) * area.width(), count, chips.value(color % chips.size())});
        Paint::drawStacks(painter, stacks,
                          area.width()
                              * (standing.size() < 3       ? .25
                                     : standing.size() < 5 ? .185
                                                           : .165));
    } else if (kind == "chest"_L1) {
        Paint::drawChest(painter, area, {.open = layer["open"].toBool()});
    } else if (kind == "shield"_L1) {
        Paint::drawShield(painter, area, {});
    } else if (kind == "glow"_L1) {
        painter.drawImage(area, Paint::glow(m_skin.color(layer["color"].toText(u"art"_s))));
    }
}
