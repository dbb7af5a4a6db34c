#include "features/leagues/league/leaguerows.h"
#include "foundation/records.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class LeagueRowsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void rows_separateThoseWhoMoveFromThoseWhoStay()
    {
        const auto division = [](const Json &zones) {
            const QList<Json> states{"promotion", 0, "retaining", 0, 2};
            QList<Json> users;
            for (int rank = 1; rank <= 5; ++rank)
                users += Json::object({{"userId", u"u%1"_s.arg(rank)}, {"rank", rank}, {"status", states[rank - 1]}});
            return Json::array({Json::object({{"divisionId", 4},
                                              {"rewardPromotion", 900},
                                              {"rewardRetaining", 50},
                                              {"rankingUsers", Json::array(users)},
                                              {"rankingDetails", zones}}),
                                Json::object({{"divisionId", 5}})});
        };
        const auto shape = [&](const Json &zones) {
            QString shape;
            for (const auto &row : Leagues::rowsOf(Records::readList<LeagueDivision>(division(zones)), u"u2"_s))
                shape += row.kind == LeagueRow::Kind::Player ? (row.own ? u"*"_s : row.rank)
                                                             : QString(u"H+-"_s[int(row.kind)]);
            return shape;
        };
        QCOMPARE(shape(Json::object({{"promotionRank", 1}, {"relegationRank", 5}})), u"H1+*34-5H"_s);
        QCOMPARE(shape(Json::object({{"promotionRank", 3}, {"relegationRank", 4}})),
                 u"H1*3+45H"_s); // one line where both would stand
        QCOMPARE(shape(Json::object({{"relegationRank", 5}})), u"H1*34-5H"_s);
        QCOMPARE(shape(nullptr), u"HH"_s);

        const auto rows = Leagues::rowsOf(
            Records::readList<LeagueDivision>(division(Json::object({{"promotionRank", 1}}))), u"u2"_s);
        QCOMPARE(rows[1].reward, u"900"_s);
        QCOMPARE(rows[3].reward, u"50"_s);
        QCOMPARE(rows[6].reward, QString()); // whoever moves down
    }

    void champion_getsTheRewardOfTheFirstPlace()
    {
        const auto division = Json::parse(R"([{"divisionId":1,"rewardPromotion":900,"rewardRetaining":50,
            "rankingUsers":[{"rank":1,"status":"champion"}],"rankingDetails":{"relegationRank":5}}])");
        QCOMPARE(Leagues::rowsOf(Records::readList<LeagueDivision>(division), {})[1].reward, u"900"_s);
    }

    void sharedPlace_hasOneLineAboveIt()
    {
        const auto division = Json::parse(R"([{"divisionId":4,"rankingUsers":[{"rank":1},{"rank":2},{"rank":2}],
            "rankingDetails":{"promotionRank":1}}])");
        QCOMPARE(Leagues::rowsOf(Records::readList<LeagueDivision>(division), {}).size(), 5); // with the head
    }

    void progression_data()
    {
        QTest::addColumn<QList<int>>("standing"); // division and rank before, then now
        QTest::addColumn<int>("division");
        QTest::addColumn<int>("ranking");
        QTest::newRow("unplaced before") << QList{0, 0, 3, 4} << 0 << 0;
        QTest::newRow("promoted") << QList{3, 1, 2, 20} << 1 << 1;
        QTest::newRow("relegated") << QList{3, 29, 4, 1} << 2 << 2;
        QTest::newRow("same division, better place") << QList{5, 8, 5, 5} << 0 << 1;
        QTest::newRow("same division, worse place") << QList{5, 2, 5, 9} << 0 << 2;
        QTest::newRow("nothing changed") << QList{5, 2, 5, 2} << 0 << 0;
    }
    void progression()
    {
        QFETCH(QList<int>, standing);
        const LeagueInfo before{.division = standing[0], .rank = standing[1]};
        const LeagueInfo now{.division = standing[2], .rank = standing[3]};
        QTEST(int(Leagues::divisionProgression(before.division, now.division)), "division");
        QTEST(int(Leagues::rankingProgression(before, now)), "ranking");
    }
};

HOUSE_TEST(LeagueRowsTest)
#include "tst_leaguerows.moc"
