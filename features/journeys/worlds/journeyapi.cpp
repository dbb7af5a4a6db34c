#include "journeyapi.h"

#include "foundation/log.h"
#include "framework/scenes/scenesmanager.h"
#include "journeyworlds.h"

using namespace Qt::StringLiterals;

QCoro::Task<Reply> JourneyApi::request(const char *path, QList<Json::Member> fields)
{
    auto reply = co_await m_app.get<ApiManager>().send({path}, std::move(fields));
    if (reply)
        m_journey.applyStatus(reply.at("data"));
    co_return reply;
}

/// Stars that are won while nobody looks at the map are shown there later.
QCoro::Task<Reply> JourneyApi::collectStage(int node, int stage)
{
    const int before = m_journey.activeChapter().starAmountCollected;
    auto reply = co_await request("journey4/user/node/stage/collect", {{"nodeNumber", node}, {"stageNumber", stage}});
    const int won = m_journey.activeChapter().starAmountCollected - before;
    if (reply && won > 0 && !m_app.get<ScenesManager>().isSceneOpen(u"journeyworlds/scenes/journeychapterscene"_s))
        m_journey.setFreshlyCollectedStars(m_journey.freshlyCollectedStars() + won);
    co_return reply;
}

QCoro::Task<Answer<WorldAnswer>> JourneyApi::switchWorld(QString slug)
{
    auto answer = co_await ask<WorldAnswer>({"journey4/user/world/switch"}, {{"worldSlug", slug}});
    if (answer && answer->worldDetail.worldSlug.isEmpty())
        Log::error(u"The answer to the switch names no world"_s, "journey-worlds");
    else if (answer)
        m_journey.setPlace(answer->worldDetail, answer->worldChapter, answer->chapterNodes);
    co_return answer;
}
