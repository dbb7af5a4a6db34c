/*
 * Turns a text into a picture of thick, edged letters. Glyph outlines are brought to size 1, the
 * lines then get their sizes, and each letter gets a transform that sets it on a flat line or an
 * arc. Edge and faces are painted from this one arrangement, and the edge picture serves again as
 * the mould for shadow, thickness and light. The margins of overhang() hold for the recipe's size
 * and must shrink along with the lines.
 */
#include "lettering.h"

#include "fonts.h"

#include <QGlyphRun>
#include <QPainter>
#include <QPainterPath>
#include <QRawFont>
#include <QTextLayout>

using namespace Paint;

namespace {

// Shares of the size.
constexpr qreal lineHeight = .86;
constexpr qreal shadowSoftness = .10;

struct Letter {
    QPainterPath shape; // around the middle of its foot, at size 1
    qreal middle = 0;
};

struct Line {
    QList<Letter> letters;
    qreal width = 0; // at size 1
    qreal capitals = .7; // their height, at size 1
    qreal ascent = 0; // of the highest letter, at size 1
    qreal descent = 0; // what hangs below the foot of the letters, at size 1
    qreal size = 0;
};

// Lays the text out at 256 and divides by that, so the outlines serve any size. An empty text
// gives no letters and width 0.
Line shapeLine(const QString &text, const Lettering &recipe)
{
    constexpr int drawnSize = 256;
    QTextLayout layout(text, Fonts::font(recipe.font, drawnSize));
    layout.setCacheEnabled(true);
    layout.beginLayout();
    layout.createLine();
    layout.endLayout();

    Line line;
    for (const auto &run : layout.glyphRuns()) {
        const auto font = run.rawFont();
        const auto glyphs = run.glyphIndexes();
        const auto positions = run.positions();
        const auto advances = font.advancesForGlyphIndexes(glyphs);
        if (font.capHeight() > 0)
            line.capitals = font.capHeight() / drawnSize;
        for (qsizetype i = 0; i < glyphs.size(); ++i) {
            const qreal middle = positions[i].x() + advances[i].x() / 2;
            // translate() acts on the points before the scale does, so the half advance is still
            // in units of the drawn size.
            const auto toMiddle
                = QTransform::fromScale(1.0 / drawnSize, 1.0 / drawnSize).translate(-advances[i].x() / 2, 0);
            auto shape = toMiddle.map(font.pathForGlyph(glyphs[i]));
            shape.setFillRule(Qt::WindingFill); // the parts of a letter with an accent may overlap
            line.letters.append({shape, middle / drawnSize});
            const auto bounds = line.letters.last().shape.boundingRect();
            line.ascent = qMax(line.ascent, -bounds.top());
            line.descent = qMax(line.descent, bounds.bottom());
            line.width = qMax(line.width, (positions[i].x() + advances[i].x()) / drawnSize);
        }
    }
    // Runs needn't come from left to right, but the spacing counts letters in that order. With a
    // spacing of .1, three letters move by 0, .1 and .2, and the line grows by .2.
    std::ranges::sort(line.letters, {}, &Letter::middle);
    for (qsizetype i = 0; i < line.letters.size(); ++i)
        line.letters[i].middle += recipe.spacing * i;
    line.width += recipe.spacing * qMax<qsizetype>(0, line.letters.size() - 1);
    return line;
}

// Capitals stand in the middle of the line height. At .7 they leave (.86 - .7) / 2 = .08 free
// below, so a last line with a descent of .2 adds .12 of its size. The list must not be empty, and
// the sizes must be set before.
qreal heightOf(const QList<Line> &lines)
{
    qreal height = 0;
    for (const auto &line : lines)
        height += line.size * lineHeight;
    const auto &last = lines.last();
    return height + qMax(0.0, last.descent - (lineHeight - last.capitals) / 2) * last.size;
}

/// How far the dots and accents of the first line stand out above its height, at size 1.
qreal accentsOf(const Lettering &recipe)
{
    const auto text = recipe.text.section(u'\n', 0, 0);
    if (std::ranges::all_of(text, [](QChar letter) { return letter.unicode() < 0x80; }))
        return 0;
    const auto line = shapeLine(text, recipe);
    // With capitals of .7 the foot lies (.86 + .7) / 2 = .78 below the top of the line, so an
    // ascent of .95 stands out by .17.
    return qMax(0.0, line.ascent - (lineHeight + line.capitals) / 2);
}

/// Gives the lines their sizes, the recipe's or as large as the box allows, and returns the largest.
qreal fitLines(QList<Line> &lines, const Lettering &recipe)
{
    const auto around = overhang(recipe) / recipe.size;
    qreal largest = 0;
    for (auto &line : lines) {
        line.size = recipe.size;
        if (!recipe.box.isEmpty())
            line.size = qMin(recipe.size, recipe.box.width() / (line.width + around.left() + around.right()));
        largest = qMax(largest, line.size);
    }
    const qreal height = heightOf(lines) + (around.top() + around.bottom()) * largest;
    // One share for all lines keeps their proportions to each other.
    const qreal share = recipe.box.isEmpty() ? 1 : qMin(1.0, recipe.box.height() / height);
    for (auto &line : lines)
        line.size *= share;
    return largest * share;
}

/// Where a letter stands: on a flat line, or on an arc that leans it outwards.
QTransform place(const Letter &letter, const Line &line, QPointF start, qreal arc)
{
    // Runs from -1 at the left end to 1 at the right; a line without width has no sides to divide
    // by.
    const qreal side = line.width > 0 ? letter.middle / line.width * 2 - 1 : 0;
    QTransform transform;
    transform.translate(start.x() + letter.middle * line.size, start.y() - arc * line.size * (1 - side * side));
    // The slope of the parabola above, taken as an angle: with an arc of .1 and a width of 4, the
    // right end leans by .1 radians.
    if (line.width > 0)
        transform.rotateRadians(4 * arc * side / line.width);
    transform.scale(line.size, line.size);
    return transform;
}

/// A text laid out: where each letter stands, in units.
struct Arrangement {
    // The shape stays at size 1 beside its transform, because drawFaces() lays the colours in the
    // letter's own coordinates.
    struct Face {
        QPainterPath shape;
        QTransform place;
        qreal height;
    };
    QList<Face> faces;
    QPainterPath shapes;
    QSizeF size;
    QMarginsF around;
    qreal largest = 0; // size of the largest line
};

Arrangement arrange(const Lettering &recipe)
{
    QList<Line> lines;
    for (const auto &text : recipe.text.split(u'\n'))
        lines.append(shapeLine(text, recipe));
    Arrangement result;
    result.largest = fitLines(lines, recipe);
    result.around = overhang(recipe) * (result.largest / recipe.size);

    const auto &around = result.around;
    qreal widest = 0;
    for (const auto &line : lines)
        widest = qMax(widest, line.width * line.size);
    const qreal height = heightOf(lines);
    result.size = recipe.box.isEmpty() ? QSizeF(widest, height).grownBy(around) : recipe.box;
    // Without a box this comes to around.top(); in a larger box the text is centred together with
    // its margins.
    qreal y = (result.size.height() - height + around.top() - around.bottom()) / 2;
    for (const auto &line : lines) {
        const qreal room = result.size.width() - line.width * line.size;
        const qreal x = recipe.align & Qt::AlignLeft ? around.left()
            : recipe.align & Qt::AlignRight          ? room - around.right()
                                                     : room / 2;
        // At size 50 the foot lies 39 below the top of the line, so capitals of .7, 35 high, have
        // 4 above and 4 below them.
        const QPointF start(x, y + (lineHeight + line.capitals) / 2 * line.size);
        for (const auto &letter : line.letters) {
            const auto transform = place(letter, line, start, recipe.arc);
            result.shapes.addPath(transform.map(letter.shape));
            result.faces.append({letter.shape, transform, line.capitals});
        }
        y += line.size * lineHeight;
    }
    // Letters that overlap would otherwise cut holes into each other.
    result.shapes.setFillRule(Qt::WindingFill);
    return result;
}

QImage paintEdge(const Arrangement &letters, const Lettering &recipe, qreal density)
{
    return picture(letters.size, density, [&](QPainter &painter) {
        if (recipe.edgeWidth <= 0) { // plain letters keep their holes
            painter.fillPath(letters.shapes, recipe.edge);
            return;
        }
        painter.setBrush(recipe.edge);
        // A single wide pen leaves gaps at the sharp corners of letters.
        for (const qreal share : {1.0, .6}) {
            const qreal width = recipe.edgeWidth * letters.largest * share;
            painter.setPen(QPen(recipe.edge, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
            painter.drawPath(letters.shapes);
        }
        // The holes in letters are filled: nothing behind them disturbs the reading.
        painter.setPen(Qt::NoPen);
        for (const auto &outline : letters.shapes.toSubpathPolygons())
            painter.drawPolygon(outline);
    });
}

/// The edge with a thin line of light along its upper side.
QImage rounded(const QImage &edge, const QColor &color, qreal light)
{
    // The whole shape in a lighter colour comes first. The edge drawn over it, moved down, leaves
    // a strip of that at the top, and SourceAtop keeps it from spilling out below.
    QImage lit = silhouette(edge, mixed(color, Qt::white, .2));
    drawOn(lit, [&](QPainter &painter) {
        painter.setCompositionMode(QPainter::CompositionMode_SourceAtop);
        painter.drawImage(QPointF(0, light), edge);
    });
    return lit;
}

void drawFaces(QPainter &painter, const Arrangement &letters, const QGradientStops &stops)
{
    painter.setPen(Qt::NoPen);
    for (const auto &face : letters.faces) {
        // From the top of the capitals to the foot; what reaches beyond takes the first or the
        // last colour.
        QLinearGradient colors(0, -face.height, 0, 0);
        colors.setStops(stops);
        painter.save();
        painter.setTransform(face.place, true);
        painter.setBrush(colors);
        painter.drawPath(face.shape);
        painter.restore();
    }
}

} // namespace

// With the defaults, size 50 and plain ASCII: 3.75 + 5 = 8.75 at the sides, 3.75 + 1 = 4.75 above,
// 3.75 + 5 + 4.5 = 13.25 below. Left and right must stay equal, since arrange() leaves them out
// when it centres a line.
QMarginsF Paint::overhang(const Lettering &letters)
{
    const qreal edge = letters.edgeWidth / 2 * letters.size;
    const qreal soft = letters.shadow > 0 ? shadowSoftness * letters.size : 0;
    return {edge + soft, edge + (letters.arc + accentsOf(letters) + .02) * letters.size, edge + soft,
            edge + soft + letters.depth * letters.size};
}

// Reckons with the recipe's size, without the box, the margins or what hangs below the last line:
// two lines at size 50 are 86 high.
QSizeF Paint::letteringSize(const Lettering &recipe)
{
    QSizeF size;
    for (const auto &text : recipe.text.split(u'\n')) {
        const auto line = shapeLine(text, recipe);
        size = {qMax(size.width(), line.width * recipe.size), size.height() + lineHeight * recipe.size};
    }
    return size;
}

QImage Paint::lettering(const Lettering &recipe, qreal density)
{
    const auto letters = arrange(recipe);
    const qreal depth = recipe.depth * letters.largest;
    const auto edge = paintEdge(letters, recipe, density);
    return picture(letters.size, density, [&](QPainter &painter) {
        if (recipe.shadow > 0) {
            const qreal soft = shadowSoftness * letters.largest;
            const auto shadow = softShadow(edge, soft, faded(recipe.edge.darker(600), recipe.shadow));
            painter.drawImage(QPointF(-soft, depth * 1.6 - soft), shadow);
        }
        const auto deep = silhouette(edge, recipe.deep.isValid() ? recipe.deep : recipe.edge.darker(170));
        // Copies one pixel apart close the side without gaps: a depth of 4.5 at density 2 takes
        // nine of them, from the lowest up.
        for (qreal down = depth; down > 0; down -= 1 / density)
            painter.drawImage(QPointF(0, down), deep);
        if (recipe.edgeWidth > 0)
            painter.drawImage(QPointF(0, 0), rounded(edge, recipe.edge, .022 * letters.largest));
        drawFaces(painter, letters, recipe.face);
    });
}
