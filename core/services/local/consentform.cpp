#include "consentform.h"

#include "foundation/log.h"
#include "foundation/preferences.h"

using namespace Qt::StringLiterals;

static const auto answerKey = u"adverts-consent"_s;

QCoro::Task<ConsentResult> ConsentForm::ensure()
{
    if (!m_isNeeded)
        co_return ConsentResult::NotNeeded;
    auto agrees = Preferences::find<bool>(answerKey);
    if (!agrees) {
        const auto answer = co_await m_prompts.ask(u"consent"_s);
        if (!answer.isValid()) {
            Log::error(u"Dismissed (1): The form was left without an answer"_s, "ostrelaads");
            co_return ConsentResult::Failed;
        }
        agrees = answer.toBool();
        Preferences::set(answerKey, *agrees);
    }
    co_return *agrees ? ConsentResult::Given : ConsentResult::Refused;
}

void ConsentForm::reset()
{
    if (m_isNeeded)
        Preferences::remove(answerKey);
}
