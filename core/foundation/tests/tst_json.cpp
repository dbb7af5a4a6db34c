#include "foundation/json.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class JsonTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void oddMembers_costNoAnswer()
    {
        const auto json = Json::parse(R"({"a":"x\ud83d","b":"\ude00\ud83d\ude00\\ud83d","c":5000000.0,"d":1e5})");
        QCOMPARE(json["a"].toText(), u"x\ufffd"_s);
        QCOMPARE(json["b"].toText(), u"\ufffd\U0001f600\\ud83d"_s);
        QCOMPARE(json["c"].toText(), u"5000000"_s);
        QCOMPARE(json["d"].toText(), u"100000"_s);

        const auto spoilt = Json::parse("{\"cut\\\"\" : \"Jos\xC3\", \"lines\":\n\"one\ttwo\nthree\\n\", \"e\":1}");
        QCOMPARE(spoilt["cut\""].toText(), u"Jos\ufffd"_s);
        QCOMPARE(spoilt["lines"].toText(), u"one\ttwo\nthree\n"_s);
        QCOMPARE(spoilt["e"].toInteger(), 1);
    }

    void parse_keepsTheOrderOfMembers()
    {
        const auto json = Json::parse(R"({"zebra":1,"ant":[2,3],"monkey":{"x":null}})");
        QStringList names;
        for (const auto &[name, value] : json.members())
            names += name;
        QCOMPARE(names, QStringList({u"zebra"_s, u"ant"_s, u"monkey"_s}));
        QCOMPARE(json.toJson(), QByteArray(R"({"zebra":1,"ant":[2,3],"monkey":{"x":null}})"));
    }

    void with_setsTheMemberThatIsFound()
    {
        const auto json = Json::parse(R"({"Wallet":{"chips":1},"level":2})");
        QCOMPARE(json.with("wallet", nullptr).with("Level", 3).with("x", 1).toJson(),
                 QByteArray(R"({"Wallet":null,"level":3,"x":1})"));
    }

    void parse_refusesWhatIsNoDocument()
    {
        const QByteArray deep = QByteArray(201, '[') + QByteArray(201, ']');
        for (const QByteArray &text : {QByteArray(), QByteArray("<html>"), QByteArray("{\"a\":"), deep})
            QVERIFY2(!Json::parse(text), text.left(20));
        QVERIFY(Json::parse(deep.mid(1, 400)));
    }

    void numbers_keepTheirLastDigit()
    {
        const auto json = Json::parse("[9007199254740993, -9223372036854775808, 9223372036854775807, 1e300]");
        QCOMPARE(json.at(0).toInteger(), 9007199254740993);
        QCOMPARE(json.at(1).toInteger(), std::numeric_limits<qint64>::min());
        QCOMPARE(json.at(2).toInteger(), std::numeric_limits<qint64>::max());
        QCOMPARE(json.at(3).toInteger(-1), -1);
        QCOMPARE(Json::parse("99999999999999999999").toReal(), 1e20);
        QCOMPARE(Json(9007199254740993).toJson(), "9007199254740993");
        QCOMPARE(Json(-0.0).toJson(), "0");
    }

    void values_areReadLoosely()
    {
        const auto json = Json::parse(R"({"Amount":"50000","flag":1,"name":null,"half":"0.5"})");
        QCOMPARE(json["amount"].toInteger(), 50000);
        QCOMPARE(json["flag"].toBool(), true);
        QCOMPARE(json["name"].toText(u"x"_s), u"x"_s);
        QCOMPARE(json["half"].toReal(), 0.5);
        QCOMPARE(json["missing"]["deeper"].toInteger(7), 7);
    }

    void builtValues_readLikeParsedOnes()
    {
        const auto json = Json::object({{"a", 1}, {"b", Json::array({"x\n\"y\"", true, 0.5, nullptr})}, {"c", u"ü"_s}});
        QCOMPARE(json, Json::parse(json.toJson()));
        QCOMPARE(json, Json::parse(json.toJson(true)));
        QCOMPARE(json.with("a", Json::object({{"n", 2}}))["a"]["n"].toInteger(), 2);
        QCOMPARE(json.with("d", 4)["d"].toInteger(), 4);
    }
};

HOUSE_TEST(JsonTest)
#include "tst_json.moc"
