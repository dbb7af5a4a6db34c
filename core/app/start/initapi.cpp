#include "initapi.h"

#include "config.h"
#include "device.h"

QCoro::Task<Answer<InitResponse>> InitApi::send(App &app, QString solarUniqueId)
{
    const auto &config = app.get<Config>();
    const auto &device = app.get<Device>();
    co_return co_await app.get<ApiManager>().ask<InitResponse>(
        {.path = "init", .addSession = false, .handleBadConnection = false, .at = "", .repeatable = true},
        {{"uniqueId", device.nativeId()},
         {"locale", device.localeLong()},
         {"type", config.platformWord()},
         {"version", config.appVersionText()},
         {"store", device.locale()},
         {"bundleId", config.appBundleId()},
         {"solarUniqueId", solarUniqueId.isEmpty() ? Json() : Json(solarUniqueId)}});
}
