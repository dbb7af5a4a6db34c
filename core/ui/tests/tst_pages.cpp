/*
 * Checks the helpers that pages are built from: scrolling to a child, nested lists, counting
 * corners on screen, fading out and the gate that waits for pictures. The window, app and engine
 * are shared and set up once in initTestCase, while the items under test are made anew for each
 * data row. QML snippets expose their state as properties, which the tests read back, waiting with
 * QTRY where an animation or a load has to finish first.
 */
#include "assets/assetmanager.h"
#include "framework/features/teasers.h"
#include "framework/scenes/stage.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/qmlitem.h"
#include "ui/pages/loadgate.h"
#include "ui/pages/onscreen.h"

#include <QQuickWindow>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

class PagesTest : public QObject
{
    Q_OBJECT

    QQuickWindow m_window;
    App m_app;
    QQmlEngine m_engine;

    // Takes a QString so that rows can fill in placeholders with arg before the text is turned
    // into UTF-8. The caller owns the item.
    std::unique_ptr<QQuickItem> create(const QString &qml)
    {
        return makeItem(m_engine, m_window.contentItem(), qml.toUtf8());
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_app.serve(&m_engine);
        m_window.resize(400, 300);
        m_window.show();
        m_app.add<AssetManager>();
        m_app.add<TeaserManager>();
        m_app.add<Stage>().showIn(m_window);
    }

    /// The view is 100 x 100, its contents 500 x 500; the child, 20 x 20, stands at 200, 300.
    void scrolling_bringsTheChildToItsPlace_data()
    {
        QTest::addColumn<QString>("direction");
        QTest::addColumn<QString>("child");
        QTest::addColumn<QString>("place");
        QTest::addColumn<QPointF>("position");
        const auto both = u"HorizontalAndVerticalFlick"_s;
        QTest::newRow("upper left") << both << u"child"_s << u"UpperLeft, 0, 0"_s << QPointF(200, 300);
        // The middles of child and view meet: 200 + 10 - 50 = 160 and 300 + 10 - 50 = 260. In the
        // next row the lower right corners meet: 200 + 20 - 100 = 120 and 300 + 20 - 100 = 220.
        QTest::newRow("middle") << both << u"child"_s << u"MiddleCentre, 0, 0"_s << QPointF(160, 260);
        QTest::newRow("lower right") << both << u"child"_s << u"LowerRight, 0, 0"_s << QPointF(120, 220);
        // The child shall stand 5 right of and 10 below the corner, so the contents scroll that
        // much less: 200 - 5 = 195 and 300 - 10 = 290.
        QTest::newRow("offsets go right and down") << both << u"child"_s << u"UpperLeft, 5, 10"_s << QPointF(195, 290);
        // The axis that cannot be flicked keeps its start value, here 7 and in the next row 9. As
        // neither is 0, a reset to the origin would be noticed.
        QTest::newRow("only down") << u"VerticalFlick"_s << u"child"_s << u"UpperLeft, 0, 0"_s << QPointF(7, 300);
        QTest::newRow("only across") << u"HorizontalFlick"_s << u"child"_s << u"UpperLeft, 0, 0"_s << QPointF(200, 9);
        // The child stands at 480, but the contents end at 500 and the view takes 100 of them, so
        // scrolling stops at 400.
        QTest::newRow("as far as it goes") << both << u"last"_s << u"UpperLeft, 0, 0"_s << QPointF(400, 400);
        QTest::newRow("no child") << both << u"null"_s << u"UpperLeft, 0, 0"_s << QPointF(7, 9);
    }
    void scrolling_bringsTheChildToItsPlace()
    {
        QFETCH(QString, direction);
        QFETCH(QString, child);
        QFETCH(QString, place);
        const auto view
            = create(u"Flickable {\n"
                     u"id: list\n"
                     u"width: 100; height: 100; contentWidth: 500; contentHeight: 500; contentX: 7; contentY: 9\n"
                     u"flickableDirection: Flickable.%1\n"
                     u"property int arrivals: 0\n"
                     u"function scroll() { scrolling.scrollToChild(%2, ScrollTo.%3, () => ++arrivals) }\n"
                     u"function snap() { scrolling.snapToChild(%2, ScrollTo.%3) }\n"
                     u"ScrollTo { id: scrolling; view: list; duration: 50 }\n"
                     u"Item { id: child; x: 200; y: 300; width: 20; height: 20 }\n"
                     u"Item { id: last; x: 480; y: 480; width: 20; height: 20 }\n"
                     u"}\n"_s.arg(direction, child, place));
        const auto position
            = [&] { return QPointF(view->property("contentX").toReal(), view->property("contentY").toReal()); };
        QMetaObject::invokeMethod(view.get(), "scroll");
        // Without a child the callback must not run. The count is then 0 from the start, and the
        // position is checked without a wait.
        QTRY_COMPARE(view->property("arrivals").toInt(), child == u"null" ? 0 : 1);
        QTEST(position(), "position");
        // The scroll has already reached the goal. Without going back to the start, a snap that
        // did nothing would pass too.
        view->setProperty("contentX", 7);
        view->setProperty("contentY", 9);
        QMetaObject::invokeMethod(view.get(), "snap");
        QTEST(position(), "position");
    }

    /// A strip that goes sideways lies in a list that goes down. A gesture belongs to one of them to its end.
    void nestedLists_shareOneFinger_data()
    {
        QTest::addColumn<QPoint>("first");
        QTest::addColumn<QPoint>("then");
        QTest::addColumn<bool>("moves list");
        QTest::newRow("up") << QPoint(0, -60) << QPoint(0, -20) << true;
        // The turn comes after 60 pixels upwards, when the list already holds the gesture. The
        // sideways part must then leave the strip where it is.
        QTest::newRow("up, then sideways") << QPoint(0, -60) << QPoint(-60, 0) << true;
        QTest::newRow("sideways") << QPoint(-60, 0) << QPoint(-20, 0) << false;
        QTest::newRow("sideways, then up") << QPoint(-60, 0) << QPoint(0, -60) << false;
    }
    void nestedLists_shareOneFinger()
    {
        QFETCH(QPoint, first);
        QFETCH(QPoint, then);
        const auto list = create(u"Flickable {\n"
                                 "id: list; width: 300; height: 200; contentHeight: 900\n"
                                 "property bool hasMoved: contentY > 0\n"
                                 "property bool stripHasMoved: strip.contentX > 0\n"
                                 "TeaserList { id: strip; width: 300; height: 200; orientation: ListView.Horizontal\n"
                                 "model: 5; delegate: TapPlate { width: 280; height: 200; clickSound: false } }\n"
                                 "}"_s);
        QPoint finger(200, 150);
        Hand::press(m_window, finger);
        for (const auto way : {first, then}) {
            // Each way is split into ten equal moves, such as 6 pixels at a time for 60. All
            // distances are multiples of 10, so nothing is lost in rounding.
            for (int step = 0; step < 10; ++step)
                Hand::move(m_window, finger += way / 10, 5);
        }
        Hand::release(m_window, finger);
        QTEST(list->property("hasMoved").toBool(), "moves list");
        // Exactly one of the two may have moved: this fails both when they move together and when
        // neither does.
        QCOMPARE(list->property("stripHasMoved").toBool(), !list->property("hasMoved").toBool());
    }

    void cornersOnScreen_areCounted_data()
    {
        QTest::addColumn<QRect>("area");
        QTest::addColumn<int>("corners");
        // The corners lie exactly on the borders of the 400 x 300 window, and these still count as
        // on screen.
        QTest::newRow("whole screen") << QRect(0, 0, 400, 300) << 4;
        QTest::newRow("over one edge") << QRect(-10, 10, 50, 50) << 2;
        // Only the upper left corner, at 390, 290, is inside; the others lie beyond x 400 or y
        // 300.
        QTest::newRow("over a corner") << QRect(390, 290, 50, 50) << 1;
        QTest::newRow("outside") << QRect(500, 0, 50, 50) << 0;
    }
    void cornersOnScreen_areCounted()
    {
        QFETCH(QRect, area);
        QQuickItem item;
        item.setParentItem(m_window.contentItem());
        item.setPosition(area.topLeft());
        item.setSize(area.size());
        QTEST(OnScreen::countCornersVisible(&item), "corners");
    }

    void fadedOutItem_isHiddenAndKeepsItsLook()
    {
        // The opacity starts at 0.8 and not at 1, so that putting back full opacity would be
        // caught. The second start falls into the running fade and must not spoil the value to be
        // restored.
        const auto item = create(u"Item { id: hint; opacity: 0.8; FadeOut { id: fade; target: hint; duration: 40 }"
                                 "function hide() { fade.start(); fade.start() } }"_s);
        QMetaObject::invokeMethod(item.get(), "hide");
        QTRY_VERIFY(!item->isVisible());
        QCOMPARE(item->opacity(), 0.8);
    }

    void gate_opensWithItsVisiblePicturesOrAfterItsTime_data()
    {
        QTest::addColumn<QString>("contents");
        QTest::addColumn<bool>("soon");
        // True means that the gate opens by itself, false that only the time limit opens it. A
        // missing picture, a hidden one and one destroyed while the gate waits must not hold it
        // up.
        QTest::newRow("nothing to wait for") << QString() << true;
        QTest::newRow("a picture") << u"SkinableImage { width: 30; height: 30; address: 'icons/gem' }"_s << true;
        QTest::newRow("no such picture") << u"SkinableImage { width: 30; height: 30; address: 'icons/none' }"_s << true;
        QTest::newRow("a package") << u"SkinableImage { width: 30; height: 30; address: 'later/art' }"_s << false;
        QTest::newRow("a hidden one")
            << u"SkinableImage { visible: false; width: 30; height: 30; address: 'later/art' }"_s << true;
        QTest::newRow("one that goes")
            << u"SkinableImage { width: 30; height: 30; address: 'later/art'; Timer { running: true; interval: 50; onTriggered: parent.destroy() } }"_s
            << true;
    }
    void gate_opensWithItsVisiblePicturesOrAfterItsTime()
    {
        QFETCH(QString, contents);
        auto &assets = m_app.get<AssetManager>();
        // Changes a copy of the catalog and sets it as a whole. This runs for every row; from the
        // second on, replace puts the same entry in again.
        auto catalog = *assets.catalog();
        catalog.replace(u"dravo"_s, u"later/art"_s, {.package = u"later"_s});
        assets.setCatalog(catalog);
        QFETCH(bool, soon);
        // A minute is far longer than QTRY_VERIFY waits by default, so a gate that opens in time
        // did not open because of the limit. With 300 ms the limit itself is under test.
        const int limit = soon ? 60'000 : 300;
        QElapsedTimer time;
        // The clock starts before the item exists, so the time measured cannot be shorter than
        // what the gate has waited.
        time.start();
        const auto view = create(
            u"Item { LoadGate.timeLimit: %1; property bool shown: LoadGate.isOpen; %2 }"_s.arg(limit).arg(contents));
        // Even with nothing to wait for, the gate is still closed right after creation and opens a
        // little later.
        QVERIFY(!view->property("shown").toBool());
        QTRY_VERIFY(view->property("shown").toBool());
        QVERIFY(soon || time.elapsed() >= limit);
    }
};

HOUSE_TEST(PagesTest)
#include "tst_pages.moc"
