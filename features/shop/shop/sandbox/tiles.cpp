#include "assets/paint/canvas.h"
#include "assets/paint/light.h"
#include "sandbox/games/painting.h"
#include "shelves.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace Backend::ShopPart {

namespace {

/// Bright behind the picture, dark below, where the client writes.
QImage tileGround(QSizeF size, const QColor &light, const QColor &dark, const QString &hero = {}, double heroSize = .72)
{
    return Paint::picture(size, 1.5, [&](QPainter &painter) {
        QLinearGradient ground(0, 0, 0, size.height());
        ground.setStops({{0, Paint::mixed(light, dark, .6)}, {.33, light}, {.62, dark}, {1, dark.darker(150)}});
        painter.fillRect(QRectF({}, size), ground);
        const QRectF halo(size.width() / 2 - 220, size.height() * .36 - 220, 440, 440);
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        painter.drawImage(halo, Paint::rays({.color = light.lighter(190), .opacity = .6}, 512));
        if (!hero.isEmpty())
            Painting::drawPlaced(painter, hero, {.5, .49 + heroSize / 2, heroSize}, size.width());
    });
}

QImage tileIcon(const QString &code)
{
    return Paint::picture({256, 256}, 1,
                          [&](QPainter &painter) { Painting::drawPlaced(painter, code, {.5, .5, .96}, 256); });
}

/// All there are: the party has only one for each language, the others only a plain one.
QMap<QString, std::function<QImage()>> tiles()
{
    QMap<QString, std::function<QImage()>> all{
        {u"backgrounds/carnival/2/carnival.png"_s, [] { return tileGround({280, 600}, 0xD9307F, 0x46105E); }},
        {u"backgrounds/emerald/4/emerald.png"_s, [] { return tileGround({350, 600}, 0x1FA874, 0x0A3F4A); }},
        {u"backgrounds/highroller/highroller-med.png"_s,
         [] { return tileGround({280, 600}, 0xB8842E, 0x3A1A4E, u"1f451"_s, .56); }},
        {u"backgrounds/highroller/info/highroller-info-med.png"_s,
         [] { return tileGround({280, 600}, 0x7A46D8, 0x24105E, u"1f451"_s, .56); }},
        {u"icons/mask/mask.png"_s, [] { return tileIcon(u"1f3ad"_s); }},
        {u"icons/money-bag/money-bag.png"_s, [] { return tileIcon(u"1f4b0"_s); }},
        {u"icons/special-spins/special-spins.png"_s, [] { return tileIcon(u"1f31f"_s); }}};
    for (const auto &[locale, hero] : {std::pair(u"en"_s, u"1f389"_s), {u"de"_s, u"1f388"_s}, {u"pl"_s, u"1fa85"_s}})
        all[u"backgrounds/party/2/party_%1.png"_s.arg(locale)]
            = [hero] { return tileGround({280, 600}, 0x2F7BE8, 0x1A1A70, hero); };
    return all;
}

} // namespace

void addTiles(Server &server)
{
    server.slowPage("app_production/shop-tiles/", [&server](const Request &request) {
        const auto paint = tiles().value(request.path.section(u"shop-tiles/"_s, 1));
        return paint ? server.gallery.picture(request.path, "png", paint) : Reply{.status = 404};
    });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const auto &path : tiles().keys())
            files.add(QByteArray("shop-tiles/" + path.toUtf8()), "1");
    });
}

} // namespace Backend::ShopPart
