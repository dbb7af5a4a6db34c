#include "core.h"

#include "app/backend/serverclock.h"
#include "app/player/audiochannels.h"
#include "app/player/inventory.h"
#include "app/push/casinosocket.h"
#include "app/push/coreparsers.h"
#include "app/session/accounts.h"
#include "app/session/session.h"
#include "app/start/apptracking.h"
#include "app/start/device.h"
#include "app/start/legacyimport.h"
#include "app/start/measuring.h"
#include "app/start/remoteconfig.h"
#include "app/start/splittests.h"
#include "foundation/nativebridge.h"
#include "services/crashreporter.h"
#include "services/kpimanager.h"
#include "services/standins.h"

namespace {

template <class Interface, class StandIn>
void addUnlessThere(App &app)
{
    if (!app.find<Interface>())
        app.addAs<Interface, StandIn>();
}

} // namespace

void addCore(App &app, const ConfigOptions &options, const ApiTimes &times)
{
    addUnlessThere<ITelemetry, StandIns::Telemetry>(app);
    addUnlessThere<PerformanceMonitor, StandIns::Performance>(app);
    addUnlessThere<SignInProvider, StandIns::SignIn>(app);
    const auto &config = app.add<Config>(options);
    if (auto *reporter = app.find<CrashReporter>())
        reporter->setReporting(config.isDravoApp() || config.isTovrinApp());
    app.add<Device>();
    app.add<AppTracking>();
    app.add<AudioChannels>();
    app.add<ServerClock>();
    app.add<RemoteConfig>();
    if (!app.find<KpiManager>())
        addMeasuring(app);
    app.add<ApiManager>(times);
    app.add<SplitTests>();
    app.add<InventoryData>();
    app.add<UserData>();
    app.add<DataManager>();
    app.add<Session>([&app] {
        const auto platform = app.get<Config>().platform();
        const bool hadOne = platform == Config::Platform::Android || platform == Config::Platform::Amazon;
        // Its login is one for the live server, and for no other to see.
        const bool isItsServer = app.get<Config>().storageSuffix().isEmpty();
        return hadOne && isItsServer
            ? importLegacyLogin(NativeLibraryBridge().internalDataPath(), app.get<KpiManager>())
            : LastSession();
    });
    app.add<Accounts>();
    app.add<CasinoSocket>();
    app.add<CoreParsers>();
}
