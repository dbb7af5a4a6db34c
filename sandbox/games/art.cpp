#include "art.h"

#include "painting.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

template <QImage (*paint)(const Recipe &)>
QImage sameForAll(const Recipe &recipe, const QString &)
{
    return paint(recipe);
}

template <QImage (*midnight)(const Recipe &), QImage (*riviera)(const Recipe &)>
QImage byEdition(const Recipe &recipe, const QString &edition)
{
    return edition == u"tovrin"_s ? riviera(recipe) : midnight(recipe);
}

} // namespace

const QList<Art::View> &Art::views()
{
    static const QList<View> views{
        {"thumbnail.png", "webp", byEdition<midnightTile, rivieraTile>},
        {"artwork-256x140.jpg", "jpeg", sameForAll<wideTile>},
        {"preview.png", "jpeg", sameForAll<preview>},
        {"bg.png", "jpeg", byEdition<midnightBackground, rivieraBackground>},
        {"fg_tower.png", "webp", sameForAll<towerFront>},
        {"bg_tower.png", "webp", sameForAll<towerBack>},
    };
    return views;
}

const Art::View *Art::viewNamed(const QString &file)
{
    const auto &all = views();
    const auto found
        = std::ranges::find_if(all, [&](const View &view) { return file == QLatin1StringView(view.file); });
    return found == all.end() ? nullptr : &*found;
}

Recipe Art::repainted(Recipe recipe, int version)
{
    if (version > 1) {
        const auto palettes = Painting::palettes();
        const auto old = &Painting::paletteOf(recipe) - palettes.data();
        recipe.palette = QString::fromLatin1(palettes[size_t(old + version - 1) % palettes.size()].name);
    }
    return recipe;
}

QString Art::describe(const Recipe &recipe)
{
    constexpr int painters = 2; // to be raised when they change: pictures that were kept are painted anew
    const QStringList texts{recipe.title,   recipe.hero, recipe.helper, recipe.palette,
                            recipe.pattern, recipe.font, recipe.letters};
    return texts.join(u'|') + u"|%1|%2|%3|"_s.arg(recipe.head).arg(recipe.plate).arg(painters);
}

} // namespace Backend
