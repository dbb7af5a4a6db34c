#include "features/collections/stickercollection/packrules.h"
#include "features/collections/stickercollection/stickerart.h"
#include "features/collections/stickercollection/stickercollection.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

static CollectionObject collectionOf(const char *json)
{
    return Records::read<CollectionObject>(Json::parse(json));
}

class StickerCollectionTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void whatWaits_comesOneByOne()
    {
        const auto collection = collectionOf(R"({"status": "collectable", "collectableStickerPacks": 2, "sets": [
            {"slug": "a", "status": "active"}, {"slug": "b", "status": "collectable"},
            {"slug": "c", "status": "collected"}, {"slug": "d", "status": "Collectable"}]})");
        StickersShown shown;
        QCOMPARE(nextDue(collection, 1, shown).kind, StickerDue::Kind::Pack);
        shown.packs = true;
        QCOMPARE(nextDue(collection, 1, shown).set, u"b"_s);
        shown.sets += u"b"_s;
        QCOMPARE(nextDue(collection, 1, shown).set, u"d"_s);
        shown.sets += u"d"_s;
        QCOMPARE(nextDue(collection, 1, shown).kind, StickerDue::Kind::Album);
        shown.album = true;
        QCOMPARE(nextDue(collection, 1, shown).kind, StickerDue::Kind::WildStickers);
        shown.wildStickers = true;
        QCOMPARE(nextDue(collection, 1, shown), StickerDue());
    }

    void packWords_countInTwoWays_data()
    {
        QTest::addColumn<QString>("tier");
        QTest::addColumn<int>("special");
        QTest::addColumn<QString>("onPack");
        QTest::addColumn<QString>("inDetails");
        QTest::newRow("several stars") << u"tier-3"_s << 2 << u"stars_x"_s << u"stars_x"_s;
        QTest::newRow("no promise") << u"tier-3"_s << 0 << u"star_1"_s << u"star_1"_s;
        QTest::newRow("one star") << u"tier-1"_s << 2 << u"stars_x"_s << u"star_1"_s;
        QTest::newRow("galaxy") << u"galaxy"_s << 1 << u"new_x"_s << u"new_1"_s;
        QTest::newRow("galaxy, several") << u"galaxy"_s << 3 << u"new_x"_s << u"new_x"_s;
        QTest::newRow("unknown") << u"comet"_s << 1 << QString() << QString();
    }
    void packWords_countInTwoWays()
    {
        QFETCH(const QString, tier);
        QFETCH(const int, special);
        const auto last = [](const PackWords &words) { return words.key.section(u'-', -1); };
        QTEST(last(packDescription(tier, 5, special)), "onPack");
        QTEST(last(packDetails(tier, 5, special)), "inDetails");
        QVERIFY(packDetails(tier, 0, special).values.isEmpty()); // a reward that doesn't tell: no "0 stickers"
    }

    void unknownNames_readAsNothing()
    {
        const auto vaults = Records::readList<VaultObject>(Json::parse(
            R"([{"theme": "green"}, {"theme": "yellow"}, {"theme": "pink"}, {"theme": "mauve", "requiredStars": 7}])"));
        QList<int> themes;
        for (const auto &vault : vaults)
            themes += int(vault.vaultTheme);
        QCOMPARE(themes, QList({1, 2, 3, 0}));
        QCOMPARE(vaults.last().requiredStars, 7);
        const auto entry = Records::read<HistoryObject>(
            Json::parse(R"({"sticker": {"rarity": "Legendary"}, "source": {"type": "exchange"}})"));
        QVERIFY(entry.sticker.isLegendary());
        QVERIFY(entry.sign().endsWith(u"icon-trade"));
        const auto odd = Records::read<HistoryObject>(Json::parse(R"({"source": {"type": "theft"}})"));
        QCOMPARE(odd.sign(), QString());
    }

    void aPackWithTwoOfAKind_holdsOneNewAndOneSpare()
    {
        auto pack = Records::read<StickerPackObject>(
            Json::parse(R"({"stickers": [{"slug": "fox"}, {"slug": "owl"}, {"slug": "fox"}]})"));
        pack.refresh(Records::read<SetObject>(Json::parse(
            R"({"stickers": [{"slug": "fox", "duplicates": 1, "isNew": true}, {"slug": "owl", "duplicates": 2}]})")));
        QList<int> spares;
        for (const auto &sticker : pack.stickers)
            spares += sticker.duplicates;
        QCOMPARE(spares, QList({0, 2, 1}));
        QVERIFY(pack.stickers[0].isNew && !pack.stickers[2].isNew);
    }

    void art_fallsBackByItsKind()
    {
        const auto exists = [](const QString &address) { return address.endsWith(u"known"); };
        const auto standIn = [](const QString &folder, const QString &) { return folder + u"/other"_s; };
        QCOMPARE(StickerArt::known(u"stickercollection/content/symbols/known"_s, exists, standIn),
                 u"stickercollection/content/symbols/known"_s);
        QCOMPARE(StickerArt::known(u"stickercollection/content/sets/new/set-icon"_s, exists, standIn),
                 u"stickercollection/content/sets/other/set-icon"_s);
        QCOMPARE(StickerArt::known(u"stickercollection/graphics/booster/pack-tier-9"_s, exists, standIn),
                 u"stickercollection/graphics/booster/pack-_fallback"_s);
    }

    void refusedPack_paysNoStars_andComesBackWithTheNextChange()
    {
        Road road({.switches = {"sticker.patient=on", "sticker.spares"}});
        road.waitForScene("stickercollection/scenes/boosteropenscene");
        openPack(road);
        const auto stars = road.get<StickerCollection>().collection().stars;
        road.script("sticker-collection/user/sticker-pack/get",
                    R"({"times": 2, "answer": {"data": {"id": 999, "tier": "tier-1", "stickers": [
                        {"slug": "fox", "title": "Fox", "rarity": "epic", "duplicates": 3, "isCollected": true}]}}})");
        road.turn("sticker.spares");
        road.waitForScene("stickercollection/scenes/boosteropenscene");
        openPack(road);
        road.settle();
        QCOMPARE(road.requests("sticker-collection/user/sticker-pack/get"), 3);
        QCOMPARE(road.get<StickerCollection>().collection().stars, stars);
        road.turn("sticker.stars");
        road.waitForScene("stickercollection/scenes/boosteropenscene");
    }

    void nothing_comesBetweenTwoPacks()
    {
        Road road({.switches = {"sticker.patient=on", "sticker.three-packs"}});
        road.waitForScene("stickercollection/scenes/boosteropenscene");
        road.get<ScenesManager>().queuePopupScene(u"stickercollection/scenes/keepcollecting"_s, Occasion::Intro);
        road.script("sticker-collection/user/sticker-pack/get", R"({"delayMs":1500})");
        openPack(road);
        road.waitForScene("stickercollection/scenes/boosteropenscene");
    }

    void lostPack_isBooked_alsoWhenAnotherOneComes()
    {
        Road road({.switches = {"sticker.patient=on"}});
        road.script("sticker-collection/user/sticker-pack/collect", R"({"status": 500, "delayMs": 2000})");
        road.turn("sticker.spares");
        road.waitForScene("stickercollection/scenes/boosteropenscene");
        road.turn("sticker.spares");
        road.settle();
        const auto *unpacking = road.get<StickerCollection>().property("unpacking").value<Loading *>();
        road.waitUntil("the pack is booked", [&] { return unpacking->state() == Loading::State::Ready; });
        openPack(road);
        road.waitForScene("stickercollection/scenes/boosteropenscene");
    }

    void lostAnswers_bookEachRewardOnce()
    {
        Road road({.switches = {"sticker.patient=on"}});
        road.turn("sticker.short-of-album"); // turned before the start, its message could come after the first pack
        road.turn("sticker.missing");
        for (const auto *path :
             {"sticker-pack/collect", "set/rewards/collect", "collection/rewards/collect", "collection/start"})
            road.script(u"sticker-collection/user/"_s + QLatin1StringView(path), R"({"status":500})");
        openPack(road);
        road.tap("sticker.to_reward");
        road.tap("sticker.collect");
        openPack(road);
        road.tap("sticker.to_reward");
        road.tap("sticker.collect");
        road.waitForScene("stickercollection/scenes/prestigeintroscene");
        QCOMPARE(road.requests("sticker-collection/user/set/rewards/collect"), 1);
        QCOMPARE(road.requests("sticker-collection/user/collection/rewards/collect"), 1);
        QCOMPARE(road.requests("sticker-collection/user/collection/start"), 1);
    }

    void lostAnswer_ofAnExchange_stillShowsTheSticker()
    {
        Road road({.switches = {"sticker.patient=on", "sticker.wild=1"}});
        road.tap("sticker.choose_now");
        road.script("sticker-collection/user/wild-sticker/exchange", R"({"status":500})");
        road.tap("Hedgehog");
        road.tap("sticker.exchange");
        road.tap("sticker.yes");
        road.waitForScene("stickercollection/scenes/collectwildstickersscene");
    }

    void exchangeWithoutAnyAnswer_isntCalledAFailure()
    {
        Road road({.switches = {"sticker.patient=on", "sticker.wild=1"}});
        road.tap("sticker.choose_now");
        road.script("sticker-collection/user/wild-sticker/exchange", R"({"status":500})");
        road.script("sticker-collection/user/set/get", R"({"status":500})");
        road.tap("Hedgehog");
        road.tap("sticker.exchange");
        road.tap("sticker.yes");
        road.see("div.no_answer");
    }

    void lostAnswer_ofAPurchase_stillOpensTheBox()
    {
        Road road;
        road.tap("Events");
        road.tap("Sticker album*");
        road.tap("sticker.star_shop");
        road.script("sticker-collection/user/star-shop/vault/purchase", R"({"status":500})");
        road.tap("Open for 100 stars");
        road.waitForScene("stickercollection/scenes/starshoprewardscene");
    }

private:
    static void openPack(Road &road)
    {
        road.waitForScene("stickercollection/scenes/boosteropenscene");
        road.drag("sticker.cut_here", {540, 8});
        road.tap("sticker.tap_to_continue");
        road.waitForClosed("stickercollection/scenes/boosteropenscene");
    }
};

HOUSE_TEST(StickerCollectionTest)
#include "tst_stickercollection.moc"
