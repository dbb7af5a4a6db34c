#include "framework/features/teasers.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QQuickItem>
#include <QQuickWindow>

using namespace std::chrono_literals;

class LobbyTilesTest : public QObject
{
    Q_OBJECT

    /// Of the tiles above the games, from left to right.
    static QList<QRectF> places(const QQuickItem *within)
    {
        QList<QRectF> places;
        for (const auto *item : within->childItems()) {
            const auto teaser = item->property("teaser").value<Teaser>();
            if (!item->isVisible())
                continue;
            if (item->property("tile").isValid() && teaser.type == Teaser::Type::Lobby)
                places += item->mapRectToScene(item->boundingRect());
            else
                places += LobbyTilesTest::places(item);
        }
        std::ranges::sort(places, {}, &QRectF::x);
        return places;
    }

private Q_SLOTS:
    void tilesThatAreLeft_haveTheirOwnPlaces_whenSeveralEventsEndAtOnce()
    {
        Road road({.switches = {"account.setLevel=40", "user-actions.action=lottery-won"}});
        road.settle();
        const auto *stage = road.window().contentItem();
        road.turn("events=none");
        road.waitUntil("the others have gone", [=] { return places(stage).size() == 2; });
        road.runUntil([] { return false; }, 1s); // they move
        const auto left = places(stage);
        QCOMPARE(left.size(), 2);
        QVERIFY2(left[0].right() <= left[1].left(), qPrintable(QString::number(left[0].right() - left[1].left())));
    }
};

HOUSE_TEST(LobbyTilesTest)
#include "tst_lobbytiles.moc"
