/*
 * Thanks the player for purchases in popups and keeps each result in the preferences until its
 * popup is closed, so that it outlives the run. showShopPurchaseResult() picks the popup, opens or
 * queues it, and only then stores the result; ScenesManager's sceneRemoved later leads to
 * forgetWhenRead(), which takes one entry out. The list under unreadKey is shared by all players,
 * while m_told holds the transactions told during this object's life. showUnreadPurchaseResults()
 * sends stored entries down the same path again and picks them by the current player's id. The
 * rest opens the shop through FeatureList and shows payment bar rewards.
 */
#include "shopscenes.h"

#include "app/player/userdata.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "iplayscene.h"
#include "scenesmanager.h"

using namespace Qt::StringLiterals;

static const QString shopFeature = u"shopv2"_s;
static const QString purchaseSummary = u"shop/scenes/purchased/purchased"_s;
static const QString jokersThanks = u"shop/scenes/subscription/jokers dbl purchased"_s;
static const QString chipsThanks = u"shop/scenes/subscription/chips dbl purchased"_s;
static const auto unreadKey = u"purchase-results-unread"_s;

// Empty while there is no UserData; it then matches only entries that were kept under an empty id.
static QString playerId(const App &app)
{
    const auto *player = app.find<UserData>();
    return player ? player->id() : QString();
}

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

void ShopScenes::showShopInBetween(const QString &section) const
{
    m_app.get<FeatureList>().open(shopFeature, {section, u"in between"_s});
}

/// At once, unless the summary of an earlier purchase is still being read or the reels turn.
bool ShopScenes::showInTurn(const QString &address, const QVariantMap &parameter) const
{
    auto &scenes = m_app.get<ScenesManager>();
    if (!scenes.doesSceneExist(address))
        return false;
    auto *playScene = m_app.find<IPlayScene>();
    // The open scene is checked first, so the game is asked only when the popup could open now:
    // asking also makes the request wait for the next pause.
    if (!scenes.isSceneOpen(address) && !(playScene && playScene->makeWait(Occasion::Wanted)))
        return scenes.showPopupScene(address, parameter);
    scenes.queuePopupScene(address, Occasion::Wanted, parameter);
    return true;
}

bool ShopScenes::isPurchaseResultOpen() const
{
    return m_app.get<ScenesManager>().isSceneOpen(purchaseSummary);
}

void ShopScenes::showUnreadPurchaseResults()
{
    const auto unread = Preferences::get<QList<Json>>(unreadKey);
    const auto isOwn = [this](const Json &one) { return one["user"].toText() == playerId(m_app); };
    auto others = unread;
    others.removeIf(isOwn);
    // The player's own entries leave the list before they are shown, because showing one stores it
    // again; otherwise each start would double them.
    Preferences::set(unreadKey, others);
    for (const auto &one : unread) {
        if (isOwn(one))
            showShopPurchaseResult(one["response"], one["note"].toText(), one["transaction"].toText());
    }
}

void ShopScenes::forgetWhenRead(const QString &address)
{
    if (!QStringList{purchaseSummary, jokersThanks, chipsThanks}.contains(address, Qt::CaseInsensitive))
        return;
    auto unread = Preferences::get<QList<Json>>(unreadKey);
    const auto isMeant = [this](const Json &one) { // others may wait for their seller to tell of them
        const auto transaction = one["transaction"].toText();
        return one["user"].toText() == playerId(m_app) && (transaction.isEmpty() || m_told.contains(transaction));
    };
    // One closed popup stands for one result, so only the oldest match goes: with two unread, the
    // second stays until its own popup closes.
    if (const auto read = std::ranges::find_if(unread, isMeant); read != unread.end())
        unread.erase(read);
    Preferences::set(unreadKey, unread);
    Q_EMIT purchaseResultRead();
}

void ShopScenes::keepPurchaseResult(const QString &player, const Json &response, const QString &note,
                                    const QString &transaction) const
{
    auto unread = Preferences::get<QList<Json>>(unreadKey);
    const auto kept = Json::object({{"goods", response["goods"]}, {"paymentBar", response["paymentBar"]}});
    unread += Json::object({{"user", player}, {"response", kept}, {"note", note}, {"transaction", transaction}});
    Preferences::set(unreadKey, unread);
}

void ShopScenes::forgetPurchaseResult(const QString &transaction) const
{
    auto unread = Preferences::get<QList<Json>>(unreadKey);
    // An empty transaction matches every entry that was kept without one, whoever the player is.
    unread.removeIf([&](const Json &one) { return one["transaction"].toText() == transaction; });
    Preferences::set(unreadKey, unread);
}

void ShopScenes::showShopPurchaseResult(const Json &response, const QString &note, const QString &transaction)
{
    // An empty transaction never enters m_told, so results without one are shown each time.
    if (m_told.contains(transaction))
        return;
    QStringList types;
    for (const auto &item : response["goods"])
        types += item["type"].toText();
    // A subscription outweighs other goods, and jokers outweigh chips: with both types in one
    // response, only the jokers' thanks appear.
    const auto subscription = types.contains(u"dlbJokerSubscription"_s) ? jokersThanks
        : types.contains(u"dlbChipsSubscription"_s)                     ? chipsThanks
                                                                        : QString();
    const bool isShown = subscription.isEmpty()
        ? showInTurn(purchaseSummary, {{u"purchaseResponse"_s, response.toVariant()}, {u"note"_s, note}})
        : showInTurn(subscription, {{u"transaction"_s, transaction}});
    if (!isShown)
        return;
    if (!transaction.isEmpty())
        m_told += transaction;
    // This runs for each result. A second connection would call forgetWhenRead() twice per closed
    // popup and erase an entry still unread.
    connect(&m_app.get<ScenesManager>(), &ScenesManager::sceneRemoved, this, &ShopScenes::forgetWhenRead,
            Qt::UniqueConnection);
    keepPurchaseResult(playerId(m_app), response, note, transaction);
    if (subscription.isEmpty())
        Q_EMIT purchasedLayerDisplayed();
    else
        Q_EMIT subscriptionPurchasedLayerDisplayed();
}

void ShopScenes::showPaymentBarBonusReward(const QVariantList &rewards, bool inTurn) const
{
    static const QString address = u"shop/scenes/paymentbarbonus/paymentbarbonus"_s;
    auto &scenes = m_app.get<ScenesManager>();
    scenes.dropQueued(address); // the new list holds those that waited as well
    // As News, it is skipped when the open popup already shows equal rewards.
    if (inTurn)
        scenes.queuePopupScene(address, Occasion::News, {{u"rewards"_s, rewards}});
    else
        scenes.showPopupScene(address, {{u"rewards"_s, rewards}});
}
