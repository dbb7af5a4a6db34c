#include "pictures.h"

#include "assets/paint/chips.h"
#include "assets/paint/lettering.h"
#include "assets/paint/light.h"
#include "sandbox/games/painting.h"

#include <QPainter>
#include <QPainterPath>

using namespace Qt::StringLiterals;

namespace Backend::RemoteTeaserPart {

/// What a picture advertises. The words are English, German and Polish.
struct Motif {
    const char *hero;
    QRgb near;
    QRgb far;
    std::array<const char *, 3> words;
};
constexpr Motif week{"1f3b0", 0xFFE8407E, 0xFF35158A, {"JACKPOT\nWEEK", "JACKPOT-\nWOCHE", "TYDZIEŃ\nJACKPOTÓW"}};
constexpr Motif owl{"1f989", 0xFF5B6BFF, 0xFF1D1270, {"NIGHT OF\nTHE OWL", "NACHT\nDER EULE", "NOC\nSOWY"}};
constexpr Motif dino{
    "1f996", 0xFF2FC08A, 0xFF0E4A68, {"DINOS\nRUN WILD", "DIE DINOS\nSIND LOS", "DINOZAURY\nW NATARCIU"}};
constexpr Motif deal{"1f0cf", 0xFFF0902A, 0xFF8A1E6A, {"%1\n+ 10 JOKERS", "%1\n+ 10 JOKER", "%1\n+ 10 JOKERÓW"}};

/// Where things stand in a picture of one of the client's places.
struct Layout {
    QSizeF size;
    QPointF hero;
    qreal heroSize;
    QRectF words;
    bool oneLine = false;
    bool withChips = false;
    bool withGround = true;
};
// A tile is as wide or wider, by the screen.
constexpr Layout tile{{300, 100}, {246, 50}, 88, {10, 2, 180, 68}};
constexpr Layout dealTile{{300, 100}, {242, 28}, 52, {10, 8, 162, 84}, false, true};
constexpr Layout bar{{190, 60}, {36, 30}, 50, {66, 3, 120, 56}, false, false, false};
constexpr Layout booth{{140, 164}, {70, 44}, 76, {6, 78, 128, 54}};
constexpr Layout tab{{100, 140}, {50, 36}, 60, {4, 64, 92, 42}};
constexpr Layout poster{{1222, 174}, {200, 88}, 170, {376, 36, 400, 104}, true, true};
constexpr Layout screen{{1680, 720}, {840, 200}, 340, {400, 380, 880, 180}, true, true};

struct Picture {
    const char *name;
    const Motif &motif;
    const Layout &layout;
};
constexpr Picture pictures[] = {
    {"jackpot-week/tile", week, tile}, {"jackpot-week/owl", owl, tile},       {"jackpot-week/dino", dino, tile},
    {"jackpot-week/bar", week, bar},   {"jackpot-week/booth", week, booth},   {"jackpot-week/tab", week, tab},
    {"jackpot-week/bg", week, screen}, {"jackpot-week/poster", week, poster}, {"chip-deal/tile", deal, dealTile},
};
constexpr auto buttonName = "jackpot-week/button";

void drawGround(QPainter &painter, const Motif &motif, const Layout &layout)
{
    const QRectF area({}, layout.size);
    const qreal reach = 3.2 * layout.heroSize;
    QRadialGradient sky(layout.hero, reach);
    sky.setStops({{0, QColor(motif.near)}, {1, QColor(motif.far)}});
    painter.fillRect(area, sky);
    QRadialGradient fading(layout.hero, reach);
    fading.setStops({{0, QColor(255, 233, 160, 120)}, {1, QColor(255, 233, 160, 0)}});
    for (int degrees = 5; degrees < 360; degrees += 24) {
        QPainterPath ray(layout.hero);
        ray.arcTo({layout.hero - QPointF(reach, reach), 2 * QSizeF(reach, reach)}, degrees, 12);
        painter.fillPath(ray, fading);
    }
    const QPointF corner(layout.heroSize, layout.heroSize);
    painter.drawImage(QRectF(layout.hero - corner, layout.hero + corner), Paint::glow(0xFFFFDD62));
    if (layout.size.height() != tile.size.height())
        return;
    // A wider tile goes on with the colours at its ends.
    const QColor night(motif.far), clear(night.red(), night.green(), night.blue(), 0);
    QLinearGradient ends(0, 0, layout.size.width(), 0);
    ends.setStops({{0, night}, {0.2, clear}, {0.8, clear}, {1, night}});
    painter.fillRect(area, ends);
}

void drawChips(QPainter &painter, const Layout &layout)
{
    const Paint::Chip gold{0xFFFFD65A, 0xFFD9780A, 0xFFFFFFFF}, pink{0xFFF2387C, 0xFFA10743, 0xFFFFE9C0};
    const auto at = [&](qreal x, qreal y) { return layout.hero + layout.heroSize * QPointF(x, y); };
    Paint::drawStacks(
        painter, {{at(-.8, .33), 8, {}}, {at(.8, .33), 7, gold}, {at(-.55, .42), 3, gold}, {at(.55, .42), 3, pink}},
        layout.heroSize * .18);
}

QImage letters(const QString &text, QSizeF box)
{
    return Paint::lettering({.text = text, .font = u"Lilita One"_s, .size = box.height() * .7, .box = box}, 2);
}

QImage buttonPicture(qsizetype language)
{
    return Paint::picture({400, 120}, 2, [&](QPainter &painter) {
        const auto plate = [&](const QRectF &area, QRgb top, QRgb bottom) {
            QLinearGradient face(area.topLeft(), area.bottomLeft());
            face.setStops({{0, QColor(top)}, {1, QColor(bottom)}});
            painter.setBrush(face);
            painter.drawRoundedRect(area, area.height() * .3, area.height() * .3);
        };
        painter.setPen(Qt::NoPen);
        plate({10, 10, 380, 100}, 0xFFFFF6C9, 0xFFC96A08);
        plate({16, 16, 368, 88}, 0xFFA10743, 0xFF7A0636);
        plate({16, 16, 368, 81}, 0xFFEF3270, 0xFFC80A4D);
        const QStringList words{u"PLAY NOW"_s, u"JETZT SPIELEN"_s, u"GRAJ TERAZ"_s};
        painter.drawImage(QPointF(50, 24), letters(words[language], {300, 70}));
    });
}

QStringList pictureNames()
{
    QStringList names{QString::fromLatin1(buttonName)};
    for (const auto &picture : pictures)
        names += QString::fromLatin1(picture.name);
    return names;
}

QImage teaserPicture(const QString &name, const QString &language)
{
    const auto index = qMax(0, QStringList{u"en"_s, u"de"_s, u"pl"_s}.indexOf(language));
    if (name == QLatin1StringView(buttonName))
        return buttonPicture(index);
    const auto *picture
        = std::ranges::find_if(pictures, [&](auto &one) { return name == QLatin1StringView(one.name); });
    if (picture == std::end(pictures))
        return {};
    const auto &layout = picture->layout;
    return Paint::picture(layout.size, layout.size.height() > 400 ? 1 : 2, [&](QPainter &painter) {
        const qreal width = layout.size.width();
        if (layout.withGround)
            drawGround(painter, picture->motif, layout);
        Painting::drawPlaced(painter, QString::fromLatin1(picture->motif.hero),
                             {layout.hero.x() / width, layout.hero.y() / width, layout.heroSize / width, -4}, width);
        if (layout.withChips)
            drawChips(painter, layout);
        auto words = QString::fromUtf8(picture->motif.words[size_t(index)]);
        words.replace(u"%1"_s, grouped(dealChips().amount));
        painter.drawImage(layout.words.topLeft(),
                          letters(layout.oneLine ? words.replace(u"-\n"_s, u"-"_s).replace(u'\n', u' ') : words,
                                  layout.words.size()));
    });
}

} // namespace Backend::RemoteTeaserPart
