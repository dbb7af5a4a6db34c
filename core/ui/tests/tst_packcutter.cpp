/*
 * Sends mouse and touch gestures across a SwipeCutter and counts its cut and opened signals. Apart
 * from the accessible action, which needs no window, every test builds a fresh window and cutter
 * and lays them out with show. The spies are attached before the gestures, as they record only
 * what is emitted after that.
 */
#include "framework/scenes/stage.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "ui/cutter/swipecutter.h"

#include <QQuickWindow>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

using Way = QList<QPointF>;

// The cutter fills the window, so both share the same coordinates. The pack covers x 100 to 300
// and y 100 to 400.
static void show(QQuickWindow &window, SwipeCutter &cutter)
{
    window.resize(500, 500);
    cutter.setSize({500, 500});
    cutter.setPack({100, 100, 200, 300});
    window.show();
}

class PackCutterTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    /// The pack lies at 100, 100 and is 200 x 300.
    void aSwipe_cutsWhatItCrosses_data()
    {
        QTest::addColumn<Way>("way");
        QTest::addColumn<int>("cuts");
        QTest::addColumn<bool>("opens");
        QTest::newRow("across the top") << Way{{50, 150}, {200, 150}, {350, 150}} << 1 << true;
        QTest::newRow("so fast that no point lies on it") << Way{{50, 130}, {350, 160}} << 1 << true;
        QTest::newRow("across the lower half") << Way{{50, 330}, {200, 330}, {350, 330}} << 1 << true;
        // The way enters through the left edge near y 134 and leaves through the top near x 137.
        // That is a cut, but it takes off only a corner, so the pack stays closed.
        QTest::newRow("over a corner") << Way{{50, 170}, {120, 120}, {180, 50}} << 1 << false;
        QTest::newRow("over both corners")
            << Way{{50, 170}, {120, 120}, {200, 40}, {280, 120}, {350, 190}} << 2 << false;
        // Eight upright cuts come first, from x 199 to x 298, joined by moves above or below the
        // pack. The part to their right is always the wider one: 199 splits 200 into 99 and 101,
        // and 298 splits the last 3 into 1 and 2. The ninth cut runs back across at y 150.
        QTest::newRow("across the sliver that others have left")
            << Way{{50, 50},   {199, 50},  {199, 450}, {249, 450}, {249, 50},  {274, 50}, {274, 450},
                   {286, 450}, {286, 50},  {292, 50},  {292, 450}, {295, 450}, {295, 50}, {297, 50},
                   {297, 450}, {298, 450}, {298, 50},  {350, 50},  {350, 150}, {50, 150}}
            << 9 << true;
        QTest::newRow("begun on the pack") << Way{{200, 150}, {350, 150}} << 1 << true;
        // A way that enters but does not come out again cuts nothing.
        QTest::newRow("ended on the pack") << Way{{50, 150}, {200, 150}} << 0 << false;
        QTest::newRow("past it") << Way{{50, 50}, {350, 60}} << 0 << false;
    }
    void aSwipe_cutsWhatItCrosses()
    {
        QFETCH(const Way, way);
        QQuickWindow window;
        SwipeCutter cutter(window.contentItem());
        show(window, cutter);
        QSignalSpy cut(&cutter, &SwipeCutter::cut);
        QSignalSpy opened(&cutter, &SwipeCutter::opened);

        QTest::mousePress(&window, Qt::LeftButton, {}, way.first().toPoint());
        for (const auto &point : way.mid(1))
            QTest::mouseMove(&window, point.toPoint());
        QTest::mouseRelease(&window, Qt::LeftButton, {}, way.last().toPoint());

        // QTEST compares with the column's exact type, hence the cast to int.
        QTEST(int(cut.size()), "cuts");
        QTEST(!opened.isEmpty(), "opens");
    }

    void aMouse_cutsWithoutAButton_andAFingerBegunOnThePack_doesNot()
    {
        QQuickWindow window;
        SwipeCutter cutter(window.contentItem());
        show(window, cutter);
        QSignalSpy opened(&cutter, &SwipeCutter::opened);

        const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
        // Each temporary sequence sends its event when it is destroyed, at the end of the
        // statement.
        QTest::touchEvent(&window, screen.get()).press(0, {200, 150});
        QTest::touchEvent(&window, screen.get()).move(0, {350, 150});
        QTest::touchEvent(&window, screen.get()).release(0, {350, 150});
        QCOMPARE(opened.size(), 0);

        for (const auto &point : {QPoint(50, 150), {200, 150}, {350, 150}})
            QTest::mouseMove(&window, point);
        QTRY_COMPARE(opened.size(), 1);
    }

    void aFinger_cutsBesideAThumbThatRests()
    {
        QQuickWindow window;
        SwipeCutter cutter(window.contentItem());
        show(window, cutter);
        QSignalSpy opened(&cutter, &SwipeCutter::opened);

        // Automatic sending is off, so that each commit puts both fingers into one event. The
        // resting thumb has to be named as stationary every time.
        auto fingers = QTest::touchEvent(&window, Hand::glass(), false);
        fingers.press(0, {20, 450}).commit();
        fingers.stationary(0).press(1, {50, 150}).commit();
        fingers.stationary(0).move(1, {350, 150}).commit();
        fingers.stationary(0).release(1, {350, 150}).commit();
        QCOMPARE(opened.size(), 1);
        fingers.release(0, {20, 450}).commit();
    }

    /// The pack drops in, and bounces. Every frame tells where the mouse is.
    void aPackThatMovesPastAMouse_staysWhole()
    {
        QQuickWindow window;
        SwipeCutter cutter(window.contentItem());
        show(window, cutter);
        QVERIFY(QTest::qWaitForWindowExposed(&window));
        QSignalSpy cut(&cutter, &SwipeCutter::cut);

        for (const int x : {50, 200})
            QTest::mouseMove(&window, {x, 450});
        // The mouse rests at 200, 450. With the cutter at y 0 the pack ends at 400, above the
        // mouse; at y 100 it ends at 500 and lies under it. The edge so passes the pointer in both
        // directions, and neither may count as a swipe.
        for (const int y : {0, 100, 0, 100, 100, 100}) { // its lower edge passes the mouse
            cutter.setY(y);
            QTest::qWait(50);
        }
        QCOMPARE(cut.size(), 0);
    }

    void theAccessibleAction_opensThePackOnce()
    {
        SwipeCutter cutter;
        cutter.setPack({0, 0, 200, 300});
        QSignalSpy opened(&cutter, &SwipeCutter::opened);
        cutter.cutOpen();
        cutter.cutOpen();
        QCOMPARE(opened.size(), 1);
    }
};

HOUSE_TEST(PackCutterTest)
#include "tst_packcutter.moc"
