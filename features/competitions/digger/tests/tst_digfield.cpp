#include "features/competitions/digger/digfield.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;
using namespace Dig;
using Status = TileData::TileStatus;

class DigFieldTest : public QObject
{
    Q_OBJECT

    static TileData tile(int x, int y, Status status, const QString &shape = {}, const QString &part = u"1"_s)
    {
        return {.status = status, .userId = u"u1"_s, .shape = shape, .part = part, .x = x, .y = y};
    }
    static QList<int> kinds(const QList<Happening> &happenings)
    {
        QList<int> kinds;
        for (const auto &happening : happenings)
            kinds += happening.kind;
        return kinds;
    }

private Q_SLOTS:
    void message_isReadByItsWireNames()
    {
        const auto message = readMessage(Json::parse(R"({
            "status": "reward-open",
            "gameData": {"shop": [{"id": "s5", "type": "razo-digger-shovel", "amount": 5, "price": 8}],
                "autoClose": {"hint": true, "offset": 10},
                "stages": {"current": 2, "total": 3, "map": [
                    [{"status": "hidden", "x": 1, "y": 1}],
                    [{"status": "open", "x": 4, "y": 7, "shape": "3-a", "part": "2", "reward": {"type": "joker", "amount": 2}}]]}},
            "userData": {"xRayAmount": 4, "shovelAmount": 5},
            "gameUserData": {"xRay": {"tiles": [{"status": "hidden", "center": true, "x": 2, "y": 2}]},
                             "shovel": {"progress": 40, "amount": 2, "max": 3}},
            "lastGame": {"rewards": [{"type": "chips", "amount": "5"}], "stats": {"digUps": 7, "digUpHits": 3, "digUpFail": 4}}})"));
        QVERIFY(message);
        EventData data;
        data.take(*message);
        QCOMPARE(data.status, GameStatus::RewardOpen);
        QCOMPARE(data.shovels(), 7);
        QCOMPARE(data.detectors(), 4);
        QVERIFY(data.hasReward());
        QCOMPARE(data.lastGame->stats.digUpFail, 4);
        QVERIFY(data.detector.tiles.first().center);
        const auto &map = data.gameData->stages.map;
        QCOMPARE(map.size(), 2);
        QCOMPARE(map[1].bone(), u"dinodigger/Images/shapes/3_a/shape_3_a_02"_s);
        QCOMPARE(map[1].bonesCount(), 3);
        QCOMPARE(map[1].reward.type, u"joker"_s);
        data.take(*readMessage(Json::parse(R"({"gameUserData": {"shovel": {"amount": 1}}})")));
        QCOMPARE(data.status, GameStatus::RewardOpen);
        QCOMPARE(data.shovels(), 6);
    }

    void message_withATileInAnUnknownState_isRefused()
    {
        QVERIFY(
            !readMessage(Json::parse(R"({"status":"playing","gameData":{"stages":{"map":[[{"status":"molten"}]]}}})")));
        QVERIFY(readMessage(Json::parse(R"({"gameUserData":{"xRay":{"tiles":[{"x":1}]}}})")));
        QVERIFY(!readMessage(Json::parse("[1]")));
        QCOMPARE(readMessage(Json::parse(R"({"status":"Playing"})"))->status, GameStatus::Inactive);
    }

    void tile_isAnnounced_onlyWhenItWasSeenToBeDug()
    {
        Field field;
        const auto take = [&](const QList<TileData> &map) { return kinds(field.take({.map = map, .current = 1})); };
        QCOMPARE(take({tile(1, 1, Status::Open)}), QList<int>());
        QCOMPARE(take({tile(2, 1, Status::Dig)}), QList<int>{Happening::DigBegan});
        QCOMPARE(take({tile(2, 1, Status::Dig)}), QList<int>{Happening::DigGoesOn});
        auto found = tile(2, 1, Status::Open);
        found.reward.type = u"chips"_s;
        QCOMPARE(take({found}), (QList<int>{Happening::Uncovered, Happening::Prize}));
        QCOMPARE(take({found, tile(9, 1, Status::Open), tile(4, 7, Status::Dig)}), QList<int>{Happening::DigBegan});
        QVERIFY(field.tiles()[1].isOpen());
        take({tile(2, 1, Status::Hidden)});
        QVERIFY(field.tiles()[1].isHidden() && field.tiles()[1].bone.isEmpty());
    }

    void skeleton_getsItsTickOnItsLowestBone()
    {
        Field field;
        const auto open = [&](int x, int y, const QString &shape, const QString &part) {
            field.take({.map = {tile(x, y, Status::Dig)}, .current = 1});
            return kinds(field.take({.map = {tile(x, y, Status::Open, shape, part)}, .current = 1}));
        };
        open(2, 3, u"3-a"_s, u"3"_s);
        open(1, 3, u"3-a"_s, u"2"_s);
        QCOMPARE(open(4, 1, u"1-b"_s, u"1"_s), QList<int>{Happening::Uncovered});
        QVERIFY(std::ranges::none_of(field.tiles(), &Tile::whole));
        QCOMPARE(open(3, 2, u"3-a"_s, u"1"_s), (QList<int>{Happening::Uncovered, Happening::SkeletonWhole}));
        QCOMPARE(std::ranges::count_if(field.tiles(), &Tile::whole), 1);
        QVERIFY(field.tiles()[9].whole);
    }

    void scan_showsOnHiddenTilesOfItsStage_data()
    {
        QTest::addColumn<int>("number");
        QTest::newRow("counted from 0") << 0;
        QTest::newRow("counted from 1") << 1;
    }
    void scan_showsOnHiddenTilesOfItsStage()
    {
        QFETCH(const int, number);
        Field field;
        const StageData first{.map = {tile(1, 1, Status::Open)}, .current = 1};
        field.take(first);
        auto centre = tile(2, 2, Status::Hidden, u"2-a"_s);
        centre.center = true;
        const DetectorData scan{.tiles = {centre, tile(1, 1, Status::Hidden, u"2-a"_s), tile(0, 9, Status::Hidden)},
                                .stage = number};
        field.scan(scan);
        QVERIFY(field.tiles()[5].scanned && !field.tiles()[5].ghost.isEmpty());
        QVERIFY(field.tiles()[0].ghost.isEmpty());
        field.take(first);
        QVERIFY(field.tiles()[5].scanned);
        QCOMPARE(kinds(field.take({.map = {}, .current = 2})), QList<int>{Happening::NewStage});
        field.scan(scan);
        QVERIFY(!field.tiles()[5].scanned && field.tiles()[5].ghost.isEmpty());
        field.take({.map = {}, .current = 3});
        field.scan(scan);
        QVERIFY(!field.tiles()[5].scanned && field.tiles()[5].ghost.isEmpty());
        field.scan({.tiles = {centre}, .stage = number + 1});
        QVERIFY(field.tiles()[5].scanned);
    }

    void scans_addUp_howeverTheyAreTold()
    {
        const auto bone = [](int x, int y) { return tile(x, y, Status::Hidden, u"2-a"_s); };
        const auto ghosts = [](const Field &field) {
            return std::ranges::count_if(field.tiles(), [](const Tile &tile) { return !tile.ghost.isEmpty(); });
        };
        for (const auto &stage : {std::optional<int>(), std::optional(7)}) { // none, or always the same
            Field field;
            field.take({.map = {}, .current = 1});
            field.scan({.tiles = {bone(1, 1)}, .stage = stage});
            field.scan({.tiles = {bone(3, 3)}, .stage = stage});
            field.scan({});
            QCOMPARE(ghosts(field), 2);
            field.take({.map = {}, .current = 2});
            field.scan({.tiles = {bone(3, 3)}, .stage = stage}); // repeated
            QCOMPARE(ghosts(field), 0);
            field.scan({.tiles = {bone(2, 2), bone(3, 3)}, .stage = stage});
            QCOMPARE(ghosts(field), 1);
            field.scan({.tiles = {bone(4, 4)}, .stage = stage});
            QCOMPARE(ghosts(field), 2);
        }
    }

    void anotherGame_hasScansOfItsOwn()
    {
        Field field;
        const DetectorData scan{.tiles = {tile(2, 2, Status::Hidden, u"2-a"_s)}, .stage = 1};
        for (const int stage : {1, 2, 1}) {
            field.take({.map = {}, .current = stage});
            field.scan(scan);
            QCOMPARE(field.tiles()[5].ghost.isEmpty(), stage == 2);
        }
    }

    void view_followsTheStatus_andKeepsAResult()
    {
        EventData data{.status = GameStatus::Playing};
        QCOMPARE(viewFor(data, DigView::Unset), DigView::Playing);
        data.status = GameStatus::RewardOpen;
        QCOMPARE(viewFor(data, DigView::Playing), DigView::Playing);
        data.lastGame = LastGameData{};
        QCOMPARE(viewFor(data, DigView::Playing), DigView::Reward);
        data.status = GameStatus::RewardCollected;
        QCOMPARE(viewFor(data, DigView::Reward), DigView::Reward);
        QCOMPARE(viewFor(data, DigView::Unset), DigView::Inactive);
    }

    void tab_tellsWhatIsKnown()
    {
        EventData data{.status = GameStatus::Playing, .shovel = ShovelData{.amount = 2}};
        QCOMPARE(tabFor(data, false), (TabFace{.badge = true, .stages = u"/"_s}));
        data.userData = UserData{.shovelAmount = 3};
        data.gameData = GameData{.stages = {.current = 1, .total = 3}};
        QCOMPARE(tabFor(data, false), (TabFace{.badge = true, .stages = u"1/3"_s, .shovels = u"5"_s}));
        data.status = GameStatus::RewardOpen;
        QCOMPARE(tabFor(data, true), TabFace());
        data.status = GameStatus::RewardCollected;
        QCOMPARE(tabFor(data, true), TabFace{.badge = true});
    }

    void rewards_areAddedUp_whenTheyAreTheSame()
    {
        const auto reward
            = [](const QString &type, const QString &amount, const QString &subType = {}, const QString &data = {}) {
                  return SerializedReward{.type = type, .data = data, .amount = amount, .subType = subType};
              };
        const auto groups = grouped({reward(u"chips"_s, u"100"_s), reward(u"sticker-pack"_s, u"1"_s, u"tier-1"_s),
                                     reward(u"chips"_s, u"200"_s), reward(u"sticker-pack"_s, u"1"_s, u"tier-2"_s),
                                     reward(u"sticker-pack"_s, u"1"_s, u"tier-2"_s, u"5"_s)});
        QCOMPARE(groups.size(), 4);
        QCOMPARE(groups.first().amount, u"300"_s);
    }
};

HOUSE_TEST(DigFieldTest)
#include "tst_digfield.moc"
