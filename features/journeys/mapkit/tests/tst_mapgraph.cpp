#include "../mapgraph.h"
#include "../maplayout.h"
#include "tests/housetest.h"

#include <QLineF>

class MapGraphTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void curve_hasPointsAtEvenDistances();
    void curve_isTheSameInBothDirections();
    void findPath_takesTheShortestWayThatIsAllowed();
    void legs_keepOnePaceAndEndInTime();
    void repeatedNumbers_areNamedOnce();
};

static MapStop stop(int number, QPointF place, const QList<int> &next, const QList<QPointF> &places)
{
    MapStop stop{number, place, {}};
    for (const int to : next)
        stop.next += {to, place, places[to]};
    return stop;
}

/// A short way with many steps (0 1 2 5), and a long one with few (0 3 5); 4 stands alone.
static MapGraph graph()
{
    const QList<QPointF> places{{0, 0}, {100, 0}, {200, 0}, {150, 400}, {900, 900}, {300, 0}};
    const QList<QList<int>> next{{1, 3}, {2}, {5}, {5}, {}, {}};
    QList<MapStop> stops;
    for (int i = 0; i < places.size(); ++i)
        stops += stop(i, places[i], next[i], places);
    MapGraph graph;
    graph.setStops(stops);
    return graph;
}

void MapGraphTest::curve_hasPointsAtEvenDistances()
{
    const BezierCurve curve({0, 0}, {0, 0}, {10, 0}, {100, 0}, 60);
    QCOMPARE(curve.mapEven(0), 0.0);
    QCOMPARE(curve.mapEven(1), 1.0);
    for (const qreal share : {.25, .5, .75})
        QVERIFY(std::abs(curve.evenPoint(share).x() - 100 * share) < 1);
    QCOMPARE(BezierCurve({5, 5}, {5, 5}, {5, 5}, {5, 5}, 5).tangent(.5), 0.0);
    QCOMPARE(BezierCurve({0, 0}, {0, 0}, {0, -9}, {0, -9}, 5).tangent(.5), 270.0);
}

void MapGraphTest::curve_isTheSameInBothDirections()
{
    MapGraph graph;
    graph.setStops({{1, {0, 0}, {{2, {30, 80}, {60, -40}}}}, {2, {100, 0}, {}}});
    const auto there = graph.curve(1, 2), back = graph.curve(2, 1);
    QVERIFY(QLineF(there.point(.3), back.point(.7)).length() < 1e-6);
}

void MapGraphTest::findPath_takesTheShortestWayThatIsAllowed()
{
    const auto all = [](int, int) { return true; };
    QCOMPARE(graph().findPath(0, 5, all), QList<int>({0, 1, 2, 5}));
    QCOMPARE(graph().findPath(5, 0, all), QList<int>({5, 2, 1, 0}));
    QCOMPARE(graph().findPath(0, 5, [](int, int to) { return to != 2; }), QList<int>({0, 3, 5}));
    QCOMPARE(graph().findPath(0, 5, [](int, int to) { return to != 5; }), QList<int>());
    QCOMPARE(graph().findPath(0, 4, all), QList<int>());
    QCOMPARE(graph().findPath(3, 3, [](int, int) { return false; }), QList<int>({3}));
}

void MapGraphTest::legs_keepOnePaceAndEndInTime()
{
    QCOMPARE(legTimes({100, 200, 100}), QList<qreal>({1, 2, 1}));
    QCOMPARE(legTimes({250, 500, 250}), QList<qreal>({1.25, 2.5, 1.25}));
    QCOMPARE(legTimes({0, 0}), QList<qreal>({0, 0}));
}

void MapGraphTest::repeatedNumbers_areNamedOnce()
{
    MapGraph graph;
    graph.setStops({{1, {}, {}}, {2, {}, {}}, {2, {}, {}}, {3, {}, {}}, {3, {}, {}}, {3, {}, {}}});
    QCOMPARE(repeatedNumbers(graph), QStringLiteral("Duplicate Nodes: 2, 3"));
}

HOUSE_TEST(MapGraphTest)
#include "tst_mapgraph.moc"
