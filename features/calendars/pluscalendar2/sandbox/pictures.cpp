#include "season.h"

#include "assets/paint/lettering.h"
#include "sandbox/games/painting.h"

#include <QPainter>

namespace Backend::Seasons {

constexpr auto folder = "events/pluscalendar2/";
constexpr auto version = "4";

struct World {
    const char *theme;
    QRgb top;
    QRgb bottom;
    const char *hero;
    const char *helper;
    const char *words[3]; // English, German, Polish
};
constexpr World worlds[]{{"reef",
                          0xFF27C3D4,
                          0xFF143F9C,
                          "1f9dc-200d-2640-fe0f",
                          "1f420",
                          {"Coral\ncalendar", "Korallen-\nkalender", "Koralowy\nkalendarz"}},
                         {"blossom",
                          0xFFFFC4DC,
                          0xFFA8487C,
                          "1f98a",
                          "1f338",
                          {"Blossom\ncalendar", "Blüten-\nkalender", "Kwietny\nkalendarz"}},
                         {"volcano",
                          0xFFFF8A2E,
                          0xFF2E0E20,
                          "1f409",
                          "1f30b",
                          {"Dragon\ncalendar", "Drachen-\nkalender", "Smoczy\nkalendarz"}}};

static QImage tile(const World &world, QSize size, const QString &words, bool sells)
{
    return Paint::picture(size, 2, [&](QPainter &painter) {
        const qreal w = size.width(), h = size.height();
        if (size.width() == size.height()) { // for a booth of any language
            Painting::drawPlaced(painter, QLatin1StringView(world.hero), {w * 0.5, h * 0.5, h * 0.96, 4}, 1);
            return;
        }
        QLinearGradient sky(0, 0, w * 0.3, h);
        sky.setStops(sells ? QGradientStops{{0, 0xFFFFE27A}, {1, 0xFFD9780A}}
                           : QGradientStops{{0, QColor(world.top)}, {1, QColor(world.bottom)}});
        painter.setPen(Qt::NoPen);
        painter.setBrush(sky);
        painter.drawRect(QRectF(0, 0, w, h));
        QRadialGradient light(w * 0.8, h * 0.45, h * 0.9);
        light.setStops({{0, QColor(255, 250, 220, 190)}, {1, QColor(255, 250, 220, 0)}});
        painter.setBrush(light);
        painter.drawRect(QRectF(0, 0, w, h));
        Painting::drawPlaced(painter, QLatin1StringView(world.helper), {w * 0.64, h * 0.66, h * 0.5, -10}, 1);
        Painting::drawPlaced(painter, QLatin1StringView(world.hero), {w * 0.83, h * 0.5, h * 0.92, 4}, 1);
        const bool poster = w > 5 * h;
        painter.drawImage(
            QPointF(poster ? w * 0.06 : 8, h * 0.06),
            Paint::lettering({.text = poster ? QString(words).replace(u'\n', u' ').remove(QStringLiteral("- ")) : words,
                              .font = QStringLiteral("Lilita One"),
                              .size = h * (poster ? 0.5 : 0.3),
                              .box = {w * 0.5, h * 0.62}},
                             2));
    });
}

static Reply answer(const Server &server, const Request &request)
{
    const auto parts = request.path.section(QLatin1StringView(folder), 1).split(u'/');
    const auto world
        = std::ranges::find(worlds, parts.value(0), [](const World &one) { return QLatin1StringView(one.theme); });
    if (world == std::end(worlds) || parts.size() < 2)
        return Reply::missing();
    const auto language = parts.last().section(u'_', -1).left(2);
    const int place = language == u"de" ? 1 : language == u"pl" ? 2 : 0;
    const bool sells = parts[1] == u"lobbyteaser_plus";
    const auto words = sells ? QStringLiteral("Ultimate") : QString::fromUtf8(world->words[place]);
    const auto size = parts[1] == u"bigteaser" ? QSize(613, 92)
        : parts[1] == u"feature.png"           ? QSize(200, 200)
                                               : QSize(300, 98);
    return server.gallery.picture(request.path + QLatin1StringView(version), "png",
                                  [&] { return tile(*world, size, words, sells); });
}

void serveSeasonPictures(Server &server)
{
    server.slowPage(QStringLiteral("app_production/") + QLatin1StringView(folder),
                    [&server](const Request &request) { return answer(server, request); });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const auto &world : worlds) {
            const auto at = QByteArray(folder) + world.theme;
            for (const auto *language : {"en", "de", "pl"}) {
                files.add(at + "/lobbyteaser/lobbyteaser_" + language + ".png", version);
                files.add(at + "/lobbyteaser_plus/lobbyteaserplus_" + language + ".png", version);
                files.add(at + "/bigteaser/lobbyteaser_" + language + ".png", version);
            }
            files.add(at + "/feature.png", version);
        }
    });
}

} // namespace Backend::Seasons
