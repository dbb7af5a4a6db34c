#include "sandbox/games/art.h"
#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int repainted = 8; // games whose pictures change when something new is published, one after the other

int versionOf(qsizetype game, int revision)
{
    return game < repainted && revision > game + 1 ? 2 + (revision - 2 - int(game)) / repainted : 1;
}

/// Takes the language out of "thumbnail_de.png".
QString takeLanguage(QString &file, const Json &titles)
{
    for (const auto &[language, title] : titles.members()) {
        const auto mark = u'_' + language + u'.';
        if (file.contains(mark)) {
            file.replace(mark, u"."_s);
            return language;
        }
    }
    return {};
}

QImage painted(const Art::View &view, Recipe recipe, const QString &edition, bool otherHand)
{
    const auto file = QLatin1StringView(view.file);
    const auto image = view.paint(recipe, edition);
    return !otherHand                ? image
        : file == "bg.png"_L1        ? OtherHand::longer(image)
        : file == "thumbnail.png"_L1 ? OtherHand::square(image)
                                     : image;
}

/// "games-live/moon-owl/thumbnail.png?__cv=1-dravo"
Reply gamePicture(const Gallery &gallery, bool otherHand, const Request &request)
{
    const auto *game = Catalogue::get().bySlug(request.path.section(u'/', 2, 2));
    auto file = request.path.section(u'/', 3);
    const auto language = game ? takeLanguage(file, game->titles) : QString();
    const auto *view = Art::viewNamed(file);
    if (!game || !view || game->missingArt == QLatin1StringView(view->file))
        return Reply::missing();
    const auto version = request.query.queryItemValue(u"__cv"_s);
    const auto edition = version.section(u'-', 1);
    auto recipe = Art::repainted(game->recipe, version.section(u'-', 0, 0).toInt());
    if (!language.isEmpty())
        recipe.title = game->titles[language].toText();
    recipe.plate = recipe.plate && !otherHand;
    const auto key
        = Art::describe(recipe) + edition + QLatin1StringView(view->file) + (otherHand ? u"other"_s : QString());
    auto reply = gallery.picture(key, view->format, [&] { return painted(*view, recipe, edition, otherHand); });
    reply.keep = !version.isEmpty();
    return reply;
}

} // namespace

void Core::pictures(Server &server)
{
    server.slowPage(u"app_production/games-live/"_s, [&server](const Request &request) {
        return gamePicture(server.gallery, server.hand.writes, request);
    });
    server.contents.addFiles([](Contents::FileList &files) {
        const auto &games = Catalogue::get().games();
        for (qsizetype i = 0; i < games.size(); ++i) {
            const auto version
                = QByteArray::number(versionOf(i, files.revision.toInt())) + '-' + files.edition.toUtf8();
            const auto folder = "games-live/" + games[i].slug.toUtf8() + '/';
            for (const auto &view : Art::views())
                files.add(folder + view.file, version);
            for (const auto &[language, title] : games[i].titles.members()) {
                files.add(folder + "thumbnail_" + language.toUtf8() + ".png", version);
                files.add(folder + "artwork-256x140_" + language.toUtf8() + ".jpg", version);
            }
        }
    });
}

} // namespace Backend
