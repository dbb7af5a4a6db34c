#include "journeyapi.h"

#include "foundation/log.h"
#include "framework/features/settle.h"
#include "framework/scenes/scenesmanager.h"
#include "journeyworlds.h"

using namespace Qt::StringLiterals;

QCoro::Task<Reply> JourneyApi::status()
{
    const auto answer = co_await m_journey.read<Json>({.path = "journey4/user/status", .at = ""});
    if (answer)
        m_journey.applyStatus(answer.at("data"));
    co_return answer;
}

QCoro::Task<Reply> JourneyApi::request(const char *path, QList<Json::Member> fields, bool handleBadConnection)
{
    auto reply = co_await m_journey.ask<Json>({.path = path, .handleBadConnection = handleBadConnection, .at = ""},
                                              std::move(fields));
    m_journey.takeState(reply, [this, told = reply.at("data")] { m_journey.applyStatus(told); });
    co_return reply;
}

QCoro::Task<Outcome> JourneyApi::switchNode(int node)
{
    const auto reply = co_await request("journey4/user/node/switch", {{"nodeNumber", node}});
    co_return co_await settled(reply, [=, this] { return m_journey.activeNode().index == node; });
}

QCoro::Task<Outcome> JourneyApi::switchChapter(int chapter)
{
    const auto reply = co_await request("journey4/user/chapter/switch", {{"chapterNumber", chapter}});
    co_return co_await settled(reply, [=, this] { return m_journey.activeChapter().index == chapter; });
}

/// Stars that are won while nobody looks at the map are shown there later.
QCoro::Task<Outcome> JourneyApi::collectStage(int node, int stage)
{
    const auto wanted = [=, this] { return m_journey.activeChapterNodes().value(node).stageConfigs.value(stage - 1); };
    const auto rewards = wanted().rewards;
    const int before = m_journey.activeChapter().starAmountCollected;
    const auto reply
        = co_await request("journey4/user/node/stage/collect", {{"nodeNumber", node}, {"stageNumber", stage}});
    const auto outcome = co_await settled(reply, [&] { return wanted().isCollected(); }, rewards);
    const int won = m_journey.activeChapter().starAmountCollected - before;
    if (isDone(outcome) && won > 0
        && !m_app.get<ScenesManager>().isSceneOpen(u"journeyworlds/scenes/journeychapterscene"_s))
        m_journey.setFreshlyCollectedStars(m_journey.freshlyCollectedStars() + won);
    co_return outcome;
}

QCoro::Task<Outcome> JourneyApi::settled(Outcome answer, std::function<bool()> isBooked, QList<SerializedReward> won)
{
    return settle(std::move(answer), [this] { return reload(); }, std::move(isBooked), std::move(won));
}

QCoro::Task<bool> JourneyApi::reload()
{
    co_return bool(co_await status());
}

QCoro::Task<Answer<QList<WorldData>>> JourneyApi::worlds()
{
    return m_journey.read<QList<WorldData>>({.path = "journey4/user/worlds/overview", .at = "data/worlds"});
}

QCoro::Task<Answer<WorldAnswer>> JourneyApi::chapters()
{
    return m_journey.read<WorldAnswer>({"journey4/user/world/get"});
}

QCoro::Task<Answer<WorldAnswer>> JourneyApi::switchWorld(QString slug)
{
    auto answer = co_await m_journey.ask<WorldAnswer>({"journey4/user/world/switch"}, {{"worldSlug", slug}});
    if (!answer) {
        const auto switched = co_await settled(answer, [&] { return m_journey.activeWorld().worldSlug == slug; });
        co_return isDone(switched) ? co_await chapters() : answer;
    }
    if (answer->worldDetail.worldSlug.isEmpty())
        Log::error(u"The answer to the switch names no world"_s, "journey-worlds");
    else if (answer.isNews())
        m_journey.status().setPlace(answer->worldDetail, answer->worldChapter, answer->chapterNodes);
    else
        co_await status();
    co_return answer;
}

QCoro::Task<Reply> JourneyApi::convertKeys()
{
    return m_journey.send({"journey4/user/journey/plus-keys/convert"});
}

QCoro::Task<Reply> JourneyApi::collectOverchargeChest()
{
    co_return co_await m_journey.ask<Json>({.path = "journey4/user/overcharge-chest/collect", .at = ""});
}
