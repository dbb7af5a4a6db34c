#include "measuring.h"

#include "app/backend/api.h"
#include "app/backend/serverclock.h"
#include "app/player/userdata.h"
#include "apptracking.h"
#include "config.h"
#include "foundation/log.h"
#include "services/kpi/kpireporter.h"

using namespace Qt::StringLiterals;

static KpiFacts kpiFactsOf(const App &app)
{
    const auto &user = app.get<UserData>();
    return {.userId = user.id(),
            .level = user.level(),
            .chips = user.walletChips(),
            .isPayUser = user.isPayUser(),
            .sinceRegistration = std::chrono::seconds(user.created().secsTo(app.get<ServerClock>().now())),
            .appVersion = app.get<Config>().appVersionText(),
            .allowsTracking = app.get<AppTracking>().isAllowed()};
}

static QCoro::Task<> sendFunnelStep(App &app, QString step, QStringList params)
{
    if (co_await app.get<ApiManager>().send({.path = "trackings/funnel", .force = true, .inBackground = true},
                                            {{"step", step}, {"params", params}}))
        Log::print(u"Kavu backend tracking request succeeded: "_s + step, "kpi");
}

void addMeasuring(App &app)
{
    app.addAs<KpiManager, KpiReporter>(
        app.get<ITelemetry>(), [&app] { return kpiFactsOf(app); },
        [&app](const QString &step, const QStringList &params) { start(sendFunnelStep(app, step, params), "kpi"); });
}
