#include "core.h"

#include "accounts.h"
#include "apptracking.h"
#include "audiochannels.h"
#include "casinosocket.h"
#include "coreparsers.h"
#include "device.h"
#include "foundation/nativebridge.h"
#include "inventory.h"
#include "legacyimport.h"
#include "remoteconfig.h"
#include "serverclock.h"
#include "services/standins.h"
#include "session.h"
#include "splittests.h"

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
    if (!app.find<KpiManager>())
        app.addAs<KpiManager, StandIns::Kpi>(app.get<ITelemetry>());
    addUnlessThere<PerformanceMonitor, StandIns::Performance>(app);
    addUnlessThere<SignInProvider, StandIns::SignIn>(app);
    addUnlessThere<PaymentManager, StandIns::Payment>(app);
    app.add<Config>(options);
    app.add<Device>();
    app.add<AppTracking>();
    app.add<AudioChannels>();
    app.add<ServerClock>();
    app.add<RemoteConfig>();
    app.add<ApiManager>(times);
    app.add<SplitTests>();
    app.add<InventoryData>();
    app.add<UserData>();
    app.add<DataManager>();
    app.add<Session>([&app] {
        const auto platform = app.get<Config>().platform();
        const bool hadOne = platform == Config::Platform::Android || platform == Config::Platform::Amazon;
        return hadOne ? importLegacyLogin(NativeLibraryBridge().internalDataPath(), app.get<KpiManager>())
                      : LastSession();
    });
    app.add<Accounts>();
    app.add<CasinoSocket>();
    app.add<CoreParsers>();
}
