#include "app/session/accounts.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/scenesmanager.h"
#include "services/local/paymentsheet.h"
#include "services/local/telemetryjournal.h"
#include "tests/testclient.h"

#include <QQmlComponent>

/// The road of a purchase, with everything that can come between the player and the goods.
class PurchasesTest : public QObject
{
    Q_OBJECT

    static constexpr qint64 smallPack = 1'300'001;
    static constexpr qint64 otherPack = 1'400'007;
    static constexpr qint64 largePack = 9'000'000;
    static inline const PurchaseRequest small{.tier = 299, .itemSlug = u"small"_s};
    static inline const PurchaseRequest large{.tier = 499, .itemSlug = u"large"_s};
    static inline const QString closePath = u"purchase/playstore/close"_s;

    std::unique_ptr<TestClient> m_client;
    qint64 m_chipsAtFirst = 0;

    PaymentManager &payment() const { return m_client->get<PaymentManager>(); }
    PaymentSheet &store() const { return static_cast<PaymentSheet &>(m_client->get<IStore>()); }
    QCoro::Task<Purchase> begin(const char *item = "small") const
    {
        return payment().purchase({.tier = 299, .itemSlug = QString::fromLatin1(item)});
    }
    Purchase buy(const char *item = "small") const { return QCoro::waitFor(begin(item)); }
    qint64 booked() const
    {
        qint64 chips = 0;
        m_client->sandbox.run([&](Backend::Server &server) { chips = server.players.latest()->chips; });
        return chips - m_chipsAtFirst;
    }
    static qsizetype unconfirmed() { return Preferences::get<QList<StoreProduct>>(u"store-purchases"_s).size(); }
    QString line() const
    {
        const auto &notices = m_client->get<Notifications>();
        return notices.view().isEmpty() ? QString() : notices.data().value(u"textKey"_s).toString();
    }
    void loseAnswer(PurchaseRequest request, bool isBooked)
    {
        if (isBooked)
            m_client->script("purchase/playstore/close", R"({"status":500})");
        else
            m_client->turn(u"purchase.close"_s, u"500"_s);
        QCOMPARE(QCoro::waitFor(payment().purchase(request)).outcome, PurchaseOutcome::Pending);
        m_client->turn(u"purchase.close"_s, u"works"_s);
    }
    void reload()
    {
        const QPointer before(&payment());
        m_client->main->app().reload(u"test"_s);
        QTRY_VERIFY(!before && m_client->get<StartUp>().isStarted());
    }

private Q_SLOTS:
    void init()
    {
        Preferences::removeAll();
        m_client = std::make_unique<TestClient>();
        m_client->sandbox.run([](Backend::Server &server) {
            server.till.addItem({.slug = "small", .tier = 299, .goods = {{"chips", smallPack}}});
            server.till.addItem({.slug = "other", .tier = 299, .goods = {{"chips", otherPack}}});
            server.till.addItem({.slug = "large", .tier = 499, .goods = {{"chips", largePack}}});
        });
        m_client->start();
        m_client->answerSheets(u"paid"_s);
        m_chipsAtFirst = m_client->get<UserData>().walletChips();
    }
    void cleanup()
    {
        m_client->get<Session>().clearSession(false); // the next sandbox doesn't know it
        m_client.reset();
    }

    void paidPurchase_isBooked_told_andMeasured_withoutItsReceipt()
    {
        QStringList said;
        const auto hooks = std::exchange(
            Log::hooks(), {.breadcrumb = [&](const QString &text, const Json &data) { said += text + data.toText(); }});
        QString signature;
        connect(&store(), &IStore::purchased, this, [&](const StoreProduct &product) {
            signature = PurchaseApi::dialectOf(PurchaseApi::Store::Play).proof(product)->last().second.toText();
        });
        QSignalSpy succeeded(&payment(), &PaymentManager::succeeded);
        const auto purchase = buy();
        Log::hooks() = hooks;
        QCOMPARE(purchase.outcome, PurchaseOutcome::Bought);
        QCOMPARE(purchase.itemSlug, u"small"_s);
        QCOMPARE(purchase.goods.value(0).amount, QString::number(smallPack));
        QCOMPARE(succeeded.size(), 1);
        QCOMPARE(unconfirmed(), 0);
        const auto &user = m_client->get<UserData>();
        QTRY_VERIFY(user.isPayUser());
        QCOMPARE(user.record().paymentsSum, 2.99);
        QCOMPARE(user.walletChips(), m_chipsAtFirst + smallPack);

        const auto told = dynamic_cast<TelemetryJournal &>(m_client->get<ITelemetry>()).recent();
        QVERIFY(told.filter(u"af_purchase"_s).value(0).contains(u"\"af_revenue\":\"2.99\",\"af_currency\""_s));
        QVERIFY(told.filter(u"in_app_purchase_d14"_s).value(0).contains(u"\"revenue\":2.99"_s));
        QVERIFY(!said.filter(closePath).isEmpty());
        for (const auto &secret : {signature, u"purchaseState"_s})
            QCOMPARE((said + told).filter(secret).value(0), QString());
    }

    void purchaseThatDoesntWork_saysWhetherMoneyWasTaken_data()
    {
        using namespace PurchaseOutcome;
        QTest::addColumn<QString>("sheet");
        QTest::addColumn<QString>("turned");
        QTest::addColumn<Value>("outcome");
        QTest::addColumn<QString>("line");
        QTest::addColumn<bool>("comesLater");
        QTest::newRow("closed") << "" << "" << PurchaseOutcome::Cancelled << "" << false;
        QTest::newRow("declined") << "declined" << "" << Failed << "purchase.declined" << false;
        QTest::newRow("not opened") << "paid" << "open=refuses" << Failed << "purchase.not_available" << false;
        QTest::newRow("paid later") << "later" << "" << Pending << "purchase.not_paid_yet" << true;
        QTest::newRow("500") << "paid" << "close=500" << Pending << "purchase.kept" << true;
        QTest::newRow("a proxy's 400") << "paid" << "close=bare HTTP 400" << Pending << "purchase.kept" << true;
        QTest::newRow("refused") << "paid" << "close=421" << Refused << "" << false;
    }
    void purchaseThatDoesntWork_saysWhetherMoneyWasTaken()
    {
        QFETCH(QString, sheet);
        QFETCH(QString, turned);
        QFETCH(PurchaseOutcome::Value, outcome);
        QFETCH(bool, comesLater);
        m_client->answerSheets(sheet);
        if (!turned.isEmpty())
            m_client->turn(u"purchase."_s + turned.section(u'=', 0, 0), turned.section(u'=', 1));
        QSignalSpy failed(&payment(), &PaymentManager::failed);
        QCOMPARE(buy().outcome, outcome);
        QCOMPARE(failed.size(), 1);
        QFETCH(QString, line);
        QTRY_COMPARE(this->line(), line); // that of the receipt may have to go first
        QCOMPARE(booked(), 0);
        QCOMPARE(unconfirmed(), comesLater ? 1 : 0);
        QCOMPARE(m_client->requests(closePath), turned.startsWith(u"close"_s) ? 1 : 0);
        if (outcome == PurchaseOutcome::Refused) {
            const auto &scenes = m_client->get<ScenesManager>();
            QTRY_VERIFY(scenes.isSceneOpen(u"common/scenes/error"_s));
        }
        if (!comesLater)
            return;
        m_client->turn(u"purchase.close"_s, u"works"_s);
        reload();
        QTRY_COMPARE(unconfirmed(), 0);
        QCOMPARE(booked(), smallPack);
    }

    /// Its answer is lost, and the backend refuses it when it comes again. What was bought meanwhile is no proof.
    void refusedReceipt_hasArrived_onlyIfItWasBooked_data()
    {
        QTest::addColumn<bool>("isBooked");
        QTest::addColumn<bool>("buysMore");
        QTest::newRow("booked") << true << false;
        QTest::newRow("booked, as was another") << true << true;
        QTest::newRow("never arrived") << false << false;
        QTest::newRow("never arrived, and another was booked") << false << true;
    }
    void refusedReceipt_hasArrived_onlyIfItWasBooked()
    {
        QFETCH(bool, isBooked);
        QFETCH(bool, buysMore);
        loseAnswer(small, isBooked);
        if (buysMore)
            QVERIFY(QCoro::waitFor(payment().purchase(large)).isBought());
        m_client->turn(u"purchase.close"_s, u"421"_s);
        const auto purchase = buy("other");
        QCOMPARE(purchase.outcome, isBooked ? PurchaseOutcome::Recovered : PurchaseOutcome::Refused);
        QCOMPARE(purchase.obstacle, isBooked ? Purchase::Obstacle::None : Purchase::Obstacle::Unclear);
        QCOMPARE(booked(), (isBooked ? smallPack : 0) + (buysMore ? largePack : 0));
        QCOMPARE(m_client->get<UserData>().walletChips(), m_chipsAtFirst + booked());
        QCOMPARE(unconfirmed(), 0);
    }

    void twoRefusedReceipts_haveArrivedTogether_orNobodyKnowsWhich_data()
    {
        QTest::addColumn<bool>("isSecondBooked");
        QTest::addColumn<int>("arrived");
        QTest::newRow("both booked") << true << 2;
        QTest::newRow("one of them") << false << 0;
    }
    void twoRefusedReceipts_haveArrivedTogether_orNobodyKnowsWhich()
    {
        QFETCH(bool, isSecondBooked);
        loseAnswer(small, true);
        loseAnswer(large, isSecondBooked);
        QCOMPARE(unconfirmed(), 2);
        m_client->turn(u"purchase.close"_s, u"421"_s);
        int arrived = 0;
        const QPointer before(&payment());
        m_client->main->app().reload(u"test"_s);
        QTRY_VERIFY(!before && m_client->main->app().find<PaymentManager>());
        connect(&payment(), &PaymentManager::succeeded, this, [&] { ++arrived; });
        QTRY_COMPARE(unconfirmed(), 0);
        QTEST(arrived, "arrived");
    }

    void keptPurchase_isFinishedInThePlaceOfTheNextOfItsPrice()
    {
        m_client->turn(u"purchase.close"_s, u"500"_s);
        const auto kept = buy();
        m_client->turn(u"purchase.close"_s, u"works"_s);
        QSignalSpy succeeded(&payment(), &PaymentManager::succeeded);
        QSignalSpy failed(&payment(), &PaymentManager::failed);
        QCOMPARE(buy("other").outcome, PurchaseOutcome::Recovered);
        QCOMPARE(booked(), smallPack);
        QCOMPARE(succeeded.size(), 1);
        const auto recovered = succeeded[0][0].value<Purchase>();
        QCOMPARE(recovered.transactionId, kept.transactionId);
        QCOMPARE(recovered.itemSlug, QString());
        QCOMPARE(failed.size(), 1);
        QCOMPARE(failed[0][0].value<Purchase>().itemSlug, u"other"_s);
        const auto *summary = m_client->get<ScenesManager>().scene(u"shop/scenes/purchased/purchased"_s);
        QVERIFY(summary);
        QCOMPARE(summary->parameter().toMap().value(u"note"_s).toString(), u"purchase.recovered"_s);
    }

    /// The window was closed before the player could read them, or over them.
    void thanks_comeAgain_untilTheyAreRead()
    {
        const auto summary = u"shop/scenes/purchased/purchased"_s;
        const auto isOpen = [&] { return m_client->get<ScenesManager>().isSceneOpen(summary); };
        buy();
        QVERIFY(isOpen());
        reload();
        QTRY_VERIFY(isOpen());
        QSignalSpy left(&m_client->get<ScenesManager>(), &ScenesManager::sceneRemoved);
        m_client->get<ScenesManager>().closeScene(summary);
        QTRY_COMPARE(left.size(), 1);
        reload();
        QTest::qWait(50);
        QVERIFY(!isOpen());
    }

    void purchaseThatItsSellerHadNoTimeToTell_isToldByTheSummary()
    {
        const auto isOpen
            = [&] { return m_client->get<ScenesManager>().isSceneOpen(u"shop/scenes/purchased/purchased"_s); };
        QCoro::waitFor(payment().purchase({.tier = 299, .itemSlug = u"small"_s, .showSummary = false}));
        QVERIFY(!isOpen());
        reload();
        QTRY_VERIFY(isOpen());
    }

    void latePurchases_areThankedForOneAfterTheOther()
    {
        const auto summary = u"shop/scenes/purchased/purchased"_s;
        m_client->answerSheets(u"later"_s);
        buy();
        QCoro::waitFor(payment().purchase(large));
        QCOMPARE(unconfirmed(), 2);
        reload();
        auto &scenes = m_client->get<ScenesManager>();
        scenes.startQueue(); // as the lobby does
        int thanked = 0;
        const auto readNext = [&] { // whatever else comes is closed as well
            scenes.closeCurrentPopupScene();
            if (auto *open = scenes.scene(summary)) {
                ++thanked;
                open->closeScene();
            }
            return thanked == 2;
        };
        QTRY_VERIFY(readNext());
    }

    void thanks_areForTheBuyerAlone_whenHeIsBack()
    {
        const auto summary = u"shop/scenes/purchased/purchased"_s;
        m_client->turn(u"purchase.close"_s, u"500"_s);
        buy();
        m_client->turn(u"purchase.close"_s, u"works"_s);
        const auto buyer = m_client->get<UserData>().id();
        m_client->sandbox.run([](Backend::Server &server) {
            const auto hash = QCryptographicHash::hash("moon", QCryptographicHash::Sha256).toHex().left(24);
            server.players.add(
                {.name = u"Nova"_s, .email = u"nova@example.com"_s, .passwordHash = QString::fromLatin1(hash)});
        });
        start(m_client->get<Accounts>().signInWithEmail(u"nova@example.com"_s, u"moon"_s));
        QTRY_VERIFY(m_client->get<StartUp>().isStarted() && m_client->get<UserData>().id() != buyer);
        QTRY_COMPARE(unconfirmed(), 0);
        QVERIFY(!m_client->get<ScenesManager>().isSceneOpen(summary));
        m_client->get<Accounts>().playAsGuest();
        QTRY_VERIFY(m_client->get<StartUp>().isStarted() && m_client->get<UserData>().id() == buyer);
        QTRY_VERIFY(m_client->get<ScenesManager>().isSceneOpen(summary));
    }

    void overlappingPurchases_chargeOnce_andCloseOnce()
    {
        m_client->script("purchase/playstore/close", R"({"delayMs":800})");
        QSignalSpy succeeded(&payment(), &PaymentManager::succeeded);
        auto first = begin();
        QCOMPARE(buy("other").outcome, PurchaseOutcome::Cancelled);
        QCOMPARE(line(), u"purchase.busy"_s);
        QTRY_COMPARE(m_client->requests(closePath), 1);
        QCOMPARE(buy("other").outcome, PurchaseOutcome::Recovered);
        QCOMPARE(QCoro::waitFor(first).outcome, PurchaseOutcome::Bought);
        QCOMPARE(m_client->requests(closePath), 1);
        QCOMPARE(succeeded.size(), 1);
        QCOMPARE(booked(), smallPack);
    }

    void reload_atTheSheetOrDuringTheClose_losesNothing()
    {
        reload(); // the sheet is the real one again
        begin();
        QTRY_VERIFY(m_client->get<ScenesManager>().isSceneOpen(u"outside/payment"_s));
        reload();
        m_client->answerSheets(u"paid"_s);
        m_client->turn(u"purchase.close"_s, u"books and never answers"_s);
        begin("other");
        QTRY_COMPARE(line(), u"purchase.fetching"_s);
        QTRY_COMPARE(booked(), otherPack);
        QCOMPARE(unconfirmed(), 1);
        m_client->turn(u"purchase.close"_s, u"works"_s);
        reload();
        QTRY_COMPARE(unconfirmed(), 0);
        QCOMPARE(booked(), otherPack);
    }

    void unreadableReceipt_staysWithTheStore()
    {
        QSignalSpy failed(&payment(), &PaymentManager::failed);
        Q_EMIT store().purchased({.id = u"offer_299_playstore"_s, .transactionId = u"t"_s, .receipt = u"{"_s});
        QVERIFY(failed.wait(HouseTest::patience));
        QCOMPARE(failed[0][0].value<Purchase>().outcome, PurchaseOutcome::Pending);
        QCOMPARE(m_client->requests(closePath), 0);
    }

    void store_isReachedAgain_withoutAReload()
    {
        auto &catalogue = payment().catalogue();
        store().setCondition(PaymentSheet::Condition::Unreachable);
        QVERIFY(!QCoro::waitFor(catalogue.loadProducts(QList<PricePoint>{{499}})));
        QCOMPARE(buy().outcome, PurchaseOutcome::Failed);
        QCOMPARE(line(), u"purchase.store_unreachable"_s);

        store().setCondition(PaymentSheet::Condition::ProductMissing);
        QSignalSpy fetches(&catalogue, &StoreCatalogue::productsLoaded);
        std::vector<QCoro::Task<bool>> loads;
        for (const int tier : {499, 499, 1999, 999})
            loads.push_back(catalogue.loadProducts(QList<PricePoint>{{tier}}));
        const auto askDuringTheFetch = [&] { catalogue.loadProducts(QList<PricePoint>{{199}}); };
        connect(&catalogue, &StoreCatalogue::productsLoaded, this, askDuringTheFetch, Qt::SingleShotConnection);
        QList<bool> loaded;
        for (auto &load : loads)
            loaded += QCoro::waitFor(load);
        QCOMPARE(loaded, QList({true, true, false, true}));
        QTRY_VERIFY(catalogue.product(u"offer_199_playstore"_s));
        QCOMPARE(fetches.size(), 2);
        QCOMPARE(buy().outcome, PurchaseOutcome::Bought);
    }

    void button_showsThePriceOfWhatItWouldBuy_orGivesUp()
    {
        QQmlEngine engine;
        m_client->main->app().serve(&engine);
        QQmlComponent component(&engine);
        component.setData("import Casino.Ui\nCheckout { tier: 999; itemSlug: 'other' }", {});
        const std::unique_ptr<QObject> checkout(component.create());
        QVERIFY2(checkout, qPrintable(component.errorString()));
        checkout->setProperty("tier", 499); // while the first price is on its way
        QTRY_COMPARE(checkout->property("text").toString(), u"$4.99"_s);
        checkout->setProperty("productId", u"299_playstore"_s);
        QCOMPARE(checkout->property("text").toString(), QString());
        QTRY_COMPARE(checkout->property("text").toString(), u"$2.99"_s);
        QMetaObject::invokeMethod(checkout.get(), "buy");
        QTRY_VERIFY(!checkout->property("busy").toBool());
        QCOMPARE(booked(), otherPack);

        store().setCondition(PaymentSheet::Condition::Unreachable);
        checkout->setProperty("productId", u"199_playstore"_s);
        QVERIFY(checkout->property("waiting").toBool());
        QTRY_VERIFY(!checkout->property("waiting").toBool());
        QCOMPARE(checkout->property("text").toString(), QString());
    }

    void subscription_comesWithTheHeartbeat()
    {
        const auto &user = m_client->get<UserData>();
        QVERIFY(!user.chipsSubscription().exists());
        QVERIFY(QCoro::waitFor(payment().purchase({.productId = u"daily_login_bonus_chips_medium"_s,
                                                   .itemSlug = u"gallery-subscription"_s,
                                                   .isSubscription = true}))
                    .isBought());
        QTRY_COMPARE(user.chipsSubscription().shopItem, u"gallery-subscription"_s);
        QVERIFY(!user.jokersSubscription().exists());
    }

    void amazon_hasItsOwnRequests()
    {
        m_client->stop();
        m_client->main = std::make_unique<Main>(
            Options{.lobby = false,
                    .config = {.server = m_client->sandbox.url(), .platform = u"amazon"_s, .store = u"amazon"_s}});
        QTRY_VERIFY(m_client->get<StartUp>().isStarted());
        m_client->answerSheets(u"paid"_s);
        QCOMPARE(buy().outcome, PurchaseOutcome::Bought);
        QCOMPARE(m_client->requests(u"purchase/amazon/open"_s), 1);
        QCOMPARE(m_client->requests(u"purchase/amazon/close"_s), 1);
    }
};

HOUSE_TEST(PurchasesTest)
#include "tst_purchases.moc"
