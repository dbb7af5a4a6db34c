#include "contenttest.h"

#include <QTemporaryDir>
#include <QtEndian>

namespace {

const QString crown = u"avatar-cosmetics/hat-crown"_s;
const QString crownFile = u"dlc/1-0-0/Android/"_s + crown;

struct Client {
    Scope scope;
    Downloads downloads{scope};
    DlcManager bundles;
    QString failure; // of the start

    explicit Client(const ContentNetwork &network, const QString &appVersion = u"2.4.9"_s, const char *version = "1")
        : bundles(scope, downloads, {QVersionNumber::fromString(appVersion), u"Android"_s})
    {
        const auto check = [](DlcManager &bundles, ContentVersions versions, QString &failure) -> QCoro::Task<> {
            try {
                co_await bundles.checkForUpdates(versions);
            } catch (const std::exception &error) {
                failure = QString::fromUtf8(error.what());
            }
        };
        QCoro::waitFor(check(bundles, network.versions(version), failure));
    }
    BundleLease load(const QString &address) { return QCoro::waitFor(bundles.load(address)); }
};

} // namespace

class BundlesTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void init() { forgetContents(); }

    void newestBuild_isOneThatTheAppCanShow_data()
    {
        QTest::addColumn<QString>("app");
        QTest::addColumn<QStringList>("builds");
        QTest::addColumn<qint64>("chosen"); // its place in the list, from 1
        const auto row = [](const char *name, const QString &app, const QStringList &builds, qint64 chosen) {
            QTest::newRow(name) << app << builds << chosen;
        };
        row("not newer than the app", u"3.10.0"_s, {u"3.9.0"_s, u"3.11.0"_s}, 1);
        row("numbers, not letters", u"3.10.0"_s, {u"3.9.5"_s, u"3.10.0"_s}, 2);
        row("a missing part is lower", u"3.9.0"_s, {u"3.9"_s, u"3.9.0"_s}, 2);
        row("the first of equal ones", u"3.9.0"_s, {u"3.9.0"_s, u"3.9.0"_s}, 1);
        row("malformed ones are skipped", u"3.9.0"_s, {u"3.9.0-beta"_s, u"3"_s, u""_s, u"1.2.3.4.5"_s, u"1.0"_s}, 5);
        row("none", u"3.9.0"_s, {u"4.0.0"_s}, 0);
    }
    void newestBuild_isOneThatTheAppCanShow()
    {
        QFETCH(QString, app);
        QFETCH(QStringList, builds);
        QFETCH(qint64, chosen);
        QList<Json> versions;
        for (const auto &build : builds)
            versions += Json::object({{"version", build}, {"revision", versions.size() + 1}});
        const auto bundle = Json::object({{"address", "a"}, {"versions", Json::array(versions)}});
        ContentNetwork network;
        network.script(u"dlc/Catalog.json"_s,
                       QString::fromUtf8(Json::object({{"bundles", Json::array({bundle})}}).toJson()));
        const auto build = Client(network, app).bundles.newestCompatibleBuild(u"a"_s);
        QCOMPARE(build ? build->revision : 0, chosen);
    }

    void bundle_isLoadedOnceForAll_andLetGoByTheLast()
    {
        ContentNetwork network;
        Client client(network);
        QList<BundleLease> held;
        const auto want = [](Client &client, QList<BundleLease> &held) -> QCoro::Task<> {
            held += co_await client.bundles.load(crown);
        };
        for (int i = 0; i < 3; ++i)
            start(want(client, held));
        QTRY_COMPARE(held.size(), 3);
        QCOMPARE(network.requests(crownFile), 1);
        QVERIFY(held[0] && held[0] == held[1] && held[1] == held[2]);
        const auto picture = held[0]->file(u"cosmetic.webp"_s);
        QCOMPARE(held[0]->url(u"cosmetic"_s), QUrl(u"qrc"_s + picture));
        QVERIFY(held[0]->file(u"../../themes/dravo.json"_s).isEmpty());
        held.resize(1);
        QVERIFY(QFile::exists(picture));
        held.clear();
        QVERIFY(!QFile::exists(picture));
        QVERIFY(client.load(crown));
        QCOMPARE(network.requests(crownFile), 1);
    }

    void bundleThatIsNotWhatItShouldBe_isRefused_andAskedForAgain()
    {
        ContentNetwork network;
        Client client(network);
        network.script(crownFile, u"<html>Log in to our hotel's network</html>"_s);
        QVERIFY(!client.load(crown));
        QVERIFY(!client.load(u"avatar-cosmetics/unheard-of"_s));
        QVERIFY(client.load(crown));
    }

    void catalog_thatDoesNotArrive_isTheLastGoodOne()
    {
        ContentNetwork network;
        const auto hotel = [&] { network.script(u"dlc/Catalog.json"_s, u"<html>Hotel</html>"_s, 2); };
        network.script(u"dlc/Catalog.json"_s, u"busy"_s, 2, 503);
        QVERIFY(Client(network).failure.startsWith(u"Couldn't download Catalog.json from "_s));
        hotel();
        QCOMPARE(Client(network).failure, QString()); // the start goes on without bundles
        QCOMPARE(Client(network).failure, QString());
        hotel();
        QVERIFY(Client(network, u"2.4.9"_s, "2").load(crown));
    }

    void pack_thatIsUnsoundOrMoreThanData_isNeverRegistered()
    {
        const QTemporaryDir folder;
        const auto opens = [&](const QByteArray &bytes) {
            QFile file(folder.filePath(u"pack"_s));
            return file.open(QFile::WriteOnly) && file.write(bytes) == bytes.size() && file.flush()
                && DataPack::open(file.fileName(), sha256Of(bytes)) != nullptr;
        };
        const auto good = Backend::bundleOf({{u"a.json"_s, "{}"}, {u"b.png"_s, "picture"}});
        QVERIFY(opens(good));
        QVERIFY(!opens(Backend::bundleOf({{u"a.json"_s, "{}"}, {u"Scene.qml"_s, "Item {}"}})));
        QVERIFY(!opens(Backend::bundleOf({{u"../a.json"_s, "{}"}})));
        QVERIFY(!opens(good.first(good.size() - 1)));
        auto longer = good;
        qToBigEndian<quint32>(1'000'000, longer.data() + 20); // the length of the first file
        QVERIFY(!opens(longer));
    }
};

HOUSE_TEST(BundlesTest)
#include "tst_bundles.moc"
