#include "purchaseapi.h"

using namespace Qt::StringLiterals;

namespace PurchaseApi {

namespace {

constexpr int unknownPriceInCents = 1099;
constexpr int stateMoneyOnItsWay = 4;

Json parsedText(const Json &text)
{
    return Json::parse(text.toText().toUtf8());
}

/// The store's own receipt, as a text.
Json payloadOf(const StoreProduct &product)
{
    return Json::parse(product.receipt.toUtf8())["Payload"];
}

Fields priceInCents(const StoreProduct &product)
{
    return {{"price", product.priceMicros == 0 ? unknownPriceInCents : double(product.priceMicros) / 10'000},
            {"currency", product.currency.isEmpty() ? u"EUR"_s : product.currency}};
}

Fields priceInUnits(const StoreProduct &product)
{
    return {{"price", product.price()}, {"currency", product.currency}};
}

Fields noPrice(const StoreProduct &)
{
    return {};
}

std::optional<Fields> playProof(const StoreProduct &product)
{
    const auto payload = parsedText(payloadOf(product));
    if (payload["json"].isEmpty() || !payload["signature"])
        return {};
    return Fields{{"receipt", payload["json"].toText()}, {"signature", payload["signature"].toText()}};
}

std::optional<Fields> amazonProof(const StoreProduct &product)
{
    const auto payload = parsedText(payloadOf(product));
    if (payload["receiptId"].isEmpty() || !payload["userId"])
        return {};
    const auto receipt = Json::object({{"receiptId", payload["receiptId"].toText()},
                                       {"sku", product.id},
                                       {"testTransaction_xxx", payload["isSandbox"].toBool()}});
    return Fields{{"receipt", receipt.toText()}, {"amazon_user_id", payload["userId"].toText()}};
}

std::optional<Fields> appleProof(const StoreProduct &product)
{
    const auto payload = payloadOf(product);
    if (payload.isEmpty())
        return {};
    return Fields{{"receipt", payload.toText()}};
}

std::optional<Fields> windowsProof(const StoreProduct &product)
{
    auto fields = appleProof(product);
    if (fields)
        fields->emplaceBack("sandbox", product.isMockBilling);
    return fields;
}

} // namespace

const Dialect &dialectOf(Store store)
{
    static constexpr Dialect dialects[] = {
        {"purchase/playstore/open", "purchase/playstore/close", priceInCents, playProof},
        {"purchase/amazon/open", "purchase/amazon/close", priceInUnits, amazonProof},
        {"purchase/itunes/open", "purchase/itunes/close", priceInUnits, appleProof},
        {"purchase/windows/open", "purchase/windows/close", noPrice, windowsProof},
    };
    return dialects[int(store)];
}

Store storeNamed(const QString &name)
{
    return name == u"playstore" ? Store::Play : Store::Amazon;
}

Fields openFields(Store store, const StoreProduct &product, const QString &itemSlug, const QString &cartId)
{
    Fields fields{{"product_id", product.id}};
    fields += dialectOf(store).price(product);
    if (!cartId.isEmpty())
        fields.emplaceBack("shopping_cart_id", cartId);
    if (!itemSlug.isEmpty())
        fields.emplaceBack("shop_item_slug", itemSlug);
    return fields;
}

bool isMoneyOnItsWay(const StoreProduct &product)
{
    return parsedText(parsedText(payloadOf(product))["json"])["purchaseState"].toInteger() == stateMoneyOnItsWay;
}

std::optional<int> finalRefusal(const Reply &reply)
{
    static constexpr int finalCodes[] = {400, 421, 422, 436, 437, 999};
    const auto &json = reply.json;
    const auto error = json["Errors"].isEmpty() ? json["Error"] : json["Errors"].at(0);
    // Proxies write a "status" or an "error" with a code into their pages too. The backend's envelope has both.
    const bool hasEnvelope = json.contains("status") || json.contains("R");
    const bool isDelivered = reply.error.httpStatus / 100 == 2;
    if (!hasEnvelope || !(isDelivered || error.isObject()))
        return {};
    const auto code = int((error.isObject() ? error["Code"] : json["status"]).toInteger());
    return std::ranges::count(finalCodes, code) > 0 ? std::optional(code) : std::nullopt;
}

} // namespace PurchaseApi
