#include "photo.h"

#include <QBuffer>
#include <QFile>
#include <QImageReader>
#include <QPainter>

Photo::Loaded Photo::load(const QString &path)
{
    constexpr qint64 mostBytes = 80'000'000;
    constexpr qint64 mostPixels = 120'000'000;
    constexpr QSize largest(2048, 2048);

    QFile file(path);
    if (!file.open(QFile::ReadOnly))
        return {};
    QImageReader reader(&file);
    reader.setAutoTransform(true);
    const auto size = reader.size();
    if (file.size() > mostBytes || qint64(size.width()) * size.height() > mostPixels)
        return {.image = {}, .tooLarge = true};
    if (size.boundedTo(largest) != size)
        reader.setScaledSize(size.scaled(largest, Qt::KeepAspectRatio).expandedTo({1, 1}));
    const auto read = reader.read();
    if (read.isNull())
        return {};

    // A JPEG has nothing transparent.
    QImage photo(read.size(), QImage::Format_RGB32);
    photo.fill(Qt::white);
    QPainter(&photo).drawImage(photo.rect(), read);
    return {photo};
}

QRectF Photo::cut(QSize photo, QPointF middle, qreal zoom)
{
    const qreal side = std::min(photo.width(), photo.height()) / std::max(1., zoom);
    return {std::clamp(middle.x() - side / 2, 0., photo.width() - side),
            std::clamp(middle.y() - side / 2, 0., photo.height() - side), side, side};
}

QByteArray Photo::encode(const QImage &photo, const QRectF &cut)
{
    constexpr int side = 185;
    constexpr int quality = 75;
    QBuffer jpeg;
    photo.copy(cut.toAlignedRect() & photo.rect())
        .scaled(side, side, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
        .save(&jpeg, "JPEG", quality);
    return jpeg.data();
}
