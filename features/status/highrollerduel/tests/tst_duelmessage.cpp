#include "features/status/highrollerduel/duelmessage.h"
#include "tests/housetest.h"

#include <flatbuffers/flatbuffers.h>

using namespace Qt::StringLiterals;
using namespace Duel;

/// Tables written by the bare numbers of their slots, as a server does that never saw our schema.
class Slots
{
public:
    using Offset = flatbuffers::uoffset_t;

    Offset text(const char *text) { return m_builder.CreateString(text).o; }
    Offset list(const QList<Offset> &entries)
    {
        std::vector<flatbuffers::Offset<void>> offsets(entries.begin(), entries.end());
        return m_builder.CreateVector(offsets).o;
    }
    Offset table(const QMap<int, Offset> &offsets, const QMap<int, int8_t> &bytes = {})
    {
        const auto start = m_builder.StartTable();
        for (const auto [slot, offset] : offsets.asKeyValueRange())
            m_builder.AddOffset(place(slot), flatbuffers::Offset<void>(offset));
        for (const auto [slot, byte] : bytes.asKeyValueRange())
            m_builder.AddElement<int8_t>(place(slot), byte, 0);
        return m_builder.EndTable(start);
    }
    QByteArray message(int payloadType, Offset payload = 0)
    {
        m_builder.Finish(flatbuffers::Offset<void>(table({{2, payload}}, {{1, int8_t(payloadType)}})));
        const QByteArray bytes(reinterpret_cast<const char *>(m_builder.GetBufferPointer()), m_builder.GetSize());
        m_builder.Clear();
        return bytes;
    }

private:
    static flatbuffers::voffset_t place(int slot) { return flatbuffers::voffset_t(4 + 2 * slot); }

    flatbuffers::FlatBufferBuilder m_builder;
};

class DuelMessageTest : public QObject
{
    Q_OBJECT

    Slots m_slots;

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
        const auto reward = m_slots.table({{0, m_slots.text("9000000000")},
                                           {1, m_slots.text("1")},
                                           {2, m_slots.text("97")},
                                           {3, m_slots.text("1.250")},
                                           {4, m_slots.text("7")}});
        const auto amounts = m_slots.list(
            {m_slots.text("50000000000"), m_slots.text("25000"), m_slots.text("many"), m_slots.text("-5")});
        const auto status = m_slots.table({{1, reward}, {2, m_slots.text("12")}, {3, amounts}}, {{0, 3}});
        QCOMPARE(
            read<ClientStatus>(m_slots.message(2, status)),
            (ClientStatus{UserStatus::Pending, ClientReward{9'000'000'000, 1, u"1.250"_s}, {50'000'000'000, 25'000}}));
    }

    void game_isReadFromItsSlots()
    {
        const auto user = m_slots.table({{0, m_slots.text("u-1")},
                                         {1, m_slots.text("2")},
                                         {2, m_slots.text("500")},
                                         {3, m_slots.text("45")},
                                         {5, m_slots.text("8")},
                                         {6, m_slots.text("9")},
                                         {7, m_slots.text("3")},
                                         {8, m_slots.text("10")},
                                         {9, m_slots.text("11")},
                                         {10, m_slots.text("12")},
                                         {11, m_slots.text("13")}},
                                        {{4, 1}});
        const auto rival = m_slots.table({{0, m_slots.text("u-2")}});
        const auto teams = m_slots.list({m_slots.table({{0, m_slots.text("t")}, {1, m_slots.list({user})}}),
                                         m_slots.table({{1, m_slots.list({rival})}}), m_slots.table({})});
        const auto prize = m_slots.table(
            {{0, m_slots.text("chips")}, {1, m_slots.text("big")}, {2, m_slots.text("5")}, {3, m_slots.text("v")}});
        const auto steps = m_slots.list({m_slots.table({{0, m_slots.text("50")}, {1, prize}}, {{2, 1}}),
                                         m_slots.table({{0, m_slots.text("25.5")}, {1, prize}})});
        const auto game = m_slots.table({{0, m_slots.text("g")},
                                         {1, m_slots.text("1700000000000")},
                                         {3, teams},
                                         {4, m_slots.text("1")},
                                         {5, m_slots.text("1700000180000")},
                                         {6, steps}},
                                        {{2, 2}});
        const ClientGame expected{.status = GameStatus::Running,
                                  .start = QDateTime::fromSecsSinceEpoch(1'700'000'000),
                                  .end = QDateTime::fromSecsSinceEpoch(1'700'000'180),
                                  .users = {{u"u-1"_s, 2, 500, 45, 3}, {.userId = u"u-2"_s}},
                                  .additionalRewards = {{25.5, u"chips"_s, u"big"_s, u"5"_s, u"v"_s},
                                                        {50, u"chips"_s, u"big"_s, u"5"_s, u"v"_s}}};
        QCOMPARE(read<ClientGame>(m_slots.message(1, game)), expected);
    }

    void claimAndSilence_areToldApart()
    {
        QVERIFY(std::holds_alternative<ClientClaim>(*readMessage(m_slots.message(3, m_slots.table({})))));
        QVERIFY(std::holds_alternative<std::monostate>(*readMessage(m_slots.message(0))));
    }

    void brokenOrUnknown_isNoMessage_data()
    {
        const auto good = m_slots.message(2, m_slots.table({{3, m_slots.list({m_slots.text("1")})}}));
        QTest::addColumn<QByteArray>("buffer");
        QTest::newRow("empty") << QByteArray();
        QTest::newRow("cut off") << good.chopped(6);
        QTest::newRow("no buffer at all") << QByteArray("{\"type\":\"status\"}");
        QTest::newRow("a payload that isn't there") << m_slots.message(1);
        QTest::newRow("an unknown payload") << m_slots.message(9, m_slots.table({}));
        QTest::newRow("an unknown status") << m_slots.message(2, m_slots.table({}, {{0, 77}}));
    }
    void brokenOrUnknown_isNoMessage()
    {
        QFETCH(QByteArray, buffer);
        QVERIFY(!readMessage(buffer));
    }
};

HOUSE_TEST(DuelMessageTest)
#include "tst_duelmessage.moc"
