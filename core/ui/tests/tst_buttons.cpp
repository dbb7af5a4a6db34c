#include "assets/assetmanager.h"
#include "framework/scenes/stage.h"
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
    void tap() { QTest::mouseClick(&m_window, Qt::LeftButton, {}, {50, 30}); }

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
    void init() { QTest::qWait(600); }

    void doubleTap_isForWhatWasThere_data()
    {
        QTest::addColumn<QByteArray>("item");
        QTest::newRow("another button takes its place")
            << "TapPlate { width: 100; height: 60; onTapped: { visible = false; next.visible = true } }"
               "TapPlate { id: next; visible: false; width: 100; height: 60; onTapped: ++parent.taps }"_ba;
        QTest::newRow("it says something else")
            << "DefaultButton { width: 100; height: 60; text: 'Collect';"
               "onClicked: if (text === 'Collect') text = 'Play'; else ++parent.taps }"_ba;
    }
    void doubleTap_isForWhatWasThere()
    {
        QFETCH(QByteArray, item);
        const auto ground
            = makeItem<QQuickItem>(m_engine, m_window.contentItem(), "Item { property int taps; " + item + " }");
        tap();
        tap();
        QCOMPARE(ground->property("taps"), 0);
        QTest::qWait(600);
        tap();
        QCOMPARE(ground->property("taps"), 1);
    }

    void quickTapOnItsNeighbour_counts()
    {
        const auto keys = makeItem<QQuickItem>(
            m_engine, m_window.contentItem(),
            "Row { property int taps; TapPlate { width: 60; height: 60; onTapped: parent.taps++ }"
            "TapPlate { width: 60; height: 60; onTapped: parent.taps++ } }");
        tap();
        QTest::mouseClick(&m_window, Qt::LeftButton, {}, {70, 30});
        QCOMPARE(keys->property("taps"), 2);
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
        QTest::mousePress(&m_window, Qt::LeftButton, {}, {50, 30});
        QVERIFY(held.wait(HouseTest::patience));
        QTest::mouseRelease(&m_window, Qt::LeftButton, {}, {50, 30});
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
        QTest::mousePress(&m_window, Qt::LeftButton, {}, {50, 30});
        for (const int x : {60, 80, 100})
            QTest::mouseMove(&m_window, {x, 30});
        QTest::mouseRelease(&m_window, Qt::LeftButton, {}, {100, 30});
        QTEST(item->property("taps").toInt(), "taps");
    }

    void buttonDisabledWhileHeld_staysQuiet()
    {
        const auto plate = create("holdThreshold: 0.05");
        QSignalSpy held(plate.get(), &TapPlate::holdDown);
        QTest::mousePress(&m_window, Qt::LeftButton, {}, {50, 30});
        plate->setInteractable(false);
        QVERIFY(!plate->isPressed());
        QVERIFY(!held.wait(100));
        QTest::mouseRelease(&m_window, Qt::LeftButton, {}, {50, 30});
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
        QTest::mousePress(&m_window, Qt::LeftButton, {}, {50, 30});
        plate->setScale(1);
        QTest::qWait(50);
        QTest::mouseRelease(&m_window, Qt::LeftButton, {}, {50, 30});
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
