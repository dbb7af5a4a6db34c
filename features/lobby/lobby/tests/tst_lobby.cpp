#include "features/lobby/lobby/lobby.h"

#include "app/start/remoteconfig.h"
#include "app/start/splittests.h"
#include "core/app/tests/apptest.h"
#include "framework/features/featurelist.h"
#include "framework/features/featuresettings.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"

class LobbyTest : public QObject
{
    Q_OBJECT

    Sandbox m_sandbox{Sandbox::Options{.lively = false}};
    std::unique_ptr<TestRun> m_run;

    template <class Service>
    Service &get()
    {
        return m_run->get<Service>();
    }
    static QStringList namesOf(const QList<GamesCategory> &categories)
    {
        QStringList names;
        for (const auto &category : categories)
            names += category.name;
        return names;
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_run = std::make_unique<TestRun>(m_sandbox);
        auto &app = m_run->app;
        app.add<ScenesManager>();
        app.add<GamesManager>();
        app.add<GameBadges>();
        app.add<TeaserManager>();
        app.add<FeatureList>();
        app.add<Clusters>();
        app.add<BaseScenes>();
        app.add<Lobby>();
        m_sandbox.run([](Backend::Server &server) {
            server.contents.set(u"lobby/layout"_s, u"grid"_s);
            server.contents.set(u"lobby/categoryBlacklist"_s, QStringList{u"new"_s});
        });
        m_run->signIn();
        QCoro::waitFor(get<GamesManager>().load());
        QCoro::waitFor(get<Clusters>().reload());
    }

    void layout_isThatOfTheSplitTestBeforeTheSetting()
    {
        auto &lobby = get<Lobby>();
        const auto layout = [&](const char *groups) {
            get<SplitTests>().set(Json::parse(groups));
            lobby.refresh();
            return lobby.isGrid() ? u"grid"_s : u"row"_s;
        };
        QCOMPARE(layout(R"({"lobby-layout-test":"row"})"), u"row"_s);
        QVERIFY(namesOf(lobby.categories()).contains(u"new"_s));
        QVERIFY(!namesOf(lobby.blocks()).contains(u"new"_s)); // the drawer of games has blocks in any layout
        QCOMPARE(layout("{}"), u"grid"_s);
        QVERIFY(!namesOf(lobby.categories()).contains(u"new"_s)); // the setting is for blocks only
    }

    void view_isTheOneThatIsAskedFor()
    {
        auto &lobby = get<Lobby>();
        const auto isLounge = [&](const QString &view) {
            get<BaseScenes>().goToLobbyScene({{u"view"_s, view}});
            return lobby.property("inLounge").toBool();
        };
        QVERIFY(isLounge(u"highroller"_s));
        QVERIFY(isLounge(u"attic"_s));
        QVERIFY(!isLounge(u"lobby"_s));
        QVERIFY(!isLounge({}));
    }

    void whoIsTakenToTheLounge_arrivesUntilHeGoesOn_alsoWhenCalledThereAgain()
    {
        Lobby lobby(m_run->app); // which opens only now
        const auto isArriving = [&](const QString &view) {
            get<BaseScenes>().goToLobbyScene({{u"view"_s, view}});
            return lobby.property("arriving").toBool();
        };
        QVERIFY(isArriving(u"highroller"_s));
        lobby.setHere(true);
        QSignalSpy arrived(&lobby, &Lobby::hasArrived);
        QVERIFY(isArriving(u"highroller"_s));
        QVERIFY(!isArriving(u"lobby"_s));
        QCOMPARE(arrived.size(), 1); // else nothing would come by itself any more
    }

    void headersOfTheirOwn_areCompiledIn()
    {
        for (const auto &level : FeatureSettings::lobbyCategories()) {
            for (const auto &category : level["categories"]) {
                const auto view = category["view"].toText();
                QVERIFY2(view.isEmpty() || !ScenesManager::viewAt(view).isEmpty(), qPrintable(view));
            }
        }
    }
};

HOUSE_TEST(LobbyTest)
#include "tst_lobby.moc"
