#pragma once

#include "catalogue.h"

#include <QImage>

/// The pictures of the games, painted from their recipes: pure functions, for any thread.
namespace Backend::Art {

/// What there is of every game on the content network, by its file name.
struct View {
    const char *file;
    const char *format; // what the bytes are: readers look at them, not at the name
    QImage (*paint)(const Recipe &recipe, const QString &edition);
};
const QList<View> &views();
const View *viewNamed(const QString &file);

/// The same game in new colours, for each version above the first.
Recipe repainted(Recipe recipe, int version);
/// All that a game's pictures depend on.
QString describe(const Recipe &recipe);

} // namespace Backend::Art
