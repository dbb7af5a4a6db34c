#include "framework/features/featurelist.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"
#include "tests/support/roadclient.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;
using namespace std::string_view_literals;

/// What a player meets when all features are there at once.
class TogetherTest : public QObject
{
    Q_OBJECT

    static QStringList opened(const ScenesManager &scenes)
    {
        QStringList addresses;
        for (const auto *scene : scenes.scenes()) {
            if (scene->kind() != Scene::Kind::Base)
                addresses += scene->address();
        }
        return addresses;
    }
    /// Closes what comes by itself until the lobby is free. Two at a time are one entry, "a over b".
    static QStringList greetings(RoadClient &client)
    {
        QStringList all;
        auto &scenes = client.app().get<ScenesManager>();
        while (client.settle(800, false)) {
            const auto now = opened(scenes);
            if (now.isEmpty())
                return all;
            all += now.join(u" over "_s);
            scenes.scene(now.last())->closeSceneWithoutHistory();
            if (!client.runUntil([&] { return !opened(scenes).contains(now.last()); }))
                break;
        }
        return all + QStringList{u"without end"_s};
    }

private Q_SLOTS:
    void lobby_isFreeAfterTwoScreensAtMost_todayTomorrowAndWhenTheSeasonEnds()
    {
        RoadClient client({});
        for (const auto *later : {"time.minutes=0", "time.day", "time.minutes=5760"}) {
            QVERIFY(client.turn(QString::fromLatin1(later)));
            QCOMPARE(client.start({"sticker.pack=tier-1"}), QString());
            const auto came = greetings(client);
            QVERIFY2(came.size() <= 2 && !came.join(u' ').contains(u" over "), qPrintable(came.join(u", "_s)));
            if (later == "time.day"sv)
                QVERIFY2(came.value(0).startsWith(u"dailyloginbonusv2"), qPrintable(came.join(u", "_s)));
            client.stop();
        }
    }

    void everythingAtOnce_comesInTurn()
    {
        RoadClient client({});
        QCOMPARE(client.start({"events=all"}), QString());
        auto &scenes = client.app().get<ScenesManager>();
        QSet<QString> all;
        int quiet = 0; // visits in a row: a screen that still asks the backend may miss one
        for (int visits = 0; visits < 20 && quiet < 3; ++visits) {
            const auto came = greetings(client);
            quiet = came.isEmpty() ? quiet + 1 : 0;
            QVERIFY2(came.size() <= 2 && !came.join(u' ').contains(u" over "), qPrintable(came.join(u", "_s)));
            all += QSet(came.begin(), came.end());
            scenes.showOverlayScene(u"featurebar/scenes/featurebarscene"_s)->closeSceneWithoutHistory();
        }
        QVERIFY2(all.size() > 2, qPrintable(QStringList(all.values()).join(u", "_s)));
    }

    /// A hundred rounds are some five minutes of play.
    void roundsAtASlot_moveAllCornersAtOnce()
    {
        Road road({.switches = {"dice.seed=7", "clubs.status=confirmed"}});
        std::map<QString, std::unique_ptr<QSignalSpy>> moves;
        for (const auto &name : {u"treasure-hunt"_s, u"plus-calendar2"_s, u"symbols"_s, u"piggy-bank"_s,
                                 u"achievement"_s, u"clubs"_s, u"personaljackpot"_s, u"sticker-collection"_s})
            moves[name] = std::make_unique<QSignalSpy>(road.get<FeatureList>().find(name), &BaseFeature::updated);
        road.settle();
        for (const auto &[name, updates] : moves)
            updates->clear();
        road.inSandbox([](Backend::Server &server) { server.switches.turn("play.rounds", "100"); }); // no heartbeat
        for (const auto &[name, updates] : moves)
            road.waitUntil(name, [&] { return !updates->isEmpty(); });
    }

    /// Two taps: the Events screen and a booth there, or a tile of the lobby or beside a game.
    void everyFeatureThatRuns_hasItsWayIn_aWeekLaterToo()
    {
        const auto elsewhere
            = u"shopv2 booster-inventory mailbox profile loyalty featurebar " // buttons
              "live-rtp mega-jackpot special-spins jackpot-wheel extra-bets " // on games
              "dailyloginbonusv2 xmas-gift prizetool welcome-layer tutorialstory bailout native-offers " // by
                                                                                                         // themselves
              "worldcup " // while a match can be tipped
              "appdecoration remote-teaser match-three journey3"_s // the backend's tiles, and who has an heir
                  .split(u' ');
        Road road({.switches = {"events=all", "account.setLevel=60"}});
        const auto lost = [&] {
            QStringList names;
            for (const auto *feature : road.get<FeatureList>().all()) {
                const auto isNear = [](const Teaser &teaser) {
                    return teaser.type != Teaser::Type::Bar && teaser.type != Teaser::Type::Game;
                };
                if (feature->isUnlocked() && !elsewhere.contains(feature->name())
                    && std::ranges::none_of(feature->shownTeasers(), isNear))
                    names += feature->name();
            }
            return names.join(u' ');
        };
        QCOMPARE(lost(), QString());
        road.restart("time.minutes=10080");
        QCOMPARE(lost(), QString());
    }
};

HOUSE_TEST(TogetherTest)
#include "tst_together.moc"
