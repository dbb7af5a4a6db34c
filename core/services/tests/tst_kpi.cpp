#include "core/foundation/preferences.h"
#include "core/services/kpi/kpireporter.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// A reporter and all who listen to it.
struct KpiSinks : ITelemetry {
    Scope scope;
    Later<bool> ready{scope};
    const bool readyAtOnce;
    KpiFacts facts{.userId = u"u-7"_s, .level = 12, .chips = 5'000'000'000, .appVersion = u"2.4"_s};
    QStringList heard;
    QList<Json> params;
    KpiReporter kpi;

    explicit KpiSinks(bool readyAtOnce = true, std::chrono::milliseconds patience = 30s)
        : readyAtOnce(readyAtOnce),
          kpi(
              *this, [this] { return facts; },
              [this](const QString &step, const QStringList &texts) { hear(u"funnel "_s + step, texts); }, patience)
    {
    }
    QCoro::Task<bool> start() override { co_return readyAtOnce || co_await ready; }
    void setUser(TelemetryRecord::Service, const QString &, const QString &) override { }
    void send(const TelemetryRecord &record) override
    {
        hear((record.service == TelemetryRecord::Analytics ? u"analytics "_s : u"attribution "_s) + record.name,
             record.params);
    }
    void hear(const QString &line, const Json &details)
    {
        heard += line;
        params += details;
    }
    QString take() { return std::exchange(heard, {}).join(u", "_s); }
};

class KpiTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void init() { Preferences::removeAll(); }

    void level_reportsItsMilestoneOnce_data()
    {
        QTest::addColumn<int>("level");
        QTest::addColumn<int>("hours");
        QTest::addColumn<QString>("name");
        QTest::newRow("too low") << 4 << 0 << QString();
        QTest::newRow("the first") << 5 << 99 << u"level5"_s;
        QTest::newRow("quick") << 7 << 47 << u"level6in48hours"_s;
        QTest::newRow("slow") << 9 << 48 << QString();
        QTest::newRow("by tens") << 49 << 0 << u"level40"_s;
        QTest::newRow("by fifties") << 199 << 0 << u"level150"_s;
        QTest::newRow("the last") << 1250 << 0 << u"level1000"_s;
    }
    void level_reportsItsMilestoneOnce()
    {
        QFETCH(int, level);
        QFETCH(int, hours);
        QFETCH(QString, name);
        KpiSinks sinks;
        sinks.facts = {.level = level, .sinceRegistration = std::chrono::hours(hours)};
        sinks.kpi.track(KpiManager::Level);
        sinks.kpi.track(KpiManager::Level);
        QCOMPARE(sinks.take(), name.isEmpty() ? name : u"attribution %1, analytics %1"_s.arg(name));
    }

    void repeatedEvents_areCountedOverRuns()
    {
        QStringList heard;
        for (int run = 0; run < 6; ++run) {
            KpiSinks sinks;
            for (const auto event :
                 {KpiManager::SlotOpened, KpiManager::VideoRewarded, KpiManager::StartupSessionLoaded})
                sinks.kpi.track(event);
            heard += sinks.heard;
        }
        QCOMPARE(heard.count(u"funnel slot_open_n"_s), 5);
        QCOMPARE(heard.count(u"attribution ad_shown"_s), 6);
        QCOMPARE(heard.filter(u"ad_shown"_s).size(), 6 + 2); // the first and the fifth
        QCOMPARE(heard.count(u"analytics startup_session_loaded"_s), 6);
        QCOMPARE(heard.count(u"funnel startup_session_loaded"_s), 1);
    }

    void purchase_carriesItsRevenueAndThePlayer()
    {
        KpiSinks sinks;
        sinks.kpi.track(KpiManager::Payment,
                        {.analytics = {{"level", 3}, {"flag", true}, {"revenue", 19.99}},
                         .payment = TrackedPayment{19.99, u"EUR"_s, u"chips.1999"_s}});
        QCOMPARE(sinks.take(), u"attribution af_purchase, analytics payment_completed"_s);
        QCOMPARE(sinks.params[0].toJson(),
                 R"({"af_customer_user_id":"u-7","af_level":"12","chips":"5000000000","appversion":"2.4",)"
                 R"("premium":"false","payuser":"false","af_revenue":"19.99","af_currency":"EUR",)"
                 R"("af_content_id":"chips.1999","af_content_type":"Shop"})");
        QCOMPARE(sinks.params[1].toJson(), R"({"level":3,"revenue":19.99,"category":"payment","wallet":5000000000})");
    }

    void userSwitch_isReportedByTheNextRunOnly()
    {
        KpiSinks().kpi.setUp(KpiManager::StartupUserSwitched, {{u"type"_s, u"google"_s}, {u"userid"_s, u"u-1"_s}});
        KpiSinks sinks;
        for (int time = 0; time < 2; ++time)
            sinks.kpi.track(KpiManager::StartupUserSwitched, {.backend = {u"u-7"_s}});
        QCOMPARE(sinks.take(), u"analytics startup_user_switched, funnel startup_user_switched"_s);
        QCOMPARE(sinks.params[1].toJson(), R"(["u-7","google","u-1"])");
    }

    void earlyEvents_waitInTheirOrder_butNotThoseOfAPlayerWhoSaidNo()
    {
        KpiSinks sinks(false);
        sinks.kpi.track(KpiManager::SessionDataSet);
        sinks.facts.allowsTracking = false;
        sinks.kpi.track(KpiManager::DeviceLogin);
        sinks.kpi.track(KpiManager::StartupFeaturesLoaded);
        sinks.facts.allowsTracking = true;
        sinks.kpi.track(KpiManager::AppResumed);
        QCOMPARE(sinks.take(), QString());
        sinks.ready.set(true);
        QTRY_VERIFY(!sinks.heard.isEmpty());
        QCOMPARE(sinks.take(), u"analytics set_session, funnel startup_features_loaded, attribution appStarted"_s);
    }

    void analyticsThatNeverGetsReady_holdsUpTheOthersOnlyForAWhile()
    {
        KpiSinks sinks(false, 20ms);
        sinks.kpi.track(KpiManager::Payment);
        sinks.kpi.track(KpiManager::StartupFeaturesLoaded);
        QTRY_VERIFY(!sinks.heard.isEmpty());
        sinks.kpi.track(KpiManager::Level);
        QCOMPARE(sinks.take(), u"attribution af_purchase, funnel startup_features_loaded, attribution level10"_s);
    }
};

HOUSE_TEST(KpiTest)
#include "tst_kpi.moc"
