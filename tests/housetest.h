#pragma once

#include <QTest>

/// The test classes of a program. CTest runs each by the name of its file: tst_json.cpp holds JsonTest, "json".
struct HouseTest {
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

#define HOUSE_TEST(Class)                                                                                              \
    static const bool registered##Class = HouseTest::add(#Class, [] { return std::unique_ptr<QObject>(new Class); });
