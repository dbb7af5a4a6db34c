#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "tests/hand.h"
#include "tests/housetest.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

class ScenesManagerTest : public QObject
{
    Q_OBJECT

    struct Client {
        QQmlEngine engine;
        QQuickWindow window;
        App app;
        ScenesManager *scenes;
        QStringList removed;
        QDateTime now = QDateTime::fromSecsSinceEpoch(1'700'000'000);

        Client()
        {
            window.resize(1280, 720);
            window.show();
            app.serve(&engine);
            scenes = &app.add<ScenesManager>();
            scenes->setStage(&engine, window.contentItem());
            scenes->setClock([this] { return now; });
            QObject::connect(scenes, &ScenesManager::sceneRemoved, &window,
                             [this](auto address) { removed += address; });
        }
        ~Client() { scenes->unloadAllScenes(); }

        /// The open scenes from below to above.
        QString stack() const
        {
            auto open = scenes->scenes();
            open.removeIf([](const Scene *scene) { return scene->isClosing(); });
            std::ranges::sort(open, std::less(), &Scene::z);
            QStringList names;
            for (const auto *scene : open)
                names += scene->address() + (scene->isVisible() ? u""_s : u"-"_s);
            return names.join(u' ');
        }

        void tap() { Hand::tap(window, {50, 50}); }
        /// An area that counts the taps that reach it.
        std::unique_ptr<QObject> areaOnBase()
        {
            run(u"base a"_s);
            QQmlComponent area(&engine);
            area.setData("import QtQuick; Item { property int taps; width: 200; height: 100;"
                         "TapHandler { onTapped: parent.taps++ } WheelHandler { onWheel: parent.taps++ } }",
                         {});
            std::unique_ptr<QObject> object(area.create());
            qobject_cast<QQuickItem *>(object.get())->setParentItem(scenes->scene(u"a"_s));
            return object;
        }

        /// "overlay a" shows the overlay A, "queue b" queues the popup B, and so on.
        void run(const QString &steps)
        {
            static const QHash<QString, Occasion> occasions{
                {u"wanted"_s, Occasion::Wanted}, {u"news"_s, Occasion::News},   {u"gift"_s, Occasion::Gift},
                {u"missed"_s, Occasion::Missed}, {u"intro"_s, Occasion::Intro}, {u"offer"_s, Occasion::Offer}};
            for (const auto &step : steps.split(u", "_s)) {
                const auto verb = step.section(u' ', 0, 0);
                const auto address = step.section(u' ', 1), scene = address.section(u' ', 0, 0);
                const auto news = scene == address ? QVariantMap() : QVariantMap{{u"told"_s, address}};
                if (verb == u"base")
                    scenes->showBaseScene(address);
                else if (verb == u"popup")
                    scenes->showPopupScene(address);
                else if (verb == u"child")
                    scenes->showPopupScene(address, {}, scenes->scene(u"a"_s));
                else if (occasions.contains(verb)) // "news a 1": with something to tell
                    scenes->queuePopupScene(scene, occasions[verb], news);
                else if (occasions.contains(verb.section(u"screen"_s, 0, 0))) // "newsscreen a"
                    scenes->queueOverlayScene(scene, occasions[verb.section(u"screen"_s, 0, 0)], news);
                else if (verb == u"drop")
                    scenes->dropQueued(address);
                else if (verb == u"overlay")
                    scenes->showOverlayScene(address);
                else if (verb == u"purge")
                    scenes->showOverlayScene(address, {}, false);
                else if (verb == u"close")
                    scenes->closeScene(address);
                else if (verb == u"closepopup")
                    scenes->closeCurrentPopupScene();
                else if (verb == u"reload")
                    scenes->reloadOverlay();
                else if (verb == u"block")
                    scenes->blockSceneForSeconds(address, 1800);
                else if (verb == u"later")
                    now = now.addSecs(address.toInt());
                else if (verb == u"prevent")
                    scenes->preventSceneLoading();
                else if (verb == u"play" || verb == u"home")
                    scenes->setAtHome(verb == u"home");
                else if (verb == u"start")
                    scenes->startQueue();
                else
                    QFAIL(qPrintable(u"unknown step "_s + verb));
            }
        }
    };

private Q_SLOTS:
    void questionsInTurn_eachGetTheirOwnAnswer()
    {
        Client client;
        client.run(u"start"_s);
        auto first = client.scenes->askInTurn(u"a"_s);
        auto missing = client.scenes->askInTurn(u"missing"_s);
        auto second = client.scenes->askInTurn(u"a"_s);
        auto dropped = client.scenes->askInTurn(u"b"_s);
        client.scenes->dropQueued(u"b"_s);
        client.scenes->scene(u"a"_s)->closeScene(1);
        client.scenes->scene(u"a"_s)->closeScene(2);
        QCOMPARE(QCoro::waitFor(first), QVariant(1));
        QCOMPARE(QCoro::waitFor(missing), QVariant());
        QCOMPARE(QCoro::waitFor(dropped), QVariant());
        QCOMPARE(QCoro::waitFor(second), QVariant(2));
    }

    void steps_data()
    {
        QTest::addColumn<QString>("steps");
        QTest::addColumn<QString>("stack"); // "-": hidden by an opaque one above
        const auto row = [](const char *name, const char *steps, const char *stack) {
            QTest::newRow(name) << QString::fromLatin1(steps) << QString::fromLatin1(stack);
        };
        row("an overlay hides the base scene", "start, base a, overlay b", "a- b");
        row("what was shown while it waited isn't opened twice", "start, popup b, news a, popup a, close b, close a",
            "");
        row("a popup doesn't", "start, base a, popup b", "a b");
        row("nothing comes before another program", "start, popup outside/till, popup a", "a outside/till");
        row("a new overlay replaces the old one", "start, overlay a, overlay b", "b");
        row("closing it brings the old one back", "start, overlay a, overlay b, close b", "a");
        row("one step of history", "start, overlay a, overlay b, overlay c, close c, close b", "");
        row("purged history doesn't come back", "start, overlay a, purge b, close b", "");
        row("a missing overlay changes nothing", "start, overlay a, overlay missing, close a", "");
        row("nor does a broken one", "start, overlay a, overlay broken, overlay b, close b", "a");
        row("a scene must be one", "start, popup item, popup a", "a");
        row("one that closes itself at once never opens", "start, news refusing, news a", "a");
        row("a blocked previous one still lets it close", "start, overlay a, overlay b, block a, close b", "");
        row("a queued overlay waits", "start, overlay a, newsscreen b", "a");
        row("and follows", "start, overlay a, newsscreen b, close a", "b");
        row("reload keeps the overlay and its history", "start, overlay a, overlay b, reload, close b", "a");
        row("queued popups wait for open ones", "start, popup a, news b", "a");
        row("and open one after the other", "start, popup a, news b, news c, close a", "b");
        row("before the start nothing opens", "news a, newsscreen b", "");
        row("and after it none over another", "news a, newsscreen b, start", "a");
        row("a queued overlay waits for popups", "start, popup a, news b, newsscreen c, close a", "b");
        row("and follows the last", "start, popup a, news b, newsscreen c, close a, close b", "c");
        row("whoever asks for an overlay needn't wait", "start, popup a, newsscreen b, overlay c", "c a");
        row("nor news over the one he asked for", "start, overlay a, news b", "a b");
        row("but those over one that came by itself", "start, newsscreen a, news b", "a");
        row("each has its place", "offer a, intro b, missed c, gift d, start", "d");
        row("what is wanted comes before all", "start, popup a, news b, wanted c, close a", "c");
        row("what can wait leaves other screens alone", "start, overlay a, gift b, popup c, close c", "a");
        row("and follows them", "start, overlay a, gift b, close a", "b");
        row("unless it isn't wanted any more", "start, overlay a, intro b, drop b, close a", "");
        row("two greet", "missed a, intro b, offerscreen c, start, close a, close b", "");
        row("gifts are never too many", "gift a, gift b, giftscreen c, start, close a, close b", "c");
        row("but nothing else comes after two", "gift a, gift b, intro c, start, close a, close b", "");
        row("news aren't greetings", "missed a, intro b, start, close a, close b, news c", "c");
        row("the others when the player is back",
            "missed a, intro b, offerscreen c, start, close a, close b, popup d, close d", "c");
        row("but not above what he has opened",
            "missed a, intro b, offer c, start, close a, close b, popup d, popup e, close e", "d");
        row("from a game, too", "missed a, intro b, offer c, start, close a, close b, play, home", "c");
        row("but never in one", "start, play, gift a, missed b, intro c, offer d, popup e, close e", "");
        row("where news come", "start, play, newsscreen a", "a");
        row("but not yesterday's", "news a, play, start", "");
        row("nothing comes by itself over thanks", "start, popup quiet, popup a, news b, close a", "quiet");
        row("but after them", "start, popup quiet, popup a, news b, close a, close quiet", "b");
        row("nor over a popup that has followed another", "start, popup a, popup b, news c, close a", "b");
        row("a missing one doesn't stop the queue", "news missing, news a, start", "a");
        row("popups are shown at once", "popup a, popup b", "a b");
        row("children stand above their parent", "popup a, popup b, child c", "a c b");
        row("and go with it", "popup a, child c, close a", "");
        row("close the upper popup first", "popup a, popup b, closepopup", "a");
        row("twice is once", "popup a, popup A, news a, start", "a");
        row("each has its turn", "start, news a 1, news a 2, news a 3, close a, close a", "a");
        row("but nothing is told twice", "start, news a 1, news a 1, close a", "");
        row("unless it was paid for", "start, wanted a 1, wanted a 1, close a", "a");
        row("and one screen is enough", "missedscreen a, wantedscreen a, wantedscreen a, start, close a", "");
        row("but never beside its twin", "start, popup a, popup b, news a 1, close b", "a");
        row("which it follows", "start, popup a, popup b, news a 1, close b, close a", "a");
        row("what was missed and happens again is news", "start, play, missed a 1, news a 1", "a");
        row("a block lasts", "start, block a, popup a, news a, overlay a, later 1799, popup a", "");
        row("and ends", "start, block a, later 1800, popup a", "a");
        row("prevented scenes", "start, prevent, news a, overlay b, popup c", "c");
        row("addresses stay in their room", "popup ../a, popup /a, popup qrc:/scenes/a, popup x/../a", "");
    }
    void steps()
    {
        QFETCH(QString, steps);
        Client client;
        client.run(steps);
        QTEST(client.stack(), "stack");
    }

    void queuedPopup_waitsForAStillHand()
    {
        Client client;
        auto &stage = client.app.add<Stage>();
        connect(&stage, &Stage::handRested, client.scenes, &ScenesManager::showWhatWaits);
        stage.showIn(client.window);
        client.run(u"start"_s);
        client.tap();
        client.run(u"news a"_s);
        QCOMPARE(client.stack(), QString());
        QTRY_COMPARE(client.stack(), u"a"_s);
    }

    void whoWrites_isNotDisturbed()
    {
        Client client;
        auto &stage = client.app.add<Stage>();
        stage.showIn(client.window);
        client.run(u"start"_s);
        QQmlComponent field(&client.engine);
        field.setData("import QtQuick; TextInput { focus: true; width: 200 }", {});
        const std::unique_ptr<QObject> text(field.create());
        qobject_cast<QQuickItem *>(text.get())->setParentItem(client.window.contentItem());
        client.window.requestActivate();
        QVERIFY(QTest::qWaitForWindowActive(&client.window));
        qobject_cast<QQuickItem *>(text.get())->forceActiveFocus();
        QTRY_VERIFY(!stage.isHandBusy());
        QInputMethodEvent letter; // from a phone's keyboard
        letter.setCommitString(u"h"_s);
        QCoreApplication::sendEvent(text.get(), &letter);
        client.run(u"news a"_s);
        QCOMPARE(client.stack(), QString());
    }

    /// Time enough to open something else.
    void afterTheHandHasRested_whatWaitsLooksWhereThePlayerIs_data()
    {
        QTest::addColumn<QString>("steps");
        QTest::addColumn<QString>("stack");
        QTest::newRow("what can wait stays out of his game") << u"missedscreen a, play"_s << u""_s;
        QTest::newRow("and comes after it") << u"missedscreen a, play, home"_s << u"a"_s;
        QTest::newRow("prizes needn't") << u"news a, play"_s << u"a"_s;
        QTest::newRow("what waited for one popup isn't put above the next")
            << u"popup a, news c, close a, popup b"_s << u"b"_s;
    }
    void afterTheHandHasRested_whatWaitsLooksWhereThePlayerIs()
    {
        QFETCH(QString, steps);
        Client client;
        auto &stage = client.app.add<Stage>();
        stage.showIn(client.window);
        client.run(u"start, home"_s); // which ends the first greetings
        client.tap();
        client.run(steps);
        QTRY_VERIFY(!stage.isHandBusy());
        client.scenes->showWhatWaits();
        QTEST(client.stack(), "stack");
    }

    void close_endsAfterTwoSecondsWhateverTheAnimationDoes()
    {
        Client client;
        client.run(u"popup slow, popup endless, close slow, close endless"_s);
        QCOMPARE(client.removed, QStringList());
        QTRY_COMPARE(client.removed, QStringList{u"slow"_s});
        QTRY_COMPARE(client.removed, (QStringList{u"slow"_s, u"endless"_s}));
    }

    void close_ofAnOverlayThatStillWaits_endsTheOneBeforeItToo()
    {
        Client client;
        client.run(u"start, overlay a, purge late, close late"_s);
        QCOMPARE(client.removed, (QStringList{u"late"_s, u"a"_s}));
    }

    void ask_endsWithTheAnswerOrWithout()
    {
        Client client;
        QVariantList answers;
        const auto ask = [&](QString address) -> QCoro::Task<> {
            answers += co_await client.scenes->ask(address, {{u"amount"_s, 21}});
        };
        ::start(ask(u"slow"_s));
        auto *scene = client.scenes->scene(u"slow"_s);
        QCOMPARE(scene->property("doubled"), 42);
        scene->closeScene(7);
        QTRY_COMPARE(answers, QVariantList{7});
        ::start(ask(u"a"_s));
        client.scenes->closeScene(u"a"_s);
        ::start(ask(u"missing"_s));
        QTRY_COMPARE(answers, (QVariantList{7, QVariant(), QVariant()}));
    }

    void scenes_shieldWhatLiesBelow()
    {
        Client client;
        const auto area = client.areaOnBase();
        client.tap();
        QCOMPARE(area->property("taps"), 1);
        client.run(u"popup b"_s);
        client.tap();
        QCOMPARE(area->property("taps"), 1);
    }

    void sceneThatComesByItself_takesNoTapsUntilItIsSeen()
    {
        Client client;
        const auto area = client.areaOnBase();
        client.run(u"start, news late"_s);
        client.tap();
        QCOMPARE(area->property("taps"), 1);
        client.scenes->scene(u"late"_s)->setProperty("waiting", false);
        client.tap();
        QCOMPARE(area->property("taps"), 1);
    }

    void tapOnWhatWentByItself_reachesNothingBelow()
    {
        Client client;
        auto &stage = client.app.add<Stage>();
        stage.showIn(client.window);
        const auto area = client.areaOnBase();
        client.run(u"popup b, close b"_s);
        client.tap();
        QCOMPARE(area->property("taps"), 0);
        QTRY_VERIFY(!stage.isShielded());
        client.tap();
        QCOMPARE(area->property("taps"), 1);
        client.run(u"popup b, close b"_s); // as the player wanted
        Hand::tap(client.window, {140, 50});
        QCOMPARE(area->property("taps"), 2);
    }

    void fingerBesideOneThatRests_isSeenToo()
    {
        Client client;
        auto &stage = client.app.add<Stage>();
        stage.showIn(client.window);
        const auto area = client.areaOnBase();
        auto fingers = QTest::touchEvent(&client.window, Hand::glass(), false);
        fingers.press(0, {250, 50}).commit();
        const auto tap = [&] {
            fingers.stationary(0).press(1, {50, 50}).commit();
            fingers.stationary(0).release(1, {50, 50}).commit();
        };
        tap();
        QCOMPARE(area->property("taps"), 1);
        client.run(u"popup b"_s);
        qobject_cast<QQuickItem *>(area.get())->setParentItem(client.scenes->scene(u"b"_s));
        tap(); // meant for what was there
        QCOMPARE(area->property("taps"), 1);
        QTouchEvent cancel(QEvent::TouchCancel, Hand::glass()); // without a point
        QCoreApplication::sendEvent(&client.window, &cancel);
        QTRY_VERIFY(!stage.isHandBusy());
    }

    void secondTap_reachesNothingThatHasJustComeUp()
    {
        Client client;
        auto &stage = client.app.add<Stage>();
        stage.showIn(client.window);
        const auto area = client.areaOnBase();
        client.tap();
        client.run(u"popup b"_s);
        qobject_cast<QQuickItem *>(area.get())->setParentItem(client.scenes->scene(u"b"_s));
        client.tap();
        QCOMPARE(area->property("taps"), 1);
        Hand::tap(client.window, {140, 50}); // meant for what is there
        QCOMPARE(area->property("taps"), 2);
        client.run(u"close b, popup b"_s);
        qobject_cast<QQuickItem *>(area.get())->setParentItem(client.scenes->scene(u"b"_s));
        QTRY_VERIFY(!stage.isShieldedAt({140, 50}));
        Hand::tap(client.window, {140, 50});
        QCOMPARE(area->property("taps"), 3);
    }
};

HOUSE_TEST(ScenesManagerTest)
#include "tst_scenesmanager.moc"
