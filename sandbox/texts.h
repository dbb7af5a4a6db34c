#pragma once

#include <QString>

namespace Backend {

/// A text of the client in a language: what the backend writes into its own pages.
QString textOf(const QString &slug, const QString &locale);

} // namespace Backend
