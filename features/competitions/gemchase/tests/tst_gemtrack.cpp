#include "features/competitions/gemchase/gemtrack.h"
#include "tests/housetest.h"

#include <QAbstractItemModelTester>

using namespace Qt::StringLiterals;

class GemTrackTest : public QObject
{
    Q_OBJECT

    qint64 m_now = 1'000'000;
    GemTrack m_track{[this] { return m_now; }, nullptr};
    QAbstractItemModelTester m_tester{&m_track};
    Race::Model m_race;

    void tell() { m_track.tell(m_race); }
    void run()
    {
        for (int frame = 0; frame < 60 * 30; ++frame)
            m_track.advance(1. / 60);
    }
    const TrackGem &gem(int index) const { return *m_track.allGems()[index]; }

private Q_SLOTS:
    void init()
    {
        m_track.clear();
        m_race = {};
        m_race.players
            = {{.userId = u"me"_s, .index = 1, .own = true}, {.userId = u"rival"_s, .progress = 50, .index = 2}};
        m_race.coins.resize(50);
        tell();
    }

    void way_leadsOnAndRound()
    {
        QCOMPARE(GemMaze::spots().size(), 50);
        QCOMPARE(GemMaze::indexAt(0.25), 12); // halves go to the even one
        QCOMPARE(GemMaze::indexAt(1), 49);
        QCOMPARE(GemMaze::path(24, 26), (QList{24, 25, 26}));
        QCOMPARE(GemMaze::path(48, 1), (QList{48, 49, 0, 1}));
        QCOMPARE(GemMaze::path(30, 28), QList<int>());
    }

    void ownGem_isMarked_thenCollected_andComesBackLater()
    {
        QVERIFY(gem(3).shown && !gem(3).marked);
        m_race.coins[3] = {u"1"_s, m_now + 8000};
        m_race.coins[4] = {u"2"_s, m_now + 8000};
        tell();
        QVERIFY(gem(3).marked && gem(4).shown && !gem(4).marked);
        m_race.players[0].progress = 6;
        tell();
        run();
        QVERIFY(!gem(3).shown);
        m_now += 9'000;
        m_race.coins[3] = {};
        tell();
        QVERIFY(!gem(3).shown);
        m_now += 1'000;
        QTRY_VERIFY(gem(3).shown && !gem(3).marked);
    }

    void freeGems_lieThereBeforeTheStart()
    {
        m_race.start = QDateTime::fromMSecsSinceEpoch(m_now + 10'000);
        m_race.coins.fill({.endTime = m_now + 10'000});
        m_track.clear();
        tell();
        QVERIFY(gem(3).shown);
    }

    void busyRace_doesntKeepAGemAway()
    {
        m_race.coins[3] = {u"1"_s, m_now + 8000};
        m_track.clear();
        tell();
        QVERIFY(!gem(3).shown);
        m_now += 10'000;
        const auto isBack = [this] {
            tell();
            return gem(3).shown;
        };
        QTRY_VERIFY(isBack());
    }

    void slots_areSpreadOverTheMaze()
    {
        m_race.coins = QList<Race::Coin>(40);
        m_race.coins[39] = {u"1"_s, m_now + 8000};
        tell();
        QVERIFY(gem(48).shown && !gem(48).marked && gem(49).marked);
    }

    void whoeverIsPassed_freezesForHisTime()
    {
        m_race.players[1] = {.userId = u"rival"_s, .progress = 6, .index = 2, .frozenBy = 1, .endTime = m_now + 5000};
        m_track.clear();
        tell();
        m_race.players[0].progress = 10;
        tell();
        run();
        QVERIFY(m_track.runners()[1]->isFrozen() && !m_track.runners()[0]->isFrozen());
        m_now += 5'000;
        QTRY_VERIFY(!m_track.runners()[1]->isFrozen());
    }

    void whoeverIsRunIntoAgain_wakes()
    {
        m_race.players[1] = {.userId = u"rival"_s, .progress = 6, .index = 2, .frozenBy = 1, .endTime = m_now + 5000};
        m_track.clear();
        tell();
        for (const auto &[progress, frozen] : {std::pair(10, true), std::pair(90, true), std::pair(10, false)}) {
            m_race.players[0].progress = progress;
            tell();
            run();
            QCOMPARE(m_track.runners()[1]->isFrozen(), frozen);
        }
    }
};

HOUSE_TEST(GemTrackTest)
#include "tst_gemtrack.moc"
