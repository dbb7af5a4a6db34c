#pragma once

#include "foundation/scope.h"
#include "services/iads.h"
#include "services/outsideprompts.h"

/// Adverts for things that don't exist, in a clip of our own.
class AdClips : public IAds
{
public:
    /// For developers, who want to see what a real network does now and then.
    enum class Condition { Works, None, NeverLoads };

    explicit AdClips(OutsidePrompts &prompts) : m_prompts(prompts) { }

    void open() { m_isOpen = true; }
    Condition condition() const { return m_condition; }
    void setCondition(Condition condition) { m_condition = condition; }

    bool isAvailable() const override { return m_isOpen; }
    QCoro::Task<AdResult> interstitial(QString unit, std::function<void()> onShown) override;
    QCoro::Task<AdResult> rewarded(QString unit, std::function<void()> onShown) override;
    void abandon() override { m_loading.reset(); }

private:
    QCoro::Task<AdResult> show(QVariantMap clip, std::function<void()> onShown);

    OutsidePrompts &m_prompts;
    bool m_isOpen = false;
    Condition m_condition = Condition::Works;
    std::optional<Scope> m_loading;
};
