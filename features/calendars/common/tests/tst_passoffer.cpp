#include "../passoffer.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

static SerializedReward rewardOf(const QString &type)
{
    SerializedReward reward;
    reward.type = type;
    return reward;
}

class PassOfferTest : public QObject
{
    Q_OBJECT

    const PassRules m_rules{.keyOf = [](const SerializedReward &reward) { return reward.type.toLower(); },
                            .isLeftOut = [](const QString &key) { return key == u"chips" || key == u"cosmetic"; },
                            .isWide = [](const QString &key) { return key == u"cosmetic"; }};

    QString rowsOf(const QString &types) const
    {
        PassItem item;
        for (const auto &type : types.split(u' ', Qt::SkipEmptyParts))
            item.details += rewardOf(type);
        QStringList rows;
        for (const auto &row : passBox(item, m_rules).rows) {
            QStringList words;
            for (const auto &reward : row.rewards)
                words += reward.type;
            rows += words.join(u'+');
        }
        return rows.join(u' ');
    }

private Q_SLOTS:
    void rows_holdTwoOrOneWideReward_data()
    {
        QTest::addColumn<QString>("details");
        QTest::addColumn<QString>("rows");
        QTest::newRow("none") << u""_s << u""_s;
        QTest::newRow("five") << u"a b c d e"_s << u"a+b c+d e"_s;
        QTest::newRow("a wide one ends a row") << u"a Cosmetic b c"_s << u"a Cosmetic b+c"_s;
    }
    void rows_holdTwoOrOneWideReward()
    {
        QFETCH(QString, details);
        QTEST(rowsOf(details), "rows");
    }

    void summary_leavesOutWhatTheRuleNames()
    {
        PassItem item;
        item.details = {rewardOf(u"Chips"_s), rewardOf(u"freespins"_s), rewardOf(u"Cosmetic"_s)};
        const auto box = passBox(item, m_rules);
        QCOMPARE(box.summary, QList{item.details[1]});
        QCOMPARE(box.cosmetic, item.details[2]);
    }
};

HOUSE_TEST(PassOfferTest)
#include "tst_passoffer.moc"
