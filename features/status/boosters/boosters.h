#pragma once

#include "boostersapi.h"
#include "boostertypes.h"
#include "framework/features/feature.h"

#include <QTimer>

/// Multipliers that last for some spins. Other features ask `inventory()`, and place a BoosterItemV2.
class Boosters : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Boosters)
    Q_PROPERTY(BoosterInventory inventory READ inventory NOTIFY updated)
    /// For tiles: it has an activation from its answer on, the inventory only with the next message.
    Q_PROPERTY(BoosterInventory shown MEMBER m_shown NOTIFY updated)
    Q_PROPERTY(QList<BoosterRow> rows MEMBER m_rows NOTIFY rowsChanged)
    Q_PROPERTY(QStringList types READ types NOTIFY rowsChanged)
    Q_PROPERTY(bool hasSaleBooster READ hasSaleBooster NOTIFY updated)
    Q_PROPERTY(QDateTime saleEnd READ saleEnd NOTIFY updated)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit Boosters(App &app);

    const BoosterInventory &inventory() const { return m_inventory; }
    QStringList types() const;
    bool hasSaleBooster() const { return saleEnd() > now(); }
    QDateTime saleEnd() const { return QDateTime::fromSecsSinceEpoch(m_inventory.saleExpire); }
    /// Joins the request that is under way, if there is one.
    QCoro::Task<bool> reload();
    /// Sends what another feature sells boosters with. When its answer is lost, the spins tell whether they have come.
    QCoro::Task<Outcome> book(QString type, Endpoint endpoint, QList<Json::Member> fields);

    void openMainScene(const QStringList &) override { openInventoryScene(); }
    /// At the row of that kind; without one at the experience boosters.
    Q_INVOKABLE void openInventoryScene(const QString &type = {}) { start(loadAndOpen(type)); }
    Q_INVOKABLE void activate(const QString &type, const QString &multiplier);
    /// The strongest one that the player has of that kind and doesn't use.
    BoosterData waitingBooster(const QString &type) const;
    /// Asks the player, in the way that this booster is paid.
    Q_INVOKABLE void openBuySpinsLayer(const QString &type, const QString &multiplier);
    /// For chips or jokers, without asking. A wallet that is short leads to the shop instead.
    Q_INVOKABLE void buy(const QString &type, const QString &multiplier);

    /// Keys of texts, and addresses of pictures: of the kind, or with the multiplier on it.
    Q_INVOKABLE QString nameKey(const QString &type) const;
    Q_INVOKABLE QString descriptionKey(const QString &type) const;
    Q_INVOKABLE QString iconAddress(const QString &type, const QString &multiplier = {}) const;

    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

    /// For the feature's own screens. The greeting and the free boosters come first; welcomed() follows.
    Q_INVOKABLE void beginVisit() { start(welcome()); }
    Q_INVOKABLE void endVisit()
    {
        const Unasked unasked;
        start(reload());
    }
    Q_INVOKABLE void collectFreeBoosters() { m_collecting->run(&Boosters::bookFreeBoosters, this); }
    Q_INVOKABLE int turnAfter(int turn) const;
    Q_INVOKABLE void openShop(const QString &section) const;
    Q_INVOKABLE void logMissingOffer(const QString &type) const;

Q_SIGNALS:
    /// With the boosters as the message names them.
    void boosterSpinsDecreased(const QList<BoosterData> &updates);
    /// The player has activated this one.
    void boosterStatusChanged(const BoosterData &booster);
    /// After a purchase in the store that named no booster, this is none.
    void spinsBought(const BoosterData &booster);
    void rowsChanged();
    void welcomed();

protected:
    QCoro::Task<bool> initialize() override;
    QList<PlacedView> views() const override;
    /// The next answer knows what was told before.
    void passOver(const Json &) override { m_toldMeanwhile.clear(); }

private:
    QCoro::Task<Answer<Json>> askForInventory(Endpoint endpoint, BoosterData about = {});
    QCoro::Task<> loadAndOpen(QString type);
    QCoro::Task<> welcome();
    QCoro::Task<> sendActivation(BoosterData booster);
    QCoro::Task<Outcome> buySpins(BoosterData booster);
    QCoro::Task<Outcome> bookFreeBoosters();
    QCoro::Task<> reloadAfterPurchase(QString itemSlug);
    void switchOnIfWanted(const BoosterData &booster);
    void parseMessage(const Json &payload);
    QCoro::Task<> tellOfBought(BoosterData booster);
    void tellOfUsedUp(const BoosterInventory &before);
    void tellOfWaiting(const BoosterData &booster, bool isNew);
    void take(const Json &message);
    void replace(const BoosterInventory &inventory);
    void merge(const BoosterInventory &newer);
    QString themeOf(const QString &type) const;
    QString knownText(const QString &key, const QString &fallback) const;

    BoosterInventory m_inventory;
    BoosterInventory m_shown;
    QList<BoosterRow> m_rows;
    std::optional<Later<bool>> m_reloading;
    QList<Json> m_toldMeanwhile;
    int m_visit = 0;
    QString m_wantedType; // the inventory was opened for it
    QTimer m_saleTimer;
    Action *const m_buying = newAction();
    Action *const m_collecting = newAction();
};
