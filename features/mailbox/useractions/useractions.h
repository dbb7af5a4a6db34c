#pragma once

#include "framework/features/feature.h"

/// Something that the backend wants of this player once.
enum class UserAction {
    None,
    IncentiveLayer,
    WelcomeMrl2Layer,
    AddressLayerNonPay,
    AddressLayerLowPay,
    AddressLayerMidPay,
    AddressLayerHighPay,
    Xmas23
};

enum class LotteryResult { None, Lose, Win };

/// An action as the heartbeat tells it.
struct UserActionConfig {
    UserAction action = UserAction::None;
    QString outcome; // of a lottery
    int showLayerInSec = 0;
    int intervalDays = 0;

    /// Empty for an event of another type.
    static UserActionConfig of(const EventConfigResponseData &event);
    LotteryResult lotteryResult() const;
};

struct RewardsGroupData {
    Q_GADGET
    QML_VALUE_TYPE(rewardsGroupData)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    int id = 0;
    QList<SerializedReward> rewards;
    bool operator==(const RewardsGroupData &) const = default;
};

struct ActionResponse {
    Q_GADGET
    QML_VALUE_TYPE(actionResponse)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(bool userParticipated MEMBER userParticipated)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(QList<RewardsGroupData> selectableRewards MEMBER selectableRewards)
public:
    QString status;
    bool userParticipated = false;
    QList<SerializedReward> rewards;
    QList<RewardsGroupData> selectableRewards;
    bool operator==(const ActionResponse &) const = default;
};

/// Asks how an action stands, reports it as done, and keeps the answer for the features that show it.
class UserActions : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(UserActions)

public:
    explicit UserActions(App &app);

    const ActionResponse &actionResponse() const { return m_response; }

    QCoro::Task<bool> sendStatusRequest(UserAction action);
    /// With the group of rewards that the player has picked, where there is a choice.
    QCoro::Task<Outcome> sendPerformRequest(UserAction action, std::optional<int> rewardGroupId = {});
    /// Its tiles come with the heartbeat.
    void reloadTeasers();

    void openMainScene(const QStringList &parameters) override { m_opening->open(&UserActions::openLottery, this); }

protected:
    bool isEvent(const EventConfigResponseData &config) const override;

private:
    QCoro::Task<Reply> request(Endpoint endpoint, UserAction action, Json rewardGroupId = {});
    QCoro::Task<Outcome> openLottery();

    ActionResponse m_response;
    Action *const m_opening = newAction();
};
