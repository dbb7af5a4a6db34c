#include "shopscenes.h"

#include "framework/features/featurelist.h"
#include "scenesmanager.h"

using namespace Qt::StringLiterals;

static const QString shopFeature = u"shopv2"_s;
static const QString purchaseSummary = u"shop/Scenes/Purchased/Purchased"_s;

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

/// At once, unless the one of the purchase before is still being read.
bool ShopScenes::showInTurn(const QString &address, const QVariantMap &parameter) const
{
    auto &scenes = m_app.get<ScenesManager>();
    if (!scenes.doesSceneExist(address))
        return false;
    if (!scenes.isSceneOpen(address))
        return scenes.showPopupScene(address, parameter);
    scenes.queueEachPopup(address, parameter);
    return true;
}

bool ShopScenes::isPurchaseResultOpen() const
{
    return m_app.get<ScenesManager>().isSceneOpen(purchaseSummary);
}

void ShopScenes::showShopPurchaseResult(const Json &response, const QString &note)
{
    QStringList types;
    for (const auto &item : response["goods"])
        types += item["type"].toText();
    for (const auto &[type, address] :
         {std::pair(u"dlbJokerSubscription"_s, u"shop/scenes/subscription/jokers dbl purchased"_s),
          {u"dlbChipsSubscription"_s, u"shop/scenes/subscription/chips dbl purchased"_s}}) {
        if (!types.contains(type))
            continue;
        if (showInTurn(address))
            Q_EMIT subscriptionPurchasedLayerDisplayed();
        return;
    }
    if (showInTurn(purchaseSummary, {{u"purchaseResponse"_s, response.toVariant()}, {u"note"_s, note}}))
        Q_EMIT purchasedLayerDisplayed();
}

void ShopScenes::showPaymentBarBonusReward(const QVariantList &rewards) const
{
    m_app.get<ScenesManager>().showPopupScene(u"shop/Scenes/PaymentBarBonus/PaymentBarBonus"_s,
                                              {{u"rewards"_s, rewards}});
}
