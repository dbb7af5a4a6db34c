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
        const auto keys = [](int places, const QList<RankingRewardGroup> &groups) {
            QList<HallRow> rows;
            for (int place = 1; place <= places; ++place)
                rows += {.key = QString::number(place), .place = place};
            QStringList keys;
            for (const auto &row : withHeaders(rows, groups))
                keys += row.key;
            return keys.join(u' ');
        };
        const QList<RankingRewardGroup> groups{{1, 2, {}}, {3, 10, {}}, {11, 20, {}}};
        QCOMPARE(keys(4, groups), u"g1 1 2 g3 3 4"_s);
        QCOMPARE(keys(2, {}), u"1 2"_s);
        QCOMPARE(keys(0, groups), QString());
    }
};

HOUSE_TEST(HallRowsTest)
#include "tst_hallrows.moc"
