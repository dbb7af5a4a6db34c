#include "features/social/halloffame/halloffameapi.h"

#include "tests/housetest.h"

#include <QtTest>

using namespace Qt::StringLiterals;

class HallRowsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void headers_standAboveTheFirstPlaceOfTheirGroup()
    {
        const auto keys = [](const QList<int> &places, const QList<RankingRewardGroup> &groups) {
            QList<HallRow> rows;
            for (const int place : places)
                rows += {.key = QString::number(place), .place = place};
            QStringList keys;
            for (const auto &row : withHeaders(rows, groups))
                keys += row.key;
            return keys.join(u' ');
        };
        const QList<RankingRewardGroup> groups{{1, 2, {}}, {3, 10, {}}, {11, 20, {}}};
        QCOMPARE(keys({1, 2, 3, 4}, groups), u"g1 1 2 g3 3 4"_s);
        QCOMPARE(keys({1, 1, 2, 2, 5}, groups), u"g1 1 1 2 2 g3 5"_s);
        QCOMPARE(keys({1, 2}, {}), u"1 2"_s);
        QCOMPARE(keys({}, groups), QString());
    }
};

HOUSE_TEST(HallRowsTest)
#include "tst_hallrows.moc"
