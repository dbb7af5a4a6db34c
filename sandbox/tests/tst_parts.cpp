#include "sandboxtest.h"

#include "sandbox/losses.h"
#include "sandbox/spoil.h"

#include <QTemporaryDir>
#include <QWebSocket>

namespace Backend::Trial {

using namespace std::chrono_literals;

struct Door {
    enum class Status { Shut, Open } status = Status::Shut;
    Rewards rewards;
    SAVED(status, rewards)
};
struct House {
    QMap<int, QList<Door>> floors;
    QStringList guests{u"Ann"_s};
    qint64 chips = 0;
    SAVED_AS("trial", floors, guests, chips)
};

/// A client's end of a socket.
struct Listener {
    QWebSocket socket;
    QStringList heard;

    Listener(Visitor &visitor, const QString &path, const QString &user)
    {
        QObject::connect(&socket, &QWebSocket::textMessageReceived, [this](const QString &frame) { heard += frame; });
        QObject::connect(&socket, &QWebSocket::binaryMessageReceived,
                         [this](const QByteArray &bytes) { heard += QString::fromLatin1(bytes); });
        socket.open(QUrl(visitor.sandbox.url().replace(u"http"_s, u"ws"_s) + u"/%1/?userId=%2"_s.arg(path, user)));
        QTRY_COMPARE(heard.size(), 1);
        socket.sendTextMessage(u"40"_s);
        QTRY_COMPARE(heard.size(), 2);
        heard.clear();
    }
};

void withPlayer(Visitor &visitor, const std::function<void(Server &, Player &)> &task)
{
    visitor.sandbox.run([&](Server &server) { task(server, *server.players.latest()); });
}

class PartsTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void grant_booksEverySpelling_pushes_andReportsWhatNobodyBooks()
    {
        Visitor visitor;
        const auto before = visitor.signIn()["user"];
        Listener client(visitor, u"socket.io"_s, before["id"].toText());
        qint64 bells = 0;
        QStringList faults;
        withPlayer(visitor, [&](Server &server, Player &player) {
            server.fault = [&](const QString &mistake) { faults += mistake; };
            server.book("Bell", [&](Player &, const Reward &reward) { bells += reward.amount; });
            server.grant(player, rewardsFrom(Json::parse(R"([{"type":"Chips","amount":"5000000000"},
                {"type":"jackpotJoker","amount":2}, {"type":"currency","currency":"chips","amount":1},
                {"type":"InventoryBell","amount":1}, {"type":"inventory","inventoryItem":"bell","amount":2},
                {"type":"cosmeticItem","slug":"hat-top"}, {"type":"unicorn"}])")));
            server.grant(player, {Reward::item("flags", 3), {"chips", 10}});
        });
        const auto user = visitor.post(u"heartbeat"_s)["user"];
        QCOMPARE(user["wallet"]["chips"].toInteger() - before["wallet"]["chips"].toInteger(), 5'000'000'011);
        QCOMPARE(user["jackpotJoker"].toInteger() - before["jackpotJoker"].toInteger(), 2);
        QCOMPARE(user["inventory"]["available"].toJson(), R"({"flags":3})");
        QVERIFY(visitor.post(u"cosmetic-items/get"_s)["cosmeticsUser"].toJson().contains("hat-top"));
        QCOMPARE(bells, 3);
        QCOMPARE(faults.size(), 1);
        QTRY_COMPARE(client.heard.size(), 5);
        QVERIFY(client.heard.last().contains(user["wallet"]["chips"].toText()));
    }

    void wonRound_takesItsBetFirst()
    {
        Visitor visitor;
        const auto user = visitor.signIn()["user"];
        Listener client(visitor, u"socket.io"_s, user["id"].toText());
        withPlayer(visitor, [](Server &server, Player &player) {
            server.switches.turn("play.round", "win");
            server.playRound(player, "moon-owl", 1000);
        });
        QTRY_VERIFY(client.heard.join(u' ').contains(u"winAmount"_s));
        const auto left = user["wallet"]["chips"].toInteger() - 1000;
        QVERIFY2(client.heard.first().contains(QString::number(left)), qUtf8Printable(client.heard.first()));
    }

    void jackpotsOfOneGame_areToldInTheirOrder()
    {
        Visitor visitor;
        Listener client(visitor, u"socket.io"_s, visitor.signIn()["user"]["id"].toText());
        QStringList fallen;
        withPlayer(visitor, [&](Server &server, Player &player) {
            server.switches.turn("play.round", "jackpot");
            for (int i = 0; i < 2; ++i)
                fallen += QString::number(server.playRound(player, "moon-owl", 1000).jackpot);
            server.clock.moveOn(4s);
        });
        QTRY_COMPARE(client.heard.filter(u"jackpotWheel"_s).size(), 2);
        for (int i = 0; i < 2; ++i)
            QVERIFY(client.heard.filter(u"jackpotWheel"_s)[i].contains(fallen[i]));
    }

    void stateAlarmsAndClock_outliveTheSandbox()
    {
        const QTemporaryDir folder;
        const Sandbox::Options options{.folder = folder.path(), .lively = false};
        qint64 then = 0;
        {
            Visitor visitor(options);
            visitor.signIn();
            withPlayer(visitor, [&](Server &server, Player &player) {
                player.state<House>() = {{{2, {{Door::Status::Open, {Reward::item("key", 4)}}}}}, {}, 1LL << 60};
                server.setAlarm(player, "bell#1", server.clock.in(25h));
                server.clock.moveOn(24h);
                then = server.clock.now();
            });
        }
        Visitor(options).signIn(); // a run that never looks at the state keeps it
        Visitor visitor(options);
        withPlayer(visitor, [&](Server &server, Player &player) {
            QVERIFY(server.clock.now() >= then);
            QCOMPARE(
                Saved::write(player.state<House>()).toJson(),
                R"({"floors":{"2":[{"status":1,"rewards":[{"type":"inventory","amount":"4","inventoryItem":"key"}]}]},)"
                R"("guests":[],"chips":1152921504606846976})");
            int rung = 0;
            server.onAlarm("bell", [&](Player &, const Alarm &alarm) {
                ++rung;
                server.setAlarm(player, "bell#1", alarm.due + 3600);
            });
            server.clock.moveOn(30min);
            QCOMPARE(rung, 0);
            server.clock.moveOn(3h);
            QCOMPARE(rung, 3);
        });
    }

    void event_startsAndEndsOnceARun_byClockAndSwitch()
    {
        Visitor visitor;
        visitor.signIn();
        QString story;
        withPlayer(visitor, [&](Server &server, Player &) {
            server.events.add({.slug = "fair",
                               .runs = 10h,
                               .rests = 2h,
                               .age = 9h,
                               .started = [&](Player &) { story += u'('; },
                               .ended = [&](Player &) { story += u')'; }});
            const auto after = [&](std::chrono::seconds time) {
                server.clock.moveOn(time);
                return std::exchange(story, {});
            };
            QCOMPARE(after(0s), u"("_s);
            QCOMPARE(after(30min), u""_s);
            QCOMPARE(after(1h), u")"_s);
            QCOMPARE(after(2h), u"("_s);
            QCOMPARE(after(36h), u")("_s);
            server.switches.turn("event.fair.end");
            QCOMPARE(after(1s), u""_s);
            QCOMPARE(after(10s), u")"_s);
            QCOMPARE(after(2h), u"("_s);
            server.switches.turn("event.fair", "off");
            QCOMPARE(after(0s), u")"_s);
        });
    }

    void events_startAllAtOnce_orNone_orAsUsual()
    {
        Visitor visitor;
        visitor.signIn();
        withPlayer(visitor, [&](Server &server, Player &) {
            server.events.add({.slug = "sooner"});
            server.events.add({.slug = "later", .age = -5min});
            server.events.add({.slug = "rare", .on = false});
            server.events.add({.slug = "trial", .on = false, .trial = true});
            const auto running = [&](const char *which) {
                server.switches.turn("events", which);
                QStringList names;
                for (const auto *name : {"sooner", "later", "rare", "trial"})
                    names += server.events.isRunning(name) ? QStringList(QString::fromLatin1(name)) : QStringList();
                return names.join(u' ');
            };
            QCOMPARE(running("all"), u"sooner later rare"_s);
            QCOMPARE(running("none"), u""_s);
            QCOMPARE(running("usual"), u"sooner"_s);
            server.clock.moveOn(5min);
            QVERIFY(server.events.isRunning("later"));
        });
    }

    void sharedPath_goesToItsPart_andOnlySuccessIsADeed()
    {
        Visitor visitor;
        visitor.signIn();
        int deeds = 0;
        visitor.sandbox.run([&](Server &server) {
            server.amend("goods", [](Player &, const Json &, const Json &answer) { return answer.with("more", 1); });
            server.answerIf(
                "goods", [](const Json &request) { return request["gems"].toBool(); },
                [](Player &, const Json &) { return inData({{"for", "gems"}}); });
            server.answer("goods", [&server](Player &player, const Json &request) {
                server.spendJokers(player, request["price"].toInteger());
                return inData({{"for", "jokers"}});
            });
            server.onDeed("goods", [&](Player &, const Deed &) { ++deeds; });
        });
        QCOMPARE(visitor.post(u"goods"_s, {{"gems", true}})["data"]["for"].toText(), u"gems"_s);
        QCOMPARE(visitor.post(u"goods"_s, {{"price", 20}})["more"].toInteger(), 1);
        QCOMPARE(visitor.post(u"goods"_s, {{"price", 1}})["Error"]["Code"].toInteger(), 21);
        QCOMPARE(deeds, 2);
    }

    void furtherSocket_hearsCommands_sendsAttachments_andNoPushes()
    {
        Visitor visitor;
        const auto user = visitor.signIn()["user"]["id"].toText();
        visitor.sandbox.run([](Server &server) {
            auto &line = server.socket("trial");
            line.onCommand([&](Player &player, const Json &command) {
                server.pay(player, 1);
                line.sendBinary(player, "game", {command.toText().toUtf8(), "b"});
            });
        });
        Listener client(visitor, u"trial"_s, user);
        client.socket.sendTextMessage(uR"(42["command","a"])"_s);
        QTRY_COMPARE(client.heard.join(u' '),
                     uR"(452-["game",{"_placeholder":true,"num":0},{"_placeholder":true,"num":1}] a b)"_s);
    }

    void switchesAtStart_waitForThePlayer_andTheirPushesForHisClient()
    {
        const auto chipsAfter = [](const QString &seed) {
            Visitor visitor;
            visitor.sandbox.turnAtStart({u"dice.seed="_s + seed, u"play.rounds=100"_s});
            return visitor.signIn()["user"]["wallet"]["chips"].toInteger();
        };
        QCOMPARE(chipsAfter(u"7"_s), chipsAfter(u"7"_s));
        QVERIFY(chipsAfter(u"7"_s) != chipsAfter(u"8"_s));

        Visitor visitor;
        QVERIFY(visitor.sandbox.turnAtStart({u"account.lvl=3"_s}).contains(u"account.setLevel"_s));
        QCOMPARE(visitor.sandbox.turnAtStart({u"account.setLevel=37"_s}), QString());
        const auto user = visitor.signIn()["user"];
        QCOMPARE(user["level"].toInteger(), 37);
        QVERIFY(!visitor.sandbox.deliverPushes());
        Listener client(visitor, u"socket.io"_s, user["id"].toText());
        QVERIFY(visitor.sandbox.deliverPushes());
        QTRY_COMPARE(client.heard.size(), 1);
    }

    void spoil_changesItsShareOfValues_butNotTheEnvelope()
    {
        Dice dice(1);
        const auto values = spoiled(Json::array(QList<Json>(1000, 5)), .2, dice);
        int changed = 0;
        for (const auto &value : values)
            changed += value != Json(5);
        QVERIFY2(changed > 150 && changed < 250, qPrintable(QString::number(changed)));

        Visitor visitor;
        const auto user = visitor.signIn()["user"];
        visitor.post(u"sandbox/switch"_s, {{"name", "network.spoil"}, {"value", "100"}});
        const auto answer = visitor.post(u"heartbeat"_s);
        QCOMPARE(answer["status"].toInteger(), 200);
        QVERIFY(answer["user"] != user);
    }

    void otherHand_saysTheSameInOtherWords_andRefusesWhatIsBooked()
    {
        const Json said = Json::parse(
            R"({"wallet":{"chips":5,"id":7},"a":[],"b":{},"c":[],"d":{},"e":[],"f":{},"active":{"joker":3},"half":0.5})");
        OtherHand hand;
        QSet<QByteArray> writings;
        for (hand.seed = 0; hand.seed < 20; ++hand.seed) {
            const auto text = OtherHand::toText(hand.written(said, u"trial"_s));
            const auto heard = Json::parse(text);
            QVERIFY(text.contains("Wallet") && text.contains(R"("Id":"7")") && text.contains(R"("joker":)"));
            QCOMPARE(heard["wallet"]["chips"].toInteger(), 5);
            QCOMPARE(heard["half"].toReal(), .5);
            QVERIFY(heard["a"].isEmpty() && heard["b"].isEmpty());
            writings += text;
            QCOMPARE(OtherHand::toText(hand.written(said, u"trial"_s)), text);
        }
        QVERIFY(writings.size() > 10);

        Visitor visitor;
        visitor.signIn();
        withPlayer(visitor, [](Server &server, Player &) {
            server.switches.turn("network.hand", "other");
            server.answer("prize", [&server](Player &player, const Json &) {
                if (auto &house = player.state<House>(); std::exchange(house.chips, 1) == 0)
                    server.grant(player, {{"joker", 1}});
                return inData({{"joker", 1}});
            });
        });
        QVERIFY(visitor.post(u"prize"_s)["data"]);
        QVERIFY(visitor.post(u"prize"_s)["Error"]);
        QVERIFY(visitor.post(u"heartbeat"_s)["user"]);
        QVERIFY(visitor.post(u"heartbeat"_s)["user"]);
    }

    void deedThatComesAgainByItself_isToldFromASecondTap()
    {
        Visitor visitor;
        visitor.signIn();
        withPlayer(visitor, [](Server &, Player &player) {
            Losses losses;
            const auto answer = [&](const char *path, int jokers) {
                const auto before = Losses::stateOf(player);
                player.jokers += jokers;
                return losses.look(player, QString::fromLatin1(path), {}, before);
            };
            QVERIFY(answer("gift", 1).losesAnswer);
            QVERIFY(answer("gift", 1).isTwice);
            QVERIFY(answer("box", 1).losesAnswer);
            QVERIFY(!answer("state", 0).losesAnswer);
            const auto second = answer("box", 1);
            QVERIFY(!second.isTwice && !second.losesAnswer);
        });
    }

    void crowd_hasNoTwoOfAName_andItsScoresOnlyGrow()
    {
        QSet<QString> names;
        for (const auto &person : people())
            names += person.name;
        QCOMPARE(names.size(), 300);

        Visitor visitor;
        visitor.signIn();
        withPlayer(visitor, [](Server &server, Player &player) {
            QHash<QString, qint64> early;
            for (const auto &rank : server.ranking(player, 0, {.seed = "cup", .progress = .3}))
                early[rank.person.id] = rank.score;
            const auto late = server.ranking(player, 200'000, {.seed = "cup", .progress = .6});
            QCOMPARE(late.size(), 30);
            QVERIFY(late.first().own && late.first().place == 1);
            for (const auto &rank : late)
                QVERIFY(early.contains(rank.person.id) && rank.score > early[rank.person.id]);
        });
    }
};

} // namespace Backend::Trial

using Backend::Trial::PartsTest;
HOUSE_TEST(PartsTest)
#include "tst_parts.moc"
