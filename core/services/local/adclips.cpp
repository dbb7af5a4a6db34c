#include "adclips.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr std::chrono::milliseconds clipLoadsIn{800};

static AdResult noAdvert()
{
    const AdResult failure{.code = 3, .text = u"errorCode: 3 message: There is no advert to show"_s};
    Log::print(failure.text, "ostrelaads");
    return failure;
}

QCoro::Task<AdResult> AdClips::interstitial(QString unit, std::function<void()> onShown)
{
    return show({{u"unit"_s, unit}, {u"seconds"_s, 5}}, std::move(onShown));
}

QCoro::Task<AdResult> AdClips::rewarded(QString unit, std::function<void()> onShown)
{
    return show({{u"unit"_s, unit}, {u"seconds"_s, 10}, {u"hasReward"_s, true}}, std::move(onShown));
}

QCoro::Task<AdResult> AdClips::show(QVariantMap clip, std::function<void()> onShown)
{
    if (!isAvailable())
        co_return {.text = u"Adverts are not available"_s};
    auto &loading = m_loading.emplace();
    co_await loading.delay(clipLoadsIn);
    if (m_condition == Condition::NeverLoads)
        co_await Later<>(loading);
    if (m_condition == Condition::None)
        co_return noAdvert();
    const auto end = m_prompts.ask(u"advert"_s, clip);
    if (onShown && !end.isReady())
        onShown();
    const auto answer = (co_await end).toString();
    if (answer.isEmpty())
        co_return noAdvert();
    co_return {.outcome = answer == u"rewarded" ? AdResult::Rewarded : AdResult::Closed};
}
