#include "sandbox/people.h"
#include "sandbox/server.h"
#include "sandbox/texts.h"

#include "assets/paint/lettering.h"
#include "assets/paint/light.h"
#include "sandbox/games/painting.h"

#include <QPainter>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

constexpr qsizetype jackpotsShown = 24; // the great ones, which everyone watches

/// A picture with words: "teasers/jackpot-week_de.png", "teasers/jackpot-week/bg_de.png", ".../button_de.png".
QImage teaserPicture(const QString &path)
{
    const auto language = path.section(u'_', -1).left(2);
    const auto locale = language == u"de"_s ? u"de_DE"_s : language == u"pl"_s ? u"pl_PL"_s : u"en_GB"_s;
    const auto headline = [&](const char *slug, qreal size, QSizeF box) {
        return Paint::lettering({.text = textOf(QLatin1StringView(slug), locale).replace(u" / "_s, u"\n"_s),
                                 .font = u"Lilita One"_s,
                                 .size = size,
                                 .box = box},
                                2);
    };
    if (path.contains(u"/button_"_s))
        return headline("teasers.play_now", 60, {320, 90});
    const bool large = path.contains(u"/bg_"_s);
    const auto size = large ? QSizeF(1280, 720) : QSizeF(300, 98);
    return Paint::picture(size, large ? 1 : 2, [&](QPainter &painter) {
        QLinearGradient sky(0, 0, size.width(), size.height());
        sky.setStops({{0, 0xFFC03AA8}, {1, 0xFF3A1E9A}});
        painter.setBrush(sky);
        painter.setPen(Qt::NoPen);
        painter.drawRoundedRect(QRectF({0, 0}, size), large ? 0 : 16, large ? 0 : 16);
        const auto height = size.height();
        painter.drawImage(QRectF(size.width() - 1.4 * height, -.2 * height, 1.4 * height, 1.4 * height),
                          Paint::glow(0xFFFFDD62));
        Painting::drawPlaced(
            painter, u"1f451"_s,
            {1 - .5 * height / size.width(), .5 * height / size.width(), .74 * height / size.width(), 8}, size.width());
        painter.drawImage(QPointF(.04 * size.width(), .1 * height),
                          headline("teasers.jackpot_week", height * .34, {size.width() * .6, height * .8}));
    });
}

/// A week of jackpots: its tiles come from here alone, the client knows nothing of it.
void addRemoteTeasers(Server &server)
{
    const auto teaser = [](const QString &asset, const char *action) {
        return Json::object({{"teaserTemplate", "RemoteImage"},
                             {"asset", asset},
                             {"action", action},
                             {"param1", "moon-owl"},
                             {"priority", 1},
                             {"countdown", true}});
    };
    const auto tile = teaser(u"teasers/jackpot-week_{locale}.png"_s, "open_slot");
    const auto page = teaser(u"teasers/jackpot-week"_s, "open_slot");
    server.events.add({.slug = u"jackpot-week"_s,
                       .type = u"jackpot-week"_s,
                       .runs = 7 * 24h,
                       .teasers = [&server, tile, page](const Player &) {
                           Members teasers{{"_lobbyteaser", Json::array({tile})}, {"_barteaser", Json::array({tile})}};
                           if (server.switches.isOn(u"news.fullscreen"_s))
                               teasers.emplaceBack("_fullscreenteaser", page);
                           return Json::object(teasers);
                       }});
    server.switches.toggle(u"news.fullscreen"_s, u"A teaser over the whole screen"_s, false);
    server.slowPage(u"app_production/teasers/"_s, [&server](const Request &request) {
        return server.gallery.picture(request.path, "png", [&] { return teaserPicture(request.path); });
    });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const QByteArray language : {"en", "de", "pl"}) {
            for (const QByteArray start : {"jackpot-week_", "jackpot-week/bg_", "jackpot-week/button_"})
                files.add("teasers/" + start + language + ".png", "1");
        }
    });
}

Json wonBySomeone(const Server &server)
{
    const auto &games = Catalogue::get().games();
    const auto now = server.clock.now();
    const auto &game = games[now / 60 % 16];
    const auto &person = people()[now / 7 % people().size()];
    return Json::object({{"type", "jackpot"},
                         {"gameSlug", game.slug},
                         {"amount", 1'000'000 + now * 7919 % 40'000'000},
                         {"avatarData", avatarDataOf(person)}});
}

/// Jackpots go up while people look at them, and now and then somebody wins one.
void addLife(Server &server)
{
    server.every(10s, [&server] {
        if (server.sockets.empty())
            return;
        QList<Json> jackpots;
        for (const auto &game : Catalogue::get().games()) {
            if (game.jackpots.isEmpty())
                continue;
            for (const auto &jackpot : jackpotsOf(server, game))
                jackpots += Json::object({{"slug", jackpot["slug"]}, {"amount", jackpot["amount"]}});
            if (jackpots.size() >= jackpotsShown)
                break;
        }
        const auto data = Json::object({{"jackpots", Json::array(jackpots)}});
        server.push(u"suite_user_payload"_s, Json::object({{"user", Json::object({{"jackpotData", data}})}}));
    });
    server.every(3min, [&server] { server.push(u"suite_broadcast_notification"_s, wonBySomeone(server)); });
    server.button(u"news.jackpot"_s, u"Someone wins a jackpot"_s,
                  [&server](Player &) { server.push(u"suite_broadcast_notification"_s, wonBySomeone(server)); });
}

/// What a heartbeat can bring that opens a screen by itself.
void addReminders(Server &server)
{
    server.switches.toggle(u"news.signUp"_s, u"Reminder to sign up"_s, false);
    server.switches.choice(u"news.update"_s, u"A newer app"_s, {u"none"_s, u"offered"_s, u"needed"_s}).disruptive
        = true;
    server.switches.toggle(u"news.welcome"_s, u"Gifts for players of the sister casino"_s, false);
    server.addToHeartbeat([&server](Player &, Members &heartbeat, Members &) {
        if (server.switches.isOn(u"news.signUp"_s))
            heartbeat.emplaceBack("signUpReminder", Json::object({{"chips", 50'000}}));
        if (server.switches.isOn(u"news.welcome"_s))
            heartbeat.emplaceBack("welcomeMrl2",
                                  Json::array({Json::object({{"type", "chips"}, {"amount", "50000"}}),
                                               Json::object({{"type", "joker"}, {"amount", "5"}})}));
        if (const auto update = server.switches.value(u"news.update"_s); update != u"none"_s) {
            const auto reward = Json::object({{"reward", Json::object({{"chips", 25'000}})}, {"upgraded", false}});
            heartbeat.emplaceBack(
                "update",
                Json::object(
                    {{"currentVersion", "99.0"}, {"force", update == u"needed"_s}, {"versionUpgrade", reward}}));
        }
    });
}

} // namespace

void Core::news(Server &server)
{
    addRemoteTeasers(server);
    addReminders(server);
    addLife(server);
}

} // namespace Backend
