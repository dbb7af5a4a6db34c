#include "foundation/log.h"
#include "foundation/records.h"
#include "tests/housetest.h"

#include <QDateTime>

using namespace Qt::StringLiterals;

namespace Sample {
Q_NAMESPACE
enum class State { Unknown, PreOpen, Open };
Q_ENUM_NS(State)

struct Prize {
    Q_GADGET
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(qint64 amount MEMBER amount)
public:
    QString slug;
    qint64 amount = 0;
    bool operator==(const Prize &) const = default;
};

struct Race {
    Q_GADGET
    Q_PROPERTY(QString casino MEMBER casino)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(int block MEMBER block)
    Q_PROPERTY(Sample::State state MEMBER state)
    Q_PROPERTY(Sample::State mood MEMBER mood)
    Q_PROPERTY(Sample::Prize best MEMBER best)
    Q_PROPERTY(QList<Sample::Prize> prizes MEMBER prizes)
    Q_PROPERTY(QList<QList<int>> rows MEMBER rows)
    Q_PROPERTY(QMap<QString, Sample::Prize> bySlug MEMBER bySlug)
    Q_PROPERTY(Json settings MEMBER settings)
    Q_PROPERTY(int byHand MEMBER byHand)
    Q_CLASSINFO("json:casino", "casinoActive")
    Q_CLASSINFO("json skip", "byHand")
    Q_CLASSINFO("json quiet", "block")
    Q_CLASSINFO("json tolerant", "mood")
public:
    QString casino;
    int level = 1;
    int block = 0;
    State state = State::Unknown;
    State mood = State::Open;
    Prize best;
    QList<Prize> prizes;
    QList<QList<int>> rows;
    QMap<QString, Prize> bySlug;
    Json settings;
    int byHand = 5;
    bool operator==(const Race &) const = default;
};

struct Lap {
    Q_GADGET
    Q_PROPERTY(QDateTime start MEMBER start)
    Q_PROPERTY(QDateTime end MEMBER end)
    Q_PROPERTY(std::optional<qint64> score MEMBER score)
    Q_PROPERTY(std::optional<int> place MEMBER place)
    Q_CLASSINFO("json milliseconds", "start")
public:
    QDateTime start;
    QDateTime end;
    std::optional<qint64> score;
    std::optional<int> place;
    bool operator==(const Lap &) const = default;
};
} // namespace Sample

class RecordsTest : public QObject
{
    Q_OBJECT

    QStringList m_traces;

private Q_SLOTS:
    void init()
    {
        m_traces.clear();
        Log::hooks().crashReporter = [this](const QString &, const QString &text) { m_traces += text; };
    }
    void cleanup() { Log::hooks().crashReporter = {}; }

    void read_fillsEveryKindOfMember()
    {
        const auto json = Json::parse(R"({"casinoActive":"dravo","LEVEL":"12","state":"pre-open","mood":2,"byHand":9,
            "best":{"slug":"chips","amount":9007199254740993},"prizes":[{"slug":"a"},{"slug":"b"}],"rows":[[1,2],[3]],
            "bySlug":{"x":{"amount":7}},"settings":{"z":1,"a":2},"unknown":true})");
        const auto race = Records::read<Sample::Race>(json);
        QCOMPARE(race.casino, u"dravo"_s);
        QCOMPARE(race.level, 12);
        QCOMPARE(race.state, Sample::State::PreOpen);
        QCOMPARE(race.mood, Sample::State::Open);
        QCOMPARE(race.best.amount, 9007199254740993);
        QCOMPARE(race.prizes.size(), 2);
        QCOMPARE(race.prizes[1].slug, u"b"_s);
        QCOMPARE(race.rows, (QList<QList<int>>{{1, 2}, {3}}));
        QCOMPARE(race.bySlug[u"x"_s].amount, 7);
        QCOMPARE(race.settings.toJson(), R"({"z":1,"a":2})");
        QCOMPARE(race.byHand, 5);
        QCOMPARE(m_traces, QStringList());
        QCOMPARE(Records::read<Sample::Race>(Records::write(race)), race);
    }

    void read_takesAnEmptyListForAnEmptyObjectAndBack()
    {
        const auto race
            = Records::read<Sample::Race>(Json::parse(R"({"best":[],"prizes":{},"bySlug":[],"level":null})"));
        QCOMPARE(race, Sample::Race());
        QCOMPARE(m_traces, QStringList());
    }

    void read_knowsMillisecondsAndTellsAbsentFromZero()
    {
        const auto lap = Records::read<Sample::Lap>(
            Json::parse(R"({"start":1700000000123,"end":"1700000001","score":0,"place":null})"));
        QCOMPARE(lap.start.msecsTo(lap.end), 877);
        QVERIFY(lap.score == 0 && !lap.place);
        QCOMPARE(Records::read<Sample::Lap>(Records::write(lap)), lap);
        QCOMPARE(Records::read<Sample::Lap>(Json::parse(R"({"score":"x","place":3000000000})")), Sample::Lap());
    }

    void read_skipsTheBadMemberAndGoesOn()
    {
        const auto json = Json::parse(R"({"level":"abc","block":"abc","state":"closed","mood":"odd",
            "prizes":[{"slug":"a"},17,{"amount":99999999999999999999}],"casinoActive":"dravo"})");
        const auto race = Records::read<Sample::Race>(json, u"race/get"_s);
        QCOMPARE(race.level, 1);
        QCOMPARE(race.state, Sample::State::Unknown);
        QCOMPARE(race.mood, Sample::State::Unknown);
        QCOMPARE(race.prizes.size(), 2);
        QCOMPARE(race.casino, u"dravo"_s);
        QCOMPARE(m_traces.first(), u"Property 'level' in 'race/get'"_s);
        QCOMPARE(m_traces.filter(u"block"_s), QStringList());
    }
};

HOUSE_TEST(RecordsTest)
#include "tst_records.moc"
