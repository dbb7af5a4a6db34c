#include "features/journeys/worlds/plus/journeyplus.h"
#include "features/journeys/worlds/tutorials/stories.h"
#include "features/journeys/worlds/tutorials/totemvoice.h"

#include "tests/housetest.h"

#include <QSet>

using namespace Qt::StringLiterals;
using namespace Stories;
using Journey::NodeType;

class StoriesTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aNewPlayer_hearsTheStoriesInTheirOrder()
    {
        QSet<int> pending;
        for (int story = 0; story < 1000; ++story) {
            if (isPendingAtFirst(story))
                pending += story;
        }
        QCOMPARE(pending, QSet<int>({1, 2, 3, 6, 9, 44, 77, 402, 500, 501}));
        const auto reach = [&pending](Moment moment, const State &state) {
            const auto next = due(moment, state, [&pending](int story) { return pending.contains(story); });
            for (const int told : next.told + QList{next.story})
                pending -= told;
            for (const int later : next.pending)
                pending += later;
            return next.story;
        };
        State state{.chapter = 1, .activeType = NodeType::StartPoint};
        QCOMPARE(reach(Moment::WorldEntered, state), 1);
        QCOMPARE(reach(Moment::WorldEntered, state), 0);
        QCOMPARE(reach(Moment::ChapterStarted, state), 2);
        state.activeType = NodeType::Task;
        QCOMPARE(reach(Moment::NodeChanged, state), 0);
        state.activeFinished = true;
        QCOMPARE(reach(Moment::NodeChanged, state), 3);
        QCOMPARE(reach(Moment::ChapterStarted, state), 0);
        QCOMPARE(reach(Moment::OverchargeGrown, state), 0); // it is empty still
        state.overcharge = .02;
        QCOMPARE(reach(Moment::OverchargeGrown, state), 0);
        QCOMPARE(reach(Moment::ChapterStarted, state), 401);
        QCOMPARE(reach(Moment::CompassClosed, state), 501); // without keys
        QVERIFY(!pending.contains(500));
        pending += {502, 503, 7, 8};
        QCOMPARE(reach(Moment::FactoryOpened, state), 502);
        QCOMPARE(reach(Moment::ChapterStarted, state), 503);
        QCOMPARE(reach(Moment::MapPieceFound, state), 6);
        QCOMPARE(reach(Moment::ChestsClosed, state), 7);
        QCOMPARE(reach(Moment::WorldEntered, state), 8);
        state.allComplete = true;
        QCOMPARE(reach(Moment::ScoreShown, state), 0);
        state.allComplete = false;
        QCOMPARE(reach(Moment::ScoreShown, state), 9);
    }

    void keysAtTheFirstCompass_tellTheOtherStory()
    {
        const State state{.chapter = 1, .keys = 3};
        QCOMPARE(due(Moment::CompassClosed, state, isPendingAtFirst), (Due{500, {501, 502, 503}}));
        QCOMPARE(due(Moment::CompassClosed, {.chapter = 2, .keys = 3}, isPendingAtFirst), Due());
    }

    void factory_data()
    {
        QTest::addColumn<QList<int>>("passes");
        QTest::addColumn<QString>("look");
        QTest::newRow("none") << QList<int>() << u"0000 day"_s;
        QTest::newRow("first") << QList{1} << u"1111 day"_s;
        QTest::newRow("second") << QList{2} << u"1110 day monkey"_s;
        QTest::newRow("first and third") << QList{1, 3} << u"1111 night"_s;
        QTest::newRow("all") << QList{3, 1, 2} << u"1111 night monkey"_s;
    }
    void factory()
    {
        QFETCH(QList<int>, passes);
        const auto look = FactoryLook::of(passes);
        QTEST(look.style + (look.night ? u" night"_s : u" day"_s) + (look.secondTotem ? u" monkey"_s : QString()),
              "look");
    }

    void totem_neverRepeatsAMouth()
    {
        QRandomGenerator random(4);
        QString last;
        for (int i = 0; i < 500; ++i) {
            const auto mouth = QString::fromLatin1(TotemVoice::nextSyllable(last, random).mouth);
            QVERIFY(mouth != last);
            last = mouth;
        }
    }
};

HOUSE_TEST(StoriesTest)
#include "tst_stories.moc"
