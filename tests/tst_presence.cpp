#include "tests/watchedclient.h"

/// The player leaves and comes back.
class PresenceTest : public QObject
{
    Q_OBJECT

    static void leave() { Q_EMIT qGuiApp->applicationStateChanged(Qt::ApplicationSuspended); }
    static void comeBack() { Q_EMIT qGuiApp->applicationStateChanged(Qt::ApplicationActive); }

private Q_SLOTS:
    void longAbsence_endsInAFreshStart()
    {
        WatchedClient client;
        client.open({.lobby = false, .patience = 1s});
        QTRY_VERIFY(client.isStarted());
        QTest::qWait(1100);
        leave();
        comeBack();
        QCOMPARE(client.reloads, QStringList());
        leave();
        QTest::qWait(1100);
        comeBack();
        QCOMPARE(client.reloads, QStringList{u"App suspended longer than 00:00:01"_s});
        QTRY_VERIFY(client.isStarted());
    }

    void backKey_isTakenWhereNothingWantsIt()
    {
        WatchedClient client;
        client.open({.lobby = false});
        QTRY_VERIFY(client.isStarted());
        QVERIFY(client.get<ScenesManager>().showPopupScene(u"common/scenes/videoad"_s));
        QKeyEvent key(QEvent::KeyPress, Qt::Key_Back, Qt::NoModifier);
        QCoreApplication::sendEvent(&client.main->window(), &key);
        QVERIFY(key.isAccepted());
    }

    void linkIntoAnEventsGame_waitsForTheEvent()
    {
        WatchedClient client;
        client.turn(u"event.tear-off-calendar"_s, u"on"_s);
        client.turn(u"account.setLevel"_s, u"12"_s);
        client.script("plus-calendar/calendar/get", R"({"delayMs":1500})");
        client.open({.link = u"casino://open?app_cmd_param=moon-owl&app_cmd=start_game_with_pluscalendar"_s});
        QTRY_VERIFY(client.isStarted());
        QCOMPARE(client.requests(u"play"_s), 0);
        QTRY_VERIFY(client.requests(u"play"_s) > 0);
    }

    void links_waitForTheReturn_andAskBeforeTheyChangeTheAccount()
    {
        WatchedClient client;
        QString link = u"casino://open?dl="_s;
        client.sandbox.run([&](Backend::Server &server) { link += server.players.add({.name = u"Nova"_s}).id; });
        client.open({.lobby = false, .link = link});
        const auto question = QStringList{u"confirmation/confirmation"_s};
        QTRY_COMPARE(client.popups(), question);
        auto &scenes = client.get<ScenesManager>();
        scenes.scene(question[0])->closeScene(2); // no
        QTest::qWait(50);
        QVERIFY(!client.requested().contains(u"userLogin"_s));

        leave();
        client.get<DeepLinkManager>().open(link);
        QTest::qWait(50);
        QCOMPARE(client.popups(), QStringList());
        comeBack();
        QTRY_COMPARE(client.popups(), question);
        scenes.scene(question[0])->closeScene(1); // yes
        QTRY_COMPARE(client.reloads, QStringList{u"SwitchUser Feature, login success."_s});
    }
};

HOUSE_TEST(PresenceTest)
#include "tst_presence.moc"
