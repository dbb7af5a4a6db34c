#pragma once

#include <QHash>
#include <QString>

namespace Ini {

/// "name = value" below "[app]" becomes "app.name". The first value of a name wins; what can't be understood is
/// skipped.
QHash<QString, QString> read(QStringView text);

} // namespace Ini
