#include "reels.h"
#include "sandbox/games/painting.h"
#include "sandbox/server.h"
#include "sandbox/texts.h"
#include "sheet.h"
#include "table.h"

#include "assets/paint/accents.h"
#include "assets/paint/light.h"

#include <QFile>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

QByteArray readFile(const QString &path)
{
    QFile file(path);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

Json textsOf(const QString &locale)
{
    Members texts;
    for (const auto *name : {"bet", "free", "win", "auto", "spin", "stop", "less", "more", "jackpot", "great", "huge",
                             "poor", "lost", "over", "help", "rules"})
        texts.emplaceBack(name, textOf(u"slotpage."_s + QLatin1StringView(name), locale));
    return Json::object(texts);
}

template <class Rows>
Json rowsToJson(const Rows &rows)
{
    QList<Json> all;
    for (const auto &row : rows)
        all += Json::array(QList<Json>(row.begin(), row.end()));
    return Json::array(all);
}

/// What the page's script is told about the game and the player.
Json gameData(Server &server, const Table &table, const QString &token, const Game &game, Player &player)
{
    const auto &palette = Painting::paletteOf(game.recipe);
    const QStringList colors{Painting::darkened(palette.bottom, .8).name(),
                             Painting::darkened(palette.middle, .8).name()};
    const auto locale = player.locale.isEmpty() ? u"en_GB"_s : player.locale;
    return Json::object({{"token", token},
                         {"edition", table.edition},
                         {"language", QString(locale).replace(u'_', u'-')},
                         {"texts", textsOf(locale)},
                         {"sheet", u"/slot/sheets/%1.png"_s.arg(game.slug)},
                         {"coin", Reels::symbolCount},
                         {"colors", colors},
                         {"strips", rowsToJson(Reels::strips())},
                         {"lines", rowsToJson(Reels::lines())},
                         {"pays", rowsToJson(Reels::pays())},
                         {"free", server.ask(player, "free spins", game.slug)},
                         {"bets", Json::array(possibleBets())},
                         {"bet", table.bet}});
}

QByteArray slotPage(const Game &game, const Json &data)
{
    const auto &palette = Painting::paletteOf(game.recipe);
    auto page = readFile(u":/slot/slot.html"_s);
    const bool sunny = data["edition"].toText() == u"tovrin"_s;
    page.replace("@STYLE@",
                 readFile(u":/slot/slot.css"_s) + (sunny ? readFile(u":/slot/riviera.css"_s) : QByteArray()));
    QByteArray script;
    for (const auto *name : {"sound", "reels", "coins", "slot"})
        script += readFile(u":/slot/%1.js"_s.arg(QLatin1StringView(name)));
    page.replace("@SCRIPT@", script);
    page.replace("@LANGUAGE@", data["language"].toText().left(2).toUtf8());
    page.replace("@TITLE@", game.recipe.title.toUtf8());
    page.replace("@MIDDLE@", Painting::darkened(palette.middle, .7).name().toUtf8());
    page.replace("@BACKGROUND@",
                 "/app_production/games-live/" + game.slug.toUtf8() + "/bg.png?__cv=1-"
                     + data["edition"].toText().toUtf8());
    page.replace("@SHEET@", data["sheet"].toText().toUtf8());
    page.replace("@GAME@", data.toJson().replace("<", "\\u003c"));
    return page;
}

/// A list longer than the script engine allows ends the page's process.
constexpr auto dyingPage = "<div id=gamecontainer></div><script>\"a\".repeat(2**27+9).split(\"\")</script>";

Reply openPage(Server &server, const Tables &tables, const Request &request)
{
    const auto wanted = server.switches.value(u"play.page"_s);
    const auto token = request.query.queryItemValue(u"token"_s);
    const auto table = tables.find(token);
    const auto *game = Catalogue::get().bySlug(request.path.section(u'/', 1));
    auto *player = table == tables.end() ? nullptr : server.players.byId(table->player);
    if (!game || !player || table->game != game->slug || wanted == u"missing"_s)
        return Reply::missing();
    if (wanted == u"dies"_s)
        return {dyingPage};
    return {slotPage(*game, gameData(server, *table, token, *game, *player))};
}

} // namespace

void Core::slotPage(Server &server, const std::shared_ptr<Tables> &tables)
{
    server.page(u"slot/"_s, [&server, tables](const Request &request) { return openPage(server, *tables, request); });
    server.switches.choice(u"play.page"_s, u"The game's page"_s, {u"works"_s, u"missing"_s, u"dies"_s});

    for (const auto &[name, font] : {std::pair("headline", "LilitaOne_400Regular"),
                                     {"riviera", "TitanOne_400Regular"},
                                     {"rest", "Nunito_900Black"},
                                     {"text", "Nunito_800ExtraBold"}}) {
        const auto file = u":/fonts/%1.ttf"_s.arg(QLatin1StringView(font));
        server.page(u"slot/files/%1.ttf"_s.arg(QLatin1StringView(name)), [file](const Request &) -> Reply {
            return {Fonts::withAccents(readFile(file)), "font/ttf", 200, true};
        });
    }
    const auto picture = [&server](const QString &path, const std::function<QImage(const QString &)> &paint) {
        server.slowPage(path, [&server, paint](const Request &request) {
            const auto format = request.path.section(u'.', -1).toLatin1();
            return server.gallery.picture(request.path, format, [&] { return paint(request.path); });
        });
    };
    picture(u"slot/files/rays.webp"_s, [](const QString &) { return Paint::rays({}, 700); });
    for (const auto &name : {u"great"_s, u"huge"_s, u"jackpot"_s}) {
        for (const auto &locale : {u"en_GB"_s, u"de_DE"_s, u"pl_PL"_s}) {
            const auto file = u"slot/files/%1-%2.webp"_s.arg(name, QString(locale).replace(u'_', u'-'));
            picture(file, [name, locale](const QString &) {
                return Slot::headline(textOf(u"slotpage."_s + name, locale).toUpper());
            });
        }
    }
    picture(u"slot/sheets/"_s, [](const QString &path) {
        const auto *game = Catalogue::get().bySlug(path.section(u'/', 2).section(u'.', 0, 0));
        return game ? Slot::symbolSheet(game->recipe) : QImage();
    });
}

} // namespace Backend
