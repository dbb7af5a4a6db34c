#include "apptest.h"

#include "app/player/cosmeticsapi.h"
#include "app/session/accountapi.h"
#include "app/session/accounts.h"
#include "services/kpimanager.h"

using Provider = SignInProvider::Provider;
using AccountApi::Purpose;

class AccountTest : public QObject
{
    Q_OBJECT

    using Call = std::function<QCoro::Task<Reply>(App &)>;

    template <class T>
    static QCoro::Task<Reply> plain(QCoro::Task<Answer<T>> call)
    {
        co_return co_await call;
    }

private Q_SLOTS:
    void init() { forgetEverything(); }

    void lateAnswer_leavesTheWalletAsItIsNow()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        run.signIn();
        QVERIFY(QSignalSpy(&run.get<Session>(), &Session::reloaded).wait()); // for the level, which is new
        run.script("user/setNewsletter", R"({"delayMs":200})");
        auto changed = AccountApi::setNewsletter(run.app, true);
        auto &user = run.get<UserData>();
        const auto won = user.walletChips() + 500;
        user.setWalletChips(won);
        QVERIFY(QCoro::waitFor(std::move(changed)));
        QCOMPARE(user.walletChips(), won);
        QVERIFY(user.newsletterOptIn());
    }

    void requests_sayWhatTheBackendExpects_data()
    {
        QTest::addColumn<Call>("call");
        QTest::addColumn<QString>("body"); // behind the device's id; $ stands for the session's
        const auto row = [](const char *path, const char *body, Call call) {
            QTest::newRow(path) << std::move(call) << QString::fromLatin1(body);
        };
        const auto provider = [](Provider provider, Purpose purpose, SignInProvider::LoginData data) {
            return [=](App &app) { return AccountApi::providerLogin(app, provider, data, purpose); };
        };
        const SignInProvider::LoginData token{{u"token"_s, u"t"_s}};
        const SignInProvider::LoginData rich{
            {u"token"_s, u"t"_s}, {u"authenticationToken"_s, u"a"_s}, {u"appleUserId"_s, u"u"_s}, {u"email"_s, u"m"_s}};

        row("quickSignup", R"("password":"gold-moon-fox","age":true)", AccountApi::deviceLogin);
        row("userLogin", R"("type":"directLogin","dl":"h")",
            [](App &app) { return AccountApi::directLogin(app, u"h"_s); });
        row("login", R"("email":"m","password":"p")",
            [](App &app) { return AccountApi::emailLogin(app, u"m"_s, u"p"_s); });
        row("facebookLogin", R"("accessToken":"t","authenticationToken":"a","age":true)",
            provider(Provider::Facebook, Purpose::SwitchUser, rich));
        row("facebookConnect", R"($"accessToken":"t","age":true)",
            provider(Provider::Facebook, Purpose::Connect, token));
        row("sso/google", R"($"idToken":"t")", provider(Provider::Google, Purpose::SwitchUser, rich));
        row("sso/apple", R"($"idToken":"t","appleUser":"u","email":"m")",
            provider(Provider::Apple, Purpose::Connect, rich));
        row("sso/pavex", R"($"idToken":"t")", provider(Provider::Pavex, Purpose::SwitchUser, token));
        row("loginByMigrationToken", R"($"token":"t")",
            [](App &app) { return AccountApi::migrationLogin(app, u"t"_s); });
        row("signup", R"($"email":"m","username":"n","password":"p","age":true,"newsletter":false)",
            [](App &app) { return AccountApi::signUp(app, u"m"_s, u"n"_s, u"p"_s, false); });
        row("forgotPassword", R"($"email":"m")", [](App &app) { return AccountApi::forgotPassword(app, u"m"_s); });
        row("user/setLocale", R"($"locale":"de_DE")", [](App &app) { return AccountApi::setLocale(app, u"de_DE"_s); });
        row("user/setNewsletter", R"($"newsletter":"1")",
            [](App &app) { return AccountApi::setNewsletter(app, true); });
        row("user/uploadAvatar", R"($"imageName":"usercapture.jpg","imageBase64":"YWI=")",
            [](App &app) { return AccountApi::uploadAvatar(app, "ab"); });
        row("cosmetic-items/buy", R"($"itemSlugs":["hat"])",
            [](App &app) { return plain(CosmeticsApi::buy(app, {u"hat"_s})); });
        row("heartbeat",
            R"($"advertisingId":false,"version":"2.4.9","configRevision":0,"lobby":"social","screen":"splash")",
            [](App &app) -> QCoro::Task<Reply> { co_return (co_await HeartbeatApi::send(app)).reply; });
    }

    void requests_sayWhatTheBackendExpects()
    {
        QFETCH(Call, call);
        QFETCH(QString, body);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.get<Session>().setSession(u"s-1"_s, 0, {});
        run.get<ApiManager>().context().deviceId = u"d-1"_s;
        QString sent;
        const auto path = QString::fromLatin1(QTest::currentDataTag());
        sandbox.run([&](Backend::Server &server) {
            server.answerAnyone(path, [&](const Json &request) {
                sent = request.toText();
                return Json::object({{"session", Json::object({{"id", "s-2"}})}});
            });
        });
        QCoro::waitFor(call(run.app));
        body.replace(u'$', uR"("sessionId":"s-1",)"_s);
        QCOMPARE(sent, uR"({"deviceId":"d-1",)"_s + body + u'}');
    }

    void funnelThatNeverAnswers_keepsNothingWaitingAndSaysNothing()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        sandbox.run([](Backend::Server &server) { server.switches.turn("funnel", "never answers"); });
        auto &api = run.get<ApiManager>();
        int notices = 0;
        connect(&api, &ApiManager::connectionBad, this, [&] { ++notices; });
        connect(&api, &ApiManager::errorToShow, this, [&] { ++notices; });
        for (int event = KpiManager::MainMenuFirstClick; event < KpiManager::SlotOpened + 4; ++event)
            run.get<KpiManager>().track(KpiManager::KpiEvent(event)); // as many as there are lines to a server
        QVERIFY(QCoro::waitFor(api.send({"heartbeat"})));
        QTRY_COMPARE(run.requests(u"trackings/funnel"_s), 6 * 3);
        QTest::qWait(int(2 * HastyRun::times.answer.count()));
        QCOMPARE(notices, 0);
    }

    void loginWithoutItsParts_isAnErrorAndKeepsTheSession()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        const auto before = run.get<Session>().lastSession();
        const auto login = [&](const QString &token, Purpose purpose) {
            run.script("sso/google", R"({"answer":{}})");
            return bool(
                QCoro::waitFor(AccountApi::providerLogin(run.app, Provider::Google, {{u"token"_s, token}}, purpose)));
        };
        QVERIFY(!login({}, Purpose::SwitchUser));
        QVERIFY(!login(u"t"_s, Purpose::SwitchUser));
        QVERIFY(login(u"t"_s, Purpose::Connect));
        QCOMPARE(run.get<Session>().lastSession().secrets, before.secrets);
    }

    /// The device would sign in a new guest.
    void newAccount_isSignedInByItsAddressFromThenOn()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        auto expected = run.get<Session>().lastSession();
        expected.email = u"fox@mail.example"_s;
        expected.lastLoginType = LastSession::LoginType::Email;
        expected.secrets.password = u"night-fox-1"_s;
        QVERIFY(!QCoro::waitFor(
            run.get<Accounts>().connectWithEmail(expected.email, u"Nova"_s, expected.secrets.password, false)));
        QCOMPARE(run.get<Session>().lastSession(), expected);
    }

    /// By then the backend refuses it: the address has its account, and it is his.
    void guestWhoTriesAgainAfterALostAnswer_hasHisAccount()
    {
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        const auto connect = [&] {
            return QCoro::waitFor(
                run.get<Accounts>().connectWithEmail(u"fox@mail.example"_s, u"Nova"_s, u"night-fox-1"_s, false));
        };
        run.script("signup", R"({"status":500})");
        run.script("heartbeat", R"({"status":500,"times":9})");
        QVERIFY(connect());
        sandbox.run([](Backend::Server &server) { server.scripts.clear(); });
        QVERIFY(QCoro::waitFor(AccountApi::setNewsletter(run.app, true))); // tells of the account
        QVERIFY(!connect());
        QCOMPARE(run.get<Session>().lastSession().lastLoginType, LastSession::LoginType::Email);
    }

    /// The device would sign in a new guest if he had it.
    void guestWhoMayHaveANewLogin_isAskedWhoHeIs_data()
    {
        QTest::addColumn<QByteArrayList>("answers");
        QTest::addColumn<bool>("isAsked");
        const QByteArray refused = R"({"answer":{"status":400,"Error":{"Code":221}}})";
        const QByteArray lost = R"({"drop":true})";
        const QByteArray broken = R"({"status":500})";
        QTest::newRow("refused") << QByteArrayList{refused} << false;
        QTest::newRow("broken") << QByteArrayList{broken} << true;
        QTest::newRow("lost, then refused") << QByteArrayList{lost, refused} << true;
        QTest::newRow("broken, and the next one refused") << QByteArrayList{broken, refused} << true;
        QTest::newRow("under way") << QByteArrayList{R"({"delayMs":5000})"} << true;
    }

    void guestWhoMayHaveANewLogin_isAskedWhoHeIs()
    {
        QFETCH(QByteArrayList, answers);
        QFETCH(bool, isAsked);
        Sandbox sandbox({});
        HastyRun run(sandbox);
        run.signIn();
        auto &session = run.get<Session>();
        for (const auto &answer : answers)
            run.script("signup", answer.constData());
        run.script("heartbeat", R"({"status":500,"times":9})");
        const auto attempts = answers.size() - answers.count(R"({"drop":true})");
        for (qsizetype i = 0; i < attempts; ++i) {
            const auto attempt
                = run.get<Accounts>().connectWithEmail(u"fox@mail.example"_s, u"Nova"_s, u"night-fox-1"_s, false);
            if (answers[0].contains("delayMs"))
                break; // the session ends, or the client does
            QVERIFY(QCoro::waitFor(attempt));
        }
        QCOMPARE(session.lastSession().lastLoginType, LastSession::LoginType::Device);
        session.clearSession(true);
        HastyRun next(sandbox);
        QCOMPARE(next.signIn() == Session::SessionResultType::UserLogin, isAsked);
    }
};

HOUSE_TEST(AccountTest)
#include "tst_account.moc"
