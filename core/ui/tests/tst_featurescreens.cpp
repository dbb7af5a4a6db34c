/*
 * Shows loading views, waiting scenes and the help scene as QML items in a real window and checks
 * what a player would see. One window, app and engine serve the whole class: initTestCase gives
 * the app its managers and ties it to the engine, then every test builds its own item with create.
 * The tests find texts with shown and act through signals or Hand's gestures.
 */
#include "app/core.h"
#include "assets/assetmanager.h"
#include "framework/features/loading.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/texts/localization.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "tests/qmlitem.h"

#include <QCoroTimer>
#include <QQuickWindow>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class FeatureScreensTest : public QObject
{
    Q_OBJECT

    QQuickWindow m_window;
    App m_app;
    QQmlEngine m_engine;

    // The caller owns the item. It goes at the end of the test, so a later search through the
    // whole window does not find its texts.
    std::unique_ptr<QQuickItem> create(const QByteArray &qml, const QVariantMap &properties = {})
    {
        return makeItem(m_engine, m_window.contentItem(), qml, properties);
    }
    /// The outermost item with that text, if the player can see it.
    QQuickItem *shown(const QString &text, QQuickItem *within = nullptr)
    {
        // A parent is tested before its children. Where a button and the label inside it carry the
        // same text, the button is returned, and that is the one with the clicked signal. An
        // invisible item is skipped with all its children.
        for (auto *item : (within ? within : m_window.contentItem())->childItems()) {
            if (!item->isVisible())
                continue;
            if (item->property("text") == text)
                return item;
            if (auto *found = shown(text, item))
                return found;
        }
        return nullptr;
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_app.serve(&m_engine);
        m_window.resize(1280, 720);
        m_window.show();
        addCore(m_app, {.server = u"http://127.0.0.1:9"_s});
        m_app.add<LocalizationManager>();
        m_app.add<AssetManager>();
        m_app.add<ScenesManager>();
        m_app.add<Stage>().showIn(m_window);
    }

    void loadingView_afterAFailure_triesAgainAndShowsWhatCame()
    {
        bool comes = false;
        bool empty = true;
        Loading loading(nullptr, [&] { return empty; });
        const auto view = create("LoadingView { width: 800; height: 500; overArt: true; empty.title: 'Nobody yet'\n"
                                 "Label { text: 'Ranking' } }",
                                 {{u"loading"_s, QVariant::fromValue(&loading)}});
        // The outcome is read by reference after the 10 ms, so the retry runs the same function
        // and gets true where the first run got false.
        loading.run([&comes] { return QCoro::sleepFor(10ms).then([&comes] { return comes; }); });
        QVERIFY(!shown(u"Ranking"_s) && !shown(u"Nobody yet"_s) && !shown(u"Try again"_s));

        QTRY_VERIFY(shown(u"Try again"_s));
        comes = true;
        QMetaObject::invokeMethod(shown(u"Try again"_s), "clicked");
        QTRY_VERIFY(shown(u"Nobody yet"_s));
        QVERIFY(!shown(u"Ranking"_s) && !shown(u"Try again"_s));

        empty = false;
        // Nothing is loaded again here: update alone makes the view follow the changed answer, and
        // at once, as the check does not wait.
        loading.update();
        QVERIFY(shown(u"Ranking"_s) && !shown(u"Nobody yet"_s));
    }

    void sceneThatWaitsForItsPictures_takesNoTap_data()
    {
        QTest::addColumn<QByteArray>("type");
        QTest::newRow("popup") << "PopupScene"_ba;
        QTest::newRow("overlay") << "OverlayScene"_ba;
    }
    void sceneThatWaitsForItsPictures_takesNoTap()
    {
        QFETCH(QByteArray, type);
        const auto scene = create(type
                                  + "{ id: scene; width: 1280; height: 720; waiting: true; property int bought\n"
                                    "DefaultButton { width: 300; text: 'Buy'; onClicked: ++scene.bought } }");
        // The tap goes through the window to the middle of the 300 wide button. Invoking clicked
        // would raise the count even in a waiting scene.
        const auto tap = [&] {
            QTest::qWait(400);
            const auto *button = shown(u"Buy"_s);
            Hand::tap(m_window, button->mapToScene({150, 20}).toPoint());
        };
        tap();
        QCOMPARE(scene->property("bought").toInt(), 0);
        // The same tap must count now, which shows that the 0 before did not come from missing the
        // button.
        scene->setProperty("waiting", false);
        tap();
        QCOMPARE(scene->property("bought").toInt(), 1);
    }

    void help_turnsItsPagesByButtonAndBySwipe()
    {
        const auto help = create("HelpScene { width: 1280; height: 720\n"
                                 "steps: Array(7).fill({picture: 'icons/star', text: 'Play'}) }");
        QTRY_VERIFY(!help->property("waiting").toBool());
        QTest::qWait(400); // it grows into its place
        QMetaObject::invokeMethod(shown(u"Next"_s), "clicked");
        QCOMPARE(help->property("page").toInt(), 1);

        // Pages count from 0. Next led to 1, the first swipe leads to 2, and the second finds no
        // further page and must leave it at 2.
        for (int swipes = 0; swipes < 2; ++swipes) {
            Hand::press(m_window, {800, 320});
            for (int x = 780; x >= 600; x -= 20)
                Hand::move(m_window, {x, 320}, 20);
            Hand::release(m_window, {600, 320});
            QCOMPARE(help->property("page").toInt(), 2);
        }
        QVERIFY(shown(u"Got it"_s));
    }
};

HOUSE_TEST(FeatureScreensTest)
#include "tst_featurescreens.moc"
