#pragma once

#include "services/istore.h"
#include "storehelper.h"

class KpiManager;

/// This run's connection to the store, and what it knows of products and their prices.
class StoreCatalogue : public QObject
{
    Q_OBJECT
public:
    explicit StoreCatalogue(App &app);

    const StoreHelper &names() const { return m_names; }
    bool isInitialized() const { return m_connected; }
    /// Connects unless that is done. After a failure it tries again.
    QCoro::Task<bool> reach();

    /// None when the store doesn't sell it, or hasn't been asked for it.
    std::optional<StoreProduct> product(const QString &id) const;
    /// True when all of them are known then. Only what is missing is fetched; who asks during a fetch shares the next.
    QCoro::Task<bool> loadProducts(const QList<PricePoint> &prices);
    QCoro::Task<bool> loadProducts(QStringList ids);
    /// Asks the store even for a product that is known: it may have a receipt by now.
    QCoro::Task<IStore::Error> refresh(IStore::Definition product);

Q_SIGNALS:
    void initialized();
    /// After every fetch, however it ended.
    void productsLoaded();

private:
    QCoro::Task<> connectStore();
    QCoro::Task<> fetchWanted();
    QStringList missing(QStringList ids) const;

    Scope &m_scope;
    IStore &m_store;
    KpiManager &m_kpi;
    const StoreHelper m_names;
    bool m_connected = false;
    std::optional<Later<bool>> m_connecting;
    bool m_fetching = false;
    QStringList m_wanted; // of the next fetch
    std::optional<Later<>> m_nextFetch;
};
