/*
 * Checks the way from an address to its picture: that the built-in catalog can be painted in every
 * skin, which skin's asset AssetCatalog::find() gives, and that art which refers to itself comes
 * to an end. Only the first test needs the built-in assets; the others fill small catalogs of
 * their own.
 */
#include "assets/art/artpainter.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class ArtTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void everyAddress_hasAPicture()
    {
        const auto catalog = std::make_shared<const AssetCatalog>(AssetCatalog::builtIn());
        for (const auto &skin : Skin::names()) {
            const ArtPainter painter(catalog, Skin::named(skin));
            for (const auto &address : catalog->addresses(skin)) {
                // Addresses without a picture, such as those with just a sound, aren't asked for
                // one.
                if (!catalog->find(address, Asset::Type::Picture, skin, skin))
                    continue;
                const auto picture = painter.picture(address, {32, 32});
                QVERIFY2(!picture.isNull(), qPrintable(skin + u": "_s + address));
                const auto shape = picture.convertToFormat(QImage::Format_Alpha8);
                // One byte of alpha for each pixel, so a single byte above zero shows that
                // something was painted.
                const std::string_view pixels(reinterpret_cast<const char *>(shape.constBits()),
                                              size_t(shape.sizeInBytes()));
                QVERIFY2(pixels.find_first_not_of('\0') != std::string_view::npos,
                         qPrintable(skin + u", empty: "_s + address));
            }
        }
    }

    void fallback_standsInOnlyForWholeAddresses_data()
    {
        QTest::addColumn<QString>("address");
        QTest::addColumn<int>("type");
        QTest::addColumn<QString>("file");
        // Asked for with a capital B, while the catalog gets shop/button: case must not matter.
        QTest::newRow("own") << u"shop/Button"_s << int(Asset::Type::Picture) << u"own.png"_s;
        QTest::newRow("lacking altogether") << u"shop/box"_s << int(Asset::Type::Picture) << u"box.png"_s;
        // The own skin has a picture at this address, which is enough to keep out the other skin's
        // sound.
        QTest::newRow("lacking in one type") << u"shop/button"_s << int(Asset::Type::Sound) << QString();
        QTest::newRow("nowhere") << u"shop/none"_s << int(Asset::Type::Picture) << QString();
    }
    void fallback_standsInOnlyForWholeAddresses()
    {
        QFETCH(QString, address);
        QFETCH(int, type);
        QFETCH(QString, file);
        AssetCatalog catalog;
        catalog.add(u"own"_s, u"shop/button"_s, {.type = Asset::Type::Picture, .file = u"own.png"_s});
        catalog.add(u"other"_s, u"shop/button"_s, {.type = Asset::Type::Sound, .file = u"other.wav"_s});
        catalog.add(u"other"_s, u"shop/box"_s, {.type = Asset::Type::Picture, .file = u"box.png"_s});
        const auto *asset = catalog.find(address, Asset::Type(type), u"own"_s, u"other"_s);
        QCOMPARE(asset ? asset->file : QString(), file);
    }

    void pictureOfItself_isNoEndlessWork()
    {
        auto catalog = std::make_shared<AssetCatalog>();
        catalog->addTable(u"dravo"_s, Json::parse(R"({"a/b": [{"art": "a/b"}]})"));
        // The only art of a/b is a/b again. The call has to return, and with a picture that isn't
        // null.
        QVERIFY(!ArtPainter(catalog, Skin::named(u"dravo"_s)).picture(u"a/b"_s, {8, 8}).isNull());
    }
};

HOUSE_TEST(ArtTest)
#include "tst_art.moc"
