#pragma once

#include <QByteArray>
#include <QMap>

namespace Backend {

/// Packs files into one that Qt can register as a resource: pictures and data for the client to download.
QByteArray bundleOf(const QMap<QString, QByteArray> &files);

} // namespace Backend
