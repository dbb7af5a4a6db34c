/*
 * Plays situations off the usual path, each on a Road of its own, so no state passes from one test
 * to the next. Road drives the client as a player would, tapping by text and waiting for scenes;
 * put() adds a piece of QML where a test needs items of its own. Backend trouble is set up with
 * script() before the step that sends the request.
 */
#include "app/backend/api.h"
#include "app/player/datamanager.h"
#include "app/player/userdata.h"
#include "app/start/splittests.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/start/presenter.h"
#include "framework/texts/localization.h"
#include "tests/housetest.h"
#include "tests/qmlitem.h"
#include "tests/support/road.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

/// What meets a player beside the main road, and the steps that roads have for it.
class DetoursTest : public QObject
{
    Q_OBJECT

    /// Over all scenes.
    static std::unique_ptr<QQuickItem> put(const Road &road, const QByteArray &qml)
    {
        // Borrowed from an open scene, so at least one must be there.
        auto *engine = qmlEngine(road.get<ScenesManager>().scenes().first());
        return makeItem(*engine, road.get<Stage>().item(), qml, {{u"z"_s, 1000}});
    }

private Q_SLOTS:
    void road_tellsNamesakesApartAndReadsTaggedTexts()
    {
        Road road;
        const auto rows
            = put(road,
                  "Column { id: rows; property string taken\n"
                  "Label { text: Tr.text('jackpotbet.description', {minBet: 500}) }\n"
                  "Repeater { model: ['Ann', 'Bob', 'Cyd']; Row { id: row; required property string modelData\n"
                  "Label { text: 'For ' + row.modelData }\n"
                  "DefaultButton { width: 200; text: 'Take'; onClicked: rows.taken += row.modelData } } } }");
        // The first tap finds its button by the text beside it, the second by counting: the second
        // "Take" belongs to Bob, hence "CydBob".
        road.tap("Take", "For Cyd");
        road.tap("Take#2");
        QCOMPARE(rows->property("taken").toString(), u"CydBob"_s);
        road.see("jackpotbet.description");
    }

    void road_closesAStrangerThatStandsInItsWay()
    {
        Road road;
        road.get<ScenesManager>().showPopupScene(u"gallery/scenes/gift"_s);
        // The gift is still open and the test doesn't close it, so tap() has to clear the way
        // itself.
        road.tap("lobby.search");
        road.waitForScene("lobbygamesearch/lobbygamesearch");
    }

    void gameThatCantBeReached_isToldOnce()
    {
        Road road;
        road.script("play", R"({"drop": true, "times": 9})");
        road.tap("Moon Owl");
        road.waitForScene("play/scenes/stillopening");
        road.see("connection.check_connection");
        road.tap("div.ok");
        road.waitUntil("the start has ended", [&] { return road.get<GamesManager>().startingGame().isEmpty(); });
        road.settle();
        // The start is over by now, so a second message about it would still be open and the wait
        // would fail.
        road.waitUntil("nothing more is said", [&] { return !road.get<ScenesManager>().isPopUpVisible(); });
    }

    void gameThatWasGivenUp_holdsNothingBack()
    {
        Road road;
        road.settle();
        // The answer takes 14 seconds, so the request is still out when the player has gone to the
        // shop and come back.
        road.script("play", R"({"delayMs": 14000})");
        road.tap("Moon Owl");
        road.tap("Shop");
        road.waitForScene("shop/v2/scenes/shopv2");
        road.get<ScenesManager>().queuePopupScene(u"gallery/scenes/gift"_s, Occasion::Gift);
        road.back();
        road.waitForScene("gallery/scenes/gift");
        // Shows that the gift came while the game's request was still waiting, not because it had
        // ended.
        QVERIFY(road.get<ApiManager>().isWaiting());
    }

    void message_waitsForThePopupThatSomebodyElseUses()
    {
        Road road;
        road.open("common/scenes/error", R"({"ErrorMessage": "No video now"})");
        // Asked for but not awaited here, as the error that is already open has to be read and
        // closed before this message can be seen.
        start(road.get<Presenter>().show({.textKeys = {u"login.error_session_desc"_s}}));
        road.see("No video now");
        road.tap("div.ok");
        road.see("login.error_session_desc");
    }

    void overlay_staysUntilTheNextOneShows()
    {
        Road road;
        auto &scenes = road.get<ScenesManager>();
        const QPointer first = scenes.showOverlayScene(u"gallery/scenes/overlay"_s);
        road.settle();
        auto *second = scenes.showOverlayScene(u"gallery/scenes/world"_s);
        // The second scene is marked as waiting, so the first must still be visible now. The
        // QPointer turns null when the first is destroyed, which the last step waits for.
        second->setProperty("waiting", true);
        QVERIFY(first && first->isVisible());
        road.waitUntil("the first has gone", [&] { return !first; });
    }

    void openRewards_followTheLanguage()
    {
        Road road;
        const auto row = put(road,
                             "Row { id: row; property var reward\n"
                             "readonly property string words: [item.label, tile.text, Tr.appName()].join('|')\n"
                             "RewardItem { id: item; reward: row.reward }\n"
                             "RewardTile { id: tile; reward: row.reward } }");
        // Made and set once, before the language changes, so the new words have to come through
        // the bindings in the row.
        const auto reward = road.get<RewardHelper>().toReward(SerializedReward{.type = u"chips"_s, .amount = u"5"_s});
        row->setProperty("reward", QVariant::fromValue(reward));
        const auto english = row->property("words").toString().split(u'|');
        auto &texts = road.get<LocalizationManager>();
        texts.follow(u"pl_PL"_s);
        road.waitUntil("Polish is spoken", [&] { return texts.locale() == u"pl"; });
        const auto polish = row->property("words").toString().split(u'|');
        // Piece 0 is the label, 1 the tile and 2 the app's name, in the order of the join above.
        QVERIFY2(polish[0] != english[0], qPrintable(polish[0]));
        QCOMPARE(polish[1], polish[0]);
        QCOMPARE(polish[2], texts.appName());
    }

    void panel_opensItsHelpAndCloses()
    {
        Road road;
        const auto panel = put(road, "GameTeaserPanel { width: 360; help: 'gallery/scenes/help' }");
        QMetaObject::invokeMethod(panel.get(), "activate");
        panel->setZ(4); // above the lobby, below popups
        road.tap("div.help");
        road.waitForScene("gallery/scenes/help");
        road.back();
        road.waitForClosed("gallery/scenes/help");
        road.tap("div.close");
        // The test still owns the panel, so closing it shows as invisible, not as destroyed.
        road.waitUntil("the panel has gone", [&] { return !panel->isVisible(); });
    }

    void splitTests_endWithAHeartbeatThatHasNone()
    {
        Road road;
        auto &tests = road.get<SplitTests>();
        // The script has to stand before turn(), which brings the heartbeat that meets it.
        road.script("heartbeat", R"({"change": {"user": {"splitTests": {"lobby-layout-test": "grid"}}}})");
        road.turn("time.hour");
        QVERIFY(tests.get(u"lobby-layout-test"_s));
        // A null must take the earlier test away, not be passed over as if nothing had been said.
        road.script("heartbeat", R"({"change": {"user": {"splitTests": null}}})");
        road.turn("time.hour");
        QVERIFY(!tests.get(u"lobby-layout-test"_s));
    }

    void tabletOfThreeToTwo_isNoPhone()
    {
        // 900 by 600 is 1.5 and no phone; 920 by 600 is about 1.53 and is one, so the limit lies
        // between them. The second size is fitted on the same running client.
        Road road({.size = {900, 600}});
        QVERIFY(!road.get<Stage>().isPhoneAspectRatio());
        road.get<Stage>().fit(QSize(920, 600));
        QVERIFY(road.get<Stage>().isPhoneAspectRatio());
    }
};

HOUSE_TEST(DetoursTest)
#include "tst_detours.moc"
