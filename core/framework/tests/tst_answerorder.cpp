#include "framework/features/answerorder.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class AnswerOrderTest : public QObject
{
    Q_OBJECT

    int m_moment = 0;

    void happen(AnswerOrder &order, const QString &what)
    {
        if (what == u"push")
            order.notePush();
        else if (what == u"deed")
            order.end(order.begin(), false);
        else if (what == u"reading")
            order.noteReading("other", order.now());
        else if (what == u"same reading")
            order.noteReading("state", order.now());
        else if (what == u"failed reading")
            order.noteFailure();
    }

private Q_SLOTS:
    void init() { m_moment = 0; }

    void answer_isOvertakenByWhatIsNewer_data()
    {
        QTest::addColumn<bool>("overtakesDeed");
        QTest::addColumn<bool>("outdatesReading");
        QTest::addColumn<bool>("outdatesRepeatedReading");
        QTest::newRow("nothing") << false << false << false;
        QTest::newRow("push") << true << true << false;
        QTest::newRow("deed") << true << true << true;
        QTest::newRow("reading") << true << false << false;
        QTest::newRow("same reading") << true << true << true;
        QTest::newRow("failed reading") << false << false << false;
    }
    void answer_isOvertakenByWhatIsNewer()
    {
        const auto what = QString::fromLatin1(QTest::currentDataTag());
        AnswerOrder order([this] { return ++m_moment; });
        for (const auto &earlier : {u"push"_s, u"deed"_s, u"same reading"_s})
            happen(order, earlier);
        const auto deed = order.begin();
        const int reading = order.now();
        happen(order, what);
        QTEST(order.isOutdated("state", reading, true), "outdatesReading");
        QTEST(order.isOutdated("state", reading, false), "outdatesRepeatedReading");
        QTEST(order.end(deed, false), "overtakesDeed");
        QVERIFY(!order.knowsDeeds(reading));
        QVERIFY(order.knowsDeeds(order.now()));
    }

    void deed_isUnderWayUntilItsAnswerIsDealtWith()
    {
        int done = 0;
        AnswerOrder order([this] { return ++m_moment; }, [&] { ++done; });
        std::optional first(order.begin()), second(order.begin());
        order.end(*first, false);
        first.reset();
        order.end(*second, false);
        QVERIFY(order.isUnderWay());
        QCOMPARE(done, 0);
        second.reset();
        QVERIFY(!order.isUnderWay());
        QCOMPARE(done, 1);
    }

    void whatWasRefused_isGoneWhenItCantBeReadSince()
    {
        AnswerOrder order([this] { return ++m_moment; });
        order.noteFailure();
        order.end(order.begin(), true);
        QVERIFY(!order.isGone());
        order.noteFailure();
        QVERIFY(order.isGone());
        happen(order, u"reading"_s);
        QVERIFY(!order.isGone());
    }
};

HOUSE_TEST(AnswerOrderTest)
#include "tst_answerorder.moc"
