#pragma once

#include <QImage>

/// The way from a file of the player's to the picture that is sent.
namespace Photo {

struct Loaded {
    QImage image; // upright, and no larger than the cropper needs it; null when the file can't be used
    bool tooLarge = false;
};

/// Takes a while: not for the main thread.
Loaded load(const QString &path);

/// The square with this middle, moved into the photo. At zoom 1 it is as large as the photo's shorter side.
QRectF cut(QSize photo, QPointF middle, qreal zoom);

/// A JPEG of 185 x 185 pixels.
QByteArray encode(const QImage &photo, const QRectF &cut);

} // namespace Photo
