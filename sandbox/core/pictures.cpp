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

/// "games-live/moon-owl/thumbnail.png?__cv=1-dravo"
Reply gamePicture(const Gallery &gallery, const Request &request)
{
    const auto *game = Catalogue::get().bySlug(request.path.section(u'/', 2, 2));
    const auto *view = Art::viewNamed(request.path.section(u'/', 3));
    if (!game || !view || game->missingArt == QLatin1StringView(view->file))
        return Reply::missing();
    const auto version = request.query.queryItemValue(u"__cv"_s);
    const auto edition = version.section(u'-', 1);
    const auto recipe = Art::repainted(game->recipe, version.section(u'-', 0, 0).toInt());
    const auto key = Art::describe(recipe) + edition + QLatin1StringView(view->file);
    auto reply = gallery.picture(key, view->format, [&] { return view->paint(recipe, edition); });
    reply.keep = !version.isEmpty();
    return reply;
}

} // namespace

void Core::pictures(Server &server)
{
    server.slowPage(u"app_production/games-live/"_s,
                    [&server](const Request &request) { return gamePicture(server.gallery, request); });
    server.contents.addFiles([](Contents::FileList &files) {
        const auto &games = Catalogue::get().games();
        for (qsizetype i = 0; i < games.size(); ++i) {
            const auto version
                = QByteArray::number(versionOf(i, files.revision.toInt())) + '-' + files.edition.toUtf8();
            const auto folder = "games-live/" + games[i].slug.toUtf8() + '/';
            for (const auto &view : Art::views())
                files.add(folder + view.file, version);
        }
    });
}

} // namespace Backend
