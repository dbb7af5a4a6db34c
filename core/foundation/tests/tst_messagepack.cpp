#include "foundation/messagepack.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class MessagePackTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void values_comeBackAsTheyWere()
    {
        const auto value = Json::parse(R"({"z":9007199254740993,"a":[-5,0.05,null,true,"żółw"],"o":{"":{}}})");
        const auto read = MessagePack::read(MessagePack::write(value));
        QCOMPARE(read, value);
        QCOMPARE(read["z"].toInteger(), 9007199254740993);
    }

    void brokenBytes_areMissing_data()
    {
        QTest::addColumn<QByteArray>("bytes");
        QTest::newRow("nothing") << QByteArray();
        QTest::newRow("cut short") << MessagePack::write(Json::object({{"gameData", 5}})).chopped(1);
        QTest::newRow("a list that announces four billion") << "\xdd\xff\xff\xff\xff"_ba;
        QTest::newRow("an object that announces four billion") << "\xdf\xff\xff\xff\xff"_ba;
        QTest::newRow("a text that announces four billion") << "\xdb\xff\xff\xff\xff"_ba;
        QTest::newRow("too deep") << QByteArray(100000, '\x91') + '\x01';
        QTest::newRow("no such type") << "\xc1"_ba;
    }
    void brokenBytes_areMissing()
    {
        QFETCH(QByteArray, bytes);
        QVERIFY(!MessagePack::read(bytes));
    }
};

HOUSE_TEST(MessagePackTest)
#include "tst_messagepack.moc"
