#include "sandbox/games/art.h"
#include "sandboxtest.h"

#include <QResource>

using namespace Backend;

class GamesTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void games_areAllDifferent_andHaveTheirPictures()
    {
        const auto &games = Catalogue::get().games();
        QCOMPARE(games.size(), 2000);
        QSet<QString> slugs;
        for (const auto &game : games) {
            slugs += game.slug;
            for (const auto &code : {game.recipe.hero, game.recipe.helper})
                QVERIFY2(code.isEmpty() || QFile::exists(u":/sandbox/pictures/%1.webp"_s.arg(code)), qPrintable(code));
        }
        QCOMPARE(slugs.size(), games.size());
    }

    void neighbours_lookDifferent()
    {
        const auto &games = Catalogue::get().games();
        for (qsizetype i = 16; i < games.size(); ++i) {
            for (qsizetype near = i - 3; near < i; ++near) {
                QVERIFY2(games[i].recipe.palette != games[near].recipe.palette, qPrintable(games[i].slug));
                QVERIFY2(games[i].recipe.hero != games[near].recipe.hero, qPrintable(games[i].slug));
            }
        }
    }

    void jackpot_growsUntilSomeoneWinsIt()
    {
        const Jackpot jackpot{.slug = u"a"_s, .start = 1000, .perSecond = 2, .lasts = 100};
        const auto [lastWon, amount] = jackpot.winsUntil(5000, 1).first();
        const auto before = jackpot.amountAt(lastWon - 1);
        QVERIFY(before > 1100 && amount > before && amount < before + 5);
        QCOMPARE(jackpot.amountAt(lastWon), 1000);
        QVERIFY(jackpot.amountAt(lastWon + 99) > 1100);
        QCOMPARE(jackpot.amountAt(lastWon + 100), 1000);
        QVERIFY(jackpot.amountAt(lastWon + 99, lastWon + 90) < 1030); // a player has won it meanwhile
    }

    void pictures_arePaintedForBothEditions_andChangeWithTheirVersion()
    {
        Visitor visitor;
        const auto picture = [&](const char *version) {
            return visitor.get(u"app_production/games-live/dino-derby/thumbnail.png?__cv="_s
                               + QLatin1StringView(version));
        };
        const auto first = picture("1-dravo");
        QCOMPARE(QImage::fromData(first).size(), QSize(312, 372));
        QVERIFY(first != picture("1-tovrin"));
        QVERIFY(first != picture("2-dravo"));
        QCOMPARE(first, picture("1-dravo"));
    }

    void packages_openAsResources_andMatchTheirCatalogue()
    {
        Visitor visitor;
        const auto catalog = Json::parse(visitor.get(u"app_production/assets/catalog.json"_s));
        const auto package = catalog["packages"].at(0);
        const auto bytes = visitor.get(u"app_production/assets/"_s + package["file"].toText());
        QCOMPARE(bytes.size(), package["bytes"].toInteger());
        QVERIFY(bytes.size() > 1'000'000);
        const auto *data = reinterpret_cast<const uchar *>(bytes.constData());
        QVERIFY(QResource::registerResource(data, u"/package"_s));
        for (const auto &asset : catalog["assets"])
            QVERIFY(!QImage(u":/package/"_s + asset["path"].toText()).isNull());
        QVERIFY(QResource::unregisterResource(data, u"/package"_s));
    }
};

HOUSE_TEST(GamesTest)
#include "tst_games.moc"
