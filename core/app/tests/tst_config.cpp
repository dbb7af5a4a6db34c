#include "app/start/config.h"
#include "app/start/device.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class ConfigTest : public QObject
{
    Q_OBJECT

    struct Run {
        App app;
        explicit Run(const ConfigOptions &options)
        {
            app.add<Config>(options);
            app.add<Device>();
        }
        Config &config() { return app.get<Config>(); }
    };

private Q_SLOTS:
    void liveServer_isOnlySpokenToOverTls()
    {
        Run live({.server = u"LIVE"_s});
        auto &config = live.config();
        for (const auto &url :
             {config.apiUrl(), config.webCdn(), config.cdnUrl(), config.storageUrl(), config.videoSiteUrl()})
            QVERIFY2(url.startsWith(u"https://"_s), qPrintable(url));
        QVERIFY(config.videoSiteUrl() != config.serverSiteUrl());
        config.setCdn(u"http://evil.example/"_s);
        QCOMPARE(config.cdnUrl(), u"https://evil.example"_s);
        config.setCdn(u"files.example"_s);
        QCOMPARE(config.cdnUrl(), u"https://files.example"_s);
        config.setCdn({});
        QCOMPARE(config.cdnUrl(), u"https://files.example"_s);
        QCOMPARE(config.secured(u"ws://a.example:1"_s), u"wss://a.example:1"_s);
    }

    void addressAsServer_servesEverything()
    {
        Run local({.server = u"http://127.0.0.1:8080/"_s});
        QCOMPARE(local.config().apiUrl(), u"http://127.0.0.1:8080"_s);
        QCOMPARE(local.config().videoSiteUrl(), u"http://127.0.0.1:8080"_s);
        local.config().setCdn(u"127.0.0.1:8081"_s);
        QCOMPARE(local.config().cdnUrl(), u"http://127.0.0.1:8081"_s);
        QVERIFY(!local.config().isLive());
    }

    void fallback_changesTheLiveServerOnly()
    {
        QVERIFY(Run({.useFallback = true}).config().apiUrl() != Run({}).config().apiUrl());
        QCOMPARE(Run({.server = u"staging18"_s, .useFallback = true}).config().apiUrl(),
                 Run({.server = u"Staging18"_s}).config().apiUrl());
    }

    void edition_isFoundByNameAndIdentifier()
    {
        QCOMPARE(Run({.edition = u"Tovrin"_s}).config().edition().number, 12);
        QCOMPARE(Run({.edition = u"example.dravo.casino"_s}).config().edition().number, 1);
        QCOMPARE(Run({.edition = u"nobody"_s}).config().edition().number, 1);
    }

    void amazonStore_meansAmazonPlatform()
    {
        Run amazon({.store = u"amazon"_s});
        QCOMPARE(amazon.config().platformWord(), u"amazon"_s);
        QCOMPARE(amazon.config().store(), Config::Store::Amazon);
        QVERIFY(amazon.app.get<Device>().nativeId().startsWith(u"Android_"_s));
        QCOMPARE(Run({.platform = u"ios"_s}).config().store(), Config::Store::Apple);
    }

    void nativeId_keepsItsForm_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QString>("server");
        QTest::addColumn<QString>("form");
        const auto id = u"Android_[0-9a-f-]{36}"_s;
        QTest::newRow("live") << u"DravoAndroid"_s << u"LIVE"_s << id + u"_example\\.dravo\\.casino_live"_s;
        QTest::newRow("staging") << u"DravoAndroid"_s << u"Staging1"_s << id + u"_example\\.dravo\\.casino"_s;
        QTest::newRow("bare live") << u"Tovrin"_s << u"LIVE"_s << id + u"live"_s;
        QTest::newRow("bare staging") << u"Tovrin"_s << u"Staging1"_s << id;
    }

    void nativeId_keepsItsForm()
    {
        QFETCH(QString, edition);
        QFETCH(QString, server);
        QFETCH(QString, form);
        Run run({.server = server, .edition = edition});
        const QRegularExpression expected(QRegularExpression::anchoredPattern(form));
        const auto id = run.app.get<Device>().nativeId();
        QVERIFY2(expected.match(id).hasMatch(), qPrintable(id));
        QCOMPARE(Run({.server = server, .edition = edition}).app.get<Device>().nativeId(), id);
    }

    void language_isOneThatTheClientSpeaks()
    {
        const std::pair<QString, QString> cases[]
            = {{u"de_AT"_s, u"de_DE"_s}, {u"pt-BR"_s, u"pt_BR"_s}, {u"pt"_s, u"pt_PT"_s},
               {u"ja_JP"_s, u"en_GB"_s}, {u"en_US"_s, u"en_GB"_s}, {u"C"_s, u"en_GB"_s}};
        for (const auto &[system, spoken] : cases)
            QCOMPARE(Device::localeLongOf(system), spoken);
        QCOMPARE(Run({.locale = u"en_US"_s}).app.get<Device>().regionLong(), u"en_US"_s);
    }
};

HOUSE_TEST(ConfigTest)
#include "tst_config.moc"
