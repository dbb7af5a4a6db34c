#pragma once

#include <QTest>

/// The test classes of a program. CTest runs each by the name of its file: tst_json.cpp holds JsonTest, "json".
struct HouseTest {
    static constexpr int patience = 30'000;

    QByteArray name;
    std::function<std::unique_ptr<QObject>()> create;

    static QList<HouseTest> &all()
    {
        static QList<HouseTest> tests;
        return tests;
    }
    static bool add(const char *className, std::function<std::unique_ptr<QObject>()> create)
    {
        const auto name = QByteArray(className).toLower().chopped(int(strlen("test")));
        all().append({name, std::move(create)});
        return true;
    }
};

/// How long a test waits for what has to come: a failure alone takes so long, so it is enough for a very busy machine.
#undef QTRY_VERIFY
#undef QTRY_VERIFY2
#undef QTRY_COMPARE
#define QTRY_VERIFY(expression) QTRY_VERIFY_WITH_TIMEOUT(expression, HouseTest::patience)
#define QTRY_VERIFY2(expression, message) QTRY_VERIFY2_WITH_TIMEOUT(expression, message, HouseTest::patience)
#define QTRY_COMPARE(expression, expected) QTRY_COMPARE_WITH_TIMEOUT(expression, expected, HouseTest::patience)

#define HOUSE_TEST(Class)                                                                                              \
    static const bool registered##Class = HouseTest::add(#Class, [] { return std::unique_ptr<QObject>(new Class); });
