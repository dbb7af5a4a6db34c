#include "assets/assetmanager.h"
#include "assets/content/downloads.h"
#include "core/app/tests/apptest.h"
#include "framework/content/remoteassets.h"
#include "framework/games/game.h"
#include "framework/scenes/stage.h"
#include "framework/texts/localization.h"
#include "ui/images/avatarlook.h"
#include "ui/images/remoteimage.h"

#include <QQmlComponent>
#include <QQuickWindow>
#include <QScopedValueRollback>
#include <QThreadPool>

/// Pictures as a list of games shows them: in items that get one game after the other.
class RemoteImageTest : public QObject
{
    Q_OBJECT

    Sandbox m_sandbox{Sandbox::Options{.lively = false}};
    QQuickWindow m_window;
    QQmlEngine m_engine;
    std::unique_ptr<TestRun> m_run;
    int m_size = 100; // another one for each test: what was drawn once is kept

    static QString art(const char *game) { return Game::artOf(QString::fromLatin1(game), Game::Art::Thumbnail); }
    static QByteArray pathOf(const char *game) { return "app_production/" + art(game).toLatin1(); }

    std::unique_ptr<RemoteImage> image(const QString &url, const QByteArray &more = {})
    {
        QQmlComponent component(&m_engine);
        component.setData("import Casino.Ui\nRemoteImage { width: " + QByteArray::number(m_size) + "; height: width; "
                              + more + "}",
                          {});
        if (component.isError())
            qFatal("%s", qPrintable(component.errorString()));
        auto *image = qobject_cast<RemoteImage *>(
            component.createWithInitialProperties({{u"parent"_s, QVariant::fromValue(m_window.contentItem())}}));
        image->setUrl(url);
        return std::unique_ptr<RemoteImage>(image);
    }

    QImage seen(const QQuickItem &item)
    {
        return m_window.grabWindow().copy(item.mapRectToScene(item.boundingRect()).toRect());
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_window.resize(400, 400);
        m_window.show();
        m_run = std::make_unique<TestRun>(m_sandbox);
        auto &app = m_run->app;
        app.serve(&m_engine);
        app.add<Downloads>(app.scope());
        app.add<LocalizationManager>();
        app.add<RemoteAssets>();
        app.add<AssetManager>();
        app.add<Stage>().showIn(m_window);
        QCoro::waitFor(app.get<RemoteAssets>().loadContentVersions(m_sandbox.url(), u"dravo-1"_s));
    }
    void init() { m_size += 10; }
    void cleanupTestCase()
    {
        m_run->app.scope().cancel();
        m_run.reset();
    }

    void item_thatChangesItsMindShowsWhatItWantedLast_data()
    {
        QTest::addColumn<int>("patience");
        QTest::newRow("at once") << 0;
        QTest::newRow("after a moment") << 30;
    }
    void item_thatChangesItsMindShowsWhatItWantedLast()
    {
        QFETCH(int, patience);
        m_run->script(pathOf("moon-owl"), R"({"delayMs":150})");
        const auto owl = art("moon-owl"), tiger = art("wild-tiger");
        const auto changing = image(owl, "patience: " + QByteArray::number(patience));
        for (int pause : {60, 5, 60}) { // the first answer comes in between
            QTest::qWait(pause);
            changing->setUrl(changing->url() == owl ? tiger : owl);
        }
        changing->setUrl(owl);
        QTRY_VERIFY(changing->isReady());
        const auto steady = image(owl, "x: 200");
        QTRY_VERIFY(steady->isReady());
        QCOMPARE(seen(*changing), seen(*steady));
    }

    void missingPicture_isToldAndTriedAgainWhenShownNext()
    {
        m_run->script(pathOf("robo-riches"), R"({"status":404,"text":"gone"})");
        const auto robot = image(art("robo-riches"));
        QTRY_VERIFY(robot->hasFailed());
        robot->setVisible(false);
        robot->setVisible(true);
        QTRY_VERIFY(robot->isReady());
        QVERIFY(!robot->hasFailed());
    }

    void pictureThatIsBrokenOnDisk_isFetchedAnew()
    {
        const auto fox = art("honey-heist");
        const QDir folder(LocalStorage::root() + u"/Cache/Images"_s);
        QVERIFY(!QCoro::waitFor(m_run->get<RemoteAssets>().load(fox)).isNull());
        QThreadPool::globalInstance()->waitForDone(); // it is kept in the background
        const auto kept = folder.entryList(QDir::Files);
        QVERIFY(!kept.isEmpty());
        for (const auto &name : kept) {
            QFile file(folder.filePath(name));
            QVERIFY(file.resize(file.size() / 4)); // still looks like a picture
        }

        const auto broken = image(fox);
        QTRY_VERIFY(broken->isReady());
        QVERIFY(!broken->hasFailed());
    }

    /// The client may start anew in the same process.
    void pictureWithANewVersion_isFetchedAnew()
    {
        const auto tiger = art("wild-tiger");
        const auto path = QString::fromLatin1(pathOf("wild-tiger"));
        const auto old = image(tiger);
        QTRY_VERIFY(old->isReady());
        const auto before = m_run->requests(path);
        const auto versions = Json::object({{pathOf("wild-tiger"), "newer"}}).toText();
        m_run->script("app_production/cv.json", Json::object({{"text", versions}}));
        QCoro::waitFor(m_run->get<RemoteAssets>().loadContentVersions(m_sandbox.url(), u"dravo-2"_s));
        const auto now = image(tiger);
        QTRY_VERIFY(now->isReady());
        QCOMPARE(m_run->requests(path), before + 1);
        QCoro::waitFor(m_run->get<RemoteAssets>().loadContentVersions(m_sandbox.url(), u"dravo-1"_s));
    }

    void passingPictures_pushOnlyEachOtherOutOfMemory()
    {
        const auto megabytes4 = [] { return QImage(1024, 1024, QImage::Format_ARGB32_Premultiplied); };
        PictureStore::paintNow(u"room"_s, megabytes4);
        int there = 0;
        for (int i = 0; i < 20; ++i)
            PictureStore::request({.key = QString::number(i), .paint = megabytes4, .passing = true}, this,
                                  [&there](const QImage &) { ++there; });
        QTRY_COMPARE(there, 20);
        QVERIFY(!PictureStore::find(u"room"_s).isNull());
        int kept = 0;
        for (int i = 0; i < 20; ++i)
            kept += !PictureStore::find(QString::number(i)).isNull();
        QVERIFY(kept > 0 && kept < 10);
    }

    void addressWithALocale_followsTheLanguage()
    {
        const auto banner = image(u"promo/{locale}/big_{locale}_sale.png"_s);
        const auto asked = [this](const QString &locale) {
            return m_run->requests(u"app_production/promo/%1/big_%1_sale.png"_s.arg(locale));
        };
        QTRY_VERIFY(asked(u"en"_s) > 0);
        QCoro::waitFor(m_run->get<LocalizationManager>().load(m_sandbox.url(), u"de_DE"_s));
        QTRY_VERIFY(asked(u"de"_s) > 0);
    }

    void pictureWithoutASize_takesItsOwn()
    {
        QQmlComponent component(&m_engine);
        component.setData("import Casino.Ui\nRemoteImage { }", {});
        const std::unique_ptr<RemoteImage> picture(qobject_cast<RemoteImage *>(component.create()));
        picture->setParentItem(m_window.contentItem());
        picture->setUrl(art("moon-owl"));
        QTRY_VERIFY(picture->isReady());
        QVERIFY(picture->width() > 0);
    }

    void playerWhoseDataIsNotThere_doesNotWearMyFace()
    {
        m_run->get<UserData>().setAvatar(u"/dist/avatars/2.png"_s);
        for (const bool own : {false, true}) {
            QQmlComponent component(&m_engine);
            component.setData("import Casino.Ui\nAvatarLook { player: null }", {});
            const std::unique_ptr<QObject> look(component.createWithInitialProperties({{u"own"_s, own}}));
            QCOMPARE(qobject_cast<AvatarLook *>(look.get())->picture().isEmpty(), !own);
        }

        // In lists, which know him from earlier, he wears what he has on now.
        auto &user = m_run->get<UserData>();
        user.set(Records::read<UserResponseData>(Json::parse(R"({"id":"me","avatar":"/dist/avatars/2.png"})")));
        QQmlComponent component(&m_engine);
        component.setData("import Casino.Ui\nAvatarLook { player: ({_id: 'me', avatarUrl: '/dist/avatars/9.png'}) }",
                          {});
        const std::unique_ptr<QObject> listed(component.create());
        QVERIFY(qobject_cast<AvatarLook *>(listed.get())->picture().endsWith(u"/2.png"_s));
    }

    void pictureInATinyItem_isNoPlaceholder()
    {
        const QScopedValueRollback<int> size(m_size, 8);
        const auto dot = image(art("moon-owl"));
        QTRY_VERIFY(dot->isReady());
    }

    void picture_fillsTheItem()
    {
        const auto wide = image(Game::artOf(u"moon-owl"_s, Game::Art::Artwork), "fills: true");
        QTRY_VERIFY(wide->isReady());
        const auto picture = seen(*wide);
        QVERIFY(picture.pixelColor(m_size / 2, 1) != Qt::white);
    }

    /// Titles may reach from side to side.
    void tilesArt_keepsItsSides_whereItsPlaceIsALittleHigher()
    {
        const auto sideOf = [this](qreal height, const QByteArray &more = {}) {
            const auto tile = image(art("honey-heist"), "fills: true; " + more);
            tile->setHeight(m_size * height);
            [&] { QTRY_VERIFY(tile->isReady()); }();
            return seen(*tile).copy(1, 0, 1, m_size);
        };
        const auto own = sideOf(186. / 156);
        const auto differs = [&own](const QImage &side) {
            int different = 0;
            for (int y = 0; y < own.height(); ++y)
                different += qAbs(own.pixelColor(0, y).lightness() - side.pixelColor(0, y).lightness()) > 12;
            return different > own.height() / 10;
        };
        QVERIFY(!differs(sideOf(1.4, "keepsSides: true")));
        QVERIFY(differs(sideOf(1.4)));
    }
};

HOUSE_TEST(RemoteImageTest)
#include "tst_remoteimage.moc"
