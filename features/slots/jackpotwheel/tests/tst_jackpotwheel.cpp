#include "app/player/userdata.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class JackpotWheelTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void banner_namesTheWinnerAsHeIsCalled()
    {
        Road road;
        // News that name this player aren't held back at the start.
        const auto winner = Json::object({{"name", u"Łucja <b>7"_s}, {"friendOf", road.get<UserData>().id()}});
        const auto tell = [&](const char *game) {
            road.inSandbox([&](Backend::Server &server) {
                server.push(
                    u"suite_broadcast_notification"_s,
                    Json::object(
                        {{"type", "jackpot"}, {"gameSlug", game}, {"amount", 24'100'887}, {"avatarData", winner}}));
            });
        };
        tell("no-such-game");
        tell("moon-owl");
        road.see(u"Łucja <b>7 wins a jackpot!"_s);
        road.see("24*100*887");
        road.settle();
        road.picture("banner");
    }

    void wheelThatIsToldOfTwice_opensOnce()
    {
        Road road;
        const auto win = Json::parse(R"({"type":"joker","amount":50,"jackpotAmount":100,"gameSlug":"moon-owl",
                                         "wheelValues":[100,50,10,20,30,40,10,20,30,40,10,20]})");
        road.inSandbox([&](Backend::Server &server) {
            for (const auto *status : {"NEW", "COLLECTABLE", "COLLECTED"})
                server.push(u"suite_user_jackpotWheel"_s, Json::object({{"data", win.with("jackpotStatus", status)}}));
        });
        road.script("jackpot-wheel/collect", R"({"answer":{"status":200}})");
        road.tap("jackpotwheel.collect");
        road.waitForClosed("jackpotwheel/joker/scenes/jokerjackpotwheel");
        road.settle();
        road.seeNo("jackpotwheel.skip");
    }
};

HOUSE_TEST(JackpotWheelTest)
#include "tst_jackpotwheel.moc"
