#include "apptest.h"

#include "app/session/accounts.h"

#include <QDirIterator>

/// Everything that the client says about itself while this lives: log lines, errors and breadcrumbs.
class Listener
{
public:
    Listener()
    {
        s_heard.clear();
        s_before = qInstallMessageHandler(
            [](QtMsgType, const QMessageLogContext &, const QString &line) { s_heard += line; });
        Log::hooks().breadcrumb
            = [](const QString &text, const Json &metadata) { s_heard += text + metadata.toText(); };
        Log::hooks().crashLog = Log::hooks().crashReporter
            = [](const QString &type, const QString &text) { s_heard += type + text; };
    }
    ~Listener()
    {
        Log::hooks() = {};
        qInstallMessageHandler(s_before);
    }
    static const QStringList &heard() { return s_heard; }

private:
    inline static QStringList s_heard;
    inline static QtMessageHandler s_before = nullptr;
};

class SecretsTest : public QObject
{
    Q_OBJECT

    static QByteArray storedFiles()
    {
        QByteArray all;
        QDirIterator files(LocalStorage::root(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            QFile file(files.next());
            if (file.open(QIODevice::ReadOnly))
                all += file.readAll();
        }
        return all;
    }

private Q_SLOTS:
    void init() { forgetEverything(); }

    void secrets_areNeitherLoggedNorStoredInTheClear()
    {
        const QStringList secrets{u"SECRET-device"_s,   u"SECRET-session"_s, u"SECRET-password"_s, u"SECRET-google"_s,
                                  u"SECRET-facebook"_s, u"SECRET-apple"_s,   u"SECRET-link"_s,     u"SECRET-play"_s,
                                  u"SECRET+picture"_s,  u"SECRET-receipt"_s, u"SECRET-partner"_s,  u"SECRET-limited"_s,
                                  u"SECRET-new"_s,      u"player@mail"_s};
        const Listener listener;
        Sandbox sandbox({});
        TestRun run(sandbox);
        auto &app = run.app;
        run.script("init", R"({"change":{"deviceId":"SECRET-device"}})");
        run.signIn();
        for (const auto *path :
             {"login", "userLogin", "sso/google", "facebookLogin", "sso/apple", "sso/pavex", "facebookConnect"})
            run.script(path, R"({"answer":{"session":{"id":"SECRET-session","validUntil":1}}})");
        run.script("user/uploadAvatar", R"({"answer":{"userAvatars":{"upload":{"big":"/dist/uploads/1.png"}}}})");

        using Provider = SignInProvider::Provider;
        const auto provider = [&](Provider provider, const QString &token) {
            QCoro::waitFor(
                AccountApi::providerLogin(app, provider, {{u"token"_s, token}}, AccountApi::Purpose::SwitchUser));
        };
        provider(Provider::Google, u"SECRET-google"_s);
        provider(Provider::Facebook, u"SECRET-facebook"_s);
        provider(Provider::Apple, u"SECRET-apple"_s);
        provider(Provider::Pavex, u"SECRET-partner"_s);
        QCoro::waitFor(AccountApi::providerLogin(app, Provider::Facebook,
                                                 {{u"token"_s, {}}, {u"authenticationToken"_s, u"SECRET-limited"_s}},
                                                 AccountApi::Purpose::Connect));
        run.refuse("signup", 400, 212);
        run.refuse("heartbeat", 400, 1);
        QCoro::waitFor(
            run.get<Accounts>().connectWithEmail(u"player@mail.example"_s, u"Nova"_s, u"SECRET-new"_s, false));
        QCoro::waitFor(AccountApi::directLogin(app, u"SECRET-link"_s));
        QCoro::waitFor(AccountApi::uploadAvatar(app, QByteArray::fromBase64("SECRET+picture00")));
        QCoro::waitFor(AccountApi::emailLogin(app, u"player@mail.example"_s, u"SECRET-password"_s));
        QCOMPARE(run.get<Session>().lastSession().secrets.sessionId, u"SECRET-session"_s);

        for (const auto *member : {"receipt", "signature", "amazon_user_id"})
            QCoro::waitFor(run.get<ApiManager>().send({"forgotPassword"}, {{member, "SECRET-receipt"}}));

        const auto person = Json::object({{"Data", Json::object({{"Birthday", "SECRET-link"}})}});
        run.script("forgotPassword", Json::object({{"answer", Json::object({{"PersonalData", person}})}}));
        for (const auto *member : {"lastname", "address", "zip", "phone", "year", "newPasswordRepeat"})
            QCoro::waitFor(run.get<ApiManager>().send({"forgotPassword"}, {{member, "SECRET-link"}}));

        // The backend repeats what it was sent, in good answers and in bad ones.
        run.script("forgotPassword",
                   Json::object({{"answer",
                                  Json::object({{"url", "https://a.example/slot?t=SECRET-play"},
                                                {"gameSession", Json::object({{"token", "SECRET-play"}})},
                                                {"mail", "player@mail.example"},
                                                {"deviceId", "SECRET-device"},
                                                {"sessionId", "SECRET-session"}})}}));
        run.script("forgotPassword",
                   R"({"answer":{"status":400,"Error":{"Code":9,"Message":"SECRET-session is too old"}}})");
        run.script("forgotPassword", R"({"text":"half an answer of SECRET-session"})");
        for (int i = 0; i < 3; ++i)
            QCoro::waitFor(run.get<ApiManager>().send({"forgotPassword"}));

        const auto heard = Listener::heard();
        const auto stored = storedFiles();
        QVERIFY(heard.size() > 50);
        QVERIFY(stored.contains("Protected"));
        for (const auto &secret : secrets) {
            QCOMPARE(heard.filter(secret).value(0), QString());
            QVERIFY2(!stored.contains(secret.toUtf8()) || secret.startsWith(u"player"_s), qPrintable(secret));
        }
    }

    void longAnswers_areCut()
    {
        const Listener listener;
        Sandbox sandbox({});
        TestRun run(sandbox);
        run.script("forgotPassword", Json::object({{"answer", Json::object({{"text", QString(500'000, u'x')}})}}));
        QVERIFY(QCoro::waitFor(run.get<ApiManager>().send({"forgotPassword"})));
        qsizetype longest = 0;
        for (const auto &line : Listener::heard())
            longest = std::max(longest, line.size());
        QVERIFY2(longest < 10'000, qPrintable(QString::number(longest)));
    }
};

HOUSE_TEST(SecretsTest)
#include "tst_secrets.moc"
