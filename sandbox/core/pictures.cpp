#include "sandbox/games/art.h"
#include "sandbox/server.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QDir>
#include <QSaveFile>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int repainted = 8; // games whose picture changes when something new is published, one after the other

int versionOf(qsizetype game, int revision)
{
    return game < repainted && revision > game + 1 ? 2 + (revision - 2 - int(game)) / repainted : 1;
}

QByteArray encoded(const QImage &image, const char *format)
{
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QBuffer::WriteOnly);
    image.save(&buffer, format, 90);
    return bytes;
}

/// Painted once: afterwards the picture is read from the folder.
QByteArray kept(const QString &folder, const QString &name, const std::function<QByteArray()> &paint)
{
    if (folder.isEmpty())
        return paint();
    QFile known(folder + u'/' + name);
    if (known.open(QFile::ReadOnly))
        return known.readAll();
    const auto bytes = paint();
    QSaveFile file(known.fileName());
    if (!bytes.isEmpty() && file.open(QFile::WriteOnly) && file.write(bytes) == bytes.size())
        file.commit();
    return bytes;
}

/// "games-live/moon-owl/thumbnail.png?__cv=1-dravo"
Reply gamePicture(const QString &folder, const Request &request)
{
    const auto *game = Catalogue::get().bySlug(request.path.section(u'/', 2, 2));
    const auto *view = Art::viewNamed(request.path.section(u'/', 3));
    if (!game || !view || game->missingArt == QLatin1StringView(view->file))
        return Reply::missing();
    const auto version = request.query.queryItemValue(u"__cv"_s);
    const auto edition = version.section(u'-', 1);
    const auto recipe = Art::repainted(game->recipe, version.section(u'-', 0, 0).toInt());
    const auto name = u"%1-%2-%3"_s.arg(Art::hashOf(recipe), edition, QLatin1StringView(view->file));
    return {.body = kept(folder, name, [&] { return encoded(view->paint(recipe, edition), view->format); }),
            .type = "image/"_ba + view->format,
            .keep = !version.isEmpty()};
}

} // namespace

void Core::pictures(Server &server)
{
    const auto folder = server.options.folder.isEmpty() ? QString() : server.options.folder + u"/pictures"_s;
    if (!folder.isEmpty())
        QDir().mkpath(folder);
    server.slowPage(u"app_production/games-live/"_s,
                    [folder](const Request &request) { return gamePicture(folder, request); });
    server.contents.addFiles([&server](const QString &edition, Members &versions) {
        const auto &games = Catalogue::get().games();
        for (qsizetype i = 0; i < games.size(); ++i) {
            const Json version(u"%1-%2"_s.arg(versionOf(i, server.contents.revision)).arg(edition));
            for (const auto &view : Art::views())
                versions.emplaceBack("app_production/games-live/" + games[i].slug.toUtf8() + '/' + view.file, version);
        }
    });
}

} // namespace Backend
