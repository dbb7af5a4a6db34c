#include "features/status/highrollerduel/duelmessage.h"
#include "tests/flattable.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;
using namespace Duel;

class DuelMessageTest : public QObject
{
    Q_OBJECT

    template <typename Record>
    static Record read(const QByteArray &buffer)
    {
        const auto message = readMessage(buffer);
        const auto *record = message ? std::get_if<Record>(&*message) : nullptr;
        if (!record)
            qWarning("The message can't be read");
        return record ? *record : Record();
    }

private Q_SLOTS:
    void status_isReadFromItsSlots()
    {
        const FlatTable reward{.texts = {{0, "9000000000"}, {1, "1"}, {2, "97"}, {3, "1.250"}, {4, "7"}}};
        const FlatTable status{.texts = {{2, "12"}},
                               .bytes = {{0, 3}},
                               .textLists = {{3, {"50000000000", "25000", "many", "-5"}}},
                               .tables = {{1, reward}}};
        QCOMPARE(
            read<ClientStatus>(status.toMessage(2)),
            (ClientStatus{UserStatus::Pending, ClientReward{9'000'000'000, 1, u"1.250"_s}, {50'000'000'000, 25'000}}));
    }

    void game_isReadFromItsSlots()
    {
        const FlatTable user{.texts = {{0, "u-1"},
                                       {1, "2"},
                                       {2, "500"},
                                       {3, "45"},
                                       {5, "8"},
                                       {6, "9"},
                                       {7, "3"},
                                       {8, "10"},
                                       {9, "11"},
                                       {10, "12"},
                                       {11, "13"}},
                             .bytes = {{4, 1}}};
        const FlatTable rival{.texts = {{0, "u-2"}}};
        const FlatTable prize{.texts = {{0, "chips"}, {1, "big"}, {2, "5"}, {3, "v"}}};
        const FlatTable game{.texts = {{0, "g"}, {1, "1700000000000"}, {4, "1"}, {5, "1700000180000"}},
                             .bytes = {{2, 2}},
                             .lists
                             = {{3, {{.texts = {{0, "t"}}, .lists = {{1, {user}}}}, {.lists = {{1, {rival}}}}, {}}},
                                {6,
                                 {{.texts = {{0, "50"}}, .bytes = {{2, 1}}, .tables = {{1, prize}}},
                                  {.texts = {{0, "25.5"}}, .tables = {{1, prize}}}}}}};
        const ClientGame expected{.status = GameStatus::Running,
                                  .start = QDateTime::fromSecsSinceEpoch(1'700'000'000),
                                  .end = QDateTime::fromSecsSinceEpoch(1'700'000'180),
                                  .users = {{u"u-1"_s, 2, 500, 45, 3}, {.userId = u"u-2"_s}},
                                  .additionalRewards = {{25.5, u"chips"_s, u"big"_s, u"5"_s, u"v"_s},
                                                        {50, u"chips"_s, u"big"_s, u"5"_s, u"v"_s}}};
        QCOMPARE(read<ClientGame>(game.toMessage(1)), expected);
    }

    void claimAndSilence_areToldApart()
    {
        QVERIFY(std::holds_alternative<ClientClaim>(*readMessage(FlatTable().toMessage(3))));
        QVERIFY(std::holds_alternative<std::monostate>(*readMessage(FlatTable().toBuffer())));
    }

    void brokenOrUnknown_isNoMessage_data()
    {
        const auto good = FlatTable{.textLists = {{3, {"1"}}}}.toMessage(2);
        QTest::addColumn<QByteArray>("buffer");
        QTest::newRow("empty") << QByteArray();
        QTest::newRow("cut off") << good.chopped(6);
        QTest::newRow("no buffer at all") << QByteArray("{\"type\":\"status\"}");
        QTest::newRow("a payload that isn't there") << FlatTable{.bytes = {{1, 1}}}.toBuffer();
        QTest::newRow("an unknown payload") << FlatTable().toMessage(9);
        QTest::newRow("an unknown status") << FlatTable{.bytes = {{0, 77}}}.toMessage(2);
    }
    void brokenOrUnknown_isNoMessage()
    {
        QFETCH(QByteArray, buffer);
        QVERIFY(!readMessage(buffer));
    }
};

HOUSE_TEST(DuelMessageTest)
#include "tst_duelmessage.moc"
