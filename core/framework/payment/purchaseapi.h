#pragma once

#include "app/backend/api.h"
#include "records/paymentbar.h"
#include "services/istore.h"

/// What the backend is told before the store charges the player, and after.
namespace PurchaseApi {

using Fields = QList<Json::Member>;

enum class Store { Play, Amazon, Apple, Windows };

/// How the backend wants to hear of the purchases of one store.
struct Dialect {
    const char *openPath;
    const char *closePath;
    Fields (*price)(const StoreProduct &product);
    /// None when the store's receipt can't be read.
    std::optional<Fields> (*proof)(const StoreProduct &product);
};
const Dialect &dialectOf(Store store);
/// By FrameworkManager::storeName().
Store storeNamed(const QString &name);

Fields openFields(Store store, const StoreProduct &product, const QString &itemSlug, const QString &cartId);
/// The player has agreed to pay, in cash at a shop for instance, and the store is still waiting for it.
bool isMoneyOnItsWay(const StoreProduct &product);
/// The code with which the backend has refused a receipt for good. None when another try may succeed, and for whatever
/// only somebody on the way has said.
std::optional<int> finalRefusal(const Reply &reply);

} // namespace PurchaseApi
