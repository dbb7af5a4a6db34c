#include "assets/assetmanager.h"
#include "framework/scenes/stage.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/qmlitem.h"
#include "ui/audio/sounds.h"
#include "ui/buttons/tapplate.h"

#include <QQuickWindow>
#include <QSignalSpy>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class ButtonsTest : public QObject
{
    Q_OBJECT

    QQuickWindow m_window;
    App m_app;
    QQmlEngine m_engine;

    std::unique_ptr<TapPlate> create(const QByteArray &properties)
    {
        return makeItem<TapPlate>(m_engine, m_window.contentItem(),
                                  "TapPlate { width: 100; height: 60; " + properties + " }");
    }
    void tap() { Hand::tap(m_window, {50, 30}); }

private Q_SLOTS:
    void initTestCase()
    {
        m_app.serve(&m_engine);
        m_window.resize(1280, 720);
        m_window.show();
        m_app.add<AudioChannels>();
        m_app.add<AssetManager>();
        m_app.add<Sounds>();
        m_app.add<Stage>().showIn(m_window);
    }

    /// Else the first tap would be the second one on the button before.
    void init() { Hand::tap(m_window, {1000, 600}); }

    void doubleTap_isForWhatWasThere_data()
    {
        QTest::addColumn<QByteArray>("item");
        QTest::newRow("another button takes its place")
            << "TapPlate { width: 100; height: 60; onTapped: { visible = false; next.visible = true } }"
               "TapPlate { id: next; visible: false; width: 100; height: 60; onTapped: ++parent.taps }"_ba;
        QTest::newRow("it says something else")
            << "DefaultButton { width: 100; height: 60; text: 'Collect';"
               "onClicked: if (text === 'Collect') text = 'Play'; else ++parent.taps }"_ba;
        QTest::newRow("a page shows that has no plates")
            << "TapPlate { z: 2; width: 100; height: 60; onTapped: visible = false }"
               "TapPlate { z: 1; width: 300; height: 200; interactable: false; guard: true }"
               "MouseArea { width: 300; height: 200; onPressed: ++parent.taps }"_ba;
    }
    void doubleTap_isForWhatWasThere()
    {
        QFETCH(QByteArray, item);
        const auto ground
            = makeItem<QQuickItem>(m_engine, m_window.contentItem(), "Item { property int taps; " + item + " }");
        tap();
        tap();
        QCOMPARE(ground->property("taps"), 0);
        QTest::qWait(800);
        tap();
        QCOMPARE(ground->property("taps"), 1);
    }

    void tapBesideWhatHasLeft_buysNothing()
    {
        const auto ground = makeItem<QQuickItem>(
            m_engine, m_window.contentItem(),
            "Item { property int taps; TapPlate { width: 100; height: 44; onTapped: visible = false }"
            "TapPlate { y: 44; width: 100; height: 60; costs: true; onTapped: ++parent.taps } }");
        tap();
        Hand::tap(m_window, {50, 60});
        QCOMPARE(ground->property("taps"), 0);
        QTest::qWait(800);
        Hand::tap(m_window, {50, 60});
        QCOMPARE(ground->property("taps"), 1);
    }

    void whoGoesOnTapping_hasNotLooked_butNoButtonStaysDead()
    {
        const auto ground = makeItem<QQuickItem>(
            m_engine, m_window.contentItem(),
            "Item { property int taps; TapPlate { width: 100; height: 60; onTapped: visible = false }"
            "TapPlate { z: -1; width: 100; height: 60; onTapped: ++parent.taps } }");
        QElapsedTimer since;
        since.start();
        while (ground->property("taps") == 0 && since.elapsed() < HouseTest::patience) {
            tap();
            QTest::qWait(200);
        }
        QVERIFY2(since.elapsed() > 1000, "it took the fourth tap");
        QVERIFY2(since.elapsed() < 5000, "it stayed dead");
    }

    void quickTapOnItsNeighbour_counts()
    {
        const auto keys = makeItem<QQuickItem>(
            m_engine, m_window.contentItem(),
            "Row { property int taps; TapPlate { width: 60; height: 60; onTapped: parent.taps++ }"
            "TapPlate { width: 60; height: 60; onTapped: parent.taps++ } }");
        tap();
        Hand::tap(m_window, {70, 30});
        QCOMPARE(keys->property("taps"), 2);
    }

    void quickTapsAtOnePlace_allCount()
    {
        const auto key = create("minTimeBetweenClicks: 0");
        QSignalSpy tapped(key.get(), &TapPlate::tapped);
        for (int i = 0; i < 10; ++i) {
            tap();
            QTest::qWait(20);
        }
        QCOMPARE(tapped.size(), 10);
    }

    /// Steps: "0 down" and "0 up" are a finger's, 3 is on the plate of 0, "cancel" is the system's, and "scene" what
    /// comes or goes.
    void eachPlate_hasItsOwnFinger_data()
    {
        QTest::addColumn<QString>("steps");
        QTest::addColumn<QString>("taps");
        QTest::newRow("beside a thumb that rests") << u"0 down, 1 down, 1 up, 1 down, 1 up"_s << u"0 2"_s;
        QTest::newRow("on the same plate") << u"0 down, 3 down, 3 up, 0 up"_s << u"1 0"_s;
        QTest::newRow("two thumbs") << u"0 down, 1 down, 0 up, 1 up"_s << u"1 1"_s;
        QTest::newRow("a call comes") << u"0 down, cancel, 0 down, 0 up"_s << u"1 0"_s;
        QTest::newRow("a cross that is touched beside a price") << u"2 down, 0 down, 0 up, 2 up"_s << u"1 0"_s;
        QTest::newRow("a scene comes or goes") << u"0 down, 1 down, scene, 1 up, 0 up, 0 down, 0 up"_s << u"1 0"_s;
    }
    void eachPlate_hasItsOwnFinger()
    {
        QFETCH(QString, steps);
        const auto keys
            = makeItem<QQuickItem>(m_engine, m_window.contentItem(),
                                   "Row { property var taps: [0, 0]; spacing: 100; TapPlate { width: 60; "
                                   "height: 60; onTapped: ++parent.taps[0] }"
                                   "TapPlate { width: 60; height: 60; onTapped: ++parent.taps[1] }"
                                   "TapPlate { width: 60; height: 60; yields: true; onTapped: ++parent.taps[1] } }");
        auto fingers = QTest::touchEvent(&m_window, Hand::glass(), false);
        QSet<int> down;
        for (const auto &step : steps.split(u", "_s)) {
            const int finger = step.left(1).toInt();
            const QPoint place(30 + 160 * (finger % 3), 30);
            if (step == u"cancel") {
                QTouchEvent event(QEvent::TouchCancel, Hand::glass());
                QCoreApplication::sendEvent(&m_window, &event);
                down.clear();
                continue;
            }
            if (step == u"scene") {
                m_app.get<Stage>().noticeClosing();
                continue;
            }
            down.remove(finger);
            for (const int other : std::as_const(down))
                fingers.stationary(other);
            if (step.endsWith(u"down")) {
                fingers.press(finger, place);
                down += finger;
            } else {
                fingers.release(finger, place);
            }
            fingers.commit();
        }
        const auto taps = keys->property("taps").value<QJSValue>().toVariant().toList();
        QTEST(taps[0].toString() + u' ' + taps[1].toString(), "taps");
    }

    void fingerThatRestsOnASwitch_whileAnotherTaps_pressesNothing()
    {
        const auto plate = create("holdThreshold: 0");
        QSignalSpy tapped(plate.get(), &TapPlate::tapped);
        auto fingers = QTest::touchEvent(&m_window, Hand::glass(), false);
        for (const bool taps : {false, true}) {
            fingers.press(0, {50, 30}).commit();
            if (taps) {
                fingers.stationary(0).press(1, {600, 400}).commit();
                fingers.stationary(0).release(1, {600, 400}).commit();
            }
            QTest::qWait(1100);
            fingers.release(0, {50, 30}).commit();
            QCOMPARE(tapped.size(), 1); // without another finger it only took its time
        }
    }

    /// Steps: "tap", "hold", "slide" (off, or a new press), "shut", "open", or milliseconds that pass.
    void gate_letsThroughWhatTheFingerMeant_data()
    {
        QTest::addColumn<int>("pause");
        QTest::addColumn<QString>("steps");
        QTest::addColumn<QString>("clicks");
        QTest::newRow("quick taps") << 0 << u"tap tap tap"_s << u"yes yes yes"_s;
        QTest::newRow("too quick") << 1000 << u"tap 500 tap 499 tap 1 tap"_s << u"yes no no yes"_s;
        QTest::newRow("let go after a hold") << 0 << u"hold tap tap"_s << u"no yes"_s;
        QTest::newRow("slid off after a hold") << 0 << u"hold slide tap"_s << u"yes"_s;
        QTest::newRow("a hold starts the pause") << 1000 << u"hold tap 500 tap 500 tap"_s << u"no no yes"_s;
        QTest::newRow("so does a closed button") << 1000 << u"shut tap open 500 tap 500 tap"_s << u"no no yes"_s;
    }
    void gate_letsThroughWhatTheFingerMeant()
    {
        QFETCH(int, pause);
        QFETCH(QString, steps);
        ClickGate gate;
        ClickGate::Time now = std::chrono::steady_clock::now();
        bool open = true;
        QStringList clicks;
        for (const auto &step : steps.split(u' ')) {
            if (step == u"tap")
                clicks += gate.accepts(now, pause * 1ms, open) ? u"yes"_s : u"no"_s;
            else if (step == u"hold")
                gate.hold();
            else if (step == u"slide")
                gate.forgetHold();
            else if (step == u"shut" || step == u"open")
                open = step == u"open";
            else
                now += step.toInt() * 1ms;
        }
        QTEST(clicks.join(u' '), "clicks");
    }

    void longPress_isAHoldAndNoClick()
    {
        const auto plate = create("holdThreshold: 0.05");
        QSignalSpy held(plate.get(), &TapPlate::holdDown);
        QSignalSpy tapped(plate.get(), &TapPlate::tapped);
        Hand::press(m_window, {50, 30});
        QVERIFY(held.wait(HouseTest::patience));
        Hand::release(m_window, {50, 30});
        QCOMPARE(tapped.size(), 0);
        tap();
        QCOMPARE(tapped.size(), 1);
    }

    void swipeAtTheEndOfAList_isNoTap_data()
    {
        QTest::addColumn<QByteArray>("ground");
        QTest::addColumn<int>("taps");
        QTest::newRow("a list") << "Flickable { boundsBehavior: Flickable.StopAtBounds; contentWidth: 900;"_ba << 0;
        QTest::newRow("one that doesn't scroll") << "Flickable { interactive: false;"_ba << 1;
        QTest::newRow("none") << "Item {"_ba << 1;
    }
    void swipeAtTheEndOfAList_isNoTap()
    {
        QFETCH(QByteArray, ground);
        const auto item = makeItem<QQuickItem>(m_engine, m_window.contentItem(),
                                               ground
                                                   + "id: ground; property int taps; width: 600; height: 60\n"
                                                     "TapPlate { width: 300; height: 60; onTapped: ++ground.taps } }");
        Hand::press(m_window, {50, 30});
        for (const int x : {60, 80, 100})
            Hand::move(m_window, {x, 30});
        Hand::release(m_window, {100, 30});
        QTEST(item->property("taps").toInt(), "taps");
    }

    void tapThatStopsAList_wantsNothingElse()
    {
        const auto item = makeItem<QQuickItem>(
            m_engine, m_window.contentItem(),
            "Flickable { id: ground; property int taps; width: 600; height: 60; contentWidth: 9000\n"
            "TapPlate { width: 9000; height: 60; onTapped: ++ground.taps } }");
        QMetaObject::invokeMethod(item.get(), "flick", Q_ARG(qreal, -2000), Q_ARG(qreal, 0));
        QTRY_VERIFY(item->property("contentX").toReal() > 50);
        tap();
        tap(); // nobody has looked by then
        QCOMPARE(item->property("taps").toInt(), 0);
        QVERIFY(!item->property("moving").toBool());
        QTest::qWait(600);
        tap();
        QCOMPARE(item->property("taps").toInt(), 1);
    }

    void buttonDisabledWhileHeld_staysQuiet()
    {
        const auto plate = create("holdThreshold: 0.05");
        QSignalSpy held(plate.get(), &TapPlate::holdDown);
        Hand::press(m_window, {50, 30});
        plate->setInteractable(false);
        QVERIFY(!plate->isPressed());
        QVERIFY(!held.wait(100));
        Hand::release(m_window, {50, 30});
    }

    void triggerOnce_takesOneClickUntilItIsRevived()
    {
        const auto plate = create("triggerOnce: true");
        QSignalSpy tapped(plate.get(), &TapPlate::tapped);
        tap();
        tap();
        plate->click();
        QCOMPARE(tapped.size(), 1);
        plate->setInteractable(true);
        tap();
        QCOMPARE(tapped.size(), 2);
    }

    void hiddenButton_goesAfterItsClickAndComesBackWhole()
    {
        const auto plate = create("hideOnClick: true; scale: 0.8");
        bool hiddenInClick = true;
        connect(plate.get(), &TapPlate::tapped, this, [&] { hiddenInClick = plate->isHidden(); });
        tap();
        QVERIFY(!hiddenInClick);
        const auto size = [&] { return qRound(plate->mapRectToScene(plate->boundingRect()).width()); };
        QTRY_VERIFY(!plate->isVisible());
        plate->setHidden(false);
        QTRY_COMPARE(size(), 80);
        plate->setHidden(true);
        QTest::qWait(50);
        plate->setHidden(false);
        QTRY_COMPARE(size(), 80);
        QVERIFY(plate->isVisible());
    }

    void buttonTouchedWhileItFliesIn_endsInItsSize()
    {
        const auto plate = create("scale: 0.5");
        Hand::press(m_window, {50, 30});
        plate->setScale(1);
        QTest::qWait(50);
        Hand::release(m_window, {50, 30});
        QTest::qWait(600);
        QTRY_COMPARE(qRound(plate->mapRectToScene(plate->boundingRect()).width()), 100);
    }

    /// Seen by the complaint about a sound that there isn't.
    void click_soundsAfterItsSignal()
    {
        const auto plate = create("clickSoundAddress: \"no/sound\"");
        connect(plate.get(), &TapPlate::tapped, this, [] {
            QTest::ignoreMessage(QtCriticalMsg, "Addressable does not exist in ResourceLocationDatabase: no/sound");
        });
        tap();
    }

    void buttonThatIsDeletedByItsClick_doesNoHarm()
    {
        auto plate = create("hideOnClick: true");
        connect(plate.get(), &TapPlate::tapped, &m_window, [&] { plate.reset(); });
        plate->click();
        QVERIFY(!plate);
    }
};

HOUSE_TEST(ButtonsTest)
#include "tst_buttons.moc"
