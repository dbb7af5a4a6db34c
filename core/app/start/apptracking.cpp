#include "apptracking.h"

#include "config.h"
#include "foundation/log.h"
#include "foundation/preferences.h"

using namespace Qt::StringLiterals;

static constexpr auto trackingKey = "appTrackingAllowed"_L1;

AppTracking::AppTracking(App &app) : m_config(app.get<Config>()) { }

bool AppTracking::isAllowed() const
{
    return Preferences::get(trackingKey, 1) == 1;
}

void AppTracking::setStatus(TrackingStatus status)
{
    if (status == TrackingStatus::Pending) {
        Log::error(u"Can't set AppTracking.Status back to 'Pending'. Chose 'Authorized' or 'Rejected'."_s);
        return;
    }
    if (status == this->status())
        return;
    Preferences::set(trackingKey, status == TrackingStatus::Authorized ? 1 : 0);
    Q_EMIT statusChanged(status);
}

bool AppTracking::isPromptEnabled() const
{
    return m_config.hasTrait(u"tracking-prompt"_s);
}
