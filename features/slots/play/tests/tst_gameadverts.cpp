#include "features/slots/play/gameadverts.h"
#include "tests/housetest.h"

class GameAdvertsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void advert_comesBeforeOneGameADay_data()
    {
        QTest::addColumn<AdvertFacts>("facts");
        QTest::addColumn<bool>("isTime");
        const AdvertFacts usual{.told = {.interstitials = true}, .target = 3, .mostPerDay = 5, .game = 3};
        const auto row = [usual](const char *name, bool isTime, const std::function<void(AdvertFacts &)> &change) {
            auto facts = usual;
            change(facts);
            QTest::newRow(name) << facts << isTime;
        };
        row("the chosen game", true, [](AdvertFacts &) { });
        row("one before", false, [](AdvertFacts &facts) { facts.game = 2; });
        row("no game chosen", false, [](AdvertFacts &facts) { facts.target = facts.game = 0; });
        row("a paying player", false, [](AdvertFacts &facts) { facts.told.isPayUser = true; });
        row("not allowed", false, [](AdvertFacts &facts) { facts.told.interstitials = false; });
        row("blocked", false, [](AdvertFacts &facts) { facts.blocked = true; });
        row("the last one of a day", true, [](AdvertFacts &facts) { facts.shownToday = 4; });
        row("too many already", false, [](AdvertFacts &facts) { facts.shownToday = 5; });
        row("the second time", false, [](AdvertFacts &facts) { facts.hadOne = true; });
    }
    void advert_comesBeforeOneGameADay()
    {
        QFETCH(AdvertFacts, facts);
        QTEST(isTimeForAdvert(facts), "isTime");
    }
};

HOUSE_TEST(GameAdvertsTest)
#include "tst_gameadverts.moc"
