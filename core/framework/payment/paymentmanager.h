#pragma once

#include "purchase.h"
#include "purchaseapi.h"
#include "storecatalogue.h"

/// One whose answer hasn't come, or was lost.
struct SentReceipt {
    Q_GADGET
    Q_PROPERTY(QString transactionId MEMBER transactionId)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(int payments MEMBER payments)
public:
    QString transactionId;
    QString userId;
    int payments = 0; // counted by the backend before this receipt was sent: one more proves that it is booked
    bool operator==(const SentReceipt &) const = default;
};

/// The one road on which money is spent: the backend hears of the order, the store charges the player, the backend
/// takes the receipt and gives the goods, and only then the store may forget the purchase. Whatever is broken off on
/// the way the store reports again at the next start. See docs/selling.md.
class PaymentManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(PaymentManager)

public:
    explicit PaymentManager(App &app);

    StoreCatalogue &catalogue() { return m_catalogue; }

    /// Always ends, and the player is told how. It goes on when the screen that began it closes.
    QCoro::Task<Purchase> purchase(PurchaseRequest request);
    /// Something is paid, and the backend is being asked for it.
    bool isFetchingGoods() const { return m_receiptsOut > 0; }

Q_SIGNALS:
    /// Once for every purchase whose goods are booked, also for those that nobody waits for.
    void succeeded(const Purchase &purchase);
    /// For every attempt that ends without its goods, and for an earlier purchase that can't be finished.
    void failed(const Purchase &purchase);
    void fetchingGoodsChanged();

private:
    /// A purchase from the tap until the store has answered. There is one at a time.
    struct Attempt {
        PurchaseRequest request;
        Later<Purchase> end;
        bool isAtStore = false;
    };

    QCoro::Task<> open(Attempt attempt);
    void giveUp(Purchase::Outcome outcome, Purchase::Obstacle obstacle);
    bool isAtStore(const QString &productId) const;
    void onPurchased(const StoreProduct &product);
    void onPurchaseFailed(const StoreProduct &product, IStore::Refusal reason);

    /// Finishes a purchase that no attempt waits for. When it is being closed already, that end is returned.
    Later<Purchase> finishEarlier(const StoreProduct &product);
    QCoro::Task<> close(StoreProduct product, PurchaseRequest request, Purchase::Outcome atBest, Later<Purchase> end);
    void countReceipts(int change);
    QCoro::Task<Reply> sendReceipt(PurchaseApi::Fields proof);
    bool rememberReceipt(const QString &transactionId);
    /// Whether the backend has counted the payment although it refuses the receipt now. A count that another waiting
    /// receipt may have raised is no proof.
    QCoro::Task<bool> isBookedAnyway(QString transactionId);
    void confirm(const StoreProduct &product, bool mayBeBooked);
    void deliver(const StoreProduct &product, const Purchase &purchase, const PurchaseRequest &request);
    QCoro::Task<> trustSeller(Purchase purchase);
    void reportCloseError(const Purchase &purchase, const QString &message);

    App &m_app;
    IStore &m_store;
    KpiManager &m_kpi;
    const PurchaseApi::Store m_storeKind;
    StoreCatalogue m_catalogue;
    std::optional<Attempt> m_attempt;
    QHash<QString, Later<Purchase>> m_closing; // by transaction
    QSet<QString> m_confirmed; // the store may have reported them once more meanwhile
    QSet<QString> m_inPlace; // finished in the place of what the player has just tapped
    int m_receiptsOut = 0;
    int m_paymentsCounted = 0; // the player's record follows with the next heartbeat
    bool m_hasLoggedNoStore = false;
};
