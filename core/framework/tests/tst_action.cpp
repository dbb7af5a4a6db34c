#include "framework/features/action.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class ActionTest : public QObject
{
    Q_OBJECT

    struct Calendar {
        App app;
        ScenesManager &scenes = app.add<ScenesManager>();
        Action opening{app, nullptr};
        QList<Later<>> requests;
        QStringList opened;

        QCoro::Task<Outcome> open(QString season)
        {
            const PlayersPlace place(app);
            const Later<> request(app.scope());
            requests += request;
            co_await request;
            if (!place.isLeft())
                opened += season;
            co_return true;
        }
    };

private Q_SLOTS:
    void lastTap_counts_data()
    {
        QTest::addColumn<QString>("taps");
        QTest::addColumn<QString>("opened");
        QTest::addColumn<int>("requests");
        QTest::newRow("twice on one tile") << u"red red"_s << u"red"_s << 1;
        QTest::newRow("again after going back") << u"red back red red"_s << u"red"_s << 2;
        QTest::newRow("on another tile") << u"red blue"_s << u"blue"_s << 2;
        QTest::newRow("and back to the first") << u"red blue red"_s << u"red"_s << 2;
        QTest::newRow("or on none") << u"red blue back"_s << u""_s << 1;
    }
    void lastTap_counts()
    {
        QFETCH(QString, taps);
        Calendar calendar;
        for (const auto &tap : taps.split(u' ')) {
            if (tap == u"back")
                calendar.scenes.countStep();
            else
                calendar.opening.open(&Calendar::open, &calendar, tap);
        }
        for (int answered = 0; answered < calendar.requests.size(); ++answered) {
            calendar.requests[answered].set();
            QCoreApplication::processEvents();
        }
        QVERIFY(!calendar.opening.isBusy());
        QTEST(calendar.opened.join(u' '), "opened");
        QTEST(int(calendar.requests.size()), "requests");
    }
};

HOUSE_TEST(ActionTest)
#include "tst_action.moc"
