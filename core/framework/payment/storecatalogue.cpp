#include "storecatalogue.h"

#include "foundation/log.h"
#include "foundation/preferences.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

static constexpr char catalogueTag[] = "payment";
static const QString lastConnectionKey = u"payment_initialized"_s;

StoreCatalogue::StoreCatalogue(App &app)
    : m_scope(app.scope()), m_store(app.get<IStore>()), m_kpi(app.get<KpiManager>()), m_names(app.get<Config>())
{
    connect(&m_store, &IStore::disconnected, this, [this] {
        m_connected = false;
        if (!m_connecting)
            return;
        Log::breadcrumb(u"Unable to connect to the Google Play Billing service"_s);
        m_kpi.track(KpiManager::PaymentControllerNotInitializedYet,
                    {.analytics = {{"info", "OnServiceDisconnectAtInitialize"}}});
    });
}

QCoro::Task<bool> StoreCatalogue::reach()
{
    if (m_connected)
        co_return true;
    const bool isFirst = !m_connecting;
    const auto connected = isFirst ? m_connecting.emplace(m_scope) : *m_connecting;
    if (isFirst)
        start(connectStore(), catalogueTag);
    co_return co_await connected;
}

QCoro::Task<> StoreCatalogue::connectStore()
{
    const auto error = co_await m_scope.wait(m_store.connectStore(
        {{m_names.productIdentifier({299})}, {.id = u"daily_login_bonus_chips_medium"_s, .isSubscription = true}}));
    m_connected = error != IStore::Error::Unavailable;
    std::exchange(m_connecting, {})->set(m_connected);
    if (!m_connected) {
        Log::trace(u"Initializing payment failed: Unavailable"_s, {}, catalogueTag);
        const auto last = Preferences::storedText(lastConnectionKey);
        m_kpi.track(KpiManager::PaymentControllerNotInitializedYet,
                    {.analytics = {{"info", "OnInitializeFailed"},
                                   {"error", "Unavailable"},
                                   {"lastSuccessfulInit", last.isEmpty() ? u"never"_s : last}}});
        co_return;
    }
    Preferences::storeText(lastConnectionKey, QDateTime::currentDateTime().toString(u"dd.MM.yyyy HH:mm"_s));
    Log::breadcrumb(u"Payment Controller initialized successful!"_s);
    m_kpi.track(KpiManager::PaymentControllerInitialized);
    Q_EMIT initialized();
}

std::optional<StoreProduct> StoreCatalogue::product(const QString &id) const
{
    return m_connected ? m_store.product(id) : std::nullopt;
}

QStringList StoreCatalogue::missing(QStringList ids) const
{
    ids.removeDuplicates();
    ids.removeIf([this](const QString &id) { return product(id).has_value(); });
    return ids;
}

QCoro::Task<bool> StoreCatalogue::loadProducts(const QList<PricePoint> &prices)
{
    QStringList ids;
    for (const auto &price : prices)
        ids += m_names.productIdentifier(price);
    return loadProducts(ids);
}

QCoro::Task<bool> StoreCatalogue::loadProducts(QStringList ids)
{
    if (!co_await reach())
        co_return false;
    if (missing(ids).isEmpty())
        co_return true;
    m_wanted += ids;
    m_wanted.removeAll(QString()); // of a pack without a price: a store would refuse all others with it
    const auto fetched = m_nextFetch ? *m_nextFetch : m_nextFetch.emplace(m_scope);
    if (!m_fetching)
        start(fetchWanted(), catalogueTag);
    co_await fetched;
    co_return missing(ids).isEmpty();
}

QCoro::Task<> StoreCatalogue::fetchWanted()
{
    m_fetching = true;
    co_await m_scope.delay(std::chrono::milliseconds(0)); // the buttons of one screen get their prices together
    while (const auto fetched = std::exchange(m_nextFetch, {})) {
        if (const auto ids = missing(std::exchange(m_wanted, {})); !ids.isEmpty()) {
            Log::print(u"Start fetching Products: "_s + ids.join(u','), catalogueTag);
            QList<IStore::Definition> products;
            for (const auto &id : ids)
                products.append({id});
            if (co_await m_scope.wait(m_store.fetch(products)) == IStore::Error::Unavailable) {
                Log::error(u"Products could not be fetched:Unavailable"_s, catalogueTag);
            } else if (const auto failed = missing(ids); !failed.isEmpty()) {
                Log::breadcrumb(u"LoadProducts Actual Failed"_s, Json::object({{"unavailable", failed}}));
                Log::error(u"LoadProducts - Fetched Products has error after fetching."_s, catalogueTag);
            } else {
                Log::breadcrumb(u"Products Loaded Successfully "_s + Json(ids).toText());
            }
            Q_EMIT productsLoaded();
        }
        fetched->set();
    }
    m_fetching = false;
}

QCoro::Task<IStore::Error> StoreCatalogue::refresh(IStore::Definition product)
{
    const auto error = co_await m_scope.wait(m_store.fetch({product}));
    Q_EMIT productsLoaded();
    co_return error;
}
