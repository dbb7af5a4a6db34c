#pragma once

#include "framework/features/action.h"
#include "journeydata.h"
#include "seasondata.h"

class JourneyWorlds;

/// The worlds of a chapter list, of a switch, or of a chapter that is only looked at.
struct WorldAnswer {
    Q_GADGET
    Q_PROPERTY(WorldData worldDetail MEMBER worldDetail)
    Q_PROPERTY(WorldData world MEMBER world)
    Q_PROPERTY(ChapterData worldChapter MEMBER worldChapter)
    Q_PROPERTY(QList<ChapterData> worldChapters MEMBER worldChapters)
    Q_PROPERTY(QList<ChapterNodeData> chapterNodes MEMBER chapterNodes)
public:
    WorldData worldDetail; // the same as the world, in other answers
    WorldData world;
    ChapterData worldChapter;
    QList<ChapterData> worldChapters;
    QList<ChapterNodeData> chapterNodes;
    bool operator==(const WorldAnswer &) const = default;
};

struct KeysConvertInfo {
    Q_GADGET
    Q_PROPERTY(qint64 plusKeyAmount MEMBER plusKeyAmount)
    Q_PROPERTY(qint64 chips MEMBER chips)
public:
    qint64 plusKeyAmount = 0;
    qint64 chips = 0;
    bool operator==(const KeysConvertInfo &) const = default;
};

struct WorldPlusItems {
    Q_GADGET
    Q_PROPERTY(WorldData worldDetail MEMBER worldDetail)
    Q_PROPERTY(QList<PlusKeyShopItem> plusKeyShopItems MEMBER plusKeyShopItems)
    Q_PROPERTY(QList<JourneyPlusShopItem> plusPassShopItems MEMBER plusPassShopItems)
public:
    WorldData worldDetail;
    QList<PlusKeyShopItem> plusKeyShopItems;
    QList<JourneyPlusShopItem> plusPassShopItems;
    bool operator==(const WorldPlusItems &) const = default;
};

/// What the journey can ask the backend for. The first group is answered with the whole journey, which the feature has
/// taken over before the caller goes on.
class JourneyApi
{
public:
    JourneyApi(App &app, JourneyWorlds &journey) : m_app(app), m_journey(journey) { }

    /// Also while another place waits for it.
    QCoro::Task<Reply> status();
    QCoro::Task<Outcome> switchNode(int node);
    QCoro::Task<Outcome> switchChapter(int chapter);
    QCoro::Task<Outcome> collectStage(int node, int stage);
    QCoro::Task<Reply> collectAll() { return request("journey4/user/node/stage/collect-all"); }
    QCoro::Task<Reply> finishStageWithJokers(int node, int stage)
    {
        return request("journey4/user/node/stage/finish/purchase", {{"nodeNumber", node}, {"stageNumber", stage}});
    }
    QCoro::Task<Reply> unlockPlusNode(int node)
    {
        return request("journey4/user/node/plus/purchase", {{"nodeNumber", node}});
    }
    QCoro::Task<Reply> revertAndCollect(int node, int stage)
    {
        return request("journey4/user/node/change/revert-collect", {{"nodeNumber", node}, {"stageNumber", stage}});
    }
    QCoro::Task<Reply> startEvent(int node)
    {
        return request("journey4/user/node/event/start", {{"nodeNumber", node}});
    }
    QCoro::Task<Reply> collectPlusKeys() { return request("journey4/user/plus-key-factory/collect"); }
    QCoro::Task<Reply> restart() { return request("journey4/user/journey/restart", {}, false); }

    QCoro::Task<Answer<QList<WorldData>>> worlds();
    QCoro::Task<Answer<WorldAnswer>> chapters();
    /// The world and its active chapter are those of the journey from then on.
    QCoro::Task<Answer<WorldAnswer>> switchWorld(QString slug);
    QCoro::Task<Answer<WorldAnswer>> viewChapter(int chapter)
    {
        return ask<WorldAnswer>({"journey4/user/chapter/overview/get"}, {{"chapterNumber", chapter}});
    }
    QCoro::Task<Answer<QList<SerializedReward>>> collectables()
    {
        return ask<QList<SerializedReward>>({"journey4/user/chapter/rewards/collectable"});
    }
    QCoro::Task<Answer<JourneyStatsOverview>> stats()
    {
        return ask<JourneyStatsOverview>({"journey4/user/journey/stats/overview"});
    }
    QCoro::Task<Answer<KeysConvertInfo>> keysConvertInfo()
    {
        return ask<KeysConvertInfo>({"journey4/user/journey/plus-keys/convert-info"});
    }
    QCoro::Task<Reply> convertKeys();
    QCoro::Task<Answer<WorldPlusItems>> plusItems(const QString &world)
    {
        return ask<WorldPlusItems>({"journey4/user/world/plus-items"}, {{"worldSlug", world}});
    }
    QCoro::Task<Reply> collectOverchargeChest();

    /// How a request of the first group has ended, also when its answer got lost: the journey tells then.
    QCoro::Task<Outcome> settled(Outcome answer, std::function<bool()> isBooked, QList<SerializedReward> won = {});

private:
    QCoro::Task<Reply> request(const char *path, QList<Json::Member> fields = {}, bool handleBadConnection = true);
    QCoro::Task<bool> reload();
    template <class Value>
    QCoro::Task<Answer<Value>> ask(Endpoint endpoint, QList<Json::Member> fields = {})
    {
        return m_app.get<ApiManager>().ask<Value>(std::move(endpoint), std::move(fields));
    }

    App &m_app;
    JourneyWorlds &m_journey;
};
