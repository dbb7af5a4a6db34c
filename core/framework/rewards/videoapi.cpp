#include "videoapi.h"

QCoro::Task<Answer<VideoStatus>> VideoApi::bookable(App &app)
{
    return app.get<ApiManager>().ask<VideoStatus>(
        {.path = "video/bookable", .handleBadConnection = false, .at = "video", .repeatable = true});
}

QCoro::Task<Answer<QList<AdReward>>> VideoApi::rewardList(App &app)
{
    Answer<QList<AdReward>> answer{co_await app.get<ApiManager>().ask<Json>({"video/rewardList"}), {}};
    for (const auto &entry : answer.json["data"]) { // the reward's own members stand beside its chances
        auto prize = Records::read<AdReward>(entry);
        prize.reward = Records::read<SerializedReward>(entry);
        answer.value += prize;
    }
    co_return answer;
}

QCoro::Task<Answer<VideoRewards>> VideoApi::bookRandom(App &app)
{
    return app.get<ApiManager>().ask<VideoRewards>({.path = "video/bookRandom", .at = "video"},
                                                   {{"provider", "rewarded-video"}});
}

QCoro::Task<Reply> VideoApi::book(App &app)
{
    return app.get<ApiManager>().send({"video/book"});
}
