#include "features/competitions/derby/derby.h"
#include "features/slots/play/playscene.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class DerbyTest : public QObject
{
    Q_OBJECT

    const QList<RaceStep> m_steps{{u"25"_s, 25, {.type = u"SecondaryCurrency"_s, .amount = u"10"_s}},
                                  {u"50"_s, 50, {.type = u"joker"_s, .amount = u"2"_s}},
                                  {u"75"_s, 75, {.type = u"SecondaryCurrency"_s, .amount = u"30"_s}}};

private Q_SLOTS:
    void steps_arePassedWithTheFirstBitOfTheirPercent()
    {
        QCOMPARE(Derby::stepsPassed(m_steps, 0.24), 0);
        QCOMPARE(Derby::stepsPassed(m_steps, 0.241), 1);
        QCOMPARE(Derby::stepsPassed(m_steps, 1.2), 3);
    }
    void rewardsOfOneKind_areAddedUp()
    {
        const auto rewards = Derby::rewardsOf(m_steps, 75);
        QCOMPARE(rewards.size(), 2);
        QCOMPARE(rewards.first().amount, u"40"_s);
        QCOMPARE(Derby::rewardsOf(m_steps, 74).first().amount, u"10"_s);
    }
    void freeRide_countsTheTrophiesOfTheWholeWay() { QCOMPARE(Derby::trophiesOf(m_steps), 40); }

    void tileOfTheRace_keepsItsPlaceWhenThePanelIsClosed()
    {
        Road road({.switches = {"race.rivals=off"}});
        const auto first = [&] { return road.get<TeaserManager>().teasers(Teaser::Type::Tab).first().feature; };
        road.play("moon-owl");
        road.tap("derby.title");
        road.tap("derby.free");
        road.see("racing.withdraw");
        QCOMPARE(first(), u"derby"_s);
        road.tap("div.close");
        road.see("racing.waits");
        QCOMPARE(first(), u"derby"_s);
    }

    void whoWaitsForRivals_isLeftAlone_alsoAfterARestart()
    {
        Road road({.switches = {"race.rivals=off"}});
        road.play("moon-owl");
        road.tap("derby.title");
        road.tap("derby.free");
        road.see("racing.withdraw");
        road.restart();
        road.play("moon-owl");
        road.see("racing.withdraw");
        QVERIFY(road.get<PlayScene>().isRacing());
    }
};

HOUSE_TEST(DerbyTest)
#include "tst_derby.moc"
