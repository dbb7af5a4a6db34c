#pragma once

#include "app/start/config.h"

/// A price as the backend names it: 299 is about 2.99. Each has a usual product in the store, and one for offers.
struct PricePoint {
    int tier = 0;
    bool isOffer = true;
};

/// The names that products have in the store of this build.
class StoreHelper
{
public:
    explicit StoreHelper(const Config &config);
    StoreHelper(Config::Store store, Edition edition, bool onIphone);

    /// Empty for tier 0.
    QString productIdentifier(PricePoint price) const;
    QString productIdentifier(const QString &name, bool isOffer) const;
    /// 0 when the identifier names none.
    int priceTier(QString productIdentifier, bool isOffer) const;

private:
    Config::Store m_store;
    Edition m_edition;
    bool m_onIphone;
};
