#include "framework/scenes/gaze.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class GazeTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    /// Steps: "tap", "other" (one beside that place), "new" for what comes there, or milliseconds that pass. Whether
    /// the last tap counts, where nothing can be lost, a round, or more.
    void tap_countsForWhatHasBeenSeen_data()
    {
        QTest::addColumn<QString>("steps");
        QTest::addColumn<QString>("counts");
        const auto row
            = [](const char *name, QString steps, QString counts) { QTest::newRow(name) << steps << counts; };
        row("a second tap", u"tap 20 new 180 tap"_s, u"no no no"_s);
        row("after a glance", u"tap 20 new 400 tap"_s, u"yes no no"_s);
        row("after a look", u"tap 20 new 800 tap"_s, u"yes yes yes"_s);
        row("a pause before it came", u"tap 2000 new 200 tap"_s, u"no no no"_s);
        row("what was there before", u"new 20 tap 100 tap 100 tap"_s, u"yes yes yes"_s);
        row("what was looked at before a quick tap", u"tap 20 new 800 tap 100 tap"_s, u"yes yes yes"_s);
        row("another place", u"tap 20 new 20 other"_s, u"yes yes yes"_s);
        row("and back", u"tap 20 new 20 other 20 tap"_s, u"yes yes yes"_s);
        row("who goes on tapping", u"tap 20 new 280 tap 300 tap 300 tap"_s, u"no no no"_s);
        row("and on", u"tap 20 new 280 tap 300 tap 300 tap 300 tap 300 tap"_s, u"yes no no"_s);
        row("for long", u"tap 20 new 680 tap 700 tap 700 tap"_s, u"yes yes no"_s);
        row("and for longer", u"tap 20 new 680 tap 700 tap 700 tap 700 tap"_s, u"yes yes yes"_s);
    }
    void tap_countsForWhatHasBeenSeen()
    {
        QFETCH(QString, steps);
        Gaze gaze;
        auto now = std::chrono::steady_clock::now(), coming = now;
        for (const auto &step : steps.split(u' ')) {
            if (step == u"tap")
                gaze.tap({200, 200}, now);
            else if (step == u"other")
                gaze.tap({200, 251}, now);
            else if (step == u"new")
                coming = now;
            else
                now += std::chrono::milliseconds(step.toInt());
        }
        QStringList counts;
        for (const auto risk : {Gaze::Nothing, Gaze::Round, Gaze::Much})
            counts += gaze.hasSeen(coming, risk) ? u"yes"_s : u"no"_s;
        QTEST(counts.join(u' '), "counts");
    }
};

HOUSE_TEST(GazeTest)
#include "tst_gaze.moc"
