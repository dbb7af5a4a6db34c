#include "app/session/accounts.h"
#include "app/session/session.h"
#include "features/account/login/pavexsignin.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

class PartnerPageTest : public QObject
{
    Q_OBJECT

    static constexpr auto partnerScene = "login/pavexloginbgscene";

    static void openPage(Road &road)
    {
        road.tap("Pavex");
        road.waitUntil("the page", [&] {
            const auto *scene = road.get<ScenesManager>().scene(QString::fromLatin1(partnerScene));
            return scene && scene->property("isUp").toBool();
        });
    }
    /// Taps the page at that share of the window's height, until it has drawn and answers.
    static void answerPage(Road &road, double y)
    {
        road.waitUntil("the partner's answer", [&] {
            if (!road.get<ScenesManager>().isSceneOpen(QString::fromLatin1(partnerScene)))
                return true;
            auto &window = road.window();
            QTest::mouseClick(&window, Qt::LeftButton, {}, {window.width() / 2, int(window.height() * y)}, 200);
            return false;
        });
    }

private Q_SLOTS:
    void token_countsOnlyFromOurAddressAndThisAttempt_data()
    {
        QTest::addColumn<QString>("target");
        QTest::addColumn<QString>("meaning");
        const auto row = [](const char *name, const char *target, const char *meaning) {
            QTest::newRow(name) << QString::fromLatin1(target) << QString::fromLatin1(meaning);
        };
        row("signed in", "https://p.example/back#state=s1&access_token=a%26b", "a&b");
        row("denied", "https://p.example/back?error=access_denied&state=s1", "error");
        row("another attempt", "https://p.example/back#state=s0&access_token=t", "error");
        row("no state", "https://p.example/back#access_token=t", "error");
        row("another host", "https://p.example.evil.example/back#state=s1&access_token=t", "a page");
        row("a longer path", "https://p.example/back/more#state=s1&access_token=t", "a page");
        row("without TLS", "http://p.example/back#state=s1&access_token=t", "a page");
    }
    void token_countsOnlyFromOurAddressAndThisAttempt()
    {
        QFETCH(QString, target);
        const auto answer = PavexSignIn::answerIn(QUrl(target), QUrl(u"https://p.example/back"_s), u"s1"_s);
        QTEST(!answer ? u"a page"_s : answer->data.value(u"token"_s, u"error"_s), "meaning");
    }

    void page_canBeClosed_denied_andSignedInOn()
    {
        Road road({.edition = "PartnerPavex", .realPages = true});
        const auto before = road.get<Session>().lastSession();
        road.open("login/loginscene");
        openPage(road);
        road.picture("partner");
        road.tap("Close");
        road.waitForClosed(partnerScene);
        road.seeNo("login.alert_login_failed");

        openPage(road);
        answerPage(road, 0.81);
        road.see("login.alert_login_failed");
        QCOMPARE(road.get<Session>().lastSession(), before);
        QCOMPARE(road.requests("sso/pavex"), 0);

        openPage(road);
        answerPage(road, 0.66);
        road.waitForClosed("login/loginscene");
        QCOMPARE(road.get<Session>().lastSession().lastLoginType, LastSession::LoginType::Pavex);
        road.see("Moon Owl");
    }
};

HOUSE_TEST(PartnerPageTest)
#include "tst_partnerpage.moc"
