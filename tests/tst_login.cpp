#include "tests/watchedclient.h"

#include "features/account/login/loginform.h"
#include "features/account/login/ssoaccess.h"

class LoginTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    /// Whoever was sent to the login has a way out of it, and is told what doesn't work.
    void everyWay_leadsOutOfTheLogin_data()
    {
        QTest::addColumn<QStringList>(
            "input"); // mail and password, a company, nothing for the guest, or three times nothing for the cross
        QTest::addColumn<QString>("error");
        QTest::addColumn<QString>("reload");
        const auto row = [](const char *name, const QStringList &input, const char *error, const char *reload) {
            QTest::newRow(name) << input << QString::fromLatin1(error) << QString::fromLatin1(reload);
        };
        row("right password", {u"nova@example.com"_s, u"moon"_s}, "", "LoadSessionDataAsync");
        row("wrong password", {u"nova@example.com"_s, u"sun"_s}, "login.alert_login_wrong_pass", "");
        row("no password", {u"nova@example.com"_s, {}}, "login.alert_reg_complete_form", "");
        row("no address", {u"nova@example"_s, u"moon"_s}, "login.alert_email_invalid", "");
        row("account elsewhere", {u"Google"_s}, "", "Google SSO login.");
        row("guest", {}, "", "SwitchUserToDirectPlay");
        row("closed", {{}, {}, {}}, "", "LoginScene: ReloadOnClose");
    }
    void everyWay_leadsOutOfTheLogin()
    {
        QFETCH(QStringList, input);
        QFETCH(QString, error);
        QFETCH(QString, reload);
        WatchedClient client;
        client.script("heartbeat", R"({"answer":{"status":400,"Error":{"Code":4}}})");
        client.open({.lobby = false});
        QTRY_VERIFY(client.get<ScenesManager>().scene(u"login/loginscene"_s));
        client.sandbox.run([](Backend::Server &server) {
            const auto hash = QCryptographicHash::hash("moon", QCryptographicHash::Sha256).toHex().left(24);
            server.players.add(
                {.name = u"Nova"_s, .email = u"nova@example.com"_s, .passwordHash = QString::fromLatin1(hash)});
        });
        const auto *login = client.get<ScenesManager>().scene(u"login/loginscene"_s);
        auto *form = login->findChild<LoginForm *>();
        QVERIFY(form);
        if (input.size() == 2)
            form->signIn(input[0], input[1]);
        else if (input.size() == 3)
            form->beginAnew();
        else
            input.isEmpty() ? form->playAsGuest() : login->findChild<SsoAccess *>()->use(input[0]);
        if (input.size() == 1) {
            QTRY_VERIFY(client.popups().contains(u"outside/accounts"_s));
            client.get<ScenesManager>().scene(u"outside/accounts"_s)->closeScene(u"Nova"_s);
        }

        const auto shown
            = [&] { return form->property("mailError").toString() + form->property("passwordError").toString(); };
        if (reload.isEmpty()) {
            QTRY_COMPARE(shown(), error);
            QVERIFY(!form->property("busy").toBool());
            QCOMPARE(client.reloads, QStringList());
            return;
        }
        QTRY_COMPARE(client.reloads, QStringList{reload});
        QTRY_VERIFY(client.isStarted());
        QCOMPARE(client.get<UserData>().userName() == u"Nova", input.size() == 2);
    }

    void forgottenPassword_canBeReplaced_data()
    {
        QTest::addColumn<QString>("mail");
        QTest::addColumn<QString>("error");
        QTest::newRow("known") << u"nova@example.com"_s << QString();
        QTest::newRow("unknown") << u"luna@example.com"_s << u"login.alert_forgot_email_not_known"_s;
        QTest::newRow("none") << QString() << u"login.alert_reg_complete_form"_s;
    }
    void forgottenPassword_canBeReplaced()
    {
        QFETCH(QString, mail);
        WatchedClient client;
        client.script("heartbeat", R"({"answer":{"status":400,"Error":{"Code":4}}})");
        client.open({.lobby = false});
        QTRY_VERIFY(client.get<ScenesManager>().scene(u"login/loginscene"_s));
        client.sandbox.run(
            [](Backend::Server &server) { server.players.add({.name = u"Nova"_s, .email = u"nova@example.com"_s}); });
        auto *form = client.get<ScenesManager>().scene(u"login/loginscene"_s)->findChild<LoginForm *>();
        form->recoverPassword(mail);
        QTRY_VERIFY(!form->property("busy").toBool());
        client.takePicture(u"forgotten password "_s + QString::fromUtf8(QTest::currentDataTag()));
        QTEST(form->property("mailError").toString(), "error");
        QCOMPARE(form->property("mailSent").toBool(), form->property("mailError").toString().isEmpty());
    }

    void accountsElsewhere_dependOnTheStore()
    {
        const auto providers = [](const char *store) {
            WatchedClient client;
            client.open({.lobby = false, .config = {.store = QString::fromLatin1(store)}});
            auto *login = client.get<ScenesManager>().showPopupScene(u"login/loginscene"_s);
            return login->findChild<SsoAccess *>()->property("providers").toStringList();
        };
        QCOMPARE(providers("playstore"), (QStringList{u"Facebook"_s, u"Google"_s}));
        QCOMPARE(providers("amazon"), QStringList{u"Facebook"_s});
    }
};

HOUSE_TEST(LoginTest)
#include "tst_login.moc"
