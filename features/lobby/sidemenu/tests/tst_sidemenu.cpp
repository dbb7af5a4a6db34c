#include "app/player/audiochannels.h"
#include "app/session/accounts.h"
#include "app/start/config.h"
#include "features/lobby/sidemenu/sidemenu.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/standinbrowser.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class SideMenuTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void rows_followAccountAndEdition()
    {
        QVERIFY(menuRowsFor({}) == (MenuRows{.loginPage = true, .google = true, .facebook = true, .switchUser = true}));
        QVERIFY(menuRowsFor({.hasRealEmail = true, .isFbUser = true, .jokersSubscription = true})
                == (MenuRows{.google = true, .switchUser = true, .signOut = true, .dailyJokers = true}));
        QVERIFY(menuRowsFor({.partnerEdition = true})
                == (MenuRows{.loginPage = true, .partnerLogin = true, .switchUser = true}));
        QVERIFY(menuRowsFor({.partnerEdition = true, .isSsoUser = true}) == MenuRows{.partnerLogin = true});
    }

    void partnerEdition_offersItsOwnAccountsOnly()
    {
        Road road({.edition = "PartnerPavex"});
        road.tap("Menu");
        road.see("Newsletter");
        road.seeNo("Facebook");
        road.tap("Sign in");
        road.see("sidemenu.partner");
        road.seeNo("Google");
        road.picture("partner");
        if (!QFile::exists(u":/qt/qml/Casino/Web/qmldir"_s))
            QSKIP("The partner's page needs the web engine");
        road.tap("sidemenu.partner");
        road.waitForScene("login/pavexloginbgscene");
        road.back();
        road.waitUntil("the attempt's end", [&] { return !road.get<Accounts>().isBusy(); });
    }

    void newsletter_needsAConfirmedAddress()
    {
        using enum UserData::UserStatus;
        QCOMPARE(newsletterStepFor({}), NewsletterStep::Register);
        QCOMPARE(newsletterStepFor({.hasRealEmail = true, .status = Pending}), NewsletterStep::ConfirmAddress);
        QCOMPARE(newsletterStepFor({.hasRealEmail = true, .status = Banned}), NewsletterStep::Nothing);
        QCOMPARE(newsletterStepFor({.partnerEdition = true, .status = Pending}), NewsletterStep::Send);
    }

    void newsletter_goesBackWhenTheRequestFails()
    {
        Road road;
        road.inSandbox([](Backend::Server &server) { server.players.latest()->email = u"nova@example.org"_s; });
        road.turn("account.status=active");
        road.tap("Menu");
        road.script("user/setNewsletter", R"({"status":500})");
        road.tap("Newsletter");
        road.see("div.action_failed");
        QVERIFY(!road.get<SideMenu>().newsletter());
        road.tap("Newsletter");
        road.waitUntil("the backend has it", [&] { return road.get<UserData>().newsletterOptIn(); });
        QVERIFY(road.get<SideMenu>().newsletter());

        road.turn("account.status=pending");
        road.tap("Newsletter");
        road.settle();
        QVERIFY(!road.get<SideMenu>().newsletter());
        QCOMPARE(road.requests("user/setNewsletter"), 2);
    }

    void soundOff_holdsFromTheNextStart()
    {
        Road road;
        road.tap("Menu");
        road.tap("Sound");
        QVERIFY(road.get<AudioChannels>().isMuted());
        road.get<AudioChannels>().setMuted(false); // as in a new process
        road.restart();
        QVERIFY(road.get<AudioChannels>().isMuted());
    }

    void foot_leadsToTheWebsite_andTellsTheBuild()
    {
        Road road;
        road.tap("Menu");
        for (const auto *link : {"Terms", "Privacy", "Imprint"})
            road.tap(link);
        const auto opened = StandInBrowser::takeOpened();
        QCOMPARE(QSet(opened.begin(), opened.end()).size(), 3);
        QCOMPARE(opened.first().query(), u"locale=en_GB"_s);
        const auto version = road.get<SideMenu>().versionLine();
        road.tap(version);
        road.seeNo(version);

        QVERIFY(legalPage(u"file:///etc/passwd"_s, u"en_GB"_s).isEmpty());
    }
};

HOUSE_TEST(SideMenuTest)
#include "tst_sidemenu.moc"
