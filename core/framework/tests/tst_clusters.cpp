#include "framework/games/clusters.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class ClustersTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void categories_followPositionsEventsAndFavourites()
    {
        LobbyFacts facts;
        facts.clusters = Json::parse(
            R"({"b":["x"],"a":["x","y"],"none":null,"empty":[],"word":"x","number":5,"object":{"a":1},"nulls":[null],"favorite":["z"],
            "flash":["x"],"live-rtp":["y"],"rich":["x"],"first":["x"],"c":["x"]})");
        facts.positions = {{u"a"_s, 5, false, u"view"_s}, {u"rich"_s, 1, true, {}}};
        facts.remotePosition = [](const QString &name) { return name == u"first" ? 0 : -1; };
        facts.isEventRunning = [](const QString &type) { return type == u"live-rtp"; };
        facts.favorites = {u"y"_s};
        const auto categories = lobbyCategories(facts);
        QStringList names;
        for (const auto &category : categories)
            names += category.name;
        QCOMPARE(names.join(u' '), u"favorite first a b live-rtp c"_s);
        QCOMPARE(categories[0].games, QStringList{u"y"_s});
        QCOMPARE(categories[2].customView, u"view"_s);
    }

    void otherGames_areNotAnotherOrder()
    {
        const auto clusters = Json::parse(R"({"a":["x","y"],"b":null})");
        for (const auto &[others, differ] : {std::pair(R"({"b":null,"a":["y","x"]})", false),
                                             {R"({"a":["x"],"b":null})", true},
                                             {R"({"a":["x","y"],"c":null})", true},
                                             {R"({"a":["x","y"]})", true}})
            QCOMPARE(haveOtherGames(clusters, Json::parse(others)), differ);
    }
};

HOUSE_TEST(ClustersTest)
#include "tst_clusters.moc"
