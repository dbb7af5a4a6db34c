#include "features/status/highrollerduel/duelcourse.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;
using namespace Duel;

class DuelCourseTest : public QObject
{
    Q_OBJECT

    const QDateTime m_now = QDateTime::fromSecsSinceEpoch(1'700'000'000);

    ClientMessage round(int startsIn, GameStatus status = GameStatus::Running) const
    {
        return ClientGame{
            .status = status, .start = m_now.addSecs(startsIn), .users = {{.userId = u"a"_s}, {.userId = u"b"_s}}};
    }
    static ClientMessage status(UserStatus status) { return ClientStatus{.status = status, .amounts = {50, 20}}; }
    static ClientMessage prize() { return ClientStatus{.status = UserStatus::Pending, .reward = ClientReward{500, 1}}; }

private Q_SLOTS:
    void course_followsTheMessages_data()
    {
        using Messages = QList<ClientMessage>;
        QTest::addColumn<Messages>("messages");
        QTest::addColumn<Stage>("stage");
        const auto nothing = status(UserStatus::Unknown);
        const auto finished = round(-9, GameStatus::Finished);
        QTest::newRow("nothing yet") << Messages() << Stage::Quiet;
        QTest::newRow("stakes") << Messages{nothing} << Stage::Stakes;
        QTest::newRow("no stakes") << Messages{ClientMessage()} << Stage::Quiet;
        QTest::newRow("paid") << Messages{nothing, status(UserStatus::Paid)} << Stage::Waiting;
        QTest::newRow("a start") << Messages{status(UserStatus::Matching), round(30)} << Stage::Preparing;
        QTest::newRow("a late start") << Messages{status(UserStatus::Matching), round(5000)} << Stage::Waiting;
        QTest::newRow("running before its round") << Messages{status(UserStatus::Running)} << Stage::Quiet;
        QTest::newRow("the race") << Messages{status(UserStatus::Running), round(-9)} << Stage::Race;
        QTest::newRow("over, nobody has won") << Messages{round(-9), finished} << Stage::Race;
        QTest::newRow("lost") << Messages{finished, nothing} << Stage::Lost;
        QTest::newRow("lost, said twice") << Messages{finished, nothing, nothing} << Stage::Lost;
        QTest::newRow("won") << Messages{finished, prize()} << Stage::Won;
        QTest::newRow("won, and a late round") << Messages{finished, prize(), finished} << Stage::Won;
        QTest::newRow("won and paid") << Messages{finished, prize(), ClientClaim(), nothing} << Stage::Stakes;
        QTest::newRow("paid out") << Messages{nothing, finished, prize(), ClientClaim()} << Stage::Quiet;
        QTest::newRow("a late word of a round that is won")
            << Messages{finished, prize(), ClientClaim(), nothing, finished, nothing} << Stage::Stakes;
        QTest::newRow("a late word of a round that is paid out")
            << Messages{finished, prize(), ClientClaim(), finished, nothing} << Stage::Stakes;
        QTest::newRow("running before its round, after another duel")
            << Messages{round(-9), finished, prize(), nothing, status(UserStatus::Paid), status(UserStatus::Running)}
            << Stage::Quiet;
        const ClientMessage alone = ClientGame{.users = {{.userId = u"a"_s}}};
        QTest::newRow("one player waits") << Messages{nothing, status(UserStatus::Paid), alone} << Stage::Waiting;
        QTest::newRow("the rival comes") << Messages{nothing, status(UserStatus::Paid), alone, round(-9)}
                                         << Stage::Race;
        QTest::newRow("lost, though the word of its start was")
            << Messages{status(UserStatus::Paid), round(-9), finished, nothing} << Stage::Lost;
        QTest::newRow("a late word of the last round, while the next waits")
            << Messages{round(-9), finished, prize(), nothing, status(UserStatus::Paid), finished, round(-9)}
            << Stage::Waiting;
        QTest::newRow("called off") << Messages{round(-9), round(-9, GameStatus::Canceled), nothing} << Stage::Stakes;
        QTest::newRow("the next duel") << Messages{finished, prize(), nothing, round(9)} << Stage::Preparing;
    }
    void course_followsTheMessages()
    {
        QFETCH(QList<ClientMessage>, messages);
        Course course;
        for (const auto &message : std::as_const(messages))
            course.apply(message);
        QTEST(course.stageAt(m_now), "stage");
    }

    void stakes_holdUntilOthersAreTold_alsoAfterALoss()
    {
        Course course;
        course.apply(ClientStatus{.amounts = {50, 20}});
        course.apply(round(-9, GameStatus::Finished));
        course.apply(ClientMessage());
        QCOMPARE(course.finalRank(), 2);
        course.leaveResult();
        QCOMPARE(course.stageAt(m_now), Stage::Stakes);
        QCOMPARE(course.stakes(), (QList<qint64>{50, 20}));
    }

    void whoLeaves_stillHearsOfALoss()
    {
        Course course;
        course.apply(round(-9));
        Course lost = course;
        course.leave();
        QCOMPARE(course, Course());
        lost.apply(round(-9, GameStatus::Finished));
        lost.apply(status(UserStatus::Unknown));
        lost.leave();
        QCOMPARE(lost.stageAt(m_now), Stage::Lost);
        lost.apply(status(UserStatus::Unknown)); // the next game asks
        QCOMPARE(lost.stageAt(m_now), Stage::Lost);
    }

    void countdown_beginsAndEndsByItself()
    {
        Course course;
        course.apply(round(5000));
        const auto countdown = course.nextChange(m_now);
        QCOMPARE(course.stageAt(countdown), Stage::Preparing);
        QCOMPARE(course.nextChange(countdown), m_now.addSecs(5000));
        QCOMPARE(course.stageAt(m_now.addSecs(5000)), Stage::Race);
    }
};

HOUSE_TEST(DuelCourseTest)
#include "tst_duelcourse.moc"
