#pragma once

#include <QCoroTask>

enum class ConsentResult { NotNeeded, Given, Refused, Failed };

/// Whether the player agrees to adverts that know him. He is asked once.
class IConsent
{
public:
    virtual ~IConsent() = default;
    /// The backend says whether anybody is asked. Until then nobody is.
    virtual void setNeeded(bool needed) = 0;
    virtual QCoro::Task<ConsentResult> ensure() = 0;
    /// Forgets the answer.
    virtual void reset() = 0;
};
