#include "contenttest.h"

namespace {

const QString sticker = u"stickers/1f600"_s;
const QString stickerFile = u"assets/stickers.rcc"_s;

struct PackageClient {
    App app;
    Downloads downloads{app.scope()};
    AssetManager assets{app};
    PackageStore packages{app.scope(), downloads, assets};

    explicit PackageClient(const ContentNetwork &network, const char *version = "1")
    {
        packages.setRetryPause(5ms);
        QCoro::waitFor(packages.initialize(network.versions(version)));
    }
    ~PackageClient() { app.scope().cancel(); }

    bool preload(const QStringList &addresses) { return QCoro::waitFor(packages.preload(addresses, false)); }
    bool shows(const QString &address) const { return !assets.painter().picture(address, {64, 64}).isNull(); }
};

} // namespace

class PackagesTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void init() { forgetContents(); }

    void art_comesWhenItIsWanted_andIsThereWithoutANetwork()
    {
        {
            ContentNetwork network;
            PackageClient client(network);
            QVERIFY(client.assets.doesAddressableExist(u"Stickers/1F600"_s));
            QCOMPARE(network.requests(stickerFile), 0);
            QSignalSpy announced(&client.packages, &PackageStore::downloadAnnounced);
            QSignalSpy arrived(&client.assets, &AssetManager::catalogChanged);
            QVERIFY(client.assets.comesLater(sticker) && !client.shows(sticker));
            QCOMPARE(announced.size(), 1);
            QVERIFY(client.packages.job().totalBytes() > 1'000'000);
            QVERIFY(arrived.wait(HouseTest::patience));
            QVERIFY(!client.assets.comesLater(sticker) && client.shows(sticker));
        }
        ContentNetwork network;
        network.sandbox.stop();
        for (const auto *version : {"1", "2"}) {
            PackageClient client(network, version);
            QVERIFY(client.preload({sticker}));
            QVERIFY(client.shows(sticker));
            QVERIFY(client.packages.job().names().isEmpty());
        }
    }

    void newArtForACompiledInAddress_isAskedFor()
    {
        App app;
        AssetManager assets(app);
        auto catalog = *assets.catalog();
        catalog.add(SkinManager::activeSkin(), u"icons/star"_s, {.package = u"new"_s});
        assets.setCatalog(catalog);
        QSignalSpy wanted(&assets, &AssetManager::packageWanted);
        QVERIFY(!assets.comesLater(u"icons/star"_s)); // the old one stands in
        QCOMPARE(wanted.size(), 1);
    }

    void downloadThatFails_isTriedFourTimes_andAgainWhenAskedAgain()
    {
        ContentNetwork network;
        PackageClient client(network);
        network.script(stickerFile, u"busy"_s, 2, 503);
        network.script(stickerFile, u"<html>Log in to our hotel's network</html>"_s, 2);
        QVERIFY(!client.preload({sticker}));
        QCOMPARE(network.requests(stickerFile), 4);
        QVERIFY(client.packages.job().isDone() && client.packages.job().hasFailed());
        QVERIFY(client.preload({sticker}));
        QVERIFY(!client.packages.job().hasFailed());
        QCOMPARE(client.packages.job().receivedBytes(), client.packages.job().totalBytes());
    }

    void overlappingDownloads_shareWhatTheyHaveInCommon_andWaitForIt()
    {
        ContentNetwork network;
        PackageClient client(network);
        bool first = false, second = false;
        const auto want = [](PackageClient &client, bool &result) -> QCoro::Task<> {
            result = co_await client.packages.preload({sticker}, false);
        };
        start(want(client, first));
        start(want(client, second));
        QTRY_VERIFY(first && second);
        QCOMPARE(network.requests(stickerFile), 1);
    }

    void damagedFileOnDisk_isFetchedAgain()
    {
        ContentNetwork network;
        {
            PackageClient client(network);
            QVERIFY(client.preload({sticker}));
        }
        const QDir folder(LocalStorage::root() + u"/Cache/Packages"_s);
        QFile file(folder.filePath(folder.entryList(QDir::Files).value(0)));
        QVERIFY(file.open(QFile::ReadWrite) && file.seek(100) && file.write("\xff\xff\xff\xff") == 4);
        file.close();
        PackageClient client(network);
        QVERIFY(client.preload({sticker}) && client.shows(sticker));
        QCOMPARE(network.requests(stickerFile), 2);
    }

    void newArt_isThereAfterARestart_andReplacesWhatIsCompiledIn()
    {
        ContentNetwork network;
        const auto publish = [&](const QColor &color) {
            QImage picture(32, 32, QImage::Format_RGB32);
            picture.fill(color);
            QByteArray bytes;
            QBuffer buffer(&bytes);
            picture.save(&buffer, "png");
            const auto package = Backend::bundleOf({{u"fox.png"_s, bytes}});
            network.sandbox.run([&](Backend::Server &server) {
                server.page(u"app_production/assets/animals.rcc"_s,
                            [package](const Backend::Request &) -> Backend::Reply { return {package}; });
            });
            const auto catalog = Json::object({{"packages",
                                                Json::array({Json::object({{"name", "animals"},
                                                                           {"file", "animals.rcc"},
                                                                           {"bytes", package.size()},
                                                                           {"sha256", sha256Of(package)}})})},
                                               {"assets",
                                                Json::array({Json::object({{"address", "avatars/fox"},
                                                                           {"type", "image"},
                                                                           {"skin", SkinManager::activeSkin()},
                                                                           {"labels", Json::array({"base"})},
                                                                           {"package", "animals"},
                                                                           {"path", "fox.png"}})})}});
            network.script(u"assets/catalog.json"_s, QString::fromUtf8(catalog.toJson()));
        };
        const auto fox = [](const PackageClient &client) {
            return client.assets.painter().picture(u"avatars/fox"_s, {32, 32}).pixelColor(16, 16);
        };
        publish(Qt::red);
        QCOMPARE(fox(PackageClient(network, "1")), QColor(Qt::red));
        publish(Qt::blue);
        QCOMPARE(fox(PackageClient(network, "1")), QColor(Qt::red)); // the same version: nothing is asked for
        QCOMPARE(fox(PackageClient(network, "2")), QColor(Qt::blue));
        QCOMPARE(QDir(LocalStorage::root() + u"/Cache/Packages"_s).entryList(QDir::Files).size(), 1);
    }

    void stalledDownload_endsWithItsRun()
    {
        ContentNetwork network;
        network.sandbox.run([](Backend::Server &server) {
            server.journeys[u"app_production/assets/stickers.rcc"_s] = {.bytesPerSecond = 1000};
        });
        PackageClient client(network);
        QVERIFY(client.assets.comesLater(sticker));
        QTRY_VERIFY(client.packages.job().receivedBytes() > 0);
    }
};

HOUSE_TEST(PackagesTest)
#include "tst_packages.moc"
