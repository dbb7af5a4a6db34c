#pragma once

#include "fortunacredit.h"
#include "framework/features/feature.h"

/// A drum that the player flings for a token or a ticket. Ten spins with one of them earn a better one.
class FortunasWheel : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(FortunasWheel)
    Q_PROPERTY(QList<FortunaCredit> tokens READ tokens NOTIFY updated)
    Q_PROPERTY(QList<FortunaCredit> tickets READ tickets NOTIFY updated)
    Q_PROPERTY(bool empty READ isEmpty NOTIFY updated)
    Q_PROPERTY(int creditCount READ creditCount NOTIFY updated)
    Q_PROPERTY(FortunaCredit selected READ selected NOTIFY updated)
    /// Of the selected credit.
    Q_PROPERTY(bool canSpin READ canSpin NOTIFY updated)
    Q_PROPERTY(bool canBuy READ canBuy NOTIFY updated)
    Q_PROPERTY(bool hasOpenReward READ hasOpenReward NOTIFY updated)
    /// The great button of the inventory, the spin itself, and the prize.
    Q_PROPERTY(Action *opening MEMBER m_opening CONSTANT)
    Q_PROPERTY(Action *spinning MEMBER m_spinning CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit FortunasWheel(App &app);

    void openMainScene(const QStringList &parameters = {}) override;
    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

    QList<FortunaCredit> tokens() const { return creditsOf(FortunaCredit::CreditType::Token); }
    QList<FortunaCredit> tickets() const { return creditsOf(FortunaCredit::CreditType::Ticket); }
    bool isEmpty() const { return m_inventory.isEmpty(); }
    int creditCount() const;
    /// The one chosen last; when that is gone, the first that the player holds, or the first of all.
    FortunaCredit selected() const;
    bool canSpin() const { return selected().amount > 0 && !m_rewardGroups.value(selected().key()).rewards.isEmpty(); }
    bool canBuy() const;
    bool hasOpenReward() const { return m_openReward.has_value(); }

    Q_INVOKABLE void select(const QString &key);
    /// Spins with the selected credit, or claims the free one that it has earned.
    Q_INVOKABLE void openSelected();
    Q_INVOKABLE void use(const FortunaCredit &credit) { m_spinning->run(&FortunasWheel::useCredit, this, credit); }
    Q_INVOKABLE void collect() { m_collecting->run(&FortunasWheel::collectReward, this); }
    Q_INVOKABLE void openTokenShopScene();
    Q_INVOKABLE void openPrizePoolScene();
    Q_INVOKABLE void openRewardScene();

    /// What the parameters of a scene name; the first token when they name none.
    Q_INVOKABLE static FortunaCredit credit(const QString &type, const QString &rarity);
    Q_INVOKABLE QVariantList potentialRewards(const FortunaCredit &credit) const;
    /// "prizes" and the index of the "winning" one.
    Q_INVOKABLE QVariantMap drumFields(const FortunaCredit &credit, const QVariant &reward) const;
    /// None or one.
    Q_INVOKABLE QVariantList openReward() const;

    Q_INVOKABLE void blockOffersForAWhile();
    Q_INVOKABLE void setOffersBlocked(bool blocked);

Q_SIGNALS:
    void freeCreditClaimed(const FortunaCredit &credit);

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return creditCount() > 0; }

private:
    QList<FortunaCredit> creditsOf(FortunaCredit::CreditType type) const;
    QList<Reward> poolOf(const FortunaCredit &credit) const;
    Reward withWheelPicture(Reward reward) const;
    void setData(const Json &data);
    void setSpins(const FortunaCredit &credit);
    QCoro::Task<bool> loadStatus();
    QCoro::Task<Outcome> book(Endpoint endpoint, QList<Json::Member> fields, std::function<bool()> isBooked);
    QCoro::Task<Outcome> peek(FortunaCredit credit);
    QCoro::Task<Outcome> useCredit(FortunaCredit credit);
    QCoro::Task<Outcome> claimFree(FortunaCredit credit);
    QCoro::Task<Outcome> collectReward();

    QList<FortunaCredit> m_inventory;
    QHash<QString, FortunaRewardGroup> m_rewardGroups; // by the key of their credit
    std::optional<SerializedReward> m_openReward;
    QString m_lastSelectedItem;
    Action *const m_opening = newAction();
    Action *const m_spinning = newAction();
    Action *const m_collecting = newAction();
};
