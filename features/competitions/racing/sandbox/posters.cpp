#include "posters.h"

#include "assets/paint/lettering.h"
#include "assets/paint/light.h"
#include "sandbox/games/painting.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace Backend::RacingPart {

constexpr auto folder = "events/slot-race-helmets/";
/// Sandbox and client keep the pictures: count on when they change.
constexpr auto version = "4";

struct Season {
    QString theme;
    QRgb sky;
    QRgb haze; // above the road
    QRgb road;
    std::array<QRgb, 2> kerb;
    QList<QRgb> lights; // of the stands
    QString hero = u"1f3ce-fe0f"_s;
    qreal heroSize = 1.4;
    qreal heroLow = 0.22; // how far below the middle of its picture it stands
    QString behind = u"1f3c1"_s;
    std::array<QString, 3> words{u"SLOT RACE"_s, u"SLOT-RENNEN"_s, u"WYŚCIG SLOTÓW"_s}; // English, German, Polish
};

static const QList<Season> &seasons()
{
    static const QList<Season> all{
        {u"night"_s,
         0xFF0B0838,
         0xFF8A35E8,
         0xFF211B4E,
         {0xFF35E0FF, 0xFFFF4FD8},
         {0xFFFFD65A, 0xFFFF7AD9, 0xFF5CE8FF, 0xFFFFFFFF}},
        {u"ice"_s, 0xFF1257B8, 0xFF9FE6FF, 0xFF285C9E, {0xFFFFFFFF, 0xFF4FB2F5}, {0xFFFFFFFF, 0xFFD6F6FF, 0xFFBFE8FF}},
        {u"canyon"_s,
         0xFF8A2A12,
         0xFFFFC46A,
         0xFF6E3414,
         {0xFFFFD65A, 0xFFA85A1E},
         {0xFFFFE08A, 0xFFFFF3C8},
         u"1f4b0"_s,
         0.68,
         0,
         u"26cf-fe0f"_s,
         {u"GOLD RUSH"_s, u"GOLDRAUSCH"_s, u"GORĄCZKA ZŁOTA"_s}}};
    return all;
}

/// Where things stand.
struct Layout {
    QSizeF size;
    QPointF hero;
    qreal heroSize;
    QRectF words;
};
constexpr Layout posterLayout{{1222, 174}, {205, 96}, 230, {400, 26, 520, 122}};
constexpr Layout tileLayout{{300, 100}, {222, 58}, 106, {10, 4, 168, 62}};

/// A car on its straight, past the lights of the stands.
static void drawTrack(QPainter &painter, const Season &season, const Layout &layout)
{
    const auto [width, height] = std::pair(layout.size.width(), layout.size.height());
    const qreal edge = height * 0.66, kerb = height * 0.07;
    QLinearGradient sky(0, 0, 0, edge);
    sky.setStops({{0, QColor(season.sky)}, {1, QColor(season.haze)}});
    painter.fillRect(QRectF(0, 0, width, edge), sky);
    painter.setPen(Qt::NoPen);
    Paint::Dice dice(7);
    const qreal unit = height / 174;
    for (int light = 0; light < int(width / unit / 5); ++light) {
        const qreal size = unit * dice(3, 11);
        painter.setBrush(Paint::faded(QColor(season.lights[dice.number(int(season.lights.size()))]), dice(0.12, 0.6)));
        painter.drawEllipse(QPointF(dice(0, width), edge - unit * dice(2, 74)), size / 2, size / 2);
    }
    QLinearGradient asphalt(0, edge, 0, height);
    asphalt.setStops({{0, QColor(season.road).lighter(150)}, {1, QColor(season.road)}});
    painter.fillRect(QRectF(0, edge, width, height - edge), asphalt);
    for (int stripe = 0; stripe * kerb * 2.4 < width; ++stripe)
        painter.fillRect(QRectF(stripe * kerb * 2.4, edge, kerb * 2.4, kerb), QColor(season.kerb[size_t(stripe % 2)]));
    for (int streak = 0; streak < 26; ++streak) {
        const qreal length = unit * dice(60, 260), x = dice(-60, width), y = dice(edge + 1.5 * kerb, height);
        QLinearGradient trail(x, y, x + length, y);
        trail.setStops({{0, Qt::transparent}, {1, Paint::faded(QColor(season.kerb[0]), dice(0.15, 0.5))}});
        painter.fillRect(QRectF(x, y, length, unit * dice(1, 3.5)), trail);
    }
    const QPointF reach(layout.heroSize * 0.8, layout.heroSize * 0.55);
    painter.drawImage(QRectF(layout.hero - reach, layout.hero + reach), Paint::glow(0xFFFFD27A));
}

static QImage poster(const Season &season, const Layout &layout, const QString &words)
{
    return Paint::picture(layout.size, 2, [&](QPainter &painter) {
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        const auto width = layout.size.width();
        drawTrack(painter, season, layout);
        const auto size = layout.heroSize;
        Painting::drawPlaced(painter, season.behind,
                             {(layout.hero.x() - size * 0.42) / width, (layout.hero.y() - size * 0.16) / width,
                              size * 0.42 / width, -16},
                             width);
        painter.save();
        painter.translate(layout.hero);
        painter.scale(-season.heroSize, season.heroSize); // it drives towards the words
        painter.drawImage(QRectF(-size / 2, -size * (0.5 + season.heroLow), size, size),
                          Painting::kitPicture(season.hero));
        painter.restore();
        painter.drawImage(layout.words.topLeft(),
                          Paint::lettering({.text = words,
                                            .font = u"Lilita One"_s,
                                            .size = layout.words.height() * 0.7,
                                            .box = layout.words.size()},
                                           2));
    });
}

void servePosters(Server &server)
{
    server.slowPage(u"app_production/%1"_s.arg(QLatin1StringView(folder)), [&server](const Request &request) {
        const auto parts = request.path.section(QLatin1StringView(folder), 1).split(u'/');
        const auto season = std::ranges::find(seasons(), parts[0], &Season::theme);
        if (parts.size() != 3 || season == seasons().end())
            return Reply::missing();
        const bool large = parts[1] == u"bigteaser";
        const auto language = QStringList{u"en"_s, u"de"_s, u"pl"_s}.indexOf(parts[2].section(u'_', -1).left(2));
        const auto words = season->words[size_t(std::max<qsizetype>(0, language))];
        return server.gallery.picture(request.path + QLatin1StringView(version), "png", [&] {
            return poster(*season, large ? posterLayout : tileLayout,
                          large ? words : QString(words).replace(u' ', u'\n'));
        });
    });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const auto &season : seasons()) {
            const auto at = QByteArray(folder) + season.theme.toLatin1();
            for (const auto *language : {"en", "de", "pl"})
                files.add(at + "/bigteaser/bigteaser_" + language + ".png", version);
            files.add(at + "/lobbyteaser/lobbyteaser_en.png", version);
        }
    });
}

} // namespace Backend::RacingPart
