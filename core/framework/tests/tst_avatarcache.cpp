#include "core/app/tests/apptest.h"
#include "framework/content/avatarcache.h"

class AvatarCacheTest : public QObject
{
    Q_OBJECT

    QList<QStringList> m_asked;
    bool m_fails = false;

    void serve(Sandbox &sandbox)
    {
        m_asked.clear();
        m_fails = false;
        sandbox.run([this](Backend::Server &server) {
            server.answerAnyone(u"users/avatar-data/get"_s, [this](const Json &request) {
                m_asked += request["userIds"].toTexts();
                if (m_fails)
                    throw Backend::Refusal{1, u"No"_s};
                QList<Json::Member> players;
                for (const auto &id : m_asked.last()) {
                    if (id != u"ghost")
                        players.emplaceBack(id.toUtf8(),
                                            Json::object({{"_id", id}, {"name", id}, {"avatarUrl", "a.png"}}));
                }
                return Json::object({{"avatarData", players.isEmpty() ? Json::array({}) : Json::object(players)}});
            });
        });
    }

private Q_SLOTS:
    void callersOfOneTurn_shareARequest_andNobodyIsAskedForTwice()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        serve(sandbox);
        auto &cache = run.app.add<AvatarCache>();
        QSignalSpy changed(&cache, &AvatarCache::changed);
        QList<AvatarCache::Map> got;
        const auto load = [&](QStringList ids) -> QCoro::Task<> { got += co_await cache.load(ids); };
        start(load({u"ann"_s, u"bob"_s}));
        start(load({u"bob"_s, u"ghost"_s, {}}));
        QTest::qWait(0);
        start(load({u"ann"_s, u"cid"_s}));
        QTRY_COMPARE(got.size(), 3);
        QCOMPARE(m_asked, (QList<QStringList>{{u"ann"_s, u"bob"_s, u"ghost"_s}, {u"cid"_s}}));
        QCOMPARE(changed.size(), 2);
        QCOMPARE(got[0].value(u"bob"_s).name, u"bob"_s);
        QCOMPARE(got[0].value(u"bob"_s).avatarUrl, sandbox.url() + u"/a.png"_s);
        QCOMPARE(got[1].value(u"ghost"_s), AvatarData{.id = u"ghost"_s});

        start(load({u"ann"_s, u"ghost"_s}));
        QCOMPARE(got.size(), 4);
        QCoro::waitFor(cache.update({u"ann"_s}));
        QCOMPARE(m_asked.size(), 3);
    }

    void failedRequest_endsTheWait_andIsMadeAgain()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        serve(sandbox);
        m_fails = true;
        auto &cache = run.app.add<AvatarCache>();
        QCOMPARE(QCoro::waitFor(cache.load({u"ann"_s})).size(), 0);
        m_fails = false;
        QCOMPARE(QCoro::waitFor(cache.load({u"ann"_s})).size(), 1);
    }

    void failingBackend_restsAndIsAskedForAllViewsTogether()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        serve(sandbox);
        m_fails = true;
        auto &cache = run.app.add<AvatarCache>();
        cache.restAfterFailure = std::chrono::milliseconds(300);
        QObject view;
        QStringList seen;
        const auto look = [&] {
            m_fails = m_asked.isEmpty();
            const auto *player = cache.findOrLoad(u"ann"_s);
            seen += player ? player->name : u"nobody"_s;
        };
        cache.follow(&view, [] { return u"ann"_s; }, look);
        look();
        QTRY_COMPARE(seen.size(), 2);
        QVERIFY(!cache.findOrLoad(u"bob"_s)); // scrolls into sight meanwhile
        QTRY_COMPARE(seen.join(u' '), u"nobody nobody ann"_s);
        QCOMPARE(m_asked, (QList<QStringList>{{u"ann"_s}, {u"ann"_s, u"bob"_s}}));
    }
};

HOUSE_TEST(AvatarCacheTest)
#include "tst_avatarcache.moc"
