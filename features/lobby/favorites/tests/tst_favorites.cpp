#include "core/app/tests/apptest.h"
#include "core/foundation/nativebridge.h"
#include "core/foundation/preferences.h"
#include "features/lobby/favorites/favorites.h"
#include "framework/features/featurelist.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"

#include <QTemporaryDir>

static const QString key = u"played_games_favorites"_s;

/// A phone that the app's previous generation has left its files on.
class OldPhone : public NativeObject
{
public:
    explicit OldPhone(QString folder) : m_folder(std::move(folder)) { }
    QVariant call(const QString &method, const QVariantList &) override
    {
        return method == u"getInternalDataPath" ? QVariant(m_folder) : QVariant();
    }

private:
    QString m_folder;
};

class FavoritesTest : public QObject
{
    Q_OBJECT

    struct Client {
        App app;
        Favorites &favorites;

        Client() : favorites(prepared(app).add<Favorites>()) { }
        static App &prepared(App &app)
        {
            addCore(app, {.server = u"http://127.0.0.1:9"_s});
            app.add<ScenesManager>();
            app.add<GamesManager>().setGames({{.slug = u"fox"_s}, {.slug = u"owl"_s, .disableGoldenSlot = true}});
            app.add<GameBadges>();
            app.add<TeaserManager>();
            app.add<FeatureList>();
            app.add<Clusters>();
            return app;
        }
        QString firstRow() const
        {
            const auto rows = app.get<Clusters>().categories();
            return rows.isEmpty() ? QString() : rows.first().name + u": "_s + rows.first().games.join(u' ');
        }
    };

private Q_SLOTS:
    void init() { Preferences::remove(key); }

    void favorites_leadTheLobbyAndOutliveTheRun()
    {
        {
            Client client;
            client.favorites.set(u"owl"_s, true);
            client.favorites.set(u"fox"_s, true);
            client.favorites.set(u"owl"_s, true); // once is enough
            QCOMPARE(client.firstRow(), u"favorite: owl fox"_s);
        }
        Client next;
        QVERIFY(next.favorites.contains(u"fox"_s));
        next.favorites.set(u"fox"_s, false);
        next.favorites.set(u"owl"_s, false);
        QCOMPARE(next.firstRow(), QString());
    }

    void gameThatIsGone_staysAFavoriteButOutOfTheLobby()
    {
        Preferences::set(key, QStringList{u"gone"_s, u"fox"_s});
        Client client;
        client.app.get<Clusters>().update();
        QCOMPARE(client.firstRow(), u"favorite: fox"_s);
        QVERIFY(client.favorites.contains(u"gone"_s));
    }

    void oldFavorites_areTakenOverOnlyWhereNoneCanBeRead_data()
    {
        QTest::addColumn<QString>("stored");
        QTest::addColumn<QStringList>("favorites");
        QTest::newRow("first start") << QString() << QStringList{u"fox"_s, u"owl"_s};
        QTest::newRow("unreadable") << u"[\"fo"_s << QStringList{u"fox"_s, u"owl"_s};
        QTest::newRow("the player has none any more") << u"[]"_s << QStringList();
    }
    void oldFavorites_areTakenOverOnlyWhereNoneCanBeRead()
    {
        QFETCH(QString, stored);
        const QTemporaryDir folder;
        QFile config(folder.filePath(u"localConfig.json"_s));
        QVERIFY(config.open(QFile::WriteOnly));
        config.write(R"({"favoriteGames":["fox","owl","fox"]})");
        config.close();
        NativeObject::setFactory([&](const QString &) { return std::make_shared<OldPhone>(folder.path()); });
        if (!stored.isEmpty())
            Preferences::storeText(key, stored);
        const Client client;
        NativeObject::setFactory({});
        QTEST(Preferences::get<QStringList>(key), "favorites");
    }
};

HOUSE_TEST(FavoritesTest)
#include "tst_favorites.moc"
