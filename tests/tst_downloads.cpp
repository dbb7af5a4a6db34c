#include "app/main.h"
#include "app/userdata.h"
#include "assets/content/packagestore.h"
#include "framework/localization.h"
#include "framework/scenesmanager.h"
#include "framework/startup.h"
#include "sandbox/server.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

/// What comes from the content network while the player looks on.
class DownloadsTest : public QObject
{
    Q_OBJECT

    static constexpr auto loader = "featureloader/scenes/FeatureLoader";

    std::unique_ptr<Sandbox> m_sandbox;
    std::unique_ptr<Main> m_main;

    static QStringList textsOf(const QQuickItem *item)
    {
        QStringList texts;
        if (item->inherits("QQuickText") && item->isVisible())
            texts += item->property("text").toString();
        for (const auto *child : item->childItems())
            texts += textsOf(child);
        return texts;
    }
    ScenesManager &scenes() const { return m_main->app().get<ScenesManager>(); }
    QStringList textsOf(const char *address) const
    {
        const auto *scene = scenes().scene(QString::fromLatin1(address));
        return scene ? textsOf(scene) : QStringList();
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_sandbox = std::make_unique<Sandbox>(Sandbox::Options{.lively = false});
        m_sandbox->start();
        m_main = std::make_unique<Main>(Options{.lobby = false, .config = {.server = m_sandbox->url()}});
        QTRY_VERIFY_WITH_TIMEOUT(m_main->app().get<StartUp>().isStarted(), 20'000);
    }
    void cleanupTestCase()
    {
        m_main.reset();
        m_sandbox.reset();
    }

    void labels_followTheLanguage_whileTheirScreenIsOpen()
    {
        scenes().showPopupScene(QString::fromLatin1(loader));
        QVERIFY(textsOf(loader).contains(u"New things are on their way"_s));
        m_main->app().get<UserData>().setLocaleLong(u"de_DE"_s);
        QTRY_VERIFY(textsOf(loader).contains(u"Neues ist unterwegs"_s));
        scenes().closeAllPopupScenes();
    }

    void largeDownload_isShownUntilItIsHere_andAFailureStays()
    {
        const auto stickers = u"app_production/assets/stickers.rcc"_s;
        m_sandbox->run([&](Backend::Server &server) {
            server.scripts.add({.path = stickers, .times = 4, .status = 503});
            server.journeys[stickers] = {.bytesPerSecond = 1'000'000};
        });
        auto &packages = m_main->app().get<PackageStore>();
        packages.setRetryPause(std::chrono::milliseconds(5));
        const auto failure = m_main->app().get<LocalizationManager>().translated(u"featureloader.failed"_s);

        scenes().showPopupScene(u"gallery/scenes/avatars"_s);
        QTRY_VERIFY(textsOf(loader).contains(failure));
        QVERIFY(textsOf(loader).contains(u"stickers"_s));
        scenes().closeAllPopupScenes();

        scenes().showPopupScene(u"gallery/scenes/avatars"_s);
        QTRY_VERIFY(textsOf(loader).contains(u"stickers"_s) && !textsOf(loader).contains(failure));
        QTRY_VERIFY(!scenes().isSceneOpen(QString::fromLatin1(loader)));
        QVERIFY(!packages.job().hasFailed());
        QVERIFY(scenes().isSceneOpen(u"gallery/scenes/avatars"_s));
    }
};

HOUSE_TEST(DownloadsTest)
#include "tst_downloads.moc"
