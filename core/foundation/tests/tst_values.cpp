#include "foundation/easing.h"
#include "foundation/enums.h"
#include "foundation/ini.h"
#include "foundation/lists.h"
#include "foundation/numbers.h"
#include "foundation/parameters.h"
#include "foundation/unixtime.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

/// Numbers, parameters, dates, curves and settings texts.
class ValuesTest : public QObject
{
    Q_OBJECT
public:
    enum class Tier { Gold = 5, Silver = 2, Bronze = 1 };
    Q_ENUM(Tier)

private Q_SLOTS:
    void percents_stayWithinAHundred()
    {
        QCOMPARE(Numbers::toPercentRound(0.125), 12);
        QCOMPARE(Numbers::toPercentRound(0.375), 38);
        QCOMPARE(Numbers::toPercentFloored(0.999), 99);
        QCOMPARE(Numbers::toPercentFloored(0.29), 29);
        QCOMPARE(Numbers::toPercent(1.5), 100);
        QCOMPARE(Numbers::toPercent(std::nan("")), 0);
        QCOMPARE(Numbers::toFloatPercent(-5), 0);
        QCOMPARE(Numbers::remap(15, 10, 20, 0, 1), 0.5);
        QCOMPARE(Numbers::normalizeAngle(-90), 270);
        QCOMPARE(Numbers::normalizeAngle(720), 0);
    }

    void enumerations_goRoundInTheOrderOfTheirValues()
    {
        QCOMPARE(Enums::next(Tier::Bronze), Tier::Silver);
        QCOMPARE(Enums::next(Tier::Gold), Tier::Bronze);
        QCOMPARE(Enums::previous(Tier::Bronze), Tier::Gold);
    }

    void enumerations_areFoundByName()
    {
        QCOMPARE(Enums::fromName<Tier>(u"Silver"_s), Tier::Silver);
        QCOMPARE(Enums::toLowerString(Tier::Silver), u"silver"_s);
        QTest::ignoreMessage(QtCriticalMsg, "KavuUtils GetValueFromEnumMember (after for each) not found: silver");
        QCOMPARE(int(Enums::fromName<Tier>(u"silver"_s)), 0);
    }

    void lists_areCountedAndCut()
    {
        const QList<int> list{2, 1, 1, 2, 3};
        QCOMPARE(Lists::mostContained(list), 2);
        QCOMPARE(Lists::allIndexesOf(list, 2), QList<qsizetype>({0, 3}));
        QCOMPARE(Lists::toMatrix(list, 2), (QList<QList<int>>{{2, 1}, {1, 2}}));
        QVERIFY(Lists::isSameContent<int>({1, 1, 2}, {2, 1, 2}));
        QVERIFY(!Lists::isSameContent<int>({1, 2}, {1, 3}));
    }

    void random_givesEveryElement()
    {
        const QList<int> list{1, 2, 3};
        QSet<int> got;
        for (int i = 0; i < 200; ++i)
            got += Numbers::random(list);
        QCOMPARE(got.size(), 3);
    }

    void parameters_takeNumbersThatFit()
    {
        const QVariantMap parameters{{u"level"_s, 12},
                                     {u"chips"_s, 5e9},
                                     {u"half"_s, 0.5},
                                     {u"name"_s, u"12"_s},
                                     {u"tier"_s, 5},
                                     {u"null"_s, QVariant::fromValue(nullptr)},
                                     {u"games"_s, QVariantList{u"a"_s, u"b"_s}},
                                     {u"item"_s, QVariant::fromValue<QObject *>(this)}};
        QCOMPARE(Parameters::get<qint64>(parameters, u"level"_s), 12);
        QCOMPARE(Parameters::get<qint64>(parameters, u"chips"_s), 5'000'000'000);
        QCOMPARE(Parameters::get<double>(parameters, u"level"_s), 12);
        QCOMPARE(Parameters::get<Tier>(parameters, u"tier"_s), Tier::Gold);
        QCOMPARE(Parameters::get<QStringList>(parameters, u"games"_s).size(), 2);
        QCOMPARE(Parameters::get<ValuesTest *>(parameters, u"item"_s), this);
        QCOMPARE(Parameters::get<int>(parameters, u"null"_s, 7), 7);
        QCOMPARE(Parameters::get<int>(parameters, u"missing"_s, 7), 7);

        QTest::ignoreMessage(QtWarningMsg, "GetValue failed: value from type 'double' not from type 'int'!");
        QCOMPARE(Parameters::get<int>(parameters, u"chips"_s, 7), 7);
        QTest::ignoreMessage(QtWarningMsg, "GetValue failed: value from type 'double' not from type 'qlonglong'!");
        QCOMPARE(Parameters::get<qint64>(parameters, u"half"_s, 7), 7);
        QTest::ignoreMessage(QtWarningMsg, "GetValue failed: value from type 'QString' not from type 'int'!");
        QCOMPARE(Parameters::get<int>(parameters, u"name"_s, 7), 7);
        QTest::ignoreMessage(QtWarningMsg, "GetValue failed: value from type 'int' not from type 'bool'!");
        QCOMPARE(Parameters::get<bool>(parameters, u"level"_s), false);
    }

    void timestamps_goBeyond2038()
    {
        QCOMPARE(UnixTime::toDateTime(4'102'444'800).toUTC().date(), QDate(2100, 1, 1));
        QCOMPARE(UnixTime::toTimestamp(UnixTime::toDateTime(4'102'444'800)), 4'102'444'800);
        QCOMPARE(UnixTime::fromMilliseconds(-1999), -1);
    }

    void ini_takesTheFirstValueAndSkipsTheRest()
    {
        const auto values = Ini::read(u"a = 0\n[app]\r\nname = a=b \r\nname = c\n;x=1\n#y=1\n[\nodd\n=\n[ b ]\nz ="_s);
        const QHash<QString, QString> expected{
            {u"a"_s, u"0"_s}, {u"app.name"_s, u"a=b"_s}, {u"app."_s, u""_s}, {u" b .z"_s, u""_s}};
        QCOMPARE(values, expected);
    }

    void curves_startAtNoughtAndEndAtOne()
    {
        const auto &curves = Easing::all();
        QCOMPARE(curves.size(), 31);
        QCOMPARE(curves.firstKey(), u"InBackEasing"_s);
        QCOMPARE(curves.lastKey(), u"OutSinEasing"_s);
        for (auto it = curves.begin(); it != curves.end(); ++it) {
            QVERIFY2(std::abs((*it)(0)) < 1e-9, qPrintable(it.key()));
            QVERIFY2(std::abs((*it)(1) - 1) < 1e-9, qPrintable(it.key()));
        }
    }

    /// Values from the definitions of the curves, written out here for one point of each half.
    void curves_haveTheirShape()
    {
        const double pi = M_PI;
        const std::tuple<QString, double, double> points[]
            = {{u"OutQuadEasing"_s, 0.25, (2 - 0.25) * 0.25},
               {u"InOutCubicEasing"_s, 0.75, (0.75 - 1) * std::pow(2 * 0.75 - 2, 2) + 1},
               {u"OutSinEasing"_s, 0.3, std::sin(0.3 * pi / 2)},
               {u"InOutCircEasing"_s, 0.75, (std::sqrt(-(2 * 0.75 - 3) * (2 * 0.75 - 1)) + 1) / 2},
               {u"InOutExpoEasing"_s, 0.75, 1 - std::pow(2, 10 - 15) / 2},
               {u"OutElasticEasing"_s, 0.3, std::sin(-13 * pi / 2 * 1.3) * std::pow(2, -3) + 1},
               {u"InOutElasticEasing"_s, 0.7, (std::sin(-13 * pi / 2 * 1.4) * std::pow(2, -4) + 2) / 2},
               {u"InBackEasing"_s, 0.5, -0.375},
               {u"OutBounceEasing"_s, 0.5, 363 / 160.0 - 99 / 20.0 + 3.4},
               {u"InOutBounceEasing"_s, 0.95, (54 / 5.0 * 0.81 - 513 / 25.0 * 0.9 + 268 / 25.0) / 2 + 0.5}};
        for (const auto &[name, time, value] : points)
            QVERIFY2(std::abs(Easing::all()[name](time) - value) < 1e-9, qPrintable(name));
        QCOMPARE(Easing::calculate(Easing::all()[u"LinearEasing"_s], 10, 20, 0.25), 12.5);
    }
};

HOUSE_TEST(ValuesTest)
#include "tst_values.moc"
