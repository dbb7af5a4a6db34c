#include "core/foundation/preferences.h"
#include "core/services/frameworkmanager.h"
#include "tests/housetest.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

/// The store that stands in for the device's own.
class StoreTest : public QObject
{
    Q_OBJECT

    const QString m_offer = u"offer_299_playstore"_s;

    static void connectTo(FrameworkManager &services, const QString &answer, const QList<IStore::Definition> &products)
    {
        services.prompts().setAsk([answer](const QString &, const QVariantMap &) -> QCoro::Task<QVariant> {
            co_return answer.isEmpty() ? QVariant() : QVariant(answer);
        });
        QCOMPARE(QCoro::waitFor(services.store().connectStore(products)), IStore::Error::None);
    }

private Q_SLOTS:
    void init() { Preferences::remove(u"store-purchases"_s); }

    void product_hasThePriceOfItsTier()
    {
        FrameworkManager services;
        connectTo(services, {}, {{m_offer}, {u"daily_login_bonus_chips_medium"_s, true}});
        QCOMPARE(services.store().product(m_offer)->priceMicros, 2'990'000);
        QVERIFY(services.store().product(u"daily_login_bonus_chips_medium"_s));
        QCOMPARE(QCoro::waitFor(services.store().fetch({{u"offer"_s}})), IStore::Error::UnknownProduct);
        QVERIFY(!services.store().product(u"offer"_s));
    }

    void purchase_isReportedUntilItIsConfirmed()
    {
        StoreProduct bought;
        {
            FrameworkManager services;
            connectTo(services, u"paid"_s, {{m_offer}});
            connect(&services.store(), &IStore::purchased, this,
                    [&](const StoreProduct &product) { bought = product; });
            services.store().buy(m_offer);
            QVERIFY(!bought.transactionId.isEmpty());
        }
        FrameworkManager services;
        QSignalSpy again(&services.store(), &IStore::purchased);
        connectTo(services, {}, {});
        QTRY_COMPARE(again.size(), 1);
        QCOMPARE(again[0][0].value<StoreProduct>(), bought);
        services.store().confirm(bought.transactionId);
        connectTo(services, {}, {});
        QTest::qWait(20);
        QCOMPARE(again.size(), 1);
    }

    void purchaseWithoutMoney_failsForItsReason_data()
    {
        QTest::addColumn<QString>("answer");
        QTest::addColumn<IStore::Refusal>("reason");
        QTest::newRow("given up") << QString() << IStore::Refusal::Cancelled;
        QTest::newRow("refused") << u"declined"_s << IStore::Refusal::Declined;
    }
    void purchaseWithoutMoney_failsForItsReason()
    {
        QFETCH(QString, answer);
        QFETCH(IStore::Refusal, reason);
        FrameworkManager services;
        connectTo(services, answer, {{m_offer}});
        QSignalSpy failed(&services.store(), &IStore::purchaseFailed);
        services.store().buy(m_offer);
        QCOMPARE(failed.size(), 1);
        QCOMPARE(failed[0][1].value<IStore::Refusal>(), reason);
        QVERIFY(!Preferences::hasKey(u"store-purchases"_s));
    }
};

HOUSE_TEST(StoreTest)
#include "tst_store.moc"
