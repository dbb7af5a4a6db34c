#include "tests/housetest.h"
#include "ui/pages/viewhistory.h"

using namespace Qt::StringLiterals;

class ViewHistoryTest : public QObject
{
    Q_OBJECT

    struct Pages {
        ViewHistory history;
        QStringList events;

        explicit Pages(int duration = 0)
        {
            for (const auto &name : {u"A"_s, u"B"_s, u"C"_s}) {
                auto *page = new ViewPage;
                page->setParent(&history);
                page->setParentItem(&history);
                page->setProperty("name", name);
                page->setProperty("duration", duration);
                const auto note = [this, name](const QString &event) { return [=, this] { events += name + event; }; };
                connect(page, &ViewPage::activated, page, note(u" on"_s));
                connect(page, &ViewPage::entryAnimationFinished, page, note(u" there"_s));
                connect(page, &ViewPage::exitAnimationStarted, page, note(u" leaves"_s));
                connect(page, &ViewPage::deactivated, page, note(u" off"_s));
            }
        }
        ViewPage &page(const QString &name) { return *history.getView(name); }
        QString active() { return history.activeView() ? history.activeView()->name() : QString(); }
        /// "b" opens a page, "<" goes back, "-" forgets the way, "x" closes all, "!b" destroys a page.
        void walk(const QString &way)
        {
            for (const auto &step : way.split(u' ')) {
                if (step == u"<")
                    history.activatePreviousView();
                else if (step == u"-")
                    history.clearViewHistory();
                else if (step == u"x")
                    history.deactivateAllActiveViews(true);
                else if (step.startsWith(u'!'))
                    delete history.getView(step.mid(1));
                else
                    history.activateViewByName(step, true);
            }
        }
    };

private Q_SLOTS:
    void wayThroughPages_endsOnTheRightOne_data()
    {
        QTest::addColumn<QString>("way");
        QTest::addColumn<QString>("active");
        QTest::newRow("any letter case") << u"b"_s << u"B"_s;
        QTest::newRow("back") << u"a b c < <"_s << u"A"_s;
        QTest::newRow("back at the start stays") << u"a < <"_s << u"A"_s;
        QTest::newRow("opening it twice is one step") << u"a b b <"_s << u"A"_s;
        QTest::newRow("forgotten way") << u"a b - <"_s << u"B"_s;
        QTest::newRow("forgotten while nothing is open") << u"a x - <"_s << QString();
        QTest::newRow("a destroyed page is skipped") << u"a b c !b <"_s << u"A"_s;
        QTest::newRow("no step between equals") << u"c a b a !b <"_s << u"C"_s;
    }
    void wayThroughPages_endsOnTheRightOne()
    {
        QFETCH(QString, way);
        Pages pages;
        pages.walk(way);
        QTEST(pages.active(), "active");
    }

    void instantChange_isOverWhenTheCallReturns()
    {
        Pages pages(500);
        pages.walk(u"a"_s);
        pages.events.clear();
        pages.page(u"b"_s).activate(true);
        pages.page(u"b"_s).activate(true);
        QCOMPARE(pages.events.size(), 4);
        QVERIFY(pages.events.indexOf(u"A leaves"_s) < pages.events.indexOf(u"A off"_s));
        QVERIFY(!pages.page(u"a"_s).isVisible() && pages.page(u"b"_s).isVisible());
    }

    void changeOfMindOnTheWay_raisesEverySignalOnce()
    {
        Pages pages(60);
        auto &page = pages.page(u"a"_s);
        page.activate();
        page.deactivate();
        page.activate();
        QTRY_VERIFY(pages.events.size() >= 6);
        const QStringList expected{u"A on"_s, u"A there"_s, u"A leaves"_s, u"A off"_s, u"A on"_s, u"A there"_s};
        QCOMPARE(pages.events, expected);
        QCOMPARE(page.presence(), 1.0);
    }

    void entryInAHiddenPlace_waitsUntilItIsSeen()
    {
        Pages pages;
        pages.history.setVisible(false);
        pages.page(u"a"_s).activate();
        QVERIFY(!pages.events.contains(u"A there"_s));
        pages.history.setVisible(true);
        QTRY_VERIFY(pages.events.contains(u"A there"_s));
    }
};

HOUSE_TEST(ViewHistoryTest)
#include "tst_viewhistory.moc"
