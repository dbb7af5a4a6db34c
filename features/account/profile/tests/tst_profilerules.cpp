#include "features/account/profile/birthday.h"
#include "features/account/profile/outfit.h"
#include "features/account/profile/phonecodes.h"
#include "features/account/profile/photo.h"
#include "tests/testclient.h"

#include <QImageWriter>
#include <QPainter>
#include <QTemporaryDir>

class ProfileRulesTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void birthday_isReadInBothFormsOrNotAtAll()
    {
        for (const auto &text : {u"1970-03-05"_s, u"05-03-1970"_s, u"5-3-1970"_s})
            QCOMPARE(Birthday::parse(text), QDate(1970, 3, 5));
        for (const auto &text : {u""_s, u"5.3.84"_s, u"31-02-1990"_s, u"0000-00-00"_s, u"1-x-1990"_s, u"1-2-3-4"_s})
            QCOMPARE(Birthday::shown(Birthday::parse(text)), QString());
    }

    void drums_alwaysHoldADayOfTheCalendar()
    {
        using enum DateDrums::Part;
        constexpr int thisYear = 2026;
        QCOMPARE(Birthday::stepped({2000, 1, 31}, Month, 1, thisYear), QDate(2000, 2, 29));
        QCOMPARE(Birthday::stepped({2000, 2, 29}, Year, 1, thisYear), QDate(2001, 2, 28));
        QCOMPARE(Birthday::stepped({2000, 1, 31}, Day, 1, thisYear), QDate(2000, 1, 1));
        QCOMPARE(Birthday::stepped({2000, 1, 5}, Month, -1, thisYear), QDate(2000, 12, 5));
        QCOMPARE(Birthday::stepped({1900, 1, 5}, Year, -1, thisYear), QDate(1900, 1, 5));
        QCOMPARE(Birthday::typed({2000, 1, 31}, Month, u"4"_s, thisYear), QDate(2000, 4, 30));
        QCOMPARE(Birthday::typed({2000, 1, 31}, Year, u"9999"_s, thisYear), QDate(thisYear, 1, 31));
        QCOMPARE(Birthday::typed({2000, 1, 31}, Day, u"x"_s, thisYear), QDate(2000, 1, 1));
        QCOMPARE(Birthday::typed({2000, 1, 31}, Day, {}, thisYear), QDate(2000, 1, 31));
    }

    void phone_isSplitOrFallsBackToThePlayersCountry()
    {
        const auto split = [](const QString &stored, const QString &country = u"PL"_s) {
            const auto phone = PhoneCodesManager::split(stored, country);
            return QStringList{phone.code.geoCountry, phone.code.e164, phone.number}.join(u'|');
        };
        QCOMPARE(split(u"+49 123"_s), u"DE|+49|123");
        QCOMPARE(split(u"+999 123"_s), u"Other|+999|123");
        for (const auto &text : {u""_s, u"+49"_s, u"0049 123"_s, u"+49 12 3"_s})
            QCOMPARE(split(text), u"PL|+48|");
        QCOMPARE(split({}, u"AQ"_s), u"Other||");
        QCOMPARE(PhoneCodesManager::join({PhoneCodesManager::byGeo(u"DE"_s), {}}), QString());
    }

    void outfit_holdsOneOfAGroupAndCostsWhatIsNotOwned()
    {
        using enum AvatarCosmeticData::GroupType;
        const AvatarCosmeticData cap{u"cap"_s, Hat, {}, {}};
        const AvatarCosmeticData crown{u"crown"_s, Hat, {}, Json::object({{"jokerPrice", 150}})};
        const Outfit outfit({{u"medal"_s, Tournament, {}, {}}, {u"fire"_s, Effect, {}, {}}, cap});
        QCOMPARE(outfit.slugs().join(u' '), u"cap fire");
        QCOMPARE(outfit.price(), 0);
        QCOMPARE(outfit.toggled(crown).slugs().join(u' '), u"crown fire");
        QCOMPARE(outfit.toggled(crown).price(), 150);
        QCOMPARE(outfit.toggled(cap).slugs().join(u' '), u"fire");
        QVERIFY(!CosmeticFilter::shows(CosmeticFilter::Bought, cap));
        QVERIFY(!CosmeticFilter::shows(CosmeticFilter::Bought | CosmeticFilter::Hats, crown));
    }

    void largePhoto_isLoadedUprightAndCutWhereItWasMoved()
    {
        // Its left half is red, which is the upper one for who turns it as it says.
        QImage photo(8660, 5774, QImage::Format_RGB888);
        photo.fill(Qt::blue);
        QPainter(&photo).fillRect(0, 0, 4330, 5774, Qt::red);
        const QTemporaryDir folder;
        {
            QImageWriter writer(folder.filePath(u"photo.jpg"_s));
            writer.setTransformation(QImageIOHandler::TransformationRotate90);
            QVERIFY(writer.write(photo));
        }
        const auto loaded = Photo::load(folder.filePath(u"photo.jpg"_s)).image;
        QCOMPARE(loaded.size(), QSize(1365, 2048));

        const auto sent = QImage::fromData(Photo::encode(loaded, Photo::cut(loaded.size(), {9000, -9000}, 2)), "JPEG");
        QCOMPARE(sent.size(), QSize(185, 185));
        QVERIFY(sent.pixelColor(0, 184).red() > 240 && sent.pixelColor(0, 184).blue() < 20);
    }
};

HOUSE_TEST(ProfileRulesTest)
#include "tst_profilerules.moc"
