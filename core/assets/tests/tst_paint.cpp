/*
 * Paints letters, tints, shadows and landscapes and checks the pixels and sizes that come out,
 * without stored pictures to compare with; the headline fonts are measured directly. A test that
 * has a twin ending in _data runs once for each row which that twin adds. ink() tells the
 * lettering tests where something was painted.
 */
#include "assets/paint/fonts.h"
#include "assets/paint/lettering.h"
#include "assets/paint/scenery.h"
#include "tests/housetest.h"
#include <QFontMetricsF>
#include <QPainter>
#include <QRawFont>

using namespace Qt::StringLiterals;

class PaintTest : public QObject
{
    Q_OBJECT

    /// The smallest rectangle that holds all that is painted, in pixels.
    static QRect ink(const QImage &image)
    {
        QRect area;
        for (int y = 0; y < image.height(); ++y) {
            for (int x = 0; x < image.width(); ++x) {
                // Alpha up to 24 of 255 doesn't count, so the faint rim of a soft shadow doesn't
                // widen the area. An image with nothing stronger gives an empty rectangle.
                if (qAlpha(image.pixel(x, y)) > 24)
                    area |= QRect(x, y, 1, 1);
            }
        }
        return area;
    }

private Q_SLOTS:
    void lettering_keepsAllOfItInThePicture_data()
    {
        QTest::addColumn<Paint::Lettering>("letters");
        const auto add = [](const char *name, Paint::Lettering letters) {
            letters.font = u"Lilita One"_s;
            QTest::newRow(name) << letters;
        };
        add("one line", {.text = u"YOU WON!"_s});
        add("arc", {.text = u"GEWONNEN"_s, .size = 116, .arc = .12});
        add("lines of different length", {.text = u"A\nMOONLIGHT"_s});
        add("in a box", {.text = u"HONEY\nHEIST"_s, .size = 60, .box = {144, 70}});
        add("long word in a small box", {.text = u"SOMMERNACHTSTRAUM"_s, .size = 60, .box = {100, 90}});
        add("dots above capitals", {.text = u"KÖNIG"_s, .size = 80, .arc = .07});
        add("letters that another font must lend", {.text = u"ПОБЕДА"_s});
    }
    void lettering_keepsAllOfItInThePicture()
    {
        QFETCH(Paint::Lettering, letters);
        const auto picture = Paint::lettering(letters, 2);
        // Only a box fixes the size of the picture; for the other rows the size isn't checked.
        if (!letters.box.isEmpty())
            QCOMPARE(picture.deviceIndependentSize(), letters.box);
        const auto area = ink(picture);
        QVERIFY(!area.isEmpty());
        // One pixel must stay free on each side, since ink in the outermost row or column may go
        // on beyond it. In a picture 100 pixels wide, ink may reach from 1 to 98.
        QVERIFY2(picture.rect().adjusted(1, 1, -1, -1).contains(area), "something is cut off");
    }

    void letteringWithoutAnEdge_keepsItsHoles()
    {
        // Edge, depth and shadow are turned off, as they could fill the hole in the middle of the
        // O, which is the pixel looked at.
        const Paint::Lettering letter{.text = u"O"_s, .font = u"Lilita One"_s, .edgeWidth = 0, .depth = 0, .shadow = 0};
        const auto picture = Paint::lettering(letter, 2);
        QCOMPARE(qAlpha(picture.pixel(ink(picture).center())), 0);
    }

    void headlineFont_hasTheAccentsOfPlayersLanguages()
    {
        const auto font = QRawFont::fromFont(Fonts::font(u"Lilita One"_s, 100));
        // Otherwise a substitute font might be measured, and its accents would prove nothing about
        // this one.
        QCOMPARE(font.familyName(), u"Lilita One"_s);
        const auto heightOf
            = [&](QChar letter) { return font.boundingRect(font.glyphIndexesForString(letter).value(0)).height(); };
        for (const auto &pair : {u"AĄ"_s, u"CĆ"_s, u"EĘ"_s, u"NŃ"_s, u"SŚ"_s, u"ZŹ"_s, u"ZŻ"_s, u"zż"_s, u"OÓ"_s}) {
            QVERIFY2(font.supportsCharacter(pair[1]), qUtf8Printable(pair));
            // The accented letter must be more than 5 taller than the plain one at size 100, which
            // shows that its mark is drawn. Whole heights are compared, so the hook below Ą counts
            // like a dot above Ż.
            QCOMPARE_GT(heightOf(pair[1]), heightOf(pair[0]) + 5);
        }
    }

    void headlineFonts_keepThousandsApart()
    {
        for (const auto &family : {u"Lilita One"_s, u"Titan One"_s}) {
            const QFontMetricsF metrics(Fonts::font(family, 90));
            // At size 90 the no-break space has to be more than 9 wider than the ordinary one.
            QCOMPARE_GT(metrics.horizontalAdvance(QChar(QChar::Nbsp)), metrics.horizontalAdvance(u' ') + 9);
        }
    }

    void tint_keepsBlackAndWhatIsSeenThrough()
    {
        QImage picture(3, 1, QImage::Format_ARGB32);
        picture.setPixelColor(0, 0, Qt::white);
        picture.setPixelColor(1, 0, Qt::black);
        picture.setPixelColor(2, 0, Qt::transparent);
        // White takes the full tint, while black and transparent pixels stay as they are, as when
        // each channel is multiplied by the tint's.
        const auto tinted = Paint::tinted(picture, Qt::red);
        QCOMPARE(tinted.pixelColor(0, 0), QColor(Qt::red));
        QCOMPARE(tinted.pixelColor(1, 0), QColor(Qt::black));
        QCOMPARE(tinted.pixelColor(2, 0).alpha(), 0);
    }

    void shadow_liesAroundItsPicture()
    {
        const auto square
            = Paint::picture({20, 20}, 2, [](QPainter &painter) { painter.fillRect(QRectF(0, 0, 20, 20), Qt::white); });
        const auto shadow = Paint::softShadow(square, 6, Qt::black);
        // 20 units and 6 more on each side make 32, or 64 pixels at a density of 2. Pixel 32 is
        // thus the middle, pixel 12 the edge of the square, where the shadow has about half its
        // strength, and pixel 0 the outer end, where it has almost faded.
        QCOMPARE(shadow.deviceIndependentSize(), QSizeF(32, 32));
        QCOMPARE(qAlpha(shadow.pixel(32, 32)), 255);
        QVERIFY(qAlpha(shadow.pixel(12, 32)) > 100 && qAlpha(shadow.pixel(12, 32)) < 160);
        QVERIFY(qAlpha(shadow.pixel(0, 32)) < 8);
    }

    /// Small screens have fewer pixels than units.
    void worlds_lookTheSameAtEveryDensity_data()
    {
        QTest::addColumn<int>("world");
        QTest::newRow("night") << int(Paint::World::Night);
        QTest::newRow("riviera") << int(Paint::World::Riviera);
    }
    void worlds_lookTheSameAtEveryDensity()
    {
        QFETCH(int, world);
        // 960 by 720 units are 480 by 360 pixels at .5 and 1440 by 1080 at 1.5. Scaled to 8 by 6,
        // a pixel stands for 120 by 120 units: fine detail evens out, but a part that is moved or
        // resized with the density still shows.
        const auto thumbnail = [&](qreal density) {
            return Paint::outdoors(Paint::World(world), {960, 720}, density)
                .scaled(8, 6, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
        };
        const auto small = thumbnail(.5), large = thumbnail(1.5);
        for (int y = 0; y < 6; ++y) {
            for (int x = 0; x < 8; ++x) {
                const auto a = small.pixelColor(x, y), b = large.pixelColor(x, y);
                // The colour channel that differs most decides.
                const int difference
                    = std::max({qAbs(a.red() - b.red()), qAbs(a.green() - b.green()), qAbs(a.blue() - b.blue())});
                QVERIFY2(difference < 16, qPrintable(u"%1, %2: %3 and %4"_s.arg(x).arg(y).arg(a.name(), b.name())));
            }
        }
    }
};

HOUSE_TEST(PaintTest)
#include "tst_paint.moc"
