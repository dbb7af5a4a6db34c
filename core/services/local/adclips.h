#pragma once

#include "services/iads.h"
#include "services/iconsent.h"
#include "services/outsideprompts.h"

/// Adverts for things that don't exist, in a clip of our own.
class AdClips : public IAds
{
public:
    AdClips(OutsidePrompts &prompts, IConsent &consent) : m_prompts(prompts), m_consent(consent) { }

    void open() { m_isOpen = true; }
    bool isAvailable() const override { return m_isOpen; }
    QCoro::Task<AdResult> interstitial(QString unit, std::function<void()> onShown) override;
    QCoro::Task<AdResult> rewarded(QString unit) override;

private:
    QCoro::Task<AdResult> show(QVariantMap clip, std::function<void()> onShown = {});

    OutsidePrompts &m_prompts;
    IConsent &m_consent;
    bool m_isOpen = false;
};
