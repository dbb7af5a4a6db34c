#include "features/status/highroller/highrollerapi.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class HighrollerRulesTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void gains_addUpUntilThePlayerIsTold()
    {
        qint64 sum = 0;
        QString told;
        for (const int gain : {1000, 1500, -700, 600, 2999, 1}) {
            const auto gains = HighrollerRules::afterGain(sum, gain);
            sum = gains.sum;
            told += gains.enough ? u'!' : u'.';
        }
        QCOMPARE(told, u"...!.!"_s);
        QCOMPARE(sum, 0);
    }

    void offers_findTheirTiles_andUnknownOnesAreSkipped()
    {
        const auto offers = HighrollerRules::tiles({{.type = u"Chips"_s, .offerSlug = u"old"_s},
                                                    {.type = u"yacht"_s, .offerSlug = u"new"_s},
                                                    {.type = u"FreeSpins"_s, .offerSlug = u"spins"_s},
                                                    {.type = u"Chips"_s, .offerSlug = u"newer"_s}});
        QStringList slugs;
        for (const auto &offer : offers)
            slugs += offer.type + u'=' + offer.offerSlug;
        QCOMPARE(slugs.join(u' '),
                 u"chips=newer joker= loyalty-points= freespins=spins booster-pack= limited-offer="_s);
    }
};

HOUSE_TEST(HighrollerRulesTest)
#include "tst_highrollerrules.moc"
