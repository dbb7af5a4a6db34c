/*
 * Checks the themes themselves along with the code that reads them: the colours borrowed for the
 * lagoon, the contrast of each ink with its plate, and what one skin takes from another. The
 * contrast test gets its rows from Skin::names() and plates(), so a new theme or plate with an ink
 * is checked without a change here. ground() paints the plate to learn what really lies behind the
 * text.
 */
#include "assets/paint/lagoon.h"
#include "assets/skin/skin.h"
#include "tests/contrast.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class SkinsTest : public QObject
{
    Q_OBJECT

    /// The colours that lie behind a text: the middle of the painted plate, on what it is meant to lie on.
    static QList<QColor> ground(const Skin &skin, const QString &plate)
    {
        const auto image = Paint::plate(skin.plate(plate), {300, 60}).image;
        // A plate that doesn't say what it lies over is taken to lie on black.
        const QColor below(skin.plateValue(plate, "over").toText(u"#000000"_s));
        QList<QColor> colors;
        for (const double place : {.35, .5, .65}) {
            const auto pixel = image.pixelColor(image.width() / 2, int(image.height() * place));
            // The pixel's colour goes in without its alpha, which serves as its share in the
            // mixture, so what shines through a translucent plate counts too.
            colors.append(Paint::mixed(below, QColor(pixel.rgb()), pixel.alphaF()));
        }
        return colors;
    }

private Q_SLOTS:
    void whatIsBorrowed_takesTheLagoonsLight()
    {
        using namespace Paint::Lagoon;
        const QColor panel(u"#3A2794"_s), gold(u"#FFC43A"_s), text(Qt::white);
        // The full name is needed, as the new variable hides the function of the same name.
        const auto turned = Paint::Lagoon::turned(panel);
        QVERIFY(qAbs(turned.hue() - 190) < 15);
        QVERIFY(contrast(text, turned) > 7); // what stands on it can still be read
        QCOMPARE(Paint::Lagoon::turned(gold), gold);

        QImage picture(2, 1, QImage::Format_ARGB32_Premultiplied);
        picture.setPixelColor(0, 0, panel);
        picture.setPixelColor(1, 0, Qt::transparent);
        const auto thing = Paint::Lagoon::turned(picture, Ground::Thing),
                   room = Paint::Lagoon::turned(picture, Ground::Room);
        QVERIFY(qAbs(thing.pixelColor(0, 0).green() - turned.green()) < 8);
        QCOMPARE(thing.pixelColor(1, 0).alpha(), 0);
        QVERIFY(room.pixelColor(0, 0).lightness() > thing.pixelColor(0, 0).lightness());
    }
    void everyText_canBeReadOnItsPlate_data()
    {
        QTest::addColumn<QString>("skin");
        QTest::addColumn<QString>("plate");
        for (const auto &name : Skin::names()) {
            // plates() includes the borrowed ones, so a plate of the fallback skin is checked
            // again in each other skin, with that skin's colours.
            for (const auto &plate : Skin::named(name).plates()) {
                if (Skin::named(name).plateValue(plate, "ink"))
                    QTest::addRow("%s, %s", qPrintable(name), qPrintable(plate)) << name << plate;
            }
        }
    }
    void everyText_canBeReadOnItsPlate()
    {
        QFETCH(QString, skin);
        QFETCH(QString, plate);
        const auto &theme = Skin::named(skin);
        const auto ink = theme.value("ink", theme.plateValue(plate, "ink").toText().toUtf8());
        // Without an object the loop below would have nothing to compare, and the test would pass
        // unnoticed.
        QVERIFY(ink.isObject());
        // An outline is what makes light letters readable on a light plate.
        const QColor outline(theme.plateValue(plate, "outline").toText());
        const auto grounds = outline.isValid() ? QList<QColor>{outline} : ground(theme, plate);
        // A sign of thick strokes needs less than a text.
        const bool isSign = theme.plateValue(plate, "sign").toBool();
        for (const auto &[job, color] : ink.members()) {
            for (const auto &below : grounds) {
                const double ratio = contrast(QColor(color.toText()), below);
                QVERIFY2(ratio >= (isSign ? 3 : 4.5),
                         qPrintable(u"%1 %2 on %3: %4"_s.arg(job, color.toText(), below.name()).arg(ratio)));
            }
        }
    }

    void secondSkin_takesFromTheFirstWhatItLacks()
    {
        const auto &dravo = Skin::named(u"dravo"_s);
        const auto &tovrin = Skin::named(u"TOVRIN"_s);
        QCOMPARE(tovrin.value("size", "text").toInteger(), dravo.value("size", "text").toInteger());
        QVERIFY(tovrin.color(u"cover"_s) != dravo.color(u"cover"_s));
        // Compares addresses: a name with a path in it isn't among names(), so the fallback skin
        // itself comes back.
        QCOMPARE(&Skin::named(u"../tovrin"_s), &dravo);
    }
};

HOUSE_TEST(SkinsTest)
#include "tst_skins.moc"
