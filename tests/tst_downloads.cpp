/*
 * Watches texts, avatar parts and packages arrive while screens are open. The tests share one
 * client, and the visible texts of a scene are gathered from its item tree, so a test sees what
 * the player could read. The download test scripts the same package twice, first to fail and then
 * to come slowly, and collects the texts at each step of progress.
 */
#include "app/player/userdata.h"
#include "assets/content/packagestore.h"
#include "tests/watchedclient.h"

/// What comes from the content network while the player looks on.
class DownloadsTest : public QObject
{
    Q_OBJECT

    static constexpr auto loader = "featureloader/scenes/featureloader";
    static constexpr auto players = "gallery/scenes/avatars";

    std::unique_ptr<WatchedClient> m_client;

    static QStringList textsOf(const QQuickItem *item)
    {
        QStringList texts;
        // An item under a hidden parent isn't visible either, so texts in a hidden branch are left
        // out.
        if ((item->inherits("QQuickText") || item->inherits("Caption")) && item->isVisible())
            texts += item->property("text").toString();
        for (const auto *child : item->childItems())
            texts += textsOf(child);
        return texts;
    }
    ScenesManager &scenes() const { return m_client->get<ScenesManager>(); }
    QStringList textsOf(const char *address) const
    {
        const auto *scene = scenes().scene(QString::fromLatin1(address));
        // A scene that isn't open gives no texts, so a wait can ask before it comes.
        return scene ? textsOf(scene) : QStringList();
    }

private Q_SLOTS:
    void initTestCase()
    {
        QCoreApplication::setApplicationVersion(u"1.0.0"_s);
        m_client = std::make_unique<WatchedClient>();
        m_client->open({.lobby = false});
        QTRY_VERIFY(m_client->isStarted());
    }
    void cleanupTestCase() { m_client.reset(); }

    void labels_followTheLanguage_whileTheirScreenIsOpen()
    {
        scenes().showPopupScene(QString::fromLatin1(loader));
        QVERIFY(textsOf(loader).contains(u"New things are on their way"_s));
        m_client->takePicture(u"label-before"_s);
        m_client->get<UserData>().setLocaleLong(u"de_DE"_s);
        // The popup has stayed open, so its own labels have to change.
        QTRY_VERIFY(textsOf(loader).contains(u"Neues ist unterwegs"_s));
        m_client->takePicture(u"label-after"_s);
        scenes().closeAllPopupScenes();
    }

    void avatar_wearsWhatThePlayerHasJustPutOn()
    {
        QQmlComponent component(qmlEngine(scenes().scenes().first()));
        component.setData("import Casino.Ui\nAvatar { own: true }", QUrl(u"test.qml"_s));
        const std::unique_ptr<QObject> avatar(component.create());
        QVERIFY2(avatar, qPrintable(component.errorString()));
        const auto worn = [&] {
            QStringList bundles;
            for (const auto *object : avatar->findChildren<QObject *>()) {
                if (object->inherits("DlcBundle") && object->property("ready").toBool())
                    bundles += object->property("address").toString();
            }
            return bundles.join(u' ');
        };
        using Group = AvatarCosmeticData::GroupType;
        auto &user = m_client->get<UserData>();
        // Only the hat may show up as a bundle; the medal must add nothing to the list.
        user.setCosmetics({{.itemSlug = u"hat-cap"_s, .group = Group::Hat}, {u"medal"_s, Group::Tournament}});
        QTRY_COMPARE(worn(), u"avatar-cosmetics/hat-cap"_s);
        user.setCosmetics({{.itemSlug = u"hat-crown"_s, .group = Group::Hat}});
        QTRY_COMPARE(worn(), u"avatar-cosmetics/hat-crown"_s);
        user.setCosmetics({});
        // Taking things off needs no download, so it must show at once, without a wait.
        QCOMPARE(worn(), QString());
    }

    void largeDownload_isShownUntilItIsHere_andAFailureStays()
    {
        m_client->script("app_production/assets/stickers.rcc", R"({"times":4,"status":503})");
        auto &packages = m_client->get<PackageStore>();
        // Short pauses, so that the failing tries are over soon.
        packages.setRetryPause(5ms);
        // Asked of the client and not written out, as an earlier test has switched its language to
        // German.
        const auto failure = m_client->text(u"featureloader.failed"_s);

        scenes().showPopupScene(QString::fromLatin1(players));
        QTRY_VERIFY(textsOf(loader).contains(failure));
        QVERIFY(textsOf(loader).contains(u"stickers"_s) && textsOf(loader).contains(u"0%"_s));
        m_client->takePicture(u"download-failed"_s);
        scenes().closeAllPopupScenes();

        // Slowed down, so that progress can be reported while the loader is open.
        m_client->script("app_production/assets/stickers.rcc", R"({"bytesPerSecond":500000})");
        QStringList said;
        // Declared after the list and so destroyed before it, which ends the connection before its
        // lambda could write to a dead list.
        const QObject listener;
        connect(&packages.job(), &DownloadJob::progressed, &listener,
                [&] { said += textsOf(loader) + textsOf("common/scenes/loading"); });
        scenes().showPopupScene(QString::fromLatin1(players));
        QTRY_VERIFY(said.contains(u"stickers"_s) && said.contains(u"Loading into Memory"_s));
        m_client->takePicture(u"download"_s);
        QTRY_VERIFY(!scenes().isSceneOpen(QString::fromLatin1(loader)));
        // The failure of the first try must not show up again in the second.
        QVERIFY(!said.contains(failure));
        QVERIFY(!packages.job().hasFailed());
        QVERIFY(scenes().isSceneOpen(QString::fromLatin1(players)));
        m_client->takePicture(u"downloaded"_s);
    }
};

HOUSE_TEST(DownloadsTest)
#include "tst_downloads.moc"
