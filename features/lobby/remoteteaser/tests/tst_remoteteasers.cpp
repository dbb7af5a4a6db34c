#include "app/backend/serverclock.h"
#include "features/lobby/remoteteaser/remoteteasers.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"
#include "ui/teasers/teaserslots.h"

#include <QQmlEngine>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

class RemoteTeasersTest : public QObject
{
    Q_OBJECT

    /// An event for each line.
    static QList<RemoteTeaserConfig> read(const QByteArray &lines)
    {
        QList<EventConfigResponseData> events;
        for (const auto &line : lines.split('\n'))
            events += {.slug = u"event"_s, .teaserData = Json::parse(line)};
        return remoteTeasersOf(events);
    }
    static QString assetsOf(const QList<RemoteTeaserConfig> &configs)
    {
        QString assets;
        for (const auto &config : configs)
            assets += config.asset;
        return assets;
    }

private Q_SLOTS:
    void reading_data()
    {
        QTest::addColumn<QByteArray>("events");
        QTest::addColumn<QString>("assets");
        const auto row = [](const char *name, const char *events, const char *assets) {
            QTest::newRow(name) << QByteArray(events) << QString::fromLatin1(assets);
        };
        row("in the order of the places",
            R"({"_bigteaser":{"asset":"c"},"_rotationteaser":[{"asset":"a"},{"asset":"b"}]})", "abc");
        row("data that is no object",
            "\"oops\"\n[]\n"
            R"({"_barteaser":{"asset":"a"}})",
            "a");
        row("a bad element", R"({"_lobbyteaser":[7,{"asset":"a"}]})", "a");
        row("flags and empty ones", R"({"_lobbyteaser":true,"_barteaser":[],"_bigteaser":{}})", "");
        row("deactivated", R"({"_barteaser":[{"asset":"a","deactivated":true},{"asset":"b"}]})", "b");
        row("twice",
            R"({"_barteaser":{"asset":"a"}})"
            "\n"
            R"({"_barteaser":{"asset":"a","priority":3}})",
            "a");
    }
    void reading()
    {
        QFETCH(QByteArray, events);
        QFETCH(QString, assets);
        const auto configs = read(events);
        QCOMPARE(assetsOf(configs), assets);
        QCOMPARE(configs.size(), assets.size());
    }

    void changedTeaser_goesAndComes_andTheOthersStay()
    {
        const auto changes
            = changesBetween(read(R"({"_barteaser":[{"asset":"a"},{"asset":"b"},{"asset":"c"}]})"),
                             read(R"({"_barteaser":[{"asset":"a"},{"asset":"b","priority":1},{"asset":"d"}]})"));
        QCOMPARE(assetsOf(changes.gone), u"bc"_s);
        QCOMPARE(assetsOf(changes.come), u"bd"_s);
    }

    void unchangedHeartbeat_touchesNoTile()
    {
        Road road({.switches = {"events=none", "event.jackpot-week=on"}});
        road.see("Special event");
        road.settle();
        const auto before = road.get<TeaserManager>().sources();
        const QSignalSpy changes(&road.get<TeaserManager>(), &TeaserManager::changed);
        road.turn("teasers.big=on");
        road.settle();
        QCOMPARE(changes.size(), 0);
        QCOMPARE(road.get<TeaserManager>().sources(), before);
    }

    void shownPicture_followsTheLanguage()
    {
        Road road;
        const auto pictures = [&](const QString &language) {
            qsizetype count = 0;
            for (const auto &name : {u"owl"_s, u"dino"_s, u"tile"_s})
                count += road.requests(u"app_production/teasers/jackpot-week/%1_%2.png"_s.arg(name, language));
            return count;
        };
        road.waitUntil("an English picture is asked for", [&] { return pictures(u"en"_s) > 0; });
        QCOMPARE(pictures(u"de"_s), 0);
        for (const auto *name : {"Menu", "sidemenu.language", "Deutsch", "div.ok"})
            road.tap(name);
        road.waitUntil("a German one is asked for", [&] { return pictures(u"de"_s) > 0; });
        road.setPatience(std::chrono::seconds(10)); // a countdown of days ticks once a minute
        road.seeNo("6 days");
        road.picture("german");
    }

    void announcement_leavesWhenItHasLedToAScreen_orItsEventHasEnded()
    {
        Road road({.switches = {"events=none"}});
        auto &scenes = road.get<ScenesManager>();
        const auto announcement = u"teaser/fullscreen teaser remote image scene"_s;
        const QVariantMap config{{u"action"_s, u"open_feature"_s}, {u"parameters"_s, QStringList{u"featurebar"_s}}};
        scenes.showOverlayScene(announcement, {{u"teaserConfig"_s, config}});
        road.waitForScene(announcement);
        road.tap("div.show");
        road.waitForScene("featurebar/scenes/featurebarscene");
        road.tap("div.close");
        road.waitForClosed("featurebar/scenes/featurebarscene");
        QVERIFY(!scenes.isSceneOpen(announcement));

        const QVariantMap ended{{u"eventEnd"_s, road.get<ServerClock>().now().addSecs(-1)}};
        scenes.showOverlayScene(announcement, {{u"teaserConfig"_s, ended}});
        road.waitForClosed(announcement);
    }

    void barTileThatFailsToLoad_leavesItsSlotToTheNext()
    {
        Road road({.switches = {"events=none", "feature.piggy-bank=off", "feature.personaljackpot=off"}});
        const auto *bars = qmlEngine(road.get<ScenesManager>().scenes().constFirst())
                               ->singletonInstance<TeaserSlots *>(qmlTypeId("Casino.Ui", 1, 0, "TeaserSlots"));
        QVERIFY(bars);
        const auto views = [bars] {
            QStringList all;
            for (const auto &teaser : bars->property("inLobby").toMap())
                all += teaser.value<Teaser>().view;
            return all;
        };
        const auto before = views();
        bool hasWon = false;
        const QObject watching;
        connect(bars, &TeaserSlots::changed, &watching, [&] { hasWon = hasWon || views().contains(u"../nowhere"_s); });
        road.turn("teasers.broken=on");
        road.waitUntil("the broken tile wins a slot", [&] { return hasWon; });
        road.waitUntil("the slots are as without it", [&] { return views() == before; });
    }

    void offerWithoutPrice_sellsNothing_untilATapAsksAgain()
    {
        Road road({.switches = {"event.chip-deal=off", "event.drop-slot=off"}});
        road.script("shop/v2/urlByOfferSlug", R"({"answer":{"Payload":{"pricePoints":[]}}})");
        road.turn("event.chip-deal=on");
        road.see("Special offer");
        road.settle();
        road.seeNo("4.99");
        road.tap("Special offer");
        road.see("4.99");
    }
};

HOUSE_TEST(RemoteTeasersTest)
#include "tst_remoteteasers.moc"
