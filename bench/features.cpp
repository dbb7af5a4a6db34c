// What 70 features cost at the start that the backend has switched off: 5 ms at the most.
#include "app/core.h"
#include "app/player/datamanager.h"
#include "app/start/config.h"
#include "framework/features/featurelist.h"

#include <QElapsedTimer>
#include <QGuiApplication>

#include <cstdio>

using namespace Qt::StringLiterals;

constexpr int featureCount = 70;

template <int number>
class Off : public BaseFeature
{
public:
    explicit Off(App &app) : BaseFeature(app, u"feature-"_s + QString::number(number)) { }

protected:
    QCoro::Task<bool> initialize() override { qFatal("It is switched off"); }
    QList<Teaser> teasers() const override { return {{.view = u"feature/teaser"_s}}; }
};

template <int... numbers>
static void addAll(FeatureList &features, std::integer_sequence<int, numbers...>)
{
    (features.add<Off<numbers>>(), ...);
}

static Heartbeat heartbeat(const App &app)
{
    QList<Json::Member> off;
    for (int i = 0; i < featureCount; ++i)
        off.emplaceBack("feature-" + QByteArray::number(i), Json::object({{"enabled", false}}));
    const auto answer
        = Json::object({{"user", Json::object({{"id", "u-1"}, {"level", 50}})}, {"featureList", Json::object(off)}});
    return HeartbeatApi::read(answer, app.get<Config>().appVersion());
}

int main(int argc, char *argv[])
{
    const QGuiApplication gui(argc, argv);
    double best = 1e9;
    for (int round = 0; round < 20; ++round) {
        App app;
        addCore(app, {.server = u"http://127.0.0.1:9"_s});
        app.add<TeaserManager>();
        auto &features = app.add<FeatureList>();
        app.get<DataManager>().apply(heartbeat(app));

        QElapsedTimer clock;
        clock.start();
        addAll(features, std::make_integer_sequence<int, featureCount>());
        start(features.initialize());
        best = qMin(best, double(clock.nsecsElapsed()) / 1e6);
        if (features.all().size() != featureCount || std::ranges::any_of(features.all(), &BaseFeature::isEnabled))
            return 1;
    }
    std::printf("%d features that are switched off: %.2f ms, allowed 5 ms\n", featureCount, best);
    return best < 5 ? 0 : 1;
}
