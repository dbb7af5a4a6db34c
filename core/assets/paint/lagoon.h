#pragma once

#include <QColor>
#include <QImage>

/// The lagoon's light: violet becomes blue-green, all else stays. It is for what a skin by the sea borrows from one of
/// the night.
namespace Paint::Lagoon {

/// A thing keeps its brightness, so that texts on it can be read as before. A room becomes day.
enum class Ground { Thing, Room };

QColor turned(const QColor &color, Ground ground = Ground::Thing);
QImage turned(const QImage &picture, Ground ground);

} // namespace Paint::Lagoon
