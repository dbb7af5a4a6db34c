#include "apptest.h"

#include "app/start/legacyimport.h"
#include "core/foundation/preferences.h"
#include "core/foundation/secretstore.h"
#include "core/services/kpimanager.h"

#include <QTemporaryDir>

using LoginType = LastSession::LoginType;

/// Notes what is tracked.
class NotedKpi : public KpiManager
{
public:
    QList<KpiEvent> events;
    void track(KpiEvent event, const TrackingData &) override { events += event; }
    void setUp(KpiEvent, const QMap<QString, QString> &) override { }
};

class LegacyImportTest : public QObject
{
    Q_OBJECT

    static void write(const QTemporaryDir &folder, const char *name, const char *text)
    {
        QFile file(folder.filePath(QString::fromLatin1(name)));
        QVERIFY(file.open(QFile::WriteOnly));
        file.write(text);
    }

private Q_SLOTS:
    void init() { forgetEverything(); }

    void login_isTakenOver_data()
    {
        QTest::addColumn<QByteArray>("autoLogin");
        QTest::addColumn<LastSession>("expected");
        const auto row = [](const char *name, const char *autoLogin, LastSession expected) {
            expected.secrets.sessionId = u"old-session"_s;
            expected.validUntil = 1700000000000;
            QTest::newRow(name) << QByteArray(autoLogin) << expected;
        };
        row("email", R"({"lastLoginType":"email","email":"a@b.example","pass":"p"})",
            {.email = u"a@b.example"_s, .lastLoginType = LoginType::Email, .secrets = {.password = u"p"_s}});
        row("guest", R"({"lastLoginType":"quick","email":"a@b.example","pass":"p"})",
            {.email = u"a@b.example"_s, .secrets = {.password = u"p"_s}});
        row("google", R"({"lastLoginType":"google"})",
            {.lastLoginType = LoginType::Google, .secrets = {.googleSsoToken = u"g"_s}});
        row("facebook", R"({"lastLoginType":"facebook","token":"f"})",
            {.lastLoginType = LoginType::Facebook, .secrets = {.facebookSsoToken = u"f"_s}});
        row("unreadable", "half a fi", {});
    }
    void login_isTakenOver()
    {
        QFETCH(QByteArray, autoLogin);
        const QTemporaryDir folder;
        write(folder, "session.cfg",
              R"({"session":{"id":"old-session","validUntil":1700000000000},"User":{"Id":"u-5"}})");
        write(folder, "autologin.cfg", autoLogin);
        write(
            folder, "localConfig.json",
            R"({"googleSigninToken":"g","tessunEventLevelGreater10":true,)"
            R"("tessunEventLevelGreater20":false,"favoriteGames":["a","b","a"],"unityMigrationToken":"SECRET-migration"})");
        NotedKpi kpi;
        QTEST(importLegacyLogin(folder.path(), kpi), "expected");
        QCOMPARE(kpi.events.first(), KpiManager::Solar2dSessionRestored);
        QCOMPARE(Preferences::get<QString>(u"solar2d_userid"_s), u"u-5"_s);
        QVERIFY(Preferences::get(u"tessunEventLevelGreater10"_s, false));
        QVERIFY(!Preferences::hasKey(u"tessunEventLevelGreater20"_s));
        importLegacyFavorites(folder.path());
        QCOMPARE(Preferences::get<QStringList>(u"played_games_favorites"_s), (QStringList{u"a"_s, u"b"_s}));
        Scope scope;
        QCOMPARE(QCoro::waitFor(SecretStore::read(scope, u"unityMigrationToken"_s)), u"SECRET-migration"_s);
        QVERIFY(!Preferences::hasKey(u"unityMigrationToken"_s));
        SecretStore::write(u"unityMigrationToken"_s, {});
    }

    void loginWithoutSession_isLeftAlone()
    {
        const QTemporaryDir folder;
        write(folder, "autologin.cfg", R"({"lastLoginType":"email","email":"a@b.example","pass":"p"})");
        NotedKpi kpi;
        QCOMPARE(importLegacyLogin(folder.path(), kpi), LastSession());
        QCOMPARE(kpi.events, QList{KpiManager::NoSolar2dSessionFound});
    }

    void noFolder_readsNothing()
    {
        NotedKpi kpi;
        QCOMPARE(importLegacyLogin({}, kpi), LastSession());
        QCOMPARE(kpi.events, QList<KpiManager::KpiEvent>());
    }
};

HOUSE_TEST(LegacyImportTest)
#include "tst_legacyimport.moc"
