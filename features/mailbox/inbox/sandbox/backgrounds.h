#pragma once

#include <QImage>

namespace Backend::InboxPart {

QStringList backgroundNames();
/// The picture side of a postcard, 922 units wide. Null for an unknown name.
QImage background(const QString &name);

} // namespace Backend::InboxPart
