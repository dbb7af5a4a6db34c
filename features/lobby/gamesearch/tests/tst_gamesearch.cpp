#include "core/app/tests/apptest.h"
#include "features/lobby/gamesearch/gamesearch.h"
#include "framework/features/featurelist.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"

#include <QQmlComponent>

class GameSearchTest : public QObject
{
    Q_OBJECT

    Sandbox m_sandbox{Sandbox::Options{.lively = false}};
    QQmlEngine m_engine;
    std::unique_ptr<TestRun> m_run;
    std::unique_ptr<GameSearch> m_search;

    QString found() const { return m_search->results().constFirst().games.join(u' '); }

private Q_SLOTS:
    void initTestCase()
    {
        m_run = std::make_unique<TestRun>(m_sandbox, ConfigOptions(), ApiTimes());
        auto &app = m_run->app;
        app.serve(&m_engine);
        app.add<ScenesManager>();
        app.add<GamesManager>();
        app.add<GameBadges>();
        app.add<TeaserManager>();
        app.add<FeatureList>();
        app.add<Clusters>();
        m_run->signIn();
        const auto all = Json::parse(R"({"all":["turbo","bo","gone","crab","ole"]})");
        m_run->script("games/lobbyClusters", Json::object({{"answer", Json::object({{"lobbyClusters", all}})}}));
        QCoro::waitFor(app.get<Clusters>().reload());
        app.get<GamesManager>().setGames({{.slug = u"bo"_s, .title = u"Bo's Bar"_s},
                                          {.slug = u"turbo"_s, .title = u"Turbo Mouse"_s},
                                          {.slug = u"crab"_s, .title = u"Crab"_s},
                                          {.slug = u"ole"_s, .title = u"Olé"_s}});
        QQmlComponent component(&m_engine);
        component.setData("import Casino.GameSearch\nGameSearch { }", {});
        m_search.reset(qobject_cast<GameSearch *>(component.create()));
        QVERIFY2(m_search, qPrintable(component.errorString()));
    }
    void cleanupTestCase() { m_search.reset(); }

    void typing_findsNamesAnywhereInTheAlphabet()
    {
        QCOMPARE(found(), u"bo crab ole turbo"_s);
        m_search->setText(u"b"_s);
        QCOMPARE(found(), u"bo crab turbo"_s);
        for (const auto &text : {u"bo"_s, u"bo "_s}) {
            m_search->setText(text);
            QCOMPARE(found(), u"bo turbo"_s);
        }
        for (const auto &text : {u"É"_s, u"ole"_s}) {
            m_search->setText(text);
            QCOMPARE(found(), u"ole"_s);
        }
        m_search->setText(u"bo t"_s);
        QVERIFY(m_search->isEmpty());
        m_search->setText({});
        QCOMPARE(found(), u"bo crab ole turbo"_s);
    }

    void recommended_isTheOrderOfTheCasinoUntilTheNextLetter()
    {
        m_search->recommend();
        QCOMPARE(found(), u"turbo bo crab ole"_s);
        m_search->setText(u"bo"_s);
        QCOMPARE(found(), u"bo turbo"_s);
        m_search->recommend();
        QCOMPARE(found(), u"turbo bo"_s);
        m_search->setText(u"b"_s);
        QCOMPARE(found(), u"bo crab turbo"_s);
    }

    void games_thatComeWhileItIsOpenAreFound()
    {
        m_search->setText(u"gone"_s);
        QVERIFY(m_search->isEmpty());
        auto games = m_run->get<GamesManager>().games();
        games += {.slug = u"gone"_s, .title = u"Gone Fishing"_s};
        m_run->get<GamesManager>().setGames(games);
        QCOMPARE(found(), u"gone"_s);
    }

    void withoutRecommendations_allGamesAreThere()
    {
        m_run->script("games/lobbyClusters", R"({"answer":{"lobbyClusters":{"new":["bo"]}}})");
        QCoro::waitFor(m_run->get<Clusters>().reload());
        m_search->setText({});
        const auto games = m_run->get<GamesManager>().games();
        m_run->get<GamesManager>().setGames(games);
        QCOMPARE(found(), u"bo crab gone ole turbo"_s);
    }
};

HOUSE_TEST(GameSearchTest)
#include "tst_gamesearch.moc"
