#include "skyabove.h"

#include "app/app.h"
#include "assets/assetmanager.h"
#include "skinableimage.h"

using namespace Qt::StringLiterals;

/// The drawing's first line as it is, or ever softer with its height, so that no beam or star of a sky is drawn out
/// into a stripe. Where they meet, both are the same.
static QImage continued(const QImage &drawing, bool soft)
{
    const int width = soft ? 840 : 1680, height = soft ? 120 : 1;
    const auto first = drawing.copy(0, 0, drawing.width(), qMin(6, drawing.height()))
                           .scaled(width, 1, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
                           .convertToFormat(QImage::Format_ARGB32_Premultiplied);
    if (first.isNull())
        return first;
    std::vector<std::array<int, 4>> sums(width + 1); // of all pixels to the left
    const auto *from = reinterpret_cast<const QRgb *>(first.constScanLine(0));
    for (int x = 0; x < width; ++x)
        sums[x + 1] = {sums[x][0] + qRed(from[x]), sums[x][1] + qGreen(from[x]), sums[x][2] + qBlue(from[x]),
                       sums[x][3] + qAlpha(from[x])};
    QImage sky(width, height, QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < height; ++y) {
        const int reach = soft ? width / 8 * qMin(height / 2, height - 1 - y) / (height / 2) : 0;
        auto *to = reinterpret_cast<QRgb *>(sky.scanLine(y));
        for (int x = 0; x < width; ++x) {
            const int begin = qMax(0, x - reach), end = qMin(width, x + reach + 1);
            const auto mean = [&](int part) { return (sums[end][part] - sums[begin][part]) / (end - begin); };
            to[x] = qRgba(mean(0), mean(1), mean(2), mean(3));
        }
    }
    return sky;
}

void SkyAbove::componentComplete()
{
    m_assets = &App::of(qmlEngine(this)).get<AssetManager>();
    connect(m_assets, &AssetManager::catalogChanged, this, &SkyAbove::markDirty);
    PaintedItem::componentComplete();
}

void SkyAbove::paint()
{
    if (m_address.isEmpty() || size().isEmpty() || m_assets->comesLater(m_address))
        return show({});
    const auto drawing = SkinableImage::recipe(*m_assets, m_address, {1680, 720});
    request({drawing.key + (m_soft ? u"|sky above"_s : u"|above"_s),
             [paint = drawing.paint, soft = m_soft] { return continued(paint(), soft); }},
            [this](const QImage &image) { show(image); });
}
