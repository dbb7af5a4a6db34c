#include "assets/assetmanager.h"
#include "assets/paint/canvas.h"
#include "foundation/richtext.h"
#include "framework/scenes/dragshield.h"
#include "framework/scenes/stage.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/qmlitem.h"
#include "ui/buttons/buttonbase.h"
#include "ui/painted/artprovider.h"
#include "ui/painted/skeletongraphic.h"

#include <QQuickWindow>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

class ControlsTest : public QObject
{
    Q_OBJECT

    QQuickWindow m_window;
    App m_app;
    QQmlEngine m_engine;

    /// An item from QML text, in the window.
    std::unique_ptr<QQuickItem> create(const QString &qml)
    {
        return makeItem(m_engine, m_window.contentItem(), qml.toUtf8());
    }
    void drag(QPoint from, QPoint to)
    {
        Hand::press(m_window, from);
        Hand::move(m_window, to);
        Hand::release(m_window, to);
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_app.serve(&m_engine);
        m_window.resize(1280, 720);
        m_window.show();
        m_app.add<AssetManager>();
        m_app.add<DragShield>(m_window);
        m_app.add<Stage>().showIn(m_window);
    }

    void popup_whoseSceneGoesWhileItFades_saysNothing()
    {
        const auto scene = create(u"Item { Popup { name: \"x\"; width: 99; height: 99; fadeTime: .001 } }"_s);
        QVERIFY(QMetaObject::invokeMethod(scene->childItems().first(), "popUp"));
        QSignalSpy frames(&m_window, &QQuickWindow::frameSwapped);
        for (int frame = 0; frame < 3; ++frame) {
            m_window.update();
            QVERIFY(frames.wait(HouseTest::patience));
        }
        QTest::failOnWarning(QRegularExpression(u"invalid context"_s));
    }

    void button_holdsItsText_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<int>("width");
        QTest::addColumn<int>("leastSize");
        QTest::newRow("short") << u"OK"_s << 160 << 23;
        QTest::newRow("a little too long") << u"Weiterspielen"_s << 160 << 18;
        QTest::newRow("two lines") << u"Kostenlos weiterspielen"_s << 170 << 15;
        QTest::newRow("three lines") << u"Jetzt sofort und kostenlos weiterspielen"_s << 170 << 11;
        QTest::newRow("one endless word") << u"Geschwindigkeitsbegrenzung"_s << 200 << 11;
    }
    void button_holdsItsText()
    {
        QFETCH(QString, text);
        QFETCH(int, width);
        QFETCH(int, leastSize);
        const auto item = create(u"DefaultButton { text: \"%1\"; width: %2; height: 56 }"_s.arg(text).arg(width));
        const auto *button = qobject_cast<ButtonBase *>(item.get());
        const auto *label = button->label();
        QVERIFY2(label->property("contentWidth").toReal() <= width - 20, "too wide");
        QVERIFY2(label->property("contentHeight").toReal() <= 56, "too high");
        QVERIFY2(button->letterSize() >= leastSize, QByteArray::number(button->letterSize()));
    }

    void caption_shrinksIntoItsRoom_butANameOnlyALittle()
    {
        const auto inkOf = [this](const char *more) {
            const auto caption
                = create(uR"(Caption { x: 100; y: 100; color: "black"; size: 40; text: "HHHHHHHHHHHHHHHH"; %1 })"_s.arg(
                    QLatin1StringView(more)));
            const auto picture = m_window.grabWindow();
            QRect ink;
            for (int y = 0; y < 200; ++y) {
                for (int x = 0; x < 800; ++x)
                    ink |= picture.pixelColor(x, y).lightness() < 128 ? QRect(x, y, 1, 1) : QRect();
            }
            return ink;
        };
        const auto free = inkOf(""), shrunk = inkOf("width: 150"), name = inkOf("width: 150; elides: true");
        QVERIFY(free.width() > 300);
        QVERIFY(QRect(100, 0, 151, 200).contains(shrunk | name));
        QVERIFY(shrunk.height() < free.height() * 0.55);
        QVERIFY(name.height() > free.height() * 0.95);
    }

    /// A plate that grows gets a middle, which has to lie where the plate does.
    void barThatFills_staysInItsPlace()
    {
        const auto bar = create(u"ProgressBar { x: 400; y: 300; height: 24; moveSpeed: 0 }"_s);
        const auto empty = m_window.grabWindow();
        bar->setProperty("progress", 1);
        QTRY_COMPARE(bar->property("shown").toReal(), 1.0);
        const auto full = m_window.grabWindow();
        const QRect corner(0, 0, 300, 200), place(400, 300, 200, 24);
        QVERIFY(full.copy(place) != empty.copy(place));
        QCOMPARE(full.copy(corner), empty.copy(corner));
    }

    void smallButton_answersInTheSizeOfAFinger()
    {
        const auto item = create(u"TapPlate { x: 100; y: 100; width: 20; height: 20 }"_s);
        QSignalSpy tapped(item.get(), SIGNAL(tapped()));
        Hand::tap(m_window, {90, 131});
        QCOMPARE(tapped.size(), 1);
        Hand::tap(m_window, {86, 110});
        QCOMPARE(tapped.size(), 1);
    }

    void fingerThatSlidesOff_tapsNothing()
    {
        const auto item = create(u"TapPlate { width: 100; height: 60 }"_s);
        QSignalSpy tapped(item.get(), SIGNAL(tapped()));
        QSignalSpy canceled(item.get(), SIGNAL(canceled()));
        drag({50, 30}, {300, 30});
        QCOMPARE(tapped.size(), 0);
        QCOMPARE(canceled.size(), 1);
        QVERIFY(!item->property("pressed").toBool());
    }

    /// Qt tells lower numbers first.
    void listThatIsDragged_followsNoOtherFinger_data()
    {
        QTest::addColumn<int>("own");
        QTest::addColumn<int>("other");
        QTest::newRow("told after its own") << 0 << 1;
        QTest::newRow("told before its own") << 1 << 0;
    }
    void listThatIsDragged_followsNoOtherFinger()
    {
        QFETCH(const int, own);
        QFETCH(const int, other);
        const auto list = create(u"Flickable { width: 900; height: 300; contentWidth: 3000\n"
                                 "TapPlate { width: 3000; height: 300 } }"_s);
        auto fingers = QTest::touchEvent(&m_window, Hand::glass(), false);
        fingers.press(own, {800, 100}).commit();
        for (int x = 790; x >= 400; x -= 10) {
            fingers.move(own, {x, 100});
            if (x == 600)
                fingers.press(other, {200, 200});
            else if (x < 600)
                fingers.stationary(other);
            fingers.commit();
            QTest::qWait(16);
            const qreal behind = 800 - x - list->property("contentX").toReal();
            QVERIFY2(behind >= 0 && behind <= 50, QByteArray::number(x));
        }
        fingers.release(own, {400, 100}).stationary(other).commit();
        fingers.release(other, {200, 200}).commit();
        QTRY_VERIFY(!list->property("moving").toBool());
    }

    void besideAListThatIsDragged_allElseIsHeard_andItsDragEnds_data()
    {
        QTest::addColumn<QString>("by");
        QTest::newRow("by a call") << u"call"_s;
        QTest::newRow("by a call while a button is pressed") << u"press call"_s;
        QTest::newRow("by another scene") << u"scene"_s;
    }
    void besideAListThatIsDragged_allElseIsHeard_andItsDragEnds()
    {
        QFETCH(const QString, by);
        const auto ground
            = create(u"Item { property int taps: 0; width: 900; height: 300\n"
                     "ListView { width: 600; height: 300; model: 9; orientation: ListView.Horizontal\n"
                     "snapMode: ListView.SnapOneItem; highlightRangeMode: ListView.StrictlyEnforceRange\n"
                     "delegate: TapPlate { width: 600; height: 300; onTapped: ground.taps += 10 } }\n"
                     "id: ground; TapPlate { x: 700; width: 200; height: 300; onTapped: ++ground.taps } }"_s);
        auto *list = ground->childItems().first();
        auto fingers = QTest::touchEvent(&m_window, Hand::glass(), false);
        fingers.press(0, {500, 100}).commit();
        for (int x = 480; x >= 300; x -= 20) {
            fingers.move(0, {x, 100}).commit();
            QTest::qWait(16);
        }
        fingers.stationary(0).press(1, {800, 100}).commit();
        fingers.stationary(0).release(1, {800, 100}).commit();
        QCOMPARE(ground->property("taps").toInt(), 1);
        QVERIFY(list->property("contentX").toReal() > 50);
        if (by.startsWith(u"press"))
            fingers.stationary(0).press(1, {800, 100}).commit();
        if (by.endsWith(u"call")) {
            QTouchEvent call(QEvent::TouchCancel, Hand::glass());
            QCoreApplication::sendEvent(&m_window, &call);
        } else {
            list->setVisible(false);
            fingers.release(0, {300, 100}).commit();
            list->setVisible(true);
        }
        QTRY_VERIFY(!list->property("moving").toBool());
        QCOMPARE(std::fmod(list->property("contentX").toReal(), 600), 0);
        Hand::tap(m_window, {300, 100});
        QCOMPARE(ground->property("taps").toInt(), 11);
    }

    void listInAList_keepsTheFinger()
    {
        const auto outer = create(u"Flickable { width: 400; height: 300; contentHeight: 900\n"
                                  "Flickable { width: 400; height: 200; contentHeight: 600; TapArea {} } }"_s);
        const auto *inner = outer->property("contentItem").value<QQuickItem *>()->childItems().first();
        Hand::press(m_window, {200, 150});
        for (int y = 140; y > 60; y -= 10)
            Hand::move(m_window, {200, y}, 16);
        Hand::release(m_window, {200, 60});
        QVERIFY(inner->property("contentY").toReal() > 0);
        QCOMPARE(outer->property("contentY").toReal(), 0);
    }

    void label_showsTrustedTagsAndNoOthers()
    {
        const auto label = create(u"Label { text: 'one' }"_s);
        const auto linesOf = [&](const QString &text) {
            const auto line = create(u"Label { text: 'x' }"_s)->height();
            label->setProperty("text", text);
            return qRound(label->height() / line);
        };
        QVERIFY(label->width() > 0);
        const auto name = u"Eve<br><img src='http://a.example/'>"_s;
        QCOMPARE(linesOf(RichText::trusted(u"one<br>two "_s) + name), 2);
        QCOMPARE(linesOf(name), 1);
        QCOMPARE(label->property("textFormat").toInt(), int(Qt::PlainText));
        const auto button = create(u"DefaultButton { text: Markup.trusted('<b>Go</b><br>on') + '<b>' }"_s);
        QCOMPARE(button->property("letters").toString().toUpper(), u"GO ON<B>"_s);
    }

    void label_breaksNoLineWithinAnEmail()
    {
        const auto item = create(uR"(Item {
            readonly property bool unchanged: wide.implicitWidth === word.implicitWidth
            readonly property bool whole: narrow.contentWidth === word.implicitWidth
            Text { id: word; text: "e-mail"; font: wide.font }
            Label { id: wide; text: "e-mail" }
            Paragraph { id: narrow; text: "My e-mail"; width: word.implicitWidth + 1; font: wide.font }
        })"_s);
        QVERIFY(item->property("unchanged").toBool());
        QVERIFY(item->property("whole").toBool());
    }

    void shutButton_takesNoTapAndLetsNoneThrough_data()
    {
        QTest::addColumn<QString>("button");
        QTest::addColumn<QString>("taps"); // of the button and of the card below, after two
        QTest::newRow("disabled") << u"DefaultButton { disabled: true; interactable: true"_s << u"0 0"_s;
        QTest::newRow("not interactable") << u"IconButton { name: 'x'; interactable: false"_s << u"0 0"_s;
        QTest::newRow("spent") << u"TapPlate { triggerOnce: true"_s << u"1 0"_s;
        QTest::newRow("a mere picture") << u"TapPlate { interactable: false"_s << u"0 2"_s;
    }
    void shutButton_takesNoTapAndLetsNoneThrough()
    {
        QFETCH(QString, button);
        Hand::tap(m_window, {1000, 600}); // else it would be a double tap on the card before
        const auto card = create(u"TapPlate { id: card; width: 200; height: 200; onTapped: ++below\n"
                                 "property int above; property int below; property string taps: above + ' ' + below\n"
                                 "%1; width: 99; height: 99; onTapped: ++card.above } }"_s.arg(button));
        for (int i = 0; i < 2; ++i)
            Hand::tap(m_window, {50, 50});
        QTEST(card->property("taps").toString(), "taps");
    }

    void closeButton_closesItsSceneUnlessItIsToldOtherwise()
    {
        for (const auto &[more, closes] : {std::pair(u""_s, 1), {u"onClicked: x = 1"_s, 0}}) {
            const auto scene = create(u"Scene { Item { CloseButton { name: 'x'; %1 } } }"_s.arg(more));
            QSignalSpy closed(scene.get(), SIGNAL(closeRequested(bool)));
            scene->findChild<TapPlate *>()->click();
            QCOMPARE(closed.size(), closes);
        }
    }

    void loopingFlight_asksForNoFramesWhileItIsHidden()
    {
        const auto flight = create(u"ParticleFlight { loops: true; pictures: ['icons/star']; points: [Qt.point(0, 0)]\n"
                                   "Component.onCompleted: play() }"_s);
        QSignalSpy frames(&m_window, &QQuickWindow::afterAnimating);
        QTRY_VERIFY(frames.size() > 3);
        flight->setVisible(false);
        QTRY_VERIFY(!frames.wait(200));
        flight->setVisible(true);
        frames.clear();
        QTRY_VERIFY(frames.size() > 3);
    }

    void text_takesTheColoursOfItsPlate()
    {
        const auto item = create(u"Plate { look: \"panel\"; Item { Label { objectName: \"text\" } } }"_s);
        const auto *text = item->findChild<QQuickItem *>(u"text"_s);
        const auto color = [&] { return text->property("color").value<QColor>(); };
        QCOMPARE(color(), Look::named(u"panel"_s).ink->main);
        item->setProperty("look", u"tip"_s);
        QCOMPARE(color(), Look::named(u"tip"_s).ink->main);
        item->setProperty("look", QString());
        QCOMPARE(color(), Look::named(u"room"_s).ink->main);
    }

    /// A text in a column: what stands below follows right after it.
    void shrunkText_takesOnlyTheRoomItShows_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<int>("lines");
        QTest::newRow("fits") << u"Treasure"_s << 1;
        QTest::newRow("shrinks") << u"Treasure voyage to the moon"_s << 1;
        QTest::newRow("wraps") << u"Treasure voyage to the moon and back again"_s << 2;
    }
    void shrunkText_takesOnlyTheRoomItShows()
    {
        QFETCH(QString, text);
        QFETCH(int, lines);
        QStringList complaints;
        const auto listening
            = connect(&m_engine, &QQmlEngine::warnings, &m_engine, [&](const QList<QQmlError> &errors) {
                  for (const auto &error : errors)
                      complaints += error.toString();
              });
        const auto column
            = create(u"Column { width: 232; Label { width: parent.width } Item { width: 1; height: 10 } }"_s);
        auto *label = column->childItems().first();
        for (const auto &next : {u"Short"_s, text}) {
            label->setProperty("text", next);
            QCoreApplication::processEvents();
        }
        column->ensurePolished();
        QCOMPARE(label->property("lineCount").toInt(), lines);
        QCOMPARE(label->height(), label->property("contentHeight").toReal());
        QCOMPARE(column->childItems().last()->y(), label->height());
        disconnect(listening);
        QCOMPARE(complaints, QStringList());
    }

    void progress_reachesEachValueBeforeItMovesOn()
    {
        const auto bar = create(u"ProgressBar { progress: 0.1; moveSpeed: 20 }"_s);
        QCOMPARE(bar->property("shown").toReal(), .1);
        bar->setProperty("progress", .3);
        QVERIFY(bar->property("shown").toReal() < .3);
        bar->setProperty("progress", .8);
        QCOMPARE_GE(bar->property("shown").toReal(), .3);
        QVERIFY(bar->property("shown").toReal() < .4);
        bar->setProperty("progress", 29 / 50.);
        QCOMPARE(bar->property("progressInPercent").toInt(), 58);
        bar->setProperty("progress", qQNaN());
        QCOMPARE(bar->property("progressInPercent").toInt(), 0);
    }

    /// More calls than there are frames.
    void callbackSequence_owesNothingAtItsEnd()
    {
        const auto item = create(u"Item { id: chest; property int stars: 0; property int finished: 0\n"
                                 "function fill() { sequence.run(50, 0.1) }\n"
                                 "WeightedCallbackSequence { id: sequence; onCalled: ++chest.stars\n"
                                 "onFinished: ++chest.finished } }"_s);
        for (int runs = 1; runs <= 2; ++runs) {
            QMetaObject::invokeMethod(item.get(), "fill");
            QVERIFY(item->property("stars").toInt() <= 50 * (runs - 1) + 1);
            QTRY_COMPARE(item->property("finished").toInt(), runs);
            QCOMPARE(item->property("stars").toInt(), 50 * runs);
        }
    }

    void colour_isFoundByItsAddress()
    {
        const auto item = create(u"Rectangle { color: AssetManager.color('colors/common/Confetti_1') }"_s);
        QCOMPARE(item->property("color").value<QColor>(), QColor(u"#FFDD62"_s));
    }

    void picture_withoutASize_hasItsOwn()
    {
        const auto item = create(u"SkinableImage { address: 'stages/Ribbon' }"_s);
        QCOMPARE(item->size(), QSizeF(300, 92));
        item->setProperty("address", u"icons/chips"_s);
        QCOMPARE(item->size(), QSizeF(64, 64));
    }

    void palette_givesItsColoursToViewsAndLabels()
    {
        auto &assets = m_app.get<AssetManager>();
        auto catalog = *assets.catalog();
        const auto table = QByteArray("{'race/font': {'font': 'Bangers'},"
                                      " 'race/palette': {'turf': '#2FA05A', 'dusk': ['#FFF3C0', '#FF8A5C']}}");
        catalog.addTable(SkinManager::fallbackSkin(), Json::parse(QByteArray(table).replace("'", "\"")));
        assets.setCatalog(catalog);

        const auto view = create(u"Rectangle { color: AssetManager.palette('race').dusk[1] }"_s);
        QCOMPARE(view->property("color").value<QColor>(), QColor(u"#FF8A5C"_s));
        const auto label = create(u"SkinableText { fontAddress: 'race/font'; colorAddress: 'race/palette/turf' }"_s);
        QCOMPARE(label->property("color").value<QColor>(), QColor(u"#2FA05A"_s));
        QCOMPARE(label->property("font").value<QFont>().family(), u"Bangers"_s);
        label->setProperty("colorAddress", u"race/palette/dusk"_s);
        QVERIFY(label->property("hasGradient").toBool());
    }

    void motions_endWhereThePictureStands_data()
    {
        QTest::addColumn<QString>("name");
        for (const auto *name : {"chest_open", "jump", "shake", "hit", "spin", "intro", "WIN_big", "no such motion"})
            QTest::newRow(name) << QString::fromLatin1(name);
    }
    void motions_endWhereThePictureStands()
    {
        QFETCH(QString, name);
        const auto end = SkinableSkeletonGraphic::poseOf(name, 1);
        QVERIFY(qAbs(end.x) + qAbs(end.y) < .01);
        QVERIFY(qAbs(end.wide - 1) < .02 && qAbs(end.tall - 1) < .02);
        QVERIFY(qAbs(end.lean) < .1 && qAbs(std::remainder(end.turn, 360)) < .1);
    }

    /// The backend's texts name them, too.
    void iconsOfTexts_haveTheirPictures()
    {
        ArtProvider::install(m_engine, m_app.get<AssetManager>());
        auto *icons = static_cast<QQuickImageProvider *>(m_engine.imageProvider(u"icons"_s));
        const auto picture = [icons](const QString &name) {
            QSize size;
            return icons->requestImage(name, &size, {16, 16});
        };
        const auto names = u"bigchips/dravo bigchips/tovrin goldenTicket joker league league_down league_points "
                           u"league_up loyalty no padlock premium star "
                           "sticker trophy upgrade yes quartz amber opal jade sapphire ruby emerald diamond"_s;
        for (const auto &name : names.split(u' '))
            QVERIFY2(!picture(name).isNull(), qPrintable(name));
        QCOMPARE(picture(u"trophy?color=%23999999"_s), Paint::tinted(picture(u"trophy"_s), QColor(u"#999999"_s)));
    }
};

HOUSE_TEST(ControlsTest)
#include "tst_controls.moc"
