#include "shopscenes.h"

#include "framework/features/featurelist.h"
#include "scenesmanager.h"

using namespace Qt::StringLiterals;

static const QString shopFeature = u"shopv2"_s;

const BaseFeature *ShopScenes::shop() const
{
    return m_app.get<FeatureList>().find(shopFeature);
}

bool ShopScenes::isOpen() const
{
    return shop() && shop()->isActive();
}

void ShopScenes::showShop(const QString &section) const
{
    m_app.get<FeatureList>().open(shopFeature, {section});
}

void ShopScenes::showShopPurchaseResult(const Json &response)
{
    auto &scenes = m_app.get<ScenesManager>();
    QStringList types;
    for (const auto &item : response["goods"])
        types += item["type"].toText();
    for (const auto &[type, address] :
         {std::pair(u"dlbJokerSubscription"_s, u"shop/scenes/subscription/jokers dbl purchased"_s),
          {u"dlbChipsSubscription"_s, u"shop/scenes/subscription/chips dbl purchased"_s}}) {
        if (!types.contains(type))
            continue;
        if (scenes.doesSceneExist(address) && scenes.showPopupScene(address))
            Q_EMIT subscriptionPurchasedLayerDisplayed();
        return;
    }
    const auto summary = u"shop/Scenes/Purchased/Purchased"_s;
    if (scenes.doesSceneExist(summary)
        && scenes.showPopupScene(summary, {{u"purchaseResponse"_s, response.toVariant()}}))
        Q_EMIT purchasedLayerDisplayed();
}

void ShopScenes::showPaymentBarBonusReward(const QVariantList &rewards) const
{
    m_app.get<ScenesManager>().showPopupScene(u"shop/Scenes/PaymentBarBonus/PaymentBarBonus"_s,
                                              {{u"rewards"_s, rewards}});
}
