/*
 * Paints the pictures of the card collection on request and lists them among the server's
 * contents. addPictures registers both halves: a slow page, where painterOf turns the end of the
 * request path into a painting function, and a file list built from the same book plans. The names
 * put into the list must stay in step with those painterOf compares, or a listed file is answered
 * as missing.
 */
#include "assets/paint/lettering.h"
#include "assets/paint/light.h"
#include "books.h"
#include "sandbox/games/painting.h"

#include <QPainter>
#include <QPainterPath>

using namespace Qt::StringLiterals;

namespace Backend::CardsPart {

namespace {

constexpr auto version = "1"; // counts on when they are painted anew
const QStringList languages{u"en"_s, u"de"_s, u"pl"_s};

QImage sign(const QString &code)
{
    return Paint::picture({256, 256}, 1,
                          [&](QPainter &painter) { Painting::drawPlaced(painter, code, {.5, .5, .94}, 256); });
}

QImage headline(const QString &title, QSizeF box, qreal density)
{
    // The letters take 72% of the box height: 95.04 for the 132 high headers and 34.56 for the 48
    // high title on a cover.
    return Paint::lettering({.text = title.toUpper(),
                             .font = u"Lilita One"_s,
                             .size = box.height() * .72,
                             .face = {{0, QColor(0xFFFFFFFF)}, {.5, QColor(0xFFFFF0D0)}, {1, QColor(0xFFFFD8A0)}},
                             .edge = 0xFF3A0F55,
                             .box = box},
                            density);
}

/// The front of a book with its spine, 186 x 252.
QImage cover(const BookPlan &book, const QString &title)
{
    const QRectF area(0, 0, 186, 252);
    return Paint::picture(area.size(), 2, [&](QPainter &painter) {
        QPainterPath shape;
        shape.addRoundedRect(area, 12, 12);
        // Rays and glow reach beyond the cover, so the clip has to be set before them to keep the
        // rounded corners clear.
        painter.setClipPath(shape);
        QLinearGradient sky(0, 0, 0, 252);
        sky.setStops({{0, QColor(book.colors[0])}, {.5, QColor(book.colors[1])}, {1, QColor(book.colors[2])}});
        painter.fillRect(area, sky);
        // The middle of the gold frame, 31 + 146 / 2 = 104, not of the whole cover, because the
        // spine takes up the left side. Glow, title and picture are centred on the same x.
        const QPointF middle(104, 128);
        // The rays start 25.7 degrees apart and are 12.6 wide, so light and gap are about equal. A
        // radius of 220 passes the farthest corner, which is about 165 away.
        for (int i = 0; i < 14; ++i) {
            QPainterPath ray(middle);
            ray.arcTo(QRectF(middle - QPointF(220, 220), QSizeF(440, 440)), i * 360.0 / 14, 12.6);
            painter.fillPath(ray, QColor(255, 255, 255, 26));
        }
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        painter.drawImage(QRectF(4, 28, 200, 200), Paint::glow(0xFFFFF3C0));
        const QColor cloth(book.colors[1]);
        QLinearGradient spine(0, 0, 24, 0);
        spine.setStops({{0, cloth.darker(170)}, {.5, cloth.lighter(118)}, {1, cloth.darker(190)}});
        painter.fillRect(QRectF(0, 0, 24, 252), spine);
        QLinearGradient gold(0, 0, 22, 0);
        gold.setStops({{0, QColor(0xFFC96A08)}, {.5, QColor(0xFFFFF6C9)}, {1, QColor(0xFFC96A08)}});
        for (const int y : {30, 42, 206, 218})
            painter.fillRect(QRectF(0, y, 22, 5), gold);
        painter.setPen(QPen(QColor(0xFFFFCF5A), 2));
        painter.drawRoundedRect(QRectF(31, 9, 146, 234), 7, 7);
        painter.drawImage(QRectF(34, 12, 140, 48), headline(title, {140, 48}, 2));
        painter.save();
        painter.translate(42, 62);
        Painting::drawPlaced(painter, book.picture, {.5, .5, 1}, 124);
        painter.restore();
    });
}

/// "symbols/moon-owl.png": what its game is known by.
std::function<QImage()> painterOf(const QString &file)
{
    const auto folder = file.section(u'/', 0, 0), name = file.section(u'/', 1).section(u'.', 0, 0);
    // This branch returns in any case, so an unknown slug gives an empty function and never
    // reaches the books. The painter keeps a bare pointer, so the game must live until it has run.
    if (folder == u"symbols") {
        const auto *game = Catalogue::get().bySlug(name);
        return game ? std::function([game] { return sign(game->recipe.hero); }) : nullptr;
    }
    for (const auto &book : bookPlans()) {
        for (const auto &language : languages) {
            const QString theme = book.theme(language), title = book.title.in(language);
            // The theme alone tells the language: the German theme leads to the German title, even
            // in a header, whose name ends in _en for all languages. The title is captured by copy
            // because it ends with this turn of the loop, while the book has to outlast the
            // painter.
            if (folder == u"books" && name == theme)
                return [&book, title] { return cover(book, title); };
            if (folder == u"headers" && name == u"headline_%1_en"_s.arg(theme))
                return [title] { return headline(title, {480, 132}, 1); };
        }
        for (const auto &chapter : book.chapters) {
            if (folder == u"set" && name == chapter.slug)
                return [&chapter] { return sign(chapter.picture); };
        }
    }
    return nullptr;
}

} // namespace

void addPictures(Server &server)
{
    server.slowPage("app_production/collection/", [&server](const Request &request) {
        // "app_production/collection/set/a.png" becomes "set/a.png", the form painterOf expects.
        const auto paint = painterOf(request.path.section(u"collection/"_s, 1));
        return paint ? server.gallery.picture(request.path + QLatin1StringView(version), "png", paint)
                     : Reply::missing();
    });
    server.contents.addFiles([](Contents::FileList &files) {
        const auto add = [&files](const QString &path) { files.add("collection/" + path.toUtf8(), version); };
        for (const auto &book : bookPlans()) {
            for (const auto &language : languages) {
                add(u"books/%1.png"_s.arg(book.theme(language)));
                add(u"headers/headline_%1_en.png"_s.arg(book.theme(language)));
            }
            for (const auto &chapter : book.chapters)
                add(u"set/%1.png"_s.arg(chapter.slug));
            // The game of a card is looked up as a slug in the catalogue when its picture is
            // requested.
            for (const auto &card : cardsOf(book))
                add(u"symbols/%1.png"_s.arg(card.game));
        }
    });
}

} // namespace Backend::CardsPart
