#pragma once

#include "services/iconsent.h"
#include "services/outsideprompts.h"

/// A form of our own, whose answer is kept.
class ConsentForm : public IConsent
{
public:
    explicit ConsentForm(OutsidePrompts &prompts) : m_prompts(prompts) { }

    void setNeeded(bool needed) override { m_isNeeded = needed; }
    QCoro::Task<ConsentResult> ensure() override;
    void reset() override;

private:
    OutsidePrompts &m_prompts;
    bool m_isNeeded = false;
};
