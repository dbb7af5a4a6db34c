#include "adclips.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr char adsTag[] = "ostrelaads";

QCoro::Task<AdResult> AdClips::interstitial(QString unit, std::function<void()> onShown)
{
    return show({{u"unit"_s, unit}, {u"seconds"_s, 5}}, std::move(onShown));
}

QCoro::Task<AdResult> AdClips::rewarded(QString unit)
{
    if (isAvailable())
        co_await m_consent.ensure();
    const auto result = co_await show({{u"unit"_s, unit}, {u"seconds"_s, 10}, {u"hasReward"_s, true}});
    if (result.outcome == AdResult::Failed && isAvailable())
        m_consent.reset();
    co_return result;
}

QCoro::Task<AdResult> AdClips::show(QVariantMap clip, std::function<void()> onShown)
{
    if (!isAvailable())
        co_return {.text = u"Adverts are not available"_s};
    const auto end = m_prompts.ask(u"advert"_s, clip);
    if (onShown && !end.isReady())
        onShown();
    const auto answer = (co_await end).toString();
    if (answer.isEmpty()) {
        const AdResult failure{.code = 3, .text = u"There is no advert to show"_s};
        Log::print(u"errorCode: %1 message: %2"_s.arg(failure.code).arg(failure.text), adsTag);
        co_return failure;
    }
    co_return {.outcome = answer == u"rewarded" ? AdResult::Rewarded : AdResult::Closed};
}
