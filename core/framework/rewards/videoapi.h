#pragma once

#include "app/backend/api.h"
#include "records/reward.h"

struct VideoStatus {
    Q_GADGET
    Q_PROPERTY(bool video MEMBER video)
    Q_PROPERTY(int nextVideo MEMBER nextVideo)
public:
    bool video = false; // one may be watched now
    int nextVideo = 0; // in seconds
};

/// One of the prizes that a video may bring.
struct AdReward {
    Q_GADGET
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(int weight MEMBER weight)
    Q_PROPERTY(double chance MEMBER chance)
public:
    SerializedReward reward;
    int weight = 0;
    double chance = 0;
    bool operator==(const AdReward &) const = default;
};

/// What a video has brought, and what else it could have.
struct VideoRewards {
    Q_GADGET
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(QList<SerializedReward> otherRewards MEMBER otherRewards)
public:
    SerializedReward reward;
    QList<SerializedReward> otherRewards;
    bool operator==(const VideoRewards &) const = default;
};

/// What the backend knows of rewarded videos. None of these changes the player's data: balances follow by push.
namespace VideoApi {

QCoro::Task<Answer<VideoStatus>> bookable(App &app);
QCoro::Task<Answer<QList<AdReward>>> rewardList(App &app);
/// After a video: draws one of the list's prizes.
QCoro::Task<Answer<VideoRewards>> bookRandom(App &app);
QCoro::Task<Reply> book(App &app);

} // namespace VideoApi
