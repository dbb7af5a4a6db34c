#include "app/session/accounts.h"
#include "outsideroad.h"
#include "sandbox/server.h"

using namespace Qt::StringLiterals;

class LinkingTest : public QObject
{
    Q_OBJECT

    static void chooseNova(OutsideRoad &road, const char *button)
    {
        road.reloadBy([&] {
            road.tap(button);
            road.tap("Nova");
        });
    }

private Q_SLOTS:
    void facebook_keepsThePlayer_andBelongsToOneOnly()
    {
        OutsideRoad road({.switches = {"account.poor"}});
        const auto id = road.get<UserData>().id();
        const auto chips = road.get<UserData>().walletChips();
        chooseNova(road, "Connect Facebook");
        QCOMPARE(road.get<UserData>().id(), id);
        QCOMPARE(road.get<UserData>().walletChips(), chips + 1'000'000); // the bonus for signing up
        QVERIFY(road.get<UserData>().isRegistered());

        road.reloadBy([&] { road.tap("New guest"); });
        const auto login = road.get<Session>().lastSession();
        road.tap("Connect Facebook");
        road.tap("Nova");
        road.see("login.con_fb_error_linked_desc");
        road.picture("linked already");
        road.tap("div.ok");
        road.see("Not connected: 111");

        road.tap("Connect Facebook");
        road.waitForScene("outside/accounts");
        road.get<Accounts>().connectGoogle(); // one attempt at a time
        road.back();
        road.tap("Sign-in fails");
        road.tap("Connect Google");
        road.tap("Luna");
        road.see("Google can't be reached");
        road.tap("div.ok");
        road.waitUntil("its end", [&] { return !road.get<Accounts>().isBusy(); });
        QCOMPARE(road.get<Session>().lastSession(), login);
        QCOMPARE(road.requests("facebookConnect") + road.requests("sso/google"), 2);
        QCOMPARE(road.told("Analytics", "startup_user_switched").size(), 1);
        QCOMPARE(road.told("Attribution", "facebookConnectedToAccount").size(), 1);
        road.tap("Log");
        road.tap("Test error"); // with the last breadcrumbs
        QVERIFY(!road.journal().contains("Facebook-Nova"));
    }

    void email_needsAFreshNameAndAddress()
    {
        OutsideRoad road;
        road.inSandbox(
            [](Backend::Server &server) { server.players.add({.name = u"Orion"_s, .email = u"orion@example.com"_s}); });
        const auto enter = [&](const char *name, const char *address) {
            road.type("Name", name);
            road.type("Address", address);
            road.tap("Register");
        };
        road.type("Secret word", "Moon-and-7-stars");
        enter("Orion", "luna@example.com");
        road.see("emailregister.alert_username_not_another");
        road.tap("div.ok");
        enter("Luna", "orion@example.com");
        road.see("emailregister.alert_register_email_already");
        road.tap("div.ok");
        road.reloadBy([&] { enter("Luna", "luna@example.com"); });
        QCOMPARE(road.get<UserData>().userName(), u"Luna"_s);
        QVERIFY(!road.journal().contains("Moon-and-7-stars"));
    }

    void linkedAccount_bringsThePlayerBack_data()
    {
        QTest::addColumn<QByteArray>("company");
        QTest::addColumn<QString>("platform");
        QTest::newRow("Google") << "Google"_ba << QString();
        QTest::newRow("Apple") << "Apple"_ba << u"ios"_s;
        QTest::newRow("Facebook's limited login") << "Facebook"_ba << u"ios"_s;
    }
    void linkedAccount_bringsThePlayerBack()
    {
        QFETCH(QByteArray, company);
        QFETCH(QString, platform);
        OutsideRoad road({.platform = platform});
        const auto id = road.get<UserData>().id();
        chooseNova(road, QByteArray("Connect " + company).constData());
        road.reloadBy([&] { road.tap("New guest"); });
        QVERIFY(road.get<UserData>().id() != id);
        road.tap("Tracking");
        road.tap("Login screen");
        road.reloadBy([&] {
            if (company == "Apple") // the screen has no button for it
                start(road.get<Accounts>().signInWith(Accounts::Provider::Apple));
            else
                road.tap(company.constData());
            road.tap("Nova");
        });
        QCOMPARE(road.get<UserData>().id(), id);
    }
};

HOUSE_TEST(LinkingTest)
#include "tst_linking.moc"
