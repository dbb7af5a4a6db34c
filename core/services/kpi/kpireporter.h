#pragma once

#include "foundation/scope.h"
#include "kpicatalogue.h"
#include "services/itelemetry.h"

#include <QTimer>

/// What goes with every event, and what its rules ask about.
struct KpiFacts {
    QString userId;
    int level = 0;
    qint64 chips = 0;
    bool isPayUser = false;
    std::chrono::seconds sinceRegistration{0};
    QString appVersion;
    bool allowsTracking = true;
};

/// Tells attribution, analytics and the backend's funnel of events, each by its own names and as often as the
/// catalogue says. Events wait in their order until analytics is ready, but not for ever.
///
/// Of a player who has switched tracking off only the funnel hears.
class KpiReporter : public KpiManager
{
public:
    using Facts = std::function<KpiFacts()>;
    using Funnel = std::function<void(const QString &step, const QStringList &params)>;

    /// Neither function is called before the first event.
    KpiReporter(ITelemetry &telemetry, Facts facts, Funnel funnel,
                std::chrono::milliseconds patience = std::chrono::seconds(30));

    void track(KpiEvent event, const TrackingData &data = {}) override;
    void setUp(KpiEvent event, const QMap<QString, QString> &details) override;

private:
    struct Tracked {
        KpiEvent event;
        TrackingData data;
        bool wasAllowed = true; // when it happened
    };

    QCoro::Task<> awaitAnalytics();
    void flush();
    void dispatch(Tracked tracked);
    void toAttribution(const QString &name, const TrackingData &data, const KpiFacts &facts);
    void toAnalytics(const QString &name, const char *category, const TrackingData &data, const KpiFacts &facts);
    void toFunnel(const KpiCatalogue::Entry &entry, const TrackingData &data);

    ITelemetry &m_telemetry;
    const Facts m_facts;
    const Funnel m_funnel;
    bool m_analyticsReady = false;
    QList<Tracked> m_pending;
    QTimer m_patience; // events wait while it runs
    Scope m_scope;
};
