#include "storehelper.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

StoreHelper::StoreHelper(const Config &config)
    : StoreHelper(config.store(), config.edition(), config.platform() == Config::Platform::IOS)
{
}

StoreHelper::StoreHelper(Config::Store store, Edition edition, bool onIphone)
    : m_store(store), m_edition(std::move(edition)), m_onIphone(onIphone)
{
}

QString StoreHelper::productIdentifier(PricePoint price) const
{
    if (price.tier != 0)
        return productIdentifier(QString::number(price.tier), price.isOffer);
    Log::error(u"GetProductIdentifier - pricePoint is 0"_s, "payment");
    return {};
}

QString StoreHelper::productIdentifier(const QString &name, bool isOffer) const
{
    const QString product = isOffer ? u"offer_"_s + name : name;
    if (m_onIphone) {
        const auto extension = m_edition.traits.contains(u"plain-ios-products"_s) ? QString() : u"_2"_s;
        const auto word = m_edition.storeWord.isEmpty() ? m_edition.bundleId.section(u'.', 2, 2) : m_edition.storeWord;
        return u"%1%2_appstore_%3"_s.arg(product, extension, word);
    }
    switch (m_store) {
    case Config::Store::Google:
        return product + u"_playstore"_s;
    case Config::Store::Amazon:
        return u"%1.%2_amazon_appstore"_s.arg(m_edition.bundleId, product);
    case Config::Store::Huawei:
        return product + u"_huawei"_s;
    case Config::Store::Windows:
        return product + u"_windows"_s;
    case Config::Store::Apple:
        break;
    }
    return product;
}

int StoreHelper::priceTier(QString productIdentifier, bool isOffer) const
{
    if (m_store == Config::Store::Amazon && productIdentifier.startsWith(m_edition.bundleId + u'.'))
        productIdentifier.remove(0, m_edition.bundleId.size() + 1);
    const auto parts = productIdentifier.split(u'_');
    return parts.value(isOffer && parts.first() == u"offer" ? 1 : 0).toInt();
}
