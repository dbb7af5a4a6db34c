#include "../dailybonuscalendar.h"
#include "../doors/doorrules.h"
#include "../factory/bonusfactory.h"
#include "../raffle/bonusraffle.h"
#include "../themes/bonussounds.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

class BonusCalendarTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void tapOnAPlusGift_data()
    {
        QTest::addColumn<QString>("door");
        QTest::addColumn<bool>("passOwned");
        QTest::addColumn<int>("tap");
        const auto row = [](const char *name, const char *door, bool owned, PlusTap tap) {
            QTest::newRow(name) << QString::fromLatin1(door) << owned << int(tap);
        };
        const auto gift = R"("reward":{"type":"joker"})";
        const auto bought
            = u"{\"bought\":true,\"plusReward\":{\"active\":true,%1}}"_s.arg(QLatin1StringView(gift)).toLatin1();
        const auto taken
            = u"{\"bought\":true,\"plusReward\":{\"active\":true,\"bought\":true,%1}}"_s.arg(QLatin1StringView(gift))
                  .toLatin1();
        row("without the pass", bought, false, PlusTap::Offer);
        row("waiting", bought, true, PlusTap::Collect);
        row("taken", taken, true, PlusTap::Nothing);
        row("no gift behind it", R"({"bought":true,"plusReward":{"active":true}})", true, PlusTap::Nothing);
        row("open door", R"({"active":true})", true, PlusTap::BuyDoor);
        row("locked door", "{}", true, PlusTap::TellLocked);
    }
    void tapOnAPlusGift()
    {
        QFETCH(QString, door);
        QFETCH(bool, passOwned);
        QTEST(int(plusTap(Records::read<BonusDoor>(Json::parse(door.toUtf8())), passOwned)), "tap");
    }

    void production_data()
    {
        QTest::addColumn<double>("elapsed");
        QTest::addColumn<float>("rate");
        QTest::addColumn<int>("capacity");
        QTest::addColumn<int>("collectable");
        QTest::addColumn<double>("progress");
        QTest::addColumn<double>("readyIn");
        QTest::newRow("under way") << 250.5 << 0.01F << 10 << 2 << 0.5 << 49.5;
        QTest::newRow("at the moment one is made") << 200. << 0.01F << 10 << 2 << 0. << 0.;
        QTest::newRow("full") << 5000. << 0.01F << 10 << 10 << 0. << 0.;
        QTest::newRow("years later") << 1e12 << 0.01F << 10 << 10 << 0. << 0.;
        QTest::newRow("clock set back") << -300. << 0.01F << 10 << 0 << 0. << 0.;
        QTest::newRow("standing still") << 500. << 0.F << 10 << 0 << 0. << 0.;
    }
    void production()
    {
        QFETCH(double, elapsed);
        QFETCH(float, rate);
        QFETCH(int, capacity);
        const Production factory{elapsed, rate, capacity};
        QTEST(factory.trophiesCollectable(), "collectable");
        QFETCH(double, progress);
        QFETCH(double, readyIn);
        if (!factory.isStorageFull())
            QVERIFY(std::abs(factory.progressToNextTrophy() - progress) < 0.001);
        if (elapsed >= 0 && !factory.isStorageFull())
            QVERIFY(std::abs(factory.nextTrophyReadyIn() - readyIn) < 0.001);
    }

    void talentLevels_keepTheOrderOfTheirMembers()
    {
        const auto talents = Talents::from(Json::parse(R"({
            "conf":{"storekeeper-2":{"3":{"price":{"amount":10}},"1":{"price":{"amount":20}},"2":{"price":{"amount":30}}}},
            "talents":{"storage":{"storekeeper-2":{"currentLevel":1,"maxLevel":3,"effect":{"amount":50}},
                "storage-expansion-1":{"currentLevel":1,"maxLevel":3},"storage-expansion-2":{"currentLevel":2,"maxLevel":3}}},
            "data":{"storageExpansion":{"current":5,"max":3}}})"));
        const auto *keeper = talents.find(u"storekeeper-2"_s);
        QVERIFY(keeper);
        QCOMPARE(keeper->next()->price, 20);
        QCOMPARE(keeper->base(), u"storekeeper"_s);
        QCOMPARE(talents.getStorageAmount(keeper->name), 200);
        QCOMPARE(talents.storage.level(), 3);
        auto atTop = *keeper;
        atTop.currentLevel = 3;
        QCOMPARE(atTop.next()->price, 30);
        QVERIFY(!talents.find(u"storage-expansion-1"_s)->next());
    }

    void brokenTalentLevels_leaveTheRestUsable()
    {
        QString problem;
        const auto talents = Talents::from(
            Json::parse(R"({"conf":{"a-1":{"1":"?"}},"talents":{"production":{"a-1":{"maxLevel":1}}}})"), &problem);
        QVERIFY(!problem.isEmpty());
        QCOMPARE(talents.all.size(), 1);
        QVERIFY(!talents.all.first().next());
    }

    void talent_asksForDoorsAndThePass()
    {
        const TalentConfig fiveDoors{.days = 5};
        QCOMPARE(talentLocks(fiveDoors, 3, false).days, 5);
        QVERIFY(!talentLocks(fiveDoors, 4, false).any());
        QVERIFY(!talentLocks({.days = 1}, 0, false).any()); // free with none opened
        QVERIFY(talentLocks({.plusMember = true}, 9, false).plus);
        QVERIFY(!talentLocks({.plusMember = true}, 9, true).any());
    }

    void talentPrice_data()
    {
        QTest::addColumn<QString>("type");
        QTest::addColumn<qint64>("price");
        QTest::addColumn<QString>("text");
        QTest::addColumn<bool>("buyable");
        QTest::newRow("currency") << u"dbc-currency"_s << qint64(40) << u"unlock_for_dbc_currency"_s << true;
        QTest::newRow("its other spelling") << u"dbccurrency"_s << qint64(40) << u"unlock_for_dbc_currency"_s << true;
        QTest::newRow("too little") << u"dbccurrency"_s << qint64(41) << u"not_enough_gifts"_s << false;
        QTest::newRow("jokers") << u"joker"_s << qint64(7) << u"unlock_for_joker"_s << true;
        QTest::newRow("too few jokers") << u"joker"_s << qint64(8) << u"not_enough_jokers"_s << false;
        QTest::newRow("unknown") << u"gold"_s << qint64(0) << QString() << false;
    }
    void talentPrice()
    {
        QFETCH(QString, type);
        QFETCH(qint64, price);
        const auto told = ::talentPrice({.priceType = type, .price = price}, 40, 7);
        QTEST(told.textKey, "text");
        QTEST(told.buyable, "buyable");
    }

    void passes_tellWhatIsOwned_data()
    {
        QTest::addColumn<int>("offers");
        QTest::addColumn<QString>("variant");
        QTest::addColumn<QString>("states"); // for each: bought, disabled or for sale
        QTest::newRow("none of two") << 2 << QString() << u"sale sale"_s;
        QTest::newRow("the first") << 2 << u"first"_s << u"bought disabled"_s;
        QTest::newRow("the double one") << 2 << u"double"_s << u"disabled bought"_s;
        QTest::newRow("the only one") << 1 << u"single"_s << u"bought"_s;
        QTest::newRow("the double one, of which one is left") << 1 << u"double"_s << u"bought"_s;
    }
    void passes_tellWhatIsOwned()
    {
        QFETCH(int, offers);
        QFETCH(QString, variant);
        BonusPlus plus{.bought = !variant.isEmpty(), .boughtVariant = variant};
        plus.shopItems.resize(offers);
        QStringList states;
        for (const auto &box : passBoxes(plus, &SerializedReward::type))
            states += box.bought ? u"bought"_s : box.disabled ? u"disabled"_s : u"sale"_s;
        QTEST(states.join(u' '), "states");
    }

    void reminder_comesOnceAYearInTheLastWeek()
    {
        const auto now = QDateTime::currentDateTime();
        const int year = QDate::currentDate().year();
        QVERIFY(!isReminderDue(now.addSecs(qint64(7.5 * 86400)), now, false, 0));
        QVERIFY(isReminderDue(now.addDays(6), now, false, year - 1));
        QVERIFY(!isReminderDue(now.addDays(6), now, false, year));
        QVERIFY(!isReminderDue(now.addDays(6), now, true, 0));
        QVERIFY(!isReminderDue(now.addSecs(-60), now, false, 0)); // it is over
    }

    void offer_opensByItself_once()
    {
        const PlusOfferWish wished{.byHeartbeat = true, .eventType = u"daily-bonus-calendar"_s};
        QVERIFY(opensPlusOffer(wished, true, false, false));
        QVERIFY(!opensPlusOffer(wished, true, false, true));
        QVERIFY(!opensPlusOffer(wished, true, true, false));
        QVERIFY(!opensPlusOffer(wished, false, false, false));
        QVERIFY(opensPlusOffer({.byEvent = true}, false, false, false));
        QVERIFY(!opensPlusOffer({.byHeartbeat = true, .eventType = u"plus-calendar"_s}, true, false, false));
    }

    void tickets_fillTheirSlots()
    {
        const auto slotsFor = [](int count, bool upcoming, const QString &drawn) {
            const BonusBroadcast draw{.slug = u"a"_s, .output = {{drawn}}};
            QList<BonusRaffleTicket> tickets(count,
                                             {.config = {1, 2, 3, 4}, .matches = {1, 2}, .broadcastSlug = u"a"_s});
            tickets += BonusRaffleTicket{.broadcastSlug = u"another"_s};
            return ticketSlots(tickets, draw, upcoming);
        };
        QCOMPARE(slotsFor(3, true, {}).size(), 10);
        QCOMPARE(slotsFor(12, true, {}).size(), 12);
        QCOMPARE(slotsFor(5, false, u"1299"_s).size(), 10);
        QCOMPARE(slotsFor(6, false, u"1299"_s).size(), 6);
        QVERIFY(slotsFor(1, false, u"1299"_s).first().hasWon());
        QVERIFY(slotsFor(1, false, u"12"_s).first().pending);
        QCOMPARE((BonusBroadcast{.output = {{u"3x15"_s}}}.drawn()), QList({3, 0, 1, 5}));
    }

    void unreadablePush_keepsTheBalance()
    {
        Road road;
        auto &calendar = road.get<DailyBonusCalendar>();
        road.waitUntil("the calendar is there", [&] { return calendar.isLoaded(); });
        const auto before = calendar.currency();
        QVERIFY(!BonusCollectables::from(Json::parse(R"({"amount":{"a":1}})")));
        QVERIFY(!BonusCollectables::from(Json::parse(R"("many")")));
        // A purchase that a newer balance has overtaken takes nothing from it.
        calendar.takeTalent(u"engine-1"_s, Json::parse(R"({"currentLevel":1,"maxLevel":2})"), 100,
                            calendar.balanceRevision() - 1);
        QCOMPARE(calendar.currency(), before);
        calendar.takeTalent(u"engine-1"_s, Json::parse(R"({"currentLevel":1,"maxLevel":2})"), 1'000'000,
                            calendar.balanceRevision());
        QCOMPARE(calendar.currency(), u"0"_s);
    }

    void wheel_restsOnTheNextDoor()
    {
        Road road;
        road.open("dailybonuscalendardefault/scenes/mainscene");
        road.see("Open"); // door 7
        const auto middle = QPointF(road.window().width(), road.window().height()) / 2;
        QWheelEvent notch(middle, road.window().mapToGlobal(middle), {}, {0, -120}, Qt::NoButton, Qt::NoModifier,
                          Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&road.window(), &notch);
        road.see("When?");
        road.tap("When?");
        road.see("Door 8");
    }

    void dragInACloseUp_snapsBack()
    {
        Road road({.switches = {"bonus-calendar.theme=egypt"}});
        road.open("dailybonuscalendaregypt/scenes/mainscene");
        road.see("Open"); // door 7
        const std::function<QQuickItem *(QQuickItem *, const char *)> itemWith
            = [&](QQuickItem *item, const char *property) -> QQuickItem * {
            if (item->metaObject()->indexOfProperty(property) >= 0)
                return item;
            for (auto *child : item->childItems()) {
                if (auto *found = itemWith(child, property))
                    return found;
            }
            return nullptr;
        };
        auto *rooms = itemWith(road.window().contentItem(), "claimed");
        QVERIFY(rooms);
        auto *doors = itemWith(rooms, "still");
        QVERIFY(doors);
        const auto rest = doors->property("contentX").toDouble();
        rooms->setProperty("near", true);
        road.drag("Door 7", {-500, 0});
        road.waitUntil("the room is back", [&] { return doors->property("isResting").toBool(); });
        QCOMPARE(doors->property("contentX").toDouble(), rest);
        rooms->setProperty("near", false);
        road.drag("Door 7", {-500, 0});
        road.see("When?"); // door 8
    }

    void lostAnswer_stillShowsTheReward()
    {
        Road road;
        road.open("dailybonuscalendardefault/scenes/mainscene");
        road.tap("Open");
        road.script("daily-bonus-calendar2/user/day-reward/collect", R"({"drop":true})");
        road.tap("Open 216");
        road.see("This is what was waiting for you.");
        QCOMPARE(road.get<DailyBonusCalendar>().currency(), u"44"_s);
    }

    void lostAnswer_ofAPurchase_isNoFailure()
    {
        Road road;
        auto &calendar = road.get<DailyBonusCalendar>();
        road.waitUntil("the calendar is there", [&] { return calendar.isLoaded(); });
        int done = 0;
        connect(calendar.property("trading").value<Action *>(), &Action::succeeded, this, [&] { ++done; });
        road.script("daily-bonus-calendar2/user/joker/exchange", R"({"status":500})");
        calendar.buyPack(5);
        road.waitUntil("the pack is bought", [&] { return done == 1; });
        QCOMPARE(calendar.currency(), u"360"_s);
        road.script("daily-bonus-calendar2/user/booster/buy", R"({"status":500})");
        calendar.buyBooster(9);
        road.waitUntil("the booster is bought", [&] { return done == 2; });
    }

    void mutedCalendar_givesTheSoundBack()
    {
        Road road;
        auto &calendar = road.get<DailyBonusCalendar>();
        auto &sounds = road.get<BonusSounds>();
        auto &channels = road.get<AudioChannels>();
        road.waitUntil("the calendar is there", [&] { return calendar.isLoaded(); });
        for (const bool before : {false, true}) {
            channels.setMuted(before);
            sounds.setMuted(true);
            calendar.beginVisit();
            QVERIFY(channels.isMuted());
            sounds.setMuted(false);
            QCOMPARE(channels.isMuted(), before);
            sounds.setMuted(true);
            calendar.endVisit();
            QCOMPARE(channels.isMuted(), before);
        }
        channels.setMuted(false);
    }
};

HOUSE_TEST(BonusCalendarTest)
#include "tst_bonuscalendar.moc"
