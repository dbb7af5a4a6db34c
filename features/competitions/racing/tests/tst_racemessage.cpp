#include "features/competitions/racing/racemodel.h"
#include "tests/flattable.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;
using namespace Race;

class RaceMessageTest : public QObject
{
    Q_OBJECT

    const QDateTime m_start = QDateTime::fromSecsSinceEpoch(1'700'000'000);

    template <typename Record>
    static Record read(const QByteArray &buffer)
    {
        const auto message = readMessage(buffer);
        const auto *record = message ? std::get_if<Record>(&*message) : nullptr;
        if (!record)
            qWarning("The message can't be read");
        return record ? *record : Record();
    }
    Game game(GameStatus status, int startsIn = -9, const QStringList &ids = {u"a"_s, u"b"_s}) const
    {
        Game game{.id = u"1"_s, .status = status, .start = m_start.addSecs(startsIn)};
        for (const auto &id : ids)
            game.players += {.userId = id};
        return game;
    }

private Q_SLOTS:
    void game_isReadFromItsSlots()
    {
        const FlatTable user{.texts = {{0, "u-1"},
                                       {1, "0"},
                                       {2, "9000000000"},
                                       {3, "37.9"},
                                       {5, "8"},
                                       {6, "2"},
                                       {7, "3"},
                                       {8, "x"},
                                       {9, "5"},
                                       {10, "4"},
                                       {11, "6"}},
                             .bytes = {{4, 1}}};
        const FlatTable barely{.texts = {{0, "u-2"}, {1, "2"}, {3, "3.5e-05"}}};
        const auto step = [](const char *progress) {
            return FlatTable{.texts = {{0, progress}},
                             .bytes = {{2, 1}},
                             .tables = {{1, {.texts = {{0, "joker"}, {1, "red"}, {2, "1"}, {3, "20"}}}}}};
        };
        const FlatTable wire{.texts = {{0, "7"}, {1, "1700000000000"}, {5, "1700000090000.5"}},
                             .bytes = {{2, 2}},
                             .lists = {{3, {{.lists = {{1, {user}}}}, {.lists = {{1, {barely}}}}, {}}},
                                       {6, {step("50"), step("25")}},
                                       {7, {{.texts = {{0, "3"}, {1, "12"}}}, {.texts = {{0, "0"}, {1, "1"}}}}}}};
        const auto game = read<Game>(wire.toMessage(1));
        const auto start = m_start.toMSecsSinceEpoch();
        QCOMPARE(game.status, GameStatus::Running);
        QCOMPARE(game.end, m_start.addSecs(90));
        QCOMPARE(game.players,
                 (QList<RacePlayer>{{u"u-1"_s, 1, 37, 9'000'000'000, 3, 8, 2, 6, 4, u"x"_s, start + 5000},
                                    {.userId = u"u-2"_s, .place = 2, .endTime = start}}));
        QCOMPARE(game.steps.size(), 2);
        QCOMPARE(game.steps[0].progress, u"25"_s);
        QCOMPARE(game.steps[0].reward.amount, u"20"_s);
        QCOMPARE(game.coins, (QList<Coin>{{u"3"_s, start + 12'000}, {u"0"_s, start}}));
        QVERIFY(!read<Game>(FlatTable().toMessage(1)).end.isValid());
        QCOMPARE(read<Game>(FlatTable{.texts = {{1, "1700000000000.25"}}}.toMessage(1)).start, m_start);
    }

    void status_isReadFromItsSlots()
    {
        const FlatTable wire{.texts = {{3, "50000000000"}},
                             .bytes = {{0, 3}},
                             .tables = {{1, {.texts = {{0, "3000000000"}, {1, "2"}, {2, "97"}, {3, "12"}, {4, "1"}}}}}};
        const auto status = read<Status>(wire.toMessage(2));
        QCOMPARE(status, (Status{UserStatus::Pending, RaceResult{3'000'000'000, 2, 97, 12, 1}, {}, 50'000'000'000}));
        QVERIFY(!read<Status>(FlatTable{.bytes = {{0, 17}}}.toMessage(2)).status);
    }

    void whatIsBrokenOrNewer_isNoMessage()
    {
        auto cut = FlatTable{.texts = {{0, "7"}}}.toMessage(1);
        cut.chop(5);
        const auto absent = FlatTable{.bytes = {{1, 1}}}.toBuffer();
        for (const auto &bytes :
             {QByteArray(), QByteArray("rubbish that is long enough"), cut, absent, FlatTable().toMessage(9)})
            QVERIFY(!readMessage(bytes));
    }

    void startStaysAnnounced_untilItComes()
    {
        Model model;
        QCOMPARE(model.apply(game(GameStatus::Preparing, 5000), u"a"_s, m_start), QList<News>());
        QCOMPARE(model.apply(game(GameStatus::Preparing, 5), u"a"_s, m_start), QList{News::Preparing});
        QCOMPARE(model.apply(game(GameStatus::Running, 5), u"a"_s, m_start), QList{News::Preparing});
        QCOMPARE(model.apply(game(GameStatus::Running, 5), u"a"_s, m_start.addSecs(5)), QList{News::Updated});
        QVERIFY(model.own() && model.own()->userId == u"a"_s);
    }

    void race_runsForAClockThatIsADayBehind()
    {
        Model model;
        QCOMPARE(model.apply(game(GameStatus::Running), u"a"_s, m_start.addDays(-1)), QList{News::Updated});
        QCOMPARE(model.players.size(), 2);
    }

    void newGame_beginsWithoutOldPlayersAndGems()
    {
        Model model;
        auto old = game(GameStatus::Running, -9, {u"a"_s, u"old"_s});
        old.coins = {{u"1"_s, 5}, {u"2"_s, 6}};
        model.apply(old, {}, m_start);
        old.coins = {{u"3"_s, 7}};
        model.apply(old, {}, m_start);
        QCOMPARE(model.coins, (QList<Coin>{{u"3"_s, 7}, {u"2"_s, 6}})); // what isn't sent again stays
        model.apply(game(GameStatus::Preparing, 5), {}, m_start);
        QCOMPARE(model.players.size(), 2);
        QCOMPARE(model.players[1].userId, u"b"_s);
        QVERIFY(model.coins.isEmpty());
        auto unprepared = game(GameStatus::Running, -9, {u"a"_s, u"new"_s});
        unprepared.id = u"2"_s;
        model.apply(unprepared, {}, m_start);
        QCOMPARE(model.players.size(), 2);
    }

    void result_lastsUntilTheNextStatus()
    {
        Model model;
        QCOMPARE(model.apply(Status{UserStatus::Pending, RaceResult{5, 1}}, {}, m_start), QList{News::Pending});
        QVERIFY(model.result);
        QCOMPARE(model.apply(Status{}, {}, m_start), QList<News>()); // newer than this client
        QVERIFY(model.result);
        model.apply(Status{UserStatus::Matching}, {}, m_start);
        QVERIFY(!model.result);
    }
};

HOUSE_TEST(RaceMessageTest)
#include "tst_racemessage.moc"
